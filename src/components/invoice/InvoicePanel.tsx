/*
 * Shows what the store holds as `vatInfo` and leads to the screen where it is changed. The panel
 * keeps no state of its own: a change in the store redraws the row. The question mark beside the
 * heading opens a dialog instead and leaves the booking as it is.
 */
import { StyleSheet } from 'react-native';
import { tell } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { countryRow } from '@/state/booking/countries';
import { useAppSelector } from '@/state/store';
import { IconButton } from '../buttons/IconButton';
import { OpenRow } from '../buttons/OpenRow';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import './texts';

/**
 * The country's row is looked up at each press, not at load, so the middle text fits the country
 * of that moment.
 */
const explain = () =>
  tell(['DESCRIPTION_VAT_1', countryRow().invoice, 'DESCRIPTION_VAT_4'], { title: 'TITLE_MODAL_DESCRIPTION_VAT' });

/** On the last step: the invoice that a company wants for the booking, and the way to ask for it. */
export default function InvoicePanel() {
  const { t } = useTranslations();
  // The selector has to give an object, even an empty one, or this line throws. Only a null or
  // undefined name gives way to `DEMAND_NOW`.
  const { companyName, companyEmail } = useAppSelector(PostTaskSelector.vatInfo);
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <BlockView row horizontal>
        <CText flexShrink bold role="heading" size={THEME.FONT_SIZE.large} testID="txtPanel">
          {t('OPTION_VAT_OFFICE_CLEANING')}
        </CText>
        <IconButton
          name="icQuestion"
          size={18}
          color={THEME.COLOR.grey}
          label={t('TITLE_MODAL_DESCRIPTION_VAT')}
          onPress={explain}
          style={styles.help}
          testID="whatIsInvoice"
        />
      </BlockView>
      <OpenRow
        left={<Icon name="icVat" size={24} />}
        title={companyName ?? t('DEMAND_NOW')}
        detail={companyEmail}
        onPress={() => go('ChangeCompanyEmailAddress')}
        testID="btnChangeCompanyEmailAddress"
      />
    </BlockView>
  );
}

/**
 * Takes 18 points off the height that the button adds to the heading's row.
 */
const styles = StyleSheet.create({ help: { marginVertical: -9 } });
