import type { ServiceName } from '@/lib/constants/services.ts';
import { AppSelector } from '@/state/app/app';
import { draftPlace } from '@/state/booking/bookingPlace';
import type { RelatedTask } from '@/state/booking/postTask';
import { type FollowUp, type FollowUps, isBookable } from '@/state/booking/services';
import type { RootState } from '@/state/store';

/** At the place of the booking just made. */
export const followHere = (state: RootState, names: readonly ServiceName[]): FollowUp[] =>
  AppSelector.services(state)
    .filter(({ name }) => names.includes(name))
    .map((service) => ({ service, options: { address: draftPlace(state.postTask) } }));

/** What is left to book, whichever booking of the chain was the last. */
export const followUpsOf = (state: RootState, { offers }: FollowUps, chain: RelatedTask): FollowUp[] =>
  offers(state, chain).filter(
    ({ service, options }) =>
      isBookable(service.name) &&
      !chain.servicesPosted?.some(
        ({ name, relatedTaskOptions }) => name === service.name && relatedTaskOptions?.type === options.type,
      ),
  );
