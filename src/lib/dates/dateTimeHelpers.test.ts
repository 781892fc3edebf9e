/** @jest-environment ./scripts/test/deviceZone.js */

import { getCitiesGlobal, setLocaleGlobal } from '@/lib/globals';
import type { SupportCity } from '../records/foundation.ts';
import { DateTimeHelpers, saveSupportCityToGlobal, TypeFormatDate } from './dateTimeHelpers';

/**
 * A global without an import: this line types it, and the test environment must provide it.
 */
declare const setDeviceZone: (zone: string) => void;

const BANGKOK = 'Asia/Bangkok';
/**
 * The cast goes through unknown because the record is only partly filled. The key is a pattern
 * that may list several spellings, separated by a bar.
 */
const city = (name: string, key: string | undefined, timezone: string) =>
  ({ name, key, timezone, status: 'ACTIVE', district: [] }) as unknown as SupportCity;

afterEach(() => {
  // Locale and clock are shared by the tests in this file. The last test expects English words
  // without setting the locale, and the one before it ends in Malay, so it depends on this reset.
  setLocaleGlobal('en');
  jest.useRealTimers();
});

// New York and Berlin change their clocks in the night of the second and third date.
describe.each(['Asia/Tokyo', 'America/New_York', 'Europe/Berlin', 'Asia/Bangkok'])('on a phone in %s', (zone) => {
  beforeEach(() => {
    setDeviceZone(zone);
    // Without an argument checkTz returns the device's zone, which proves that the switch took
    // effect before a test relies on it.
    expect(DateTimeHelpers.checkTz()).toBe(zone);
    setLocaleGlobal('vi');
  });

  // The second and third instants come 15 minutes after the clock change in New York and in
  // Berlin. The last one crosses day, month and year: 17:05 UTC on 31 December is 00:05 on 1
  // January in Bangkok, a Thursday, hence 4.
  it.each([
    ['2025-06-01T16:30:00Z', '2025-06-01T23:30:00+07:00', 0],
    ['2025-03-09T07:15:00Z', '2025-03-09T14:15:00+07:00', 0],
    ['2025-03-30T01:15:00Z', '2025-03-30T08:15:00+07:00', 0],
    ['2025-12-31T17:05:00Z', '2026-01-01T00:05:00+07:00', 4],
  ])('a task in Bangkok at %s reads %s', (date, written, weekday) => {
    const task = { date, timezone: BANGKOK };
    expect(DateTimeHelpers.formatToString(task)).toBe(written);
    // Builds the expected short form from the long one: 2025-06-01T23:30:00+07:00 turns into
    // 01/06/2025 - 23:30.
    expect(DateTimeHelpers.formatToString({ ...task, typeFormat: TypeFormatDate.DateTimeShort })).toBe(
      written.replace(/(\d+)-(\d+)-(\d+)T(\d+:\d+).*/, '$3/$2/$1 - $4'),
    );
    expect(DateTimeHelpers.getHour(task)).toBe(Number(written.slice(11, 13)));
    expect(DateTimeHelpers.getDayOfWeek(task)).toBe(weekday);
    // Changing the zone must alter only the reading, not the instant.
    expect(DateTimeHelpers.toDateTz(task).toISOString()).toBe(new Date(date).toISOString());
  });

  it('moves a task by days and hours of its own city, and finds back to the instant', () => {
    // In Bangkok this is already Sunday 9 March, 01:30. The steps below must start from that day,
    // so its midnight is 17:00 UTC on the 8th, and day(6) is Saturday the 15th. Months count from
    // 0, which makes month 10 November.
    const start = DateTimeHelpers.toDateTz({ date: '2025-03-08T18:30:00Z', timezone: BANGKOK });
    const instants = [
      start.add(1, 'day'),
      start.startOf('day'),
      start.endOf('day'),
      start.startOf('month').hour(9),
      start.day(6).subtract(1, 'hour'),
      start.set('month', 10).endOf('month'),
    ].map((date) => date.toDate().toISOString());
    expect(instants).toEqual([
      '2025-03-09T18:30:00.000Z',
      '2025-03-08T17:00:00.000Z',
      '2025-03-09T16:59:59.999Z',
      '2025-03-01T02:00:00.000Z',
      '2025-03-14T17:30:00.000Z',
      '2025-11-30T16:59:59.999Z',
    ]);
  });

  it('compares and counts by the days of the city', () => {
    // One hour apart, yet on two days in Bangkok: 23:30 on the 9th and 00:30 on the 10th. In Kuala
    // Lumpur, an hour further east, both fall on the 10th.
    const [before, after] = ['2025-03-09T16:30:00Z', '2025-03-09T17:30:00Z'];
    const inBangkok = { firstDate: after, secondDate: before, timezone: BANGKOK, unit: 'day' as const };
    expect(DateTimeHelpers.checkIsSame(inBangkok)).toBe(false);
    expect(DateTimeHelpers.checkIsAfter(inBangkok)).toBe(true);
    expect(DateTimeHelpers.checkIsSameOrBefore(inBangkok)).toBe(false);
    expect(DateTimeHelpers.checkIsSame({ ...inBangkok, timezone: 'Asia/Kuala_Lumpur' })).toBe(true);
    // Differences count full units elapsed, not dates crossed, so one hour gives 0 days although
    // the dates differ.
    expect(DateTimeHelpers.diffDate(inBangkok)).toBe(0);
    expect(DateTimeHelpers.diffDate({ ...inBangkok, unit: 'minute' })).toBe(60);
    expect(DateTimeHelpers.diffDate({ ...inBangkok, firstDate: '2025-03-31T17:00:00Z', unit: 'days' })).toBe(22);
  });

  it('takes the hour that a customer picked on the phone to the city', () => {
    // Built from the phone's own clock, with month 6 meaning July. keepLocalTime holds on to 09:00
    // and swaps the zone, so the instant itself changes.
    const picked = new Date(2025, 6, 20, 9, 0);
    const task = { date: picked, timezone: BANGKOK, keepLocalTime: true };
    expect(DateTimeHelpers.formatToString(task)).toBe('2025-07-20T09:00:00+07:00');
    const inTheCity = DateTimeHelpers.toDateTz(task);
    // Without a zone the target is the device's, and keeping the clock time once more leads back
    // to the picked date.
    expect(DateTimeHelpers.toDateTz({ date: inTheCity, keepLocalTime: true }).toDate()).toEqual(picked);
  });
});

it('says the offset only where it differs from the phone’s', () => {
  jest.useFakeTimers({ now: new Date('2025-06-10T05:00:45Z') });
  setDeviceZone('Asia/Tokyo');
  expect(DateTimeHelpers.getGMTByCompareTzDefault(BANGKOK)).toBe('(GMT+7)');
  // Offsets are compared, not zone names: Jayapura and Tokyo are both nine hours ahead of UTC, so
  // there is nothing to show.
  expect(DateTimeHelpers.getGMTByCompareTzDefault('Asia/Jayapura')).toBeUndefined();
  expect(['Asia/Kolkata', 'UTC', 'America/Argentina/Buenos_Aires'].map(DateTimeHelpers.parseTimezoneToGMT)).toEqual([
    'GMT+5.5',
    'GMT+0',
    'GMT-3',
  ]);
  // A missing, empty or unknown zone falls back to the device's.
  expect([undefined, '', 'Asia/Atlantis'].map(DateTimeHelpers.checkTz)).toEqual(Array(3).fill('Asia/Tokyo'));
});

it('finds the zone of a city by any of its spellings, past a broken pattern', () => {
  setDeviceZone('Asia/Tokyo');
  // The lone bracket is not a valid regular expression, yet "Broken" must still give its zone and
  // the entries after it must stay reachable. Order matters too: "Old Kuala" gets the zone of the
  // earlier entry whose pattern finds "kuala", not that of the entry with its exact name.
  const cities = [
    city('Hà Nội', 'ha ?noi|hà nội', 'Asia/Ho_Chi_Minh'),
    city('Broken', '(', 'UTC'),
    city('Kuala Lumpur', 'kuala|\\bkl\\b', 'Asia/Kuala_Lumpur'),
    city('Old Kuala', 'old', 'UTC'),
  ];
  saveSupportCityToGlobal(cities);
  expect(getCitiesGlobal()).toBe(cities);
  // Paris matches no entry here and gets the device's zone.
  expect(['Thành phố HÀ NỘI', 'Broken', 'Old Kuala', 'Paris', ''].map(DateTimeHelpers.getTimezoneByCity)).toEqual([
    'Asia/Ho_Chi_Minh',
    'UTC',
    'Asia/Kuala_Lumpur',
    'Asia/Tokyo',
    'Asia/Tokyo',
  ]);
  saveSupportCityToGlobal([...cities, city('Elsewhere', '', 'Asia/Jakarta')]);
  // With the added last entry, a name that the others do not match takes that entry's zone instead
  // of the device's.
  expect(DateTimeHelpers.getTimezoneByCity('Paris')).toBe('Asia/Jakarta');
});

it('names the month and counts twelve hours in English only', () => {
  const date = { date: '2025-06-01T09:05:00Z', timezone: BANGKOK };
  const write = (typeFormat: string, keepTypeFormat?: boolean) =>
    DateTimeHelpers.formatToString({ ...date, typeFormat, keepTypeFormat });
  setLocaleGlobal('en');
  expect(write(TypeFormatDate.DateTimeShort)).toBe('1\u00a0Jun\u00a02025 - 04:05\u00a0PM');
  expect(write(TypeFormatDate.IsoDate)).toBe('2025-06-01');
  // keepTypeFormat holds the numeric, 24-hour form even in English.
  expect(write(TypeFormatDate.DateTimeShort, true)).toBe('01/06/2025 - 16:05');
  // A format other than the known ones yields the full date with its offset.
  expect(write('YYYY')).toBe('2025-06-01T16:05:00+07:00');
  setLocaleGlobal('ms');
  expect(write(TypeFormatDate.DateFullWithDay)).toBe('Ahad, 01/06/2025');
});

it('names the days around today, and counts time', () => {
  setDeviceZone(BANGKOK);
  jest.useFakeTimers({ now: new Date('2025-06-10T05:00:00Z') });
  // The first two are a minute apart, on either side of Bangkok's midnight at 17:00 UTC. Beyond
  // one day from today the date itself is written.
  const days = ['2025-06-10T16:59:00Z', '2025-06-10T17:00:00Z', '2025-06-08T17:00:00Z', '2025-06-12T05:00:00Z'];
  expect(days.map((date) => DateTimeHelpers.calendar({ date, timezone: BANGKOK }))).toEqual([
    'Today',
    'Tomorrow',
    'Yesterday',
    '12\u00a0Jun\u00a02025',
  ]);
  // A zero minute part is dropped while zero seconds stay after an hour; 3725 splits into 3600,
  // 120 and 5.
  expect([0, 59, 3600, 3725].map((seconds) => DateTimeHelpers.formatDuration({ seconds }))).toEqual([
    '',
    '59 sec',
    '1 hr 0 sec',
    '1 hr 2 min 5 sec',
  ]);
});
