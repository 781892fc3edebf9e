/*
 * Sells rewards and secret boxes for points. The lists start from onOffer, which drops what has
 * ended, and most prices pass through offered, which applies the flash sale of the moment. redeem
 * and openBox take the points first and give the gifts after that, so a customer who has too few
 * gets nothing. Prices are worked out anew on each call and not stored, so one seen before a sale
 * ends can be higher when it is paid.
 */
import type { IsoCode } from '../../src/lib/records/common.ts';
import type {
  BundleQuery,
  DrawnGift,
  Incentive,
  RedeemAnswer,
  RewardDetail,
  RewardGroup,
  RewardQuery,
} from '../../src/lib/records/rewards.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import { page, plain } from '../lists.ts';
import { localTime, momentOf, zoneOf } from '../localTime.ts';
import type { World } from '../model.ts';
import { t } from '../world/texts.ts';
import type { Reward } from './catalogue.ts';
import { giveGift } from './gifts.ts';
import { movePoints } from './points.ts';

/** A sale ends at noon and at midnight, and the next one begins. */
function saleEnd(world: World, country: IsoCode): number {
  const zone = zoneOf(world, country);
  const now = world.clock.now();
  const { date, hour } = localTime(now, zone);
  // At 9:30 local time the sale ends at 12:00, at 15:00 at hour 24, which is the coming midnight.
  // An end that somebody has set wins, even one that has passed: then there is no sale until it is
  // changed.
  return world.saleEnds[country] ?? Number(momentOf(date, hour < 12 ? 12 : 24, 0, zone));
}

const isSale = (world: World, country: IsoCode) => saleEnd(world, country) > Number(world.clock.now());

/** As it is sold at this moment. */
function offered(world: World, country: IsoCode, { incentive, sale }: Reward): Incentive {
  // The sale is in percent: 150 points at 25 make 112.5, rounded to 113. The incentive is copied,
  // so the catalogue keeps its full price for when the sale is over.
  if (!sale || !isSale(world, country)) return incentive;
  const { point } = incentive;
  return { ...incentive, point: Math.round(point * (1 - sale / 100)), originalPoint: point, discountPercent: sale };
}

/**
 * A reward without an end date is not on offer: its date parses to NaN, which is never greater
 * than now.
 */
const onOffer = (world: World, country: IsoCode) =>
  world.rewards[country].filter(({ incentive }) => Date.parse(incentive.endDate ?? '') > Number(world.clock.now()));

/** The dearest ones that the customer's points pay for; a guest sees the newest. */
export function recommended(world: World, country: IsoCode, customer?: Customer): Incentive[] {
  const all = onOffer(world, country).map((reward) => offered(world, country, reward));
  // Compared at the price of the moment, so a sale can bring a reward within reach. A guest counts
  // as having 0 points and can afford nothing; neither can a customer with too few, who then sees
  // the same list as a guest.
  const affordable = all.filter(({ point }) => point > 0 && point <= (customer?.user.point ?? 0));
  return (affordable.length > 0 ? affordable.sort((a, b) => b.point - a.point) : all).slice(0, 8);
}

/**
 * Goes by the catalogue's own discountPercent; what is cheaper through the flash sale alone
 * doesn't count.
 */
export const deals = (world: World, country: IsoCode): Incentive[] =>
  onOffer(world, country)
    .filter(({ incentive }) => incentive.discountPercent)
    .map(({ incentive }) => incentive);

/** Vouchers that this service takes. */
export const rewardsForService = (world: World, country: IsoCode, serviceId: string): Incentive[] =>
  onOffer(world, country)
    .filter(({ present: { discount, gift } }) => {
      // An empty list stands for every service. A present without a discount is no voucher for a
      // booking and falls out below.
      const services = gift.applyFor?.service ?? [];
      return discount && (services.length === 0 || services.includes(serviceId));
    })
    .map((reward) => offered(world, country, reward));

const texts = {
  RECOMMEND_FOR_YOU: t(
    'Picked for you',
    'Dành cho bạn',
    'แนะนำสำหรับคุณ',
    'Pilihan untukmu',
    'Pilihan untuk anda',
    '추천 리워드',
  ),
  TOP_DEAL: t(
    'For fewer points',
    'Đổi ít điểm hơn',
    'ใช้คะแนนน้อยลง',
    'Poin lebih hemat',
    'zuPoint lebih jimat',
    '포인트 할인',
  ),
  FLASH_SALE: t('Flash sale', 'Flash sale', 'แฟลชเซล', 'Flash sale', 'Jualan kilat', '타임 세일'),
};

export function flashSale(world: World, country: IsoCode): RewardGroup | undefined {
  if (!isSale(world, country)) return undefined;
  return {
    type: 'FLASH_SALE',
    text: texts.FLASH_SALE,
    rewards: onOffer(world, country)
      .filter(({ sale }) => sale)
      .map((reward) => offered(world, country, reward)),
    // Swedish writes dates as the app reads them.
    endDate: new Date(saleEnd(world, country)).toLocaleString('sv-SE', { timeZone: zoneOf(world, country) }),
  };
}

const groupOf = (type: RewardGroup['type'], rewards: Incentive[]): RewardGroup => ({
  type,
  text: texts[type],
  rewards,
});

export function rewardsHome(world: World, country: IsoCode, customer: Customer | undefined): RewardGroup[] {
  const groups = [
    flashSale(world, country),
    groupOf('RECOMMEND_FOR_YOU', recommended(world, country, customer)),
    groupOf('TOP_DEAL', deals(world, country)),
  ];
  // Drops the sale when there is none and groups without rewards, so that no heading stands alone.
  // The cast is for the compiler, which may not conclude this from the filter.
  return groups.filter((group) => group !== undefined && group.rewards.length > 0) as RewardGroup[];
}

export function searchRewards(
  world: World,
  country: IsoCode,
  customer: Customer | undefined,
  { filterBy = {}, sortBy, ...paging }: RewardQuery,
): Incentive[] {
  const { type, categoryName, exchangedPoint, searchText = '' } = filterBy;
  // Functions, so that only the group asked for is worked out.
  const ofGroup = {
    RECOMMEND_FOR_YOU: () => recommended(world, country, customer),
    TOP_DEAL: () => deals(world, country),
    FLASH_SALE: () => flashSale(world, country)?.rewards ?? [],
  };
  // Undefined without a type, and then no reward is held back. With RECOMMEND_FOR_YOU the search
  // stays within the eight at most that recommended returns.
  const ids = type && new Set(ofGroup[type]().map(({ _id }) => _id));
  // Title and brand are searched in all their languages, with both sides put through plain. An
  // empty search text is part of every word and so lets everything through. The limit on points
  // comes after offered, as it is meant for the price that is paid.
  const found = onOffer(world, country)
    .filter(({ incentive: { _id, title, brandText }, category }) => {
      const words = [title, brandText].flatMap((text) => Object.values(text ?? {})).map(plain);
      return (
        (!ids || ids.has(_id)) &&
        (!categoryName || categoryName === category) &&
        words.some((text) => text.includes(plain(searchText.trim())))
      );
    })
    .map((reward) => offered(world, country, reward))
    .filter(({ point }) => exchangedPoint === undefined || point <= exchangedPoint);
  // Sorts in place, which touches only this new list. Without sortBy the order of the catalogue
  // stays; paging comes last, so that pages follow the sorted order.
  if (sortBy === 'POINT_INCREASE') found.sort((a, b) => a.point - b.point);
  if (sortBy === 'POINT_DECREASE') found.sort((a, b) => b.point - a.point);
  return page(found, paging);
}

/**
 * For the detail and for redeeming alike: a reward that ended while the customer was looking at it
 * is refused, just like an unknown id.
 */
const findReward = (world: World, country: IsoCode, id: string): Reward =>
  onOffer(world, country).find(({ incentive }) => incentive._id === id) ?? refuse('INCENTIVE_HAS_STOPPED');

export function rewardDetail(world: World, country: IsoCode, id: string): RewardDetail {
  const reward = findReward(world, country, id);
  const { content, social, offices, applyFor } = reward.present.gift;
  return { ...offered(world, country, reward), content, social, offices, applyFor };
}

export function redeem(world: World, country: IsoCode, customer: Customer, id: string): RedeemAnswer {
  const reward = findReward(world, country, id);
  const { point, title } = offered(world, country, reward);
  const { user } = customer;
  // What costs nothing is there once for everybody.
  const isTaken = world.gifts.some(({ ownerId, rewardId }) => ownerId === user._id && rewardId === id);
  // Only at a price of 0; what costs points can be redeemed again and again.
  if (point === 0 && isTaken) refuse('INCENTIVE_CAN_GET_ONCE');
  // Before the gift, because it refuses when the points are too few. For a free reward it returns
  // at once and leaves no movement.
  movePoints(world, customer, -point, title);
  // The gift belongs to the country of the shop, which may differ from the customer's own. The
  // rewardId is what the check for free rewards looks for later.
  const { gift } = giveGift(world, { ...user, isoCode: country }, reward.present, { rewardId: id });
  const { applyFor, paymentMethods = [] } = reward.present.gift;
  return {
    code: gift.promotionCode ?? '',
    data: gift._id,
    source: reward.present.gift.source,
    service: applyFor?.service ?? [],
    paymentMethods,
  };
}

export function listBoxes(
  world: World,
  country: IsoCode,
  customer: Customer | undefined,
  { sortBy, isOnlyDealsCanBuy, ...paging }: BundleQuery,
) {
  const priceOf = ({ exchange }: (typeof bundles)[number]) => exchange.requiredPoint;
  const bundles = world.secretBoxes[country].map(({ bundle }) => bundle);
  // A guest who asks for what can be bought is treated as having 0 points. The filter makes a new
  // list, so the sorting below leaves bundles as it is.
  const found = bundles.filter((bundle) => !isOnlyDealsCanBuy || priceOf(bundle) <= (customer?.user.point ?? 0));
  if (sortBy === 'LOW_TO_HIGH') found.sort((a, b) => priceOf(a) - priceOf(b));
  if (sortBy === 'HIGH_TO_LOW') found.sort((a, b) => priceOf(b) - priceOf(a));
  return page(found, paging);
}

export function openBox(world: World, country: IsoCode, customer: Customer, id: string): DrawnGift[] {
  const box = world.secretBoxes[country].find(({ bundle }) => bundle._id === id) ?? refuse('INCENTIVE_HAS_STOPPED');
  movePoints(world, customer, -box.bundle.exchange.requiredPoint, box.bundle.title);
  const drawn = new Map<string, DrawnGift>();
  for (let draw = 0; draw < box.draws; draw += 1) {
    // The box goes through its rewards in a fixed round, and the place is kept on the box, not per
    // customer: with 3 inside and next at 4, this is the one at index 1. With nothing inside the
    // index is NaN, there is no reward and the loop stops.
    const reward = box.inside[box.next % box.inside.length];
    box.next += 1;
    if (!reward) break;
    const { gift } = giveGift(world, { ...customer.user, isoCode: country }, reward.present);
    const { title, image, brandInfo } = reward.present.gift;
    // Every draw gives a gift of its own, but the answer shows equal ones as one entry with a
    // quantity. Its _id and expiry are those of the first.
    const same = drawn.get(reward.incentive._id);
    if (same) same.quantity += 1;
    else {
      const expiredAt = ('expired' in gift && gift.expired) || world.clock.text();
      const entry = { _id: gift._id, title, image, brandInfo, type: 'GIFT', quantity: 1, expiredAt };
      drawn.set(reward.incentive._id, entry);
    }
  }
  return [...drawn.values()];
}
