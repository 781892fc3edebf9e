import { getIsoCodeGlobal } from '@/lib/globals';
import {
  formatNumberPhone,
  getDefaultCountryWithIsoCode,
  validContactNumber,
  validPhoneNumber,
} from '@/lib/tools/phones';
import { editField, readField } from '@/lib/tools/typedNumber';
import { validateName, validatePassword, validEmail } from '@/lib/tools/validation';
import type { TextKey } from '@/lib/translations';

/** Of the app's country. */
const dialCode = (): string | undefined => getDefaultCountryWithIsoCode(getIsoCodeGlobal() || undefined)?.countryCode;

interface Rule {
  name: string;
  passes: (text: string, context: { validType: string; countryCode?: string }) => boolean;
  error: TextKey;
}

const isBlank = (text: string): boolean => text.trim() === '';

/** In the order in which they are checked: the last one that fails is what the customer reads. */
const RULES: readonly Rule[] = [
  { name: 'name', passes: validateName, error: 'MESSAGE_NAME_INVALID' },
  {
    name: 'email',
    passes: (text, { validType }) => validEmail(text) || (validType.includes('notRequired') && isBlank(text)),
    error: 'MESSAGE_EMAIL_INVALID',
  },
  {
    name: 'phone',
    passes: (text, { validType, countryCode = dialCode() }) =>
      isBlank(text) ||
      (validType.includes('contact') ? validContactNumber(text, countryCode) : validPhoneNumber(text, countryCode)),
    error: 'PHONE_NUMBER_SYNTAX_IS_INCORRECT',
  },
  { name: 'password', passes: validatePassword, error: 'ACCOUNT_ACTIVATION_ERROR_PASSWORD_LENGTH' },
  { name: 'required', passes: (text) => !isBlank(text), error: 'THIS_FIELD_IS_REQUIRED' },
  // Some keyboards send the backspace key as a character.
  // oxlint-disable-next-line no-control-regex
  { name: 'money', passes: (text) => /^[\d\u0008]+$/.test(text), error: 'MONEY_SYNTAX_INVALID' },
];

/** The key of what is wrong with a text, by rule names such as "phone required"; null when all is well. */
export const findError = (text: string, validType: string, countryCode?: string): TextKey | null =>
  RULES.findLast(({ name, passes }) => validType.includes(name) && !passes(text, { validType, countryCode }))?.error ??
  null;

/** The part of a typed or pasted text that counts: only the digits of phone numbers and amounts. */
export function cleanText(text: string, before: string, validType = '', countryCode = dialCode()): string {
  if (validType.includes('phone')) return formatNumberPhone(text, countryCode);
  if (!validType.includes('money')) return text;
  const rules = { unit: 'count', country: getIsoCodeGlobal(), maxDigits: 15 } as const;
  return String(readField(editField(before, text, rules), rules) || '');
}
