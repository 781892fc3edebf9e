/*
 * Works out which lengths of ironing a city offers, which of them is chosen and which to propose.
 * All of it is derived from the service, address and duration in the draft, so nothing has to be
 * reset when the address changes.
 */
import type { DetailService, Service } from '@/lib/records/services.ts';
import type { JobDetail } from '@/state/booking/services';
import type { RootState } from '@/state/slice';

export type IroningOption = NonNullable<DetailService['ironing']>['city'][number]['options'][number];

type State = Pick<RootState, 'postTask'>;

/**
 * One shared array, so selectors return the same reference each time; a new `[]` would look like a
 * change.
 */
const NONE: readonly IroningOption[] = [];

/**
 * The city must match by its exact name. An unknown city or missing service data gives the empty
 * list, never undefined.
 */
export const hoursIn = (service: Service | null | undefined, city: string | undefined): readonly IroningOption[] =>
  service?.detailService?.ironing?.city.find(({ name }) => name === city)?.options ?? NONE;

export const offeredHours = ({ postTask: { service, address } }: State): readonly IroningOption[] =>
  hoursIn(service, address?.city);

/** Nothing once the booking has moved to a city where nobody comes for that long. */
export const chosenHours = (state: State): IroningOption | undefined =>
  offeredHours(state).find(({ duration }) => duration === state.postTask.duration);

const USUAL_HOURS = 3;

/**
 * A valid choice comes first, then three hours, then the first option. Offered 2 and 5 with 4
 * chosen gives 2; an empty offer gives 0.
 */
export function startHours(state: State): number {
  const offered = offeredHours(state);
  const usual = offered.find(({ duration }) => duration === USUAL_HOURS) ?? offered[0];
  return (chosenHours(state) ?? usual)?.duration ?? 0;
}

/**
 * `null` tells that there is no valid length yet, even if the draft holds a number.
 */
export const describeIroning = (state: State): JobDetail | null => {
  const option = chosenHours(state);
  return option ? { duration: option.duration } : null;
};
