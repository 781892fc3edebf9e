/** @jest-environment ./scripts/test/deviceZone.js */

import { setLocaleGlobal } from '@/lib/globals';
import {
  checkHoliday,
  checkTimeValidFromService,
  convertTimestampToDate,
  formatDate,
  formatDateFromNow,
  formatDuration,
  getCountdown,
  getDateFromWeekday,
  getDayNumberFromDate,
  getDefaultDateTimePostTask,
  getWorkTime,
  isCanUpdateWithLimitHours,
  roundOfNumberMinutes,
  validateDatetime,
} from './dates';
import { DateTimeHelpers } from './dateTimeHelpers';

declare const setDeviceZone: (zone: string) => void;

const ZONE = 'Asia/Ho_Chi_Minh';
const at = (time: string) => new Date(`${time}+07:00`);
// 5 June 2025 is a Thursday.
const now = (time: string) => jest.useFakeTimers({ now: at(time) });

beforeEach(() => {
  setDeviceZone(ZONE);
  setLocaleGlobal('en');
});
afterEach(() => jest.useRealTimers());

it('writes a date in the order of the language, its names too', () => {
  const date = at('2025-06-05T14:05:00');
  expect(formatDate('en', date, 'time')).toBe('02:05 PM');
  expect(formatDate('ko', date, 'dayTime')).toBe('05/06/2025 - 14:05');
  expect(getWorkTime(date)).toBe('Thursday, 14:05 - 05/06/2025');
  setLocaleGlobal('vi');
  expect(formatDate('vi', date, 'day')).toBe('thứ năm, 05/06/2025');
  expect(getWorkTime(date)).toBe('Thứ năm, 14:05 - 05/06/2025');
  expect([formatDate('vi', null), getWorkTime()]).toEqual(['', false]);
  now('2025-06-08T14:05:00');
  expect(formatDateFromNow(date, 'vi')).toBe('3 ngày trước');
  now('2025-06-13T14:05:00');
  expect(formatDateFromNow(date, 'vi')).toBe('05/06/2025');
});

it.each([
  ['Thursday: tomorrow', '2025-06-05', {}, '2025-06-06T14:00:00'],
  ['Friday: Monday', '2025-06-06', { defaultTaskTime: 9 }, '2025-06-09T09:00:00'],
  ['laundry on a Thursday: Monday', '2025-06-05', { serviceName: 'LAUNDRY' }, '2025-06-09T14:00:00'],
  [
    'for the New Year: in three days, whatever was chosen',
    '2025-06-02',
    { isTet: true, taskDate: at('2025-06-03T08:00:00') },
    '2025-06-05T14:00:00',
  ],
  ['chosen, two hours ahead', '2025-06-05', { taskDate: at('2025-06-05T12:00:00') }, '2025-06-05T12:00:00'],
  ['chosen, but an hour ahead', '2025-06-05', { taskDate: at('2025-06-05T11:00:00') }, '2025-06-06T14:00:00'],
  ['chosen, but eight days ahead', '2025-06-05', { taskDate: at('2025-06-13T10:00:00') }, '2025-06-06T14:00:00'],
])('suggests a start: %s', (_name, today, defaults, start) => {
  now(`${today}T10:00:00`);
  expect(getDefaultDateTimePostTask(defaults)).toEqual(at(start));
});

it('keeps a task within the hours of its service, by the clock of its place', () => {
  const limits = { from: '06:00:00', to: '22:00:00' };
  const isValid = (time: string, service?: string) =>
    checkTimeValidFromService(at(`2025-06-05T${time}`), 3, limits, service);
  expect(['05:59:00', '06:00:00', '19:00:00', '19:01:00'].map((time) => isValid(time))).toEqual([
    false,
    true,
    true,
    false,
  ]);
  expect(isValid('22:00:00', 'HOME_COOKING')).toBe(true);
  setDeviceZone('Asia/Tokyo');
  const inHanoi = DateTimeHelpers.toDateTz({ date: at('2025-06-05T19:00:00'), timezone: ZONE });
  expect(checkTimeValidFromService(inHanoi, 3, limits)).toBe(true);
  expect([checkTimeValidFromService(null, 3, limits), checkTimeValidFromService(null, 3, null)]).toEqual([false, true]);
});

it('asks for lead time, and lets tasks change between five and eleven', () => {
  now('2025-06-05T23:00:00');
  expect(validateDatetime(at('2025-06-06T00:00:00'))).toBe(true);
  expect(validateDatetime(at('2025-06-05T23:59:59'), 0)).toBe(false);
  expect(validateDatetime(null)).toBe(false);
  expect(isCanUpdateWithLimitHours()).toBe(false);
  now('2025-06-05T22:59:59');
  expect(isCanUpdateWithLimitHours()).toBe(true);
});

it.each([
  ['2025-01-29T10:00:00', '1/1 Tết'],
  ['2026-02-16T23:30:00', '29 AL'],
  ['2027-02-06T08:00:00', '1/1 Tết'],
  ['2025-04-30T00:30:00', { day: 30, month: 4 }],
  ['2025-06-05T10:00:00', null],
])('%s is the holiday %p', (date, holiday) => {
  setDeviceZone('America/New_York');
  expect(checkHoliday(at(date), ZONE)).toEqual(holiday);
});

it('reads and counts dates of the server', () => {
  expect(convertTimestampToDate({ seconds: 1749106800 })).toEqual(new Date(1749106800000));
  expect([convertTimestampToDate(null), convertTimestampToDate('2025-06-05T07:00:00Z')]).toEqual([
    null,
    new Date(1749106800000),
  ]);
  expect(
    getDayNumberFromDate([at('2025-06-05T10:00:00'), at('2025-06-12T10:00:00'), at('2025-06-08T10:00:00')]),
  ).toEqual([4, 0]);
  expect(getDateFromWeekday([1, 3], at('2025-06-02T08:00:00'), at('2025-06-15T23:00:00'))).toEqual(
    ['02', '04', '09', '11'].map((day) => at(`2025-06-${day}T08:00:00`)),
  );
  const end = '2025-06-07 12:00:05';
  expect(getCountdown(end, at('2025-06-05T10:59:00'))).toEqual({ days: 2, hours: 1, minutes: 1, seconds: 5 });
  expect(getCountdown(end, at('2025-06-07T12:00:06'))).toEqual({});
  expect([0, 1, 56, 58].map(roundOfNumberMinutes)).toEqual([0, 5, 0, 0]);
  expect([7.6, 75, 3725].map(formatDuration)).toEqual(['0:07', '1:15', '1:02:05']);
});
