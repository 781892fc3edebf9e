/*
 * Describes ironing to the booking: its introduction, the usual order of steps, and a loader for
 * the rest.
 */
import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceEntry, USUAL_WAY } from '@/state/booking/services';

export const ironing: ServiceEntry = {
  name: SERVICES.IRONING,
  kind: 'everyday',
  introduction: 'IntroIroningService',
  way: USUAL_WAY,
  // Imported on demand, so the texts and rules of ironing load only when needed.
  load: () => import('./service'),
};
