import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import { seenIn } from '@/lib/backend/looks';
import { TASK_STATUS } from '@/lib/constants/services.ts';
import { getIsoCodeGlobal } from '@/lib/globals';
import type { PaymentChoice } from '@/lib/records/booking.ts';
import type { TaskSchedule } from '@/lib/records/task.ts';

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

export const { updateTaskSchedule, updateTaskScheduleTime, cancelTaskSchedule, activeTaskScheduleByTaskId } =
  countryFamily(PATHS.apiAsker, {
    /** Pauses or goes on, which books and pays the next visit. */
    updateTaskSchedule: operation<[change: { scheduleId: string; isActive: boolean }]>('active-task-schedule', {
      once: ({ scheduleId, isActive }) =>
        seenIn(
          () => getScheduleDetailById(scheduleId),
          (schedule) => schedule !== null && (schedule.status === TASK_STATUS.ACTIVE) === isActive,
          { changes: scheduleId },
        ),
    }),
    updateTaskScheduleTime: operation<[times: ScheduleTimes]>('update-schedule-time', {
      body: (times) => ({ ...times }),
    }),
    cancelTaskSchedule: operation<[schedule: { scheduleId: string }]>('remove-task-schedule', { removes: true }),
    activeTaskScheduleByTaskId: operation<[change: { taskId: string; isActive: boolean }]>(
      'active-task-schedule-by-task-id',
    ),
  });
