/*
 * Checks which quick actions are offered to whom and where a chosen one leads. Navigation is
 * watched through a mocked `go`, while the globals and the store are real and carry over from test
 * to test.
 */
import { getLastPostedTaskCleaning } from '@/api/tasks';
import { saveUserInfoToGlobal } from '@/lib/globals';
import { go } from '@/lib/navigation';
import type { Settings } from '@/lib/records/foundation.ts';
import { setSetting } from '@/state/app/app';
import { store } from '@/state/store';
import { followQuickAction, quickActionsFor } from './quickActions';

jest.mock('@/api/tasks', () => ({ ...jest.requireActual('@/api/tasks'), getLastPostedTaskCleaning: jest.fn() }));
jest.mock('@/lib/navigation', () => ({
  ...jest.requireActual('@/lib/navigation'),
  go: jest.fn(),
}));

test.each([
  ['a guest', false, ['SignUp', 'ExploreVindaro', 'ReferralFriends']],
  ['a customer', true, ['Cleaning', 'ExploreVindaro', 'ReferralFriends']],
])('%s is offered what is for them', (_who, isCustomer, ids) => {
  expect(quickActionsFor(isCustomer, 'en').map(({ id }) => id)).toEqual(ids);
});

test('a sign-up that was pinned before leads a customer no further than home', async () => {
  // The signed-in state is read from this global when the action is followed, not when it was
  // offered.
  saveUserInfoToGlobal({ userId: 'mai' });
  await followQuickAction('SignUp');
  expect(go).not.toHaveBeenCalled();
  saveUserInfoToGlobal({ userId: null });
  await followQuickAction('SignUp');
  expect(go).toHaveBeenCalledWith('SignUp');
});

test('whoever has never booked a cleaning begins one, as soon as the services are known', async () => {
  // No last task means nothing to repeat, so the way leads through the list of services.
  jest.mocked(getLastPostedTaskCleaning).mockResolvedValue({ status: 'success', isSuccess: true, data: null });
  jest.mocked(go).mockClear();
  // Every object inherits this name, but it is no row of its own, so nothing opens.
  await followQuickAction('toString');
  // Not awaited yet, as it stays pending until services are in the store.
  const following = followQuickAction('Cleaning');
  await Promise.resolve();
  expect(go).not.toHaveBeenCalled();
  // This change of the store wakes the waiting action.
  store.dispatch(setSetting({ services: [{ _id: 'c', name: 'CLEANING' }] } as unknown as Settings));
  await following;
  expect(go).toHaveBeenCalledWith('PostTaskStep1', {
    serviceId: 'c',
    serviceName: 'CLEANING',
    entryPoint: 'QuickAction',
  });
});
