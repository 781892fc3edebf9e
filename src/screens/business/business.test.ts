/*
 * Checks the plain rules behind the business screens, with no rendering and no backend: the fields
 * of the registration, the rows of phone numbers and the count beside a group's faces. The cases
 * are tables of input and expected result, where undefined means that nothing is wrong. The
 * country decides about phone numbers, so it is set before a field is checked and belongs to every
 * phone row.
 */
import { PHONE_NUMBERS } from '@/lib/constants/countries.ts';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { moreThanShown } from './ListGroup';
import { findPhoneError, type PhoneRow } from './phoneRows';
import { type CheckedField, findProblem } from './registration';

test.each<[CheckedField, string, string | undefined, 'VN' | 'TH' | 'ID']>([
  ['name', '   ', 'PLS_ENTER_NAME_COMPANY', 'VN'],
  ['name', ` ${'a'.repeat(100)} `, undefined, 'VN'],
  ['name', 'a'.repeat(101), 'NAME_COMPANY_INVALID', 'VN'],
  ['name', '<Mai>', 'NAME_COMPANY_INVALID', 'VN'],
  ['name', 'PT. Maju Jaya', undefined, 'ID'],
  ['name', 'Somsak & Sons (Thailand) Co., Ltd.', undefined, 'TH'],
  ['name', 'Công ty “Gỗ Bình Minh” – Chi nhánh 2', undefined, 'VN'],
  ['name', 'บริษัท ไม้งามสยาม', undefined, 'TH'],
  ['email', 'office@', 'EMAIL_INVALID', 'VN'],
  ['phone', '0938000001', undefined, 'VN'],
  ['phone', '938000001', undefined, 'VN'],
  ['phone', '0898000001', undefined, 'TH'],
  ['phone', '0138000001', 'PHONE_NUMBER_INVALID', 'TH'],
  ['phone', '081380000001', undefined, 'ID'],
])('a company’s %s "%s" is checked', (field, text, problem, country) => {
  // The country goes in as a global, because findProblem gets only the field and its text.
  setCountryCodeToGlobal(country);
  // For a valid text problem is undefined and && passes it on, so the prefix is put only before a
  // real key.
  expect(findProblem(field, text)).toBe(problem && `BUSINESS_ACCOUNT.${problem}`);
});

const row = (phone: string, isoCode = 'VN'): PhoneRow => ({
  id: phone,
  phone,
  country: PHONE_NUMBERS.find((country) => country.isoCode === isoCode),
});

test('a number is taken once, however it is written, and a twin that goes leaves no trace', () => {
  // The second row is the first without its 0, the third has the same digits in another country,
  // the fourth is empty and the last is too short.
  const rows = [row('0938000001'), row('938000001'), row('0938000001', 'TH'), row(''), row('12')];
  const errors = (shown: readonly PhoneRow[]) => shown.map((one) => findPhoneError(shown, one));
  const wrong = 'PHONE_NUMBER_SYNTAX_IS_INCORRECT';
  expect(errors(rows)).toEqual([undefined, 'ADD_BUSINESS_ACCOUNT.ERROR_INPUT_NUMBER', undefined, undefined, wrong]);
  // Without the first row the number without its 0 has no earlier twin, so its error goes though
  // the row itself is unchanged.
  expect(errors(rows.slice(1))).toEqual([undefined, undefined, undefined, wrong]);
});

// The expected texts count what is beyond five: 1005 leaves 1000, still written out, and 1006
// leaves 1001, which is cut to 999+.
test.each([
  [5, null],
  [6, '+1'],
  [1005, '+1000'],
  [1006, '999+'],
])('of %i members, the faces leave %s', (members, more) => expect(moreThanShown(members)).toBe(more));
