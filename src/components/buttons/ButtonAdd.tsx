/*
 * Two rows to press without state of their own, both built on Touchable, which brings the lock
 * during a promise and the dimming, and switches a row off when it has no `onPress`. The first
 * centres a round mark and a bold word on a white band; the second sets an image and a plain word
 * side by side.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { IconName } from '@/lib/built/icons';
import { THEME } from '@/lib/theme';
import type { AppImageSource } from '../images/CachedImage';
import { IconImage } from '../images/FastImage';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { Touchable, type TouchableProps } from './Touchable';

interface ButtonAddProps {
  onPress?: TouchableProps['onPress'];
  titleButton?: string;
  iconName?: IconName;
  /**
   * Paints the circle and the words alike. Left out, the circle takes the secondary colour, while
   * the words get none from here.
   */
  color?: string;
  colorIcon?: string;
  /**
   * Removes the circle together with its icon, so `iconName` and `colorIcon` then have no effect.
   */
  hideIcon?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A light row that adds one more of something. */
export const ButtonAdd = ({ iconName = 'plus', colorIcon = THEME.COLOR.white, color, ...props }: ButtonAddProps) => (
  <Touchable onPress={props.onPress} testID={props.testID} style={[styles.add, props.containerStyle]}>
    {!props.hideIcon && (
      <BlockView round={24} center backgroundColor={color ?? THEME.SECONDARY_COLOR}>
        <Icon name={iconName} color={colorIcon} size={THEME.FONT_SIZE.small} />
      </BlockView>
    )}
    {props.titleButton && (
      <CText bold size={THEME.FONT_SIZE.medium} color={color} margin={{ left: THEME.MARGIN.small }}>
        {props.titleButton}
      </CText>
    )}
  </Touchable>
);

interface ButtonIconProps {
  icon: AppImageSource;
  label?: string;
  /**
   * Side of the image in points; the row stays at least 44 high, however small this is.
   */
  size?: number;
  onPress?: TouchableProps['onPress'];
}

/** An icon and a word in a row. */
export const ButtonIcon = ({ icon, label, size = 20, onPress }: ButtonIconProps) => (
  <Touchable onPress={onPress} style={styles.icon}>
    <IconImage source={icon} size={size} />
    {label && <CText margin={{ left: THEME.MARGIN.small2 }}>{label}</CText>}
  </Touchable>
);

const styles = StyleSheet.create({
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: THEME.MARGIN.large,
    paddingVertical: THEME.MARGIN.large,
    backgroundColor: THEME.COLOR.white,
  },
  icon: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
});
