/*
 * A small entry for the office carpet service, whose full row is imported only when load is
 * called.
 */
import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceEntry, USUAL_WAY } from '@/state/booking/services';

export const officeCarpet: ServiceEntry = {
  name: SERVICES.OFFICE_CARPET_CLEANING,
  kind: 'more',
  introduction: 'IntroOfficeCarpetCleaning',
  way: USUAL_WAY,
  load: () => import('./service'),
};
