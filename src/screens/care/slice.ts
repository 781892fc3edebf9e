/*
 * Keeps how many children a booking is for and what is known of each, and works out which hours
 * they can have and at what cost. The thunks read the stored list, build a new one and write it
 * back. `hoursWithChildren` picks the price rows by age and raises them by number;
 * `describeChildCare` checks the chosen duration against that same list, so an answer that no
 * longer fits gives null.
 */
import { put } from '@/components/services/counted';
import { roundMoney } from '@/lib/constants/prices.ts';
import { getIsoCodeGlobal } from '@/lib/globals';
import type { ChildDetail, DetailChildCare } from '@/lib/records/details.ts';
import type { Task } from '@/lib/records/task.ts';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';
import { type CareHours, cityOf, hoursAt } from './hours';

/** One child or two; each is there once its age is known. */
const first: DetailChildCare = { numberOfChildren: 1, detailChildren: [] };

declare module '@/state/slice' {
  interface RootState {
    postTaskChildCareReducer?: DetailChildCare;
  }
}

export const postTaskChildCare = slice('postTaskChildCareReducer', { of: 'booking', saved: true }, first, {
  chooseNumber: 'numberOfChildren',
  setDetailChild: 'detailChildren',
});
const { chooseNumber, setDetailChild } = postTaskChildCare.actions;

/** For reports. */
export const toldOfChildren = (state: Pick<RootState, 'postTaskChildCareReducer'>) => {
  // The age goes out in English whatever language the app is in, so that reports can be compared.
  const { numberOfChildren, detailChildren } = postTaskChildCare.read(state);
  return {
    numberOfChildren,
    detailChildren: detailChildren.map(({ age, weight }) => ({ text: age.text.en, type: age.type, weight })),
  };
};

export const setNumberChild =
  (count: number): AppThunk =>
  (dispatch, getState) => {
    // With weights 1 and 2, going down to one child keeps weight 1 and drops weight 2. If the
    // second stayed, the list would be longer than the number and `describeChildCare` would give
    // null.
    const { detailChildren } = postTaskChildCare.read(getState());
    dispatch(setDetailChild(detailChildren.filter(({ weight }) => weight <= count)));
    dispatch(chooseNumber(count));
  };

export const updateDetailChildren =
  (child: ChildDetail): AppThunk =>
  (dispatch, getState) => {
    // The weight tells the children apart, so it is the key by which the new details are put into
    // the list.
    const { detailChildren } = postTaskChildCare.read(getState());
    dispatch(
      setDetailChild(put<Pick<ChildDetail, 'weight'>, ChildDetail>(detailChildren, ({ weight }) => weight, child)),
    );
  };

export const chooseAsBefore =
  ({ detailChildCare }: Task): AppThunk =>
  (dispatch) => {
    // What the task holds wins over the defaults; a task without child details gives one child and
    // an empty list. Both fields are written, so nothing of the present choice is left over.
    const { numberOfChildren, detailChildren } = { ...first, ...detailChildCare };
    dispatch(chooseNumber(numberOfChildren));
    dispatch(setDetailChild(detailChildren));
  };

const OLDER = 2;

type Place = [service: Parameters<typeof hoursAt>[0], place: Parameters<typeof hoursAt>[1]];

/** Of any age: some places have hours for one group only. */
export const isForChildren = (...place: Place): boolean =>
  (['younger6YearsBaseCost', 'older6YearsBaseCost'] as const).some((rows) => hoursAt(...place, rows).length > 0);

/** Older children have prices of their own, which count as soon as one is there. A second child costs more. */
export const hoursWithChildren = (
  service: Place[0],
  place: Place[1],
  { numberOfChildren, detailChildren = [] }: Partial<DetailChildCare>,
): readonly CareHours[] => {
  // One older child is enough to price the whole booking by the older rows.
  const hasOlder = detailChildren.some(({ age }) => age.type === OLDER);
  const hours = hoursAt(service, place, hasOlder ? 'older6YearsBaseCost' : 'younger6YearsBaseCost');
  const more = cityOf(service, place)?.numberOfChildInPercentage?.find(({ number }) => number === numberOfChildren);
  const isoCode = getIsoCodeGlobal();
  // The percentage is a fraction: a cost of 200 with 0.5 for two children becomes 200 * 1.5 = 300
  // before rounding. Without an entry for this number of children, or without a country to round
  // for, the rows stay as they are. New rows are made, so the service's own prices are not
  // touched.
  return more && isoCode
    ? hours.map((row) => ({ ...row, cost: roundMoney(isoCode, (row.cost ?? 0) * (1 + more.percentage)) }))
    : hours;
};

/** Nothing until the age of each child is known, and for hours that are not offered to them. */
export function describeChildCare(
  state: Pick<RootState, 'postTask' | 'postTaskChildCareReducer'>,
): (JobDetail & { detailChildCare: DetailChildCare }) | null {
  const { service, address, duration } = state.postTask;
  const detailChildCare = postTaskChildCare.read(state);
  const { numberOfChildren, detailChildren } = detailChildCare;
  // A change of age, number or address changes this list, and can make a duration invalid that was
  // fine before. Two children with one known age also give null, as 1 is not 2.
  const isOffered = hoursWithChildren(service, address, detailChildCare).some((hours) => hours.duration === duration);
  return isOffered && detailChildren.length === numberOfChildren ? { duration, detailChildCare } : null;
}
