import { go, isOpen } from '@/lib/navigation';
import type { BookingStep } from '@/lib/rules/serviceRules';
import { type AnyState, STATE_RESTORED } from '@/state/slice';
import type { AppThunk } from '@/state/store';
import { slicesOfBooking } from './leftBooking';
import { loadService, serviceEntry } from './services';

/** A booking in the making whose steps lie open. */
export interface OpenBooking {
  serviceName: string;
  steps: readonly BookingStep[];
  slices: Readonly<Record<string, AnyState>>;
}

/** Null where the customer is not booking. */
export const openBooking = (): AppThunk<OpenBooking | null> => (_dispatch, getState) => {
  const { name: serviceName = '' } = getState().postTask.service ?? {};
  const steps = serviceEntry(serviceName)?.way.filter(isOpen) ?? [];
  return steps.length > 0 ? { serviceName, steps, slices: slicesOfBooking(getState()) } : null;
};

/** The app has begun anew meanwhile: all is as it was, and the same step shows. */
export const reopenBooking =
  ({ serviceName, steps, slices }: OpenBooking): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await loadService(serviceName);
    dispatch({ type: STATE_RESTORED, payload: slices });
    for (const step of steps) go(step);
  };
