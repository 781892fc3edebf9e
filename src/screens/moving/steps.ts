import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import type { HomeMovingStep } from '@/lib/constants/serviceOptions.ts';
import { getTextWithLocale } from '@/lib/translations';
import { reportClick } from '@/state/booking/serviceClicks';
import type { AppThunk, RootState } from '@/state/store';
import type { PlainKey } from '@/texts/types';
import { cleaningOf, describeMove, homeOf, postTaskHomeMoving, type Which } from './slice';

export const TITLES = {
  1: 'MOVING.PLACE_TO_MOVE',
  2: 'MOVING.PLACE_TO_MOVE_TO',
  3: 'MOVING.FURNITURE',
  4: 'MOVING.TIME_AND_SERVICES',
  5: 'MOVING.REVIEW',
} as const satisfies Record<HomeMovingStep, PlainKey>;

export const SCREENS = {
  1: 'CurrentLocation',
  2: 'NewLocation',
  3: 'DetailInformation',
  4: 'TimeAndOther',
  5: 'TaskReview',
} as const satisfies Record<HomeMovingStep, TrackingScreenNames>;

// What is told of each step, without people and photos.

function homeInfo(state: RootState, which: Which) {
  const { detail, kind } = homeOf(state, which);
  const way = (name: string) => detail?.options?.find((option) => option.name === name);
  const lane = way('byroad');
  return {
    selectTypeOfHouse: kind?.name,
    staircaseTransportation: way('stairsTransport')?.option?.text.en,
    houseInTheAlley: lane?.width ? `${lane.width} Meter ${lane.option?.text.en ?? ''}`.trim() : null,
    transportationFromTheParkingGarage: String(Boolean(way('garage'))),
  };
}

const furnitureInfo = (state: RootState) =>
  Object.fromEntries(postTaskHomeMoving.read(state).furniture.map(({ name, quantity }) => [name, quantity]));

export function cleaningInfo(state: RootState) {
  const [old, fresh] = [cleaningOf(state, 'old'), cleaningOf(state, 'new')];
  return {
    cleanUpAtTheDepartureLocation: { time: old.date },
    cleanUpAtNewLocation: { area: getTextWithLocale(fresh.area?.text, 'en'), time: fresh.date },
  };
}

const INFO: Record<HomeMovingStep, (state: RootState) => object> = {
  1: (state) => ({
    ...homeInfo(state, 'old'),
    selectApartmentArea: homeOf(state, 'old').detail?.homeType?.type?.text.en,
  }),
  2: (state) => homeInfo(state, 'new'),
  3: furnitureInfo,
  4: (state) => ({ date: state.postTask.date, additionalServices: cleaningInfo(state) }),
  5: (state) => ({ ...furnitureInfo(state), isComplete: describeMove(state) !== null }),
};

export const reportStep =
  (action: 'Next' | 'Back'): AppThunk =>
  (dispatch, getState) => {
    const { currentStep: step } = postTaskHomeMoving.read(getState());
    dispatch(reportClick(action, INFO[step](getState()), SCREENS[step]));
  };
