import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import { type ApiResult, answered } from '@/lib/backend/http';
import type { Defaults } from '@/lib/records/common.ts';
import type { PaymentAnswer } from '@/lib/records/money.ts';
import type {
  PlanBookingRequest,
  PlanChangeRequest,
  PlanPriceRequest,
  PlanPriceResult,
  PlanSuggestion,
  RepayPlanRequest,
  SubscriptionPackage,
  subscriptionPackageSchema,
  WorkingSchedule,
} from '@/lib/records/plans.ts';

export const getPriceSubscriptionProvider = (path: string, request: PlanPriceRequest) =>
  countryFamily(PATHS.pricing, {
    ask: operation<[PlanPriceRequest], PlanPriceResult>(path),
  }).ask(request);

/** Where patient care by the month is booked. */
const PATIENT_CARE = { ...PATHS.booking, ID: PATHS.apiAsker.ID, MY: PATHS.apiAsker.MY };

/** What is needed to pay stands in `data`; every other booking has it in the answer itself. */
export const postTaskSubscriptionProvider = async (
  path: string,
  request: PlanBookingRequest,
): Promise<ApiResult<PaymentAnswer>> => {
  const { book } = countryFamily(path === 'subscription-patient-care' ? PATIENT_CARE : PATHS.booking, {
    book: operation<[PlanBookingRequest], { data?: PaymentAnswer } | null>(path, {
      once: true,
      only: path === 'subscription-office-cleaning' ? ['VN', 'TH', 'ID'] : undefined,
    }),
  });
  const result = await book(request);
  return result.isSuccess ? answered(result.data?.data) : result;
};

export const { repaySubscription } = countryFamily(PATHS.payment, {
  repaySubscription: operation<[RepayPlanRequest], PaymentAnswer>('repay-subscription', {
    path: { TH: 'repay-subscription-th' },
    once: true,
  }),
});

export const { updateSubscriptionApi, updateExpireSubscriptionApi } = countryFamily(PATHS.updateTask, {
  /** While it is not paid. */
  updateSubscriptionApi: operation<[PlanChangeRequest]>('new-subscription', { once: true }),
  /** Once more after its time is over. */
  updateExpireSubscriptionApi: operation<[PlanChangeRequest]>('update-expired-subscription', { once: true }),
});

const PLAN: Defaults<typeof subscriptionPackageSchema> = { schedule: [] };

const suggestionId = { body: (subscriptionRequestId: string) => ({ subscriptionRequestId }) };

export const {
  getTaskSubscription,
  cancelSubscription,
  getDetailSubscriptionSchedule,
  getSubscriptionRequest,
  cancelSubscriptionRequest,
} = countryFamily(PATHS.apiAsker, {
  getTaskSubscription: list<[], SubscriptionPackage>('get-subscriptions', { defaults: PLAN }),
  cancelSubscription: operation<[plan: { subscriptionId: string }]>('cancel-subscription', { once: true }),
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
});
