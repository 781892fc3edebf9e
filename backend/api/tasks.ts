import type { Task } from '../../src/lib/records/task.ts';
import type { Customer } from '../customers.ts';
import type { World } from '../model.ts';
import { family, operation } from '../operations.ts';

/** A customer's tasks, the newest first. */
const tasksOf = (world: World, { user }: Customer): Task[] =>
  world.tasks.filter(({ askerId }) => askerId === user._id).toReversed();

export const tasks = family('api-asker', {
  'get-last-cleaning-task': operation({
    answer: ({ world, customer }) =>
      tasksOf(world, customer).find(({ service }) => service.name === 'CLEANING') ?? null,
  }),
  'get-tasks-to-rate': operation({
    answer: ({ world, customer }) =>
      tasksOf(world, customer).filter(({ status, rated }) => status === 'DONE' && !rated),
  }),
});
