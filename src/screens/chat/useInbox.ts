import { useLoaded, usePages } from '@/lib/backend/loaded';
import type { InboxNotification } from '@/lib/records/shell.ts';
import { AppSelector } from '@/state/app/app';
import { inbox } from '@/state/outside/inbox';
import { useAppSelector } from '@/state/store';
import { fetchLetters, letterBox } from './letters';

const NONE: readonly InboxNotification[] = [];

/** What the app has to say. The backend tells it to customers, the engagement service to guests too. */
export function useInbox() {
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  const told = usePages(isLoggedIn ? inbox : null);
  const sent = useLoaded(fetchLetters);
  const letters = useAppSelector(letterBox.select((state) => state.letters));
  const notifications = isLoggedIn ? told : { ...told, data: NONE, load: sent.load };
  const hasNews = [...(notifications.data ?? []), ...letters].some(({ isRead }) => !isRead);
  return { notifications, letters, hasNews };
}
