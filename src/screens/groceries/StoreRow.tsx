/*
 * Draws one store as a radio option: picture, name, and a line with its kind and distance. It
 * keeps no state; the caller says whether the store is chosen and what a press does.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { GroceryStore } from '@/lib/records/grocery.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

interface StoreRowProps {
  /**
   * Picture, type and distance may be missing. Empty parts are filtered out before joining, so the
   * separator stands only between two present ones; a distance of 0 is left out as well.
   */
  store: GroceryStore;
  /**
   * Goes to `aria-checked` and also swaps the caret for a filled check mark.
   */
  isChosen: boolean;
  /**
   * The result is typed as unknown, so a handler that returns a promise fits too.
   */
  onPress: () => unknown;
}

/** A store that serves the place of the booking. */
export function StoreRow({ store: { _id, text, type, image, distance }, isChosen, onPress }: StoreRowProps) {
  const { t, locale } = useTranslations();
  return (
    <Touchable role="radio" aria-checked={isChosen} onPress={onPress} style={styles.row} testID={`store_${_id}`}>
      {image ? <FastImage source={{ uri: image }} style={styles.picture} /> : null}
      <BlockView flex>
        <CText bold size={THEME.FONT_SIZE.medium2}>
          {getTextWithLocale(text, locale)}
        </CText>
        <CText color={THEME.COLOR.black3}>
          {[type && getTextWithLocale(type.text, locale), distance && t('DISTANCE', { t: distance })]
            .filter(Boolean)
            .join(' · ')}
        </CText>
      </BlockView>
      {isChosen ? (
        <Icon name="check-circle-fill" size={24} color={THEME.PRIMARY_COLOR} />
      ) : (
        <Icon bold name="caret-right" size={16} color={THEME.COLOR.black3} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 88,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  picture: { width: 64, height: 64, borderRadius: 12 },
});
