/*
 * An information button that opens a dialog with a picture and a text about the wallet. It keeps
 * no state and takes no props, so a screen can place it as it is; TopUp uses it as the action of
 * its header.
 */
import { StyleSheet } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Markdown } from '@/components/text/Markdown';
import { tell } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/** Tells what the wallet is. */
export function InfoZupay() {
  const { t } = useTranslations();
  // The content is put together on each press, with the translation from the latest render. The
  // title of the dialog is passed as a key, while the button's label is translated here.
  const explain = () =>
    tell('TITLE_ZUPAY_DESCRIPTION', {
      content: (
        <BlockView center gap={THEME.MARGIN.medium2}>
          <Picture name="imgZupayDescription" width={240} height={240} />
          <Markdown text={t('ZUPAY_DESCRIPTION')} paragraphStyle={{ textAlign: 'center' }} testID="txtInfoZupay" />
        </BlockView>
      ),
    });
  return (
    <IconButton
      name="icInformation"
      size={24}
      label={t('TITLE_ZUPAY_DESCRIPTION')}
      onPress={explain}
      // Its ink, not its target, stands on the edge.
      style={styles.edge}
      testID="btnInfoZupay"
    />
  );
}

const styles = StyleSheet.create({ edge: { marginRight: -10 } });
