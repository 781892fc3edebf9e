/*
 * Checks the wording and the count that validityOf picks by type, hours left and cancellation,
 * against a fixed NOW instead of the clock.
 */
import { validityOf } from './validity';

const NOW = Date.parse('2027-03-01T09:00:00Z');

it.each([
  ['COMBO_VOUCHER', 36, false, 'SAVINGS_PACKAGE.DATE_EXPIRE', undefined],
  ['COMBO_VOUCHER', 10, false, 'DETAIL_SAVINGS_PACKAGE.SUBTITLE_VOUCHER4', 10],
  ['COMBO_VOUCHER', 0.5, false, 'DETAIL_SAVINGS_PACKAGE.SUBTITLE_VOUCHER4', 0],
  ['SUBSCRIPTION', 36, false, 'SAVINGS_PACKAGE.DATE_EXPIRE_NEXT', undefined],
  ['SUBSCRIPTION', 0.5, false, 'SAVINGS_PACKAGE.DATE_EXPIRE_NEXT', undefined],
  ['SUBSCRIPTION', 36, true, 'SAVINGS_PACKAGE.DATE_EXPIRE', undefined],
  ['SUBSCRIPTION', 10, true, 'DETAIL_SAVINGS_PACKAGE.SUBTITLE_VOUCHER4', 10],
] as const)('%s with %d hours left, cancelled %s: %s', (type, hours, isCancelled, key, count) => {
  // For 0.5 hours this adds 1,800,000 ms, so expiry falls at 09:30 and the count is cut to 0.
  const expiredDate = new Date(NOW + hours * 3_600_000).toISOString();
  // toEqual ignores undefined properties, so rows without a count match results that lack one.
  expect(validityOf({ type, expiredDate, isCancelled }, NOW)).toEqual({ key, count });
});

it.each(['COMBO_VOUCHER', 'SUBSCRIPTION'] as const)('is over as soon as a %s has expired', (type) => {
  expect(validityOf({ type, expiredDate: '2027-03-01T08:59:00Z' }, NOW).isOver).toBe(true);
});
