/*
 * Puts a conversation on the screen: the header on top, the talk below it and a field to write in,
 * or a closing note once the chat is over. `useConversation` finds the conversation by its id or
 * by a task, and until it is there a skeleton or an offer to retry takes the place of the talk.
 * Sending and loading older messages go through the store, and messages on their way come back as
 * the outbox. Writing and calling also reach the header, which makes room for them.
 */
import './texts';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Shimmer } from '@/components/blocks/Shimmer';
import { FailedState } from '@/components/blocks/StatePage';
import { AboveKeyboard } from '@/components/layout/AboveKeyboard';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { LuckyMoneyBanner } from '@/components/rewards/LuckyMoneyCards';
import { CText } from '@/components/text/CText';
import type { ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { ChatHeader } from './ChatHeader';
import { Composer } from './Composer';
import { type Content, chat, loadMoreMessage, sendMessage } from './slice';
import { Talk } from './Talk';
import { TasksTogether } from './TasksTogether';
import { useConversation } from './useConversation';

/** Some words of either side that are on their way. */
export const TalkSkeleton = () => (
  <BlockView flex vertical gap={14} padding={THEME.MARGIN.medium2} style={styles.skeleton}>
    {([60, 45, 70, 35] as const).map((width, index) => (
      <Shimmer key={width} width={`${width}%`} height={44} radius={20} style={index % 2 ? styles.mine : undefined} />
    ))}
  </BlockView>
);

/**
 * Holds one chat for as long as it is mounted. It takes its parameters once, so another chat needs
 * another instance, which the key in ChatScreen provides.
 */
function OpenChat({ route: { params }, navigation }: ScreenProps<'Chat'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // Kept as they were on opening. The effect below sets a chatId on the route, and reading the
  // route again could change how the conversation is looked up halfway through.
  const [opened] = useState(params);
  // An id is enough by itself. Without one, the task and `listedAs` lead to the conversation, and
  // the task also gives the header its service name while loading.
  const [chatId, task, listedAs] = 'chatId' in opened ? [opened.chatId] : [undefined, opened.task, opened.listedAs];
  const { conversation, loadEarlier, isOver, ...line } = useConversation(chatId, task?._id, listedAs);
  // However it was opened, it has one name: news of it opens no second one.
  const name = conversation?._id;
  // Waits until the conversation is there, and runs again only if its id changes.
  useEffect(() => {
    if (name) navigation.setParams({ chatId: name });
  }, [name, navigation]);
  const outbox = useAppSelector(chat.select((state) => state.outbox));
  // Whether the tasks booked together are unfolded. It is kept here because calling and starting
  // to write both fold them up, and those happen in the header and in the composer.
  const [isShow, setIsShow] = useState(false);
  // Reported by the composer and passed to the header, which hides its details meanwhile.
  const [isWriting, setWriting] = useState(false);
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.lightOrange8}>
      <ChatHeader
        conversation={conversation}
        isPast={isOver}
        isConnected={line.isConnected}
        isWriting={isWriting}
        tasker={opened.taskerInfo}
        serviceName={task?.serviceName}
        onCall={() => setIsShow(false)}
      >
        {conversation && !conversation.task ? (
          <>
            {conversation.taskerInfo.employeeName ? null : <LuckyMoneyBanner taskerId={conversation.taskerInfo._id} />}
            <TasksTogether conversation={conversation} isShow={isShow} setIsShow={setIsShow} />
          </>
        ) : null}
      </ChatHeader>
      <AboveKeyboard style={styles.fill}>
        {conversation ? (
          <>
            <Talk
              key={conversation._id}
              conversation={conversation}
              outbox={outbox}
              isPast={isOver}
              loadOlder={loadEarlier ? () => dispatch(loadMoreMessage(conversation._id)) : undefined}
            />
            {isOver ? (
              <BottomView inset="bottom" padding={THEME.MARGIN.medium2}>
                <CText center color={THEME.COLOR.black3} role="status" testID="chatIsOver">
                  {t('CHAT_IS_END')}
                </CText>
              </BottomView>
            ) : (
              <Composer
                name={conversation.taskerInfo.name}
                onBegin={() => setIsShow(false)}
                onWriting={setWriting}
                onSend={(content: Content) => void dispatch(sendMessage(conversation._id, content))}
              />
            )}
          </>
        ) : line.hasFailed ? (
          <FailedState onRetry={line.load} />
        ) : (
          <TalkSkeleton />
        )}
      </AboveKeyboard>
    </BlockView>
  );
}

/** A request for another time leads back to an open chat. If that belongs to another task, the chat starts again. */
export default function ChatScreen(props: ScreenProps<'Chat'>) {
  // React mounts OpenChat anew when the key changes, and only then does its state take new
  // parameters. With the same key it would go on showing the earlier task's chat. Chats opened by
  // id alone share the empty key.
  const { params } = props.route;
  return <OpenChat key={'task' in params ? params.task._id : ''} {...props} />;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  skeleton: { justifyContent: 'flex-end' },
  mine: { alignSelf: 'flex-end' },
});
