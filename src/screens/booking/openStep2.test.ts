/*
 * Runs openStep2 on real stores and checks what of a booking survives when its second step is
 * opened. Two small service definitions are registered, one with choices in a slice of its own and
 * one without. Tests dispatch openStep2 to settle a starting point, often change the service or
 * the store and dispatch it again, then read the booking state or the body of the last price
 * request. The network call is mocked and the clock fixed, so durations and dates can be compared
 * exactly.
 */
import { failed, fetchAPI } from '@/lib/backend/http';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { SupportCity } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import {
  setAddress,
  setDuration,
  setHomeNumber,
  setHomeType,
  setNote,
  setPet,
  setPostTaskEntryPoint,
  setPostTaskRelatedTask,
  setPrice,
  setService,
} from '@/state/booking/booking';
import { registerServices } from '@/state/booking/serviceDefinitions';
import { createPersistor } from '@/state/persistence';
import { slice } from '@/state/slice';
import { type AppStore, createStore } from '@/state/store';
import { openStep2 } from './openStep2';

// Replaces fetchAPI alone; failed stays real, so the mock can answer in the shape the callers
// expect.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const CITY = 'Hồ Chí Minh';
const ironing = { type: 2, text: {}, icon: '', duration: 1 };
const cleaning = {
  _id: 'cleaning',
  name: 'CLEANING',
  requirements: [ironing],
  premiumOptions: { applyForCities: [CITY] },
  defaultTaskTime: 9,
} as unknown as Service;
const other = { _id: 'other', name: 'IRONING', defaultTaskTime: 9 } as Service;

/**
 * Serves as both the initial state and the result of OWN/RESET, so a test can compare against it
 * after a reset.
 */
const none = { addOnService: [], isPremium: false, isShowIntroTetCleaning: false };
/** A service with choices of its own. */
const own = slice(
  'postTaskCleaning',
  { of: 'booking', saved: false },
  none,
  { addRequirement: ['addOnService', 'OWN/EXTRAS'], setPremium: ['isPremium', 'OWN/PREMIUM'] },
  (state, { type }) => (type === 'OWN/RESET' ? none : state),
);
const { addRequirement, setPremium } = own.actions;

registerServices([
  {
    name: 'CLEANING',
    // Three hours plus one for each extra, counted by number: one extra gives 4.
    startDuration: (state) => 3 + own.read(state).addOnService.length,
    reset: () => ({ type: 'OWN/RESET' }),
    // Leaves out empty extras and a false premium flag, which lets the restart test check that the
    // keys are absent.
    describeJob: (state) => {
      const { addOnService, isPremium } = own.read(state);
      const requirements = addOnService.map(({ type }) => ({ type }));
      return { ...(requirements.length > 0 && { requirements }), ...(isPremium && { isPremium }) };
    },
    price: 'home-cleaning',
    booking: null,
  },
  { name: 'IRONING', describeJob: () => null, price: 'ironing', booking: null },
]);

/** A customer in the middle of a home cleaning. */
function booked(): AppStore {
  const store = createStore();
  store.dispatch(setService(cleaning));
  store.dispatch(setAddress({ country: 'VN', city: CITY, district: 'Quận 3' }));
  store.dispatch(setHomeType('APARTMENT'));
  store.dispatch(setHomeNumber('12B'));
  // Has to come before the choices below: on this first pass no previous service is stored, so
  // openStep2 dispatches the reset and would wipe extras chosen earlier.
  store.dispatch(openStep2());
  store.dispatch(setNote('Ring twice'));
  store.dispatch(setPet([{ name: 'CAT' }]));
  store.dispatch(addRequirement([ironing as never]));
  store.dispatch(setPremium(true));
  // Differs from the 4 that startDuration gives for one extra, so a test can tell that openStep2
  // sets the duration anew.
  store.dispatch(setDuration(5));
  return store;
}

const lastPriced = () => (jest.mocked(fetchAPI).mock.lastCall?.[1] as { task: object } | undefined)?.task;

beforeEach(() => {
  setCountryCodeToGlobal('VN');
  saveSupportCityToGlobal([{ name: CITY, key: 'hồ chí minh', timezone: 'Asia/Ho_Chi_Minh' } as SupportCity]);
  jest.mocked(fetchAPI).mockReset().mockResolvedValue(failed(null));
  // Fixes the time at 10:00 on 10 March in Ho Chi Minh City. nextTick and setImmediate stay real,
  // so work waiting on them goes on without the clock being advanced.
  jest.useFakeTimers({ now: new Date('2026-03-10T03:00:00Z'), doNotFake: ['nextTick', 'setImmediate'] });
});
afterEach(() => jest.useRealTimers());

// The id is unchanged, so neither reset runs. Nothing is awaited before lastPriced is read, so the
// request has to go out while openStep2 is being dispatched.
it('the same service again: its choices stay, with three hours of cleaning and those of the extras', () => {
  const store = booked();
  store.dispatch(openStep2());
  expect(store.getState().postTask).toMatchObject({ note: 'Ring twice', pet: [{ name: 'CAT' }], duration: 4 });
  expect(lastPriced()).toMatchObject({ duration: 4, isPremium: true, requirements: [{ type: 2 }] });
});

it('after a restart the place and the wishes are there; extras begin anew, and so does the price', async () => {
  const before = booked();
  const saved = createPersistor(before);
  await saved.restoreState();
  before.dispatch(setPrice({ finalCost: 480_000 } as never));
  // Writes out what is pending before the second store reads it.
  await saved.flush();

  const store = createStore();
  await createPersistor(store).restoreState();
  store.dispatch(openStep2());
  expect(store.getState().postTask).toMatchObject({
    address: { city: CITY },
    homeType: 'APARTMENT',
    homeNumber: '12B',
    note: 'Ring twice',
    pet: [{ name: 'CAT' }],
    duration: 3,
    isLoadingPrice: true,
  });
  expect(lastPriced()).toMatchObject({ duration: 3 });
  expect(lastPriced()).not.toHaveProperty('requirements');
  expect(lastPriced()).not.toHaveProperty('isPremium');
});

// The id changes from cleaning to other, which clears the wishes. The entry point survives because
// openStep2 reads it before the reset and sets it again after. Duration stays 0, as this
// definition has no startDuration.
it('another service keeps the place alone, and where the booking began', () => {
  const store = booked();
  store.dispatch(setPrice({ finalCost: 480_000 } as never));
  store.dispatch(setPostTaskEntryPoint('ServiceList'));
  store.dispatch(setService(other));
  store.dispatch(openStep2());
  expect(store.getState().postTask).toMatchObject({
    address: { city: CITY },
    homeNumber: '12B',
    entryPoint: 'ServiceList',
    note: '',
    pet: null,
    duration: 0,
    price: null,
  });
  // The previous id is now other, so going back to cleaning dispatches its reset and the extras do
  // not return.
  store.dispatch(setService(cleaning));
  store.dispatch(openStep2());
  expect(own.read(store.getState())).toEqual(none);
});

// Both bookings share one service id, so the Tet flag alone decides: leaving Tet clears the note,
// entering it does not.
it.each([
  [true, false, ''],
  [false, true, 'Ring twice'],
])('from a booking for Tet: %s to one for Tet: %s the note is "%s"', (wasTet, isTet, note) => {
  const store = createStore();
  store.dispatch(setService({ ...cleaning, isTet: wasTet }));
  store.dispatch(openStep2());
  store.dispatch(setNote('Ring twice'));
  store.dispatch(setService({ ...cleaning, isTet }));
  store.dispatch(openStep2());
  expect(store.getState().postTask.note).toBe(note);
});

// 14 March lies ahead of the fixed 10 March and is kept as given. 9 March has passed, so the
// default is taken: 11 March at 9, the hour in the service's defaultTaskTime.
it.each([
  ['its own day', '2026-03-14T08:00:00+07:00', '2026-03-14T08:00:00+07:00'],
  ['the usual one when that has passed', '2026-03-09T08:00:00+07:00', '2026-03-11T09:00:00+07:00'],
])('a follow-up begins on %s', (_which, date, start) => {
  const store = createStore();
  store.dispatch(setService(cleaning));
  store.dispatch(setAddress({ country: 'VN', city: CITY, district: 'Quận 3' }));
  store.dispatch(setPostTaskRelatedTask({ relatedTaskId: 'move', date }));
  store.dispatch(openStep2());
  expect(store.getState().postTask.date).toBe(start);
});
