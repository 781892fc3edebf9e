import { family, operation } from '../operations.ts';

export const campaigns = family('api-asker', {
  'get-marketing-campaign': operation({ answer: ({ world, country }) => world.campaigns[country] }),
  'get-marketing-campaign-without-login': operation({
    guest: true,
    answer: ({ world, country }) => world.campaigns[country],
  }),
  'get-running-game-campaign': operation({ guest: true, answer: ({ world, country }) => world.games[country] ?? null }),
});
