import { go, isOpen, onScreenChange } from '@/lib/navigation';
import type { BookingStep } from '@/lib/rules/serviceRules';
import { type AnyState, bookingOf, knownSlices, restoreBooking, slice } from '@/state/slice';
import type { AppThunk, RootState } from '@/state/store';
import { DRAFT_BEGUN } from './postTask';
import { loadService, serviceEntry } from './services';

// A booking in the making waits for its customer, also over a restart: when the session has ended by itself, and when a
// guest is asked to sign in, as phones end the app while somebody looks up a code. It has an end: the customer is back,
// leaves its steps, begins another one, or takes too long.
//
// It also waits while another one is only looked at: a job of before, a plan that is there, what a tasker proposes.

/** All that had been chosen, by slice. */
type Choices = Readonly<Record<string, AnyState>>;

interface LeftBooking {
  serviceName: string;
  /** Those that lay open. */
  steps: readonly BookingStep[];
  slices: Choices;
  /** A guest's has none: it is for whoever signs in. */
  customer?: string;
  since: number;
}

interface Left {
  booking: LeftBooking | null;
  /** Behind the one that is looked at. */
  aside: Choices | null;
}

declare module '@/state/slice' {
  interface RootState {
    leftBooking?: Left;
  }
}

const WAITS_FOR = 3 * 3_600_000;

/** What a restart leaves of it, as of any booking in the making. */
const atRest = (choices: Choices): Choices =>
  Object.fromEntries(
    Object.entries(choices).flatMap(([key, state]) => {
      const known = knownSlices.get(key);
      return known?.saved === false ? [] : [[key, { ...state, ...known?.atRest?.(state) }]];
    }),
  );

const first: Left = { booking: null, aside: null };
const leftBooking = slice(
  'leftBooking',
  {
    of: 'country',
    saved: true,
    fields: { aside: 'visitor' },
    atRest: ({ aside }) => ({ aside: aside && atRest(aside) }),
  },
  first,
  { setBooking: 'booking', setAside: 'aside' },
  (state, { type }) => (type === DRAFT_BEGUN ? { ...state, booking: null } : state),
);
const { setBooking, setAside } = leftBooking.actions;

function choicesOf(root: RootState): Choices {
  const choices = bookingOf(root);
  // Its price may be another one by then.
  return { ...choices, postTask: { ...choices.postTask, isLoadingPrice: false, pricedFor: null } };
}

/** What the last run has left of the booking in the making comes with the code of its service. */
export const completeDraft = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  await loadService(getState().postTask.service?.name).catch(() => undefined);
};

/** What is opened now is only looked at. */
export const setDraftAside = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(completeDraft());
  if (!leftBooking.read(getState()).aside) dispatch(setAside(choicesOf(getState())));
};

/** What was looked at is what the customer books: nothing waits behind it any more. */
export const replaceDraft = (): AppThunk => (dispatch) => void dispatch(setAside(null));

/** The customer has only looked: the booking in the making is as it was. */
export const putDraftBack = (): AppThunk => (dispatch, getState) => {
  const { aside } = leftBooking.read(getState());
  if (!aside) return;
  dispatch(replaceDraft());
  dispatch(restoreBooking(getState(), aside));
};

/** Whoever books is about to be without an account, or is asked for one. */
export const keepBooking = (): AppThunk => (dispatch, getState) => {
  const { auth } = getState();
  if (auth.userToken) dispatch(putDraftBack());
  const { postTask } = getState();
  const { name: serviceName = '' } = postTask.service ?? {};
  const steps = serviceEntry(serviceName)?.way.filter(isOpen) ?? [];
  const customer = auth.userToken?.userId;
  // What a guest has left already is meant no more.
  if (!postTask.service || (!customer && steps.length === 0)) return;
  dispatch(setBooking({ serviceName, steps, slices: choicesOf(getState()), customer, since: Date.now() }));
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
  dispatch(restoreBooking(getState(), slices));
  for (const step of steps) go(step);
};
