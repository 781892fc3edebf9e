/*
 * Reads the bookings that repeat weekly, and changes, pauses, resumes or removes them. The two
 * updates that go by schedule id carry a look, which loads the schedule through
 * getScheduleDetailById and compares it with what was asked for. For new times isAt makes that
 * comparison.
 */
import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import { seenIn } from '@/lib/backend/looks';
import { TASK_STATUS } from '@/lib/constants/services.ts';
import { getIsoCodeGlobal } from '@/lib/globals';
import type { PaymentChoice } from '@/lib/records/booking.ts';
import type { TaskSchedule } from '@/lib/records/task.ts';

/**
 * Serves both as the body of updateTaskScheduleTime and as the state that isAt looks for. The
 * timezone is sent but not compared.
 */
export interface ScheduleTimes {
  scheduleId: string;
  /** With the offset of its city; only the time of day counts. */
  scheduleTime: string;
  scheduleDuration: number;
  weekday: readonly number[];
  timezone: string;
  /** Another way to pay, from the next visit on. */
  payment?: PaymentChoice;
}

/** Bookings that repeat every week. */
export const { getTaskSchedule, getScheduleDetailById } = countryFamily(PATHS.apiAsker, {
  getTaskSchedule: list<[], TaskSchedule>('get-schedule-tasks', {
    body: () => ({ isoCode: getIsoCodeGlobal() }),
  }),
  getScheduleDetailById: operation<[scheduleId: string], TaskSchedule | null>('get-task-schedule-detail', {
    body: (scheduleId) => ({ scheduleId, isoCode: getIsoCodeGlobal() }),
  }),
});

const DAY = 86_400_000;
/**
 * Milliseconds since midnight in UTC, whatever the day. The offset is taken into account, so
 * 09:00+07:00 and 02:00Z both give 7200000. An unreadable date gives NaN, which equals nothing, so
 * isAt is false then.
 */
const timeOfDay = (date: string): number => Date.parse(date) % DAY;

/**
 * The order of days does not matter: [1, 3] fits [3, 1], but not [1, 3, 5], whose length differs.
 * This counts on weekday having no duplicates. The way to pay is compared only if the request
 * names one.
 */
const isAt = (
  { weeklyRepeater, payment: now, ...schedule }: TaskSchedule,
  { weekday, scheduleTime, scheduleDuration, payment }: ScheduleTimes,
): boolean =>
  timeOfDay(schedule.scheduleTime) === timeOfDay(scheduleTime) &&
  schedule.scheduleDuration === scheduleDuration &&
  weeklyRepeater.length === weekday.length &&
  weekday.every((day) => weeklyRepeater.includes(day)) &&
  (!payment || now?.method === payment.method);

export const { updateTaskSchedule, updateTaskScheduleTime, cancelTaskSchedule, activeTaskScheduleByTaskId } =
  countryFamily(PATHS.apiAsker, {
    /** Pauses or goes on, which books and pays the next visit. */
    updateTaskSchedule: operation<[change: { scheduleId: string; isActive: boolean }]>('active-task-schedule', {
      // Any status other than ACTIVE counts as paused. A schedule that is null fits neither wish,
      // not even a pause.
      once: ({ scheduleId, isActive }) =>
        seenIn(
          () => getScheduleDetailById(scheduleId),
          (schedule) => schedule !== null && (schedule.status === TASK_STATUS.ACTIVE) === isActive,
          { changes: scheduleId },
        ),
    }),
    updateTaskScheduleTime: operation<[times: ScheduleTimes]>('update-schedule-time', {
      body: (times) => ({ ...times }),
      once: (times) =>
        seenIn(
          () => getScheduleDetailById(times.scheduleId),
          (schedule) => schedule !== null && isAt(schedule, times),
          { changes: times.scheduleId },
        ),
    }),
    cancelTaskSchedule: operation<[schedule: { scheduleId: string }]>('remove-task-schedule', { removes: true }),
    activeTaskScheduleByTaskId: operation<[change: { taskId: string; isActive: boolean }]>(
      'active-task-schedule-by-task-id',
    ),
  });
