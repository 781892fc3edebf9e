import { useEffect } from 'react';
import { useTranslations } from '@/lib/translations';
import { quickActions } from '@/platform/quickActions';
import { useAppSelector } from '@/state/store';

const load = () => import('./quickActions');

/** Keeps what the app's icon offers in step with customer and language, and follows what is chosen there. */
export function useQuickActions(): void {
  const { locale } = useTranslations();
  const isCustomer = useAppSelector(({ auth }) => Boolean(auth.userToken));
  useEffect(() => {
    if (quickActions)
      void load().then(({ quickActionsFor }) => quickActions?.offer(quickActionsFor(isCustomer, locale)));
  }, [isCustomer, locale]);
  useEffect(() => quickActions?.listen((id) => void load().then(({ followQuickAction }) => followQuickAction(id))), []);
}
