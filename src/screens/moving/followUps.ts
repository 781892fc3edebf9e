/*
 * Suggests cleanings once a move is booked. It reads the homes from the chain that the service row
 * put together and turns each entry of a fixed list into an offer with its service, note and
 * address.
 */
import { SERVICES } from '@/lib/constants/services.ts';
import { placeOf } from '@/lib/places/place';
import type { HomeType } from '@/lib/records/common.ts';
import { AppSelector } from '@/state/app/app';
import type { FollowUps } from '@/state/booking/services';

/**
 * Offers appear in this order. The new home is listed twice, once for each service.
 */
const CLEANINGS = [
  { name: SERVICES.CLEANING, type: 'OLD_HOME', home: 'oldHomeDetail' },
  { name: SERVICES.CLEANING, type: 'NEW_HOME', home: 'newHomeDetail' },
  { name: SERVICES.DEEP_CLEANING, type: 'NEW_HOME', home: 'newHomeDetail' },
] as const;

/** The homes were cleaned with the same services: here they have to be told apart. */
const NOTES = {
  OLD_HOME: 'MOVING.DATE_CLEANING_PLACE_TO_MOVE',
  NEW_HOME: 'MOVING.DATE_CLEANING_PLACE_TO_MOVE_TO',
} as const;

/** After the move, the homes are cleaned. */
export const followUps: FollowUps = {
  introduction: 'MOVING.MORE_SERVICES_POST_TASKSUCCESS',
  isRemembered: true,
  offers: (state, chain) =>
    CLEANINGS.flatMap(({ name, type, home }) => {
      const service = AppSelector.services(state).find((one) => one.name === name);
      const { addressDetail, homeType } = chain[home] ?? {};
      // An empty list makes flatMap leave the offer out, be it that the service isn't available or
      // that the home has no address.
      if (!service || !addressDetail) return [];
      const { address: chosen } = state.postTask;
      // The country of the booked place is only a fallback: one in the home's own address is
      // spread later and wins.
      const address = {
        isAddressMaybeWrong: Boolean(chosen?.isAddressMaybeWrong),
        ...placeOf({ countryCode: chosen?.countryCode, ...addressDetail }),
        homeType: homeType?.name as HomeType | undefined,
      };
      return [{ service, note: NOTES[type], options: { type, address } }];
    }),
};
