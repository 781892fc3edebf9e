import { createContext, use } from 'react';
import type { KnownConversation } from './conversation';

export interface ChatContextValue {
  conversation: Omit<KnownConversation, 'messages'>;
  /** What was said about a task that is over: nothing in it can be answered. */
  isPast: boolean;
}

export const ChatContext = createContext<ChatContextValue | null>(null);

/** The conversation that a message stands in. */
export function useChat(): ChatContextValue {
  const chat = use(ChatContext);
  if (!chat) throw new Error('A message is drawn outside a conversation');
  return chat;
}
