/*
 * Shows a heading, a picture and a short message in place of the services, with the picture sized
 * from the window.
 */
import { useWindowDimensions } from 'react-native';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/** Where the country has no services yet. */
export default function AvailableSoon() {
  const { t } = useTranslations();
  // Follows the window when it is turned or resized. At a width of 400 the picture is 220 wide and
  // 200 high.
  const { width } = useWindowDimensions();
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <CText bold size={18} role="heading">
        {t('FEED_BACK_SERVICES')}
      </CText>
      <BlockView center gap={THEME.MARGIN.large2}>
        <Picture name="imgServiceAvailableSoon" width={(width / 2) * 1.1} height={width / 2} />
        <CText bold center testID="serviceAvailableSoonTxt">
          {t('SERVICE_AVAILABLE_SOON')}
        </CText>
      </BlockView>
    </BlockView>
  );
}
