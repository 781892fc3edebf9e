import { SERVICES } from '@/lib/constants/services.ts';
import type { BookingStep } from '@/lib/rules/serviceRules';
import type { ServiceEntry } from '@/state/booking/services';

/** Who looks after somebody has to know something about them. */
const WAY: readonly BookingStep[] = ['ChooseAddress', 'PostTaskStep2', 'PostTaskStep3', 'Note', 'PostTaskStep4'];

export const childCare: ServiceEntry = {
  name: SERVICES.CHILD_CARE,
  covers: [SERVICES.CHILD_CARE_SUBSCRIPTION],
  way: WAY,
  load: () => import('./childCare'),
};

export const elderlyCare: ServiceEntry = {
  name: SERVICES.ELDERLY_CARE,
  covers: [SERVICES.ELDERLY_CARE_SUBSCRIPTION],
  way: WAY,
  load: () => import('./elderlyCare'),
};

export const patientCare: ServiceEntry = {
  name: SERVICES.PATIENT_CARE,
  covers: [SERVICES.PATIENT_CARE_SUBSCRIPTION],
  way: WAY,
  load: () => import('./patientCare'),
};
