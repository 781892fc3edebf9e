import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { getFinancialAccount } from '@/state/payments/wallet';
import { getUserInfo } from '@/state/session/appData';
import { useAppDispatch } from '@/state/store';

/** Jobs end, get longer or find no tasker: money and points move while nobody looks, so both are asked for on return. */
export function useFreshBalance(): void {
  const dispatch = useAppDispatch();
  const wasLeft = useRef(false);
  const ask = useCallback(() => {
    if (wasLeft.current) {
      void dispatch(getFinancialAccount());
      void dispatch(getUserInfo());
    }
    return () => {
      wasLeft.current = true;
    };
  }, [dispatch]);
  useFocusEffect(ask);
}
