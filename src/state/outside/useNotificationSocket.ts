import { useEffect } from 'react';
import { openBackendSocket } from '@/lib/backend/socket';
import { askForOutcomes } from '@/state/payments/outcomes';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { catchUp, handleSocketMessage } from './notifications';

/** Hears what the backend tells the signed-in customer, in the country of the moment. */
export function useNotificationSocket(): void {
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.app.user?._id);
  const isoCode = useAppSelector((state) => state.app.isoCode);
  useEffect(() => {
    if (!userId || !isoCode) return undefined;
    const { close } = openBackendSocket('notification', {
      onMessage: (message) => dispatch(handleSocketMessage(message)),
      // Also what has ended while the app was closed.
      onOpen: () => dispatch(askForOutcomes()),
      onReturn: () => dispatch(catchUp()),
    });
    return close;
  }, [userId, isoCode, dispatch]);
}
