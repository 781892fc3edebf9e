/*
 * Draws a placeholder in the shape of a task card: a head with a picture, two texts and a status,
 * then four lines with an icon each. The cards of tasks and schedules show it until the row of
 * their service is ready. Assistive technology meets it as a busy progress bar with a label.
 */
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Shimmer } from '../blocks/Shimmer';
import { BlockView } from '../layout/BlockView';
import { cardStyle } from '../layout/boxes';

/**
 * Uneven, like texts of different length. Each width is also the key of its line, so the values
 * have to differ from each other.
 */
const LINES = ['62%', '74%', '38%', '88%'] as const;

/** A card that is on its way. */
export function TaskListSkeleton({ isInteraction }: { isInteraction?: boolean }) {
  const { t } = useTranslations();
  // Spread into every Shimmer, so that all bars stand still together when isInteraction is set.
  const bar = { isStill: isInteraction };
  return (
    <BlockView role="progressbar" aria-label={t('LOADING')} aria-busy style={styles.card}>
      <BlockView row horizontal style={styles.part}>
        <Shimmer {...bar} width={48} height={48} radius={THEME.BORDER_RADIUS_MS} />
        <BlockView flex gap={THEME.MARGIN.small2}>
          <Shimmer {...bar} width="80%" height={14} />
          <Shimmer {...bar} width="55%" height={10} />
        </BlockView>
        <Shimmer {...bar} width={88} height={24} radius={12} />
      </BlockView>
      <BlockView style={[styles.part, styles.lines]}>
        {LINES.map((width) => (
          <BlockView key={width} row horizontal gap={THEME.MARGIN.small3}>
            <Shimmer {...bar} width={24} height={24} radius={12} />
            <Shimmer {...bar} width={width} height={12} style={styles.line} />
          </BlockView>
        ))}
      </BlockView>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  card: { ...cardStyle },
  part: { gap: THEME.MARGIN.small3, paddingHorizontal: THEME.MARGIN.large, paddingVertical: THEME.MARGIN.small3 },
  lines: { gap: THEME.MARGIN.tiny3, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
  line: { flexShrink: 1 },
});
