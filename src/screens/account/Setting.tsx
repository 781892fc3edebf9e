/*
 * Shows the settings for country and language and, for a signed-in customer, the way to log out.
 * Each row opens a sheet or asks a question, and nothing drastic happens before an explicit
 * answer. The values shown are not kept here: the country comes from the store and the language
 * from the translations, so the rows follow once a change has taken effect.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { ModalChooseCountry } from '@/components/choosers/ModalChooseCountry';
import { ModalChooseLanguage } from '@/components/choosers/ModalChooseLanguage';
import { Screen } from '@/components/layout/Screen';
import type { ModalHandle } from '@/components/panels/CModal';
import { COUNTRIES, type Country, type IsoCode, LANGUAGES } from '@/lib/constants/countries.ts';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { getUserIdGlobal } from '@/lib/globals';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { logout } from '@/state/session/auth';
import { useChangeIsoCode } from '@/state/session/changeCountry';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { SettingRow } from './SettingRow';

/**
 * Handed to `ask` as one list, with the name of the chosen country as the value `t`.
 */
const CHANGE_COUNTRY = ['WARNING_CHANGE_COUNTRY_1', 'WARNING_CHANGE_COUNTRY_2', 'WARNING_CHANGE_COUNTRY_3'] as const;

export default function SettingScreen() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const isoCode = useAppSelector(({ app }) => app.isoCode);
  // The id lives outside the store. Reading it through a selector means that it is looked up again
  // when the store changes, for instance after logging out.
  const isSignedIn = useAppSelector(() => getUserIdGlobal() !== null);
  return (
    <Screen title={t('ACCOUNT_MENU.SETTINGS')} contentStyle={styles.rows} testID="settingScreen">
      <CountrySettingRow isoCode={isoCode} />
      <LanguageSettingRow />
      {isSignedIn ? <LogoutRow onLogout={() => dispatch(logout())} /> : null}
    </Screen>
  );
}

function CountrySettingRow({ isoCode }: { isoCode: IsoCode | null }) {
  const { t } = useTranslations();
  const sheet = useRef<ModalHandle>(null);
  const { submitChangeIsoCode } = useChangeIsoCode();

  const country = COUNTRIES.find((entry) => entry.isoCode === isoCode);
  // No row while the country is not set or not among COUNTRIES. This return has to stay below the
  // hooks, which must run in the same order on each render.
  if (!country) return null;

  // Choosing the current country again ends here without a question.
  const change = async (chosen: Country) => {
    if (chosen.isoCode === isoCode) return;
    const values = { t: t(chosen.key) };
    // The answer is the key of the button pressed. Only "change" goes on, so any other outcome
    // leaves the country alone.
    const answer = await ask(CHANGE_COUNTRY, { stay: 'BTN_BACK', change: 'ANSWER.CHANGE' }, { values });
    if (answer === 'change') await submitChangeIsoCode(chosen);
  };

  return (
    <>
      <SettingRow
        title={t('CHOOSE_COUNTRY_TITLE')}
        value={t(country.key)}
        leftImageUrl="iconFlag"
        rightImageUrl={country.flag}
        onPress={() => sheet.current?.open()}
        testID="txtCountrySelected"
      />
      <ModalChooseCountry ref={sheet} selectedCountry={country} onChange={(chosen) => void change(chosen)} />
    </>
  );
}

function LanguageSettingRow() {
  const { t, locale } = useTranslations();
  const sheet = useRef<ModalHandle>(null);
  // If no entry matches the locale, the row appears without a value and can still be opened. The
  // sheet gets no callback; the row simply follows `locale`.
  const language = LANGUAGES.find((entry) => entry.locale === locale);
  return (
    <>
      <SettingRow
        title={t('LANGUAGE')}
        value={language && t(language.key as TextKey)}
        leftImageUrl="globe"
        onPress={() => sheet.current?.open()}
        testID={TEST_ID.CHOOSE_LANGUAGE_HEADER.BUTTON}
      />
      <ModalChooseLanguage ref={sheet} />
    </>
  );
}

function LogoutRow({ onLogout }: { onLogout: () => Promise<void> }) {
  const { t } = useTranslations();
  // Logging out waits for the answer "leave"; any other result keeps the session.
  const leave = async () => {
    if ((await ask('POP_UP_CONFIRMED_LOGOUT', { keep: 'BTN_BACK', leave: 'ACCOUNT_LOGOUT' })) === 'leave')
      await onLogout();
  };
  return (
    <SettingRow
      title={t('ACCOUNT_LOGOUT')}
      leftImageUrl="sign-out"
      hasChevron={false}
      onPress={leave}
      testID="btnLogout"
    />
  );
}

// The height of the rows is distance enough.
const styles = StyleSheet.create({ rows: { paddingTop: THEME.MARGIN.small2 } });
