import { StyleSheet } from 'react-native';
import type { PictureName } from '@/lib/built/pictures';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable, type TouchableProps } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { Picture } from '../images/Picture';
import { CText } from '../text/CText';

interface ProcessButtonProps {
  label?: string;
  picture?: PictureName;
  onPress?: TouchableProps['onPress'];
}

/** A row at the foot of a service's choices that opens something to read: how the work is done as a rule. */
export function ProcessButton({ label, picture, onPress }: ProcessButtonProps) {
  const { t } = useTranslations();
  return (
    <Touchable onPress={onPress} style={styles.row}>
      {picture ? <Picture name={picture} width={24} height={24} /> : <Icon name="iconProcess" size={24} />}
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
    paddingVertical: THEME.MARGIN.small2,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.grey3,
  },
});
