import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import type { Screens } from '@/lib/navigation';
import type { Location } from '@/lib/records/account.ts';

interface MapParams {
  /** A finished text for the header. */
  title?: string;
  callback?: (place: Partial<Location>) => unknown;
  /** Goes on with the booking whose place this is; back when left out. */
  next?: () => void;
  /** Any city will do. */
  unlimited?: boolean;
  /** One of the customer's own addresses, whatever is being booked. */
  isForProfile?: boolean;
  /** The place alone counts, not the door. */
  notCheckHouseNumber?: boolean;
}

declare module '@/lib/navigation' {
  interface RouteParams {
    ChooseAddress:
      | {
          entryPoint?: TrackingScreenNames;
          /** Gets the place, in place of the booking in the making. */
          onChoose?: (place: Partial<Location>) => void;
        }
      | undefined;
    Map: MapParams | undefined;
  }
}

export const address: Screens = {
  ChooseAddress: () => import('./ChooseAddress'),
  Map: () => import('./MapPicker'),
};
