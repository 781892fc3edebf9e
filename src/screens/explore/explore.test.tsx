/*
 * Runs the explore screens against the real store and navigation, with the backend's calls and
 * socket replaced and the clock faked. A test opens the screen through one helper that signs a
 * customer in, fills the settings and navigates, then presses by test ID and waits for everything
 * to settle. Results are read from the screen, the dialogs, the current route and the bodies sent
 * to the backend. The store is shared by the tests, so the helper sets the values they depend on
 * again each time.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { answered, failed, fetchAPI } from '@/lib/backend/http';
import { SERVICES } from '@/lib/constants/services.ts';
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { currentScreen, go, goBack } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { Settings } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { app, setSetting } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { registerServices } from '@/state/booking/services';
import { store } from '@/state/store';
import Explore from './Explore';
import FavoriteServices from './FavoriteServices';
import type { ExploreParams } from './feature';
import { sortByKind } from './kinds';

// Only the request function is replaced. The helpers that build good and failed answers stay real,
// so the code under test gets answers of the true shape.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));
jest.mock('@/lib/backend/socket', () => ({ openBackendSocket: jest.fn(() => ({ close() {} })) }));

/**
 * The ID is the name in lower case, which is why pressing CLEANING is later expected to send the
 * service ID "cleaning".
 */
const offer = (name: string) => ({ _id: name.toLowerCase(), name, text: { en: name }, icon: '' }) as Service;
/**
 * FLYING stands for a service that the app has no entry for. Saving seven favourites without
 * LAUNDRY and still having one to refuse needs at least eight others in this list.
 */
const services = [...Object.values(SERVICES).slice(0, 9), 'FLYING'].map(offer);

/**
 * Advancing the clock inside act lets timers, promises and the renders that they cause finish
 * before the next check.
 */
const wait = () => act(async () => void (await jest.advanceTimersByTimeAsync(1000)));
const press = async (testID: string) => {
  await fireEvent.press(screen.getByTestId(testID));
  await wait();
};
/**
 * The bodies of the requests whose path ends this way, in the order sent. Other requests are
 * skipped, so a test need not know what else the screens ask for.
 */
const calls = (path: string) =>
  jest.mocked(fetchAPI).mock.calls.flatMap(([called, body]) => (called?.endsWith(path) ? [body] : []));

/**
 * The favourites include GONE, which is not among the offered services, so each test also runs
 * with a stale name in the settings.
 */
async function open(user: Partial<User> = {}, params?: ExploreParams) {
  saveUserInfoToGlobal({ userId: 'lan' });
  setCountryCodeToGlobal('ID');
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'lan' } });
  store.dispatch(app.actions.updateUser({ _id: 'lan', ...user } as User));
  store.dispatch(setSetting({ services, favouriteServices: ['LAUNDRY', 'GONE'] } as unknown as Settings));
  await renderScreens({ Home: () => null, ExploreVindaro: Explore, FavoriteServices, PostTaskStep1: () => null });
  await act(async () => go('ExploreVindaro', params));
  await wait();
}

// The reset also drops answers queued with "once" and calls recorded by the test before. After it,
// any request that a test does not prepare is answered with null.
beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(fetchAPI).mockReset().mockResolvedValue(answered(null));
});
afterEach(() => jest.useRealTimers());

it('sorts services by what they are for, and keeps those that it has never heard of', () => {
  const known = [
    ['CLEANING', 'cleaning'],
    ['DEEP_CLEANING', 'cleaning'],
    ['IRONING', 'everyday'],
  ] as const;
  // The loaders reject because sorting needs only the name and kind of an entry and loads nothing.
  registerServices(known.map(([name, kind]) => ({ name, kind, way: [], load: () => Promise.reject() })));
  // IRONING is given before CLEANING, yet its group comes second: the groups follow the fixed
  // order of kinds, while the services within a group keep the order given. FLYING has no entry
  // and falls to the last group.
  const kinds = sortByKind([offer('FLYING'), offer('IRONING'), offer('CLEANING'), offer('DEEP_CLEANING')]);
  expect(kinds.map((kind) => kind.services.map(({ name }) => name))).toEqual([
    ['CLEANING', 'DEEP_CLEANING'],
    ['IRONING'],
    ['FLYING'],
  ]);
});

it('holds eight favorites, and keeps the choice until it is saved', async () => {
  await open();
  await press('btnEditFavorites');
  // Cutting six characters takes "minus-" off the test ID and leaves the service's name, in the
  // order shown.
  const shelf = () => screen.getAllByTestId(/^minus-/).map(({ props }) => props.testID.slice(6));
  // GONE is missing from the shelf because it is no longer offered.
  expect(shelf()).toEqual(['LAUNDRY']);
  // The answer to the start's question for the settings may come only now.
  await act(async () => store.dispatch(setSetting(structuredClone(store.getState().app.settings))));
  // The settings were replaced by an equal copy, and the edit must survive that: LAUNDRY is still
  // on the shelf, so it is not offered below as well.
  expect(screen.queryByTestId('postTaskServiceLAUNDRY')).toBeNull();

  const others = services.map(({ name }) => name).filter((name) => name !== 'LAUNDRY');
  // LAUNDRY and these seven make eight, which fills the shelf. The next one pressed must be
  // refused with a toast that names the limit.
  for (const name of others.slice(0, 7)) await press(`postTaskService${name}`);
  expect(shelf()).toEqual(['LAUNDRY', ...others.slice(0, 7)]);
  await press(`postTaskService${others[7]}`);
  expect(screen.getByTestId('toast')).toHaveTextContent(/8/);
  expect(shelf()).toHaveLength(8);
  await press('minus-LAUNDRY');

  // Only the next request fails. The dialog must come up and the seven chosen must remain, so that
  // saving can be tried again.
  jest.mocked(fetchAPI).mockResolvedValueOnce(failed({ code: 'ERROR' }));
  await press('btnSaveFavorites');
  expect(readDialog()).toBeTruthy();
  await act(leaveDialogs);
  await wait();
  expect(shelf()).toEqual(others.slice(0, 7));

  // Leaving with unsaved changes asks first, and after the dialog is left the choice is still
  // there.
  await act(async () => goBack());
  expect(readDialog()).toBeTruthy();
  await act(leaveDialogs);
  await wait();
  expect(shelf()).toEqual(others.slice(0, 7));

  await press('btnSaveFavorites');
  // The failed attempt went to the same path, so the last call is the one to look at.
  expect(calls('indo/add-favourite-services').at(-1)).toEqual({ isoCode: 'ID', services: others.slice(0, 7) });
  expect(currentScreen()?.name).toBe('ExploreVindaro');
  expect(screen.getAllByTestId(/^favoriteService/)).toHaveLength(7);
});

it('books what is pressed, with the code that led here', async () => {
  await open({}, { promotionCode: 'TET' });
  // Queued after the screen has opened, so that a request made while it starts cannot use up this
  // answer.
  jest.mocked(fetchAPI).mockResolvedValueOnce(answered({ promotion: { code: 'TET' } }));
  await press('postTaskServiceCLEANING');
  expect(calls('check-post-task')).toMatchObject([{ promotion: { code: 'TET' }, serviceId: 'cleaning' }]);
  expect(currentScreen()).toMatchObject({ name: 'PostTaskStep1', params: { serviceId: 'cleaning' } });
});

it.each([
  ['nothing that nobody has chosen', undefined],
  ['the one that the code asks for', 'MOMO'],
] as const)('books with a code, and as the way to pay takes over %s', async (_which, method) => {
  await open({}, { promotionCode: 'TET', paymentMethod: method });
  jest.mocked(fetchAPI).mockResolvedValueOnce(answered({ promotion: { code: 'TET' } }));
  await press('postTaskServiceCLEANING');
  // Without a method the whole payment field is expected to be undefined, not an object with an
  // empty method.
  expect(calls('check-post-task')[0]?.payment).toEqual(method && { method });
  expect(currentScreen()?.params).toMatchObject({ choices: method ? { paymentMethod: { value: method } } : {} });
});

// The dialog alone would not prove much: the test also checks that no booking request went out and
// that the screen stayed.
it('books nothing for a disabled account', async () => {
  await open({ status: 'DISABLED' }, { promotionCode: 'TET' });
  await press('postTaskServiceCLEANING');
  expect(readDialog()).toBeTruthy();
  expect(calls('check-post-task')).toEqual([]);
  expect(currentScreen()?.name).toBe('ExploreVindaro');
});
