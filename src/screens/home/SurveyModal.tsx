/*
 * Shows a survey offer as a pop-up: the value of the reward written over a ticket, a heading with
 * a line of text, and a button that leads to the survey. `PopUp` is the frame and takes picture,
 * body and footer from here. It hands the footer a `leave` function, through which the button
 * passes its navigation instead of calling it directly. When the pop-up reports that it is gone,
 * the survey data in the store is set to null.
 */
import '@/components/campaigns/texts';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { giftValue } from '@/components/campaigns/giftValue';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { type SurveyOffer, setSurveyDataAction } from '@/state/app/app';
import { useAppDispatch } from '@/state/store';
import { PopUp } from './PopUp';

/** Invites to a few questions, with what there is for the answers. */
export default function SurveyModal({ offer }: { offer: SurveyOffer }) {
  const { t } = useTranslations();
  // The survey's id is taken from the prop that the handler holds, not from the store, so emptying
  // the store does not take it away from the navigation.
  const dispatch = useAppDispatch();
  // On the ticket this text has 198 - 62 - 16 = 120 of width, hence the single line that shrinks
  // to fit.
  const value = giftValue(offer.reward, true);
  return (
    <PopUp
      label={t('SURVEY.TITLE')}
      onGone={() => dispatch(setSurveyDataAction(null))}
      picture={
        <BlockView style={styles.scene}>
          <Picture name="imgPopupSurvey" fit="cover" style={styles.ground} />
          <BlockView center style={styles.ticket}>
            <Picture name="imgTicketPopupSurvey" width={198} />
            <CText
              bold
              size={36}
              color={THEME.PRIMARY_COLOR}
              numberOfLines={1}
              adjustsFontSizeToFit
              style={styles.value}
            >
              {value}
            </CText>
          </BlockView>
        </BlockView>
      }
      footer={(leave) => (
        <BlockView style={styles.button}>
          <PrimaryButton
            title={t('SURVEY.JOIN_NOW')}
            onPress={() => leave(() => go('SurveyDetail', { surveyId: offer.surveyId }))}
            testID="btnJoinSurvey"
          />
        </BlockView>
      )}
    >
      {() => (
        <BlockView gap={6} style={styles.text}>
          <CText bold center size={20} role="heading" aria-level={1}>
            {`${t('SURVEY.RECEIVE_NOW')} ${t('SURVEY.VOUCHER')}`}
          </CText>
          <CText center>{t('SURVEY.DES_POPUP')}</CText>
        </BlockView>
      )}
    </PopUp>
  );
}

/**
 * At a width of 330 the scene is 330 / 1.25 = 264 high and the ground picture 363. Being anchored
 * at the bottom, it loses the upper 99 to `overflow: 'hidden'`. Its undefined height leaves the
 * height to the aspect ratio.
 */
const styles = StyleSheet.create({
  scene: { width: '100%', aspectRatio: 1.25, overflow: 'hidden', backgroundColor: THEME.COLOR.lightOrange5 },
  // What stands at its foot is not cut off.
  ground: { position: 'absolute', bottom: 0, width: '100%', height: undefined, aspectRatio: 330 / 363 },
  ticket: { position: 'absolute', top: '8%', alignSelf: 'center', transform: [{ rotate: '-5deg' }] },
  value: { position: 'absolute', left: 62, right: 16, textAlign: 'center' },
  text: { paddingHorizontal: THEME.MARGIN.medium2, paddingVertical: 20 },
  button: { padding: THEME.MARGIN.medium2, paddingTop: 0 },
});
