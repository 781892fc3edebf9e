import { ESTIMATED_TIME_POST_TASK_MINUTES } from '@/lib/constants/services.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { type DateInput, DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { ask, tell } from '@/lib/dialogs/dialogs';
import type { Service } from '@/lib/records/services.ts';
import { PostTaskSelector, setDateTime } from '@/state/booking/booking';
import { serviceRow } from '@/state/booking/services';
import { daysOfCity, leadTimeOf } from '@/state/booking/visit';
import { correct, type RootState } from '@/state/slice';
import type { AppThunk } from '@/state/store';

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

const isTooSoon = ({ date, timezone, leadTime }: Start): boolean =>
  !PostTaskHelpers.validateDateTime(timezone, date, leadTime);

const isClosed = ({ date, timezone, hours, limits }: Start): boolean =>
  !PostTaskHelpers.checkTimeValidFromService(timezone, date, hours, limits);

/** The first that is possible on that day; where the day is over, on the next one. */
function earliestOf(start: Start): string | undefined {
  const { date: bookingDate, timezone, leadTime: minPostTaskTime, hours: duration, limits } = start;
  const rules = PostTaskHelpers.getRulesDateBooking({
    timezone: DateTimeHelpers.checkTz(timezone),
    duration,
    postingLimits: limits ?? undefined,
    bookingDate,
    minPostTaskTime,
    minutesBuffer: ESTIMATED_TIME_POST_TASK_MINUTES,
  });
  const date = rules?.rangeTime?.min;
  return date && !isTooSoon({ ...start, date }) && !isClosed({ ...start, date }) ? date : undefined;
}

type ChangeStart = (date: string) => unknown;

/** Why nobody can come then, ready to be told; nothing where somebody can. `change` gets the earliest start instead. */
export function objectionTo(start: Start): ((change?: ChangeStart) => Promise<void>) | undefined {
  const { timezone, leadTime, limits } = start;
  const isSoon = isTooSoon(start);
  if (!isSoon && !isClosed(start)) return undefined;
  return async (change) => {
    const earliest = change && earliestOf(start);
    const answers = { read: 'UNDERSTOOD', earliest: earliest ? 'SELECT_EARLIEST_TIME' : undefined } as const;
    const picture = 'imgValidateTime';
    // Nobody counts a day in minutes.
    const tellsHours = leadTime > 60 && leadTime % 60 === 0;
    const answer =
      isSoon || !limits
        ? await ask(tellsHours ? 'POSTTASK_STEP2_ERROR_HOURS' : 'POSTTASK_STEP2_ERROR_TIME', answers, {
            values: { t: tellsHours ? leadTime / 60 : leadTime },
            picture,
          })
        : await ask('PT2_POPUP_ERROR_TIME_INVALID_CONTENT', answers, {
            values: PostTaskHelpers.formatPostingLimits({ postingLimits: limits, timezone }),
            picture,
          });
    if (answer === 'earliest' && earliest) change(earliest);
  };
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

/** Says why nobody can come then; true when it has. `change` gets the earliest start that is possible, if it is wanted. */
export const refuseStart =
  (date: DateInput, change?: ChangeStart): AppThunk<boolean> =>
  (_dispatch, getState) => {
    const tellWhy = objectionTo(startOf(getState(), date));
    void tellWhy?.(change);
    return tellWhy !== undefined;
  };

/** The same for the draft's own start, or for all those that a favorite tasker is offered. */
export const refuseDraftStart =
  (change?: ChangeStart): AppThunk<boolean> =>
  (dispatch, getState) => {
    const { date, dateOptions } = getState().postTask;
    const starts = dateOptions.length > 1 ? dateOptions.map((option) => option.date) : [date];
    return starts.some((start) => dispatch(refuseStart(start, change)));
  };

/** The same hour on the last day for which the city takes bookings; nothing where the start is no later than that. */
function lastStartInCity({ postTask }: RootState, timezone: string): string | undefined {
  const days = daysOfCity(postTask);
  if (!days || !postTask.date) return undefined;
  const date = DateTimeHelpers.toDateTz({ date: postTask.date, timezone });
  const daysAhead = date.startOf('day').diff(DateTimeHelpers.toDayTz({ timezone }).startOf('day'), 'day');
  if (daysAhead < days) return undefined;
  return DateTimeHelpers.formatToString({ date: date.subtract(daysAhead - days + 1, 'day'), timezone });
}

/**
 * A start that is too late, for the chosen hours or for the city, becomes the latest that is not, and the customer reads so.
 * False where no day is long enough for the hours.
 */
export const fitStart = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const timezone = PostTaskSelector.timezone(getState());
  const last = lastStartInCity(getState(), timezone);
  if (last) {
    const t = DateTimeHelpers.formatToString({ date: last, timezone, typeFormat: TypeFormatDate.DateTimeFullWithDay });
    dispatch(correct(setDateTime(last)));
    await tell('STEP_2.START_GONE', { values: { t: DateTimeHelpers.withGMT(t, timezone) } });
  }
  const { date } = getState().postTask;
  const { hours, limits } = startOf(getState(), date ?? undefined);
  const fits = (start?: string) => PostTaskHelpers.checkTimeValidFromService(timezone, start, hours, limits);
  if (!date || !limits || fits(date)) return true;
  const window = PostTaskHelpers.formatPostingLimits({ postingLimits: limits });
  const rules = { timezone, duration: hours, postingLimits: limits, bookingDate: date };
  const latest = PostTaskHelpers.getRulesDateBooking(rules)?.rangeTime?.max;
  if (!latest || !fits(latest)) {
    await tell('STEP_2.TOO_LONG', { values: { ...window, t: hours } });
    return false;
  }
  dispatch(correct(setDateTime(latest)));
  const { from: t } = PostTaskHelpers.formatHourDuration({ timezone, taskDate: latest });
  await tell('STEP_2.START_MOVED', { values: { to: window.to, t } });
  return true;
};
