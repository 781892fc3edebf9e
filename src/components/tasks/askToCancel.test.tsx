/*
 * Runs the cancelling through the store and the dialogs, with the calls to the backend mocked.
 * Each test answers the dialogs in turn and sleeps briefly, so that pending promises can settle.
 * One holds the fee back to see that no question appears before it; the other changes the fee
 * between two readings.
 */
import { cancelTask, checkCancelFee } from '@/api/tasks';
import { type ApiResult, answered, failed } from '@/lib/backend/http';
import { getDialogs } from '@/lib/dialogs/dialogs';
import { answerDialog, leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import type { Task } from '@/lib/records/task.ts';
import { sleep } from '@/lib/tools/textHelpers';
import { store } from '@/state/store';
import { askToCancel } from './askToCancel';

jest.mock('@/api/tasks');
// The flow imports this module before it asks about the fee, so it has to load; what it draws
// doesn't matter here.
jest.mock('../text/RenderedHtml', () => ({ RenderedHtml: () => null }));

const task = { _id: 't1', status: 'POSTED', date: '2030-03-04T07:00:00Z', service: { _id: 's1' } } as Task;
type Fee = ApiResult<{ cancelPolicy: string }>;

it.each<[string, Fee, string]>([
  ['and is there', { status: 'success', isSuccess: true, data: { cancelPolicy: '<p>20,000</p>' } }, '[Cancel booking]'],
  ['and cannot be had', failed({ code: 'NETWORK_REQUEST_FAILED' }), '[Got it]'],
])('nobody can cancel while the fee is on its way %s', async (_, fee, button) => {
  let arrive = (_fee: Fee) => {};
  // The executor runs at once, so `arrive` is already the resolver when the flow asks, and the fee
  // stays pending until the test calls it.
  jest.mocked(checkCancelFee).mockReturnValue(new Promise((resolve) => (arrive = resolve)));
  const end = store.dispatch(askToCancel(task));
  await answerDialog('Continue');
  getDialogs().at(-1)?.answer({ name: 'ASKER_BUSY' });
  await sleep(20);
  expect(readDialog()).toEqual([]);
  arrive(fee);
  await sleep(20);
  expect(readDialog().at(-1)).toBe(button);
  await leaveDialogs();
  expect(await end).toBe(false);
});

it('says the fee anew where a tasker has accepted while the customer was reading', async () => {
  const fees = ['free', '20,000', '20,000'];
  jest.mocked(checkCancelFee).mockImplementation(async () => answered({ cancelPolicy: fees.shift() ?? '' }));
  jest.mocked(cancelTask).mockResolvedValue(failed({ code: 'CanNotCancelTask' }));
  const end = store.dispatch(askToCancel(task));
  await answerDialog('Continue');
  getDialogs().at(-1)?.answer({ name: 'ASKER_BUSY' });
  await sleep(20);
  await answerDialog('Cancel booking');
  await sleep(20);
  // The first yes led to a second fetch: 20,000 differs from the free that was read, so the
  // question comes again and nothing is cancelled yet.
  expect(cancelTask).not.toHaveBeenCalled();
  await answerDialog('Cancel booking');
  await sleep(20);
  expect(cancelTask).toHaveBeenCalledTimes(1);
  await leaveDialogs();
  await end;
});
