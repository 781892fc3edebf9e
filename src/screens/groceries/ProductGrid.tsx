/*
 * Lays a loaded or paged set of grocery products out in one or two columns of cards. The caller's
 * loading state goes straight on to ListPage with a skeleton, an empty page and a card renderer,
 * so the grid keeps no state of its own. The number of columns is settled once, when the module
 * loads, and the skeleton, the list and the cell styles all read that one constant.
 */
import { StyleSheet } from 'react-native';
import { Shimmer } from '@/components/blocks/Shimmer';
import { EmptyState } from '@/components/blocks/StatePage';
import { BlockView } from '@/components/layout/BlockView';
import { ListPage } from '@/components/loaded/ListPage';
import type { Loaded, LoadedPages } from '@/lib/backend/loaded';
import { textScale } from '@/lib/device/device';
import type { GroceryProduct } from '@/lib/records/grocery.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { ProductCard, SIDE } from './ProductCard';

/** Half the width is too narrow for large words. */
const COLUMNS = textScale() > 1.5 ? 1 : 2;

/**
 * Has the shape of the real grid: three rows of COLUMNS blocks, so six blocks in two columns or
 * three in one.
 */
const GridOnItsWay = () => (
  <BlockView gap={THEME.MARGIN.medium2}>
    {[0, 1, 2].map((row) => (
      <BlockView key={row} row gap={12}>
        {Array.from({ length: COLUMNS }, (_, product) => (
          <BlockView key={product} flex>
            <Shimmer height={230} radius={THEME.BORDER_RADIUS_MS} />
          </BlockView>
        ))}
      </BlockView>
    ))}
  </BlockView>
);

/**
 * `more` is optional, so a plain loaded array fits here as well as a paged one.
 */
interface ProductGridProps
  extends Pick<Loaded<readonly GroceryProduct[]>, 'data' | 'hasFailed' | 'load'>,
    Partial<Pick<LoadedPages<GroceryProduct>, 'more'>> {
  shelf?: string;
}

/** Products in columns, however many there are. */
export function ProductGrid({ shelf, ...products }: ProductGridProps) {
  const { t } = useTranslations();
  return (
    <ListPage
      {...products}
      isPlain
      columns={COLUMNS}
      skeleton={<GridOnItsWay />}
      empty={<EmptyState picture="imgCartEmpty" message={t('GROCERY_SEARCH_NOT_FOUND_CONTENT')} />}
      renderItem={({ item, index }) => (
        <ProductCard
          product={item}
          shelf={shelf}
          style={[styles.cell, COLUMNS === 1 ? styles.alone : index % 2 ? styles.right : styles.left]}
        />
      )}
      testID="productGrid"
    />
  );
}

/**
 * At two columns, items 0 and 2 take `left` and items 1 and 3 `right`; their margins of 6 add up
 * to the 12 between the skeleton's blocks.
 */
const styles = StyleSheet.create({
  cell: { marginBottom: THEME.MARGIN.medium2 },
  alone: { width: SIDE, maxWidth: '100%' },
  left: { marginRight: 6 },
  right: { marginLeft: 6 },
});
