import { updateProfile } from '@/api/user';
import type { LoginType, VERIFY_USER_INACTIVE } from '@/lib/constants/account.ts';
import type { SupplierType } from '@/lib/constants/countries.ts';
import type { Session, SignUpRequest } from '@/lib/records/account.ts';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';
import { getUserInfo } from './appData';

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
  { of: 'country', saved: true, secret: 'signUpUserData' },
  first,
  { setVerifyUser: 'signUpUserData' },
  (state, { type }) => (type === VERIFY_PHONE_RESET_DATA || type === AUTH_SIGN_IN ? first : state),
);

export const { setVerifyUser } = verifyPhoneNumber.actions;
export const resetVerifyData = () => ({ type: VERIFY_PHONE_RESET_DATA }) as const;

/** Saves what was corrected in the sign-up form after the account had been created. */
export const saveCorrections =
  ({ name, email = '' }: VerificationRecord): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { user } = getState().app;
    const savedEmail = user?.email ?? user?.emails?.[0]?.address ?? '';
    if (!user || !name || (name === user.name && email === savedEmail)) return;
    const { isSuccess } = await updateProfile({ name, email });
    if (isSuccess) await dispatch(getUserInfo());
  };

/** Names the way that a new code took, unless the account waits no longer. */
export const setCodeSupplier =
  (supplier: SupplierType): AppThunk =>
  (dispatch, getState) => {
    const { signUpUserData } = verifyPhoneNumber.read(getState());
    if (signUpUserData) dispatch(setVerifyUser({ ...signUpUserData, supplier }));
  };
