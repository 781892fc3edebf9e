import type { BookingRequest } from '../src/lib/records/booking.ts';
import type { Task, TaskSchedule } from '../src/lib/records/task.ts';
import { localTime, momentOf } from './localTime.ts';
import type { World } from './model.ts';

/** A weekly repeat, and the booking that it repeats. */
export interface Schedule extends TaskSchedule {
  customerId: string;
  timezone: string;
  request: BookingRequest;
}

export function startSchedule(world: World, task: Task, request: BookingRequest) {
  const { _id, service, date, duration = 0, costDetail, originCurrency, pet, cookingDetail, forceTasker } = task;
  const { createdAt, address, detailChildCare, detailOfficeCleaning } = task;
  const schedule: Schedule = {
    _id: world.id('schedule'),
    status: 'ACTIVE',
    serviceId: service._id,
    service: { name: service.name, text: service.text },
    weeklyRepeater: request.weekday ?? [],
    scheduleTime: date,
    scheduleDuration: duration,
    duration,
    address: request.address,
    description: request.description,
    taskPlace: request.taskPlace,
    task: { _id, createdAt, address, detailChildCare, detailOfficeCleaning },
    isPremium: task.isPremium,
    ...(forceTasker && { forceAcceptTasker: { name: forceTasker.name, avatar: forceTasker.avatar } }),
    costDetail,
    originCurrency,
    pet,
    cookingDetail,
    customerId: task.askerId ?? '',
    timezone: task.timezone ?? 'UTC',
    request,
  };
  task.scheduleId = schedule._id;
  world.schedules.push(schedule);
  return schedule;
}

const DAY = 86_400_000;

/** The next visit after a moment, on the clock of its city. */
export function nextVisit({ weeklyRepeater, scheduleTime, timezone }: Schedule, after: Date): Date | undefined {
  const time = localTime(scheduleTime, timezone);
  for (let day = 0; day <= 7; day += 1) {
    const { date, weekday } = localTime(new Date(Number(after) + day * DAY), timezone);
    const visit = momentOf(date, time.hour, time.minute, timezone);
    if (weeklyRepeater.includes(weekday) && visit > after) return visit;
  }
  return undefined;
}
