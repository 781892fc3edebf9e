/*
 * Draws a square tile that acts as a checkbox, with the picture at the bottom and the ring, the
 * duration and a dark layer stacked over it in that order. It keeps no state: the owner says
 * whether it is selected and changes that in onPress.
 */
import { StyleSheet, View } from 'react-native';
import { formatDuration } from '@/lib/dates/dates';
import { THEME } from '@/lib/theme';
import { Touchable } from '../../buttons/Touchable';
import { Image } from '../../images/NetImage';
import { BlockView } from '../../layout/BlockView';
import { CText } from '../../text/CText';

export interface GalleryItemProps {
  source: { uri: string };
  label?: string;
  /**
   * Both width and height.
   */
  size?: number;
  /**
   * Passed to formatDuration; missing or 0 shows no label.
   */
  duration?: number;
  isSelected?: boolean;
  /**
   * Stops presses and darkens the whole tile, duration included.
   */
  disable?: boolean;
  onPress?: () => void;
}

/** One photo or video to tick. */
export function GalleryItem({ source, label, size = 150, duration, isSelected, disable, onPress }: GalleryItemProps) {
  // Disabled goes before selected. A tile that is both has a grey ring, but keeps the dot in the
  // primary colour and is still read out as checked.
  const ring = disable ? THEME.COLOR.grey : isSelected ? THEME.PRIMARY_COLOR : THEME.COLOR.white;
  return (
    <Touchable
      role="checkbox"
      aria-checked={Boolean(isSelected)}
      aria-label={label}
      disabled={disable}
      onPress={onPress}
      style={[styles.tile, { width: size, height: size }]}
    >
      <Image source={source} alt="" contentFit="cover" recyclingKey={source.uri} style={StyleSheet.absoluteFill} />
      <BlockView center style={[styles.ring, { borderColor: ring }]}>
        {isSelected ? <BlockView round={10} backgroundColor={THEME.PRIMARY_COLOR} /> : null}
      </BlockView>
      {duration ? (
        <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.white} style={styles.duration}>
          {formatDuration(duration)}
        </CText>
      ) : null}
      {disable ? <View style={[StyleSheet.absoluteFill, styles.tooLong]} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: { borderRadius: THEME.BORDER_RADIUS, overflow: 'hidden', backgroundColor: THEME.COLOR.grey2 },
  ring: { position: 'absolute', top: 4, right: 4, width: 20, height: 20, borderRadius: 10, borderWidth: 2 },
  duration: { position: 'absolute', right: 4, bottom: 4 },
  tooLong: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
});
