/*
 * Opens a panel of thanks as soon as `code` is no longer undefined. With a code it tells what the
 * gift is worth and which services take it, and offers to use it; without one it has just the
 * title, the picture and the way back. Using the gift leaves the survey and leads to the
 * introduction or straight into a booking, with the code carried along.
 */
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { giftValue } from '@/components/campaigns/giftValue';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { BottomPanel } from '@/components/panels/BottomPanel';
import { bookWithGift } from '@/components/rewards/bookWithGift';
import { CText } from '@/components/text/CText';
import { ConfigHelpers } from '@/lib/device/build';
import { go, goBack } from '@/lib/navigation';
import type { SurveyReward } from '@/lib/records/campaigns.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';

/** The gift for the answers, and the way to use it at once. It stays until the customer has chosen. */
export function SurveyThanks({ reward, code }: { reward: SurveyReward; code: string | undefined }) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const serviceId = reward.promotionServiceId;
  // Three cases follow: a service that is found is named, a gift without a service id is said to
  // fit all services, and for an id that is not in the list the line is left out, so that nothing
  // wrong is promised.
  const service = useAppSelector(AppSelector.services).find(({ _id }) => _id === serviceId);
  const knowsServices = useAppSelector(AppSelector.isHadOpenExploreVindaro);
  const use = () => {
    // Goes first, so that the next screen opens on top of what was there before the survey, and
    // the way back from it does not end at this locked panel.
    goBack();
    // Whoever has never looked around reads first what there is.
    const isNew = !serviceId && !knowsServices && !ConfigHelpers.isE2ETesting;
    // A gift that is bound to one service skips the introduction, and so do end-to-end tests.
    if (isNew) go('IntroExploreVindaro', { promotionCode: code });
    else dispatch(bookWithGift({ promotionCode: code, serviceId }));
  };
  // Visibility is compared with undefined, as a survey sent without a code has to open the panel
  // too. `onLeave` does nothing, so the buttons are what leads away. A missing value or one of 0
  // is not shown.
  return (
    <BottomPanel
      isVisible={code !== undefined}
      isLocked
      onLeave={() => {}}
      label={t('SURVEY.SEND_SURVEY_SUCCESS')}
      footer={
        <Grid gap={8} style={styles.buttons}>
          <PrimaryButton flex={1} type="outline" title={t('SURVEY.BACK')} onPress={goBack} testID="btnSurveyBack" />
          {code ? <PrimaryButton flex={1} title={t('SURVEY.USE_NOW')} onPress={use} testID="useNowBtn" /> : null}
        </Grid>
      }
    >
      <BlockView center gap={6} style={styles.content}>
        <CText bold center size={24} role="heading" aria-level={1}>
          {t('SURVEY.SEND_SURVEY_SUCCESS')}
        </CText>
        <Picture name="imgSurveyGift" width={160} />
        {code ? (
          <>
            <CText center margin={{ top: 12 }}>
              {t('SURVEY.VINDARO_SEND_GIFT')}
            </CText>
            {reward.promotionValue ? (
              <CText bold center size={40} color={THEME.SECONDARY_COLOR} testID="surveyGiftValue">
                {giftValue(reward)}
              </CText>
            ) : null}
            {service || !serviceId ? (
              <CText center color={THEME.COLOR.black3}>
                {service
                  ? t('SURVEY.APPLY_FOR_SERVICES', { service: getTextWithLocale(service.text, locale) })
                  : t('SURVEY.APPLY_ALL_SERVICES')}
              </CText>
            ) : null}
            <CText center>{t('SURVEY.THANKS_SEND_SURVEY')}</CText>
          </>
        ) : null}
      </BlockView>
    </BottomPanel>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: THEME.MARGIN.medium2, paddingTop: 24, paddingBottom: 8 },
  buttons: { padding: THEME.MARGIN.medium2 },
});
