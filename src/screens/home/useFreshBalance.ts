import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { getFinancialAccount } from '@/state/payments/wallet';
import { useAppDispatch } from '@/state/store';

/** Taskers agree to longer jobs, bookings end without one: the wallet moves while nobody looks, so it is asked on return. */
export function useFreshBalance(): void {
  const dispatch = useAppDispatch();
  const isSeen = useIsFocused();
  const wasLeft = useRef(false);
  useEffect(() => {
    if (isSeen && wasLeft.current) void dispatch(getFinancialAccount());
    wasLeft.current = !isSeen;
  }, [isSeen, dispatch]);
}
