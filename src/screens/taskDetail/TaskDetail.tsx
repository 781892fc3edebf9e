/*
 * Loads one task and builds its whole screen from the task's status. TaskDetailScreen turns guests
 * away, then TaskScreen loads the task and derives from it what is allowed: changing, editing,
 * repaying or complaining. Those results go down as props, and a missing one stands for "not
 * allowed here". TaskPage lays out the parts in reading order, while the footer depends on whether
 * the task must still be paid. Service-specific parts come as loaders from useDetail and are
 * fetched when first drawn, so Suspense boundaries surround the places that may wait.
 */
import { useRoute } from '@react-navigation/native';
import { Suspense, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { CustomWarning } from '@/components/blocks/CustomWarning';
import { NotLoggedIn } from '@/components/blocks/NotLoggedIn';
import { Parts } from '@/components/blocks/Parts';
import { DataNotFound } from '@/components/blocks/StatePage';
import { TaskStatus } from '@/components/blocks/TaskStatus';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Screen } from '@/components/layout/Screen';
import { LazyPart } from '@/components/loaded/LazyPart';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { chatParams } from '@/components/taskers/ContactTaskerActions';
import { useCard, useDetail } from '@/components/tasks/cards';
import { openChange } from '@/components/tasks/openChange';
import { payDebts } from '@/components/tasks/TaskActions';
import { TaskListSkeleton } from '@/components/tasks/TaskListSkeleton';
import { CText } from '@/components/text/CText';
import { TASK_STATUS } from '@/lib/constants/services.ts';
import { closeDialogs } from '@/lib/dialogs/dialogs';
import { go, goBack, type ScreenProps } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { isTaskDone, isTaskExpired } from '@/lib/rules/serviceRules';
import { getTaskStart } from '@/lib/rules/taskStart';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { hasPaymentFailed, isPaymentCharging, isToPay } from '@/state/tasks/task';
import { ActionsFooter } from './ActionsFooter';
import { ChangeRequest } from './change/ChangeRequest';
import { openComplaint } from './complain';
import { openEditMenu } from './editMenu';
import { ForceTaskerNotice } from './ForceTaskerNotice';
import { RepayFooter } from './repay/RepayFooter';
import { RepayPaymentMethod } from './repay/RepayPaymentMethod';
import { type Repayment, useRepayment } from './repay/useRepayment';
import { TaskAddressBlock } from './TaskAddressBlock';
import { TaskFacts } from './TaskFacts';
import { TaskPaymentDetail } from './TaskPaymentDetail';
import { TaskTaskerSection } from './TaskTaskerSection';
import { UpdateTaskHint } from './UpdateTaskHint';
import { useTask } from './useTask';

/** Not over yet: it can be changed, or at least be cancelled. */
const OPEN: readonly Task['status'][] = [
  TASK_STATUS.NEW,
  TASK_STATUS.POSTED,
  TASK_STATUS.WAITING_ASKER_CONFIRMATION,
  TASK_STATUS.CONFIRMED,
];

/**
 * Kept at module level so that LazyPart gets the same function on every render. The import starts
 * when the loader is called, so a task that isn't done doesn't ask for the review code here.
 */
const loadReview = () => import('./TaskReview');
const loadInvoice = () => import('@/components/invoice/InvoiceFacts');

interface TaskPageProps {
  task: Task;
  /**
   * While this is set, the page opens with the choice of payment method and leaves out the payment
   * detail.
   */
  isHistory: boolean;
  /** The task is to be paid first. */
  repayment: Repayment | null;
  /**
   * Comes from the route and is handed to RepayPaymentMethod alone, so it has no effect once
   * repayment is null.
   */
  isPaymentFailed?: boolean;
  /**
   * Set while the task is open. Its absence also hides UpdateTaskHint, and ChangeRequest and
   * TaskFacts receive the same value, so the three agree.
   */
  onChange?: () => void;
}

function TaskPage({ task, isHistory, repayment, isPaymentFailed, onChange }: TaskPageProps) {
  const { t } = useTranslations();
  // Both are optional loaders chosen for this task. The part from state is an addition and shows
  // nothing if it fails to load; the one from place replaces TaskAddressBlock.
  const { state, place } = useDetail(task);
  const readChat = () => go('ChatHistory', chatParams(task));
  // An expired task gets one of three messages, tested in this order: still to be paid gives
  // NOT_PAID_IN_TIME, even if taskers had accepted; otherwise one or more entries in
  // acceptedTasker give the "WATING" text, and an empty or absent list gives the "POSTED" one.
  return (
    <Parts>
      {repayment ? <RepayPaymentMethod {...repayment} isPaymentFailed={isPaymentFailed} /> : null}
      {!isHistory && isPaymentCharging(task) ? (
        <CustomWarning content={t('PREPAYMENT.WARNING_PAYMENT_WAITING')} testID="txtPaymentCharging" />
      ) : null}
      <ChangeRequest task={task} onChange={onChange} />
      <TaskTaskerSection task={task} isHistory={isHistory} />
      {isTaskDone(task.status) ? <LazyPart load={loadReview} task={task} /> : null}
      <ForceTaskerNotice task={task} />
      {task.isChangedToCashBecauseOfPaymentFailed ? (
        <CustomWarning content={t('PREPAYMENT.WARNING_TASK_PAYMENT_FAILED')} testID="txtTaskConvertToCash" />
      ) : null}
      {isTaskExpired(task.status) ? (
        <CustomWarning
          content={t(
            isToPay(task)
              ? 'NOT_PAID_IN_TIME'
              : task.acceptedTasker?.length
                ? 'NOTIFICATION_MESSAGE_EXPIRED_FOR_WATING_TASK'
                : 'NOTIFICATION_MESSAGE_EXPIRED_FOR_POSTED_TASK',
          )}
        />
      ) : null}
      {state ? <LazyPart load={state} failed={null} task={task} /> : null}
      <TaskFacts task={task} onChange={onChange} />
      {onChange ? <UpdateTaskHint task={task} /> : null}
      {place ? <LazyPart load={place} task={task} /> : <TaskAddressBlock task={task} />}
      {task.requestVatInfo ? <LazyPart load={loadInvoice} invoice={task.requestVatInfo} /> : null}
      {/* Nobody came: nothing is due, and what was paid is back. */}
      {repayment || isTaskExpired(task.status) ? null : <TaskPaymentDetail task={task} />}
      {task.outStandingPayment ? (
        <PrimaryButton title={t('OUTSTANDING_PAYMENT_REPAY_LABEL')} onPress={payDebts} testID="payOutstandingPayment" />
      ) : null}
      {task.canViewChatHistory ? (
        <Touchable onPress={readChat} style={styles.chat} testID="seeChatHistory">
          <CText bold center numberOfLines={1} color={THEME.SECONDARY_COLOR}>
            {t('SEE_CHAT_HISTORY')}
          </CText>
        </Touchable>
      ) : null}
    </Parts>
  );
}

/**
 * A component of its own, so that a wait in useCard is caught by the Suspense around it in the
 * title bar and doesn't hold back the rest of the screen. A failed payment is marked on open tasks
 * only, as it no longer asks for anything afterwards.
 */
function State({ task, isHistory }: { task: Task; isHistory: boolean }) {
  const { hasLeader } = useCard(task);
  return (
    <TaskStatus
      status={task.status}
      taskDate={getTaskStart(task)}
      isTaskHaveLeader={hasLeader}
      isPaymentShowFailed={!isHistory && hasPaymentFailed(task)}
      style={styles.status}
      testID="taskStatus"
    />
  );
}

function TaskScreen({ taskId, dataTask, isPaymentFailed }: ScreenProps<'RepayDetail'>['route']['params']) {
  const { locale } = useTranslations();
  // isMissing is taken out because it is handled here; the rest is spread into LoadedPage as it
  // stands.
  const { isMissing, ...loaded } = useTask(taskId, dataTask);
  const { data: task, load } = loaded;
  const dispatch = useAppDispatch();
  // False as well while the task is still loading, so everything derived from it below starts out
  // as not allowed. It also tells TypeScript that the task is defined where it is true.
  const isOpen = task !== undefined && OPEN.includes(task.status);
  // It may end while its menu is open.
  useEffect(() => {
    // Runs on the first render too, when no task is there yet. The task's id is passed, so the
    // call names which task's dialogs are meant.
    if (!isOpen) closeDialogs(taskId);
  }, [isOpen, taskId]);
  // A hook has to run on every render, so the condition sits in the argument: null stands for a
  // task with nothing to repay, whether it has ended, is paid or isn't loaded.
  const repayment = useRepayment(isOpen && isToPay(task) ? task : null);
  // Rebuilt on every render, so it opens the change with the latest task. An ended task yields
  // undefined, not a function that does nothing, since the parts below test for its presence.
  const onChange = isOpen ? () => openChange(task) : undefined;
  const handleEdit = isOpen ? () => dispatch(openEditMenu(task, onChange)) : undefined;
  // Offered for done tasks alone. isFiled tells the footer whether there is a complaint already,
  // without handing over its content.
  const complaint =
    task && isTaskDone(task.status)
      ? { isFiled: Boolean(task.askerComplaint), open: () => openComplaint(task) }
      : undefined;
  // With a repayment, RepayFooter takes the bar and ActionsFooter moves into the page, below the
  // parts. Otherwise ActionsFooter is the bar. It gets no complaint inside the page, as a task to
  // be repaid is open and a complaint needs a done one.
  return (
    <Screen
      title={getTextWithLocale(task?.service?.text, locale)}
      action={
        task ? (
          <Suspense>
            <State task={task} isHistory={!isOpen} />
          </Suspense>
        ) : null
      }
      backgroundColor={THEME.BG_COLOR}
      contentStyle={styles.content}
      bar={
        repayment ? (
          <Suspense>
            <RepayFooter {...repayment} reload={load} />
          </Suspense>
        ) : task ? (
          <ActionsFooter task={task} handleEdit={handleEdit} complaint={complaint} />
        ) : null
      }
    >
      {isMissing ? (
        <DataNotFound onGoBack={goBack} containerStyle={styles.missing} />
      ) : (
        <LoadedPage {...loaded} skeleton={[<TaskListSkeleton key="first" />, <TaskListSkeleton key="second" />]}>
          {(shown) => (
            <>
              <Suspense fallback={<TaskListSkeleton />}>
                <TaskPage
                  task={shown}
                  isHistory={!isOpen}
                  repayment={repayment}
                  isPaymentFailed={isPaymentFailed}
                  onChange={onChange}
                />
              </Suspense>
              {repayment ? <ActionsFooter isInPage task={shown} handleEdit={handleEdit} /> : null}
            </>
          )}
        </LoadedPage>
      )}
    </Screen>
  );
}

/** One task: who comes, when and where, what was booked and what it costs. */
export default function TaskDetailScreen() {
  // Three routes share this screen. Their params are spread into TaskScreen, where taskId is also
  // the key: another id mounts a new screen, so no state of the former task is carried over.
  const { params } = useRoute<ScreenProps<'TaskDetail' | 'RepayDetail' | 'TaskHistoryDetail'>['route']>();
  const isGuest = !useAppSelector(AppSelector.isLoggedIn);
  // Returning here keeps TaskScreen unmounted, so its useTask doesn't run for a guest.
  if (isGuest) {
    return (
      <Screen scroll={false}>
        <NotLoggedIn title="NO_USER_ACTIVITY_UPCOMING_TITLE" testID="taskBtnLoginNow" />
      </Screen>
    );
  }
  // A message may lead from one task to another.
  return <TaskScreen key={params.taskId} {...params} />;
}

const styles = StyleSheet.create({
  status: { alignSelf: 'center', marginLeft: THEME.MARGIN.small2 },
  content: { gap: THEME.MARGIN.large2, paddingTop: THEME.MARGIN.small3 },
  missing: { backgroundColor: THEME.BG_COLOR },
  chat: { minHeight: 44, justifyContent: 'center' },
});
