import type { LoginType, VERIFY_USER_INACTIVE } from '@/lib/constants/account.ts';
import type { SupplierType } from '@/lib/constants/countries.ts';
import type { Session, SignUpRequest } from '@/lib/records/account.ts';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

/** What a sign-in service told about the customer, and the session that it began. */
export interface SocialAccount extends Omit<Session, 'isoCode'> {
  name: string;
  avatar?: string | null;
  email?: string | null;
}

/** Beyond phone and way in, a record holds what its flow knows. */
export interface VerificationRecord extends Partial<Omit<SignUpRequest, 'loginType' | 'appVersion'>> {
  /** With its leading 0. */
  phone: string;
  countryCode: string;
  loginType: LoginType | typeof VERIFY_USER_INACTIVE;
  infoLoginSocial?: SocialAccount;
  /** The way that the last code took. */
  supplier?: SupplierType;
}

export interface VerificationState {
  isLoading: boolean;
  signUpUserData: VerificationRecord | null;
}

const first: VerificationState = { isLoading: false, signUpUserData: null };

const VERIFY_PHONE_RESET_DATA = 'VERIFY_PHONE_RESET_DATA';

declare module '@/state/slice' {
  interface RootState {
    verifyPhoneNumberReducer?: VerificationState;
  }
}

/**
 * The account that waits for its one-time code. While there is one, the app opens where the code is entered. Whoever is
 * signed in waits for none.
 */
export const verifyPhoneNumber = slice(
  'verifyPhoneNumberReducer',
  { of: 'country', saved: true, cipher: { seal: sealVerification, open: openVerification } },
  first,
  { setVerifyUser: ['signUpUserData', 'VERIFY_PHONE_SET_USER_DATA'] },
  (state, { type }) => (type === VERIFY_PHONE_RESET_DATA || type === AUTH_SIGN_IN ? first : state),
);

export const { setVerifyUser } = verifyPhoneNumber.actions;
export const resetVerifyData = () => ({ type: VERIFY_PHONE_RESET_DATA }) as const;

/** Names the way that a new code took, unless the account waits no longer. */
export const setCodeSupplier =
  (supplier: SupplierType): AppThunk =>
  (dispatch, getState) => {
    const { signUpUserData } = verifyPhoneNumber.read(getState());
    if (signUpUserData) dispatch(setVerifyUser({ ...signUpUserData, supplier }));
  };

/** For the disk, where the session of a sign-in service lies enciphered. Without a key it is left out. */
async function sealVerification(state: VerificationState, key?: string): Promise<VerificationState> {
  const account = state.signUpUserData?.infoLoginSocial;
  if (!state.signUpUserData || !account) return state;
  const { encryptWithHMAC } = await import('@/lib/backend/cipher');
  const seal = (text: string) => (key ? encryptWithHMAC(text, key) : '');
  const infoLoginSocial = { ...account, token: seal(account.token), refreshToken: seal(account.refreshToken) };
  return { ...state, signUpUserData: { ...state.signUpUserData, infoLoginSocial } };
}

/** Back from the disk. An account whose session cannot be read must sign in again. */
async function openVerification(state: VerificationState, key?: string): Promise<VerificationState> {
  const account = state.signUpUserData?.infoLoginSocial;
  if (!state.signUpUserData || !account) return state;
  const { decryptWithHMAC } = await import('@/lib/backend/cipher');
  const token = key && decryptWithHMAC(account.token, key);
  const refreshToken = key && decryptWithHMAC(account.refreshToken, key);
  if (!token || !refreshToken) return first;
  return {
    ...state,
    signUpUserData: { ...state.signUpUserData, infoLoginSocial: { ...account, token, refreshToken } },
  };
}
