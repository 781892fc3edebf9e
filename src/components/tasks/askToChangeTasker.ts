import { ask } from '@/lib/dialogs/dialogs';
import type { Task } from '@/lib/records/task.ts';
import type { AppThunk } from '@/state/store';
import { changeWithoutTasker } from '@/state/tasks/changeTimes';
import { contactOf } from '../taskers/order';

/** The tasker has said no to another time: somebody else comes then, if the customer is sure. */
export const askToChangeTasker =
  (task: Task): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isSure = await ask(
      'UPDATE_TASK.CONFIRM_CHANGE_TASKER_CONTENT',
      { back: 'BTN_BACK', change: { text: 'CHANGE_REQUEST.OTHER_TASKER', testID: 'btnConfirmChange' } },
      {
        title: 'UPDATE_TASK.CONFIRM_CHANGE_TASKER_TITLE',
        values: { name: contactOf(task.acceptedTasker)?.name ?? '' },
        isLocked: true,
      },
    );
    return isSure === 'change' && dispatch(changeWithoutTasker(task));
  };
