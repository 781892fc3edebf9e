/*
 * Covers what customers earn, hold and buy: rewards paid for in points, gifts, voucher packs sold
 * for money, membership tiers and referrals. A reward starts as an `incentiveSchema` in a group,
 * is shown in full as `rewardDetailSchema`, and redeeming it yields a code and the id of a new
 * gift. Gifts and held campaigns share one list, told apart by `type`. The list queries share
 * their paging fields, but each has its own names for sorting and filtering.
 */
import { z } from 'zod';
import { paymentChoiceSchema } from './booking.ts';
import { heldCampaignSchema } from './campaigns.ts';
import { currencySchema, dateTextSchema, localizedTextSchema, namedTextSchema, paymentMethodSchema } from './common.ts';

export const brandInfoSchema = z.object({ image: z.string(), text: localizedTextSchema });
export type BrandInfo = z.infer<typeof brandInfoSchema>;

export const incentiveSchema = z.object({
  _id: z.string(),
  title: localizedTextSchema,
  /** Twice as wide as high. */
  image: z.string(),
  /** Sent back when the reward is redeemed. */
  from: z.string(),
  brandInfo: brandInfoSchema.optional(),
  brandText: localizedTextSchema.optional(),
  point: z.number(),
  originalPoint: z.number().optional(),
  /** Whole per cent. */
  discountPercent: z.number().optional(),
  isShowRedeem: z.boolean().optional(),
  endDate: dateTextSchema.optional(),
});
/**
 * `discountPercent` is written whole: 20 means a fifth off, where `PaymentMethodPromotion` writes
 * 0.2. It is not checked against `point` and `originalPoint`, and either it or `originalPoint` may
 * come without the other. Keep `from` with the reward until it is redeemed, since the redeeming
 * call needs it.
 */
export type Incentive = z.infer<typeof incentiveSchema>;

/**
 * `endDate` is a plain string because it has no time zone, unlike the `dateTextSchema` fields
 * around it. Read it as local time; treated as UTC, a countdown would be wrong by the phone's
 * offset, 7 hours at UTC+7.
 */
export const rewardGroupSchema = z.object({
  type: z.enum(['RECOMMEND_FOR_YOU', 'TOP_DEAL', 'FLASH_SALE']),
  text: localizedTextSchema,
  rewards: z.array(incentiveSchema),
  /** "YYYY-MM-DD HH:mm:ss" on the phone's own clock. */
  endDate: z.string().optional(),
});
export type RewardGroup = z.infer<typeof rewardGroupSchema>;

/**
 * `exchange` may be missing, so there is not always a price in points; test it before reading
 * `requiredPoint`.
 */
export const bundleVoucherSchema = z.object({
  _id: z.string(),
  title: localizedTextSchema,
  content: localizedTextSchema.optional(),
  termsAndCondition: localizedTextSchema.optional(),
  image: z.string(),
  type: z.string(),
  exchange: z.object({ requiredPoint: z.number() }).optional(),
  endDate: dateTextSchema,
});
export type BundleVoucher = z.infer<typeof bundleVoucherSchema>;

export const redeemAnswerSchema = z.object({
  code: z.string(),
  /** The new gift's id. */
  data: z.string(),
  source: z.string(),
  /** Absent where it holds for all of them. */
  service: z.array(z.string()).optional(),
  paymentMethods: z.array(paymentMethodSchema).optional(),
});
/**
 * `data` is a bare id and not a record, so the gift's title or picture has to come from somewhere
 * else. A missing `service` means no restriction, so do not treat it like a list that contains
 * nothing.
 */
export type RedeemAnswer = z.infer<typeof redeemAnswerSchema>;

/** What a secret box held. */
export const drawnGiftSchema = z.object({
  _id: z.string(),
  title: localizedTextSchema.optional(),
  image: z.string().optional(),
  brandInfo: brandInfoSchema.optional(),
  type: z.string(),
  quantity: z.number(),
  expiredAt: dateTextSchema,
});
export type DrawnGift = z.infer<typeof drawnGiftSchema>;

export const giftSourceSchema = z.enum(['SYSTEM', 'SYSTEM_WITH_PARTNER']);

/**
 * In Zod 4 a `z.record` over an enum demands every key; `partialRecord` lets a gift name just a
 * hotline, for instance. Keys outside the list are still refused, so a new kind of contact has to
 * be added here first or gifts that have it fail to parse.
 */
const giftContactsSchema = z.partialRecord(
  z.enum(['hotline', 'website', 'facebook', 'tiktok', 'youtube', 'instagram', 'email', 'android', 'ios']),
  z.string(),
);

/**
 * The literal `type` is what `userGiftSchema` chooses by, so it must stay required and must differ
 * from the types of `heldCampaignSchema`. Nearly everything else may be missing, the title
 * included, so a list needs fallbacks for what it shows.
 */
export const giftSchema = z.object({
  _id: z.string(),
  type: z.literal('GIFT'),
  title: localizedTextSchema.optional(),
  content: localizedTextSchema.optional(),
  image: z.string().optional(),
  brandInfo: brandInfoSchema.optional(),
  promotionCode: z.string().optional(),
  /** A picture. */
  barCode: z.string().optional(),
  expired: dateTextSchema.optional(),
  source: giftSourceSchema.optional(),
  /** "LIXI_TASKER" is lucky money for a tasker. */
  incentiveType: z.string().optional(),
  /** No service: the customer picks one. */
  applyFor: z
    .object({
      service: z.array(z.string()).optional(),
      isAllUsers: z.boolean().optional(),
      isSharePublic: z.boolean().optional(),
    })
    .optional(),
  paymentMethods: z.array(paymentMethodSchema).optional(),
  redeemLink: z.string().optional(),
  linkGift: z.string().optional(),
  used: z.boolean().optional(),
  /** Does not apply to the booking in hand. */
  isDisabled: z.boolean().optional(),
  /** Markdown; wins over `content`. */
  richContent: localizedTextSchema.optional(),
  social: giftContactsSchema.optional(),
  offices: z.array(namedTextSchema).optional(),
});
export type Gift = z.infer<typeof giftSchema>;

/** What a customer holds, and what can be chosen as the code of a booking. */
export const userGiftSchema = z.discriminatedUnion('type', [giftSchema, heldCampaignSchema]);
/**
 * Test `type` before reading fields that belong to one kind; TypeScript then narrows to it. In
 * parsing, too, `type` alone picks the schema, so a faulty gift reports its own errors and is not
 * tried as a campaign. An unknown `type` fails.
 */
export type UserGift = z.infer<typeof userGiftSchema>;

/** A reward as its own page shows it. */
export const rewardDetailSchema = incentiveSchema.extend(
  giftSchema.pick({ content: true, richContent: true, social: true, offices: true, applyFor: true }).partial().shape,
);
/**
 * Takes five fields from the gift and passes on their bare `shape`, so the gift's literal `type`
 * does not come along and a reward cannot be mistaken for a held gift. Title, picture and brand
 * keep the incentive's rules, under which title and picture are required.
 */
export type RewardDetail = z.infer<typeof rewardDetailSchema>;

export const rewardsHomeSchema = z.object({
  listReward: z.array(rewardGroupSchema),
  /** Gifts that the customer can still use. */
  numberRewardOfUser: z.number(),
});
export type RewardsHome = z.infer<typeof rewardsHomeSchema>;

/**
 * Spread into the three list queries. Pages count from 1 and a page has at most 100 entries. There
 * is no default here: a missing `page` or `limit` stays missing after parsing.
 */
const pagingFields = { page: z.int().min(1).optional(), limit: z.int().min(1).max(100).optional() };

/**
 * The filter's `type` is taken from `rewardGroupSchema`, so a new kind of group can be asked for
 * as soon as it is added there. `partial()` lets the filters be combined freely, and an empty
 * filter passes too.
 */
export const rewardQuerySchema = z.object({
  ...pagingFields,
  filterBy: z
    .object({
      type: rewardGroupSchema.shape.type,
      categoryName: z.string(),
      /** Up to this price. */
      exchangedPoint: z.number(),
      searchText: z.string(),
    })
    .partial()
    .optional(),
  /** "LASTEST" is spelled so on the wire. */
  sortBy: z.enum(['LASTEST', 'POINT_INCREASE', 'POINT_DECREASE']).optional(),
});
export type RewardQuery = z.infer<typeof rewardQuerySchema>;

/**
 * The two filters lie in different places: `isUsed` under `data`, `incentiveType` under
 * `filterBy`. Put under the wrong one, a filter is dropped in parsing without an error.
 */
export const giftQuerySchema = z.object({
  ...pagingFields,
  data: z.object({ isUsed: z.boolean().optional() }).optional(),
  filterBy: z.object({ incentiveType: z.string().optional() }).optional(),
});
export type GiftQuery = z.infer<typeof giftQuerySchema>;

/**
 * The newest first is "LATEST" here but "LASTEST" in `rewardQuerySchema`, so the two queries
 * cannot share one sort value.
 */
export const bundleQuerySchema = z.object({
  ...pagingFields,
  sortBy: z.enum(['LATEST', 'LOW_TO_HIGH', 'HIGH_TO_LOW']).optional(),
  isOnlyDealsCanBuy: z.boolean().optional(),
});
export type BundleQuery = z.infer<typeof bundleQuerySchema>;

/**
 * The receiver is a single tasker through `taskerId` or the whole team of a task through `taskId`.
 * The schema demands neither and accepts both, so the caller has to see to it that one is set.
 */
export const luckyMoneyRequestSchema = z.object({
  giftId: z.string(),
  taskerId: z.string().optional(),
  /** For everybody who did it. */
  taskId: z.string().optional(),
});
export type LuckyMoneyRequest = z.infer<typeof luckyMoneyRequestSchema>;

export const luckyMoneyAnswerSchema = z.object({
  taskers: z.array(z.object({ name: z.string() })),
  promotionAmount: z.number(),
});
export type LuckyMoneyAnswer = z.infer<typeof luckyMoneyAnswerSchema>;

// Points

export const pointTransactionSchema = z.object({
  /** Without a sign. */
  point: z.number(),
  reason: localizedTextSchema,
  createdAt: dateTextSchema.optional(),
});
export type PointTransaction = z.infer<typeof pointTransactionSchema>;

const tierSchema = z.object({ rankName: z.string(), point: z.number() });

/**
 * With 300 points in `currentRankInfo` and 1000 in `nextRankInfo` the bar is filled to 300 / 1000,
 * or 30 per cent. `nextRankInfo` may be missing, so handle that before dividing. `currentPoint` is
 * a separate number and not the one for the bar.
 */
export const memberInfoSchema = z.object({
  currentPoint: z.number(),
  /** `point` is the filled part of the bar, that of the next tier the whole bar. */
  currentRankInfo: tierSchema.extend({ text: localizedTextSchema }),
  nextRankInfo: tierSchema.optional(),
  zuPointNote: localizedTextSchema,
  zuPointResetNote: localizedTextSchema.optional(),
});
export type MemberInfo = z.infer<typeof memberInfoSchema>;

// Vouchers for money

export const comboVoucherTypeSchema = z.enum(['SUBSCRIPTION', 'COMBO_VOUCHER']);
export type ComboVoucherType = z.infer<typeof comboVoucherTypeSchema>;

/**
 * `cost` and `price` are easily swapped: a pack with `cost` 100 and `price` 80 is worth 100 and
 * sold for 80. Since a missing `price` means free just as 0 does, a test for `price === 0` alone
 * misses one of the two cases. The `price` inside `vouchers` belongs to the single voucher.
 */
export const comboVoucherSchema = z.object({
  _id: z.string(),
  title: localizedTextSchema,
  content: localizedTextSchema.optional(),
  image: z.string(),
  thumbnail: z.string(),
  /** What it is worth. */
  cost: z.number(),
  /** What it is sold for; 0 or nothing is free. */
  price: z.number().optional(),
  currency: currencySchema,
  termsAndCondition: localizedTextSchema.optional(),
  /** Markdown; wins over `termsAndCondition`. */
  richTermsAndCondition: localizedTextSchema.optional(),
  vouchers: z.array(
    z.object({
      title: localizedTextSchema,
      quantity: z.number(),
      price: z.number(),
      image: z.string().optional(),
    }),
  ),
  type: comboVoucherTypeSchema.optional(),
  numberOfDayDueDate: z.number().optional(),
});
export type ComboVoucher = z.infer<typeof comboVoucherSchema>;

/**
 * `status` has no value for a cancelled pack; that is told by `isCancelled`, so an `ACTIVE` one
 * may be cancelled already. The two history lists are required but may be empty. In `vouchers`,
 * `quantity` 5 with `remainQuantity` 2 means that two are left.
 */
export const userComboVoucherSchema = z.object({
  _id: z.string(),
  comboVoucherId: z.string(),
  type: comboVoucherTypeSchema,
  title: localizedTextSchema,
  content: localizedTextSchema.optional(),
  thumbnail: z.string(),
  status: z.enum(['ACTIVE', 'EXPIRED']),
  isCancelled: z.boolean().optional(),
  expiredDate: dateTextSchema,
  /** Of each renewal. */
  price: z.number().optional(),
  currency: currencySchema.optional(),
  // The detail alone has these.
  createdAt: dateTextSchema.optional(),
  extendedHistories: z.array(dateTextSchema),
  numberOfDayDueDate: z.number().optional(),
  cancellationReasons: z.array(localizedTextSchema),
  vouchers: z.array(
    z.object({
      image: z.string(),
      title: localizedTextSchema,
      quantity: z.number(),
      remainQuantity: z.number(),
    }),
  ),
});
export type UserComboVoucher = z.infer<typeof userComboVoucherSchema>;

/**
 * `WAITING` is neither success nor failure, so anything that is not `PAID` must not be shown as
 * failed. Use `_id` as the key of a record; `transactionId` is the code of the payment.
 */
export const comboVoucherTransactionSchema = z.object({
  _id: z.string(),
  /** The payment's code. */
  transactionId: z.string(),
  type: comboVoucherTypeSchema,
  title: localizedTextSchema,
  createdAt: dateTextSchema,
  amount: z.number(),
  status: z.enum(['WAITING', 'PAID', 'FAILED']),
  paymentMethod: paymentMethodSchema,
});
export type ComboVoucherTransaction = z.infer<typeof comboVoucherTransactionSchema>;

/**
 * Names the pack by id and sends no price.
 */
export const payComboVoucherRequestSchema = z.object({
  comboVoucherId: z.string(),
  payment: paymentChoiceSchema,
  shopperIP: z.string().optional(),
});
export type PayComboVoucherRequest = z.infer<typeof payComboVoucherRequestSchema>;

/**
 * `reasons` has to be sent even when the customer typed just `otherReason`; an empty list passes.
 * They are full localized texts, not ids.
 */
export const cancelPackageRequestSchema = z.object({
  userComboVoucherId: z.string(),
  reasons: z.array(localizedTextSchema),
  otherReason: z.string().optional(),
});
export type CancelPackageRequest = z.infer<typeof cancelPackageRequestSchema>;

// Referral

export const referralSettingSchema = z.object({
  image: z.string().optional(),
  gifts: z.array(
    z.object({
      title: localizedTextSchema,
      description: localizedTextSchema,
      containerStyle: z.record(z.string(), z.union([z.string(), z.number()])).optional(),
      vouchers: z.array(
        z.object({ amount: z.number().optional(), title: localizedTextSchema, brandInfo: brandInfoSchema }),
      ),
    }),
  ),
});
/**
 * `containerStyle` is flat: values are strings or numbers, so a nested style object or a list
 * would reject the whole setting. `amount` may be missing, in which case the voucher's title has
 * to do.
 */
export type ReferralSetting = z.infer<typeof referralSettingSchema>;

export const referredFriendSchema = z.object({
  avatar: z.string(),
  phone: z.string(),
  date: dateTextSchema,
  /** "DONE" once the friend has used a service. */
  status: z.string(),
});
/**
 * `status` is an open string and not an enum, so unknown states pass; compare with "DONE" and
 * treat anything else as not yet done.
 */
export type ReferredFriend = z.infer<typeof referredFriendSchema>;
