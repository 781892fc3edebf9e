import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceEntry, USUAL_WAY } from '@/state/booking/services';
import type { Person } from './slice';

declare module '@/lib/navigation' {
  interface RouteParams {
    /** The packages for the partner; those for the customer are the second step itself. */
    MassagePackages: undefined;
    MassagePackage: { person: Person };
  }
}

export const massage: ServiceEntry = {
  name: SERVICES.MASSAGE,
  kind: 'care',
  introduction: 'IntroMassageService',
  screens: {
    MassagePackages: () => import('./PartnerPackages'),
    MassagePackage: () => import('./PackageDetail'),
  },
  way: USUAL_WAY,
  load: () => import('./service'),
};
