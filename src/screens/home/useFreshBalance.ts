import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { getFinancialAccount } from '@/state/payments/wallet';
import { getUserInfo } from '@/state/session/appData';
import { useAppDispatch } from '@/state/store';

/** Jobs end, get longer or find no tasker: money and points move while nobody looks, so both are asked for on return. */
export function useFreshBalance(): void {
  const dispatch = useAppDispatch();
  const isSeen = useIsFocused();
  const wasLeft = useRef(false);
  useEffect(() => {
    if (isSeen && wasLeft.current) {
      void dispatch(getFinancialAccount());
      void dispatch(getUserInfo());
    }
    wasLeft.current = !isSeen;
  }, [isSeen, dispatch]);
}
