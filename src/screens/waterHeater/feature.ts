/*
 * Enters water heater cleaning among the services; its order settings are imported only when load
 * is called.
 */
import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceEntry, USUAL_WAY } from '@/state/booking/services';

export const waterHeater: ServiceEntry = {
  name: SERVICES.WATER_HEATER,
  kind: 'cleaning',
  introduction: 'IntroWaterHeader',
  way: USUAL_WAY,
  load: () => import('./service'),
};
