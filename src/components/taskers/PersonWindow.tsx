/*
 * Draws a tasker's face in an arched window on a wall, with room for something at either side. The
 * window is a shape of its own that takes any size and any content, and PersonWindow puts it to
 * use with fixed measures. Nothing here holds state.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Tasker } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { RoundFace } from './face';

interface ArchedWindowProps {
  width: number;
  height: number;
  /** Stands on the sill. */
  children?: ReactNode;
}

export const ArchedWindow = ({ width, height, children }: ArchedWindowProps) => {
  // A window 150 wide gets bars of 4; from 200 on they are 5.
  const bar = width < 200 ? 4 : 5;
  // Half the width as radius makes the top a half circle: 75 for a width of 150. The height has to
  // be at least that much for the arch to keep its form.
  const round = { borderTopLeftRadius: width / 2, borderTopRightRadius: width / 2 };
  // Both bars come before the children, so whatever stands in the window covers them. For a height
  // of 116 the crossbar begins at about 67.
  return (
    <BlockView style={[styles.window, round, { width, height }]}>
      <BlockView style={[styles.bar, { top: 0, bottom: 0, width: bar }]} />
      <BlockView style={[styles.bar, { left: 0, right: 0, top: 0.58 * height, height: bar }]} />
      {children}
    </BlockView>
  );
};

interface PersonWindowProps {
  /**
   * With its rings of 3 and 7, the face of 80 measures 80 + 2 * 10 = 100, which fits below the top
   * of the window at 116.
   */
  tasker: Partial<Tasker>;
  /** Stand beside the window. */
  left?: ReactNode;
  right?: ReactNode;
}

/** Somebody in focus: in a window, before the whole sun. */
export const PersonWindow = ({ tasker, left, right }: PersonWindowProps) => (
  <BlockView style={styles.wall}>
    <BlockView row style={styles.row}>
      <BlockView style={styles.side}>{left}</BlockView>
      <ArchedWindow width={150} height={116}>
        <RoundFace tasker={tasker} size={80} rings={[3, 7]} />
      </ArchedWindow>
      <BlockView style={styles.side}>{right}</BlockView>
    </BlockView>
    <BlockView height={7} backgroundColor={THEME.COLOR.lightOrange6} />
  </BlockView>
);

/**
 * Equal sides keep the window in the middle even when one is empty. The row has the window's
 * height, and overflow cuts the bars off at the arch.
 */
const styles = StyleSheet.create({
  wall: { paddingTop: THEME.MARGIN.tiny3, paddingBottom: 9, backgroundColor: THEME.COLOR.lightOrange8 },
  row: { alignItems: 'flex-end', height: 116 },
  side: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  window: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundColor: THEME.COLOR.lightOrange,
    overflow: 'hidden',
  },
  bar: { position: 'absolute', backgroundColor: THEME.COLOR.white },
});
