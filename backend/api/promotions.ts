import { checkPromotionRequestSchema } from '../../src/lib/records/money.ts';
import { refuse } from '../failures.ts';
import { family, operation } from '../operations.ts';
import { checkCode } from '../pricing/promotions.ts';

export const promotions = family('promotion', {
  'check-post-task': operation({
    path: { VN: 'post-task', TH: 'post-task' },
    body: checkPromotionRequestSchema,
    answer({ world, country, customer, body: { promotion, serviceId, date, taskPlace: place = {}, costDetail } }) {
      const service = world.catalogue[country].find(({ _id }) => _id === serviceId) ?? refuse('SERVICE_NOT_FOUND');
      const cities = world.cities[country];
      const timezone = (cities.find(({ name }) => 'city' in place && name === place.city) ?? cities[0])?.timezone ?? '';
      const purchase = { country, service, customer, date, timezone, place, cost: costDetail?.cost };
      return { promotion: checkCode(world, promotion.code, purchase) };
    },
  }),
});

export const paymentOffers = family('api-asker', {
  'get-promotion-payment-method': operation({
    only: ['VN', 'TH', 'ID'],
    answer: ({ world, country, customer }) =>
      world.methodPromotions[country].filter(({ code }) => !customer.usedPromotions.includes(code)),
  }),
});
