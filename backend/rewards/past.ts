/*
 * Gives the customers of a world a history of points, gifts, packages and payments. pastRewards
 * goes through them all: those with a saved location get the full history, the others what a
 * newcomer would have. Dates are counted back from the world's clock. Rewards, packages,
 * promotions and tasks have to be in the world before this runs, as the names in the tables are
 * looked up there and a name without a match is left out.
 */
import type { LocalizedText } from '../../src/lib/records/common.ts';
import { ORIGIN } from '../address.ts';
import type { Customer } from '../customers.ts';
import type { World } from '../model.ts';
import { pointsFor } from '../tasks.ts';
import { countryOf } from '../world/countries.ts';
import { textsOf } from '../world/promotions.ts';
import { t } from '../world/texts.ts';
import { giveGift } from './gifts.ts';
import { fill } from './packageSales.ts';
import { welcomeFriend } from './referral.ts';
import type { HeldPackage } from './state.ts';

const DAY = 86_400_000;

/**
 * Points that did not come from a task. Each daysAgo is below the 80 days of the opening entry,
 * which keeps that one behind them in the history.
 */
const earned: { reason: LocalizedText; point: number; daysAgo: number }[] = [
  {
    reason: t(
      'A friend’s first booking',
      'Bạn bè đặt lần đầu',
      'เพื่อนจองครั้งแรก',
      'Pesanan pertama teman',
      'Tempahan pertama kawan',
      '친구의 첫 예약',
    ),
    point: 200,
    daysAgo: 22,
  },
  {
    reason: t(
      'Happy birthday',
      'Chúc mừng sinh nhật',
      'สุขสันต์วันเกิด',
      'Selamat ulang tahun',
      'Selamat hari jadi',
      '생일 축하해요',
    ),
    point: 500,
    daysAgo: 51,
  },
];

const before = t(
  'Collected before',
  'Điểm tích lũy trước đây',
  'คะแนนสะสมก่อนหน้านี้',
  'Poin sebelumnya',
  'Mata sebelum ini',
  '이전 적립 포인트',
);

/** Rewards that were redeemed, and how long ago. With them the next tier is not far. */
const redeemed: [name: string, daysAgo: number][] = [
  ['rewardCoffee', 9],
  ['voucherCleaning', 17],
  ['voucherSofa', 44],
];

/**
 * Builds entries that add up to the balance the customer already has; the balance itself is read
 * and not changed.
 */
function pastPoints(world: World, customer: Customer) {
  const { _id: customerId, isoCode, point: balance } = customer.user;
  const done = world.tasks.filter(({ askerId, status }) => askerId === customerId && status === 'DONE');
  const received = [
    ...done.map((task) => ({
      point: pointsFor(task),
      reason: task.serviceText ?? task.service.text,
      createdAt: task.date,
    })),
    ...earned.map(({ daysAgo, ...entry }) => ({ ...entry, createdAt: world.clock.text(-daysAgo * DAY) })),
  ];
  // Spent points are negative. Ids begin with the country's code, so the name is matched at the
  // end. A reward that the country does not offer is skipped, and the opening entry evens that
  // out.
  const spent = redeemed.flatMap(([name, daysAgo]) => {
    const found = world.rewards[isoCode].find(({ incentive }) => incentive._id.endsWith(`-${name}`));
    const createdAt = world.clock.text(-daysAgo * DAY);
    return found ? [{ point: -found.incentive.point, reason: found.incentive.title, createdAt }] : [];
  });
  const sum = (entries: { point: number }[]) => entries.reduce((total, { point }) => total + point, 0);
  // Whatever the other entries do not explain. With a balance of 1,000, no tasks, 700 earned and
  // 680 spent, it is 1,000 - 700 + 680 = 980, and all entries together make 1,000 again.
  const rest = balance - sum(received) - sum(spent);
  const first = { point: rest, reason: before, createdAt: world.clock.text(-80 * DAY) };
  const history = [...received, ...spent, first].map((entry) => ({ ...entry, customerId }));
  // Newest first, whichever source an entry comes from.
  world.points.push(...history.sort((a, b) => Date.parse(b.createdAt) - Date.parse(a.createdAt)));
}

/** Enough for a second page, with each way in which a gift is used. */
function pastGifts(world: World, { user }: Customer) {
  const country = countryOf(user.isoCode, ORIGIN);
  // Of the VINDARO vouchers just two are given. The hyphen before voucher keeps
  // voucherDeepCleaning out, although it ends in Cleaning.
  const given = world.rewards[user.isoCode].filter(
    ({ category, incentive: { _id } }) => category !== 'VINDARO' || /-voucher(Cleaning|Anything)$/.test(_id),
  );
  // The first three are new, and the ends lie three days apart: 6, 9, 12 days and so on.
  given.forEach(({ present }, index) => giveGift(world, user, present, { isNew: index < 3, days: 6 + index * 3 }));
  // giveGift puts each gift on top, so this is the last one given. Marking it with isSpent works
  // for lucky money too, which has no code to look up.
  const [used] = world.gifts;
  if (used) used.isSpent = true;

  const [rule] = world.promotions[user.isoCode];
  if (!rule) return;
  const { title, content } = textsOf(rule, country.currency);
  const image = country.picture('voucherAnything');
  const texts = { title, content, subContent: content, description: content };
  // Stored without giveGift, which would make it a GIFT with an end and a code of its own. This
  // one carries the code of an existing promotion.
  world.gifts.unshift({
    ownerId: user._id,
    country: user.isoCode,
    isNew: false,
    gift: {
      _id: world.id('gift'),
      type: 'MARKETING_CAMPAIGN',
      image,
      ...texts,
      promotion: { code: rule.code },
      isApplyForAllService: true,
      promotionCode: rule.code,
    },
  });
}

/** Packages: name, days since it was bought, days left, vouchers used, renewals. */
const bought: [name: string, daysAgo: number, daysLeft: number, used: number, renewals: number][] = [
  ['packageCleaning', 95, -35, 3, 0],
  ['packageFreshAir', 12, 78, 1, 0],
  ['packageMonthly', 70, 20, 1, 2],
];

function pastPackages(world: World, { user }: Customer) {
  const country = user.isoCode;
  for (const [name, daysAgo, daysLeft, used, renewals] of bought) {
    const found = world.packages[country].find(({ combo }) => combo._id.endsWith(`-${name}`));
    if (!found) continue;
    const { title, type, price = 0, numberOfDayDueDate: period } = found.combo;
    // Renewals follow from the period. packageMonthly, bought 70 days ago with periods of 30 days,
    // was renewed at 30 - 70 and 60 - 70, so 40 and 10 days ago, and has 90 - 70 = 20 days left.
    // The rows of bought have to keep this sum.
    const held: HeldPackage = {
      _id: world.id('package'),
      ownerId: user._id,
      country,
      packageId: found.combo._id,
      createdAt: world.clock.text(-daysAgo * DAY),
      expiredDate: '',
      renewals: Array.from({ length: renewals }, (_, index) =>
        world.clock.text(((index + 1) * period - daysAgo) * DAY),
      ),
      isCancelled: false,
      payment: { method: 'CREDIT' },
    };
    world.heldPackages.unshift(held);
    // Takes the days left instead of a full period. With -35 the end lies in the past, so
    // packageCleaning is listed as expired. For the subscription this also sets the next renewal
    // on the clock.
    fill(world, held, daysLeft);
    const vouchers = world.gifts.filter(({ packageId }) => packageId === held._id);
    // Needs the vouchers that fill has just made. The first in the list are the last ones given,
    // so in packageFreshAir the used one is for the sofa.
    for (const [index, voucher] of vouchers.entries()) Object.assign(voucher, { isNew: false, isSpent: index < used });
    // One payment for the purchase and one for each renewal, so three for packageMonthly. Going
    // from the oldest on and adding each on top leaves the package's newest payment first.
    for (const createdAt of [held.createdAt, ...held.renewals]) {
      const _id = world.id('voucher-payment');
      const payment = {
        transactionId: _id.toUpperCase(),
        amount: price,
        status: 'PAID',
        paymentMethod: 'CREDIT',
      } as const;
      world.packagePayments.unshift({ _id, ownerId: user._id, country, type, title, createdAt, ...payment });
    }
  }
}

/** What the demo customers have collected so far. */
export function pastRewards(world: World) {
  for (const customer of world.customers) {
    const { user } = customer;
    // A saved location tells customers with a past from new ones; an empty list counts as none.
    if (user.locations?.length) {
      pastPoints(world, customer);
      pastGifts(world, customer);
      pastPackages(world, customer);
    } else {
      // One for a friend who gets the link, one that nobody else can have.
      welcomeFriend(world, customer);
      // With the table as it is, this is the voucher of packageFree, whose isAllUsers is false.
      // Customers without a friend code do not get it.
      const own = user.friendCode && world.packages[user.isoCode].at(-1)?.vouchers[0];
      if (own) giveGift(world, user, own.present);
    }
  }
}
