import type { Dayjs } from 'dayjs';
import { Log } from '@/lib/reports/log';
import { ESTIMATED_TIME_POST_TASK_MINUTES, MIN_POST_TASK_TIME, POSTING_LIMITS_DEFAULT } from '../constants/services.ts';
import { type DateInput, DateTimeHelpers, TypeFormatDate } from './dateTimeHelpers';
import { dayjs } from './zonedDate';

// When a job can start. All of it on the clock of the city where the job is done; without a zone, the device's.

type Maybe<Value> = Value | null | undefined;

/** The hours of the day between which a service works: "08:00:00", "20:00:00". */
export interface PostingLimits {
  from?: string;
  to?: string;
}
type Window = Record<'from' | 'to', string>;

const SATURDAY = 6;

const at = (timezone: Maybe<string>, date?: DateInput): Dayjs => DateTimeHelpers.toDateTz({ date, timezone });
/** With the offset of the place, as the backend takes it. */
const write = (date: Dayjs): string => date.format('YYYY-MM-DDTHH:mm:ssZ');
const toFiveMinutes = (date: Dayjs): Dayjs => date.minute(Math.ceil(date.minute() / 5) * 5);
const toFullMinute = (date: Dayjs): Dayjs => date.second(0).millisecond(0);

const afterWeekend = (date: Dayjs): Dayjs => {
  if (date.day() === SATURDAY) return date.add(2, 'day');
  return date.day() === 0 ? date.add(1, 'day') : date;
};

const secondsOf = (clock: string): number => {
  const [hours = 0, minutes = 0, seconds = 0] = clock.split(':').map(Number);
  return hours * 3600 + minutes * 60 + seconds;
};

const displayTime = (date: Dayjs): string =>
  date.format(DateTimeHelpers.getFormatByLocale({ typeFormat: TypeFormatDate.TimeHourMinute }));

const onDay = (day: Dayjs, clock: string): Dayjs => {
  const [hour = 0, minute = 0] = clock.split(':').map(Number);
  return toFullMinute(day.hour(hour).minute(minute));
};

interface DefaultOptions {
  /** Some jobs need a day more. */
  daysAhead?: number;
  /** Hours that nobody can be there before. */
  startsAfterHours?: number;
  proposesWeekends?: boolean;
  isTet?: boolean;
  /** Hour of the day at which the service mostly begins. */
  defaultTaskTime?: number;
  /** Taken over where it can still be booked. */
  taskDate?: DateInput;
}

interface Rules {
  timezone?: string;
  /** Hours. */
  duration?: number;
  postingLimits?: PostingLimits;
  bookingDate?: DateInput;
  /** Minutes. */
  minPostTaskTime?: number;
  minutesBuffer?: number;
  today?: DateInput;
}

function rulesOf({
  timezone,
  duration = 0,
  postingLimits,
  bookingDate,
  minPostTaskTime,
  minutesBuffer = 15,
  today,
}: Rules) {
  if (!timezone) throw new Error('Timezone is required');
  if (duration < 0) throw new Error('Duration cannot be negative');
  const { from, to } = { ...POSTING_LIMITS_DEFAULT, ...postingLimits };
  const length = duration * 60;

  let earliest = toFullMinute(toFiveMinutes(at(timezone, today))).add(minutesBuffer + (minPostTaskTime || 0), 'minute');
  const opening = onDay(earliest, from);
  if (earliest.isBefore(opening)) earliest = opening;
  else if (earliest.add(length, 'minute').isAfter(onDay(earliest, to))) earliest = opening.add(1, 'day');

  const day = bookingDate ? at(timezone, bookingDate) : null;
  const isFirstDay = day && !day.isAfter(earliest, 'day');
  return {
    minDate: write(earliest),
    rangeTime: day && {
      min: write(isFirstDay ? earliest : onDay(day, from)),
      max: write(onDay(day, to).subtract(length, 'minute')),
    },
  };
}

export const PostTaskHelpers = {
  /** The start that a new booking opens with. */
  getDefaultDateTime(
    { daysAhead = 1, startsAfterHours = 0, proposesWeekends, isTet, defaultTaskTime, taskDate }: DefaultOptions,
    fallbackHour = 14,
    city?: Maybe<string>,
  ): string {
    const now = at(DateTimeHelpers.getTimezoneByCity(city));
    const days = daysAhead + (isTet ? 2 : 0);
    const first = onDay(now.add(days, 'day'), `${defaultTaskTime ?? fallbackHour}`);
    // With an hour to finish the booking.
    const missing = now.add(startsAfterHours + 1, 'hour').diff(first, 'day', true);
    const next = first.add(Math.max(0, Math.ceil(missing)), 'day');
    const usual = proposesWeekends ? next : afterWeekend(next);
    if (isTet || !taskDate) return write(usual);
    const wanted = at(DateTimeHelpers.getTimezoneByCity(city), taskDate);
    const canBeBooked = !wanted.isBefore(now.add(70, 'minute')) && !wanted.isAfter(now.add(7, 'day').endOf('day'));
    return write(canBeBooked ? wanted : usual);
  },

  /** So many hours later, or earlier; parts of an hour are possible. */
  addHours: (timezone: Maybe<string>, date: DateInput, hours: number): string =>
    write(at(timezone, date).add(hours * 60, 'minute')),

  /** Whether a job that begins then ends within the service's hours. */
  checkTimeValidFromService(
    timezone: Maybe<string>,
    date: DateInput | undefined,
    hoursBeforeEnd = 0,
    limits?: Maybe<PostingLimits>,
  ): boolean {
    if (!limits) return true;
    if (!date) return false;
    if (!limits.from || !limits.to) return true;
    const start = secondsOf(at(timezone, date).format('HH:mm:ss'));
    const end = secondsOf(limits.to) - hoursBeforeEnd * 3600;
    return secondsOf(limits.from) <= start && start <= end;
  },

  /** The service's hours as the customer reads them. */
  formatPostingLimits({ postingLimits: { from, to } }: { postingLimits: Window; timezone?: string }): Window {
    const day = dayjs('2025-01-01');
    return { from: displayTime(onDay(day, from)), to: displayTime(onDay(day, to)) };
  },

  /** Whether the date is far enough ahead; `leadTime` in minutes. */
  validateDateTime: (timezone: Maybe<string>, date: DateInput | undefined, leadTime?: number): boolean =>
    Boolean(date) && !at(timezone, date).isBefore(at(timezone).add(leadTime || 60, 'minute')),

  formatHourDuration({
    timezone,
    taskDate,
    duration = 0,
  }: {
    timezone?: string;
    taskDate: DateInput;
    duration?: number;
  }): Window {
    const start = at(timezone, taskDate);
    return { from: displayTime(start), to: displayTime(start.add(duration * 60, 'minute')) };
  },

  /** The days of a weekly repeat, from the first to the last, at the hour of the first. */
  getDateFromWeekday({
    timezone,
    weekdays,
    startDate,
    endDate,
  }: {
    timezone?: string;
    weekdays?: Maybe<readonly number[]>;
    startDate: DateInput;
    endDate: DateInput;
  }): string[] {
    if (!weekdays?.length) return [];
    const [start, end] = [at(timezone, startDate), at(timezone, endDate)];
    const days = end.startOf('day').diff(start.startOf('day'), 'day') + 1;
    return Array.from({ length: Math.max(0, days) }, (_, index) => start.add(index, 'day'))
      .filter((date) => weekdays.includes(date.day()))
      .map(write);
  },

  /** The service's hours on that day. */
  postingLimitsToDateString({
    timezone,
    postingLimits: { from, to },
    date,
  }: {
    timezone?: string;
    postingLimits: Window;
    date: DateInput;
  }): Window {
    const day = at(timezone, date);
    return { from: write(onDay(day, from)), to: write(onDay(day, to)) };
  },

  /** The earliest time that a picker offers. */
  getMinimumDatePicker({
    minTime,
    minPostTaskTime = MIN_POST_TASK_TIME,
    timezone,
    isDisabledMinimumTime,
  }: {
    minTime?: DateInput;
    minPostTaskTime?: number;
    timezone?: string;
    isDisabledMinimumTime?: boolean;
  } = {}): Date {
    const lead = isDisabledMinimumTime ? 0 : minPostTaskTime + ESTIMATED_TIME_POST_TASK_MINUTES;
    return new Date(
      toFullMinute(toFiveMinutes(at(timezone, minTime)))
        .add(lead, 'minute')
        .valueOf(),
    );
  },

  /** The first start, and what can be chosen on a day; nothing for a zone or duration that is none. */
  getRulesDateBooking(rules: Rules): ReturnType<typeof rulesOf> | undefined {
    try {
      return rulesOf(rules);
    } catch (error) {
      Log.consoleLog('Error in calculatePostTaskDate:', error);
      return undefined;
    }
  },
};
