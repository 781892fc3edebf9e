import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceEntry, USUAL_WAY } from '@/state/booking/services';

export const laundry: ServiceEntry = {
  name: SERVICES.LAUNDRY,
  way: USUAL_WAY,
  load: () => import('./service'),
};
