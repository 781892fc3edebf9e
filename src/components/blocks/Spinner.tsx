import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/** Turns while something loads, and says so to screen readers. */
export function Spinner(props: ActivityIndicatorProps) {
  const { t } = useTranslations();
  return <ActivityIndicator color={THEME.PRIMARY_COLOR} accessibilityLabel={t('LOADING')} {...props} />;
}
