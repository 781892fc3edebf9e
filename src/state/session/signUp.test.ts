/*
 * Checks how an account that waits for its one-time code is saved and forgotten. Each start builds
 * a new store over the same device storage, so a record set and flushed in one run is looked for
 * in the next. The record lies in the credential store and its slice has an entry among the plain
 * values; the tests remove one or the other to see what a start makes of the rest.
 */
import { keyValue } from '@/platform/keyValue';
import { deleteSecret, readSecret } from '@/platform/secureStore';
import { setIsoCode } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { createPersistor } from '@/state/persistence';
import { createStore } from '@/state/store';
import { setCodeSupplier, setVerifyUser, type VerificationRecord, verifyPhoneNumber } from './signUp';

const mai: VerificationRecord = { phone: '0912345678', countryCode: '+84', loginType: 'password', name: 'Mai' };
const session = { userId: 'mai', token: 'open-sesame', refreshToken: 'open-again', expiredAt: '2030-01-01T00:00:00Z' };
const viaGoogle: VerificationRecord = { ...mai, loginType: 'google', infoLoginSocial: { ...session, name: 'Mai' } };

const waiting = ({ getState }: ReturnType<typeof createStore>) => verifyPhoneNumber.read(getState()).signUpUserData;

async function start() {
  const store = createStore();
  const persistor = createPersistor(store);
  await persistor.restoreState();
  return { store, persistor };
}

async function leaveWaiting(record: VerificationRecord) {
  const { store, persistor } = await start();
  store.dispatch(setVerifyUser(record));
  await persistor.flush();
}

describe('an account that waits for its code', () => {
  it.each([
    ['with a password', mai],
    ['of a sign-in service', viaGoogle],
  ])('still waits at the next start: %s', async (_, record) => {
    await leaveWaiting(record);
    // The name counts as secret too, since the whole `signUpUserData` field is kept out of this
    // entry. The match respects case.
    expect(await keyValue.read('persist:verifyPhoneNumberReducer')).not.toMatch(/open-(sesame|again)|Mai/);
    expect(waiting((await start()).store)).toEqual(record);
  });

  it('begins anew where the phone has lost it', async () => {
    await leaveWaiting(viaGoogle);
    await deleteSecret('verifyPhoneNumberReducer.signUpUserData');
    expect(waiting((await start()).store)).toBeNull();
  });

  it('belongs to its installation: an iPhone keeps secrets when the app is removed', async () => {
    await leaveWaiting(viaGoogle);
    // Without its entry the leftover secret is not only ignored: the start deletes it.
    await keyValue.remove('persist:verifyPhoneNumberReducer');
    expect(waiting((await start()).store)).toBeNull();
    expect(await readSecret('verifyPhoneNumberReducer.signUpUserData')).toBeNull();
  });

  it.each([
    ['somebody signs in', { type: AUTH_SIGN_IN, payload: { ...session, isoCode: 'VN' } }],
    ['the country changes', setIsoCode('TH')],
  ])('is forgotten when %s, and no late answer brings it back', (_, action) => {
    const store = createStore();
    // The country comes first, because a change of it would empty the slice again.
    store.dispatch(setIsoCode('VN'));
    store.dispatch(setVerifyUser(mai));
    store.dispatch(action);
    // `setCodeSupplier` finds no record and dispatches nothing, so no half-filled one with just a
    // supplier arises.
    store.dispatch(setCodeSupplier('ZALO'));
    expect(waiting(store)).toBeNull();
  });
});
