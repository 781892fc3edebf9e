import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, Platform, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { type AppImageSource, CachedImage } from '@/components/images/CachedImage';
import { BlockView } from '@/components/layout/BlockView';
import { Layer } from '@/components/panels/layers';
import { ConfigHelpers } from '@/lib/device/build';
import { useReducedMotion } from '@/lib/device/motion';
import { THEME } from '@/lib/theme';
import { onBackKey } from '@/platform/backKey';
import { holdFocus } from '@/platform/focus';

interface PictureBox {
  source: AppImageSource;
  width: number;
  height?: number;
}

interface CelebrationProps {
  isVisible: boolean;
  /** What screen readers call it. */
  label: string;
  /** Back key, Escape, and with `closesOutside` a tap beside it. Without it only the buttons lead on. */
  onLeave?: () => void;
  closesOutside?: boolean;
  /** Colour of the veil over the screen. */
  veil?: string;
  /** Stretched behind everything: a card, a plate. */
  background?: AppImageSource;
  /** The background is plain: a card is cut out of it, with room around what stands there. */
  isCard?: boolean;
  /** Behind the gift, in its middle: rays, a ring. */
  glow?: PictureBox;
  /** What was won. It grows into its place. */
  gift?: PictureBox & {
    duration?: number;
    /** A picture with a ground of its own, not a drawing cut out. */
    isFramed?: boolean;
  };
  /** Above the gift. */
  header?: ReactNode;
  /** Below it: what it is called, what comes next. */
  children?: ReactNode;
  buttons: ReactNode;
  /** Anywhere on the screen, such as a close button at its corner. */
  corner?: ReactNode;
  width: number;
  testID?: string;
}

/** What a game shows when something was won. */
export function Celebration(props: CelebrationProps) {
  return props.isVisible ? (
    <Layer>
      <Shown {...props} />
    </Layer>
  ) : null;
}

function Shown({ label, onLeave, veil = 'rgba(4, 6, 20, 0.8)', width, testID, ...content }: CelebrationProps) {
  const { closesOutside, background, isCard, glow, gift, header, children, buttons, corner } = content;
  const layer = useRef<React.ComponentRef<typeof View>>(null);
  const box = useRef<React.ComponentRef<typeof View>>(null);
  const leave = useRef(onLeave);
  useEffect(() => {
    leave.current = onLeave;
  });
  useEffect(() => {
    const release = layer.current && box.current ? holdFocus(layer.current, box.current) : undefined;
    const answer = () => {
      leave.current?.();
      return true;
    };
    const forget = onBackKey(answer, { escape: true });
    return () => {
      forget();
      release?.();
    };
  }, []);

  const growth = useGrowth(gift?.duration ?? 300);
  const boxOf = ({ width: side, height = side }: PictureBox) => ({ width: side, height });
  return (
    <Animated.View ref={layer} style={[StyleSheet.absoluteFill, { backgroundColor: veil, opacity: growth.veil }]}>
      <ScrollView contentContainerStyle={styles.middle} showsVerticalScrollIndicator={false}>
        {closesOutside ? (
          <Pressable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onLeave} />
        ) : null}
        <View
          ref={box}
          role="dialog"
          aria-modal
          aria-label={label}
          tabIndex={-1}
          style={[{ width }, isCard && styles.card]}
          testID={testID}
        >
          {background ? (
            <CachedImage
              source={background}
              resizeMode={isCard ? 'cover' : 'stretch'}
              style={StyleSheet.absoluteFill}
            />
          ) : null}
          {header}
          {gift || glow ? (
            <BlockView center style={glow && { minHeight: glow.height ?? glow.width }}>
              {glow ? <CachedImage source={glow.source} style={[styles.glow, boxOf(glow)]} /> : null}
              {gift ? (
                <Animated.View style={growth.gift}>
                  <CachedImage
                    source={gift.source}
                    resizeMode={gift.isFramed ? 'cover' : undefined}
                    style={[boxOf(gift), gift.isFramed && styles.framed]}
                  />
                </Animated.View>
              ) : null}
            </BlockView>
          ) : null}
          {children}
          <BlockView row center gap={THEME.MARGIN.small3} style={styles.buttons}>
            {buttons}
          </BlockView>
        </View>
      </ScrollView>
      {corner}
    </Animated.View>
  );
}

/** The veil falls, then the gift grows into its place. Who wants less motion sees both fade in. */
function useGrowth(duration: number) {
  const isReduced = useReducedMotion();
  const [isStill] = useState(ConfigHelpers.isE2ETesting);
  const [veil] = useState(() => new Animated.Value(isStill ? 1 : 0));
  const [growth] = useState(() => new Animated.Value(isStill ? 1 : 0));
  useEffect(() => {
    if (isStill) return undefined;
    const to = (value: Animated.Value, time: number) =>
      Animated.timing(value, {
        toValue: 1,
        duration: time,
        easing: Easing.out(Easing.back(1.4)),
        useNativeDriver: Platform.OS !== 'web',
        isInteraction: false,
      });
    const show = Animated.sequence([
      Animated.timing(veil, { toValue: 1, duration: 200, useNativeDriver: Platform.OS !== 'web' }),
      to(growth, duration),
    ]);
    show.start();
    return () => show.stop();
  }, [isStill, veil, growth, duration]);
  const scale = growth.interpolate({ inputRange: [0, 1], outputRange: [0.3, 1] });
  const opacity = growth.interpolate({ inputRange: [0, 0.5], outputRange: [0, 1], extrapolate: 'clamp' });
  return { veil, gift: isReduced ? { opacity } : { opacity, transform: [{ scale }] } };
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: THEME.MARGIN.large2 },
  card: { padding: THEME.MARGIN.medium2, overflow: 'hidden', borderRadius: THEME.BORDER_RADIUS_MEDIUM },
  glow: { position: 'absolute' },
  framed: { borderWidth: 4, borderColor: THEME.COLOR.white, borderRadius: THEME.BORDER_RADIUS_MEDIUM },
  buttons: { marginTop: THEME.MARGIN.large2 },
});
