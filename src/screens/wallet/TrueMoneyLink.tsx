/*
 * Collects the phone number of a TrueMoney wallet and hands it back through the callback in the
 * route params. The country comes from the store and its chooser is disabled, so the customer
 * types just the number and decides whether it is kept. On submit the number is checked, converted
 * with the country's code and passed on; the screen does not navigate by itself.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Checkbox } from '@/components/choices/Checkbox';
import { Picture } from '@/components/images/Picture';
import { PhoneInput } from '@/components/inputs/PhoneInput';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import type { ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getDefaultCountryWithIsoCode, getPhoneNumber, validPhoneNumber } from '@/lib/tools/phones';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/**
 * What the callback receives: the number as getPhoneNumber returns it, not as it was typed, with
 * the country code used for that conversion.
 */
export interface TrueMoneyWalletLink {
  phoneNumber: string;
  countryCode: string;
  /** Kept by the backend for the next time. */
  isSave: boolean;
}

/** Asks which TrueMoney wallet pays. Whoever asked closes the screen. */
export default function TrueMoneyLinkScreen({ route }: ScreenProps<'TrueMoneyWalletIntergrade'>) {
  const { t } = useTranslations();
  // The store may hold null here, which is turned into undefined before the country is looked up.
  const isoCode = useAppSelector(AppSelector.isoCode) ?? undefined;
  const country = getDefaultCountryWithIsoCode(isoCode);
  // With no country found the code is an empty string, so countryCode stays a string for the calls
  // below.
  const { countryCode = '' } = country ?? {};
  const [phone, setPhone] = useState('');
  // Ticked from the start: the customer has to untick it for the wallet not to be kept.
  const [isSave, setSave] = useState(true);
  const isValid = phone !== '' && validPhoneNumber(phone, countryCode);
  const submit = () => {
    // A press with an invalid number passes nothing on. Params and callback are both optional, so
    // a screen opened without them does nothing on submit.
    if (isValid) route.params?.callback?.({ phoneNumber: getPhoneNumber(phone, countryCode), countryCode, isSave });
  };
  return (
    <Screen
      title={t('PAYMENT_METHOD_TRUE_MONEY')}
      footer={<PrimaryButton title={t('CONTINUE')} isSubmit onPress={submit} testID="btnSubmit" />}
      testID="trueMoneyLink"
    >
      <BlockView row horizontal gap={THEME.MARGIN.medium2} margin={{ bottom: THEME.MARGIN.large3 }}>
        <Picture name="payTrueMoney" width={50} height={50} />
        <BlockView flex>
          <CText bold size={THEME.FONT_SIZE.medium2}>
            {t('TRUEMONEY_DESCRIPTION_1')}
          </CText>
          <CText color={THEME.COLOR.black3}>{t('TRUEMONEY_DESCRIPTION_2')}</CText>
        </BlockView>
      </BlockView>
      <PhoneInput
        label={t('TRUEMONEY_DESCRIPTION_3')}
        placeholder={t('PHONE_NUMBER')}
        validType="phone required"
        country={country}
        chooser={{ disabled: true }}
        value={phone}
        onChangeText={setPhone}
        testID="phoneNumber"
      />
      <Checkbox checked={isSave} onChecked={setSave} title={t('TRUEMONEY_SAVE')} containerStyle={styles.save} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  save: { marginTop: THEME.MARGIN.small2 },
});
