/*
 * Turns a refused sign-in or sign-up into a dialog. codeOf reduces the error to one code,
 * showRefusal looks it up in the table, and handleError shows the entry. Where the caller passes a
 * way out, a dialog offering that way replaces the plain entry for its code.
 */
import { ask } from '@/lib/dialogs/dialogs';
import { handleError, offerSupport, type Refusals } from '@/lib/dialogs/errors';
import { go } from '@/lib/navigation';
import type { ApiError } from '@/lib/records/foundation.ts';

/** Brings an account to life that never was. */
export async function offerActivation(activate: () => unknown): Promise<void> {
  const answer = await ask('LOGIN_MESSAGE_ACCOUNT_ACTIVE', {
    support: 'ACCOUNT_SUPPORT_ACTION',
    activate: { text: 'ACCOUNT_ACTIVATION_BUTTON_ACTIVATION', testID: 'btnActive' },
  });
  // An answer other than these two does nothing, so closing the dialog leaves the customer where
  // they were.
  if (answer === 'support') go('HelpCenter');
  if (answer === 'activate') await activate();
}

async function offerLogIn(logIn: () => unknown): Promise<void> {
  const answer = await ask('NUMBER_PHONE_EXITS', { back: 'BTN_BACK', logIn: 'LOGIN' });
  if (answer === 'logIn') logIn();
}

/** Why an account is not opened, by the backend's code. */
const REFUSALS: Refusals = {
  INVALID_PASSWORD: 'DIALOG.USERNAME_PASSWORD_INCORRECT',
  USERNAME_PASSWORD_INCORRECT: 'DIALOG.USERNAME_PASSWORD_INCORRECT',
  signedOut: 'DIALOG.USERNAME_PASSWORD_INCORRECT',
  LOCKED: offerSupport('LOGIN_MESSAGE_ACCOUNT_LOCK'),
  USER_LOCKED: offerSupport('LOGIN_MESSAGE_ACCOUNT_LOCK'),
  USER_TYPE_INCORRECT: offerSupport('LOGIN_MESSAGE_USER_TYPE_INCORRECT'),
  USER_INACTIVE: offerSupport('LOGIN_MESSAGE_ACCOUNT_ACTIVE'),
  EMAIL_USED: 'MESSAGE_EMAIL_EXIST',
  PHONE_USED: 'NUMBER_PHONE_EXITS',
  REFERRAL_CODE_INVALID: 'REFERRAL_CODE_INVALID',
  NETWORK_REQUEST_FAILED: 'ERROR.NETWORK_REQUEST_FAILED',
};

/** The finer code wins over the general one. */
export const codeOf = (error: unknown): string => {
  // A null or undefined error becomes an empty object and gives ''.
  const { code, data } = (error ?? {}) as Partial<ApiError>;
  const subCode = (data as { subCode?: unknown } | null | undefined)?.subCode;
  // { code: 'LOCKED', data: { subCode: 'INVALID_PASSWORD' } } gives 'INVALID_PASSWORD', so the
  // customer reads about the password and not about a lock. An empty subCode falls back to code.
  return String(subCode || code || '');
};

/**
 * Both are optional. Without activate, USER_INACTIVE keeps the table's offer of support; without
 * logIn, PHONE_USED is only a message.
 */
interface Ways {
  activate?: () => unknown;
  logIn?: () => unknown;
}

/** Says why, and offers what helps. */
export const showRefusal = (error: unknown, { activate, logIn }: Ways = {}): Promise<void> =>
  handleError(
    { ...(error as ApiError), code: codeOf(error) },
    {
      ...REFUSALS,
      ...(activate && { USER_INACTIVE: () => offerActivation(activate) }),
      ...(logIn && { PHONE_USED: () => offerLogIn(logIn) }),
    },
  );
