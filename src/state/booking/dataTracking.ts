/*
 * Remembers how far a customer gets with a booking and with buying a combo voucher, and reports it
 * as abandoned when they leave unfinished. Two flags, isBookedTask and isByComboVoucher, each hold
 * back one such report and are cleared by the thunk that finds them set. They must therefore be
 * set before the matching thunk runs.
 */
import type { BookingStepAction } from '@/lib/constants/account.ts';
import { TRACKING_STEP, type TrackingStep } from '@/lib/constants/services.ts';
import { trackingCleverTapByComboVoucherAbandoned, trackingCleverTapTaskAbandoned } from '@/lib/reports/trackers';
import { getStatusUser } from '@/lib/rules/people';
import { slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

/**
 * Only the step is required, as the details of the combo are merged in later.
 */
interface ComboVoucherStep {
  step: TrackingStep;
  comboName?: string;
  comboId?: string;
  comboCost?: number;
  comboPrice?: number;
}

export interface DataTrackingState {
  /** The furthest step of the booking. */
  postTaskStep: TrackingStep;
  /**
   * Good for one departure: trackingPostTask clears it and sends nothing.
   */
  isBookedTask: boolean;
  comboVoucher: ComboVoucherStep;
  isByComboVoucher: boolean;
}

const first: DataTrackingState = {
  postTaskStep: TRACKING_STEP.STEP_2,
  isBookedTask: false,
  comboVoucher: { step: TRACKING_STEP.STEP_2 },
  isByComboVoucher: false,
};

declare module '@/state/slice' {
  interface RootState {
    /**
     * Optional, which is why the thunks go through dataTracking.read and not through this
     * property.
     */
    dataTracking?: DataTrackingState;
  }
}

/** How far the customer gets with a booking, and with the purchase of vouchers. */
export const dataTracking = slice(
  'dataTracking',
  { of: 'phone', saved: false },
  first,
  {
    setStepPostTask: 'postTaskStep',
    setIsBookedTask: 'isBookedTask',
    setIsByComboVoucher: 'isByComboVoucher',
  },
  (state, { type, payload }) => {
    // These strings must match those in the action creators below; a type that matches none leaves
    // the state as it is.
    switch (type) {
      case 'SET_STEP_BY_COMBO_VOUCHER':
        return { ...state, comboVoucher: { ...state.comboVoucher, step: payload as TrackingStep } };
      case 'SET_COMBO_VOUCHER':
        // A partial voucher changes only the fields it carries, so the step survives when just a
        // name and a price arrive.
        return { ...state, comboVoucher: { ...state.comboVoucher, ...(payload as Partial<ComboVoucherStep>) } };
      case 'RESET_BY_COMBO_VOUCHER':
        // The progress of the booking itself is left alone.
        return { ...state, comboVoucher: first.comboVoucher, isByComboVoucher: false };
      default:
        return state;
    }
  },
);

export const { setStepPostTask, setIsBookedTask, setIsByComboVoucher } = dataTracking.actions;
export const setStepByComboVoucher = (step: TrackingStep) => ({ type: 'SET_STEP_BY_COMBO_VOUCHER', payload: step });
export const setComboVoucher = (voucher: Partial<ComboVoucherStep>) => ({
  type: 'SET_COMBO_VOUCHER',
  payload: voucher,
});
export const resetByComboVoucher = () => ({ type: 'RESET_BY_COMBO_VOUCHER' });

/** The customer leaves the booking: without having booked, it was given up. */
export const trackingPostTask =
  (serviceName: string, action: BookingStepAction): AppThunk =>
  (dispatch, getState) => {
    const { app, postTask } = getState();
    // Taken before the step is reset on the next line; the report needs the furthest step, not
    // STEP_2.
    const tracked = dataTracking.read(getState());
    dispatch(setStepPostTask(TRACKING_STEP.STEP_2));
    if (tracked.isBookedTask) {
      dispatch(setIsBookedTask(false));
      return;
    }
    const { service, address, price, promotion, duration, date } = postTask;
    trackingCleverTapTaskAbandoned({
      action,
      step: tracked.postTaskStep,
      statusUser: getStatusUser(app.user?.taskDone),
      serviceId: service?._id,
      serviceName,
      price: price?.finalCost,
      duration,
      address: address?.address,
      district: address?.district,
      city: address?.city,
      country: address?.country,
      date,
      promotionCode: promotion?.code,
      isTetBooking: service?.isTet,
      isLoggedIn: String(Boolean(app.user)),
    });
  };

/**
 * Neither branch empties comboVoucher; that is left to resetByComboVoucher.
 */
export const trackingByComboVoucherAbandoned = (): AppThunk => (dispatch, getState) => {
  const { app } = getState();
  const tracked = dataTracking.read(getState());
  if (tracked.isByComboVoucher) dispatch(setIsByComboVoucher(false));
  else
    trackingCleverTapByComboVoucherAbandoned({
      statusUser: getStatusUser(app.user?.taskDone),
      ...tracked.comboVoucher,
    });
};
