/*
 * Draws a card whose title shows or hides a Markdown text. The component holds the open state
 * itself; a parent can set only its first value and hears of taps through `onOpen`. Ink, weight,
 * arrow and title padding all follow from that state.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AnimationHelpers } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { Markdown } from '../text/Markdown';

export interface BoxDropDowProps {
  title: string;
  /**
   * Without it the whole card is left out, title included.
   */
  content?: string;
  /**
   * Read on the first render only; a later change neither opens nor closes the card.
   */
  isDefaultOpen?: boolean;
  shadow?: boolean;
  /** On every tap, also on the closing one. */
  onOpen?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A card that opens on a tap and shows its text. */
export function BoxDropDow({
  title,
  content,
  isDefaultOpen = false,
  shadow = true,
  onOpen,
  containerStyle,
  testID,
}: BoxDropDowProps) {
  const [isOpen, setOpen] = useState(isDefaultOpen);
  // This return must stay below `useState`: React needs the same hooks on each render, and
  // `content` may arrive later.
  if (!content) return null;
  const press = () => {
    onOpen?.();
    // Asked for before the state changes, because a layout animation applies to the next layout.
    AnimationHelpers.runLayoutAnimation('easeInEaseOut', 100);
    setOpen(!isOpen);
  };
  const ink = isOpen ? THEME.PRIMARY_COLOR : THEME.COLOR.black;
  return (
    <BlockView shadow={shadow} style={[styles.card, containerStyle]}>
      <Touchable aria-expanded={isOpen} testID={testID} onPress={press}>
        <BlockView row horizontal style={[styles.title, isOpen && styles.open]}>
          <CText flex bold={isOpen} color={ink}>
            {title}
          </CText>
          <Icon name={isOpen ? 'iconArrowUp' : 'iconArrowDown'} size={20} color={ink} />
        </BlockView>
      </Touchable>
      {isOpen ? (
        <BlockView padding={{ horizontal: 16, top: 6, bottom: 16 }}>
          <Markdown text={content} />
        </BlockView>
      ) : null}
    </BlockView>
  );
}

/**
 * `open` removes the title's lower padding and lower round corners, so that title and text look
 * like one piece.
 */
const styles = StyleSheet.create({
  card: { marginTop: 8, borderRadius: THEME.BORDER_RADIUS, backgroundColor: THEME.COLOR.white },
  title: { padding: 16, borderRadius: THEME.BORDER_RADIUS, backgroundColor: THEME.COLOR.white },
  open: { paddingBottom: 0, borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
});
