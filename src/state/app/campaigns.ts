import { getMarketingCampaignAPI } from '@/api/campaigns';
import { getIsoCodeGlobal } from '@/lib/globals';
import type { AppThunk } from '@/state/store';
import { marketingCampaign } from './marketingCampaign';

/** Loads the banners of the home tab; those that are there stay when there are no new ones. */
export const getMarketingCampaign = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isoCode = getIsoCodeGlobal();
  const result = await getMarketingCampaignAPI();
  if (!result.isSuccess || !result.data?.length || isoCode !== getIsoCodeGlobal()) return;
  dispatch(marketingCampaign.actions.setMarketingCampaignData(result.data));
};

/** The game that runs at the moment. */
export const GameHelpers = {
  checkAfterGoToGame: async (): Promise<void> => {},
};
