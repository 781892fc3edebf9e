/*
 * Checks which reasons a customer may give for cancelling, when another tasker can be sought, and
 * what is said once the backend has answered. The first tests call plain functions with a fixed
 * time. The others dispatch `cancelBookedTask` on the shared store with the API mocked, read the
 * dialog, and answer it where they need the thunk to finish.
 */
import { activeTaskScheduleByTaskId } from '@/api/schedules';
import { cancelTask, cancelTaskSubscription, getTaskUpComming } from '@/api/tasks';
import { getUser } from '@/api/user';
import { getFinancialAccountAPI } from '@/api/wallet';
import { answered, failed } from '@/lib/backend/http';
import { answerDialog, leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import type { Task } from '@/lib/records/task.ts';
import { sleep } from '@/lib/tools/textHelpers';
import { translate } from '@/lib/translations';
import { store } from '@/state/store';
import { cancelBookedTask, cancelReasons, canFindAnother } from './cancelTask';
import { cleaningsBeside } from './task';

jest.mock('@/api/schedules');
jest.mock('@/api/tasks');
jest.mock('@/api/user');
jest.mock('@/api/wallet');

/**
 * The written offset keeps this the same moment in whatever time zone the tests run.
 */
const START = Date.parse('2027-03-12T14:00:00+07:00');
const MINUTE = 60_000;
const task = (more: Partial<Task> = {}) =>
  ({
    _id: 't1',
    status: 'CONFIRMED',
    date: new Date(START).toISOString(),
    isoCode: 'VN',
    service: { _id: 's1', name: 'CLEANING' },
    ...more,
  }) as Task;

/**
 * Expected in four of the five cases below, in this order, since `toEqual` compares order too. An
 * unpaid task offers none of them.
 */
const ALWAYS = ['ASKER_BUSY', 'POSTED_WRONG_DATE', 'ASKER_DONT_NEED_ANYMORE'];
const CALLED_OFF = 'TASKER_NOT_COME_WITH_ANNOUCEMENT';

// Minutes count from the start, negative ones before it. The limit is inclusive: at -1
// TASKER_NOT_COME is absent, at 0 it is there. A team does not get it even at 5.
test.each<[what: string, task: Partial<Task>, minutes: number, reasons: string[]]>([
  ['nobody has accepted', { status: 'POSTED' }, -60, [...ALWAYS, 'NO_TASKER_ACCEPT']],
  ['somebody is to come', {}, -1, [...ALWAYS, CALLED_OFF]],
  ['the work should have begun', {}, 0, [...ALWAYS, 'TASKER_NOT_COME', CALLED_OFF]],
  ['a team is to come', { acceptedTasker: [{ isLeader: true }] as Task['acceptedTasker'] }, 5, ALWAYS],
  ['it is not paid', { isPrepayTask: true, payment: { method: 'MOMO', status: 'ERROR' } }, 5, ['PAYMENT_FAILED']],
])('reasons when %s', (_what, given, minutes, reasons) => {
  expect(cancelReasons(task(given), START + minutes * MINUTE)).toEqual(reasons);
});

test('another tasker can be found when there are more than two hours left', () => {
  // Here minutes count back from the start: 121 is 11:59 for work at 14:00, while exactly 120 is
  // already too late.
  const at = (minutes: number, given = {}) => canFindAnother(task(given), CALLED_OFF, START - minutes * MINUTE);
  expect([at(121), at(120), at(121, { subscriptionId: 'plan' })]).toEqual([true, false, false]);
  // Five hours are plenty of time, so it is the reason that rules this out.
  expect(canFindAnother(task(), 'ASKER_BUSY', START - 300 * MINUTE)).toBe(false);
});

test('the cleanings of a move that still come are told', () => {
  const [comes, gone, over] = [task(), task({ status: 'CANCELED' }), task({ status: 'DONE' })];
  const relatedTasks = { oldHomeMovingSubTasks: [gone, comes], newHomeMovingSubTasks: [over] };
  expect(cleaningsBeside(task({ relatedTasks }))).toEqual([comes]);
  expect(cleaningsBeside(task())).toEqual([]);
});

describe('cancelling', () => {
  beforeEach(() => {
    // Forgets calls but keeps answers; the call counts and the `not.toHaveBeenCalled` below rely
    // on it.
    jest.clearAllMocks();
    // Some tests end with the outcome still unanswered, and the next one reads the first dialog.
    void leaveDialogs();
    saveUserInfoToGlobal({ userId: 'mai' });
    jest.mocked(getTaskUpComming).mockResolvedValue(answered([]));
    jest.mocked(getUser).mockResolvedValue(failed(null));
    // Even when the new balance cannot be loaded, the outcome must still be told.
    jest.mocked(getFinancialAccountAPI).mockResolvedValue(failed(null));
  });

  /** Comes to its end when the customer has read the outcome. */
  const cancel = async (given: Partial<Task> = {}) => {
    const end = store.dispatch(cancelBookedTask({ task: task(given), reason: 'ASKER_BUSY' }));
    // Lets the mocked answers come through, so that the dialog is up before a test reads it.
    await sleep(0);
    // Wrapped in an object because an async function waits for a promise it returns: `await
    // cancel()` would then hang until a dialog is answered that the test has yet to read.
    return { end };
  };

  it('tells fee and refund, and asks for the new balance', async () => {
    jest.mocked(cancelTask).mockResolvedValue(answered({ cancelFee: 20_000, refund: 220_000, refundIn: 'zuPay' }));
    const { end } = await cancel();
    // The `s` flag lets the dots run across line breaks in the text.
    expect(readDialog()[0]).toMatch(/fee: \*\*20,000.*Refund: \*\*220,000.*zuPay/s);
    expect(getFinancialAccountAPI).toHaveBeenCalledTimes(1);
    await answerDialog('Got it');
    expect(await end).toBe(true);
  });

  it('says that a fee for what is not paid yet has left the wallet, in the money of the booking', async () => {
    jest.mocked(cancelTask).mockResolvedValue(answered({ cancelFee: 20_000, refund: 0 }));
    // Differs from the task's 'VN' on purpose: the ₫ expected below must come from the booking,
    // not from the country set here.
    setCountryCodeToGlobal('TH');
    const { end } = await cancel({ payment: { method: 'CASH' } });
    expect(readDialog()[0]).toMatch(/taken from zuPay: 20,000.₫$/);
    await answerDialog('Got it');
    await end;
  });

  it.each([
    ['CAN_NOT_CANCEL_MORE_TASK', 'CAN_NOT_CANCEL_MORE_TASK', 'Back', false],
    ['BOOKING_DONE_ALREADY', 'ASKER_TASK_CARD_CANCEL_TASK_ERROR_DONE', 'Got it', true],
  ] as const)('says why it was refused (%s), and whether the task is over anyway', async (code, text, way, isOver) => {
    jest.mocked(cancelTask).mockResolvedValueOnce(failed({ code }));
    const { end } = await cancel();
    expect(readDialog()[0]).toBe(translate(text));
    await answerDialog(way);
    // True means that the task is over, not that this request ended it: a booking already done
    // gives true although it was refused.
    expect(await end).toBe(isOver);
  });

  it('asks whether the weekly schedule is to pause, and then tells the outcome', async () => {
    jest.mocked(cancelTask).mockResolvedValue(answered({ isAskingCancelSchedule: true, cancelFee: 0 }));
    jest.mocked(activeTaskScheduleByTaskId).mockResolvedValue(answered(undefined));
    await cancel({ scheduleId: 'weekly' });
    expect(readDialog()[0]).toContain('pause the weekly schedule too?');
    // The question arises from the answer to `cancelTask`, so the booking is already canceled;
    // this choice concerns the schedule alone.
    await answerDialog('Pause the schedule');
    expect(activeTaskScheduleByTaskId).toHaveBeenCalledWith({ taskId: 't1', isActive: false });
    expect(readDialog()[0]).toContain('Your booking is canceled.');
  });

  it('ends a visit of a subscription by the way of subscriptions', async () => {
    jest.mocked(cancelTaskSubscription).mockResolvedValue(answered({ refund: 208_000 }));
    const payment = { method: 'MOMO', status: 'paid' } as const;
    await cancel({ subscriptionId: 'plan', payment, costDetail: { cost: 240_000, finalCost: 228_000 } });
    expect(cancelTaskSubscription).toHaveBeenCalledWith('t1', 'ASKER_BUSY');
    // The answer names no fee, so it is worked out from the final cost: 228,000 - 208,000 =
    // 20,000. Taking `cost` instead would give 32,000.
    expect(readDialog()[0]).toMatch(/fee: \*\*20,000.*Refund: \*\*208,000.*zuPay/s);
    expect(cancelTask).not.toHaveBeenCalled();
  });
});
