/*
 * Checks what the customer sees when a failed payment is tried again, and how often a payment
 * request goes out. The backend calls are mocked, while the thunk runs in the real store.
 */
import { updatePaymentMethodAPI } from '@/api/prepayment';
import { getTaskWithTaskId } from '@/api/tasks';
import { answered, failed } from '@/lib/backend/http';
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import * as navigation from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { sleep } from '@/lib/tools/textHelpers';
import { translate } from '@/lib/translations';
import { optionOf, paymentOf } from '@/state/payments/payment';
import { store } from '@/state/store';
import { repayTask } from './repay';

jest.mock('@/api/prepayment');
jest.mock('@/api/tasks');
// The balance is reloaded on the side and not checked here, so a failure will do.
jest.mock('@/api/wallet', () => ({ getFinancialAccountAPI: async () => ({ isSuccess: false }) }));

const HOUR = 3_600_000;
/**
 * Keys in more replace whole entries: a payment given there loses the default method and status.
 */
const task = (more: object = {}) =>
  ({
    _id: 't1',
    service: { name: 'CLEANING' },
    date: new Date(Date.now() + 5 * HOUR).toISOString(),
    isPrepayTask: true,
    payment: { method: 'MOMO', status: 'ERROR' },
    costDetail: { finalCost: 200 },
    ...more,
  }) as Task;

const BOOKED = { isPrepayTask: false, payment: { method: 'CREDIT' } };
const CHARGING = { payment: { method: 'MOMO', status: 'CHARGING' } };

// The screen holds shown, the backend answers with now. In the laundry row the date is five hours
// ahead, yet the pickup an hour ago decides.
it.each<[what: string, shown: object, now: object, says: string, sent: number]>([
  [
    'begins too soon',
    { date: new Date(Date.now() + HOUR / 2).toISOString() },
    {},
    translate('POSTTASK_STEP2_ERROR_TIME', { t: 60 }),
    0,
  ],
  [
    'is a laundry whose pickup is over',
    { collectionDate: new Date(Date.now() - HOUR).toISOString() },
    {},
    translate('POSTTASK_STEP2_ERROR_TIME', { t: 60 }),
    0,
  ],
  ['was paid by a try whose answer was lost', {}, BOOKED, 'PostTaskSuccess', 0],
  ['is being charged', {}, CHARGING, translate('PAYMENT_OUTCOME_UNKNOWN'), 0],
  ['was made longer on another phone', {}, { costDetail: { finalCost: 400 } }, translate('REPAY.CHANGED'), 0],
  [
    'is a move with a cleaning that was made longer',
    { relatedTasks: { oldHomeMovingSubTasks: [task()] } },
    { relatedTasks: { oldHomeMovingSubTasks: [task({ costDetail: { finalCost: 400 } })] } },
    translate('REPAY.CHANGED'),
    0,
  ],
  ['gets no answer, and still waits for its payment', {}, {}, translate('PAYMENT_OUTCOME_UNKNOWN'), 1],
])('a task that %s', async (_what, shown, now, says, sent) => {
  // Calls counted for the row before would spoil sent.
  jest.clearAllMocks();
  await leaveDialogs();
  const opened = jest.fn();
  jest.spyOn(navigation, 'go').mockImplementation((name) => opened(name));
  jest.mocked(getTaskWithTaskId).mockResolvedValue(answered(task(now)));
  // Only the last row gets this far: its outcome is unknown, so the customer is told that instead
  // of a failure.
  jest.mocked(updatePaymentMethodAPI).mockResolvedValue(failed({ code: 'NETWORK_REQUEST_FAILED' }));
  // Not awaited, as the dialog has to be read while it is open.
  void store.dispatch(repayTask(task(shown), optionOf({ method: 'CREDIT' }), 200, { reload() {}, cancel() {} }));
  await sleep(0);
  // Screens and dialog share one list, so a row that brings up both fails.
  expect([...opened.mock.calls.flat(), ...readDialog().slice(0, 1)]).toEqual([says]);
  expect(updatePaymentMethodAPI).toHaveBeenCalledTimes(sent);
});

it('a card that a booking names is the one that pays', () => {
  const payment = { method: 'CARD', cardId: 'card' } as const;
  expect(paymentOf(optionOf(payment))).toEqual(payment);
});
