import type { TrackingScreenNames } from './constants/analytics.ts';
import type { MarketingCampaign } from './records/campaigns.ts';
import type { NotificationSocketMessage } from './records/shell.ts';

// Screens that others lead to already, with what those give them. `hasScreen` hides the ways until they are built. Who
// builds one takes its line along into the feature's own file, and lets in the messages that are named here.

declare module './navigation' {
  interface RouteParams {
    // Tasks
    IntroFavoriteTasker: undefined;

    // Account
    UpdateProfileSocial: undefined;
    EditAccount: undefined;
    HelpCenter: undefined;
    AboutUs: undefined;
    DeleteAccount: undefined;
    ShareMyFriends: undefined;

    // Rewards and vouchers
    /** Messages lead here. */
    MemberDetail: undefined;
    MyRewards: undefined;
    /** Messages name the gift by `giftId`. */
    MyRewardsDetail: { data: { _id: string } };
    /** Messages name the reward by `incentiveId`. */
    RewardDetail: { data: { incentiveId: string } };
    /** Messages name `type`, and `saleEndDate` for a flash sale. */
    AllRewards: { type: string; saleEndDate?: string };
    ComboVoucherPaymentSuccess: { payload: NotificationSocketMessage['data'] };
    ComboVoucherPaymentFailed: { payload: NotificationSocketMessage['data'] };

    // Campaigns and the community
    MarketingCampaignDetail: { payload: MarketingCampaign };
    /** Messages name the survey. */
    SurveyDetail: { surveyId: string };
    GameWebView: undefined;
    YearEndSummary_2024: { entryPoint?: TrackingScreenNames } | undefined;
    TabCommunity: { entryPoint?: TrackingScreenNames } | undefined;
    UserCommunityProfile: undefined;
  }
}
