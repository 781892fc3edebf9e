/*
 * Leads the customer in two steps from the code on the screen to a bank's app: save the picture,
 * then open the app by its deep link. The short grid and the full list in a dialog both end in the
 * same function, which lets nobody leave before the picture is saved. Saving, the knowledge that
 * it was done and the report all belong to the caller and come in as props.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { CText } from '@/components/text/CText';
import { textScale } from '@/lib/device/device';
import { ask } from '@/lib/dialogs/dialogs';
import { openUrl } from '@/lib/links';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { type BankApp, listDeepLink } from './bankApps';

/**
 * Three full rows in the grid of three columns. The button below opens the whole list.
 */
const SHOWN = 9;

interface ListBankProps {
  banks: readonly BankApp[];
  onPress: (deeplink: string) => void;
  /**
   * Set by the place of the grid. On a width of 400 it is 25 within the step and 40 in the dialog.
   */
  logoSide: number;
}

/**
 * Hands on just the deep link, so the same grid can open an app directly or give a dialog its
 * answer.
 */
const ListBank = ({ banks, onPress, logoSide }: ListBankProps) => (
  <Grid columns={3}>
    {banks.map(({ appId, appName, appLogo, deeplink }) => (
      <Touchable key={appId} onPress={() => onPress(deeplink)} style={styles.bank} testID={`btnBank_${appName}`}>
        <Picture name={appLogo} width={logoSide} height={logoSide} />
        <CText center size={THEME.FONT_SIZE.small} numberOfLines={1}>
          {appName}
        </CText>
      </Touchable>
    ))}
  </Grid>
);

/**
 * The circle grows with the text size of the phone, so the number still fits: at a scale of 1.5 it
 * measures 36 instead of 24.
 */
function Step({ number, text, children }: { number: number; text: TextKey; children: React.ReactNode }) {
  const { t } = useTranslations();
  return (
    <BlockView row gap={12}>
      <BlockView center round={24 * textScale()} backgroundColor={THEME.COLOR.lightOrange2}>
        <CText bold size={THEME.FONT_SIZE.small} color={THEME.PRIMARY_COLOR}>
          {number}
        </CText>
      </BlockView>
      <BlockView flex gap={12}>
        <CText>{t(text)}</CText>
        {children}
      </BlockView>
    </BlockView>
  );
}

interface GuideProps {
  /** False when the picture was not saved. */
  saveImage: () => Promise<boolean>;
  /**
   * True once the picture is saved. It changes the button of the first step and spares the
   * customer the question before an app opens.
   */
  isCapture: boolean;
  /**
   * Called right before the bank's app is opened, and not when the customer goes back or the
   * saving fails.
   */
  trackTryToProcessPayment: () => void;
}

/** From the code on this phone to the bank's app on the same phone: save it, then open it there. */
export function GuidePayQRCode({ saveImage, isCapture, trackTryToProcessPayment }: GuideProps) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();

  const choose = async (deeplink: string) => {
    if (!isCapture) {
      const answer = await ask(
        'PREPAYMENT.SAVE_IMAGE_DESCRIPTION',
        { back: 'BTN_BACK', save: 'PREPAYMENT.SAVE_IMAGE' },
        { title: 'PREPAYMENT.PLEASE_SAVE_IMAGE', picture: 'imgSaveQrFirst' },
      );
      // Any answer but save ends it here, and so does a failed saving. The result of saveImage is
      // used directly, because isCapture keeps the value of its render for the whole of this call.
      if (answer !== 'save' || !(await saveImage())) return;
    }
    trackTryToProcessPayment();
    await openUrl(deeplink);
  };
  // The list is itself a question whose answer is a deep link. The question about saving comes
  // only after it is answered, and closing the list without a pick opens nothing.
  const showAll = async () => {
    const deeplink = await ask<string>('BANK_LIST_TITLE', (pick) => (
      <ListBank banks={listDeepLink} onPress={pick} logoSide={Math.round(width / 10)} />
    ));
    if (deeplink) await choose(deeplink);
  };

  // The first button still works after saving, so the picture can be saved again. Only its title
  // and icon change.
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      <CText bold size={THEME.FONT_SIZE.large} role="heading" testID="txtGuide">
        {t('PREPAYMENT.GUIDE')}
      </CText>
      <Step number={1} text="PREPAYMENT.STEP_1">
        <PrimaryButton
          type="outline"
          title={t(isCapture ? 'PREPAYMENT.SAVED' : 'PREPAYMENT.SAVE_QR_IMAGE')}
          left={<Icon name={isCapture ? 'check' : 'download-simple'} size={20} color={THEME.SECONDARY_COLOR} />}
          onPress={saveImage}
          testID="btnSaveQRCode"
        />
      </Step>
      <Step number={2} text="PREPAYMENT.STEP_2">
        <ListBank banks={listDeepLink.slice(0, SHOWN)} onPress={choose} logoSide={Math.round(width / 16)} />
        {listDeepLink.length > 0 ? (
          <Touchable onPress={showAll} style={styles.more} testID="btnSeeMore">
            <CText bold color={THEME.SECONDARY_COLOR}>
              {t('SEE_MORE')}
            </CText>
            <Icon name="arrow-right" size={18} />
          </Touchable>
        ) : null}
      </Step>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  bank: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 72,
    paddingVertical: 8,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: THEME.BORDER_RADIUS_MS,
    borderColor: THEME.BORDER_LIGTH_GRAY,
  },
  more: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, alignSelf: 'flex-start' },
});
