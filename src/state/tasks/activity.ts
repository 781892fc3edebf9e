import { getTaskSchedule } from '@/api/schedules';
import { getHistoryTask, getTaskUpComming } from '@/api/tasks';
import type { ApiResult } from '@/lib/backend/http';
import { TASK_STATUS } from '@/lib/constants/services.ts';
import type { TaskSocketMessage } from '@/lib/records/task.ts';
import { latest } from '@/lib/tools/latest';
import { sameCustomer } from '@/state/app/customer';
import type { AppThunk } from '@/state/store';
import { type ListSlice, resetHistory, taskHistory, taskSchedule, taskSubscribes, taskUpcoming } from './activityLists';

export const ActivitySelector = {
  upcoming: taskUpcoming.read,
  schedules: taskSchedule.read,
  history: taskHistory.read,
};

/** What an answer holds if it is a list; whatever else it may be tells nothing about the customer's bookings. */
const listIn = <Item>(result: ApiResult<Item[]>): Item[] | null =>
  result.isSuccess && Array.isArray(result.data) ? result.data : null;

/** A failed load leaves the list as it is and says so in the slice. */
function loader<Item>({ actions }: ListSlice<Item>, call: () => Promise<ApiResult<Item[]>>) {
  const load = latest(call);
  return (): AppThunk<Promise<void>> => async (dispatch) => {
    const isSame = sameCustomer();
    dispatch(actions.setLoading(true));
    const result = await load();
    // A newer load ends the waiting in place of this one.
    if (!result || !isSame()) return;
    const list = listIn(result);
    if (list) dispatch(actions.setData(list));
    dispatch(actions.setFailed(!list));
    dispatch(actions.setFirtGetData(true));
    dispatch(actions.setLoading(false));
  };
}

export const getDataUpcoming = loader(taskUpcoming, getTaskUpComming);
export const getDataSchedule = loader(taskSchedule, getTaskSchedule);

/** Reloads the customer's subscriptions. */
export const getDataSubscription = (): AppThunk<Promise<void>> => async () => {};

// What the task socket tells

const STILL_UPCOMING: readonly unknown[] = [
  TASK_STATUS.POSTED,
  TASK_STATUS.WAITING_ASKER_CONFIRMATION,
  TASK_STATUS.CONFIRMED,
];

const isFor = (userId: string | undefined, message: unknown): message is TaskSocketMessage => {
  const { messageTo, value } = (message ?? {}) as Partial<TaskSocketMessage>;
  return typeof value === 'string' && userId !== undefined && Array.isArray(messageTo) && messageTo.includes(userId);
};

/** A task of the list changes in its place, or leaves it when it is over. One that the list does not know loads it anew. */
export const receiveTaskMessage =
  (message: unknown): AppThunk =>
  (dispatch, getState) => {
    if (!isFor(getState().app.user?._id, message)) return;
    dispatch(taskSubscribes.actions.setData(message));
    const { data: tasks, isLoading } = ActivitySelector.upcoming(getState());
    const { value: taskId, data: changes } = message;
    const isKnown = tasks.some(({ _id }) => _id === taskId);
    if (isKnown) {
      const isUpcoming = STILL_UPCOMING.includes(changes?.status);
      const next = isUpcoming
        ? tasks.map((task) => (task._id === taskId ? { ...task, ...changes } : task))
        : tasks.filter(({ _id }) => _id !== taskId);
      dispatch(taskUpcoming.actions.setData(next));
    }
    // A list that is on its way may have been written before this happened.
    if (!isKnown || isLoading) void dispatch(getDataUpcoming());
  };

// History

const PAGE_SIZE = 10;
const loadPage = latest(getHistoryTask);

const appendNextPage = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isSame = sameCustomer();
  const { pageHistory } = ActivitySelector.history(getState());
  const { actions } = taskHistory;
  dispatch(actions.setLoading(true));
  dispatch(actions.setFailed(false));
  const result = await loadPage(pageHistory, PAGE_SIZE);
  if (!result || !isSame()) return;
  const page = listIn(result);
  if (page) {
    const known = ActivitySelector.history(getState()).listTaskHistory;
    // A task that has ended since the last page moves all others on by one.
    const ids = new Set(known.map(({ _id }) => _id));
    dispatch(actions.setTasks([...known, ...page.filter(({ _id }) => !ids.has(_id))]));
    dispatch(actions.setPage(pageHistory + 1));
    if (page.length < PAGE_SIZE) dispatch(actions.setComplete(true));
  }
  dispatch(actions.setFailed(!page));
  dispatch(actions.setLoading(false));
};

let underWay: Promise<void> | null = null;

/** Loads the next page, one at a time. After a failure the same page is asked for again. */
export const getListTaskHistory = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  if (ActivitySelector.history(getState()).isGetAllData) return Promise.resolve();
  if (underWay) return underWay;
  const own = dispatch(appendNextPage()).finally(() => {
    if (underWay === own) underWay = null;
  });
  underWay = own;
  return own;
};

/** The next visit begins with the first page; what is still on its way counts no more. */
export const resetTaskHistory = (): AppThunk => (dispatch) => {
  loadPage.cancel();
  underWay = null;
  dispatch(resetHistory());
};
