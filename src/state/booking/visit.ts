import { MIN_POST_TASK_TIME } from '@/lib/constants/services.ts';
import type { Service } from '@/lib/records/services.ts';
import type { RootState } from '@/state/slice';
import type { PostTaskState } from './postTask';
import { type Step3Row, serviceRow } from './services';

/** When the tasker comes and how long it takes, as it will be booked: the service's own word wins. */
export function visitOf(state: RootState): Pick<PostTaskState, 'date' | 'duration'> {
  const { service, date, duration } = state.postTask;
  const job = serviceRow(service?.name)?.order?.describeJob(state);
  return { date: job?.date ?? date, duration: job?.duration ?? duration };
}

const A_WEEK = 7;

/** For how many days the city of the job takes bookings, where the service limits that. Those for Tet are made long before. */
export function daysOfCity({ service, address }: Pick<PostTaskState, 'service' | 'address'>): number | undefined {
  const limits = (!service?.isTet && service?.limitBookTaskDates) || [];
  return limits.length > 0
    ? (limits.find(({ city }) => city === address?.city)?.limitBookTaskDate ?? A_WEEK)
    : undefined;
}

/** Minutes between now and the first time that can be chosen for a job of so many hours. */
export function leadTimeFor(
  { startsAfterHours = 0, isChosenByEnd }: Step3Row = {},
  service: Pick<Service, 'priceSetting'> | null | undefined,
  settings: RootState['app']['settings'],
  duration: number,
): number {
  const usual = settings?.settingSystem?.minPostTaskTime || MIN_POST_TASK_TIME;
  const untilStart = Math.max(startsAfterHours * 60, service?.priceSetting?.minPostTaskTime || usual);
  return isChosenByEnd ? untilStart + duration * 60 : untilStart;
}

/** The same for the booking in the making. */
export function leadTimeOf(state: RootState): number {
  const { service } = state.postTask;
  return leadTimeFor(serviceRow(service?.name)?.step3, service, state.app.settings, visitOf(state).duration);
}
