/*
 * Lists, switches, changes and removes the schedules by which a customer's bookings repeat.
 * Handlers that take one schedule get it from findSchedule, which searches only those of the
 * customer. Each schedule keeps the booking request that it repeats, so a new payment has to be
 * written both on the schedule and in that request. Switching one on hands over to repeat, with a
 * starting point that takes account of visits booked already.
 */
import { z } from 'zod';
import { paymentChoiceSchema } from '../../src/lib/records/booking.ts';
import { dateTextSchema, weekdaySchema } from '../../src/lib/records/common.ts';
import type { TaskSchedule } from '../../src/lib/records/task.ts';
import { checkPayment } from '../bookings.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { family, operation } from '../operations.ts';
import { repeat, type Schedule, showCost } from '../schedules.ts';
import { findTask, isOpen, taskIdSchema } from './tasks.ts';

const scheduleIdSchema = z.object({ scheduleId: z.string() });

const schedulesOf = (world: World, { user }: Customer) =>
  world.schedules.filter(({ customerId }) => customerId === user._id);

/**
 * The id may be undefined, since a booking needn't come from a schedule. Nothing matches then, and
 * the answer is the same 404 as for an unknown id.
 */
const findSchedule = (world: World, customer: Customer, id: string | undefined) =>
  schedulesOf(world, customer).find(({ _id }) => _id === id) ?? refuse('SCHEDULE_NOT_FOUND', { status: 404 });

/**
 * The owner, the time zone and the stored request are held back, and the rest is what the client
 * gets.
 */
const shown = ({ customerId: _, timezone: __, request: ___, ...schedule }: Schedule): TaskSchedule => schedule;

function setActive(world: World, schedule: Schedule, isActive: boolean) {
  schedule.status = isActive ? 'ACTIVE' : 'INACTIVE';
  // Switching off changes the status and nothing else: visits that are booked stay booked.
  if (!isActive) return;
  // The next visit may be booked already.
  const booked = world.tasks.filter((task) => task.scheduleId === schedule._id && isOpen(task));
  // The later of now and the last open visit is the starting point. On the 10th, with open visits
  // on the 12th and the 15th, repeat gets the 15th; with none it gets the 10th. Starting from now
  // in the first case would ignore the visits that exist.
  const last = Math.max(Number(world.clock.now()), ...booked.map(({ date }) => Date.parse(date)));
  repeat(world, schedule, new Date(last));
}

export const schedules = family('api-asker', {
  'get-schedule-tasks': operation({
    // A schedule has its country only inside the request it repeats, so the filter looks there,
    // and it must run before shown drops that field.
    answer: ({ world, country, customer }) =>
      schedulesOf(world, customer)
        .filter(({ request }) => request.isoCode === country)
        .map(shown),
  }),
  'get-task-schedule-detail': operation({
    body: scheduleIdSchema,
    answer: ({ world, customer, body }) => shown(findSchedule(world, customer, body.scheduleId)),
  }),
  'active-task-schedule': operation({
    body: scheduleIdSchema.extend({ isActive: z.boolean() }),
    answer({ world, customer, body }) {
      setActive(world, findSchedule(world, customer, body.scheduleId), body.isActive);
    },
  }),
  'active-task-schedule-by-task-id': operation({
    body: taskIdSchema.extend({ isActive: z.boolean().default(false) }),
    // A request that leaves isActive out switches the schedule off, because the schema fills in
    // false.
    answer({ world, customer, body }) {
      const { scheduleId } = findTask(world, customer, body.taskId);
      setActive(world, findSchedule(world, customer, scheduleId), body.isActive);
    },
  }),
  'remove-task-schedule': operation({
    body: scheduleIdSchema,
    answer({ world, customer, body }) {
      const schedule = findSchedule(world, customer, body.scheduleId);
      // Comparing the objects themselves works because findSchedule returns the very one in the
      // list. Bookings already made from it are not touched.
      world.schedules = world.schedules.filter((one) => one !== schedule);
    },
  }),
  'update-schedule-time': operation({
    body: scheduleIdSchema.extend({
      scheduleTime: dateTextSchema,
      scheduleDuration: z.number().positive(),
      weekday: z.array(weekdaySchema).min(1),
      payment: paymentChoiceSchema.optional(),
    }),
    answer({
      world,
      customer,
      body: { scheduleId, payment, weekday: weeklyRepeater, scheduleTime, scheduleDuration },
    }) {
      const schedule = findSchedule(world, customer, scheduleId);
      // This runs before the first write, so a payment that is turned down leaves the old times in
      // place too. The new payment comes after the spread and covers the one in the stored
      // request.
      if (payment) checkPayment(world, customer, { ...schedule.request, payment, serviceName: schedule.service?.name });
      // The new duration goes into two fields, which have to stay equal.
      Object.assign(schedule, { weeklyRepeater, scheduleTime, scheduleDuration, duration: scheduleDuration });
      if (payment) Object.assign(schedule, { payment, request: { ...schedule.request, payment } });
      // This comes last so that the cost is worked out from the new times, duration and payment.
      showCost(world, customer, schedule);
    },
  }),
});
