import type { BookingResult } from '@/lib/records/booking.ts';
import type { ApiError } from '@/lib/records/foundation.ts';
import { tableSlice } from '@/state/tableSlice';
import type { BookingOrder } from './jobRequest';
import { beginsAnew } from './postTask';

/** A booking that was sent. */
export interface Attempt extends BookingOrder {
  /** Tasks made before this moment are others; 0 where the customer had none at that time. */
  since: number;
}

export interface PostTaskStep4State {
  /** From the tap until the outcome is handled. */
  isLoading: boolean;
  data: BookingResult | { error: ApiError | null } | null;
  /** Sent, and its outcome not known. While there is one, a tap looks for it and books nothing. */
  underWay: Attempt | null;
}

const first: PostTaskStep4State = { isLoading: false, data: null, underWay: null };

export const POST_TASK_STEP_4_BOOK_TASK = 'POST_TASK_STEP_4/BOOK_TASK';
export const POST_TASK_STEP_4_RESET_STATE = 'POST_TASK_STEP_4/RESET_STATE';

const hasBooked = ({ data }: PostTaskStep4State): boolean => Boolean(data && 'bookingId' in data && data.bookingId);

/** The booking call of the confirm step. */
export const postTaskStep4 = tableSlice(
  first,
  {
    setBookingLoading: ['isLoading', 'POST_TASK_STEP_4/SET_LOADING', true],
    setUnderWay: ['underWay', 'POST_TASK_STEP_4/SET_UNDER_WAY'],
  },
  (state, { type, payload }) => {
    if (type === POST_TASK_STEP_4_BOOK_TASK) {
      return { isLoading: false, underWay: null, data: payload as PostTaskStep4State['data'] };
    }
    if (type === POST_TASK_STEP_4_RESET_STATE || (beginsAnew(type) && hasBooked(state))) return first;
    return state;
  },
);

export const { setBookingLoading, setUnderWay } = postTaskStep4.actions;
export const setBookingResult = (data: PostTaskStep4State['data']) => ({
  type: POST_TASK_STEP_4_BOOK_TASK,
  payload: data,
});

interface State {
  postTaskStep4: PostTaskStep4State;
}

export const PostTaskStep4Selector = {
  data: ({ postTaskStep4: { data } }: State) => data,
  isLoading: ({ postTaskStep4: { isLoading } }: State) => isLoading,
  hasBooked: ({ postTaskStep4: state }: State): boolean => hasBooked(state),
  /** No second booking: one is being made, or was made from these very choices. */
  isLocked: ({ postTaskStep4: state }: State): boolean => state.isLoading || hasBooked(state),
};
