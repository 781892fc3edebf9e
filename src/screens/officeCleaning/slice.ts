/*
 * Keeps the chosen size and extras of an office booking and works out from them what is booked.
 * The slice holds the choice, while the booked service in postTask holds the offer, and reading
 * matches one against the other. The job is built from that match, never from the stored choice
 * alone. Changes to the extras and the repeat of an earlier task are matched in the same way
 * before they are stored.
 */
import { toggle } from '@/components/services/counted';
import type { AreaOption, OfficeArea, ServiceRequirement } from '@/lib/records/services.ts';
import type { Task } from '@/lib/records/task.ts';
import { reportClick } from '@/state/booking/serviceClicks';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

interface OfficeCleaningState {
  /** Null until the customer has chosen: the first one then. */
  detailOfficeCleaning: AreaOption | null;
  /**
   * Only the type of these records counts when they are read. Hours and texts come from the
   * service's own entry.
   */
  addOnService: readonly ServiceRequirement[];
}

const first: OfficeCleaningState = { detailOfficeCleaning: null, addOnService: [] };

declare module '@/state/slice' {
  interface RootState {
    postTaskOfficeCleaning?: OfficeCleaningState;
  }
}

/** What is particular to the cleaning of an office. */
export const postTaskOfficeCleaning = slice('postTaskOfficeCleaning', { of: 'booking', saved: true }, first, {
  setDetailOfficeCleaning: 'detailOfficeCleaning',
  addRequirement: 'addOnService',
});
export const { setDetailOfficeCleaning } = postTaskOfficeCleaning.actions;
const { addRequirement } = postTaskOfficeCleaning.actions;

type State = Pick<RootState, 'postTask' | 'postTaskOfficeCleaning'>;

/**
 * One constant array, so that a service without areas gives the same reference each time. A new
 * array per call would look like a change to code that compares by identity.
 */
const NONE: readonly OfficeArea[] = [];

/** Sizes, in groups. */
export const offeredAreas = ({ postTask: { service } }: Pick<State, 'postTask'>): readonly OfficeArea[] =>
  service?.detailService?.officeCleaning?.areas ?? NONE;

/**
 * Compares by value, as the stored size need not be the same object as the offered one. Area 80
 * with 2 taskers is not the same as area 80 with 3.
 */
const isSame = (one: AreaOption, other: AreaOption): boolean =>
  one.area === other.area && one.numberOfTaskers === other.numberOfTaskers && one.duration === other.duration;

export function chosenSize(state: State): AreaOption | undefined {
  const sizes = offeredAreas(state).flatMap(({ options }) => options);
  const { detailOfficeCleaning: chosen } = postTaskOfficeCleaning.read(state);
  // Only null falls back to the first size. A chosen size that is gone gives undefined, so that
  // the customer is not booked another one unasked.
  return chosen ? sizes.find((size) => isSame(size, chosen)) : sizes[0];
}

/** What is booked: an extra that is no longer offered is neither done nor paid. */
export const chosenExtras = (state: State): ServiceRequirement[] => {
  const { addOnService } = postTaskOfficeCleaning.read(state);
  // Filters the offer and not the choice, so the result follows the order of the service.
  return (state.postTask.service?.requirements ?? []).filter(({ type }) =>
    addOnService.some((one) => one.type === type),
  );
};

/**
 * A size of 3 hours with one extra of an hour and one without hours makes 3 + 1 + 0 = 4. The
 * requirements key is left out when there are no extras.
 */
export const describeOfficeCleaning = (state: State): JobDetail | null => {
  const size = chosenSize(state);
  if (!size) return null;
  const extras = chosenExtras(state);
  return {
    duration: extras.reduce((hours, { duration = 0 }) => hours + duration, size.duration),
    detailOfficeCleaning: { area: size.area, numberOfTaskers: size.numberOfTaskers },
    ...(extras.length > 0 && { requirements: extras.map(({ type }) => ({ type })) }),
  };
};

/** For reports. */
export const inEnglish = (extras: readonly ServiceRequirement[]) => extras.map(({ text }) => text.en);

/** Chooses an extra, or takes it back. */
export const changeExtra =
  (extra: ServiceRequirement): AppThunk =>
  (dispatch, getState) => {
    // Starts from the extras still offered, so storing the result also drops those that are not.
    const extras = toggle(chosenExtras(getState()), ({ type }) => type, extra);
    dispatch(reportClick('DetailInformation', 'ChangeAddOnService', { addOnServices: inEnglish(extras) }));
    dispatch(addRequirement(extras));
  };

/** As it was the last time, as far as it is still offered. */
export const chooseAsBefore =
  ({ detailOfficeCleaning: size, requirements = [] }: Task): AppThunk =>
  (dispatch, getState) => {
    const sizes = offeredAreas(getState()).flatMap(({ options }) => options);
    // Hours are not compared, because the job of a single booking does not carry them. The size
    // found brings its present hours.
    const isSameSize = ({ area, numberOfTaskers }: AreaOption) =>
      area === size?.area && numberOfTaskers === size.numberOfTaskers;
    // Null when the old size is gone, which means the first one offered.
    dispatch(setDetailOfficeCleaning(sizes.find(isSameSize) ?? null));
    const offered = getState().postTask.service?.requirements ?? [];
    dispatch(addRequirement(offered.filter(({ type }) => requirements.some((extra) => extra.type === type))));
  };
