/*
 * Ends the home tab with a picture, a sentence on privacy and a link to the policy in the current
 * language. The address is looked up when the link is pressed, not while drawing, so links that
 * become known later are still found.
 */
import { useWindowDimensions } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { getLinksVindaro } from '@/lib/contact';
import { openUrl } from '@/lib/links';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

export function PrivacyNote() {
  const { t, locale } = useTranslations();
  // The side padding is a twentieth of the width, as in the header and the grid. At 400 that is
  // 20, and the picture is 160 wide.
  const { width } = useWindowDimensions();
  return (
    <BlockView style={{ marginTop: THEME.MARGIN.large3, paddingHorizontal: Math.round(width * 0.05) }}>
      <BlockView center margin={{ bottom: THEME.MARGIN.medium2 }}>
        <Picture name="imgPrivacyPolicy" width={width * 0.4} />
      </BlockView>
      <CText center>{t('PRIVACY_POLICY.CONTENT_POLICY')}</CText>
      <BlockView center>
        <Touchable
          role="link"
          onPress={() => openUrl(getLinksVindaro()?.policy[locale])}
          style={{ minHeight: 44, justifyContent: 'center' }}
        >
          <CText bold underline color={THEME.SECONDARY_COLOR}>
            {t('VIEW_MORE')}
          </CText>
        </Touchable>
      </BlockView>
    </BlockView>
  );
}
