import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DeviceHelper, textScale } from '@/lib/device/device';
import { getColorStatusOfTask, getStatusTask } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface TaskStatusProps {
  status?: string;
  /** The start, where it is told that the work has begun. */
  taskDate?: string;
  isTaskHaveLeader?: boolean;
  /** Nothing goes on before the customer has paid: that counts more than the state. */
  isPaymentShowFailed?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The state of a task: its colours, and always its word. */
export function TaskStatus({
  status,
  taskDate,
  isTaskHaveLeader,
  isPaymentShowFailed,
  style,
  testID,
}: TaskStatusProps) {
  const { t } = useTranslations();
  const { color, backgroundColor } = getColorStatusOfTask(isPaymentShowFailed ? 'CANCELED' : status);
  const label = isPaymentShowFailed ? 'PAYMENT_FAILED' : getStatusTask({ status, taskDate, isTaskHaveLeader });
  return (
    <BlockView style={[styles.pill, { backgroundColor }, style]} testID={testID}>
      <CText bold center numberOfLines={2} size={THEME.FONT_SIZE.small} color={color} style={styles.text}>
        {label ? t(label) : ''}
      </CText>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  pill: { alignSelf: 'flex-start', maxWidth: '100%', paddingHorizontal: 10, paddingVertical: 4, borderRadius: 20 },
  text: { maxWidth: Math.round((textScale() * DeviceHelper.WINDOW.WIDTH) / 2.6) },
});
