import { go, isOpen, onScreenChange } from '@/lib/navigation';
import type { BookingStep } from '@/lib/rules/serviceRules';
import { restoreBooking, slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';
import { type DraftSlices, type Drafts, getCurrentDraft, getOtherDrafts, setDrafts } from './otherDrafts';
import { DRAFT_BEGUN } from './postTask';
import { loadService, serviceEntry } from './services';

// A booking that a sign-in has interrupted: the session has ended, or a guest needs an account. It survives a restart,
// because phones close the app while somebody looks up a code. After the sign-in the same steps open again.

interface LeftBooking {
  serviceName: string;
  /** The steps that were open. */
  steps: readonly BookingStep[];
  slices: DraftSlices;
  otherDrafts?: Drafts;
  /** Absent if a guest was booking: then anybody who signs in continues. */
  customer?: string;
  /** In milliseconds. */
  since: number;
}

declare module '@/state/slice' {
  interface RootState {
    leftBooking?: { booking: LeftBooking | null };
  }
}

const MAX_AGE_MS = 3 * 3_600_000;

const leftBooking = slice(
  'leftBooking',
  { of: 'country', saved: true },
  { booking: null },
  { setBooking: 'booking' },
  (state, { type }) => (type === DRAFT_BEGUN ? { ...state, booking: null } : state),
);
const { setBooking } = leftBooking.actions;

/** Called before the session ends, and before a guest is asked to sign in. */
export const keepBooking = (): AppThunk => (dispatch, getState) => {
  const { auth, postTask } = getState();
  const { name: serviceName = '' } = postTask.service ?? {};
  const steps = serviceEntry(serviceName)?.way.filter(isOpen) ?? [];
  const customer = auth.userToken?.userId;
  if (!postTask.service || (!customer && steps.length === 0)) return;
  const slices = getCurrentDraft(getState());
  const otherDrafts = getOtherDrafts(getState());
  dispatch(setBooking({ serviceName, steps, slices, otherDrafts, customer, since: Date.now() }));
  if (customer) return;
  // A guest who closes the steps gives the booking up.
  const stop = onScreenChange(() => {
    if (steps.some(isOpen)) return;
    stop();
    dispatch(setBooking(null));
  });
};

/** Whether a booking waits for its customer to sign in. */
export const isBookingKept = leftBooking.select(({ booking }) => booking !== null);

/** Opens the interrupted steps again, unless they are still open. */
export const resumeBooking = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { booking } = leftBooking.read(getState());
  if (!booking) return;
  dispatch(setBooking(null));
  const { serviceName, steps, slices, otherDrafts = {}, customer, since } = booking;
  const isTheirs = !customer || customer === getState().auth.userToken?.userId;
  if (!isTheirs || Date.now() - since > MAX_AGE_MS || steps.some(isOpen)) return;
  await loadService(serviceName);
  dispatch(restoreBooking(getState(), slices));
  dispatch(setDrafts(otherDrafts));
  for (const step of steps) go(step);
};
