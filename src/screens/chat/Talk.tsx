/*
 * Turns a conversation and the messages in the outbox into one list of lines, drawn from the
 * bottom. Scrolling keeps note of whether the end is in sight, and a new layout of the list goes
 * back to the end only in that case. A newly written message scrolls there regardless. Reaching
 * the top asks for older messages, and the outcome decides between a spinner and a retry in the
 * header.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useMemo, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native';
import { Spinner } from '@/components/blocks/Spinner';
import { BlockView } from '@/components/layout/BlockView';
import { Fence } from '@/components/loaded/Fence';
import { NotFresh } from '@/components/loaded/NotFresh';
import { renderScrollComponent } from '@/components/loaded/scrolling';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useAlike } from '@/lib/tools/useAlike';
import { useTranslations } from '@/lib/translations';
import { ListRow } from '@/platform/listRows';
import { ChatRow } from './ChatRow';
import { ChatContext } from './context';
import type { KnownConversation } from './conversation';
import { type Line, linesOf } from './lines';
import type { Outgoing } from './slice';
import { useToldMessages } from './useToldMessages';

interface TalkProps {
  conversation: KnownConversation;
  outbox?: readonly Outgoing[];
  isPast?: boolean;
  /** False when the older messages could not be had; absent when there are none. */
  loadOlder?: () => Promise<boolean>;
}

const NEAR = 60;
/**
 * One shared array: an empty one written in the signature would be new on each render and make the
 * memo of the lines run again.
 */
const NOTHING: readonly Outgoing[] = [];
const keyOf = ({ _id }: Line) => _id;
const drawRow = ({ item }: { item: Line }) => (
  <Fence key={item._id}>
    <ChatRow line={item} />
  </Fence>
);

/** The messages. It opens at the newest and keeps its place when older ones join. */
export function Talk({ conversation, outbox = NOTHING, isPast = false, loadOlder }: TalkProps) {
  const { t } = useTranslations();
  const list = useRef<FlashListRef<Line>>(null);
  const [older, setOlder] = useState<'loading' | 'failed' | null>(null);
  const lines = useAlike(useMemo(() => linesOf(conversation, outbox), [conversation, outbox]));
  // The context leaves the messages out, so what the rows read from it doesn't change merely
  // because a message has come.
  const { messages: _, ...about } = conversation;
  const context = useAlike({ conversation: about, isPast });

  const load = async () => {
    // The start of the list can be reached again while a page is on its way, hence one load at a
    // time. After a failure the list stops asking by itself, and only the retry leads here.
    if (!loadOlder || older === 'loading') return;
    setOlder('loading');
    setOlder((await loadOlder()) ? null : 'failed');
  };
  // The keyboard and a longer text take their room from the list: its end stays in sight.
  const isAtEnd = useRef(true);
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentSize, contentOffset, layoutMeasurement } = nativeEvent;
    // What is left below the visible part. With content of 2000, an offset of 1350 and a height of
    // 600 that is 50, which counts as the end; at an offset of 1300 it is 100 and doesn't.
    isAtEnd.current = contentSize.height - contentOffset.y - layoutMeasurement.height < NEAR;
  };
  const keepEnd = () => {
    if (isAtEnd.current) void list.current?.scrollToEnd({ animated: false });
  };
  // Whoever writes wants to see it, wherever they have been reading.
  const written = outbox.at(-1)?._id;
  // Keyed by the last id in the outbox, so another render with the same id doesn't scroll, and
  // neither does an outbox that becomes empty.
  useEffect(() => {
    if (written) list.current?.scrollToEnd({ animated: true });
  }, [written]);
  useToldMessages(conversation, outbox);

  // Stands below the hooks, which have to run on each render, with or without lines.
  if (!lines.length) {
    return (
      <BlockView flex center padding={THEME.MARGIN.large2}>
        <CText center color={THEME.COLOR.black3}>
          {t('CHAT.EMPTY', { name: conversation.taskerInfo.name })}
        </CText>
      </BlockView>
    );
  }
  return (
    <ChatContext value={context}>
      <FlashList
        ref={list}
        data={lines}
        keyExtractor={keyOf}
        renderItem={drawRow}
        overrideProps={{ initialDrawBatchSize: 12 }}
        maintainVisibleContentPosition={{ startRenderingFromBottom: true, autoscrollToBottomThreshold: 0.2 }}
        // Down to its end: it may be taller than the screen.
        initialScrollIndexParams={{ viewOffset: 10_000 }}
        onStartReached={older === 'failed' ? undefined : () => void load()}
        onStartReachedThreshold={0.5}
        ListHeaderComponent={
          <BlockView>
            {older === 'failed' ? <NotFresh text="STATE.FAILED_TITLE" onRetry={load} style={styles.failed} /> : null}
            {older !== 'failed' && loadOlder ? <Spinner style={styles.more} /> : null}
          </BlockView>
        }
        ListFooterComponent={<BlockView height={THEME.MARGIN.medium} />}
        renderScrollComponent={renderScrollComponent}
        CellRendererComponent={ListRow}
        onScroll={follow}
        onLayout={keepEnd}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="interactive"
        style={styles.list}
        testID="chatMessages"
      />
    </ChatContext>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  more: { height: 44 },
  failed: { margin: THEME.MARGIN.medium2 },
});
