/*
 * Books, changes, pays, cancels and shows subscriptions, here called plans, and handles the
 * suggestions for them. A plan holds the dates as planned, while its visits are tasks that point
 * back to it by subscriptionId, so what the customer sees is put together from both. Lookups check
 * the owner, and handlers test the plan's status before changes and payments. Paying can swap the
 * promotion on the plan for a while and has to put things right if it fails.
 */
import { z } from 'zod';
import type { ServiceName } from '../../src/lib/records/common.ts';
import {
  planBookingRequestSchema,
  planChangeRequestSchema,
  repayPlanRequestSchema,
  type WorkingSchedule,
} from '../../src/lib/records/plans.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { family, type Operation, operation } from '../operations.ts';
import { cancelPlan, changePlan } from '../plans/changes.ts';
import { bookPlan, type Plan, payPlan } from '../plans/plans.ts';
import type { SubscriptionPackage, Task } from '../records.ts';

const planIdSchema = z.object({ subscriptionId: z.string() });
const suggestionIdSchema = z.object({ subscriptionRequestId: z.string() });

/**
 * Owner, country, payment, tasker and price stay behind; all other fields of the plan go to the
 * customer.
 */
function shown(plan: Plan): SubscriptionPackage {
  const { customerId: _, country: __, payment: ___, taskerId: ____, price: _____, ...fields } = plan;
  return fields;
}

/**
 * Parsing compares moments and not texts, so dates written with different offsets still sort
 * correctly, the earliest first.
 */
const byDate = (one: Task, other: Task) => Date.parse(one.date) - Date.parse(other.date);

/** Of one that goes on, the visits as they have been moved; those given back are gone. */
function standing({ tasks }: World, plan: Plan): Plan {
  // filter makes a new array, so the sort further down leaves the order of the world's tasks
  // alone.
  const visits = tasks.filter(({ subscriptionId, status }) => subscriptionId === plan._id && status !== 'CANCELED');
  // A plan that isn't ACTIVE, or that has no visits left after the filter, keeps its planned
  // dates.
  if (plan.status !== 'ACTIVE' || visits.length === 0) return plan;
  // The result is a copy, and the stored plan keeps its first schedule. Planned for the 3rd, 10th
  // and 17th, with the second visit moved to the 12th and the third cancelled, it shows the 3rd
  // and the 12th.
  return { ...plan, schedule: visits.sort(byDate).map(({ date }) => date) };
}

/**
 * A plan of another customer gets the same 404 as an unknown id.
 */
const findPlan = (world: World, { user }: Customer, id: string): Plan =>
  world.plans.find(({ _id, customerId }) => _id === id && customerId === user._id) ??
  refuse('SUBSCRIPTION_NOT_FOUND', { status: 404 });

/** Some countries book some plans on other paths, or not at all. */
const bookingOf = (name: ServiceName, more: Pick<Operation, 'path' | 'only'> = {}) =>
  operation({
    ...more,
    body: planBookingRequestSchema,
    answer({ world, country, customer, body }) {
      const service = world.catalogue[country].find(({ _id }) => _id === body.serviceId);
      // The body names a country of its own, which has to agree with the one the request came in
      // for.
      if (body.isoCode !== country) refuse('COUNTRY_CODE_INVALID');
      // The name must match exactly, so a path can't book a plan of another kind, and an unknown
      // id fails here as well.
      if (service?.name !== name) refuse('SERVICE_NOT_FOUND');
      return { data: bookPlan(world, customer, service, body) };
    },
  });

export const planBookings = family('booking', {
  subscription: bookingOf('CLEANING_SUBSCRIPTION'),
  'subscription-elderly-care': bookingOf('ELDERLY_CARE_SUBSCRIPTION'),
  'subscription-patient-care': bookingOf('PATIENT_CARE_SUBSCRIPTION', {
    path: {
      ID: '/v5/api-asker-indo/subscription-patient-care',
      MY: '/v5/api-asker-my/subscription-patient-care',
    },
  }),
  'subscription-child-care': bookingOf('CHILD_CARE_SUBSCRIPTION'),
  'subscription-office-cleaning': bookingOf('OFFICE_CLEANING_SUBSCRIPTION', { only: ['VN', 'TH', 'ID'] }),
});

/** Only a plan in that state can be changed this way. */
const change = (status: Plan['status']) =>
  operation({
    body: planChangeRequestSchema,
    answer({ world, customer, body }) {
      const plan = findPlan(world, customer, body.subscriptionId);
      // The status is fixed when the operation is built, so an expired plan sent to
      // new-subscription is refused, and a new one sent to update-expired-subscription too.
      if (plan.status !== status) refuse('SUBSCRIPTION_CAN_NOT_BE_CHANGED');
      changePlan(world, customer, plan, body);
    },
  });

export const planChanges = family('update-task', {
  'new-subscription': change('NEW'),
  'update-expired-subscription': change('EXPIRED'),
});

export const planPayments = family('payment', {
  'repay-subscription': operation({
    body: repayPlanRequestSchema,
    answer({ world, customer, body: { subscriptionId, payment, promotionCode: code } }) {
      const plan = findPlan(world, customer, subscriptionId);
      // Kept aside so that a failed try can put it back.
      const own = plan.promotion;
      if (plan.status === 'ACTIVE' || plan.status === 'DONE') refuse('TASK_HAS_BEEN_PAYMENT');
      // While a payment for this plan is still in review, a further try is held off; otherwise the
      // plan could be paid twice.
      if (world.payments.get(plan._id)?.outcome === 'review') refuse('PAYMENT_PROCESSING');
      // Sending the plan's own code again is fine. Only a different one is refused, so a code can
      // be added but not exchanged.
      if (code && own && own.code !== code) refuse('SUBSCRIPTION_ALREADY_HAS_PROMOTION');
      // Without one, its own goes on counting.
      if (code) plan.promotion = { code };
      try {
        // payPlan gets no code of its own and finds it on the plan, which is why the promotion is
        // set before this call.
        return payPlan(world, customer, plan, payment);
      } catch (error) {
        // Only the message tells this failure from others. If the plan had a promotion, both it
        // and the price are cleared. If the code was new to the plan, own is undefined, so the
        // plan goes back to having none and keeps its price.
        const isOver = error instanceof Error && error.message === 'PROMOTION_CODE_INVALID';
        // Used up elsewhere meanwhile: the next try does without.
        if (isOver && own) Object.assign(plan, { promotion: undefined, price: undefined });
        else plan.promotion = own;
        // Thrown again so that the customer hears of the failure, even though the plan has been
        // put right.
        throw error;
      }
    },
  }),
});

export const subscriptions = family('api-asker', {
  'get-subscriptions': operation({
    // standing comes before shown, because it needs the full plan and its dates must already be
    // replaced when the inner fields are dropped.
    answer: ({ world, country, customer: { user } }) =>
      world.plans
        .filter((plan) => plan.customerId === user._id && plan.country === country)
        .map((plan) => shown(standing(world, plan))),
  }),
  'cancel-subscription': operation({
    body: planIdSchema,
    answer: ({ world, customer, body }) => cancelPlan(world, customer, findPlan(world, customer, body.subscriptionId)),
  }),
  /** Every visit, as it is planned or as it went. */
  'get-detail-subscription-schedule': operation({
    body: planIdSchema,
    answer({ world, customer, body }): WorkingSchedule {
      const plan = findPlan(world, customer, body.subscriptionId);
      // Cancelled visits stay in here, unlike in the list of subscriptions, since each one goes
      // out with its status.
      const visits = world.tasks.filter(({ subscriptionId }) => subscriptionId === plan._id).sort(byDate);
      const { service, timezone, duration, schedule, status } = plan;
      // With visits on record each entry has its own status and taskId. With none, the planned
      // dates are sent instead, each with the status of the plan and without a taskId: a NEW plan
      // of four dates gives four entries marked NEW.
      return {
        service: { text: service.text },
        timezone,
        duration,
        schedule: visits.length
          ? visits.map((task) => ({ date: task.date, status: task.status, taskId: task._id }))
          : schedule.map((date) => ({ date, status })),
      };
    },
  }),
  'get-subscription-suggestion': operation({
    body: suggestionIdSchema,
    answer({ world, customer, body }) {
      // The owner's id is left out of the answer.
      const { customerId: _, ...suggestion } = findSuggestion(world, customer, body.subscriptionRequestId);
      return suggestion;
    },
  }),
  'cancel-subscription-suggestion': operation({
    body: suggestionIdSchema,
    answer({ world, customer, body }) {
      const gone = findSuggestion(world, customer, body.subscriptionRequestId);
      // The suggestion is removed by identity, which works because findSuggestion returns the
      // object in the list and no copy.
      world.suggestions = world.suggestions.filter((one) => one !== gone);
    },
  }),
});

/**
 * As a function declaration this is hoisted, so the handlers above can use it. A suggestion of
 * another customer is answered like one that doesn't exist.
 */
function findSuggestion(world: World, { user }: Customer, id: string) {
  const found = world.suggestions.find(({ _id, customerId }) => _id === id && customerId === user._id);
  return found ?? refuse('SUBSCRIPTION_REQUEST_NOT_FOUND', { status: 404 });
}
