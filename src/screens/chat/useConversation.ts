import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { openBackendSocket } from '@/lib/backend/socket';
import { MessageFrom } from '@/lib/constants/chat.ts';
import { useIsForeground } from '@/lib/device/foreground';
import { tell } from '@/lib/dialogs/dialogs';
import { goBack } from '@/lib/navigation';
import type { ChatSocketMessage } from '@/lib/records/chat.ts';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { refreshTasks } from '@/state/tasks/activity';
import type { KnownConversation } from './conversation';
import {
  chat,
  endChat,
  getConversation,
  type KnownChat,
  knownChat,
  markRead,
  reasonOf,
  receiveChatMessage,
} from './slice';

interface OpenConversation extends Omit<KnownChat, 'conversation'> {
  /** Null until it is there. */
  conversation: KnownConversation | null;
  hasFailed: boolean;
  /** False while nothing new can arrive. */
  isConnected: boolean;
  load: () => Promise<void>;
}

/**
 * The conversation of a chat or of a task. It is live and read as long as the customer looks at it. `listedAs` is the id
 * that the list of chats has for that of a task.
 */
export function useConversation(chatId?: string, taskId?: string, listedAs = chatId): OpenConversation {
  const dispatch = useAppDispatch();
  const known = useAppSelector(chat.select((state) => knownChat(state, { chatId, taskId })));
  const [hasFailed, setFailed] = useState(false);
  const [isConnected, setConnected] = useState(true);
  const [isRefused, setRefused] = useState(false);
  const isWatched = useIsForeground() && !isRefused;
  const isHere = useRef(false);

  const load = useCallback(async () => {
    const which = { chatId, taskId };
    const result = await dispatch(getConversation(which));
    // Whoever has left meanwhile has read nothing, and is where they want to be.
    if (!result || !isHere.current) return;
    if (result.isSuccess) {
      setFailed(false);
      await dispatch(markRead(result.data._id));
      return refreshTasks();
    }
    const reason = reasonOf(result);
    // What is there already stays readable.
    if (dispatch((_dispatch, getState) => knownChat(chat.read(getState()), which)))
      return reason && dispatch(endChat(which));
    if (!reason) return setFailed(true);
    setRefused(true);
    // What can't be opened any more would stay unread for ever.
    if (listedAs) void dispatch(markRead(listedAs));
    await tell(reason);
    goBack();
  }, [dispatch, chatId, taskId, listedAs]);

  useFocusEffect(
    useCallback(() => {
      if (!isWatched) return undefined;
      isHere.current = true;
      const first = load();
      const { close, refresh } = openBackendSocket(
        'chat',
        {
          // What was said while nobody listened.
          onOpen: () => {
            setConnected(true);
            void first.then(load);
          },
          onBreak: () => setConnected(false),
          onMessage: (message) => {
            const about = dispatch(receiveChatMessage(message));
            const own = dispatch((_dispatch, getState) => knownChat(chat.read(getState()), { chatId, taskId }));
            if (!about || about !== own?.conversation._id) return;
            void dispatch(markRead(about));
            const { action, data } = message as ChatSocketMessage;
            // What the backend says by itself is news of the task, and so is an answer to a request.
            if (action || data.from === MessageFrom.System) void load();
          },
        },
        { chatId, taskId },
      );
      // Opened by a message, it may turn out to be held in another country.
      void first.then(refresh);
      return () => {
        isHere.current = false;
        close();
      };
    }, [isWatched, load, dispatch, chatId, taskId]),
  );
  return { conversation: null, loadEarlier: false, ...known, hasFailed, isConnected, load };
}
