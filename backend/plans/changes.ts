/*
 * Changes or gives up a plan that is already stored. A change is first built as a separate plan,
 * then checked and priced, and the stored one is touched after that, so a refusal leaves it as it
 * was. Giving up takes the plan and its timer out of the world, cancels the visits still ahead and
 * reports their money in one message.
 */
import type { PlanChangeRequest } from '../../src/lib/records/plans.ts';
import type { Customer } from '../customers.ts';
import { endingOfPlan } from '../endings.ts';
import { refuse } from '../failures.ts';
import { localTime } from '../localTime.ts';
import { pushText } from '../messages.ts';
import type { World } from '../model.ts';
import { closePayment } from '../providers.ts';
import { moveTask } from '../tasks.ts';
import { heldFor, returnsTo } from '../wallets.ts';
import { checkPlan, endInTime, type Plan, priceOfPlan } from './plans.ts';

/**
 * Days are read in the plan's own timezone, since a late evening there can be another date in UTC.
 * Four visits on one weekday leave one number.
 */
const weekdaysOf = (schedule: readonly string[], timezone: string): number[] =>
  [...new Set(schedule.map((date) => localTime(date, timezone).weekday))].sort();

/** Before it is paid, or once more after its time is over. What was asked of a provider no longer holds. */
export function changePlan(world: World, customer: Customer, plan: Plan, changes: PlanChangeRequest) {
  const { newSchedule: schedule = plan.schedule, newDuration: duration = plan.duration } = changes;
  const { newMonth: month = plan.month, newStartDate, newEndDate, newDetailChildCare } = changes;
  const next: Plan = {
    ...plan,
    status: 'NEW',
    schedule,
    duration,
    month,
    weekday: weekdaysOf(schedule, plan.timezone),
    startDate: newStartDate ?? plan.startDate,
    endDate: newEndDate ?? plan.endDate,
    isPremium: changes.isPremium ?? plan.isPremium,
    isEco: changes.isEco ?? plan.isEco,
    detailChildCare: newDetailChildCare ?? plan.detailChildCare,
    detailOfficeCleaning: changes.detailOfficeCleaning ?? plan.detailOfficeCleaning,
    // Nothing in it: no longer wanted.
    addons: changes.addons === undefined ? plan.addons : (changes.addons ?? []),
    pet: changes.pet === undefined ? plan.pet : (changes.pet ?? []),
  };
  // Both this check and the pricing can refuse, so they come before the payment is closed.
  checkPlan(world, next);
  const price = priceOfPlan(world, customer, next);
  const { cost, finalCost } = price;
  closePayment(world, plan._id, customer);
  // Copied into the same object, because the timer and world.plans hold on to it. Status NEW makes
  // an expired plan payable again, and its timer has already run, so it needs another.
  Object.assign(plan, next, { price, costDetail: { cost, finalCost } });
  endInTime(world, plan);
}

/** What is paid and not yet done is given back. */
export function cancelPlan(world: World, customer: Customer, plan: Plan) {
  if (plan.status === 'DONE') refuse('TASK_WAS_DONE');
  const now = Number(world.clock.now());
  closePayment(world, plan._id, customer);
  world.clock.forget(`plan ${plan._id}`);
  world.plans = world.plans.filter((one) => one !== plan);
  const ahead = world.tasks.filter(
    ({ subscriptionId, date, status }) =>
      subscriptionId === plan._id && Date.parse(date) > now && (status === 'POSTED' || status === 'CONFIRMED'),
  );
  // Added up before the loop below changes the status of these tasks.
  const back = ahead.reduce((sum, task) => sum + heldFor(world, task), 0);
  for (const task of ahead) moveTask(world, task, 'CANCELED');
  // An unpaid plan has no tasks yet, so it goes without a message. Otherwise the first visit
  // speaks for the rest, as bookVisits gave them one payment method.
  if (!ahead[0] || !back) return;
  const text = endingOfPlan(back, returnsTo(ahead[0]), world.settings[plan.country].currency);
  pushText(world, customer.user._id, text, { type: '35', navigateTo: 'Subscription' });
}
