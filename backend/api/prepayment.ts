import { z } from 'zod';
import { refuse } from '../failures.ts';
import { family, operation } from '../operations.ts';
import { moveTask } from '../tasks.ts';

export const prepayment = family('cancel-task', {
  'cancel-prepay-task': operation({
    body: z.object({ taskId: z.string() }),
    answer({ world, customer, body }) {
      const task = world.tasks.find(({ _id, askerId }) => _id === body.taskId && askerId === customer.user._id);
      if (!task) refuse('TASK_NOT_FOUND');
      if (task.payment?.status !== 'paid') moveTask(world, task, 'CANCELED');
    },
  }),
});
