import { MIN_POST_TASK_TIME } from '@/lib/constants/services.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import type { DateInput } from '@/lib/dates/dateTimeHelpers';
import { tell } from '@/lib/dialogs/dialogs';
import type { Service } from '@/lib/records/services.ts';
import { PostTaskSelector, setDateTime } from '@/state/booking/booking';
import { visitOf } from '@/state/booking/jobRequest';
import { type Step3Row, serviceRow } from '@/state/booking/services';
import type { RootState } from '@/state/slice';
import type { AppThunk } from '@/state/store';

type Settings = RootState['app']['settings'];

/** Minutes between now and the first time that can be chosen for a job of so many hours. */
export function leadTimeFor(
  { startsAfterHours = 0, isChosenByEnd }: Step3Row = {},
  settings: Settings,
  duration: number,
): number {
  const untilStart = Math.max(startsAfterHours * 60, settings?.settingSystem?.minPostTaskTime || MIN_POST_TASK_TIME);
  return isChosenByEnd ? untilStart + duration * 60 : untilStart;
}

/** The same for the booking in the making. */
export const leadTimeOf = (state: RootState): number =>
  leadTimeFor(serviceRow(state.postTask.service?.name)?.step3, state.app.settings, visitOf(state).duration);

interface Start {
  date: DateInput;
  /** Of the job's city. */
  timezone?: string;
  /** Minutes between now and the first time that is possible. */
  leadTime: number;
  /** Hours that have to fit before the service closes. */
  hours: number;
  limits?: Service['postingLimits'] | null;
}

/** Why nobody can come then, ready to be told; nothing where somebody can. */
export function objectionTo({ date, timezone, leadTime, hours, limits }: Start): (() => Promise<void>) | undefined {
  if (!PostTaskHelpers.validateDateTime(timezone, date, leadTime)) {
    return () => tell('POSTTASK_STEP2_ERROR_TIME', { values: { t: leadTime } });
  }
  if (!limits || PostTaskHelpers.checkTimeValidFromService(timezone, date, hours, limits)) return undefined;
  const values = PostTaskHelpers.formatPostingLimits({ postingLimits: limits, timezone });
  return () => tell('PT2_POPUP_ERROR_TIME_INVALID_CONTENT', { values });
}

/** What has to hold for a start of the booking in the making, on the clock of the job's city. */
function startOf(state: RootState, date: DateInput): Start {
  const { duration, service } = state.postTask;
  return {
    date,
    timezone: PostTaskSelector.timezone(state),
    leadTime: leadTimeOf(state),
    hours: serviceRow(service?.name)?.step3?.isChosenByEnd ? 0 : duration,
    limits: service?.postingLimits,
  };
}

/** Says why nobody can come then; true when it has. */
export const refuseStart =
  (date: DateInput): AppThunk<boolean> =>
  (_dispatch, getState) => {
    const tellWhy = objectionTo(startOf(getState(), date));
    void tellWhy?.();
    return tellWhy !== undefined;
  };

/** A start that is too late for the chosen hours becomes the latest that is not, and the customer reads so. */
export const fitStart = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { date } = getState().postTask;
  const { timezone, hours, limits } = startOf(getState(), date ?? undefined);
  const fits = (start?: string) => PostTaskHelpers.checkTimeValidFromService(timezone, start, hours, limits);
  if (!date || !limits || fits(date)) return;
  const rules = { timezone, duration: hours, postingLimits: limits, bookingDate: date };
  const latest = PostTaskHelpers.getRulesDateBooking(rules)?.rangeTime?.max;
  if (!fits(latest) || !latest) return;
  dispatch(setDateTime(latest));
  const { from: t } = PostTaskHelpers.formatHourDuration({ timezone, taskDate: latest });
  const { to } = PostTaskHelpers.formatPostingLimits({ postingLimits: limits });
  await tell('STEP_2.START_MOVED', { values: { to, t } });
};
