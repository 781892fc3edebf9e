/*
 * Shows a note on the length of a cleaning, chosen by country, in which the name of a service can
 * be pressed. Where the note leads on to deep cleaning, it appears only if that can be booked.
 * What a press does is up to the parent.
 */
import { StyleSheet } from 'react-native';
import { CustomMarkDown } from '@/components/text/CustomMarkDown';
import { fontFamilySetup } from '@/components/text/textStyle';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import { byCountry } from '@/lib/globals';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { isBookable } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';

/** Which one, and whether it leads to deep cleaning. */
const NOTES: Record<IsoCode, { text: TextKey; leadsOn: boolean }> = {
  VN: { text: 'NOTE_SELECT_DURATION_CLEANING', leadsOn: true },
  TH: { text: 'NOTE_SELECT_DURATION_CLEANING_TH', leadsOn: true },
  ID: { text: 'SV_HC_SCR2_DETAIL_NOTE_INDO', leadsOn: false },
  MY: { text: 'NOTE_SELECT_DURATION_CLEANING', leadsOn: true },
};

/** A word on homes that need more than the hours above. */
export function NoteSelectDuration({ onPress }: { onPress: () => void }) {
  const { t } = useTranslations();
  // The notes are typed by country code, so a code added to that type does not compile until it
  // has a note here.
  const { text, leadsOn } = byCountry(NOTES);
  const hasDeepCleaning = useAppSelector(AppSelector.services).some(({ name }) => name === SERVICES.DEEP_CLEANING);
  // Deep cleaning must be among the loaded services and bookable too, or the link would lead
  // nowhere. The Indonesian note has leadsOn false and is shown regardless. The return comes after
  // the hooks, which have to run in the same order at each render.
  if (leadsOn && !(hasDeepCleaning && isBookable(SERVICES.DEEP_CLEANING))) return null;
  return (
    <CustomMarkDown
      text={t(text)}
      params={[{ key: 'serviceName', value: t('NOTE_POST_TASK_CLEANING_1'), style: styles.link, onPress }]}
      containerStyles={styles.text}
    />
  );
}

/**
 * The text style is for the whole note, the link style only for the service name put into it.
 */
const styles = StyleSheet.create({
  text: { fontSize: THEME.FONT_SIZE.small, lineHeight: 18, color: THEME.COLOR.black3 },
  link: { fontFamily: fontFamilySetup.montserratBold, fontWeight: '600', color: THEME.SECONDARY_COLOR },
});
