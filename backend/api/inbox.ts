/*
 * Gives customers their notices, marks them as read and removes them, one at a time or all
 * together. The notices of all customers lie in one list in the world, so each operation here must
 * narrow by customer id.
 */
import { z } from 'zod';
import type { Customer } from '../customers.ts';
import type { World } from '../model.ts';
import { family, operation } from '../operations.ts';

const oneSchema = z.object({ id: z.string() });

/**
 * Another customer's notice is treated like one that does not exist.
 */
const findNotice = (world: World, { user }: Customer, id: string) =>
  world.notices.find(({ _id, customerId }) => _id === id && customerId === user._id);

const remove = operation({
  body: oneSchema,
  answer({ world, customer, body }) {
    // For an unknown id this is undefined, which equals no notice, so the filter keeps everything
    // and removing twice does no harm.
    const gone = findNotice(world, customer, body.id);
    world.notices = world.notices.filter((notice) => notice !== gone);
  },
});

export const inbox = family('api-asker', {
  'get-notification-not-from-vindaro': operation({
    body: z.object({ page: z.int().min(1).default(1), limit: z.int().min(1).max(100).default(20) }),
    // The newest notices come first. Sorting is stable, so the reversal beforehand decides ties:
    // of two notices with the same createdAt, the one added later comes first. The customer id is
    // taken off at the end.
    answer: ({ world, customer, body: { page, limit } }) =>
      world.notices
        .filter(({ customerId }) => customerId === customer.user._id)
        .toReversed()
        .toSorted((a, b) => Date.parse(b.createdAt) - Date.parse(a.createdAt))
        .slice((page - 1) * limit, page * limit)
        .map(({ customerId: _, ...notification }) => notification),
  }),
  'update-status-notification': operation({
    body: oneSchema,
    answer({ world, customer, body }) {
      const notice = findNotice(world, customer, body.id);
      if (notice) notice.isRead = true;
    },
  }),
  'remove-notification-not-from-vindaro-by-id': remove,
  'remove-notification-user': operation({
    answer({ world, customer }) {
      world.notices = world.notices.filter(({ customerId }) => customerId !== customer.user._id);
    },
  }),
});
