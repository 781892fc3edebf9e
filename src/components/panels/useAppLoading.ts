import { useId, useMemo, useRef } from 'react';
import { showLoading } from '@/state/app/app';
import { useAppDispatch } from '@/state/store';

/** Raises and lowers the loading overlay. It goes when the last component that needs it is done. */
export function useAppLoading() {
  const dispatch = useAppDispatch();
  const user = useId();
  const isShown = useRef(false);
  return useMemo(() => {
    // However often one component asks, it counts once.
    const set = async (isNeeded: boolean): Promise<void> => {
      if (isShown.current === isNeeded) return;
      isShown.current = isNeeded;
      dispatch(showLoading(isNeeded, user));
    };
    return { showAppLoading: () => set(true), hideAppLoading: () => set(false) };
  }, [dispatch, user]);
}
