import { z } from 'zod';
import { dateTextSchema, type ServiceName } from '../../src/lib/records/common.ts';
import { dishSchema } from '../../src/lib/records/details.ts';
import { taskChangeSetSchema } from '../../src/lib/records/task.ts';
import { changesOf, changeTask, checkTaskerIsFree, extraMoney, freeTime } from '../changes.ts';
import { changesOfWish } from '../chat/wishes.ts';
import { refuse } from '../failures.ts';
import { family, operation } from '../operations.ts';
import { baseService } from '../pricing/price.ts';
import { moveTask } from '../tasks.ts';
import { findTask, taskIdSchema } from './tasks.ts';

/** Every service has an operation of its own for a new date or duration. */
const SERVICES: Record<string, ServiceName> = {
  'update-home-cleaning': 'CLEANING',
  'update-deep-cleaning': 'DEEP_CLEANING',
  'update-office-cleaning': 'OFFICE_CLEANING',
  'update-carpet-cleaning': 'OFFICE_CARPET_CLEANING',
  'update-industrial-cleaning': 'INDUSTRIAL_CLEANING',
  'update-housekeeping': 'HOUSE_KEEPING',
  'update-sofa': 'SofaCleaning',
  'update-disinfection': 'DISINFECTION_SERVICE',
  'update-air-conditioner': 'AIR_CONDITIONER_SERVICE',
  'update-washing-machine': 'WASHING_MACHINE',
  'update-water-heater': 'WATER_HEATER',
  'update-laundry': 'LAUNDRY',
  'update-ironing': 'IRONING',
  'update-home-cooking': 'HOME_COOKING',
  'update-grocery-assistant': 'GO_MARKET',
  'update-home-moving': 'HOME_MOVING',
  'update-child-care': 'CHILD_CARE',
  'update-elderly-care': 'ELDERLY_CARE',
  'update-patient-care': 'PATIENT_CARE',
  'update-massage': 'MASSAGE',
  'update-beauty-care': 'BEAUTY_CARE',
  'update-makeup': 'MAKEUP',
  'update-hair-styling': 'HAIR_STYLING',
  'update-nail': 'NAIL',
};

const changeTime = (name: ServiceName) =>
  operation({
    body: taskChangeSetSchema,
    answer({ world, customer, body }) {
      const task = findTask(world, customer, body.taskId);
      if (baseService(task.service.name) !== name) refuse('SERVICE_NOT_FOUND');
      const { messageId } = body;
      changeTask(world, customer, task, messageId ? changesOfWish(world, task, messageId) : changesOf(task, body));
    },
  });

export const changes = family('update-task', {
  ...Object.fromEntries(Object.entries(SERVICES).map(([path, name]) => [path, changeTime(name)])),
  'check-tasker-conflict-time': operation({
    body: taskChangeSetSchema,
    answer({ world, customer, body }) {
      const task = findTask(world, customer, body.taskId);
      checkTaskerIsFree(world, task, changesOf(task, body));
    },
  }),
  'get-update-date-time-extra-money': operation({
    body: taskChangeSetSchema,
    answer({ world, customer, body }) {
      const task = findTask(world, customer, body.taskId);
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
    answer: ({ world, body: { taskerId, taskDate: date, duration, timezone } }) =>
      freeTime(world, taskerId, { date, duration }, timezone),
  }),
  'change-to-premium-service': operation({
    body: taskIdSchema.extend({ isPremium: z.boolean() }),
    answer({ world, customer, body: { taskId, isPremium } }) {
      changeTask(world, customer, findTask(world, customer, taskId), { isPremium });
    },
  }),
  'update-bring-tools': operation({
    body: taskIdSchema.extend({ requirements: z.array(z.object({ type: z.number() })) }),
    answer({ world, country, customer, body }) {
      const task = findTask(world, customer, body.taskId);
      const offered = world.catalogue[country].find(({ _id }) => _id === task.service._id)?.requirements ?? [];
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
      if (!cookingDetail) refuse('SERVICE_NOT_FOUND');
      moveTask(world, task, task.status, { cookingDetail: { ...cookingDetail, dishDetail } });
    },
  }),
});
