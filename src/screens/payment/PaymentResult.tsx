/*
 * Shows how a booking's payment stands, judged by the loaded task, or the text of a message that
 * names no booking. The route's taskId picks the branch, and isPaid then picks between the success
 * view and an empty state with a button to the task. The date comes from the route in both
 * branches, while the payment method of a paid booking comes from the task.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { getTaskWithTaskId } from '@/api/tasks';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Animation } from '@/components/images/Animation';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { methodRow } from '@/lib/constants/payments.ts';
import { formatDate } from '@/lib/dates/dates';
import { readTexts } from '@/lib/inbox';
import { go, goBack, type ScreenProps } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { isPaid } from '@/state/tasks/task';

/**
 * One line with the label on the left and its value on the right. The styles at the end of the
 * code let the value shrink and wrap, so a long one doesn't push the label away.
 */
const Fact = ({ label, value }: { label: string; value: string }) => (
  <BlockView row jBetween gap={12} style={styles.fact}>
    <CText color={THEME.COLOR.black3}>{label}</CText>
    <CText bold style={styles.value}>
      {value}
    </CText>
  </BlockView>
);

/**
 * Both facts are optional. Without a date, or with a method that has no row, that line is left
 * out, and with neither nothing is drawn.
 */
function Facts({ date, method }: { date?: number; method?: string }) {
  const { t, locale } = useTranslations();
  const row = methodRow(method);
  return (
    <>
      {date ? <Fact label={t('TIME')} value={formatDate(locale, date)} /> : null}
      {row ? <Fact label={t('PAYMENT_METHOD')} value={t(row.label)} /> : null}
    </>
  );
}

/**
 * Takes the method from the task, so a message naming another one has no effect on what is shown
 * as paid.
 */
function Paid({ task, date }: { task: Task; date?: number }) {
  const { t } = useTranslations();
  const { width, height } = useWindowDimensions();
  return (
    <BlockView padding={{ top: height / 10 }}>
      <BlockView horizontal gap={THEME.MARGIN.medium2} margin={{ bottom: THEME.MARGIN.large2 }}>
        <Animation name="animSuccess" width={width / 2} height={width / 2} />
        <CText bold center role="heading" size={THEME.FONT_SIZE.large} color={THEME.SECONDARY_COLOR}>
          {t('PREPAYMENT.PAYMENT_SUCCESS')}
        </CText>
      </BlockView>
      <Facts date={date} method={task.payment?.method} />
    </BlockView>
  );
}

/**
 * How the payment of a booking stands. A message leads here; what it says of the outcome does not count. One that names no
 * booking is shown as what it is: somebody's words.
 */
export default function PaymentResultScreen({ route }: ScreenProps<'PaymentResult'>) {
  const { t } = useTranslations();
  // Kept whole besides being taken apart below: the check on params.taskId narrows the type, and
  // only then can content and method be read.
  const { params } = route;
  const { taskId = '', date } = params;
  // The hook has to run on each render, so a message without a booking passes null in place of the
  // request instead of skipping the call.
  const loaded = useLoaded(taskId ? getTaskWithTaskId : null, taskId);
  return (
    <Screen
      title={t(taskId ? 'PREPAYMENT.TITLE' : 'PREPAYMENT.MESSAGE')}
      backgroundColor={THEME.BG_COLOR}
      footer={<PrimaryButton type="outline" title={t('CLOSE')} onPress={goBack} testID="btnClosePaymentResult" />}
      testID="paymentResult"
    >
      {params.taskId === undefined ? (
        <>
          <CText size={16} margin={{ bottom: THEME.MARGIN.large2 }}>
            {readTexts(params.content)}
          </CText>
          <Facts date={date} method={params.method} />
        </>
      ) : (
        <LoadedPage {...loaded} skeleton={<Skeleton shape="cards" />}>
          {(task) =>
            isPaid(task) ? (
              <Paid task={task} date={date} />
            ) : (
              <EmptyState
                picture="imgPaymentFailed"
                message={t('PREPAYMENT.PAYMENT_NOT_PAID')}
                button={{
                  title: t('MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK'),
                  onPress: () => go('TaskDetail', { taskId }),
                }}
              />
            )
          }
        </LoadedPage>
      )}
    </Screen>
  );
}

/**
 * The negative side margin in fact equals its padding. The white strip thus reaches past the
 * content's edges while its text stays in line with the rest.
 */
const styles = StyleSheet.create({
  fact: {
    padding: THEME.MARGIN.medium2,
    marginHorizontal: -THEME.MARGIN.medium2,
    backgroundColor: THEME.COLOR.white,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  value: { flexShrink: 1, textAlign: 'right' },
});
