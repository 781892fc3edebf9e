import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import type { Location, UpdateLocationRequest } from '@/lib/records/account.ts';

type Id = { locationId: string };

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
  addLocation: operation<[Location], unknown>('add-location', { once: true }),
  addLocationHospital: operation<[Location], unknown>('add-location-hospital', { once: true }),
  addLocationHomeMoving: operation<[Location], unknown>('add-location-home-moving', { once: true }),
  updateLocation: operation<[UpdateLocationRequest], unknown>('update-location'),
  updateLocationHomeMoving: operation<[UpdateLocationRequest], unknown>('update-location-home-moving'),
  deleteLocation: operation<[Id], unknown>('delete-location', { removes: true }),
  deleteLocationHomeMoving: operation<[Id], unknown>('delete-location-home-moving', { removes: true }),
});
