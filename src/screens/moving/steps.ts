/*
 * Turns the state of a home-moving booking into what is reported when the customer presses Next or
 * Back. reportStep reads the current step, picks that step's builder from the REPORTS table and
 * dispatches the click it returns. The builders share small readers for a home, its furniture and
 * its cleanings, so the review step sends again what earlier steps sent. The code here only reads
 * the booking slices.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import type { HomeMovingStep } from '@/lib/constants/serviceOptions.ts';
import { eventTime } from '@/lib/dates/eventTime';
import type { Choices, MoveCleanings, ServiceClicks } from '@/lib/reports/table';
import { reportClick } from '@/state/booking/serviceClicks';
import type { AppThunk, RootState } from '@/state/store';
import type { PlainKey } from '@/texts/types';
import { cleaningOf, homeOf, isOrdered, placeOfHome, postTaskHomeMoving, type Which } from './slice';

export const TITLES = {
  1: 'MOVING.PLACE_TO_MOVE',
  2: 'MOVING.PLACE_TO_MOVE_TO',
  3: 'MOVING.FURNITURE',
  4: 'MOVING.TIME_AND_SERVICES',
  5: 'MOVING.REVIEW',
} as const satisfies Record<HomeMovingStep, PlainKey>;

/**
 * The same names are written out again in the reportClick calls of REPORTS, so a renamed screen
 * has to change in both places.
 */
export const SCREENS = {
  1: 'CurrentLocation',
  2: 'NewLocation',
  3: 'DetailInformation',
  4: 'TimeAndOther',
  5: 'TaskReview',
} as const satisfies Record<HomeMovingStep, TrackingScreenNames>;

// What is told of each step, without photos.

function homeInfo(state: RootState, which: Which) {
  const { detail, kind } = homeOf(state, which);
  const way = (name: string) => detail?.options?.find((option) => option.name === name);
  // An alley with width 3 and text "Alley" becomes "3 Meter Alley". Without a text, trim removes
  // the trailing space and leaves "3 Meter"; without a width the field is null.
  const lane = way('byroad');
  // The garage goes out as the words 'true' and 'false', not as a boolean. A home without details
  // counts as 'false', since no option is found.
  return {
    selectTypeOfHouse: kind?.name,
    staircaseTransportation: way('stairsTransport')?.option?.text.en,
    houseInTheAlley: lane?.width ? `${lane.width} Meter ${lane.option?.text.en ?? ''}`.trim() : null,
    transportationFromTheParkingGarage: way('garage') ? ('true' as const) : ('false' as const),
  };
}

const streetOf = (state: RootState, which: Which) => homeOf(state, which).detail?.addressDetail.shortAddress;

function furnitureInfo(state: RootState): Choices['HOME_MOVING'] {
  const { furniture } = postTaskHomeMoving.read(state);
  const group = (name: string) => furniture.find((one) => one.name === name);
  // Devices lie one level deeper than the groups: each option of the electronic group holds its
  // own options, which are flattened into one list. With no such group the list is empty and each
  // device quantity is undefined.
  const devices = group('electronic')?.options?.flatMap(({ options }) => options) ?? [];
  const device = (name: string) => devices.find((one) => one.name === name)?.quantity;
  return {
    removableFurniture: group('removableFurniture')?.quantity,
    solidFurniture: group('solidFurniture')?.quantity,
    electronicDevices: group('electronic')?.quantity,
    details: {
      airConditioner: device('airConditioner'),
      disassembleWaterHeaterTank: {
        traditionalWaterHeater: device('traditionalWaterHeater'),
        tanklessWaterHeater: device('tanklessWaterHeater'),
      },
    },
  };
}

/** Nothing of a cleaning that nobody has ordered. */
function cleaningInfo(state: RootState, which: Which) {
  const cleaning = cleaningOf(state, which);
  if (!isOrdered(cleaning)) return undefined;
  // The empty object stands in for an area not yet chosen, which leaves area undefined. Text "A"
  // with description "B" gives "A (B)"; without an English description just "A".
  const { text, description } = cleaning.area ?? {};
  const area = description?.en ? `${text?.en} (${description.en})` : text?.en;
  return { time: cleaning.date, note: cleaning.note, area };
}

export const cleaningsInfo = (state: RootState): { additionalServices: MoveCleanings } => ({
  additionalServices: {
    cleanUpAtTheDepartureLocation: cleaningInfo(state, 'old'),
    cleanUpAtNewLocation: cleaningInfo(state, 'new'),
  },
});

/**
 * Keyed by step, so the compiler asks for a builder as soon as HomeMovingStep gains a member.
 */
const REPORTS: Record<HomeMovingStep, (action: 'Next' | 'Back', state: RootState) => AppThunk> = {
  1: (action, state) =>
    reportClick('CurrentLocation', action, {
      ...homeInfo(state, 'old'),
      currentLocation: streetOf(state, 'old'),
      selectApartmentArea: homeOf(state, 'old').detail?.homeType?.type?.text.en,
    }),
  2: (action, state) =>
    reportClick('NewLocation', action, { ...homeInfo(state, 'new'), newLocation: streetOf(state, 'new') }),
  3: (action, state) => reportClick('DetailInformation', action, furnitureInfo(state)),
  4: (action, state) => {
    // Date and hour are worked out with the time zone of the old home, even if the new one lies
    // elsewhere.
    const { date, time: hour } = eventTime(state.postTask.date, homeOf(state, 'old').timezone);
    return reportClick('TimeAndOther', action, { date, hour, note: state.postTask.note, ...cleaningsInfo(state) });
  },
  5: (action, state) =>
    reportClick('TaskReview', action, {
      ...furnitureInfo(state),
      currentLocation: streetOf(state, 'old'),
      newLocation: streetOf(state, 'new'),
      workingTime: {
        householdMoving: state.postTask.date,
        cleanUpDepartureLocation: cleaningInfo(state, 'old')?.time,
        cleanUpDestination: cleaningInfo(state, 'new')?.time,
      },
    }),
};

/**
 * The step is read when the thunk runs, so dispatch it before moving to another step; otherwise
 * the click is reported under the screen just entered.
 */
export const reportStep =
  (action: 'Next' | 'Back'): AppThunk =>
  (dispatch, getState) =>
    void dispatch(REPORTS[postTaskHomeMoving.read(getState()).currentStep](action, getState()));

/** Who is met at both homes, and how the move is paid. */
export function toldAtConfirm(state: RootState): ServiceClicks['ConfirmPayment']['Next'] {
  const met = (which: Which) => {
    const { phoneNumber, contact: name } = placeOfHome(state, which);
    return { phoneNumber, name };
  };
  const { paymentMethod, promotion } = state.postTask;
  return {
    currentLocation: met('old'),
    newLocation: met('new'),
    paymentMethod: paymentMethod.value,
    promotion: promotion?.code,
  };
}
