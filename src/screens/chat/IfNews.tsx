import type { ReactNode } from 'react';
import { useInbox } from './useInbox';

/** Shows its content while the inbox holds something unread. */
export default function IfNews({ content }: { content: ReactNode }) {
  return useInbox().hasNews ? content : null;
}
