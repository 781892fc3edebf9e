/*
 * Adds the booking routes to the app's navigation. The declaration merges their parameters into
 * the shared RouteParams type, and the map pairs each route name with a function that imports its
 * screen when called, so a screen's code is not loaded with this module. A new route needs its
 * name in both places.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import type { ServiceName } from '@/lib/constants/services.ts';
import type { Screens } from '@/lib/navigation';
import type { DraftStart } from '@/state/booking/draft';
import type { RelatedTask } from '@/state/booking/postTask';

declare module '@/lib/navigation' {
  interface RouteParams {
    /**
     * serviceId is required even though the fields of the draft may be left out.
     */
    PostTaskStep1: Partial<DraftStart> & { serviceId: string; serviceName?: ServiceName };
    PostTaskStep2: { entryPoint?: TrackingScreenNames } | undefined;
    Note: { entryPoint?: TrackingScreenNames } | undefined;
    PostTaskStep3: { entryPoint?: TrackingScreenNames } | undefined;
    PostTaskStep4: { entryPoint?: TrackingScreenNames } | undefined;
    /** The same for a plan. */
    PostTaskStep4Subscription: { entryPoint?: TrackingScreenNames } | undefined;
    ChangeCompanyEmailAddress: undefined;
    PostTaskSuccess: {
      serviceName?: ServiceName;
      serviceIcon?: string;
      taskId?: string;
      relatedTask?: RelatedTask | null;
      /** Whom the customer has asked to come. */
      tasker?: string;
    };
  }
}

export const booking: Screens = {
  PostTaskStep1: () => import('./PostTaskStep1'),
  PostTaskStep2: () => import('./PostTaskStep2'),
  Note: () => import('./Note'),
  PostTaskStep3: () => import('./PostTaskStep3'),
  PostTaskStep4: () => import('./PostTaskStep4'),
  // Loads the same module as PostTaskStep4, so a change to that screen also reaches plans.
  PostTaskStep4Subscription: () => import('./PostTaskStep4'),
  ChangeCompanyEmailAddress: () => import('./ChangeCompanyEmailAddress'),
  PostTaskSuccess: () => import('./PostTaskSuccess'),
};
