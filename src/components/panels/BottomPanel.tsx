import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  Easing,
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
import { isTextLarge } from '@/lib/device/device';
import { useReducedMotion } from '@/lib/device/motion';
import { THEME } from '@/lib/theme';
import { onBackKey } from '@/platform/backKey';
import { holdFocus } from '@/platform/focus';
import { Form, ScrollContext } from '../inputs/needs';
import { AboveKeyboard } from '../layout/AboveKeyboard';
import { useInsets } from '../layout/BlockView';
import { Layer } from './layers';
import { PULLED, PullableListContext, usePull } from './usePull';

export const PANEL_DURATION = ConfigHelpers.isE2ETesting ? 1 : 300;
const USES_NATIVE_DRIVER = Platform.OS !== 'web';

type Node = React.ComponentRef<typeof View>;

/** A tap outside, Escape or the back key, a pull down. */
export type WayOut = 'outside' | 'key' | 'pull';

export interface BottomPanelProps {
  isVisible: boolean;
  /** What screen readers call the panel. */
  label?: string;
  /** The id of what they read after that. */
  describedBy?: string;
  /** The customer wants to leave. */
  onLeave: (way: WayOut) => void;
  /** None of these leaves the panel; they don't reach the screen behind either. */
  isLocked?: boolean;
  /** The panel has arrived; it has left the screen. */
  onShown?: () => void;
  onGone?: () => void;
  position?: 'bottom' | 'center';
  /** Shows a handle. Every panel at the lower edge can be pulled down. */
  isSheet?: boolean;
  handleStyle?: StyleProp<ViewStyle>;
  /** A fixed height; else as high as its content, three quarters of the window at most; more in large text. */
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
      <Form>
        <Panel {...props} onGone={leave} />
      </Form>
    </Layer>
  );
}

function Panel({
  isVisible,
  label,
  describedBy,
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
  const list = useRef<React.ComponentRef<typeof ScrollView>>(null);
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
  const isPulled = !isCentered && !isLocked;
  const grip = isPulled ? { ...pull.grip, style: PULLED } : null;
  const overflow = useOverflow();

  // The second tap of an impatient customer must neither close nor answer what it has not seen yet.
  const shield = progress.interpolate({ inputRange: [0, 0.99, 1], outputRange: [0, 0, -2 * window.height] });

  const start = isCentered ? window.height : panelHeight;
  const slide = Animated.add(progress.interpolate({ inputRange: [0, 1], outputRange: [start, 0] }), pull.distance);
  // The content waits until the panel has nearly arrived.
  const content = progress.interpolate({ inputRange: [0, 0.9, 1], outputRange: [0, 0, 1] });

  return (
    <View ref={layer} pointerEvents={isVisible ? 'auto' : 'none'} style={[StyleSheet.absoluteFill, styles.layer]}>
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
      <AboveKeyboard
        enabled={avoidsKeyboard}
        pointerEvents="box-none"
        style={[styles.fill, isCentered ? styles.center : styles.bottom]}
      >
        <Animated.View
          ref={panel}
          role="dialog"
          aria-label={label}
          {...{ 'aria-describedby': describedBy }}
          aria-modal
          tabIndex={-1}
          onAccessibilityEscape={isLocked ? undefined : () => onLeave('key')}
          onLayout={({ nativeEvent }) => setPanelHeight(nativeEvent.layout.height)}
          style={[
            styles.panel,
            isCentered ? styles.centered : { paddingBottom: isFlush ? 0 : insets.bottom },
            {
              maxHeight: height ?? (isTextLarge() ? 0.9 : 0.75) * window.height + (isCentered ? 0 : insets.bottom),
              height,
            },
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
              <View {...(isPulled && pull.list.region)} style={[styles.content, grip?.style]}>
                <ScrollView
                  ref={list}
                  {...overflow.handlers}
                  {...pull.list.scroll}
                  onScroll={(event) => {
                    pull.list.scroll.onScroll(event);
                    overflow.onScroll(event.nativeEvent.contentOffset.y);
                  }}
                  alwaysBounceVertical={false}
                  // Keys can scroll it too.
                  tabIndex={overflow.isOverflowing ? 0 : undefined}
                  keyboardShouldPersistTaps="handled"
                  style={styles.scroll}
                >
                  <ScrollContext value={list}>{children}</ScrollContext>
                </ScrollView>
                {overflow.hasMore && !background ? <View pointerEvents="none" style={styles.fade} /> : null}
              </View>
            ) : (
              <PullableListContext value={isPulled ? pull.list : null}>
                <View style={[styles.content, height ? styles.fill : null]}>{children}</View>
              </PullableListContext>
            )}
            {footer}
          </Animated.View>
        </Animated.View>
      </AboveKeyboard>
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateY: shield }] }]} />
    </View>
  );
}

/** Whether there is more to read than fits, and below what shows. */
function useOverflow() {
  const [box, setBox] = useState(0);
  const [text, setText] = useState(0);
  const [isAtEnd, setAtEnd] = useState(false);
  const isOverflowing = text > box + 1;
  return {
    isOverflowing,
    hasMore: isOverflowing && !isAtEnd,
    onScroll: (offset: number) => setAtEnd(offset + box > text - 1),
    handlers: {
      onLayout: ({ nativeEvent }: { nativeEvent: { layout: { height: number } } }) => setBox(nativeEvent.layout.height),
      onContentSizeChange: (_width: number, height: number) => setText(height),
    },
  };
}

const styles = StyleSheet.create({
  // What still lies below the edge would make a browser's page longer, and a press could miss what moves with it.
  layer: { overflow: 'hidden' },
  bottom: { justifyContent: 'flex-end' },
  center: { justifyContent: 'center' },
  dim: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  backdrop: { cursor: 'auto' },
  panel: {
    // Above the keyboard there may be less room than its content asks for.
    flexShrink: 1,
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
  fill: { flex: 1 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  // A line that goes on below is not cut in half.
  fade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 32,
    backgroundImage: 'linear-gradient(to bottom, rgba(255, 255, 255, 0), rgba(255, 255, 255, 1))',
  },
  handleArea: { alignItems: 'center', paddingVertical: 10 },
  handle: { width: 60, height: 4, borderRadius: 2, backgroundColor: THEME.COLOR.grey },
});
