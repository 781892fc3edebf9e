/*
 * Draws the strips and buttons at the bottom of a task's card, with which the customer pays or
 * books again. A past task gets one button at most, picked by lastAction. Any other task gets a
 * strip for each payment notice that is due, then a button to pay if isToPay holds. TaskCard asks
 * lastAction too and leaves out its foot where there is such a button, so both have to go by the
 * same answer.
 */
import { StyleSheet } from 'react-native';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { trackingCleverTapButtonClick, trackingServiceClick } from '@/lib/reports/trackers';
import { isCleaningService, isTaskDone } from '@/lib/rules/serviceRules';
import { isHere } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { hasPaymentFailed, isPaymentCharging, isToAgree, isToPay } from '@/state/tasks/task';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { CText } from '../text/CText';
import { Strip } from './TaskFoot';

/** What the customer can do about a task that is over. */
export function lastAction(task: Task): 'OutstandingPayment' | 'QuickPostTask' | null {
  // A debt comes first: a finished cleaning with an outstanding payment offers paying, not
  // rebooking.
  if (task.outStandingPayment) return 'OutstandingPayment';
  // All three have to hold, otherwise the answer is null: TaskActions then draws nothing and the
  // card keeps its foot.
  return isCleaningService(task.service?.name) && isTaskDone(task.status) && isHere(task) ? 'QuickPostTask' : null;
}

interface Notice {
  /**
   * May give undefined, as with the optional flag in the last notice; the filter in TaskActions
   * takes that as not due.
   */
  isDue: (task: Task) => boolean | undefined;
  text: TextKey;
  color: string;
  ground: string;
  /**
   * Serves as the React key of the strip as well, so no two notices may share it.
   */
  testID: string;
}

/**
 * Text colour and ground belong together and are spread as a pair. The button for an outstanding
 * payment uses this one too.
 */
const FAILURE = { color: THEME.COLOR.red, ground: THEME.COLOR.red2 };
const WARNING = { color: THEME.COLOR.orange3, ground: THEME.COLOR.yellow1 };

/** How the payment stands, where that is not as it should be. */
const NOTICES: readonly Notice[] = [
  { isDue: isToAgree, text: 'REPAY.DEARER', testID: 'txtDearer', ...WARNING },
  { isDue: hasPaymentFailed, text: 'CONTENT_PAYMENT_FAILED', testID: 'txtPaymentFailed', ...FAILURE },
  { isDue: isPaymentCharging, text: 'PREPAYMENT.WARNING_PAYMENT_WAITING', testID: 'txtPaymentCharging', ...WARNING },
  {
    isDue: ({ isChangedToCashBecauseOfPaymentFailed }) => isChangedToCashBecauseOfPaymentFailed,
    text: 'PREPAYMENT.WARNING_TASK_PAYMENT_FAILED',
    testID: 'txtTaskItemConvertToCash',
    ...WARNING,
  },
];

interface ActionProps {
  text: string;
  color: string;
  ground?: string;
  onPress: () => unknown;
  testID?: string;
}

const Action = ({ text, color, ground = THEME.COLOR.white, onPress, testID }: ActionProps) => (
  <Touchable onPress={onPress} testID={testID} style={[styles.action, { backgroundColor: ground }]}>
    <CText bold center size={16} color={color}>
      {text}
    </CText>
  </Touchable>
);

interface RebookActionProps {
  task: Task;
  entryPoint: 'RecentTask' | 'TaskHistory';
  testID: string;
}

/** Leads to the same job once more. */
export function RebookAction({ task, entryPoint, testID }: RebookActionProps) {
  const { t } = useTranslations();
  const user = useAppSelector(AppSelector.user);
  // The whole task goes along as the payload, for the booking to start from. The same entryPoint
  // reaches the opened screen and the click report, so the two agree on where the rebooking began.
  const book = () => {
    go('QuickPostTask', { payload: task, entryPoint });
    trackingServiceClick({ serviceName: task.service?.name }, entryPoint, 'BookAgain');
    trackingCleverTapButtonClick({ user, params: { buttonId: 'btn_Rebooking' } });
  };
  return <Action text={t('REBOOKING')} color={THEME.SECONDARY_COLOR} onPress={book} testID={testID} />;
}

/** Leads to what was done and not paid, or to why that can't be told. */
export const payDebts = (): void => go('OutstandingPayment');

interface TaskActionsProps {
  task: Task;
  index: number;
  isHistoryTask?: boolean;
}

/** What the customer can or has to do about the task, apart from opening it. */
export function TaskActions({ task, index, isHistoryTask }: TaskActionsProps) {
  const { t } = useTranslations();

  // Past tasks end in this branch and never reach the notices, so a failed payment on one of them
  // puts up no strip.
  if (isHistoryTask) {
    const opens = lastAction(task);
    if (!opens) return null;
    if (opens === 'OutstandingPayment') {
      return (
        <Action
          {...FAILURE}
          text={t('OUTSTANDING_PAYMENT_REPAY_LABEL')}
          onPress={payDebts}
          testID="payOutstandingPayment"
        />
      );
    }
    return <RebookAction task={task} entryPoint="TaskHistory" testID={`rebooking${index}`} />;
  }

  // The screen gets the task as this card knows it, besides the id.
  const repay = () => go('RepayDetail', { taskId: task._id, dataTask: task });
  // The notices don't exclude each other: a task for which two checks hold shows two strips, in
  // the order of NOTICES. The check behind the first notice also words the button, as a booking
  // instead of a repayment.
  return (
    <>
      {NOTICES.filter(({ isDue }) => isDue(task)).map(({ text, color, ground, testID }) => (
        <Strip key={testID} style={{ backgroundColor: ground }}>
          <Icon name="icWarning" size={24} color={color} />
          <CText flex testID={testID}>
            {t(text)}
          </CText>
        </Strip>
      ))}
      {isToPay(task) ? (
        <Action
          text={t(isToAgree(task) ? 'BUTTON_BOOKING' : 'OUTSTANDING_PAYMENT_REPAY_LABEL')}
          color={THEME.SECONDARY_COLOR}
          onPress={repay}
          testID="btnRepay"
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  action: {
    minHeight: 52,
    justifyContent: 'center',
    paddingHorizontal: THEME.MARGIN.large,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
  },
});
