import type { Task } from '../records/task.ts';
import { isTaskConfirmed } from './serviceRules';

type Times = Pick<Task, 'date' | 'collectionDate'>;

/** When the tasker comes first. For laundry that is the pickup: its `date` is the return. */
export const getTaskStart = ({ date, collectionDate }: Times): string | undefined => collectionDate ?? date;

/** Whether the tasker has already fetched the laundry. Only its return can still change. */
export const isPickedUp = ({ collectionDate, status }: Times & Pick<Task, 'status'>, now = Date.now()): boolean =>
  isTaskConfirmed(status) && Date.parse(collectionDate ?? '') <= now;

/** The next time at which the tasker comes: the pickup of laundry, and after that its return. */
export const getNextVisit = (task: Times & Pick<Task, 'status'>, now = Date.now()): string | undefined =>
  isPickedUp(task, now) ? task.date : getTaskStart(task);

/** The starts between which a favorite tasker can still choose. Afterwards, the task's own date counts. */
export const getOpenStarts = ({ status, dateOptions = [] }: Pick<Task, 'status' | 'dateOptions'>) =>
  status === 'POSTED' ? dateOptions : [];
