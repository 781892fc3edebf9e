/*
 * Draws a full-width pressable row of icon, text and arrow, and leaves what happens on a press
 * wholly to the caller.
 */
import { StyleSheet } from 'react-native';
import type { IconName } from '@/lib/built/icons';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable, type TouchableProps } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { CText } from '../text/CText';

interface ProcessButtonProps {
  /**
   * Only a label that is left out or null falls back to the translated `TASK_DETAIL`; an empty
   * string would be drawn as it is.
   */
  label?: string;
  icon?: IconName;
  /**
   * Taken from `Touchable`, to which it is passed on unchanged, so both keep the same signature.
   */
  onPress?: TouchableProps['onPress'];
}

/** A row at the foot of a service's choices that opens something to read: how the work is done as a rule. */
export function ProcessButton({ label, icon = 'iconProcess', onPress }: ProcessButtonProps) {
  const { t } = useTranslations();
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <Icon name={icon} size={24} color={THEME.PRIMARY_COLOR} />
      <CText flex>{label ?? t('TASK_DETAIL')}</CText>
      <Icon bold name="iconArrowRight" size={16} color={THEME.COLOR.black3} />
    </Touchable>
  );
}

/**
 * `minHeight` rather than a fixed height lets the row grow when a long label wraps, as the text
 * has no line limit.
 */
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
