/*
 * Checks what becomes of two changes when the backend's answer gets lost: the choice of a tasker
 * and the switch to the better tier. `fetchAPI` is a mock that looks at the last segment of the
 * path and takes its answer from `answers`, which each test fills before it dispatches. The thunks
 * and dialogs above it run as they are, so the tests read the dialog's texts and the order of
 * requests.
 */
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import { answerDialog, leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import type { Task, Tasker } from '@/lib/records/task.ts';
import { translate } from '@/lib/translations';
import { putServices } from '@/state/booking/testing';
import { store } from '@/state/store';
import { chooseTaskerOf, updatePremiumTask } from './taskChanges';

jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const LOST = failed({ code: 'NETWORK_REQUEST_FAILED' });
const [hoa, vy] = ['hoa', 'vy'].map((taskerId) => ({ taskerId })) as [Tasker, Tasker];
const task = {
  _id: 't1',
  status: 'WAITING_ASKER_CONFIRMATION',
  date: '2030-03-04T07:00:00Z',
  service: { _id: 's1', name: 'CLEANING' },
  acceptedTasker: [hoa, vy],
  costDetail: { finalCost: 240_000 },
  originCurrency: { code: 'VND', sign: '₫' },
} as Task;

/**
 * Keyed by the last path segment. A segment that isn't listed gets a success with an empty object.
 */
let answers: Record<string, ApiResult>;
const asked = () => jest.mocked(fetchAPI).mock.calls.map(([path = '']) => path.split('/').at(-1));
// `mockReset` also drops the recorded calls, so `asked()` starts from nothing in each test.
beforeEach(() => {
  setCountryCodeToGlobal('VN');
  void leaveDialogs();
  jest
    .mocked(fetchAPI)
    .mockReset()
    .mockImplementation(
      async (path = '') => (answers[path.split('/').at(-1) ?? ''] ?? answered({})) as ApiResult<never>,
    );
});

// A confirmed booking is not enough: in the last row it is vy who has it, so the choice of hoa
// counts as failed.
it.each<[what: string, after: Partial<Task>, isChosen: boolean]>([
  ['has been chosen all the same', { status: 'CONFIRMED', acceptedTasker: [hoa] }, true],
  ['has not been chosen', {}, false],
  ['has lost the job to another one', { status: 'CONFIRMED', acceptedTasker: [vy] }, false],
])('a tasker whose choice got no answer %s', async (_, after, isChosen) => {
  // The six seconds pass on a fake clock. `end` can't be awaited before the dialogs are left,
  // since a refusal waits for its dialog.
  jest.useFakeTimers();
  answers = { 'choose-tasker': LOST, 'get-task-detail': answered({ ...task, ...after }) };
  const end = store.dispatch(chooseTaskerOf(task, hoa));
  await jest.advanceTimersByTimeAsync(6000);
  jest.useRealTimers();
  expect(readDialog()).toEqual(isChosen ? [] : [translate('ERROR.NOT_ARRIVED'), '[Got it]']);
  await leaveDialogs();
  expect(await end).toBe(isChosen);
});

it('names the price of the better tier before anything is changed, and the change though its answer was lost', async () => {
  await putServices({ CLEANING: { order: { describeJob: () => ({}), price: 'home-cleaning', booking: null } } });
  saveUserInfoToGlobal({ userId: 'mai' });
  answers = {
    'home-cleaning': answered({ finalCost: 300_000 }),
    'change-to-premium-service': LOST,
    'get-task-detail': answered({ ...task, isPremium: true }),
  };
  const end = store.dispatch(updatePremiumTask(task));
  // The thunk now stands at its question, so awaiting `end` here would never return.
  await jest.requireActual('@/lib/tools/textHelpers').sleep(20);
  expect(readDialog()).toEqual([
    'Switch to Premium',
    'Your booking will then cost 300,000 ₫ instead of 240,000 ₫.',
    '[Back]',
    '[Switch to Premium]',
  ]);
  // Only the price has been asked for: the change itself waits for the yes.
  expect(asked()).toEqual(['home-cleaning']);
  await answerDialog('Switch to Premium');
  await jest.requireActual('@/lib/tools/textHelpers').sleep(20);
  // It was changed, though no answer came, and the wallet has paid the difference.
  expect(asked().slice(1)).toEqual(['change-to-premium-service', 'get-task-detail', 'get-financial-account']);
  expect(readDialog()[0]).toBe(translate('UPDATE_SUCCESS'));
  await leaveDialogs();
  await end;
});
