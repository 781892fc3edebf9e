/*
 * Draws a rounded, tinted strip with a shield icon and one bold translated line beside it; the
 * wording is fixed to a single text key, so a caller can change nothing but the size of the icon.
 */
import { Colors } from '@/lib/constants/theme.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

export function ServiceGuaranteed({ iconSize = THEME.MARGIN.big }: { iconSize?: number }) {
  const { t } = useTranslations();
  return (
    <BlockView
      row
      horizontal
      gap={12}
      padding={15}
      radius={THEME.BORDER_RADIUS}
      backgroundColor={THEME.COLOR.lightOrange4}
    >
      <Icon name="iconShield" size={iconSize} />
      <CText bold flex color={Colors.primary800}>
        {t('SERVICE_GUARANTEED')}
      </CText>
    </BlockView>
  );
}
