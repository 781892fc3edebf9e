import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DeviceHelper } from '@/lib/device';
import { getColorStatusOfTask, getStatusTask } from '@/lib/serviceRules';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

/** The state of a task: its colours, and always its word. */
export function TaskStatus({ status, style }: { status?: string; style?: StyleProp<ViewStyle> }) {
  const { t } = useTranslations();
  const { color, backgroundColor } = getColorStatusOfTask(status);
  const label = getStatusTask({ status });
  return (
    <BlockView style={[styles.pill, { backgroundColor }, style]}>
      <CText bold center numberOfLines={2} size={THEME.FONT_SIZE.small} color={color} style={styles.text}>
        {label ? t(label) : ''}
      </CText>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  pill: { alignSelf: 'flex-start', paddingHorizontal: 10, paddingVertical: 4, borderRadius: 20 },
  text: { maxWidth: Math.round(DeviceHelper.WINDOW.WIDTH / 2.6) },
});
