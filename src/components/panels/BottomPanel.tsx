import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  KeyboardAvoidingView,
  PanResponder,
  Platform,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { ConfigHelpers } from '@/lib/device/build';
import { useReducedMotion } from '@/lib/device/motion';
import { THEME } from '@/lib/theme';
import { onBackKey } from '@/platform/backKey';
import { holdFocus } from '@/platform/focus';
import { useInsets } from '../layout/BlockView';
import { Layer } from './layers';

export const PANEL_DURATION = ConfigHelpers.isE2ETesting ? 1 : 300;
const USES_NATIVE_DRIVER = Platform.OS !== 'web';

type Node = React.ComponentRef<typeof View>;

/** A tap outside, Escape or the back key, a pull down. */
export type WayOut = 'outside' | 'key' | 'pull';

export interface BottomPanelProps {
  isVisible: boolean;
  /** What screen readers call the panel. */
  label?: string;
  /** The customer wants to leave. */
  onLeave: (way: WayOut) => void;
  /** None of these leaves the panel; they don't reach the screen behind either. */
  isLocked?: boolean;
  /** The panel has arrived; it has left the screen. */
  onShown?: () => void;
  onGone?: () => void;
  position?: 'bottom' | 'center';
  /** Shows a handle and can be pulled down. */
  isSheet?: boolean;
  handleStyle?: StyleProp<ViewStyle>;
  /** A fixed height; else as high as its content, three quarters of the window at most. */
  height?: number;
  avoidsKeyboard?: boolean;
  /** Off for content with a list of its own. */
  scrolls?: boolean;
  /** The footer keeps clear of the home bar by itself. */
  isFlush?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Drawn behind the content, as large as the panel. */
  background?: ReactNode;
  header?: ReactNode;
  children?: ReactNode;
  footer?: ReactNode;
}

/** Everything that rises over a screen: alerts, sheets, the sign-in panel, pickers. */
export function BottomPanel(props: BottomPanelProps) {
  const { isVisible, onGone } = props;
  const [isMounted, setMounted] = useState(isVisible);
  if (isVisible && !isMounted) setMounted(true);
  if (!isMounted) return null;

  const leave = () => {
    setMounted(false);
    onGone?.();
  };
  return (
    <Layer>
      <Panel {...props} onGone={leave} />
    </Layer>
  );
}

function Panel({
  isVisible,
  label,
  onLeave,
  isLocked = false,
  onShown,
  onGone,
  position = 'bottom',
  isSheet = false,
  handleStyle,
  height,
  avoidsKeyboard = true,
  scrolls = true,
  isFlush = false,
  style,
  background,
  header,
  children,
  footer,
}: BottomPanelProps) {
  const window = useWindowDimensions();
  const insets = useInsets();
  const isReduced = useReducedMotion();
  const layer = useRef<Node>(null);
  const panel = useRef<Node>(null);
  const isCentered = position === 'center';
  const [panelHeight, setPanelHeight] = useState(window.height);
  const leave = useEffectEvent((way: WayOut) => {
    if (!isLocked) onLeave(way);
  });

  const [progress] = useState(() => new Animated.Value(0));
  const settled = useEffectEvent(() => (isVisible ? onShown : onGone)?.());
  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: isVisible ? 1 : 0,
      duration: PANEL_DURATION,
      easing: isVisible ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic),
      useNativeDriver: USES_NATIVE_DRIVER,
    });
    animation.start(({ finished }) => finished && settled());
    return () => animation.stop();
  }, [isVisible, progress]);

  useEffect(() => {
    if (!isVisible) return undefined;
    const answer = () => {
      leave('key');
      return true;
    };
    return onBackKey(answer, { escape: true });
  }, [isVisible]);

  useEffect(
    () => (isVisible && layer.current && panel.current ? holdFocus(layer.current, panel.current) : undefined),
    [isVisible],
  );

  const pull = usePull({ panelHeight, isVisible, onPulledDown: () => onLeave('pull') });
  const grip = isSheet && !isLocked ? { ...pull.handlers, style: styles.grip } : null;
  const overflow = useOverflow();

  // The second tap of an impatient customer must neither close nor answer what it has not seen yet.
  const shield = progress.interpolate({ inputRange: [0, 0.99, 1], outputRange: [0, 0, -2 * window.height] });

  const start = isCentered ? window.height : panelHeight;
  const slide = Animated.add(progress.interpolate({ inputRange: [0, 1], outputRange: [start, 0] }), pull.distance);
  // The content waits until the panel has nearly arrived.
  const content = progress.interpolate({ inputRange: [0, 0.9, 1], outputRange: [0, 0, 1] });

  return (
    <View ref={layer} pointerEvents={isVisible ? 'auto' : 'none'} style={StyleSheet.absoluteFill}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.dim, { opacity: progress }]}>
        <Pressable
          testID="panelBackdrop"
          aria-hidden
          focusable={false}
          tabIndex={-1}
          style={[StyleSheet.absoluteFill, styles.backdrop]}
          onPress={isLocked ? undefined : () => onLeave('outside')}
        />
      </Animated.View>
      <KeyboardAvoidingView
        behavior="padding"
        enabled={avoidsKeyboard}
        pointerEvents="box-none"
        style={[styles.fill, isCentered ? styles.center : styles.bottom]}
      >
        <Animated.View
          ref={panel}
          role="dialog"
          aria-label={label}
          aria-modal
          tabIndex={-1}
          onAccessibilityEscape={isLocked ? undefined : () => onLeave('key')}
          onLayout={({ nativeEvent }) => setPanelHeight(nativeEvent.layout.height)}
          style={[
            styles.panel,
            isCentered ? styles.centered : { paddingBottom: isFlush ? 0 : insets.bottom },
            { maxHeight: height ?? 0.75 * window.height + (isCentered ? 0 : insets.bottom), height },
            style,
            isReduced ? { opacity: progress } : { transform: [{ translateY: slide }] },
          ]}
        >
          {background}
          <Animated.View style={[styles.content, height ? styles.fill : null, !isReduced && { opacity: content }]}>
            <View {...grip}>
              {isSheet ? (
                <View style={styles.handleArea}>
                  <View style={[styles.handle, handleStyle]} />
                </View>
              ) : null}
              {header}
            </View>
            {scrolls ? (
              <View {...(overflow.isOverflowing ? null : grip)} style={[styles.content, grip?.style]}>
                <ScrollView
                  {...overflow.handlers}
                  alwaysBounceVertical={false}
                  keyboardShouldPersistTaps="handled"
                  style={styles.scroll}
                >
                  {children}
                </ScrollView>
              </View>
            ) : (
              <View style={[styles.content, height ? styles.fill : null]}>{children}</View>
            )}
            {footer}
          </Animated.View>
        </Animated.View>
      </KeyboardAvoidingView>
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateY: shield }] }]} />
    </View>
  );
}

/** Whether there is more to read than fits: then a pull moves the text, not the panel. */
function useOverflow() {
  const [box, setBox] = useState(0);
  const [text, setText] = useState(0);
  return {
    isOverflowing: text > box + 1,
    handlers: {
      onLayout: ({ nativeEvent }: { nativeEvent: { layout: { height: number } } }) => setBox(nativeEvent.layout.height),
      onContentSizeChange: (_width: number, height: number) => setText(height),
    },
  };
}

interface Pull {
  isVisible: boolean;
  panelHeight: number;
  onPulledDown: () => void;
}

/** Lets a panel follow the finger downwards; far or fast enough, it leaves. */
function usePull({ isVisible, panelHeight, onPulledDown }: Pull) {
  const [distance] = useState(() => new Animated.Value(0));
  const [release, setRelease] = useState<{ dy: number; vy: number } | null>(null);
  // One responder for the life of the panel: a new one in the middle of a pull would lose it.
  const [responder] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => dy > 6 && dy > Math.abs(dx),
      onPanResponderMove: (_event, { dy }) => distance.setValue(Math.max(dy, 0)),
      onPanResponderRelease: (_event, { dy, vy }) => setRelease({ dy, vy }),
      onPanResponderTerminate: () => setRelease({ dy: 0, vy: 0 }),
    }),
  );

  const judge = useEffectEvent(({ dy, vy }: { dy: number; vy: number }) => {
    if (dy > panelHeight / 3 || vy > 0.8) onPulledDown();
    else Animated.timing(distance, { toValue: 0, duration: 150, useNativeDriver: USES_NATIVE_DRIVER }).start();
  });
  useEffect(() => {
    if (release) judge(release);
  }, [release]);
  useEffect(() => {
    if (isVisible) distance.setValue(0);
  }, [isVisible, distance]);

  return { distance, handlers: responder.panHandlers };
}

const styles = StyleSheet.create({
  bottom: { justifyContent: 'flex-end' },
  center: { justifyContent: 'center' },
  dim: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  backdrop: { cursor: 'auto' },
  panel: {
    backgroundColor: THEME.COLOR.white,
    borderTopLeftRadius: THEME.BORDER_RADIUS,
    borderTopRightRadius: THEME.BORDER_RADIUS,
    overflow: 'hidden',
  },
  centered: {
    marginHorizontal: THEME.MARGIN.medium,
    borderBottomLeftRadius: THEME.BORDER_RADIUS,
    borderBottomRightRadius: THEME.BORDER_RADIUS,
  },
  content: { flexShrink: 1 },
  // A browser would mark the text instead of pulling.
  grip: { userSelect: 'none' } as ViewStyle,
  fill: { flex: 1 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  handleArea: { alignItems: 'center', paddingVertical: 10 },
  handle: { width: 60, height: 4, borderRadius: 2, backgroundColor: THEME.COLOR.grey },
});
