import { deleteAccount as deleteAccountAPI } from '@/api/user';
import { removeTokenAndRefreshToken, updateToken } from '@/lib/backend/secureConfig';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError, offerSupport, type Refusals } from '@/lib/dialogs/errors';
import { clearAppMetricaProfile, isAppMetricaReady } from '@/lib/reports/events';
import { trackingLogout } from '@/lib/reports/trackers';
import { sleep } from '@/lib/tools/textHelpers';
import { keyValue } from '@/platform/keyValue';
import { showLoading, withLoading } from '@/state/app/app';
import { AUTH_FORGET, AUTH_LOGOUT, AUTH_SIGN_IN, auth, type SignInRecord } from '@/state/app/authSlice';
import { restart } from '@/state/app/restart';
import { VoiceCallHelpers } from '@/state/app/voiceCalls';
import { keepBooking } from '@/state/booking/leftBooking';
import { loadCurrentDraft } from '@/state/booking/otherDrafts';
import type { AppThunk } from '@/state/store';
import { leaveSession } from './leftSession';

export const { setLoadingInitApp } = auth.actions;

export const signIn =
  ({ token, refreshToken, expiredAt, userId, isoCode }: SignInRecord): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await updateToken(token, refreshToken);
    dispatch({ type: AUTH_SIGN_IN, payload: { expiredAt, userId, isoCode } });
  };

let leaving: Promise<void> | null = null;

/** A log-out is under way: whatever fails for want of a session now needs no word. */
export const isLeaving = (): boolean => leaving !== null;

const endSession =
  ({ isFull }: { isFull: boolean }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Whoever logs out is out in the end, whichever step fails.
    const attempt = async (step: () => unknown): Promise<void> => {
      try {
        await step();
      } catch {}
    };

    const { user } = getState().app;
    if (isFull) await attempt(VoiceCallHelpers.onPushLogout);
    await attempt(leaveSession);
    // First the session itself: what loads anew for a guest must not carry it.
    await attempt(removeTokenAndRefreshToken);
    if (!isFull) {
      await dispatch(loadCurrentDraft());
      dispatch(keepBooking());
    }
    dispatch({ type: AUTH_LOGOUT });
    if (isFull) dispatch({ type: AUTH_FORGET });
    if (isAppMetricaReady()) {
      trackingLogout({ phone: user?.phone, countryCode: user?.countryCode, userId: user?._id });
      clearAppMetricaProfile();
    }
  };

const leave =
  (isFull: boolean): AppThunk<Promise<void>> =>
  (dispatch) => {
    leaving ??= withLoading(() => dispatch(endSession({ isFull }))).finally(() => {
      leaving = null;
    });
    return leaving;
  };

/** Logs out and starts the app afresh. */
export const logout = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(leave(true));
  await dispatch(startAfresh());
};

const startAfresh = (): AppThunk<Promise<void>> => async (dispatch) => {
  await sleep(300);
  dispatch(showLoading(false));
  await restart();
};

/** Logs out where the app goes on: the session had ended anyway. */
export const logoutOnly = (): AppThunk<Promise<void>> => leave(false);

const REFUSALS: Refusals = {
  USER_HAS_ACTIVE_TASK: 'USER_HAS_ACTIVE_TASK',
  USER_ALREADY_HAVE_TASK: 'USER_ALREADY_HAVE_TASK',
  USER_DELETED_TOO_MANY_TIMES: offerSupport('USER_DELETED_TOO_MANY_TIMES'),
  DELETE_FAILED: offerSupport('DELETE_ACCOUNT_FAILED'),
  USER_HAS_ACTIVE_SUBSCRIPTION: 'USER_HAS_ACTIVE_SUBSCRIPTION',
  USER_ALREADY_HAVE_SUBSCRIPTION: 'USER_HAS_ACTIVE_SUBSCRIPTION',
  USER_HAS_ACTIVE_SCHEDULE: 'USER_HAS_ACTIVE_SCHEDULE',
  USER_ALREADY_HAVE_SCHEDULE: 'USER_HAS_ACTIVE_SCHEDULE',
  USER_HAS_OUTSTANDING_PAYMENT_STATUS_NEW: 'USER_HAS_OUTSTANDING_PAYMENT_STATUS_NEW',
  USER_TYPE_IS_NOT_ASKER: offerSupport('USER_TYPE_IS_NOT_ASKER'),
};

/** Deletes the account and, once the customer has read so, logs out; else says what keeps it. */
export const deleteAccount =
  (reason: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const result = await withLoading(() => deleteAccountAPI(reason));
    if (!result.isSuccess) return handleError(result.error, REFUSALS);
    await tell('DELETE_ACCOUNT_SUCCESS');
    // The name that Apple told at the first sign-in.
    await keyValue.remove('USER_INFO_APPLE_KEY').catch(() => {});
    await dispatch(leave(true));
    await dispatch(startAfresh());
  };
