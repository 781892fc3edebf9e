/*
 * Prices, books, repays, changes and cancels subscription plans. `getTaskSubscription` is shared
 * by the rest: the `once` parts of booking, repayment and cancellation read the customer's plans
 * through it and judge from them whether the change has arrived. Pricing and booking get their
 * path from the caller and build their operation on each call, while the others are built once
 * when the module loads.
 */
import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import { type ApiResult, answered } from '@/lib/backend/http';
import { canBeSame, newIn, seenIn } from '@/lib/backend/looks';
import { HAS_EXTRAS } from '@/lib/constants/countries.ts';
import { mayBeCharged } from '@/lib/constants/payments.ts';
import type { PaymentAnswer } from '@/lib/records/money.ts';
import type {
  PlanBookingRequest,
  PlanChangeRequest,
  PlanPriceRequest,
  PlanPriceResult,
  PlanSuggestion,
  RepayPlanRequest,
  SubscriptionPackage,
  WorkingSchedule,
} from '@/lib/records/plans.ts';
import { checkPrice } from './pricing';

/**
 * The operation is built here because the path is known only at the call. The answer goes through
 * `checkPrice` before the caller gets it.
 */
export async function getPriceSubscriptionProvider(path: string, request: PlanPriceRequest) {
  const { ask } = countryFamily(PATHS.pricing, { ask: operation<[PlanPriceRequest], PlanPriceResult>(path) });
  return checkPrice(await ask(request));
}

export const { getTaskSubscription } = countryFamily(PATHS.apiAsker, {
  getTaskSubscription: list<[], SubscriptionPackage>('get-subscriptions'),
});

/** Where patient care by the month is booked. */
const PATIENT_CARE = { ...PATHS.booking, ID: PATHS.apiAsker.ID, MY: PATHS.apiAsker.MY };

/** What is needed to pay stands in `data`; every other booking has it in the answer itself. */
export const postTaskSubscriptionProvider = async (
  path: string,
  request: PlanBookingRequest,
): Promise<ApiResult<PaymentAnswer>> => {
  // Patient care uses the `apiAsker` prefix in ID and MY and the booking prefix elsewhere. The
  // choice hangs on this exact path string, so a renamed path would go to `PATHS.booking` without
  // any error.
  const { book } = countryFamily(path === 'subscription-patient-care' ? PATIENT_CARE : PATHS.booking, {
    book: operation<[PlanBookingRequest], { data?: PaymentAnswer } | null>(path, {
      // Only the first visit of the schedule is used to recognise the plan. The defaults keep a
      // request with no schedule, or with an empty one, from throwing here.
      once: ({ serviceId, schedule: [start = ''] = [], address, description }) =>
        newIn(getTaskSubscription, (plans) => {
          // Starts are compared as instants and not as text: 07:00Z and 14:00+07:00 on the same
          // day are equal. A date that can't be parsed becomes NaN, which equals nothing, so such
          // a plan never matches.
          const isWanted = (one: SubscriptionPackage) =>
            one.service?._id === serviceId &&
            Date.parse(one.schedule[0] ?? '') === Date.parse(start) &&
            canBeSame(one.address, address) &&
            canBeSame(one.description, description);
          const plan = plans.find(isWanted);
          // The plan is put into the same `data` wrapper that the booking's answer has, because
          // the code after `book` unwraps both alike. Status ACTIVE gives `isPaid: true`, NEW
          // gives false, and no match gives undefined.
          return plan && { data: { isPaid: plan.status === 'ACTIVE' } };
        }),
      only: path === 'subscription-office-cleaning' ? HAS_EXTRAS : undefined,
    }),
  });
  const result = await book(request);
  // Callers get the inner `data` directly. A null answer becomes a success that holds undefined,
  // and a failure is passed on unchanged.
  return result.isSuccess ? answered(result.data?.data) : result;
};

export const { repaySubscription } = countryFamily(PATHS.payment, {
  repaySubscription: operation<[RepayPlanRequest], PaymentAnswer>('repay-subscription', {
    path: { TH: 'repay-subscription-th' },
    // Only an ACTIVE plan with this id counts as repaid; one that is still EXPIRED gives false.
    // The `payment` in the answer is the one from the request.
    once: ({ subscriptionId, payment }) =>
      seenIn(
        getTaskSubscription,
        (plans) =>
          plans.some(({ _id, status }) => _id === subscriptionId && status === 'ACTIVE') && { payment, isPaid: true },
        { isLate: mayBeCharged(payment) },
      ),
  }),
});

export const { updateSubscriptionApi, updateExpireSubscriptionApi } = countryFamily(PATHS.updateTask, {
  /** While it is not paid. */
  updateSubscriptionApi: operation<[PlanChangeRequest]>('new-subscription', { once: 'harmless' }),
  /** Once more after its time is over. */
  updateExpireSubscriptionApi: operation<[PlanChangeRequest]>('update-expired-subscription', {
    once: 'harmless',
  }),
});

/** A canceled plan is gone, or has a status that no other plan has. */
const UNCANCELED: readonly string[] = ['NEW', 'ACTIVE', 'DONE', 'EXPIRED'] satisfies SubscriptionPackage['status'][];

export const { cancelSubscription } = countryFamily(PATHS.apiAsker, {
  cancelSubscription: operation<[plan: { subscriptionId: string }]>('cancel-subscription', {
    // Counts as canceled when no plan with this id has a status listed in `UNCANCELED`. An empty
    // list of plans therefore counts too, and so does a status missing from that constant, so a
    // new status for live plans must be added there.
    once: ({ subscriptionId }) =>
      seenIn(
        getTaskSubscription,
        (plans) => !plans.some(({ _id, status }) => _id === subscriptionId && UNCANCELED.includes(status)),
      ),
  }),
});

/**
 * Shared by reading and canceling a suggestion, so both send the id under the same key.
 */
const suggestionId = { body: (subscriptionRequestId: string) => ({ subscriptionRequestId }) };

export const { getDetailSubscriptionSchedule, getSubscriptionRequest, cancelSubscriptionRequest } = countryFamily(
  PATHS.apiAsker,
  {
    /** Every visit with its state. */
    getDetailSubscriptionSchedule: operation<[plan: { subscriptionId: string }], WorkingSchedule>(
      'get-detail-subscription-schedule',
    ),
    /** What a tasker proposes; the booking begins with it. */
    getSubscriptionRequest: operation<[id: string], PlanSuggestion | null>('get-subscription-suggestion', suggestionId),
    cancelSubscriptionRequest: operation<[id: string]>('cancel-subscription-suggestion', {
      ...suggestionId,
      removes: true,
    }),
  },
);
