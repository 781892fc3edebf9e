import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { go, goHome } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import { resetAllState, setAddress } from '@/state/booking/booking';
import { postTask } from '@/state/booking/bookTask';
import { reportClick } from '@/state/booking/serviceClicks';
import { serviceDefinition } from '@/state/booking/serviceDefinitions';
import { type AppThunk, useAppDispatch } from '@/state/store';
import { askBeforeBooking } from './askBeforeBooking';

/** The next booking begins anew, at the same place. */
const forgetChoices =
  (serviceName?: string): AppThunk =>
  (dispatch) => {
    const reset = serviceDefinition(serviceName)?.reset;
    dispatch(resetAllState());
    if (reset) dispatch(reset());
  };

/** Tells how the customer leaves the last step, with what stands there. */
export const reportConfirm =
  (action: 'Next' | 'Back'): AppThunk =>
  (dispatch, getState) => {
    const { address, paymentMethod, promotion, forceTasker } = getState().postTask;
    const info = {
      phoneNumber: address?.phoneNumber,
      contactName: address?.contact,
      paymentMethod: { method: paymentMethod.value, promotion: promotion?.code },
    };
    const tasker = { featureName: forceTasker._id ? 'BookWithFavTasker' : '', taskerID: forceTasker._id };
    dispatch(reportClick(action, info, 'ConfirmPayment', tasker));
  };

const book = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  const { service } = getState().postTask;
  const resetState = () => dispatch(forgetChoices(service?.name));
  dispatch(reportConfirm('Next'));
  return dispatch(
    postTask({
      resetState,
      onSuccess: (taskId) => {
        const { relatedTask } = getState().postTask;
        goHome();
        go('PostTaskSuccess', { serviceName: service?.name, taskId, relatedTask, resetState });
      },
    }),
  );
};

/** Whoever signs in to book is the one whom the tasker meets. */
const meet =
  ({ name: contact, phone: phoneNumber, countryCode }: User): AppThunk =>
  (dispatch, getState) =>
    void dispatch(setAddress({ ...getState().postTask.address, contact, phoneNumber, countryCode }));

/** The one way from the button to the booked task. */
export function useBookTask(): () => unknown {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [newcomer, setNewcomer] = useState<User | null>(null);
  const met = useRef<User | null>(null);

  const signIn = () => ModalHelpers.showLogin({ callBackLoggedIn: setNewcomer });
  const start = () => dispatch(askBeforeBooking({ signIn, book: () => dispatch(book()) }));

  const goOn = useEffectEvent((user: User) => {
    if (met.current === user) return;
    met.current = user;
    dispatch(meet(user));
    start();
  });
  // The screens of the sign-in leave first: they would close what the booking opens.
  useEffect(() => {
    if (newcomer && isFocused) goOn(newcomer);
  }, [newcomer, isFocused]);
  return start;
}
