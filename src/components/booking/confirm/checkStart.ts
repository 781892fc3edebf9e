import { MIN_POST_TASK_TIME } from '@/lib/constants/services.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import type { DateInput } from '@/lib/dates/dateTimeHelpers';
import { AlertHolder, type KeyRecord } from '@/lib/dialogs/holders';
import { PostTaskSelector } from '@/state/booking/booking';
import { serviceDefinition } from '@/state/booking/serviceDefinitions';
import type { RootState } from '@/state/slice';
import type { AppThunk } from '@/state/store';

/** Minutes between now and the first start. */
export const leadTimeOf = ({ app, postTask }: RootState): number =>
  Math.max(
    (serviceDefinition(postTask.service?.name)?.step3?.startsAfterHours ?? 0) * 60,
    app.settings?.settingSystem?.minPostTaskTime || MIN_POST_TASK_TIME,
  );

/** Why nobody can come then; null when somebody can. All on the clock of the job's city. */
function findProblem(state: RootState, date: DateInput): KeyRecord | null {
  const { duration, service } = state.postTask;
  const timezone = PostTaskSelector.timezone(state);
  const leadTime = leadTimeOf(state);
  if (!PostTaskHelpers.validateDateTime(timezone, date, leadTime)) {
    return { text: 'POSTTASK_STEP2_ERROR_TIME', params: { t: leadTime } };
  }
  const limits = service?.postingLimits;
  return !limits || PostTaskHelpers.checkTimeValidFromService(timezone, date, duration, limits, service.name)
    ? null
    : {
        text: 'PT2_POPUP_ERROR_TIME_INVALID_CONTENT',
        params: PostTaskHelpers.formatPostingLimits({ postingLimits: limits, timezone }),
      };
}

/** Says what is wrong with a start; true when it has. */
export const refuseStart =
  (date: DateInput): AppThunk<boolean> =>
  (_dispatch, getState) => {
    const message = findProblem(getState(), date);
    if (!message) return false;
    AlertHolder.getAlert()?.open({ title: 'DIALOG_TITLE_INFORMATION', message, actions: [{ text: 'CLOSE' }] }, true);
    return true;
  };
