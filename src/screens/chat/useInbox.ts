import { useLoaded, usePages } from '@/lib/backend/loaded';
import { AppSelector } from '@/state/app/app';
import { inbox } from '@/state/outside/inbox';
import { useAppSelector } from '@/state/store';
import { getLetters } from './letters';

/** What the app has to say to whoever is signed in. */
export function useInbox() {
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  const notifications = usePages(isLoggedIn ? inbox : null);
  const letters = useLoaded(isLoggedIn ? getLetters : null).data ?? [];
  const hasNews = [...(notifications.data ?? []), ...letters].some(({ isRead }) => !isRead);
  return { notifications, letters, hasNews };
}
