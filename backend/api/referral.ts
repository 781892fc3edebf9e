/*
 * Gives the referral settings of the country and the list of friends who signed up with the
 * customer's code.
 */
import type { ReferredFriend } from '../../src/lib/records/rewards.ts';
import { family, operation } from '../operations.ts';

export const referral = family('api-asker', {
  'get-referral-setting': operation({ guest: true, answer: ({ world, country }) => world.referrals[country] }),
  'get-referral-friends': operation({
    answer({ world, customer }) {
      // The first test is needed: without it a missing friendCode would equal a missing
      // referralCode, and strangers would show up as friends.
      const friends = world.customers.filter(
        ({ user }) => user.friendCode && user.friendCode === customer.user.referralCode,
      );
      const listFriends: ReferredFriend[] = friends.map(({ user }) => ({
        avatar: user.avatar ?? '',
        phone: user.phone,
        date: user.createdAt ?? world.clock.text(),
        status: user.taskDone > 0 ? 'DONE' : 'NEW',
      }));
      return { listFriends };
    },
  }),
});
