import type { Task, TaskSchedule, TaskSocketMessage } from '@/lib/records/task.ts';
import { type Slice, slice } from '@/state/slice';

// What the activity tab shows. None of it is saved; all of it belongs to the customer who is signed in.

export interface ListState<Item> {
  isLoading: boolean;
  data: readonly Item[];
  /** The first load of this run has ended, well or badly. */
  isFirstGetData: boolean;
  /** The last load has failed: what is in `data` is older. */
  hasFailed: boolean;
}

declare module '@/state/slice' {
  interface RootState {
    taskUpcoming?: ListState<Task>;
    taskSchedule?: ListState<TaskSchedule>;
    taskHistory?: HistoryState;
    taskSubscribes?: SubscribesState;
  }
}

const OF_CUSTOMER = { of: 'customer', saved: false } as const;

const first = { isLoading: false, data: [], isFirstGetData: false, hasFailed: false };
const actionsOf = <const Prefix extends string>(prefix: Prefix) =>
  ({
    setLoading: ['isLoading', `${prefix}/SET_LOADING`, true],
    setData: ['data', `${prefix}/SET_DATA`],
    setFirtGetData: ['isFirstGetData', `${prefix}/SET_FIST_GET_DATA`],
    setFailed: ['hasFailed', `${prefix}/SET_FAILED`],
  }) as const;
export type ListSlice<Item> = Slice<ListState<Item>, ReturnType<typeof actionsOf<string>>>;

export const taskUpcoming: ListSlice<Task> = slice('taskUpcoming', OF_CUSTOMER, first, actionsOf('TASK_UPCOMING'));
export const taskSchedule: ListSlice<TaskSchedule> = slice(
  'taskSchedule',
  OF_CUSTOMER,
  first,
  actionsOf('TASK_SCHEDULE'),
);

export interface HistoryState {
  listTaskHistory: readonly Task[];
  /** The page to ask for next. */
  pageHistory: number;
  isGetAllData: boolean;
  /** True before the first load too. */
  isLoading: boolean;
  hasFailed: boolean;
}

const firstHistory: HistoryState = {
  listTaskHistory: [],
  pageHistory: 1,
  isGetAllData: false,
  isLoading: true,
  hasFailed: false,
};

const RESET_DATA_TASK_HISTORY = 'RESET_DATA_TASK_HISTORY';

export const taskHistory = slice(
  'taskHistory',
  OF_CUSTOMER,
  firstHistory,
  {
    setTasks: ['listTaskHistory', 'SET_TASK_HISTORY'],
    setPage: ['pageHistory', 'SET_PAGE_TASK_HISTORY'],
    setComplete: ['isGetAllData', 'IS_GET_ALL_DATA'],
    // The blank at its end is part of the name.
    setLoading: ['isLoading', 'SET_LOADING_TASK_HISTORY ', true],
    setFailed: ['hasFailed', 'SET_FAILED_TASK_HISTORY'],
  },
  (state, { type }) => (type === RESET_DATA_TASK_HISTORY ? firstHistory : state),
);
export const resetHistory = () => ({ type: RESET_DATA_TASK_HISTORY });

export interface SubscribesState {
  /** The last word about one of the customer's tasks. */
  data: TaskSocketMessage | null;
}

export const taskSubscribes = slice(
  'taskSubscribes',
  OF_CUSTOMER,
  { data: null },
  { setData: ['data', 'SUBSCRIBES/TASK'] },
);
