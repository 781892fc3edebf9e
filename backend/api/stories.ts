import { family, operation } from '../operations.ts';

export const stories = family('api-asker', {
  // One shelf for all countries, under the path of Vietnam.
  'get-list-fairy-tale': operation({
    guest: true,
    only: ['VN'],
    anyKey: true,
    answer: ({ world }) => world.stories,
  }),
});
