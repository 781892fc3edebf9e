import { getSubscriptionRequest } from '@/api/subscriptions';
import { HAS_EXTRAS } from '@/lib/constants/countries.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import { closeDialogs, tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { byCountry, getUserIdGlobal } from '@/lib/globals';
import { getParamsFromNavigateTo, openUrl } from '@/lib/links';
import { go, isOpen, isPersonal, isTab, type OutsideData, type ScreenName, wayFromOutside } from '@/lib/navigation';
import type { CampaignAction } from '@/lib/records/campaigns.ts';
import { AppSelector, withLoading } from '@/state/app/app';
import { getYearEndSummary } from '@/state/app/campaigns';
import { CommunityHelpers } from '@/state/app/community';
import { GameHelpers } from '@/state/app/games';
import { startBooking } from '@/state/booking/booking';
import { loadCurrentDraft } from '@/state/booking/otherDrafts';
import { isBookable, serviceEntry } from '@/state/booking/services';
import { store } from '@/state/store';
import { readOutsideData } from './outsideData';

// Where messages, links and campaigns lead. The screens themselves say what may open them, see `Screens`.

type Way = () => unknown;

/** Declined or booked already, perhaps on another phone. */
const GONE = { SUBSCRIPTION_REQUEST_NOT_FOUND: 'SUBSCRIPTION_PROPOSAL_OVER' } as const;

/** A tasker proposes a subscription: its booking opens filled in. */
export async function openSuggestion({ subscriptionRequestId }: OutsideData): Promise<void> {
  if (!subscriptionRequestId || !isBookable(SERVICES.CLEANING_SUBSCRIPTION)) return;
  const result = await getSubscriptionRequest(subscriptionRequestId);
  if (!result.isSuccess || !result.data) return handleError(result.error, GONE);
  const { takeProposal } = await import('@/state/booking/planDraft');
  if (await store.dispatch(takeProposal(result.data, SERVICES.CLEANING_SUBSCRIPTION))) {
    go('PostTaskStep2', { entryPoint: 'Notifications' });
  } else {
    await tell('SUBSCRIPTION_PROPOSAL_OVER');
  }
}

/** The customer's year may not have been asked for yet. */
async function openYear(): Promise<void> {
  const hasYear = () => Number(AppSelector.dataYearEndSummary(store.getState()).totalTaskDone) > 0;
  if (!hasYear()) await withLoading(store.dispatch(getYearEndSummary()));
  if (hasYear()) go('YearEndSummary_2024');
  else await tell('404_NOT_FOUND.CONTENT');
}

/** To the customer's company, or to what there is to say about one. Its state may have changed since the message. */
function openCompany(): void {
  const user = AppSelector.user(store.getState());
  if (!user) ModalHelpers.showLogin({ callBackLoggedIn: openCompany });
  else if (!user.business) go('IntroRegisterBusinessAccount');
  else go(user.business.status === 'ACTIVE' && user.isBusinessAdmin ? 'BusinessProfile' : 'Tab_Account');
}
const wayToCompany = () => (byCountry(HAS_EXTRAS) ? openCompany : undefined);

/** In the app for pages of ours, in the phone's browser for all others. */
const wayToPage =
  (name: 'BlogDetail' | 'WebviewDetail') =>
  (data: OutsideData): Way | undefined =>
    wayFromOutside(name, data) ?? (data.url ? () => openUrl(data.url) : undefined);

const findService = (serviceId: string | undefined) =>
  AppSelector.services(store.getState()).find(({ _id }) => _id === serviceId);

/** Where a booking that begins outside the app's own screens is said to come from. */
const bookingEntryPoint = ({ entryPoint }: OutsideData) =>
  entryPoint === 'HomeBanner' ? 'Home' : entryPoint === 'HomePopUp' ? 'MarketingCampaign' : 'CleverTapCampaign';

/** Introductions lead on into a booking of their service, so that booking begins with them. */
function wayToIntroduction(name: string, data: OutsideData): Way | undefined {
  const open = wayFromOutside(name, data);
  const service = AppSelector.services(store.getState()).find((one) =>
    name === 'IntroServices' ? one.name === data.serviceName : serviceEntry(one.name)?.introduction === name,
  );
  if (!open || !service) return open;
  return async () => {
    const { beginDraft } = await import('@/state/booking/draft');
    await store.dispatch(loadCurrentDraft());
    void store.dispatch(beginDraft(service, { entryPoint: bookingEntryPoint(data), isForNextPage: true }));
    open();
  };
}

/** Names for what shows in another screen, or is more than one. */
const OTHER_WAYS = new Map<string, (data: OutsideData) => Way | undefined>([
  ['Home', ({ screen = '', ...data }) => (isTab(screen) ? findWay(screen, data) : () => go('Tab_Home'))],
  ['Subscription', () => () => go('Tab_Activity', { screen: 'Tab_Subscription' })],
  ['SubscriptionSuggestion', (data) => (data.subscriptionRequestId ? () => openSuggestion(data) : undefined)],
  ['BlogDetail', wayToPage('BlogDetail')],
  ['WebviewDetail', wayToPage('WebviewDetail')],
  ['Webview', wayToPage('WebviewDetail')],
  ['GameWebView', () => GameHelpers.checkAfterGoToGame],
  ['YearEndSummary_2024', () => openYear],
  ['BusinessProfile', wayToCompany],
  ['IntroRegisterBusinessAccount', wayToCompany],
  // The start of the app opens it as well. Customers who are choosing how to pay stay where they are.
  ['OutstandingPayment', () => () => isOpen('OutstandingPayment') || go('OutstandingPayment')],
  // Without a booking to ask about, the wallet's history tells what has been paid.
  [
    'PaymentResult',
    (data) => wayFromOutside('PaymentResult', data) ?? (() => go('UserZupay', { screen: 'Tab_Transaction' })),
  ],
  [
    'IntroTet',
    ({ serviceId }) => {
      const service = findService(serviceId);
      if (!service?.isTet) return undefined;
      return () => go('IntroTet', { serviceId: service._id, serviceName: service.name, isTet: true });
    },
  ],
  [
    'PostTaskStep1',
    (data) => {
      const service = findService(data.serviceId);
      return service && (() => store.dispatch(startBooking(service, bookingEntryPoint(data))));
    },
  ],
]);

const IN_COMMUNITY = new Set<string>([
  'TabCommunity',
  'NewsFeedDetail',
  'CreateNewPostCommunity',
  'UserCommunityProfile',
  'UserCommunityProfileUpdate',
  'NotificationCommunity',
]);

function findWay(name: string, data: OutsideData): Way | undefined {
  const isInCommunity = IN_COMMUNITY.has(name) || data.context === 'community';
  if (isInCommunity && AppSelector.isCommunityOpen(store.getState()) === false) return undefined;
  const findOther = OTHER_WAYS.get(name);
  if (findOther) return findOther(data);
  return name.startsWith('Intro') ? wayToIntroduction(name, data) : wayFromOutside(name, data);
}

/** The way that a campaign names, as in "TaskDetail?taskId=42"; nothing where it leads nowhere. */
export function wayOfCampaign(
  { navigateTo, params }: Pick<CampaignAction, 'navigateTo' | 'params'>,
  entryPoint: OutsideData['entryPoint'],
): Way | undefined {
  const { screenName, params: named } = getParamsFromNavigateTo(navigateTo);
  const data = readOutsideData({ ...named, ...params }, entryPoint);
  const way = data ? findWay(screenName, data) : undefined;
  return way && (() => enter(screenName, way));
}

const FEED_FIRST = 500;

/** Whoever has not joined yet is introduced first; whoever turns round on the way stays where it ended. */
async function openInCommunity(target: string, way: Way): Promise<void> {
  if (!(await CommunityHelpers.goToCommunity().catch(() => false))) return;
  const isForMembers = target === 'UserCommunityProfile' || isPersonal(target);
  if (!isForMembers || AppSelector.isLoggedIn(store.getState())) return void way();
  const goOn = () => void openInCommunity(target, way);
  ModalHelpers.showLogin({
    routeName: target as ScreenName,
    callBackLoggedIn: () => void setTimeout(goOn, FEED_FIRST),
  });
}

/** Opens what a message or a campaign leads to, for whom it is there. */
export function enter(target: string, way: Way, needsLogin = isPersonal(target)): unknown {
  const lead = () => {
    // A question about a booking must not stay open above another one: its answer would cancel or change the first.
    closeDialogs();
    return IN_COMMUNITY.has(target) && isPersonal(target) ? openInCommunity(target, way) : way();
  };
  return needsLogin && !getUserIdGlobal() ? ModalHelpers.showLogin({ callBackLoggedIn: () => void lead() }) : lead();
}

/** Leads where a message names a screen; false where it names none that it may open. */
export function followMessage(data: OutsideData): boolean {
  const target = data.navigateTo || data.screenName || '';
  // Whoever has an account needs no other.
  if (target === 'SignUp' && getUserIdGlobal()) return true;
  const way = findWay(target, data);
  if (!way) return false;
  if (data.context === 'community') void openInCommunity(target, way);
  else enter(target, way, data.requireLogin ? true : undefined);
  return true;
}
