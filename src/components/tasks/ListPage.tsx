import { useIsFocused } from '@react-navigation/native';
import { FlashList, type FlashListRef, type ListRenderItem } from '@shopify/flash-list';
import { type ReactNode, type Ref, useEffect } from 'react';
import { ActivityIndicator, AppState, StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { AppSelector } from '@/state/app';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { NotLoggedIn, type NotLoggedInProps } from '../blocks/NotLoggedIn';
import { FailedState } from '../blocks/StatePage';
import { BlockView } from '../layout/BlockView';
import { NotFresh } from './NotFresh';
import { TaskListSkeleton } from './TaskListSkeleton';

/** Loads anew whenever the customer looks at the screen again, be it within the app or from outside. */
export function useFreshList(load: () => AppThunk<Promise<void>>): void {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const userId = useAppSelector(AppSelector.user)?._id;
  useEffect(() => {
    if (!isFocused || !userId) return undefined;
    void dispatch(load());
    const subscription = AppState.addEventListener('change', (phase) => {
      if (phase === 'active') void dispatch(load());
    });
    return () => subscription.remove();
  }, [isFocused, userId, load, dispatch]);
}

interface ListPageProps<Item> {
  listRef?: Ref<FlashListRef<Item>>;
  items: readonly Item[];
  /** The first answer is in, whatever it was. */
  isLoaded: boolean;
  hasFailed: boolean;
  onRetry: () => unknown;
  /** What a guest reads here. */
  guest: NotLoggedInProps;
  empty: ReactNode;
  renderItem: ListRenderItem<Item>;
  /** More is on its way. */
  isLoadingMore?: boolean;
  onEndReached?: () => void;
  skeletons?: number;
  testID?: string;
}

const Gap = () => <BlockView height={THEME.MARGIN.medium2} />;
const keyOf = ({ _id }: { _id: string }): string => _id;

/** The customer's bookings of a kind: for guests, on their way, not loaded, none, or there. */
export function ListPage<Item extends { _id: string }>({
  listRef,
  items,
  isLoaded,
  hasFailed,
  onRetry,
  guest,
  empty,
  renderItem,
  isLoadingMore,
  onEndReached,
  skeletons = 1,
  testID,
}: ListPageProps<Item>) {
  const isGuest = !useAppSelector(AppSelector.isLoggedIn);
  if (isGuest) return <NotLoggedIn {...guest} />;
  if (!items.length) {
    if (!isLoaded) {
      return (
        <BlockView flex style={styles.waiting}>
          {Array.from({ length: skeletons }, (_card, index) => (
            <TaskListSkeleton key={index} />
          ))}
        </BlockView>
      );
    }
    return hasFailed ? <FailedState onRetry={onRetry} style={styles.page} /> : <>{empty}</>;
  }
  const notice = hasFailed ? <NotFresh text="ACTIVITY.NOT_UP_TO_DATE" onRetry={onRetry} /> : null;
  return (
    <FlashList
      ref={listRef}
      data={items as Item[]}
      keyExtractor={keyOf}
      renderItem={renderItem}
      ItemSeparatorComponent={Gap}
      // What is missing shows where the customer looks for it: the newest above, older pages below.
      ListHeaderComponent={onEndReached ? null : notice}
      ListFooterComponent={
        isLoadingMore ? <ActivityIndicator color={THEME.PRIMARY_COLOR} style={styles.more} /> : onEndReached && notice
      }
      onEndReached={onEndReached}
      onEndReachedThreshold={0.3}
      drawDistance={1200}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
      style={styles.page}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: THEME.BG_COLOR },
  waiting: { gap: THEME.MARGIN.medium2, padding: THEME.MARGIN.medium2, backgroundColor: THEME.BG_COLOR },
  list: { padding: THEME.MARGIN.medium2 },
  more: { height: 60 },
});
