/*
 * Shows one movement of money in the wallet and lets the customer report it. The route brings the
 * transaction and its title, while the payment method, service, source and report state are loaded
 * by its id. The footer button opens the panel of reasons through a ref. A report changes the
 * loaded answer in place, so the button and the notice follow without another request.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { getFinancialTransactionDetail } from '@/api/wallet';
import { Spinner } from '@/components/blocks/Spinner';
import { FactLine } from '@/components/booking/confirm/FactLine';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import type { ModalHandle } from '@/components/panels/CModal';
import { CardBrand } from '@/components/payments/CardBrand';
import { ReportTransactionReasons } from '@/components/payments/ReportTransactionReasons';
import { CText } from '@/components/text/CText';
import { changeLoaded } from '@/lib/backend/answers';
import { useLoaded } from '@/lib/backend/loaded';
import { methodRow, PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import { formatDate } from '@/lib/dates/dates';
import { go, type ScreenProps } from '@/lib/navigation';
import type { FinancialTransaction, FinancialTransactionDetail } from '@/lib/records/money.ts';
import { hideCardNumber } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/**
 * Taken from the record itself, so it follows any change there, including that the payment may be
 * missing.
 */
type Payment = NonNullable<FinancialTransactionDetail['data']>['payment'];

/**
 * Gives a line only when the method can be named; every other case yields null and the card of
 * facts simply has one row fewer.
 */
function PaidWith({ payment }: { payment: Payment }) {
  const { t } = useTranslations();
  if (!payment) return null;
  // A card is shown by its brand and hidden number. Without cardInfo the line is left out and does
  // not fall through to the general label.
  if (payment.method === PAYMENT_METHOD.card) {
    const { cardInfo } = payment;
    return cardInfo ? (
      <FactLine label={t('PAYMENT_METHOD_TITLE')}>
        <BlockView row horizontal gap={THEME.MARGIN.small2}>
          <CardBrand type={cardInfo.type} />
          <CText bold>{hideCardNumber(cardInfo.number)}</CText>
        </BlockView>
      </FactLine>
    ) : null;
  }
  // A method without a row or a label gives undefined, and so no line.
  const label = methodRow(payment.method)?.label;
  return label ? <FactLine label={t('PAYMENT_METHOD_TITLE')} value={t(label)} /> : null;
}

/**
 * Names of sources whose value is the id of a task. The match is exact, including capitals and the
 * space.
 */
const OF_TASKS = ['TASK', 'CANCEL TASK'];

interface InfoProps {
  /**
   * Loaded from the server: date, payment, service and source.
   */
  detail: FinancialTransactionDetail;
  /**
   * Handed over by the route: the amount and currency come from here and not from the detail.
   */
  transaction: FinancialTransaction;
  title: string;
}

function TransactionDetailInfo({ detail: { date, data, source }, transaction, title }: InfoProps) {
  const { t, locale } = useTranslations();
  const settings = useAppSelector(AppSelector.settings);
  const service = getTextWithLocale(data?.serviceText, locale);
  // For any other source the value is not a task's id, so taskId stays undefined and the link to
  // the task is not drawn.
  const taskId = OF_TASKS.includes(source.name) ? source.value : undefined;
  // Uses || so that an empty sign also falls back to the currency of the settings, as a missing
  // one does.
  const currency = transaction.currency?.sign || getCurrency(settings, 2);
  return (
    <Card style={styles.facts}>
      <PaidWith payment={data?.payment} />
      <FactLine label={t('TIME')} value={formatDate(locale, date)} testID="transactionDetailTime" />
      {service ? <FactLine label={t('SERVICE')} value={service} /> : null}
      <BlockView row jBetween style={styles.amount}>
        <BlockView flexShrink>
          <CText color={THEME.COLOR.black3} testID="transactionDetailTitle">
            {title}
          </CText>
          <CText bold size={THEME.FONT_SIZE.big_2} color={THEME.PRIMARY_COLOR} numberOfLines={1} adjustsFontSizeToFit>
            {writeMoney(transaction.amount, currency)}
          </CText>
        </BlockView>
        {taskId ? (
          <Touchable onPress={() => go('TaskHistoryDetail', { taskId })} style={styles.more} testID="btnViewTask">
            <CText bold color={THEME.SECONDARY_COLOR}>
              {t('MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK')}
            </CText>
          </Touchable>
        ) : null}
      </BlockView>
      {source.reason ? <CText margin={{ top: THEME.MARGIN.small3 }}>{t('REASON', { t: source.reason })}</CText> : null}
    </Card>
  );
}

/** One movement of money, and a way to say that it is wrong. */
export default function TransactionDetailScreen({ route }: ScreenProps<'TransactionDetail'>) {
  const { t } = useTranslations();
  const { transactionData, titleFATransaction } = route.params;
  const id = transactionData._id;
  // Loaded by id and not taken from the route, as the transaction passed in does not supply the
  // facts in detail.
  const loaded = useLoaded(getFinancialTransactionDetail, id);
  // The panel lives inside the loaded page while its button sits in the footer, so the ref is what
  // joins them. The button appears only once there is data, and its optional call does nothing if
  // the panel is not mounted.
  const report = useRef<ModalHandle>(null);
  // Function and key must match those given to useLoaded above, or another answer would be
  // changed. Setting isReport disables the footer button and brings up the notice at once. The
  // copy keeps the other fields and leaves the old object untouched.
  const noteReport = () =>
    changeLoaded(getFinancialTransactionDetail, [id], (detail) => ({ ...detail, isReport: true }));
  return (
    <Screen
      title={t('TRANSACTION_DETAIL')}
      testID="transactionDetail"
      footer={
        loaded.data ? (
          <PrimaryButton
            type="outline"
            title={t('TASK_HISTORY_REPORT_TITLE')}
            disabled={loaded.data.isReport}
            onPress={() => report.current?.open()}
            testID="btnReportTransaction"
          />
        ) : null
      }
    >
      <LoadedPage {...loaded} skeleton={<Spinner size="large" style={styles.waiting} />}>
        {(detail) => (
          <>
            {detail.isReport ? (
              <Card style={styles.reported}>
                <Icon name="checkSuccess" />
                <CText flex>{t('NOTE_REPORT_TRANSACTION')}</CText>
              </Card>
            ) : null}
            <TransactionDetailInfo detail={detail} transaction={transactionData} title={titleFATransaction} />
            <ReportTransactionReasons ref={report} transactionId={id} setIsReport={noteReport} />
          </>
        )}
      </LoadedPage>
    </Screen>
  );
}

/**
 * The link to the task keeps a minimum of 44 by 44, so a short word remains easy to touch.
 */
const styles = StyleSheet.create({
  waiting: { flex: 1 },
  facts: { gap: THEME.MARGIN.small3 },
  amount: {
    alignItems: 'flex-end',
    gap: THEME.MARGIN.small3,
    marginTop: THEME.MARGIN.small3,
    paddingTop: THEME.MARGIN.medium2,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
  },
  more: { minHeight: 44, minWidth: 44, justifyContent: 'center' },
  reported: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    marginBottom: THEME.MARGIN.medium2,
  },
});
