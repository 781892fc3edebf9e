import { useCallback } from 'react';
import { getKeyConfigSetting } from '@/api/keyConfiguration';
import { updateUserCountry } from '@/api/user';
import { changeRemoteConfigSetting, getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { COUNTRIES, type Country, type IsoCode } from '@/lib/constants/countries.ts';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { getIsoCodeGlobal, getUserIdGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { translate } from '@/lib/translations';
import { setIsoCode, withLoading } from '@/state/app/app';
import { restart } from '@/state/app/restart';
import { isBookingKept } from '@/state/booking/leftBooking';
import { type AppThunk, useAppDispatch } from '@/state/store';
import { getUserInfo } from './appData';

/** Whether the app could start in a country at all. */
async function isReachable(isoCode: IsoCode): Promise<boolean> {
  const { BASE_URL, ACCESS_KEY_ENV } = await getRemoteConfigSetting();
  if (!BASE_URL || !ACCESS_KEY_ENV) return false;
  return (await getKeyConfigSetting(BASE_URL, ACCESS_KEY_ENV[isoCode], isoCode)).isSuccess;
}

/** Moves the signed-in customer's account; the new session counts in both countries. */
async function moveAccount(isoCode: IsoCode): Promise<boolean> {
  const { isSuccess, data } = await updateUserCountry(isoCode);
  const { token, refreshToken } = data ?? {};
  if (!isSuccess || !token || !refreshToken) return false;
  return changeRemoteConfigSetting((stored) => ({ ...stored, token, refreshToken }));
}

const restartIn =
  (isoCode: IsoCode): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Until the restart, no request is sent: session and keys of one country don't fit the other's backend.
    setCountryCodeToGlobal('');
    dispatch(setIsoCode(isoCode));
    // Without a key the next start waits for the new country's instead of calling it with the former one's.
    await changeRemoteConfigSetting((stored) =>
      getUserIdGlobal()
        ? { ...stored, ACCESS_KEY: null }
        : { BASE_URL: stored.BASE_URL, ACCESS_KEY_ENV: stored.ACCESS_KEY_ENV },
    );
    await restart();
  };

/** False where nothing has changed. */
const changeCountry =
  (isoCode: IsoCode): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isSignedIn = getUserIdGlobal() !== null;
    if (!(await isReachable(isoCode)) || (isSignedIn && !(await moveAccount(isoCode)))) {
      void tell('ERROR_TRY_AGAIN');
      return false;
    }

    // The account has moved, so whatever fails now, the app follows it.
    if (isSignedIn) await dispatch(getUserInfo()).catch(() => undefined);
    await dispatch(restartIn(isoCode));
    return true;
  };

/**
 * A sign-in doesn't move the account: the app goes to the account's country. Customers who are in the middle of a booking
 * choose between the two. False where the app stays.
 */
export const followAccount =
  (isoCode: IsoCode): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const country = COUNTRIES.find((one) => one.isoCode === isoCode);
    if (!country || isoCode === getIsoCodeGlobal()) return false;
    if (isBookingKept(getState())) {
      const answer = await ask(
        'SIGN_IN.ACCOUNT_ABROAD',
        { leave: 'SIGN_IN.CHANGE_COUNTRY', keep: 'SIGN_IN.FINISH_BOOKING' },
        { values: { t: translate(country.key) }, isLocked: true },
      );
      if (answer !== 'leave') return false;
    }
    await dispatch(restartIn(isoCode));
    return true;
  };

/** The way to another country: another backend, other services and prices. The app starts anew there. */
export function useChangeIsoCode() {
  const dispatch = useAppDispatch();
  const submitChangeIsoCode = useCallback(
    ({ isoCode }: Pick<Country, 'isoCode'>) => withLoading(() => dispatch(changeCountry(isoCode))),
    [dispatch],
  );
  return { submitChangeIsoCode };
}
