/*
 * Checks phone numbers by dial code, then the rules for emails, passwords and names. The phone
 * tables cover what is valid, how one number becomes a contact or an account name, and what a
 * pasted number leaves in its field.
 */
import { formatNumberPhone, getPhoneNumber, hidePhoneNumber, refactorPhoneNumber, validPhoneNumber } from './phones';
import { validateName, validatePassword, validEmail } from './validation';

// "841234567" is a whole Vietnamese number that happens to begin with 84, whereas "+84912345678"
// fails because its 12 characters exceed the limit of 10. No rule exists for +1, so nothing is
// valid there.
it.each([
  [
    '+84',
    ['0912345678', '912345678', '0581234567', '841234567'],
    ['09123456789', '5812345678', '0123456789', '+84912345678'],
  ],
  ['+66', ['0812345678', '612345678'], ['0712345678', '08123456789', '02123456']],
  ['+62', ['08123456789', '8123456789', '628123456789', '+6281234567'], ['0712345678', '021', '+62812345678901']],
  [
    '+60',
    ['0123456789', '123456789', '+60123456789', '+60312345678', '312345678', '82-1234567'],
    ['0312', '00123456789'],
  ],
  ['+1', [], ['2025550123']],
])('phones of %s', (countryCode, valid, invalid) => {
  // Filtering down to the wrong ones makes a failure name the phones concerned.
  expect(valid.filter((phone) => !validPhoneNumber(phone, countryCode))).toEqual([]);
  expect([...invalid, '', undefined].filter((phone) => validPhoneNumber(phone, countryCode))).toEqual([]);
});

// Only the Indonesian and Malaysian rules strip a dial code, so the Vietnamese "841234567" keeps
// its 84 and its account begins 8484. Without a rule, as for +1, the phone stays as it is and the
// account just gets the code in front.
it.each([
  ['0912345678', '+84', '0912345678', '84912345678'],
  ['841234567', '+84', '0841234567', '84841234567'],
  ['8123456789', '+62', '08123456789', '628123456789'],
  ['+628123456789', '+62', '08123456789', '628123456789'],
  ['60123456789', '+60', '0123456789', '60123456789'],
  ['2025550123', '+1', '2025550123', '12025550123'],
])('%s with %s is the contact %s of the account %s', (phone, countryCode, contact, account) => {
  expect([getPhoneNumber(phone, countryCode), refactorPhoneNumber(phone, countryCode)]).toEqual([contact, account]);
});

// The dial code is cut only if a valid number remains: "841234567" would leave "1234567", so it
// stays whole. The code of another country stays, too.
it.each([
  ['+84', '+84 987 000 999', '987000999'],
  ['+84', '841234567', '841234567'],
  ['+66', '66887000999', '887000999'],
  ['+62', '+62 812-3456-7890', '81234567890'],
  ['+62', '62 0812 3456 7890', '081234567890'],
  ['+60', '+60 18-700 0999', '187000999'],
  ['+60', '+60 3-2123 4567', '321234567'],
  ['+66', '+84 987 000 999', '84987000999'],
])('behind %s, "%s" is written %s', (countryCode, pasted, phone) => {
  expect(formatNumberPhone(pasted, countryCode)).toBe(phone);
});

it('hides all but the end of a phone', () => {
  expect([
    hidePhoneNumber('0912345678'),
    hidePhoneNumber('12345', 2),
    hidePhoneNumber('123'),
    hidePhoneNumber(null),
  ]).toEqual(['******5678', '***45', '123', '']);
});

// The replace joins the two words with a hyphen, because a password with a space is refused.
it.each([
  [
    validEmail,
    ['lan.anh@mail.com.vn', '"a b"@x.io', 'a@[10.0.0.1]'],
    ['a@b', 'a b@x.com', 'a..b@x.com', 'lan@mail.con', ''],
  ],
  [validatePassword, ['123456', 'mật khẩu'.replace(' ', '-')], ['12345', '1234567890123', '12 3456', '']],
  [
    validateName,
    ['Nguyễn Thị Ánh', 'สมชาย ใจดี', '김', "Nur'Aini Abdullah", 'Nur’Aini', 'Anne-Marie', 'Siva a/l Raman', 'St. John'],
    ['Lan 2', '<b>', '-', ''],
  ],
])('%p', (isValid, good, bad) => {
  expect(good.filter((text) => !isValid(text))).toEqual([]);
  expect(bad.filter((text) => isValid(text))).toEqual([]);
});
