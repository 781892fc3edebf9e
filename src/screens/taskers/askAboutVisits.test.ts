/*
 * Runs the thunk against a mocked task API and the app's store, answers its dialogs as a customer
 * would, and checks what was asked and cancelled. The dispatch is not awaited at first, because
 * its promise waits for those answers; the short sleeps give the next dialog time to appear.
 */
import { cancelTask, getTaskUpComming } from '@/api/tasks';
import { answered, failed } from '@/lib/backend/http';
import { answerDialog, leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import type { Task } from '@/lib/records/task.ts';
import { sleep } from '@/lib/tools/textHelpers';
import { store } from '@/state/store';
import { askAboutVisits } from './askAboutVisits';

jest.mock('@/api/tasks');

/**
 * One word serves as task id, tasker id and name, so a blocked id picks out both the visit and its
 * tasker.
 */
const coming = (_id: string, status = 'CONFIRMED') =>
  ({
    _id,
    status,
    date: '2036-03-04T07:00:00Z',
    service: { _id: 's1' },
    acceptedTasker: [{ _id, taskerId: _id, name: _id }],
  }) as unknown as Task;

it('asks who comes instead of somebody who is blocked', async () => {
  jest.mocked(getTaskUpComming).mockResolvedValue(answered([coming('Minh'), coming('An'), coming('Tu', 'POSTED')]));
  jest.mocked(cancelTask).mockResolvedValue(failed({ code: 'CanNotCancelTask' }));
  const end = store.dispatch(askAboutVisits(['An', 'Tu']));
  await sleep(20);
  expect(readDialog().join()).toContain('An is still coming on');
  await answerDialog('Find another');
  await sleep(20);
  await leaveDialogs();
  await end;
  // The third visit is skipped although its tasker is blocked: it is merely posted and has no
  // forceTasker.
  expect(jest.mocked(cancelTask).mock.calls).toEqual([['An', 'I blocked this tasker', true]]);
});

it('also asks where somebody who is blocked was asked alone, and has not answered', async () => {
  const asked = { ...coming('Ha', 'POSTED'), acceptedTasker: [], forceTasker: { _id: 'Ha', name: 'Ha' } };
  jest.mocked(getTaskUpComming).mockResolvedValue(answered([asked as unknown as Task]));
  const end = store.dispatch(askAboutVisits(['Ha']));
  await sleep(20);
  expect(readDialog().join()).toContain('Ha can still accept your booking on');
  await leaveDialogs();
  await end;
});
