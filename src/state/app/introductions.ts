/*
 * Ties a service to the screen that introduces it, to the flag in the app state that tells whether
 * the introduction is still due, and to the action for that flag. The table keeps no state and
 * dispatches nothing: a caller finds the entry by service name, reads the flag from `AppState`,
 * and has to dispatch what `markSeen` returns. A service without an introduction has no entry, so
 * a lookup can give undefined and needs a check before use.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { SERVICES, type ServiceName } from '@/lib/constants/services.ts';
import type { ScreenTaking } from '@/lib/navigation';
import {
  type AppState,
  setFirstOpenAirConditioner,
  setFirstOpenChildCare,
  setFirstOpenDisinfection,
  setFirstOpenElderlyCare,
  setFirstOpenHomeMoving,
  setFirstOpenMassage,
  setFirstOpenOfficeCarpetCleaning,
  setFirstOpenOfficeCleaning,
  setFirstOpenPatientCare,
  setFirstOpenWashingMachine,
  setFirstOpenWaterHeater,
  setIsFirstOpenCleaningService,
  setIsFirstOpenIndustrialCleaning,
  setIsFirstOpenIroningService,
} from './app';

/**
 * Picked from the keys of `AppState` by their prefix, so an entry naming a flag that the state
 * lacks does not compile.
 */
type FirstOpenFlag = Extract<keyof AppState, `isFirstOpen${string}`>;

/**
 * Nothing in these types ties the flag to its action: a massage entry with `setFirstOpenChildCare`
 * would compile too, and dispatching it would leave the massage flag alone. Check that the two
 * belong together when adding a service.
 */
export interface Introduction {
  route: ScreenTaking<{ isHideButton: boolean; entryPoint: TrackingScreenNames }>;
  /** True until the customer has begun with the service. */
  flag: FirstOpenFlag;
  /**
   * Called without arguments, so the setter has to bring its own payload. The flag stays as it is
   * until the returned action is dispatched.
   */
  markSeen: () => { type: string; payload: boolean };
}

/** The services that introduce themselves before the first booking. */
export const INTRODUCTIONS: Partial<Record<ServiceName, Introduction>> = {
  [SERVICES.AIR_CONDITIONER]: {
    route: 'IntroAirConditioner',
    flag: 'isFirstOpenACService',
    markSeen: setFirstOpenAirConditioner,
  },
  [SERVICES.CHILD_CARE]: {
    route: 'IntroChildCareService',
    flag: 'isFirstOpenChildCare',
    markSeen: setFirstOpenChildCare,
  },
  [SERVICES.CLEANING]: {
    route: 'IntroCleaningService',
    flag: 'isFirstOpenCleaningService',
    markSeen: setIsFirstOpenCleaningService,
  },
  [SERVICES.DISINFECTION_SERVICE]: {
    route: 'IntroDisinfection',
    flag: 'isFirstOpenDisinfection',
    markSeen: setFirstOpenDisinfection,
  },
  [SERVICES.ELDERLY_CARE]: {
    route: 'IntroElderlyCareService',
    flag: 'isFirstOpenElderlyCare',
    markSeen: setFirstOpenElderlyCare,
  },
  [SERVICES.HOME_MOVING]: {
    route: 'IntroHomeMovingService',
    flag: 'isFirstOpenHomeMoving',
    markSeen: setFirstOpenHomeMoving,
  },
  [SERVICES.INDUSTRIAL_CLEANING]: {
    route: 'IntroIndustrialCleaning',
    flag: 'isFirstOpenIndustrialCleaning',
    markSeen: setIsFirstOpenIndustrialCleaning,
  },
  [SERVICES.IRONING]: {
    route: 'IntroIroningService',
    flag: 'isFirstOpenIroningService',
    markSeen: setIsFirstOpenIroningService,
  },
  [SERVICES.MASSAGE]: { route: 'IntroMassageService', flag: 'isFirstOpenMassage', markSeen: setFirstOpenMassage },
  [SERVICES.OFFICE_CARPET_CLEANING]: {
    route: 'IntroOfficeCarpetCleaning',
    flag: 'isFirstOpenOfficeCarpetCleaning',
    markSeen: setFirstOpenOfficeCarpetCleaning,
  },
  [SERVICES.OFFICE_CLEANING]: {
    route: 'IntroOfficeCleaning',
    flag: 'isFirstOpenOfficeCleaning',
    markSeen: setFirstOpenOfficeCleaning,
  },
  [SERVICES.PATIENT_CARE]: {
    route: 'IntroPatientCareService',
    flag: 'isFirstOpenPatientCare',
    markSeen: setFirstOpenPatientCare,
  },
  [SERVICES.WASHING_MACHINE]: {
    route: 'IntroWashingMachine',
    flag: 'isFirstOpenWashingMachine',
    markSeen: setFirstOpenWashingMachine,
  },
  [SERVICES.WATER_HEATER]: {
    route: 'IntroWaterHeader',
    flag: 'isFirstOpenWaterHeater',
    markSeen: setFirstOpenWaterHeater,
  },
};
