/*
 * Draws bookings as a recycling list of cards with a fixed gap, an optional header and an optional
 * footer. The caller supplies the items and how one is drawn; look and loading distances are set
 * here.
 */
import { FlashList, type FlashListRef, type ListRenderItem } from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';

export interface CardListProps<Item> {
  listRef?: Ref<FlashListRef<Item>>;
  items: readonly Item[];
  renderItem: ListRenderItem<Item>;
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /**
   * Called when less than 0.3 of the visible height is left: 240 points on a list 800 high.
   * ListPage also reads its presence as a sign that there are pages.
   */
  onEndReached?: () => void;
  testID?: string;
}

const Gap = () => <BlockView height={THEME.MARGIN.medium2} />;
/**
 * Ids must be unique within the list, as rows are told apart by them.
 */
const keyOf = ({ _id }: { _id: string }): string => _id;

/** Cards below each other, however many there are. Loads when the first of them is to show: see `ListPage`. */
export default function CardList<Item extends { _id: string }>({
  listRef,
  items,
  header,
  footer,
  ...props
}: CardListProps<Item>) {
  return (
    <FlashList
      ref={listRef}
      data={items as Item[]}
      keyExtractor={keyOf}
      ItemSeparatorComponent={Gap}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      onEndReachedThreshold={0.3}
      drawDistance={1200}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
      style={styles.list}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: THEME.BG_COLOR },
  content: { padding: THEME.MARGIN.medium2 },
});
