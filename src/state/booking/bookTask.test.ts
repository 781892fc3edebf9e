/*
 * Runs `bookTask` on a real store against a scripted backend and a fake clock. A test may replace
 * answers in `backend`, then calls `confirmStep` for a store that is ready to book, taps, and lets
 * seconds pass. What the customer would notice is read from the dialogs, the lock and `onSuccess`;
 * what reached the backend is read from `sent`. Both `backend` and `sent` are shared by the tests
 * and made anew before each one.
 */
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import { answerDialog, leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import * as navigation from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { BookingRequest, PriceResult } from '@/lib/records/booking.ts';
import type { LocalizedText } from '@/lib/records/common.ts';
import type { Service } from '@/lib/records/services.ts';
import { translate } from '@/lib/translations';
import { app } from '@/state/app/app';
import { AUTH_LOGOUT, AUTH_SIGN_IN } from '@/state/app/authSlice';
import { createStore } from '@/state/store';
import {
  setAddress,
  setDateTime,
  setDuration,
  setHomeNumber,
  setPaymentMethod,
  setPromotion,
  setService,
} from './booking';
import { bookTask } from './bookTask';
import { endDraft } from './draft';
import { PostTaskStep4Selector } from './postTaskStep4';
import { currentPrice, setPrice } from './price';
import { putServices } from './testing';

// Only `fetchAPI` is replaced. `answered` and `failed` stay real, so the scripted results have the
// same shape as those the code under test handles.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));
jest.mock('@/lib/backend/ipAddress', () => ({ getIPAddress: async () => '203.0.113.7' }));

beforeAll(() =>
  putServices({
    CLEANING: {
      order: {
        describeJob: () => ({}),
        price: 'home-cleaning',
        booking: { path: 'home-cleaning', date: 'city' },
      },
    },
  }),
);

const NOW = '2030-03-01T03:00:00Z';
const refusal = (code: string | number, data?: unknown) => failed({ code, data });
const NO_NETWORK = refusal('NETWORK_REQUEST_FAILED');
/**
 * The two differ only in `isPrepayment`: the second task exists as well, but its payment has yet
 * to begin.
 */
const BOOKED = answered({ bookingId: 'task', isPrepayment: false, isPaid: false });
const UNPAID = answered({ bookingId: 'task', isPrepayment: true, isPaid: false });

/**
 * A function is evaluated when the answer is due, so it can depend on what was sent until then.
 */
type Answer = ApiResult | ((sent: BookingRequest) => ApiResult);
/** The backend: by the end of the path, answers in their order; the last one stays. */
let backend: Record<string, Answer[]>;
let sent: { name: string; body: BookingRequest }[];
/**
 * Goes by the last part of the path alone, so a price request whose path ends the same way is
 * counted here too.
 */
const bookings = () => sent.filter(({ name }) => name === 'home-cleaning');
const questions = (name: string) => sent.filter((call) => call.name === name).length;

const onSuccess = jest.fn();

/**
 * The price comes last because it holds only for the choices it was made for: a duration changed
 * afterwards leaves nothing that can be booked.
 */
function confirmStep() {
  const store = createStore();
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
  store.dispatch(app.actions.updateUser({ _id: 'mai', name: 'Mai', phone: '0912345678', countryCode: '+84' } as User));
  store.dispatch(setService({ _id: 'cleaning', name: 'CLEANING' } as Service));
  store.dispatch(setAddress({ address: '1 Lê Lợi', lat: 10, lng: 106, country: 'VN', city: 'Huế', district: 'Huế' }));
  store.dispatch(setHomeNumber('12B'));
  store.dispatch(setDateTime('2030-03-04T07:00:00Z'));
  store.dispatch(setDuration(3));
  store.dispatch(setPrice({ finalCost: 300 } as PriceResult));
  const tap = () => store.dispatch(bookTask({ onSuccess }));
  const isLocked = () => PostTaskStep4Selector.isLocked(store.getState());
  return { store, tap, isLocked };
}
/**
 * The async variant lets promises settle between timers, so a chain of several requests can run
 * through within one call.
 */
const seconds = (count: number) => jest.advanceTimersByTimeAsync(count * 1000);

/** The task as the backend lists it. */
const listed =
  (more: object = {}) =>
  (): ApiResult => {
    // Copies the first booking, so it works only once one was sent; before that the date would be
    // invalid and `toISOString` would throw. The date is listed in UTC, whatever offset it was
    // sent with. `more` is spread last in the task, so it can replace any of these fields.
    const { date, address, houseNumber } = bookings()[0]?.body ?? {};
    const utc = new Date(String(date)).toISOString();
    return answered([
      { _id: 'found', service: { _id: 'cleaning' }, date: utc, address, houseNumber, createdAt: NOW, ...more },
    ]);
  };

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(NOW) });
  setCountryCodeToGlobal('VN');
  saveUserInfoToGlobal({ userId: 'mai' });
  onSuccess.mockReset();
  void leaveDialogs();
  jest.spyOn(navigation, 'go').mockImplementation(() => {});
  sent = [];
  // By default nothing clashes, the booking succeeds at once and no task is listed. Tests replace
  // single entries before they tap.
  backend = {
    'check-task-sametime': [answered(false)],
    'home-cleaning': [BOOKED],
    'get-upcoming-tasks': [answered([])],
    'get-financial-account': [failed(null)],
  };
  // The request is noted before the delay, so it counts even while its answer is still on the way.
  jest.mocked(fetchAPI).mockImplementation(async (path, body) => {
    const name = path?.split('/').at(-1) ?? '';
    sent.push({ name, body: body as BookingRequest });
    // Every answer takes 100 ms of the fake clock. That leaves a gap in which a second tap can
    // come while a request is open.
    await new Promise((done) => setTimeout(done, 100));
    const answers = backend[name] ?? [failed(null)];
    // Answers are used up from the front until one is left: `[A, B]` gives A, then B for every
    // later call.
    const answer = answers.length > 1 ? answers.shift() : answers[0];
    return typeof answer === 'function' ? answer(body as BookingRequest) : (answer as ApiResult);
  });
});
afterEach(() => jest.useRealTimers());

it('books once, however often and however late the customer taps', async () => {
  const { store, tap, isLocked } = confirmStep();
  void tap();
  void tap();
  expect(isLocked()).toBe(true);
  // At 150 ms the first answer is there, but a request that began after it cannot be answered
  // before 200 ms. The tap falls into the middle of the booking.
  await seconds(0.15);
  void tap();
  await seconds(1);
  expect(onSuccess.mock.calls).toEqual([['task']]);
  // The next screen is opening; the button can still be reached.
  void tap();
  await seconds(10);
  expect(bookings()).toHaveLength(1);
  expect(store.getState().app.isLoading).toBe(false);

  // Success alone does not unlock the button; the end of the draft does.
  store.dispatch(endDraft());
  expect(isLocked()).toBe(false);
});

it.each([
  ['the customer has a task at that time', answered({ _id: 'other' }), 'TASK_SAME_TIME_MESSAGE', 'Book it too'],
  ['nobody can say whether there is one', NO_NETWORK, 'TASK_SAME_TIME_UNKNOWN', 'Book'],
] as const)('asks when %s, and books the same job after the yes', async (_, clash, question, yes) => {
  backend['check-task-sametime'] = [clash];
  const { tap, isLocked } = confirmStep();
  void tap();
  await seconds(1);
  expect(readDialog()).toEqual([translate(question), '[Back]', `[${yes}]`]);
  // While the question is open nothing is booked and the lock is off, so a customer who goes back
  // is not stuck.
  expect([isLocked(), bookings().length]).toEqual([false, 0]);

  await answerDialog(yes);
  expect(isLocked()).toBe(true);
  await seconds(1);
  expect(bookings()).toHaveLength(1);
  expect(onSuccess).toHaveBeenCalledTimes(1);
});

it.each([
  ['at once', answered(false)],
  ['after the question about the time', answered(true)],
])('says why a booking is refused, %s, and keeps every choice', async (_, clash) => {
  backend['check-task-sametime'] = [clash];
  backend['home-cleaning'] = [refusal('OUTSTANDING_PAYMENT_STATUS_NEW'), BOOKED];
  const { store, tap, isLocked } = confirmStep();
  const before = store.getState().postTask;
  void tap();
  await seconds(1);
  if (clash.data) await answerDialog('Book it too');
  await seconds(1);
  expect(readDialog()).toEqual([translate('OUTSTANDING_PAYMENT_STATUS_NEW'), '[Pay]']);
  // `toBe` compares the reference: the refusal must not have changed the slice at all.
  expect(store.getState().postTask).toBe(before);
  expect(isLocked()).toBe(false);
  // Only what was there before.
  expect(questions('get-upcoming-tasks')).toBe(1);
});

it.each([
  ['SERVICE_PAUSE', { reason: { en: 'Closed for the storm' } }, 'Closed for the storm'],
  ['SERVICE_PAUSE', {}, 'The service is paused'],
  ['SERVICE_NOT_STARTED', {}, 'The service is paused'],
  ['UNHEARD_OF', {}, 'The service is paused'],
])('explains %s with %j, whatever general text comes along', async (code, data, text) => {
  // The reason in `data` wins over this text. Where there is none, as in the other three cases,
  // this text is shown, even for an unknown code.
  const errorText = { vi: 'Dịch vụ tạm ngưng', en: 'The service is paused' } as LocalizedText;
  backend['home-cleaning'] = [failed({ code, errorText, data })];
  const { tap } = confirmStep();
  void tap();
  await seconds(1);
  expect(readDialog()).toEqual([text, '[Got it]']);
});

describe('when no word comes back', () => {
  it.each([
    ['the network is cut', NO_NETWORK],
    ['the server breaks down', refusal(502)],
    ['the answer says nothing', answered({})],
  ])('because %s, the booking that arrived is found', async (_, silence) => {
    backend['home-cleaning'] = [silence];
    // The first list is from before the booking. Then one look fails, one finds nothing and one
    // finds the task, which makes 4 questions for a single booking.
    backend['get-upcoming-tasks'] = [answered([]), NO_NETWORK, answered([]), listed()];
    const { tap, isLocked } = confirmStep();
    void tap();
    await seconds(3);
    // This tap comes during the search. A second booking here would be a duplicate of the one that
    // did arrive.
    void tap();
    expect(isLocked()).toBe(true);
    await seconds(5);
    expect(onSuccess.mock.calls).toEqual([['found']]);
    expect([bookings().length, questions('get-upcoming-tasks'), readDialog()]).toEqual([1, 4, []]);
  });

  it('and none is there after 5 seconds, the customer may book again', async () => {
    backend['home-cleaning'] = [NO_NETWORK, BOOKED];
    // The listed task is for the same service and address but a day later, so it must not be taken
    // for the missing booking.
    backend['get-upcoming-tasks'] = [answered([]), listed({ date: '2030-03-05T07:00:00Z' }), answered([])];
    const { tap } = confirmStep();
    void tap();
    await seconds(4);
    // An empty list at first proves little, since the booking may still turn up. The customer is
    // told only between 4 and 7 seconds.
    expect(readDialog()).toEqual([]);
    await seconds(3);
    expect(readDialog()[0]).toBe(translate('BOOKING_DID_NOT_ARRIVE'));
    void tap();
    await seconds(1);
    expect(bookings()).toHaveLength(2);
    expect(onSuccess).toHaveBeenCalledTimes(1);
  });

  it('and nobody answers, the customer can only look again', async () => {
    backend['home-cleaning'] = [NO_NETWORK];
    // Unlike an empty list, three failed looks do not show that the booking is missing. So the
    // dialog offers no second booking, and its button only looks again.
    backend['get-upcoming-tasks'] = [answered([]), NO_NETWORK, NO_NETWORK, NO_NETWORK, listed()];
    const { tap } = confirmStep();
    void tap();
    await seconds(7);
    expect(readDialog()).toEqual([translate('BOOKING_OUTCOME_UNKNOWN'), '[Try again]']);
    await answerDialog('Try again');
    await seconds(1);
    expect(onSuccess.mock.calls).toEqual([['found']]);
    expect(bookings()).toHaveLength(1);
  });

  it('an older task like it is another one, where the customer wanted a second', async () => {
    backend['check-task-sametime'] = [answered(true)];
    backend['home-cleaning'] = [NO_NETWORK];
    // Service and time match the booking exactly. What tells this task apart is that the list from
    // before the booking already had it.
    const older = { _id: 'older', service: { _id: 'cleaning' }, date: '2030-03-04T07:00:00Z' };
    backend['get-upcoming-tasks'] = [answered([older])];
    const { tap } = confirmStep();
    void tap();
    await seconds(1);
    await answerDialog('Book it too');
    await seconds(7);
    expect(readDialog()[0]).toBe(translate('BOOKING_DID_NOT_ARRIVE'));
  });

  it('and the customer logs out, nothing is looked for any more', async () => {
    backend['home-cleaning'] = [NO_NETWORK];
    const { store, tap, isLocked } = confirmStep();
    void tap();
    await seconds(1);
    // The user is known both outside the store and in it, so a logout has to clear both.
    saveUserInfoToGlobal({});
    store.dispatch({ type: AUTH_LOGOUT });
    await seconds(7);
    expect([readDialog(), isLocked(), store.getState().app.isLoading]).toEqual([[], false, false]);
  });
});

it('pays again a booking whose payment did not begin, and never books it again', async () => {
  backend['home-cleaning'] = [UNPAID];
  backend['prepayment-task-vn-by-task-id'] = [refusal('GATEWAY')];
  const { store, tap } = confirmStep();
  void tap();
  await seconds(1);
  expect(navigation.go).toHaveBeenCalledWith('Tab_Activity', { screen: 'Tab_Upcoming' });
  // The draft has lost its price, so it can't be booked a second time while the payment is tried
  // again.
  expect(store.getState().postTask.price).toBeNull();
  expect(onSuccess).not.toHaveBeenCalled();
  await answerDialog('Try again');
  await seconds(1);
  expect(questions('prepayment-task-vn-by-task-id')).toBe(2);
  expect(bookings()).toHaveLength(1);
});

it('books nothing with the price of another choice', async () => {
  const { store, tap } = confirmStep();
  store.dispatch(setDuration(4));
  // Can be awaited directly, because nothing is sent. With a request under way it would hang until
  // the fake clock moved.
  await tap();
  expect(sent).toEqual([]);
});

/**
 * This discount comes with the payment method and not from a code that the customer entered, so
 * the dialog has other words for it.
 */
const shopeePay = { value: 'SHOPEE_PAY', promotionPaymentMethodCode: 'SHOPEE20' } as const;
it.each([
  ['a promo code', 'PROMOTION_CODE_INVALID', setPromotion({ code: 'HELLO10' }), 'PROMOTION_DIALOG_CODE_INVALID'],
  [
    'a promo code, for a reason of its own,',
    'PROMOTION_NEW',
    setPromotion({ code: 'HELLO10' }),
    'PROMOTION_DIALOG_CODE_INVALID',
  ],
  ['the offer of a payment method', 'PROMOTION_CODE_USED', setPaymentMethod(shopeePay), 'PAYMENT_OFFER_OVER'],
] as const)(
  '%s that was used up meanwhile goes, and the price without it is seen before anything is booked',
  async (_, code, discount, words) => {
    // Priced and booked at paths that end alike.
    backend['home-cleaning'] = [refusal(code), answered({ finalCost: 300 }), BOOKED];
    const { store, tap } = confirmStep();
    store.dispatch(discount);
    // 270 is the price with the discount. It is set after the discount, so that it belongs to the
    // choices that are booked.
    store.dispatch(setPrice({ finalCost: 270 } as PriceResult));
    void tap();
    await seconds(1);
    expect(readDialog()[0]).toBe(translate(words));
    expect(currentPrice(store.getState())?.finalCost).toBe(300);
    await leaveDialogs();
    void tap();
    await seconds(1);
    expect(onSuccess).toHaveBeenCalledTimes(1);
    // The three entries are the refused booking with its promotion, the price request without it,
    // and the second booking, which no longer has it either.
    expect(bookings().map(({ body }) => Boolean(body.promotion))).toEqual([true, false, false]);
  },
);
