/*
 * Runs the native sign-ins of Apple, Facebook and Google against mocked kits. The tests queue
 * answers that hold for one call, and the sign-in under test uses them up; a kit function with
 * nothing queued and no default gives undefined. What Apple's sign-in remembers goes through
 * `keyValue`, which is not mocked here, so it outlasts a single call.
 */
import { keyValue } from '../keyValue';
import { askApple } from './apple';
import { askFacebook } from './facebook';
import { askGoogle } from './google';

/**
 * Jest lifts `jest.mock` above the imports and lets its factories use outer variables whose names
 * begin with `mock`. The kits' factories read this object only when a sign-in imports its kit, and
 * by then it is filled.
 */
const mockKits = {
  apple: { AppleAuthenticationScope: {}, signInAsync: jest.fn() },
  facebook: {
    Settings: { initializeSDK: jest.fn() },
    LoginManager: { logOut: jest.fn(), logInWithPermissions: jest.fn() },
    AuthenticationToken: { getAuthenticationTokenIOS: jest.fn() },
    AccessToken: { getCurrentAccessToken: jest.fn() },
    Profile: { getCurrentProfile: jest.fn() },
    GraphRequest: jest.fn((_path, _config, hear) => ({ hear })),
    GraphRequestManager: jest.fn(() => ({
      addRequest: ({ hear }: { hear: (failure?: object, profile?: object) => void }) => ({
        // Without a profile only a failure is passed, so the second argument of `hear` takes its
        // default `{}` and the profile comes out with undefined fields.
        start: () => hear(...(mockProfile ? ([undefined, mockProfile] as const) : ([{}] as const))),
      }),
    })),
  },
  google: { GoogleSignin: { configure: jest.fn(), hasPlayServices: jest.fn(), signOut: jest.fn(), signIn: jest.fn() } },
};
/**
 * Read when the request starts, not when the mock is made, so a test sets it just before it signs
 * in.
 */
let mockProfile: object | undefined;

jest.mock('expo-apple-authentication', () => mockKits.apple);
jest.mock('react-native-fbsdk-next', () => mockKits.facebook);
jest.mock('@react-native-google-signin/google-signin', () => mockKits.google);
jest.mock('expo-crypto', () => ({
  CryptoDigestAlgorithm: {},
  // Keeps the text readable, so that a test can tell which nonce was digested.
  digestStringAsync: async (_algorithm: string, text: string) => `digest of ${text}`,
  getRandomBytes: (length: number) => new Uint8Array(length),
}));

describe('Apple', () => {
  // Queues one answer. Without a family name the given name is null as well, so the whole name is
  // empty.
  const answer = (user: string, email: string | null, familyName: string | null = null) =>
    mockKits.apple.signInAsync.mockResolvedValueOnce({
      user,
      email,
      identityToken: 'signed',
      authorizationCode: 'once',
      fullName: { familyName, middleName: null, givenName: familyName && 'Mai' },
    });

  it('tells a name once, which is kept for the same person alone', async () => {
    answer('mai', 'mai@example.com', 'Trần');
    expect(await askApple({})).toMatchObject({
      id: 'mai',
      token: 'signed',
      authorizationCode: 'once',
      name: 'Trần Mai',
      email: 'mai@example.com',
    });
    // No e-mail this time, so name and e-mail come from what the first call stored. The null
    // middle name is filtered out, which leaves one space in "Trần Mai".
    answer('mai', null);
    expect(await askApple({})).toMatchObject({ name: 'Trần Mai', email: 'mai@example.com' });
    // The stored `user` is still "mai", so nothing is remembered for "lan" and the name joins to
    // an empty string.
    answer('lan', null);
    expect(await askApple({})).toMatchObject({ id: 'lan', name: '' });
    // Otherwise the next sign-in as "mai" would find this name and e-mail again.
    await keyValue.remove('USER_INFO_APPLE_KEY');
  });

  it('gets the digest of what only the backend is told', async () => {
    answer('mai', null);
    const identity = await askApple({});
    // The kit got the digest, while the identity carries the nonce itself: the backend can digest
    // it and compare.
    const [{ nonce }] = mockKits.apple.signInAsync.mock.lastCall ?? [];
    expect(nonce).toBe(`digest of ${identity?.nonce}`);
  });

  it('is left without a word, and fails with one', async () => {
    mockKits.apple.signInAsync.mockRejectedValueOnce({ code: 'ERR_REQUEST_CANCELED' });
    expect(await askApple({})).toBeNull();
    // This code is not among the silent ones, so the same object is thrown on.
    mockKits.apple.signInAsync.mockRejectedValueOnce({ code: 'ERR_REQUEST_FAILED' });
    await expect(askApple({})).rejects.toEqual({ code: 'ERR_REQUEST_FAILED' });
  });
});

describe('Facebook', () => {
  const { LoginManager, AuthenticationToken, AccessToken, Profile } = mockKits.facebook;
  // The default for each test; an answer queued for one call goes before it.
  beforeEach(() => LoginManager.logInWithPermissions.mockResolvedValue({ isCancelled: false }));

  it('names its limited token’s owner on iOS', async () => {
    AuthenticationToken.getAuthenticationTokenIOS.mockResolvedValueOnce({ authenticationToken: 'limited' });
    Profile.getCurrentProfile.mockResolvedValueOnce({ userID: '7', name: 'Mai', imageURL: 'https://fb.example/7' });
    const identity = await askFacebook({});
    expect(identity).toMatchObject({ token: 'limited', name: 'Mai', avatar: 'https://fb.example/7' });
    // Only the branch with an access token sets it.
    expect(identity).not.toHaveProperty('expirationTime');
  });

  // No limited token is queued here, so the sign-in goes on to the access token. The second row
  // lets the profile request fail, and the sign-in still succeeds.
  it.each([
    [{ name: 'Mai', picture: { data: { url: 'https://fb.example/7' } } }, 'Mai', 'https://fb.example/7'],
    [undefined, undefined, undefined],
  ])('signs in whatever profile comes with the token: %j', async (profile, name, avatar) => {
    mockProfile = profile;
    AccessToken.getCurrentAccessToken.mockResolvedValueOnce({ userID: '7', accessToken: 'open', expirationTime: 9 });
    expect(await askFacebook({})).toMatchObject({ id: '7', token: 'open', expirationTime: 9, name, avatar });
  });

  it('is left without a word, and fails without a token', async () => {
    LoginManager.logInWithPermissions.mockResolvedValueOnce({ isCancelled: true });
    expect(await askFacebook({})).toBeNull();
    // The cancelled answer is used up, so the login succeeds by default, but neither kind of token
    // is there.
    await expect(askFacebook({})).rejects.toThrow('no token');
  });
});

it('Google signs for the backend, or for nobody', async () => {
  const { signIn, configure } = mockKits.google.GoogleSignin;
  const user = { id: '7', name: 'Mai', email: 'mai@example.com', photo: null };
  signIn.mockResolvedValueOnce({ type: 'success', data: { idToken: 'signed', user } });
  expect(await askGoogle({ webClientId: 'backend' })).toMatchObject({ token: 'signed', name: 'Mai' });
  // The token is made out to this client, so it has to reach the kit unchanged.
  expect(configure).toHaveBeenCalledWith(expect.objectContaining({ webClientId: 'backend' }));
  signIn.mockResolvedValueOnce({ type: 'cancelled', data: null });
  expect(await askGoogle({})).toBeNull();
});
