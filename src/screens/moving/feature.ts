/*
 * Registers the moving service with its screens and the order in which booking goes through them.
 * Screens and the service row are given as import functions, so their code is fetched only when
 * one is called.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import type { MovingStep } from '@/lib/records/task.ts';
import type { ServiceEntry } from '@/state/booking/services';

/**
 * Merged into the navigation's own interface, so that calls to these routes are checked for their
 * parameters.
 */
declare module '@/lib/navigation' {
  interface RouteParams {
    PostTaskHomeMoving: { entryPoint?: TrackingScreenNames } | undefined;
    /** `isNew`: opens on the new home. */
    MoreServicesHomeMoving: { isNew?: boolean } | undefined;
    HomeMovingStandardPackagingProcess: undefined;
    /**
     * The steps are required here, as the screen is opened with the list already at hand.
     */
    HomeMovingProgress: { homeMovingProcess: readonly MovingStep[] };
  }
}

export const homeMoving: ServiceEntry = {
  name: SERVICES.HOME_MOVING,
  kind: 'more',
  introduction: 'IntroHomeMovingService',
  screens: {
    PostTaskHomeMoving: () => import('./Moving'),
    MoreServicesHomeMoving: () => import('./Cleanings'),
    HomeMovingStandardPackagingProcess: () => import('./Packaging'),
    HomeMovingProgress: () => import('./Progress'),
  },
  // Both homes, the furniture and the time are asked on one screen.
  way: ['PostTaskHomeMoving', 'PostTaskStep4'],
  load: () => import('./service'),
};
