/*
 * Marks notifications as read, removes them, and shows the first unread word about a guarantee in
 * a dialog. Both changes hand `changeLoaded` the new form of the loaded list together with the
 * backend call.
 */
import { removeNotificationNotFromVindaroById, updateIsReadNotification } from '@/api/inbox';
import { changeLoaded } from '@/lib/backend/answers';
import { TypeMessageFromSystem } from '@/lib/constants/account.ts';
import { tell } from '@/lib/dialogs/dialogs';
import type { InboxNotification } from '@/lib/records/shell.ts';
import { inbox } from '@/state/outside/inbox';

export async function markNotificationRead({ _id, isRead }: InboxNotification): Promise<void> {
  if (isRead) return;
  await changeLoaded(
    inbox,
    [],
    (shown) => shown.map((one) => (one._id === _id ? { ...one, isRead: true } : one)),
    () => updateIsReadNotification(_id),
  );
}

export async function removeNotification({ _id }: InboxNotification): Promise<void> {
  const isOther = (one: InboxNotification) => one._id !== _id;
  await changeLoaded(
    inbox,
    [],
    (shown) => shown.filter(isOther),
    () => removeNotificationNotFromVindaroById(_id),
  );
}

/**
 * Ready words from the backend, passed as an object because a plain string stands for a text key.
 */
const asText = (text: string) => ({ en: text });

/**
 * Kept in memory only, so it lasts until the app is restarted.
 */
const told = new Set<string>();

/** A warranty runs out unless it is known: the first word of one comes by itself, once. */
export async function showGuarantee(notifications: readonly InboxNotification[]): Promise<void> {
  const news = notifications.find(({ data, isRead }) => data?.name === TypeMessageFromSystem.alertTaskDone && !isRead);
  // An answer that was on its way may still have it as unread.
  if (!news || told.has(news._id)) return;
  // Noted before anything is awaited, so a second call finds it while the dialog is still open.
  told.add(news._id);
  // Not awaited: the dialog shouldn't wait for the backend.
  void markNotificationRead(news);
  const { title, description = '' } = news;
  await tell(asText(description), {
    picture: 'bgModalGuarantee',
    button: 'CLOSE',
    ...(title && { title: asText(title) }),
  });
}
