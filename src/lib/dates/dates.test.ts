/** @jest-environment ./scripts/test/deviceZone.js */

import type { Locale } from '@/lib/constants/countries.ts';
import { setLocaleGlobal } from '@/lib/globals';
import {
  checkHoliday,
  formatDate,
  formatDateFromNow,
  formatDuration,
  getWorkTime,
  isCanUpdateWithLimitHours,
  rewriteDay,
} from './dates';

declare const setDeviceZone: (zone: string) => void;

const ZONE = 'Asia/Ho_Chi_Minh';
/**
 * The offset is part of the text, so the instant is the same whatever zone the device is set to.
 */
const at = (time: string) => new Date(`${time}+07:00`);
// 5 June 2025 is a Thursday.
const now = (time: string) => jest.useFakeTimers({ now: at(time) });

beforeEach(() => {
  // Tests change both the device zone and the global locale, so each starts again from Vietnam and
  // English.
  setDeviceZone(ZONE);
  setLocaleGlobal('en');
});
afterEach(() => jest.useRealTimers());

it('writes a date in the order of the language, its names too', () => {
  const date = at('2025-06-05T14:05:00');
  expect(formatDate('en', date, 'time')).toBe('02:05\u00a0PM');
  expect(formatDate('ko', date, 'dayTime')).toBe('2025.06.05 14:05');
  // A gift that ends on 5 June must not seem to end on 6 May.
  expect(formatDate('en', date)).toBe('5\u00a0Jun\u00a02025 - 02:05\u00a0PM');
  expect(formatDate('id', date)).toBe('05/06/2025 - 14:05');
  expect(getWorkTime(date)).toBe('Thu, 5\u00a0Jun\u00a02025 - 02:05\u00a0PM');
  // Text that fails the strict DD/MM/YYYY parse comes back unchanged, as "soon" does.
  expect(['05/06/2025', 'soon'].map(rewriteDay)).toEqual(['5\u00a0Jun\u00a02025', 'soon']);
  // The argument picks the order of the parts, but month names come from the global locale, so
  // both must be set.
  const month = (locale: Locale) => {
    setLocaleGlobal(locale);
    return formatDate(locale, date, 'monthYear');
  };
  expect((['vi', 'th', 'id', 'ko'] as const).map(month)).toEqual([
    'tháng 6/2025',
    'มิถุนายน 2025',
    'Juni 2025',
    '2025년 6월',
  ]);
  setLocaleGlobal('vi');
  expect(formatDate('vi', date, 'day')).toBe('thứ năm, 05/06/2025');
  expect(getWorkTime(date)).toBe('Thứ năm, 05/06/2025 - 14:05');
  expect([formatDate('vi', null), getWorkTime()]).toEqual(['', false]);
  // The date now lies two minutes ahead; it is capped at the present, so the words still speak of
  // the past.
  now('2025-06-05T14:03:00');
  expect(formatDateFromNow(date, 'vi')).toBe('vài giây trước');
  now('2025-06-08T14:05:00');
  expect(formatDateFromNow(date, 'vi')).toBe('3 ngày trước');
  // Eight whole days reach the limit of seven, so the date replaces the words.
  now('2025-06-13T14:05:00');
  expect(formatDateFromNow(date, 'vi')).toBe('05/06/2025');
});

it('lets tasks change between five and eleven', () => {
  // The upper limit is exclusive: 23:00:00 is already too late, a second earlier is not.
  now('2025-06-05T23:00:00');
  expect(isCanUpdateWithLimitHours()).toBe(false);
  now('2025-06-05T22:59:59');
  expect(isCanUpdateWithLimitHours()).toBe(true);
});

// The second row is one day before the New Year of 17 February 2026; the month before has 29 days,
// so 29 + 1 - 1 gives day 29 of month 12.
it.each([
  ['2025-01-29T10:00:00', '1/1 Tết'],
  ['2026-02-16T23:30:00', '29 AL'],
  ['2027-02-06T08:00:00', '1/1 Tết'],
  ['2025-04-30T00:30:00', { day: 30, month: 4 }],
  ['2025-06-05T10:00:00', null],
])('%s is the holiday %p', (date, holiday) => {
  // In New York, 00:30 on 30 April in Vietnam is still 13:30 on the 29th, so that row passes only
  // if the day is read in the given zone.
  setDeviceZone('America/New_York');
  expect(checkHoliday(at(date), ZONE)).toEqual(holiday);
});

it('writes the length of a recording', () => {
  // Fractions are cut off, not rounded: 7.6 gives 0:07. 3725 is 3600 + 2 × 60 + 5, and minutes get
  // two digits once there are hours.
  expect([7.6, 75, 3725].map(formatDuration)).toEqual(['0:07', '1:15', '1:02:05']);
});
