import { z } from 'zod';
import { refuse } from '../failures.ts';
import { family, operation } from '../operations.ts';

/** Whom a customer likes, and whom no more. */
type TaskerList = 'favouriteTaskers' | 'blockedTaskers';
const OTHER_LIST = { favouriteTaskers: 'blockedTaskers', blockedTaskers: 'favouriteTaskers' } as const;

const taskerLists = (list: TaskerList) => ({
  get: operation({
    answer: ({ world, customer }) =>
      Object.values(world.taskers)
        .flat()
        .filter(({ _id }) => customer[list].includes(_id))
        .map((tasker) => ({ ...tasker, isFavouriteTasker: list === 'favouriteTaskers' })),
  }),
  /** Those who have worked for the customer and stand in neither list. */
  suggest: operation({
    answer({ world, customer: { user, ...lists } }) {
      const known = new Set([...lists.favouriteTaskers, ...lists.blockedTaskers]);
      const done = world.tasks.filter(({ askerId, status }) => askerId === user._id && status === 'DONE');
      const met = new Map(done.flatMap(({ acceptedTasker = [] }) => acceptedTasker.map((one) => [one._id, one])));
      return [...met.values()].filter(({ _id }) => !known.has(_id));
    },
  }),
  add: operation({
    body: z.object({ taskerIds: z.array(z.string()) }),
    answer({ customer, body }) {
      const other = OTHER_LIST[list];
      customer[list] = [...new Set([...customer[list], ...body.taskerIds])];
      customer[other] = customer[other].filter((id) => !body.taskerIds.includes(id));
    },
  }),
  remove: operation({
    body: z.object({ taskerId: z.string() }),
    answer({ customer, body }) {
      customer[list] = customer[list].filter((id) => id !== body.taskerId);
    },
  }),
});

const blocked = taskerLists('blockedTaskers');
const favourite = taskerLists('favouriteTaskers');

export const taskers = family('user-asker', {
  'get-black-list-tasker': blocked.get,
  'get-suggest-black-list': blocked.suggest,
  'add-black-list-tasker': blocked.add,
  'remove-black-list-tasker': blocked.remove,
  'get-favourite-taskers': favourite.get,
  'get-suggest-favourite-taskers': favourite.suggest,
  'add-favourite-taskers': favourite.add,
  'remove-favourite-tasker': favourite.remove,
  'get-tasker-reviews': operation({
    body: z.object({ taskerId: z.string() }),
    answer({ world, body }) {
      const tasker = Object.values(world.taskers)
        .flat()
        .find(({ _id }) => _id === body.taskerId);
      return tasker ?? refuse('TASKER_NOT_FOUND');
    },
  }),
});
