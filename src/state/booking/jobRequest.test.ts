/** @jest-environment ./scripts/test/deviceZone.js */
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { User } from '@/lib/records/account.ts';
import { bookingRequestSchema, priceRequestSchema } from '@/lib/records/booking.ts';
import type { SupportCity } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { app } from '@/state/app/app';
import { createStore } from '@/state/store';
import * as draft from './booking';
import { buildBookingRequest, buildPriceRequest } from './jobRequest';
import { putServices } from './testing';

/**
 * Declared for the type checker only; the global itself has to come from the test environment
 * named in the docblock.
 */
declare const setDeviceZone: (zone: string) => void;

// The two rows differ on purpose: cleaning writes dates on the city's clock, can repeat and has
// VAT, while cooking writes UTC and has neither. The tests below rely on these contrasts.
beforeAll(() =>
  putServices({
    CLEANING: {
      order: {
        // Without a date of its own, the job falls back to the draft's date.
        describeJob: () => ({ isPremium: true }),
        price: 'home-cleaning',
        booking: { path: 'home-cleaning', date: 'city' },
      },
      step3: { canRepeat: true },
      step4: { reportLabel: 'cleaning', hasVat: true },
    },
    HOME_COOKING: {
      order: {
        // This date wins over the draft's 07:00 UTC, because `describe` prefers the job's own.
        describeJob: () => ({ date: '2030-03-04T15:30:00+09:00', cookingDetail: { numberEater: 2, numberDish: 3 } }),
        price: 'home-cooking',
        booking: { path: 'home-cooking', date: 'utc' },
      },
    },
  }),
);

/**
 * The JSON round trip drops undefined fields, so the schemas and assertions see only what would
 * really be sent.
 */
const sent = (value: unknown) => JSON.parse(JSON.stringify(value));

/**
 * A fresh store for each call. `task` and `price` build from the state at the moment they are
 * called, so a `change` between two calls shows in the second.
 */
function booking(name: 'CLEANING' | 'HOME_COOKING' = 'CLEANING') {
  const store = createStore();
  const change = (...actions: { type: string }[]) => actions.forEach((action) => store.dispatch(action));
  // The user and the coordinates are needed for every booking: without one of them
  // `buildBookingRequest` returns null and `task` throws.
  change(
    app.actions.updateUser({ _id: 'mai', name: 'Mai', phone: '0812345678', countryCode: '+62' } as User),
    draft.setService({ _id: 'service', name } as Service),
    draft.setAddress({
      address: 'Jl. Raya 1',
      lat: -2.5,
      lng: 140.7,
      country: 'ID',
      city: 'Jayapura',
      district: 'Abe',
    }),
    draft.setHomeNumber('12B'),
    draft.setDateTime('2030-03-04T07:00:00Z'),
    draft.setDuration(3),
  );
  /** As the backend reads it. */
  const task = () => bookingRequestSchema.parse(sent(buildBookingRequest(store.getState())?.task));
  const price = () => priceRequestSchema.parse(sent(buildPriceRequest(store.getState()))).task;
  return { store, change, task, price };
}

beforeEach(() => {
  // A zone far from the job's: a date written on the device's clock would read 02:00-05:00 instead
  // of 16:00+09:00.
  setDeviceZone('America/New_York');
  setCountryCodeToGlobal('ID');
  // The city's name in the address must match this entry, since the job's timezone is looked up by
  // city.
  saveSupportCityToGlobal([{ name: 'Jayapura', key: 'jayapura', timezone: 'Asia/Jayapura' } as SupportCity]);
});

it('books what was priced, on the city’s clock or in UTC', () => {
  const cleaning = booking();
  // 07:00 UTC in the draft is 16:00 in Jayapura, nine hours ahead.
  const job = {
    date: '2030-03-04T16:00:00+09:00',
    timezone: 'Asia/Jayapura',
    duration: 3,
  };
  expect(cleaning.price()).toMatchObject({ ...job, isPremium: true });
  expect(cleaning.task()).toMatchObject({ ...job, isPremium: true, houseNumber: '12B', description: '12B' });

  const cooking = booking('HOME_COOKING');
  // Prices are asked on the city's clock even where the booking goes out in UTC.
  expect(cooking.price()).toMatchObject({ date: '2030-03-04T15:30:00+09:00', cookingDetail: { numberDish: 3 } });
  // The same instant as the price's: 15:30 minus nine hours is 06:30 UTC.
  expect(cooking.task()).toMatchObject({ date: '2030-03-04T06:30:00Z', cookingDetail: { numberDish: 3 } });
  // The timezone is taken out of the job and put back only for the form 'city'.
  expect(cooking.task()).not.toHaveProperty('timezone');
});

it('sends the contact of the place, else the customer’s own', () => {
  const { change, task, store } = booking();
  expect(task()).toMatchObject({ contactName: 'Mai', phone: '0812345678', countryCode: '+62' });
  const { address } = store.getState().postTask;
  // Spreading the old address keeps its coordinates. The phone number is given without its leading
  // zero and is expected with it.
  change(draft.setAddress({ ...address, contact: 'Lan', phoneNumber: '912345678', countryCode: '+84' }));
  expect(task()).toMatchObject({ contactName: 'Lan', phone: '0912345678', countryCode: '+84' });
});

/**
 * Also used in the cash row, where a wallet left in the payment method must not be sent.
 */
const wallet = { phoneNumber: '0812345678', countryCode: '+66', isSave: true };

it.each([
  [
    { value: PAYMENT_METHOD.card, cardInfo: { _id: 'visa' } },
    { method: 'CARD', cardId: 'visa' },
  ],
  [
    { value: PAYMENT_METHOD.virtualAccount, bank: 'bca' },
    { method: 'VIRTUAL_ACCOUNT', bank: 'bca' },
  ],
  [
    { value: PAYMENT_METHOD.trueMoney, walletInfo: wallet },
    { method: 'TRUE_MONEY', ...wallet },
  ],
  [{ value: PAYMENT_METHOD.cash, walletInfo: wallet }, { method: 'CASH' }],
])('pays with %j as %j', (method, payment) => {
  const { change, task } = booking();
  change(draft.setPaymentMethod(method));
  // `toEqual` rather than `toMatchObject`, so that a surplus field, such as the wallet's number
  // for cash, fails.
  expect(task().payment).toEqual(payment);
});

it('sends the code that was entered, else the offer of the payment method', () => {
  const { change, task } = booking();
  change(draft.setPaymentMethod({ value: PAYMENT_METHOD.shopeePay, promotionPaymentMethodCode: 'SHOPEE' }));
  expect(task().promotion).toEqual({ promotionPaymentMethodCode: 'SHOPEE' });
  // The payment method's offer is still in the draft; the entered code replaces it in the request,
  // so the two are never sent together.
  change(draft.setPromotion({ code: 'TET' }));
  expect(task().promotion).toEqual({ code: 'TET' });
});

it('leaves out what was not chosen, and sends all that was', () => {
  const { change, task } = booking();
  const vat = { companyName: 'Zu', companyEmail: 'a@zu.vn', taxCode: '0123456789', companyAddress: 'Huế' };
  // Each value is set but has no effect alone: the note is blank once trimmed, the weekdays lack
  // an enabled repeat, saving VAT details lacks a company name, and the list of pets is empty.
  change(draft.setNote('  '), draft.setSchedule([1, 3]), draft.setSaveVatInfoToUser(true), draft.setPet([]));
  const optional = [
    'taskNote',
    'weekday',
    'pet',
    'gender',
    'requestVatInfo',
    'isUpdateVatInfoToUser',
    'source',
    'addons',
  ];
  // Comparing the filtered names with an empty list makes a failure show which fields slipped in.
  expect(Object.keys(task()).filter((field) => optional.includes(field))).toEqual([]);

  // The weekdays and the wish to save the VAT details come from the first half of the test; these
  // changes make them count.
  change(
    draft.setNote(' Ring twice '),
    draft.setEnabledSchedule(true),
    draft.setPet([{ name: 'DOG' }]),
    draft.setVatInfo(vat),
    draft.setForceTasker({ _id: 'lan' }),
    draft.setPostTaskRelatedTask({ relatedTaskId: 'move', service: { name: 'HOME_MOVING' } }),
  );
  expect(task()).toMatchObject({
    taskNote: 'Ring twice',
    weekday: [1, 3],
    pet: [{ name: 'DOG' }],
    requestVatInfo: vat,
    isUpdateVatInfoToUser: true,
    autoChooseTasker: true,
    forceTasker: { taskerId: 'lan', isResent: false },
    source: { from: 'HOME_MOVING', taskId: 'move' },
  });
  // A request names either one tasker or whether favourites are told, not both.
  expect(task()).not.toHaveProperty('isSendToFavTaskers');

  // The same VAT details are dropped here, because the cooking row has no `step4` that allows an
  // invoice.
  const cooking = booking('HOME_COOKING');
  cooking.change(draft.setVatInfo(vat));
  expect(cooking.task()).not.toHaveProperty('requestVatInfo');
});

/**
 * Two starts are the fewest that rule out a repeat; a single one would still allow it.
 */
const starts = ['2030-03-04T07:00:00Z', '2030-03-05T07:00:00Z'].map((date) => ({ date }));
it.each([
  ['for the Lunar New Year', draft.setService({ _id: 'service', name: 'CLEANING', isTet: true } as Service)],
  ['with several starts to choose from', draft.setDateOptions(starts)],
])('a job %s is not repeated, though the one begun before was to be', (_, then) => {
  const { change, task } = booking();
  change(draft.setEnabledSchedule(true), draft.setSchedule([1, 3]));
  // Proves that the repeat was in force, so its absence below is due to the last change alone.
  expect(task().weekday).toEqual([1, 3]);
  change(then);
  expect(task()).not.toHaveProperty('weekday');
});

it('is no booking without a customer', () => {
  const { store, change } = booking();
  change(app.actions.updateUser(null));
  expect(buildBookingRequest(store.getState())).toBeNull();
  // A price needs only the job and its service, so it can be asked before anybody has signed in.
  expect(buildPriceRequest(store.getState())).not.toBeNull();
});
