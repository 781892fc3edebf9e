/** @jest-environment ./scripts/test/deviceZone.js */
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { User } from '@/lib/records/account.ts';
import type { SupportCity } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { app } from '@/state/app/app';
import { setAddress, setDateOptions, setDateTime, setService } from '@/state/booking/booking';
import { buildBookingRequest, buildPriceRequest } from '@/state/booking/jobRequest';
import { putServices } from '@/state/booking/testing';
import { createStore } from '@/state/store';
import row from './service';
import {
  describeHomeCooking,
  setCostGoMarket,
  setGoMarket,
  setHaveFruit,
  setListOfDish,
  setNumberOfDish,
  setNumberOfPeopleEating,
  setTaste,
} from './slice';

declare const setDeviceZone: (zone: string) => void;

/**
 * A name and an English text are enough for these tests; the cast to never lets them pass wherever
 * a fuller type is expected.
 */
const named = (name: string) => ({ name, text: { en: name } }) as never;
/**
 * The defaults, one eater and three dishes, meet the first row and take 2 hours. Four eaters with
 * four dishes have a row of 0 hours, and four eaters with five dishes have no row at all; the
 * cases without price or booking rest on these two gaps.
 */
const detailCooking = {
  eaterAndDishToDuration: [
    { eater: 1, dish: 3, duration: 2 },
    { eater: 4, dish: 3, duration: 3 },
    { eater: 4, dish: 4, duration: 0 },
  ],
  goToMarket: { duration: 1 },
  haveFruit: { duration: 0.5 },
  numberEater: { from: 1, to: 8, default: 1 },
  numberDish: { from: 2, to: 5, default: 3 },
  taste: [named('MILD'), named('HOT')],
};

/** Dinner at seven in Jayapura, ordered from New York. */
function dinner() {
  // The device stands in another zone than the city of the task, so a time worked out in the
  // device's zone would differ from the expected one and fail the test.
  setDeviceZone('America/New_York');
  setCountryCodeToGlobal('ID');
  saveSupportCityToGlobal([{ name: 'Jayapura', key: 'jayapura', timezone: 'Asia/Jayapura' } as SupportCity]);
  const store = createStore();
  store.dispatch(app.actions.updateUser({ _id: 'mai', name: 'Mai', phone: '0812345678', countryCode: '+62' } as User));
  store.dispatch(setService({ _id: 'cooking', name: 'HOME_COOKING', detailCooking } as unknown as Service));
  store.dispatch(setAddress({ address: 'Jl. Raya 1', lat: -2.5, lng: 140.7, country: 'ID', city: 'Jayapura' }));
  // The date in the booking state is when the meal is eaten, not when the cook arrives: 19:00 at
  // +09:00, which is 10:00 UTC.
  store.dispatch(setDateTime('2030-03-04T19:00:00+09:00'));
  return store;
}

beforeAll(() => putServices({ HOME_COOKING: row }));

// Shopping first adds up all parts: 3 hours for four eaters and three dishes, 1 for the market and
// 0.5 for fruit make 4.5, and 19:00 less 4.5 hours is 14:30.
it.each([
  ['what the service proposes', [], 2, '17:00'],
  ['a larger meal', [setNumberOfPeopleEating(4)], 3, '16:00'],
  ['fruit afterwards', [setHaveFruit(true)], 2.5, '16:30'],
  ['shopping first', [setNumberOfPeopleEating(4), setHaveFruit(true), setGoMarket(true)], 4.5, '14:30'],
])('the cook comes as long before the meal as it takes: %s', (_name, choices, duration, arrival) => {
  const store = dinner();
  for (const choice of choices) store.dispatch(choice);
  expect(describeHomeCooking(store.getState())).toMatchObject({ duration, date: `2030-03-04T${arrival}:00+09:00` });
});

// Both choices end in cookingHours giving 0, once for want of a row and once from the row itself,
// and describeHomeCooking then returns null.
it.each([
  ['nobody has said how long it takes', setNumberOfDish(5)],
  ['it takes no time', setNumberOfDish(4)],
])('has neither price nor booking where %s', (_name, choice) => {
  const store = dinner();
  store.dispatch(setNumberOfPeopleEating(4));
  store.dispatch(choice);
  expect(buildPriceRequest(store.getState())).toBeNull();
  expect(buildBookingRequest(store.getState())).toBeNull();
});

it('books the arrival and tells of the meal; names, taste and budget change no price', () => {
  const store = dinner();
  store.dispatch(setGoMarket(true));
  // Kept from before names, taste and budget are set, to be compared with the request built at the
  // end.
  const asked = buildPriceRequest(store.getState());
  // Four names for three dishes: mealOf cuts the list to the number of dishes, so the last one
  // must not be booked, and it trims the spaces around the first.
  const names = [' Soto ', 'Rendang', 'Gado-gado', 'Left over from when there were four'];
  store.dispatch(setListOfDish(names.map((name) => ({ name }))));
  store.dispatch(setTaste(named('HOT')));
  store.dispatch(setCostGoMarket('300,000'));
  store.dispatch(setDateOptions([{ date: '2030-03-05T12:00:00+09:00' }]));
  // The proposed meal takes 2 hours and the market 1, so eating at 10:00 UTC means arriving at
  // 07:00. The second start is shifted alike: 12:00 at +09:00 is 03:00 UTC, with arrival at
  // midnight.
  expect(buildBookingRequest(store.getState())?.task).toMatchObject({
    date: '2030-03-04T07:00:00Z',
    duration: 3,
    cookingDetail: {
      numberEater: 1,
      numberDish: 3,
      eatingTime: '2030-03-04T10:00:00Z',
      dishDetail: [{ name: 'Soto' }, { name: 'Rendang' }, { name: 'Gado-gado' }],
      taste: { name: 'HOT' },
      haveFruit: false,
      isGoMarket: true,
      budgetGoMarket: 300_000,
    },
    dateOptions: [{ date: '2030-03-05T00:00:00Z', eatingTime: '2030-03-05T03:00:00Z' }],
  });
  // The other start had not been set when the first price request was built, so it is cleared
  // before the two are compared.
  store.dispatch(setDateOptions([]));
  expect(buildPriceRequest(store.getState())).toEqual(asked);
});
