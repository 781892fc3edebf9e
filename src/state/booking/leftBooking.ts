import { go, isOpen, onScreenChange } from '@/lib/navigation';
import type { BookingStep } from '@/lib/rules/serviceRules';
import { type AnyState, knownSlices, STATE_RESTORED, slice } from '@/state/slice';
import type { AppThunk, RootState } from '@/state/store';
import { DRAFT_BEGUN } from './postTask';
import { loadService, serviceEntry } from './services';

// A booking in the making waits for its customer, also over a restart: when the session has ended by itself, and when a
// guest is asked to sign in, as phones end the app while somebody looks up a code. It has an end: the customer is back,
// leaves its steps, begins another one, or takes too long.

interface LeftBooking {
  serviceName: string;
  /** Those that lay open. */
  steps: readonly BookingStep[];
  /** All that had been chosen. */
  slices: Readonly<Record<string, AnyState>>;
  /** A guest's has none: it is for whoever signs in. */
  customer?: string;
  since: number;
}

declare module '@/state/slice' {
  interface RootState {
    leftBooking?: { booking: LeftBooking | null };
  }
}

const WAITS_FOR = 3 * 3_600_000;

const first: { booking: LeftBooking | null } = { booking: null };
const leftBooking = slice(
  'leftBooking',
  { of: 'country', saved: true },
  first,
  { setBooking: 'booking' },
  (state, { type }) => (type === DRAFT_BEGUN ? first : state),
);
const { setBooking } = leftBooking.actions;

function slicesOfBooking(root: RootState): LeftBooking['slices'] {
  const state = root as unknown as Record<string, AnyState>;
  const own = [...knownSlices].filter(([, { of }]) => of === 'booking');
  // Its price may be another one by then.
  const postTask = { ...state.postTask, isLoadingPrice: false, pricedFor: null };
  return { ...Object.fromEntries(own.map(([key]) => [key, state[key] ?? {}])), postTask };
}

/** Whoever books is about to be without an account, or is asked for one. */
export const keepBooking = (): AppThunk => (dispatch, getState) => {
  const { postTask, auth } = getState();
  const { name: serviceName = '' } = postTask.service ?? {};
  const steps = serviceEntry(serviceName)?.way.filter(isOpen) ?? [];
  const customer = auth.userToken?.userId;
  // What a guest has left already is meant no more.
  if (!postTask.service || (!customer && steps.length === 0)) return;
  dispatch(setBooking({ serviceName, steps, slices: slicesOfBooking(getState()), customer, since: Date.now() }));
  if (customer) return;
  const stop = onScreenChange(() => {
    if (steps.some(isOpen)) return;
    stop();
    dispatch(setBooking(null));
  });
};

/** The customer is back. What lies open goes on by itself, all else is opened as it was. */
export const goOnBooking = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { booking } = leftBooking.read(getState());
  if (!booking) return;
  dispatch(setBooking(null));
  const { serviceName, steps, slices, customer, since } = booking;
  const isTheirs = !customer || customer === getState().auth.userToken?.userId;
  if (!isTheirs || Date.now() - since > WAITS_FOR || steps.some(isOpen)) return;
  await loadService(serviceName);
  dispatch({ type: STATE_RESTORED, payload: slices });
  for (const step of steps) go(step);
};
