import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Tasker } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { RoundFace } from './face';

interface PersonWindowProps {
  tasker: Partial<Tasker>;
  /** Stand beside the window. */
  left?: ReactNode;
  right?: ReactNode;
  /** Over the face: a tick, a heart. */
  children?: ReactNode;
}

/** Somebody in focus: in a window, before the whole sun. */
export const PersonWindow = ({ tasker, left, right, children }: PersonWindowProps) => (
  <BlockView style={styles.wall}>
    <BlockView row style={styles.row}>
      <BlockView style={styles.side}>{left}</BlockView>
      <BlockView style={styles.window}>
        <BlockView style={styles.post} />
        <BlockView style={styles.bar} />
        <RoundFace tasker={tasker} size={80} rings={[3, 7]} />
        {children}
      </BlockView>
      <BlockView style={styles.side}>{right}</BlockView>
    </BlockView>
    <BlockView height={7} backgroundColor={THEME.COLOR.lightOrange6} />
  </BlockView>
);

const styles = StyleSheet.create({
  wall: { paddingTop: THEME.MARGIN.tiny3, paddingBottom: 9, backgroundColor: THEME.COLOR.lightOrange8 },
  row: { alignItems: 'flex-end', height: 116 },
  side: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  window: {
    width: 150,
    height: 116,
    alignItems: 'center',
    justifyContent: 'flex-end',
    borderTopLeftRadius: 75,
    borderTopRightRadius: 75,
    backgroundColor: THEME.COLOR.lightOrange,
    overflow: 'hidden',
  },
  post: { position: 'absolute', top: 0, bottom: 0, width: 4, backgroundColor: THEME.COLOR.white },
  bar: { position: 'absolute', top: 67, left: 0, right: 0, height: 4, backgroundColor: THEME.COLOR.white },
});
