/*
 * Asks the backend about discounts: whether one code fits a booking, and which gifts, rewards and
 * offers for ways to pay there are to choose from. What is known of the booking comes in as one
 * record, which the check turns into a nested body and the gift list into a flat one. The country
 * is read from global state when a body is built.
 */
import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import { HAS_EXTRAS } from '@/lib/constants/countries.ts';
import type { PaymentMethod } from '@/lib/constants/payments.ts';
import { getVersionAppName } from '@/lib/device/build';
import { getIsoCodeGlobal, getUserIdGlobal } from '@/lib/globals';
import type { TaskPlace } from '@/lib/records/common.ts';
import type { PaymentMethodPromotion, Promotion } from '@/lib/records/money.ts';
import type { Incentive, UserGift } from '@/lib/records/rewards.ts';

/** What a code is checked against; the more is known of the booking, the surer the answer. */
export interface PromotionQuestion {
  code: string;
  serviceId: string;
  taskDate?: string;
  taskPlace?: TaskPlace;
  finalCost?: number;
  cost?: number;
  paymentMethod?: PaymentMethod;
}

/**
 * The date goes out in UTC without fractions of a second: a start at 09:00:00.000+07:00 becomes
 * 02:00:00Z. A taskDate that Date cannot read makes toISOString throw. An amount of 0 counts as
 * unknown, so finalCost 0 with cost 300 sends a costDetail with cost alone, and without both there
 * is no costDetail.
 */
const toBody = ({ code, serviceId, taskDate, taskPlace, finalCost, cost, paymentMethod }: PromotionQuestion) => ({
  promotion: { code },
  askerId: getUserIdGlobal(),
  serviceId,
  isoCode: getIsoCodeGlobal(),
  date: taskDate && new Date(taskDate).toISOString().replace(/\.\d+/, ''),
  taskPlace,
  ...((finalCost || cost) && { costDetail: { ...(finalCost && { finalCost }), ...(cost && { cost }) } }),
  ...(paymentMethod && { payment: { method: paymentMethod } }),
});

export const { checkPromotion } = countryFamily(PATHS.promotion, {
  checkPromotion: operation<[PromotionQuestion], { promotion: Promotion }>('check-post-task', {
    path: { VN: 'post-task', TH: 'post-task' },
    body: toBody,
  }),
});

export const { getPromotionByService, getRewardsByTask, getPromotionPaymentMethodAPI } = countryFamily(PATHS.apiAsker, {
  /** Codes and gifts that the customer can choose from for a booking. */
  getPromotionByService: list<[Omit<PromotionQuestion, 'code'>], UserGift>('get-gift-v2', {
    // Here taskDate goes out as it came, unlike in toBody, and only cost is sent, as taskCost; a
    // finalCost in the question is ignored.
    body: ({ serviceId, taskDate, cost, taskPlace, paymentMethod }) => ({
      serviceId,
      taskDate,
      taskCost: cost,
      isoCode: getIsoCodeGlobal(),
      taskPlace,
      ...(paymentMethod && { paymentMethod }),
    }),
  }),
  /** Rewards whose code this service takes. */
  getRewardsByTask: list<[serviceId: string], Incentive>('get-rewards-for-book-task', {
    body: (serviceId) => ({ serviceId, isoCode: getIsoCodeGlobal() }),
  }),
  getPromotionPaymentMethodAPI: list<[], PaymentMethodPromotion>('get-promotion-payment-method', {
    only: HAS_EXTRAS,
    body: () => ({ isoCode: getIsoCodeGlobal(), appVersion: getVersionAppName() }),
  }),
});
