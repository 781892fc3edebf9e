import { isFromWallet, isPaidAhead, PAYMENT_METHOD, TYPE_OF_PAYMENT } from '@/lib/constants/payments.ts';
import { DeviceHelper } from '@/lib/device/device';
import { ask } from '@/lib/dialogs/dialogs';
import { trackingCleverTapButtonClick } from '@/lib/reports/trackers';
import { lookOf } from '@/lib/rules/paymentDisplay';
import { translate, useTranslations } from '@/lib/translations';
import { countryRow } from '@/state/booking/countries';
import { choiceRefusal, choosePaymentMethod } from '@/state/booking/paymentMethod';
import { codeProblem } from '@/state/booking/price';
import { serviceRow } from '@/state/booking/services';
import { waitingPhotos } from '@/state/booking/waitingPhotos';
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

/** Nothing else is taken than what the customer has read: one way to pay gives way to another by their choice alone. */
const askForAnotherMethod = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const refusal = choiceRefusal(getState());
  if (!refusal) return false;
  const { label: title } = lookOf(getState().postTask.paymentMethod);
  const answer = await ask(refusal, { choose: 'CHOOSE_PAYMENT_METHOD_LABEL' }, { title });
  if (answer) dispatch(choosePaymentMethod());
  return true;
};

/** What has to be read or asked before anything is booked. */
async function isAgreed(state: RootState, isPlan: boolean, hasLastLook: boolean): Promise<boolean> {
  const { app, postTask } = state;
  const problem = codeProblem(state);
  const without = { back: 'BTN_BACK', book: 'STEP_4.BOOK_WITHOUT_CODE' } as const;
  if (problem && (await ask({ [app.locale]: problem }, without)) !== 'book') return false;
  const withoutPhotos = { back: 'BTN_BACK', book: 'STEP_4.BOOK_WITHOUT_PHOTOS' } as const;
  const isWaiting = waitingPhotos.read(state).all.length > 0;
  if (isWaiting && (await ask('STEP_4.PHOTOS_NOT_STORED', withoutPhotos)) !== 'book') return false;
  if (serviceRow(postTask.service?.name)?.step4?.isNotAskedAgain) return true;
  const { lastQuestion } = countryRow();
  const { value: method } = postTask.paymentMethod;
  if (lastQuestion === 'payment' && method !== PAYMENT_METHOD.cash && !isPlan) {
    const answers = { back: 'BTN_BACK', book: 'AGREE_THAILAND' } as const;
    const now = isPaidAhead(method) ? 'PAYMENT_COMES_NEXT' : isFromWallet(method) ? 'PAYMENT_FROM_WALLET' : null;
    const values = { t: translate(lookOf(postTask.paymentMethod).label) };
    const note = now ? ([now, 'PAYMENT_NOTE_IN_THAI_LAND'] as const) : 'PAYMENT_NOTE_IN_THAI_LAND';
    return (await ask(note, answers, { isLocked: true, values })) === 'book';
  }
  if (lastQuestion !== 'look' || !hasLastLook) return true;
  const answers = { book: { text: 'BOOK_NOW', testID: 'btnConfirmAndBookNow' } } as const;
  return (await ask('POST_TASK_STEP_4.TITLE_CONFIRM_POST_TASK', answers, { content: <LastLook /> })) === 'book';
}

const reportPress = (): AppThunk => (_dispatch, getState) => {
  const { user, isoCode, locale } = getState().app;
  trackingCleverTapButtonClick({
    user: user ?? { isoCode: isoCode ?? undefined, language: locale },
    params: { buttonId: 'btn_BookingStep4' },
  });
};

interface Steps {
  signIn: () => void;
  book: () => unknown;
  /** Reports that the customer leaves the last step with a booking. */
  reportNext: () => unknown;
  /** False where all of the booking stands beside the button. */
  hasLastLook?: boolean;
}

/** Between the tap and the booking: an account, and the country's last question. */
export const askBeforeBooking =
  ({ signIn, book, reportNext, hasLastLook = true }: Steps): AppThunk<unknown> =>
  async (dispatch, getState) => {
    const { user } = getState().app;
    const { order, step4 } = serviceRow(getState().postTask.service?.name) ?? {};
    // Analysts count a plan after its last question, and those of guests, too.
    const isPlan = order?.purpose === TYPE_OF_PAYMENT.subscription;
    if (!isPlan) dispatch(reportPress());
    if (user) {
      if (await dispatch(askForAnotherMethod())) return undefined;
      if (!(await isAgreed(getState(), isPlan, hasLastLook))) return undefined;
    }
    if (user || isPlan) reportNext();
    if (isPlan) dispatch(reportPress());
    if (!user) return signIn();
    // Customers who turn back at the service's own question have pressed the button, too.
    return (!step4?.ask || (await dispatch(step4.ask()))) && book();
  };
