/*
 * Draws answers as bordered chips, the wrapping row that holds them, and the picture at a chip's
 * corner. A chip keeps no state: `isChosen` comes from the owner and sets the colors, the weight
 * and `aria-checked`, while `onPress` goes straight on to `Touchable`.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { Touchable, type TouchableProps } from '../buttons/Touchable';
import { CachedImage } from '../images/CachedImage';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface ChipProps extends Pick<TouchableProps, 'onPress' | 'disabled' | 'style' | 'testID'> {
  title: string;
  isChosen?: boolean;
  /** Shrinks rather than break. */
  isAmount?: boolean;
  /** The address of a small picture at its corner. */
  frame?: string;
}

/**
 * Draws nothing without an address, so callers can pass an optional one as it is. Its position is
 * absolute and takes no room from the title.
 */
export const Frame = ({ uri }: { uri: string | undefined }) =>
  uri ? <CachedImage source={{ uri }} style={styles.frame} /> : null;

/** A short answer, as wide as its words. Several can be chosen. */
export const Chip = ({ title, isChosen = false, isAmount = false, frame, disabled, style, ...props }: ChipProps) => (
  <Touchable
    role="checkbox"
    aria-checked={isChosen}
    hitSlop={2}
    disabled={disabled}
    {...props}
    style={[styles.chip, isChosen && styles.chosen, disabled && styles.off, style]}
  >
    <CText
      center
      size={THEME.FONT_SIZE.medium2}
      numberOfLines={isAmount ? 1 : undefined}
      adjustsFontSizeToFit={isAmount}
      bold={isChosen}
      color={isChosen ? THEME.COLOR.white : disabled ? THEME.COLOR.grey : undefined}
    >
      {title}
    </CText>
    <Frame uri={frame} />
  </Touchable>
);

/**
 * Wraps chips onto further rows, with the same gap between rows as between chips.
 */
export const Chips = ({ children, isCentered }: { children: ReactNode; isCentered?: boolean }) => (
  <BlockView row wrap gap={THEME.MARGIN.small2} justify={isCentered ? 'center' : undefined}>
    {children}
  </BlockView>
);

/**
 * Order counts where these are combined: `off` comes after `chosen` and replaces its border and
 * background, and the caller's `style` comes last. The least height of 40 and a `hitSlop` of 2 on
 * each side give 44 to press.
 */
const styles = StyleSheet.create({
  chip: {
    maxWidth: '100%',
    minHeight: 40,
    justifyContent: 'center',
    paddingVertical: THEME.MARGIN.tiny3,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
  chosen: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.PRIMARY_COLOR },
  frame: { position: 'absolute', top: -10, right: -8, width: 24, height: 24 },
  off: { borderColor: THEME.UNDERLAY_COLOR, backgroundColor: THEME.UNDERLAY_COLOR },
});
