import type { MarketingCampaign } from '@/lib/records/campaigns.ts';
import { slice } from '@/state/slice';

export interface MarketingCampaignState {
  /** Shown over the app until it is closed. */
  data: MarketingCampaign | null;
  /** Closed by the customer: they don't come back. */
  campaignIdsSeen: readonly string[];
  /** The banners of the home tab. */
  marketingCampaignData: readonly MarketingCampaign[];
}

/** Campaigns are kept until others come: by then one may have ended. */
export const isRunning = ({ endDate = '' }: MarketingCampaign): boolean => !(Date.parse(endDate) <= Date.now());

const first: MarketingCampaignState = { data: null, campaignIdsSeen: [], marketingCampaignData: [] };

declare module '@/state/slice' {
  interface RootState {
    marketingCampaign?: MarketingCampaignState;
  }
}

const SEEN = 'CAMPAIGN/SET_CAMPAIGN_ID_SEEN';
export const setCampaignIdSeen = (payload: string) => ({ type: SEEN, payload });

export const marketingCampaign = slice(
  'marketingCampaign',
  { of: 'visitor', saved: true },
  first,
  {
    setData: 'data',
    setMarketingCampaignData: 'marketingCampaignData',
  },
  (state, { type, payload }) => {
    if (type !== SEEN) return state;
    return { ...state, campaignIdsSeen: [...new Set([...state.campaignIdsSeen, payload as string])] };
  },
);
