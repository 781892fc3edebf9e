/*
 * Lets the customer confirm that the work is over. Confirming tells the backend, marks the task as
 * done in the app and puts the rating screen in place of this one. A refusal is checked against
 * the task itself before it counts as an error, since the task may be done already.
 */
import '@/components/rating/texts';
import { doneTask, getTaskWithTaskId } from '@/api/tasks';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { MessageScreen } from '@/components/layout/MessageScreen';
import { CText } from '@/components/text/CText';
import { type ApiResult, answered } from '@/lib/backend/http';
import { TASK_STATUS } from '@/lib/constants/services.ts';
import { handleError } from '@/lib/dialogs/errors';
import { replaceWith, type ScreenProps } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { changeTask } from '@/state/tasks/activity';

const isDone = ({ status }: Pick<Task, 'status'>) => status === TASK_STATUS.DONE;

/**
 * Resolves with success if the task is done, whoever finished it. Otherwise the first failure is
 * returned, not that of the second request, so the customer reads why finishing was refused.
 */
async function finish(taskId: string): Promise<ApiResult> {
  const result = await doneTask({ taskId });
  if (result.isSuccess) return result;
  // Its time may have been over meanwhile, or another phone has said it.
  const { data: task } = await getTaskWithTaskId(taskId);
  // If the task can't be loaded there is no proof that it is done, and the first failure stands.
  return task && isDone(task) ? answered(task) : result;
}

/**
 * The loading state spans both requests. On failure the customer stays on this screen and can
 * press again.
 */
async function confirm(taskId: string): Promise<void> {
  const result = await withLoading(() => finish(taskId));
  if (!result.isSuccess) return handleError(result.error);
  // Comes only after success, so that the app's own copy of the task never runs ahead of the
  // backend.
  changeTask(taskId, { status: TASK_STATUS.DONE });
  // It can't be done twice.
  replaceWith('Rating', { taskId, isAfterWork: true });
}

/** The customer says that the work is over, and goes on to rate it. */
export default function DoneTaskScreen({ route: { params } }: ScreenProps<'DoneTask'>) {
  const { t } = useTranslations();
  return (
    <MessageScreen
      picture="taskToConfirm"
      heading={t('TASK_DONE_TITLE')}
      footer={
        <PrimaryButton
          title={t('TASK_DONE_LABEL_RATING')}
          onPress={() => confirm(params.taskId)}
          testID="btnDoneTask"
        />
      }
    >
      <CText center size={THEME.FONT_SIZE.medium2}>
        {t('TASK_DONE_RATE_TASKER')}
      </CText>
    </MessageScreen>
  );
}
