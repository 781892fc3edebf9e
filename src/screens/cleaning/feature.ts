import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceEntry, USUAL_WAY } from '@/state/booking/services';

export const homeCleaning: ServiceEntry = {
  name: SERVICES.CLEANING,
  covers: [SERVICES.CLEANING_SUBSCRIPTION],
  way: USUAL_WAY,
  load: () => import('./service'),
};
