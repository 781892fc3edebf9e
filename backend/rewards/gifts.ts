/*
 * Keeps the gifts that customers hold, from handing one out to its use, its end or its move to
 * another customer. All of it works on the one list world.gifts, whose entries are changed in
 * place. Whether a gift still counts is worked out at each reading by isUsed and isOver, and the
 * functions that pass a gift on ask both before they change anything. giveGift also makes the
 * promotion code that ties a gift to its rule for bookings.
 */
import { createHash } from 'node:crypto';
import type { IsoCode } from '../../src/lib/records/common.ts';
import type { UserGift } from '../../src/lib/records/rewards.ts';
import { type Customer, findCustomer } from '../customers.ts';
import { refuse } from '../failures.ts';
import { localTime, momentOf, writeTime, zoneOf } from '../localTime.ts';
import type { World } from '../model.ts';
import type { User } from '../records.ts';
import type { PromotionRule } from '../world/promotions.ts';
import type { Present } from './presents.ts';
import type { HeldGift } from './state.ts';

/**
 * For gifts given without days. Vouchers of a package bring the days of their period instead.
 */
const VALID_DAYS = 30;

/** Short enough to be typed, and the same in every run. */
const codeOf = (id: string) => createHash('sha256').update(`code of ${id}`).digest('hex').slice(0, 9).toUpperCase();

/** So many days ahead: its last day counts whole. */
export function endOfDay(world: World, country: IsoCode, days: number): string {
  // The clock is moved first and the local date read after that, so the country's zone decides the
  // day. At 15:00 on 10 March, 30 days ahead gives 9 April, 23:59 there. 0 means the end of today.
  const timezone = zoneOf(world, country);
  return writeTime(momentOf(localTime(world.clock.text(days * 86_400_000), timezone).date, 23, 59, timezone));
}

/**
 * Copies the present's gift, so the catalogue keeps its own, and puts the copy on top of the list.
 * What is in more is spread last: it can replace a default such as isNew or add a packageId.
 */
export function giveGift(
  world: World,
  { _id: ownerId, isoCode: country }: Pick<User, '_id' | 'isoCode'>,
  { gift, discount, luckyMoney }: Present,
  { _id = world.id('gift'), days = VALID_DAYS, ...more }: Partial<HeldGift> & { _id?: string; days?: number } = {},
): HeldGift {
  const code = codeOf(_id);
  const expired = endOfDay(world, country, days);
  // A discount becomes a rule with the same code and the same end as the gift, and the two must
  // agree. Lucky money gets no code, so isSpent alone marks it as used.
  const held: HeldGift = {
    ownerId,
    country,
    isNew: true,
    gift: { ...gift, _id, type: 'GIFT', expired, ...(!luckyMoney && { promotionCode: code }) },
    ...(discount && { rule: { ...discount, code, until: expired } }),
    ...(luckyMoney && { luckyMoney }),
    ...more,
  };
  world.gifts.unshift(held);
  return held;
}

/** The codes that only this customer's bookings know. */
export const rulesOfGifts = (world: World, country: IsoCode, customer: Customer | undefined): PromotionRule[] =>
  giftsOf(world, country, customer).flatMap(({ rule }) => rule ?? []);

/**
 * Without a customer the list is empty, and so are rulesOfGifts and openGifts, which build on it.
 */
export const giftsOf = (world: World, country: IsoCode, customer: Customer | undefined): HeldGift[] =>
  customer ? world.gifts.filter((held) => held.ownerId === customer.user._id && held.country === country) : [];

/** A code has done its work once a booking has taken it. */
export function isUsed(world: World, { ownerId, gift, isSpent }: HeldGift): boolean {
  // Looks at the present owner: once a gift has changed hands, the codes used by the new owner
  // count.
  const used = findCustomer(world, ownerId)?.usedPromotions ?? [];
  return isSpent === true || (gift.promotionCode !== undefined && used.includes(gift.promotionCode));
}

/**
 * Over from the very moment of expired, hence <=. Types other than GIFT do not run out here.
 */
export const isOver = (world: World, { gift }: HeldGift): boolean =>
  gift.type === 'GIFT' && Date.parse(gift.expired ?? '') <= Number(world.clock.now());

/** Those that can still be used. */
export const openGifts = (world: World, country: IsoCode, customer: Customer | undefined) =>
  giftsOf(world, country, customer).filter((held) => !isUsed(world, held) && !isOver(world, held));

export const shown = (world: World, held: HeldGift): UserGift & { used: boolean } => ({
  ...held.gift,
  used: isUsed(world, held),
});

/**
 * Owner and id have to match together, so a gift that has moved on is no longer found under its
 * old owner.
 */
export const findGift = (world: World, ownerId: string, giftId: string): HeldGift =>
  world.gifts.find((held) => held.ownerId === ownerId && held.gift._id === giftId) ?? refuse('GIFT_NOT_FOUND');

/** From one customer to another, who has the link. */
export function takeSharedGift(world: World, receiver: Customer, sharedUserId: string, giftId: string) {
  const held = findGift(world, sharedUserId, giftId);
  // Each country has its own gifts: an amount off is one of its currency.
  if (held.country !== receiver.user.isoCode) refuse('GIFT_NOT_FOUND');
  // Other types yield no applyFor and are refused below.
  const { applyFor } = held.gift.type === 'GIFT' ? held.gift : {};
  const isForOthers = applyFor?.isAllUsers || applyFor?.isSharePublic;
  if (!isForOthers || isUsed(world, held) || isOver(world, held)) refuse('GIFT_CAN_NOT_SHARE');
  const { user } = receiver;
  // The entry itself changes hands and is not copied: the giver loses it, and the next one to use
  // the link gets GIFT_NOT_FOUND. Id, code and end stay the same.
  Object.assign(held, { ownerId: user._id, isNew: true });
  return { sharedName: findCustomer(world, sharedUserId)?.user.name ?? '' };
}

/** Lucky money goes to one tasker, or to everybody who did a task. */
export function giveLuckyMoney(
  world: World,
  { user }: Customer,
  { giftId, taskerId, taskId }: { giftId: string; taskerId?: string; taskId?: string },
) {
  const held = findGift(world, user._id, giftId);
  const { luckyMoney: promotionAmount } = held;
  if (!promotionAmount || isUsed(world, held) || isOver(world, held)) refuse('GIFT_NOT_FOUND');
  // With a taskId it must be a task of this very customer, and taskerId is ignored.
  const task = world.tasks.find(({ _id, askerId }) => _id === taskId && askerId === user._id);
  const taskers = taskId
    ? (task?.acceptedTasker ?? [])
    : world.taskers[held.country].filter(({ _id }) => _id === taskerId);
  // Companies get none. If that leaves nobody, the call is refused.
  const people = taskers.filter(({ isCompany }) => !isCompany);
  if (people.length === 0 || task?.lixiInfo) refuse('TASKER_NOT_FOUND');
  // Set after the last check, so a refused call leaves the money usable. The lixiInfo written next
  // blocks a second gift for the same task.
  held.isSpent = true;
  if (task) task.lixiInfo = { promotionAmount };
  return { taskers: people.map(({ name }) => ({ name })), promotionAmount };
}
