/*
 * Describes the service for the list of services and imports its larger row when load is called.
 */
import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceEntry, USUAL_WAY } from '@/state/booking/services';

export const airConditioner: ServiceEntry = {
  name: SERVICES.AIR_CONDITIONER,
  kind: 'cleaning',
  introduction: 'IntroAirConditioner',
  way: USUAL_WAY,
  load: () => import('./service'),
};
