/*
 * Registers beauty care for booking without loading its code up front. The parent entry holds the
 * three screens and begins with the choice of a service; makeup, hair styling and nails are
 * entries of their own, made by one helper, which list the steps of a booking but no screens.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import type { BookingStep } from '@/lib/rules/serviceRules';
import type { ServiceEntry } from '@/state/booking/services';
import type { Customer } from './choices';
import type { BeautyName } from './slice';

/** The first of two customers when left out. */
type ForCustomer = { entryPoint?: TrackingScreenNames; currentCustomer?: Customer } | undefined;

declare module '@/lib/navigation' {
  interface RouteParams {
    ChooseServiceType: { entryPoint?: TrackingScreenNames } | undefined;
    PostTaskStep2V2: ForCustomer;
    ChooseMakeupStyle: ForCustomer;
  }
}

/** Leads to the three services. */
export const beautyCare: ServiceEntry = {
  name: SERVICES.BEAUTY_CARE,
  kind: 'care',
  screens: {
    ChooseServiceType: () => import('./ChooseService'),
    PostTaskStep2V2: () => import('./Choices'),
    ChooseMakeupStyle: () => import('./MakeupStyles'),
  },
  way: ['ChooseServiceType'],
  load: async () => ({ default: { complaint: {}, change: null } }),
};

/** What is done comes first, then where. */
const service = (name: BeautyName, ...choices: BookingStep[]): ServiceEntry => ({
  name,
  kind: 'care',
  way: [...choices, 'ChooseAddress', 'PostTaskStep3', 'PostTaskStep4'],
  // One import of './service' brings the rows of all three names, and the name picks its own, so
  // that code stays out of this module until a row is asked for.
  load: async () => ({ default: (await import('./service')).rows[name] }),
});

/**
 * The full way is PostTaskStep2V2, ChooseMakeupStyle, ChooseAddress, PostTaskStep3, PostTaskStep4;
 * the other two have a single screen of choices.
 */
export const makeup = service('MAKEUP', 'PostTaskStep2V2', 'ChooseMakeupStyle');
export const hairStyling = service('HAIR_STYLING', 'PostTaskStep2V2');
export const nail = service('NAIL', 'PostTaskStep2V2');
