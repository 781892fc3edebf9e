import { StyleSheet } from 'react-native';
import { goBack } from '@/lib/navigation';
import { useTranslations } from '@/lib/translations';
import { IconButton, type IconButtonProps } from './IconButton';

/** The arrow that leads one screen back, at the screen's left edge. */
export function WayBack({ style, ...props }: Partial<IconButtonProps>) {
  const { t } = useTranslations();
  return (
    <IconButton
      bold
      name="icBackAndroid"
      size={22}
      label={t('BTN_BACK')}
      onPress={goBack}
      testID="btnBack"
      style={[styles.edge, style]}
      {...props}
    />
  );
}

// Its ink, not its target, stands on the edge.
const styles = StyleSheet.create({ edge: { marginLeft: 2.6 } });
