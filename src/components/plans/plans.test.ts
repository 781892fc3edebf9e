/** @jest-environment ./scripts/test/deviceZone.js */
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import type { PaymentMethod } from '@/lib/constants/payments.ts';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { daysOf } from '@/lib/dates/planDays';
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import * as navigation from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { Settings, SupportCity } from '@/lib/records/foundation.ts';
import {
  type PlanPriceRequest,
  type PlanSuggestion,
  planBookingRequestSchema,
  type SubscriptionPackage,
} from '@/lib/records/plans.ts';
import type { Service } from '@/lib/records/services.ts';
import { app } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { setDateTime, setDuration, setPaymentMethod, setPet } from '@/state/booking/booking';
import { bookPlan, buildPlanRequest, changePlan, describeChange, repayPlan } from '@/state/booking/bookPlan';
import { dataTracking } from '@/state/booking/dataTracking';
import { proposeStart } from '@/state/booking/draft';
import {
  chooseDays,
  chooseMonth,
  chooseStart,
  chooseWeekdays,
  openPlan,
  planDraft,
  renewPlan,
  takeProposal,
} from '@/state/booking/planDraft';
import { currentPrice, setPrice, settlePrice } from '@/state/booking/price';
import { putServices } from '@/state/booking/testing';
import { rememberPayment } from '@/state/payments/begun';
import { correct } from '@/state/slice';
import { createStore } from '@/state/store';
import { petFact } from '../booking/confirm/facts';
import { planRow } from './planRow';

/**
 * This declaration is only for the type checker; the function itself has to come from the jest
 * environment named at the top.
 */
declare const setDeviceZone: (zone: string) => void;
// Only `fetchAPI` is replaced. `answered` and `failed` stay real, so the fake answers have the
// shape that the booking code expects.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));
jest.mock('@/lib/tools/textHelpers', () => ({
  ...jest.requireActual('@/lib/tools/textHelpers'),
  // Whatever waits through `sleep` goes on at once, so it can finish within the 20 ms that the
  // tests below allow.
  sleep: async () => {},
}));
// A constant, so that no test depends on a lookup over the network.
jest.mock('@/lib/backend/ipAddress', () => ({ getIPAddress: async () => '203.0.113.7' }));

// Weekdays count from Sunday as 0. The first row wants Mondays and Wednesdays: 3, 8, 10, 15, 17,
// 22 and 24 February, then 1 and 3 March, which makes 9. A month from 31 January stops at 28
// February, which leaves five Sundays: 31 January and 7, 14, 21 and 28 February.
it.each([
  ['from a Wednesday to the same date, both included', '2027-02-03', [1, 3], 1, ['02-03', '03-03'], 9],
  ['to the end of a shorter month', '2027-01-31', [0], 1, ['01-31', '02-28'], 5],
  ['none without a weekday', '2027-03-03', [], 1, [undefined, undefined], 0],
] as const)('a plan has its days %s', (_, first, weekdays, month, ends, count) => {
  const days = daysOf({ first, weekdays, month });
  // The year is cut off for comparison. An empty list has no ends, hence the two undefined values
  // in the last row.
  expect([days.length, days[0]?.slice(5), days.at(-1)?.slice(5)]).toEqual([count, ...ends]);
});

/**
 * The name has to be the key under which `beforeAll` puts the row, or the service would have none.
 */
const service = { _id: 'monthly', name: 'CLEANING_SUBSCRIPTION', text: {}, city: [] } as unknown as Service;
const at = (day: string) => `2030-03-${day}T08:00:00+07:00`;
/**
 * Four Mondays in March 2030, all ahead of the fake present. The rule of one month from 4 March
 * would also give 1 April, a fifth one, so a result of four shows that the stored days were kept
 * and not worked out anew.
 */
const stored = {
  _id: 'plan',
  status: 'NEW',
  service,
  schedule: [at('04'), at('11'), at('18'), at('25')],
  weekday: [1],
  month: 1,
  duration: 3,
  timezone: 'Asia/Ho_Chi_Minh',
  address: '1 Lê Lợi',
  location: { lat: 10, lng: 106 },
  taskPlace: { country: 'VN', city: 'Huế', district: 'Huế' },
  homeType: 'HOME',
  description: '12B',
  pet: [{ name: 'CAT' }],
} as unknown as SubscriptionPackage;

/** By the end of the path, one answer after the other; the last one stays. */
let backend: Record<string, readonly ApiResult[]>;
/**
 * The last part of each requested path, in the order of the requests.
 */
let sent: string[];
/**
 * Screens are only recorded, not opened.
 */
const go = jest.spyOn(navigation, 'go').mockReturnValue();

/**
 * A new store with a signed-in customer and the one service in its settings. No plan is open yet,
 * so each test opens, renews or takes its own.
 */
async function draft() {
  const store = createStore();
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
  store.dispatch(app.actions.updateUser({ _id: 'mai', name: 'Mai', phone: '0912345678', countryCode: '+84' } as User));
  store.dispatch(app.actions.setSetting({ services: [service] } as Settings));
  return store;
}

// The single job may be an empty object, since `planRow` adds the date and the plan to it. Null
// instead would mean that there is nothing to price or book.
beforeAll(() => {
  const order = { describeJob: () => ({}), record: [], price: '', booking: null, again: () => () => {} };
  return putServices({
    CLEANING_SUBSCRIPTION: planRow({ order, complaint: {}, change: null }, { path: 'subscription' }),
  });
});
beforeEach(async () => {
  // The device is far from the zone of the plan, so an hour that is read in device time gives a
  // wrong result here.
  setDeviceZone('America/New_York');
  // It is 08:00 on 1 March in Vietnam, three days before the first stored visit. `setTimeout`
  // stays real because the tests wait with it.
  jest.useFakeTimers({
    now: Date.parse('2030-03-01T01:00:00Z'),
    doNotFake: ['setTimeout', 'setImmediate', 'nextTick'],
  });
  setCountryCodeToGlobal('VN');
  saveUserInfoToGlobal({ userId: 'mai' });
  // The same city as in `stored.taskPlace`, with its time zone.
  saveSupportCityToGlobal([{ name: 'Huế', key: 'huế', timezone: 'Asia/Ho_Chi_Minh' } as SupportCity]);
  [backend, sent] = [{}, []];
  go.mockClear();
  await leaveDialogs();
  jest.mocked(fetchAPI).mockImplementation(async (path = '') => {
    const name = path.split('/').at(-1) ?? '';
    // With `[a, b]` the first request gets `a` and each later one `b`, because the list is
    // shortened only while something remains. An operation without an entry fails.
    const [answer = failed(null), ...later] = backend[name] ?? [];
    if (later.length > 0) backend[name] = later;
    sent.push(name);
    return answer as never;
  });
});

it('tells only what differs from the stored plan, and what is no longer wanted', async () => {
  const store = await draft();
  await store.dispatch(openPlan(stored));
  const change = () => describeChange(store.getState());
  expect(change()).toBeNull();
  store.dispatch(setPet(null));
  store.dispatch(setDuration(4));
  // These go along with a change whatever it is about. A pet that is no longer wanted is told as
  // an empty list, as leaving it out would say nothing about it.
  const same = { subscriptionId: 'plan', timezone: 'Asia/Ho_Chi_Minh', isPremium: false, isEco: false };
  expect(change()).toEqual({ ...same, pet: [], newDuration: 4 });
  store.dispatch(chooseStart('2030-03-04T09:30:00+07:00'));
  // A new hour for the first visit moves all four visits from 08:00 to 09:30, on the same days.
  expect(change()?.newSchedule).toEqual(stored.schedule.map((date) => date.replace('08:00', '09:30')));
});

it('sends pets and their fee with every change', async () => {
  const store = await draft();
  const addons = [{ name: 'PET', cost: 30_000 }] as const;
  await store.dispatch(openPlan({ ...stored, addons: [...addons] }));
  store.dispatch(setDuration(4));
  // Only the duration was touched, yet the pets and the add-ons are told as well.
  expect(describeChange(store.getState())).toMatchObject({ newDuration: 4, pet: stored.pet, addons });
});

// The first two rows follow `isPricedByMethod`: cash does not count as a choice, while another
// method does for a new plan. In the third the plan is stored and has a change, which takes the
// payment out of the request, and `priceBy` puts the pets in.
it.each<[string, typeof renewPlan, PaymentMethod, object]>([
  ['a new one without cash, which nobody chose', renewPlan, 'CASH', { payment: undefined, pet: undefined }],
  ['a new one by the method that was chosen', renewPlan, 'CREDIT', { payment: { method: 'CREDIT' }, pet: undefined }],
  ['a changed one with its pets, however it is paid', openPlan, 'CREDIT', { payment: undefined, pet: stored.pet }],
])('asks for the price of a plan: %s', async (_, open, value, expected) => {
  const store = await draft();
  await store.dispatch(open(stored));
  store.dispatch(setPaymentMethod({ value }));
  backend = { subscription: [answered({ finalCost: 300, cost: 300 })] };
  // For the stored plan this is the change that outweighs the chosen method. Without it the method
  // would count.
  store.dispatch(setDuration(4));
  await store.dispatch(settlePrice());
  const [, request] = jest.mocked(fetchAPI).mock.calls.at(-1) ?? [];
  const { payment, pet } = (request as unknown as PlanPriceRequest).task;
  expect({ payment, pet }).toEqual(expected);
});

it('a plan that is paid later costs what was agreed until the customer chooses another payment method', async () => {
  const store = await draft();
  // This comes before `openPlan`, which sets the method that the payment was begun with. Such a
  // method is not the customer's choice, so the agreed 300 stays.
  store.dispatch(rememberPayment({ type: 'SUBSCRIPTION', subscriptionId: 'plan', method: 'MOMO' }));
  await store.dispatch(openPlan({ ...stored, costDetail: { cost: 300, finalCost: 300 } }));
  const cost = () => currentPrice(store.getState())?.finalCost;
  expect(cost()).toBe(300);
  backend = { subscription: [answered({ finalCost: 280, cost: 300 })] };
  store.dispatch(setPaymentMethod({ value: 'SHOPEE_PAY' }));
  // Choosing a method drops the old price at once. Until `settlePrice` has asked again there is
  // none, so 300 is not taken for the price by the new method.
  expect(cost()).toBeUndefined();
  await store.dispatch(settlePrice());
  const [, request] = jest.mocked(fetchAPI).mock.calls.at(-1) ?? [];
  expect((request as unknown as PlanPriceRequest).task.payment).toEqual({ method: 'SHOPEE_PAY' });
  expect(cost()).toBe(280);
});

/**
 * It has the four Mondays of `stored`, but an id and a tasker of its own.
 */
const proposal = {
  ...stored,
  _id: 'proposal',
  taskerId: 'ha',
  taskerInfo: { name: 'Hà', avatar: '' },
} as unknown as PlanSuggestion;

// The present is 08:00 on 1 March in UTC+7. The second row therefore lies ahead and is still too
// soon.
it.each([
  ['has passed', '2030-02-28T08:00:00+07:00'],
  ['is 30 minutes away', '2030-03-01T08:30:00+07:00'],
])('a proposal is over once its first visit %s', async (_, first) => {
  const store = await draft();
  const schedule = [first, ...stored.schedule];
  // Four later visits are still to come, but the first one decides about the whole proposal.
  expect(await store.dispatch(takeProposal({ ...proposal, schedule }, 'CLEANING_SUBSCRIPTION'))).toBe(false);
  // A refused proposal leaves nothing behind in the draft.
  expect(store.getState().postTask.service).toBeNull();
});

it('a proposal that was left open is booked on its own days, or not at all', async () => {
  const store = await draft();
  await store.dispatch(takeProposal(proposal, 'CLEANING_SUBSCRIPTION'));
  // Now it is 08:00 on 5 March in Vietnam, a day after the first visit of the proposal.
  jest.setSystemTime(Date.parse('2030-03-05T01:00:00Z'));
  // Proposing a start must not move a proposal, whose days are fixed: the request still has the
  // same four.
  store.dispatch(proposeStart());
  expect(buildPlanRequest(store.getState())?.schedule).toEqual(stored.schedule);
  void store.dispatch(bookPlan());
  // `bookPlan` is not awaited. The real timer gives it 20 ms to reach its dialog, which is then
  // read.
  await new Promise((done) => setTimeout(done, 20));
  expect(readDialog()[0]).toContain('no longer available');
  // Pricing and booking both end in `subscription`, so neither was asked for.
  expect(sent).not.toContain('subscription');
});

it('picked days last until others follow from the rules', async () => {
  const store = await draft();
  await store.dispatch(openPlan(stored));
  const count = () => buildPlanRequest(store.getState())?.schedule?.length;
  // Two days picked by hand replace the four stored ones.
  store.dispatch(chooseDays(['2030-03-04', '2030-03-18']));
  expect(count()).toBe(2);
  // The first visit has passed: the dropped one does not come back.
  store.dispatch(correct(setDateTime('2030-03-11T08:00:00+07:00')));
  // One month from 11 March has five Mondays, from 11 March to 8 April. The 11th was not among the
  // picked days, so four are left.
  expect(buildPlanRequest(store.getState())?.schedule?.map((date) => date.slice(5, 10))).toEqual([
    '03-18',
    '03-25',
    '04-01',
    '04-08',
  ]);
  // Back at 4 March, new weekdays put the rules in place of the picked days. Up to 4 April there
  // are five Mondays and five Thursdays, which makes 10.
  store.dispatch(correct(setDateTime('2030-03-04T08:00:00+07:00')));
  store.dispatch(chooseWeekdays([1, 4]));
  expect(count()).toBe(10);
  // A second month, up to 4 May, adds four of each: 18.
  store.dispatch(chooseMonth(2));
  expect(count()).toBe(18);
});

it('has as many visits when the day that is read as the first one is chosen', async () => {
  const store = await draft();
  await store.dispatch(openPlan(stored));
  // 1 March 2030 is a Friday, so the first Monday or Wednesday is the 4th. A month from the 1st
  // holds 9 visits and a month from the 4th holds 10, so both requests agree only if they count
  // from the same day.
  store.dispatch(correct(setDateTime('2030-03-01T08:00:00+07:00')));
  store.dispatch(chooseWeekdays([1, 3]));
  const proposed = buildPlanRequest(store.getState());
  store.dispatch(chooseStart(proposed?.startDate));
  expect(buildPlanRequest(store.getState())).toEqual(proposed);
});

it.each<[string, SubscriptionPackage['status'], typeof renewPlan]>([
  ['has run out', 'DONE', renewPlan],
  ['was not paid before its first visit', 'NEW', openPlan],
])('one that %s begins anew, at its old hour', async (_, status, open) => {
  const store = await draft();
  // One visit a year ago, at 15:00. Of its time only the hour can be used again.
  const old = { ...stored, status, schedule: [at('04').replace('2030', '2029').replace('08:00', '15:00')] };
  await store.dispatch(open(old));
  // The way through JSON leaves what would be sent, without undefined fields, and `parse` throws
  // if that does not fit the schema.
  const request = planBookingRequestSchema.parse(JSON.parse(JSON.stringify(buildPlanRequest(store.getState()))));
  // The first Monday ahead is 4 March, and the month from there has five, up to 1 April.
  expect([request.startDate, request.schedule.length]).toEqual(['2030-03-04T15:00:00+07:00', 5]);
  // Opening keeps the very same stored plan, while renewing lets go of it.
  expect(planDraft.read(store.getState()).stored).toBe(open === openPlan ? old : null);
});

/**
 * No answer came back, so the plan may have been booked or not.
 */
const NO_ANSWER = failed({ code: 'NETWORK_REQUEST_FAILED' });
const booked = { ...stored, status: 'ACTIVE' };

// Each row has the answers by operation, the screens in the order they are opened, and words from
// the dialog. Where two lists follow each other, the plan is missing from the first and found in
// the next. A found plan that is `ACTIVE` leads on to the payment page, one that is still `NEW`
// only to the activity tab.
it.each<[string, typeof backend, string[], string | undefined]>([
  [
    'leads to the page for what a wallet has paid',
    { subscription: [answered({ data: {} })], 'get-subscriptions': [answered([booked])] },
    ['Tab_Activity', 'ZuPayPaymentSubscription'],
    undefined,
  ],
  [
    'finds one whose answer got lost',
    { subscription: [NO_ANSWER], 'get-subscriptions': [answered([]), answered([booked])] },
    ['Tab_Activity', 'ZuPayPaymentSubscription'],
    undefined,
  ],
  [
    'finds one that was begun in another way, and is not paid',
    { subscription: [NO_ANSWER], 'get-subscriptions': [answered([]), answered([stored])] },
    ['Tab_Activity'],
    'not paid yet',
  ],
  [
    'says that nothing has arrived, and stays',
    { subscription: [NO_ANSWER], 'get-subscriptions': [answered([])] },
    [],
    'didn’t reach us',
  ],
  [
    'says why it was refused, and stays',
    { subscription: [failed({ code: 'NUMBER_TASK_NOT_ENOUGH' })], 'get-subscriptions': [answered([])] },
    [],
    'at least 4 visits',
  ],
])('buying a plan %s', async (_, answers, screens, words) => {
  const store = await draft();
  await store.dispatch(renewPlan(stored));
  // A plan can't be paid in cash, so another method is needed before it is bought.
  store.dispatch({ type: 'postTask/setPaymentMethod', payload: { value: 'CREDIT' } });
  // With the price at hand, the one `subscription` request counted below is the booking itself.
  store.dispatch(setPrice({ finalCost: 300, cost: 300 } as never));
  backend = answers;
  void store.dispatch(bookPlan());
  await new Promise((done) => setTimeout(done, 20));
  expect(go.mock.calls.map(([name]) => name)).toEqual(screens);
  // A lost answer leads to a look at the list of plans and not to a second booking, which could
  // buy the plan twice.
  expect(sent.filter((name) => name === 'subscription')).toHaveLength(1);
  expect(readDialog().join(' ')).toContain(words ?? '');
  // Leaving the last step is no longer reported as turning back.
  expect(dataTracking.read(store.getState()).isBookedTask).toBe(true);
  // What was bought can't be bought once more.
  expect(buildPlanRequest(store.getState()) === null).toBe(screens.length > 0);
});

it('a promo code that was used up before the plan is paid goes, and the price without it is seen first', async () => {
  const store = await draft();
  await store.dispatch(openPlan({ ...stored, promotion: { code: 'HELLO10' } }));
  store.dispatch(setPrice({ finalCost: 270, cost: 300 } as never));
  // The plan in the list is as it was opened, so paying goes on to `repay-subscription`, where the
  // code is refused. `subscription` then gives the price without it, 300 instead of 270.
  backend = {
    'get-subscriptions': [answered([stored])],
    'repay-subscription': [failed({ code: 'PROMOTION_CODE_INVALID' })],
    subscription: [answered({ finalCost: 300, cost: 300 })],
  };
  void store.dispatch(repayPlan());
  await new Promise((done) => setTimeout(done, 20));
  expect(readDialog()[0]).toContain('promo code can’t be used');
  expect([store.getState().postTask.promotion, currentPrice(store.getState())?.finalCost]).toEqual([null, 300]);
});

it.each<[string, Partial<SubscriptionPackage>]>([
  ['visits', { schedule: [...stored.schedule, '2030-04-01T08:00:00+07:00'] }],
  ['price', { costDetail: { cost: 700, finalCost: 700 } }],
])('a plan that has other %s since it was opened is not paid', async (_, change) => {
  const store = await draft();
  const opened = { ...stored, costDetail: { cost: 300, finalCost: 300 } };
  await store.dispatch(openPlan(opened));
  store.dispatch(setPrice({ finalCost: 300, cost: 300 } as never));
  // The plan is read again before it is paid. A fifth visit, or 700 where the customer has seen
  // 300, is enough to stop.
  backend = { 'get-subscriptions': [answered([{ ...opened, ...change }])] };
  void store.dispatch(repayPlan());
  await new Promise((done) => setTimeout(done, 20));
  expect(sent).not.toContain('repay-subscription');
  expect(go.mock.calls.map(([name]) => name)).toEqual(['Tab_Activity']);
  expect(readDialog()[0]).toContain('Subscription changed');
});

it('a plan that is paid later is paid as it was begun', async () => {
  const store = await draft();
  // `subscriptionId` is the `_id` of `stored`, which ties this payment to the plan that is opened
  // next.
  store.dispatch(rememberPayment({ type: 'SUBSCRIPTION', subscriptionId: 'plan', method: 'MOMO' }));
  await store.dispatch(openPlan(stored));
  expect(store.getState().postTask.paymentMethod.value).toBe('MOMO');
});

it('the fee for pets is read as it is paid: at each visit', async () => {
  const store = await draft();
  await store.dispatch(openPlan({ ...stored, addons: [{ name: 'PET', cost: 30_000 }] }));
  // The fee is shown as 30,000 times four visits, not as a sum of 120,000. The pattern leaves room
  // for the currency.
  expect(petFact(store.getState())?.value).toMatch(/^Cat\n\+30,000.* × 4$/);
});

it('a refused change keeps what the customer has chosen', async () => {
  const store = await draft();
  await store.dispatch(openPlan(stored));
  store.dispatch(setDuration(4));
  store.dispatch(setPrice({ finalCost: 300, cost: 300 } as never));
  // `backend` has no entry for `new-subscription`, so the request fails. That is the refusal this
  // test is about.
  void store.dispatch(changePlan());
  await new Promise((done) => setTimeout(done, 20));
  expect(sent).toContain('new-subscription');
  expect(describeChange(store.getState())?.newDuration).toBe(4);
  expect(go).not.toHaveBeenCalled();
});
