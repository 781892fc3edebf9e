import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { slice } from '@/state/slice';

export interface SignUpForm {
  name?: string;
  phone?: string;
  email?: string;
  referralCode?: string;
}

declare module '@/state/slice' {
  interface RootState {
    signUp?: SignUpForm;
  }
}

const SET_DATA_SIGN_UP = 'SET_DATA_SIGN_UP';
const RESET_DATA_SIGN_UP = 'RESET_DATA_SIGN_UP';
const EMPTY: SignUpForm = {};

/** The sign-up form, kept while the app starts afresh in another country. */
const signUp = slice('signUp', { of: 'phone', saved: true }, EMPTY, {}, (state, { type, payload }) => {
  if (type === SET_DATA_SIGN_UP) return payload as SignUpForm;
  // Whoever signs in needs it no more.
  return type === RESET_DATA_SIGN_UP || type === AUTH_SIGN_IN ? EMPTY : state;
});

export const SignUpActions = {
  setData: (payload: SignUpForm) => ({ type: SET_DATA_SIGN_UP, payload }) as const,
  resetData: () => ({ type: RESET_DATA_SIGN_UP }) as const,
};

export const SignUpSelector = { getData: signUp.read };
