/*
 * Shows the marketing campaigns of a country in the reader's language, and the report at the end
 * of the year. Customers are answered in the language of their account, guests in the one the
 * request was spoken in. The special campaign is kept apart from the ordinary ones, and just the
 * detail route searches both.
 */
import { z } from 'zod';
import { refuse } from '../failures.ts';
import { shareYear, yearEndReport } from '../games/special.ts';
import { family, operation } from '../operations.ts';
import { inLanguage } from '../world/campaigns.ts';

export const campaigns = family('api-asker', {
  'get-marketing-campaign': operation({
    answer: ({ world, country, customer }) => inLanguage(world.campaigns[country], customer.user.language),
  }),
  'get-marketing-campaign-without-login': operation({
    guest: true,
    answer: ({ world, country, spoken }) => inLanguage(world.campaigns[country], spoken),
  }),
  'get-marketing-campaign-detail': operation({
    guest: true,
    body: z.object({ campaignId: z.string() }),
    answer({ world, country, customer, body, spoken }) {
      // Guests may ask too, so the customer can be missing and spoken takes over. The special
      // campaign can be missing as well, which is why the search below uses `campaign?.`.
      const all = [
        ...inLanguage(world.campaigns[country], customer?.user.language ?? spoken),
        world.specialCampaigns[country],
      ];
      return all.find((campaign) => campaign?._id === body.campaignId) ?? refuse('CAMPAIGN_NOT_FOUND', { status: 404 });
    },
  }),
  /** None is null, not an empty record. */
  'get-special-campaign': operation({
    guest: true,
    // The country may have no entry, and undefined would leave the answer without a value.
    answer: ({ world, country }) => world.specialCampaigns[country] ?? null,
  }),
  /** The list of calls remembers it. */
  'track-user-campaign': operation({
    body: z.object({ campaignId: z.string(), campaignAction: z.enum(['seen', 'close', 'book']) }),
    answer: () => undefined,
  }),
  'asker-year-end-report': operation({
    path: { VN: 'asker-year-end-report-vn', TH: 'asker-year-end-report-th' },
    answer: ({ world, country, customer }) => yearEndReport(world, country, customer),
  }),
  'share-year-end-report': operation({
    only: ['VN', 'TH', 'ID'],
    answer: ({ world, customer }) => shareYear(world, customer),
  }),
});
