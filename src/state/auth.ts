import type { IsoCode } from '@/lib/constants/countries.ts';
import { AUTH_LOADING, AUTH_LOGOUT, AUTH_SIGN_IN } from './authTypes';
import { tableSlice } from './tableSlice';

export { AUTH_LOADING, AUTH_LOGOUT, AUTH_SIGN_IN } from './authTypes';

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
  isSignout: boolean;
  /** Its tokens are enciphered; the secure store has them in the clear. */
  userToken: SignInRecord | null;
  /** Who signed in last: the customer's slices are theirs. */
  owner: string | null;
}

const first: AuthState = { isLoading: true, isSignout: false, userToken: null, owner: null };

export const auth = tableSlice(first, { setLoadingInitApp: ['isLoading', AUTH_LOADING, true] }, (state, action) => {
  if (action.type === AUTH_LOGOUT) return { ...state, userToken: null, isSignout: true };
  if (action.type !== AUTH_SIGN_IN) return state;
  const userToken = action.payload as SignInRecord;
  return { ...state, userToken, isSignout: false, owner: userToken.userId };
});

export const { setLoadingInitApp } = auth.actions;
