import type { PaymentMethod } from '@/lib/constants/payments.ts';
import { TYPE_OF_REWARDS, type TypeOfRewards } from '@/lib/constants/rewards.ts';
import type { OutsideData, Screens } from '@/lib/navigation';
import type { BundleVoucher, Gift, Incentive, RedeemAnswer, UserGift } from '@/lib/records/rewards.ts';

/** What is done with a gift, in place of the page that says that it is there. */
type HandleRedeemSuccess = (gift: RedeemAnswer) => unknown;

export interface CatalogueParams {
  type?: TypeOfRewards;
  /** A category of the settings. */
  categoryName?: string;
  title?: string;
  /** "YYYY-MM-DD HH:mm:ss" on the phone's clock. */
  saleEndDate?: string;
  handleRedeemSuccess?: HandleRedeemSuccess;
}

declare module '@/lib/navigation' {
  interface RouteParams {
    UserRewards: undefined;
    AllRewards: CatalogueParams | undefined;
    SearchRewards: undefined;
    RewardDetail: {
      data: Incentive | { incentiveId: string };
      saleEndDate?: string;
      handleRedeemSuccess?: HandleRedeemSuccess;
    };
    RedeemRewardSuccess: {
      source?: string;
      promotionCode?: string;
      serviceId?: string;
      paymentMethods?: readonly PaymentMethod[];
    };
    MyRewards: undefined;
    /** `onUsed`: the gift is chosen for the booking in hand, which need not take it (`isHideAction`). */
    MyRewardsDetail: { data: { _id: string } | UserGift; onUsed?: () => unknown; isHideAction?: boolean };
    StoreBranches: { storeBranches: NonNullable<Gift['offices']> };
    MemberDetail: undefined;
    HistoryPoints: undefined;
    ListFilterBundleVoucher: undefined;
    BundleVoucherDetail: { item: BundleVoucher };
  }
}

const isType = (type: string): type is TypeOfRewards => type in TYPE_OF_REWARDS;

/** A link may name a kind of rewards or a category; any other opens them all. Only a banner is sure to be the operator's. */
const catalogue = ({ type = '', categoryName, saleEndDate, title, entryPoint }: OutsideData): CatalogueParams => ({
  ...(title && entryPoint === 'HomeBanner' && { title }),
  ...(isType(type) && { type, saleEndDate }),
  ...(categoryName && { categoryName }),
});

export const rewards: Screens = {
  UserRewards: { load: () => import('./UserRewards'), outside: true },
  RewardDetail: {
    load: () => import('./RewardDetail'),
    outside: ({ recordId, incentiveId = recordId }) => incentiveId && { data: { incentiveId } },
  },
  RedeemRewardSuccess: () => import('./RedeemRewardSuccess'),
  MyRewards: { load: () => import('./MyRewards'), outside: true },
  MyRewardsDetail: {
    load: () => import('./MyRewardsDetail'),
    outside: ({ recordId, giftId = recordId }) => giftId && { data: { _id: giftId } },
    isPersonal: true,
  },
  StoreBranches: () => import('./StoreBranches'),
  AllRewards: { load: () => import('./AllRewards'), outside: catalogue },
  SearchRewards: { load: () => import('./SearchRewards'), outside: true },
  MemberDetail: { load: () => import('./MemberDetail'), outside: true },
  HistoryPoints: { load: () => import('./HistoryPoints'), outside: true },
  ListFilterBundleVoucher: { load: () => import('./ListFilterBundleVoucher'), outside: true },
  BundleVoucherDetail: () => import('./BundleVoucherDetail'),
};
