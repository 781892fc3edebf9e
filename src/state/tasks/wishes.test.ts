/*
 * Checks that a wish repeated after something else has happened goes out under a new idempotency
 * key. In each row `first` runs, with its answer lost, then `between`, then `first` again, while
 * the mock gathers the keys of the requests to `path`. `task` is shared: the mock writes changes
 * into it, and the later steps start from what it has become.
 */
import { book } from '@/api/booking';
import { prepaymentAPI } from '@/api/prepayment';
import { type ApiResult, failed, fetchAPI } from '@/lib/backend/http';
import { leaveDialogs } from '@/lib/dialogs/testing';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { BookingRequest } from '@/lib/records/booking.ts';
import type { Task } from '@/lib/records/task.ts';
import { putServices } from '@/state/booking/testing';
import { optionOf } from '@/state/payments/payment';
import { store } from '@/state/store';
import { cancelBookedTask } from './cancelTask';
import { changeTimes } from './changeTimes';
import { repayTask } from './repay';
import { changeTaskNote } from './taskChanges';
import { timesOf } from './taskTimes';

jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));
jest.mock('@/lib/backend/ipAddress', () => ({ getIPAddress: async () => '203.0.113.7' }));

const LOST = failed({ code: 'NETWORK_REQUEST_FAILED' });
let task: Task;
beforeAll(() => putServices({ CLEANING: { change: { path: 'update-home-cleaning' } } }));
/**
 * These helpers return functions because the table is built before the test has assigned `task`;
 * they read it when they are called.
 */
const longer = (duration: number) => () => store.dispatch(changeTimes(task, { ...timesOf(task), duration }));
const note = (text: string) => () => store.dispatch(changeTaskNote(task, text));
const pay = () => prepaymentAPI({ taskId: task._id });
const bookIt = () => book('home-cleaning', { date: 'tomorrow' } as unknown as BookingRequest);

// The backend answers a key that it knows with its first answer, and does nothing.
it.each<[what: string, path: string, first: () => Promise<unknown>, between: () => Promise<unknown>]>([
  ['a length that was changed back meanwhile', 'update-home-cleaning', longer(4), longer(2)],
  ['a note that was changed back meanwhile', 'update-task-note', note('Ring twice'), note('Knock')],
  [
    'a payment whose method has changed',
    'prepayment-task-vn-by-task-id',
    pay,
    () => store.dispatch(repayTask(task, optionOf({ method: 'VIET_QR' }), 0, { reload() {}, cancel() {} })),
  ],
  [
    'a booking like one that was canceled',
    'home-cleaning',
    bookIt,
    () => store.dispatch(cancelBookedTask({ task, reason: 'ASKER_BUSY' })),
  ],
])('%s is wanted anew, though its first answer was lost', async (_what, path, first, between) => {
  setCountryCodeToGlobal('VN');
  task = {
    _id: 't1',
    status: 'POSTED',
    date: new Date(Date.now() + 86_400_000).toISOString(),
    duration: 2,
    service: { _id: 's1', name: 'CLEANING' },
    isPrepayTask: true,
    payment: { method: 'MOMO', status: 'NEW' },
  } as Task;
  const keys: unknown[] = [];
  jest
    .mocked(fetchAPI)
    .mockImplementation(async (asked = '', params, _method, headers = {}): Promise<ApiResult<never>> => {
      // Written before the answer is chosen, so a request whose answer gets lost has still taken
      // effect. The length thus goes from 2 to 4, back to 2, and to 4 again; otherwise changing it
      // to 2 would be no change at all.
      if (params?.newTaskNote) task = { ...task, taskNote: String(params.newTaskNote) };
      if (params?.newDuration) task = { ...task, duration: Number(params.newDuration) };
      const data = asked.endsWith('get-task-detail')
        ? task
        : { isPrepayment: true, isPaid: false, cancelFee: 0, payment: {} };
      // `push` returns the new length, which is 1 for the first request to `path` alone: its key
      // is kept and its answer lost. Later ones are kept and answered.
      if (asked.split('/').at(-1) === path && keys.push(headers['Idempotency-Key']) === 1) return LOST as never;
      return { status: 'success', isSuccess: true, data } as never;
    });
  // Dialogs may open at any point and hold the promise up, so they are closed again and again
  // until it settles.
  const end = async (what: Promise<unknown>) => {
    let isOver = false;
    void what.finally(() => {
      isOver = true;
    });
    while (!isOver) {
      await leaveDialogs();
      await jest.requireActual('@/lib/tools/textHelpers').sleep(5);
    }
  };
  await end(first());
  await end(between());
  await end(first());
  // A repeated key makes the set smaller than the list. So does a missing header, as `undefined`
  // twice counts once.
  expect(new Set(keys).size).toBe(keys.length);
  // With a single key the check above would hold without proving anything.
  expect(keys.length).toBeGreaterThan(1);
});
