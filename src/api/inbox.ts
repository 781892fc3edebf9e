import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import type { InboxNotification } from '@/lib/records/shell.ts';

const byId = { body: (id: string) => ({ id }) };
const removal = { ...byId, removes: true } as const;

/** What the backend has to tell the customer. Pages count from 1; one that is not full is the last. */
export const {
  getAllNotification,
  updateIsReadNotification,
  removeNotificationNotFromVindaroById,
  removeAllNotification,
} = countryFamily(PATHS.apiAsker, {
  getAllNotification: list<[page: number, limit: number], InboxNotification>('get-notification-not-from-vindaro', {
    body: (page, limit) => ({ page, limit }),
  }),
  updateIsReadNotification: operation('update-status-notification', byId),
  removeNotificationNotFromVindaroById: operation('remove-notification-not-from-vindaro-by-id', removal),
  removeAllNotification: operation('remove-notification-user', { body: () => ({}) }),
});
