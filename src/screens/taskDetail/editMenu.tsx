/*
 * Builds the edit menu of a booked task, reports the choice to analytics and runs it. Entries are
 * gathered as `Change` objects that carry their own action, so the code after the panel needs no
 * case for each of them. Cancelling takes a longer path: it may first propose another time, and
 * leaves the page only once the task is really cancelled.
 */
import { choose, type Option } from '@/components/panels/choose';
import { askToCancel, reportCancelling } from '@/components/tasks/askToCancel';
import { ask } from '@/lib/dialogs/dialogs';
import { goBack } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import type { ServiceClicks } from '@/lib/reports/table';
import { isTaskPosted } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { isPremiumOffered } from '@/state/booking/premium';
import type { AppThunk } from '@/state/store';
import { settingsOf } from '@/state/tasks/countrySettings';
import { updatePremiumTask } from '@/state/tasks/taskChanges';

/**
 * An entry without an `action` still runs, but its choice isn't reported.
 */
interface Change extends Option {
  run: () => unknown;
  /** As analytics know it. */
  action?: keyof ServiceClicks['PostTaskCompleted'];
}

/** Another time is the better way out; without it, the quiet button is the one that changes nothing. */
const askForAnotherTime = (about: string, canReschedule: boolean) =>
  canReschedule
    ? ask(
        'CANCEL_TASK.CONTENT_CONFIRM',
        {
          close: 'ANSWER.KEEP',
          cancel: { text: 'FAS_CANCEL_TASK', testID: 'btnConfirmCancel' },
          reschedule: { text: 'CANCEL_TASK.CHANGE_TIME', testID: 'btnConfirmChangeTime' },
        },
        { title: 'CANCEL_TASK.TITLE_CONFIRM', about },
      )
    : 'cancel';

/** What can be changed about a booked task. `onUpdateTask` is left out where day and time can't be changed. */
export const openEditMenu =
  (task: Task, onUpdateTask?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { service, taskPlace, isPrepayTask, isPremium, status } = task;
    // Stays undefined when the settings can't be had or don't list the service; the premium check
    // below gets it as it is.
    const offer = (await dispatch(settingsOf(task)))?.services.find(({ _id }) => _id === service?._id);

    const cancel = async () => {
      // Another time is proposed only if the caller can change it and the task has no VAT request.
      // Otherwise the answer is 'cancel' at once, without this dialog.
      const answer = await askForAnotherTime(task._id, Boolean(onUpdateTask) && !task.requestVatInfo);
      if (answer === 'reschedule') {
        reportCancelling(task, 'ConsiderCancel', 'ChangeTime');
        onUpdateTask?.();
      } else if (answer === 'cancel') {
        reportCancelling(task, 'ConsiderCancel', 'Cancel');
        // `askToCancel` has the last word: on a falsy result the customer stays on the page.
        if (await dispatch(askToCancel(task))) goBack();
      }
    };

    const changes: Change[] = [];
    if (onUpdateTask) {
      changes.push({
        name: 'btnGoToUpdateDateTime',
        testID: 'btnGoToUpdateDateTime',
        title: 'MENU_UPDATE_DATE_TIME',
        icon: 'icDate',
        run: onUpdateTask,
        action: 'ChangeTaskInfo',
      });
    }
    // Switching to or from premium needs all three: not prepaid, still posted, and premium offered
    // at the task's place.
    if (!isPrepayTask && isTaskPosted(status) && isPremiumOffered(offer, taskPlace)) {
      changes.push({
        name: 'menu_update_premium_task',
        testID: 'menu_update_premium_task',
        title: isPremium ? 'CHANGE_PREMIUM_TASK_TO_NORMAL_TASK' : 'CHANGE_NORMAL_TASK_TO_PREMIUM_TASK',
        icon: 'icExchange',
        run: () => dispatch(updatePremiumTask(task)),
      });
    }
    changes.push({
      name: 'cancelTask',
      testID: 'cancelTask',
      title: 'FAS_CANCEL_TASK',
      icon: 'icRemoveFill',
      color: THEME.COLOR.red,
      run: cancel,
      action: 'CancelTask',
    });

    const change = await choose('EDIT', changes, { about: task._id, closeText: 'BTN_BACK' });
    // Closing the panel is reported as 'Close', while the premium entry gives undefined here and
    // is skipped by the check below.
    const action = change ? change.action : 'Close';
    if (action) reportCancelling(task, 'PostTaskCompleted', action);
    await change?.run();
  };
