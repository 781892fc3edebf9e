import type { IsoCode } from '@/lib/constants/countries.ts';
import { slice } from '@/state/slice';

export const AUTH_SIGN_IN = 'AUTH/SIGN_IN';
export const AUTH_LOGOUT = 'AUTH/LOGOUT';
/** The customer has left, or the account is gone: what the phone kept for the next sign-in goes too. */
export const AUTH_FORGET = 'AUTH/FORGET';

export interface SignInRecord {
  token: string;
  refreshToken: string;
  expiredAt: string;
  userId: string;
  isoCode: IsoCode;
}

export interface AuthState {
  /** The splash is shown. */
  isLoading: boolean;
  /** Its tokens lie in the credential store alone. */
  userToken: Omit<SignInRecord, 'token' | 'refreshToken'> | null;
  /** Who signed in last: what the customer's slices hold is theirs. */
  owner: string | null;
}

const first: AuthState = { isLoading: true, userToken: null, owner: null };

export const auth = slice(
  'auth',
  // The splash belongs to the first start.
  { of: 'phone', saved: true, atRest: () => ({ isLoading: false }) },
  first,
  { setLoadingInitApp: ['isLoading', true] },
  (state, action) => {
    if (action.type === AUTH_LOGOUT) return { ...state, userToken: null };
    if (action.type === AUTH_FORGET) return { ...state, owner: null };
    if (action.type !== AUTH_SIGN_IN) return state;
    const userToken = action.payload as NonNullable<AuthState['userToken']>;
    return { ...state, userToken, owner: userToken.userId };
  },
);
