import { HomeType } from '@/lib/constants/services.ts';
import type { AreaOption } from '@/lib/records/services.ts';
import { isPremiumOffered } from '@/state/booking/premium';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';

export interface DeepCleaningState {
  /** Both of the chosen size; 0 until one is chosen. */
  numberOfTasker: number;
  area: number;
  isPremium: boolean;
  isShowIntroTetDeepCleaning: boolean;
}

const first: DeepCleaningState = { numberOfTasker: 0, area: 0, isPremium: false, isShowIntroTetDeepCleaning: true };

const SET_SIZE = 'POST_TASK_DEEP_CLEANING/SET_NUMBER_OF_TASKER';

type Size = Pick<AreaOption, 'numberOfTaskers' | 'area'>;

declare module '@/state/slice' {
  interface RootState {
    postTaskDeepCleaning?: DeepCleaningState;
  }
}

/** What is particular to a deep cleaning. */
export const postTaskDeepCleaning = slice(
  'postTaskDeepCleaning',
  {
    of: 'booking',
    saved: true,
    fields: { isShowIntroTetDeepCleaning: 'phone' },
    // Read once in every run.
    atRest: () => ({ isShowIntroTetDeepCleaning: true }),
  },
  first,
  {
    setPremium: ['isPremium', true],
    setSeeIntroTetDeepCleaning: ['isShowIntroTetDeepCleaning', false],
  },
  (state, { type, payload }) => {
    if (type !== SET_SIZE) return state;
    const { numberOfTaskers, area } = payload as Size;
    return { ...state, numberOfTasker: numberOfTaskers, area };
  },
);
export const { setPremium, setSeeIntroTetDeepCleaning } = postTaskDeepCleaning.actions;
export const setNumberOfTasker = ({ numberOfTaskers, area }: Size) => ({
  type: SET_SIZE,
  payload: { numberOfTaskers, area },
});

type State = Pick<RootState, 'postTask' | 'postTaskDeepCleaning'>;

/** The sizes that the kind of home comes in; a kind without its own has those of a house. */
export function offeredSizes({ postTask: { service, homeType } }: Pick<State, 'postTask'>): readonly AreaOption[] {
  const sizesOf = (kind: string) => service?.detailAreaV3?.find(({ name }) => name === kind)?.value;
  return sizesOf(homeType) ?? sizesOf(HomeType.Home) ?? [];
}

/** Nothing once the booking has moved to a home that doesn't come in this size. */
export const chosenSize = (state: State): AreaOption | undefined => {
  const { numberOfTasker, area } = postTaskDeepCleaning.read(state);
  return offeredSizes(state).find((size) => size.numberOfTaskers === numberOfTasker && size.area === area);
};

export const isPremiumChosen = (state: State): boolean =>
  postTaskDeepCleaning.read(state).isPremium && isPremiumOffered(state.postTask.service, state.postTask.address);

export const describeDeepCleaning = (state: State): JobDetail | null => {
  const size = chosenSize(state);
  return size
    ? {
        duration: size.duration,
        detailDeepCleaning: { numberOfTaskersDeepCleaning: size.numberOfTaskers, areaDeepCleaning: size.area },
        ...(isPremiumChosen(state) && { isPremium: true }),
      }
    : null;
};
