import { offeredOnly } from '@/components/services/counted';
import { type DateInput, DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { tell } from '@/lib/dialogs/dialogs';
import type { DetailLaundry } from '@/lib/records/details.ts';
import type { LaundryBlock, LaundryCity, LaundryItem, Service } from '@/lib/records/services.ts';
import { removeKeysInObject } from '@/lib/tools/objects';
import { PostTaskSelector } from '@/state/booking/booking';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

/** Clothes of one kind. */
export type LaundryPiece = LaundryItem & { quantity: number };

interface LaundryState extends Record<LaundryBlock['type'], readonly LaundryPiece[]> {
  /** What is not on the list, in the customer's words. */
  otherText: string;
  /** Null as long as it follows the pickup. */
  returnDate: string | null;
  /** The pickup for which the customer chose `returnDate`. */
  returnPickup: string | null;
}

const first: LaundryState = {
  washing: [],
  dryClean: [],
  other: [],
  otherText: '',
  returnDate: null,
  returnPickup: null,
};

declare module '@/state/slice' {
  interface RootState {
    postTaskLaundry?: LaundryState;
  }
}

/** What is particular to laundry. */
export const postTaskLaundry = slice('postTaskLaundry', { of: 'booking', saved: true }, first, {
  washing: 'washing',
  dryClean: 'dryClean',
  other: 'other',
  setOtherText: 'otherText',
  setReturnDate: 'returnDate',
  setReturnPickup: 'returnPickup',
});
const { setOtherText, setReturnDate, setReturnPickup, ...setPieces } = postTaskLaundry.actions;

export { setOtherText, setPieces };

type State = Pick<RootState, 'postTask' | 'postTaskLaundry'>;

// What is washed

export const offeredIn = ({ postTask: { service, address } }: Pick<State, 'postTask'>): LaundryCity | undefined =>
  service?.detailLaundry?.city.find(({ name }) => name === address?.city);

/** What the app does not know is left out. */
export const blocksIn = (state: Pick<State, 'postTask'>): readonly LaundryBlock[] =>
  offeredIn(state)?.detail.filter(({ type }) => type in setPieces) ?? [];

export const byType = ({ type }: { type: string }): string => type;

/** What is chosen of a block, at the price that the city asks for it. */
export const chosenOf = (laundry: LaundryState, { type, dataV2, data }: LaundryBlock): LaundryPiece[] =>
  offeredOnly(laundry[type], byType, [...dataV2, ...data.flatMap((kind) => kind.data)], ({ quantity }, item) => ({
    ...item,
    quantity,
  }));

/** Nothing as long as only words are there: they have no price. */
function detailOf(state: State): DetailLaundry | null {
  const laundry = postTaskLaundry.read(state);
  const blocks = blocksIn(state);
  const detail: DetailLaundry = {};
  for (const block of blocks) {
    const { type, text } = block;
    const pieces = chosenOf(laundry, block);
    if (pieces.length === 0) continue;
    if (type === 'dryClean') detail.dryClean = { type, text, data: pieces };
    else detail[type === 'other' ? 'others' : type] = { type, text, dataV2: pieces };
  }
  if (Object.keys(detail).length === 0) return null;
  const words = laundry.otherText.trim();
  const other = blocks.find(({ type }) => type === 'other');
  if (words && other) detail.others = { type: other.type, text: other.text, ...detail.others, data: { text: words } };
  return detail;
}

/** The customer has only written what is not on the list. */
export const hasOnlyWords = (state: State): boolean =>
  postTaskLaundry.read(state).otherText.trim() !== '' && !detailOf(state);

export const describeLaundry = (state: State): JobDetail | null => {
  const detailLaundry = detailOf(state);
  const [collectionDate, date] = [state.postTask.date, returnOf(state)];
  return detailLaundry && collectionDate && date ? { date, collectionDate, detailLaundry } : null;
};

/** What the customer wrote costs nothing. */
export const withoutWords = ({ detailLaundry: { others, ...detail } = {} }: JobDetail): JobDetail => ({
  detailLaundry: { ...detail, ...(others?.dataV2 && { others: removeKeysInObject(others, ['data']) }) },
});

// When it comes back. The start of the booking is the pickup.

/** Hours that washing takes, where the city does not say. */
const SHORTEST = 4;
const A_DAY = 24;

const hoursBetween = (from: DateInput, to: DateInput): number =>
  DateTimeHelpers.diffDate({ firstDate: to, secondDate: from }) / 3_600_000;

const afterPickup = (state: State, hours: number): string => {
  const timezone = PostTaskSelector.timezone(state);
  const date = DateTimeHelpers.toDateTz({ date: state.postTask.date, timezone }).add(hours, 'hour');
  return DateTimeHelpers.formatToString({ date, timezone });
};

export const shortestIn = (service: Service | null | undefined, city: string | undefined): number =>
  service?.detailLaundry?.city.find(({ name }) => name === city)?.emergencyFeePercent[0]?.from ?? SHORTEST;

const shortestOf = ({ postTask: { service, address } }: State): number => shortestIn(service, address?.city);

/**
 * A day after the pickup, unless the customer has chosen another time. A return within a day costs more, so it only counts
 * for the pickup for which it was chosen.
 */
export function returnOf(state: State): string | null {
  const { date } = state.postTask;
  const { returnDate, returnPickup } = postTaskLaundry.read(state);
  if (!date) return null;
  const isSamePickup = returnPickup !== null && hoursBetween(date, returnPickup) === 0;
  const shortest = isSamePickup ? shortestOf(state) : A_DAY;
  return returnDate && hoursBetween(date, returnDate) >= shortest ? returnDate : afterPickup(state, A_DAY);
}

/** At the wanted time, or as soon after it as the work is done. */
export const changeReturn =
  (date: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const shortest = shortestOf(state);
    const isTooSoon = hoursBetween(state.postTask.date, date) < shortest;
    dispatch(setReturnDate(isTooSoon ? afterPickup(state, shortest) : date));
    dispatch(setReturnPickup(state.postTask.date));
  };

/** The same for a time, which the customer chose by itself: before the pickup it is a mistake. */
export const changeReturnTime =
  (date: string): AppThunk =>
  (dispatch, getState) => {
    if (hoursBetween(getState().postTask.date, date) < 0) void tell('STEP3_LAUDRY_ERROR_TIME');
    else dispatch(changeReturn(date));
  };

/** Both dates keep their hour where the clocks differ. */
export const moveReturn =
  (move: (date: string) => string): AppThunk =>
  (dispatch, getState) => {
    const { returnDate, returnPickup } = postTaskLaundry.read(getState());
    if (returnDate) dispatch(setReturnDate(move(returnDate)));
    if (returnPickup) dispatch(setReturnPickup(move(returnPickup)));
  };
