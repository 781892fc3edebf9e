import { useEffect } from 'react';
import { askPrice, pricingTaskDateOptions } from '@/api/pricing';
import { type ApiResult, failed } from '@/lib/backend/http';
import { formatDate, rewriteDay } from '@/lib/dates/dates';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError, type Refusals } from '@/lib/dialogs/errors';
import { getLocaleGlobal } from '@/lib/globals';
import type { PriceRequest, PriceResult, RefusedPromotion } from '@/lib/records/booking.ts';
import type { ApiError } from '@/lib/records/foundation.ts';
import { correct } from '@/state/slice';
import { type AppThunk, type RootState, useAppDispatch, useAppSelector } from '@/state/store';
import { _setPromotion, setDuration, setPaymentMethod } from './booking';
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

const reasonOf = ({ data }: ApiError) => (data ?? {}) as RefusedPromotion;
const places = (error: ApiError) => ({ values: { t: (reasonOf(error).place ?? []).join(', ') } });

/** What the customer reads of a promotion that does not apply; by the condition that it fails. */
const REFUSALS: Refusals = {
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE: (error) => {
    const { fromHour: t1 = '', toHour: t2 = '', inDate } = reasonOf(error);
    const values = { t1, t2, t3: rewriteDay(inDate) };
    return tell('PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE', { values });
  },
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME: (error) => {
    const { fromDate, toDate } = reasonOf(error);
    const write = (date?: string) => formatDate(getLocaleGlobal(), date);
    return tell('PROMOTION_CODE_ERROR_CONDITION_TASKTIME', { values: { t1: write(fromDate), t2: write(toDate) } });
  },
  PROMOTION_CODE_ERROR_CONDITION_CITY: (error) => tell('PROMOTION_CODE_ERROR_CONDITION_CITY', places(error)),
  PROMOTION_CODE_ERROR_CONDITION_DISTRICT: (error) => tell('PROMOTION_CODE_ERROR_CONDITION_DISTRICT', places(error)),
  PROMOTION_CODE_INVALID: 'PROMOTION_DIALOG_CODE_INVALID',
  PROMOTION_CODE_ERROR_MIN_ORDER_VALUE_NOT_REACHED: 'PROMOTION_DIALOG_CODE_INVALID',
};

/** The code goes. True where the price without it is not the one in this answer: the payment method has an offer. */
const dropRefusedPromotion =
  ({ reason }: PriceResult): AppThunk<boolean> =>
  (dispatch, getState) => {
    const code = reason?.promotionCodeErrorCondition;
    const { promotion, paymentMethod } = getState().postTask;
    if (!code || !REFUSALS[code]) return false;
    void handleError({ code, data: reason }, REFUSALS);
    dispatch(_setPromotion(null));
    return Boolean(promotion && paymentMethod.promotionPaymentMethodCode);
  };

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

let askedAt = 0;
let asking = Promise.resolve();

const getPrice = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const question = questionOf(getState());
  if (!question) return;
  const { request, serviceName } = question;
  // Some jobs say themselves how long they take, for others the server does.
  const { duration = 0 } = request.task;
  if (duration !== getState().postTask.duration) dispatch(correct(setDuration(duration)));
  askedAt = Date.now();
  dispatch(waitFor(question));
  const { price: ask } = serviceRow(serviceName)?.order ?? {};
  const result =
    typeof ask === 'function' && serviceName
      ? await ask(request, serviceName)
      : await getPriceProvider(request, serviceName);

  const { pricedFor, isLoadingPrice } = getState().postTask;
  // Something newer was asked meanwhile, or the booking was emptied.
  if (!isLoadingPrice || pricedFor !== question.text) return;
  if (questionOf(getState())?.text !== question.text) {
    dispatch(waitFor(null));
    return;
  }
  const price = result.isSuccess ? result.data : null;
  if (serviceRow(serviceName)?.order?.isDurationPriced) dispatch(correct(setDuration(price?.duration ?? 0)));
  if (price && dispatch(dropRefusedPromotion(price))) return dispatch(getPrice());
  dispatch(setPrice(price));
  if (!price) handleError(result.error);
};

/** The discount was there when it was priced, and is no longer: the customer reads so and sees the price without it. */
export const refusePromotion =
  (error: ApiError): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { promotion, paymentMethod } = getState().postTask;
    const { promotionPaymentMethodCode: _, ...method } = paymentMethod;
    // A code goes before the offer of the payment method, which then was not asked for.
    dispatch(promotion ? _setPromotion(null) : setPaymentMethod(method));
    void dispatch(getPrice());
    if (!promotion) return tell('PAYMENT_OFFER_OVER');
    const inGeneral: Refusals = error.errorText ? {} : { [String(error.code)]: 'PROMOTION_DIALOG_CODE_INVALID' };
    await handleError(error, { ...inGeneral, ...REFUSALS });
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
