/*
 * Shows one notice at a time at the top of the screen and runs its action when touched. Callers
 * reach it through the ref: `alertWithType` passes title, message and payload to `useNotice`,
 * whose `content` decides whether the card is drawn and whose `progress` moves it.
 */
import { type Ref, useImperativeHandle } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useReducedMotion } from '@/lib/device/motion';
import type { BannerPayload, DropDownHandle } from '@/lib/dialogs/holders';
import { THEME } from '@/lib/theme';
import { Touchable } from '../buttons/Touchable';
import { Picture } from '../images/Picture';
import { useInsets } from '../layout/BlockView';
import { CText } from '../text/CText';
import { useNotice } from './useNotice';

interface Content {
  title: string;
  message: string;
  payload?: BannerPayload;
}

/** News that arrive while the app is used: they slide in from above and lead on when touched. */
export function Banner({ ref }: { ref?: Ref<DropDownHandle> }) {
  const { top } = useInsets();
  const isReduced = useReducedMotion();
  const { content, progress, show, hide } = useNotice<Content>(4000);
  useImperativeHandle(ref, () => ({
    // The type is ignored: every notice looks alike.
    alertWithType: (_type, title, message, payload) => show({ title, message, payload }, `${title}. ${message}`),
  }));

  const press = () => {
    hide();
    // `content` belongs to this render, so the payload is still at hand after `hide`. Without an
    // `onTap` function a touch only hides the card.
    if (typeof content?.payload?.onTap === 'function') content.payload.onTap();
  };
  // At a progress of 0.5 the card is 80 above its place. With reduced motion the same progress
  // fades it in instead.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-160, 0] });
  // The outer view stays mounted while empty, so a browser knows the live region before words
  // arrive in it. `box-none` lets touches beside the card through.
  return (
    <View
      role="alert"
      aria-live="assertive"
      pointerEvents="box-none"
      style={[styles.layer, { top: top + THEME.MARGIN.small2 }]}
    >
      {content ? (
        <Animated.View style={isReduced ? { opacity: progress } : { transform: [{ translateY }] }}>
          <Touchable testID="banner" onPress={press} style={styles.card}>
            <Picture name="bell.png" width={28} height={28} />
            <View style={styles.words}>
              <CText bold numberOfLines={2}>
                {content.title}
              </CText>
              <CText numberOfLines={2}>{content.message}</CText>
            </View>
          </Touchable>
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0, zIndex: 999, paddingHorizontal: THEME.MARGIN.medium2 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    padding: THEME.MARGIN.medium,
    borderRadius: THEME.BORDER_RADIUS_MS,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    ...THEME.SHADOW_FOOTER,
    backgroundColor: THEME.COLOR.white,
  },
  words: { flex: 1 },
});
