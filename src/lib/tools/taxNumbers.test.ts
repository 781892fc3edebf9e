/*
 * The functions take no country and look it up globally, so each case has to set it before the
 * first call.
 */
import { setCountryCodeToGlobal } from '../globals';
import { cleanTaxNumber, exampleTaxNumber, validTaxNumber } from './taxNumbers';

it.each([
  ['VN', ['0101234567', '0101234567-001', '079 085 001234'], ['010123456', '01012345678901']],
  ['TH', ['0-1055-36000-12-3'], ['0-1055-36000-12', '0-1055-36000-12-34']],
  ['ID', ['01.234.567.8-901.000', '0012 3456 7890 1000'], ['01.234.567.8-901']],
  ['MY', ['C 2584563202', 'ig115002000'], ['2584563202', 'C 258']],
] as const)('tax numbers of %s count by their signs, however they are parted', (country, right, wrong) => {
  setCountryCodeToGlobal(country);
  // The example shown to customers has to pass its own country's pattern.
  expect([...right, exampleTaxNumber()].filter((text) => !validTaxNumber(text))).toEqual([]);
  expect(wrong.filter(validTaxNumber)).toEqual([]);
});

// Upper case comes before the stripping, which in Malaysia would otherwise remove the small "c".
// In Vietnam all letters go.
it.each([
  ['MY', 'c 2584563202', 'C2584563202'],
  ['VN', 'MST: 0101234567-001', '0101234567001'],
] as const)('in %s, “%s” is stored as %s', (country, text, stored) => {
  setCountryCodeToGlobal(country);
  expect(cleanTaxNumber(text)).toBe(stored);
});
