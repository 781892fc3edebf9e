import type { PaymentChoice } from '../../src/lib/records/booking.ts';
import type { HeldCampaign } from '../../src/lib/records/campaigns.ts';
import { type IsoCode, isoCodeSchema, type LocalizedText } from '../../src/lib/records/common.ts';
import type { ComboVoucherTransaction, ReferralSetting } from '../../src/lib/records/rewards.ts';
import { ORIGIN } from '../address.ts';
import type { Gift } from '../records.ts';
import { type Country, countryOf } from '../world/countries.ts';
import type { PromotionRule } from '../world/promotions.ts';
import type { WholeSettings } from '../world/settings.ts';
import { type SecretBox, secretBoxesOf } from './boxes.ts';
import { type Reward, rewardsOf } from './catalogue.ts';
import { packagesOf, type VoucherPackage } from './packages.ts';
import { referralOf } from './referral.ts';

/** A gift as the backend keeps it. */
export interface HeldGift {
  ownerId: string;
  country: IsoCode;
  gift: Gift | HeldCampaign;
  /** Counted until its owner has looked. */
  isNew: boolean;
  /** For codes of bookings: what the gift's own takes off. */
  rule?: PromotionRule;
  /** What a tasker gets. */
  luckyMoney?: number;
  /** Given away; a code is used once a booking has it. */
  isSpent?: boolean;
  /** The held package that it came with. */
  packageId?: string;
  /** What points were spent on. */
  rewardId?: string;
}

export interface PointMovement {
  customerId: string;
  /** Below 0 for what was spent. */
  point: number;
  reason: LocalizedText;
  createdAt: string;
}

/** A package that a customer has bought. */
export interface HeldPackage {
  _id: string;
  ownerId: string;
  country: IsoCode;
  packageId: string;
  createdAt: string;
  expiredDate: string;
  renewals: string[];
  isCancelled: boolean;
  /** How it renews itself; one that cannot ends with its period. */
  payment?: PaymentChoice;
}

export interface RewardsState {
  /** What points buy, the newest first. */
  rewards: Record<IsoCode, Reward[]>;
  secretBoxes: Record<IsoCode, SecretBox[]>;
  /** What money buys. */
  packages: Record<IsoCode, VoucherPackage[]>;
  referrals: Record<IsoCode, ReferralSetting>;
  /** Where somebody has set it; else a sale ends at noon and at midnight. */
  saleEnds: Partial<Record<IsoCode, number>>;
  /** Of all customers, the latest first; so are the next three. */
  gifts: HeldGift[];
  points: PointMovement[];
  heldPackages: HeldPackage[];
  packagePayments: (ComboVoucherTransaction & { ownerId: string; country: IsoCode })[];
}

export function firstRewards(settings: Record<IsoCode, WholeSettings>): RewardsState {
  const byCountry = <Value>(make: (country: Country, settings: WholeSettings) => Value) =>
    Object.fromEntries(
      isoCodeSchema.options.map((code) => [code, make(countryOf(code, ORIGIN), settings[code])]),
    ) as Record<IsoCode, Value>;
  const rewards = byCountry((country, { services, settingSystem }) =>
    rewardsOf(
      country,
      services,
      settingSystem.giftSetting.category.map(({ name }) => name),
    ),
  );
  return {
    rewards,
    secretBoxes: byCountry((country) => secretBoxesOf(country, rewards[country.isoCode])),
    packages: byCountry((country, { services }) => packagesOf(country, services)),
    referrals: byCountry(referralOf),
    saleEnds: {},
    gifts: [],
    points: [],
    heldPackages: [],
    packagePayments: [],
  };
}
