import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useSyncExternalStore } from 'react';
import { AccessibilityInfo, Animated, Platform, StyleSheet, View } from 'react-native';
import { ConfigHelpers } from '@/lib/device/build';
import { getDialogs, onDialogs } from '@/lib/dialogs/dialogs';
import type { ToastHandle, ToastLook, ToastOptions } from '@/lib/dialogs/holders';
import { currentScreen, isTab, onScreenChange } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { Icon } from '../images/Icon';
import { useInsets } from '../layout/BlockView';
import { CText } from '../text/CText';
import { CloseButton } from './CloseButton';
import { useNotice } from './useNotice';

interface Look {
  ground: string;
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
    ink: THEME.COLOR.green,
    icon: <Icon name="icCheckPlus" size={20} color={THEME.SECONDARY_COLOR} />,
    isSkippedInTests: true,
  },
  error: {
    ground: THEME.COLOR.red2,
    ink: THEME.COLOR.red,
    icon: <Icon name="iconRemoveCircleWM" size={20} color={THEME.COLOR.red} />,
    isSkippedInTests: true,
  },
};

const TAB_BAR = 49;
/** A screen's green button, and what is between it and the line above. */
const BUTTON_BAR = 73;

const nameOfScreen = () => currentScreen()?.name;

/** A short message in a bar that comes and goes by itself. */
export function CToast({ ref }: { ref?: Ref<ToastHandle> }) {
  const insets = useInsets();
  const { content, progress, show, hide } = useNotice<ToastOptions & { look: ToastLook }>(2000, 100);
  // Its buttons stand at the lower edge, however high it is.
  const hasDialog = useSyncExternalStore(onDialogs, getDialogs, getDialogs).length > 0;
  const screen = useSyncExternalStore(onScreenChange, nameOfScreen, nameOfScreen);

  // Whoever has moved on is not warned any more.
  const moveOn = useEffectEvent(() => {
    if (content?.look === 'warning') hide();
  });
  useEffect(() => onScreenChange(() => moveOn()), []);

  useImperativeHandle(ref, () => ({
    show: (options, look = 'plain') => {
      if (LOOKS[look].isSkippedInTests && ConfigHelpers.isE2ETesting) return;
      show({ ...options, look }, options.message);
      // The others read the bar by themselves.
      if (Platform.OS === 'ios' && options.message) AccessibilityInfo.announceForAccessibility(options.message);
    },
  }));

  const { ground, ink, icon } = LOOKS[content?.look ?? 'plain'];
  const isOverTabs = isTab(screen);
  const bar = isOverTabs ? insets.bottom + TAB_BAR : (insets.bottom || 16) + BUTTON_BAR;
  const isAtTop = content?.position === 'top' || hasDialog;
  const place = isAtTop ? { top: insets.top + 16 } : { bottom: bar + 12 };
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
