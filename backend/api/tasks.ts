/*
 * Answers what a customer asks about her tasks and carries out the changes she makes to one of
 * them. Reads start from world.tasks narrowed to her own and split by isOpen into upcoming and
 * past. Changes first fetch the task through findTask, then check its status, and only then hand
 * it to moveTask with the fields to write. Giving up a wanted tasker and choosing another date
 * share release, which holds the checks for both.
 */
import { z } from 'zod';
import type { IsoCode } from '../../src/lib/records/common.ts';
import type { TaskStatus } from '../../src/lib/records/task.ts';
import { settlePrice } from '../changes.ts';
import { checklistOf } from '../checklist.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { family, operation } from '../operations.ts';
import type { Task } from '../records.ts';
import { moveTask } from '../tasks.ts';

/**
 * A status outside this set, such as DONE or CANCELED, puts the task into the history.
 */
const OPEN: ReadonlySet<TaskStatus> = new Set(['NEW', 'POSTED', 'WAITING_ASKER_CONFIRMATION', 'CONFIRMED']);

export const isOpen = ({ status }: Task) => OPEN.has(status);

/** A customer's tasks, the last one to be done first. */
const tasksOf = (world: World, { user }: Customer): Task[] =>
  world.tasks.filter(({ askerId }) => askerId === user._id).toSorted((a, b) => Date.parse(b.date) - Date.parse(a.date));

/** Of a plan and of a weekly schedule the next visit stands for all that follow. */
const stacked = (tasks: Task[]): Task[] =>
  [
    ...Map.groupBy(tasks, ({ _id, subscriptionId, scheduleId }) => subscriptionId ?? scheduleId ?? _id).values(),
  ].flatMap(([next, ...others]) => {
    // The first of a group becomes its face and the rest go into relatedTasks.tasks, so the input
    // has to be sorted soonest first. Visits of one schedule on 4, 7 and 11 March become one entry
    // for the 4th that carries the other two. A task with neither subscription nor schedule is
    // grouped under its own id and passes through unchanged.
    if (!next || others.length === 0) return next ?? [];
    return { ...next, relatedTasks: { ...next.relatedTasks, tasks: others } };
  });

/**
 * A task of another customer gets the same 404 as one that does not exist, so the answer does not
 * tell them apart.
 */
export const findTask = (world: World, { user }: Customer, taskId: string): Task =>
  world.tasks.find(({ _id, askerId }) => _id === taskId && askerId === user._id) ??
  refuse('TASK_NOT_FOUND', { status: 404 });

export const taskIdSchema = z.object({ taskId: z.string() });

/** To be booked once more: of the country that is asked. */
const lastBooked = (world: World, country: IsoCode, { user }: Customer, isWanted: (task: Task) => boolean) =>
  world.tasks.findLast((task) => task.askerId === user._id && task.isoCode === country && isWanted(task)) ?? null;

export const tasks = family('api-asker', {
  'get-upcoming-tasks': operation({
    // tasksOf puts the latest first; turning it round gives stacked the soonest visit at the head
    // of each group.
    answer: ({ world, customer }) => stacked(tasksOf(world, customer).filter(isOpen).toReversed()),
  }),
  'get-history-tasks': operation({
    body: z.object({ page: z.number().int().min(1).default(1), limit: z.number().int().min(1).max(100).default(10) }),
    answer({ world, customer, body: { page, limit } }) {
      const past = tasksOf(world, customer).filter((task) => !isOpen(task));
      // Pages count from 1: page 2 with limit 10 takes entries 10 to 19. A page past the end is an
      // empty array.
      return past.slice((page - 1) * limit, page * limit);
    },
  }),
  'get-task-detail': operation({
    body: taskIdSchema,
    answer: ({ world, customer, body }) => findTask(world, customer, body.taskId),
  }),
  'get-task-checklist': operation({
    body: taskIdSchema,
    answer: ({ world, customer, body }) => ({ todoList: checklistOf(world, findTask(world, customer, body.taskId)) }),
  }),
  'get-last-task': operation({
    body: z.object({ serviceId: z.string() }),
    // The match is the last one in the order of world.tasks, whatever its date, and null when
    // there is none.
    answer: ({ world, country, customer, body }) =>
      lastBooked(world, country, customer, ({ service }) => service._id === body.serviceId),
  }),
  'get-last-cleaning-task': operation({
    answer: ({ world, country, customer }) =>
      lastBooked(world, country, customer, ({ service }) => service.name === 'CLEANING'),
  }),
  'get-tasks-to-rate': operation({
    answer: ({ world, customer }) =>
      tasksOf(world, customer).filter(
        ({ _id, status, rated }) => status === 'DONE' && !rated && !customer.closedRatings.includes(_id),
      ),
  }),
});

export const taskActions = family('update-task', {
  'choose-tasker': operation({
    body: taskIdSchema.extend({ taskerId: z.string() }),
    answer({ world, customer, body }) {
      const task = findTask(world, customer, body.taskId);
      const tasker = task.acceptedTasker?.find(({ _id }) => _id === body.taskerId);
      // A wrong status and a tasker who is not among the candidates are refused with the same
      // code.
      if (task.status !== 'WAITING_ASKER_CONFIRMATION' || !tasker) refuse('TASKER_NOT_FOUND');
      // The list of candidates shrinks to the one chosen.
      moveTask(world, task, 'CONFIRMED', { acceptedTasker: [tasker] });
    },
  }),
  'done-task': operation({
    body: taskIdSchema,
    answer({ world, customer, body }) {
      const task = findTask(world, customer, body.taskId);
      if (task.status !== 'CONFIRMED') refuse('TASK_NOT_CONFIRMED');
      moveTask(world, task, 'DONE');
    },
  }),
  /** Anybody may come now, at the time first asked for. */
  'remove-force-tasker': operation({
    body: taskIdSchema,
    answer({ world, customer, body }) {
      release(world, findTask(world, customer, body.taskId));
    },
  }),
  'choose-date-option': operation({
    body: taskIdSchema.extend({ dateOptionId: z.string() }),
    answer({ world, customer, body }) {
      const task = findTask(world, customer, body.taskId);
      const { date, costDetail } =
        task.dateOptions?.find(({ _id }) => _id === body.dateOptionId) ?? refuse('DATE_OPTION_NOT_FOUND');
      const { currency } = task.costDetail ?? {};
      // The price is handed over as a function so that it is settled only after release has
      // checked status and date. The option's own currency, if it has one, wins over the task's;
      // an option without costDetail leaves the price as it is.
      release(world, task, date, () => costDetail && settlePrice(world, customer, task, { currency, ...costDetail }));
    },
  }),
  'update-task-note': operation({
    body: taskIdSchema.extend({ newTaskNote: z.string() }),
    answer({ world, customer, body }) {
      const task = findTask(world, customer, body.taskId);
      // The task is moved to the status it already has, so the note changes and the stage does
      // not.
      moveTask(world, task, task.status, { taskNote: body.newTaskNote });
    },
  }),
});

/**
 * With no date given the task keeps its own, which still has to lie in the future; a date equal to
 * the present moment is refused as well.
 */
function release(world: World, task: Task, date = task.date, settle?: () => Partial<Task> | undefined) {
  if (task.status !== 'POSTED' && task.status !== 'NEW') refuse('TASKER_HAS_ACCEPTED');
  if (Date.parse(date) <= Number(world.clock.now())) refuse('POST_TASK_TIME_INVALID');
  // Settling may refuse, for example when the wallet is short. It therefore runs before the
  // deletes, and a refused change leaves forceTasker and dateOptions in place.
  const settled = settle?.();
  delete task.forceTasker;
  delete task.dateOptions;
  moveTask(world, task, task.status, { date, ...settled });
}
