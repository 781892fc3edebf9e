/*
 * Changes tasks that are already booked: their time, tools, dishes and grade. The update routes
 * differ just in the service they accept, and nearly all changes end in changeTask. changesOf
 * turns a request into a set of changes, and the routes that ask about a free tasker or extra
 * money use it too, so a question and the later update read the same request alike. Dishes take a
 * shorter way through moveTask.
 */
import { z } from 'zod';
import { baseService, type ServiceName } from '../../src/lib/constants/services.ts';
import { dateTextSchema } from '../../src/lib/records/common.ts';
import { dishSchema } from '../../src/lib/records/details.ts';
import { taskChangeSetSchema } from '../../src/lib/records/task.ts';
import { changesOf, changeTask, checkTaskerIsFree, extraMoney, freeTime } from '../changes.ts';
import { changesOfWish } from '../chat/wishes.ts';
import { refuse } from '../failures.ts';
import { family, operation } from '../operations.ts';
import { moveTask } from '../tasks.ts';
import { findTask, taskIdSchema } from './tasks.ts';

/**
 * Builds one update route. The name ties it to a service, so that a task is changed through its
 * own route.
 */
const changeTime = (name: ServiceName) =>
  operation({
    body: taskChangeSetSchema,
    answer({ world, customer, body }) {
      const task = findTask(world, customer, body.taskId);
      // Compared after baseService, so a variant is accepted on the route of the service it maps
      // to.
      if (baseService(task.service.name) !== name) refuse('SERVICE_NOT_FOUND');
      const { messageId } = body;
      // With a messageId the changes are read from the wish in that chat message, and the times in
      // the body are left aside.
      changeTask(world, customer, task, messageId ? changesOfWish(world, task, messageId) : changesOf(task, body));
    },
  });

export const changes = family('update-task', {
  'update-home-cleaning': changeTime('CLEANING'),
  'update-deep-cleaning': changeTime('DEEP_CLEANING'),
  'update-office-cleaning': changeTime('OFFICE_CLEANING'),
  'update-carpet-cleaning': changeTime('OFFICE_CARPET_CLEANING'),
  'update-industrial-cleaning': changeTime('INDUSTRIAL_CLEANING'),
  'update-housekeeping': changeTime('HOUSE_KEEPING'),
  'update-sofa': changeTime('SofaCleaning'),
  'update-disinfection': changeTime('DISINFECTION_SERVICE'),
  'update-air-conditioner': changeTime('AIR_CONDITIONER_SERVICE'),
  'update-washing-machine': changeTime('WASHING_MACHINE'),
  'update-water-heater': changeTime('WATER_HEATER'),
  'update-laundry': changeTime('LAUNDRY'),
  'update-ironing': changeTime('IRONING'),
  'update-home-cooking': changeTime('HOME_COOKING'),
  'update-grocery-assistant': changeTime('GO_MARKET'),
  'update-home-moving': changeTime('HOME_MOVING'),
  'update-child-care': changeTime('CHILD_CARE'),
  'update-elderly-care': changeTime('ELDERLY_CARE'),
  'update-patient-care': changeTime('PATIENT_CARE'),
  'update-massage': changeTime('MASSAGE'),
  'update-makeup': changeTime('MAKEUP'),
  'update-hair-styling': changeTime('HAIR_STYLING'),
  'update-nail': changeTime('NAIL'),
  'check-tasker-conflict-time': operation({
    body: taskChangeSetSchema,
    answer({ world, customer, body }) {
      const task = findTask(world, customer, body.taskId);
      // Answers with no data: a tasker who is not free shows as a refusal from checkTaskerIsFree.
      checkTaskerIsFree(world, task, changesOf(task, body));
    },
  }),
  'get-update-date-time-extra-money': operation({
    body: taskChangeSetSchema,
    answer({ world, customer, body }) {
      const task = findTask(world, customer, body.taskId);
      // Same inputs as the update itself, so the price belongs to the change the customer would
      // send next.
      return { extraMoney: extraMoney(world, customer, task, changesOf(task, body)) };
    },
  }),
  'get-tasker-free-time': operation({
    body: z.object({
      taskerId: z.string(),
      taskDate: dateTextSchema,
      duration: z.number().default(2),
      timezone: z.string(),
    }),
    // The request calls the day taskDate, while freeTime expects it as date beside the duration.
    // Without a duration two hours are assumed.
    answer: ({ world, body: { taskerId, taskDate: date, duration, timezone } }) =>
      freeTime(world, taskerId, { date, duration }, timezone),
  }),
  'change-to-premium-service': operation({
    body: taskIdSchema.extend({ isPremium: z.boolean() }),
    answer({ world, customer, body: { taskId, isPremium } }) {
      const task = findTask(world, customer, taskId);
      // Whoever has accepted is one or the other.
      if (task.acceptedTasker?.length) refuse('TASKER_HAS_ACCEPTED');
      changeTask(world, customer, task, { isPremium });
    },
  }),
  'update-bring-tools': operation({
    body: taskIdSchema.extend({ requirements: z.array(z.object({ type: z.number() })) }),
    answer({ world, country, customer, body }) {
      const task = findTask(world, customer, body.taskId);
      // The list comes from the country's catalogue, and a service no longer found there counts as
      // offering nothing.
      const offered = world.catalogue[country].find(({ _id }) => _id === task.service._id)?.requirements ?? [];
      // The request contributes types and nothing else; text, duration and cost are the
      // catalogue's, so the app cannot set a price. With 1, 2 and 3 offered and 2 and 9 requested,
      // just 2 remains. An empty request clears the list.
      const requirements = offered
        .filter(({ type }) => body.requirements.some((one) => one.type === type))
        .map(({ type, text, duration, cost }) => ({ type, text, duration, cost }));
      changeTask(world, customer, task, { requirements });
    },
  }),
  'update-dishes-home-cooking': operation({
    body: taskIdSchema.extend({ dishDetail: z.array(dishSchema) }),
    answer({ world, customer, body: { taskId, dishDetail } }) {
      const task = findTask(world, customer, taskId);
      const { cookingDetail } = task;
      // Dishes belong to a cooking detail, so a task without one is refused and not given a
      // half-filled one.
      if (!cookingDetail) refuse('SERVICE_NOT_FOUND');
      // The task is moved to the status it already has, so just the details change. The spread
      // keeps the rest of the cooking detail and replaces the dishes.
      moveTask(world, task, task.status, { cookingDetail: { ...cookingDetail, dishDetail } });
    },
  }),
});
