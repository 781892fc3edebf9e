import type { SurveyReward } from '@/lib/records/campaigns.ts';
import { formatNumberToShort, getCurrency, writeMoney } from '@/lib/tools/money';
import { store } from '@/state/store';

/** What the thanks for a survey are worth; nothing where the backend does not say. The short form is for small tickets. */
export function giftValue(reward: unknown, isShort = false): string {
  const { promotionType, promotionValue } = (reward ?? {}) as Partial<SurveyReward>;
  if (!promotionValue) return '';
  if (promotionType === 'PERCENTAGE') return `${promotionValue}%`;
  if (promotionType !== 'MONEY') return '';
  const { settings, isoCode } = store.getState().app;
  if (isShort && isoCode !== 'TH') return String(formatNumberToShort(promotionValue));
  return writeMoney(promotionValue, getCurrency(settings, 2));
}
