import { getLocaleGlobal } from '../globals';
import { type DateInput, DateTimeHelpers } from './dateTimeHelpers';

/** Day and hour for analysts, on the clock of the place: in digits, in the American order from who uses the app in English. */
export function eventTime(date: DateInput | undefined, timezone?: string | null): { date: string; time: string } {
  const write = (typeFormat: string) =>
    DateTimeHelpers.formatToString({ date, timezone, typeFormat, keepTypeFormat: true });
  return getLocaleGlobal() === 'en'
    ? { date: write('MM/DD/YYYY'), time: write('hh:mm A') }
    : { date: write('DD/MM/YYYY'), time: write('HH:mm') };
}
