/*
 * Goes through the upcoming visits after taskers were blocked and asks, one dialog at a time, what
 * to do about those a blocked tasker has agreed to or was asked for alone. The answer leads to
 * rebooking, to sending the booking to others, to cancelling, or to nothing. When the visits
 * cannot be loaded, the error is shown and nothing is asked.
 */
import '@/components/taskers/texts';
import { getTaskUpComming } from '@/api/tasks';
import { askToCancel } from '@/components/tasks/askToCancel';
import { askToSendToOthers } from '@/components/tasks/askToSendToOthers';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import type { Tasker } from '@/lib/records/task.ts';
import { isTaskConfirmed, isTaskPosted } from '@/lib/rules/serviceRules';
import { getTaskStart } from '@/lib/rules/taskStart';
import { zoneOf } from '@/lib/taskCountry';
import { translate } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import type { AppThunk } from '@/state/store';
import { cancelBookedTask, hasTimeForAnother } from '@/state/tasks/cancelTask';

/**
 * A record without taskerId is known by its _id, which the default in the destructuring supplies.
 */
const idOf = ({ _id, taskerId = _id }: Tasker) => taskerId;

/** Taskers who are blocked may have agreed to come already, or be asked alone: somebody else comes instead, or nobody. */
export const askAboutVisits =
  (blocked: readonly string[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const upcoming = await withLoading(getTaskUpComming);
    if (!upcoming.isSuccess) return handleError(upcoming.error);
    // Related tasks follow their parent in one flat list, so each gets a question of its own.
    const visits = upcoming.data.flatMap((task) => [task, ...(task.relatedTasks?.tasks ?? [])]);
    for (const task of visits) {
      const { status, acceptedTasker = [], forceTasker } = task;
      const hasAgreed = isTaskConfirmed(status);
      // A posted task counts only if it names a forceTasker; otherwise the list is empty and the
      // loop moves on.
      const asked = isTaskPosted(status) && forceTasker?.name ? [forceTasker] : [];
      const tasker = (hasAgreed ? acceptedTasker : asked).find((one) => blocked.includes(idOf(one)));
      if (!tasker) continue;
      const canFind = hasTimeForAnother(task);
      const date = DateTimeHelpers.formatToString({
        date: getTaskStart(task),
        timezone: zoneOf(task),
        typeFormat: TypeFormatDate.DateFullWithDay,
      });
      // With time for another tasker the choices are cancel and find, without it cancel and keep.
      const answer = await ask(
        hasAgreed ? 'BLACK_LIST_TASKER.STILL_COMES' : 'BLACK_LIST_TASKER.STILL_ASKED',
        {
          keep: !canFind && 'ANSWER.KEEP',
          cancel: 'FAS_CANCEL_TASK',
          find: canFind && { text: 'CANCEL_TASK.FIND', testID: 'btnFindAnother' },
        },
        { values: { name: tasker.name ?? '', date }, ...(canFind && { title: 'CANCEL_TASK.ANOTHER_TASKER' }) },
      );
      // Answers other than find and cancel leave the visit as it is.
      const reason = translate('BLACK_LIST_TASKER.REASON');
      if (answer === 'find') {
        await dispatch(hasAgreed ? cancelBookedTask({ task, reason, isRebooking: true }) : askToSendToOthers(task));
      }
      if (answer === 'cancel') await dispatch(askToCancel(task));
    }
  };
