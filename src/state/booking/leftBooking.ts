import { type AnyState, knownSlices, STATE_RESTORED, slice } from '@/state/slice';
import type { AppThunk, RootState } from '@/state/store';

interface LeftBooking {
  /** Its slices as they were; none where nothing waits. */
  slices: Readonly<Record<string, AnyState>> | null;
}

declare module '@/state/slice' {
  interface RootState {
    leftBooking?: LeftBooking;
  }
}

const first: LeftBooking = { slices: null };

/** Of a booking in the making a restart keeps what all services have in common. */
const common = ({ postTask }: NonNullable<LeftBooking['slices']>) =>
  postTask && { postTask: { ...postTask, ...knownSlices.get('postTask')?.atRest?.(postTask) } };

/** The booking that was under way when the session ended by itself. It waits for the same customer; nobody else sees it. */
const leftBooking = slice(
  'leftBooking',
  { of: 'customer', saved: true, atRest: ({ slices }) => ({ slices: (slices && common(slices)) ?? null }) },
  first,
  { setSlices: 'slices' },
);
const { setSlices } = leftBooking.actions;

/** All that has been chosen. */
export function slicesOfBooking(root: RootState): Readonly<Record<string, AnyState>> {
  const state = root as unknown as Record<string, AnyState>;
  const own = [...knownSlices].filter(([, { of }]) => of === 'booking');
  return Object.fromEntries(own.map(([key]) => [key, state[key] ?? {}]));
}

export const keepBooking = (): AppThunk => (dispatch, getState) =>
  void dispatch(setSlices(slicesOfBooking(getState())));

/** The customer is back. */
export const goOnBooking = (): AppThunk => (dispatch, getState) => {
  const { slices } = leftBooking.read(getState());
  if (!slices) return;
  // What has been begun since is meant now.
  if (!getState().postTask.service) dispatch({ type: STATE_RESTORED, payload: slices });
  dispatch(setSlices(null));
};
