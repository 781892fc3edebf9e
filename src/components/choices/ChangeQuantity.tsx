/*
 * Draws a stepper that fades in at the right edge of the box around it. It keeps no count: both
 * buttons only call back, and the number changes when the owner passes a new `quantity`. Its one
 * state is the opacity, which runs from 0 to 1 after mounting.
 */
import { useEffect, useState } from 'react';
import { Animated, Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { NORMALIZE_SIZE, normalize } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

export interface ChangeQuantityProps {
  quantity: number;
  onIncrease: () => void;
  /**
   * Called for the last piece too; removal has no callback of its own.
   */
  onDecrease: () => void;
  /** Of what; for screen readers. */
  name: string;
  /**
   * Applied after `overlay` but before the opacity, so it can move the stepper without stopping
   * the fade.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /** Ends the test ids. */
  index?: string | number;
}

/**
 * The height of the count, and the base for `SIGN`, which makes the buttons 8 larger.
 */
const SIDE = normalize(NORMALIZE_SIZE.SIZE_28);
/** As large as a card has room for; its edges reach further. */
const SIGN = SIDE + 8;

/** Lies over the end of a card. With one piece left, minus takes it away. */
export function ChangeQuantity({
  quantity,
  onIncrease,
  onDecrease,
  name,
  containerStyle,
  index = '1',
}: ChangeQuantityProps) {
  const { t } = useTranslations();
  // The function makes one `Animated.Value` for the life of the component; a bare `new` would
  // build another at each render and drop it.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // Browsers have no native driver, so there the animation runs in JavaScript.
    Animated.timing(opacity, { toValue: 1, duration: 300, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [opacity]);
  // True for 0 and below as well. It changes the icon and the label only, so it is up to the owner
  // to take the piece away when `onDecrease` comes at 1.
  const isLast = quantity <= 1;
  return (
    <Animated.View style={[styles.overlay, containerStyle, { opacity }]}>
      <BlockView row horizontal style={styles.panel}>
        <Touchable
          testID={`btnDecrease${index}`}
          aria-label={`${t(isLast ? 'STEPPER.REMOVE' : 'STEPPER.LESS')}: ${name}`}
          hitSlop={{ top: 5, bottom: 5, left: 10 }}
          onPress={onDecrease}
          style={styles.sign}
        >
          {isLast ? (
            <Icon name="imgIconDelete" size={18} color={THEME.COLOR.grey} />
          ) : (
            <Icon bold name="minus" size={18} color={THEME.PRIMARY_COLOR} />
          )}
        </Touchable>
        <BlockView center style={styles.count}>
          <CText testID={`quantity${index}`} aria-live="polite">
            {quantity}
          </CText>
        </BlockView>
        <Touchable
          testID={`btnIncrease${index}`}
          aria-label={`${t('STEPPER.MORE')}: ${name}`}
          hitSlop={{ top: 5, bottom: 5, right: 10 }}
          onPress={onIncrease}
          style={styles.sign}
        >
          <Icon bold name="icPlus2" size={18} color={THEME.PRIMARY_COLOR} />
        </Touchable>
      </BlockView>
    </Animated.View>
  );
}

/**
 * `overlay` is tied to the top, bottom and right but not to the left, so it is only as wide as its
 * panel and leaves the rest of the card free to press.
 */
const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 100,
  },
  panel: {
    padding: normalize(NORMALIZE_SIZE.SIZE_4),
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.white,
  },
  sign: { alignItems: 'center', justifyContent: 'center', width: SIGN, height: SIGN },
  count: {
    minWidth: 24,
    height: SIDE,
    marginHorizontal: 2,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightGrey3,
  },
});
