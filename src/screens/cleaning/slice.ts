import { toggle } from '@/components/services/counted';
import { REQUIREMENTS_TYPE } from '@/lib/constants/serviceOptions.ts';
import { tell } from '@/lib/dialogs/dialogs';
import type { ServiceRequirement } from '@/lib/records/services.ts';
import type { Task } from '@/lib/records/task.ts';
import { getDurationByCountry } from '@/lib/rules/serviceRules';
import { getTextWithLocale } from '@/lib/translations';
import { setDuration } from '@/state/booking/booking';
import { isPremiumOffered } from '@/state/booking/premium';
import { reportClick } from '@/state/booking/serviceClicks';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

export interface CleaningState {
  /** The extras, in the order in which they were chosen. */
  addOnService: readonly ServiceRequirement[];
  isPremium: boolean;
  isShowIntroTetCleaning: boolean;
}

const first: CleaningState = { addOnService: [], isPremium: false, isShowIntroTetCleaning: true };

declare module '@/state/slice' {
  interface RootState {
    postTaskCleaning?: CleaningState;
  }
}

/** What is particular to a home cleaning. */
export const postTaskCleaning = slice(
  'postTaskCleaning',
  {
    of: 'booking',
    saved: true,
    fields: { isShowIntroTetCleaning: 'phone' },
    // Read once in every run.
    atRest: () => ({ isShowIntroTetCleaning: true }),
  },
  first,
  {
    addRequirement: 'addOnService',
    setPremium: ['isPremium', true],
    setSeeIntroTetCleaning: ['isShowIntroTetCleaning', false],
  },
);
export const { addRequirement, setPremium, setSeeIntroTetCleaning } = postTaskCleaning.actions;

type State = Pick<RootState, 'postTask' | 'postTaskCleaning'>;

/** Premium where the address has it: the choice may be older than the address. */
export const isPremiumChosen = (state: State): boolean =>
  postTaskCleaning.read(state).isPremium && isPremiumOffered(state.postTask.service, state.postTask.address);

/** Premium comes with tools, and a chosen tasker must have some to bring. */
const bringsTools = (state: State): boolean => {
  const { forceTasker } = state.postTask;
  return !isPremiumChosen(state) && (!forceTasker._id || Boolean(forceTasker.hasCleaningKit));
};

export const offeredExtras = (state: State): ServiceRequirement[] => {
  const hidden: number[] = [REQUIREMENTS_TYPE.VACCINATED, REQUIREMENTS_TYPE.TEST_COVID];
  if (!bringsTools(state)) hidden.push(REQUIREMENTS_TYPE.CLEANING_TOOLS);
  return (state.postTask.service?.requirements ?? []).filter(({ type }) => !hidden.includes(type));
};

/** What is booked: an extra that the service doesn't offer, or no longer, is neither done nor paid. */
export const chosenExtras = (state: State): ServiceRequirement[] => {
  const offered = offeredExtras(state);
  return postTaskCleaning.read(state).addOnService.filter((extra) => offered.some(({ type }) => type === extra.type));
};

/** Hours of cleaning alone; extras come on top. */
export const LONGEST_CLEANING = 4;

export const hoursOf = (extras: readonly Pick<ServiceRequirement, 'duration'>[]): number =>
  extras.reduce((hours, { duration = 0 }) => hours + duration, 0);

export const describeCleaning = (state: State): JobDetail | null => {
  if (!state.postTask.duration) return null;
  const requirements = chosenExtras(state).map(({ type }) => ({ type }));
  return {
    ...(requirements.length > 0 && { requirements }),
    ...(isPremiumChosen(state) && { isPremium: true }),
  };
};

/** Tells the customer when nobody can stay that long; true when it has. */
export function checkLimitDuration(duration: number): boolean {
  const longest = getDurationByCountry().at(-1)?.duration ?? 0;
  if (duration <= longest) return false;
  void tell('LIMIT_DURATION', { values: { t: longest } });
  return true;
}

/** Adds an extra with its hours, or takes it back. */
export const changeExtra =
  (extra: ServiceRequirement): AppThunk =>
  (dispatch, getState) => {
    const chosen = postTaskCleaning.read(getState()).addOnService;
    const extras = toggle(chosen, ({ type }) => type, extra);
    const isAdded = extras.length > chosen.length;
    const hours = getState().postTask.duration || getDurationByCountry()[0].duration;
    const duration = hours + (isAdded ? 1 : -1) * (extra.duration ?? 0);

    const addOnServices = extras.map(({ text }) => getTextWithLocale(text, 'en'));
    dispatch(reportClick('DetailInformation', 'ChangeAddOnService', { addOnServices }));
    if (checkLimitDuration(duration)) return;
    dispatch(addRequirement(extras));
    dispatch(setDuration(duration));
  };

/** As it was the last time, as far as it is still offered. */
export const chooseAsBefore =
  ({ requirements = [], isPremium = false }: Task): AppThunk =>
  (dispatch, getState) => {
    const offered = getState().postTask.service?.requirements;
    const isChosen = ({ type }: ServiceRequirement) => requirements.some((extra) => extra.type === type);
    dispatch(addRequirement(offered?.filter(isChosen) ?? []));
    dispatch(setPremium(isPremium));
  };
