/*
 * Builds a time picker for the browser from two columns, hours and minutes, both read in the given
 * timezone. A choice in either column makes a new moment on the day of the value and hands it to
 * onChange. No choice is kept here, so the selection moves only when the parent passes the new
 * value back.
 */
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { useTranslations } from '@/lib/translations';
import { Column, Wheel } from '../choices/Column';
import { MINUTE_STEP, type TimeWheelProps } from './timeWheelProps';

const numbers = (count: number, step = 1): number[] => Array.from({ length: count / step }, (_, index) => index * step);
const two = (count: number): string => String(count).padStart(2, '0');

/** Hours and minutes on the clock of the job's city; the browser's own field knows only the device's. */
export function TimeWheel({ value, onChange, timezone, minimumDate, maximumDate, style }: TimeWheelProps) {
  const { t, locale } = useTranslations();
  const day = DateTimeHelpers.toDateTz({ date: value, timezone });
  const at = (hour: number, minute: number): Date =>
    new Date(day.hour(hour).minute(minute).second(0).millisecond(0).valueOf());
  // Both bounds are inclusive, and a missing one doesn't limit.
  const isOffered = (time: Date): boolean =>
    (!minimumDate || time >= minimumDate) && (!maximumDate || time <= maximumDate);
  const minutesOf = (hour: number): number[] =>
    numbers(60, MINUTE_STEP).filter((minute) => isOffered(at(hour, minute)));

  const hour = day.hour();
  // Rounded down to an option of the column: with a step of 5, 14:37 selects 35.
  const minute = Math.floor(day.minute() / MINUTE_STEP) * MINUTE_STEP;
  // Keeps the minute where the new hour offers it, else takes the first offered: with a step of 5
  // and a minimum of 14:30, going from 15:10 to hour 14 gives 14:30.
  const chooseHour = (next: number) => {
    const minutes = minutesOf(next);
    onChange(at(next, minutes.includes(minute) ? minute : (minutes[0] ?? minute)));
  };
  // The remainder is 0 at midnight and noon, hence the 12: 0 becomes 12 AM, 13 becomes 01 PM.
  const writeHour = (option: number): string =>
    locale === 'en' ? `${two(option % 12 || 12)} ${option < 12 ? 'AM' : 'PM'}` : two(option);
  return (
    <Wheel testID="dateTimePicker" style={style}>
      <Column
        label={t('TIME_WHEEL.HOUR')}
        options={numbers(24).filter((option) => minutesOf(option).length > 0)}
        selected={hour}
        write={writeHour}
        onSelect={chooseHour}
      />
      <Column
        label={t('TIME_WHEEL.MINUTE')}
        options={minutesOf(hour)}
        selected={minute}
        write={two}
        onSelect={(next) => onChange(at(hour, next))}
      />
    </Wheel>
  );
}
