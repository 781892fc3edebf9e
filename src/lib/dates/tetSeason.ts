import type { TetBookingDates } from '@/lib/records/services.ts';
import { DateTimeHelpers } from './dateTimeHelpers';
import { type Day, dayIn } from './planDays';

interface Season {
  first: Day;
  /** Left out while nobody knows when it ends. */
  last?: Day;
}

/** The days around the Lunar New Year for which a service is booked ahead. */
export const seasonOf = ({ fromDate, toDate }: TetBookingDates['bookTaskTime'], timezone?: string): Season => ({
  first: dayIn(fromDate, timezone),
  last: toDate && dayIn(Date.parse(toDate) - 1, timezone),
});

export const isInSeason = ({ first, last }: Season, day: Day): boolean => day >= first && !(last && day > last);

/** From today to the last of them; undefined while nobody knows it. */
export function daysOfSeason({ toDate }: TetBookingDates['bookTaskTime'], timezone?: string): number | undefined {
  const today = DateTimeHelpers.toDayTz({ timezone }).startOf('day');
  return toDate ? DateTimeHelpers.toDateTz({ date: toDate, timezone }).diff(today, 'day') : undefined;
}

export const isSeasonOver = (dates: TetBookingDates['bookTaskTime']): boolean => (daysOfSeason(dates) ?? 1) < 1;
