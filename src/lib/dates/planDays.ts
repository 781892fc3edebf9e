import { type DateInput, DateTimeHelpers, TypeFormatDate } from './dateTimeHelpers';
import { dayjs } from './zonedDate';

// The days on which a plan brings somebody: the chosen weekdays from its first day on, for some months. Days are texts as
// "2026-03-12", the same in every zone.

export type Day = string;

export interface PlanRule {
  first: Day;
  /** 0 is Sunday. */
  weekdays: readonly number[];
  month: number;
}

export const dayIn = (date: DateInput, timezone?: string): Day =>
  DateTimeHelpers.formatToString({ date, timezone, typeFormat: TypeFormatDate.IsoDate });

/** The same day of the month, so many months later. It still belongs to the plan. */
export const lastDay = ({ first, month }: PlanRule): Day =>
  dayjs.utc(first).add(month, 'month').format(TypeFormatDate.IsoDate);

export const canBeVisit = (day: Day, rule: PlanRule): boolean =>
  rule.first <= day && day <= lastDay(rule) && rule.weekdays.includes(dayjs.utc(day).day());

export function daysOf(rule: PlanRule): Day[] {
  if (!rule.month || !rule.weekdays.length) return [];
  const first = dayjs.utc(rule.first);
  const count = dayjs.utc(lastDay(rule)).diff(first, 'day') + 1;
  return Array.from({ length: count }, (_, index) => first.add(index, 'day'))
    .filter((day) => rule.weekdays.includes(day.day()))
    .map((day) => day.format(TypeFormatDate.IsoDate));
}

/** At the hour of this start, on the clock of the place: "2026-03-12T08:00:00+07:00". */
export function atHourOf(days: readonly Day[], start: DateInput, timezone?: string): string[] {
  const clock = DateTimeHelpers.formatToString({ date: start, timezone }).slice('2026-03-12'.length).slice(0, 9);
  return days.map((day) => DateTimeHelpers.formatToString({ date: `${day}${clock}`, timezone, keepLocalTime: true }));
}
