import { z } from 'zod';
import type { Tasker } from '../../src/lib/records/task.ts';
import { taskerOf } from '../chat/chats.ts';
import { favouriteChats } from '../chat/favourites.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { family, operation } from '../operations.ts';

/** Whom a customer likes, and whom no more. */
type TaskerList = 'favouriteTaskers' | 'blockedTaskers';
const OTHER_LIST = { favouriteTaskers: 'blockedTaskers', blockedTaskers: 'favouriteTaskers' } as const;

const lastVisit = (world: World, { user }: Customer, { _id }: Tasker) =>
  world.tasks.findLast(({ askerId, acceptedTasker }) => {
    const isTheirs = acceptedTasker?.some((tasker) => tasker._id === _id);
    return askerId === user._id && isTheirs;
  })?.date;

const taskerLists = (list: TaskerList) => ({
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
  'get-black-list-tasker': operation({
    answer: ({ world, country, customer: { blockedTaskers } }) =>
      world.taskers[country].filter(({ _id }) => blockedTaskers.includes(_id)),
  }),
  'get-suggest-black-list': blocked.suggest,
  'add-black-list-tasker': blocked.add,
  'remove-black-list-tasker': blocked.remove,
  'get-favourite-taskers': operation({
    answer: ({ world, country, customer }) =>
      favouriteChats(world, country, customer).map((chat) => {
        const tasker = taskerOf(chat);
        const lastPostedTask = lastVisit(world, customer, tasker);
        return { ...tasker, isFavouriteTasker: true, chatId: chat._id, lastPostedTask };
      }),
  }),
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
