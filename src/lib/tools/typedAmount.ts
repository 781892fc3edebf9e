import type { IsoCode } from '../constants/countries.ts';
import { formatMoney, formatNumberInput } from './money';

/** Where small amounts are worth nothing, the customer types thousands. */
const IN_THOUSANDS: Record<IsoCode, boolean> = { VN: true, TH: false, ID: true, MY: false };

export const typesThousands = (country: IsoCode | '' | null): boolean => IN_THOUSANDS[country || 'VN'];

/** Digits that a field takes. */
export const MOST_DIGITS = 5;

/**
 * What is typed, grouped; a digit too many is not taken. A pasted "50.00" is fifty. Where thousands are typed, who
 * pastes or types the whole amount means that: 200000 leaves 200, as its zeros stand behind the field.
 */
export function writeAmount(text: string, before: string, country: IsoCode | null, most = MOST_DIGITS): string {
  const digits = formatNumberInput(text.replace(/\.\d{0,2}$/, '')).replace(/^0+/, '');
  const isPasted = digits.length - formatNumberInput(before).length > 1;
  const isWhole = typesThousands(country) && digits.endsWith('000') && (isPasted || digits.length > most);
  const counted = isWhole ? digits.slice(0, -3) : digits;
  return counted.length > most ? before : counted && formatMoney(Number(counted));
}

export const readAmount = (text: string, country: IsoCode | null): number =>
  Number(formatNumberInput(text)) * (typesThousands(country) ? 1000 : 1);

/** An amount of ours as the customer would type it, rounded up to what can be typed. */
export const typedFor = (amount: number, country: IsoCode | null): string =>
  formatMoney(Math.ceil(amount / (typesThousands(country) ? 1000 : 1)));

/** An amount that is written in full: nothing is worth 850 dong, so that means thousands, too. */
export function meantBy(text: string, country: IsoCode | null): string {
  const amount = Number(formatNumberInput(text));
  return formatMoney(amount < 1000 && typesThousands(country) ? amount * 1000 : amount);
}
