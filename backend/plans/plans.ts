/** Subscriptions: so many visits in some months, paid ahead. */

import { MESSAGES } from '../../src/lib/constants/messages.ts';
import type { BookingRequest, PaymentChoice } from '../../src/lib/records/booking.ts';
import type { IsoCode } from '../../src/lib/records/common.ts';
import type { PrepaymentResult } from '../../src/lib/records/money.ts';
import type { PlanBookingRequest, PlanSuggestion } from '../../src/lib/records/plans.ts';
import type { Service } from '../../src/lib/records/services.ts';
import { checkPayment, checkPlace, checkTime, keepInvoice, taskOf } from '../bookings.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { type PlanPrice, planPriceOf } from '../pricing/plans.ts';
import { closePayment, pay } from '../providers.ts';
import type { SubscriptionPackage } from '../records.ts';
import { endedPlan, tellOwner } from '../repeats.ts';
import { moveTask } from '../tasks.ts';
import { moveMoney } from '../wallets.ts';
import { t } from '../world/texts.ts';

/**
 * One plan is one object: world.plans, the timer of endInTime and an open payment all hold the
 * same one. Change it in place, as a copy would be missed by the others.
 */
export interface Plan extends SubscriptionPackage {
  customerId: string;
  country: IsoCode;
  payment: PaymentChoice;
  /** What the customer has read: however prices rise, it is not dearer when it is paid. */
  price?: PlanPrice;
  /** Who has proposed the plan, and comes. */
  taskerId?: string;
}

export interface PlansState {
  plans: Plan[];
  /** What taskers propose, until it is booked or declined. */
  suggestions: (PlanSuggestion & { customerId: string })[];
}

/**
 * Makes new arrays on each call, so two worlds do not share their plans.
 */
export const firstPlans = (): PlansState => ({ plans: [], suggestions: [] });

/**
 * The plan keeps just the id, name and text of its service. Rules and prices are looked up in the
 * catalogue of its country each time.
 */
export const serviceOf = (world: World, { country, service }: Plan): Service =>
  world.catalogue[country].find(({ _id }) => _id === service._id) ?? refuse('SERVICE_NOT_FOUND');

/**
 * Prices the plan as it stands now. The payment is the one passed in, not the plan's own: it is
 * written after the spread, so leaving it out prices the plan with none.
 */
export const priceOfPlan = (world: World, customer: Customer, plan: Plan, payment?: PaymentChoice): PlanPrice => {
  const { schedule, timezone, month, country, homeType, ...task } = plan;
  return planPriceOf(world, {
    country,
    service: serviceOf(world, plan),
    customer,
    plan: { schedule, timezone, month, task: { ...task, homeType, autoChooseTasker: true, payment } },
  });
};

/** What a plan has to be, when it is booked and after each change. */
export function checkPlan(world: World, plan: Plan) {
  const { country: isoCode, schedule, taskPlace } = plan;
  const service = serviceOf(world, plan);
  checkPlace(world, isoCode, taskPlace.city);
  // Also turns away an empty schedule, for which endInTime would find no last visit.
  if (schedule.length < (service.minTaskOfSubscription ?? 4)) refuse('NUMBER_TASK_NOT_ENOUGH');
  // One bad date refuses the whole plan, so nothing is booked in part.
  for (const date of schedule) checkTime(world, service, { date, isoCode, taskPlace });
}

/**
 * Builds the request a customer would send for a single visit, so that taskOf can treat it like
 * any booking. The fields are named one by one to keep the plan's own, such as schedule, status
 * and price, out of the task. A new field that visits need has to be added here too.
 */
function visitOf(plan: Plan, { user }: Customer, date: string): BookingRequest {
  const { timezone, duration, taskPlace, address, shortAddress, homeType, description, contactName } = plan;
  const { taskNote, isPremium, addons, pet, requirements, detailChildCare, detailOfficeCleaning } = plan;
  return {
    timezone,
    duration,
    taskPlace,
    address,
    shortAddress,
    homeType,
    description,
    contactName,
    taskNote,
    isPremium,
    addons,
    pet,
    requirements,
    detailChildCare,
    detailOfficeCleaning,
    ...plan.location,
    houseNumber: description,
    phone: plan.phone ?? user.phone,
    countryCode: plan.countryCode ?? user.countryCode,
    askerId: user._id,
    isoCode: plan.country,
    serviceId: plan.service._id,
    payment: plan.payment,
    autoChooseTasker: true,
    date,
  };
}

/** Visits are tasks like any other, paid already. What came too late to be done is given back. */
export function bookVisits(world: World, customer: Customer, plan: Plan, { visits, currency }: PlanPrice) {
  const { _id: subscriptionId, country, isEco, duration } = plan;
  const service = serviceOf(world, plan);
  // Undefined unless the plan came from a suggestion; then nobody is forced on the visits.
  const forceTasker = world.taskers[country].find(({ _id }) => _id === plan.taskerId);
  for (const [index, date] of plan.schedule.entries()) {
    // Prices belong to dates by position, so visits must be in the order of the schedule. A date
    // without a price counts as zero.
    const { cost = 0, finalCost } = visits[index] ?? { finalCost: 0 };
    // payPlan refuses dates that are past, but a provider can report the money later. If the first
    // of four visits has begun by then, its share goes to the main account and three tasks are
    // made.
    if (Date.parse(date) <= Number(world.clock.now())) {
      moveMoney(world, customer, 'FMainAccount', finalCost, { name: 'CANCEL_SUBSCRIPTION', value: subscriptionId });
      continue;
    }
    const price = { cost, finalCost, baseCost: finalCost, duration, currency };
    const task = taskOf(world, service, visitOf(plan, customer, date), price);
    const payment = { method: plan.payment.method, status: 'paid' as const };
    // Object.assign hands back the same task, so the one stored here is the one posted on the next
    // line.
    world.tasks.push(Object.assign(task, { subscriptionId, isEco, forceTasker, payment, isPrepayTask: true }));
    moveTask(world, task, 'POSTED');
  }
}

/** Over with its last visit, paid or not. */
export function endInTime(world: World, plan: Plan) {
  // The latest start plus the hours of a visit, whatever the order of the schedule: 09:00 with
  // three hours ends at 12:00.
  const last = Math.max(...plan.schedule.map((date) => Date.parse(date))) + plan.duration * 3_600_000;
  // The status is read when the time comes, not now, so a plan paid in the meantime ends as DONE
  // under the timer set at booking. cancelPlan forgets the timer by this same key.
  world.clock.at(last, `plan ${plan._id}`, () => {
    const isPaid = plan.status === 'ACTIVE';
    plan.status = isPaid ? 'DONE' : 'EXPIRED';
    tellOwner(world, plan.customerId, endedPlan(plan.service.text, isPaid), { type: '35', navigateTo: 'Subscription' });
  });
}

const BEGUN = t(
  'The first visit is over. Change the plan, then pay for it.',
  'Buổi đầu tiên đã qua. Bạn đổi lịch rồi thanh toán nhé.',
  'ครั้งแรกผ่านไปแล้ว เปลี่ยนตารางก่อนแล้วค่อยชำระเงิน',
  'Kunjungan pertama sudah lewat. Ubah jadwalnya, lalu bayar.',
  'Lawatan pertama sudah berlalu. Tukar jadual, kemudian bayar.',
  '첫 방문일이 지났어요. 일정을 바꾼 뒤 결제해 주세요.',
);

/** A wallet and a card pay at once, everybody else on the provider's page. */
export function payPlan(world: World, customer: Customer, plan: Plan, payment: PaymentChoice): PrepaymentResult {
  const { country, _id, phone = customer.user.phone, taskPlace } = plan;
  // One visit already begun is enough to refuse. changePlan can give the plan new dates, after
  // which it can be paid.
  if (plan.schedule.some((date) => Date.parse(date) <= Number(world.clock.now()))) {
    refuse('SUBSCRIPTION_HAS_BEGUN', { errorText: BEGUN });
  }
  checkPayment(world, customer, { payment, isoCode: country }, 'subscription');
  const now = priceOfPlan(world, customer, plan, payment);
  if (now.reason) refuse('PROMOTION_CODE_INVALID');
  // The customer gets the lower of the two: read at 912000 and now 950000, she pays 912000; now
  // 900000, she pays 900000. The discount code comes from the price that was chosen.
  const price = plan.price && plan.price.finalCost < now.finalCost ? plan.price : now;

  const { cost, finalCost, currency, discountCode } = price;
  // Kept to undo the assignment below if the payment fails.
  const before = { payment: plan.payment, costDetail: plan.costDetail, price: plan.price };
  // Runs when the money is there, at once or much later. The check for NEW makes a second report,
  // or one after the plan has expired, do nothing; without it the visits would be booked twice.
  const settle = (isPaid: boolean) => {
    if (!isPaid || plan.status !== 'NEW') return;
    plan.status = 'ACTIVE';
    // A code is spent on payment, not on booking, so two unpaid plans can carry the same one until
    // one of them is paid.
    if (discountCode) customer.usedPromotions.push(discountCode);
    bookVisits(world, customer, plan, price);
  };
  // Has to come before the payment: settle may run inside pay, and bookVisits reads the method
  // from the plan.
  Object.assign(plan, { payment, price, costDetail: { cost, finalCost } });
  if (payment.method === 'CARD') {
    // An earlier try with another provider may still be open, and its money is no longer expected.
    closePayment(world, _id, customer);
    settle(true);
    return { payment, amount: finalCost, currency: currency.sign };
  }
  try {
    const answer = pay(world, country, customer, payment, {
      amount: finalCost,
      notification: MESSAGES.SUBSCRIPTION.type,
      data: { subscriptionId: _id },
      source: { name: 'PAY_SUBSCRIPTION', value: _id },
      subject: _id,
      settle,
    });
    // Whoever pays by transfer gets what has to be quoted with it: the plan's id, the phone and
    // the amount.
    const isTransfer = payment.method === 'DIRECT_TRANSFER';
    return isTransfer
      ? { ...answer, orderId: _id, phone, cost: finalCost, taskPlace: { city: taskPlace.city } }
      : answer;
  } catch (error) {
    // Puts the earlier payment, cost and price back, so a failed try does not change what the
    // customer has agreed to.
    Object.assign(plan, before);
    throw error;
  }
}

export function bookPlan(world: World, customer: Customer, service: Service, request: PlanBookingRequest) {
  // The names made of underscores take out fields that must not end up on the plan through the
  // spread.
  const { isoCode: country, serviceId: _, deviceInfo: __, houseNumber: ___, requestId, ...fields } = request;
  const { forceAcceptTaskerId, isUpdateVatInfoToUser: ____, schedule = [], ...rest } = fields;
  const { user } = customer;
  // The customer has to match as well, so nobody can book a suggestion made to someone else.
  const suggestion = world.suggestions.find(({ _id, customerId }) => _id === requestId && customerId === user._id);
  const isGone = requestId && suggestion?.taskerId !== forceAcceptTaskerId;
  if (isGone) refuse('SUBSCRIPTION_REQUEST_NOT_FOUND', { status: 404 });
  const plan: Plan = {
    ...rest,
    schedule,
    _id: world.id('plan'),
    createdAt: world.clock.text(),
    status: 'NEW',
    service: { _id: service._id, name: service.name, text: service.text },
    serviceName: service.name,
    costDetail: { cost: 0, finalCost: 0 },
    customerId: user._id,
    country,
    ...(suggestion && { taskerId: suggestion.taskerId, forceAcceptTasker: suggestion.taskerInfo }),
  };
  if (user.status === 'DISABLED') refuse('USER_STATUS_DISABLED');
  // Everything that can refuse comes before the plan is stored, and the duplicate check before any
  // money moves.
  checkPlan(world, plan);
  if (world.plans.some((other) => isSame(other, plan))) refuse('BOOKING_IS_DUPLICATE');

  // Paid first, stored second: if payPlan throws, no plan, timer or used suggestion is left
  // behind. With a wallet or a card the visits already exist when the plan joins the list.
  const answer = payPlan(world, customer, plan, plan.payment);
  world.plans.unshift(plan);
  endInTime(world, plan);
  // Without a suggestion this removes nothing.
  world.suggestions = world.suggestions.filter((one) => one !== suggestion);
  keepInvoice(customer, request);
  return answer;
}

/** The same work, at the same place and time. */
const isSame = (one: Plan, other: Plan) =>
  one.customerId === other.customerId &&
  one.service._id === other.service._id &&
  one.address === other.address &&
  one.description === other.description &&
  (one.status === 'NEW' || one.status === 'ACTIVE') &&
  one.schedule.some((date) => other.schedule.some((moment) => Date.parse(date) === Date.parse(moment)));
