import { mirror, type ValueOf } from './mirror.ts';

export const REWARD_SOURCE = mirror('SYSTEM', 'SYSTEM_WITH_PARTNER');

/** Lucky money for a tasker: name of the category and type of the incentive. */
export const REWARD_LIXI = 'LIXI_TASKER';

export const REDEEM_REASONS = mirror(
  'REDEEM_SUCCESS',
  'INCENTIVE_HAS_STOPPED',
  'USER_NOT_ENOUGH_POINTS',
  'GIFT_EXPIRED',
  'CHOOSE_GIFT',
  'EMAIL_INCORRECT_FORMAT',
  'CODE_IS_USED_UP',
  'QUANTITY_NOT_ENOUGH',
  'CODE_ERROR',
  'INCENTIVE_EXPIRED',
  'PROMOTION_EXPIRED_CODE',
  'PROMOTION_INVALID_CODE',
  'PROMOTION_CODE_INVALID',
  'USER_INACTIVE',
  'PROMOTION_LIMIT_CODE',
  'REDEEM_GIFT_IS_PAUSE',
);

export const TYPE_OF_REWARDS = mirror('RECOMMEND_FOR_YOU', 'TOP_DEAL', 'FLASH_SALE');
export type TypeOfRewards = ValueOf<typeof TYPE_OF_REWARDS>;

export const RANK_TYPE = {
  MEMBER: {
    key: 'MEMBER',
    imageBackground: 'imgBgRankNew',
    icon: 'icRankMember',
    text: 'COMMUNITY.ZUREWARD_MEMBER',
  },
  SILVER: {
    key: 'SILVER',
    imageBackground: 'imgBgRankSilver',
    icon: 'icRankSilver',
    text: 'COMMUNITY.ZUREWARD_SILVER',
  },
  GOLD: {
    key: 'GOLD',
    imageBackground: 'imgBgRankGold',
    icon: 'icRankGold',
    text: 'COMMUNITY.ZUREWARD_GOLD',
  },
  PLATINUM: {
    key: 'PLATINUM',
    imageBackground: 'imgBgRankPlatinum',
    icon: 'icRankPlatinum',
    text: 'COMMUNITY.ZUREWARD_PLATINUM',
  },
} as const;
export type RankName = keyof typeof RANK_TYPE;

/** Tabs of the customer's rewards, in this order; `label` is a translation key. */
export const MY_REWARD_TYPE = {
  NEW: { key: 'NEW', label: 'NEW_REWARDS' },
  USED: { key: 'USED', label: 'USED_REWARDS' },
} as const;
export type MyRewardTab = keyof typeof MY_REWARD_TYPE;

/**
 * Contact links of a reward brand, in the order of their buttons; those with a `store` become download buttons, whose
 * `name` is a translation key.
 */
export const ZU_REWARD_CONTACTS = {
  hotline: { key: 'hotline', icon: 'contactHotline' },
  website: { key: 'website', icon: 'contactWebsite' },
  facebook: { key: 'facebook', icon: 'socialFacebook' },
  tiktok: { key: 'tiktok', icon: 'contactTiktok' },
  youtube: { key: 'youtube', icon: 'contactYoutube' },
  instagram: { key: 'instagram', icon: 'contactInstagram' },
  email: { key: 'email', icon: 'contactEmail' },
  android: { key: 'android', store: { name: 'GOOGLE_PLAY', icon: 'storeGooglePlay' } },
  ios: { key: 'ios', store: { name: 'APP_STORE', icon: 'storeAppStore' } },
} as const;
export type RewardContact = keyof typeof ZU_REWARD_CONTACTS;
