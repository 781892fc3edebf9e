import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { type DateInput, DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import type { Settings } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';

export type BookingSettings = { settingSystem?: Partial<Settings['settingSystem']> } | null;

/** How pickers report: on the clock of the job's city, with its offset. */
export type ChangeDate = (date: string, timezone?: string) => unknown;

export const writeDate = (date: DateInput, timezone?: string): string =>
  DateTimeHelpers.formatToString({ date, timezone });

/** The service's hours, and how many of them the job takes. */
export interface OpenHours {
  limits?: Service['postingLimits'] | null;
  duration: number;
}

/** The first start that can be booked now; where the hours are known, one at which somebody works. */
export function earliestStart(settings: BookingSettings | undefined, timezone?: string, open?: OpenHours): Date {
  const minPostTaskTime = settings?.settingSystem?.minPostTaskTime;
  const earliest = PostTaskHelpers.getMinimumDatePicker({ timezone, minPostTaskTime });
  const rules = open?.limits && {
    timezone: DateTimeHelpers.checkTz(timezone),
    duration: open.duration,
    postingLimits: open.limits,
    today: earliest,
    minutesBuffer: 0,
  };
  return new Date((rules && PostTaskHelpers.getRulesDateBooking(rules)?.minDate) || earliest);
}

export const USUAL_HOUR = 14;

/** Tomorrow, at that hour. */
export const usualStart = (timezone?: string): string =>
  writeDate(DateTimeHelpers.toDayTz({ timezone }).add(1, 'day').startOf('day').hour(USUAL_HOUR), timezone);
