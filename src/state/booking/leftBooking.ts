import { currentScreen, go, isOpen, isTab, onScreenChange } from '@/lib/navigation';
import type { BookingStep } from '@/lib/rules/serviceRules';
import { type AnyState, bookingOf, knownSlices, restoreBooking, slice } from '@/state/slice';
import type { AppThunk, RootState } from '@/state/store';
import { DRAFT_BEGUN, setWay, wayOf } from './postTask';
import { loadService, serviceEntry } from './services';

// A booking in the making waits for its customer, also over a restart: when the session has ended by itself, and when a
// guest is asked to sign in, as phones end the app while somebody looks up a code. It has an end: the customer is back,
// leaves its steps, begins another one, or takes too long.
//
// It also waits while another one is begun, until its own way or its own page is opened again, or one of them is booked.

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
  /** Others, by the way on which they were begun. */
  waiting: Readonly<Record<string, Choices>>;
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

/** The oldest one makes room. */
const MOST = 3;

const first: Left = { booking: null, waiting: {} };
const leftBooking = slice(
  'leftBooking',
  {
    of: 'country',
    saved: true,
    fields: { waiting: 'visitor' },
    atRest: ({ waiting }) => ({
      waiting: Object.fromEntries(Object.entries(waiting).map(([way, choices]) => [way, atRest(choices)])),
    }),
  },
  first,
  { setBooking: 'booking', setWaiting: 'waiting' },
  (state, { type }) => (type === DRAFT_BEGUN ? { ...state, booking: null } : state),
);
const { setBooking, setWaiting } = leftBooking.actions;

function choicesOf(root: RootState): Choices {
  const choices = bookingOf(root);
  // Its price may be another one by then.
  return { ...choices, postTask: { ...choices.postTask, isLoadingPrice: false, pricedFor: null } };
}

/** What the last run has left of the booking in the making comes with the code of its service. */
export const completeDraft = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  await loadService(getState().postTask.service?.name).catch(() => undefined);
};

/**
 * Puts the booking that was begun on this way in place of the one that is there, which waits from now on. False where none
 * was begun.
 */
export const takeUp =
  (way: string): AppThunk<boolean> =>
  (dispatch, getState) => {
    const { way: now } = getState().postTask;
    if (way === now) return true;
    const { [way]: own, ...others } = leftBooking.read(getState()).waiting;
    const waiting = Object.entries(now ? { ...others, [now]: choicesOf(getState()) } : others).slice(-MOST);
    dispatch(setWaiting(Object.fromEntries(waiting)));
    if (own) dispatch(restoreBooking(getState(), own));
    return Boolean(own);
  };

/** This one is meant, or booked: nothing waits any more, and the tile of its service leads back to it. */
export const replaceDraft = (): AppThunk => (dispatch, getState) => {
  const { service } = getState().postTask;
  dispatch(setWaiting({}));
  if (service) dispatch(setWay(wayOf(service._id)));
};

/** A page finds the booking with which it was left, whatever was begun on top of it. */
export const followPages = (): AppThunk => (dispatch, getState) => {
  const left = new Map<string | undefined, string | null>();
  let page = currentScreen();
  onScreenChange(() => {
    left.set(page?.key, getState().postTask.way);
    page = currentScreen();
    const way = left.get(page?.key);
    // Tabs show none.
    if (way && page && !isTab(page.name) && way in leftBooking.read(getState()).waiting) dispatch(takeUp(way));
  });
};

/** Whoever books is about to be without an account, or is asked for one. */
export const keepBooking = (): AppThunk => (dispatch, getState) => {
  const { auth, postTask: shown } = getState();
  const page = currentScreen()?.name;
  const isStep = serviceEntry(shown.service?.name)?.way.some((step) => step === page);
  // A job of before is only looked at.
  if (auth.userToken && shown.service && !isStep) dispatch(takeUp(wayOf(shown.service._id)));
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
