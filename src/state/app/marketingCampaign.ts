import type { MarketingCampaign } from '@/lib/records/campaigns.ts';
import { slice } from '@/state/slice';
import { AUTH_LOGOUT } from './authSlice';

export interface MarketingCampaignState {
  /** Shown over the app until it is closed. */
  data: MarketingCampaign | null;
  campaignIdsSeen: readonly string[];
  /** The banners of the home tab. */
  marketingCampaignData: readonly MarketingCampaign[];
}

const first: MarketingCampaignState = { data: null, campaignIdsSeen: [], marketingCampaignData: [] };

declare module '@/state/slice' {
  interface RootState {
    marketingCampaign?: MarketingCampaignState;
  }
}

export const marketingCampaign = slice(
  'marketingCampaign',
  { of: 'country', saved: true },
  first,
  { setMarketingCampaignData: ['marketingCampaignData', 'MARKETING_CAMPAIGN/SET_DATA'] },
  (state, { type }) => (type === AUTH_LOGOUT ? first : state),
);
