/*
 * Shows one wallet movement that the route hands over whole, so nothing is fetched for it here,
 * and lets the customer report it. The footer button opens the modal with the reasons through a
 * ref. The modal gets noteReport as its setIsReport, which marks the movement both in this
 * screen's state and in the loaded history. The state disables the button and shows the note at
 * once; the history keeps the mark for the next time the movement is opened from the list.
 */
import '@/components/business/texts';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { FactDivider, FactLine } from '@/components/booking/confirm/FactLine';
import { useMoney } from '@/components/business/useMoney';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Card } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import type { ModalHandle } from '@/components/panels/CModal';
import { ReportTransactionReasons } from '@/components/payments/ReportTransactionReasons';
import { CText } from '@/components/text/CText';
import { changeLoaded } from '@/lib/backend/answers';
import { formatDate } from '@/lib/dates/dates';
import { go, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { getHistory } from './money';

/** One movement in a member's wallet from the company, and a way to say that it is wrong. */
export default function HistoryTransactionMemberDetail({ route }: ScreenProps<'HistoryTransactionMemberDetail'>) {
  const { t, locale } = useTranslations();
  const money = useMoney();
  const { item } = route.params;
  // Without a taskId the link to the task is left out of the card.
  const { _id, taskId } = item;
  // Null until the modal has mounted, hence the optional call in the footer button.
  const report = useRef<ModalHandle>(null);
  // Starts from the item, so a movement that was reported before opens with the button disabled.
  // State is needed besides, because the item in the route params stays as it was when the screen
  // was opened.
  const [isReported, setReported] = useState(item.isReport);
  const service = getTextWithLocale(item.serviceText, locale);
  // Sends nothing itself; it only records on the device that a report was made.
  const noteReport = () => {
    setReported(true);
    // Builds a new list and a new object instead of writing into the loaded ones. For items a, b
    // and c with _id equal to b's, b is replaced by a copy with isReport true, while a and c stay
    // the same objects.
    changeLoaded(getHistory, [], (items) => items.map((one) => (one._id === _id ? { ...one, isReport: true } : one)));
  };
  return (
    <Screen
      title={getTextWithLocale(item.nameText, locale)}
      footer={
        <PrimaryButton
          type="outline"
          title={t('TASK_HISTORY_REPORT_TITLE')}
          disabled={isReported}
          onPress={() => report.current?.open()}
          testID="btnReportTransaction"
        />
      }
    >
      {isReported ? (
        <Card style={styles.reported}>
          <Icon name="checkSuccess" />
          <CText flex>{t('NOTE_REPORT_TRANSACTION')}</CText>
        </Card>
      ) : null}
      <Card style={styles.facts}>
        <FactLine label={t('TIME')} value={formatDate(locale, item.createdAt)} />
        {service ? <FactLine label={t('SERVICE')} value={service} /> : null}
        <FactDivider />
        <FactLine label={t('BUSINESS_ACCOUNT.PAYMENT_AMOUNT')} value={money(item.amount, item.currency?.sign)} />
        {taskId ? (
          <Touchable onPress={() => go('TaskHistoryDetail', { taskId })} style={styles.more} testID="btnViewTask">
            <CText bold color={THEME.SECONDARY_COLOR}>
              {t('MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK')}
            </CText>
            <Icon bold name="chevron-right" size={16} color={THEME.SECONDARY_COLOR} />
          </Touchable>
        ) : null}
      </Card>
      <ReportTransactionReasons isBusinessZuPay ref={report} transactionId={_id} setIsReport={noteReport} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  reported: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    marginBottom: THEME.MARGIN.medium2,
  },
  facts: { gap: THEME.MARGIN.small3 },
  more: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 4, minHeight: 44 },
});
