import { MIN_POST_TASK_TIME } from '@/lib/constants/services.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import type { DateInput } from '@/lib/dates/dateTimeHelpers';
import { tell } from '@/lib/dialogs/dialogs';
import { PostTaskSelector } from '@/state/booking/booking';
import { visitOf } from '@/state/booking/jobRequest';
import { serviceRow } from '@/state/booking/services';
import type { RootState } from '@/state/slice';
import type { AppThunk } from '@/state/store';

/** Minutes between now and the first time that can be chosen. */
export function leadTimeOf(state: RootState): number {
  const { startsAfterHours = 0, isChosenByEnd } = serviceRow(state.postTask.service?.name)?.step3 ?? {};
  const untilStart = Math.max(
    startsAfterHours * 60,
    state.app.settings?.settingSystem?.minPostTaskTime || MIN_POST_TASK_TIME,
  );
  return isChosenByEnd ? untilStart + visitOf(state).duration * 60 : untilStart;
}

/** Says why nobody can come then; true when it has. All on the clock of the job's city. */
export const refuseStart =
  (date: DateInput): AppThunk<boolean> =>
  (_dispatch, getState) => {
    const state = getState();
    const { duration, service } = state.postTask;
    const timezone = PostTaskSelector.timezone(state);
    const leadTime = leadTimeOf(state);
    if (!PostTaskHelpers.validateDateTime(timezone, date, leadTime)) {
      void tell('POSTTASK_STEP2_ERROR_TIME', { values: { t: leadTime } });
      return true;
    }
    const limits = service?.postingLimits;
    const hours = serviceRow(service?.name)?.step3?.isChosenByEnd ? 0 : duration;
    if (!limits || PostTaskHelpers.checkTimeValidFromService(timezone, date, hours, limits)) return false;
    const values = PostTaskHelpers.formatPostingLimits({ postingLimits: limits, timezone });
    void tell('PT2_POPUP_ERROR_TIME_INVALID_CONTENT', { values });
    return true;
  };
