/*
 * Takes messages through the ref's `show`, hands them to `useNotice` with their look and time, and
 * draws whatever content that hook holds. Three outside stores steer it: the open dialogs and the
 * bar height help decide where it stands, and the key of the current screen decides when it has to
 * go. A change of screen hides a warning at once, and other messages only if they are older than
 * half a second.
 */
import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useSyncExternalStore } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { ConfigHelpers } from '@/lib/device/build';
import { getDialogs, onDialogs } from '@/lib/dialogs/dialogs';
import type { ToastHandle, ToastLook, ToastOptions } from '@/lib/dialogs/holders';
import { currentScreen, isTab, onScreenChange } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { Icon } from '../images/Icon';
import { useInsets } from '../layout/BlockView';
import { getBarHeight, onBarsChange } from '../layout/bars';
import { CText } from '../text/CText';
import { CloseButton } from './CloseButton';
import { useNotice } from './useNotice';

interface Look {
  ground: string;
  /**
   * Colours the text, and the cross too unless the caller styles the bar.
   */
  ink: string;
  icon?: ReactNode;
  /** Device tests go on without it. */
  isSkippedInTests?: boolean;
}

const LOOKS: Record<ToastLook, Look> = {
  plain: { ground: THEME.COLOR.black, ink: THEME.COLOR.white },
  warning: {
    ground: THEME.COLOR.orange,
    ink: THEME.COLOR.black,
    icon: <Icon name="warning" size={20} color={THEME.COLOR.black} />,
  },
  success: {
    ground: THEME.COLOR.greenBackground,
    ink: THEME.COLOR.black,
    icon: <Icon name="icCheckPlus" size={20} color={THEME.SECONDARY_COLOR} />,
    isSkippedInTests: true,
  },
  error: {
    ground: THEME.COLOR.red2,
    ink: THEME.COLOR.black,
    icon: <Icon name="iconRemoveCircleWM" size={20} color={THEME.COLOR.red} />,
    isSkippedInTests: true,
  },
};

const TAB_BAR = 49;
const HEADER = 52;
/** Milliseconds. A message that is shown just before another screen opens belongs to that screen. */
const SHOWN_WITH_NEXT_SCREEN = 500;

/**
 * Returns the bare key, not the screen object: snapshots are compared by identity, and an equal
 * key causes no new render.
 */
const getScreenKey = () => currentScreen()?.key;

/** A short message in a bar that comes and goes by itself. */
export function CToast({ ref }: { ref?: Ref<ToastHandle> }) {
  const insets = useInsets();
  const { content, progress, show, hide } = useNotice<ToastOptions & { look: ToastLook; shownAt: number }>(2000, 100);
  // Its buttons stand at the lower edge, however high it is.
  const hasDialog = useSyncExternalStore(onDialogs, getDialogs, getDialogs).length > 0;
  const screenKey = useSyncExternalStore(onScreenChange, getScreenKey, getScreenKey);
  const barHeight = useSyncExternalStore(onBarsChange, getBarHeight, getBarHeight);

  // An effect event reads the latest `content` without making the effect depend on it. Were
  // `content` a dependency, a warning would hide as soon as it was shown.
  const leaveScreen = useEffectEvent(() => {
    if (content && (content.look === 'warning' || Date.now() - content.shownAt > SHOWN_WITH_NEXT_SCREEN)) hide();
  });
  useEffect(() => leaveScreen(), [screenKey]);

  useImperativeHandle(ref, () => ({
    // In device tests a success or error message returns here, before the inner `show`, so a
    // message that is already up stays.
    show: (options, look = 'plain') => {
      if (LOOKS[look].isSkippedInTests && ConfigHelpers.isE2ETesting) return;
      show({ ...options, look, shownAt: Date.now() }, options.message);
    },
  }));

  // Without content the plain look stands in, so there is always something to unpack.
  const { ground, ink, icon } = LOOKS[content?.look ?? 'plain'];
  const tabBar = isTab(currentScreen()?.name) ? insets.bottom + TAB_BAR : 0;
  // An open dialog wins even over a position that the message asks for. At the bottom, a bar of 89
  // without tabs gives 89 + 16 = 105, and tabs over an inset of 34 without a bar give 34 + 49 + 16
  // = 99. The inset alone counts only when both heights are 0.
  const place = hasDialog
    ? { top: insets.top + 16 }
    : content?.position === 'top'
      ? { top: insets.top + HEADER + 8 }
      : { bottom: (barHeight + tabBar || insets.bottom) + 16 };
  return (
    <View role="status" aria-live="polite" pointerEvents="box-none" style={[styles.layer, place]}>
      {content ? (
        <Animated.View
          testID="toast"
          style={[styles.bar, { backgroundColor: ground }, content.contentContainerStyle, { opacity: progress }]}
        >
          {content.icon || icon ? <View style={styles.icon}>{content.icon ?? icon}</View> : null}
          <CText flex color={ink} center={content.look === 'plain'} style={content.messageStyle}>
            {content.message}
          </CText>
          {content.isManualClose ? (
            <CloseButton size={16} color={content.contentContainerStyle ? THEME.COLOR.black : ink} onPress={hide} />
          ) : null}
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0, zIndex: 999, paddingHorizontal: THEME.MARGIN.medium2 },
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    padding: THEME.MARGIN.medium,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  icon: { marginRight: THEME.MARGIN.small2 },
});
