import { resendActivationCode } from '@/api/activation';
import { FROM_SCREENS, VERIFY_USER_INACTIVE } from '@/lib/constants/account.ts';
import { API_ERROR_CODE } from '@/lib/constants/api.ts';
import { PHONE_NUMBERS, type PhoneCountry } from '@/lib/constants/countries.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { getLocaleGlobal } from '@/lib/globals';
import { go } from '@/lib/navigation';
import type { Session } from '@/lib/records/account.ts';
import { getDefaultCountryWithIsoCode, getPhoneNumber } from '@/lib/tools/phones';
import { AppSelector, withLoading } from '@/state/app/app';
import { getUserInfo, updateDataAfterSignIn } from '@/state/session/appData';
import { signIn } from '@/state/session/auth';
import { followAccount } from '@/state/session/changeCountry';
import { setVerifyUser, type VerificationRecord } from '@/state/session/signUp';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import type { AfterSignIn } from './feature';

/** Whose dial code a number has unless the customer chooses another. */
export function useOwnCountry(): PhoneCountry {
  const isoCode = useAppSelector(AppSelector.isoCode);
  return getDefaultCountryWithIsoCode(isoCode ?? undefined) ?? PHONE_NUMBERS[0];
}

/** Without the account's data the app takes its customer for a guest: they are asked for until they are there. */
const meetCustomer =
  ({ callback }: AfterSignIn): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().app.user) return;
    const result = await withLoading(() => dispatch(getUserInfo(callback)));
    if (!result || result.isSuccess || result.error?.code === API_ERROR_CODE.USER_NOT_FOUND) return;
    const answer = await ask('SIGN_IN.ACCOUNT_NOT_LOADED', { again: 'STATE.TRY_AGAIN' }, { isLocked: true });
    if (answer) await dispatch(meetCustomer({ callback }));
  };

/** The end of every way in: keeps the session and leads back to where an account was asked for. */
export const completeSignIn =
  (session: Session, { callback, from }: AfterSignIn = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(signIn(session));
    if (await dispatch(followAccount(session.isoCode))) return;
    await dispatch(updateDataAfterSignIn({ ...session, callback, from, locale: getLocaleGlobal() }));
    await dispatch(meetCustomer({ callback }));
  };

export function useSignIn({ callback, from: asked }: AfterSignIn = {}) {
  const dispatch = useAppDispatch();
  return (session: Session, from = asked): Promise<void> => dispatch(completeSignIn(session, { callback, from }));
}

/** Sends a code to the phone of an account that was never activated, and goes where it is entered. */
export function useActivation({ from = FROM_SCREENS.SIGN_UP_PASSWORD, ...after }: AfterSignIn = {}) {
  const dispatch = useAppDispatch();
  /** `form`: what was typed for a new account. */
  return async (phone: string, countryCode: string, form?: VerificationRecord): Promise<void> => {
    const result = await withLoading(() => resendActivationCode(phone, countryCode));
    dispatch(
      setVerifyUser(
        form ?? { phone: getPhoneNumber(phone, countryCode), countryCode, loginType: VERIFY_USER_INACTIVE },
      ),
    );
    go('VerifyPhoneNumber', { ...after, from, supplier: result.data?.supplier });
    // An earlier code may still be good, so the customer gets there in any case.
    if (!result.isSuccess) void handleError(result.error);
  };
}
