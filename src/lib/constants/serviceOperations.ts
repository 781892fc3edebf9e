import type { ServiceName, SubscriptionServiceName } from './services.ts';

/** The end of the operation that moves a booked task of that service; a plan's visit takes that of its service. */
export const UPDATE_OPERATIONS: Partial<Record<ServiceName, string>> = {
  CLEANING: 'update-home-cleaning',
  DEEP_CLEANING: 'update-deep-cleaning',
  OFFICE_CLEANING: 'update-office-cleaning',
  OFFICE_CARPET_CLEANING: 'update-carpet-cleaning',
  INDUSTRIAL_CLEANING: 'update-industrial-cleaning',
  HOUSE_KEEPING: 'update-housekeeping',
  SofaCleaning: 'update-sofa',
  DISINFECTION_SERVICE: 'update-disinfection',
  AIR_CONDITIONER_SERVICE: 'update-air-conditioner',
  WASHING_MACHINE: 'update-washing-machine',
  WATER_HEATER: 'update-water-heater',
  LAUNDRY: 'update-laundry',
  IRONING: 'update-ironing',
  HOME_COOKING: 'update-home-cooking',
  GO_MARKET: 'update-grocery-assistant',
  HOME_MOVING: 'update-home-moving',
  CHILD_CARE: 'update-child-care',
  ELDERLY_CARE: 'update-elderly-care',
  PATIENT_CARE: 'update-patient-care',
  MASSAGE: 'update-massage',
  BEAUTY_CARE: 'update-beauty-care',
  MAKEUP: 'update-makeup',
  HAIR_STYLING: 'update-hair-styling',
  NAIL: 'update-nail',
};

/** The end of the operations that price and book a plan. */
export const PLAN_OPERATIONS: Record<SubscriptionServiceName, string> = {
  CLEANING_SUBSCRIPTION: 'subscription',
  ELDERLY_CARE_SUBSCRIPTION: 'subscription-elderly-care',
  PATIENT_CARE_SUBSCRIPTION: 'subscription-patient-care',
  CHILD_CARE_SUBSCRIPTION: 'subscription-child-care',
  OFFICE_CLEANING_SUBSCRIPTION: 'subscription-office-cleaning',
};
