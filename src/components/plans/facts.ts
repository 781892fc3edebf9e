/*
 * Turns the visit dates of a plan and the length of one visit into labelled rows to show: first
 * day, last day, hours and number of visits. `timesOf` formats from plain values, and `planTimes`
 * feeds it from the state, in the time zone of the address's city. Without a plan there are no
 * rows.
 */
import { capitalizeFirst } from '@/lib/dates/dates';
import { type DateInput, DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { translate } from '@/lib/translations';
import { describePlan } from '@/state/booking/planDraft';
import type { Fact, Facts, PlanDetail } from '@/state/booking/services';
import { visitOf } from '@/state/booking/visit';
import type { RootState } from '@/state/slice';

/** From when to when somebody comes, at which hours and how often. */
export function timesOf(
  { schedule, duration }: Pick<PlanDetail, 'schedule'> & { duration: number },
  timezone?: string,
): (Fact | null)[] {
  const write = (date: DateInput, typeFormat: string) => DateTimeHelpers.formatToString({ date, timezone, typeFormat });
  const day = (date?: string) => (date ? capitalizeFirst(write(date, TypeFormatDate.DateFullWithDay)) : '');
  // The hours come from the first visit alone, so they hold for the whole plan only while its
  // visits share one hour.
  const start = DateTimeHelpers.toDateTz({ date: schedule[0], timezone });
  // `duration` counts hours: 3 from 08:00 adds 180 minutes and ends at 11:00.
  const hours = translate('WORK_IN_TIME_FROM_A_TO_B', {
    t1: duration,
    t2: write(start, TypeFormatDate.TimeHourMinute),
    t3: write(start.add(duration * 60, 'minute'), TypeFormatDate.TimeHourMinute),
  });
  // First and last are taken by position, so `schedule` has to be in order of time.
  return [
    { label: translate('START_DATE'), value: day(schedule[0]), testID: 'workingDay' },
    { label: translate('END_DATE'), value: day(schedule.at(-1)), testID: 'lastDay' },
    { label: translate('WORK_IN'), value: DateTimeHelpers.withGMT(hours, timezone), testID: 'duration' },
    {
      label: translate('NUMBER_OF_SESSION'),
      value: translate('SESSION', { count: schedule.length }),
      testID: 'numberOfSession',
    },
  ];
}

export const planTimes: Facts<RootState> = (state) => {
  const plan = describePlan(state);
  const timezone = DateTimeHelpers.getTimezoneByCity(state.postTask.address?.city);
  return plan ? timesOf({ schedule: plan.schedule, duration: visitOf(state).duration }, timezone) : [];
};
