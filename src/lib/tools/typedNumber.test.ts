/*
 * Checks number fields by what they show and what that text means. editField takes the text before
 * and after a change and gives the text to show; readField turns the shown text into a value. The
 * same characters are tested as one paste and as single keystrokes, since the results may differ:
 * "240.5" shows "240" when pasted but stays "240.5" when typed, and means 240 both ways.
 */
import { editField, type NumberRules, parseNumber, readField, writeField } from './typedNumber';

/**
 * The same text can mean different amounts under these rules: "12345" is 12,345,000 in the
 * thousands field, while "1.500" is 1500 as an area in Vietnam and "12.500" only 12 in Thailand.
 */
const rules = {
  area: { unit: 'area', country: 'VN', maxDigits: 4 },
  areaInThailand: { unit: 'area', country: 'TH', maxDigits: 4 },
  count: { unit: 'count', country: 'VN', maxDigits: 5 },
  dong: { unit: 'money', country: 'VN', maxDigits: 9 },
  baht: { unit: 'money', country: 'TH', maxDigits: 9 },
  rupiah: { unit: 'money', country: 'ID', maxDigits: 9 },
  ringgit: { unit: 'money', country: 'MY', maxDigits: 9 },
  // The field shows ",000" behind the digits.
  thousands: { unit: 'money', country: 'VN', maxDigits: 5, hasZeros: true },
} satisfies Record<string, NumberRules>;

/**
 * The value is what the shown text reads back as, not the text that went in.
 */
type Case = [field: keyof typeof rules, text: string, value: number, shown: string];

// In the thousands field "200000" has more than five digits and ends in zeros, so it is taken as
// the whole amount and leaves "200". "1500" fits and therefore means 1,500 thousands.
it.each<Case>([
  ['area', '240,5', 240, '240'],
  ['area', '240.5 m²', 240, '240'],
  ['area', '240m2', 240, '240'],
  ['area', '1.500', 1500, '1,500'],
  ['area', '1,500 m²', 1500, '1,500'],
  ['area', '1234.567', 1234, '1,234'],
  ['areaInThailand', '12.500', 12, '12'],
  ['areaInThailand', '1,500.5', 1500, '1,500'],
  ['count', '3 people', 3, '3'],
  ['dong', '35k', 35_000, '35,000'],
  ['dong', '35 ₫', 35_000, '35,000'],
  ['dong', '1.5K', 1500, '1,500'],
  ['dong', '35kg', 35_000, '35,000'],
  ['dong', '2 500 000 ₫', 2_500_000, '2,500,000'],
  ['rupiah', 'Rp150.000,00', 150_000, '150,000'],
  ['rupiah', 'Rp 1.250.000', 1_250_000, '1,250,000'],
  ['ringgit', '150.75', 150, '150'],
  ['ringgit', 'RM 1,150.75', 1150, '1,150'],
  ['baht', '50.00 THB', 50, '50'],
  ['baht', '2.5k', 2500, '2,500'],
  ['thousands', 'Rp150.000,00', 150_000, '150'],
  ['thousands', '150k', 150_000, '150'],
  ['thousands', '50.00', 50_000, '50'],
  ['thousands', '12345', 12_345_000, '12,345'],
  ['thousands', '200000', 200_000, '200'],
  ['thousands', '1500', 1_500_000, '1,500'],
  ['thousands', 'none', 0, ''],
])('%s: pasted "%s" means %d', (field, text, value, shown) => {
  // An empty field that receives the whole text at once stands for a paste.
  expect(editField('', text, rules[field])).toBe(shown);
  expect(readField(shown, rules[field])).toBe(value);
});

/** Types one character after the other; "<" is the backspace key. */
const type = (keys: string, field: NumberRules, before = ''): string =>
  [...keys].reduce((text, key) => editField(text, key === '<' ? text.slice(0, -1) : text + key, field), before);

// An unfinished decimal has to survive each key: "240,5" stays as typed, yet after two backspaces
// the next 5 joins the whole number and gives "2,405". In the thousands field a sixth digit is
// dropped from "123456", but the sixth digit of "200000" completes a whole amount and leaves
// "200".
it.each<Case>([
  ['area', '240.5', 240, '240.5'],
  ['area', '240,5', 240, '240,5'],
  ['area', '240m2', 240, '240m2'],
  ['area', '240,5<<5', 2405, '2,405'],
  ['area', '12345', 1234, '1,234'],
  ['areaInThailand', '1,500', 1500, '1,500'],
  ['areaInThailand', '240,5', 240, '240,5'],
  ['areaInThailand', '240,<5', 2405, '2,405'],
  ['areaInThailand', '12.500', 12, '12.500'],
  ['dong', '35', 35_000, '35'],
  ['dong', '35k', 35_000, '35k'],
  ['dong', '0350', 350_000, '350'],
  ['dong', '1.500.000', 1_500_000, '1,500,000'],
  ['dong', '1,500,000<', 150_000, '150,000'],
  ['ringgit', '150.75', 150, '150.75'],
  ['baht', '2000', 2000, '2,000'],
  ['thousands', '012', 12_000, '12'],
  ['thousands', '150.75', 150_000, '150.75'],
  ['thousands', '200000', 200_000, '200'],
  ['thousands', '2.000.000', 2_000_000, '2,000'],
  ['thousands', '123456', 12_345_000, '12,345'],
])('%s: typed "%s" means %d', (field, keys, value, shown) => {
  // Each key is added to what the field last showed, so commas set by the field itself come back
  // as input and must not be taken for decimals.
  expect(type(keys, rules[field])).toBe(shown);
  expect(readField(shown, rules[field])).toBe(value);
});

// Deleting a comma takes the digit before it along, as the comma would only reappear: "35,000"
// becomes "3,000". Eleven pasted digits exceed the nine allowed and leave "80" standing, but a
// text that is already too long may shrink from eleven to ten, or the customer could not delete.
it.each([
  ['a digit in the middle is deleted', '1,234', '1,34', '134'],
  ['a digit is typed in the middle', '1,234', '1,5234', '15,234'],
  ['the comma is deleted', '35,000', '35000', '3,000'],
  ['everything is selected and replaced', '50,000', '3', '3'],
  ['an amount is pasted over a similar one', '50,000', '50,000,000', '50,000,000'],
  ['decimals are pasted behind it', '2,400', '2,400,50', '2,400'],
  ['a slow phone still lacks the newest comma', '35,000', '3,50000', '350,000'],
  ['the pasted number has too many digits', '80', '12.345.678.901 ₫', '80'],
  ['a number that is too long already gets shorter', '12,345,678,901', '12,345,678,90', '1,234,567,890'],
])('regroups when %s', (_, before, text, shown) => expect(editField(before, text, rules.dong)).toBe(shown));

it('shows what a value means, and reads it back', () => {
  expect(parseNumber(writeField(35_000, rules.dong), rules.dong)).toBe(35_000);
  // Here the field holds only the thousands, so reading has to use the same rules as writing to
  // get 35,000 back.
  expect(readField(writeField(35_000, rules.thousands), rules.thousands)).toBe(35_000);
});
