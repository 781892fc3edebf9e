import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import type { HousekeepingLocation } from '@/lib/records/account.ts';

type Id = { locationId: string };
const only = ['VN', 'ID', 'MY'] as const;

/** The customer's places with guest rooms; the next `getUser` shows each change. */
export const { createHousekeepingLocation, updateRoomHousekeepingLocation, deleteRoomHousekeepingLocation } =
  countryFamily(PATHS.apiAsker, {
    createHousekeepingLocation: operation<[HousekeepingLocation], unknown>('add-housekeeping-location', {
      only,
      once: true,
    }),
    updateRoomHousekeepingLocation: operation<[HousekeepingLocation & Id], unknown>('update-housekeeping-location', {
      only,
    }),
    deleteRoomHousekeepingLocation: operation<[Id], unknown>('delete-housekeeping-location', { only, removes: true }),
  });
