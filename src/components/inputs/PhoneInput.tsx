/*
 * Puts a country chooser in front of a `CTextInput` that checks phone numbers. `country` feeds
 * both, so the dial code shown is the one the number is checked by. The number and the country
 * belong to the caller, who hears of a change through `onChangeText` and the chooser's
 * `onChangeValue`.
 */
import { StyleSheet } from 'react-native';
import type { PhoneCountry } from '@/lib/constants/countries.ts';
import { THEME } from '@/lib/theme';
import { formatNumberPhone } from '@/lib/tools/phones';
import { ChooseCountryCode, type ChooseCountryCodeProps } from '../choosers/ChooseCountryCode';
import { BlockView } from '../layout/BlockView';
import { CTextInput, type CTextInputProps } from './CTextInput';

export interface PhoneInputProps extends Omit<CTextInputProps, 'countryCode' | 'leftIcon'> {
  country?: PhoneCountry;
  chooser?: Omit<ChooseCountryCodeProps, 'defaultCountry' | 'ref'>;
}

/** A phone number behind the dial code of its country. Nothing of it is cut: a shorter one may be somebody else's. */
export function PhoneInput({ country, chooser, containerStyle, ...props }: PhoneInputProps) {
  /** A number that was pasted with this dial code loses it now. */
  const changeCountry = (chosen: PhoneCountry) => {
    // The chooser's own handler would be lost otherwise, as `changeCountry` takes its place below.
    chooser?.onChangeValue?.(chosen);
    const { value = '', onChangeText } = props;
    const phone = formatNumberPhone(value, chosen.countryCode);
    // With +66 chosen, "+66 88 700 0999" becomes "887000999" and the caller is told; "0987000999"
    // stays as it is and nobody is called. `isNotChangeSelectedValue` leaves the number alone in
    // either case.
    if (phone !== value && !chooser?.isNotChangeSelectedValue) onChangeText?.(phone);
  };
  return (
    <CTextInput
      validType="phone"
      countryCode={country?.countryCode}
      inputMode="tel"
      autoComplete="tel"
      {...props}
      containerStyle={[styles.field, containerStyle]}
      leftIcon={
        <BlockView center style={styles.code}>
          <ChooseCountryCode defaultCountry={country} {...chooser} onChangeValue={changeCountry} />
        </BlockView>
      }
    />
  );
}

/**
 * The box of `CTextInput` is at least 48 high with a border of 1, which leaves 46 inside. The
 * corners are 1 smaller for the same border.
 */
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
