import type { Locale } from '@/lib/constants/countries.ts';
import { type DateInput, DateTimeHelpers, patternIn, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { dayjs } from '@/lib/dates/zonedDate';
import { isTextLarge } from '@/lib/device/device';

/** A day of the calendar, "2026-03-12": the same in every zone. */
export type Day = string;

/** The day on which an instant falls in a zone; in the device's without one. */
export const toDay = (date: DateInput = new Date(), timezone?: string): Day =>
  DateTimeHelpers.formatToString({ date, timezone, typeFormat: TypeFormatDate.IsoDate });

/** Where a day begins in a zone. */
export const startOfDay = (day: Day, timezone?: string): Date =>
  DateTimeHelpers.toDateTz({ date: `${day}T00:00:00`, timezone, keepLocalTime: true }).toDate();

/** A day written in the language of the app. */
export const writeDay = (day: Day, pattern: string, locale: Locale): string =>
  dayjs.utc(day).locale(locale).format(patternIn(locale, pattern));

/** A day to press, for who hears it: with what colours and dots say of it. */
export const sayDay = (day: Day, locale: Locale, more?: string | false | null): string =>
  [writeDay(day, `dddd, ${TypeFormatDate.DateMonthYearFull}`, locale), more].filter(Boolean).join(', ');

export const addMonths = (day: Day, count: number): Day =>
  dayjs.utc(day).startOf('month').add(count, 'month').format(TypeFormatDate.IsoDate);

export const isSameMonth = (one: Day, other: Day): boolean => one.slice(0, 7) === other.slice(0, 7);

/** The weeks that hold the month of a day, from the day on which weeks begin in that language. */
export function monthGrid(day: Day, locale: Locale): Day[][] {
  const month = dayjs.utc(day).locale(locale);
  const first = month.startOf('month').startOf('week');
  const count = Math.ceil((month.endOf('month').diff(first, 'day') + 1) / 7);
  return Array.from({ length: count }, (_week, week) =>
    Array.from({ length: 7 }, (_day, weekday) => first.add(7 * week + weekday, 'day').format(TypeFormatDate.IsoDate)),
  );
}

/** Thai names of weekdays are long, its two-letter ones are what calendars there show. Large ones need the room anywhere. */
export const weekdayPattern = (locale: Locale): string =>
  locale === 'th' || isTextLarge() ? 'dd' : TypeFormatDate.DayAbbreviated;
