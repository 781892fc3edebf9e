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
export const postTaskAirConditioner = slice('postTaskAirConditioner', { of: 'booking', saved: false }, first, {
  setService: ['selectedAirConditioner', 'POST_TASK_AIR_CONDITIONER/SET_SERVICE'],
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
export const capacitiesOf = ({ name, text, services }: AirConditionerType): OfferedUnit[] =>
  (services[0]?.prices ?? []).map(({ HPFrom, HPTo }) => ({
    type: { name, text },
    hp: { from: HPFrom || null, to: HPTo || null },
    services,
  }));

export const isSameKind =
  ({ type, hp }: UnitKind) =>
  (other: UnitKind): boolean =>
    other.type.name === type.name && other.hp.from === hp.from && other.hp.to === hp.to;

/** Of a service for machines of this capacity. */
export const priceFor = ({ hp }: UnitKind, { prices }: AirConditionerType['services'][number]): number =>
  prices.find(({ HPFrom, HPTo }) => (HPFrom || null) === hp.from && (HPTo || null) === hp.to)?.price ?? 0;

// What is chosen

/** What is chosen of the offer: the booking may have moved to another city since. */
export function chosenUnits(state: State): AirConditionerUnit[] {
  const offer = offeredTypes(state).flatMap(capacitiesOf);
  return postTaskAirConditioner.read(state).selectedAirConditioner.flatMap((unit) => {
    const offered = offer.find(isSameKind(unit));
    if (!offered) return [];
    const { options, ...plain } = unit;
    const hasOptions = options?.every(({ name }) => offered.services.some((service) => service.name === name));
    return [hasOptions ? unit : plain];
  });
}

export const countUnits = (units: readonly { quantity: number }[]): number =>
  units.reduce((sum, { quantity }) => sum + quantity, 0);

export const describeAirConditioners = (state: State): JobDetail | null => {
  const units = chosenUnits(state);
  if (units.length === 0) return null;
  return {
    duration: calculateACDuration(countUnits(units)),
    detailAirConditioner: units.map(({ index: _, ...unit }) => unit),
  };
};

// Changes

const put = (units: readonly AirConditionerUnit[], unit: AirConditionerUnit): AirConditionerUnit[] => {
  const isIt = isSameKind(unit);
  const kept = unit.quantity > 0 ? [unit] : [];
  return units.some(isIt) ? units.flatMap((one) => (isIt(one) ? kept : [one])) : [...units, ...kept];
};

/** One machine more or less. There are never more refills than machines. */
export const addService =
  ({ type, hp, index }: UnitKind & { index: number }, step: 1 | -1): AppThunk =>
  (dispatch, getState) => {
    const units = chosenUnits(getState());
    const before = units.find(isSameKind({ type, hp }));
    const quantity = before ? before.quantity + step : 1;
    const options = before?.options?.map((option) => ({ ...option, quantity: Math.min(option.quantity, quantity) }));
    const changed = put(units, { type, hp, index, ...before, quantity, ...(options && { options }) });
    dispatch(setDuration(calculateACDuration(countUnits(changed))));
    dispatch(setService(changed));
  };

/** How many of these machines get something extra, in place of what they got before. */
export const addOnServiceGas =
  ({ type, hp, option }: UnitKind & { option: DetailAirConditioner['type'] }, quantity: number): AppThunk =>
  (dispatch, getState) => {
    const units = chosenUnits(getState());
    const before = units.find(isSameKind({ type, hp }));
    if (!before) return;
    const { options: _, ...plain } = before;
    dispatch(setService(put(units, quantity > 0 ? { ...plain, options: [{ ...option, quantity }] } : plain)));
  };
