import { family, operation } from '../operations.ts';
import { inLanguage } from '../world/campaigns.ts';

export const campaigns = family('api-asker', {
  'get-marketing-campaign': operation({
    answer: ({ world, country, customer }) => inLanguage(world.campaigns[country], customer.user.language),
  }),
  'get-marketing-campaign-without-login': operation({
    guest: true,
    // Nobody knows a guest's language; the app begins in English.
    answer: ({ world, country }) => inLanguage(world.campaigns[country], 'en'),
  }),
  'get-running-game-campaign': operation({ guest: true, answer: ({ world, country }) => world.games[country] ?? null }),
});
