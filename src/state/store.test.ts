import { changeRemoteConfigSetting } from '@/lib/backend/secureConfig';
import type { User } from '@/lib/records/account.ts';
import { keyValue } from '@/platform/keyValue';
import { AppSelector, setFirstOpen, setIsoCode, showLoading, withLoading } from './app/app';
import { AUTH_LOGOUT, AUTH_SIGN_IN, type SignInRecord } from './app/authSlice';
import { createPersistor, SAVED_SLICES } from './persistence';
import { CUSTOMER_SLICES, customerSlice, type RootState, STATE_RESTORED } from './reducers';
import { setLoadingInitApp, signIn } from './session/auth';
import { store as appStore, createStore } from './store';

const session = (userId: string): SignInRecord => ({
  userId,
  token: 'open-sesame',
  refreshToken: 'open-again',
  expiredAt: '2030-01-01T00:00:00Z',
  isoCode: 'VN',
});

/** The app starts: a new store with what the last one left. */
async function start() {
  const store = createStore();
  const persistor = createPersistor(store);
  await persistor.restoreState();
  return { store, persistor };
}

const savedTexts = async (): Promise<string> =>
  (await keyValue.readMany(SAVED_SLICES.map((key) => `persist:${key}`))).map(([, text]) => text).join();

beforeEach(async () => {
  await Promise.all(SAVED_SLICES.map((key) => keyValue.remove(`persist:${key}`)));
});

describe('the saved state', () => {
  it('is there at the next start, with every loading flag at rest and no old call to update', async () => {
    const { store, persistor } = await start();
    store.dispatch(setIsoCode('TH'));
    store.dispatch(showLoading());
    store.dispatch({ type: 'APP_CHECK_COMPARE_VERSION_APP', payload: { isShow: true, isForce: true, link: '' } });
    store.dispatch(setLoadingInitApp(false));
    await persistor.flush();
    const { app, auth } = (await start()).store.getState();
    expect(app).toMatchObject({ isoCode: 'TH', isLoading: false, isLoadingRefreshHome: false, newVersionInfo: null });
    expect(auth.isLoading).toBe(false);
  });

  it.each(SAVED_SLICES)('of %s gets the fields that came after it was written', async (key) => {
    const fresh = createStore().getState()[key];
    await keyValue.write(`persist:${key}`, JSON.stringify({ former: 1 }));
    const restored = (await start()).store.getState()[key];
    expect(Object.keys(restored)).toEqual(expect.arrayContaining([...Object.keys(fresh), 'former']));
  });

  it.each(['{"isoCode":', '[]', 'null', '7'])('costs one slice where it is damaged: %s', async (damaged) => {
    const { store, persistor } = await start();
    store.dispatch(setIsoCode('TH'));
    store.dispatch({ type: AUTH_SIGN_IN, payload: session('mai') });
    await persistor.flush();
    await keyValue.write('persist:app', damaged);
    const { app, auth } = (await start()).store.getState();
    expect(app).toEqual(createStore().getState().app);
    expect(auth.userToken?.userId).toBe('mai');
  });

  it('is written only where it changed', async () => {
    await keyValue.write('persist:app', '{}');
    const { store, persistor } = await start();
    const write = jest.spyOn(keyValue, 'write');
    store.dispatch(showLoading());
    await persistor.flush();
    expect(write).not.toHaveBeenCalled();
    store.dispatch(setFirstOpen());
    await persistor.flush();
    expect(write.mock.calls.map(([name]) => name)).toEqual(['persist:app']);
    write.mockRestore();
  });

  it('never holds a token in the clear', async () => {
    const { store, persistor } = await start();
    for (const DECRYPT_KEY of ['key', '']) {
      await changeRemoteConfigSetting(() => ({ DECRYPT_KEY }));
      await store.dispatch(signIn(session('mai')));
      await persistor.flush();
      expect(await savedTexts()).toContain('mai');
      expect(await savedTexts()).not.toMatch(/open-(sesame|again)/);
    }
  });
});

describe('what a customer has', () => {
  const filled = { _id: 'filled' } as unknown as never;
  const fill = Object.fromEntries([...CUSTOMER_SLICES, 'postTask', 'postTaskCleaning'].map((key) => [key, filled]));
  const customersData = (state: RootState) => CUSTOMER_SLICES.filter((key) => customerSlice(key)(state) === filled);

  it.each([
    [
      'the same customer finds it again',
      (store: typeof appStore) => store.dispatch({ type: AUTH_SIGN_IN, payload: session('mai') }),
      true,
    ],
    [
      'another customer finds nothing',
      (store: typeof appStore) => store.dispatch({ type: AUTH_SIGN_IN, payload: session('lan') }),
      false,
    ],
    [
      'a change of country clears it',
      (store: typeof appStore) => {
        store.dispatch(setIsoCode('TH'));
        store.dispatch({ type: AUTH_SIGN_IN, payload: session('mai') });
      },
      false,
    ],
  ])('after a log-out nobody sees it; %s', (_, signInAgain, isThere) => {
    const store = createStore();
    store.dispatch({ type: AUTH_SIGN_IN, payload: session('mai') });
    store.dispatch({ type: STATE_RESTORED, payload: fill });
    expect(customersData(store.getState())).toHaveLength(CUSTOMER_SLICES.length);
    store.dispatch({ type: AUTH_LOGOUT });
    expect(customersData(store.getState())).toEqual([]);
    signInAgain(store);
    expect(customersData(store.getState())).toHaveLength(isThere ? CUSTOMER_SLICES.length : 0);
  });

  it('does not include the booking draft: a sign-in leaves it, a log-out empties it', () => {
    const store = createStore();
    store.dispatch({ type: STATE_RESTORED, payload: fill });
    store.dispatch({ type: AUTH_SIGN_IN, payload: session('lan') });
    expect(store.getState()).toMatchObject({ postTask: filled, postTaskCleaning: filled });
    store.dispatch({ type: AUTH_LOGOUT });
    expect(store.getState()).toMatchObject({ postTask: {}, postTaskCleaning: {} });
    expect(store.getState().postTask).not.toBe(filled);
  });
});

it('keeps country, language and settings at a log-out and forgets the customer', () => {
  const store = createStore();
  const app = { ...store.getState().app, isoCode: 'TH', locale: 'th', isNextChooseCountry: true, referralCode: 'MAI' };
  store.dispatch({ type: STATE_RESTORED, payload: { app: { ...app, user: { _id: 'mai' } as User } } });
  store.dispatch({ type: AUTH_LOGOUT });
  expect(store.getState().app).toMatchObject({
    isoCode: 'TH',
    locale: 'th',
    isNextChooseCountry: true,
    isFirstOpen: false,
    isFirstOpenChildCare: false,
    isFirstOpenMassage: true,
    user: null,
    referralCode: '',
  });
});

it('shows the loading overlay until the last one who needs it is done', async () => {
  const isLoading = () => AppSelector.isLoading(appStore.getState());
  let finish = () => {};
  const slow = withLoading(new Promise<void>((done) => (finish = done)));
  await expect(withLoading(() => Promise.reject(new Error('no')))).rejects.toThrow('no');
  appStore.dispatch(showLoading());
  appStore.dispatch(showLoading(false));
  expect(isLoading()).toBe(true);
  finish();
  await slow;
  expect(isLoading()).toBe(false);
});
