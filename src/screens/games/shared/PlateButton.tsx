import { StyleSheet } from 'react-native';
import { Spinner } from '@/components/blocks/Spinner';
import { Touchable, type TouchableProps } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { isTextLarge } from '@/lib/device/device';
import { THEME } from '@/lib/theme';

export interface PlateButtonProps
  extends Pick<TouchableProps, 'onPress' | 'disabled' | 'isSubmit' | 'busy' | 'testID'> {
  title: string;
  /** Address of the picture that the words stand on; it is stretched. Without one they stand on `color`. */
  plate?: string;
  /** Address of a small picture before the words. */
  icon?: string;
  color?: string;
  titleColor?: string;
  titleSize?: number;
  width: number;
  height: number;
}

/** The button of the games: words on a picture that the campaign sends. */
export function PlateButton({
  title,
  plate,
  icon,
  color = THEME.SECONDARY_COLOR,
  titleColor = THEME.COLOR.white,
  titleSize = 16,
  width,
  height,
  ...press
}: PlateButtonProps) {
  // Large words keep to their line rather than break.
  const isFitted = Boolean(icon) || isTextLarge();
  const ground = plate ? undefined : press.disabled ? '#DDDDDD' : color;
  return (
    <Touchable {...press} style={[styles.button, { width, minHeight: height, backgroundColor: ground }]}>
      {plate ? <CachedImage source={{ uri: plate }} resizeMode="stretch" style={StyleSheet.absoluteFill} /> : null}
      <BlockView row center gap={THEME.MARGIN.small3} style={[styles.words, plate ? styles.raised : null]}>
        {press.busy ? (
          <Spinner size="small" color={titleColor} style={styles.icon} />
        ) : icon ? (
          <CachedImage source={{ uri: icon }} style={styles.icon} />
        ) : null}
        <CText
          bold
          center
          color={titleColor}
          size={titleSize}
          numberOfLines={isFitted ? 1 : 2}
          adjustsFontSizeToFit={isFitted}
          style={styles.title}
        >
          {title}
        </CText>
      </BlockView>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: THEME.BORDER_RADIUS_MS, overflow: 'hidden' },
  words: { maxWidth: '100%', paddingHorizontal: THEME.MARGIN.small2 },
  // The lower edge of a plate is its shadow.
  raised: { paddingBottom: 4 },
  icon: { width: 24, height: 24 },
  title: { flexShrink: 1 },
});
