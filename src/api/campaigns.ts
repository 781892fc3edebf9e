/*
 * Fetches marketing campaigns and the year-end report, and sends back what the customer did with
 * them. The country goes along where a request needs it, and the listing of campaigns depends on
 * whether somebody is signed in.
 */
import { countryFamily, list, operation, PATHS, whereExtras } from '@/lib/backend/countryFamily';
import { getIsoCodeGlobal, getUserIdGlobal } from '@/lib/globals';
import type { MarketingCampaign, YearEndReport } from '@/lib/records/campaigns.ts';

/**
 * A function, not a constant, so that each request carries the country that is set at that moment.
 */
const country = () => ({ isoCode: getIsoCodeGlobal() });

/**
 * Kept private: `getMarketingCampaignAPI` chooses between the two.
 */
const campaigns = countryFamily(PATHS.apiAsker, {
  getSignedIn: list<[], MarketingCampaign>('get-marketing-campaign', { body: country }),
  getSignedOut: list<[], MarketingCampaign>('get-marketing-campaign-without-login', { body: country }),
});

export const { getMarketingCampaignDetail, getSpecialMarketingCampaignAPI, trackingMarketingCampaignAPI } =
  countryFamily(PATHS.apiAsker, {
    getMarketingCampaignDetail: operation<[campaignId: string], MarketingCampaign>('get-marketing-campaign-detail', {
      body: (campaignId) => ({ ...country(), campaignId }),
    }),
    /** The one that is laid over the home tab, or null. */
    getSpecialMarketingCampaignAPI: operation<[], MarketingCampaign | null>('get-special-campaign', { body: country }),
    trackingMarketingCampaignAPI:
      operation<[{ campaignId: string; campaignAction: 'seen' | 'close' | 'book' }]>('track-user-campaign'),
  });

/**
 * Vietnam and Thailand each have their own end of the path for the report.
 */
export const { getEndYearReportApi } = countryFamily(PATHS.apiAsker, {
  getEndYearReportApi: operation<[], YearEndReport | null>('asker-year-end-report', {
    path: { VN: 'asker-year-end-report-vn', TH: 'asker-year-end-report-th' },
    body: country,
  }),
});

export const { shareYearEndReport } = countryFamily(whereExtras(PATHS.apiAsker), {
  /** Brings points, once. */
  shareYearEndReport: operation<[]>('share-year-end-report', { body: () => ({}), once: 'harmless' }),
});

/**
 * The choice is made anew at each call, so signing in or out takes effect with the next one. Both
 * lists hold the same kind of record.
 */
export const getMarketingCampaignAPI = () => (getUserIdGlobal() ? campaigns.getSignedIn() : campaigns.getSignedOut());
