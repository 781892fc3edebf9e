/*
 * Cancels tasks, and tells beforehand how often the customer has cancelled and what it would cost.
 * Tasks go through findTask with the calling customer first. One operation serves both single
 * tasks and subscriptions.
 */
import { z } from 'zod';
import { localeSchema } from '../../src/lib/records/common.ts';
import { cancelTaskRequestSchema } from '../../src/lib/records/task.ts';
import { cancelCount, cancelPolicy, cancelTask, checkCanCancel } from '../cancelling.ts';
import { family, operation } from '../operations.ts';
import { closePayment } from '../providers.ts';
import { findTask, taskIdSchema } from './tasks.ts';

const cancel = operation({
  body: cancelTaskRequestSchema,
  // The task id is split off, so request holds just what cancelTask needs to know about the
  // cancelling itself.
  answer({ world, customer, body: { taskId, ...request } }) {
    // If this refuses, closePayment is not reached and an open payment can still be finished.
    const result = cancelTask(world, findTask(world, customer, taskId), request);
    // Nobody pays for it any more, not even on a provider's page that is still open.
    closePayment(world, taskId, customer);
    return result;
  },
});

export const cancelling = family('cancel-task', {
  'check-number-of-cancel': operation({
    body: z.object({ taskId: z.string().optional() }),
    answer: ({ world, customer }) => cancelCount(world, customer.user._id),
  }),
  'check-cancel-fee': operation({
    body: taskIdSchema.extend({ reason: z.string(), language: localeSchema.optional() }),
    // The policy is worded in the account's language unless the request names another.
    answer({ world, customer, body: { taskId, reason, language = customer.user.language } }) {
      const task = findTask(world, customer, taskId);
      // A task that can no longer be cancelled is refused here, before a fee is worked out for it.
      checkCanCancel(task);
      return { cancelPolicy: cancelPolicy(world, task, reason, language) };
    },
  }),
  'cancel-task': cancel,
  'cancel-task-subscription': cancel,
});
