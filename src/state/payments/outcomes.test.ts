/*
 * Plays payments through from their beginning to what the customer reads, with backend calls,
 * intents and navigation replaced by mocks. The backend is a handful of variables that the mocks
 * read at each call, so a test changes a list and then sends news or asks for outcomes. Payments
 * live in a new store for each test, and `page` stands for the screen on top. A payment has to
 * begin before the backend changes in its favour, because top-ups and vouchers are told apart by
 * what was already in the history at that moment.
 */
import { getComboVoucherDetail, getListComboVoucherTransactionHistoriesAPI } from '@/api/comboVouchers';
import { getOutstandingPaymentDebt } from '@/api/debts';
import { getTaskSubscription } from '@/api/subscriptions';
import { getTaskUpComming, getTaskWithTaskId } from '@/api/tasks';
import { getFinancialTransaction } from '@/api/wallet';
import { type ApiResult, failed } from '@/lib/backend/http';
import { endIntents } from '@/lib/backend/intents';
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { saveUserInfoToGlobal } from '@/lib/globals';
import * as navigation from '@/lib/navigation';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { createStore } from '@/state/store';
import type { PaymentFlow } from './gateways';
import { askForOutcomes, beginPayment, hearOf, payOn, settlePayment } from './outcomes';
import { startPayment } from './startPayment';

// Jest lifts these calls above the imports, so outcomes.ts and startPayment get the mocked
// functions too. Their answers are set in beforeEach.
jest.mock('@/api/comboVouchers');
jest.mock('@/api/debts');
jest.mock('@/api/subscriptions');
jest.mock('@/api/tasks');
jest.mock('@/api/wallet');
jest.mock('@/lib/backend/intents');

const ok = <Data>(data: Data): ApiResult<Data> => ({ status: 'success', isSuccess: true, data });

/** What the customer looks at: the page on which the last payment is paid, until it closes. */
let page: { key: string; name: string; params?: object } | undefined;
const HOME = { key: 'home', name: 'Tab_Home' };
// With no payment page open the customer is on the home tab, whose key beginPayment keeps as the
// place the payment started from. An outcome heard there is told in full, not in passing.
jest.spyOn(navigation, 'currentScreen').mockImplementation(() => page ?? HOME);
// The predicate decides, as on a real stack of pages: a page that carries another paymentId stays.
// Tests rely on this to see that one payment's outcome doesn't close the page of another.
jest.spyOn(navigation, 'closeThose').mockImplementation((isOver) => {
  if (page && isOver(page)) page = undefined;
});
const go = jest.spyOn(navigation, 'go').mockReturnValue();

/** How things stand at the backend. */
const tasks: Record<string, 'NEW' | 'ERROR' | 'paid'> = {};
let topUps: { _id: string; amount: number; type: string; source: { name: string } }[];
let plans: { _id: string; status: string }[];
let debts: { _id: string }[];
let vouchers: { _id: string; status: string; title: { en: string }; createdAt: string }[];

let store: ReturnType<typeof createStore>;
beforeEach(async () => {
  // A dialog that a former test left open would otherwise be read as the answer to the next news.
  await leaveDialogs();
  jest.clearAllMocks();
  page = undefined;
  // New lists for each test, but `tasks` keeps its entries, so a test that writes to it takes a
  // booking id of its own, such as t3.
  [topUps, plans, debts, vouchers] = [[], [], [], []];
  store = createStore();
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai', userToken: 't', token: 't' } });
  saveUserInfoToGlobal({ userId: 'mai' });
  jest.mocked(getTaskUpComming).mockResolvedValue(ok([]));
  jest.mocked(getTaskWithTaskId).mockImplementation(async (id) => {
    // A booking without an entry in `tasks` has no payment status, which counts as open: neither
    // paid nor refused.
    return ok({ _id: id, service: { text: { en: 'Home cleaning' } }, payment: { status: tasks[id] } } as never);
  });
  // The list is looked up when the call is made. A fixed resolved value would keep the array of
  // the setup, since tests replace these lists rather than add to them.
  jest.mocked(getFinancialTransaction).mockImplementation(async () => ok(topUps as never));
  jest.mocked(getTaskSubscription).mockImplementation(async () => ok(plans as never));
  jest.mocked(getOutstandingPaymentDebt).mockImplementation(async () => ok(debts as never));
  jest.mocked(getListComboVoucherTransactionHistoriesAPI).mockImplementation(async () => ok(vouchers as never));
  // The pack's title is its id, so that history entries titled c1 belong to the pack c1.
  jest.mocked(getComboVoucherDetail).mockImplementation(async (id) => ok({ title: { en: id } } as never));
});

/** Begins on the home tab, and goes to the provider's page. */
async function begin(flow: PaymentFlow): Promise<PaymentFlow> {
  // Home has to be on top while the payment begins. Otherwise the page of the previous payment
  // would be remembered as the place this one came from.
  page = undefined;
  const params = store.dispatch(beginPayment(flow));
  page = { key: `${params.paymentId}`, name: 'PaymentConfirmedAppToApp', params };
  // Lets the list of what has already ended reach the payment as `before`. A top-up added sooner
  // could be taken for an old one and never be matched.
  await new Promise(process.nextTick);
  return params;
}

/** What the customer reads after this, if anything. */
async function told(work: Promise<unknown>): Promise<string> {
  // Telling waits for the customer to answer the dialog, which nobody does here, so the race ends
  // after 20 ms and the open dialog is read. Leaving it then lets the work finish.
  await Promise.race([work, new Promise((done) => setTimeout(done, 20))]);
  const text = readDialog().join(' ');
  await leaveDialogs();
  return text;
}
const hear = (news: PaymentFlow, isPaid: boolean) => told(store.dispatch(hearOf(news, isPaid)));

const arrive = (amount: number, method?: string) => {
  const name = method ? `TOP_UP_CREDIT_${method}` : 'TOP_UP_CREDIT';
  // The newest goes first, as in the backend's history, and ids count up from 0 as the list grows.
  // Without a method the entry fits a payment by any method, if the amount is right.
  topUps = [{ _id: `${topUps.length}`, amount, type: 'D', source: { name } }, ...topUps];
};

// Each row has a payment that is left, the one being paid after it, a message about the first, and
// what makes the backend show the first as paid. The messages differ in how much they say:
// bookings, vouchers and plans are named, a top-up is known only by its 300,000, and an amount due
// by nothing at all, so there the backend has to decide.
describe.each<[string, PaymentFlow, PaymentFlow, PaymentFlow, () => void]>([
  [
    'bookings',
    { type: 'POST_TASK', taskId: 't1', amount: 300_000 },
    { type: 'POST_TASK', taskId: 't2', amount: 500_000 },
    { type: 'POST_TASK', taskId: 't1' },
    () => {},
  ],
  [
    'top-ups',
    { type: 'TOPUP', amount: 300_000, method: 'MOMO' },
    { type: 'TOPUP', amount: 500_000, method: 'ZALO_PAY' },
    { type: 'TOPUP', amount: 300_000 },
    () => arrive(300_000, 'MOMO'),
  ],
  [
    'vouchers',
    { type: 'COMBO_VOUCHER', comboVoucherId: 'c1', amount: 300_000 },
    { type: 'COMBO_VOUCHER', comboVoucherId: 'c2', amount: 500_000 },
    { type: 'COMBO_VOUCHER', comboVoucherId: 'c1' },
    () => {},
  ],
  [
    'plans',
    { type: 'SUBSCRIPTION', subscriptionId: 's1', amount: 300_000 },
    { type: 'SUBSCRIPTION', subscriptionId: 's2', amount: 500_000 },
    { type: 'SUBSCRIPTION', subscriptionId: 's1' },
    () => {},
  ],
  [
    'amounts due',
    { type: 'RECHARGE', debtId: 'd1', amount: 300_000 },
    { type: 'RECHARGE', debtId: 'd2', amount: 500_000 },
    { type: 'RECHARGE' },
    () => {
      debts = [{ _id: 'd2' }];
    },
  ],
])('of two %s, one left and the other one being paid,', (_kind, first, second, news, pay) => {
  it('what is told of the first leaves the second alone, and is told once', async () => {
    debts = [{ _id: 'd1' }, { _id: 'd2' }];
    await begin(first);
    const { paymentId } = await begin(second);
    const refused = await hear(news, false);
    expect(refused).toMatch(
      news.type === 'RECHARGE' ? /didn’t go through.*Wait for its result/ : /300,000.*didn’t go through/,
    );
    expect(refused).not.toMatch(/try again|cancel/i);
    // A refusal that fits two debts settles neither of them, so only the other kinds have an
    // outcome on record that keeps the repeat silent.
    if (news.type !== 'RECHARGE') expect(await hear(news, false)).toBe('');

    pay();
    expect(await hear(news, true)).toMatch(/300,000.*has arrived/);
    expect(await hear(news, true)).toBe('');
    // The second payment's page is still open and nothing has led the customer away from it.
    expect(page?.key).toBe(paymentId);
    expect(go).not.toHaveBeenCalled();

    // The empty function takes the place of the dialog: the outcome is recorded without a word,
    // and a later message about it has nothing left to tell.
    await store.dispatch(settlePayment(paymentId, true, () => {}));
    expect(await hear({ ...second, method: undefined }, true)).toBe('');
  });
});

it('of two top-ups of the same amount, the history says which one has arrived; else none is closed or paid again', async () => {
  await begin({ type: 'TOPUP', amount: 300_000, method: 'MOMO' });
  const { paymentId } = await begin({ type: 'TOPUP', amount: 300_000, method: 'ZALO_PAY' });
  const news: PaymentFlow = { type: 'TOPUP', amount: 300_000 };
  expect(await hear(news, false)).toMatch(/300,000.*Wait for its result before you pay again/);
  // Two failures, because the history is asked once for each of the two open payments. With no
  // answer for either, the arrival is told without settling one.
  jest.mocked(getFinancialTransaction).mockResolvedValueOnce(failed(null)).mockResolvedValueOnce(failed(null));
  expect(await hear(news, true)).toMatch(/300,000.*has arrived/);
  // Only the MOMO payment fits this entry. It is settled in passing, and the ZALO_PAY page stays
  // open until its own top-up is in the history.
  arrive(300_000, 'MOMO');
  expect(await hear(news, true)).toMatch(/300,000.*has arrived/);
  expect(page?.key).toBe(paymentId);
  arrive(300_000, 'ZALO_PAY');
  expect(await hear(news, true)).toMatch(/money is in your zuPay wallet/);
  expect(page).toBeUndefined();
});

describe('a top-up whose payment method the history does not name', () => {
  const start = async (method: PaymentFlow['method']) => {
    const { paymentId } = await begin({ type: 'TOPUP', amount: 300_000, method });
    return () => told(store.dispatch(askForOutcomes(paymentId)));
  };
  const ARRIVED = expect.stringContaining('money is in your zuPay wallet');

  it.each(['PROMPT_PAY', 'VIRTUAL_ACCOUNT', 'CARD'] as const)('is found after a payment by %s', async (method) => {
    // Already there when the payment begins, so its id is in `before` and it can't be the result,
    // although the amount fits.
    arrive(300_000);
    const check = await start(method);
    arrive(500_000);
    expect(await check()).toBe('');
    arrive(300_000);
    expect([await check(), await check()]).toEqual([ARRIVED, '']);
  });

  it('is the result of one payment only', async () => {
    const checkFirst = await start('PROMPT_PAY');
    const checkSecond = await start('TRUE_MONEY');
    arrive(300_000);
    expect(await checkSecond()).toEqual(ARRIVED);
    expect(await checkFirst()).toBe('');
    // The TRUE_MONEY payment now accounts for the entry that names it, as a named method is
    // preferred. That frees the unnamed one for PROMPT_PAY, which had been unpaid a moment ago.
    arrive(300_000, 'TRUE_MONEY');
    expect(await checkFirst()).toEqual(ARRIVED);
  });

  it('is found when an earlier one is only reported after the payment began', async () => {
    const checkFirst = await start('PROMPT_PAY');
    arrive(300_000);
    const checkSecond = await start('PROMPT_PAY');
    expect(await checkFirst()).toMatch(/300,000.*has arrived/);
    expect(await checkSecond()).toBe('');
    // The history is now 1, 0, and both fit the first payment. It takes the earliest, 0, which
    // leaves 1 for the second; taking the latest would leave the second unpaid.
    arrive(300_000);
    expect(await checkSecond()).toEqual(ARRIVED);
  });
});

it('of a booking, what is late about an earlier try says nothing, and paid wins over refused', async () => {
  const task: PaymentFlow = { type: 'POST_TASK', taskId: 't3' };
  await begin(task);
  expect([await hear(task, false), await hear(task, false)]).toEqual([
    expect.stringMatching(/Cancel booking.*Pay now/),
    '',
  ]);

  const { paymentId } = await begin(task);
  // The refusal belongs to the earlier try: the backend has this one as open, so nothing is said
  // and its page stays.
  tasks.t3 = 'NEW';
  expect([await hear(task, false), page?.key]).toEqual(['', paymentId]);
  tasks.t3 = 'ERROR';
  expect([await hear(task, false), page]).toEqual([expect.stringContaining('didn’t go through'), undefined]);
  // The backend still says ERROR, yet the paid message is told, since paid may replace refused.
  // Once a payment is paid, neither a refusal nor a repeat changes it.
  expect([await hear(task, true), await hear(task, false), await hear(task, true)]).toEqual([
    expect.stringContaining('Paid!'),
    '',
    '',
  ]);
});

it('what nobody has told is asked for, and the same can be wanted anew from then on', async () => {
  arrive(300_000, 'CARD');
  const { paymentId } = await begin({ type: 'TOPUP', amount: 300_000, method: 'CARD' });
  const ask = () => told(store.dispatch(askForOutcomes(paymentId)));
  expect(await ask()).toBe('');
  // Cards are named after the bank's partner.
  arrive(300_000, 'ADYEN');
  expect([await ask(), await ask()]).toEqual([expect.stringContaining('money is in your zuPay wallet'), '']);
  // A top-up has no subject, so its amount is what names the intent to end.
  expect(endIntents).toHaveBeenCalledWith('top-up-credit', 300_000);
  // A last tap on the page that is closing.
  store.dispatch(payOn({ type: 'TOPUP', paymentId }));
  // payOn reopens only a refused payment. This one stays paid, so the message is a mere repeat.
  expect(await hear({ type: 'TOPUP', amount: 300_000 }, true)).toBe('');
});

it.each<PaymentFlow>([
  { type: 'POST_TASK', taskId: 'abroad', amount: 300_000 },
  { type: 'TOPUP', amount: 300_000, method: 'MOMO' },
  { type: 'RECHARGE', debtId: 'd1', amount: 300_000 },
])('%j is told in its own money once the app is in another country', async (flow) => {
  const settings = { currency: { code: 'THB', sign: '฿' } };
  const task = { _id: 'abroad', isoCode: 'VN', service: { text: { en: 'Home cleaning' } } };
  jest.mocked(getTaskWithTaskId).mockResolvedValue(ok(task as never));
  const paid = { ...flow, payment: { method: 'MOMO' }, amount: 300_000, currency: '₫' } as const;
  await store.dispatch(startPayment(async () => ok({ url: 'https://vindaro.example' }), paid));
  // The country changes after the payment began. The amount must still be written with the ₫ kept
  // with the payment, or with the currency of the booking's own country.
  store.dispatch({ type: 'app/setSetting', payload: settings });
  page = { key: 'other', name: 'ChooseAddress' };
  expect(await hear(flow, false)).toMatch(/300,000\s₫ didn’t go through/);
});

it.each([
  ['CREDIT', null, 'paid'],
  ['CARD', {}, 'charging'],
  ['MOMO', { payUrl: 'https://vindaro.example' }, 'opened'],
  ['MOMO', { isPaid: true }, 'paid'],
] as const)('a payment by %s goes on by what was agreed to, where its answer says no more than %j', async (...row) => {
  const [method, answer, state] = row;
  const paid = { type: 'COMBO_VOUCHER', comboVoucherId: 'c1', payment: { method }, amount: 99, currency: '₫' } as const;
  const start = await store.dispatch(startPayment(async () => ok(answer), paid));
  // None of the answers carries method, amount or currency, so these can only come from what was
  // passed in.
  expect(start).toMatchObject({ state, data: { payment: { method }, amount: 99, currency: '₫' } });
});

describe.each<PaymentFlow>([
  { type: 'TOPUP' },
  { type: 'COMBO_VOUCHER', comboVoucherId: 'c1' },
  { type: 'RECHARGE', debtId: 'd1' },
])('an account number for %j', (flow) => {
  let requests = 0;
  const transfer = async (bank = 'bca', amount = 500_000) => {
    const send = async () => {
      requests += 1;
      return ok({ virtualAccountNumber: `number ${requests}`, expiryTimer: 3_600_000 });
    };
    const paid = { ...flow, payment: { method: 'VIRTUAL_ACCOUNT', bank }, amount, currency: 'Rp' } as const;
    await store.dispatch(startPayment(send, paid));
    const [name, params] = go.mock.lastCall as unknown as [string, { virtualAccountNumber?: string }];
    return [name, params.virtualAccountNumber];
  };
  beforeEach(() => {
    requests = 0;
    // The debt has to be outstanding, because one that is missing from the list counts as paid.
    debts = [{ _id: 'd1' }];
  });
  // Under fake timers the 20 ms in `told` would not pass by themselves in later tests.
  afterEach(() => jest.useRealTimers());

  it('is shown again as long as it is valid', async () => {
    const first = ['BankTransferInfo', 'number 1'];
    expect([await transfer(), await transfer()]).toEqual([first, first]);
    expect(requests).toBe(1);
    // One millisecond past the validity of 3,600,000. What promises and ticks run on stays real,
    // so that awaiting still works.
    jest.useFakeTimers({ now: Date.now() + 3_600_001, doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
    expect(await transfer()).toEqual(['BankTransferInfo', 'number 2']);
  });

  it('is only valid for its bank and amount', async () => {
    await transfer();
    expect(await transfer('mandiri')).toEqual(['BankTransferInfo', 'number 2']);
    // Each call differs from the one before in a single point, first the bank and then the amount,
    // and each gets a new number.
    expect(await transfer('mandiri', 600_000)).toEqual(['BankTransferInfo', 'number 3']);
  });
});

it.each([
  ['arrives', ok({})],
  ['is lost', failed({ code: 'NETWORK_REQUEST_FAILED' })],
])('an outcome that is told before the answer %s is the last word', async (_how, answer) => {
  // The outcome is heard while the request is still running, so the payment must be on record
  // before `send` is called.
  const send = async () => {
    arrive(300_000, 'ADYEN');
    expect(await hear({ type: 'TOPUP', amount: 300_000 }, true)).toContain('The money is in your zuPay wallet');
    return answer;
  };
  const paid = { type: 'TOPUP', payment: { method: 'CARD' }, amount: 300_000, currency: '₫' } as const;
  await store.dispatch(startPayment(send, paid));
  // Nothing new is done here: this only reads whether the late answer or the failure has opened a
  // dialog.
  expect(await told(Promise.resolve())).toBe('');
});

it('money that nobody has paid in here, or only a message about a paid debt, speaks for itself', async () => {
  debts = [{ _id: 'd1' }];
  await begin({ type: 'RECHARGE', debtId: 'd1' });
  const isMeant = (news: PaymentFlow) => store.dispatch(hearOf(news, true));
  // The debt is still outstanding, so the first message can't be about it, and no top-up of 7 was
  // begun. False tells the caller to show the message itself.
  expect([await isMeant({ type: 'RECHARGE' }), await isMeant({ type: 'TOPUP', amount: 7 })]).toEqual([false, false]);
});

describe('of vouchers, which can be bought again,', () => {
  const flow: PaymentFlow = { type: 'COMBO_VOUCHER', comboVoucherId: 'c1', amount: 99 };
  /** The history, the latest first, and then the payments of other packs. */
  const stand = (...states: ('WAITING' | 'PAID' | 'FAILED')[]) => {
    // Ids count from the oldest, so a purchase keeps its id when a newer one is put in front: PAID
    // alone is p1, and WAITING, PAID are p2 and p1.
    const own = states.map((status, index) => ({ _id: `p${states.length - index}`, status, title: { en: 'c1' } }));
    const list = [...own, { _id: 'other', status: 'PAID', title: { en: 'Every month' } }];
    vouchers = list.map((one, index) => ({ ...one, createdAt: new Date(1e12 - index * 1e6).toISOString() }));
  };
  const buy = (...states: Parameters<typeof stand>) => {
    // The history has to stand before the payment begins, as what has ended in it by then is left
    // out later.
    stand(...states);
    return begin(flow);
  };
  const opened = async (isPaid: boolean) => {
    go.mockClear();
    await hear(flow, isPaid);
    return go.mock.calls.map(([name]) => name);
  };
  const [YES, NO] = ['ComboVoucherPaymentSuccess', 'ComboVoucherPaymentFailed'];

  it('each purchase is told; what is said once more of the first is not taken for the second', async () => {
    await buy();
    expect(await opened(true)).toEqual([YES]);
    await buy('PAID');
    // p1 was there before this purchase, which leaves p2, still waiting. The message about PAID is
    // therefore taken as one about the first and opens nothing.
    stand('WAITING', 'PAID');
    expect(await opened(true)).toEqual([]);
    stand('FAILED', 'PAID');
    expect(await opened(false)).toEqual([NO]);
    await buy('FAILED', 'PAID');
    // Only p3 is new to the third purchase, so neither the old refusal nor the old success
    // decides.
    stand('PAID', 'FAILED', 'PAID');
    expect(await opened(true)).toEqual([YES]);
  });

  it('a message is believed where there is no history to ask', async () => {
    // Without a history no payment gets a `before`, and asking gives no answer. A paid message
    // that names the pack is then enough, for the second purchase as well.
    jest.mocked(getListComboVoucherTransactionHistoriesAPI).mockResolvedValue(failed(null));
    await begin(flow);
    expect(await opened(true)).toEqual([YES]);
    await begin(flow);
    expect(await opened(true)).toEqual([YES]);
  });
});
