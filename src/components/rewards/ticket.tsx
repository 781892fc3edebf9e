import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';

interface NotchProps {
  side: 'left' | 'right' | 'top' | 'bottom';
  /** From the ticket's upper or left edge to where the notch begins. */
  at?: number;
  size?: number;
  /** What lies below the ticket. */
  ground?: string;
}

const UPRIGHT = { left: true, right: true, top: false, bottom: false };

/** Half a disc that a ticket lacks at its edge: the ground shows, with the ticket's own line around it. */
export function Notch({ side, at = 0, size = 24, ground = THEME.COLOR.white }: NotchProps) {
  const isUpright = UPRIGHT[side];
  const box = isUpright
    ? { width: size / 2, height: size, top: at, [side]: -1 }
    : { width: size, height: size / 2, left: at, [side]: -1 };
  return (
    <BlockView aria-hidden style={[styles.box, box]}>
      <BlockView round={size} style={[styles.disc, { [side]: -size / 2, backgroundColor: ground }]} />
    </BlockView>
  );
}

/** Where a ticket is torn: a dashed line between two notches. */
export const Tear = ({ ground = THEME.BG_COLOR }: Pick<NotchProps, 'ground'>) => (
  <BlockView aria-hidden style={styles.tear}>
    <Notch side="left" size={28} ground={ground} />
    <BlockView style={styles.cut}>
      <BlockView style={styles.dashes} />
    </BlockView>
    <Notch side="right" size={28} ground={ground} />
  </BlockView>
);

interface UprightTearProps extends Pick<NotchProps, 'size' | 'ground'> {
  /** From the ticket's left edge. */
  at: number;
  thickness?: number;
}

/** The same for a small ticket, between its stub and its words. */
export const UprightTear = ({ at, size = 24, ground, thickness = 1 }: UprightTearProps) => (
  <>
    <BlockView aria-hidden width={thickness} style={styles.upright}>
      <BlockView style={[styles.uprightDashes, { borderWidth: thickness }]} />
    </BlockView>
    <Notch side="top" at={at - size / 2} size={size} ground={ground} />
    <Notch side="bottom" at={at - size / 2} size={size} ground={ground} />
  </>
);

export const ticketStyle = {
  borderWidth: 1,
  borderColor: THEME.BORDER_COLOR,
  borderRadius: THEME.BORDER_RADIUS_MS,
  backgroundColor: THEME.COLOR.white,
} as const;

const styles = StyleSheet.create({
  box: { position: 'absolute', overflow: 'hidden' },
  disc: { position: 'absolute', borderWidth: 1, borderColor: THEME.BORDER_COLOR },
  tear: { height: 28, justifyContent: 'center', marginVertical: 4, marginHorizontal: -15 },
  // A dashed line needs all four sides; the other three are cut off.
  cut: { height: 2, marginHorizontal: 24, overflow: 'hidden' },
  upright: { marginVertical: 18, overflow: 'hidden' },
  uprightDashes: { flex: 1, width: 6, borderStyle: 'dashed', borderColor: THEME.BORDER_LIGTH_GRAY },
  dashes: { height: 6, borderWidth: 2, borderStyle: 'dashed', borderColor: THEME.BORDER_LIGTH_GRAY },
});
