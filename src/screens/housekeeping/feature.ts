import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import type { Location } from '@/lib/records/account.ts';
import type { ServiceEntry } from '@/state/booking/services';

declare module '@/lib/navigation' {
  interface RouteParams {
    /** `isEditRoom`: one that is there already, not an address that becomes a place for guests. */
    CreateNewHostel: { data: Partial<Location>; isEditRoom?: boolean };
    ListHostelHouseKeeping: undefined;
    PostHousekeepingRooms: { entryPoint?: TrackingScreenNames } | undefined;
  }
}

export const housekeeping: ServiceEntry = {
  name: SERVICES.HOUSE_KEEPING,
  kind: 'more',
  screens: {
    CreateNewHostel: () => import('./PlaceEditor'),
    ListHostelHouseKeeping: () => import('./OtherPlaces'),
    PostHousekeepingRooms: () => import('./Rooms'),
  },
  // The places of its guests are its own.
  way: ['PostTaskStep2', 'PostHousekeepingRooms', 'PostTaskStep3', 'PostTaskStep4'],
  load: () => import('./service'),
};
