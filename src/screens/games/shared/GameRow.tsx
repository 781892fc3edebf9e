/*
 * Draws one row on the campaign's picture: an image, a title, a text and a mark at the right.
 * Everything but the title is optional, and the row can be pressed only when it is given onPress.
 * Pictures and the text colour come from the look in the game's context, so it has to stand inside
 * a game, also when a sheet is drawn elsewhere.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { BlockView } from '@/components/layout/BlockView';
import { RichText } from '@/components/panels/RichText';
import { CText } from '@/components/text/CText';
import { Colors } from '@/lib/constants/theme.ts';
import { THEME } from '@/lib/theme';
import { textColorOn, useGame } from './game';

interface GameRowProps {
  /** At the left. */
  image?: string;
  title: string;
  /** Markdown. */
  text?: string;
  /** Turns that it brings, at the right. */
  gain?: number;
  /** Done: a tick takes the place of the gain. */
  isChecked?: boolean;
  onPress?: () => void;
  testID?: string;
}

/**
 * Without an address it draws nothing, so a campaign may leave out an icon and the row still
 * stands.
 */
const Mark = ({ uri, size }: { uri?: string; size: number }) =>
  uri ? <CachedImage source={{ uri }} style={{ width: size, height: size }} /> : null;

/** A mission, a gift or turns received: one row of a game's sheet. */
export function GameRow({ image, title, text, gain, isChecked, onPress, testID }: GameRowProps) {
  const { look } = useGame();
  // Chosen for the row's own picture, since the text lies on that and not on the sheet's ground.
  const textColor = textColorOn(look.row, look);
  let end: ReactNode = null;
  // The tick wins over the gain: a done mission worth 2 turns shows no +2. A gain of 0 or none
  // leaves the place empty.
  if (isChecked) end = <Mark uri={look.iconChecked} size={24} />;
  else if (gain)
    end = (
      <>
        <CText bold size={16} color={Colors.primary800}>
          +{gain}
        </CText>
        <Mark uri={look.iconReward} size={24} />
      </>
    );
  // Without onPress it is disabled and has no button role, so screen readers do not offer a press
  // that does nothing; the arrow beside the title is left out as well.
  return (
    <Touchable
      onPress={onPress}
      disabled={!onPress}
      role={onPress ? 'button' : undefined}
      testID={testID}
      style={styles.row}
    >
      <CachedImage source={{ uri: look.row }} resizeMode="cover" style={StyleSheet.absoluteFill} />
      {image ? <CachedImage source={{ uri: image }} resizeMode="cover" style={styles.image} /> : null}
      <BlockView flex gap={4}>
        <BlockView row horizontal gap={12}>
          <CText flex bold size={16} color={textColor}>
            {title}
          </CText>
          {onPress ? <Mark uri={look.iconNext} size={16} /> : null}
        </BlockView>
        <BlockView row horizontal gap={12} style={styles.second}>
          <BlockView flex>
            {text ? <RichText text={text} style={{ fontSize: 12, lineHeight: 18, color: textColor }} /> : null}
          </BlockView>
          <BlockView row horizontal gap={6}>
            {end}
          </BlockView>
        </BlockView>
      </BlockView>
    </Touchable>
  );
}

/**
 * The clipping keeps the stretched picture inside the round corners. The second line is at least
 * 24 high, the size of the marks, so a row without text or mark is as tall as one with only a
 * mark.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingVertical: 12,
    borderRadius: THEME.BORDER_RADIUS_MS,
    overflow: 'hidden',
    backgroundColor: THEME.COLOR.white,
  },
  image: { width: 48, height: 48, borderRadius: THEME.BORDER_RADIUS },
  second: { minHeight: 24 },
});
