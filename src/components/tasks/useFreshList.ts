import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { AppSelector } from '@/state/app/app';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';

/** Loads anew whenever the customer looks at the screen again, be it within the app or from outside. */
export function useFreshList(load: () => AppThunk<Promise<void>>): void {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const userId = useAppSelector(AppSelector.user)?._id;
  useEffect(() => {
    if (!isFocused || !userId) return undefined;
    void dispatch(load());
    const subscription = AppState.addEventListener('change', (phase) => {
      if (phase === 'active') void dispatch(load());
    });
    return () => subscription.remove();
  }, [isFocused, userId, load, dispatch]);
}
