/*
 * Sends a fixed set of named events to the platform's analytics, and passes log lines and failures
 * on to the crash reports. Event parameters all go through `log`, which redacts them first. Task
 * events exist under two names, and the number of tasks the customer has done picks one. Failures
 * take a separate way: an Error is recorded as it is, while anything else is reduced to its codes.
 */
import { getUserIdGlobal } from '@/lib/globals';
import { analytics, crashReports } from '@/platform/analytics';
import type { Fields } from './events';
import { codesOf, redact } from './redact';

/** Booking steps whose screen views carry the service id. */
const LIST_SCREEN_POST_TASK: readonly string[] = ['PostTaskStep1', 'PostTaskStep2', 'PostTaskStep3', 'PostTaskStep4'];

const NAME = {
  LOGIN_SUCCESS: 'login_success',
  REGISTER_SUCCESS: 'register_success',
  TASK_POST_SUCCESS_NEW_USER: 'task_post_success_new_user',
  TASK_POST_SUCCESS_OLD_USER: 'task_post_success_old_user',
  TASK_CANCELED_NEW: 'task_canceled_new',
  TASK_CANCELED_OLD: 'task_canceled_old',
  TASK_EXPIRED_NEW: 'task_expired_new',
  TASK_EXPIRED_OLD: 'task_expired_old',
  RATE_TASK_NEW_USER: 'rate_task_new_user',
  RATE_TASK_OLD_USER: 'rate_task_old_user',
  SCREEN_VIEW: 'screen_view',
  REDEEM_SUCCESS: 'redeem_success',
} as const;

const log = (name: string, parameters: Fields = {}): void => analytics.logEvent(name, redact(parameters) as Fields);

/**
 * Zero, null and undefined all count as new: `taskPosted(0)` gives 'task_post_success_new_user',
 * `taskPosted(3)` gives 'task_post_success_old_user'.
 */
const byCustomer = (newCustomer: string, returning: string) => (taskDone: number | null | undefined) =>
  taskDone ? returning : newCustomer;
const taskPosted = byCustomer(NAME.TASK_POST_SUCCESS_NEW_USER, NAME.TASK_POST_SUCCESS_OLD_USER);
const taskCanceled = byCustomer(NAME.TASK_CANCELED_NEW, NAME.TASK_CANCELED_OLD);
const taskRated = byCustomer(NAME.RATE_TASK_NEW_USER, NAME.RATE_TASK_OLD_USER);

export const TrackFirebaseAnalytics = {
  NAME,
  screenView(screenName: string, serviceId?: string): void {
    // 'PostTaskStep2' with a service id sends three fields; without an id, or on a screen outside
    // the list, only the screen name goes out.
    const isBooking = serviceId && LIST_SCREEN_POST_TASK.some((name) => name === screenName);
    log(NAME.SCREEN_VIEW, isBooking ? { screenName, serviceId, userId: getUserIdGlobal() } : { screenName });
  },
  loginSuccess: (phone?: string) => log(NAME.LOGIN_SUCCESS, { phone }),
  registerSuccess: (phone?: string) => log(NAME.REGISTER_SUCCESS, { phone }),
  taskPostSuccess: (serviceId?: string, taskDone?: number) => log(taskPosted(taskDone), { serviceId }),
  taskCanceled: (serviceId?: string, taskDone?: number) => log(taskCanceled(taskDone), { serviceId }),
  rateTaskUser: (taskDone?: number) => log(taskRated(taskDone)),
  redeemSuccess: ({ incentiveId }: { incentiveId: string }) => log(NAME.REDEEM_SUCCESS, { incentiveId }),
};

export const logToCrashReports = (text: string): void => crashReports.log(text);
/**
 * A thrown record such as `{ code: 'X', message: 'text' }` keeps its code and loses its message.
 * Null becomes an Error that reads "null".
 */
export const reportCrash = (failure: unknown): void =>
  crashReports.record(failure instanceof Error ? failure : new Error(JSON.stringify(codesOf(failure))));
