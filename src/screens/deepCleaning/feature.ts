/*
 * Describes deep cleaning as a bookable service and defers its full row to a dynamic import.
 */
import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceEntry, USUAL_WAY } from '@/state/booking/services';

export const deepCleaning: ServiceEntry = {
  name: SERVICES.DEEP_CLEANING,
  kind: 'cleaning',
  way: USUAL_WAY,
  load: () => import('./service'),
};
