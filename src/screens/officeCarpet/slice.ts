/*
 * Keeps the carpet area chosen for a booking and turns it into the detail that is ordered. The
 * bands on offer are derived from the service and the address on each call, not stored, so a
 * changed city is judged against its own bands.
 */
import { type AreaChoice, describeArea } from '@/components/services/areas';
import type { CarpetCleaningDetail } from '@/lib/records/services.ts';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';

export type CarpetBand = CarpetCleaningDetail['city'][number]['area'][number];

/**
 * Both null means that nothing has been chosen or typed yet.
 */
const first: AreaChoice<CarpetBand> = { area: null, customArea: null };

/**
 * Adds this slice's key to the shared state type. It is optional there, so the value is taken
 * through read instead of directly.
 */
declare module '@/state/slice' {
  interface RootState {
    postTaskOfficeCarpetCleaning?: AreaChoice<CarpetBand>;
  }
}

/** What is particular to office carpets: how large they are. */
export const postTaskOfficeCarpetCleaning = slice(
  'postTaskOfficeCarpetCleaning',
  { of: 'booking', saved: true },
  first,
  {
    setAreaOfficeCarpetCleaning: 'area',
    setCustomAreaOfficeCarpetCleaning: 'customArea',
  },
);
export const { setAreaOfficeCarpetCleaning, setCustomAreaOfficeCarpetCleaning } = postTaskOfficeCarpetCleaning.actions;

type State = Pick<RootState, 'postTask' | 'postTaskOfficeCarpetCleaning'>;

/** Those of the city that have a price. Where there are none, the area is typed. */
export const offeredBands = ({ postTask: { service, address } }: Pick<State, 'postTask'>): CarpetBand[] =>
  service?.detailService?.carpetCleaning?.city
    .find(({ name }) => name === address?.city)
    ?.area.filter(({ price }) => price > 0) ?? [];

/**
 * When describeArea finds no usable area, its null is passed on instead of an object with an empty
 * detail.
 */
export function describeOfficeCarpet(state: State): JobDetail | null {
  const detailCarpet = describeArea(postTaskOfficeCarpetCleaning.read(state), offeredBands(state));
  return detailCarpet && { detailCarpet };
}
