/*
 * Shows a dial code with its flag and opens a sheet of dial codes when pressed. A row chosen there
 * comes back to `choose`, which stores it, unless told not to, and then reports it. The control
 * draws itself from the stored country, and a parent can read the same one through the ref.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { COUNTRIES, PHONE_NUMBERS, type PhoneCountry } from '@/lib/constants/countries.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import type { ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';
import { Flag, FlagSheet } from './FlagSheet';

export interface ChooseCountryCodeHandle {
  /**
   * Undefined as long as there was neither a default nor a stored choice.
   */
  getValue(): PhoneCountry | undefined;
}

export interface ChooseCountryCodeProps {
  ref?: Ref<ChooseCountryCodeHandle>;
  /** Chosen when the control is first shown; later changes don't move it. */
  defaultCountry?: PhoneCountry;
  onChangeValue?: (country: PhoneCountry) => void;
  /** Only tells the code. */
  disabled?: boolean;
  /** Reports a choice but keeps showing the code it had. */
  isNotChangeSelectedValue?: boolean;
  testID?: string;
}

/** The dial code beside a phone number. */
export function ChooseCountryCode({
  ref,
  defaultCountry,
  onChangeValue,
  disabled = false,
  isNotChangeSelectedValue = false,
  testID,
}: ChooseCountryCodeProps) {
  const { t } = useTranslations();
  const sheet = useRef<ModalHandle>(null);
  const [selected, setSelected] = useState(defaultCountry);
  // Without a dependency list the handle is made anew after each render, so `getValue` returns the
  // latest choice. With an empty list it would go on returning the default.
  useImperativeHandle(ref, () => ({ getValue: () => selected }));

  const choose = (country: PhoneCountry) => {
    if (!isNotChangeSelectedValue) setSelected(country);
    onChangeValue?.(country);
  };
  // Phone entries carry no name of their own; it is found in COUNTRIES by `isoCode`. Each entry
  // needs its counterpart there, because a missing one throws while rendering.
  const rows = PHONE_NUMBERS.map((country) => ({
    value: country,
    flag: country.flag,
    label: t(COUNTRIES.find(({ isoCode }) => isoCode === country.isoCode)!.key),
    note: country.countryCode,
    testID: `chooseCountryCode${country.countryCode}`,
  }));

  // Filtering the label's parts keeps a missing code from leaving a comma behind: before a choice
  // it is the title alone.
  return (
    <>
      <Touchable
        disabled={disabled}
        onPress={() => sheet.current?.open()}
        aria-label={[t('CHOOSE_COUNTRY_CODE'), selected?.countryCode].filter(Boolean).join(', ')}
        testID={testID}
        style={styles.control}
      >
        {selected && <Flag name={selected.flag} />}
        {selected && <CText testID="countryCode">{selected.countryCode}</CText>}
        {!disabled && <Icon name="iconArrowDown" size={18} color={THEME.BORDER_LIGTH_GRAY} />}
      </Touchable>
      <FlagSheet ref={sheet} title={t('CHOOSE_COUNTRY_CODE')} rows={rows} onChoose={choose} />
    </>
  );
}

const styles = StyleSheet.create({
  control: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: THEME.MARGIN.tiny3,
    minWidth: 44,
    minHeight: 44,
  },
});
