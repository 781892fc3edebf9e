import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { contactOf } from '@/components/taskers/order';
import { zoneOf } from '@/components/tasks/lines';
import { OldAndNew } from '@/components/tasks/OldAndNew';
import { StatusRequestData, TypeCustomMessage } from '@/lib/constants/chat.ts';
import { ask } from '@/lib/dialogs/dialogs';
import type { TaskChangeRequest } from '@/lib/records/changeRequests.ts';
import type { Task } from '@/lib/records/task.ts';
import { isTaskConfirmed } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useTaskRow } from '@/state/booking/services';
import { useAppDispatch } from '@/state/store';
import { changeWithoutTasker } from '@/state/tasks/changeTimes';

const { Approved, Rejected, Waiting } = StatusRequestData;

const TEXTS = {
  [Waiting]: 'CHANGE_REQUEST.WAITING',
  [Approved]: 'CHANGE_REQUEST.APPROVED',
  [Rejected]: 'CHANGE_REQUEST.REJECTED',
  [StatusRequestData.Expired]: 'CHANGE_REQUEST.EXPIRED',
} as const;

/** What the customer has asked for, as long as it says something about the task as it is now. */
function requestOf({ status, date, duration, changeRequest }: Task): TaskChangeRequest | undefined {
  if (changeRequest?.type !== TypeCustomMessage.UpdateDateTime || !isTaskConfirmed(status)) return undefined;
  const then = changeRequest.status === Approved ? 'new' : 'old';
  const isSame =
    Date.parse(changeRequest.date?.[then] ?? date) === Date.parse(date) &&
    (changeRequest.duration?.[then] ?? duration) === duration;
  return isSame ? changeRequest : undefined;
}

/** Another time that the tasker who has accepted was asked for: waiting, agreed to or not. */
export function ChangeRequest({ task, onChange }: { task: Task; onChange?: () => void }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const isOpenEnded = useTaskRow(task)?.step4?.isOpenEnded;
  const request = requestOf(task);
  if (!request) return null;

  const tasker = contactOf(task.acceptedTasker);
  const name = tasker?.name ?? '';
  const { date, duration, costDetail } = request;
  const state = (which: 'old' | 'new') => ({
    dates: [date?.[which] ?? task.date],
    duration: isOpenEnded ? undefined : (duration?.[which] ?? task.duration),
    cost: costDetail?.[which].finalCost ?? null,
  });
  const findAnother = async () => {
    const isSure = await ask(
      'UPDATE_TASK.CONFIRM_CHANGE_TASKER_CONTENT',
      { back: 'BTN_BACK', change: { text: 'CHANGE_REQUEST.OTHER_TASKER', testID: 'btnConfirmChange' } },
      { title: 'UPDATE_TASK.CONFIRM_CHANGE_TASKER_TITLE', values: { name }, isLocked: true },
    );
    if (isSure === 'change') await dispatch(changeWithoutTasker(task));
  };
  return (
    <OldAndNew
      before={state('old')}
      after={state('new')}
      timezone={zoneOf(task)}
      currency={costDetail?.new.currency.sign ?? ''}
      tasker={tasker}
      foot={t(TEXTS[request.status], { name })}
      testID={`changeRequest_${request.status}`}
    >
      {request.status === Rejected ? (
        <BlockView row gap={THEME.MARGIN.small3} style={styles.answers}>
          <PrimaryButton
            flex={1}
            type="outline"
            title={t('CHANGE_REQUEST.OTHER_TASKER')}
            onPress={findAnother}
            testID="btnOtherTasker"
          />
          <PrimaryButton flex={1} title={t('CHANGE_REQUEST.OTHER_TIME')} onPress={onChange} testID="btnOtherTime" />
        </BlockView>
      ) : null}
    </OldAndNew>
  );
}

const styles = StyleSheet.create({
  answers: {
    paddingHorizontal: THEME.MARGIN.small3,
    paddingBottom: THEME.MARGIN.small3,
    backgroundColor: THEME.COLOR.lightOrange8,
  },
});
