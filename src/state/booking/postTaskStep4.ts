import type { BookingResult } from '@/lib/records/booking.ts';
import type { ApiError } from '@/lib/records/foundation.ts';
import { slice } from '@/state/slice';

export interface PostTaskStep4State {
  /** From the tap until the outcome is handled. */
  isLoading: boolean;
  data: BookingResult | { error: ApiError | null } | null;
}

const first: PostTaskStep4State = { isLoading: false, data: null };

export const POST_TASK_STEP_4_BOOK_TASK = 'POST_TASK_STEP_4/BOOK_TASK';

const hasBooked = ({ data }: PostTaskStep4State): boolean => Boolean(data && 'bookingId' in data && data.bookingId);

declare module '@/state/slice' {
  interface RootState {
    postTaskStep4?: PostTaskStep4State;
  }
}

/** The booking call of the confirm step. What it has booked is not booked again after a restart, either. */
export const postTaskStep4 = slice(
  'postTaskStep4',
  { of: 'booking', saved: true, atRest: () => ({ isLoading: false }) },
  first,
  {
    setBookingLoading: ['isLoading', true],
  },
  (state, { type, payload }) => {
    if (type !== POST_TASK_STEP_4_BOOK_TASK) return state;
    return { isLoading: false, data: payload as PostTaskStep4State['data'] };
  },
);

export const { setBookingLoading } = postTaskStep4.actions;
export const setBookingResult = (data: PostTaskStep4State['data']) => ({
  type: POST_TASK_STEP_4_BOOK_TASK,
  payload: data,
});

export const PostTaskStep4Selector = {
  hasBooked: postTaskStep4.select(hasBooked),
  /** No second booking: one is being made, or was made from these very choices. */
  isLocked: postTaskStep4.select((state) => state.isLoading || hasBooked(state)),
};
