/*
 * Answers what the app asks about a customer's account, from signing in to deleting it, by reading
 * and changing the customers in `world`. Someone who signs up is stored as INACTIVE and gets a
 * code by phone; `validate-activation-code` trades that code for an activation, and `set-password`
 * uses it up, makes the account ACTIVE and begins a session. Someone who comes through a provider
 * gets an account at once and proves the phone afterwards, ending in `update-social-info`.
 * `refuse` ends an operation on the spot, so the lines after it can rely on what it has ruled out.
 */
import { randomBytes } from 'node:crypto';
import { z } from 'zod';
import {
  appleSignInRequestSchema,
  facebookSignInRequestSchema,
  googleSignInRequestSchema,
  resendActivationCodeRequestSchema,
  sendActivationCodeRequestSchema,
  setPasswordRequestSchema,
  signInRequestSchema,
  signOutRequestSchema,
  signUpRequestSchema,
  updateProfileRequestSchema,
  updateSocialInfoRequestSchema,
  validateActivationCodeRequestSchema,
} from '../../src/lib/records/account.ts';
import { isoCodeSchema, localeSchema } from '../../src/lib/records/common.ts';
import {
  beginSession,
  type Customer,
  endAllSessions,
  endSession,
  findByPhone,
  findCustomer,
  fullPhone,
  hashPassword,
  hasPassword,
  isEmailUsed,
  newCustomer,
  redeemCode,
  sendCode,
} from '../customers.ts';
import { refuse } from '../failures.ts';
import { type Provider, readIdentity } from '../identity.ts';
import type { Activation, World } from '../model.ts';
import { family, operation, type Question } from '../operations.ts';

/**
 * How long an activation lasts after its code was accepted, by the clock of `world`.
 */
const ACTIVATION_MINUTES = 15;
const DELETIONS_ALLOWED = 3;

// Sign-in

function checkMayEnter({ kind, user }: Customer) {
  // INACTIVE passes both checks, since the ways to become ACTIVE, such as `set-password`, call
  // this function too.
  if (kind !== 'ASKER') refuse('USER_TYPE_INCORRECT');
  if (user.status === 'LOCKED') refuse('USER_LOCKED');
}

/** An identity without an account gets one, which still lacks its phone. */
function signInWith(provider: Provider, { world, country }: Question, token: string) {
  const identity = readIdentity(provider, token);
  if (!identity) refuse('INVALID_TOKEN', { message: 'The sign-in provider did not confirm this identity' });
  // The provider is part of the key, so that equal ids from two providers don't lead to one
  // account.
  const social = `${provider}:${identity.id}`;
  // A deleted account is passed over: the same identity then starts again with a new one.
  let customer = world.customers.find((one) => one.social === social && !one.isDeleted);
  if (!customer) {
    const { name, email } = identity;
    const user = newUser(world, { name, isoCode: country, language: 'en' });
    // The provider's address is taken over as verified, but not if it is in use already; the
    // account then starts without one.
    customer = newCustomer(
      isEmailUsed(world, email) ? user : { ...user, email, emails: [{ address: email, verified: true }] },
      { social },
    );
    world.customers.push(customer);
  }
  checkMayEnter(customer);
  const { phone, countryCode } = customer.user;
  // Whether somebody is new depends on the phone, not on whether the account was made just now.
  // Who broke off before giving a phone is still new at the next sign-in.
  return { ...beginSession(world, customer), isNewUser: phone === '', phone, countryCode };
}

// Sign-up

const newUser = (world: World, fields: Pick<Customer['user'], 'name' | 'isoCode' | 'language'>): Customer['user'] => ({
  // Not counted: a session of an earlier run must not fit the next newcomer.
  _id: `customer-${randomBytes(6).toString('hex')}`,
  phone: '',
  countryCode: '',
  avatar: '',
  status: 'ACTIVE',
  taskDone: 0,
  point: 0,
  locations: [],
  hospitalLocations: [],
  cities: [],
  taskNoteByServiceV3: [],
  referralCode: randomBytes(4).toString('hex').toUpperCase(),
  createdAt: world.clock.text(),
  ...fields,
});

/**
 * `newUser` makes codes in capitals, so a typed ` ab12cd34 ` finds the owner of `AB12CD34`. The
 * code of a deleted customer has no owner.
 */
const ownerOfCode = (world: World, code: string) =>
  world.customers.find(({ user, isDeleted }) => !isDeleted && user.referralCode === code.trim().toUpperCase());

/** The account of a phone that is going to get a code; nobody learns more than that there is one. */
function sendCodeTo(world: World, phone: string, supplier?: string) {
  const customer = findByPhone(world, phone);
  if (!customer) refuse('USER_NOT_FOUND');
  checkMayEnter(customer);
  return sendCode(world, phone, customer.user._id, supplier);
}

/** What the accepted code allows: once, and not for long. */
function redeemActivation(world: World, fits: (token: string, activation: Activation) => boolean): Customer {
  // Callers look by different things, one by token and user, the other by user and phone, so the
  // entries are searched instead of read by key.
  const found = [...world.activations].find(([token, activation]) => fits(token, activation));
  const customer = found && findCustomer(world, found[1].userId);
  // No match, a customer who is gone and a time that has passed all get the same refusal. At
  // exactly `until` the activation still counts.
  if (!found || !customer || found[1].until < Number(world.clock.now())) refuse('ACTIVATION_CODE_EXPIRED');
  // Taken out before the caller goes on, so it can't be used a second time.
  world.activations.delete(found[0]);
  return customer;
}

/**
 * Operations without `guest` use `customer` unchecked and so depend on a signed-in one. Those with
 * `guest` must do without, as `logout` does.
 */
export const account = family('user-asker', {
  login: operation({
    guest: true,
    body: signInRequestSchema,
    answer({ world, body }) {
      const customer = findByPhone(world, body.username);
      if (!customer) refuse('USERNAME_PASSWORD_INCORRECT');
      // Without this, somebody who signed up but never chose a password would be told that the
      // password is wrong.
      if (!customer.password && customer.user.status === 'INACTIVE') refuse('USER_INACTIVE');
      if (!hasPassword(customer, body.password)) refuse('INVALID_PASSWORD');
      // Comes after the password, so only somebody who knows it learns that the account is locked.
      checkMayEnter(customer);
      // No session yet: the app gets the status alone.
      if (customer.user.status === 'INACTIVE') return { status: 'INACTIVE' };
      return { ...beginSession(world, customer), status: customer.user.status };
    },
  }),
  'login-google': operation({
    guest: true,
    body: googleSignInRequestSchema,
    answer: (question) => signInWith('google', question, question.body.idToken),
  }),
  'login-facebook': operation({
    guest: true,
    body: facebookSignInRequestSchema,
    // The request has one of two shapes, and the field that is present tells which token to read.
    answer: (question) =>
      signInWith(
        'facebook',
        question,
        'accessToken' in question.body ? question.body.accessToken : question.body.authenticationToken,
      ),
  }),
  'login-apple': operation({
    guest: true,
    body: appleSignInRequestSchema,
    answer: (question) => signInWith('apple', question, question.body.accessToken),
  }),
  logout: operation({
    guest: true,
    body: signOutRequestSchema.partial(),
    answer({ world, token, customer, body }) {
      // `||` rather than `??`, so that an empty token also gives way to the one in the body.
      endSession(world, token || (body.token ?? ''));
      // Only the device that signs out is dropped; the customer's other devices stay.
      if (customer) customer.devices = customer.devices.filter((device) => device !== body.raixPushToken);
    },
  }),

  'sign-up-customer': operation({
    guest: true,
    path: { VN: 'sign-up-customer-v2' },
    body: signUpRequestSchema,
    // All refusals come before the first change, so a sign-up that is turned down leaves no
    // half-made customer behind.
    answer({ world, country, body }) {
      const phone = fullPhone(body.countryCode, body.phone);
      const owner = findByPhone(world, phone);
      if (owner && owner.kind !== 'ASKER') refuse('USER_TYPE_INCORRECT');
      // An INACTIVE owner began to sign up and can go on with a new code, which the app can only
      // tell from a refusal of its own.
      if (owner) refuse(owner.user.status === 'INACTIVE' ? 'USER_INACTIVE' : 'PHONE_USED');
      if (body.email && isEmailUsed(world, body.email)) refuse('EMAIL_USED');
      if (body.referralCode && !ownerOfCode(world, body.referralCode)) refuse('REFERRAL_CODE_INVALID');

      const { name, language, countryCode, email } = body;
      const user = newUser(world, { name, language, isoCode: country });
      // The phone is stored apart from its country code. To compare two phones, join both parts
      // with `fullPhone` first.
      Object.assign(user, { phone: body.phone, countryCode, status: 'INACTIVE', appVersion: body.appVersion });
      if (body.referralCode) user.friendCode = body.referralCode;
      if (email) Object.assign(user, { email, emails: [{ address: email, verified: false }] });
      world.customers.push(newCustomer(user));
      return sendCode(world, phone, user._id);
    },
  }),
  /** For a social account that still lacks its phone. */
  'send-activation-code': operation({
    guest: true,
    body: sendActivationCodeRequestSchema,
    answer({ world, body }) {
      const phone = fullPhone(body.countryCode, body.phone);
      const customer = body.userId ? findCustomer(world, body.userId) : findByPhone(world, phone);
      // With a `userId`, the account must come from a provider and still have no phone, so this
      // can't replace a phone that is set. Without one, the phone itself has to belong to a
      // customer.
      if (!customer || (body.userId && (!customer.social || customer.user.phone))) refuse('USER_NOT_FOUND');
      // The code goes to the phone just given but is tied to the account's id; the phone is
      // written to the account only in `update-social-info`.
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
      const activationToken = randomBytes(24).toString('base64url');
      // In milliseconds: 15 × 60,000 = 900,000, so a code accepted at 10:00 can be followed up
      // until 10:15.
      const until = Number(world.clock.now()) + ACTIVATION_MINUTES * 60_000;
      // The phone is kept because `update-social-info` accepts the proof only for the same phone.
      world.activations.set(activationToken, { userId, phone, until });
      return { userId, activationToken };
    },
  }),
  'set-password': operation({
    guest: true,
    body: setPasswordRequestSchema,
    answer({ world, body }) {
      const customer = redeemActivation(
        world,
        (token, { userId }) => token === body.activationToken && userId === body.userId,
      );
      checkMayEnter(customer);
      customer.password = hashPassword(body.password);
      // Has to come before `beginSession`, or the session that is handed out here would end with
      // the old ones.
      endAllSessions(customer);
      // The first password completes a sign-up. For a customer who is ACTIVE already, this is a
      // plain reset.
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
      // The proof must belong to this account and this very phone; a code accepted for another
      // phone doesn't count.
      const newcomer = redeemActivation(world, (_token, proof) => proof.userId === body._id && proof.phone === phone);
      const owner = findByPhone(world, phone);
      if (owner && owner !== newcomer) {
        checkMayEnter(owner);
        // From now on `signInWith` finds the owner by this identity. The newcomer's record is
        // removed below, not just marked as deleted, so that one account is left with it.
        owner.social = newcomer.social;
        if (owner.user.status === 'INACTIVE') owner.user.status = 'ACTIVE';
        world.customers = world.customers.filter((one) => one !== newcomer);
        return { ...beginSession(world, owner), isNewUser: false };
      }
      const { countryCode, isoCode, language, name, friendCode } = body;
      Object.assign(newcomer.user, { phone: body.phone, countryCode, isoCode, language, name });
      // A code that nobody owns is passed over here, while `sign-up-customer` refuses it.
      if (friendCode && ownerOfCode(world, friendCode)) newcomer.user.friendCode = friendCode;
      return { ...beginSession(world, newcomer), isNewUser: true };
    },
  }),

  'get-user': operation({ answer: ({ customer }) => customer.user }),
  'update-last-online': operation({ answer: () => undefined }),
  /** The former session stays good: a start-up that does not read this answer goes on with it. */
  'update-user-country': operation({
    body: z.object({ isoCode: isoCodeSchema }),
    answer({ world, customer, body }) {
      customer.user.isoCode = body.isoCode;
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
      // The customer is named as an exception, so that saving the profile with an unchanged
      // address isn't refused.
      if (body.email && isEmailUsed(world, body.email, customer)) refuse('EMAIL_USED');
      // Must be worked out before `Object.assign` overwrites the old address. An address that
      // isn't sent counts as unchanged.
      const isNewEmail = body.email !== undefined && body.email !== customer.user.email;
      Object.assign(customer.user, body);
      // A new address starts unverified, and an empty one clears the list.
      if (isNewEmail) customer.user.emails = body.email ? [{ address: body.email, verified: false }] : [];
    },
  }),
  /** Somebody who asks for the message opens its link soon. */
  'send-verification-email': operation({
    body: z.object({ email: z.string() }),
    answer({ world, customer, body }) {
      // The message is recorded among the calls instead of being sent.
      world.calls.record({ path: 'emails', headers: {}, body });
      world.clock.after(3_000, `verify ${customer.user._id}`, () => {
        // Looked up when the three seconds are over, not before: if the address was changed in
        // between, nothing is found and the new one stays unverified.
        const email = customer.user.emails?.find(({ address }) => address === body.email);
        if (email) email.verified = true;
      });
    },
  }),
  'delete-account': operation({
    body: z.object({ reason: z.string() }),
    answer({ world, customer }) {
      const { _id, phone, countryCode } = customer.user;
      const isOpen = new Set(['POSTED', 'WAITING_ASKER_CONFIRMATION', 'CONFIRMED']);
      if (customer.kind !== 'ASKER') refuse('USER_TYPE_IS_NOT_ASKER');
      if (world.tasks.some(({ askerId, status }) => askerId === _id && isOpen.has(status)))
        refuse('USER_HAS_ACTIVE_TASK');
      // Deleted customers stay in the list, which makes this count possible. Accounts without a
      // phone are left out, as they would otherwise all count as the same one.
      const before = world.customers.filter(
        ({ user, isDeleted }) =>
          isDeleted && phone && fullPhone(user.countryCode, user.phone) === fullPhone(countryCode, phone),
      );
      // With none, one or two earlier deletions for the phone this one goes through; with three it
      // is refused.
      if (before.length >= DELETIONS_ALLOWED) refuse('USER_DELETED_TOO_MANY_TIMES');
      customer.isDeleted = true;
      // Without devices, the deleted account has no phone left to notify.
      customer.devices = [];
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
      if (!ownerOfCode(world, body.code)) refuse('REFERRAL_CODE_INVALID');
    },
  }),
});
