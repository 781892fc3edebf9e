/*
 * Lets the customer enter the company details for an invoice, or take the request back. The form
 * begins with the booking's own invoice if there is one, else with what the user's account keeps,
 * and stays in local state while it is edited. Both buttons leave through one function, which
 * stores the details and the choice to keep them and then goes back, so leaving in another way
 * changes nothing in the booking.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Checkbox } from '@/components/choices/Checkbox';
import { Icon } from '@/components/images/Icon';
import { FormField, type FormFieldRow } from '@/components/inputs/FormField';
import { Screen } from '@/components/layout/Screen';
import '@/components/invoice/texts';
import type { IconName } from '@/lib/built/icons';
import { goBack } from '@/lib/navigation';
import type { VatInfo } from '@/lib/records/common.ts';
import { THEME } from '@/lib/theme';
import { cleanTaxNumber, exampleTaxNumber, taxNumberInput, validTaxNumber } from '@/lib/tools/taxNumbers';
import { validEmail } from '@/lib/tools/validation';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector, setSaveVatInfoToUser, setVatInfo } from '@/state/booking/booking';
import { useAppDispatch, useAppSelector } from '@/state/store';

interface Row extends FormFieldRow {
  icon: IconName;
}

/**
 * The Record type demands a row for each field of VatInfo. The order of the rows is the order on
 * the screen, because NAMES is taken from these keys.
 */
const FIELDS: Record<keyof VatInfo, Row> = {
  companyName: { label: 'NAME_OF_COMPANY', icon: 'buildings', autoComplete: 'organization', maxLength: 200 },
  taxCode: {
    label: 'TAX_CODE_LABEL',
    icon: 'identification-card',
    write: cleanTaxNumber,
    isRight: validTaxNumber,
    error: 'TAX_NUMBER_WRONG',
  },
  companyAddress: { label: 'ADDRESS', icon: 'map-pin', autoComplete: 'street-address', maxLength: 300 },
  companyEmail: {
    label: 'EMAIL',
    icon: 'envelope-simple',
    // Judged without the spaces around it, as those are trimmed before the address is stored.
    isRight: (text) => validEmail(text.trim()),
    error: 'MESSAGE_EMAIL_INVALID',
    inputMode: 'email',
    autoComplete: 'email',
    maxLength: 200,
  },
};
const NAMES = Object.keys(FIELDS) as (keyof VatInfo)[];

/** The company for which the booking gets an invoice. */
export default function ChangeCompanyEmailAddress() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const asked = useAppSelector(PostTaskSelector.vatInfo);
  const kept = useAppSelector((state) => state.app.user?.vatInfo);
  const isKept = useAppSelector((state) => state.postTask.isUpdateVatInfoToUser);
  // The company's name stands for the whole request: an invoice without one counts as not asked
  // for, and then the button that removes it is not shown.
  const isAsked = Boolean(asked.companyName);
  // Later entries win. The empty strings come first so that a field missing from the stored
  // details still has a string to show; `kept` may be undefined, which adds nothing.
  const [form, setForm] = useState<VatInfo>({
    companyName: '',
    taxCode: '',
    companyAddress: '',
    companyEmail: '',
    ...(isAsked ? asked : kept),
  });
  // Ticked at first if it was ticked before, or if the form is filled from kept details. An
  // invoice already on the booking whose box was left empty opens with an empty box.
  const [keeps, setKeeps] = useState(isKept || (!isAsked && Boolean(kept)));

  const leave = (invoice: Partial<VatInfo>) => {
    dispatch(setVatInfo(invoice));
    dispatch(setSaveVatInfoToUser(keeps));
    goBack();
  };
  const ask = () => leave(Object.fromEntries(NAMES.map((name) => [name, form[name].trim()])));
  return (
    <Screen
      title={t('OPTION_VAT_OFFICE_CLEANING')}
      testID="vatInfoScreen"
      footer={
        <>
          <PrimaryButton title={t('INVOICE.ASK')} isSubmit onPress={ask} testID="btnSaveVatInfo" />
          {isAsked ? (
            <PrimaryButton type="text" title={t('INVOICE.NONE')} onPress={() => leave({})} testID="btnRemoveVatInfo" />
          ) : null}
        </>
      }
    >
      {NAMES.map((name) => {
        // The icon is taken out of the row because FormField gets it as a finished element in
        // `leftIcon`.
        const { icon, ...row } = FIELDS[name];
        // The example and the keyboard of the tax code are asked for while drawing, not in FIELDS,
        // so they are not fixed at the time the module is loaded.
        return (
          <FormField
            key={name}
            isRequired
            {...row}
            {...(name === 'taxCode' && { example: exampleTaxNumber(), inputMode: taxNumberInput() })}
            value={form[name]}
            onChangeText={(text) => setForm((before) => ({ ...before, [name]: text }))}
            leftIcon={<Icon name={icon} size={24} color={THEME.COLOR.black3} style={styles.icon} />}
            testID={name}
          />
        );
      })}
      <Checkbox checked={keeps} onChecked={setKeeps} title={t('INVOICE.KEEP')} testID="keepVatInfo" />
    </Screen>
  );
}

const styles = StyleSheet.create({ icon: { marginLeft: THEME.MARGIN.small3, marginRight: -THEME.MARGIN.tiny2 } });
