/*
 * Edits the phone number and name kept with the booking's address. Each change of text goes
 * through `field` into `form` and is checked by `findError` against `RULES`; the result in
 * `errors` sets the text at the input and blocks Confirm. The store gives the first values and is
 * written only by `confirm`, so Close drops what was typed.
 */
import { useState } from 'react';
import { REGEX } from '@/lib/constants/countries.ts';
import { getIsoCodeGlobal } from '@/lib/globals';
import { THEME } from '@/lib/theme';
import { getDefaultCountryWithIsoCode, getRegexPhoneNumber } from '@/lib/tools/phones';
import { type TextKey, useTranslations } from '@/lib/translations';
import { PostTaskSelector, setAddress } from '@/state/booking/booking';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { PrimaryButtonV2 } from '../buttons/PrimaryButton';
import { ChooseCountryCode } from '../choosers/ChooseCountryCode';
import { BlockView } from '../layout/BlockView';
import { CTextInputV2, type CTextInputV2Props } from '../text/CTextInputV2';

type Field = 'phoneNumber' | 'contact';

interface Rules {
  /**
   * A function because the phone's pattern depends on the country code; the one for names ignores
   * it.
   */
  pattern: (countryCode?: string) => RegExp;
  missing: TextKey;
  wrong: TextKey;
}

const RULES: Record<Field, Rules> = {
  phoneNumber: {
    pattern: getRegexPhoneNumber,
    missing: 'PLS_ENTER_PHONE_NUMBER',
    wrong: 'PHONE_NUMBER_SYNTAX_IS_INCORRECT',
  },
  contact: { pattern: () => REGEX.NAME, missing: 'PLS_ENTER_CONTACT_NAME', wrong: 'CONTACT_NAME_INVALID' },
};

/**
 * Gives the key of the message, or undefined for a fitting text. Blanks count as empty: "  " gives
 * `missing`, while "09123" goes on to the pattern.
 */
function findError(field: Field, text: string, countryCode?: string): TextKey | undefined {
  const { pattern, missing, wrong } = RULES[field];
  const typed = text.trim();
  if (!typed) return missing;
  return pattern(countryCode).test(typed) ? undefined : wrong;
}

/** Who is met at the booking's address. Lies in a dialog. */
export function UpdateInfoContact({ onClose }: { onClose: () => void }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const address = useAppSelector(PostTaskSelector.address);
  const country = getDefaultCountryWithIsoCode(getIsoCodeGlobal() || undefined);
  // Read once when the form mounts; later changes of the stored address don't reach the fields.
  const [form, setForm] = useState({ phoneNumber: address?.phoneNumber ?? '', contact: address?.contact ?? '' });
  const [errors, setErrors] = useState<Partial<Record<Field, TextKey>>>({});

  const field = (name: Field): CTextInputV2Props => ({
    isRequired: true,
    value: form[name],
    // Only the edited field is checked again; the other keeps its error.
    onChangeText(text) {
      setForm({ ...form, [name]: text });
      setErrors({ ...errors, [name]: findError(name, text, country?.countryCode) });
    },
    errorText: errors[name] && t(errors[name]),
  });
  const confirm = () => {
    onClose();
    // The number was checked for the code that stands before it: both are kept.
    const [phoneNumber, contact] = [form.phoneNumber.trim(), form.contact.trim()];
    // A field that was empty from the start has no error before it is typed in, so Confirm can be
    // pressed with it. The dialog then closes and the address stays as it was.
    if (phoneNumber && contact) {
      dispatch(setAddress({ ...address, phoneNumber, contact, countryCode: country?.countryCode }));
    }
  };

  return (
    <>
      <CTextInputV2
        {...field('phoneNumber')}
        title={t('PHONE_NUMBER')}
        inputMode="tel"
        maxLength={12}
        left={<ChooseCountryCode defaultCountry={country} disabled />}
        testID="contactPhoneNumber"
      />
      <CTextInputV2 {...field('contact')} title={t('CONTACT_NAME')} maxLength={40} testID="contactName" />
      <BlockView row gap={THEME.MARGIN.medium2}>
        <PrimaryButtonV2 type="secondary" flex={1} title={t('CLOSE')} onPress={onClose} />
        <PrimaryButtonV2
          flex={1}
          title={t('CONFIRM')}
          disabled={Object.values(errors).some(Boolean)}
          onPress={confirm}
        />
      </BlockView>
    </>
  );
}
