/*
 * Draws a card with a saved address that can be pressed and, if wanted, a button to edit it. The
 * two are neighbours in a row, not one inside the other, so each has its own press handler.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { IconButton } from '../buttons/IconButton';
import { Touchable, type TouchableProps } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { Detail } from '../text/Detail';

export interface LocationItemProps {
  /**
   * Stands in bold above the address and is left out when empty. It also ends the edit button's
   * label, so that a screen reader tells several cards apart; without it the label is just the
   * word for editing.
   */
  shortAddress?: string;
  address?: string;
  onPress?: TouchableProps['onPress'];
  /** Offers to change the place, where both are given. */
  isShowUpdate?: boolean;
  /**
   * `isShowUpdate` alone draws no button, as it would have nothing to call.
   */
  onPressUpdate?: () => void;
  isHideIcon?: boolean;
  /**
   * Comes after the card's own style and so wins over it.
   */
  containerStyle?: StyleProp<ViewStyle>;
  testIDs?: { item?: string; editBtn?: string };
}

/** A saved place to choose. */
export function LocationItem({ shortAddress, address, onPress, testIDs, ...props }: LocationItemProps) {
  const { t } = useTranslations();
  return (
    <BlockView row style={[styles.card, props.containerStyle]}>
      <Touchable onPress={onPress} testID={testIDs?.item} style={styles.place}>
        {props.isHideIcon ? null : <Icon name="map-marker-alt" size={24} />}
        <BlockView flex gap={2}>
          {shortAddress ? (
            <CText bold size={THEME.FONT_SIZE.medium2} numberOfLines={2}>
              {shortAddress}
            </CText>
          ) : null}
          <Detail numberOfLines={5}>{address}</Detail>
        </BlockView>
      </Touchable>
      {props.isShowUpdate && props.onPressUpdate ? (
        <IconButton
          name="icChange"
          label={[t('EDIT'), shortAddress].filter(Boolean).join(', ')}
          onPress={props.onPressUpdate}
          testID={testIDs?.editBtn}
          style={styles.edit}
        />
      ) : null}
    </BlockView>
  );
}

/**
 * `flex: 1` on the place gives it all the width that the edit button leaves.
 */
const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
  place: {
    flex: 1,
    flexDirection: 'row',
    gap: THEME.MARGIN.small3,
    paddingHorizontal: THEME.MARGIN.medium,
    paddingVertical: 14,
  },
  edit: { marginTop: 4, marginRight: 4 },
});
