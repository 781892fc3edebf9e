import { byName, count, offeredOnly } from '@/components/services/counted';
import type { SofaServiceOption } from '@/lib/constants/serviceOptions.ts';
import type { NamedText } from '@/lib/records/common.ts';
import type { SofaCityTH } from '@/lib/records/services.ts';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';
import { jobOf } from './slice';

export interface OfferedPiece extends NamedText {
  /** Of curtains, by where they are washed. */
  prices?: { name: string; price: number }[];
}
export interface OfferedKind extends NamedText {
  type: OfferedPiece[];
  /** The least that curtains of a kind cost together. */
  basePrice?: number;
}
type Piece = OfferedPiece & { quantity: number };

/** One kind of sofa cleaning, of carpet or of curtain, with what is chosen of it. */
export interface Kind extends NamedText {
  type: Piece[];
  /** Seats beyond those of the chosen sofas. */
  additionalSeat?: number;
  /** Carpets of the customer's own size: m² of each, and how many. */
  customArea?: number;
  quantityCustomArea?: number;
  /** Where curtains are washed. */
  serviceOption?: SofaServiceOption;
}

export type KindList = 'sofa' | 'carpet' | 'curtain';

interface SofaThailandState extends Record<KindList, readonly Kind[]> {
  bed: readonly Piece[];
  /** The ways of cleaning that the customer looked at last. */
  sofaTabIndex: number;
  mattressTabIndex: number;
}

const first: SofaThailandState = { sofa: [], bed: [], carpet: [], curtain: [], sofaTabIndex: 0, mattressTabIndex: 0 };

declare module '@/state/slice' {
  interface RootState {
    postTaskSofaThaiLand?: SofaThailandState;
  }
}

/** What is particular to the cleaning of sofas, mattresses, carpets and curtains in Thailand. */
export const postTaskSofaThaiLand = slice('postTaskSofaThaiLand', { of: 'booking', saved: true }, first, {
  sofa: 'sofa',
  carpet: 'carpet',
  curtain: 'curtain',
  setMattressData: 'bed',
  setSofaCleaningTabIndex: 'sofaTabIndex',
  setMattressTabIndex: 'mattressTabIndex',
});
const { setMattressData, setSofaCleaningTabIndex, setMattressTabIndex, ...setKinds } = postTaskSofaThaiLand.actions;

export { setMattressData, setMattressTabIndex, setSofaCleaningTabIndex };

type State = Pick<RootState, 'postTask' | 'postTaskSofaThaiLand'>;

// What is chosen of the offer: the booking may have moved to another city since.

export const offeredIn = ({ postTask: { service, address } }: Pick<State, 'postTask'>): SofaCityTH | undefined =>
  service?.detailSofaTH?.city.find(({ name }) => name === address?.city);

const kindsOf = (chosen: readonly Kind[], offered: readonly (NamedText & { type: OfferedPiece[] })[] = []): Kind[] =>
  offered.map(({ name, text, type }) => {
    const kind = chosen.find((one) => one.name === name);
    const pieces = offeredOnly<OfferedPiece, Piece, OfferedPiece>(
      kind?.type ?? [],
      byName,
      type,
      ({ quantity }, piece) => ({ ...piece, quantity }),
    );
    return { ...kind, name, text, type: pieces };
  });

export function chosenPieces(state: State) {
  const offer = offeredIn(state);
  const chosen = postTaskSofaThaiLand.read(state);
  return {
    // Further seats belong to a sofa.
    sofa: kindsOf(chosen.sofa, offer?.sofa).map((kind) =>
      kind.type.length > 0 ? kind : { ...kind, additionalSeat: undefined },
    ),
    bed: offeredOnly(chosen.bed, byName, offer?.bed ?? []),
    carpet: kindsOf(chosen.carpet, offer?.carpet),
    curtain: kindsOf(chosen.curtain, offer?.curtain).map((kind): Kind => ({ serviceOption: 'onSite', ...kind })),
  };
}

export const countOf = ({ type, additionalSeat = 0, customArea, quantityCustomArea = 0 }: Kind): number =>
  count(type) + additionalSeat + (customArea ? quantityCustomArea : 0);

export const isChosen = (kind: Kind): boolean => countOf(kind) > 0;

/** How many there are is remembered while their area is typed anew. */
const sized = ({ quantityCustomArea, ...kind }: Kind): Kind =>
  kind.customArea ? { ...kind, quantityCustomArea } : kind;

/** Null while nothing is chosen. */
export function describeSofaThailand(state: State): JobDetail | null {
  const { sofa, bed, carpet, curtain } = chosenPieces(state);
  return jobOf('detailSofaTH', {
    sofa: sofa.filter(isChosen),
    bed,
    carpet: carpet.filter(isChosen).map(sized),
    curtain: curtain.filter(isChosen),
  });
}

/** For one piece; nothing where the offer does not say. */
export const priceOf = ({ prices }: OfferedPiece, { serviceOption }: Kind): number =>
  prices?.find(({ name }) => name === serviceOption)?.price ?? 0;

// Changes

export const changeKind =
  (list: KindList, name: string, change: Partial<Kind>): AppThunk =>
  (dispatch, getState) => {
    const kinds = chosenPieces(getState())[list];
    dispatch(setKinds[list](kinds.map((kind) => (kind.name === name ? { ...kind, ...change } : kind))));
  };
