/*
 * Hands out what the app needs to start in a country, such as settings, cities, versions and
 * referral terms, mostly straight from the world's data for that country. It also lists referred
 * friends and stores a customer's favourite services and anybody's feedback. Both settings
 * requests share one function, which adds what is known of the customer.
 */
import { z } from 'zod';
import { isoCodeSchema, serviceNameSchema } from '../../src/lib/records/common.ts';
import { feedbackRequestSchema } from '../../src/lib/records/foundation.ts';
import type { ReferredFriend } from '../../src/lib/records/rewards.ts';
import { family, operation, type Question } from '../operations.ts';

/**
 * The customer's fields follow the spread and so win over settings of the same name. Without a
 * customer the favourites are an empty list, and isTester appears only for testers.
 */
const settingsOf = ({ world, country, customer }: Question) => ({
  ...world.settings[country],
  favouriteServices: customer?.favouriteServices ?? [],
  ...(customer?.isTester && { isTester: true }),
});

export const settings = family('api-asker', {
  'get-all-settings': operation({ answer: settingsOf }),
  'get-all-settings-without-login': operation({
    guest: true,
    // The customer is taken out even if one is known, so this answer holds nothing personal.
    answer: (question) => settingsOf({ ...question, customer: undefined }),
  }),
  'get-support-city': operation({ guest: true, answer: ({ world, country }) => world.cities[country] }),
  'check-compare-version-app': operation({ guest: true, answer: ({ world, country }) => world.versions[country] }),
  'get-event-config': operation({
    guest: true,
    only: ['VN', 'TH', 'ID'],
    answer: ({ world, country }) => world.preBookings[country],
  }),
  'get-referral-setting': operation({ guest: true, answer: ({ world, country }) => world.referrals[country] }),
  'get-referral-friends': operation({
    answer({ world, customer }) {
      // Customers who came without a code are skipped first; otherwise two missing codes would
      // count as a match.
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
  'add-favourite-services': operation({
    body: z.object({ isoCode: isoCodeSchema.optional(), services: z.array(serviceNameSchema).max(8) }),
    answer({ customer, body }) {
      // The list sent replaces the old one: sending two services after five leaves two, and an
      // empty list clears them all.
      customer.favouriteServices = body.services;
    },
  }),
  'create-feedback': operation({
    guest: true,
    body: feedbackRequestSchema,
    answer({ world, body }) {
      world.feedback.push(body);
    },
  }),
});
