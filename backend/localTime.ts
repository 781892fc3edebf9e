import type { IsoCode } from '../src/lib/records/common.ts';
import type { World } from './model.ts';

/** A moment as the records carry it. */
export const writeTime = (moment: Date | number): string => new Date(moment).toISOString().replace(/\.\d+/, '');

/** So many milliseconds after a date of a record. */
export const laterThan = (date: string, by: number): string => writeTime(Date.parse(date) + by);

export interface LocalTime {
  /** "2025-03-04" */
  date: string;
  hour: number;
  minute: number;
  /** 0 is Sunday. */
  weekday: number;
}

/** Making one takes far longer than using it. */
const clocks = new Map<string, Intl.DateTimeFormat>();

function clockOf(timeZone: string): Intl.DateTimeFormat {
  const options = { timeZone, dateStyle: 'short', timeStyle: 'short', hourCycle: 'h23' } as const;
  const clock = clocks.get(timeZone) ?? new Intl.DateTimeFormat('en-CA', options);
  clocks.set(timeZone, clock);
  return clock;
}

/** What clock and calendar show at that moment in the zone. */
export function localTime(date: string | Date, timezone: string): LocalTime {
  const parts = clockOf(timezone).formatToParts(new Date(date));
  const part = (type: string) => parts.find((one) => one.type === type)?.value ?? '';
  const day = `${part('year')}-${part('month')}-${part('day')}`;
  return {
    date: day,
    hour: Number(part('hour')),
    minute: Number(part('minute')),
    weekday: new Date(`${day}T00:00:00Z`).getUTCDay(),
  };
}

const minutes = (clock: string) => {
  const [hour = 0, minute = 0] = clock.split(':').map(Number);
  return hour * 60 + minute;
};

/** Whether a job may start then, by "HH:mm:ss" on the clock of its city. */
export function isWithinLimits(date: string, timezone: string, { from, to }: { from: string; to: string }): boolean {
  const { hour, minute } = localTime(date, timezone);
  const at = hour * 60 + minute;
  return at >= minutes(from) && at <= minutes(to);
}

/** The moment at which a clock in the zone shows that time of that day. */
export function momentOf(date: string, hour: number, minute: number, timezone: string): Date {
  const wanted = Date.parse(`${date}T00:00:00Z`) + (hour * 60 + minute) * 60_000;
  const shown = localTime(new Date(wanted), timezone);
  const offset = Date.parse(`${shown.date}T00:00:00Z`) + (shown.hour * 60 + shown.minute) * 60_000 - wanted;
  return new Date(wanted - offset);
}

/** Of its first city: where a country has several, its own dates go by that. */
export const zoneOf = ({ cities }: Pick<World, 'cities'>, country: IsoCode): string =>
  cities[country][0]?.timezone ?? 'UTC';
