import { useEffect } from 'react';
import { askPrice, pricingTaskDateOptions } from '@/api/pricing';
import { type ApiResult, answered, failed } from '@/lib/backend/http';
import { formatDate, rewriteDay } from '@/lib/dates/dates';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { getLocaleGlobal } from '@/lib/globals';
import type { PriceRequest, PriceResult, RefusedPromotion } from '@/lib/records/booking.ts';
import type { ApiError } from '@/lib/records/foundation.ts';
import type { Promotion } from '@/lib/records/money.ts';
import type { PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { translate } from '@/lib/translations';
import { correct } from '@/state/slice';
import { type AppThunk, type RootState, useAppDispatch, useAppSelector } from '@/state/store';
import { setDuration, setPaymentMethod, setPromotion } from './booking';
import { buildPriceRequest } from './jobRequest';
import { POST_TASK_SET_LOADING_PRICE, POST_TASK_SET_PRICE } from './postTask';
import { loadTaskOrder, serviceRow } from './services';

/** What a job costs, in the booking in the making or on a task that is about to change. */
export const getPriceProvider = async (
  request: PriceRequest,
  serviceName?: string,
): Promise<ApiResult<PriceResult>> => {
  if (request.task.dateOptions?.length) return pricingTaskDateOptions(request);
  const order = await loadTaskOrder(serviceName).catch(() => undefined);
  return typeof order?.price === 'string' ? askPrice(order.price, request) : failed(null);
};

const CONDITIONS: Record<string, (reason: RefusedPromotion) => string> = {
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE: ({ fromHour: t1 = '', toHour: t2 = '', inDate }) =>
    translate('PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE', { t1, t2, t3: rewriteDay(inDate) }),
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME: ({ fromDate, toDate }) => {
    const write = (date?: string) => formatDate(getLocaleGlobal(), date);
    return translate('PROMOTION_CODE_ERROR_CONDITION_TASKTIME', { t1: write(fromDate), t2: write(toDate) });
  },
  PROMOTION_CODE_ERROR_CONDITION_CITY: ({ place = [] }) =>
    translate('PROMOTION_CODE_ERROR_CONDITION_CITY', { t: place.join(', ') }),
  PROMOTION_CODE_ERROR_CONDITION_DISTRICT: ({ place = [] }) =>
    translate('PROMOTION_CODE_ERROR_CONDITION_DISTRICT', { t: place.join(', ') }),
  PROMOTION_CODE_ERROR_MIN_ORDER_VALUE_NOT_REACHED: () => translate('PROMOTION_CODE_ERROR_MIN_ORDER'),
};

/** What the booking would need for the code to count. */
export const conditionOf = (reason: RefusedPromotion): string | undefined =>
  CONDITIONS[reason.promotionCodeErrorCondition]?.(reason);

const say = (text: string) => tell({ [getLocaleGlobal()]: text });

// The booking in the making. Its price belongs to the question that it answers: to the choices and to the customer. What
// changes them ends it, and each price bar that is shown asks anew. Nobody else asks.

interface Question {
  text: string;
  request: PriceRequest;
  serviceName?: string;
}

let last: { state?: RootState; question: Question | null } = { question: null };

/** What would be asked now; null while the choices are not complete. */
function questionOf(state: RootState): Question | null {
  if (last.state === state) return last.question;
  const { name: serviceName } = state.postTask.service ?? {};
  const request = buildPriceRequest(state);
  const { duration, ...task } = request?.task ?? {};
  // Where the server says how long the job takes, its word makes no new question.
  const hours = serviceRow(serviceName)?.order?.isDurationPriced ? null : duration;
  const text = JSON.stringify([state.auth.userToken?.userId, request?.service, hours, task]);
  last = { state, question: request && { text, request, serviceName } };
  return last.question;
}

type Status = 'incomplete' | 'loading' | 'known' | 'failed';

function statusOf(state: RootState): Status {
  const { price, pricedFor, isLoadingPrice } = state.postTask;
  const question = questionOf(state);
  if (!question) return 'incomplete';
  if (isLoadingPrice || pricedFor !== question.text) return 'loading';
  return price ? 'known' : 'failed';
}

/** Of the present choices. Nothing is shown, paid or booked with another one. */
export const currentPrice = (state: RootState): PriceResult | null =>
  statusOf(state) === 'known' ? state.postTask.price : null;

/**
 * Why the code that the customer chose does not count for these choices. It stays with the booking, which is priced and made
 * without it for as long.
 */
export const codeProblem = (state: RootState): string | undefined => {
  const { promotion } = state.postTask;
  const reason = promotion ? currentPrice(state)?.reason : undefined;
  // The page on which a plan is renewed offers no other code.
  const isOfPlan = promotion?.code === state.subscription?.stored?.promotion?.code;
  // A reason without a condition refuses nothing.
  if (!reason?.promotionCodeErrorCondition) return undefined;
  return conditionOf(reason) ?? translate(isOfPlan ? 'SUBSCRIPTION_CODE_ENDED' : 'PROMOTION_DIALOG_CODE_INVALID');
};

/** Codes whose condition the customer has read. */
const explained = new WeakSet<Promotion>();

const explainCode = (): AppThunk => (_dispatch, getState) => {
  const { promotion } = getState().postTask;
  const problem = codeProblem(getState());
  if (!promotion || !problem || explained.has(promotion)) return;
  explained.add(promotion);
  void say(problem);
};

/** What is bought for the customer, paid beside the service. */
export const goodsOf = (state: RootState): number =>
  serviceRow(state.postTask.service?.name)?.order?.goods?.(state) ?? 0;

/** The answer to what would be asked now. */
export const setPrice =
  (price: PriceResult | null): AppThunk =>
  (dispatch, getState) =>
    void dispatch({ type: POST_TASK_SET_PRICE, payload: price, question: questionOf(getState())?.text ?? null });

const waitFor = (question: Question | null) => ({
  type: POST_TASK_SET_LOADING_PRICE,
  payload: question !== null,
  question: question?.text ?? null,
});

async function ask(request: PriceRequest, serviceName?: string): Promise<ApiResult<PriceResult>> {
  const { price: own } = serviceRow(serviceName)?.order ?? {};
  return typeof own === 'function' && serviceName ? own(request, serviceName) : getPriceProvider(request, serviceName);
}

/** A code goes before the offer of the payment method. Where it does not count, that one does. */
async function askWithCode(
  request: PriceRequest,
  serviceName: string | undefined,
  { promotionPaymentMethodCode }: PaymentMethodOption,
): Promise<ApiResult<PriceResult>> {
  const result = await ask(request, serviceName);
  const { promotion, ...task } = request.task;
  const reason = result.data?.reason;
  if (!promotion || !reason || !promotionPaymentMethodCode) return result;
  const plain = await ask({ ...request, task }, serviceName);
  return plain.isSuccess ? answered({ ...plain.data, reason }) : plain;
}

let askedAt = 0;
let asking = Promise.resolve();

const getPrice = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const question = questionOf(getState());
  if (!question) return;
  const { request, serviceName } = question;
  // Some jobs say themselves how long they take, for others the server does.
  const isDurationPriced = serviceRow(serviceName)?.order?.isDurationPriced;
  const { duration = 0 } = request.task;
  if (!isDurationPriced && duration !== getState().postTask.duration) dispatch(correct(setDuration(duration)));
  askedAt = Date.now();
  dispatch(waitFor(question));
  const result = await askWithCode(request, serviceName, getState().postTask.paymentMethod);

  const { pricedFor, isLoadingPrice } = getState().postTask;
  // Something newer was asked meanwhile, or the booking was emptied.
  if (!isLoadingPrice || pricedFor !== question.text) return;
  if (questionOf(getState())?.text !== question.text) {
    dispatch(waitFor(null));
    return;
  }
  const price = result.isSuccess ? result.data : null;
  if (isDurationPriced) dispatch(correct(setDuration(price?.duration ?? 0)));
  // What begins when the job is done begins at another hour now, and may cost something else.
  if (price && questionOf(getState())?.text !== question.text) return dispatch(getPrice());
  dispatch(setPrice(price));
  if (price) dispatch(explainCode());
  else void handleError(result.error);
};

/** The discount was there when it was priced, and is no longer: the customer reads so and sees the price without it. */
export const refusePromotion =
  (error: ApiError): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { promotion, paymentMethod } = getState().postTask;
    const { promotionPaymentMethodCode: _, ...method } = paymentMethod;
    // A code goes before the offer of the payment method, which then was not asked for.
    dispatch(promotion ? setPromotion(null) : correct(setPaymentMethod(method)));
    void dispatch(getPrice());
    if (!promotion) return tell('PAYMENT_OFFER_OVER');
    const condition = conditionOf({ ...(error.data as object), promotionCodeErrorCondition: String(error.code) });
    if (condition) return say(condition);
    await (error.errorText ? handleError(error) : tell('PROMOTION_DIALOG_CODE_INVALID'));
  };

/** Resolves once the present choices have their price, for what hangs on it: how long the job takes. */
export const settlePrice = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  const { postTask } = getState();
  const isAsked = postTask.isLoadingPrice && postTask.pricedFor === questionOf(getState())?.text;
  if (!isAsked && !currentPrice(getState())) asking = dispatch(getPrice());
  return asking;
};

/** One change is priced at once; those that follow it closely, when they pause. */
const PAUSE = 300;

/** What has failed meanwhile is asked again by the customer. */
const askUnlessFailed = (): AppThunk => (dispatch, getState) => {
  if (statusOf(getState()) !== 'failed') void dispatch(settlePrice());
};

export interface FollowedPrice {
  /** Of the present choices; null while it is on its way, has failed, or something is still to be chosen. */
  price: PriceResult | null;
  isLoading: boolean;
  hasFailed: boolean;
  retry: () => void;
}

/** What the booking in the making costs, asked anew whenever the choices change or somebody signs in. */
export function useFollowedPrice(): FollowedPrice {
  const dispatch = useAppDispatch();
  const question = useAppSelector((state) => questionOf(state)?.text);
  const price = useAppSelector(currentPrice);
  const status = useAppSelector(statusOf);
  useEffect(() => {
    if (!question) return undefined;
    if (Date.now() - askedAt > PAUSE) {
      void dispatch(settlePrice());
      return undefined;
    }
    const timer = setTimeout(() => dispatch(askUnlessFailed()), PAUSE);
    return () => clearTimeout(timer);
  }, [question, dispatch]);
  return {
    price,
    isLoading: status === 'loading',
    hasFailed: status === 'failed',
    retry: () => void dispatch(getPrice()),
  };
}
