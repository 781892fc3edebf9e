import { useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { IconButton, type IconButtonProps } from '../buttons/IconButton';
import { WayBack } from '../buttons/WayBack';
import { CText } from '../text/CText';
import { BlockView, useInsets } from './BlockView';

const HEIGHT = 52;

/** For a page that begins with a picture, half as high as wide: whether that is scrolled away. */
export function usePicture() {
  const { top } = useInsets();
  const [isGone, setGone] = useState(false);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    // A card lies over its foot.
    setGone(contentOffset.y > 0.4 * layoutMeasurement.width - top - HEIGHT);
  };
  return { isGone, onScroll };
}

export interface PictureBarProps {
  /** The picture: then texts pass below, and the bar covers them. */
  isGone: boolean;
  title?: string;
  action?: Omit<IconButtonProps, 'size' | 'style'> | false;
}

/** The way back from such a page: a round button on the picture, a bar on what follows. It comes first, as on other pages. */
export function PictureBar({ isGone, title, action }: PictureBarProps) {
  const { top } = useInsets();
  return (
    <BlockView row horizontal jBetween style={[styles.bar, { paddingTop: top }, isGone && styles.solid]}>
      <WayBack size={20} style={isGone ? styles.back : styles.round} />
      {isGone && title ? (
        <CText bold flex size={16} numberOfLines={1} aria-hidden>
          {title}
        </CText>
      ) : null}
      {action ? <IconButton size={20} {...action} style={isGone ? styles.action : styles.round} /> : null}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    left: 0,
    right: 0,
    minHeight: HEIGHT,
    paddingHorizontal: 14,
    borderBottomWidth: 1,
    borderBottomColor: 'transparent',
    pointerEvents: 'box-none',
  },
  solid: { borderBottomColor: THEME.BORDER_COLOR, backgroundColor: THEME.COLOR.white, pointerEvents: 'auto' },
  round: {
    marginLeft: 0,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: 22,
    backgroundColor: THEME.COLOR.white,
  },
  // Their ink, not their target, stands on the screen's edges.
  back: { marginLeft: -11 },
  action: { marginRight: -11 },
});
