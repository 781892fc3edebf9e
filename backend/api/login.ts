/*
 * Signs customers in by phone and password or through Google, Facebook or Apple, and signs them
 * out. The three providers share signInWith, which finds the account by its social identity or
 * creates one. Each way in calls checkMayEnter before beginSession, so an account that fails the
 * check gets no session.
 */
import {
  appleSignInRequestSchema,
  facebookSignInRequestSchema,
  googleSignInRequestSchema,
  signInRequestSchema,
  signOutRequestSchema,
} from '../../src/lib/records/account.ts';
import {
  beginSession,
  checkMayEnter,
  customerOf,
  endSession,
  findByPhone,
  hasPassword,
  isEmailUsed,
  newCustomer,
  newcomerId,
  newUser,
} from '../customers.ts';
import { refuse } from '../failures.ts';
import { type Provider, readIdentity, socialOf } from '../identity.ts';
import { family, operation, type Question } from '../operations.ts';

/** An identity without an account gets one, which still lacks its phone. */
function signInWith(provider: Provider, { world, country }: Question, token: string) {
  const identity = readIdentity(provider, token);
  if (!identity) refuse('INVALID_TOKEN', { message: 'The sign-in provider did not confirm this identity' });
  const social = socialOf(identity);
  // Deleted accounts are passed over, so the same identity gets a new account after a deletion.
  let customer = world.customers.find((one) => one.socials.includes(social) && !one.isDeleted);
  if (!customer) {
    const { name, email } = identity;
    const user = newUser(world, newcomerId(), { name, isoCode: country, language: 'en' });
    // An email that is already in use is left off the new account, which then holds only the name;
    // otherwise it counts as verified.
    customer = newCustomer(
      isEmailUsed(world, email) ? user : { ...user, email, emails: [{ address: email, verified: true }] },
      { socials: [social] },
    );
    world.customers.push(customer);
  }
  checkMayEnter(customer);
  const { phone, countryCode } = customer.user;
  // New means without a phone, not created just now: somebody who left before giving a number is
  // still new at the next sign-in.
  return { ...beginSession(world, customer), isNewUser: phone === '', phone, countryCode };
}

export const login = family('user-asker', {
  login: operation({
    guest: true,
    body: signInRequestSchema,
    answer({ world, body }) {
      const customer = findByPhone(world, body.username);
      if (!customer) refuse('USERNAME_PASSWORD_INCORRECT');
      // An inactive account without a password is reported first, since no password could match
      // it.
      if (!customer.password && customer.user.status === 'INACTIVE') refuse('USER_INACTIVE');
      if (!hasPassword(customer, body.password)) refuse('INVALID_PASSWORD');
      checkMayEnter(customer);
      // With the right password an inactive account gets only its status and no session.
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
    // The body carries one of two kinds of token, and the property that is present decides.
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
    answer({ world, token, body }) {
      const session = token || (body.token ?? '');
      // The customer is looked up before the session ends, because the session is what leads to
      // them. Without a push token in the body, no device is removed.
      const customer = customerOf(world, session);
      endSession(world, session);
      if (customer) customer.devices = customer.devices.filter((device) => device !== body.raixPushToken);
    },
  }),
});
