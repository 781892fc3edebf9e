/*
 * Shows, on a job's own page, the taskers who come or might come. TaskTaskerSection chooses by
 * status: history and confirmed jobs go to AcceptedTaskers, two open statuses go to the waiting
 * list, and the rest draw nothing. AcceptedTaskers draws a single card or a list and, under a
 * confirmed job, adds the notes and the contact buttons. The data comes down with the task prop.
 */
import { StyleSheet } from 'react-native';
import { useCountdown } from '@/components/blocks/useCountdown';
import { BlockView } from '@/components/layout/BlockView';
import { cardStyle } from '@/components/layout/boxes';
import { RichText } from '@/components/panels/RichText';
import { AcceptedTaskerCard } from '@/components/taskers/AcceptedTaskerCard';
import { ContactTaskerActions } from '@/components/taskers/ContactTaskerActions';
import { ListAcceptedTasker } from '@/components/taskers/ListAcceptedTasker';
import { ListAcceptedTaskerWaiting } from '@/components/taskers/ListAcceptedTaskerWaiting';
import { CText } from '@/components/text/CText';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import { TASK_STATUS } from '@/lib/constants/services.ts';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { isGroceryAssistantService, isTaskConfirmed } from '@/lib/rules/serviceRules';
import { currencyOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { getFinalCost, writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';

/** Only the leader takes cash, for all of them. */
function CashForLeader({ task, name }: { task: Task; name: string }) {
  const { t } = useTranslations();
  const cost = writeMoney(getFinalCost(task), currencyOf(task).code);
  return (
    <BlockView style={styles.cash}>
      <RichText text={t('NOTIFY_FOR_TASKER_LEADER', { t1: cost, t2: name })} />
    </BlockView>
  );
}

/** From the hour of the booking on the tasker is in the store. */
function ShoppingNote({ date }: Pick<Task, 'date'>) {
  const { t } = useTranslations();
  // Only a countdown of exactly 0 lets the note through, so it stays hidden while time is left.
  // The caller keys this component by the date, so a moved booking mounts it anew instead of going
  // on with the old countdown.
  if (useCountdown(Date.parse(date ?? '')) !== 0) return null;
  return (
    <CText color={THEME.PRIMARY_COLOR} style={styles.note} testID="txtShoppingNote">
      {t('GROCERY_TASK_CONFIRMED_NOTE')}
    </CText>
  );
}

function AcceptedTaskers({ task }: { task: Task }) {
  // The default covers a task without the field; an empty list ends at the return below.
  const { acceptedTasker: people = [], service, payment, status, date } = task;
  // One leader is enough for the list layout, even if nobody else has accepted. Without a leader
  // it takes two people; a single one gets the card. The cash note also needs the leader's name,
  // so it stays away where that is empty.
  const leader = people.find(({ isLeader }) => isLeader);
  if (!people.length) return null;
  return (
    <BlockView style={styles.box}>
      {leader || people.length > 1 ? (
        <ListAcceptedTasker dataTask={task} onPress={(tasker) => go('TaskerDetail', { tasker })} />
      ) : (
        <AcceptedTaskerCard dataTask={task} />
      )}
      {isTaskConfirmed(status) ? (
        <>
          {isGroceryAssistantService(service?.name) && status === TASK_STATUS.CONFIRMED ? (
            <ShoppingNote key={date} date={date} />
          ) : null}
          {leader?.name && payment?.method === PAYMENT_METHOD.cash ? (
            <CashForLeader task={task} name={leader.name} />
          ) : null}
          <ContactTaskerActions dataTask={task} />
        </>
      ) : null}
    </BlockView>
  );
}

const IS_WAITING: readonly Task['status'][] = [TASK_STATUS.POSTED, TASK_STATUS.WAITING_ASKER_CONFIRMATION];

/** Who comes, or who would. */
export function TaskTaskerSection({ task, isHistory }: { task: Task; isHistory: boolean }) {
  // History comes first, whatever the status: a finished or cancelled job still shows who had
  // accepted, while the notes and contact buttons inside depend on the status again.
  if (isHistory || isTaskConfirmed(task.status)) return <AcceptedTaskers task={task} />;
  if (!IS_WAITING.includes(task.status)) return null;
  return (
    <ListAcceptedTaskerWaiting dataTask={task} onPress={(tasker) => go('TaskerDetail', { tasker, dataTask: task })} />
  );
}

const styles = StyleSheet.create({
  box: { ...cardStyle, padding: THEME.MARGIN.large },
  note: { marginTop: THEME.MARGIN.medium2 },
  cash: {
    marginTop: THEME.MARGIN.medium2,
    padding: THEME.MARGIN.small3,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightGreen1,
  },
});
