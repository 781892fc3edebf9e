/*
 * Holds a phone number with its country and offers them both as values to send and as props for
 * the field.
 */
import { useState } from 'react';
import { getDefaultCountryWithCountryCode, validPhoneNumber } from '@/lib/tools/phones';
import { useOwnCountry } from './useSignIn';

/** A number and its dial code, as they stand in a `PhoneField`. */
export function usePhone(typed = '', chosenCode?: string) {
  const own = useOwnCountry();
  // Worked out on the first render only: a later change of `chosenCode` or of the own country
  // doesn't move the choice.
  const [country, setCountry] = useState(() => getDefaultCountryWithCountryCode(chosenCode) ?? own);
  const [phone, setPhone] = useState(typed);
  const { countryCode } = country;
  return {
    phone,
    countryCode,
    isValid: validPhoneNumber(phone, countryCode),
    field: { country, chooser: { onChangeValue: setCountry }, value: phone, onChangeText: setPhone },
  };
}
