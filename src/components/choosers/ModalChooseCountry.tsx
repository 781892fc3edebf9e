/*
 * Turns COUNTRIES into rows for the shared sheet, with translated names and the selected one
 * marked, and gives the whole chosen country to `onChange`.
 */
import type { Ref } from 'react';
import { COUNTRIES, type Country } from '@/lib/constants/countries.ts';
import { useTranslations } from '@/lib/translations';
import type { ModalHandle } from '../panels/CModal';
import { FlagSheet } from './FlagSheet';

export interface ModalChooseCountryProps {
  ref?: Ref<ModalHandle>;
  selectedCountry?: Country;
  onChange: (country: Country) => void;
}

export function ModalChooseCountry({ ref, selectedCountry, onChange }: ModalChooseCountryProps) {
  const { t } = useTranslations();
  // Countries are compared by `key`, so an equal copy of the selected one is marked too.
  const rows = COUNTRIES.map((country) => ({
    value: country,
    flag: country.flag,
    label: t(country.key),
    testID: `btn${country.isoCode}`,
    isChosen: country.key === selectedCountry?.key,
  }));
  return <FlagSheet ref={ref} title={t('CHOOSE_COUNTRY_CODE')} rows={rows} onChoose={onChange} />;
}
