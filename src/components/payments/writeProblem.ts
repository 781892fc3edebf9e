import type { PlainKey, Translate } from '@/lib/translations';
import { writeCost } from '../booking/PriceBar';

/** Why something can't be paid in the chosen way: a reason, or what the wallet lacks. */
export const writeProblem = (
  t: Translate,
  problem: PlainKey | number | null,
  price: Parameters<typeof writeCost>[1] | null,
): string | null =>
  typeof problem === 'number'
    ? t('PAYMENT_METHOD_LACK', { cost: writeCost(problem, price ?? {}, 2) })
    : problem && t(problem);
