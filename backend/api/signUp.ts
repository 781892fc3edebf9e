/*
 * Registers a new customer and checks the codes that one may bring along. The sign-up first goes
 * through its refusals for phone, email and referral code, then builds the user, adds the customer
 * to the world, welcomes the friend and sends a code to the phone. Since the refusals come before
 * the first write, a failed sign-up leaves no account behind.
 */
import { z } from 'zod';
import { signUpRequestSchema } from '../../src/lib/records/account.ts';
import {
  findByPhone,
  fullPhone,
  isEmailUsed,
  newCustomer,
  newcomerId,
  newUser,
  ownerOfCode,
  sendCode,
} from '../customers.ts';
import { refuse } from '../failures.ts';
import { family, operation } from '../operations.ts';
import { welcomeFriend } from '../rewards/referral.ts';

export const signUp = family('user-asker', {
  'sign-up-customer': operation({
    guest: true,
    path: { VN: 'sign-up-customer-v2' },
    body: signUpRequestSchema,
    answer({ world, country, body }) {
      const phone = fullPhone(body.countryCode, body.phone);
      const owner = findByPhone(world, phone);
      // The kind is tested first, so a number held by another kind of user gets its own answer
      // whatever the status of that account.
      if (owner && owner.kind !== 'ASKER') refuse('USER_TYPE_INCORRECT');
      if (owner) refuse(owner.user.status === 'INACTIVE' ? 'USER_INACTIVE' : 'PHONE_USED');
      if (body.email && isEmailUsed(world, body.email)) refuse('EMAIL_USED');
      const friend = body.referralCode ? ownerOfCode(world, body.referralCode) : undefined;
      // A code that belongs to nobody stops the sign-up and isn't silently dropped.
      if (body.referralCode && !friend) refuse('REFERRAL_CODE_INVALID');

      const { name, language, countryCode, email } = body;
      const user = newUser(world, newcomerId(), { name, language, isoCode: country });
      // The account starts as INACTIVE. Signing up again with the same number while it is so gives
      // USER_INACTIVE and not PHONE_USED.
      Object.assign(user, { phone: body.phone, countryCode, status: 'INACTIVE', appVersion: body.appVersion });
      // This is the field that the list of referred friends compares with a customer's own
      // referralCode.
      if (friend) user.friendCode = friend.user.referralCode;
      if (email) Object.assign(user, { email, emails: [{ address: email, verified: false }] });
      const customer = newCustomer(user);
      world.customers.push(customer);
      welcomeFriend(world, customer);
      // The code goes to the full number, while the user keeps the number and the country code
      // apart.
      return sendCode(world, phone, user._id);
    },
  }),
});

/** The same code serves a friend's invitation and a sign-up offer. */
export const signUpOffers = family('promotion', {
  'sign-up': operation({
    guest: true,
    path: { ID: 'check', MY: 'check' },
    body: z.object({ code: z.string() }),
    answer({ world, body }) {
      // A valid code gets an empty answer; only the refusal carries a message.
      if (!ownerOfCode(world, body.code)) refuse('REFERRAL_CODE_INVALID');
    },
  }),
});
