/*
 * Keeps the rules for what a customer has chosen while rating, and sends a rating or its
 * correction to the backend. A page starts with startChoice, passes star changes through
 * withStars, asks isComplete, and then dispatches sendRating. Both ways of sending return true on
 * success and false after the error was handled, so a page can stay open with its input. After a
 * success both go through settle, which brings the app's own copies of the task up to date.
 */
import { customerRating, updateRatingTask } from '@/api/rating';
import { getFavouriteTaskers, getSuggestFavouriteTaskers } from '@/api/taskers';
import { getHistoryTask, getTaskDone } from '@/api/tasks';
import { markStale } from '@/lib/backend/answers';
import { LIST_ERROR_WHEN_RATING } from '@/lib/constants/feedback.ts';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { go } from '@/lib/navigation';
import type { RatingRequest, Task, TaskRate } from '@/lib/records/task.ts';
import { trackingCleverTapRateTasker } from '@/lib/reports/trackers';
import { isHere } from '@/lib/taskCountry';
import { withLoading } from '@/state/app/app';
import { FinancialAccountSelector, getFinancialAccount } from '@/state/payments/wallet';
import type { AppThunk } from '@/state/store';
import { changeTaskPage, refreshTasks } from '@/state/tasks/activity';

/** What the customer has chosen so far. */
export interface Choice {
  /**
   * 0 until the customer has tapped a star.
   */
  stars: number;
  reasons: readonly string[];
  badges: readonly string[];
  isFavourite: boolean;
  /** Null once a proposed amount was taken back. */
  tip: number | null;
  review: string;
}

/**
 * Five stars preselect the tasker as a favourite; fewer stars do not.
 */
export const startChoice = (stars = 0): Choice => ({
  stars,
  reasons: [],
  badges: [],
  isFavourite: stars === 5,
  tip: 0,
  review: '',
});

/** Another number of stars asks other questions and resets their answers. Only the written review stays. */
export const withStars = (choice: Choice, stars: number): Choice =>
  stars === choice.stars ? choice : { ...startChoice(stars), review: choice.review };

/**
 * Five stars suffice alone. With one to four a reason is needed, and 0 stars fail as well because
 * startChoice leaves the reasons empty.
 */
export const isComplete = ({ stars, reasons }: Choice): boolean => stars === 5 || reasons.length > 0;

/**
 * Puts the rate on the task page at once, then has the lists and the stored answers about past
 * tasks fetched anew, as they still hold the task without this rate.
 */
function settle(taskId: string, rate: TaskRate): void {
  changeTaskPage(taskId, { rated: true, rate });
  refreshTasks();
  markStale(getHistoryTask);
  markStale(getTaskDone);
}

/** The rating waits beneath, as it was written. */
const offerTopUp =
  (tip: number): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const answer = await ask('BALANCE_NOT_ENOUGH', { close: 'CLOSE', topUp: 'ADD_MONEY' });
    // Read after the dialog was answered, so it is the balance of that moment; an unknown account
    // counts as 0. A tip of 50000 with 30000 in the account proposes 20000, and a balance above
    // the tip proposes 0, never a negative amount.
    const { FMainAccount: balance = 0 } = FinancialAccountSelector.financialAccount(getState()) ?? {};
    if (answer === 'topUp') go('TopUp', { amount: Math.max(0, tip - balance) });
  };

/**
 * An empty service id falls back to serviceId as a missing one does. Badges and review are left
 * out entirely when there are none; a review of only spaces counts as none.
 */
function requestOf(task: Task, choice: Choice, statusUser: string): RatingRequest {
  const { service, serviceId = '', taskPlace } = task;
  const review = choice.review.trim();
  return {
    taskId: task._id,
    serviceId: service?._id || serviceId,
    serviceName: service?.name ?? task.serviceName,
    statusUser,
    city: taskPlace?.city ?? '',
    country: taskPlace?.country ?? '',
    rate: choice.stars,
    isFavourite: choice.isFavourite,
    feedBack: [...choice.reasons],
    tip: choice.tip,
    ...(choice.badges.length && { badges: [...choice.badges] }),
    ...(review && { review }),
  };
}

/** True once the backend has the rating; else the customer has read why not. */
export const sendRating =
  (task: Task, choice: Choice): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { user, configSpecialPreBooking } = getState().app;
    const request = requestOf(task, choice, user?.status ?? '');
    const campaignName = task.isTetBooking ? configSpecialPreBooking?.name : null;
    // Tracked before the request is sent, so refused attempts are reported too.
    trackingCleverTapRateTasker({ ...request, tip: request.tip ?? undefined, campaignName });
    const result = await withLoading(() => customerRating(request));
    if (!result.isSuccess) {
      // Keyed by error code: a text to show, or for a task of the country the customer is in, a
      // function that offers to top up.
      const refusals = {
        // What is topped up here stays here.
        [LIST_ERROR_WHEN_RATING.BALANCE_NOT_ENOUGH]: isHere(task)
          ? () => dispatch(offerTopUp(choice.tip ?? 0))
          : 'BALANCE_NOT_ENOUGH',
        TASK_CANNOT_BE_RATED: 'RATING.RATED_ALREADY',
      } as const;
      await handleError(result.error, refusals);
      // A refusal can mean that the task has changed elsewhere, for example that it is rated
      // already.
      refreshTasks();
      return false;
    }
    const { feedBack, review = '' } = request;
    settle(task._id, { rate: choice.stars, feedBack, review });
    // A tip changes the balance. The rating doesn't wait for the new one.
    if (choice.tip) void dispatch(getFinancialAccount());
    if (choice.isFavourite) {
      markStale(getFavouriteTaskers);
      markStale(getSuggestFavouriteTaskers);
    }
    return true;
  };

/** Once, within a week. True when the backend has it; else the customer has read why not. */
export async function correctRating(
  { _id: taskId, rate: before }: Task,
  stars: number,
  text: string,
): Promise<boolean> {
  const review = text.trim();
  // The request carries no reasons; the ones kept below are for the app's own copy.
  const result = await withLoading(() => updateRatingTask({ taskId, rate: stars, review }));
  if (!result.isSuccess) {
    await handleError(result.error);
    return false;
  }
  // What was wrong with two stars is no reason for five.
  const reasons = before?.rate === stars ? before.feedBack : [];
  const rate = { ...before, rate: stars, feedBack: reasons, ...(review && { review }) };
  settle(taskId, { ...rate, updatedAt: new Date().toISOString() });
  // Awaited before returning, so the page goes back only after this message is done.
  await tell('RATING.CORRECTED');
  return true;
}
