import { family, operation } from '../operations.ts';

export const rewards = family('api-asker', {
  'get-special-incentive': operation({ guest: true, answer: ({ world, country }) => world.incentives[country] }),
  'get-rewards-flash-sale': operation({ guest: true, answer: ({ world, country }) => world.flashSales[country] }),
  'count-new-gift-v2': operation({ answer: ({ customer }) => ({ totalNewGifts: customer.newGifts }) }),
});
