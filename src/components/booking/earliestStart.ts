import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { type DateInput, DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import type { Settings } from '@/lib/records/foundation.ts';

export type BookingSettings = { settingSystem?: Partial<Settings['settingSystem']> } | null;

/** How pickers report: on the clock of the job's city, with its offset. */
export type ChangeDate = (date: string, timezone?: string) => unknown;

export const writeDate = (date: DateInput, timezone?: string): string =>
  DateTimeHelpers.formatToString({ date, timezone });

/** The first start that can be booked now. */
export const earliestStart = (settings: BookingSettings | undefined, timezone?: string): Date =>
  PostTaskHelpers.getMinimumDatePicker({ timezone, minPostTaskTime: settings?.settingSystem?.minPostTaskTime });

export const USUAL_HOUR = 14;

export const tomorrowAt = (hour: number, timezone?: string): string =>
  writeDate(DateTimeHelpers.toDayTz({ timezone }).add(1, 'day').startOf('day').hour(hour), timezone);
