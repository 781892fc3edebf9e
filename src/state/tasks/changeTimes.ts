import { zoneOf } from '@/lib/taskCountry';
import './texts';
import {
  checkTaskerConflictTime,
  chooseDateOption,
  createUpdateDateTimeRequestAPI,
  getExtraMoneyUpdateDateTimeAPI,
  moveTask,
  removeForceTasker,
} from '@/api/changes';
import { askerCreateRequestUpdateDetailV4 } from '@/api/chat';
import { type ApiResult, answered, failed } from '@/lib/backend/http';
import { ActionChatCreateRequest } from '@/lib/constants/account.ts';
import { baseService } from '@/lib/constants/services.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { tell } from '@/lib/dialogs/dialogs';
import type { ApiError } from '@/lib/records/foundation.ts';
import type { Task, TaskChangeSet } from '@/lib/records/task.ts';
import { trackingCleverTapTaskUpdated } from '@/lib/reports/trackers';
import { isTaskConfirmed } from '@/lib/rules/serviceRules';
import { getFinalCost } from '@/lib/tools/money';
import { translate } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { showBookingError } from '@/state/booking/bookingErrors';
import { conditionOf } from '@/state/booking/price';
import { loadTaskRow } from '@/state/booking/services';
import { getFinancialAccount } from '@/state/payments/wallet';
import type { AppThunk } from '@/state/store';
import { refreshTasks } from './activity';
import { settingsOf } from './countrySettings';
import { refuseChange } from './task';
import { askTaskPrice } from './taskPrice';
import { changeSetOf, isChanged, pricedTimes, type TaskTimes } from './taskTimes';

// A booked job at another time. As long as nobody has accepted it, it changes at once. After that the tasker is asked,
// and answers on the task itself; or the customer lets somebody else come.

export const hasAgreed = ({ status, acceptedTasker }: Task): boolean =>
  isTaskConfirmed(status) && Boolean(acceptedTasker?.length);

export interface NewCost {
  finalCost: number;
  /** Before discounts. */
  fullCost?: number;
  /** Why the code that the job was booked with does not count any more. */
  codeLost?: string;
}

export interface ChangeOffer extends NewCost {
  /** The tasker who has accepted can't come then. */
  isTaskerBusy: boolean;
}

/** What the job would cost at these times. */
export async function askNewCost(task: Task, times: TaskTimes): Promise<ApiResult<NewCost>> {
  if (!task.subscriptionId) {
    const price = await askTaskPrice(task, pricedTimes(task, times));
    if (!price.isSuccess) return price;
    const { finalCost, cost: fullCost, reason, error } = price.data;
    // The server could not calculate this price correctly.
    if (error) return failed(null);
    return answered({
      finalCost,
      fullCost,
      ...(reason && { codeLost: conditionOf(reason) ?? translate('NEW_PRICE.CODE_LOST') }),
    });
  }
  // A plan's visit costs less than the same job alone: what the change adds or saves is all that is known.
  const more = await getExtraMoneyUpdateDateTimeAPI(changeSetOf(task, times));
  return more.isSuccess ? answered({ finalCost: getFinalCost(task) + more.data.extraMoney }) : more;
}

/** The same, and whether who comes could keep it. */
export async function askChangeOffer(task: Task, times: TaskTimes): Promise<ApiResult<ChangeOffer>> {
  const [cost, conflict] = await Promise.all([
    askNewCost(task, times),
    hasAgreed(task) ? checkTaskerConflictTime(changeSetOf(task, times)) : null,
  ]);
  const isTaskerBusy = conflict?.error?.code === 'TASKER_CONFLICT_TIME';
  return cost.isSuccess ? answered({ ...cost.data, isTaskerBusy }) : cost;
}

const tellLimits =
  (task: Task): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const limits = (await dispatch(settingsOf(task)))?.services.find(
      ({ _id }) => _id === task.service?._id,
    )?.postingLimits;
    if (!limits) return tell('ERROR_TRY_AGAIN');
    const timezone = zoneOf(task);
    const values = PostTaskHelpers.formatPostingLimits({ postingLimits: limits, timezone });
    return tell('PT2_POPUP_ERROR_TIME_INVALID_CONTENT', { values });
  };

/** Why a booked task was not changed. */
export const handleErrorUpdateTask =
  (task: Task, error: ApiError | null): AppThunk<Promise<void>> =>
  (dispatch) =>
    showBookingError(error, zoneOf(task), {
      prefersServerText: true,
      own: {
        COOKING_TASK_TIME_INVALID: () => dispatch(tellLimits(task)),
        OUT_OF_WORK_TIME: () => dispatch(tellLimits(task)),
        POST_TASK_TIME_INVALID: 'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_1',
        TIME_BEFORE_2H: 'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_1',
        CAN_NOT_UPDATE_TASK_HAS_VAT_INVOICE: 'CAN_NOT_UPDATE_TASK_HAS_VAT_INVOICE',
      },
    });

/** A plan's visit is of another service than the row that it shares, and its tasker is asked in the usual way. */
async function askTasker(task: Task, change: TaskChangeSet): Promise<ApiResult> {
  const { name } = task.service ?? {};
  return name && baseService(name) === name && (await loadTaskRow(task))?.change?.isAskedInChat
    ? askerCreateRequestUpdateDetailV4({ ...change, action: ActionChatCreateRequest.updateDateTime })
    : createUpdateDateTimeRequestAPI(change);
}

/** `isDone`: the booking has become what was wanted. */
const change = async (task: Task, changes: TaskChangeSet, isDone: (after: Task) => boolean): Promise<ApiResult> => {
  const row = await loadTaskRow(task);
  return row?.change ? moveTask(row.change.path, changes, isDone) : failed({ code: 'SERVICE_NOT_FOUND' });
};

/** True once the backend has it; else the customer has read why not. */
const settle =
  (task: Task, send: () => Promise<ApiResult>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const result = await withLoading(send);
    refreshTasks();
    // What was paid from the wallet is settled there.
    if (result.isSuccess) void dispatch(getFinancialAccount());
    else await refuseChange(task._id, result.error, () => dispatch(handleErrorUpdateTask(task, result.error)));
    return result.isSuccess;
  };

/** The tasker who has accepted is asked for these times; nothing changes before the answer. */
export const askForTimes = (task: Task, times: TaskTimes): AppThunk<Promise<boolean>> =>
  settle(task, () => askTasker(task, changeSetOf(task, times)));

/** At once. Whoever has accepted the old times comes no more. */
export const changeTimes =
  (task: Task, times: TaskTimes): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const campaignName = task.isTetBooking ? getState().app.configSpecialPreBooking?.name : undefined;
    trackingCleverTapTaskUpdated({
      newDuration: changeSetOf(task, times).newDuration,
      serviceName: task.service?.name,
      ...(campaignName && { campaignName }),
    });
    const isDone = (after: Task) => !isChanged(after, times);
    return dispatch(settle(task, () => change(task, changeSetOf(task, times), isDone)));
  };

/** What the tasker has said no to in that message, done by somebody else. */
export const changeWithoutTasker = (task: Task, messageId?: string): AppThunk<Promise<boolean>> => {
  const { _id: taskId, acceptedTasker } = task;
  const isGone = (after: Task) => after.acceptedTasker?.[0]?.taskerId !== acceptedTasker?.[0]?.taskerId;
  return settle(task, () => change(task, { taskId, messageId }, isGone));
};

/** A favourite who was asked alone does not answer: anybody may come, at one of the times that the favourite was offered. */
export const askOtherTaskers = (task: Task, dateOptionId?: string): AppThunk<Promise<boolean>> => {
  const { _id: taskId } = task;
  return settle(task, () =>
    dateOptionId ? chooseDateOption({ taskId, dateOptionId }) : removeForceTasker({ taskId }),
  );
};
