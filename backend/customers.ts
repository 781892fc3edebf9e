import { createHash, createHmac, randomBytes, randomInt, scryptSync, timingSafeEqual } from 'node:crypto';
import type { Session } from '../src/lib/records/account.ts';
import type { IsoCode, ServiceName } from '../src/lib/records/common.ts';
import type { FinancialAccount, OutstandingDebt, PaymentCard, PaymentCardList } from '../src/lib/records/money.ts';
import { keys } from './environment.ts';
import { refuse } from './failures.ts';
import type { World } from './model.ts';
import type { User } from './records.ts';
import type { Movement } from './wallets.ts';

/** An amount of a past task that is still unpaid. */
export interface Debt extends OutstandingDebt {
  taskId?: string;
}

/** What a customer has in one country. */
export interface Purse {
  wallet: FinancialAccount;
  /** The latest first. */
  transactions: Movement[];
}

/** A customer's record, and what of the account no answer shows. */
export interface Customer extends Purse {
  user: User;
  kind: 'ASKER' | 'TASKER';
  isDeleted?: boolean;
  /** Salted hash of the digest that the app sends; absent until a password is set. */
  password?: string;
  /** Identities at sign-in providers: "google:id". */
  socials: string[];
  /** Sessions begun so far, and those that have ended. */
  sessions: number;
  endedSessions: number[];
  /** Sees services that are still to come. */
  isTester?: boolean;
  /** Money of the countries where the customer was before. */
  abroad?: Partial<Record<IsoCode, Purse>>;
  cards: PaymentCard[];
  trueMoneyWallet?: PaymentCardList['trueMoneyWallet'];
  debts: Debt[];
  favouriteServices: ServiceName[];
  favouriteTaskers: string[];
  blockedTaskers: string[];
  /** Codes and offers that have done their work. */
  usedPromotions: string[];
  /** Tasks that the customer does not want to be asked about. */
  closedRatings: string[];
  /** Where push messages go. */
  devices: string[];
}

export const newPurse = (): Purse => ({ wallet: { FMainAccount: 0 }, transactions: [] });

export const newCustomer = (user: User, more: Partial<Customer> = {}): Customer => ({
  user,
  kind: 'ASKER',
  socials: [],
  sessions: 0,
  endedSessions: [],
  ...newPurse(),
  cards: [],
  debts: [],
  favouriteServices: [],
  favouriteTaskers: [],
  blockedTaskers: [],
  usedPromotions: [],
  closedRatings: [],
  devices: [],
  ...more,
});

/** An account at its beginning. */
export const newUser = (
  world: World,
  _id: string,
  fields: Pick<User, 'name' | 'isoCode' | 'language'> & Partial<User>,
): User => ({
  _id,
  phone: '',
  countryCode: '',
  avatar: '',
  status: 'ACTIVE',
  taskDone: 0,
  point: 0,
  locations: [],
  hospitalLocations: [],
  housekeepingLocations: [],
  cities: [],
  taskNoteByServiceV3: [],
  referralCode: createHash('sha256').update(_id).digest('hex').slice(0, 8).toUpperCase(),
  createdAt: world.clock.text(),
  ...fields,
});

/** Not counted: a session of an earlier run must not fit the next newcomer. */
export const newcomerId = () => `customer-${randomBytes(6).toString('hex')}`;

export const DIAL_CODES: Record<IsoCode, string> = { VN: '+84', TH: '+66', ID: '+62', MY: '+60' };

/** Without telling by its duration how much of it fits. */
export function same(a: string, b: string): boolean {
  const [given, expected] = [Buffer.from(a), Buffer.from(b)];
  return given.length === expected.length && timingSafeEqual(given, expected);
}

// Finding

/** One spelling for a number that comes with or without its leading 0. */
export const fullPhone = (countryCode: string, phone: string) =>
  countryCode.replace(/\D/g, '') + phone.replace(/\D/g, '').replace(/^0/, '');

export const findCustomer = (world: World, id: string) => world.customers.find(({ user }) => user._id === id);

export const findByPhone = (world: World, phone: string) =>
  world.customers.find(
    ({ user, isDeleted }) => !isDeleted && user.phone !== '' && fullPhone(user.countryCode, user.phone) === phone,
  );

export const isEmailUsed = (world: World, email: string, by?: Customer) =>
  world.customers.some(
    (customer) =>
      customer !== by &&
      !customer.isDeleted &&
      // A sign-up that never proved its number holds nothing.
      customer.user.status !== 'INACTIVE' &&
      customer.user.email?.toLowerCase() === email.trim().toLowerCase(),
  );

export const ownerOfCode = (world: World, code: string) =>
  world.customers.find(({ user, isDeleted }) => !isDeleted && user.referralCode === code.trim().toUpperCase());

export function checkMayEnter({ kind, user }: Customer) {
  if (kind !== 'ASKER') refuse('USER_TYPE_INCORRECT');
  if (user.status === 'LOCKED') refuse('USER_LOCKED');
}

// Passwords

/** What the app sends in place of a password. */
export const passwordDigest = (password: string) => createHash('sha256').update(password).digest('hex');

const hash = (digest: string, salt: string) => scryptSync(digest, salt, 32, { N: 4096 }).toString('hex');

export function hashPassword(digest: string): string {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${hash(digest, salt)}`;
}

export function hasPassword({ password }: Customer, digest: string): boolean {
  const [salt, expected] = password?.split(':') ?? [];
  return salt !== undefined && expected !== undefined && same(hash(digest, salt), expected);
}

// Sessions. A token says whose it is and is signed, so that those of the demo customers outlive a restart.

const SESSION_DAYS = 30;

export const sign = (text: string) => createHmac('sha256', keys.session).update(text).digest('base64url');
const tokenOf = (kind: 'session' | 'refresh', id: string, number: number) =>
  `${id}.${number}.${sign(`${kind}.${id}.${number}`)}`;

export function beginSession(world: World, customer: Customer): Session {
  const { _id, isoCode } = customer.user;
  customer.sessions += 1;
  return {
    userId: _id,
    token: tokenOf('session', _id, customer.sessions),
    refreshToken: tokenOf('refresh', _id, customer.sessions),
    expiredAt: world.clock.text(SESSION_DAYS * 86_400_000),
    isoCode,
  };
}

function readToken(world: World, token: string) {
  const [id = '', number = ''] = token.split('.');
  const customer = findCustomer(world, id);
  if (!customer || !same(token, tokenOf('session', id, Number(number)))) return undefined;
  return { customer, number: Number(number) };
}

export function customerOf(world: World, token: string): Customer | undefined {
  const session = readToken(world, token);
  return session?.customer.endedSessions.includes(session.number) ? undefined : session?.customer;
}

export function endSession(world: World, token: string) {
  const session = readToken(world, token);
  session?.customer.endedSessions.push(session.number);
}

export function endAllSessions(customer: Customer) {
  customer.endedSessions = Array.from({ length: customer.sessions }, (_, index) => index + 1);
}

// One-time codes

export interface OneTimeCode {
  code: string;
  /** Account that the accepted code opens. */
  userId: string;
  until: number;
  attemptsLeft: number;
}

const CODE_MINUTES = 5;
const CODE_ATTEMPTS = 5;
const CODES_AN_HOUR = 6;

export function sendCode(world: World, phone: string, userId: string, supplier = 'SMS') {
  const now = Number(world.clock.now());
  const sent = (world.codesSent.get(phone) ?? []).filter((at) => at > now - 3_600_000);
  if (sent.length >= CODES_AN_HOUR) refuse('MAX_SMS_RESEND_ACTIVATION');
  world.codesSent.set(phone, [...sent, now]);

  const code = String(randomInt(1_000_000)).padStart(6, '0');
  world.codes.set(phone, { code, userId, until: now + CODE_MINUTES * 60_000, attemptsLeft: CODE_ATTEMPTS });
  world.calls.record({ path: 'sms', headers: {}, body: { phone: `+${phone}`, code, supplier } });
  console.log(`${supplier} to +${phone}: ${code}`);
  return { supplier };
}

/** The account that the code opens. It works once, for some minutes and a few tries. */
export function redeemCode(world: World, phone: string, code: string): string {
  const sent = world.codes.get(phone);
  if (!sent || sent.until < Number(world.clock.now()) || sent.attemptsLeft === 0) refuse('ACTIVATION_CODE_EXPIRED');
  sent.attemptsLeft -= 1;
  if (!same(sent.code, code)) refuse('ACTIVATION_CODE_INVALID');
  world.codes.delete(phone);
  return sent.userId;
}
