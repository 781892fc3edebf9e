/*
 * Shows a picture and the translated request to update, under an optional heading. It keeps no
 * state: the caller decides when it appears, and the sizes follow the window, so they are worked
 * out again when it is turned or resized.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

interface UpdateNoticeProps {
  /**
   * Left out, no heading is drawn and the text follows the picture directly.
   */
  title?: string;
  testID: string;
}

/** What a newer version is good for; a page gives it a title, an alert has its own. */
export function UpdateNotice({ title, testID }: UpdateNoticeProps) {
  const { t } = useTranslations();
  const { width, height } = useWindowDimensions();
  return (
    <BlockView center>
      <Picture name="icUpdateAppVersion" width={width / 2} />
      {title && (
        <CText bold center size={28} role="heading" aria-level={1} margin={{ top: height / 10 }}>
          {title}
        </CText>
      )}
      <CText center testID={testID} style={styles.text}>
        {t('UPDATE_APP_VERSION.UPDATE_REQUIRE')}
      </CText>
    </BlockView>
  );
}

const styles = StyleSheet.create({ text: { marginTop: THEME.MARGIN.small3, maxWidth: 300 } });
