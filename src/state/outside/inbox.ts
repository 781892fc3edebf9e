import { getAllNotification } from '@/api/inbox';
import { pages } from '@/lib/backend/answers';

/** What the backend has told the customer, the newest first. */
export const inbox = pages(getAllNotification, 20);
