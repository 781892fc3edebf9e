/*
 * Draws grocery items as rows, either to be read or to be changed. The list remembers which single
 * row is open, and the rows get their state and their way to open from it. Changes go straight to
 * the cart in the store and come back as new `items`, so no quantity is kept here. Without
 * `isChangeable` the rows get no `change` at all, and with it go the delete button, the quantity
 * buttons and the touchable box.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { ChangeQuantity } from '@/components/choices/ChangeQuantity';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { BlockView, MOST_OF_ROW } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { GroceryCartItem } from '@/lib/records/grocery.ts';
import { THEME } from '@/lib/theme';
import { writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppDispatch } from '@/state/store';
import { changeQuantity, setQuantity } from './slice';

interface FoodRowProps {
  item: GroceryCartItem;
  index: number;
  currency: string;
  /** Left out where the cart is only read. */
  change?: { isOpen: boolean; open: () => void };
}

/**
 * One item in one of three forms: read only, with a box to press, or open with buttons for more
 * and less. Deleting sets the quantity to 0. The price at the end is that of one piece: three at
 * 20000 still show 20000.
 */
function FoodRow({ item, index, currency, change }: FoodRowProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { text, image, quantity, price } = item;
  // Typed by hand it has the languages of whoever typed it.
  const name = getTextWithLocale(text, locale) || Object.values(text)[0] || '';
  // The same number is used in a touchable frame and in a plain one, so both look alike.
  const box = (
    <CText bold center size={THEME.FONT_SIZE.medium2}>
      {quantity}
    </CText>
  );
  // The line is drawn above each row but the first, so none stands at the top or the bottom of the
  // list.
  return (
    <BlockView
      row
      horizontal
      jBetween
      gap={12}
      style={[styles.row, index > 0 && styles.line, change?.isOpen && styles.open]}
    >
      <BlockView center style={styles.picture}>
        {image ? (
          <FastImage source={{ uri: image }} style={styles.image} />
        ) : (
          <Icon name="iconProductAmount" size={28} color={THEME.PRIMARY_COLOR} />
        )}
      </BlockView>
      <BlockView flex style={MOST_OF_ROW}>
        <CText bold numberOfLines={3}>
          {name}
        </CText>
        {change ? (
          <Touchable
            aria-label={`${t('DELETE')}: ${name}`}
            hitSlop={{ top: 10, bottom: 10, left: 10, right: 10 }}
            onPress={() => dispatch(setQuantity(item, 0))}
            style={styles.remove}
            testID={`deleteProduct${index}`}
          >
            <Icon name="trash" size={16} color={THEME.COLOR.black3} />
            <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
              {t('DELETE')}
            </CText>
          </Touchable>
        ) : null}
      </BlockView>
      {change?.isOpen ? (
        <ChangeQuantity
          quantity={quantity}
          onIncrease={() => dispatch(changeQuantity(item, 1))}
          onDecrease={() => dispatch(changeQuantity(item, -1))}
          name={name}
          containerStyle={styles.changer}
          index={index}
        />
      ) : change ? (
        <Touchable
          aria-label={`${name}: ${quantity}`}
          hitSlop={10}
          onPress={change.open}
          style={styles.box}
          testID={`changeQuantity${index}`}
        >
          {box}
        </Touchable>
      ) : (
        <BlockView style={styles.box}>{box}</BlockView>
      )}
      <CText bold right numberOfLines={1} style={styles.price}>
        {writeMoney(price, currency)}
      </CText>
    </BlockView>
  );
}

interface FoodListProps {
  items: readonly GroceryCartItem[];
  /** Its sign. */
  currency: string;
  /**
   * Off unless asked for, so a list of goods already booked cannot be changed by accident.
   */
  isChangeable?: boolean;
}

/** What is bought, each with its number and the price of one. */
export function FoodList({ items, currency, isChangeable = false }: FoodListProps) {
  // An id and not an index, so the right row stays open when one above it is deleted. Holding a
  // single id also means that opening one row closes the other.
  const [openId, open] = useState<string | null>(null);
  return (
    <View
      onStartShouldSetResponder={() => {
        // A touch that no button in the rows claims closes the open row. Answering false leaves
        // the touch unclaimed, so that a scroll view around the list can still have it.
        open(null);
        return false;
      }}
    >
      {items.map((item, index) => (
        <FoodRow
          key={item._id}
          item={item}
          index={index}
          currency={currency}
          change={isChangeable ? { isOpen: item._id === openId, open: () => open(item._id) } : undefined}
        />
      ))}
    </View>
  );
}

/**
 * Rows reach this far out on both sides and have the same padding inside. The text thus stays in
 * line with the page, while the colour of an open row and the lines run on to the edge.
 */
const EDGE = THEME.MARGIN.medium2;

const styles = StyleSheet.create({
  row: { minHeight: 82, marginHorizontal: -EDGE, paddingHorizontal: EDGE, paddingVertical: 16 },
  line: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
  open: { backgroundColor: THEME.COLOR.lightGrey3 },
  picture: {
    width: 50,
    height: 50,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  image: { width: 50, height: 50 },
  remove: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4, marginTop: 4 },
  changer: { position: 'relative' },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 32,
    minHeight: 32,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: 8,
  },
  // With larger text it stands below, still at the right.
  price: { minWidth: 72, marginLeft: 'auto' },
});
