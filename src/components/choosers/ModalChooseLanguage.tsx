/*
 * Lists the languages in the shared sheet and switches the app to the one pressed. The order
 * follows the global country code, read anew in each render. A choice goes to tracking first, then
 * to the translations context and last to `saveLanguage`.
 */
import type { Ref } from 'react';
import type { PictureName } from '@/lib/built/pictures';
import { LANGUAGES, type Language, type Locale } from '@/lib/constants/countries.ts';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { getIsoCodeGlobal } from '@/lib/globals';
import { updateLanguageTracking } from '@/lib/reports/profile';
import { type TextKey, useTranslations } from '@/lib/translations';
import { saveLanguage } from '@/state/session/language';
import type { ModalHandle } from '../panels/CModal';
import { FlagSheet } from './FlagSheet';

/** The country's own language first; before a country is chosen, those that belong to none. */
function languagesInOrder(): Language[] {
  // Null and an empty code both become undefined, which is what a language without a country has
  // as its `isoCode`.
  const isoCode = getIsoCodeGlobal() || undefined;
  const isNear = (language: Language) => language.isoCode === isoCode;
  // Both halves keep the order of LANGUAGES: for TH that is th, then vi, en, ko, id, ms.
  return [...LANGUAGES.filter(isNear), ...LANGUAGES.filter((language) => !isNear(language))];
}

export function ModalChooseLanguage({ ref }: { ref?: Ref<ModalHandle> }) {
  const { t, locale: current, setLocale } = useTranslations();

  const choose = async (locale: Locale) => {
    updateLanguageTracking(locale);
    setLocale(locale);
    // The app speaks the new language whatever the backend answers.
    await saveLanguage(locale);
  };
  const rows = languagesInOrder().map(({ locale, flag, key, name }) => ({
    value: locale,
    flag: flag as PictureName,
    label: t(key as TextKey),
    testID: `${TEST_ID.MODAL_CHOOSE_THE_LANGUAGE.ITEM_BTN}-${locale}`,
    labelTestID: name,
    isChosen: locale === current,
  }));
  return <FlagSheet ref={ref} title={t('CHOOSE_LANGUAGE')} rows={rows} onChoose={choose} />;
}
