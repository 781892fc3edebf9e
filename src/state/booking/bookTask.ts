import { book, checkTaskSameTime } from '@/api/booking';
import { isOutcomeUnknown } from '@/lib/backend/http';
import { API_ERROR_CODE } from '@/lib/constants/api.ts';
import type { ServiceName } from '@/lib/constants/services.ts';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { ModalHelpers } from '@/lib/dialogs/holders';
import type { BookingResult } from '@/lib/records/booking.ts';
import { TrackFirebaseAnalytics } from '@/lib/reports/firebase';
import { sendToSlackBookingError } from '@/lib/reports/reports';
import { trackingCleverTapTaskPostSuccess } from '@/lib/reports/trackers';
import { getServiceTextToTracking, getStatusUser } from '@/lib/rules/people';
import { showLoading } from '@/state/app/app';
import { handlePrepayment } from '@/state/payments/prepayment';
import { getFinancialAccount } from '@/state/payments/wallet';
import type { AppThunk } from '@/state/store';
import { setPostTaskRelatedTask } from './booking';
import { showBookingError } from './bookingErrors';
import { setIsBookedTask } from './dataTracking';
import { endDraft, keepNote } from './draft';
import { type BookingOrder, buildBookingRequest } from './jobRequest';
import { setDrafts } from './otherDrafts';
import { PostTaskStep4Selector, setBookingLoading, setBookingResult } from './postTaskStep4';
import { currentPrice, refusePromotion } from './price';
import { serviceRow } from './services';

// The booking itself. Nothing is booked twice, whatever the network does:
//
//   free ─tap→ checking ─free at that time→ sending ─booked→ booked ─the choices are emptied→ free
//                 └─a task at that time→ asking ─OK→ ┘ ├─refused, or it did not arrive→ free
//                                                      └─nobody knows→ asking ─tap→ sending, which looks first

export interface BookingHandlers {
  /** Booked, and nothing is to be paid now. */
  onSuccess: (bookingId: string) => void;
  /** A job of before, once more. */
  isRebooking?: boolean;
}

/** Locks the button and covers the screen. */
const setWorking =
  (isWorking: boolean): AppThunk =>
  (dispatch) => {
    dispatch(setBookingLoading(isWorking));
    dispatch(showLoading(isWorking, 'booking'));
  };

// --- Booked -----------------------------------------------------------------------------------------------------

const track =
  ({ task, service }: BookingOrder, rebooking?: boolean): AppThunk =>
  (_dispatch, getState) => {
    const { app, postTask } = getState();
    const taskDone = app.user?.taskDone;
    trackingCleverTapTaskPostSuccess(
      { lifetimeCount: taskDone, statusUser: getStatusUser(taskDone) },
      { ...task, rebooking, finalCost: postTask.price?.finalCost, forceTasker: { _id: task.forceTasker?.taskerId } },
      getServiceTextToTracking(service.name),
      app.configSpecialPreBooking?.name,
    );
    TrackFirebaseAnalytics.taskPostSuccess(service._id, taskDone);
  };

/** What follows from another booking is no longer suggested once it is booked. */
const noteInChain =
  (name: string): AppThunk =>
  (dispatch, getState) => {
    const { relatedTask } = getState().postTask;
    if (!relatedTask?.relatedTaskId) return;
    const posted = { name: name as ServiceName, relatedTaskOptions: { type: relatedTask.type } };
    dispatch(
      setPostTaskRelatedTask({ ...relatedTask, servicesPosted: [...(relatedTask.servicesPosted ?? []), posted] }),
    );
  };

const goOn =
  (result: BookingResult, order: BookingOrder, { onSuccess, isRebooking }: BookingHandlers): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setBookingResult(result));
    dispatch(setDrafts({}));
    const { onBooked } = serviceRow(order.service.name)?.order ?? {};
    if (onBooked) dispatch(onBooked());
    // A repeated task brings its own note, so the kept one is still for next time.
    if (!isRebooking) dispatch(keepNote(order.service._id));
    dispatch(showLoading(false, 'booking'));
    dispatch(setIsBookedTask(true));
    dispatch(noteInChain(order.service.name));
    dispatch(track(order, isRebooking));
    if (result.isPrepayment && !result.isPaid) {
      await dispatch(handlePrepayment(result.bookingId, () => dispatch(endDraft())));
      return;
    }
    void dispatch(getFinancialAccount());
    onSuccess(result.bookingId);
  };

// --- Sending ----------------------------------------------------------------------------------------------------

const send =
  (order: BookingOrder, handlers: BookingHandlers): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const row = serviceRow(order.service.name);
    const { path = '' } = row?.order?.booking ?? {};
    const result = await book(typeof path === 'string' ? path : path(order.task), order.task);
    if (result.isSuccess) {
      await dispatch(goOn(result.data, order, handlers));
      return;
    }
    const error = result.error ?? null;
    dispatch(setBookingResult({ error }));
    dispatch(setWorking(false));
    if (error?.kind === 'told') return;
    if (error?.code === API_ERROR_CODE.NOT_ARRIVED) return tell('BOOKING_DID_NOT_ARRIVE');
    if (isOutcomeUnknown(error)) {
      // Until it is known, nothing but looking again helps.
      if (!(await ask('BOOKING_OUTCOME_UNKNOWN', { again: 'STATE.TRY_AGAIN' }, { isLocked: true }))) return;
      dispatch(setWorking(true));
      return dispatch(send(order, handlers));
    }
    if (error?.code !== 'OUTSTANDING_PAYMENT_STATUS_NEW') {
      sendToSlackBookingError({ serviceName: row?.step4?.reportLabel ?? order.service.name, error: result });
    }
    if (error && String(error.code).startsWith('PROMOTION_')) return dispatch(refusePromotion(error));
    const { timezone, taskPlace } = order.task;
    await showBookingError(error, timezone ?? DateTimeHelpers.getTimezoneByCity(taskPlace.city), {
      prefersServerText: row?.order?.prefersServerText,
    });
  };

/** Also where nobody can say whether there is another booking: the customer decides. */
const askAboutSameTime =
  (order: BookingOrder, handlers: BookingHandlers, isKnown: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(setWorking(false));
    const answer = isKnown
      ? await ask('TASK_SAME_TIME_MESSAGE', { back: 'BTN_BACK', book: 'ANSWER.BOOK_TOO' }, { isLocked: true })
      : await ask('TASK_SAME_TIME_UNKNOWN', { back: 'BTN_BACK', book: 'BUTTON_BOOKING' }, { isLocked: true });
    if (answer !== 'book' || PostTaskStep4Selector.isLocked(getState())) return;
    dispatch(setWorking(true));
    await dispatch(send(order, handlers));
  };

/** Books what the customer has chosen. Further taps do nothing until the outcome is handled. */
export const bookTask =
  (handlers: BookingHandlers): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    if (PostTaskStep4Selector.isLocked(state)) return;
    if (!state.app.user) {
      ModalHelpers.showLogin();
      return;
    }
    // Nobody books what has no price.
    const order = currentPrice(state) && buildBookingRequest(state);
    if (!order) return;

    dispatch(setWorking(true));
    const clash = await checkTaskSameTime(order.service._id, order.task.date);
    // Said once, for all calls: the booking waits for the customer.
    if (clash.error?.kind === 'signedOut') dispatch(setWorking(false));
    else if (clash.isSuccess && !clash.data) await dispatch(send(order, handlers));
    else await dispatch(askAboutSameTime(order, handlers, clash.isSuccess));
  };
