/*
 * Describes the single cleaning and the cleaning plan as entries for the booking, each with its
 * way through the screens. The screens and rows sit behind import functions, so their code loads
 * when one of these is called.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import { PLAN_WAY, type ServiceEntry, USUAL_WAY } from '@/state/booking/services';

declare module '@/lib/navigation' {
  interface RouteParams {
    PostCleaningSubscriptionStep1: { entryPoint?: TrackingScreenNames } | undefined;
  }
}

export const homeCleaning: ServiceEntry = {
  name: SERVICES.CLEANING,
  kind: 'cleaning',
  subName: 'SERVICE_CLEANING_SUB_NAME',
  introduction: 'IntroCleaningService',
  covers: [SERVICES.CLEANING_SUBSCRIPTION],
  way: USUAL_WAY,
  load: () => import('./service'),
};

export const homeCleaningPlan: ServiceEntry = {
  name: SERVICES.CLEANING_SUBSCRIPTION,
  kind: 'cleaning',
  subName: 'SERVICE_BY_SUBSCRIPTION',
  screens: { PostCleaningSubscriptionStep1: () => import('./ChooseEco') },
  way: ['ChooseAddress', 'PostCleaningSubscriptionStep1', ...PLAN_WAY],
  // The loaded row skips the eco step for whoever can't choose it.
  load: () => import('./plan'),
};
