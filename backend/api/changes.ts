import { z } from 'zod';
import { UPDATE_OPERATIONS } from '../../src/lib/constants/serviceOperations.ts';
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
  ...Object.fromEntries(
    Object.entries(UPDATE_OPERATIONS).map(([name, path]) => [path, changeTime(name as ServiceName)]),
  ),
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
