import { getEndYearReportApi, getMarketingCampaignAPI, getSpecialMarketingCampaignAPI } from '@/api/campaigns';
import { getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { getIsoCodeGlobal } from '@/lib/globals';
import type { AppThunk } from '@/state/store';
import { app } from './app';
import { sameCustomer } from './customer';
import { marketingCampaign } from './marketingCampaign';

const { setData, setMarketingCampaignData } = marketingCampaign.actions;

/** Loads the banners of the home tab; those that are there stay when there are no new ones. */
export const getMarketingCampaign = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isoCode = getIsoCodeGlobal();
  const result = await getMarketingCampaignAPI();
  if (!result.isSuccess || !result.data.length || isoCode !== getIsoCodeGlobal()) return;
  dispatch(setMarketingCampaignData(result.data));
};

/** Loads what is to be laid over the app; what the customer has closed once stays away. */
export const getSpecialMarketingCampaign = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isSame = sameCustomer();
  const result = await getSpecialMarketingCampaignAPI();
  if (!isSame()) return;
  const campaign = result.isSuccess ? result.data : null;
  const { campaignIdsSeen } = marketingCampaign.read(getState());
  if (!result.isSuccess) dispatch(setData(null));
  else if (campaign?._id && !campaignIdsSeen.includes(campaign._id)) dispatch(setData(campaign));
};

/** One looks back on a year until the end of January, or until the operator says. */
async function canLookBack(): Promise<boolean> {
  const { YEAR_END_UNTIL } = await getRemoteConfigSetting();
  return new Date() < (YEAR_END_UNTIL ? new Date(YEAR_END_UNTIL) : new Date(2025, 1, 1));
}

export const getYearEndSummary = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isSame = sameCustomer();
  if (!(await canLookBack())) return;
  const result = await getEndYearReportApi();
  if (result.isSuccess && result.data && isSame()) dispatch(app.actions.setDataYearEndSummary(result.data));
};
