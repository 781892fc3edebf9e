/** @jest-environment ./scripts/test/networkEnvironment.js */
import { createHash } from 'node:crypto';
import { getUser } from '@/api/user';
import { getFinancialAccountAPI } from '@/api/wallet';
import { fetchAPI } from '@/lib/backend/http';
import { changeRemoteConfigSetting, getRemoteConfigSetting, knownConfig } from '@/lib/backend/secureConfig';
import { answerDialog, readDialog } from '@/lib/dialogs/testing';
import {
  getIsoCodeGlobal,
  getUserIdGlobal,
  onAudienceChange,
  saveUserInfoToGlobal,
  setCitiesGlobal,
  setCountryCodeToGlobal,
} from '@/lib/globals';
import * as navigation from '@/lib/navigation';
import { findTaskCity } from '@/lib/places/servedCities';
import type { Session } from '@/lib/records/account.ts';
import type { Service } from '@/lib/records/services.ts';
import { type Backend, startBackend } from '../../scripts/test/localBackend';
import { AppSelector, setIsoCode } from './app/app';
import { refreshSettings } from './app/remoteConfig';
import { getCallToken } from './app/voiceCalls';
import { setService } from './booking/booking';
import { getFinancialAccount } from './payments/wallet';
import { getSupportCity, getUserInfo, initDataApp, updateDataAfterSignIn } from './session/appData';
import { logout, logoutOnly, signIn } from './session/auth';
import { followAccount } from './session/changeCountry';
import { endLeftSession } from './session/leftSession';
import { store } from './store';

// Jest lifts this call above the imports, so the factory builds its keys inside itself. buildKey
// looks into the shared object at each call and therefore sees keys that are added later.
jest.mock('@/platform/keys', () => {
  const keys: Record<string, string> = { MODE: 'prod', VERSION_NAME: '1.0.0' };
  return { keys, buildKey: (name: string) => keys[name] ?? '' };
});
// logout() ends by restarting the app, which a test process can't go through.
jest.mock('@/platform/restart', () => ({ restartApp: jest.fn() }));

const { dispatch, getState } = store;
/**
 * A function, not a value: the country changes within tests and is read afresh at each call.
 */
const chosen = () => AppSelector.isoCode(getState());
/**
 * Passes the function itself, not its result, so that the country can be read again while a fetch
 * is under way.
 */
const refresh = (country = chosen) => refreshSettings(country, () => {});

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
  const { keys } = jest.requireMock<{ keys: Record<string, string> }>('@/platform/keys');
  // The address is known only once the backend runs. requireMock returns the same object that
  // buildKey reads, so writing to it here is enough.
  keys.REMOTE_CONFIG_URL = `${backend.address}/remote-config`;
});
afterAll(() => backend.stop());

// One store serves all the tests, so configuration and country are put back before each. The
// refresh comes last because it needs the country from the store and an emptied backend to ask.
beforeEach(async () => {
  await backend.control('reset');
  await changeRemoteConfigSetting(() => ({}));
  setCountryCodeToGlobal('VN');
  dispatch(setIsoCode('VN'));
  await refresh();
});

/**
 * Registers the customer, logs in with the SHA-256 hex of the password and signs the app in. The
 * username is the phone number with 84 in place of its leading 0. Saving to the globals is needed
 * too: getUserInfo gives up at once where they hold no user ID.
 */
async function logIn(): Promise<Session> {
  await backend.control('customers', { isoCode: 'VN', phone: '0987654321', password: 'Mai12345' });
  const password = createHash('sha256').update('Mai12345').digest('hex');
  const result = await fetchAPI<Session>('v5/user-asker-vn/login', {
    username: '84987654321',
    password,
    type: 'ASKER',
  });
  if (!result.isSuccess) throw new Error(JSON.stringify(result.error));
  await dispatch(signIn(result.data));
  saveUserInfoToGlobal(result.data);
  return result.data;
}

describe('the configuration', () => {
  it('brings the country’s addresses and keys', async () => {
    expect(await getRemoteConfigSetting()).toMatchObject({
      API_SERVER_URL: backend.address,
      ACCESS_KEY: 'local-access-vn',
    });
    // Looks at the request that the refresh in beforeEach made; this test sends none itself.
    const [call] = await backend.calls('get-asker-env');
    expect(call).toMatchObject({ path: 'v5/env-vn/get-asker-env', headers: { accesskey: 'local-env-vn' } });
  });

  it('keeps the session that began while it was fetched', async () => {
    // The delay holds the configuration back while the log-in stores its tokens, so the late
    // answer is written over a session that is already there.
    await backend.control('answers', { path: 'get-asker-env', delayMs: 500, merge: true });
    const run = refresh();
    const session = await logIn();
    await run;
    expect(await getRemoteConfigSetting()).toMatchObject({ token: session.token, refreshToken: session.refreshToken });
  });

  it('of a country that was left meanwhile changes nothing', async () => {
    // Matches the paths of Vietnam alone; the Thai answer comes without delay and overtakes this
    // one.
    await backend.control('answers', { path: 'env-vn', delayMs: 400, merge: true });
    const late = refresh();
    // Gives the first request time to leave for VN before the country changes.
    await new Promise((done) => setTimeout(done, 100));
    dispatch(setIsoCode('TH'));
    await refresh();
    // Without this wait the check would run before the late answer could do any harm.
    await late;
    expect((await getRemoteConfigSetting()).ACCESS_KEY).toBe('local-access-th');
  });

  it('that was tampered with leaves the last good one', async () => {
    // The refresh has to resolve here, not reject, and the address fetched in beforeEach has to
    // stay.
    await backend.control('answers', { path: 'get-asker-env', body: { data: 'bm90IG91cnM=' } });
    await refresh();
    expect((await getRemoteConfigSetting()).API_SERVER_URL).toBe(backend.address);
  });

  it('is given up after five answers without one', async () => {
    // Forgets the call made in beforeEach, so that the five counted below are all from this
    // refresh.
    await backend.control('reset');
    await backend.control('answers', { path: 'get-asker-env', status: 500, body: {}, times: 0 });
    await expect(refresh()).rejects.toThrow('after 5 retries');
    expect(await backend.calls('get-asker-env')).toHaveLength(5);
    expect((await getRemoteConfigSetting()).ACCESS_KEY).toBe('local-access-vn');
  });
});

it('finds the served cities, though the first answer is lost', async () => {
  // With cities already known, getSupportCity would end its retry instead of asking again.
  setCitiesGlobal([]);
  await backend.control('answers', { path: 'get-support-city', drop: true });
  await dispatch(getSupportCity());
  // While no cities are known, the name comes back unchanged.
  expect(findTaskCity('Thành phố Hồ Chí Minh')).toBe('Thành phố Hồ Chí Minh');
  // The retry is set up with 2000, as much as the default patience here, hence the longer wait.
  await waitUntil(() => findTaskCity('Thành phố Hồ Chí Minh') === 'Hồ Chí Minh', 5000);
});

describe('a signed-in customer', () => {
  it('is led back with settings and record loaded', async () => {
    const session = await logIn();
    const callback = jest.fn();
    const closeScreens = jest.spyOn(navigation, 'closeScreens');
    // SIGN_UP_PASSWORD is among the origins that lead back: the callback is handed on and the
    // sign-in screens are closed, where another origin would begin anew.
    await dispatch(updateDataAfterSignIn({ ...session, callback, from: 'SIGN_UP_PASSWORD', locale: 'en' }));
    expect(getState().app).toMatchObject({
      user: { _id: session.userId },
      isLoading: false,
      isLoadingGetSetting: false,
    });
    expect(getState().app.settings).not.toBeNull();
    expect(closeScreens.mock.lastCall).toEqual(expect.arrayContaining(['SignUp', 'VerifyPhoneNumber']));
    // getUserInfo doesn't wait for its callback, so this may come after the thunk has resolved.
    await waitUntil(() => callback.mock.calls.length > 0);
  });

  it('stays in the country chosen here', async () => {
    const session = await logIn();
    // The account claims TH while the app is in VN, which makes alignCustomer send the country
    // chosen here.
    await backend.control('answers', { path: 'get-user', merge: true, body: { isoCode: 'TH' } });
    const callbackSignIn = jest.fn();
    await dispatch(initDataApp({ locale: 'en', callbackSignIn }));
    await waitUntil(() => callbackSignIn.mock.calls.length > 0);
    expect([chosen(), getIsoCodeGlobal(), getState().app.user?.isoCode]).toEqual(['VN', 'VN', 'VN']);
    expect((await backend.calls('update-user-country'))[0]?.body).toEqual({ isoCode: 'VN' });
    // Some backends answer with the money of the country that the account is in.
    await waitUntil(async () => {
      // The empty path matches every call. The balance is asked for once before the move and again
      // after it: in get-financial-account, update-user-country, get-financial-account the last
      // index 2 is above 1.
      const paths = (await backend.calls('')).map(({ path }) => path.split('/').at(-1));
      return paths.lastIndexOf('get-financial-account') > paths.indexOf('update-user-country');
    });
    // The answer's new session is the one that goes on.
    expect((await getRemoteConfigSetting()).token).not.toBe(session.token);
    expect((await getUser()).isSuccess).toBe(true);
  });

  // Columns: the name, the dialog button to press, and the country expected in the end. Without a
  // button no booking was begun and no question comes.
  it.each([
    ['brings the app to the account’s country', undefined, 'VN'],
    ['can finish the booking that was begun here', 'Finish booking', 'TH'],
    ['can leave that booking for the account’s country', 'Change country', 'VN'],
  ])('%s', async (_what, answer, isoCode) => {
    const session = await logIn();
    setCountryCodeToGlobal('TH');
    dispatch(setIsoCode('TH'));
    if (answer)
      dispatch({ type: 'leftBooking/setBooking', payload: { serviceName: 'CLEANING', steps: [], slices: {} } });
    // Not awaited yet: with a booking begun, it stays pending until the dialog below is answered.
    const moving = dispatch(followAccount(session.isoCode));
    if (answer) await answerDialog(answer);
    // The thunk resolves to true when the app moved to the account's country, so finishing the
    // booking gives false and TH.
    expect([await moving, chosen()]).toEqual([isoCode === 'VN', isoCode]);
    expect(await backend.calls('update-user-country')).toEqual([]);
  });

  it('does not come back with an answer after the log-out', async () => {
    await logIn();
    await backend.control('answers', { path: 'get-user', delayMs: 300, merge: true });
    // Asked while signed in and answered after the log-out; getUserInfo then finds another
    // customer than it started with and drops the answer.
    const late = dispatch(getUserInfo());
    await dispatch(logoutOnly());
    await late;
    expect(getState().app.user).toBeNull();
    expect((await getRemoteConfigSetting()).token).toBeNull();
  });

  // A destructuring default steps in for a missing field but not for null, so both shapes are
  // tried.
  it.each([{}, { voiceCallTokenV2: null }])(
    'can still be called after an answer without the token: %p',
    async (body) => {
      await logIn();
      await dispatch(getUserInfo());
      await backend.control('answers', { path: 'get-user', delayMs: 300, merge: true, body });
      const late = dispatch(getUserInfo());
      // Lets the request for the customer go out first; the call token is then fetched within the
      // 300 ms that its answer is held back.
      await new Promise((done) => setTimeout(done, 100));
      await dispatch(getCallToken());
      await late;
      expect(getState().app.user?.voiceCallTokenV2?.token).toBeTruthy();
    },
  );

  it('leaves nothing of the session to what loads anew for a guest, and no balance to whoever finds the phone', async () => {
    await logIn();
    await dispatch(getFinancialAccount());
    // Makes sure there is a balance to lose, else the last check would prove nothing.
    expect(getState().financialAccount?.financial).not.toBeNull();
    const seen: unknown[] = [];
    const stop = onAudienceChange(() => seen.push(knownConfig().token));
    await dispatch(logout());
    stop();
    // One entry means one change of audience, and its null that the token was gone before
    // listeners heard of it. This rests on endSession removing the tokens before it dispatches
    // AUTH_LOGOUT.
    expect([seen, getState().financialAccount?.financial]).toEqual([[null], null]);
  });

  it('hears once that the session has ended, whatever calls say so, and finds the booking again', async () => {
    const { userId } = await logIn();
    dispatch(setService({ _id: 'cleaning' } as Service));
    const leaveScreens = jest.spyOn(navigation, 'goHome');
    const ended = { status: 401, body: { code: 'UNAUTHORIZED' } };
    for (const path of ['get-financial-account', 'get-user']) await backend.control('answers', { path, ...ended });
    // Both calls fail together and each reports the ended session; the flag in unauthorize lets
    // one of them through.
    await Promise.all([getFinancialAccountAPI(), getUser()]);
    // unauthorize sleeps 2000 ms before it logs out, so the default patience would be too short.
    await waitUntil(() => getState().auth.userToken === null && getState().app.settings !== null, 5000);
    expect(readDialog()).toEqual(['You’ve been logged out. Log in again to see your bookings.', '[Got it]']);
    expect(await backend.calls('/logout')).toHaveLength(1);
    expect(await backend.calls('get-all-settings-without-login')).toHaveLength(1);
    expect(getUserIdGlobal()).toBeNull();
    expect(leaveScreens).toHaveBeenCalled();
    // The service has left the booking state, but logoutOnly kept it aside for the next sign-in.
    expect([chosen(), getState().postTask.service]).toEqual(['VN', null]);

    const session = await logIn();
    expect(session.userId).toBe(userId);
    // Resuming the booking is awaited as the last step, so the service can be checked straight
    // away.
    await dispatch(updateDataAfterSignIn({ ...session, locale: 'en' }));
    expect(getState().postTask.service?._id).toBe('cleaning');
  });

  it('is out at once though the line is cut, and the session ends as soon as the line is back', async () => {
    const { token } = await logIn();
    await backend.control('answers', { path: 'logout', drop: true });
    await dispatch(logoutOnly());
    // Sends the old token by hand, as the app has dropped its own by then. The header is declared
    // below, which works because the function runs later.
    const isThere = async () => (await fetchAPI('v5/user-asker-vn/get-user', {}, 'post', bearer)).isSuccess;
    const bearer = { Authorization: `Bearer ${token}` };
    expect(await isThere()).toBe(true);
    await endLeftSession();
    expect(await isThere()).toBe(false);
    await endLeftSession();
    // The lost log-out and the repeated one make two; the second endLeftSession had nothing left
    // to send.
    expect(await backend.calls('/logout')).toHaveLength(2);
  });
});

/**
 * Checks at once, then about every 20 ms. The deadline is looked at only after a failed check, so
 * a condition that holds late still passes.
 */
async function waitUntil(isTrue: () => boolean | Promise<boolean>, patience = 2000): Promise<void> {
  for (const end = Date.now() + patience; !(await isTrue()); ) {
    if (Date.now() > end) throw new Error('It did not happen');
    await new Promise((done) => setTimeout(done, 20));
  }
}
