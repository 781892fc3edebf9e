import { StyleSheet } from 'react-native';
import type { PhoneCountry } from '@/lib/constants/countries.ts';
import { THEME } from '@/lib/theme';
import { validPhoneNumber } from '@/lib/tools/phones';
import { ChooseCountryCode, type ChooseCountryCodeProps } from '../choosers/ChooseCountryCode';
import { BlockView } from '../layout/BlockView';
import { CTextInput, type CTextInputProps } from './CTextInput';

export interface PhoneInputProps extends Omit<CTextInputProps, 'countryCode' | 'leftIcon'> {
  country?: PhoneCountry;
  chooser?: Omit<ChooseCountryCodeProps, 'defaultCountry' | 'ref'>;
}

/** Contacts write the dial code as well, which stands before the field already. */
function withoutDialCode(phone: string, countryCode = ''): string {
  const code = countryCode.slice(1);
  const rest = phone.slice(code.length);
  const hasCode =
    phone.startsWith(code) && !validPhoneNumber(phone, countryCode) && validPhoneNumber(rest, countryCode);
  return hasCode ? rest : phone;
}

/** A phone number behind the dial code of its country. Nothing of it is cut: a shorter one may be somebody else's. */
export function PhoneInput({ country, chooser, onChangeText, containerStyle, ...props }: PhoneInputProps) {
  const change = (text: string) => {
    const phone = withoutDialCode(text, country?.countryCode);
    onChangeText?.(phone);
    return phone;
  };
  return (
    <CTextInput
      validType="phone"
      countryCode={country?.countryCode}
      inputMode="tel"
      autoComplete="tel"
      {...props}
      onChangeText={change}
      containerStyle={[styles.field, containerStyle]}
      leftIcon={
        <BlockView center style={styles.code}>
          <ChooseCountryCode defaultCountry={country} {...chooser} />
        </BlockView>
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
