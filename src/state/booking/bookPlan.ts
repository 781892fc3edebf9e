import {
  getPriceSubscriptionProvider,
  getTaskSubscription,
  postTaskSubscriptionProvider,
  repaySubscription,
  updateExpireSubscriptionApi,
  updateSubscriptionApi,
} from '@/api/subscriptions';
import { markStale } from '@/lib/backend/answers';
import { type ApiResult, failed, isOutcomeUnknown } from '@/lib/backend/http';
import { API_ERROR_CODE } from '@/lib/constants/api.ts';
import { tell } from '@/lib/dialogs/dialogs';
import type { Refusals } from '@/lib/dialogs/errors';
import { getIsoCodeGlobal } from '@/lib/globals';
import { go, goHome } from '@/lib/navigation';
import type { BookingRequest } from '@/lib/records/booking.ts';
import type { IsoCode } from '@/lib/records/common.ts';
import type { ApiError } from '@/lib/records/foundation.ts';
import type { PaymentAnswer } from '@/lib/records/money.ts';
import type {
  PlanBookingRequest,
  PlanChangeRequest,
  PlanPriceRequest,
  SubscriptionPackage,
} from '@/lib/records/plans.ts';
import { trackingCleverTapSubscriptionBooked } from '@/lib/reports/trackers';
import { getServiceTextToTracking } from '@/lib/rules/people';
import { areEqualMemo, removeKeysInObject } from '@/lib/tools/objects';
import { withLoading } from '@/state/app/app';
import { findAccount, openAccount } from '@/state/payments/accountNumber';
import { purchasePaymentOf } from '@/state/payments/payment';
import { type AgreedPayment, startPayment } from '@/state/payments/startPayment';
import type { RootState } from '@/state/slice';
import type { AppThunk } from '@/state/store';
import { showBookingError } from './bookingErrors';
import { setIsBookedTask } from './dataTracking';
import { endDraft } from './draft';
import { buildBookingRequest, countedCode } from './jobRequest';
import { setDrafts } from './otherDrafts';
import { isLateProposal, isProposal, planDraft } from './planDraft';
import { PostTaskStep4Selector, setBookingLoading } from './postTaskStep4';
import { currentPrice, refusePromotion } from './price';
import { type Order, type PlanDetail, serviceRow } from './services';

// What a plan costs, and how it is bought, paid later and changed. All of it speaks of the job that the steps describe.

const pathOf = (serviceName: string): string => String(serviceRow(serviceName)?.order?.booking?.path);

export const askPlanPrice: Extract<Order['price'], (...args: never[]) => unknown> = async (
  { service, task: { plan, date: _, timezone, ...task } },
  serviceName,
) => {
  if (!plan) return failed(null);
  const { schedule, month, isEco, pet } = plan;
  const request = {
    schedule,
    timezone,
    isoCode: getIsoCodeGlobal() as IsoCode,
    month,
    service,
    task: {
      ...task,
      homeType: task.homeType ?? 'HOME',
      autoChooseTasker: true,
      ...(isEco && { isEco }),
      ...(pet && { pet }),
    },
  };
  return getPriceSubscriptionProvider(pathOf(serviceName), request as PlanPriceRequest);
};

/** The smallest plan that can be booked. */
export const fewestVisits = ({ postTask: { service } }: RootState): number => service?.minTaskOfSubscription ?? 4;

/** What is said of a single visit, and not of all those of a plan. */
const OF_ONE_VISIT = [
  'askerId',
  'autoChooseTasker',
  'date',
  'dateOptions',
  'forceTasker',
  'gender',
  'isSendToFavTaskers',
  'isTetBooking',
  'promotion',
  'source',
  'updateTaskNoteToUser',
] as const satisfies readonly (keyof BookingRequest)[];

export function buildPlanRequest(state: RootState): PlanBookingRequest | null {
  const { task } = buildBookingRequest(state) ?? {};
  const { plan, lat, lng, ...job } = (removeKeysInObject(task, OF_ONE_VISIT) ?? {}) as PlanJob;
  if (!plan) return null;
  const { forceTasker, paymentMethod } = state.postTask;
  return {
    ...job,
    ...plan,
    location: { lat, lng },
    homeType: job.homeType ?? 'HOME',
    description: job.description ?? '',
    taskNote: job.taskNote ?? '',
    payment: purchasePaymentOf(paymentMethod),
    ...countedCode(state.postTask),
    ...(isProposal(state) && {
      requestId: planDraft.read(state).requestId ?? undefined,
      forceAcceptTaskerId: forceTasker._id,
    }),
  };
}
type PlanJob = Omit<BookingRequest, (typeof OF_ONE_VISIT)[number]> &
  Required<Pick<BookingRequest, 'timezone' | 'duration'>> & { plan?: PlanDetail };

const REFUSALS = (state: RootState): Refusals => ({
  NUMBER_TASK_NOT_ENOUGH: () => tell('SUBSCRIPTION_TOO_FEW', { values: { t: fewestVisits(state) } }),
  SERVICE_NOT_SUPPORT_IN_AREA: 'CITY_NOT_APPLY_FOR_SERVICE',
  SUBSCRIPTION_REQUEST_NOT_FOUND: 'SUBSCRIPTION_PROPOSAL_OVER',
  TASK_HAS_BEEN_PAYMENT: 'TASK_PAID',
  PAYMENT_PROCESSING: 'TOP_UP_PAYMENT_CARD_SUCCESS',
  SUBSCRIPTION_ALREADY_HAS_PROMOTION: 'SUBSCRIPTION_ALREADY_HAS_PROMOTION',
});

/** Nothing was booked or paid. A code that no longer holds goes, so that the price without it is seen before the next try. */
const tellWhy =
  (error: ApiError | null, timezone: string): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    error && String(error.code).startsWith('PROMOTION_')
      ? dispatch(refusePromotion(error))
      : showBookingError(error, timezone, { own: REFUSALS(getState()) });

/** Back to the customer's plans. Nothing is left that could be booked a second time. */
const leaveForPlans = (): AppThunk => (dispatch) => {
  markStale(getTaskSubscription);
  go('Tab_Activity', { screen: 'Tab_Subscription' });
  dispatch(endDraft());
};

const describePayment = (state: RootState, subscriptionId?: string): AgreedPayment => {
  const { finalCost: amount, currency } = currentPrice(state) ?? {};
  const payment = purchasePaymentOf(state.postTask.paymentMethod);
  return { type: 'SUBSCRIPTION', subscriptionId, payment, amount, currency: currency?.sign };
};

/** The plan is there. Its payment goes on above the list in which it can be paid again. */
const pay =
  (answer: ApiResult<PaymentAnswer>, subscriptionId?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { service } = getState().postTask;
    const paid = describePayment(getState(), subscriptionId);
    dispatch(leaveForPlans());
    const start = await dispatch(startPayment(async () => answer, paid));
    markStale(getTaskSubscription);
    if (start.state === 'paid') go('ZuPayPaymentSubscription', { serviceName: service?.name });
    if (start.state === 'refused') await tell('SUBSCRIPTION_PAY_FROM_LIST');
  };

const isPlanOf =
  ({ schedule = [], serviceId }: PlanBookingRequest) =>
  ({ status, service, ...plan }: SubscriptionPackage): boolean =>
    (status === 'NEW' || status === 'ACTIVE') &&
    service?._id === serviceId &&
    Date.parse(plan.schedule[0] ?? '') === Date.parse(schedule[0] ?? '');

/** A proposal that was left open may be over by now: says so and closes it. */
export const refuseLateProposal = (): AppThunk<boolean> => (_dispatch, getState) => {
  if (!isLateProposal(getState())) return false;
  void tell('SUBSCRIPTION_PROPOSAL_OVER').then(() => goHome());
  return true;
};

/** Buys all visits at once. */
export const bookPlan = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (dispatch(refuseLateProposal())) return;
  const state = getState();
  const { service } = state.postTask;
  // Nobody buys what has no price.
  const request = currentPrice(state) && buildPlanRequest(state);
  if (!request || !service || PostTaskStep4Selector.isLocked(state)) return;

  dispatch(setBookingLoading(true));
  const { result, plan } = await withLoading(async () => {
    const booked = await postTaskSubscriptionProvider(pathOf(service.name), request);
    const plans = booked.isSuccess ? await getTaskSubscription() : null;
    return { result: booked, plan: plans?.data?.find(isPlanOf(request)) };
  });
  dispatch(setBookingLoading(false));
  // Customers who leave after a refusal have not turned back before booking, so no report says so.
  dispatch(setIsBookedTask(true));
  if (result.isSuccess) {
    trackingCleverTapSubscriptionBooked({
      taskDone: state.app.user?.taskDone,
      serviceName: getServiceTextToTracking(service.name),
      address: request.address,
      startDate: request.startDate,
    });
    dispatch(setDrafts({}));
    return dispatch(pay(result, plan?._id));
  }
  if (result.error?.kind === 'told') return;
  if (result.error?.code === API_ERROR_CODE.NOT_ARRIVED) return tell('BOOKING_DID_NOT_ARRIVE');
  // The next try looks for it first.
  if (isOutcomeUnknown(result.error)) return tell('PAYMENT_OUTCOME_UNKNOWN');
  await dispatch(tellWhy(result.error ?? null, request.timezone));
};

/** A plan that was paid, changed or cancelled elsewhere is in the list as it is now. */
const leaveIfOther =
  ({ _id, status }: SubscriptionPackage): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { data: plans } = await withLoading(() => getTaskSubscription());
    if (plans && plans.find((plan) => plan._id === _id)?.status !== status) dispatch(leaveForPlans());
  };

const isSameTimes = (one: readonly string[], other: readonly string[]): boolean =>
  one.length === other.length && one.every((date, index) => Date.parse(date) === Date.parse(other[index] ?? ''));

/** Whether the customer has agreed to these visits at this price. */
const isSamePlan = (one: SubscriptionPackage, other: SubscriptionPackage): boolean =>
  isSameTimes(one.schedule, other.schedule) && one.costDetail?.finalCost === other.costDetail?.finalCost;

/** Pays a plan that is booked already. After a refusal, method and promotion are as they were. */
export const repayPlan = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  const { stored } = planDraft.read(state);
  if (!stored || !currentPrice(state)) return;
  const { payment, ...flow } = describePayment(state, stored._id);
  const account = findAccount({ ...flow, method: payment.method, bank: payment.bank })(state);
  if (account) {
    dispatch(leaveForPlans());
    return dispatch(openAccount(account));
  }
  // It may have been changed on another phone. If it was paid or canceled there, the refusal says so.
  const plans = await withLoading(() => getTaskSubscription());
  if (!plans.isSuccess) return dispatch(tellWhy(plans.error, stored.timezone));
  const current = plans.data.find(({ _id }) => _id === stored._id);
  if (current?.status === stored.status && !isSamePlan(current, stored)) {
    dispatch(leaveForPlans());
    return tell('SUBSCRIPTION_CHANGED');
  }
  const code = countedCode(state.postTask).promotion?.code ?? '';
  const result = await withLoading(() =>
    repaySubscription({
      subscriptionId: stored._id,
      payment,
      // Its own goes on counting, and it takes no second one.
      promotionCode: code === stored.promotion?.code ? '' : code,
    }),
  );
  if (result.isSuccess || isOutcomeUnknown(result.error)) return dispatch(pay(result, stored._id));
  markStale(getTaskSubscription);
  await dispatch(tellWhy(result.error, stored.timezone));
  await dispatch(leaveIfOther(stored));
};

/** What differs from the stored plan; null where nothing does. */
export function describeChange(state: RootState): PlanChangeRequest | null {
  const { stored } = planDraft.read(state);
  const wanted = buildPlanRequest(state);
  if (!stored || !wanted) return null;
  const { schedule = [], duration, month, detailChildCare, detailOfficeCleaning } = wanted;
  const isOther = (one: unknown, other: unknown) => !areEqualMemo(one, other);
  const changes: Partial<PlanChangeRequest> = {
    ...(!isSameTimes(schedule, stored.schedule) && {
      newSchedule: schedule,
      newStartDate: wanted.startDate,
      newEndDate: wanted.endDate,
    }),
    ...(duration !== stored.duration && { newDuration: duration }),
    ...(month !== stored.month && { newMonth: month }),
    ...(detailChildCare && isOther(detailChildCare, stored.detailChildCare) && { newDetailChildCare: detailChildCare }),
    ...(detailOfficeCleaning && isOther(detailOfficeCleaning, stored.detailOfficeCleaning) && { detailOfficeCleaning }),
  };
  // These are sent with every change. An empty list removes what the plan had.
  const optionsOf = (plan: Partial<PlanBookingRequest>) => ({
    isPremium: Boolean(plan.isPremium),
    isEco: Boolean(plan.isEco),
    addons: plan.addons ?? [],
    pet: plan.pet ?? [],
  });
  const [before, { addons, pet, ...flags }] = [optionsOf(stored), optionsOf(wanted)];
  if (Object.keys(changes).length === 0 && !isOther({ addons, pet, ...flags }, before)) return null;
  return {
    subscriptionId: stored._id,
    timezone: wanted.timezone,
    ...flags,
    ...changes,
    ...(addons.length + before.addons.length > 0 && { addons }),
    ...(pet.length + before.pet.length > 0 && { pet }),
  };
}

/** Changes a plan that is not paid, or begins one anew that has run out. It is paid from the list. */
export const changePlan = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  const { stored } = planDraft.read(state);
  if (!stored || !currentPrice(state)) return;
  const request = describeChange(state);
  if (!request) return tell('SUBSCRIPTION_NOTHING_CHANGED');
  const send = stored.status === 'EXPIRED' ? updateExpireSubscriptionApi : updateSubscriptionApi;
  const result = await withLoading(() => send(request));
  if (!result.isSuccess) {
    await showBookingError(result.error, stored.timezone, { own: REFUSALS(state) });
    return dispatch(leaveIfOther(stored));
  }
  dispatch(leaveForPlans());
  await tell(stored.status === 'EXPIRED' ? 'SUBSCRIPTION_RENEWED' : 'SUBSCRIPTION_CHANGED');
};
