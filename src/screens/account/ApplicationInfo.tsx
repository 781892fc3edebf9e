/*
 * Shows the version name and build number of the installed app, with a row that leads to its page
 * in the store.
 */
import './texts';
import { Platform, StyleSheet } from 'react-native';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { getVersionAppCode, getVersionAppName } from '@/lib/device/build';
import { openUrl } from '@/lib/links';
import { URL_RATE_APP_ANDROID, URL_RATE_APP_IOS } from '@/lib/operator';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { SettingRow } from './SettingRow';

/**
 * Every platform but iOS gets the Android address, the web included. The callback for a page that
 * does not open only writes a warning to the console and tells the customer nothing itself.
 */
const rate = (): Promise<void> =>
  openUrl(Platform.OS === 'ios' ? URL_RATE_APP_IOS : URL_RATE_APP_ANDROID, () => {
    console.warn('An error occurred', 'The store page could not be opened');
  });

export default function ApplicationInfo() {
  const { t } = useTranslations();
  return (
    <Screen title={t('APPLICATION_INFO')} testID="applicationInfoScreen">
      <BlockView style={styles.version}>
        <CText bold>{t('CURRENT_VERSION')}</CText>
        <BlockView row gap={6} style={styles.numbers}>
          <CText bold size={28} lineHeight={36}>
            {getVersionAppName()}
          </CText>
          <CText size={12} lineHeight={26} color={THEME.COLOR.black3}>
            {`build ${getVersionAppCode()}`}
          </CText>
        </BlockView>
      </BlockView>
      <SettingRow title={t('REVIEW_THE_VINDARO_APP')} leftImageUrl="icHeart" onPress={rate} testID="btnRateApp" />
    </Screen>
  );
}

/**
 * The two texts meet at their lower edges, not at their baselines. Their line heights, 36 and 26,
 * bring the small build number level with the large version, so change them together.
 */
const styles = StyleSheet.create({
  version: { gap: THEME.MARGIN.tiny2, marginBottom: THEME.MARGIN.medium2 },
  numbers: { alignItems: 'flex-end' },
});
