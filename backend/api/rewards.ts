/*
 * Answers the requests about rewards, gifts, points, membership and bundle vouchers. Most handlers
 * pass the country, the customer and the request on to the functions for gifts, points or the
 * shop, and do little themselves. Shop pages are open to guests, while gifts held, points and
 * redeeming need a customer. The lists and details of held gifts go out through shown. Reading the
 * list of my rewards also clears the marks that the count of new gifts relies on.
 */
import { z } from 'zod';
import {
  bundleQuerySchema,
  giftQuerySchema,
  luckyMoneyRequestSchema,
  type MemberInfo,
  rewardQuerySchema,
} from '../../src/lib/records/rewards.ts';
import { page } from '../lists.ts';
import { family, operation } from '../operations.ts';
import {
  findGift,
  giftsOf,
  giveLuckyMoney,
  isOver,
  isUsed,
  openGifts,
  shown,
  takeSharedGift,
} from '../rewards/gifts.ts';
import { historyOf, tierOf } from '../rewards/points.ts';
import {
  deals,
  flashSale,
  listBoxes,
  openBox,
  recommended,
  redeem,
  rewardDetail,
  rewardsHome,
  searchRewards,
} from '../rewards/shop.ts';
import { t } from '../world/texts.ts';

/**
 * This goes out with the member info in all six languages, in the same order as other texts:
 * English, Vietnamese, Thai, Indonesian, Malay, Korean.
 */
const pointNote = t(
  'You collect zuPoint with every finished booking.',
  'Mỗi công việc hoàn thành đều được cộng zuPoint.',
  'สะสม zuPoint ได้ทุกครั้งที่งานเสร็จ',
  'Kamu mengumpulkan zuPoint dari setiap pesanan yang selesai.',
  'Anda mengumpul zuPoint dengan setiap tempahan yang selesai.',
  '예약이 끝날 때마다 zuPoint가 쌓여요.',
);

export const rewards = family('api-asker', {
  'get-reward-home-page': operation({
    guest: true,
    answer({ world, country, customer }) {
      // Guests may ask for this page too, so the customer handed to openGifts and rewardsHome can
      // be missing.
      const open = openGifts(world, country, customer);
      return { listReward: rewardsHome(world, country, customer), numberRewardOfUser: open.length };
    },
  }),
  'get-list-reward': operation({
    guest: true,
    body: rewardQuerySchema,
    answer: ({ world, country, customer, body }) => searchRewards(world, country, customer, body),
  }),
  'get-special-incentive': operation({ guest: true, answer: ({ world, country }) => deals(world, country) }),
  'get-rewards-flash-sale': operation({ guest: true, answer: ({ world, country }) => flashSale(world, country) }),
  'get-rewards-for-you': operation({
    guest: true,
    answer: ({ world, country, customer }) => recommended(world, country, customer),
  }),
  'get-reward-detail': operation({
    guest: true,
    path: { ID: 'get-incentive-detail', MY: 'get-incentive-detail' },
    body: z.object({ id: z.string() }),
    // Indonesia and Malaysia ask for this under a path of their own, yet get the same answer as
    // the rest.
    answer: ({ world, country, body }) => rewardDetail(world, country, body.id),
  }),
  'redeem-gift': operation({
    body: z.object({ giftId: z.string() }),
    answer: ({ world, country, customer, body }) => redeem(world, country, customer, body.giftId),
  }),
  'get-my-rewards-v2': operation({
    body: giftQuerySchema,
    answer({ world, country, customer, body: { data, filterBy, ...paging } }) {
      // Without a type in the filter every gift passes. With one, a gift that has no incentiveType
      // is left out, since undefined never equals the type asked for.
      const isWanted = (incentiveType?: string) => !filterBy?.incentiveType || filterBy.incentiveType === incentiveType;
      // The list has two sides: gifts that are used or over, and gifts that are neither. Asking
      // with isUsed true gives the first side, so a gift that is over but was never used appears
      // there; false or no value gives the second.
      const found = giftsOf(world, country, customer).filter(
        (held) =>
          isWanted('incentiveType' in held.gift ? held.gift.incentiveType : undefined) &&
          (isUsed(world, held) || isOver(world, held)) === (data?.isUsed ?? false),
      );
      // The mark is cleared on all gifts found and not just on the page sent. With 25 new gifts
      // and a page of 10, all 25 stop being new after the first request.
      for (const held of found) held.isNew = false;
      return page(found, paging).map((held) => shown(world, held));
    },
  }),
  'get-user-gift': operation({
    // This list has no filter and no pages, and it leaves the isNew marks alone.
    answer: ({ world, country, customer }) => giftsOf(world, country, customer).map((held) => shown(world, held)),
  }),
  'get-gift-detail': operation({
    body: z.object({ _id: z.string() }),
    answer: ({ world, customer, body }) => shown(world, findGift(world, customer.user._id, body._id)),
  }),
  'count-new-gift-v2': operation({
    // Only open gifts count, so one that is still marked as new but no longer open doesn't raise
    // the number.
    answer: ({ world, country, customer }) => ({
      totalNewGifts: openGifts(world, country, customer).filter(({ isNew }) => isNew).length,
    }),
  }),
  'get-list-point-transaction-received': operation({
    answer: ({ world, customer }) => historyOf(world, customer, 'received'),
  }),
  'get-list-point-transaction-used': operation({ answer: ({ world, customer }) => historyOf(world, customer, 'used') }),
  'get-member-info': operation({
    answer({ world, country, customer }) {
      const { point, current, next } = tierOf(world, country, customer);
      // Without a current rank there is nothing to describe, and the answer stays empty.
      if (!current) return undefined;
      // Two figures for points go out: currentPoint is the customer's balance, while the point in
      // the rank info comes from tierOf. When tierOf gives no next rank, nextRankInfo is left out
      // altogether instead of being sent empty.
      const info: MemberInfo = {
        currentPoint: customer.user.point,
        currentRankInfo: { rankName: current.rankName, text: current.text, point },
        ...(next && { nextRankInfo: { rankName: next.rankName, point: next.point } }),
        zuPointNote: pointNote,
      };
      return info;
    },
  }),
  'share-gift': operation({
    body: z.object({ sharedUserId: z.string(), giftId: z.string() }),
    answer: ({ world, customer, body }) => takeSharedGift(world, customer, body.sharedUserId, body.giftId),
  }),
  'lixi-tasker': operation({
    only: ['VN', 'TH', 'ID'],
    body: luckyMoneyRequestSchema,
    answer: ({ world, customer, body }) => giveLuckyMoney(world, customer, body),
  }),
});

/**
 * These are full paths with a version and a country in them, so redeem-bundle-voucher becomes
 * /v3/api-asker-th/redeem-bundle-voucher for Thailand. Vietnam has no entry here although the
 * vouchers are open to it.
 */
const bundlePath = (end: string) => ({ TH: `/v3/api-asker-th/${end}`, ID: `/v3/api-asker-indo/${end}` });

export const bundleVouchers = family('api-asker', {
  'get-list-bundle-voucher': operation({
    guest: true,
    only: ['VN', 'TH', 'ID'],
    path: bundlePath('get-list-bundle-voucher'),
    body: bundleQuerySchema,
    answer: ({ world, country, customer, body }) => listBoxes(world, country, customer, body),
  }),
  'redeem-bundle-voucher': operation({
    only: ['VN', 'TH', 'ID'],
    path: bundlePath('redeem-bundle-voucher'),
    body: z.object({ bundleVoucherId: z.string() }),
    // The bundle is named by its id alone; which country and customer it is opened for comes from
    // the request's context.
    answer: ({ world, country, customer, body }) => openBox(world, country, customer, body.bundleVoucherId),
  }),
});
