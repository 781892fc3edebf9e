/*
 * Draws grocery products as cards, one by one or in a sideways row, each with a button that puts
 * it in the cart. Quantities are read from the store and changed there. Which card shows its
 * buttons for more and less is shared through a context, so that one card at a time is open across
 * all the shelves beneath the same provider. The same context opens the close look at a product,
 * unless the card has an `onPress` of its own.
 */
import { FlashList } from '@shopify/flash-list';
import { createContext, use } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { ChangeQuantity } from '@/components/choices/ChangeQuantity';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { renderScrollComponent } from '@/components/loaded/scrolling';
import { CText } from '@/components/text/CText';
import { Detail } from '@/components/text/Detail';
import { DeviceHelper, textScale } from '@/lib/device/device';
import type { GroceryProduct } from '@/lib/records/grocery.ts';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { say } from '@/platform/focus';
import { ListRow } from '@/platform/listRows';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { changeQuantity, quantityOf } from './slice';

interface Shelves {
  /** The one product whose quantity is being changed, by where it lies. */
  changed: string | null;
  /**
   * Takes the place of the card to open, or null to close whichever is open.
   */
  change: (place: string | null) => void;
  show: (product: GroceryProduct) => void;
}

/**
 * Without a provider these defaults apply: no card opens and no close look appears, but the plus
 * sign still adds the first piece.
 */
export const ShelvesContext = createContext<Shelves>({ changed: null, change: () => {}, show: () => {} });

/** Names end with how much it is, which tells two of them apart: "Chicken eggs, box of 10". */
function withoutSize(name: string): [words: string, size?: string] {
  // Takes off the last word if it has a digit in it, along with a comma before it: "Milk, 500ml"
  // gives "Milk" and "500ml". A name such as "Fresh basil" does not match and stays whole, without
  // a size.
  const [, words, size] = /^(.+?),? ([^ ]*\d[^ ]*)$/.exec(name) ?? [];
  return words ? [words, size] : [name];
}

interface ProductCardProps {
  product: GroceryProduct;
  /** Tells apart the places where one product lies. */
  shelf?: string;
  /** In place of the close look over the screen. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Pressing the picture or the text opens the product; pressing the sign in the corner adds it.
 * Both are separate buttons lying side by side in the tree, so one press does not set off the
 * other.
 */
export function ProductCard({ product, shelf = '', onPress, style }: ProductCardProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { changed, change, show } = use(ShelvesContext);
  const currency = getCurrency(useAppSelector(AppSelector.settings), 2);
  // Selected for this product alone, by its id. The same product on two shelves therefore shows
  // the same number on both cards.
  const quantity = useAppSelector(quantityOf(product._id));
  // Shelf and id together, as in "Fruit/p1" and "Offers/p1". With the id alone, both cards of that
  // product would open at once.
  const place = `${shelf}/${product._id}`;
  const name = getTextWithLocale(product.text, locale);
  const [words, size] = withoutSize(name);
  // At 0 the card closes by itself: taking away the last piece brings back the plus sign, though
  // `changed` may still name this place.
  const isChanged = changed === place && quantity > 0;
  const price = writeMoney(product.price, currency);

  // The first press adds one piece and opens the card. With pieces already in the cart it only
  // opens, so a look at the number does not change it.
  const add = () => {
    change(place);
    if (quantity === 0) dispatch(changeQuantity(product, 1));
    // `quantity` is still the number from before the press. From 0 it has just become 1, so 1 is
    // said; with 3 in the cart it is 3, as nothing was added.
    say(`${name}: ${quantity || 1}`);
  };
  return (
    <BlockView role="article" style={[styles.card, style]}>
      <Touchable
        onPress={onPress ?? (() => show(product))}
        aria-label={`${name}, ${price}`}
        testID={`${shelf}_${name}`}
        style={styles.product}
      >
        <FastImage source={{ uri: product.image }} style={styles.picture} />
        <CText numberOfLines={2}>{words}</CText>
        <Detail numberOfLines={1}>{size}</Detail>
        <CText bold numberOfLines={1}>
          {price}
        </CText>
      </Touchable>
      {isChanged ? (
        <>
          <BlockView style={styles.veil} />
          <ChangeQuantity
            quantity={quantity}
            onIncrease={() => dispatch(changeQuantity(product, 1))}
            onDecrease={() => dispatch(changeQuantity(product, -1))}
            name={name}
            containerStyle={styles.changer}
            index={name}
          />
        </>
      ) : (
        <Touchable
          aria-label={quantity > 0 ? `${name}: ${quantity}` : `${t('GROCERY_ADD_TO_CART')}: ${name}`}
          hitSlop={8}
          onPress={add}
          style={[styles.sign, quantity > 0 && styles.chosen]}
          testID={`add_${shelf}_${name}`}
        >
          {quantity > 0 ? (
            <CText bold size={THEME.FONT_SIZE.medium2} color={THEME.COLOR.white}>
              {quantity}
            </CText>
          ) : (
            <Icon bold name="icPlus2" size={18} color={THEME.SECONDARY_COLOR} />
          )}
        </Touchable>
      )}
    </BlockView>
  );
}

interface ProductRowProps {
  products: readonly GroceryProduct[];
  shelf: string;
  /**
   * Gets the product that was pressed. Left out, the cards fall back on the close look from the
   * context.
   */
  onPress?: (product: GroceryProduct) => void;
}

/** Products beside each other, from edge to edge of the screen. Only those in sight are drawn. */
export const ProductRow = ({ products, shelf, onPress }: ProductRowProps) => (
  <View style={styles.row}>
    <FlashList
      horizontal
      data={products as GroceryProduct[]}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item }) => (
        <ProductCard
          key={item._id}
          product={item}
          shelf={shelf}
          onPress={onPress && (() => onPress(item))}
          style={{ width: SIDE }}
        />
      )}
      ItemSeparatorComponent={Gap}
      drawDistance={400}
      renderScrollComponent={renderScrollComponent}
      CellRendererComponent={ListRow}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.ends}
    />
  </View>
);

/**
 * The space between two cards, drawn as a separator, so there is none before the first or after
 * the last.
 */
const GAP = 12;
const Gap = () => <BlockView width={GAP} />;
/**
 * The width of a card in a row, and so the height of its square picture. At a window width of 390
 * and a text scale of 1 it is 130; at a scale of 1.5 it is 195, which leaves larger text more
 * room. It is worked out once, when the module loads.
 */
export const SIDE = Math.round((textScale() * DeviceHelper.WINDOW.WIDTH) / 3);
/** Thai has marks in two storeys; there is room for them. */
const WORDS = 98 * textScale();

/**
 * A row has a fixed height, made of the picture and the space for the words: 130 + 98 = 228 in the
 * example above. The veil is the same square as the picture and lies right over it, letting
 * touches through to the product. Rows reach out over the page's padding and `ends` puts it back
 * inside the list, so cards scroll to the edge but the first one starts in line with the text.
 */
const styles = StyleSheet.create({
  card: { minWidth: 0 },
  product: { gap: 2 },
  picture: {
    width: '100%',
    aspectRatio: 1,
    marginBottom: 6,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  veil: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    aspectRatio: 1,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: 'rgba(0, 0, 0, 0.07)',
    pointerEvents: 'none',
  },
  changer: { top: 6, right: 6, bottom: 'auto' },
  sign: {
    position: 'absolute',
    top: 6,
    right: 6,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 32,
    minHeight: 32,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: 16,
    backgroundColor: THEME.COLOR.white,
  },
  chosen: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.PRIMARY_COLOR },
  row: { height: SIDE + WORDS, marginHorizontal: -THEME.MARGIN.medium2 },
  ends: { paddingHorizontal: THEME.MARGIN.medium2 },
});
