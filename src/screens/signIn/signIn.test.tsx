/*
 * Drives the sign-in screens as a customer would and checks what is sent, shown and stored.
 * Requests are answered from the answers table by the end of their path, while the store, the
 * navigation and the forms run their own code. Time is faked, so a test has to advance it with
 * wait before the result of a request or a countdown can be seen. The store is shared by the
 * tests, which is why the waiting record is reset before each one.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { type ApiResult, failed, fetchAPI, type Params } from '@/lib/backend/http';
import { passwordDigest } from '@/lib/backend/passwordDigest';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { currentScreen } from '@/lib/navigation';
import { sendToSlack } from '@/lib/reports/reports';
import { setIsoCode } from '@/state/app/app';
import { resetVerifyData, setVerifyUser, type VerificationRecord, verifyPhoneNumber } from '@/state/session/signUp';
import { SignUpSelector } from '@/state/session/signUpForm';
import { store } from '@/state/store';
import ForgotPassword from './ForgotPassword';
import SignIn from './SignIn';
import SignUp from './SignUp';
import { signInWith } from './signInWith';
import UpdateProfileSocial from './UpdateProfileSocial';
import VerifyPhoneNumber from './VerifyPhoneNumber';

// Only fetchAPI is replaced; failed and the rest of the module keep working, because the tests and
// the screens use them.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));
jest.mock('@/lib/reports/reports', () => ({ ...jest.requireActual('@/lib/reports/reports'), sendToSlack: jest.fn() }));

/**
 * Jest lifts mock factories above the imports and lets them refer to outer variables only if their
 * names begin with "mock". The value is read when ask is called, so a test can set it after the
 * module was mocked.
 */
let mockIdentity: Record<string, unknown>;
jest.mock('@/platform/socialSignIn', () => {
  const ask = async () => mockIdentity;
  return { socialSignIn: { google: ask, facebook: ask, apple: ask } };
});

// --- The backend: answers by the end of the path, no answer to everything else -------------------------------------

const success = (data: unknown): ApiResult => ({ status: 'success', isSuccess: true, data });
/**
 * A test may change this between two steps, for instance to let a repeated request succeed.
 */
let answers: Record<string, ApiResult> = {};
/**
 * Collects the bodies of the requests to one endpoint in the order they were made. A request
 * without a body counts as {}, so an empty list means that nothing was sent.
 */
const sent = (end: string): Params[] =>
  jest.mocked(fetchAPI).mock.calls.flatMap(([path, body]) => (path?.endsWith(`/${end}`) ? [body ?? {}] : []));

const session = {
  userId: 'mai',
  token: 'open-sesame',
  refreshToken: 'open-again',
  expiredAt: '2030-01-01',
  isoCode: 'VN',
};
/**
 * The phone keeps its leading zero and the country code stands apart, as the waiting record holds
 * them.
 */
const mai: VerificationRecord = { phone: '0912345678', countryCode: '+84', loginType: 'password' };

// --- The app around the screens -----------------------------------------------------------------------------------

const screens = {
  Home: () => <Text>Home</Text>,
  SignIn,
  SignUp,
  ForgotPassword,
  UpdateProfileSocial,
  VerifyPhoneNumber,
};

/**
 * The country is kept in a global and in the store, and both have to agree before the screens
 * first render.
 */
const open = (first: keyof typeof screens, isoCode: IsoCode = 'VN') => {
  setCountryCodeToGlobal(isoCode);
  store.dispatch(setIsoCode(isoCode));
  return renderScreens(screens, first);
};
const type = (testID: string, text: string) => fireEvent.changeText(screen.getByTestId(testID), text);
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Advancing inside act lets promises and state updates settle before the next check.
 */
const wait = (seconds: number) => act(async () => void (await jest.advanceTimersByTimeAsync(seconds * 1000)));

beforeEach(() => {
  jest.useFakeTimers();
  answers = {};
  jest.mocked(sendToSlack).mockClear();
  // Drops the recorded calls together with the implementation, so the implementation has to be set
  // again right after.
  jest.mocked(fetchAPI).mockReset();
  jest.mocked(fetchAPI).mockImplementation(async (path = '') => {
    // The slash makes the whole last segment count: 'sign-up' does not answer a path that ends in
    // '/sign-up-customer-v2'.
    const end = Object.keys(answers).find((name) => path.endsWith(`/${name}`));
    // An endpoint without an entry fails with no error at all, which is how the tests play a
    // backend that gives no answer.
    return (end ? answers[end] : failed(null)) as ApiResult<never>;
  });
  store.dispatch(resetVerifyData());
});
afterEach(() => jest.useRealTimers());

describe('a sign-in', () => {
  // Types the number in its international form with spaces and a bracketed zero, so these tests
  // also cover how it is normalised.
  const logIn = async () => {
    await open('SignIn');
    await type('signInPhone', '+84 (0)912 345 678');
    await type('signInPassword', 'Mai12345');
    await press('Log in');
    await wait(1);
  };

  // The first row carries two codes, and the expected text belongs to the subCode. The last row
  // has an unknown code and a token, which the report must not repeat.
  it.each([
    ['wrong password', { code: 'LOCKED', data: { subCode: 'INVALID_PASSWORD' } }, /don’t match/, ['Got it']],
    ['locked account', { code: 'USER_LOCKED' }, /is locked/, ['Back', 'Contact us']],
    ['account of a tasker', { code: 'USER_TYPE_INCORRECT' }, /tasker account/, ['Back', 'Contact us']],
    ['account never activated', { code: 'USER_INACTIVE' }, /isn’t active yet/, ['Contact us', 'Activate']],
    ['no network', { code: 'NETWORK_REQUEST_FAILED' }, /can’t reach/, ['Got it']],
    ['anything else', { code: 'TEAPOT', token: 'open-sesame' }, /That didn’t work/, ['Back', 'Contact us']],
  ])('that is refused says why and offers what helps: %s', async (_, error, message, buttons) => {
    answers = { login: failed(error) };
    await logIn();
    expect(screen.getByText(message)).toBeTruthy();
    for (const name of buttons) expect(screen.getByRole('button', { name })).toBeTruthy();
    expect(store.getState().auth.userToken).toBeNull();

    const report = String(jest.mocked(sendToSlack).mock.calls[0]?.[0]);
    // The report names the general code too: for the wrong password it must contain 'LOCKED',
    // though the dialog speaks of the password.
    expect(report).toContain(error.code);
    // The phone may be written with or without spaces. The password and the token must not appear
    // in any form of the report.
    expect(report).toMatch(/912 ?345 ?678/);
    expect(report).not.toMatch(/Mai12345|open-sesame/);
  });

  it('of an account that was never activated leads to its code', async () => {
    // The backend answers with success here, but with a status in place of a session. That counts
    // as an account to activate and is not reported as a failure.
    answers = { login: success({ status: 'INACTIVE' }), 'resend-activation-code': success({ supplier: 'ZALO' }) };
    await logIn();
    expect(sendToSlack).not.toHaveBeenCalled();
    await press('Activate');
    await wait(3);
    // '+84 (0)912 345 678' was split into the country code and a number with its leading zero.
    expect(sent('resend-activation-code')).toEqual([{ phone: '0912345678', countryCode: '+84' }]);
    expect(screen.getByText(/by Zalo to \(\+84\)0912345678/)).toBeTruthy();
    // This login type tells the account from a fresh sign-up, which waits with 'password'.
    expect(verifyPhoneNumber.read(store.getState()).signUpUserData?.loginType).toBe('user-inactive');
  });

  it('goes on asking for the account where only that did not load', async () => {
    // get-user has no answer yet, so the login succeeds and only the loading of the account fails.
    answers = { login: success(session) };
    await logIn();
    expect(screen.getByText(/couldn’t load your account/)).toBeTruthy();
    answers['get-user'] = success({ _id: 'mai', name: 'Mai', status: 'ACTIVE' });
    await press('Try again');
    await wait(1);
    expect(store.getState().app.user?.name).toBe('Mai');
    expect(sendToSlack).not.toHaveBeenCalled();
  });
});

describe('a sign-up', () => {
  // Opens the form, fills the given fields and accepts the policy. The pause at the end lets
  // checks that run after typing finish.
  const fill = async (fields: Record<string, string>) => {
    await open('SignUp');
    for (const [testID, text] of Object.entries(fields)) await type(testID, text);
    await fireEvent.press(screen.getByTestId('checkboxPolicy'));
    await wait(1);
  };

  it('sends what was entered and goes on to the code', async () => {
    // 'sign-up' answers the check of the referral code, and 'sign-up-customer-v2' the registration
    // itself.
    answers = { 'sign-up': success({}), 'sign-up-customer-v2': success({}) };
    await fill({ signUpName: ' Trần Mai ', signUpPhone: '912345678', signUpReferralCode: ' LAN ' });
    await fireEvent.press(screen.getByTestId('btnSignup'));
    await wait(1);
    const [request] = sent('sign-up-customer-v2');
    // The name loses its outer spaces, and 912345678 becomes 0912345678 as phone and 84912345678
    // as username. The referral code is sent twice, once as typed and once trimmed.
    expect(request).toMatchObject({
      name: 'Trần Mai',
      phone: '0912345678',
      username: '84912345678',
      referralCode: ' LAN ',
      signUpPromotionCode: 'LAN',
    });
    // The empty email field is left out of the request and not sent as an empty string.
    expect(request).not.toHaveProperty('email');
    expect(screen.getByTestId('inputOTP')).toBeTruthy();
  });

  it('can be corrected after its code was sent', async () => {
    // get-user returns the first spelling, so the corrected name has to be sent separately once
    // the customer is in.
    answers = {
      'sign-up-customer-v2': success({}),
      'resend-activation-code': success({}),
      'validate-activation-code': success({ userId: 'mai', activationToken: 'proof' }),
      'set-password': success(session),
      'get-user': success({ _id: 'mai', status: 'ACTIVE', name: 'Tran Mei' }),
      'update-profile': success({}),
    };
    await fill({ signUpName: 'Tran Mei', signUpPhone: '912345678' });
    await fireEvent.press(screen.getByTestId('btnSignup'));
    await wait(1);
    // Going back returns to the filled form, where only the name needs to be typed again.
    await fireEvent.press(screen.getByTestId('cancelVerify'));
    await wait(1);
    // The first attempt created the account, so the second is refused as inactive. The flow must
    // still go on to the code.
    answers['sign-up-customer-v2'] = failed({ code: 'USER_INACTIVE' });
    await type('signUpName', 'Tran Mai');
    await fireEvent.press(screen.getByTestId('btnSignup'));
    await wait(1);
    await type('inputOTP', '123456');
    await wait(1);
    await type('inputPassword', 'Mai12345');
    await press('Save and log in');
    await wait(1);
    // Sent once, with the corrected name. It can only follow the password step, because the
    // session begins there.
    expect(sent('update-profile')).toEqual([{ name: 'Tran Mai', email: '' }]);
  });

  it('that can’t move to another country is not opened again at the next start', async () => {
    await fill({ signUpName: 'Mai' });
    await fireEvent.press(screen.getByRole('button', { name: /^Choose a country/ }));
    await wait(1);
    // No answer is prepared for the change of country, so it fails after it has been confirmed.
    await fireEvent.press(screen.getByTestId('chooseCountryCode+66'));
    await wait(1);
    await press('Change');
    await wait(1);
    expect(screen.getByText(/didn’t work/)).toBeTruthy();
    // The stored form must be empty after the failure; otherwise the sign-up would be found there
    // at the next start.
    expect(SignUpSelector.getData(store.getState())).toEqual({});
  });

  it('with a number that has an account leads to its log-in', async () => {
    answers = { 'sign-up-customer-v2': failed({ code: 'PHONE_USED' }) };
    await fill({ signUpName: 'Mai', signUpPhone: '0912345678' });
    await fireEvent.press(screen.getByTestId('btnSignup'));
    await wait(1);
    // This button belongs to the dialog that PHONE_USED opens, not to the sign-up form.
    await press('Log in');
    await wait(1);
    // The number travels along, so the customer need not type it again.
    expect(screen.getByTestId('signInPhone')).toHaveDisplayValue('0912345678');
  });

  // Each row spoils or adds one field of an otherwise valid form.
  it.each([
    ['a name with digits', { signUpName: 'Mai 2' }],
    ['no phone of this country', { signUpPhone: '0112' }],
    ['half an address', { signUpEmail: 'mai@' }],
    ['an unknown referral code', { signUpReferralCode: 'NOBODY' }],
  ])('waits while there is %s', async (_, wrong) => {
    // Needed by the row with the referral code; the other rows leave that field untouched.
    answers = { 'sign-up': failed({ code: 'REFERRAL_CODE_INVALID' }) };
    await fill({ signUpName: 'Mai', signUpPhone: '0912345678', ...wrong });
    await fireEvent.press(screen.getByTestId('btnSignup'));
    expect(screen.getByRole('alert')).toBeTruthy();
    // An alert alone would not do: the registration must not have been sent either.
    expect(sent('sign-up-customer-v2')).toEqual([]);
  });
});

describe('an account of another service', () => {
  const enterWith = async (provider: 'google' | 'facebook' | 'apple') => {
    await open('Home');
    // Neither call is awaited, so the second begins while the first is still running. Both then
    // finish within the advanced second.
    await act(async () => {
      // Two quick taps.
      void signInWith(provider, {});
      void signInWith(provider, {});
      await jest.advanceTimersByTimeAsync(1000);
    });
  };

  // Facebook yields two kinds of token: with an expirationTime it is sent as accessToken, without
  // one as authenticationToken. Apple may give no name, and 'Guest' is sent then.
  it.each([
    ['google', {}, { idToken: 'signed' }],
    ['facebook', {}, { authenticationToken: 'signed' }],
    ['facebook', { expirationTime: 9 }, { accessToken: 'signed', expirationTime: 9 }],
    ['apple', { nonce: 'n' }, { accessToken: 'signed', id: 'm', nonce: 'n', name: 'Guest', avatar: null, email: null }],
  ] as const)('is proven to the backend once: %s, %j', async (provider, more, body) => {
    mockIdentity = { id: 'm', token: 'signed', ...more };
    await enterWith(provider);
    // Exactly one request, although the sign-in was started twice.
    expect(sent(`login-${provider}`)).toEqual([expect.objectContaining(body)]);
    // login-google and its siblings have no entry in the table, so the attempt ends in the general
    // message.
    expect(screen.getByText(/Try again in a moment/)).toBeTruthy();
    expect(String(jest.mocked(sendToSlack).mock.calls)).not.toContain('signed');
  });

  it('that is new here adds a phone, and a referral code only if there is such', async () => {
    mockIdentity = { id: 'm', token: 'signed', name: 'Mai' };
    // The session's user is new, so the flow asks for a phone. The check of the referral code
    // fails with an arbitrary code, which is enough to call it unknown.
    answers = { 'login-google': success({ ...session, isNewUser: true }), 'sign-up': failed({ code: 'ANY' }) };
    await enterWith('google');
    await type('socialSignUpPhone', '912345678');
    await type('socialSignUpReferralCode', 'NOBODY');
    await press('Next');
    await wait(1);
    expect(screen.getByText(/don’t know this referral code/)).toBeTruthy();
    // The wrong referral code stops the flow before a code is sent to the phone.
    expect(sent('send-activation-code')).toEqual([]);

    await press('Got it');
    await wait(1);
    // Emptying the field skips the check, since the prepared answer would still refuse it.
    await type('socialSignUpReferralCode', '');
    await press('Next');
    await wait(1);
    // The request carries the phone as typed, without the leading zero, while the stored record
    // below has it as 0912345678.
    const request = { phone: '912345678', countryCode: '+84', userId: 'mai', language: 'en' };
    expect(sent('send-activation-code')).toEqual([request]);
    // The code could not be sent: that is told where another one can be asked for.
    expect(currentScreen()?.name).toBe('VerifyPhoneNumber');
    expect(screen.getByText(/Try again in a moment/)).toBeTruthy();
    // The social session is kept in the waiting record, so it is at hand when the code has been
    // accepted.
    expect(verifyPhoneNumber.read(store.getState()).signUpUserData).toMatchObject({
      phone: '0912345678',
      username: '84912345678',
      loginType: 'google',
      infoLoginSocial: { token: session.token, refreshToken: session.refreshToken, name: 'Mai' },
    });
  });
});

describe('the code', () => {
  // The input submits by itself once it is full, so no button is pressed.
  const enter = async (code: string) => {
    await type('inputOTP', code);
    await wait(1);
  };

  it('proves the phone; only with this proof is the password set', async () => {
    store.dispatch(setVerifyUser(mai));
    answers = {
      'validate-activation-code': success({ userId: 'mai', activationToken: 'proof' }),
      'set-password': success(session),
      'get-user': success({ _id: 'mai', status: 'ACTIVE' }),
    };
    await open('VerifyPhoneNumber');
    await enter('12345');
    // Five digits do not fill the input, and nothing is validated.
    expect(sent('validate-activation-code')).toEqual([]);
    await enter('123456');
    // An invalid password: the button can be pressed, but the form sends nothing.
    await type('inputPassword', 'Mai 123');
    await press('Save and log in');
    expect(sent('set-password')).toEqual([]);
    await type('inputPassword', 'Mai12345');
    await press('Save and log in');
    await wait(1);
    // The request joins the userId and token of the validated code with a digest of the password,
    // not the password as typed.
    expect(sent('set-password')).toEqual([
      { userId: 'mai', activationToken: 'proof', password: passwordDigest('Mai12345') },
    ]);
    // A finished sign-in ends the waiting, so the record is gone from the store.
    expect(verifyPhoneNumber.read(store.getState()).signUpUserData).toBeNull();
    await waitFor(() => expect(currentScreen()?.name).toBe('Home'));
  });

  it('that is wrong empties the boxes and keeps the account waiting', async () => {
    store.dispatch(setVerifyUser(mai));
    answers = { 'validate-activation-code': failed({ code: 'ACTIVATION_CODE_INVALID' }) };
    await open('VerifyPhoneNumber');
    await enter('123456');
    // The query includes elements hidden from accessibility, so the input is found even where it
    // is not exposed.
    expect(screen.getByTestId('inputOTP', { includeHiddenElements: true })).toHaveDisplayValue('');
    expect(screen.getByText(/That didn’t work/)).toBeTruthy();
    // The untouched record allows another try or another code for the same account.
    expect(verifyPhoneNumber.read(store.getState()).signUpUserData).toEqual(mai);
  });

  it('of a new social account keeps the session that its sign-in began, with the token that renews it', async () => {
    // These tokens differ from those in session, so the last check can tell which pair was kept.
    const infoLoginSocial = { ...session, token: 'social', refreshToken: 'social-again', name: 'Mai' };
    store.dispatch(setVerifyUser({ ...mai, loginType: 'google', isoCode: 'VN', infoLoginSocial }));
    answers = {
      'validate-activation-code': success({ userId: 'mai', activationToken: 'proof' }),
      'update-social-info': failed({ code: 'NETWORK_REQUEST_FAILED' }),
    };
    const { getRemoteConfigSetting } =
      jest.requireActual<typeof import('@/lib/backend/secureConfig')>('@/lib/backend/secureConfig');
    await open('VerifyPhoneNumber');
    await enter('123456');
    // The code is used up, so whoever enters it again after a lost answer goes on from there.
    answers['validate-activation-code'] = failed({ code: 'ACTIVATION_CODE_EXPIRED' });
    // The retry can reach this answer only if the validation is skipped, because the same code
    // would now be refused as expired.
    answers['update-social-info'] = success({ ...session, isNewUser: true });
    await press('Got it');
    await wait(1);
    await enter('123456');
    // The tokens in the answer to update-social-info must not replace the pair from the social
    // sign-in.
    expect(await getRemoteConfigSetting()).toMatchObject({ token: 'social', refreshToken: 'social-again' });
  });
});

describe('another code', () => {
  it('can be had after half a minute, in Vietnam by the way that the customer chooses', async () => {
    store.dispatch(setIsoCode('VN'));
    store.dispatch(setVerifyUser(mai));
    answers = { 'resend-activation-code': success({ supplier: 'SMS' }) };
    await open('VerifyPhoneNumber');
    await wait(30);
    // After 30 seconds the button is still absent; it appears with the 31st.
    expect(screen.queryByTestId('btnResent')).toBeNull();
    await wait(1);
    await fireEvent.press(screen.getByTestId('btnResent'));
    // In Vietnam the first press only opens the choice of supplier, and the request waits for the
    // second.
    expect(sent('resend-activation-code')).toEqual([]);
    await fireEvent.press(screen.getByTestId('btnSupplier'));
    await wait(1);
    expect(sent('resend-activation-code')).toEqual([{ phone: '0912345678', countryCode: '+84', supplier: 'ZALO' }]);
    // The countdown starts again after sending, so the button is hidden at once.
    expect(screen.queryByTestId('btnResent')).toBeNull();
    // The text names the way that the code took in the end.
    await wait(1);
    expect(screen.getByText(/by SMS/)).toBeTruthy();
  });

  it('is sent at once elsewhere; a refusal is read', async () => {
    store.dispatch(setIsoCode('TH'));
    store.dispatch(setVerifyUser({ ...mai, phone: '0812345678', countryCode: '+66' }));
    // Only the English text is filled, which is the language the tests run in.
    const errorText = { en: 'Too many codes', vi: '', th: '', id: '', ms: '', ko: '' };
    answers = { 'resend-activation-code': failed({ code: 'MAX_SMS_RESEND_ACTIVATION', errorText }) };
    await open('VerifyPhoneNumber', 'TH');
    await wait(31);
    await fireEvent.press(screen.getByTestId('btnResent'));
    await wait(1);
    // Outside Vietnam one press sends the request, and it names no supplier.
    expect(sent('resend-activation-code')).toEqual([{ phone: '0812345678', countryCode: '+66' }]);
    expect(screen.getByText('Too many codes')).toBeTruthy();
    // A refused request hides the button as well, so it cannot be repeated right away.
    expect(screen.queryByTestId('btnResent')).toBeNull();
  });
});
