import { lazy, type ReactElement, type ReactNode, Suspense } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { NotLoggedIn, type NotLoggedInProps } from '../blocks/NotLoggedIn';
import { FailedState } from '../blocks/StatePage';
import { BlockView } from '../layout/BlockView';
import type { CardListProps } from './CardList';
import { NotFresh } from './NotFresh';
import { TaskListSkeleton } from './TaskListSkeleton';

// The list comes while its content is on the way.
const cardList = import('./CardList');
const CardList = lazy(() => cardList) as <Item>(props: CardListProps<Item>) => ReactElement;

interface ListPageProps<Item> extends Omit<CardListProps<Item>, 'header' | 'footer'> {
  /** The first answer is in, whatever it was. */
  isLoaded: boolean;
  hasFailed: boolean;
  onRetry: () => unknown;
  /** What a guest reads here. */
  guest: NotLoggedInProps;
  empty: ReactNode;
  /** More is on its way. */
  isLoadingMore?: boolean;
  skeletons?: number;
}

/** The customer's bookings of a kind: for guests, on their way, not loaded, none, or there. */
export function ListPage<Item extends { _id: string }>({
  items,
  isLoaded,
  hasFailed,
  onRetry,
  guest,
  empty,
  isLoadingMore,
  skeletons = 1,
  ...list
}: ListPageProps<Item>) {
  const isGuest = !useAppSelector(AppSelector.isLoggedIn);
  if (isGuest) return <NotLoggedIn {...guest} />;
  const waiting = (
    <BlockView flex style={styles.waiting}>
      {Array.from({ length: skeletons }, (_card, index) => (
        <TaskListSkeleton key={index} />
      ))}
    </BlockView>
  );
  if (!items.length) {
    if (!isLoaded) return waiting;
    return hasFailed ? <FailedState onRetry={onRetry} style={styles.page} /> : <>{empty}</>;
  }
  const notice = hasFailed ? <NotFresh text="ACTIVITY.NOT_UP_TO_DATE" onRetry={onRetry} /> : null;
  const more = isLoadingMore ? <ActivityIndicator color={THEME.PRIMARY_COLOR} style={styles.more} /> : notice;
  // What is missing shows where the customer looks for it: the newest above, older pages below.
  const hasPages = Boolean(list.onEndReached);
  const foot = <BlockView isEdgeBottom>{more}</BlockView>;
  return (
    <Suspense fallback={waiting}>
      <CardList items={items} header={hasPages ? null : notice} footer={hasPages ? foot : null} {...list} />
    </Suspense>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: THEME.BG_COLOR },
  waiting: { gap: THEME.MARGIN.medium2, padding: THEME.MARGIN.medium2, backgroundColor: THEME.BG_COLOR },
  more: { height: 60 },
});
