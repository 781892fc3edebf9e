/*
 * Saves, changes and removes the customer's addresses. Each kind of adding gets its lookup from
 * `seenAmong`, which is first told which of the user's lists to search and then receives the
 * location that was sent. It reads the user again and accepts a place only if address,
 * description, latitude and longitude are all strictly equal, so flat 12B and flat 14 in one
 * building are two places. Updating and removing have no such lookup.
 */
import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import { seenIn } from '@/lib/backend/looks';
import type { Location, UpdateLocationRequest, User } from '@/lib/records/account.ts';
import { getUser } from './user';

/**
 * Removing needs no more than the id, for both kinds of address.
 */
type Id = { locationId: string };

/** Who has it already has no second one. */
const seenAmong =
  (placesOf: (user: User) => readonly Location[] | undefined) =>
  ({ address, description, lat, lng }: Location) =>
    seenIn(
      () => getUser(),
      (user) =>
        user &&
        placesOf(user)?.some(
          (place) =>
            place.address === address && place.description === description && place.lat === lat && place.lng === lng,
        ),
    );

/** The customer's saved addresses; the next `getUser` shows each change. */
export const {
  addLocation,
  addLocationHospital,
  addLocationHomeMoving,
  updateLocation,
  updateLocationHomeMoving,
  deleteLocation,
  deleteLocationHomeMoving,
} = countryFamily(PATHS.userAsker, {
  addLocation: operation<[Location], unknown>('add-location', {
    once: seenAmong(({ locations }) => locations),
  }),
  addLocationHospital: operation<[Location], unknown>('add-location-hospital', {
    once: seenAmong(({ hospitalLocations }) => hospitalLocations),
  }),
  addLocationHomeMoving: operation<[Location], unknown>('add-location-home-moving', {
    once: seenAmong(({ locations }) => locations),
  }),
  updateLocation: operation<[UpdateLocationRequest], unknown>('update-location'),
  updateLocationHomeMoving: operation<[UpdateLocationRequest], unknown>('update-location-home-moving'),
  deleteLocation: operation<[Id], unknown>('delete-location', { removes: true }),
  deleteLocationHomeMoving: operation<[Id], unknown>('delete-location-home-moving', { removes: true }),
});
