/** @jest-environment ./scripts/test/deviceZone.js */

import { setLocaleGlobal } from '@/lib/globals';
import type { SupportCity } from '../records/foundation.ts';
import { PostTaskHelpers } from './bookingDates';
import { saveSupportCityToGlobal } from './dateTimeHelpers';

/**
 * Only gives a type to a global function; the test environment has to supply it at run time.
 */
declare const setDeviceZone: (zone: string) => void;

const timezone = 'Asia/Jayapura';
const CITY = 'Jayapura';

/** The clock in the city; the phone is elsewhere. */
const now = (clock: string) => jest.useFakeTimers({ now: new Date(`${clock}+09:00`) });

// Puts the real clock back, so that a time frozen by one test does not leak into the next.
afterEach(() => jest.useRealTimers());

// In New York it is still yesterday, in Auckland it may be tomorrow.
describe.each(['America/New_York', 'Asia/Jayapura', 'Pacific/Auckland'])('on a phone in %s', (zone) => {
  beforeEach(() => {
    setDeviceZone(zone);
    setLocaleGlobal('vi');
    // getDefaultDateTime receives a city name instead of a zone and looks the zone up in this
    // saved list.
    saveSupportCityToGlobal([{ name: CITY, key: CITY, timezone } as SupportCity]);
  });

  // Columns are the case, the clock in the city, the options and the expected start. On Friday the
  // next day is a Saturday, so the start moves to Monday the 9th. With 24 hours' notice at 10:30
  // on the 3rd, the earliest is 11:30 on the 4th, past 09:00, so a day is added. A wanted date
  // must lie at least 70 minutes ahead and no later than the end of the seventh day; isTet adds
  // two days and ignores it.
  it.each([
    ['a Wednesday', '2025-06-04T10:00:00', {}, '2025-06-05T14:00:00+09:00'],
    ['a Friday', '2025-06-06T10:00:00', {}, '2025-06-09T14:00:00+09:00'],
    ['a Thursday, a day more', '2025-06-05T10:00:00', { daysAhead: 2 }, '2025-06-09T14:00:00+09:00'],
    ['its own hour', '2025-06-04T10:00:00', { defaultTaskTime: 8 }, '2025-06-05T08:00:00+09:00'],
    [
      'a day between, with an hour to book',
      '2025-06-04T07:10:00',
      { startsAfterHours: 24, defaultTaskTime: 9 },
      '2025-06-05T09:00:00+09:00',
    ],
    [
      'not a whole day between',
      '2025-06-03T10:30:00',
      { startsAfterHours: 24, defaultTaskTime: 9 },
      '2025-06-05T09:00:00+09:00',
    ],
    ['a date too near', '2025-06-04T10:00:00', { taskDate: '2025-06-04T10:30:00+09:00' }, '2025-06-05T14:00:00+09:00'],
    ['a fit date', '2025-06-04T10:00:00', { taskDate: '2025-06-06T02:30:00Z' }, '2025-06-06T11:30:00+09:00'],
    ['a date too far', '2025-06-04T10:00:00', { taskDate: '2025-06-12T00:30:00+09:00' }, '2025-06-05T14:00:00+09:00'],
    [
      'the Lunar New Year',
      '2025-06-02T10:00:00',
      { isTet: true, taskDate: '2025-06-04T10:00:00+09:00' },
      '2025-06-05T14:00:00+09:00',
    ],
  ])('a new booking opens with the right start: %s', (_, clock, options, start) => {
    now(clock);
    expect(PostTaskHelpers.getDefaultDateTime(options, undefined, CITY)).toBe(start);
  });

  const limits = { from: '08:00:00', to: '20:00:00' };

  // The second column is subtracted from closing time, and both ends count as valid: 20:00 less 4
  // hours allows 16:00 but not 16:05.
  it.each([
    ['16:00', 4, true],
    ['16:05', 4, false],
    ['07:55', 4, false],
    ['19:00', 0, true],
  ])('%s for %i hours is within the hours of the service: %s', (clock, hours, isValid) => {
    const date = new Date(`2025-06-05T${clock}:00+09:00`);
    // The ISO form is in UTC, where 16:00 in the city reads 07:00, so a check that took the hour
    // from the text would fail.
    for (const form of [date, date.toISOString()]) {
      expect(PostTaskHelpers.checkTimeValidFromService(timezone, form, hours, limits)).toBe(isValid);
    }
  });

  it('reads the hours of a service and of a job on the city’s clock', () => {
    const job = { timezone, taskDate: '2025-06-05T05:00:00Z', duration: 2.5 };
    expect(PostTaskHelpers.formatPostingLimits({ postingLimits: limits })).toEqual({ from: '08:00', to: '20:00' });
    // 05:00 UTC is 14:00 in the city; 2.5 hours are added as 150 minutes.
    expect(PostTaskHelpers.formatHourDuration(job)).toEqual({ from: '14:00', to: '16:30' });
    setLocaleGlobal('en');
    // English puts a no-break space before AM and PM; an ordinary space would not match.
    expect(PostTaskHelpers.formatPostingLimits({ postingLimits: limits })).toEqual({
      from: '08:00\u00a0AM',
      to: '08:00\u00a0PM',
    });
  });

  it('repeats weekly on the days of the city', () => {
    // Weekdays count from Sunday as 0, so 1 and 3 are Monday and Wednesday. They must be read in
    // the city: this Monday 07:30 is still Sunday evening in New York.
    const dates = PostTaskHelpers.getDateFromWeekday({
      timezone,
      weekdays: [1, 3],
      startDate: '2025-06-02T07:30:00+09:00',
      endDate: '2025-06-15T06:00:00+09:00',
    });
    expect(dates).toEqual(['02', '04', '09', '11'].map((day) => `2025-06-${day}T07:30:00+09:00`));
  });

  it('takes a start that is far enough ahead', () => {
    now('2025-06-04T10:00:00');
    const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
    // No lead time is passed, so the default of 60 minutes applies.
    expect([59, 61].map((minutes) => PostTaskHelpers.validateDateTime(timezone, inMinutes(minutes)))).toEqual([
      false,
      true,
    ]);
    now('2025-06-04T10:57:30');
    const earliest = PostTaskHelpers.getMinimumDatePicker({ timezone, minPostTaskTime: 30 });
    // 10:57:30 is rounded up to 11:00 and loses its seconds; then come the 30 minutes given and 10
    // from ESTIMATED_TIME_POST_TASK_MINUTES.
    expect(earliest).toEqual(new Date('2025-06-04T11:40:00+09:00'));
  });

  // 10:58 becomes 11:00, and the default buffer of 15 minutes makes it 11:15. A time before
  // opening moves to opening. At 22:00 a job of 3 hours would end after closing, so the start
  // moves to the next day's opening, which is midnight under the default limits.
  it.each([
    ['10:58', {}, '04T11:15'],
    ['05:00', { postingLimits: { from: '07:00:00' } }, '04T07:00'],
    ['22:00', { duration: 3 }, '05T00:00'],
    ['22:00', { duration: 3, postingLimits: limits }, '05T08:00'],
  ])('at %s with %j the first start is %s', (today, rules, first) => {
    const given = { timezone, today: `2025-06-04T${today}:00+09:00`, bookingDate: '2025-06-04T03:00:00Z', ...rules };
    const { minDate, rangeTime } = PostTaskHelpers.getRulesDateBooking(given) ?? {};
    expect(minDate).toBe(`2025-06-${first}:00+09:00`);
    // The booking day is 4 June, even where the first start falls on the 5th. A day on or before
    // that of the first start takes the first start as its minimum.
    expect(rangeTime?.min).toBe(minDate);
  });
});

it('refuses a job without a zone', () => {
  // rulesOf throws in both cases; getRulesDateBooking catches and logs the error, so callers get
  // undefined instead of an exception.
  expect(PostTaskHelpers.getRulesDateBooking({ timezone: '' })).toBeUndefined();
  expect(PostTaskHelpers.getRulesDateBooking({ timezone, duration: -1 })).toBeUndefined();
});
