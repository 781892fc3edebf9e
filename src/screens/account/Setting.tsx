import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { ModalChooseCountry } from '@/components/choosers/ModalChooseCountry';
import { ModalChooseLanguage } from '@/components/choosers/ModalChooseLanguage';
import { Screen } from '@/components/layout/Screen';
import type { ModalHandle } from '@/components/panels/CModal';
import { COUNTRIES, type Country, type IsoCode, LANGUAGES } from '@/lib/constants/countries.ts';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { AlertHolder } from '@/lib/dialogs/holders';
import { getUserIdGlobal } from '@/lib/globals';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { logout } from '@/state/session/auth';
import { useChangeIsoCode } from '@/state/session/changeCountry';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { SettingRow } from './SettingRow';

/** The sheet leaves before the dialog comes. */
const DIALOG_AFTER = 500;

export default function SettingScreen() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const isoCode = useAppSelector(({ app }) => app.user?.isoCode || app.isoCode);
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
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const { submitChangeIsoCode } = useChangeIsoCode();
  useEffect(() => () => clearTimeout(timer.current), []);

  const country = COUNTRIES.find((entry) => entry.isoCode === isoCode);
  if (!country) return null;

  const ask = (chosen: Country) => {
    clearTimeout(timer.current);
    if (chosen.isoCode === isoCode) return;
    timer.current = setTimeout(() => {
      AlertHolder.getAlert()?.open(
        {
          title: 'DIALOG_TITLE_INFORMATION',
          message: [
            { text: 'WARNING_CHANGE_COUNTRY_1', params: { t: t(chosen.key) } },
            'WARNING_CHANGE_COUNTRY_2',
            'WARNING_CHANGE_COUNTRY_3',
          ],
          actions: [
            { text: 'CLOSE', style: 'cancel' },
            { text: 'OK', onPress: () => void submitChangeIsoCode(chosen) },
          ],
        },
        true,
      );
    }, DIALOG_AFTER);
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
      <ModalChooseCountry ref={sheet} selectedCountry={country} onChange={ask} />
    </>
  );
}

function LanguageSettingRow() {
  const { t, locale } = useTranslations();
  const sheet = useRef<ModalHandle>(null);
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
  const ask = () =>
    AlertHolder.getAlert()?.open(
      {
        title: 'DIALOG_TITLE_INFORMATION',
        message: 'POP_UP_CONFIRMED_LOGOUT',
        actions: [
          { text: 'CLOSE', style: 'cancel' },
          { text: 'OK', onPress: () => void onLogout() },
        ],
      },
      true,
    );
  return (
    <SettingRow
      title={t('ACCOUNT_LOGOUT')}
      leftImageUrl="sign-out"
      hasChevron={false}
      onPress={ask}
      testID="btnLogout"
    />
  );
}

// The height of the rows is distance enough.
const styles = StyleSheet.create({ rows: { paddingTop: THEME.MARGIN.small2 } });
