/** @jest-environment ./scripts/test/networkEnvironment.js */
import { x25519 } from '@noble/curves/ed25519.js';
import { addCard } from '@/api/cards';
import { fetchAPI } from '@/lib/backend/http';
import { passwordDigest } from '@/lib/backend/passwordDigest';
import { changeRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import type { Session } from '@/lib/records/account.ts';
import { fromBase64, toBase64 } from '@/lib/tools/base64';
import { encryptCard } from '@/platform/cards';
import { setIsoCode } from '@/state/app/app';
import { refreshSettings } from '@/state/app/remoteConfig';
import { getSetting } from '@/state/session/appData';
import { logoutOnly, signIn } from '@/state/session/auth';
import { store } from '@/state/store';
import { type Backend, startBackend } from '../../../scripts/test/localBackend';
import { getPaymentCardList, PaymentCardSelector, removeCard, setCardDefault } from './cards';

// The factory makes its own record because jest lifts this call above the imports. `buildKey`
// looks into that record on each call, so addresses added later are found too.
jest.mock('@/platform/keys', () => {
  const keys: Record<string, string> = { MODE: 'prod', VERSION_NAME: '1.0.0' };
  return { keys, buildKey: (name: string) => keys[name] ?? '' };
});
jest.mock('@/platform/restart', () => ({ restartApp: jest.fn() }));

const { dispatch, getState } = store;
/**
 * The id follows from the number: `card('1111')` is `card-1111`, the id that the tests below pass
 * on. `more` comes last and so can replace any field.
 */
const card = (number: string, more: object = {}) => ({
  _id: `card-${number}`,
  type: 'visa',
  number,
  holderName: 'MAI',
  expiryMonth: '12',
  expiryYear: '2040',
  status: 'ACTIVE',
  ...more,
});

let backend: Backend;
let customerId: string;
beforeAll(async () => {
  backend = await startBackend();
  const { keys } = jest.requireMock<{ keys: Record<string, string> }>('@/platform/keys');
  // The backend's address is known only once it runs, so these two keys are filled in here, on the
  // very object that `buildKey` reads.
  keys.REMOTE_CONFIG_URL = `${backend.address}/remote-config`;
  keys.SLACK_POST_API_URL = `${backend.address}/reports`;
});
afterAll(() => backend.stop());

beforeEach(async () => {
  await backend.control('reset');
  await changeRemoteConfigSetting(() => ({}));
  setCountryCodeToGlobal('VN');
  dispatch(setIsoCode('VN'));
  await refreshSettings(
    () => 'VN',
    () => {},
  );
  const cards = [card('1111', { isDefault: true }), card('2222')];
  const customer = { isoCode: 'VN', phone: '0987654321', password: 'Mai12345', cards };
  customerId = ((await backend.control('customers', customer)) as { _id: string })._id;
  // The same phone in its international form: 84 takes the place of the leading zero, so
  // 0987654321 becomes 84987654321.
  const login = { username: '84987654321', password: passwordDigest('Mai12345'), type: 'ASKER' };
  const session = await fetchAPI<Session>('v5/user-asker-vn/login', login);
  if (!session.isSuccess) throw new Error(JSON.stringify(session.error));
  await dispatch(signIn(session.data));
  // Must come before the cards are loaded: without a user id in the globals, `getPaymentCardList`
  // returns true without asking the backend.
  saveUserInfoToGlobal(session.data);
  await dispatch(getSetting());
  await dispatch(getPaymentCardList());
});

describe('a new card', () => {
  const NUMBER = '4111111111111111';
  // A function, since the settings are loaded in `beforeEach`, long after this block's body has
  // run.
  const publicKey = () => getState().app.settings?.cardPaymentConfig?.publicKey ?? '';
  const register = (encryptedCard: string, number = '1111') =>
    addCard({ encryptedCard, number, holderName: 'MAI', type: 'visa', expiryMonth: '12', expiryYear: '2040' });
  const seal = (key = publicKey()) => encryptCard({ number: NUMBER, cvv: '737' }, key);

  it('is read by its provider alone', async () => {
    expect(await register(seal())).toMatchObject({ isSuccess: true, data: { result: '3D_SECURE_2' } });
    // The last four digits are sent openly as `number`, so the pattern looks for eight digits in a
    // row, with or without a space, and for the security code.
    expect(JSON.stringify(await backend.calls(''))).not.toMatch(/4111 ?1111|737"/);
    // Sealing the same card twice gives different texts, so equal cards cannot be told by
    // comparing them.
    expect(seal()).not.toBe(seal());
  });

  const changed = () => {
    const bytes = fromBase64(seal());
    // Flips a single bit, so the byte surely differs while the length stays the same.
    bytes[50] = (bytes[50] ?? 0) ^ 1;
    return toBase64(bytes);
  };
  // Each case wraps its work in a function, because the table is built before `beforeEach` has
  // loaded the key.
  it.each([
    ['shows other digits than it holds', () => register(seal(), '1112')],
    ['is meant for another provider', () => register(seal(toBase64(x25519.getPublicKey(new Uint8Array(32).fill(7)))))],
    ['was changed on its way', () => register(changed())],
  ])('is refused when it %s, and the report tells nothing of it', async (_, send) => {
    expect(await send()).toMatchObject({ isSuccess: false, error: { code: 'CARD_INVALID' } });
    const reports = JSON.stringify(await backend.calls('reports'));
    // Proves that a report was sent at all; without it, the next check would also pass on an empty
    // list.
    expect(reports).toContain('integrate-card');
    expect(reports).not.toMatch(/MAI|2040/);
  });
});

describe('the saved cards', () => {
  // A missing mark counts as false, as with card 2222, which starts without one.
  const shown = () =>
    PaymentCardSelector.cards(getState()).map(({ number, isDefault }) => [number, isDefault === true]);

  it('have one default at a time', async () => {
    await dispatch(setCardDefault('card-2222', true));
    expect(shown()).toEqual([
      ['1111', false],
      ['2222', true],
    ]);
  });

  it('stay while a booking is paid with them', async () => {
    const payment = { method: 'CARD', cardId: 'card-1111' };
    await backend.control('tasks', { customerId, serviceName: 'CLEANING', status: 'CONFIRMED', payment });
    // A refusal dispatches no removal, so this card stays in the store while the unused 2222 goes.
    expect(await dispatch(removeCard('card-1111'))).toMatchObject({ error: { code: 'CARD_IN_USE' } });
    await dispatch(removeCard('card-2222'));
    expect(shown()).toEqual([['1111', true]]);
  });

  it('are nobody’s after a log-out, also those that were still on their way', async () => {
    await backend.control('answers', { path: 'get-list-payment', merge: true, delayMs: 300 });
    // Not awaited here, so that the log-out overtakes the delayed answer. The thunk noted its
    // customer before asking and drops a list that comes for somebody else.
    const late = dispatch(getPaymentCardList());
    await dispatch(logoutOnly());
    // Without this wait, the check would run before the late list could do harm.
    await late;
    expect(shown()).toEqual([]);
  });
});
