import { checkPromotion, getPromotionPaymentMethodAPI, type PromotionQuestion } from '@/api/promotions';
import { PAYMENT_METHOD, PAYMENT_METHOD_LIST, type PaymentMethod } from '@/lib/constants/payments.ts';
import { HomeType } from '@/lib/constants/services.ts';
import { type DateInput, DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { handleErrorCheckPromotion } from '@/lib/dialogs/errors';
import { getUserIdGlobal } from '@/lib/globals';
import { go, goBack, goHome, type PlainScreen } from '@/lib/navigation';
import type { PaymentMethodPromotion } from '@/lib/records/money.ts';
import type { ServiceRequirement } from '@/lib/records/services.ts';
import { AppSelector, withLoading } from '@/state/app/app';
import type { AppThunk } from '@/state/store';
import {
  _setPromotion,
  setAddOnService,
  setAddons,
  setDateTime,
  setIsPreferredPaymentMethod,
  setPaymentMethod,
  setPromotionPaymentMethod,
  startBooking,
} from './booking';
import { endDraft } from './draft';

// Changes of a booking in the making that take more than setting a field.

/** Adds an extra, or takes it away. */
export const addOnService =
  (extra: ServiceRequirement): AppThunk =>
  (dispatch, getState) => {
    const { addOnService: extras } = getState().postTask;
    const others = extras.filter(({ type }) => type !== extra.type);
    dispatch(setAddOnService(others.length < extras.length ? others : [...extras, extra]));
  };

export const changeDateTime =
  (date: DateInput): AppThunk =>
  (dispatch, getState) => {
    const { date: before } = getState().postTask;
    if (before && DateTimeHelpers.checkIsSame({ firstDate: date, secondDate: before })) return;
    dispatch(setDateTime(date));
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

/** Takes a code over into the booking and goes back to it; a refused one is explained and gone. */
export const checkPromotionCode =
  (question: PromotionQuestion): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const result = await withLoading(() => checkPromotion(question));
    dispatch(_setPromotion(result.isSuccess ? result.data.promotion : null));
    if (result.isSuccess) goBack();
    else void handleErrorCheckPromotion(result);
  };

const OFFERED: readonly PaymentMethod[] = [PAYMENT_METHOD.trueMoney, PAYMENT_METHOD.shopeePay];

/** What the customer saves by paying in another way; null where there is nothing. */
export const getPromotionPaymentMethod = (): AppThunk<Promise<PaymentMethodPromotion[] | null>> => async (dispatch) => {
  if (!getUserIdGlobal()) return null;
  const result = await withLoading(getPromotionPaymentMethodAPI);
  const offers = result.data?.filter(({ applyFor }) => OFFERED.includes(applyFor));
  if (!offers?.length) return null;
  dispatch(setPromotionPaymentMethod(offers));
  return offers;
};

interface Campaign extends Pick<PromotionQuestion, 'code' | 'serviceId' | 'paymentMethod'> {
  /** Where to go when the service is not offered. */
  screenName?: PlainScreen;
}

/** A campaign in the app starts a booking with its code already applied. */
export const checkPromotionCodeInAppCampaign =
  ({ screenName, ...question }: Campaign): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const result = await withLoading(() => checkPromotion(question));
    if (!result.isSuccess) {
      dispatch(_setPromotion(null));
      void handleErrorCheckPromotion(result);
      return;
    }
    dispatch(endDraft());
    dispatch(_setPromotion(result.data.promotion));
    const method = PAYMENT_METHOD_LIST.find(({ value }) => value === question.paymentMethod);
    if (method) {
      dispatch(setPaymentMethod(method));
      dispatch(setIsPreferredPaymentMethod(true));
    }
    goHome();
    const service = AppSelector.services(getState()).find(({ _id }) => _id === question.serviceId);
    if (service) dispatch(startBooking(service, 'InAppCampaign'));
    else if (screenName) go(screenName);
  };
