/*
 * Lists the unpaid amounts of past bookings and lets the customer pay each one separately. The
 * screen loads the list and gives every debt its own form, payment method and begun payment. A
 * repayment runs through startPayment, and the state it returns decides whether the screen closes,
 * shows an error or loads the list again. The item gets the screen's own load function for that,
 * so the whole list is refreshed and not a single row.
 */
import { StyleSheet } from 'react-native';
import { getOutstandingPaymentDebt, repayOutstanding } from '@/api/debts';
import { EmptyState } from '@/components/blocks/StatePage';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Icon } from '@/components/images/Icon';
import { Form, Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { ChosenMethod } from '@/components/payments/ChosenMethod';
import { useBegunPayment } from '@/components/payments/useBegunPayment';
import { TaskListSkeleton } from '@/components/tasks/TaskListSkeleton';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import type { IconName } from '@/lib/built/icons';
import { TYPE_OF_PAYMENT } from '@/lib/constants/payments.ts';
import { countryOfMoney } from '@/lib/constants/prices.ts';
import { getWorkTime } from '@/lib/dates/dates';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError, offerTopUp, ownWords, type Refusals } from '@/lib/dialogs/errors';
import { getIsoCodeGlobal } from '@/lib/globals';
import { closeScreens, type ScreenProps } from '@/lib/navigation';
import type { IsoCode } from '@/lib/records/common.ts';
import type { OutstandingDebt } from '@/lib/records/money.ts';
import { hideCardNumber } from '@/lib/rules/paymentDisplay';
import { getColorStatusOfTask } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { purchasePaymentOf } from '@/state/payments/payment';
import { startPayment } from '@/state/payments/startPayment';
import { useAppDispatch } from '@/state/store';

/** Who was about to book goes on there, with all that was chosen. */
const leave = () => closeScreens('OutstandingPayment');

/** Refusals that say how it really stands: the list is asked again. */
const STANDS: Refusals = {
  TASK_HAS_BEEN_PAYMENT: 'TASK_HAS_BEEN_PAYMENT',
  PAYMENT_PROCESSING: 'TOP_UP_PAYMENT_CARD_SUCCESS',
};

/**
 * Includes STANDS, so those two codes get their message from here while the same table also tells
 * repay when to load the list again. A code added to STANDS gains both effects.
 */
const REFUSALS: Refusals = {
  ...STANDS,
  NOT_ENOUGH_MONEY: (error) => offerTopUp(error),
  // Words that come with the error are preferred; the general message is used only when ownWords
  // gives null or undefined.
  refused: (error) => tell(ownWords(error) ?? 'OUTSTANDING_VTC_PAYMENT_FAILED'),
};

const Line = ({ icon, text, testID }: { icon: IconName; text: string; testID?: string }) => (
  <BlockView row gap={THEME.MARGIN.small3}>
    <Icon name={icon} size={20} color={THEME.COLOR.black3} />
    <CText flex testID={testID}>
      {text}
    </CText>
  </BlockView>
);

interface OutstandingItemProps {
  outstanding: OutstandingDebt;
  /**
   * Asks for the whole list again; callers here do not wait for it.
   */
  reloadOutstanding: () => Promise<unknown>;
}

/** An amount of a past booking, and the way to pay it. */
function OutstandingItem({ outstanding, reloadOutstanding }: OutstandingItemProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { _id, serviceText, taskInfo, createdAt, cardInfo, cost, currency } = outstanding;
  // Tied to the id of this debt, so the begun payment of one card on the screen is kept apart from
  // those of the others.
  const { method, chooser, isPaid, isWaiting, setBegun } = useBegunPayment({ type: 'RECHARGE', debtId: _id });
  // The badge borrows the colours of a cancelled task; the status of the booking itself is not
  // looked at.
  const { color, backgroundColor } = getColorStatusOfTask('CANCELED');

  const repay = async () => {
    // Nothing is sent without a method. The Needed block around the choice holds the text that
    // says so.
    if (!method) return;
    const payment = purchasePaymentOf(method);
    // The country follows the currency of the debt, and the app's current country is used only
    // when that currency leads to none. A debt made in another country therefore keeps its own
    // country.
    const request = {
      outstandingPaymentId: _id,
      payment,
      isoCode: countryOfMoney(currency) ?? (getIsoCodeGlobal() as IsoCode),
    };
    // Describes the same payment for the app's own records. Its type and debtId repeat what
    // useBegunPayment was given above, and the two have to agree for the payment to be recognised
    // as this debt's.
    const paid = { type: 'RECHARGE', debtId: _id, payment, amount: cost, currency } as const;
    // The request is handed over as a function, so startPayment controls when it is sent.
    const start = await dispatch(startPayment(() => repayOutstanding(request), paid));
    // Comes before the switch, so the hook learns of every result, including those after which the
    // screen closes.
    setBegun(start);
    switch (start.state) {
      case 'refused': {
        // Only the codes in STANDS cast doubt on the list. TASK_HAS_BEEN_PAYMENT loads it again,
        // while NOT_ENOUGH_MONEY leaves it alone because the debt is still owed. A missing code
        // becomes the text "undefined", which has no entry.
        if (STANDS[String(start.error?.code)]) void reloadOutstanding();
        return handleError(start.error, REFUSALS);
      }
      // It is not known whether the money was taken, so no success or failure is claimed; the
      // fresh list shows what is still owed.
      case 'unknown':
        void reloadOutstanding();
        return;
      case 'paid':
        // Not awaited, so the screen closes at once and does not wait for the customer to dismiss
        // the message.
        void tell('BOOK_SUBSCRIPTION_SUCCESS_HEADER');
        leave();
        return;
      // The charge is still under way, so the screen closes without a success message.
      case 'charging':
        leave();
    }
  };

  return (
    <Card style={styles.card} testID={`outstanding_${_id}`}>
      <BlockView row jBetween gap={THEME.MARGIN.small3}>
        <CText bold flex size={THEME.FONT_SIZE.large}>
          {getTextWithLocale(serviceText, locale)}
        </CText>
        <BlockView style={[styles.state, { backgroundColor }]}>
          <CText bold size={THEME.FONT_SIZE.small} color={color}>
            {t('OUTSTANDING_PAYMENT_STATUS')}
          </CText>
        </BlockView>
      </BlockView>
      {taskInfo.address ? <Line icon="icLocation" text={taskInfo.address} testID="address" /> : null}
      <Line icon="clock" text={getWorkTime(createdAt, locale) || ''} />
      {cardInfo?.number ? <Line icon="credit-card" text={hideCardNumber(cardInfo.number)} /> : null}
      <CText bold size={THEME.FONT_SIZE.large2} testID="outstandingCost">
        {writeMoney(cost, currency)}
      </CText>
      <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} margin={{ top: THEME.MARGIN.small2 }}>
        {t('OUTSTANDING_PAYMENT_CHOOSE_PAYMENT_METHOD')}
      </CText>
      <Needed text={!method && t('CHOICE_IS_REQUIRED')}>
        <ChosenMethod {...chooser} type={TYPE_OF_PAYMENT.recharge} isoCode={countryOfMoney(currency)} price={cost} />
      </Needed>
      <PrimaryButton
        title={t('OUTSTANDING_PAYMENT_REPAY_LABEL')}
        busy={isWaiting}
        isSubmit
        disabled={isPaid}
        onPress={repay}
        testID="btnRepay"
      />
    </Card>
  );
}

/** Amounts of past bookings that are still unpaid; nothing new is booked before. */
export default function OutstandingPaymentScreen({ route }: ScreenProps<'OutstandingPayment'>) {
  const { t } = useTranslations();
  // Until the first answer, a list passed in the route fills the page in place of the skeleton.
  // Once data exists it wins, even as an empty array, because the fallback applies only to null
  // and undefined; the last debt can thus disappear and leave the empty state.
  const { data, load, hasFailed } = useLoaded(getOutstandingPaymentDebt);
  return (
    <Screen title={t('OUTSTANDING_PAYMENT')} backgroundColor={THEME.BG_COLOR} testID="outstandingPayment">
      <BlockView flex gap={THEME.MARGIN.medium2}>
        <LoadedPage
          data={data ?? route.params?.outstanding}
          hasFailed={hasFailed}
          load={load}
          skeleton={<TaskListSkeleton />}
        >
          {(list) =>
            list.length ? (
              list.map((debt) => (
                <Form key={debt._id}>
                  <OutstandingItem outstanding={debt} reloadOutstanding={load} />
                </Form>
              ))
            ) : (
              <EmptyState picture="imgTransactionEmpty" message={t('OUTSTANDING_EMPTY')} />
            )
          }
        </LoadedPage>
      </BlockView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: { gap: THEME.MARGIN.small2, padding: THEME.MARGIN.medium2 },
  state: { alignSelf: 'flex-start', paddingHorizontal: 10, paddingVertical: 4, borderRadius: 20 },
});
