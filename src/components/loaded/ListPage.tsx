import { type ReactElement, type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet } from 'react-native';
import type { Loaded, LoadedPages } from '@/lib/backend/loaded';
import { reasonOf } from '@/lib/dialogs/errors';
import { THEME } from '@/lib/theme';
import { Spinner } from '../blocks/Spinner';
import { BlockView } from '../layout/BlockView';
import { LazyPart } from './LazyPart';
import { NotLoaded } from './LoadedPage';
import { NotFresh } from './NotFresh';
import type { RowListProps } from './RowList';

const loadRowList = () => import('./RowList');
// It comes while its content is on the way.
loadRowList().catch(() => {});

interface ListPageProps<Item>
  extends Pick<Loaded<readonly Item[]>, 'data' | 'hasFailed' | 'load'>,
    Partial<Pick<LoadedPages<Item>, 'more' | 'error'>>,
    Pick<RowListProps<Item>, 'listRef' | 'renderItem' | 'isPlain' | 'isWide' | 'onScroll' | 'columns' | 'testID'> {
  /** A row or two that are on their way. */
  skeleton: ReactNode;
  empty: ReactElement;
  /** Above the first row and below the last one. */
  header?: ReactNode;
  footer?: ReactNode;
  /** Room for what lies over the list's upper edge. */
  top?: number;
}

/**
 * A list in each of its states: on its way, not loaded, empty, or there. It can be pulled, and goes on with the next page
 * by itself.
 *
 *     const list = usePages(gifts);
 *     <ListPage
 *       {...list}
 *       skeleton={<Skeleton shape="rewards" />}
 *       empty={<EmptyState picture="imgVoucherEmpty" message={t('NO_REWARD')} />}
 *       renderItem={({ item }) => <GiftRow gift={item} />}
 *     />
 */
export function ListPage<Item extends { _id: string }>({
  data: items,
  hasFailed,
  error,
  load,
  more,
  skeleton,
  empty,
  header,
  footer,
  top = 0,
  isPlain,
  isWide,
  onScroll,
  columns,
  listRef,
  renderItem,
  testID,
}: ListPageProps<Item>) {
  const [isPulled, setPulled] = useState(false);
  // The caller may have filtered out the whole first page. What is to be shown comes with the next ones.
  const needsMore = items?.length === 0 && Boolean(more && !more.isLoading && !more.hasFailed);
  const loadMore = useEffectEvent(() => more?.load());
  useEffect(() => {
    if (needsMore) void loadMore();
  }, [needsMore]);
  const ground = { backgroundColor: isPlain ? THEME.COLOR.white : THEME.BG_COLOR };
  const waiting = (
    <BlockView style={[styles.waiting, ground, top > 0 && { paddingTop: top + THEME.MARGIN.medium2 }]}>
      {skeleton}
    </BlockView>
  );
  if (hasFailed && (!items || reasonOf(error))) return <NotLoaded error={error} load={load} style={ground} />;
  if (!items || (!items.length && more && !more.hasFailed)) return waiting;
  if (!items.length && more) return <NotLoaded error={null} load={more.load} style={ground} />;

  const pull = async () => {
    setPulled(true);
    await load();
    setPulled(false);
  };
  const refreshControl = (
    <RefreshControl
      refreshing={isPulled}
      onRefresh={pull}
      progressViewOffset={top}
      colors={[THEME.PRIMARY_COLOR]}
      tintColor={THEME.PRIMARY_COLOR}
    />
  );
  const room = top > 0 ? <BlockView height={top} /> : null;
  const notice = hasFailed ? <NotFresh onRetry={load} style={styles.notice} /> : null;
  if (!items.length) {
    return (
      <ScrollView refreshControl={refreshControl} contentContainerStyle={styles.empty} style={ground}>
        {room}
        {notice || header ? (
          <BlockView style={!isWide && styles.head}>
            {notice}
            {header}
          </BlockView>
        ) : null}
        {empty}
      </ScrollView>
    );
  }
  const next = more?.isLoading ? (
    <Spinner style={styles.more} />
  ) : more?.hasFailed ? (
    <NotFresh text="STATE.FAILED_TITLE" onRetry={more.load} style={styles.rest} />
  ) : null;
  return (
    <LazyPart<RowListProps<Item>>
      isPage
      load={loadRowList as never}
      waiting={waiting}
      listRef={listRef}
      items={items}
      renderItem={renderItem}
      header={
        <>
          {room}
          {notice}
          {header}
        </>
      }
      footer={
        <>
          {next}
          {footer}
        </>
      }
      refreshControl={refreshControl}
      // After a failure the customer says when to try again.
      onEndReached={more && !more.hasFailed ? () => void more.load() : undefined}
      isPlain={isPlain}
      isWide={isWide}
      onScroll={onScroll}
      columns={columns}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, gap: THEME.MARGIN.medium2, padding: THEME.MARGIN.medium2 },
  empty: { flexGrow: 1 },
  // As much room as the rows would have.
  head: { paddingTop: THEME.MARGIN.medium2, paddingHorizontal: THEME.MARGIN.medium2 },
  notice: { marginBottom: THEME.MARGIN.medium2 },
  more: { height: 60 },
  rest: { marginTop: THEME.MARGIN.medium2 },
});
