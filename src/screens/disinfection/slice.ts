/*
 * Keeps the customer's choices for a disinfection and turns them into the detail that is booked.
 * offeredBands and leastOwn derive what the current city allows, and describeDisinfection holds
 * the stored choices against both on each call. A choice that no longer fits a new address is thus
 * left out of the job without being cleared from the state.
 */
import { type AreaChoice, describeArea, smallestOwn } from '@/components/services/areas';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { type DisinfectionSpace, SPACE_PROPS } from '@/lib/constants/serviceOptions.ts';
import { byCountry } from '@/lib/globals';
import type { Service } from '@/lib/records/services.ts';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';

/**
 * Taken from the service record, so the band's fields follow any change there.
 */
export type DisinfectionBand = NonNullable<Service['disinfectionDetail']>['city'][number]['area'][number];

interface DisinfectionState extends AreaChoice<DisinfectionBand> {
  /** The kind of place. */
  space: DisinfectionSpace;
}

const first: DisinfectionState = { area: null, customArea: null, space: SPACE_PROPS[0] };

declare module '@/state/slice' {
  interface RootState {
    postTaskDisinfection?: DisinfectionState;
  }
}

/** What is particular to a disinfection, in every country. */
export const postTaskDisinfection = slice('postTaskDisinfection', { of: 'booking', saved: true }, first, {
  setAreaDisinfectionService: ['area', null],
  setCustomAreaDisinfectionService: ['customArea', null],
  setSpaceDisinfectionService: 'space',
});
export const { setAreaDisinfectionService, setCustomAreaDisinfectionService, setSpaceDisinfectionService } =
  postTaskDisinfection.actions;

type State = Pick<RootState, 'postTask' | 'postTaskDisinfection'>;

/**
 * One shared array, since useAppSelector compares by reference: a new empty list on each call
 * would render the screen again after every change of the store.
 */
const NONE: readonly DisinfectionBand[] = [];

/**
 * A missing service, a missing address or a city that is not listed by exactly this name all give
 * the empty list.
 */
export const offeredBands = ({
  postTask: { service, address },
}: Pick<State, 'postTask'>): readonly DisinfectionBand[] =>
  service?.disinfectionDetail?.city.find(({ name }) => name === address?.city)?.area ?? NONE;

/** Where the city has no sizes. */
const LEAST: Record<IsoCode, number> = { VN: 0, TH: 4000, ID: 0, MY: 0 };

/** The smallest area that can be typed. */
export const leastOwn = (state: Pick<State, 'postTask'>): number =>
  smallestOwn(offeredBands(state)) || byCountry(LEAST);

export function describeDisinfection(state: State): JobDetail | null {
  const { space, ...choice } = postTaskDisinfection.read(state);
  // The kind of place has a default, so it does not count as a choice. A typed 0 does, as only
  // null is ruled out.
  const isChosen = choice.area !== null || choice.customArea !== null;
  const area = isChosen && describeArea(choice, offeredBands(state), leastOwn(state));
  return area ? { disinfectionDetail: { ...area, space: space.name, spaceText: space.text } } : null;
}
