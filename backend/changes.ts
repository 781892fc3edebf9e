import { isFromWallet } from '../src/lib/constants/payments.ts';
import { MIN_HOUR_TO_UPDATE_TASK, MIN_HOUR_TO_UPDATE_TASK_OF_SERVICES } from '../src/lib/constants/services.ts';
import type { PaymentChoice, PriceTask } from '../src/lib/records/booking.ts';
import type { PaymentMethod } from '../src/lib/records/common.ts';
import type { TaskChangeSet, TaskerFreeTime } from '../src/lib/records/task.ts';
import { costDetailOf } from './bookings.ts';
import type { Customer } from './customers.ts';
import { costsLess } from './endings.ts';
import { refuse } from './failures.ts';
import { isWithinLimits, laterThan, localTime, momentOf, writeTime } from './localTime.ts';
import { pushText } from './messages.ts';
import type { World } from './model.ts';
import { takeAlong, unpaidAround } from './moving.ts';
import { type Price, priceOf } from './pricing/price.ts';
import { closePayment } from './providers.ts';
import type { CostDetail, Task } from './records.ts';
import { moveTask } from './tasks.ts';
import { dueOf, paidOf, returnsTo, takeAll, takeFromWallet } from './wallets.ts';

const HOUR = 3_600_000;

const CAN_CHANGE: readonly string[] = ['NEW', 'POSTED', 'WAITING_ASKER_CONFIRMATION', 'CONFIRMED'];

/** A tasker on the way cannot be put off any more. */
function isTooLate({ status, service, date }: Task, now: number): boolean {
  const ofServices: Partial<Record<string, number>> = MIN_HOUR_TO_UPDATE_TASK_OF_SERVICES;
  const hours = ofServices[service.name] ?? MIN_HOUR_TO_UPDATE_TASK;
  return status === 'CONFIRMED' && Date.parse(date) - now < hours * HOUR;
}

/** What a request to change the time means for the record; of a meal only the arrival is planned. */
export function changesOf(task: Task, { newDate, newDuration, newCollectionDate }: TaskChangeSet): Partial<Task> {
  const { cookingDetail, duration = 0 } = task;
  return {
    ...(newDate && { date: cookingDetail ? laterThan(newDate, -duration * HOUR) : newDate }),
    ...(newDate && cookingDetail && { cookingDetail: { ...cookingDetail, eatingTime: newDate } }),
    ...(newDuration && { duration: newDuration }),
    ...(newCollectionDate && { collectionDate: newCollectionDate }),
  };
}

export function priceWith(world: World, customer: Customer, task: Task, changes: Partial<Task>): Price {
  const country = task.isoCode ?? customer.user.isoCode;
  const service = world.catalogue[country].find(({ _id }) => _id === task.service._id) ?? refuse('SERVICE_NOT_FOUND');
  const priceAs = ({ promotion, dateOptions: _, ...job }: Task) => {
    const question = { ...job, ...(promotion?.code && { promotion: { code: promotion.code } }) } as PriceTask;
    return priceOf(world, { country, service, task: question, customer });
  };
  const price = priceAs({ ...task, ...changes });
  if (!task.subscriptionId) return price;
  // A plan's visit costs less than one alone: what the change adds is paid on top of that.
  const before = priceAs(task);
  const finalCost = dueOf(task) + price.finalCost - before.finalCost;
  return { ...price, cost: (task.cost ?? 0) + price.cost - before.cost, finalCost, baseCost: finalCost };
}

export function checkChange(world: World, task: Task, changes: Partial<Task>) {
  const now = Number(world.clock.now());
  const isMoved = changes.date !== undefined || changes.duration !== undefined;
  if (!CAN_CHANGE.includes(task.status)) refuse('POST_TASK_TIME_INVALID');
  if (task.requestVatInfo && isMoved) refuse('CAN_NOT_UPDATE_TASK_HAS_VAT_INVOICE');
  if (isTooLate(task, now)) refuse('TIME_BEFORE_2H');
  if (changes.date === undefined) return;
  if (Date.parse(changes.date) <= now) refuse('POST_TASK_TIME_INVALID');
  const country = task.isoCode ?? 'VN';
  const limits = world.catalogue[country].find(({ _id }) => _id === task.service._id)?.postingLimits;
  const isOpen = !limits || isWithinLimits(changes.date, task.timezone ?? 'UTC', limits);
  if (!isOpen) refuse(task.cookingDetail ? 'COOKING_TASK_TIME_INVALID' : 'OUT_OF_WORK_TIME');
}

/** What a provider was paid too much goes to the wallet. */
const restPaidWith = ({ isPrepayTask, payment }: Task): PaymentMethod =>
  isPrepayTask || !payment ? 'CREDIT' : payment.method;

/** What comes on top of what a provider was paid, the tasker gets in cash. */
export const extraPaidWith = ({ payment }: Task): PaymentMethod =>
  payment && isFromWallet(payment.method) ? payment.method : 'CASH';

/** What the customer would pay on top; below 0 it is what comes back. */
export function extraMoney(world: World, customer: Customer, task: Task, changes: Partial<Task>): number {
  checkChange(world, task, changes);
  return priceWith(world, customer, task, changes).finalCost - dueOf(task);
}

/** The new price is settled where the old one was: what was paid stays on the record, beside what comes on top of it. */
export function settlePrice(world: World, customer: Customer, task: Task, price: CostDetail): Partial<Task> {
  const paid = paidOf(task);
  const before = paid || dueOf(task);
  const difference = price.finalCost - before;
  if (paid > 0) {
    const country = task.isoCode ?? 'VN';
    const source = { name: 'TASK', value: task._id };
    const method = difference > 0 ? extraPaidWith(task) : restPaidWith(task);
    takeFromWallet(world, country, customer, method, difference, source);
    if (difference < 0) {
      const text = costsLess(-difference, returnsTo(task), world.settings[country].currency);
      pushText(world, customer.user._id, text, { type: '1', taskId: task._id });
    }
  }
  // Before it is paid there is one price, and no page of a provider asks for another.
  if (task.status === 'NEW') closePayment(world, task._id, customer);
  const isRaised = difference > 0 && task.status !== 'NEW';
  return {
    cost: price.cost,
    costDetail: isRaised ? { ...price, finalCost: before, newFinalCost: price.finalCost } : price,
    newCostDetail: price,
  };
}

/** Who has agreed to the old time is asked again, unless the change was agreed on. */
export function changeTask(
  world: World,
  customer: Customer,
  task: Task,
  changes: Partial<Task>,
  { isAgreed = false } = {},
) {
  if (!isAgreed) checkChange(world, task, changes);
  const price = priceWith(world, customer, task, changes);
  const settled = settlePrice(world, customer, task, costDetailOf(price));
  const isNewTime = changes.date !== undefined || changes.duration !== undefined;
  // Whoever has not paid yet still has to; nobody was asked before that.
  const isAskedAnew = isNewTime && !isAgreed && task.status !== 'NEW';
  if (changes.date) delete task.dateOptions;
  const around = changes.date ? takeAlong(task, changes.date) : undefined;
  moveTask(world, task, isAskedAnew ? 'POSTED' : task.status, {
    ...changes,
    ...around?.move,
    ...settled,
    duration: price.duration,
  });
  for (const { task: cleaning, date } of around?.cleanings ?? []) {
    if (CAN_CHANGE.includes(cleaning.status))
      moveTask(world, cleaning, cleaning.status === 'NEW' ? 'NEW' : 'POSTED', { date });
  }
}

interface Span {
  date: string;
  duration?: number;
}

const spanOf = ({ date, duration = 1 }: Span) => {
  const start = Date.parse(date);
  return { start, end: start + duration * HOUR };
};

function isBusy(world: World, taskerIds: readonly string[], span: Span, except?: Task): boolean {
  const wanted = spanOf(span);
  return world.tasks.some((task) => {
    const { start, end } = spanOf(task);
    const isTheirs = task.status === 'CONFIRMED' && task.acceptedTasker?.some(({ _id }) => taskerIds.includes(_id));
    return task !== except && isTheirs && start < wanted.end && wanted.start < end;
  });
}

export function checkTaskerIsFree(world: World, task: Task, changes: Partial<Task>) {
  const ids = (task.acceptedTasker ?? []).map(({ _id }) => _id);
  if (isBusy(world, ids, { ...task, ...changes }, task)) refuse('TASKER_CONFLICT_TIME');
}

/** The same hour on the first day from then on that a tasker has time on. */
export const findFreeStart = (world: World, taskerId: string, task: Task): string | undefined =>
  Array.from({ length: 7 }, (_, day) => (day === 0 ? task.date : laterThan(task.date, 24 * day * HOUR))).find(
    (date) => !isBusy(world, [taskerId], { ...task, date }, task),
  );

const PARTS_OF_DAY = { morning: [8, 9, 10, 11], afternoon: [12, 13, 14, 15, 16], evening: [17, 18, 19] };

/** When a tasker could start on that day. */
export function freeTime(world: World, taskerId: string, span: Span, timezone: string): TaskerFreeTime {
  const day = localTime(span.date, timezone).date;
  const isFree = (date: string) =>
    Date.parse(date) > Number(world.clock.now()) + HOUR && !isBusy(world, [taskerId], { ...span, date });
  return Object.fromEntries(
    Object.entries(PARTS_OF_DAY).map(([part, hours]) => [
      part,
      hours.map((hour) => writeTime(momentOf(day, hour, 0, timezone))).filter(isFree),
    ]),
  );
}

/** Another way to pay costs what it does in a new booking: the offer of the old one is free again, the new one's is used. */
export function payAnotherWay(world: World, customer: Customer, task: Task, payment: PaymentChoice) {
  const country = task.isoCode ?? customer.user.isoCode;
  const { code, promotionPaymentMethodCode: offer } = task.promotion ?? {};
  const price = payment.method === task.payment?.method ? undefined : priceWith(world, customer, task, { payment });
  const all = [
    { task, amount: price?.finalCost ?? dueOf(task) },
    ...unpaidAround(task).map((cleaning) => ({ task: cleaning, amount: dueOf(cleaning) })),
  ];
  takeAll(world, country, customer, payment.method, all);
  if (!price) return;
  const next = code ? undefined : price.discountCode;
  customer.usedPromotions = customer.usedPromotions.filter((used) => used !== offer);
  if (next) customer.usedPromotions.push(next);
  task.promotion = code ? { code } : next ? { promotionPaymentMethodCode: next } : undefined;
  task.cost = price.cost;
  task.costDetail = costDetailOf(price);
}
