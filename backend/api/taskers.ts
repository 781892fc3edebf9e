/*
 * Serves a customer's blocked and favourite taskers, the suggestions for both lists, and her vote
 * for a favourite. taskerLists builds suggest, add and remove once for each list, and the
 * user-asker family hangs them under their own names. Suggestions are worked out from finished
 * tasks in world.tasks, while the lists on the customer decide who is left out or marked. Voting
 * leans on the same favourites: a tasker has to stand there before she can be voted for.
 */
import { z } from 'zod';
import { taskerOf } from '../chat/chats.ts';
import { favouriteChats } from '../chat/favourites.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { family, operation } from '../operations.ts';
import type { Tasker } from '../records.ts';
import { movePoints } from '../rewards/points.ts';
import { addTo, removeFrom, type TaskerList } from '../taskerLists.ts';
import { same, t } from '../world/texts.ts';

/**
 * Dates are compared as moments and not as text, because two strings may write the same time with
 * different offsets. The sort runs from earliest to latest, so the last element is the newest
 * visit; without a finished task in common the result is undefined.
 */
const lastVisit = (world: World, { user }: Customer, { _id }: Tasker) =>
  world.tasks
    .filter(({ askerId, status }) => askerId === user._id && status === 'DONE')
    .filter(({ acceptedTasker }) => acceptedTasker?.some((tasker) => tasker._id === _id))
    .map(({ date }) => date)
    .sort((a, b) => Date.parse(a) - Date.parse(b))
    .at(-1);

const taskerLists = (list: TaskerList) => ({
  /** Those who have worked for the customer and don't stand there yet. Whom she has blocked she likes no more. */
  suggest: operation({
    answer({ world, customer: { user, ...lists } }) {
      // For favourites this leaves out both those already there and the blocked ones. For the
      // blocked list both halves are the same, so a favourite can still be suggested for blocking.
      const known = new Set([...lists[list], ...lists.blockedTaskers]);
      const done = world.tasks.filter(({ askerId, status }) => askerId === user._id && status === 'DONE');
      // Keyed by id, so a tasker who came five times is suggested once, with the details from the
      // last of those tasks in world.tasks.
      const met = new Map(done.flatMap(({ acceptedTasker = [] }) => acceptedTasker.map((one) => [one._id, one])));
      return [...met.values()].filter(({ _id }) => !known.has(_id));
    },
  }),
  add: operation({
    body: z.object({ taskerIds: z.array(z.string()) }),
    answer: ({ world, customer, body }) => addTo(world, customer, list, body.taskerIds),
  }),
  remove: operation({
    body: z.object({ taskerId: z.string() }),
    answer: ({ world, customer, body }) => removeFrom(world, customer, list, body.taskerId),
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
    answer({ world, customer: { favouriteTaskers }, body }) {
      // The search runs over the taskers of all countries, so one met abroad is found too.
      const tasker = Object.values(world.taskers)
        .flat()
        .find(({ _id }) => _id === body.taskerId);
      if (!tasker) refuse('TASKER_NOT_FOUND');
      return { ...tasker, isFavouriteTasker: favouriteTaskers.includes(tasker._id) };
    },
  }),
});

/** What a vote earns. */
const VOTE_POINTS = 20;
const VOTED = t(
  'Vote for your favorite tasker',
  'Bình chọn Tasker yêu thích',
  'โหวตผู้ให้บริการคนโปรด',
  'Pilihan mitra favorit',
  'Undi petugas kegemaran',
  '단골 헬퍼 투표',
);

/** Each customer has one vote, for somebody she likes. */
export const votes = family('api-asker', {
  'get-taskers-for-vote': operation({
    answer({ world, country, customer: { user, favouriteTaskers } }) {
      const vote = world.votes.get(user._id);
      // Without a vote the id is undefined and matches nobody, and the favourites to choose from
      // are returned instead.
      const taskerVoted = world.taskers[country].find(({ _id }) => _id === vote);
      if (taskerVoted) return { taskerVoted };
      return { listFavTasker: world.taskers[country].filter(({ _id }) => favouriteTaskers.includes(_id)) };
    },
  }),
  'vote-tasker': operation({
    body: z.object({ taskerId: z.string() }),
    answer({ world, customer, body }) {
      if (!customer.favouriteTaskers.includes(body.taskerId)) refuse('TASKER_NOT_FOUND');
      // Both refusals come before anything is written. Votes are kept by user id, so a second
      // attempt stops here and the points are credited once.
      if (world.votes.has(customer.user._id)) refuse('ALREADY_VOTED');
      world.votes.set(customer.user._id, body.taskerId);
      movePoints(world, customer, VOTE_POINTS, VOTED);
      return { reward: same(`${VOTE_POINTS} zuPoint`) };
    },
  }),
});
