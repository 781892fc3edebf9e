import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import type { InboxNotification } from '@/lib/records/shell.ts';

const byId = (name: string) => operation<[id: string]>(name, { body: (id) => ({ id }) });

/** What the backend has to tell the customer. Pages count from 1; one that is not full is the last. */
export const {
  getAllNotification,
  updateIsReadNotification,
  removeNotificationNotFromVindaroById,
  removeNotificationById,
  removeAllNotification,
} = countryFamily(PATHS.apiAsker, {
  getAllNotification: list<[page: number, limit: number], InboxNotification>('get-notification-not-from-vindaro', {
    body: (page, limit) => ({ page, limit }),
  }),
  updateIsReadNotification: byId('update-status-notification'),
  removeNotificationNotFromVindaroById: byId('remove-notification-not-from-vindaro-by-id'),
  removeNotificationById: byId('remove-notification-by-id'),
  removeAllNotification: operation('remove-notification-user', { body: () => ({}) }),
});
