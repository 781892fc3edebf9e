import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import { type ApiResult, answered } from '@/lib/backend/http';
import type { PaymentChoice } from '@/lib/records/booking.ts';
import type { PrepaymentResult } from '@/lib/records/money.ts';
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

export const getPriceSubscriptionProvider = (path: string, request: PlanPriceRequest) =>
  countryFamily(PATHS.pricing, {
    ask: operation<[PlanPriceRequest], PlanPriceResult>(path),
  }).ask(request);

/** Where patient care by the month is booked. */
const PATIENT_CARE = { ...PATHS.booking, ID: PATHS.apiAsker.ID, MY: PATHS.apiAsker.MY };

/** The answer may name no method: it is the one that was asked for. */
async function paidWith(
  payment: PaymentChoice,
  asked: Promise<ApiResult<Partial<PrepaymentResult> | null | undefined>>,
): Promise<ApiResult<PrepaymentResult>> {
  const result = await asked;
  return result.isSuccess ? answered({ payment, ...result.data }) : result;
}

/** What is needed to pay stands in `data`; every other booking has it in the answer itself. */
export const postTaskSubscriptionProvider = (path: string, request: PlanBookingRequest) => {
  const { book } = countryFamily(path === 'subscription-patient-care' ? PATIENT_CARE : PATHS.booking, {
    book: operation<[PlanBookingRequest], { data?: PrepaymentResult } | null>(path, {
      once: true,
      only: path === 'subscription-office-cleaning' ? ['VN', 'TH', 'ID'] : undefined,
    }),
  });
  return paidWith(
    request.payment,
    book(request).then((result) => (result.isSuccess ? answered(result.data?.data) : result)),
  );
};

const { repay } = countryFamily(PATHS.payment, {
  repay: operation<[RepayPlanRequest], PrepaymentResult>('repay-subscription', {
    path: { TH: 'repay-subscription-th' },
    once: true,
  }),
});
export const repaySubscription = (request: RepayPlanRequest) => paidWith(request.payment, repay(request));

export const { updateSubscriptionApi, updateExpireSubscriptionApi } = countryFamily(PATHS.updateTask, {
  /** While it is not paid. */
  updateSubscriptionApi: operation<[PlanChangeRequest]>('new-subscription', { once: true }),
  /** Once more after its time is over. */
  updateExpireSubscriptionApi: operation<[PlanChangeRequest]>('update-expired-subscription', { once: true }),
});

const suggestionId = { body: (subscriptionRequestId: string) => ({ subscriptionRequestId }) };

export const {
  getTaskSubscription,
  cancelSubscription,
  getDetailSubscriptionSchedule,
  getSubscriptionRequest,
  cancelSubscriptionRequest,
} = countryFamily(PATHS.apiAsker, {
  getTaskSubscription: list<[], SubscriptionPackage>('get-subscriptions', { parts: { service: {} } }),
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
