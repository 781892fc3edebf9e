import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

const BAND = 120;

/** Passes over the place that holds it, again and again. */
export function PassingLight({ colors }: { colors: readonly [string, string, string] }) {
  const [room, setRoom] = useState(0);
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: 1200,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: true,
      }),
    );
    animation.start();
    return () => animation.stop();
  }, [progress]);
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-BAND, room] });
  return (
    <View style={StyleSheet.absoluteFill} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}>
      {room > 0 ? (
        <Animated.View style={[styles.band, { transform: [{ translateX }] }]}>
          <LinearGradient colors={colors} start={{ x: 0, y: 0.5 }} end={{ x: 1, y: 0.5 }} style={styles.light} />
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, bottom: 0, width: BAND },
  light: { flex: 1 },
});
