/*
 * Checks how a booking's start is held against the service's hours, the lead time and the days for
 * which a city takes bookings. The cases for fitStart and refuseStart fill a real store through
 * its setters, then read and answer the dialog with the testing helpers. Order matters: fitStart
 * stays pending until its dialog is answered, so its promise is awaited last, whereas refuseStart
 * returns at once.
 */
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { answerDialog, readDialog } from '@/lib/dialogs/testing';
import type { SupportCity } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { setAddress, setDateTime, setDuration, setService } from '@/state/booking/booking';
import { createStore } from '@/state/store';
import { fitStart, objectionTo, refuseStart } from './checkStart';

const postingLimits = { from: '08:00:00', to: '20:00:00' };
const MOVED = 'Taskers work until 08:00 PM, so your booking now starts at 12:00 PM.';
const TOO_LONG =
  'This takes 13 hours, but taskers work from 08:00 AM to 08:00 PM. Choose less, and book the rest for another day.';

// The window is 12 hours long. From 14:00, 6 hours end exactly at 20:00 and fit; 8 would end at
// 22:00, so 12:00 is the latest start; 13 fit on no day, so the date stays and fitStart gives
// false.
it.each([
  ['stays', 6, '14:00', []],
  ['becomes the latest that leaves enough time', 8, '12:00', [MOVED]],
  ['stays where no day is long enough, and the customer does too', 13, '14:00', [TOO_LONG]],
])('a start %s', async (_, hours, then, told) => {
  saveSupportCityToGlobal([{ name: 'Bali', timezone: 'Asia/Makassar' } as SupportCity]);
  const store = createStore();
  store.dispatch(setService({ _id: 'care', name: 'ELDERLY_CARE', postingLimits } as Service));
  store.dispatch(setAddress({ city: 'Bali' }));
  store.dispatch(setDuration(hours));
  store.dispatch(setDateTime('2030-03-04T14:00:00+08:00'));

  const fitting = store.dispatch(fitStart());
  expect(readDialog().slice(0, 1)).toEqual(told);
  if (told.length > 0) await answerDialog('Got it');
  expect(await fitting).toBe(!told.includes(TOO_LONG));
  expect(store.getState().postTask.date).toBe(`2030-03-04T${then}:00+08:00`);
});

it('moves a start to the last day that another city offers', async () => {
  saveSupportCityToGlobal([{ name: 'Hà Nội', timezone: 'Asia/Ho_Chi_Minh' } as SupportCity]);
  const limitBookTaskDates = [{ city: 'Hồ Chí Minh', limitBookTaskDate: 14 }];
  // It is 10:00 on 1 March in Vietnam, so 12 March is 11 days ahead.
  jest.useFakeTimers({ now: new Date('2030-03-01T03:00:00Z'), doNotFake: ['setTimeout'] });
  const store = createStore();
  const rooms = { _id: 'rooms', name: 'HOUSE_KEEPING', limitBookTaskDates } as Service;
  store.dispatch(setService(rooms));
  store.dispatch(setDateTime('2030-03-12T09:00:00+07:00'));
  store.dispatch(setAddress({ city: 'Hồ Chí Minh' }));
  // 11 is below this city's 14 days, and without postingLimits no hours are checked, so no dialog
  // opens.
  expect(await store.dispatch(fitStart())).toBe(true);
  store.dispatch(setAddress({ city: 'Hà Nội' }));
  store.dispatch(setService({ ...rooms, isTet: true }));
  expect(await store.dispatch(fitStart())).toBe(true);
  store.dispatch(setService(rooms));
  // Hà Nội has no entry in limitBookTaskDates. The start goes back 5 days and keeps its hour.
  const fitting = store.dispatch(fitStart());
  expect(readDialog()[0]).toContain('Your new start: Thu, 7 Mar 2030');
  await answerDialog('Got it');
  expect(await fitting).toBe(true);
  expect(store.getState().postTask.date).toBe('2030-03-07T09:00:00+07:00');
  jest.useRealTimers();
});

// Only whole hours above 60 minutes are told as hours: 1440 / 60 is 24, while 90 leaves 30 over.
it.each([
  [90, /at least 90 minutes/],
  [1440, /at least 24 hours/],
])('%i minutes are told as people count them', async (leadTime, told) => {
  const tellWhy = objectionTo({ date: new Date(), leadTime, hours: 0 });
  void tellWhy?.();
  expect(readDialog()[0]).toMatch(told);
  await answerDialog('Got it');
});

describe('a start at which nobody can come', () => {
  beforeEach(() => jest.useFakeTimers({ now: new Date('2030-03-01T03:00:00Z'), doNotFake: ['setTimeout'] }));
  afterEach(() => jest.useRealTimers());

  // The clock stands at 11:00 in Bali. In the last row, 18:00 plus 3 hours ends at 21:00, past
  // closing, so the offer goes back to that day's opening.
  it.each([
    ['too soon', '2030-03-01T11:30:00+08:00', '2030-03-01T12:10:00+08:00'],
    ['before the service opens', '2030-03-04T06:00:00+08:00', '2030-03-04T08:00:00+08:00'],
    ['too late for the hours', '2030-03-04T18:00:00+08:00', '2030-03-04T08:00:00+08:00'],
  ])('%s: the earliest of that day is one tap away', async (_, start, then) => {
    saveSupportCityToGlobal([{ name: 'Bali', timezone: 'Asia/Makassar' } as SupportCity]);
    const store = createStore();
    store.dispatch(setService({ _id: 'care', name: 'ELDERLY_CARE', postingLimits } as Service));
    store.dispatch(setAddress({ city: 'Bali' }));
    store.dispatch(setDuration(3));
    const change = jest.fn();

    expect(store.dispatch(refuseStart(start, change))).toBe(true);
    await answerDialog('Got it');
    expect(change).not.toHaveBeenCalled();
    store.dispatch(refuseStart(start, change));
    await answerDialog('Choose the earliest time');
    expect(change.mock.calls).toEqual([[then]]);
    // The offered start must pass the same check, or the customer would be refused again.
    expect(store.dispatch(refuseStart(then, change))).toBe(false);
  });
});
