/*
 * Checks a promotion code for a booking that is being made and lists the codes, rewards and
 * payment offers that could go with one. The requests name their fields differently, so the two
 * that need the promotion rules first bring them into one common shape. A shared function then
 * adds the service record and the time zone, and the result goes to checkCode or listCodes.
 */
import { z } from 'zod';
import {
  dateTextSchema,
  type IsoCode,
  type PaymentMethod,
  type TaskPlace,
  taskPlaceSchema,
} from '../../src/lib/records/common.ts';
import { checkPromotionRequestSchema } from '../../src/lib/records/money.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { family, operation } from '../operations.ts';
import { checkCode, listCodes, type Purchase } from '../pricing/promotions.ts';
import { rewardsForService } from '../rewards/shop.ts';

/**
 * Only the service is required, because codes can be listed before a date, a place or a price has
 * been chosen.
 */
interface Job {
  serviceId: string;
  date?: string;
  place?: Partial<TaskPlace>;
  cost?: number;
  method?: PaymentMethod;
}

function purchaseOf(
  world: World,
  country: IsoCode,
  customer: Customer,
  { serviceId, place = {}, ...job }: Job,
): Purchase {
  const service = world.catalogue[country].find(({ _id }) => _id === serviceId) ?? refuse('SERVICE_NOT_FOUND');
  const cities = world.cities[country];
  // An unknown or missing city takes the time zone of the country's first city, so the order of
  // world.cities matters. A country without cities gets an empty text.
  const timezone = (cities.find(({ name }) => name === place.city) ?? cities[0])?.timezone ?? '';
  // What remains in job is date, cost and method, already under the names that Purchase uses.
  // Those that weren't sent stay undefined.
  return { country, service, customer, timezone, place, ...job };
}

export const promotions = family('promotion', {
  'check-post-task': operation({
    path: { VN: 'post-task', TH: 'post-task' },
    body: checkPromotionRequestSchema,
    answer: ({ world, country, customer, body: { promotion, serviceId, date, taskPlace, costDetail, payment } }) => {
      const purchase = purchaseOf(world, country, customer, {
        serviceId,
        date,
        place: taskPlace,
        cost: costDetail?.cost,
        method: payment?.method,
      });
      return { promotion: checkCode(world, promotion.code, purchase) };
    },
  }),
});

const listSchema = z.object({
  serviceId: z.string(),
  taskDate: dateTextSchema.optional(),
  taskCost: z.number().optional(),
  taskPlace: taskPlaceSchema.partial().optional(),
});

export const paymentOffers = family('api-asker', {
  'get-gift-v2': operation({
    body: listSchema,
    // The renames turn taskDate, taskCost and taskPlace into the names of Job. This request
    // carries no payment method, so method stays unset.
    answer: ({ world, country, customer, body: { serviceId, taskDate: date, taskCost: cost, taskPlace: place } }) =>
      listCodes(world, purchaseOf(world, country, customer, { serviceId, date, cost, place })),
  }),
  /** What points could buy for this booking. */
  'get-rewards-for-book-task': operation({
    body: z.object({ serviceId: z.string() }),
    answer: ({ world, country, body }) => rewardsForService(world, country, body.serviceId),
  }),
  'get-promotion-payment-method': operation({
    only: ['VN', 'TH', 'ID'],
    // An offer drops out once its code is among the customer's usedPromotions.
    answer: ({ world, country, customer }) =>
      world.methodPromotions[country].filter(({ code }) => !customer.usedPromotions.includes(code)),
  }),
});
