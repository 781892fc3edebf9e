/*
 * Plays the opening animation and fades the name in, then reports through the store that the
 * initial loading is over. A timer started on mount decides when that happens, independently of
 * the fade.
 */
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions } from 'react-native';
import { Animation } from '@/components/images/Animation';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { ConfigHelpers } from '@/lib/device/build';
import { THEME } from '@/lib/theme';
import { setLoadingInitApp } from '@/state/session/auth';
import { useAppDispatch } from '@/state/store';

/**
 * Even at 0 the dispatch goes through setTimeout and so comes after the effect has finished.
 */
const DURATION = ConfigHelpers.isE2ETesting ? 0 : 2000;

/** The door, then the name over the roofs of the morning; the first start has it once. */
export default function Splash() {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const [name] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // The name fades in between 500 and 900 ms, which leaves it fully visible for about 1100 of
    // the 2000 ms.
    const appearing = Animated.timing(name, {
      toValue: 1,
      delay: 500,
      duration: 400,
      useNativeDriver: Platform.OS !== 'web',
    });
    appearing.start();
    // The way on doesn't hang on a movement that may be cut short.
    const end = setTimeout(() => dispatch(setLoadingInitApp(false)), DURATION);
    // Leaving early must also cancel the timer, or it would still dispatch after the page is gone.
    return () => {
      appearing.stop();
      clearTimeout(end);
    };
  }, [dispatch, name]);

  // Stands after the hooks on purpose: the effect still runs in tests and ends the loading, though
  // nothing is drawn.
  if (ConfigHelpers.isE2ETesting) return null;
  return (
    <BlockView flex center backgroundColor={THEME.COLOR.lightOrange8}>
      <Picture name="bg-intro.png" width={width} style={styles.roofs} />
      <Animation name="animSplash" width={128} height={128} />
      <Animated.View style={{ opacity: name }}>
        <CText bold size={28} color={THEME.PRIMARY_COLOR} margin={{ top: THEME.MARGIN.medium2 }}>
          Vindaro
        </CText>
      </Animated.View>
    </BlockView>
  );
}

const styles = StyleSheet.create({ roofs: { position: 'absolute', bottom: 0 } });
