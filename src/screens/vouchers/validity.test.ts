import { validityOf } from './validity';

const NOW = Date.parse('2027-03-01T09:00:00Z');

it.each([
  ['COMBO_VOUCHER', 36, false, 'SUBTITLE_VOUCHER', 2],
  ['COMBO_VOUCHER', 10, false, 'SUBTITLE_VOUCHER4', 10],
  ['COMBO_VOUCHER', 0.5, false, 'SUBTITLE_VOUCHER4', 0],
  ['SUBSCRIPTION', 36, false, 'SUBTITLE_SUBSCRIPTION', 1],
  ['SUBSCRIPTION', 36, true, 'SUBTITLE_VOUCHER', 1],
  ['SUBSCRIPTION', 10, false, 'SUBTITLE_VOUCHER3', undefined],
  ['SUBSCRIPTION', 10, true, 'SUBTITLE_VOUCHER2', undefined],
])('%s with %d hours left, cancelled %s: %s', (type, hours, isCancelled, key, count) => {
  const expiredDate = new Date(NOW + hours * 3_600_000).toISOString();
  expect(validityOf({ type, expiredDate, isCancelled }, NOW)).toEqual({ key: `DETAIL_SAVINGS_PACKAGE.${key}`, count });
});

it.each(['COMBO_VOUCHER', 'SUBSCRIPTION'])('is over as soon as a %s has expired', (type) => {
  expect(validityOf({ type, expiredDate: '2027-03-01T08:59:00Z' }, NOW).isOver).toBe(true);
});
