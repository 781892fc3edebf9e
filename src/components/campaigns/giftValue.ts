import type { IsoCode } from '@/lib/constants/countries.ts';
import { byCountry } from '@/lib/globals';
import type { SurveyReward } from '@/lib/records/campaigns.ts';
import { formatNumberToShort, getCurrency, writeMoney } from '@/lib/tools/money';
import { store } from '@/state/store';

/** Whether small tickets write 50,000 as 50k, without its currency. */
const IS_SHORTENED: Record<IsoCode, boolean> = { VN: true, TH: false, ID: true, MY: true };

/** What the thanks for a survey are worth; nothing where the backend does not say. The short form is for small tickets. */
export function giftValue(reward: unknown, isShort = false): string {
  const { promotionType, promotionValue } = (reward ?? {}) as Partial<SurveyReward>;
  if (!promotionValue) return '';
  if (promotionType === 'PERCENTAGE') return `${promotionValue}%`;
  if (promotionType !== 'MONEY') return '';
  if (isShort && byCountry(IS_SHORTENED)) return String(formatNumberToShort(promotionValue));
  return writeMoney(promotionValue, getCurrency(store.getState().app.settings, 2));
}
