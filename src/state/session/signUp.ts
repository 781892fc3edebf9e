import type { UnknownAction } from 'redux';
import type { LoginType, VERIFY_USER_INACTIVE } from '@/lib/constants/account.ts';
import type { SupplierType } from '@/lib/constants/countries.ts';
import type { Session, SignUpRequest } from '@/lib/records/account.ts';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import type { AppThunk } from '@/state/store';
import { tableSlice } from '@/state/tableSlice';

// --- The account that waits for its one-time code -----------------------------------------------------------------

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

/** While it holds an account, the app opens where the code is entered. Whoever is signed in waits for none. */
export const verifyPhoneNumber = tableSlice(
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
    const { signUpUserData } = getState().verifyPhoneNumberReducer;
    if (signUpUserData) dispatch(setVerifyUser({ ...signUpUserData, supplier }));
  };

/** For the disk, where the session of a sign-in service lies enciphered. Without a key it is left out. */
export async function sealVerification(state: VerificationState, key?: string): Promise<VerificationState> {
  const account = state.signUpUserData?.infoLoginSocial;
  if (!state.signUpUserData || !account) return state;
  const { encryptWithHMAC } = await import('@/lib/backend/cipher');
  const seal = (text: string) => (key ? encryptWithHMAC(text, key) : '');
  const infoLoginSocial = { ...account, token: seal(account.token), refreshToken: seal(account.refreshToken) };
  return { ...state, signUpUserData: { ...state.signUpUserData, infoLoginSocial } };
}

/** Back from the disk. An account whose session cannot be read must sign in again. */
export async function openVerification(state: VerificationState, key?: string): Promise<VerificationState> {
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

// --- The sign-up form, kept while the app starts afresh in another country ------------------------------------------

export interface SignUpForm {
  name?: string;
  phone?: string;
  email?: string;
  referralCode?: string;
}

const SET_DATA_SIGN_UP = 'SET_DATA_SIGN_UP';
const RESET_DATA_SIGN_UP = 'RESET_DATA_SIGN_UP';
const EMPTY: SignUpForm = {};

export function signUp(state = EMPTY, action: UnknownAction): SignUpForm {
  if (action.type === SET_DATA_SIGN_UP) return action.payload as SignUpForm;
  return action.type === RESET_DATA_SIGN_UP ? EMPTY : state;
}

export class SignUpActions {
  static setData(payload: SignUpForm) {
    return { type: SET_DATA_SIGN_UP, payload } as const;
  }
  static resetData() {
    return { type: RESET_DATA_SIGN_UP } as const;
  }
}

export const SignUpSelector = { getData: (state: { signUp: SignUpForm }): SignUpForm => state.signUp };
