import type { OutsideData, Screens } from '@/lib/navigation';
import type { HeldCampaign, MarketingCampaign } from '@/lib/records/campaigns.ts';

declare module '@/lib/navigation' {
  interface RouteParams {
    /** `onUsed`: the code is chosen for the booking in hand, which need not take it (`isHideAction`). */
    MarketingCampaignDetail:
      | { payload: MarketingCampaign | HeldCampaign; onUsed?: () => unknown; isHideAction?: boolean }
      | { campaignId: string };
    SurveyDetail: { surveyId: string };
  }
}

export const campaigns: Screens = {
  MarketingCampaignDetail: {
    load: () => import('./CampaignDetail'),
    outside: ({ recordId, campaignId = recordId }: OutsideData) => campaignId && { campaignId },
  },
  SurveyDetail: {
    load: () => import('./Survey'),
    outside: ({ surveyId }: OutsideData) => surveyId && { surveyId },
  },
};
