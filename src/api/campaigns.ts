import { countryFamily, list, PATHS } from '@/lib/backend/countryFamily';
import { getIsoCodeGlobal, getUserIdGlobal } from '@/lib/globals';
import type { MarketingCampaign } from '@/lib/records/campaigns.ts';

const country = () => ({ isoCode: getIsoCodeGlobal() });

const campaigns = countryFamily(PATHS.apiAsker, {
  getSignedIn: list<[], MarketingCampaign>('get-marketing-campaign', { body: country }),
  getSignedOut: list<[], MarketingCampaign>('get-marketing-campaign-without-login', { body: country }),
});

export const getMarketingCampaignAPI = () => (getUserIdGlobal() ? campaigns.getSignedIn() : campaigns.getSignedOut());
