import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';

interface DotsProps {
  count: number;
  current: number;
}

/** Under a row of slides: how many there are, and which one is seen. Many of them share the width. */
export const Dots = ({ count, current }: DotsProps) => (
  <BlockView row center style={styles.row} aria-hidden>
    {Array.from({ length: count }, (_slide, index) => (
      <BlockView key={index} style={[styles.dot, index === current ? null : styles.other]} />
    ))}
  </BlockView>
);

const styles = StyleSheet.create({
  row: { gap: THEME.MARGIN.tiny3, marginTop: THEME.MARGIN.small2 },
  dot: { flexShrink: 1, width: 10, aspectRatio: 1, borderRadius: 5, backgroundColor: THEME.PRIMARY_COLOR },
  other: { backgroundColor: THEME.COLOR.orange4, transform: [{ scale: 0.6 }] },
});
