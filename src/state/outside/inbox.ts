import { getAllNotification } from '@/api/inbox';
import { pages } from '@/lib/backend/answers';
import { kept } from '@/state/kept';

/** What the backend has told the customer, the newest first. */
export const inbox = kept('inbox', pages(getAllNotification, 20));
