/*
 * Changes a booked task: its tier, the tasker among those who accepted, or its note. Each thunk
 * sends its change under `withLoading` and hands a failure to `refuseChange`, which tells the
 * reason and opens the task's page if the booking has gone on meanwhile. The choice and the note
 * resolve to whether they worked, for the caller to go on; the tier asks for a price and a yes
 * first, and navigates by itself.
 */
import { updateTaskNote } from '@/api/changes';
import { changeToPremiumService, chooseTasker } from '@/api/tasks';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { goBack } from '@/lib/navigation';
import type { Task, Tasker } from '@/lib/records/task.ts';
import { currencyOf } from '@/lib/taskCountry';
import { getFinalCost, writeMoney } from '@/lib/tools/money';
import { withLoading } from '@/state/app/app';
import { getFinancialAccount } from '@/state/payments/wallet';
import type { AppThunk } from '@/state/store';
import { changeTaskPage } from './activity';
import { differenceTo } from './newPrice';
import { refuseChange } from './task';
import { askTaskPrice } from './taskPrice';

/** To the better tier, or back to the ordinary one, once the customer has read what that costs. */
export const updatePremiumTask =
  (task: Task): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isPremium = !task.isPremium;
    const price = await withLoading(() => askTaskPrice(task, { isPremium }));
    // Nothing has been changed yet, so a plain error will do, without a look at the booking.
    if (!price.isSuccess) return handleError(price.error);
    const currency = currencyOf(task).sign;
    const write = (cost: number) => writeMoney(cost, currency);
    const title = isPremium ? 'CHANGE_NORMAL_TASK_TO_PREMIUM_TASK' : 'CHANGE_PREMIUM_TASK_TO_NORMAL_TASK';
    const { finalCost } = price.data;
    const difference = differenceTo(finalCost, task);
    const words = difference ? (['CHANGE_TASK_PRICE', difference.text] as const) : 'CHANGE_TASK_PRICE';
    const values = { price: write(finalCost), before: write(getFinalCost(task)), money: '', wallet: '' };
    // The values of `difference` come last and win over those above. From 240,000 to 300,000,
    // `before` is the first and `price` the second.
    const options = { title, values: { ...values, ...difference?.values }, isLocked: true } as const;
    // Whatever isn't `change` ends it here, with only a price asked for.
    if ((await ask(words, { back: 'BTN_BACK', change: title }, options)) !== 'change') return;

    const result = await withLoading(() => changeToPremiumService({ taskId: task._id, isPremium }));
    if (!result.isSuccess) return refuseChange(task._id, result.error);
    // Not awaited: the balance loads while the customer reads.
    void dispatch(getFinancialAccount());
    await tell('UPDATE_SUCCESS');
    goBack();
  };

/** Of those who have accepted. False, and said why, when this one can't come. */
export const chooseTaskerOf =
  ({ _id }: Task, { taskerId }: Tasker): AppThunk<Promise<boolean>> =>
  async () => {
    const result = await withLoading(() => chooseTasker(_id, taskerId));
    if (!result.isSuccess) await refuseChange(_id, result.error);
    return result.isSuccess;
  };

/** What the tasker should know. True once it is saved; else the customer has read why not. */
export const changeTaskNote =
  ({ _id: taskId }: Pick<Task, '_id'>, taskNote: string): AppThunk<Promise<boolean>> =>
  async () => {
    const result = await withLoading(() => updateTaskNote({ taskId, newTaskNote: taskNote }));
    // The page takes the note that was sent, without loading the task again.
    if (result.isSuccess) changeTaskPage(taskId, { taskNote });
    else await refuseChange(taskId, result.error);
    return result.isSuccess;
  };
