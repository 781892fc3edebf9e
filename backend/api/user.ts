/*
 * Handles the customer's own account: reading it, changing country, language or profile, verifying
 * an email address and deleting the account. The operations write straight to the customer held in
 * the world, so a later get-user shows the change. Verification is the one step that finishes
 * later, through a timer on the world's clock.
 */
import { z } from 'zod';
import { updateProfileRequestSchema } from '../../src/lib/records/account.ts';
import { isoCodeSchema, localeSchema } from '../../src/lib/records/common.ts';
import { businessFieldsOf } from '../business/companies.ts';
import { beginSession, fullPhone, isEmailUsed } from '../customers.ts';
import { refuse } from '../failures.ts';
import { family, operation } from '../operations.ts';
import { moveTo } from '../wallets.ts';

/**
 * Counted per phone number, not per account.
 */
const DELETIONS_ALLOWED = 3;

export const user = family('user-asker', {
  'get-user': operation({
    // Fields from the business side are spread last and win over the user's own of the same name.
    answer: ({ world, customer: { user: own } }) => ({ ...own, ...businessFieldsOf(world, own) }),
  }),
  'update-last-online': operation({ answer: () => undefined }),
  /** The former session stays good: a start-up that does not read this answer goes on with it. */
  'update-user-country': operation({
    body: z.object({ isoCode: isoCodeSchema }),
    answer({ world, customer, body }) {
      moveTo(customer, body.isoCode);
      return beginSession(world, customer);
    },
  }),
  'update-language': operation({
    body: z.object({ language: localeSchema }),
    answer({ customer, body }) {
      customer.user.language = body.language;
    },
  }),
  'update-profile': operation({
    body: updateProfileRequestSchema,
    answer({ world, customer, body }) {
      if (body.email && isEmailUsed(world, body.email, customer)) refuse('EMAIL_USED');
      // This has to be worked out before Object.assign overwrites the old address. Sending the
      // same address again keeps its verified mark.
      const isNewEmail = body.email !== undefined && body.email !== customer.user.email;
      Object.assign(customer.user, body);
      if (isNewEmail) customer.user.emails = body.email ? [{ address: body.email, verified: false }] : [];
    },
  }),
  /** Somebody who asks for the message opens its link soon. */
  'send-verification-email': operation({
    body: z.object({ email: z.string() }),
    answer({ world, customer, body }) {
      world.calls.record({ path: 'emails', headers: {}, body });
      world.clock.after(3_000, `verify ${customer.user._id}`, () => {
        // The address is looked up when the timer fires, not when the message is asked for. If the
        // customer has changed her email in between, nothing is found and the new one stays
        // unverified.
        const email = customer.user.emails?.find(({ address }) => address === body.email);
        if (email) email.verified = true;
      });
    },
  }),
  'delete-account': operation({
    body: z.object({ reason: z.string() }),
    answer({ world, customer }) {
      const { _id, phone, countryCode } = customer.user;
      // A task that is still NEW does not stand in the way of deletion.
      const isOpen = new Set(['POSTED', 'WAITING_ASKER_CONFIRMATION', 'CONFIRMED']);
      if (customer.kind !== 'ASKER') refuse('USER_TYPE_IS_NOT_ASKER');
      if (world.tasks.some(({ askerId, status }) => askerId === _id && isOpen.has(status)))
        refuse('USER_HAS_ACTIVE_TASK');
      // Earlier deleted accounts are matched by country code and number together. An account
      // without a phone matches none.
      const before = world.customers.filter(
        ({ user, isDeleted }) =>
          isDeleted && phone && fullPhone(user.countryCode, user.phone) === fullPhone(countryCode, phone),
      );
      // With three deleted accounts on the number, the fourth deletion is refused.
      if (before.length >= DELETIONS_ALLOWED) refuse('USER_DELETED_TOO_MANY_TIMES');
      // The record is marked and stays in world.customers, which is what the count above relies on
      // next time.
      customer.isDeleted = true;
      customer.devices = [];
    },
  }),
});
