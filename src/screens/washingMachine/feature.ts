/*
 * Enters washing machine cleaning among the services; its order settings are imported only when
 * load is called.
 */
import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceEntry, USUAL_WAY } from '@/state/booking/services';

export const washingMachine: ServiceEntry = {
  name: SERVICES.WASHING_MACHINE,
  kind: 'cleaning',
  introduction: 'IntroWashingMachine',
  way: USUAL_WAY,
  load: () => import('./service'),
};
