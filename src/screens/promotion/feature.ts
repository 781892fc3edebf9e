/*
 * Registers the promotion screen and its parameters, all of them optional, so it can be opened
 * with or without a service.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import type { ServiceName } from '@/lib/constants/services.ts';
import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    PostTaskPromotion: {
      serviceId?: string;
      serviceName?: ServiceName;
      taskDate?: string | null;
      entryPoint?: TrackingScreenNames;
    };
  }
}

export const promotion: Screens = { PostTaskPromotion: () => import('./PostTaskPromotion') };
