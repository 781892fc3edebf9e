/*
 * Declares the care services: three that are booked once and three plans. An entry holds the name,
 * the steps in their order and a loader, so the list can be read without loading the row itself.
 * Each single service also covers the name of its plan and has an introduction.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import type { BookingStep } from '@/lib/rules/serviceRules';
import { PLAN_WAY, type ServiceEntry } from '@/state/booking/services';

/**
 * The steps that the one ChooseWorkingTime screen serves. The route parameters and `asks` both
 * build on this union, so a further choice has to be added here first.
 */
type Choice = 'ChildCareChooseWorkingTime' | 'SelectServiceTypeElderlyCare' | 'SelectServiceTypePatientCare';

declare module '@/lib/navigation' {
  // Merged into the app's route types. The parameters may be left out altogether, and so may the
  // entry point within them.
  interface RouteParams extends Record<Choice, { entryPoint?: TrackingScreenNames } | undefined> {}
}

/** One day or a plan; and whoever looks after somebody has to know something about them. */
const asks = (choice: Choice): Pick<ServiceEntry, 'screens' | 'way'> => ({
  screens: { [choice]: () => import('./ChooseWorkingTime') },
  way: ['ChooseAddress', choice, 'PostTaskStep2', 'PostTaskStep3', 'Note', 'PostTaskStep4'] satisfies BookingStep[],
});

export const childCare: ServiceEntry = {
  ...asks('ChildCareChooseWorkingTime'),
  name: SERVICES.CHILD_CARE,
  kind: 'care',
  introduction: 'IntroChildCareService',
  covers: [SERVICES.CHILD_CARE_SUBSCRIPTION],
  load: () => import('./childCare'),
};

export const elderlyCare: ServiceEntry = {
  ...asks('SelectServiceTypeElderlyCare'),
  name: SERVICES.ELDERLY_CARE,
  kind: 'care',
  introduction: 'IntroElderlyCareService',
  covers: [SERVICES.ELDERLY_CARE_SUBSCRIPTION],
  load: () => import('./elderlyCare'),
};

export const patientCare: ServiceEntry = {
  ...asks('SelectServiceTypePatientCare'),
  name: SERVICES.PATIENT_CARE,
  kind: 'care',
  introduction: 'IntroPatientCareService',
  covers: [SERVICES.PATIENT_CARE_SUBSCRIPTION],
  load: () => import('./patientCare'),
};

/**
 * One array for the three plans: changing it in place would change the way of them all.
 */
const asksForPlan = ['ChooseAddress', ...PLAN_WAY] satisfies BookingStep[];

export const childCarePlan: ServiceEntry = {
  name: SERVICES.CHILD_CARE_SUBSCRIPTION,
  kind: 'care',
  way: asksForPlan,
  load: () => import('./childCarePlan'),
};

export const elderlyCarePlan: ServiceEntry = {
  name: SERVICES.ELDERLY_CARE_SUBSCRIPTION,
  kind: 'care',
  way: asksForPlan,
  load: () => import('./elderlyCarePlan'),
};

export const patientCarePlan: ServiceEntry = {
  name: SERVICES.PATIENT_CARE_SUBSCRIPTION,
  kind: 'care',
  way: asksForPlan,
  load: () => import('./patientCarePlan'),
};
