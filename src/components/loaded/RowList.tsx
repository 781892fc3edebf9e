import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { FlashList, type FlashListRef, type ListRenderItem } from '@shopify/flash-list';
import { type ReactElement, type Ref, use, useState } from 'react';
import { type RefreshControlProps, type ScrollViewProps, StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { ListRow } from '@/platform/listRows';
import { BlockView, useInsets } from '../layout/BlockView';
import { Fence } from './Fence';
import { Still } from './Still';
import { renderScrollComponent } from './scrolling';

export interface RowListProps<Item> {
  listRef?: Ref<FlashListRef<Item>>;
  items: readonly Item[];
  renderItem: ListRenderItem<Item>;
  header?: ReactElement | null;
  footer?: ReactElement | null;
  refreshControl: ReactElement<RefreshControlProps>;
  onEndReached?: () => void;
  /** Rows with a line between them, which they draw themselves, in place of cards. */
  isPlain?: boolean;
  /** From edge to edge of the screen. */
  isWide?: boolean;
  onScroll?: ScrollViewProps['onScroll'];
  /** Beside each other; each keeps its distance by itself. */
  columns?: number;
  testID?: string;
}

const TOP = 200;
/** Drawn at once, where the list would begin with two rows and go on from there. */
const SCREENFUL = { initialDrawBatchSize: 8 };

const Gap = () => <BlockView height={THEME.MARGIN.medium2} />;
const keyOf = ({ _id }: { _id: string }): string => _id;

/** Rows below each other, however many there are. Loads when the first of them is to show: see `ListPage`. */
export default function RowList<Item extends { _id: string }>({
  listRef,
  items,
  renderItem,
  header,
  footer,
  isPlain,
  isWide,
  onScroll,
  columns,
  ...props
}: RowListProps<Item>) {
  const { bottom } = useInsets();
  const isAboveTabs = use(BottomTabBarHeightContext) !== undefined;
  const { medium2 } = THEME.MARGIN;
  // Whoever reads further down keeps the place when something new comes above; at the top it is seen.
  const [isAtTop, setAtTop] = useState(true);
  return (
    <Still>
      <FlashList
        ref={listRef}
        data={items as Item[]}
        numColumns={columns}
        keyExtractor={keyOf}
        // A row keeps nothing of the one that stood in its place before.
        renderItem={(info) => <Fence key={keyOf(info.item)}>{renderItem(info)}</Fence>}
        ItemSeparatorComponent={isPlain ? null : Gap}
        ListHeaderComponent={header}
        ListFooterComponent={footer}
        onEndReachedThreshold={0.3}
        drawDistance={1200}
        overrideProps={SCREENFUL}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ padding: isWide ? 0 : medium2, paddingBottom: medium2 + (isAboveTabs ? 0 : bottom) }}
        maintainVisibleContentPosition={{ disabled: isAtTop }}
        renderScrollComponent={renderScrollComponent}
        CellRendererComponent={ListRow}
        scrollEventThrottle={16}
        onScroll={(event) => {
          setAtTop(event.nativeEvent.contentOffset.y < TOP);
          onScroll?.(event);
        }}
        style={[styles.list, { backgroundColor: isPlain ? THEME.COLOR.white : THEME.BG_COLOR }]}
        {...props}
      />
    </Still>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
