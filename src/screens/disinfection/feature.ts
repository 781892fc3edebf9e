/*
 * Describes disinfection as a bookable service with its introduction, and defers the full row to a
 * dynamic import.
 */
import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceEntry, USUAL_WAY } from '@/state/booking/services';

export const disinfection: ServiceEntry = {
  name: SERVICES.DISINFECTION_SERVICE,
  kind: 'cleaning',
  introduction: 'IntroDisinfection',
  way: USUAL_WAY,
  load: () => import('./service'),
};
