/*
 * Loads the chat of one task by the task's id and shows it with `isPast` set on both the header
 * and the talk. The header stands there from the start and gets null until the answer is in, while
 * the talk waits behind a skeleton.
 */
import './texts';
import { useEffect } from 'react';
import { getChatHistoryAPI } from '@/api/chat';
import { BlockView } from '@/components/layout/BlockView';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { useLoaded } from '@/lib/backend/loaded';
import type { ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useAppDispatch } from '@/state/store';
import { TalkSkeleton } from './Chat';
import { ChatHeader } from './ChatHeader';
import { withBooking } from './conversation';
import { markRead } from './slice';
import { Talk } from './Talk';

/**
 * Stands outside the component, so that `useLoaded` gets the same function on every render.
 */
const getHistory = async (taskId: string) => withBooking(await getChatHistoryAPI({ taskId }), taskId);

/** What was said about a task that is over. */
export default function ChatHistoryScreen({ route: { params } }: ScreenProps<'ChatHistory'>) {
  const dispatch = useAppDispatch();
  const history = useLoaded(getHistory, params.task._id);
  const chatId = history.data?._id;
  useEffect(() => {
    // There is no id before the history has loaded, so the effect runs again once it appears. It
    // depends on the id alone: fresh data for the same chat does not mark it again.
    if (chatId) void dispatch(markRead(chatId));
  }, [chatId, dispatch]);
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.lightOrange8}>
      <ChatHeader
        isPast
        conversation={history.data ?? null}
        tasker={params.taskerInfo}
        serviceName={params.task.serviceName}
      />
      <LoadedPage {...history} skeleton={<TalkSkeleton />}>
        {(conversation) => <Talk isPast conversation={conversation} />}
      </LoadedPage>
    </BlockView>
  );
}
