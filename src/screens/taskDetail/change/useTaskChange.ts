import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { objectionTo } from '@/components/booking/confirm/checkStart';
import { useDetail } from '@/components/tasks/cards';
import { confirmChange } from '@/components/tasks/confirmChange';
import { refuseLateChange } from '@/components/tasks/openChange';
import { useNewest } from '@/lib/backend/loaded';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { isCanUpdateWithLimitHours } from '@/lib/dates/dates';
import { daysOfSeason } from '@/lib/dates/tetSeason';
import { tell } from '@/lib/dialogs/dialogs';
import { goBack, goBackTo } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { getTaskStart, isPickedUp } from '@/lib/rules/taskStart';
import { contactOf } from '@/lib/rules/team';
import { currencyOf, zoneOf } from '@/lib/taskCountry';
import { getFinalCost } from '@/lib/tools/money';
import { type TimeRow, useTaskRow } from '@/state/booking/services';
import { leadTimeFor } from '@/state/booking/visit';
import { useAppDispatch } from '@/state/store';
import { askChangeOffer, askForTimes, changeTimes, handleErrorUpdateTask, hasAgreed } from '@/state/tasks/changeTimes';
import { useSettingsOf } from '@/state/tasks/countrySettings';
import { changeTaskNote } from '@/state/tasks/taskChanges';
import { isChanged, moveTime, type TaskTimes, timesOf } from '@/state/tasks/taskTimes';
import { useNote } from './useNote';

const THE_START: readonly Pick<TimeRow, 'field'>[] = [{ field: 'date' }];

export type ChangedTime = Pick<TimeRow, 'field'> & Partial<TimeRow>;

/** The times that the customer has picked, and why nobody can come then. */
function useTimes(task: Task) {
  const { step3, step4, change: row } = useTaskRow(task) ?? {};
  const settings = useSettingsOf(task);
  const service = settings?.services.find(({ _id }) => _id === task.service?._id);
  const season = service?.tetBookingDates?.bookTaskTime;
  const [picked, pick] = useState<Partial<TaskTimes>>({});
  const times = { ...timesOf(task), ...picked };
  const { duration } = times;
  const leadTime = leadTimeFor(step3, service, settings, duration);
  const allRows: readonly ChangedTime[] = row?.times ?? THE_START;
  const rows = isPickedUp(task) ? allRows.filter(({ field }) => field === 'date') : allRows;
  const hoursAfter = step3?.isChosenByEnd ? duration : 0;
  const timezone = zoneOf(task);
  const change = (next: Partial<TaskTimes>) =>
    pick(moveTime(task, times, next, row?.hoursBetween?.(service, task.taskPlace?.city)));
  const objections = rows.map(({ field }) => {
    const tellWhy = objectionTo({
      date: PostTaskHelpers.addHours(timezone, times[field], hoursAfter),
      timezone,
      leadTime,
      hours: duration - hoursAfter,
      limits: service?.postingLimits,
    });
    return (
      tellWhy && (() => tellWhy((date) => change({ [field]: PostTaskHelpers.addHours(timezone, date, -hoursAfter) })))
    );
  });
  return {
    times,
    change,
    rows,
    /** Minutes from now on in which nobody can come. */
    leadTime,
    /** What is fetched and brought back takes nobody's hours, and of some jobs only the start is certain. */
    hasLength: allRows.length === 1 && !step4?.isOpenEnded,
    /** A plan has one length for all of its visits. */
    lengths: task.subscriptionId ? undefined : row?.lengths,
    /** The customer chooses when it is done: so long after the start. */
    hoursAfter,
    days:
      (task.isTetBooking && season ? daysOfSeason(season, timezone) : undefined) ??
      service?.limitBookTaskDates?.find(({ city }) => city === task.taskPlace?.city)?.limitBookTaskDate ??
      step3?.days,
    objection: objections.find(Boolean),
  };
}

const TWO_DAYS = 2 * 86_400_000;

/** Nobody is found for Tet from one day to the next. */
const isTooSoonForTet = (task: Task, times: TaskTimes): boolean =>
  Boolean(task.isTetBooking) &&
  [task, times].some((day) => Date.parse(getTaskStart(day) ?? '') - Date.now() < TWO_DAYS);

/** What the customer changes about a booked job: what it costs, who has to agree, and the change itself. */
export function useTaskChange(task: Task) {
  const dispatch = useAppDispatch();
  const chosen = useTimes(task);
  const { times, objection } = chosen;
  const isNewTime = isChanged(task, times);
  const written = useNote(task.taskNote);
  const note = written.note.trim();
  const isNewNote = note !== (task.taskNote ?? '').trim();

  const offer = useNewest(isNewTime && !objection ? askChangeOffer : null, task, times);
  // Without a reason, the button to try again is enough.
  const refusal = offer.hasFailed && (offer.error?.kind ?? 'passing') !== 'passing' ? offer.error : null;
  const tellRefusal = useEffectEvent(() => refusal && dispatch(handleErrorUpdateTask(task, refusal)));
  useEffect(() => void tellRefusal(), [refusal]);
  const tasker = hasAgreed(task) ? contactOf(task.acceptedTasker) : undefined;
  /** While the customer reads, both may change. */
  const now = useRef({ comes: tasker?.taskerId, offer: offer.data });
  useEffect(() => {
    now.current = { comes: tasker?.taskerId, offer: offer.data };
  });
  const isNight = !isCanUpdateWithLimitHours(zoneOf(task));
  const needsAnother = Boolean(tasker && isNewTime && offer.data && (offer.data.isTaskerBusy || isNight));
  const keepsTasker = Boolean(tasker) && !needsAnother;
  const goods = useDetail(task).goods?.(task) ?? 0;
  const cost = isNewTime ? offer.data?.finalCost : getFinalCost(task);

  /** The customer has read what the new times cost, and wants them. */
  const isSure = async (): Promise<boolean> => {
    if (objection) await objection();
    const read = now.current.offer;
    if (objection || !read || (await refuseLateChange(task))) return false;
    if (isTooSoonForTet(task, times)) {
      await tell('TASK_UPDATE_TET_ERROR_CONTENT');
      return false;
    }
    const agrees = await confirmChange({ task, offer: read, [keepsTasker ? 'asked' : 'leaves']: tasker?.name });
    const { offer: newest = read } = now.current;
    return agrees && (newest.finalCost === read.finalCost || isSure());
  };
  const saveTimes = () => dispatch(keepsTasker ? askForTimes(task, times) : changeTimes(task, times));

  const save = async () => {
    if (isNewTime && !(await isSure())) return undefined;
    // Whoever has accepted while the customer was reading is asked, not sent away.
    const { comes } = now.current;
    if (isNewTime && comes && comes !== tasker?.taskerId) {
      return tell('NOTIFICATION_MESSAGE_TASKER_ACCEPT');
    }
    // First what can't be refused: should the rest be, it is not sent twice.
    if (isNewNote && !(await dispatch(changeTaskNote(task, note)))) return undefined;
    if (isNewTime && !(await saveTimes())) return undefined;
    goBack();
    // The tasker may want to know why.
    if (isNewTime && keepsTasker) return goBackTo('Chat', { task: { _id: task._id } });
    // What is still to be paid, is paid on the task's own page: in the way that stands there.
    return tell('UPDATE_SUCCESS');
  };

  return {
    ...chosen,
    isNewTime,
    isNew: isNewTime || isNewNote,
    offer,
    /** Paid beside the service: the costs are sums of both. */
    goods,
    before: getFinalCost(task) + goods,
    /** Undefined while it is asked for, null where it can't be had. */
    cost: cost === undefined ? (objection || offer.hasFailed ? null : undefined) : cost + goods,
    currency: currencyOf(task),
    tasker,
    needsAnother,
    written,
    save,
  };
}
