import type { IsoCode } from '../constants/countries.ts';
import { formatMoney, formatNumberInput } from './money';

/** Where small amounts are worth nothing, the customer types thousands. */
const IN_THOUSANDS: readonly IsoCode[] = ['VN', 'ID'];

export const typesThousands = (country: IsoCode | null): boolean => IN_THOUSANDS.includes(country ?? 'VN');

/** Longest text of the field, with its commas. */
const LONGEST = 6;

/** What is typed, grouped; a digit too many is not taken. A pasted "50.00" is fifty. */
export function writeAmount(text: string, before = ''): string {
  const digits = formatNumberInput(text.replace(/\.\d{0,2}$/, '')).replace(/^0+/, '');
  const written = digits && formatMoney(Number(digits));
  return written.length > LONGEST ? before : written;
}

export const readAmount = (text: string, country: IsoCode | null): number =>
  Number(formatNumberInput(text)) * (typesThousands(country) ? 1000 : 1);

/** An amount of ours as the customer would type it, rounded up to what can be typed. */
export const typedFor = (amount: number, country: IsoCode | null): string =>
  writeAmount(String(Math.ceil(amount / (typesThousands(country) ? 1000 : 1))));
