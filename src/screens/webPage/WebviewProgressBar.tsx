import { StyleSheet } from 'react-native';
import { BlockView } from '@/components/layout/BlockView';
import { THEME } from '@/lib/theme';

/** How much of a page is there, from 0 to 1; nothing once it is whole. */
export const WebviewProgressBar = ({ process }: { process: number }) =>
  process === 1 ? null : (
    <BlockView
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(process * 100)}
      style={styles.track}
    >
      <BlockView height={3} width={`${process * 100}%`} backgroundColor={THEME.PRIMARY_COLOR} />
    </BlockView>
  );

const styles = StyleSheet.create({ track: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 } });
