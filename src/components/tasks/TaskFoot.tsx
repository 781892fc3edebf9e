import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { getOutstandingPaymentDebt } from '@/api/debts';
import { CleverTapButtonName, TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { STATUS_OF_PREPAYMENT } from '@/lib/constants/payments.ts';
import { RouteName } from '@/lib/constants/routes.ts';
import type { IconName } from '@/lib/icons';
import { formatNumber } from '@/lib/money';
import { hasScreen, useNavigate } from '@/lib/navigation';
import type { Task, Tasker } from '@/lib/records/task.ts';
import {
  getTextWaitingTaskerAccept,
  isChoiceDue,
  isCleaningService,
  isTaskDone,
  isTaskPosted,
} from '@/lib/serviceRules';
import { THEME } from '@/lib/theme';
import { trackingCleverTapButtonClick } from '@/lib/trackers';
import { type TextKey, useTranslations } from '@/lib/translations';
import { AppSelector, withLoading } from '@/state/app';
import { isToPay } from '@/state/payments/task';
import { useAppSelector } from '@/state/store';
import { Avatar } from '../blocks/Avatar';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

export interface TaskFootProps {
  task: Task;
  index: number;
  isHistoryTask?: boolean;
}

const { error, canceled, charging } = STATUS_OF_PREPAYMENT;
const isPrepaid = (task: Task, ...states: (string | undefined)[]): boolean =>
  Boolean(task.isPrepayTask) && states.includes(task.payment?.status);

export const hasPaymentFailed = (task: Task): boolean => isPrepaid(task, error, canceled);
export const isPaymentCharging = (task: Task): boolean => isPrepaid(task, charging);

/** What the customer can do about a task that is over. */
function lastAction({ outStandingPayment, service, status }: Task): RouteName | null {
  const opens = outStandingPayment
    ? RouteName.OutstandingPayment
    : isCleaningService(service.name) && isTaskDone(status)
      ? RouteName.QuickPostTask
      : null;
  return opens && hasScreen(opens) ? opens : null;
}

// Who comes

const Strip = ({ children }: { children: ReactNode }) => (
  <BlockView row horizontal style={styles.strip}>
    {children}
  </BlockView>
);

const Face = ({ avatar }: { avatar?: string }) => <Avatar avatar={avatar} size={30} containerStyle={styles.face} />;

export const Person = ({ person, testID }: { person: Pick<Tasker, 'name' | 'avatar'>; testID?: string }) => (
  <Strip>
    <Face avatar={person.avatar} />
    <CText bold flex numberOfLines={1} testID={testID}>
      {person.name}
    </CText>
  </Strip>
);

function People({ task, people, index }: { task: Task; people: readonly Tasker[]; index: number }) {
  const { t } = useTranslations();
  const [first, second, ...others] = people;
  return (
    <Strip>
      <BlockView row aria-hidden>
        <BlockView zIndex={2}>
          <Face avatar={first?.avatar} />
        </BlockView>
        <BlockView zIndex={1} style={styles.behind}>
          <Face avatar={second?.avatar} />
        </BlockView>
        {others.length > 0 ? (
          <BlockView center round={30} style={[styles.behind, styles.others]}>
            <CText bold size={10} color={THEME.COLOR.white}>
              {`+${others.length}`}
            </CText>
          </BlockView>
        ) : null}
      </BlockView>
      <BlockView flex>
        <CText bold testID={`acceptedTaskers${index}`}>
          {t('ACCEPTED_TASKERS_1')}{' '}
          <CText bold color={THEME.PRIMARY_COLOR}>
            {formatNumber(people.length)}
          </CText>
          {t('ACCEPTED_TASKERS_2')}
        </CText>
        {isChoiceDue(task) ? <CText size={12}>{t('ACCEPTED_TASKERS_3')}</CText> : null}
      </BlockView>
    </Strip>
  );
}

const Waiting = ({ text, testID }: { text: string; testID?: string }) => (
  <Strip>
    <Icon name="hourglass-medium" size={24} />
    <CText bold flex color={THEME.PRIMARY_COLOR} testID={testID}>
      {text}
    </CText>
  </Strip>
);

function waitingText({ service, source, isShowSendToOtherTasker }: Task): TextKey {
  const isWithChosen = source?.options?.watingTaskerConfirmation && isShowSendToOtherTasker === undefined;
  return isWithChosen
    ? 'QUICK_POST_TASK_WATING_TASKER_CONFIRMATION'
    : getTextWaitingTaskerAccept({ serviceName: service.name });
}

/** Who does the job, or whom it waits for. */
export function TaskFoot({ task, index, isHistoryTask }: TaskFootProps) {
  const { t } = useTranslations();
  const { acceptedTasker: people = [], forceTasker } = task;
  const id = `notTaskerAccept${index}`;
  if (isHistoryTask && lastAction(task)) return null;
  if (isToPay(task)) {
    return isHistoryTask ? <Waiting text={t('NO_TASKER_ACCEPT')} testID={id} /> : null;
  }
  if (people.length > 1) return <People task={task} people={people} index={index} />;
  if (people[0]) return <Person person={people[0]} testID={`taskerName${index}`} />;
  if (forceTasker?.name) {
    if (!isTaskPosted(task.status)) return <Person person={forceTasker} testID={`taskerName${index}`} />;
    return (
      <Strip>
        <Face avatar={forceTasker.avatar} />
        <CText bold flex color={THEME.PRIMARY_COLOR} testID={`taskerName${index}`}>
          {t('FAV_TASKER.WAITING_TASKER_ACCEPT', { tasker: forceTasker.name })}
        </CText>
      </Strip>
    );
  }
  return <Waiting text={t(isHistoryTask ? 'NO_TASKER_ACCEPT' : waitingText(task))} testID={id} />;
}

// What is to be done

interface NoticeProps {
  icon: IconName;
  color: string;
  ground: string;
  text: string;
  testID?: string;
}

const Notice = ({ icon, color, ground, text, testID }: NoticeProps) => (
  <BlockView row horizontal style={[styles.strip, { backgroundColor: ground }]}>
    <Icon name={icon} size={24} color={color} />
    <CText flex testID={testID}>
      {text}
    </CText>
  </BlockView>
);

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

/** What the customer can or has to do about the task, apart from opening it. */
export function TaskActions({ task, index, isHistoryTask }: TaskFootProps) {
  const { t } = useTranslations();
  const { navigate } = useNavigate();
  const user = useAppSelector(AppSelector.user);

  if (isHistoryTask) {
    const opens = lastAction(task);
    if (!opens) return null;
    if (opens === RouteName.OutstandingPayment) {
      const pay = async () => {
        const debts = await withLoading(getOutstandingPaymentDebt);
        if (!debts.isSuccess || !debts.data.length) return;
        navigate({ screenName: opens, params: { outstanding: debts.data } });
      };
      const look = { color: THEME.COLOR.red, ground: THEME.COLOR.red2 };
      return <Action {...look} text={t('PAY_OUTSTANDING')} onPress={pay} testID="payOutstandingPayment" />;
    }
    const book = () => {
      const params = { payload: task, entryPoint: TrackingScreenNames.TaskHistory };
      navigate({ screenName: opens, params });
      trackingCleverTapButtonClick({ user: user ?? undefined, params: { buttonId: CleverTapButtonName.Rebooking } });
    };
    return <Action text={t('REBOOKING')} color={THEME.SECONDARY_COLOR} onPress={book} testID={`rebooking${index}`} />;
  }

  const repay = () => navigate({ screenName: RouteName.RepayDetail, params: { taskId: task._id, dataTask: task } });
  return (
    <>
      {hasPaymentFailed(task) ? (
        <Notice
          icon="icWarning"
          color={THEME.COLOR.red}
          ground={THEME.COLOR.red2}
          text={t('CONTENT_PAYMENT_FAILED')}
          testID="txtPaymentFailed"
        />
      ) : null}
      {isPaymentCharging(task) ? (
        <Notice
          icon="icWarning"
          color={THEME.COLOR.orange3}
          ground={THEME.COLOR.yellow1}
          text={t('PREPAYMENT.WARNING_PAYMENT_WAITING')}
          testID="txtPaymentCharging"
        />
      ) : null}
      {isToPay(task) ? (
        <Action
          text={t('OUTSTANDING_PAYMENT_REPAY_LABEL')}
          color={THEME.SECONDARY_COLOR}
          onPress={repay}
          testID="btnRepay"
        />
      ) : null}
      {task.isChangedToCashBecauseOfPaymentFailed ? (
        <Notice
          icon="icWarning"
          color={THEME.COLOR.orange3}
          ground={THEME.COLOR.yellow1}
          text={t('PREPAYMENT.WARNING_TASK_PAYMENT_FAILED')}
          testID="txtTaskItemConvertToCash"
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  strip: {
    minHeight: 52,
    gap: THEME.MARGIN.small3,
    paddingHorizontal: THEME.MARGIN.large,
    paddingVertical: THEME.MARGIN.small2,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
    backgroundColor: THEME.COLOR.lightOrange8,
  },
  face: { height: 30 },
  behind: { marginLeft: -10 },
  others: { paddingLeft: 8, backgroundColor: THEME.COLOR.black3 },
  action: {
    minHeight: 52,
    justifyContent: 'center',
    paddingHorizontal: THEME.MARGIN.large,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
  },
});
