/*
 * Adds, changes and removes the customer's places with guest rooms. Only adding has a lookup for a
 * lost answer, which reads the user again and searches the saved places.
 */
import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import { seenIn } from '@/lib/backend/looks';
import type { HousekeepingLocation } from '@/lib/records/account.ts';
import { getUser } from './user';

type Id = { locationId: string };
/**
 * Shared by all three calls, so a country is switched on or off for them together.
 */
const only = { VN: true, TH: false, ID: true, MY: true };

/** The customer's places with guest rooms; the next `getUser` shows each change. */
export const { createHousekeepingLocation, updateRoomHousekeepingLocation, deleteRoomHousekeepingLocation } =
  countryFamily(PATHS.apiAsker, {
    createHousekeepingLocation: operation<[HousekeepingLocation], unknown>('add-housekeeping-location', {
      only,
      // Name and address must both agree, so two places called Villa at different addresses stay
      // apart. A user without any places gives no match.
      once: ({ locationName, address }) =>
        seenIn(getUser, (user) =>
          user?.housekeepingLocations?.some(
            (place) => place.locationName === locationName && place.address === address,
          ),
        ),
    }),
    updateRoomHousekeepingLocation: operation<[HousekeepingLocation & Id], unknown>('update-housekeeping-location', {
      only,
    }),
    deleteRoomHousekeepingLocation: operation<[Id], unknown>('delete-housekeeping-location', { only, removes: true }),
  });
