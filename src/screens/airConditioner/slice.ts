import { byName, count, offeredOnly, put, withExtras } from '@/components/services/counted';
import type { DetailAirConditioner } from '@/lib/records/details.ts';
import type { AirConditionerType } from '@/lib/records/services.ts';
import { calculateACDuration } from '@/lib/rules/serviceRules';
import { setDuration } from '@/state/booking/booking';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

/** A kind of machine: what it looks like and how strong it is. An open end is null. */
export interface UnitKind {
  type: DetailAirConditioner['type'];
  hp: { from: number | null; to: number | null };
}

/** Machines of one kind. */
export interface AirConditionerUnit extends UnitKind {
  /** The tab on which the customer finds them again. */
  index: number;
  quantity: number;
  /** What else is done to them, one thing at most, with the number of machines that need it. */
  options?: DetailAirConditioner['options'];
}

interface AirConditionerState {
  selectedAirConditioner: readonly AirConditionerUnit[];
}

const first: AirConditionerState = { selectedAirConditioner: [] };

declare module '@/state/slice' {
  interface RootState {
    postTaskAirConditioner?: AirConditionerState;
  }
}

/** What is particular to the cleaning of air conditioners. */
export const postTaskAirConditioner = slice('postTaskAirConditioner', { of: 'booking', saved: true }, first, {
  setService: 'selectedAirConditioner',
});
const { setService } = postTaskAirConditioner.actions;

// What the city offers

type State = Pick<RootState, 'postTask' | 'postTaskAirConditioner'>;

export interface OfferedUnit extends UnitKind {
  /** The cleaning comes first, extras follow. */
  services: AirConditionerType['services'];
}

const NONE: readonly AirConditionerType[] = [];

export const offeredTypes = ({
  postTask: { service, address },
}: Pick<State, 'postTask'>): readonly AirConditionerType[] =>
  service?.detail?.city.find(({ name }) => name === address?.city)?.type ?? NONE;

/** A type comes in as many capacities as its cleaning has prices. */
export const capacitiesOf = ({ name, text, services = [] }: AirConditionerType): OfferedUnit[] =>
  (services[0]?.prices ?? []).map(({ HPFrom, HPTo }) => ({
    type: { name, text },
    hp: { from: HPFrom || null, to: HPTo || null },
    services,
  }));

export const keyOf = ({ type, hp }: UnitKind): string => `${type.name} ${hp.from} ${hp.to}`;

/** Of a service for machines of this capacity. */
export const priceFor = ({ hp }: UnitKind, { prices = [] }: AirConditionerType['services'][number]): number =>
  prices.find(({ HPFrom, HPTo }) => (HPFrom || null) === hp.from && (HPTo || null) === hp.to)?.price ?? 0;

// What is chosen

/** What is chosen of the offer: the booking may have moved to another city since. */
export const chosenUnits = (state: State): AirConditionerUnit[] =>
  offeredOnly(
    postTaskAirConditioner.read(state).selectedAirConditioner,
    keyOf,
    offeredTypes(state).flatMap(capacitiesOf),
    (unit, { services }) => withExtras(unit, offeredOnly(unit.options ?? [], byName, services)),
  );

export const describeAirConditioners = (state: State): JobDetail | null => {
  const units = chosenUnits(state);
  if (units.length === 0) return null;
  return {
    duration: calculateACDuration(count(units)),
    detailAirConditioner: units.map(({ index: _, ...unit }) => unit),
  };
};

// Changes

/** How many machines of a kind. There are never more refills than machines. */
export const setUnits =
  ({ type, hp, index }: UnitKind & { index: number }, quantity: number): AppThunk =>
  (dispatch, getState) => {
    const units = chosenUnits(getState());
    const before = units.find((unit) => keyOf(unit) === keyOf({ type, hp }));
    const options = before?.options?.map((option) => ({ ...option, quantity: Math.min(option.quantity, quantity) }));
    const changed = put(units, keyOf, { type, hp, index, ...before, quantity, ...(options && { options }) });
    dispatch(setDuration(calculateACDuration(count(changed))));
    dispatch(setService(changed));
  };

/** How many of these machines get something extra, in place of what they got before. */
export const addOnServiceGas =
  ({ type, hp, option }: UnitKind & { option: DetailAirConditioner['type'] }, quantity: number): AppThunk =>
  (dispatch, getState) => {
    const units = chosenUnits(getState());
    const before = units.find((unit) => keyOf(unit) === keyOf({ type, hp }));
    if (!before) return;
    dispatch(setService(put(units, keyOf, withExtras(before, quantity > 0 ? [{ ...option, quantity }] : []))));
  };
