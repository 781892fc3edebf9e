import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/** The customer says when to eat, not when the tasker should come. */
export default function MealQuestion() {
  const { t } = useTranslations();
  return (
    <CText bold role="heading" aria-level={2} size={THEME.FONT_SIZE.big} margin={{ bottom: THEME.MARGIN.medium2 }}>
      {t('HOME_COOKING.WHEN')}
    </CText>
  );
}
