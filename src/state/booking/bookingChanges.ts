import { checkPromotion, getPromotionPaymentMethodAPI, type PromotionQuestion } from '@/api/promotions';
import { methodRow, type PaymentMethod } from '@/lib/constants/payments.ts';
import { HomeType } from '@/lib/constants/services.ts';
import { type DateInput, DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleErrorCheckPromotion } from '@/lib/dialogs/errors';
import { getUserIdGlobal } from '@/lib/globals';
import { go, goBack, goHome, type PlainScreen } from '@/lib/navigation';
import type { PriceResult } from '@/lib/records/booking.ts';
import type { PaymentMethodPromotion } from '@/lib/records/money.ts';
import { trackingServiceClick } from '@/lib/reports/trackers';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { AppSelector, withLoading } from '@/state/app/app';
import { methodWith } from '@/state/payments/cards';
import type { AppThunk } from '@/state/store';
import {
  setAddons,
  setDateTime,
  setPaymentMethod,
  setPromotion,
  setPromotionPaymentMethod,
  startBooking,
} from './booking';
import type { PostTaskState } from './postTask';
import { currentPrice, settlePrice } from './price';

// Changes of a booking in the making that take more than setting a field.

export const changeDateTime =
  (date: DateInput): AppThunk =>
  (dispatch, getState) => {
    const { date: before } = getState().postTask;
    const isSame = before && DateTimeHelpers.checkIsSame({ firstDate: date, secondDate: before });
    // The same moment in other words would cost another price.
    dispatch(setDateTime(isSame ? before : date));
  };

/** An apartment may cost more: with the service's own add-on for it, where it has one. */
export const changeApartmentOption =
  (isApartment: boolean): AppThunk =>
  (dispatch, getState) => {
    const { addons, service } = getState().postTask;
    const others = addons.filter(({ name }) => name !== HomeType.Apartment);
    const ofApartment = [...addons, ...(service?.addons ?? [])].find(({ name }) => name === HomeType.Apartment);
    dispatch(setAddons(isApartment && ofApartment ? [...others, ofApartment] : others));
  };

/**
 * A code takes the place of the offer that came with the way to pay. Where that was worth more, the customer reads both
 * amounts and chooses.
 */
const compareWithOffer =
  ({ promotion, paymentMethod }: PostTaskState, offered: PriceResult): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(settlePrice());
    const price = currentPrice(getState());
    if (!price || price.finalCost <= offered.finalCost) return;
    const write = (one: PriceResult) => writeMoney(one.finalCost, getCurrency(one, 1));
    const answer = await ask(
      'STEP_4.OFFER_IS_BETTER',
      { code: 'STEP_4.USE_CODE', offer: 'STEP_4.KEEP_OFFER' },
      { values: { code: write(price), offer: write(offered) } },
    );
    if (answer !== 'offer') return;
    dispatch(setPromotion(promotion));
    dispatch(setPaymentMethod(paymentMethod));
  };

/** Takes a code over into the booking and goes back to it. A refused one is explained, and the one before it stays. */
export const checkPromotionCode =
  (question: PromotionQuestion): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const result = await withLoading(() => checkPromotion(question));
    if (!result.isSuccess) return handleErrorCheckPromotion(result);
    const { postTask: before } = getState();
    const hasOffer = before.paymentMethod.promotionPaymentMethodCode && !before.promotion;
    const offered = hasOffer ? currentPrice(getState()) : null;
    dispatch(setPromotion(result.data.promotion));
    // It was checked for a way to pay, which comes along.
    if (question.paymentMethod !== getState().postTask.paymentMethod.value) {
      dispatch(preferPaymentMethod(question.paymentMethod));
    }
    goBack();
    if (offered) await dispatch(compareWithOffer(before, offered));
  };

/** What the customer saves by paying in another way; null where there is nothing. */
export const getPromotionPaymentMethod = (): AppThunk<Promise<PaymentMethodPromotion[] | null>> => async (dispatch) => {
  if (!getUserIdGlobal()) return null;
  const result = await withLoading(getPromotionPaymentMethodAPI);
  const offers = result.data?.filter(({ applyFor }) => methodRow(applyFor)?.hasOffers);
  if (!offers?.length) return null;
  dispatch(setPromotionPaymentMethod(offers));
  return offers;
};

/** A code may ask for a way to pay. */
export const preferPaymentMethod =
  (value: PaymentMethod | undefined): AppThunk =>
  (dispatch, getState) => {
    const method = methodWith(getState(), value);
    if (method) dispatch(setPaymentMethod(method));
  };

interface CodeToBook extends Pick<PromotionQuestion, 'code' | 'serviceId' | 'paymentMethod'> {
  entryPoint?: 'MarketingCampaign' | 'InAppCampaign';
  /** Where to go when the service is not offered. */
  screenName?: PlainScreen;
}

/** Starts a booking with the code of a gift or a campaign already applied. */
export const checkPromotionCodeCampaign =
  ({ entryPoint = 'MarketingCampaign', screenName, ...question }: CodeToBook): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const service = AppSelector.services(getState()).find(({ _id }) => _id === question.serviceId);
    if (!service) return screenName ? go(screenName) : tell('PROMOTION.SERVICE_NOT_OFFERED');
    const result = await withLoading(() => checkPromotion(question));
    if (!result.isSuccess) return handleErrorCheckPromotion(result);
    const { promotion } = result.data;
    const paymentMethod = methodWith(getState(), question.paymentMethod);
    goHome();
    dispatch(startBooking(service, entryPoint, { promotion, ...(paymentMethod && { paymentMethod }) }));
    trackingServiceClick({ serviceName: service.name }, entryPoint, '');
  };

/** The same for campaigns that show in the app. */
export const checkPromotionCodeInAppCampaign = (campaign: Omit<CodeToBook, 'entryPoint'>) =>
  checkPromotionCodeCampaign({ ...campaign, entryPoint: 'InAppCampaign' });
