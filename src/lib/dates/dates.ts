import type { Dayjs } from 'dayjs';
import { getLocaleGlobal } from '@/lib/globals';
import { capitalize } from '@/lib/tools/textHelpers';
import type { Locale } from '../constants/countries.ts';
import { HOLIDAYS, LIMIT_HOURS_TO_CHANGE_TASK_AND_KEEP_TASKER, NATIONAL_HOLIDAYS } from '../constants/services.ts';
import { type DateInput, DateTimeHelpers, patternIn, TypeFormatDate } from './dateTimeHelpers';
import { lunarDateAroundNewYear } from './lunarNewYear';
import { dayjs } from './zonedDate';

export { capitalize as capitalizeFirst };

// Dates on the phone's own clock. What happens at the place of a task goes through `DateTimeHelpers`; a date that comes
// from there keeps its place's clock here too.

const inWords = (date: DateInput): Dayjs => dayjs(date).locale(getLocaleGlobal());

const KINDS = {
  date: TypeFormatDate.DateShort,
  day: TypeFormatDate.DateFullWithDay,
  time: TypeFormatDate.TimeHourMinute,
  hour: TypeFormatDate.TimeHour,
  minute: TypeFormatDate.TimeMinute,
  dateTime: TypeFormatDate.DateTimeFullWithDay,
  monthYear: TypeFormatDate.MonthYearFull,
  dayTime: TypeFormatDate.DateTimeShort,
  '': TypeFormatDate.DateTimeShort,
} as const;
export type DateKind = keyof typeof KINDS;

export const formatDate = (locale: Locale, date: DateInput, kind: DateKind = ''): string =>
  date ? inWords(date).format(patternIn(locale, KINDS[kind])) : '';

/** A day that arrives written, 05/02/2027, as the language writes it. */
export function rewriteDay(text = ''): string {
  const day = dayjs(text, TypeFormatDate.DateShort, true);
  return day.isValid() ? formatDate(getLocaleGlobal(), day, 'date') : text;
}

/** "3 days ago", "a month ago". To a phone whose clock is slow, what has just happened still lies ahead. */
export const writeTimeSince = (date: DateInput): string =>
  inWords(Math.min(dayjs(date).valueOf(), Date.now())).fromNow();

/** "3 days ago" within a week, else the date. */
export const formatDateFromNow = (date: DateInput, locale: Locale): string =>
  Math.abs(dayjs().diff(date, 'day')) < 7 ? writeTimeSince(date) : formatDate(locale, date, 'date');

/** "Thứ hai, 02/06/2025 - 14:00" */
export const getWorkTime = (date?: DateInput, locale = getLocaleGlobal()): string | false =>
  date ? capitalize(inWords(date).format(patternIn(locale, TypeFormatDate.DateTimeFullWithDay))) : false;

/** Length of a video or a recording: 0:07, 1:02:05. */
export function formatDuration(seconds?: number | null): string {
  const whole = Math.max(0, Math.floor(seconds || 0));
  const hours = Math.floor(whole / 3600);
  const clock = dayjs.utc(whole * 1000);
  return hours > 0 ? `${hours}:${clock.format('mm:ss')}` : clock.format('m:ss');
}

/** Whether a task that is changed now keeps its tasker, who sleeps by the clock of the task's city. */
export function isCanUpdateWithLimitHours(timezone?: string | null): boolean {
  const { min, max } = LIMIT_HOURS_TO_CHANGE_TASK_AND_KEEP_TASKER;
  const now = DateTimeHelpers.toDateTz({ timezone });
  const today = now.startOf('day');
  return now.isAfter(today.hour(min)) && now.isBefore(today.hour(max));
}

/** The label of a day around the Lunar New Year. */
export function getLunaHoliday(date: DateInput, timezone?: string | null): string | null {
  const day = DateTimeHelpers.toDateTz({ date, timezone });
  const lunar = lunarDateAroundNewYear(day.year(), day.month() + 1, day.date());
  return NATIONAL_HOLIDAYS.find((holiday) => holiday.day === lunar?.day && holiday.month === lunar.month)?.info ?? null;
}

export function checkHoliday(date: DateInput, timezone?: string | null): (typeof HOLIDAYS)[number] | string | null {
  const day = DateTimeHelpers.toDateTz({ date, timezone });
  const holiday = HOLIDAYS.find((entry) => entry.day === day.date() && entry.month === day.month() + 1);
  return holiday ?? getLunaHoliday(date, timezone);
}
