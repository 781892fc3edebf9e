import { type AreaChoice, describeArea } from '@/components/services/areas';
import type { CarpetCleaningDetail } from '@/lib/records/services.ts';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';

type City = CarpetCleaningDetail['city'][number];
export type CarpetBand = City['area'][number];

const first: AreaChoice<CarpetBand> = { area: null, customArea: null };

declare module '@/state/slice' {
  interface RootState {
    postTaskOfficeCarpetCleaning?: AreaChoice<CarpetBand>;
  }
}

/** What is particular to office carpets: how large they are. */
export const postTaskOfficeCarpetCleaning = slice(
  'postTaskOfficeCarpetCleaning',
  { of: 'booking', saved: false },
  first,
  {
    setAreaOfficeCarpetCleaning: 'area',
    setCustomAreaOfficeCarpetCleaning: 'customArea',
  },
);
export const { setAreaOfficeCarpetCleaning, setCustomAreaOfficeCarpetCleaning } = postTaskOfficeCarpetCleaning.actions;

type State = Pick<RootState, 'postTask' | 'postTaskOfficeCarpetCleaning'>;

export const offeredIn = ({ postTask: { service, address } }: Pick<State, 'postTask'>): City | undefined =>
  service?.detailService?.carpetCleaning?.city.find(({ name }) => name === address?.city);

/** Those with a price. */
export const bandsOf = (city?: City): CarpetBand[] => city?.area.filter(({ price }) => price > 0) ?? [];

export function describeOfficeCarpet(state: State): JobDetail | null {
  const detailCarpet = describeArea(postTaskOfficeCarpetCleaning.read(state), bandsOf(offeredIn(state)));
  return detailCarpet && { detailCarpet };
}
