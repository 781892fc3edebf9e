/*
 * Calls the backend for rewards, gifts, points and secret boxes, and redeems them. Calls that hand
 * something over carry a look, which finds their outcome among the customer's gifts or in the
 * detail of one gift. The looks for new gifts go through newGift, which reads getMyReward and
 * leaves it to its caller to turn gifts into an answer. thanked builds on the same look for things
 * that are done elsewhere and may bring a gift.
 */
import { countryFamily, list, operation, PATHS, whereExtras } from '@/lib/backend/countryFamily';
import { type ApiResult, answered } from '@/lib/backend/http';
import type { Look } from '@/lib/backend/intents';
import { canBeSame, newIn, seenIn } from '@/lib/backend/looks';
import { HAS_EXTRAS } from '@/lib/constants/countries.ts';
import { getVersionAppName } from '@/lib/device/build';
import { getIsoCodeGlobal } from '@/lib/globals';
import type {
  BundleQuery,
  BundleVoucher,
  DrawnGift,
  Gift,
  GiftQuery,
  Incentive,
  LuckyMoneyAnswer,
  LuckyMoneyRequest,
  MemberInfo,
  PointTransaction,
  RedeemAnswer,
  RewardDetail,
  RewardGroup,
  RewardQuery,
  RewardsHome,
  UserGift,
} from '@/lib/records/rewards.ts';

/**
 * A function and not a constant, so that a body gets the country that is set when it is built.
 */
const country = () => ({ isoCode: getIsoCodeGlobal() });

/** What goes with a reward that is redeemed. */
export type RewardSummary = Pick<Incentive, 'image' | 'title' | 'from' | 'brandInfo'> & { id: string };

/**
 * The type tag alone decides. Entries with another tag are passed over by newGift and never count
 * as used for liXiTaskerAPI.
 */
const isGift = (one: UserGift): one is Gift => one.type === 'GIFT';

/**
 * Both serve the looks below as well as callers: getMyReward gives the list in which new gifts are
 * sought, getGiftDetail the state of one gift whose id is known.
 */
const { getMyReward, getGiftDetail } = countryFamily(PATHS.apiAsker, {
  /** All of them, each with `used`. */
  getMyReward: list<[], UserGift>('get-user-gift', { body: country }),
  getGiftDetail: operation<[id: string], UserGift>('get-gift-detail', { body: (_id) => ({ _id, ...country() }) }),
});

export { getGiftDetail, getMyReward };

/** What was got lies among the customer's gifts. */
export const newGift = <Answer>(
  toAnswer: (gifts: readonly [Gift, ...Gift[]]) => NoInfer<Answer> | boolean,
  more?: Pick<Look<Answer>, 'isLate'>,
): Look<Answer> =>
  newIn(
    getMyReward,
    (news) => {
      // Other entries are dropped before toAnswer sees the news. If no gift is left, first is
      // undefined and is returned as it is, so toAnswer can count on at least one gift.
      const [first, ...others] = news.filter(isGift);
      return first && toAnswer([first, ...others]);
    },
    more,
  );

/** For what is thanked with a gift: done or not, and what came for it. */
export const thanked = <Data, Answer>(
  load: () => Promise<ApiResult<Data>>,
  isDone: (data: Data) => boolean,
  toAnswer: (gift?: Gift) => Answer,
): Look<Answer> => {
  // Takes the first new gift only, so toAnswer gets a single gift even when several have come.
  const gifts = newGift<Gift>(([gift]) => gift);
  return {
    before: gifts.before,
    findCreated: gifts.findCreated,
    // Whether it is done rests on load alone. A failed load is returned unchanged, and data that
    // is not done gives null without asking for gifts. Once it is done, a search that brings no
    // gift still leads to an answer, with toAnswer called without one. The value of before must
    // come from this look's own before, as it is handed on to the search for gifts.
    async find(before) {
      const now = await load();
      if (!now.isSuccess) return now;
      return answered(isDone(now.data) ? toAnswer((await gifts.find(before)).data ?? undefined) : null);
    },
  };
};

/** What points buy. */
export const {
  getRewardHomePage,
  getListReward,
  getSpecialIncentive,
  getRewardsFlashSaleService,
  getRewardsForYouService,
  getIncentiveDetail,
  redeemGift,
} = countryFamily(PATHS.apiAsker, {
  getRewardHomePage: operation<[], RewardsHome>('get-reward-home-page', { body: country }),
  getListReward: list<[RewardQuery], Incentive>('get-list-reward', {
    body: (query) => ({ ...country(), ...query }),
  }),
  getSpecialIncentive: list<[], Incentive>('get-special-incentive', { body: country }),
  /** An empty record while there is no sale. */
  getRewardsFlashSaleService: operation<[], Partial<RewardGroup>>('get-rewards-flash-sale', { body: country }),
  getRewardsForYouService: list<[], Incentive>('get-rewards-for-you', { body: country }),
  getIncentiveDetail: operation<[id: string], RewardDetail>('get-reward-detail', {
    path: { ID: 'get-incentive-detail', MY: 'get-incentive-detail' },
    body: (id) => ({ id }),
  }),
  redeemGift: operation<[giftId: string, data: RewardSummary], RedeemAnswer>('redeem-gift', {
    body: (giftId, data) => ({ giftId, data, appVersion: getVersionAppName() }),
    // The gift is recognised by its English title, not by giftId, so data has to carry the title
    // of the very reward that is redeemed.
    once: (_giftId, { title }) =>
      newGift((gifts) => {
        const gift = gifts.find((one) => canBeSame(one.title?.en, title.en));
        // New gifts came, but none with this title, so they are no answer to this request.
        if (!gift) return false;
        // Builds from the gift what redeemGift would have answered. A gift without a code gives an
        // empty code, one without a source gives SYSTEM, and missing services or payment methods
        // become empty lists. The defaults in this line stand in for undefined only, not for null.
        const { _id, promotionCode = '', source = 'SYSTEM', applyFor, paymentMethods = [] } = gift;
        return { data: _id, code: promotionCode, source, service: applyFor?.service ?? [], paymentMethods };
      }),
  }),
});

/** What the customer holds. */
export const { getMyRewards, getNumberOfGift, updateGiftFromFriendShare, liXiTaskerAPI } = countryFamily(
  PATHS.apiAsker,
  {
    getMyRewards: list<[GiftQuery], UserGift>('get-my-rewards-v2', {
      // The query is spread last, so a field of the same name in it would win over the global
      // country.
      body: (query) => ({ ...country(), ...query }),
    }),
    getNumberOfGift: operation<[], { totalNewGifts?: number }>('count-new-gift-v2', { body: country }),
    /** A friend's gift becomes the customer's own. */
    updateGiftFromFriendShare: operation<[sharedUserId: string, giftId: string], { sharedName?: string }>(
      'share-gift',
      {
        body: (sharedUserId, giftId) => ({ sharedUserId, giftId }),
        // The test accepts whatever detail it is given, so it is enough that the gift can be
        // loaded by its id. Who shared it plays no part.
        once: (_sharedUserId, giftId) =>
          seenIn(
            () => getGiftDetail(giftId),
            () => true,
          ),
      },
    ),
    liXiTaskerAPI: operation<[LuckyMoneyRequest], Partial<LuckyMoneyAnswer>>('lixi-tasker', {
      only: HAS_EXTRAS,
      // Being able to load the gift is not enough here: it must also be used. isGift comes first
      // because it narrows the type before used is read.
      once: ({ giftId }) =>
        seenIn(
          () => getGiftDetail(giftId),
          (gift) => isGift(gift) && gift.used,
        ),
    }),
  },
);

export const { getTransactionReceived, getTransactionUsed, getMemberInfo } = countryFamily(PATHS.apiAsker, {
  getTransactionReceived: list<[], PointTransaction>('get-list-point-transaction-received', { body: country }),
  getTransactionUsed: list<[], PointTransaction>('get-list-point-transaction-used', { body: country }),
  getMemberInfo: operation<[], MemberInfo>('get-member-info', { body: () => ({}) }),
});

/** Secret boxes; two countries keep them under an older path. */
export const { getBundleVoucher, redeemBundleVoucher } = countryFamily(
  { ...whereExtras(PATHS.apiAsker), TH: 'v3/api-asker-th', ID: 'v3/api-asker-indo' },
  {
    getBundleVoucher: list<[BundleQuery & { userId?: string }], BundleVoucher>('get-list-bundle-voucher'),
    redeemBundleVoucher: list<[{ userId: string; bundleVoucherId: string }], DrawnGift>('redeem-bundle-voucher', {
      // Takes all new gifts as drawn, without comparing titles as redeemGift does. Each becomes an
      // entry of quantity 1, so two equal gifts give two entries and not one of quantity 2. A gift
      // without an expiry gets an empty expiredAt.
      once: () =>
        newGift((gifts) =>
          gifts.map(({ _id, title, image, brandInfo, type, expired = '' }) => ({
            _id,
            title,
            image,
            brandInfo,
            type,
            quantity: 1,
            expiredAt: expired,
          })),
        ),
    }),
  },
);
