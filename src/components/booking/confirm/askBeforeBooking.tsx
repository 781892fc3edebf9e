import { CleverTapButtonName } from '@/lib/constants/analytics.ts';
import { ISO_CODE } from '@/lib/constants/countries.ts';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import { DeviceHelper } from '@/lib/device/device';
import { Alert, type AlertConfig } from '@/lib/dialogs/holders';
import { trackingCleverTapButtonClick } from '@/lib/reports/trackers';
import { useTranslations } from '@/lib/translations';
import { PostTaskStep4Selector } from '@/state/booking/postTaskStep4';
import { serviceDefinition } from '@/state/booking/serviceDefinitions';
import type { AppThunk, RootState } from '@/state/store';
import { Picture } from '../../images/Picture';
import { BlockView } from '../../layout/BlockView';
import { CText } from '../../text/CText';

function LastLook() {
  const { t } = useTranslations();
  return (
    <BlockView center gap={16}>
      <Picture name="imgConfirmPostTask" width={Math.round((DeviceHelper.WINDOW.WIDTH * 2) / 3)} />
      <CText center>{t('POST_TASK_STEP_4.DESCRIPTION_CONFIRMED_POST_TASK')}</CText>
    </BlockView>
  );
}

/** What a country wants to be read or asked before anything is booked. */
function questionOf(state: RootState, book: () => unknown): AlertConfig | null {
  const { app, postTask } = state;
  // Sent already: now it is only looked for.
  if (PostTaskStep4Selector.isSent(state) || serviceDefinition(postTask.service?.name)?.step4?.isNotAskedAgain)
    return null;
  if (app.isoCode === ISO_CODE.TH && postTask.paymentMethod.value !== PAYMENT_METHOD.cash) {
    return {
      title: (t) => t('DIALOG_TITLE_INFORMATION'),
      message: (t) => t('PAYMENT_NOTE_IN_THAI_LAND'),
      actions: [
        { text: (t) => t('CLOSE'), style: 'cancel' },
        { text: (t) => t('AGREE_THAILAND'), onPress: () => void book() },
      ],
    };
  }
  if (app.isoCode !== ISO_CODE.ID) return null;
  return {
    title: (t) => t('POST_TASK_STEP_4.TITLE_CONFIRM_POST_TASK'),
    message: <LastLook />,
    actions: [{ text: (t) => t('BOOK_NOW'), testID: 'btnConfirmAndBookNow', onPress: () => void book() }],
  };
}

interface Steps {
  signIn: () => void;
  book: () => unknown;
}

/** Between the tap and the booking: an account, and the country's last question. */
export const askBeforeBooking =
  ({ signIn, book }: Steps): AppThunk<unknown> =>
  (_dispatch, getState) => {
    const { user, isoCode, locale } = getState().app;
    trackingCleverTapButtonClick({
      user: user ?? { isoCode: isoCode ?? undefined, language: locale },
      params: { buttonId: CleverTapButtonName.BookingStep4 },
    });
    if (!user) return signIn();
    const question = questionOf(getState(), book);
    return question ? Alert.alert.open(question) : book();
  };
