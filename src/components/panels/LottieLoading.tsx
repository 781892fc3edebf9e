import { type Ref, useEffect, useRef, useSyncExternalStore } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { getDialogs, onDialogs } from '@/lib/dialogs/dialogs';
import { useTranslations } from '@/lib/translations';
import { onBackKey } from '@/platform/backKey';
import { holdFocus } from '@/platform/focus';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { Animation } from '../images/Animation';

const SIDE = Math.ceil(Dimensions.get('window').width / 3);

/** Lies over its parent while that loads: what is beneath can be seen but not touched. */
export function LottieLoading({ ref }: { ref?: Ref<React.ComponentRef<typeof View>> }) {
  const { t } = useTranslations();
  return (
    <View ref={ref} role="progressbar" aria-label={t('LOADING')} tabIndex={-1} style={styles.layer}>
      <Animation name="animLoading" width={SIDE} />
    </View>
  );
}

/** The loading overlay of the whole app. Keys don't reach what is beneath either. Work that asks the customer waits. */
export function AppLoading() {
  const isLoading = useAppSelector(AppSelector.isLoading);
  const isAsking = useSyncExternalStore(onDialogs, getDialogs, getDialogs).length > 0;
  return isLoading && !isAsking ? <Overlay /> : null;
}

function Overlay() {
  const layer = useRef<React.ComponentRef<typeof View>>(null);
  useEffect(() => (layer.current ? holdFocus(layer.current, layer.current) : undefined), []);
  // Who left now would be led away from yet another screen by the answer.
  useEffect(() => onBackKey(() => true, { escape: true }), []);
  return <LottieLoading ref={layer} />;
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 999,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
