/*
 * Shows the state of a customer's request for another time on the job's page. requestOf drops
 * requests that no longer fit the job, RequestedTimes draws the rest, and a rejected one also gets
 * two ways on: another tasker, or another time through onChange.
 */
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Grid } from '@/components/layout/Grid';
import { askToChangeTasker } from '@/components/tasks/askToChangeTasker';
import { RequestedTimes } from '@/components/tasks/RequestedTimes';
import { StatusRequestData, TypeCustomMessage } from '@/lib/constants/chat.ts';
import type { TaskChangeRequest } from '@/lib/records/changeRequests.ts';
import type { Task } from '@/lib/records/task.ts';
import { isTaskConfirmed } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useAppDispatch } from '@/state/store';

const { Approved, Rejected } = StatusRequestData;

/** What the customer has asked for, as long as it says something about the task as it is now. */
function requestOf({ status, date, duration, changeRequest }: Task): TaskChangeRequest | undefined {
  if (changeRequest?.type !== TypeCustomMessage.UpdateDateTime || !isTaskConfirmed(status)) return undefined;
  // An approved request should match the job's new time; any other is compared with the old one,
  // since the job has not moved. Say 14:00 was to become 16:00: while waiting the job must still
  // be at 14:00, once approved at 16:00.
  const then = changeRequest.status === Approved ? 'new' : 'old';
  // A date or length that the request doesn't mention counts as matching. Dates are parsed first,
  // so the same moment written in two time zones is equal; a job without a date gives NaN, which
  // matches nothing.
  const isSame =
    (!changeRequest.date?.[then] || Date.parse(changeRequest.date[then]) === Date.parse(date ?? '')) &&
    (changeRequest.duration?.[then] ?? duration) === duration;
  return isSame ? changeRequest : undefined;
}

/** Another time that the tasker who has accepted was asked for: waiting, agreed to or not. */
export function ChangeRequest({ task, onChange }: { task: Task; onChange?: () => void }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const request = requestOf(task);
  // A request that has gone stale takes its answer buttons with it.
  if (!request) return null;

  return (
    <RequestedTimes task={task} request={request}>
      {request.status === Rejected ? (
        <Grid gap={THEME.MARGIN.small3} style={styles.answers}>
          <PrimaryButton
            flex={1}
            type="outline"
            title={t('CHANGE_REQUEST.OTHER_TASKER')}
            onPress={() => dispatch(askToChangeTasker(task))}
            testID="btnOtherTasker"
          />
          <PrimaryButton flex={1} title={t('CHANGE_REQUEST.OTHER_TIME')} onPress={onChange} testID="btnOtherTime" />
        </Grid>
      ) : null}
    </RequestedTimes>
  );
}

const styles = StyleSheet.create({
  answers: {
    paddingHorizontal: THEME.MARGIN.small3,
    paddingBottom: THEME.MARGIN.small3,
    backgroundColor: THEME.COLOR.lightOrange8,
  },
});
