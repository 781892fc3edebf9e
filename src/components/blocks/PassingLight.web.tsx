import { StyleSheet, View, type ViewStyle } from 'react-native';

/**
 * The browser moves it by itself. `Animated` would draw it anew by React at each frame, and what the light stands in for
 * waits until React has nothing else to do: on a slow phone it would never come.
 */
export const PassingLight = ({ colors }: { colors: readonly [string, string, string] }) => (
  <View style={[styles.light, { backgroundImage: `linear-gradient(90deg, ${colors.join(', ')})` } as ViewStyle]} />
);

const styles = StyleSheet.create({
  light: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    animationKeyframes: {
      '0%': { transform: [{ translateX: '-100%' }] },
      '100%': { transform: [{ translateX: '100%' }] },
    },
    animationDuration: '1.2s',
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});
