/*
 * Covers three rules about booked tasks: when a refusal is explained by the status that the task
 * has by now, which payment states still allow paying, and when goods count as paid. Only the
 * first asks the backend, which is mocked.
 */
import { getTaskWithTaskId } from '@/api/tasks';
import { answered, failed } from '@/lib/backend/http';
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import type { Task } from '@/lib/records/task.ts';
import { areGoodsPaid, isToPay, tellRefusal } from './task';

jest.mock('@/api/tasks');

// The last two rows share a status, so the code decides as well.
it.each([
  ['CANCELED', 'POST_TASK_TIME_INVALID', 'This booking is already canceled.'],
  ['DONE', 'CanNotCancelTask', 'This booking is already done.'],
  ['CONFIRMED', 'TASKER_HAS_ACCEPTED', 'A tasker has accepted in the meantime, so your booking stays as it is.'],
  ['CONFIRMED', 'POST_TASK_TIME_INVALID', undefined],
] as const)('a booking that is %s by now says so where that explains the refusal: %s', async (status, code, words) => {
  jest.mocked(getTaskWithTaskId).mockResolvedValue(answered({ _id: 't1', status } as Task));
  const { error } = failed({ code });
  const other = jest.fn(async () => {});
  // Kept as a promise, to be awaited once the dialog is closed.
  const end = tellRefusal('t1', error, other);
  await new Promise((done) => setTimeout(done, 20));
  expect(readDialog()[0]).toBe(words);
  await leaveDialogs();
  // True means the refusal was explained, and the fallback must stay unused.
  expect([await end, other.mock.calls.length]).toEqual(words ? [true, 0] : [false, 1]);
});

it.each([
  ['NEW', true],
  ['ERROR', true],
  // Nobody says how it stands, only that it is to be paid before the work.
  [undefined, true],
  ['CHARGING', false],
  ['paid', false],
] as const)('a booking whose payment is %s can be paid: %p', (status, canPay) =>
  expect(isToPay({ isPrepayTask: true, payment: { method: 'MOMO', status } })).toBe(canPay),
);

// With CREDIT a missing deposit gives undefined, not false as a deposit of 0 does.
it.each([
  ['CREDIT', 0, false],
  ['CREDIT', 600, true],
  ['CREDIT', undefined, undefined],
  ['TRUE_MONEY', undefined, false],
] as const)('the goods of a booking by %s with a deposit of %p are paid: %p', (method, depositMoney, isPaid) =>
  expect(areGoodsPaid({ payment: { method }, costDetail: { finalCost: 60, depositMoney } })).toBe(isPaid),
);
