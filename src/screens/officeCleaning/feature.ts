/*
 * Describes office cleaning and its subscription as two service entries, each with the ordered way
 * through its screens. Rows and the working time screen sit behind dynamic imports, so their code
 * is loaded only when asked for.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import { PLAN_WAY, type ServiceEntry } from '@/state/booking/services';

declare module '@/lib/navigation' {
  interface RouteParams {
    OfficeCleaningChooseWorkingTime: { entryPoint?: TrackingScreenNames } | undefined;
  }
}

export const officeCleaning: ServiceEntry = {
  name: SERVICES.OFFICE_CLEANING,
  kind: 'more',
  introduction: 'IntroOfficeCleaning',
  covers: [SERVICES.OFFICE_CLEANING_SUBSCRIPTION],
  screens: { OfficeCleaningChooseWorkingTime: () => import('./ChooseWorkingTime') },
  way: ['ChooseAddress', 'OfficeCleaningChooseWorkingTime', 'PostTaskStep2', 'PostTaskStep3', 'PostTaskStep4'],
  load: () => import('./service'),
};

/**
 * The way starts at the address too, but has no working time screen.
 */
export const officeCleaningPlan: ServiceEntry = {
  name: SERVICES.OFFICE_CLEANING_SUBSCRIPTION,
  kind: 'more',
  way: ['ChooseAddress', ...PLAN_WAY],
  load: () => import('./plan'),
};
