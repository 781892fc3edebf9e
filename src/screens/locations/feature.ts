import type { Screens } from '@/lib/navigation';
import type { Place } from '@/lib/places/place';
import type { Location } from '@/lib/records/account.ts';

interface Addition {
  /** A finished text for the header. */
  title?: string;
  /** It joins the customer's own addresses, whatever is being booked. */
  isForProfile?: boolean;
  /** Gets what was saved, in place of the notice. */
  onAddAddressSuccess?: (location: Location) => void;
}

declare module '@/lib/navigation' {
  interface RouteParams {
    AddNewLocation: Addition | undefined;
    AddNewLocationChildCare: Addition | undefined;
    AddNewLocationHospital: Addition | undefined;
    EditLocation:
      | { location?: Place; isForProfile?: boolean; onUpdateSuccess?: (location: Location) => void }
      | undefined;
  }
}

export const locations: Screens = {
  AddNewLocation: {
    load: () => import('./AddNewLocation'),
    outside: () => ({ isForProfile: true }),
    isPersonal: true,
  },
  AddNewLocationChildCare: () => import('./AddNewLocationChildCare'),
  AddNewLocationHospital: () => import('./AddNewLocationHospital'),
  EditLocation: () => import('./EditLocation'),
};
