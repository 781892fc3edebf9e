import type { Task } from '@/lib/records/task.ts';
import { getFinalCost } from '@/lib/tools/money';
import type { AppThunk } from '@/state/store';
import { changeWithoutTasker } from '@/state/tasks/changeTimes';
import { contactOf } from '../taskers/order';
import { confirmChange } from './confirmChange';

/** The tasker has said no to another time: somebody else comes then, if the customer is sure. */
export const askToChangeTasker =
  (task: Task): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const finalCost = task.changeRequest?.costDetail?.new?.finalCost ?? getFinalCost(task);
    const isSure = await confirmChange({ task, offer: { finalCost }, leaves: contactOf(task.acceptedTasker)?.name });
    return isSure && dispatch(changeWithoutTasker(task));
  };
