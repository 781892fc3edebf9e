/*
 * Renders the price hook on a real store and checks when it asks, which answers it accepts and
 * what it shows meanwhile. Tests change the draft through follow, answer recorded requests by
 * index and move a fake clock past the waiting time between questions. The code under test keeps
 * the time of its last question outside the store, so that time outlives a test and the clock must
 * keep moving forward from one test to the next.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { answerDialog, leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import type { PriceResult } from '@/lib/records/booking.ts';
import type { SupportCity } from '@/lib/records/foundation.ts';
import type { Promotion } from '@/lib/records/money.ts';
import type { Service } from '@/lib/records/services.ts';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { type AppStore, createStore } from '@/state/store';
import {
  setAddress,
  setDateOptions,
  setDateTime,
  setDuration,
  setHomeType,
  setPaymentMethod,
  setPromotion,
  setService,
} from './booking';
import { checkPromotionCode } from './bookingChanges';
import { endDraft } from './draft';
import { countedCode } from './jobRequest';
import { codeProblem, currentPrice, useFollowedPrice } from './price';
import type { Order } from './services';
import { putServices } from './testing';

jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

/**
 * Shared by the heater, its MY variant and the moving service. With isDurationPriced the answer
 * sets the duration, and the duration itself is left out of the text that identifies a question.
 */
const heater: Order = {
  describeJob: () => ({}),
  record: [],
  price: 'water-heater',
  booking: { path: 'water-heater', date: 'utc' },
  isDurationPriced: true,
};
beforeAll(() =>
  putServices({
    CLEANING: {
      order: {
        // No job is described at a duration of 0, which leaves the draft without a question to
        // ask.
        describeJob: ({ postTask }) => (postTask.duration > 0 ? {} : null),
        price: 'home-cleaning',
        booking: { path: 'home-cleaning', date: 'city' },
      },
    },
    WATER_HEATER: {
      order: heater,
      countries: { VN: null, TH: null, ID: null, MY: { order: { ...heater, price: null } } },
    },
    HOME_MOVING: {
      order: {
        ...heater,
        price: 'home-moving',
        // A cleaning of the old home follows it.
        describeJob: ({ postTask }) => ({ detailHomeMoving: { oldHomeDetail: { date: postTask.duration } as never } }),
      },
    },
  }),
);

/**
 * The duration of 2 is ignored for cleaning, where the customer chooses it, but is written into
 * the draft for services with isDurationPriced.
 */
const price = (finalCost: number, more: Partial<PriceResult> = {}): ApiResult => ({
  status: 'success',
  isSuccess: true,
  data: { cost: finalCost, finalCost, duration: 2, ...more },
});

/** Questions to the backend, each waiting for its answer. */
let asked: { path?: string; task: Record<string, unknown>; answer: (result: ApiResult) => void }[];

function draft(name: 'CLEANING' | 'WATER_HEATER' | 'HOME_MOVING' = 'CLEANING'): AppStore {
  const store = createStore();
  store.dispatch(setService({ _id: name, name } as Service));
  store.dispatch(setAddress({ country: 'ID', city: 'Jayapura', district: 'Abepura' }));
  store.dispatch(setDateTime('2030-03-04T05:00:00Z'));
  store.dispatch(setDuration(3));
  return store;
}

/** A price bar is shown. */
async function follow(store = draft(), bars = 1) {
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const shown = [];
  // Each bar is a separate hook on the same store, so they share one draft and one price. Only the
  // first is read by seen and used by retry.
  for (let bar = 0; bar < bars; bar++) shown.push(await renderHook(useFollowedPrice, { wrapper }));
  const [bar] = shown;
  const seen = () => {
    const { price: known, isLoading, hasFailed } = bar?.result.current ?? {};
    // Reduces the hook to one value: the cost if known, else the status as a word, with "nothing"
    // for an incomplete choice.
    return known?.finalCost ?? (isLoading ? 'loading' : hasFailed ? 'failed' : 'nothing');
  };
  // The async act lets effects and pending promises run before a test looks at the result. Actions
  // passed together are dispatched without a render being awaited between them.
  const change = (...actions: Parameters<AppStore['dispatch']>[0][]) =>
    act(async () => {
      for (const action of actions) store.dispatch(action);
    });
  // An index without a request does nothing, because the call is optional.
  const answer = (index: number, result: ApiResult) => act(async () => asked[index]?.answer(result));
  return { store, seen, change, answer, retry: () => act(async () => bar?.result.current.retry()) };
}
/**
 * A second is longer than the 300 ms for which closely following changes are held back. It fires a
 * waiting timer, and it also makes the next change count as a first one that is asked at once.
 */
const pause = () => act(async () => void (await jest.advanceTimersByTimeAsync(1000)));

let now = Date.parse('2030-03-01T00:00:00Z');
beforeEach(() => {
  // The time of the last question survives from the test before, whose pauses moved the clock some
  // seconds ahead. Starting a minute later keeps the difference above 300 ms; otherwise the first
  // question of a test would wait for a timer.
  now += 60_000;
  jest.useFakeTimers({ now });
  asked = [];
  void leaveDialogs();
  setCountryCodeToGlobal('ID');
  saveUserInfoToGlobal({});
  saveSupportCityToGlobal([{ name: 'Jayapura', key: 'jayapura', timezone: 'Asia/Jayapura' } as SupportCity]);
  jest.mocked(fetchAPI).mockImplementation(
    (path, params) =>
      new Promise((answer) => {
        asked.push({ path, task: params?.task as Record<string, unknown>, answer: answer as never });
      }),
  );
});
afterEach(() => jest.useRealTimers());

it('asks once for all bars that are shown, and anew for every change; only the newest answer counts', async () => {
  const { store, seen, change, answer } = await follow(draft(), 3);
  // The first bar asks at once. The others mount at the same instant, so they only set a timer,
  // and when it fires the price is already known.
  expect([asked.length, seen()]).toEqual([1, 'loading']);
  await answer(0, price(300));
  expect(seen()).toBe(300);

  await pause();
  await change(setDuration(4));
  expect([asked.length, seen(), currentPrice(store.getState())]).toEqual([2, 'loading', null]);
  // No time has passed since the question for 4, so 5 only starts a timer, which the change to 6
  // clears. 5 is therefore never asked.
  await change(setDuration(5));
  await change(setDuration(6));
  // The answer for 4 no longer fits a draft of 6 and is dropped. The bar stays at loading until
  // the pause sends the question for 6.
  await answer(1, price(400));
  expect([asked.length, seen()]).toEqual([2, 'loading']);
  await pause();
  expect(asked.map(({ task }) => task.duration)).toEqual([3, 4, 6]);
  await answer(2, price(600));
  expect(seen()).toBe(600);
});

it('knows a price no more as soon as the choice is another, also before anybody has asked', async () => {
  const { store, answer } = await follow();
  await answer(0, price(300));
  expect(currentPrice(store.getState())?.finalCost).toBe(300);
  store.dispatch(setDuration(4));
  expect(currentPrice(store.getState())).toBeNull();
  // The price is stored with the text of its question. Going back to 3 gives the same text, so the
  // 300 counts again without a request.
  store.dispatch(setDuration(3));
  expect(currentPrice(store.getState())?.finalCost).toBe(300);
});

it('asks anew when the server says how long the job takes, where something else follows it', async () => {
  const { seen, answer } = await follow(draft('HOME_MOVING'));
  // The answer changes the duration from 3 to 4. For moving, that also changes the date in the job
  // details and so the question, which is asked again straight away.
  await answer(0, price(300, { duration: 4 }));
  expect(seen()).toBe('loading');
  // This answer repeats the 4, so the question stays the same and the price is kept instead of
  // being asked in a circle.
  await answer(1, price(330, { duration: 4 }));
  const cleanings = asked.map(({ task }) => task.detailHomeMoving);
  expect([seen(), ...cleanings]).toEqual([330, { oldHomeDetail: { date: 3 } }, { oldHomeDetail: { date: 4 } }]);
});

it('asks anew for whoever signs in', async () => {
  const { seen, change, answer } = await follow();
  await answer(0, price(220));
  // The user id is part of the question, so signing in makes the known price outdated although no
  // choice has changed.
  await change({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
  expect(seen()).toBe('loading');
  await pause();
  await answer(1, price(240));
  expect(seen()).toBe(240);
});

it('asks on the clock of the job’s city', async () => {
  await follow();
  expect(asked[0]).toMatchObject({
    path: 'v5/pricing-indo/home-cleaning',
    task: { date: '2030-03-04T14:00:00+09:00', timezone: 'Asia/Jayapura', taskPlace: { city: 'Jayapura' } },
  });
});

it('asks nothing before the choice is complete, and forgets what an earlier one cost', async () => {
  const { seen, change, answer } = await follow();
  await change(setDuration(0));
  // The draft has no question when this arrives, so the price is discarded. That is why going back
  // to 3 below needs a second request.
  await answer(0, price(300));
  await pause();
  expect([asked.length, seen()]).toEqual([1, 'nothing']);
  await change(setDuration(3));
  expect([asked.length, seen()]).toEqual([2, 'loading']);
});

it('gives no price to a booking that was begun anew meanwhile', async () => {
  const { seen, change, answer } = await follow();
  await change(endDraft());
  await answer(0, price(300));
  expect(seen()).toBe('nothing');
});

it('takes the price away when asking fails, says so once, and asks again on demand', async () => {
  const { store, seen, change, answer, retry } = await follow(draft('WATER_HEATER'));
  await answer(0, price(300, { duration: 1.5 }));
  // The duration went from 3 to 1.5, yet the 300 stays valid, because the question of such a
  // service leaves the duration out.
  expect([seen(), store.getState().postTask.duration]).toEqual([300, 1.5]);

  await pause();
  await change(setHomeType('VILLA'));
  await answer(1, failed(null));
  await pause();
  // The count stays at 2 after the pause: a failed question is not repeated by itself. retry asks
  // directly, without looking at the status.
  expect([seen(), store.getState().postTask.duration, asked.length]).toEqual(['failed', 0, 2]);
  expect(readDialog()[0]).toContain('That didn’t work.');
  await retry();
  await answer(2, price(350));
  expect(seen()).toBe(350);
});

it('sends nothing where the country does not offer the service', async () => {
  setCountryCodeToGlobal('MY');
  // A null price for the country is treated as a failed answer, so the customer gets a dialog
  // although nothing was sent.
  await follow(draft('WATER_HEATER'));
  expect(asked).toHaveLength(0);
  expect(readDialog()[0]).toContain('That didn’t work.');
});

it('asks for a price of each start that a favourite tasker may choose from', async () => {
  const store = draft();
  // Date options are looked at before the price path of the service, so they decide where the
  // question goes.
  store.dispatch(setDateOptions([{ date: '2030-03-05T05:00:00Z' }]));
  await follow(store);
  expect(asked[0]).toMatchObject({
    path: 'v5/pricing-indo/task-date-options',
    task: { dateOptions: [{ date: '2030-03-05T14:00:00+09:00' }] },
  });
});

it('keeps a code that does not fit yet, says once why, and counts it as soon as it does', async () => {
  const store = draft();
  store.dispatch(setPromotion({ code: 'CLEAN30' }));
  const { seen, change, answer } = await follow(store);
  const booked = () => countedCode(store.getState().postTask).promotion?.code;
  const reason = { promotionCodeErrorCondition: 'PROMOTION_CODE_ERROR_MIN_ORDER_VALUE_NOT_REACHED' };
  await answer(0, price(160, { reason }));
  expect(readDialog()[0]).toBe('This promo code needs a booking that costs more.');
  // The price is kept and the code stays in the draft, but it is left out of what would be booked.
  expect([seen(), booked()]).toEqual([160, undefined]);

  void leaveDialogs();
  await pause();
  await change(setDuration(2));
  await answer(1, price(200, { reason }));
  // The same promotion object is explained in a dialog only once. The reason can still be read
  // from codeProblem after each refusal.
  expect([readDialog(), codeProblem(store.getState())]).toEqual([[], expect.stringContaining('costs more')]);
  await pause();
  await change(setDuration(4));
  // A refused code is still sent with the next question; otherwise the server could not accept it
  // once the booking costs enough.
  expect(asked[2]?.task.promotion).toEqual({ code: 'CLEAN30' });
  await answer(2, price(290));
  expect([seen(), booked(), codeProblem(store.getState())]).toEqual([290, 'CLEAN30', undefined]);
});

it('asks anew without a refused promotion where the payment method has an offer of its own', async () => {
  const store = draft();
  const momo = { ...store.getState().postTask.paymentMethod, promotionPaymentMethodCode: 'MOMO20' };
  store.dispatch(setPaymentMethod(momo));
  store.dispatch(setPromotion({ code: 'TET' }));
  const { seen, answer } = await follow(store);
  await answer(0, price(300, { reason: { promotionCodeErrorCondition: 'PROMOTION_CODE_INVALID' } }));
  // The 300 is not shown. A refused code has kept the offer of the payment method from counting,
  // so the same job is asked once more without the code.
  expect([asked[1]?.task.promotion, seen()]).toEqual([undefined, 'loading']);
  await answer(1, price(280));
  await pause();
  expect([asked.length, seen()]).toEqual([2, 280]);
});

it('keeps the former code where another one is refused', async () => {
  const store = draft();
  store.dispatch(setPromotion({ code: 'TET' } as Promotion));
  const { change, answer } = await follow(store);
  await answer(0, price(300));
  await change(checkPromotionCode({ code: 'LATE', serviceId: 'CLEANING' }));
  // Request 1 is the check of the new code. Its refusal leaves the draft as it was, so no further
  // price is asked.
  await answer(1, failed({ code: 'PROMOTION_EXPIRED' }));
  await pause();
  expect([asked.length, store.getState().postTask.promotion?.code]).toEqual([2, 'TET']);
});

it.each([
  ['Keep the discount', 210, undefined],
  ['Use the code', 270, 'TEN'],
])(
  'a code that is worth less than the offer of the payment method counts if the customer says so: %s',
  async (name, cost, code) => {
    const store = draft();
    store.dispatch(setPaymentMethod({ value: 'MOMO', promotionPaymentMethodCode: 'MOMO90' }));
    const { seen, change, answer } = await follow(store);
    await answer(0, price(210));
    await pause();
    await change(checkPromotionCode({ code: 'TEN', serviceId: 'CLEANING', paymentMethod: 'MOMO' }));
    // The requests come in a fixed order: the price with the offer, the check of the code, then
    // the price with the code. The dialog compares the last, 270, with the first, 210.
    await answer(1, answered({ promotion: { code: 'TEN' } }));
    await answer(2, price(270));
    expect(readDialog()[0]).toMatch(/costs 270.*costs 210/);
    await pause();
    await act(() => answerDialog(name));
    // Answers a fourth question if the choice led to one. Where the customer uses the code, the
    // 270 has to stand regardless of this 210.
    await answer(3, price(210));
    expect([seen(), store.getState().postTask.promotion?.code]).toEqual([cost, code]);
  },
);
