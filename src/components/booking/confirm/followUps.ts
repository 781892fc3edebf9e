import { SERVICES, type ServiceName } from '@/lib/constants/services.ts';
import { placeOf } from '@/lib/places/place';
import type { HomeType } from '@/lib/records/common.ts';
import type { MovingHomeDetail } from '@/lib/records/details.ts';
import type { Service } from '@/lib/records/services.ts';
import type { TextKey } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { draftPlace } from '@/state/booking/bookingPlace';
import type { RelatedTask, RelatedTaskOptions } from '@/state/booking/postTask';
import { isBookable } from '@/state/booking/services';
import type { RootState } from '@/state/store';

// What goes with the job just booked. A chain begins with one booking and suggests its services until all are booked,
// whichever of them was the last.

export interface FollowUp {
  service: Service;
  options: RelatedTaskOptions;
  /** Tells two offers of one service apart. */
  note?: TextKey;
}

interface Chain {
  introduction: TextKey;
  /** The bookings that follow know the first one. */
  isRemembered?: boolean;
  offers: (state: RootState, chain: RelatedTask, bookedService?: string) => readonly (FollowUp | undefined)[];
}

const find = (state: RootState, name: ServiceName): Service | undefined =>
  AppSelector.services(state).find((service) => service.name === name);

const offerHere = (state: RootState, name: ServiceName): FollowUp | undefined => {
  const service = find(state, name);
  return service && { service, options: { address: draftPlace(state.postTask) } };
};

const atHome = (
  { addressDetail, homeType }: MovingHomeDetail,
  { postTask: { address } }: RootState,
): RelatedTaskOptions['address'] => ({
  isAddressMaybeWrong: Boolean(address?.isAddressMaybeWrong),
  ...placeOf({ countryCode: address?.countryCode, ...addressDetail }),
  homeType: homeType?.name as HomeType | undefined,
});

const AFTER_MACHINES: readonly ServiceName[] = [
  SERVICES.WATER_HEATER,
  SERVICES.WASHING_MACHINE,
  SERVICES.AIR_CONDITIONER,
];

const AFTER_MOVE = [
  { name: SERVICES.CLEANING, type: 'OLD_HOME', home: 'oldHomeDetail' },
  { name: SERVICES.CLEANING, type: 'NEW_HOME', home: 'newHomeDetail' },
  { name: SERVICES.DEEP_CLEANING, type: 'NEW_HOME', home: 'newHomeDetail' },
] as const;

/** The homes were cleaned with the same services: here they have to be told apart. */
const HOME_NOTES = {
  OLD_HOME: 'MOVING.DATE_CLEANING_PLACE_TO_MOVE',
  NEW_HOME: 'MOVING.DATE_CLEANING_PLACE_TO_MOVE_TO',
} as const;

const afterHomeWork: Chain = {
  introduction: 'IRONING_SERVICE.DESCRIPTION_POST_TASK_SUCCESS',
  offers: (state, _chain, bookedService) =>
    (find(state, bookedService as ServiceName)?.relatedServices ?? []).map(({ name }) => offerHere(state, name)),
};

/** By the service that began the chain. */
const CHAINS: Partial<Record<ServiceName, Chain>> = {
  [SERVICES.INDUSTRIAL_CLEANING]: {
    introduction: 'INDUSTRIAL.MORE_SERVICES_POST_TASKSUCCESS',
    isRemembered: true,
    offers: (state, { servicesPosted = [] }) =>
      AppSelector.services(state)
        .filter(({ name }) => AFTER_MACHINES.includes(name) && !servicesPosted.some((posted) => posted.name === name))
        .map(({ name }) => offerHere(state, name)),
  },
  [SERVICES.HOME_MOVING]: {
    introduction: 'MOVING.MORE_SERVICES_POST_TASKSUCCESS',
    isRemembered: true,
    offers: (state, { servicesPosted = [], ...chain }) =>
      AFTER_MOVE.map(({ name, type, home }) => {
        const service = find(state, name);
        const detail = chain[home];
        const isBooked = servicesPosted.some(
          (posted) => posted.name === name && posted.relatedTaskOptions?.type === type,
        );
        return service && detail && !isBooked
          ? { service, note: HOME_NOTES[type], options: { type, address: atHome(detail, state) } }
          : undefined;
      }),
  },
  [SERVICES.CLEANING]: afterHomeWork,
  [SERVICES.LAUNDRY]: afterHomeWork,
};

export const chainOf = (related?: RelatedTask | null): Chain | undefined =>
  related?.service && CHAINS[related.service.name];

export const followUpsOf = (state: RootState, related: RelatedTask, bookedService?: string): FollowUp[] =>
  (chainOf(related)?.offers(state, related, bookedService) ?? []).filter(
    (offer): offer is FollowUp => offer !== undefined && isBookable(offer.service.name),
  );
