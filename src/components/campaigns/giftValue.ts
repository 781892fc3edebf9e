import type { SurveyReward } from '@/lib/records/campaigns.ts';
import { formatMoney, formatNumberToShort, getCurrency } from '@/lib/tools/money';
import { translate } from '@/lib/translations';
import { store } from '@/state/store';

/** What the thanks for a survey are worth; nothing where the backend does not say. The short form is for small tickets. */
export function giftValue(reward: unknown, isShort = false): string {
  const { promotionType, promotionValue } = (reward ?? {}) as Partial<SurveyReward>;
  if (!promotionValue) return '';
  if (promotionType === 'PERCENTAGE') return `${promotionValue}%`;
  if (promotionType !== 'MONEY') return '';
  const { settings, isoCode } = store.getState().app;
  if (isShort && isoCode !== 'TH') return String(formatNumberToShort(promotionValue));
  return translate('COST_AND_CURRENCY', { cost: formatMoney(promotionValue), currency: getCurrency(settings, 2) });
}
