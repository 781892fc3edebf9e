import { StyleSheet } from 'react-native';
import { ISO_CODE } from '@/lib/constants/countries.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { getIsoCodeGlobal } from '@/lib/globals';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { useAppSelector } from '@/state/store';
import { IconButton } from '../buttons/IconButton';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import './texts';

const explain = () => {
  const company = getIsoCodeGlobal() === ISO_CODE.TH ? 'DESCRIPTION_VAT_2_TH' : 'DESCRIPTION_VAT_2';
  return tell(['DESCRIPTION_VAT_1', company, 'DESCRIPTION_VAT_3', 'DESCRIPTION_VAT_4'], {
    title: 'TITLE_MODAL_DESCRIPTION_VAT',
  });
};

/** On the last step: the invoice that a company wants for the booking, and the way to ask for it. */
export default function InvoicePanel() {
  const { t } = useTranslations();
  const { companyName, companyEmail } = useAppSelector(PostTaskSelector.vatInfo);
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <BlockView row horizontal>
        <CText bold role="heading" size={THEME.FONT_SIZE.large} testID="txtPanel">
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
      <Touchable
        onPress={() => go('ChangeCompanyEmailAddress')}
        style={styles.row}
        testID="btnChangeCompanyEmailAddress"
      >
        <Icon name="icVat" size={24} />
        <BlockView flex>
          <CText bold numberOfLines={2}>
            {companyName ?? t('DEMAND_NOW')}
          </CText>
          {companyEmail ? (
            <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} numberOfLines={1}>
              {companyEmail}
            </CText>
          ) : null}
        </BlockView>
        <Icon name="caret-right" size={16} bold />
      </Touchable>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  help: { marginVertical: -9 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 56,
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingVertical: THEME.MARGIN.small2,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
  },
});
