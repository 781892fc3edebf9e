/*
 * Checks how a previous task is booked again: first the date arithmetic of `nextSuchDay` alone,
 * then `bookAgain` on a real store. The second test leaves traces of another draft in the store,
 * books the task again and follows its choices through `postTask` into the request that
 * `buildBookingRequest` makes. Country, cities and services are set up outside the store, so that
 * has to happen before anything is dispatched.
 */
import type { z } from 'zod';
import { failed, fetchAPI } from '@/lib/backend/http';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { User } from '@/lib/records/account.ts';
import type { bookedFieldsSchema } from '@/lib/records/booking.ts';
import type { Settings, SupportCity } from '@/lib/records/foundation.ts';
import type { Promotion } from '@/lib/records/money.ts';
import type { Task } from '@/lib/records/task.ts';
import { app, setSetting } from '@/state/app/app';
import { createStore } from '@/state/store';
import { bookAgain, nextSuchDay } from './bookAgain';
import { setEnabledSchedule, setForceTasker, setPromotion, setSchedule } from './booking';
import { buildBookingRequest } from './jobRequest';
import { putServices } from './testing';

jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const ZONE = 'Asia/Kuala_Lumpur';

// Tuesday, two in the afternoon.
it.each([
  ['the week after', '2030-03-05T14:00:00+08:00', '2030-03-06T09:00:00+08:00', '2030-03-12T14:00:00+08:00'],
  [
    'the day itself, weeks later',
    '2030-03-05T14:00:00+08:00',
    '2030-03-26T13:59:00+08:00',
    '2030-03-26T14:00:00+08:00',
  ],
  ['too late on that day', '2030-03-05T14:00:00+08:00', '2030-03-26T14:01:00+08:00', '2030-04-02T14:00:00+08:00'],
  ['it is still to come', '2030-03-05T14:00:00+08:00', '2030-03-01T09:00:00+08:00', '2030-03-12T14:00:00+08:00'],
  ['elsewhere it is another day', '2030-03-04T23:00:00Z', '2030-03-06T09:00:00+08:00', '2030-03-12T07:00:00+08:00'],
])('comes back on the next such weekday: %s', (_when, before, earliest, next) => {
  // Weeks are rounded up, and at least one is added. From 5 March 14:00 to 26 March 13:59 is just
  // under 3 weeks, which gives 3 and the 26th; until 14:01 it is just over, which gives 4 and 2
  // April. An earliest date before the task gives no positive count, so the minimum of one week
  // holds.
  expect(nextSuchDay(before, ZONE, earliest)).toBe(next);
});

type BookedFields = z.infer<typeof bookedFieldsSchema>;
/** Left to the customer, the service or the day. All else that a booking says is said again. */
type ChosenAnew =
  | 'autoChooseTasker'
  | 'deviceInfo'
  | 'isPremium'
  | 'isTetBooking'
  | 'promotion'
  | 'requestVatInfo'
  | 'updateTaskNoteToUser'
  | 'weekday';

it('is as it was, with nothing left of what was begun meanwhile', async () => {
  jest.mocked(fetchAPI).mockResolvedValue(failed(null));
  setCountryCodeToGlobal('MY');
  saveSupportCityToGlobal([{ name: 'Kuala Lumpur', timezone: ZONE } as SupportCity]);
  // `bookAgain` dispatches what this returns, so it must be a thunk, even one that does nothing.
  const again = jest.fn(() => () => undefined);
  const order = { describeJob: () => ({}), price: null, booking: { path: 'x', date: 'city' } } as const;
  await putServices({ CLEANING: { order: { ...order, again } }, IRONING: { order } });
  const store = createStore();
  const services = [
    { _id: 's1', name: 'CLEANING' },
    { _id: 's2', name: 'IRONING' },
  ];
  store.dispatch(setSetting({ services, settingSystem: {} } as unknown as Settings));
  store.dispatch(app.actions.updateUser({ _id: 'mai' } as User));
  // These four choices belong to another draft and must not survive. The promotion would stay only
  // for the entry point `RecentTask`.
  store.dispatch(setEnabledSchedule(true));
  store.dispatch(setSchedule([1]));
  store.dispatch(setForceTasker({ _id: 'ha' }));
  store.dispatch(setPromotion({ code: 'SPRING' } as Promotion));

  // `Required` turns a field added to the schema into a type error here, until it is either kept
  // or listed in `ChosenAnew`.
  const kept: Required<Omit<BookedFields, ChosenAnew>> = {
    duration: 4,
    timezone: ZONE,
    shortAddress: '5 Jalan Telawi',
    contactName: 'Mai',
    description: '5',
    houseNumber: '5',
    homeType: 'HOME',
    taskNote: 'Ring twice',
    gender: 'FEMALE',
    isSendToFavTaskers: true,
    pet: [{ name: 'CAT' }],
    addons: [{ name: 'PET', cost: 5 }],
  };
  const task = {
    ...kept,
    service: { _id: 's1', name: 'CLEANING' },
    date: '2030-03-05T06:00:00Z',
    taskPlace: { country: 'MY', city: 'Kuala Lumpur', district: 'Bangsar' },
    address: '5 Jalan Telawi',
    lat: 3.1,
    lng: 101.7,
    phone: '0123456789',
    countryCode: '+60',
  } as Task;
  expect(await store.dispatch(bookAgain(task, 'Home'))).toBe(true);
  const { postTask } = store.getState();
  // 06:00 UTC is 14:00 in `ZONE`. Only the hour is compared, not the day that was found.
  expect(postTask).toMatchObject({
    service: services[0],
    date: expect.stringContaining('T14:00:00+08:00'),
    duration: 4,
    address: { address: '5 Jalan Telawi', city: 'Kuala Lumpur', contact: 'Mai', phoneNumber: '0123456789' },
    homeNumber: '5',
    homeType: 'HOME',
    note: 'Ring twice',
    pet: [{ name: 'CAT' }],
    addons: [{ name: 'PET', cost: 5 }],
    isEnableSchedule: false,
    schedule: [],
    forceTasker: {},
    promotion: null,
  });
  expect(again).toHaveBeenCalledWith(task);
  expect(buildBookingRequest(store.getState())?.task).toMatchObject(kept);

  // This service is offered too, but its order has no `again`, so the answer is false before the
  // draft is touched.
  const ironed = { ...task, service: { _id: 's2', name: 'IRONING' } } as Task;
  expect(await store.dispatch(bookAgain(ironed, 'Home'))).toBe(false);
});
