/*
 * Lets a guest prove ownership of a phone and then get into an account. The sending operations put
 * a code on its way to the phone, validate-activation-code exchanges that code for an entry in
 * world.activations, and set-password or update-social-info spends the entry through
 * redeemActivation before a session begins. The entry ties a user id and a full phone to a
 * deadline, so the steps work in this order, and one entry serves once.
 */
import { randomBytes } from 'node:crypto';
import {
  resendActivationCodeRequestSchema,
  sendActivationCodeRequestSchema,
  setPasswordRequestSchema,
  updateSocialInfoRequestSchema,
  validateActivationCodeRequestSchema,
} from '../../src/lib/records/account.ts';
import {
  beginSession,
  type Customer,
  checkMayEnter,
  endAllSessions,
  findByPhone,
  findCustomer,
  fullPhone,
  hashPassword,
  ownerOfCode,
  redeemCode,
  sendCode,
} from '../customers.ts';
import { refuse } from '../failures.ts';
import type { Activation, World } from '../model.ts';
import { family, operation } from '../operations.ts';
import { welcomeFriend } from '../rewards/referral.ts';

/**
 * Counted from the moment the code is accepted, not from when it was sent.
 */
const ACTIVATION_MINUTES = 15;

/** The account of a phone that is going to get a code; nobody learns more than that there is one. */
function sendCodeTo(world: World, phone: string, supplier?: string) {
  const customer = findByPhone(world, phone);
  // refuse does not return, so the lines below can rely on a customer being there.
  if (!customer) refuse('USER_NOT_FOUND');
  checkMayEnter(customer);
  return sendCode(world, phone, customer.user._id, supplier);
}

/** What the accepted code allows: once, and not for long. */
function redeemActivation(world: World, fits: (token: string, activation: Activation) => boolean): Customer {
  // The map is spread into pairs because callers match on the token, on the activation or on both;
  // the first match in order of insertion is taken.
  const found = [...world.activations].find(([token, activation]) => fits(token, activation));
  const customer = found && findCustomer(world, found[1].userId);
  // No match, an account that has gone and a passed deadline all give the same refusal. The
  // comparison is strict, so an activation still works at exactly its until.
  if (!found || !customer || found[1].until < Number(world.clock.now())) refuse('ACTIVATION_CODE_EXPIRED');
  // Deleting it here is what limits it to one use. It stays spent even if the caller refuses
  // afterwards, for example in checkMayEnter.
  world.activations.delete(found[0]);
  return customer;
}

export const activation = family('user-asker', {
  /** For a social account that still lacks its phone. */
  'send-activation-code': operation({
    guest: true,
    body: sendActivationCodeRequestSchema,
    answer({ world, body }) {
      const phone = fullPhone(body.countryCode, body.phone);
      const customer = body.userId ? findCustomer(world, body.userId) : findByPhone(world, phone);
      // With a userId the account must have a social login and no phone yet; without one, it is
      // enough that the phone leads to an account.
      if (!customer || (body.userId && (!customer.socials.length || customer.user.phone))) refuse('USER_NOT_FOUND');
      return sendCode(world, phone, customer.user._id);
    },
  }),
  'resend-activation-code': operation({
    guest: true,
    body: resendActivationCodeRequestSchema,
    answer: ({ world, body }) => sendCodeTo(world, fullPhone(body.countryCode, body.phone), body.supplier),
  }),
  'send-password-reset-code': operation({
    guest: true,
    body: resendActivationCodeRequestSchema,
    answer: ({ world, body }) => sendCodeTo(world, fullPhone(body.countryCode, body.phone), body.supplier),
  }),
  'validate-activation-code': operation({
    guest: true,
    body: validateActivationCodeRequestSchema,
    answer({ world, body }) {
      const phone = fullPhone(body.countryCode, body.phone);
      const userId = redeemCode(world, phone, body.code);
      // 24 random bytes become 32 base64url characters, which need no escaping in a URL.
      const activationToken = randomBytes(24).toString('base64url');
      // Milliseconds on the world's clock: a code accepted at 1,000,000 gives 1,000,000 + 15 *
      // 60,000 = 1,900,000.
      const until = Number(world.clock.now()) + ACTIVATION_MINUTES * 60_000;
      world.activations.set(activationToken, { userId, phone, until });
      return { userId, activationToken };
    },
  }),
  'set-password': operation({
    guest: true,
    body: setPasswordRequestSchema,
    answer({ world, body }) {
      // The token has to belong to the user id in the same request, or the password of another
      // account could be set.
      const customer = redeemActivation(
        world,
        (token, { userId }) => token === body.activationToken && userId === body.userId,
      );
      checkMayEnter(customer);
      customer.password = hashPassword(body.password);
      // Old sessions end before the new one begins; in the other order the new one would end with
      // them.
      endAllSessions(customer);
      // INACTIVE is the one status lifted here; others stay as they are.
      if (customer.user.status === 'INACTIVE') customer.user.status = 'ACTIVE';
      return beginSession(world, customer);
    },
  }),
  /** The phone may belong to somebody already: then it is the same person, who gets that account. */
  'update-social-info': operation({
    guest: true,
    body: updateSocialInfoRequestSchema,
    answer({ world, body }) {
      const phone = fullPhone(body.countryCode, body.phone);
      // The proof must be for this very phone, so a code accepted for one number cannot attach
      // another.
      const newcomer = redeemActivation(world, (_token, proof) => proof.userId === body._id && proof.phone === phone);
      const owner = findByPhone(world, phone);
      // Compared by identity: the phone may already be the newcomer's own, and then there is
      // nothing to merge.
      if (owner && owner !== newcomer) {
        checkMayEnter(owner);
        // The social logins move to the owner before the newcomer's record is dropped, so they now
        // lead to the older account.
        owner.socials.push(...newcomer.socials);
        if (owner.user.status === 'INACTIVE') owner.user.status = 'ACTIVE';
        world.customers = world.customers.filter((one) => one !== newcomer);
        return { ...beginSession(world, owner), isNewUser: false };
      }
      const { countryCode, isoCode, language, name, friendCode } = body;
      // The record keeps the phone as sent, next to its countryCode; the joined form from
      // fullPhone serves the lookups above.
      Object.assign(newcomer.user, { phone: body.phone, countryCode, isoCode, language, name });
      // A friend code that belongs to nobody is passed over and does not stop the registration. It
      // has to be settled before welcomeFriend, which is given just the world and the newcomer.
      const friend = friendCode ? ownerOfCode(world, friendCode) : undefined;
      if (friend) newcomer.user.friendCode = friend.user.referralCode;
      welcomeFriend(world, newcomer);
      return { ...beginSession(world, newcomer), isNewUser: true };
    },
  }),
});
