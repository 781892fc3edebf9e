/*
 * Keeps a customer's liked and blocked taskers apart and carries the result over to her bookings.
 * Both exported functions change the customer's record in place and then mark the taskers of her
 * tasks again, so a caller has nothing to update afterwards.
 */
import type { Customer } from './customers.ts';
import type { World } from './model.ts';

/** Whom a customer likes, and whom no more. */
export type TaskerList = 'favouriteTaskers' | 'blockedTaskers';
const OTHER_LIST = { favouriteTaskers: 'blockedTaskers', blockedTaskers: 'favouriteTaskers' } as const;

/** The customer's bookings say whom she likes. */
function markFavourites(world: World, { user, favouriteTaskers }: Customer) {
  // Each tasker is copied, so the former objects keep their mark. A task without accepted taskers
  // stays without.
  for (const task of world.tasks.filter(({ askerId }) => askerId === user._id)) {
    task.acceptedTasker = task.acceptedTasker?.map((tasker) => ({
      ...tasker,
      isFavouriteTasker: favouriteTaskers.includes(tasker._id),
    }));
  }
}

/** Nobody stands in both lists. */
export function addTo(world: World, customer: Customer, list: TaskerList, ids: readonly string[]) {
  // With favourites [a] and blocked [b, c], adding b to the favourites gives [a, b] and [c]. An id
  // that is already there keeps its place and is not doubled.
  const other = OTHER_LIST[list];
  customer[list] = [...new Set([...customer[list], ...ids])];
  customer[other] = customer[other].filter((id) => !ids.includes(id));
  markFavourites(world, customer);
}

export function removeFrom(world: World, customer: Customer, list: TaskerList, id: string) {
  customer[list] = customer[list].filter((one) => one !== id);
  markFavourites(world, customer);
}
