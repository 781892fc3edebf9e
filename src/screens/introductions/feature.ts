/*
 * Declares the introduction screens to the navigation: how each is loaded, which parameters its
 * route takes and what may be passed in when it is opened from outside the app's own screens. The
 * names in one list share a single loader and one parameter type, while two further screens have
 * entries of their own. The list also yields the route type, which the table of introductions uses
 * as its key.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import type { ServiceName } from '@/lib/constants/services.ts';
import type { OutsideData, Screens } from '@/lib/navigation';

/**
 * `as const` keeps the literal names, so the union below follows this list. A name added here must
 * also get an entry in `INTROS`, or the types no longer match.
 */
const ROUTES = [
  'IntroAirConditioner',
  'IntroChildCareService',
  'IntroCleaningService',
  'IntroDeepCleaning',
  'IntroDisinfection',
  'IntroElderlyCareService',
  'IntroHomeMovingService',
  'IntroIndustrialCleaning',
  'IntroIroningService',
  'IntroMassageService',
  'IntroOfficeCarpetCleaning',
  'IntroOfficeCleaning',
  'IntroPatientCareService',
  'IntroWashingMachine',
  'IntroWaterHeader',
] as const;
export type IntroRoute = (typeof ROUTES)[number];

type IntroParams =
  | {
      /** Where it was opened from. */
      entryPoint?: TrackingScreenNames | OutsideData['entryPoint'];
      /** To read again: leads back, not into a booking. */
      isHideButton?: boolean;
    }
  | undefined;

declare module '@/lib/navigation' {
  interface RouteParams extends Record<IntroRoute, IntroParams> {
    IntroServices: { serviceName?: ServiceName; entryPoint?: TrackingScreenNames; isHideButton?: boolean } | undefined;
    IntroTet: { serviceId: string; serviceName: ServiceName; isTet: boolean };
  }
}

/**
 * One object serves all names in `ROUTES`. Of the outside data only `entryPoint` is handed on, so
 * a link can't set `isHideButton`.
 */
const intro = {
  load: () => import('./ServiceIntro'),
  outside: ({ entryPoint }: OutsideData) => ({ entryPoint }),
};

export const introductions: Screens = {
  ...Object.fromEntries(ROUTES.map((name) => [name, intro])),
  IntroServices: {
    load: () => import('./IntroServices'),
    // Gives `false` instead of parameters for any service but BEAUTY_CARE.
    outside: ({ serviceName }) => serviceName === 'BEAUTY_CARE' && { serviceName },
  },
  IntroTet: () => import('./IntroTet'),
};
