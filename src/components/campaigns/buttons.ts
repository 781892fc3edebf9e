import { trackingMarketingCampaignAPI } from '@/api/campaigns';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { getUserIdGlobal } from '@/lib/globals';
import { openUrl, queryString } from '@/lib/links';
import { goBack } from '@/lib/navigation';
import type { CampaignAction, HeldCampaign, MarketingCampaign } from '@/lib/records/campaigns.ts';
import { wayOfCampaign } from '@/state/outside/ways';
import { store } from '@/state/store';
import { bookWithGift } from '../rewards/bookWithGift';

export type Campaign = MarketingCampaign | HeldCampaign;
type Way = () => unknown;

/** The code that a campaign gives. */
export const codeOf = ({ promotion, ...more }: Campaign): string | undefined =>
  promotion?.code ?? ('promotionCode' in more ? more.promotionCode : undefined);

export function trackCampaign(campaignId: string, campaignAction: 'seen' | 'close' | 'book'): void {
  if (getUserIdGlobal()) void trackingMarketingCampaignAPI({ campaignId, campaignAction });
}

/** To a page outside, to a screen, or back where nothing is named; nothing where it leads nowhere. */
function wayOfAction(action: CampaignAction | undefined): Way | undefined {
  if (!action) return goBack;
  const { navigateTo, url } = action;
  if (!navigateTo) return url ? () => openUrl(url) : undefined;
  // A plan is booked from its first step on, whatever the name of its page.
  const isPlan = /^[^?]*subscription/i.test(navigateTo) && queryString(navigateTo, 'serviceId');
  const named = isPlan ? navigateTo.replace(/^[^?]*/, 'PostTaskStep1') : navigateTo;
  return wayOfCampaign({ ...action, navigateTo: named }, 'HomePopUp');
}

/** A booking with the code applied. One that is good for any service lets the customer choose first. */
function wayOfCode(campaign: Campaign): Way | undefined {
  const code = codeOf(campaign);
  const serviceId = campaign.promotion?.serviceId;
  const isForAny = campaign.isApplyForAllService || campaign.type === 'MARKETING_CAMPAIGN';
  if (!code || !(serviceId || isForAny)) return undefined;
  const book = () =>
    store.dispatch(bookWithGift({ promotionCode: code, serviceId, paymentMethods: campaign.paymentMethods }));
  // Whether a code fits depends on who uses it.
  return () => (getUserIdGlobal() ? book() : ModalHelpers.showLogin({ callBackLoggedIn: () => void book() }));
}

const told = (way: Way | undefined, { _id }: Campaign, action: 'book' | 'close'): Way | undefined =>
  way &&
  (() => {
    trackCampaign(_id, action);
    return way();
  });

/** What the main button of a campaign does. */
export const wayOfMainButton = (campaign: Campaign): Way | undefined => {
  const isCode = campaign.type === 'PROMOTION' || campaign.type === 'MARKETING_CAMPAIGN';
  const way = (isCode && wayOfCode(campaign)) || wayOfAction(campaign.primaryButtonConfig?.action);
  return told(way, campaign, 'book');
};

export const wayOfSecondButton = (campaign: Campaign): Way | undefined =>
  told(wayOfAction(campaign.secondaryButtonConfig?.action), campaign, 'close');
