import type { TetBookingDates } from '@/lib/records/services.ts';
import { type Day, toDay } from '../choices/monthGrid';

interface Season {
  first: Day;
  /** Left out while nobody knows when it ends. */
  last?: Day;
}

/** The days around the Lunar New Year for which a service is booked ahead. */
export const seasonOf = ({ fromDate, toDate }: TetBookingDates['bookTaskTime'], timezone?: string): Season => ({
  first: toDay(fromDate, timezone),
  last: toDate && toDay(Date.parse(toDate) - 1, timezone),
});

export const isInSeason = ({ first, last }: Season, day: Day): boolean => day >= first && !(last && day > last);
