/*
 * Dispatches getPrice on a real store and checks what ends up in the draft when answers come late,
 * out of order or as failures. The backend call is replaced by one that records its request in
 * asked and stays open until a test answers it by index, so a test decides the order of answers. A
 * draft starts out complete, and each test then changes the one choice it is about. The country,
 * user, cities and alert are globals, set again before each test.
 */
import { type ApiResult, failed, fetchAPI } from '@/lib/backend/http';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { AlertHolder } from '@/lib/dialogs/holders';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import type { PriceResult } from '@/lib/records/booking.ts';
import type { SupportCity } from '@/lib/records/foundation.ts';
import type { Promotion } from '@/lib/records/money.ts';
import type { Service } from '@/lib/records/services.ts';
import { createStore } from '@/state/store';
import {
  _setPromotion,
  PostTaskSelector,
  resetAllState,
  setAddress,
  setDateOptions,
  setDateTime,
  setDuration,
  setService,
} from './booking';
import { checkPromotionCode } from './bookingChanges';
import { getPrice } from './price';
import { registerServices } from './serviceDefinitions';

// Only fetchAPI is replaced; failed and the rest of the module stay real, so failures have their
// true shape.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

registerServices([
  {
    name: 'CLEANING',
    // Null stands for an incomplete choice: with a duration of 0 there is no job to price.
    describeJob: ({ postTask }) => (postTask.duration > 0 ? {} : null),
    price: 'home-cleaning',
    booking: { path: 'home-cleaning', date: 'city' },
  },
  {
    name: 'WATER_HEATER',
    describeJob: () => ({}),
    price: 'water-heater',
    booking: { path: 'water-heater', date: 'utc' },
    isDurationPriced: true,
    variants: { MY: { price: null } },
  },
]);

/**
 * The default duration of 2 differs from the 3 in the draft, and fields in more win over the
 * defaults.
 */
const price = (finalCost: number, more: Partial<PriceResult> = {}): ApiResult => ({
  status: 'success',
  isSuccess: true,
  data: { cost: finalCost, finalCost, duration: 2, ...more },
});

/** Questions to the backend, each waiting for its answer. */
let asked: { path?: string; task: Record<string, unknown>; answer: (result: ApiResult) => void }[];
const open = jest.fn();

/**
 * Complete enough to be priced at once. 05:00 UTC is 14:00 in Jayapura, nine hours ahead, which
 * the date checks below rely on.
 */
function draft(name: 'CLEANING' | 'WATER_HEATER' = 'CLEANING') {
  const store = createStore();
  store.dispatch(setService({ _id: name, name } as Service));
  store.dispatch(setAddress({ country: 'ID', city: 'Jayapura', district: 'Abepura' }));
  store.dispatch(setDateTime('2030-03-04T05:00:00Z'));
  store.dispatch(setDuration(3));
  return store;
}

beforeEach(() => {
  asked = [];
  open.mockReset();
  AlertHolder.setAlert({ open, close: () => {} });
  setCountryCodeToGlobal('ID');
  saveUserInfoToGlobal({});
  saveSupportCityToGlobal([{ name: 'Jayapura', key: 'jayapura', timezone: 'Asia/Jayapura' } as SupportCity]);
  jest.mocked(fetchAPI).mockImplementation(
    (path, params) =>
      new Promise((answer) => {
        // Recorded while the promise is being created, so an entry can be read as soon as fetchAPI
        // has been called.
        asked.push({ path, task: params?.task as Record<string, unknown>, answer: answer as never });
      }),
  );
});

it('keeps the newest price, whichever answer comes last, and waits until it is there', async () => {
  const store = draft();
  const first = store.dispatch(getPrice());
  store.dispatch(setDuration(4));
  const second = store.dispatch(getPrice());
  expect(asked.map(({ task }) => task.duration)).toEqual([3, 4]);

  // The older question is answered while the newer one is open: it resolves to null, stores
  // nothing and leaves the loading flag on.
  asked[0]?.answer(price(300));
  expect(await first).toBeNull();
  expect(store.getState().postTask).toMatchObject({ price: null, isLoadingPrice: true });
  expect(store.getState().app.isLoading).toBe(false);

  asked[1]?.answer(price(400));
  expect((await second)?.finalCost).toBe(400);
  expect(store.getState().postTask).toMatchObject({ price: { finalCost: 400 }, isLoadingPrice: false });
});

it('asks on the clock of the job’s city', () => {
  void draft().dispatch(getPrice());
  expect(asked[0]).toMatchObject({
    path: 'v5/pricing-indo/home-cleaning',
    task: { date: '2030-03-04T14:00:00+09:00', timezone: 'Asia/Jayapura', taskPlace: { city: 'Jayapura' } },
  });
});

it('asks nothing before the choice is complete, and forgets what an earlier one cost', async () => {
  const store = draft();
  const earlier = store.dispatch(getPrice());
  // The second call sends nothing but still has to end the first, or the 300 that arrives
  // afterwards would be stored for a job of no length.
  store.dispatch(setDuration(0));
  await store.dispatch(getPrice());
  asked[0]?.answer(price(300));
  await earlier;
  expect(asked).toHaveLength(1);
  expect(store.getState().postTask).toMatchObject({ price: null, isLoadingPrice: false });
});

it('gives no price to a booking that was begun anew meanwhile', async () => {
  const store = draft();
  const late = store.dispatch(getPrice());
  store.dispatch(resetAllState());
  asked[0]?.answer(price(300));
  await late;
  expect(PostTaskSelector.price(store.getState())).toEqual({});
});

it('takes the price away when asking fails, and says so', async () => {
  const store = draft('WATER_HEATER');
  const asking = store.dispatch(getPrice());
  asked[0]?.answer(price(300, { duration: 1.5 }));
  await asking;
  // The heater takes its duration from the answer, so the 3 of the draft becomes 1.5; the failure
  // below sets it to 0.
  expect(store.getState().postTask.duration).toBe(1.5);

  const failing = store.dispatch(getPrice());
  asked[1]?.answer(failed(null));
  await failing;
  expect(store.getState().postTask).toMatchObject({ price: null, isLoadingPrice: false, duration: 0 });
  expect(open).toHaveBeenCalledTimes(1);
});

it('sends nothing where the country does not offer the service', async () => {
  setCountryCodeToGlobal('MY');
  // The MY variant has null as its price, so the call ends in a dialog without reaching the
  // backend.
  await draft('WATER_HEATER').dispatch(getPrice());
  expect(asked).toHaveLength(0);
  expect(open).toHaveBeenCalledTimes(1);
});

it('asks for a price of each start that a favourite tasker may choose from', () => {
  const store = draft();
  store.dispatch(setDateOptions([{ date: '2030-03-05T05:00:00Z' }]));
  void store.dispatch(getPrice());
  // Date options change the path as well: the pricing path of the cleaning service is not used.
  expect(asked[0]).toMatchObject({
    path: 'v5/pricing-indo/task-date-options',
    task: { dateOptions: [{ date: '2030-03-05T14:00:00+09:00' }] },
  });
});

it('drops a promotion that does not apply and keeps the price without it', async () => {
  const store = draft();
  store.dispatch(_setPromotion({ code: 'TET' }));
  const asking = store.dispatch(getPrice());
  expect(asked[0]?.task.promotion).toEqual({ code: 'TET' });
  const reason = { promotionCodeErrorCondition: 'PROMOTION_CODE_ERROR_CONDITION_CITY', place: ['Hanoi', 'Hue'] };
  asked[0]?.answer(price(300, { reason }));
  await asking;
  // The places are joined into the single parameter t of the message.
  expect(open.mock.calls[0][0].message).toEqual([
    { text: 'PROMOTION_CODE_ERROR_CONDITION_CITY', params: { t: 'Hanoi, Hue' } },
  ]);
  expect(store.getState().postTask).toMatchObject({ promotion: null, price: { finalCost: 300 } });
});

it('counts without the former code once another one is refused', async () => {
  const store = draft();
  store.dispatch(_setPromotion({ code: 'TET' } as Promotion));
  const check = store.dispatch(checkPromotionCode({ code: 'LATE', serviceId: 'CLEANING' }));
  // The first request here is the check of the new code, not a price. Its refusal leads to the
  // second, which prices the draft with neither code.
  asked[0]?.answer(failed({ code: 'PROMOTION_EXPIRED' }));
  await check;
  expect(asked[1]?.task).toMatchObject({ duration: 3 });
  expect(asked[1]?.task).not.toHaveProperty('promotion');
});
