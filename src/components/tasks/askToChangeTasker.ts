/*
 * Has the customer confirm a new time that the current tasker will not come for, and dispatches
 * the change only after a yes. The promise gives false, with nothing dispatched, when the customer
 * backs out.
 */
import type { ChatChangeRequest } from '@/lib/records/changeRequests.ts';
import type { Task } from '@/lib/records/task.ts';
import { contactOf } from '@/lib/rules/team';
import { getFinalCost } from '@/lib/tools/money';
import type { AppThunk } from '@/state/store';
import { changeWithoutTasker } from '@/state/tasks/changeTimes';
import { confirmChange } from './confirmChange';

export type RefusedRequest = ChatChangeRequest & { messageId?: string };

/** The tasker has said no to another time: somebody else comes then, if the customer is sure. */
export const askToChangeTasker =
  (
    task: Task,
    { messageId, date, costDetail }: RefusedRequest = task.changeRequest ?? {},
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    // A request without a new price keeps the task's present one; confirmChange then leaves out
    // its price block, since both amounts are equal.
    const offer = { finalCost: costDetail?.new?.finalCost ?? getFinalCost(task) };
    const leaves = contactOf(task.acceptedTasker)?.name;
    const isSure = await confirmChange({ task, offer, leaves, date: date?.new });
    return isSure && dispatch(changeWithoutTasker(task, messageId));
  };
