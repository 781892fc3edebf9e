import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { ChooseCountryCode, type ChooseCountryCodeProps } from '@/components/choosers/ChooseCountryCode';
import { CTextInput, type CTextInputHandle, type CTextInputProps } from '@/components/inputs/CTextInput';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { PhoneCountry } from '@/lib/constants/countries.ts';
import { THEME } from '@/lib/theme';
import { validPhoneNumber } from '@/lib/tools/phones';
import { useTranslations } from '@/lib/translations';

/** The one question of a screen, and what helps to answer it. */
export const Question = ({ title, children }: { title: string; children?: ReactNode }) => (
  <BlockView margin={{ bottom: THEME.MARGIN.medium2 }} gap={6}>
    <CText bold size={24} role="heading">
      {title}
    </CText>
    {typeof children === 'string' ? <CText color={THEME.COLOR.black3}>{children}</CText> : children}
  </BlockView>
);

/** A form field on the grid of these screens. */
export const Field = ({ containerStyle, ...props }: CTextInputProps) => (
  <CTextInput {...props} containerStyle={[styles.field, containerStyle]} />
);

interface PhoneFieldProps extends CTextInputProps {
  country: PhoneCountry;
  chooser?: Omit<ChooseCountryCodeProps, 'defaultCountry' | 'ref'>;
}

/** Contacts write the dial code as well, which stands before the field already. */
function withoutDialCode(phone: string, countryCode: string): string {
  const code = countryCode.slice(1);
  const rest = phone.slice(code.length);
  const hasCode =
    phone.startsWith(code) && !validPhoneNumber(phone, countryCode) && validPhoneNumber(rest, countryCode);
  return hasCode ? rest : phone;
}

/** The dial code stands before the number. */
export function PhoneField({ country, chooser, onChangeText, ...props }: PhoneFieldProps) {
  const { t } = useTranslations();
  const change = (text: string) => {
    const phone = withoutDialCode(text, country.countryCode);
    onChangeText?.(phone);
    return phone;
  };
  return (
    <Field
      label={t('SIGN_IN.PHONE')}
      validType="phone required"
      countryCode={country.countryCode}
      inputMode="tel"
      autoComplete="tel"
      textContentType="telephoneNumber"
      maxLength={13}
      {...props}
      onChangeText={change}
      leftIcon={
        <BlockView center style={styles.code}>
          <ChooseCountryCode defaultCountry={country} {...chooser} />
        </BlockView>
      }
    />
  );
}

interface PasswordFieldProps extends CTextInputProps {
  isNew?: boolean;
  ref?: Ref<CTextInputHandle>;
}

export function PasswordField({ isNew = false, ...props }: PasswordFieldProps) {
  const { t } = useTranslations();
  const [isShown, setShown] = useState(false);
  return (
    <Field
      label={t('SIGN_IN.PASSWORD')}
      secureTextEntry={!isShown}
      clearButtonMode="never"
      autoComplete={isNew ? 'new-password' : 'current-password'}
      textContentType={isNew ? 'newPassword' : 'password'}
      {...props}
      rightIcon={
        <IconButton
          name={isShown ? 'eye-slash' : 'eye'}
          size={22}
          label={t(isShown ? 'SIGN_IN.HIDE_PASSWORD' : 'SIGN_IN.SHOW_PASSWORD')}
          onPress={() => setShown(!isShown)}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 0 },
  code: {
    minHeight: 46,
    paddingHorizontal: 10,
    borderTopLeftRadius: THEME.BORDER_RADIUS - 1,
    borderBottomLeftRadius: THEME.BORDER_RADIUS - 1,
    borderRightWidth: 1,
    borderColor: THEME.COLOR.lightGrey3,
    backgroundColor: THEME.COLOR.white,
  },
});
