import {
  COUNTRY_CODE_ID,
  COUNTRY_CODE_MY,
  COUNTRY_CODE_TH,
  COUNTRY_CODE_VN,
  type CountryCode,
  type IsoCode,
  PHONE_NUMBERS,
  type PhoneCountry,
  REGEX,
} from '../constants/countries.ts';
import { formatNumberInput } from './money';

interface PhoneRule {
  maxLength: number;
  /** With the leading 0 that people dial at home. */
  national: RegExp;
  /** Without it. */
  short?: RegExp;
  /** Where a valid number may carry the dial code as well: it belongs to no stored number. */
  dialCode?: RegExp;
}

const RULES: Readonly<Record<CountryCode, PhoneRule>> = {
  [COUNTRY_CODE_VN]: {
    maxLength: 10,
    national: REGEX.PHONE_NUMBER_VN,
    short: /^(?:9\d{8}|8[1-9]\d{7}|1[2689]\d{8}|5[2689]\d{7}|3[2-9]\d{7}|7[06789]\d{7})$/,
  },
  [COUNTRY_CODE_TH]: { maxLength: 10, national: REGEX.PHONE_NUMBER_TH, short: /^[689]\d{8}$/ },
  [COUNTRY_CODE_ID]: { maxLength: 13, national: REGEX.PHONE_NUMBER_ID, dialCode: /^\+?62(?=8)/ },
  [COUNTRY_CODE_MY]: {
    maxLength: 13,
    national: /^(?:(?:\+?60|0)?1\d\d{7,8}|(?:\+?60)?[1-9]\d{1,2}-?\d{7})$/,
    dialCode: /^\+?60(?=[1-9])/,
  },
};

const ruleOf = (countryCode?: string): PhoneRule | undefined => RULES[countryCode as CountryCode];

export function validPhoneNumber(phone: string | null | undefined, countryCode: string = COUNTRY_CODE_VN): boolean {
  const rule = ruleOf(countryCode);
  if (!phone || !rule || phone.length > rule.maxLength) return false;
  return rule.national.test(phone) || Boolean(rule.short?.test(phone));
}

/** Whether somebody can be reached there. In Malaysia that includes landlines and short numbers, which no account has. */
export const validContactNumber = (phone: string, countryCode?: string): boolean =>
  countryCode === COUNTRY_CODE_MY ? /\d/.test(phone) : validPhoneNumber(phone, countryCode);

/** The number behind its leading 0; nothing for countries that are not ours. */
function withoutZero(phone: string, countryCode?: string): string | undefined {
  const rule = ruleOf(countryCode);
  return rule && (rule.dialCode ? phone.replace(rule.dialCode, '') : phone).replace(/^0/, '');
}

/** With its leading 0, as contacts are stored. */
export function getPhoneNumber(phone: string | number, countryCode?: string): string {
  const short = withoutZero(String(phone), countryCode);
  return short === undefined ? String(phone) : `0${short}`;
}

/** The name of an account: the digits of the dial code, then the number without its leading 0. */
export const refactorPhoneNumber = (phone: string, countryCode?: string): string =>
  (countryCode?.match(/\d+/)?.[0] ?? '') + (withoutZero(phone, countryCode) ?? phone);

/** The digits of a typed or pasted number. Address books and autofill add the dial code, which belongs in its own field. */
export function formatNumberPhone(text: string, countryCode = ''): string {
  const phone = formatNumberInput(text);
  const code = formatNumberInput(countryCode);
  const rest = phone.slice(code.length);
  return phone.startsWith(code) && validPhoneNumber(rest, countryCode) ? rest : phone;
}

/** "******5678" */
export function hidePhoneNumber(phone: string | null | undefined, visible = 4): string {
  const text = phone ?? '';
  const hidden = Math.max(0, text.length - visible);
  return '*'.repeat(hidden) + text.slice(hidden);
}

export const getDefaultCountryWithIsoCode = (isoCode: IsoCode = 'VN'): PhoneCountry | undefined =>
  PHONE_NUMBERS.find((country) => country.isoCode === isoCode);

export const getDefaultCountryWithCountryCode = (countryCode?: string): PhoneCountry | undefined =>
  PHONE_NUMBERS.find((country) => country.countryCode === countryCode);

/** As customers read it; what is missing of it leaves no trace. */
export const writePhone = ({ phoneNumber, countryCode }: { phoneNumber?: string; countryCode?: string }): string =>
  phoneNumber && countryCode ? `(${countryCode}) ${phoneNumber}` : (phoneNumber ?? '');
