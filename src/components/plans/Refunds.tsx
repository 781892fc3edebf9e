/*
 * Tells in a heading and two translated paragraphs how money for canceled visits is returned. It
 * takes no props, so nothing in it depends on the plan at hand.
 */
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

/** What becomes of money for visits that are canceled. */
export default function Refunds() {
  const { t } = useTranslations();
  return (
    <BlockView gap={THEME.MARGIN.tiny3}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {t('SUBSCRIPTION_REFUND_NOTE_TITLE')}
      </CText>
      <CText color={THEME.COLOR.black3}>{t('SUBSCRIPTION_REFUND_ZUPAY_NOTE')}</CText>
      <CText color={THEME.COLOR.black3}>{t('SUBSCRIPTION_REFUND_MONEY_NOTE')}</CText>
    </BlockView>
  );
}
