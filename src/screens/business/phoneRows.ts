import type { PhoneCountry } from '@/lib/constants/countries.ts';
import { getPhoneNumber, validPhoneNumber } from '@/lib/tools/phones';
import type { PlainKey } from '@/lib/translations';

export interface PhoneRow {
  id: string;
  phone: string;
  country?: PhoneCountry;
}

export const MOST_PHONES = 5;

/** As the backend takes it: with the leading 0, which some type and some don't. */
export const nationalPhone = ({ phone, country }: PhoneRow): string => getPhoneNumber(phone, country?.countryCode);

/** What is wrong with a row as things are; an empty one is only not there yet. */
export function findPhoneError(rows: readonly PhoneRow[], row: PhoneRow): PlainKey | undefined {
  if (!row.phone) return undefined;
  if (!validPhoneNumber(row.phone, row.country?.countryCode)) return 'PHONE_NUMBER_SYNTAX_IS_INCORRECT';
  const isSame = (other: PhoneRow) =>
    other.country?.countryCode === row.country?.countryCode && nationalPhone(other) === nationalPhone(row);
  return rows.slice(0, rows.indexOf(row)).some(isSame) ? 'ADD_BUSINESS_ACCOUNT.ERROR_INPUT_NUMBER' : undefined;
}
