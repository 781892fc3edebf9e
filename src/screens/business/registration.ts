/*
 * Checks the text fields of a business registration and supplies the choices, text keys and
 * colours that go with it. findProblem takes a field and its text, runs that field's rules in
 * their order and gives back the key of the first failure, so translating is left to the caller.
 * The phone rule also depends on the country that is set globally. Nothing here keeps state
 * between calls.
 */
import { BUSINESS_SECTORS, BUSINESS_SIZES } from '@/lib/constants/business.ts';
import { getIsoCodeGlobal } from '@/lib/globals';
import type { BusinessAccount, CreateBusinessRequest } from '@/lib/records/business.ts';
import { THEME } from '@/lib/theme';
import { getDefaultCountryWithIsoCode, validPhoneNumber } from '@/lib/tools/phones';
import { validTaxNumber } from '@/lib/tools/taxNumbers';
import { validCompanyName, validEmail } from '@/lib/tools/validation';
import type { PlainKey, TextKey } from '@/lib/translations';

export type CheckedField = 'name' | 'email' | 'phone' | 'taxCode';
type Rule = readonly [passes: (text: string) => boolean, error: TextKey];

/**
 * The country is read at each call and not once at loading, so the phone rule judges by the one
 * set at that moment.
 */
export const dialCode = (): string | undefined =>
  getDefaultCountryWithIsoCode(getIsoCodeGlobal() || undefined)?.countryCode;

const isFilled = (text: string): boolean => text !== '';

/** In the order in which the customer reads what is wrong. */
const RULES: Record<CheckedField, readonly Rule[]> = {
  name: [
    [isFilled, 'BUSINESS_ACCOUNT.PLS_ENTER_NAME_COMPANY'],
    [validCompanyName, 'BUSINESS_ACCOUNT.NAME_COMPANY_INVALID'],
  ],
  email: [
    [isFilled, 'BUSINESS_ACCOUNT.PLS_ENTER_EMAIL'],
    [validEmail, 'BUSINESS_ACCOUNT.EMAIL_INVALID'],
  ],
  phone: [
    [isFilled, 'PLS_ENTER_PHONE_NUMBER'],
    [(text) => validPhoneNumber(text, dialCode()), 'BUSINESS_ACCOUNT.PHONE_NUMBER_INVALID'],
  ],
  taxCode: [
    [isFilled, 'BUSINESS_ACCOUNT.PLS_ENTER_TAX_CODE'],
    [validTaxNumber, 'TAX_NUMBER_WRONG'],
  ],
};

/**
 * Each rule gets the trimmed text, so spaces alone count as not filled; the caller's own text
 * stays untrimmed. The search stops at the first rule that fails: for a name of two spaces that is
 * isFilled, and validCompanyName isn't run. Undefined means that the field's rules all pass.
 */
export const findProblem = (field: CheckedField, text: string): TextKey | undefined =>
  RULES[field].find(([passes]) => !passes(text.trim()))?.[1];

type Sector = NonNullable<CreateBusinessRequest['sector']>;
type Size = NonNullable<CreateBusinessRequest['businessSize']>;

export const SECTORS = Object.values(BUSINESS_SECTORS);
export const SIZES = Object.values(BUSINESS_SIZES);
/**
 * The value itself ends the key, so each sector needs a text under exactly that name.
 */
export const sectorKey = (sector: Sector): PlainKey => `BUSINESS_ACCOUNT.SECTOR_${sector}`;
export const sizeKey = (size: Size): PlainKey => `BUSINESS_ACCOUNT.SIZE_${size}`;

interface StatusStyle {
  text: PlainKey;
  color: string;
  backgroundColor: string;
}

/** How a registration stands; an account that is open says nothing about it. */
export const STATUS_STYLES: Partial<Record<BusinessAccount['status'], StatusStyle>> = {
  REGISTERED: {
    text: 'BUSINESS_ACCOUNT.STATUS_REGISTERED',
    color: THEME.PRIMARY_COLOR,
    backgroundColor: THEME.COLOR.lightOrange4,
  },
  VERIFYING: {
    text: 'BUSINESS_ACCOUNT.STATUS_VERIFYING',
    color: THEME.SECONDARY_COLOR,
    backgroundColor: THEME.COLOR.lightGreen1,
  },
  REJECTED: { text: 'BUSINESS_ACCOUNT.STATUS_REJECTED', color: THEME.COLOR.red, backgroundColor: THEME.COLOR.red2 },
  BLOCKED: { text: 'BUSINESS_ACCOUNT.STATUS_BLOCKED', color: THEME.COLOR.black3, backgroundColor: THEME.BORDER_COLOR },
};
