import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { eventTime } from '@/lib/dates/eventTime';
import { tell } from '@/lib/dialogs/dialogs';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { go, goHome } from '@/lib/navigation';
import { PostTaskSelector, setPaymentMethod } from '@/state/booking/booking';
import { bookTask } from '@/state/booking/bookTask';
import type { RelatedTask } from '@/state/booking/postTask';
import { useFollowedPrice } from '@/state/booking/price';
import { reportClick } from '@/state/booking/serviceClicks';
import { serviceRow } from '@/state/booking/services';
import type { RootState } from '@/state/slice';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { writeCost } from '../PriceBar';
import { askBeforeBooking } from './askBeforeBooking';
import { tellBooked } from './tellBooked';

const paymentOf = ({ postTask: { paymentMethod, promotion } }: RootState) => ({
  method: paymentMethod.value,
  promotion: promotion?.code,
});

/** Tells how the customer leaves the last step, with what stands there. */
export const reportConfirm =
  (action: 'Next' | 'Back'): AppThunk =>
  (dispatch, getState) => {
    const { service, address, forceTasker } = getState().postTask;
    const info = serviceRow(service?.name)?.step4?.told?.(getState()) ?? {
      phoneNumber: address?.phoneNumber,
      contactName: address?.contact,
      paymentMethod: paymentOf(getState()),
    };
    const tasker = { featureName: forceTasker._id ? 'BookWithFavTasker' : '', taskerID: forceTasker._id };
    dispatch(reportClick('ConfirmPayment', action, info, tasker));
  };

/** Tells what is done once more, as it was before or at another time. */
const reportAgain = (): AppThunk => (dispatch, getState) => {
  const { date, duration } = getState().postTask;
  const workingTime = eventTime(date, PostTaskSelector.timezone(getState()));
  dispatch(reportClick('QuickPostTask', 'Next', { workingTime, duration, paymentMethod: paymentOf(getState()) }));
};

/** What follows from this booking, or goes on from the one that it follows itself. */
function chainOf(state: RootState): RelatedTask | null {
  const { relatedTask, service } = state.postTask;
  const chain = serviceRow(service?.name)?.order?.chain?.(state);
  return relatedTask?.relatedTaskId || !chain || !service ? relatedTask : { ...chain, service };
}

const book =
  (isRebooking: boolean): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { service, forceTasker } = getState().postTask;
    const tasker = forceTasker.name;
    const { book: bookOwn } = serviceRow(service?.name)?.step4 ?? {};
    if (bookOwn) return dispatch(bookOwn());
    return dispatch(
      bookTask({
        isRebooking,
        onSuccess: (taskId) => {
          if (serviceRow(service?.name)?.step4?.isToldInDialog) return void dispatch(tellBooked(tasker));
          const relatedTask = chainOf(getState());
          goHome();
          go('PostTaskSuccess', {
            serviceName: service?.name,
            serviceIcon: service?.icon,
            taskId,
            relatedTask,
            tasker,
          });
        },
      }),
    );
  };

/** The one way from the button to the booked task. `isRebooking`: a job of before, all of which stands beside the button. */
export function useBookTask({ isRebooking = false } = {}): () => unknown {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { price, isLoading } = useFollowedPrice();
  const paymentMethod = useAppSelector(PostTaskSelector.paymentMethod);
  const serviceName = useAppSelector(({ postTask }) => postTask.service?.name);
  /** What a guest tapped on, once they are signed in. */
  const [agreed, setAgreed] = useState<{ cost?: number } | null>(null);
  const answered = useRef(agreed);

  const signIn = () => {
    const cost = price?.finalCost;
    // Whoever books has agreed to what stands there.
    dispatch(setPaymentMethod(paymentMethod));
    ModalHelpers.showLogin({ callBackLoggedIn: () => setAgreed({ cost }) });
  };
  const start = () =>
    dispatch(
      askBeforeBooking({
        signIn,
        book: () => dispatch(book(isRebooking)),
        reportNext: () => dispatch(isRebooking ? reportAgain() : reportConfirm('Next')),
        hasLastLook: !isRebooking,
      }),
    );

  const goOn = useEffectEvent(() => {
    if (answered.current === agreed) return;
    answered.current = agreed;
    if (serviceRow(serviceName)?.step4?.isReadAfterSignIn) return;
    // An account may have its own offers, or have used one up.
    if (price?.finalCost === agreed?.cost) start();
    else if (price) void tell('BOOKING_PRICE_CHANGED', { values: { price: writeCost(price.finalCost, price) } });
  });
  // The screens of the sign-in leave first: they would close what the booking opens.
  useEffect(() => {
    if (agreed && isFocused && !isLoading) goOn();
  }, [agreed, isFocused, isLoading]);
  return start;
}
