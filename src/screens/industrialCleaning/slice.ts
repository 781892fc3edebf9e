import { byName, count, offeredOnly, put } from '@/components/services/counted';
import type { NamedText } from '@/lib/records/common.ts';
import type { DetailIndustrialCleaning } from '@/lib/records/details.ts';
import type { IndustrialCleaningDetail, IndustrialService, Service } from '@/lib/records/services.ts';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

type Premises = DetailIndustrialCleaning['homeType'];
type PremisesType = NonNullable<Premises['type']>;
/** Has an area or pieces of furniture; neither until the customer says how much there is. */
export type AddOn = NonNullable<DetailIndustrialCleaning['services']>[number];

interface IndustrialCleaningState {
  homeType: Premises | null;
  services: readonly AddOn[];
  /** What the customer would book besides. */
  moreServices: readonly Service[];
}

const first: IndustrialCleaningState = { homeType: null, services: [], moreServices: [] };

declare module '@/state/slice' {
  interface RootState {
    postTaskIndustrialCleaning?: IndustrialCleaningState;
  }
}

/** What is particular to an industrial cleaning. */
export const postTaskIndustrialCleaning = slice('postTaskIndustrialCleaning', { of: 'booking', saved: true }, first, {
  setHomeType: 'homeType',
  setServices: 'services',
  setMoreServices: 'moreServices',
});
export const { setHomeType, setServices, setMoreServices } = postTaskIndustrialCleaning.actions;

// What the city offers

type State = Pick<RootState, 'postTask' | 'postTaskIndustrialCleaning'>;
type City = IndustrialCleaningDetail['city'][number];

export const offeredIn = ({ postTask: { service, address } }: Pick<State, 'postTask'>): City | undefined =>
  service?.detailService?.industrialCleaning?.city.find(({ name }) => name === address?.city);

const nameOnly = ({ name, text }: NamedText): NamedText => ({ name, text });

// What is chosen of it: the booking may have moved to another city since

export function chosenPremises(state: State): Premises {
  const { homeType: chosen } = postTaskIndustrialCleaning.read(state);
  const home = offeredIn(state)?.homeType.find(({ name }) => name === chosen?.name);
  if (!home) return {};
  const type = home.type.find(({ name }) => name === chosen?.type?.name);
  if (!type || !chosen?.type) return nameOnly(home);
  const { area, optional = [] } = chosen.type;
  const listed = type.area.find(({ name }) => name === area.name);
  return {
    ...nameOnly(home),
    type: {
      ...nameOnly(type),
      optional: offeredOnly(optional, byName, type.optional),
      area: area.customArea === undefined ? (listed ?? {}) : area,
    },
  };
}

export const chosenAddOns = (state: State): AddOn[] =>
  offeredOnly(
    postTaskIndustrialCleaning.read(state).services,
    byName,
    offeredIn(state)?.services ?? [],
    (addOn, { sofaType: kinds }) =>
      addOn.sofaType && kinds.length > 0
        ? {
            ...addOn,
            sofaType: offeredOnly(addOn.sofaType, byName, kinds, (kind, offered) => ({
              ...kind,
              options: kind.options.filter((item) => offered.options.some(({ name }) => name === item.name)),
            })),
          }
        : addOn,
  );

/** The smallest area for which somebody comes. */
export const leastOf = ({ name }: Pick<IndustrialService, 'name'>): number => (name === 'glassesCleaning' ? 20 : 0);

export const piecesOf = ({ sofaType = [] }: AddOn): number =>
  sofaType.reduce((sum, { options }) => sum + count(options), 0);

const isComplete = (addOn: AddOn): boolean => {
  const area = Number(addOn.customArea ?? 0);
  return piecesOf(addOn) > 0 || (area > 0 && area >= leastOf(addOn));
};

/** Ticked, but nobody knows yet how much of it there is. Until then it costs nothing. */
export const unfinishedAddOn = (state: State): AddOn | undefined => chosenAddOns(state).find((one) => !isComplete(one));

export function describeIndustrialCleaning(state: State): JobDetail | null {
  const homeType = chosenPremises(state);
  const services = chosenAddOns(state).filter(isComplete);
  const area = homeType.type?.area;
  if (!(area?.name || area?.customArea)) return null;
  return { detailIndustrialCleaning: { homeType, services } };
}

// Changes

/** Of a type: the old ones go on with what was said of the place. */
const change =
  (more: Partial<PremisesType>): AppThunk =>
  (dispatch, getState) => {
    const premises = chosenPremises(getState());
    if (premises.type) dispatch(setHomeType({ ...premises, type: { ...premises.type, ...more } }));
  };

/** An office or a home. What was said of the other one stays, as far as it fits. */
export const choosePremises =
  (home: NamedText): AppThunk =>
  (dispatch, getState) =>
    void dispatch(setHomeType({ ...chosenPremises(getState()), ...nameOnly(home) }));

export const chooseType =
  (type: NamedText): AppThunk =>
  (dispatch, getState) => {
    const premises = chosenPremises(getState());
    dispatch(setHomeType({ ...premises, type: { area: premises.type?.area ?? {}, ...nameOnly(type) } }));
  };

/** One at most; null takes it back. */
export const chooseOption = (option: NamedText | null): AppThunk =>
  change({ optional: option ? [nameOnly(option)] : [] });

/** A listed size, or one's own. */
export const chooseArea = (area: NamedText | number): AppThunk =>
  change({ area: typeof area === 'number' ? { customArea: area } : nameOnly(area) });

export const setAddOn =
  (addOn: NamedText, isChosen: boolean): AppThunk =>
  (dispatch, getState) => {
    const others = chosenAddOns(getState()).filter(({ name }) => name !== addOn.name);
    dispatch(setServices(isChosen ? [...others, nameOnly(addOn)] : others));
  };

export const setAddOnArea =
  (addOn: NamedText, customArea: number): AppThunk =>
  (dispatch, getState) =>
    void dispatch(setServices(put(chosenAddOns(getState()), byName, { ...nameOnly(addOn), customArea })));

/** How many pieces of furniture of one sort. The last piece takes the add-on with it. */
export const setPieces =
  (addOn: NamedText, kind: NamedText, item: NamedText, quantity: number): AppThunk =>
  (dispatch, getState) => {
    const addOns = chosenAddOns(getState());
    const { sofaType = [] } = addOns.find(({ name }) => name === addOn.name) ?? {};
    const { options = [] } = sofaType.find(({ name }) => name === kind.name) ?? {};
    const pieces = put(options, ({ name }: { name?: string }) => name, { ...nameOnly(item), quantity });
    const kinds = put(sofaType, byName, { ...nameOnly(kind), options: pieces }).filter((one) => one.options.length > 0);
    const isLeft = kinds.length > 0;
    dispatch(
      isLeft ? setServices(put(addOns, byName, { ...nameOnly(addOn), sofaType: kinds })) : setAddOn(addOn, false),
    );
  };
