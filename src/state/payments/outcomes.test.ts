import { getComboVoucherDetail, getListComboVoucherTransactionHistoriesAPI } from '@/api/comboVouchers';
import { getOutstandingPaymentDebt } from '@/api/debts';
import { getTaskWithTaskId } from '@/api/tasks';
import { getFinancialTransaction } from '@/api/wallet';
import { type ApiResult, failed } from '@/lib/backend/http';
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { saveUserInfoToGlobal } from '@/lib/globals';
import * as navigation from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { translate } from '@/lib/translations';
import { createStore } from '@/state/store';
import type { PaymentFlow } from './gateways';
import { askForOutcomes, expectOutcome, hearFromProvider, hearOf, hearOfSome } from './outcomes';

jest.mock('@/api/comboVouchers');
jest.mock('@/api/debts');
jest.mock('@/api/tasks');
jest.mock('@/api/wallet');

const ok = <Data>(data: Data): ApiResult<Data> => ({ status: 'success', isSuccess: true, data });
const { dispatch } = createStore();
const closed = jest.spyOn(navigation, 'closeScreens').mockReturnValue();
const shown = jest.spyOn(navigation, 'currentScreen');
const go = jest.spyOn(navigation, 'go').mockReturnValue();

let customers = 0;
beforeEach(async () => {
  await leaveDialogs();
  jest.clearAllMocks();
  saveUserInfoToGlobal({ userId: `mai ${(customers += 1)}` });
  jest.mocked(getFinancialTransaction).mockResolvedValue(ok([]));
  shown.mockReturnValue(undefined);
});

/** What the customer reads after this, if anything. */
async function told(work: Promise<unknown>): Promise<string | undefined> {
  await Promise.race([work, new Promise((done) => setTimeout(done, 20))]);
  const [text] = readDialog();
  await leaveDialogs();
  return text;
}
const [PAID, REFUSED] = [translate('PREPAYMENT.PAYMENT_SUCCESS'), translate('PREPAYMENT.PAYMENT_FAILED')];
const TOPPED_UP = translate('TOP_UP_PAYMENT_SUCCESS');

it('of a task, each try is told once; what is late says nothing, and paid wins over refused', async () => {
  const task: PaymentFlow = { type: 'POST_TASK', taskId: 't1' };
  const stands = (status: 'NEW' | 'ERROR') =>
    jest.mocked(getTaskWithTaskId).mockResolvedValue(ok({ payment: { method: 'MOMO', status } } as Task));
  const hear = (isPaid: boolean) => told(dispatch(hearOf(task, isPaid)));

  expectOutcome(task);
  expect([await hear(false), await hear(false)]).toEqual([REFUSED, undefined]);

  // The page of the next try is open when the first one is reported once more.
  expectOutcome(task);
  shown.mockReturnValue({ name: 'PaymentConfirmedAppToApp', params: task });
  stands('NEW');
  expect([await hear(false), closed.mock.calls.length]).toEqual([undefined, 0]);
  stands('ERROR');
  expect([await hear(false), closed.mock.calls.length]).toEqual([REFUSED, 1]);

  expect([await hear(true), await hear(false), await hear(true)]).toEqual([PAID, undefined, undefined]);
});

it('of a top-up, the page and the message tell it once; money that nobody waits for speaks for itself', async () => {
  const topUp: PaymentFlow = { type: 'TOPUP', amount: 300 };
  expectOutcome(topUp);
  expect(await told(dispatch(hearFromProvider(topUp, true)))).toBe(TOPPED_UP);
  const hear = (amount: number) => dispatch(hearOfSome('TOPUP', true, amount));
  expect([await hear(300), await hear(300), await hear(500)]).toEqual([true, false, false]);
  expect(readDialog()).toEqual([]);
});

it('leaves the payment of an amount due behind, and only when that very amount is gone', async () => {
  expectOutcome({ type: 'RECHARGE', debtId: 'd1' });
  shown.mockReturnValue({ name: 'PayWithQRCode', params: {} });
  const debts = (...ids: string[]) =>
    jest.mocked(getOutstandingPaymentDebt).mockResolvedValue(ok(ids.map((_id) => ({ _id })) as never));
  debts('d1', 'd2');
  expect(await dispatch(hearOfSome('RECHARGE', true))).toBe(false);
  debts('d2');
  expect(await told(dispatch(hearOfSome('RECHARGE', true)))).toBe(translate('OUTSTANDING_VTC_PAYMENT_SUCCESS'));
  expect(closed).toHaveBeenCalledTimes(1);
});

describe('of vouchers, which can be bought again,', () => {
  const flow: PaymentFlow = { type: 'COMBO_VOUCHER', comboVoucherId: 'c1', amount: 99 };
  const title = { en: 'Clean home pack' };
  /** The history, the latest first, and then the payments of other packs. */
  const stand = (...states: ('WAITING' | 'PAID' | 'FAILED')[]) => {
    const own = states.map((status, index) => ({ _id: `p${states.length - index}`, status, title }));
    const list = [...own, { _id: 'other', status: 'PAID', title: { en: 'Every month' } }];
    const dated = list.map((one, index) => ({ ...one, createdAt: new Date(1e12 - index * 1e6).toISOString() }));
    jest.mocked(getListComboVoucherTransactionHistoriesAPI).mockResolvedValue(ok(dated as never));
  };
  const begin = async (...states: Parameters<typeof stand>) => {
    stand(...states);
    expectOutcome(flow);
    await new Promise(process.nextTick);
  };
  const opened = async (thunk: Parameters<typeof dispatch>[0]) => {
    go.mockClear();
    await dispatch(thunk);
    return go.mock.calls.map(([name]) => name);
  };
  const [YES, NO] = ['ComboVoucherPaymentSuccess', 'ComboVoucherPaymentFailed'];
  beforeEach(() => jest.mocked(getComboVoucherDetail).mockResolvedValue(ok({ title } as never)));

  it('each purchase is told; what is said once more of the first is not taken for the second', async () => {
    await begin();
    expect(await opened(hearOf(flow, true))).toEqual([YES]);
    await begin('PAID');
    stand('WAITING', 'PAID');
    expect(await opened(hearOf(flow, true))).toEqual([]);
    stand('FAILED', 'PAID');
    expect(await opened(hearOf(flow, false))).toEqual([NO]);
    await begin('FAILED', 'PAID');
    stand('PAID', 'FAILED', 'PAID');
    expect(await opened(hearOf(flow, true))).toEqual([YES]);
  });

  it('an outcome that nobody heard is asked for', async () => {
    await begin('PAID');
    stand('WAITING', 'PAID');
    expect(await opened(askForOutcomes())).toEqual([]);
    stand('PAID', 'PAID');
    expect(await opened(askForOutcomes())).toEqual([YES]);
    expect(await opened(askForOutcomes())).toEqual([]);
  });

  it('a message is believed where there is no history to ask', async () => {
    await begin();
    expect(await opened(hearOf(flow, true))).toEqual([YES]);
    jest.mocked(getListComboVoucherTransactionHistoriesAPI).mockResolvedValue({ isSuccess: false } as never);
    expectOutcome(flow);
    expect(await opened(hearOf(flow, false))).toEqual([NO]);
  });
});

it('asks for what was paid while the line was down', async () => {
  const movement = (_id: string, amount: number) => ({
    _id,
    amount,
    type: 'D',
    source: { name: 'TOP_UP_CREDIT_MOMO' },
  });
  const history = (...list: object[]) => jest.mocked(getFinancialTransaction).mockResolvedValue(ok(list as never));
  // The line may be down as the payment begins: then nobody knows whether one like it is the new one.
  jest.mocked(getFinancialTransaction).mockResolvedValue(failed(null));
  expectOutcome({ type: 'TOPUP', amount: 200 });
  history(movement('earlier', 200));
  expect(await told(dispatch(askForOutcomes()))).toBeUndefined();

  history(movement('before', 300));
  expectOutcome({ type: 'TOPUP', amount: 300 });
  expect(await told(dispatch(askForOutcomes()))).toBeUndefined();
  history(movement('new', 300), movement('before', 300));
  expect(await told(dispatch(askForOutcomes()))).toBe(TOPPED_UP);
  expect(await told(dispatch(askForOutcomes()))).toBeUndefined();

  // Given up with one provider and paid with the next, the same amount is there once; paid with both, twice.
  expectOutcome({ type: 'TOPUP', amount: 300 });
  expectOutcome({ type: 'TOPUP', amount: 300 });
  await new Promise(process.nextTick);
  history(movement('second', 300), movement('new', 300), movement('before', 300));
  expect(await told(dispatch(askForOutcomes()))).toBe(TOPPED_UP);
  expect(await told(dispatch(askForOutcomes()))).toBeUndefined();
  history(movement('third', 300), movement('second', 300), movement('new', 300), movement('before', 300));
  expect(await told(dispatch(askForOutcomes()))).toBe(TOPPED_UP);
});
