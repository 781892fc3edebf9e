import { getLocaleGlobal } from '../globals';
import type { Locale } from '../records/common.ts';
import { type DateInput, DateTimeHelpers } from './dateTimeHelpers';

/**
 * Day and hour for analysts, on the clock of the place. Both are written in digits, and in English in the American order
 * with "AM" or "PM".
 */
export function eventTime(
  date: DateInput | undefined,
  timezone?: string | null,
  locale: Locale = getLocaleGlobal(),
): { date: string; time: string } {
  const start = date ? DateTimeHelpers.toDateTz({ date, timezone }).locale('en') : null;
  const write = (format: string) => (start?.isValid() ? start.format(format) : '');
  return locale === 'en'
    ? { date: write('MM/DD/YYYY'), time: write('hh:mm A') }
    : { date: write('DD/MM/YYYY'), time: write('HH:mm') };
}
