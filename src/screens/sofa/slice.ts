import { offeredOnly } from '@/components/services/counted';
import { showToast } from '@/lib/dialogs/showToast';
import type { NamedText } from '@/lib/records/common.ts';
import type { DetailItem } from '@/lib/records/details.ts';
import type { CurtainWashing, SofaCity } from '@/lib/records/services.ts';
import { translate } from '@/lib/translations';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

/** Several of one kind, with what the tasker should know about them. */
export type Piece = DetailItem & { quantity: number };

/** Sofas of one cover. */
export interface Sofas extends NamedText {
  typeSofa: Piece[];
  stool: Piece[];
  others: Piece[];
}

interface SofaState {
  sofa: readonly Sofas[];
  mattress: readonly Piece[];
  carpet: readonly Piece[];
  curtainDryClean: readonly Piece[];
  curtainWashing: CurtainWashing | null;
  /** As typed, for curtains that are washed by the piece. */
  curtainWashingQty: number;
}

/** Nobody comes for fewer. */
export const FEWEST_CURTAINS = 16;
/** Type of the washing that is paid by the piece. */
export const BY_THE_PIECE = 3;

const first: SofaState = {
  sofa: [],
  mattress: [],
  carpet: [],
  curtainDryClean: [],
  curtainWashing: null,
  curtainWashingQty: FEWEST_CURTAINS,
};

declare module '@/state/slice' {
  interface RootState {
    postTaskSofa?: SofaState;
  }
}

/** What is particular to the cleaning of sofas, mattresses, carpets and curtains. Thailand has its own offer. */
export const postTaskSofa = slice('postTaskSofa', { of: 'booking', saved: true }, first, {
  setSofas: 'sofa',
  setMattressData: 'mattress',
  setCarpetData: 'carpet',
  setCurtainDryData: 'curtainDryClean',
  setCurtainWashingType: 'curtainWashing',
  setCurtainWashingQty: 'curtainWashingQty',
});
const { setSofas, ...actions } = postTaskSofa.actions;
export const { setMattressData, setCarpetData, setCurtainDryData, setCurtainWashingType, setCurtainWashingQty } =
  actions;

type State = Pick<RootState, 'postTask' | 'postTaskSofa'>;

// What is chosen of the offer: the booking may have moved to another city since.

export const offeredIn = ({ postTask: { service, address } }: Pick<State, 'postTask'>): SofaCity | undefined =>
  service?.detailSofa?.city.find(({ name }) => name === address?.city);

/** Some are told apart by their name, others by their type. */
export const keyOf = ({ name, type }: Pick<DetailItem, 'name' | 'type'>) => name ?? type;

/** A stool that is only cleaned together with a sofa. */
export const goesWithSofa = ({ name }: Pick<DetailItem, 'name'>): boolean => name === 'normal';

export function chosenPieces(state: State) {
  const { sofa = [], mattress = [], carpet = [], curtain } = offeredIn(state) ?? {};
  const chosen = postTaskSofa.read(state);
  return {
    sofa: sofa.map(({ name, text, ...offered }) => {
      const sofas = chosen.sofa.find((one) => one.name === name);
      const typeSofa = offeredOnly(sofas?.typeSofa ?? [], keyOf, offered.typeSofa);
      const stool = offeredOnly(sofas?.stool ?? [], keyOf, offered.stool);
      return {
        name,
        text,
        typeSofa,
        stool: typeSofa.length > 0 ? stool : stool.filter((one) => !goesWithSofa(one)),
        others: offeredOnly(sofas?.others ?? [], keyOf, offered.others),
      };
    }),
    mattress: offeredOnly(chosen.mattress, keyOf, mattress),
    carpet: offeredOnly(chosen.carpet, keyOf, carpet),
    curtainDryClean: offeredOnly(chosen.curtainDryClean, keyOf, curtain?.dryclean ?? []),
    curtainWashing: curtain?.washing.find(({ type }) => type === chosen.curtainWashing?.type) ?? null,
    curtainWashingQty: chosen.curtainWashingQty,
  };
}

export const piecesOf = ({ typeSofa, stool, others }: Sofas): Piece[] => [...typeSofa, ...stool, ...others];

/** What is empty is left out, not sent empty. */
const withoutEmpty = <Lists extends object>(lists: Lists): Partial<Lists> =>
  Object.fromEntries(Object.entries(lists).filter(([, list]) => Object.keys(list).length > 0)) as Partial<Lists>;

/** Null while nothing is chosen. */
export function jobOf<Name extends 'detailSofa' | 'detailSofaTH'>(
  name: Name,
  lists: NonNullable<JobDetail[Name]>,
): JobDetail | null {
  const detail = withoutEmpty(lists);
  return Object.keys(detail).length > 0 ? { duration: 1, [name]: detail } : null;
}

/** Null as above, and for too few curtains. */
export function describeSofa(state: State): JobDetail | null {
  const { sofa, mattress, carpet, curtainDryClean, curtainWashing, curtainWashingQty } = chosenPieces(state);
  const isByThePiece = curtainWashing?.type === BY_THE_PIECE;
  if (isByThePiece && curtainWashingQty < FEWEST_CURTAINS) return null;
  const washing = curtainWashing && { ...curtainWashing, ...(isByThePiece && { quantity: curtainWashingQty }) };
  return jobOf('detailSofa', {
    sofa: sofa
      .filter((sofas) => piecesOf(sofas).length > 0)
      .map(({ name, text, ...lists }) => ({ name, text, ...withoutEmpty(lists) })),
    mattress,
    carpet,
    curtain: withoutEmpty({ dryclean: curtainDryClean, washing: washing ? [washing] : [] }),
  });
}

/** What the customer writes about a piece costs nothing. */
export const withoutNotes = ({ detailSofa }: JobDetail): JobDetail => ({
  detailSofa: JSON.parse(JSON.stringify(detailSofa, (key, value) => (key === 'note' ? undefined : value))),
});

// Changes

/** Of the sofas of one cover. */
export const setCleaningData =
  ({ name, ...change }: Pick<Sofas, 'name'> & Partial<Sofas>): AppThunk =>
  (dispatch, getState) => {
    const { sofa } = chosenPieces(getState());
    dispatch(setSofas(sofa.map((sofas) => (sofas.name === name ? { ...sofas, ...change } : sofas))));
  };

/** The customer has left the field: what is too little becomes enough, and is told. */
export const settleCurtains = (): AppThunk => (dispatch, getState) => {
  if (postTaskSofa.read(getState()).curtainWashingQty >= FEWEST_CURTAINS) return;
  dispatch(setCurtainWashingQty(FEWEST_CURTAINS));
  showToast(translate('CURTAIN_SET_QUANTITY_ERROR', { t: FEWEST_CURTAINS }));
};
