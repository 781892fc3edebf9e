/** @jest-environment ./scripts/test/deviceZone.js */
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import type { Task } from '@/lib/records/task.ts';
import { translate } from '@/lib/translations';
import type { CardLine } from '@/state/booking/services';
import { dateLine, durationLine, priceLine } from './lines';

/**
 * Gives only the type; the function itself has to be there as a global when the tests run.
 */
declare const setDeviceZone: (zone: string) => void;

/**
 * Puts the task in a known city unless the case names another place, and turns no-break spaces
 * into plain ones so that the expected texts can be typed normally.
 */
const write = (line: CardLine, task: Partial<Task>) =>
  line({ taskPlace: { city: 'Hồ Chí Minh' }, ...task } as Task, {
    t: translate,
    locale: 'en',
    index: 0,
  }).map(({ text }) => text.replaceAll('\u00a0', ' '));

beforeAll(() =>
  saveSupportCityToGlobal([
    { name: 'Hồ Chí Minh', key: 'saigon', timezone: 'Asia/Ho_Chi_Minh', status: 'ACTIVE', district: [] },
  ]),
);
// Without this the fake clock would stay on for the price cases further down.
afterEach(() => jest.useRealTimers());

// 23:30 of 11 March in the city.
const now = new Date('2027-03-11T16:30:00Z');

// The same moment falls on different days here: when it is 23:30 in the city, Tokyo already has
// 01:30 of 12 March and New York has 11:30 of the 11th. The expected days must not follow the
// phone.
describe.each(['Asia/Ho_Chi_Minh', 'Asia/Tokyo', 'America/New_York'])('on a phone in %s', (zone) => {
  beforeEach(() => {
    setDeviceZone(zone);
    jest.useFakeTimers({ now });
  });

  // The second case is only an hour after now, yet 00:30 of the next day in the city, hence
  // tomorrow.
  it.each([
    ['2027-03-11T15:00:00Z', 'Today - Thu, 11 Mar 2027'],
    ['2027-03-11T17:30:00Z', 'Tomorrow - Fri, 12 Mar 2027'],
    ['2027-03-10T16:00:00Z', 'Wed, 10 Mar 2027'],
    ['2027-03-12T17:30:00Z', 'Sat, 13 Mar 2027'],
  ])('%s is the day of the city', (date, text) => {
    expect(write(dateLine, { date })).toEqual([text]);
  });

  it('says whose clock the hours are on', () => {
    // 07:00 UTC is 14:00 in the city, and three hours later it is 17:00.
    const [text] = write(durationLine, { date: '2027-03-12T07:00:00Z', duration: 3 });
    expect(text).toBe(`3 h, 02:00 PM – 05:00 PM${zone === 'Asia/Ho_Chi_Minh' ? '' : ' (GMT+7)'}`);
  });
});

// A lower new price is expected to leave the old 100,000 standing, with no extra charge; a task
// without any price gives no line at all.
it.each<[costs: Partial<Task>, lines: string[]]>([
  [{ costDetail: { finalCost: 100_000, newFinalCost: 120_000 } }, ['Extra charge: 20,000 ₫', '120,000 ₫']],
  [{ costDetail: { finalCost: 100_000, newFinalCost: 90_000 } }, ['100,000 ₫']],
  [{ cost: 80, originCurrency: { code: 'MYR', sign: 'RM' } }, ['RM 80']],
  [{}, []],
])('price of %j', (costs, lines) => {
  expect(write(priceLine, costs)).toEqual(lines);
});
