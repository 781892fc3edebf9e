import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable, type TouchableProps } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { CText } from '../text/CText';

/** A row that tells how the work is done. */
export function ProcessButton({ label, onPress }: { label?: string; onPress?: TouchableProps['onPress'] }) {
  const { t } = useTranslations();
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <Icon name="iconProcess" size={24} />
      <CText flex>{label ?? t('TASK_DETAIL')}</CText>
      <Icon bold name="iconArrowRight" size={16} color={THEME.COLOR.black3} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.medium,
    minHeight: 56,
    paddingHorizontal: THEME.MARGIN.medium,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.grey3,
  },
});
