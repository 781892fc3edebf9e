import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';

interface HalfSunProps {
  /** Radius of the sun, and of the light around it. */
  sun?: number;
  halo?: number;
}

/** Ready: the sun has half risen behind the edge that it stands on. */
export const HalfSun = ({ sun = 36, halo = 60 }: HalfSunProps) => (
  <BlockView width={2 * halo} height={halo} overflow="hidden" aria-hidden>
    <BlockView round={2 * halo} style={[styles.disc, { backgroundColor: THEME.COLOR.lightOrange5 }]} />
    <BlockView
      round={2 * sun}
      style={[styles.disc, { top: halo - sun, left: halo - sun, backgroundColor: THEME.COLOR.yellow }]}
    />
  </BlockView>
);

const styles = StyleSheet.create({ disc: { position: 'absolute', top: 0, left: 0 } });
