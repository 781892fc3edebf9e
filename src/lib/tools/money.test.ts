/*
 * Checks how amounts are written, typed into a field and read from records. Both writers share one
 * rounding step and differ in decimals: none for formatMoney, two for writeMoney. Expected texts
 * spell the unbreakable space as an escape, since it looks like a plain one.
 */
import type { Locale } from '../constants/countries.ts';
import { formatMoney, formatNumberToShort, getCurrency, getFinalCost, unFormatMoney, writeMoney } from './money';

describe('amounts', () => {
  // 80.005 times 100 falls a hair below 8000.5 in binary; cutting it to 15 digits restores the
  // half, which rounds to 80.01. The minus depends on the rounded amount: -0.4 is 0 in whole units
  // and loses it, but keeps it as -0.40.
  it.each([
    ['dong', 1250000, '1,250,000', '1,250,000'],
    ['baht with satang', 1234.5, '1,235', '1,234.50'],
    ['rupiah from a percentage', 149999.99999999997, '150,000', '150,000'],
    ['ringgit', 80.005, '80', '80.01'],
    ['ringgit above the next thousand', 999.999, '1,000', '1,000'],
    ['a refund', -300000, '-300,000', '-300,000'],
    ['a refund below one unit', -0.4, '0', '-0.40'],
    ['none', undefined, '0', '0'],
    ['what is no number', Number.NaN, '0', '0'],
  ])('%s: %p', (_name, amount, whole, exact) => {
    expect([formatMoney(amount), writeMoney(amount)]).toEqual([whole, exact]);
  });

  it.each<[Locale, currency: string, text: string]>([
    ['en', '₫', '1,250\u00a0₫'],
    ['en', 'Rp', 'Rp\u00a01,250'],
    ['ko', 'MYR', 'RM\u00a01,250'],
    ['id', '฿', '฿\u00a01,250'],
    ['th', '', '1,250'],
  ])('stand on their side of the currency, never parted from it (%s, %s)', (locale, currency, text) => {
    expect(writeMoney(1250, currency, locale)).toBe(text);
  });

  it('that are owed begin with the minus', () =>
    expect(['Rp', '₫'].map((currency) => writeMoney(-1250, currency))).toEqual(['-Rp\u00a01,250', '-1,250\u00a0₫']));

  it('regroups a field while a customer types and deletes', () => {
    // Each text is what the field showed before plus one key, so "1,0000" is "1,000" with another
    // 0. The last is "100,000" after a backspace.
    const keystrokes = ['1', '10', '100', '1000', '1,0000', '10,0000', '100,00'];
    expect(keystrokes.map((typed) => formatMoney(unFormatMoney(typed)))).toEqual([
      '1',
      '10',
      '100',
      '1,000',
      '10,000',
      '100,000',
      '10,000',
    ]);
    expect([unFormatMoney('-300'), unFormatMoney('12.5'), unFormatMoney('RM'), unFormatMoney()]).toEqual([
      -300,
      12.5,
      Number.NaN,
      0,
    ]);
  });

  // The suffix is chosen before rounding to two digits: 999999 has six digits, hence k, and
  // 999.999 then rounds to 1000.
  it.each([
    [999, 999],
    [1234, '1k'],
    [1999, '2k'],
    [123456, '120k'],
    [999999, '1000k'],
    [1234567, '1m'],
    [2_000_000_000, '2b'],
  ])('shortens %p to %p', (count, short) => expect(formatNumberToShort(count)).toBe(short));
});

describe('what a record says about money', () => {
  // The cost of 1 beside costDetail must never win: it counts only where finalCost is absent.
  it('charges a raised price, never a lowered one', () => {
    expect(getFinalCost({ cost: 1, costDetail: { finalCost: 100000, newFinalCost: 120000 } })).toBe(120000);
    expect(getFinalCost({ cost: 1, costDetail: { finalCost: 100000, newFinalCost: 90000 } })).toBe(100000);
    expect(getFinalCost({ cost: 50 })).toBe(50);
    expect(getFinalCost(null)).toBe(0);
  });

  it('reads the currency at any depth', () => {
    const currency = { code: 'MYR', sign: 'RM' };
    expect(getCurrency({ currency })).toBe(currency);
    expect([getCurrency({ currency }, 1), getCurrency({ task: { currency } }, 2, 'task.currency')]).toEqual([
      'MYR',
      'RM',
    ]);
    expect([getCurrency({}, 2), getCurrency(null, 1), getCurrency(undefined)]).toEqual(['', '', '']);
  });
});
