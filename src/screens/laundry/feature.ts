/*
 * Names the laundry service and its kind, and imports the rest of it only when load is called.
 */
import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceEntry, USUAL_WAY } from '@/state/booking/services';

export const laundry: ServiceEntry = {
  name: SERVICES.LAUNDRY,
  kind: 'everyday',
  way: USUAL_WAY,
  load: () => import('./service'),
};
