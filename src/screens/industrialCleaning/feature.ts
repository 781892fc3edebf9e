/*
 * Declares the service to the app: its place among the services, its extra screen and the order of
 * its steps. Screen and service are imported on demand.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import type { ServiceEntry } from '@/state/booking/services';

/**
 * The name must match the one under `screens` and in `way`.
 */
declare module '@/lib/navigation' {
  interface RouteParams {
    PostIndustrialCleaningStep2AddOn: { entryPoint?: TrackingScreenNames } | undefined;
  }
}

export const industrialCleaning: ServiceEntry = {
  name: SERVICES.INDUSTRIAL_CLEANING,
  kind: 'cleaning',
  introduction: 'IntroIndustrialCleaning',
  screens: { PostIndustrialCleaningStep2AddOn: () => import('./AddOns') },
  way: ['ChooseAddress', 'PostTaskStep2', 'PostIndustrialCleaningStep2AddOn', 'PostTaskStep3', 'PostTaskStep4'],
  load: () => import('./service'),
};
