import { StyleSheet } from 'react-native';
import { CText } from '@/components/text/CText';
import { CustomMarkDown } from '@/components/text/CustomMarkDown';
import { fontFamilySetup } from '@/components/text/textStyle';
import { SERVICES } from '@/lib/constants/services.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { isBookable } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';

/** A word on homes that need more than the hours above. */
export function NoteSelectDuration({ onPress }: { onPress: () => void }) {
  const { t } = useTranslations();
  const isoCode = useAppSelector(AppSelector.isoCode);
  const hasDeepCleaning = useAppSelector(AppSelector.services).some(({ name }) => name === SERVICES.DEEP_CLEANING);
  if (isoCode === 'ID') {
    return (
      <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
        {t('SV_HC_SCR2_DETAIL_NOTE_INDO')}
      </CText>
    );
  }
  if (!hasDeepCleaning || !isBookable(SERVICES.DEEP_CLEANING)) return null;
  return (
    <CustomMarkDown
      text={t(isoCode === 'TH' ? 'NOTE_SELECT_DURATION_CLEANING_TH' : 'NOTE_SELECT_DURATION_CLEANING')}
      params={[{ key: 'serviceName', value: t('NOTE_POST_TASK_CLEANING_1'), style: styles.link, onPress }]}
      containerStyles={styles.text}
    />
  );
}

const styles = StyleSheet.create({
  text: { fontSize: THEME.FONT_SIZE.small, lineHeight: 18, color: THEME.COLOR.black3 },
  link: { fontFamily: fontFamilySetup.montserratBold, fontWeight: '600', color: THEME.SECONDARY_COLOR },
});
