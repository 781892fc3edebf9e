/*
 * Turns data from outside into an opened screen, or answers NO_BREAK so that the caller can go on
 * by other means. handleNavigationByDeepLink turns away unknown targets, steps reserved to the app
 * and screens that aren't registered. What remains goes to the community, to the login dialog or
 * straight to handleNavigationAfterCheckLogin, which takes its parameters from PARAMS and refuses
 * targets in NEEDS_ID whose data lack them.
 */
import { RouteName } from '@/lib/constants/routes.ts';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { getUserIdGlobal } from '@/lib/globals';
import { hasScreen, TABS, type TabName } from '@/lib/navigation';
import { openActivity, openScreen } from '@/lib/openScreen';
import { AppSelector } from '@/state/app/app';
import { GameHelpers } from '@/state/app/campaigns';
import { CommunityHelpers } from '@/state/app/community';
import { store } from '@/state/store';
import type { OutsideData } from './outsideData';

/** The answer for data that lead nowhere: whoever asked goes on by other means. */
export const NO_BREAK = 'NO_BREAK';
/**
 * Says that the data have been dealt with, not that a screen has opened: showing the login dialog
 * counts as well.
 */
const USED = 'USED';
type Answer = typeof NO_BREAK | typeof USED;

const COMMUNITY = 'community';
const FEED_FIRST = 500;

type Target = RouteName | TabName;

const TARGETS: readonly string[] = [...Object.values(RouteName), ...TABS];
const isTarget = (name: string | undefined): name is Target => name !== undefined && TARGETS.includes(name);

/**
 * An empty id comes back as '' and counts as lacking, just like undefined.
 */
type FindParams = (data: OutsideData) => object | '' | undefined;

const ofTask: FindParams = ({ taskId }) => taskId && { taskId };

/** Targets that take parameters of their own; nothing where the data lack what they need. */
const PARAMS: Partial<Record<Target, FindParams>> = {
  [RouteName.TaskDetail]: ofTask,
  [RouteName.TaskHistoryDetail]: ofTask,
  // The chat id wins over the task: with chatId 'c1' and taskId 't1' the parameters are { chatId:
  // 'c1' }.
  [RouteName.Chat]: ({ chatId, taskId }) => (chatId ? { chatId } : taskId && { task: { _id: taskId } }),
  [RouteName.MyRewardsDetail]: ({ giftId }) => giftId && { data: { _id: giftId } },
  [RouteName.RewardDetail]: ({ incentiveId }) => incentiveId && { data: { incentiveId } },
  [RouteName.AllRewards]: ({ type, saleEndDate }) => type && { type, ...(saleEndDate && { saleEndDate }) },
  [RouteName.SurveyDetail]: ({ surveyId }) => surveyId && { surveyId },
};

/** They show one thing, so there is nothing to open without it. */
const NEEDS_ID: readonly Target[] = [
  RouteName.TaskDetail,
  RouteName.Chat,
  RouteName.MyRewardsDetail,
  RouteName.RewardDetail,
  RouteName.SurveyDetail,
];

/** They tell of what the customer has just done, or go on with it: nobody else may say so. */
const STEPS_OF_THE_APP: readonly Target[] = [
  RouteName.PostTaskSuccess,
  RouteName.PayWithQRCode,
  RouteName.PayWithQRCodeString,
  RouteName.PaymentConfirmedAppToApp,
  RouteName.WebviewForPayment,
  RouteName.VerifyPhoneNumber,
];

/** Those that show in a tab. */
const TAB_OF: Partial<Record<Target, TabName>> = { Home: 'Tab_Home', Subscription: 'Tab_Activity' };

const answer = (isOpened: boolean): Answer => (isOpened ? USED : NO_BREAK);

/** Leads from data that came from outside to a screen. */
export const DeepLinkManager = {
  async handleNavigationByDeepLink(data: OutsideData): Promise<Answer> {
    // screenName counts when navigateTo is empty or absent. An unknown navigateTo is not made good
    // by a valid screenName.
    const target = data.navigateTo || data.screenName;
    if (!isTarget(target) || STEPS_OF_THE_APP.includes(target)) return NO_BREAK;
    // Home is looked up as Tab_Home, the name under which it is opened later.
    if (!hasScreen(TAB_OF[target] ?? target)) return NO_BREAK;
    if (DeepLinkManager.isCommunityDeeplink(data)) {
      await DeepLinkManager.handleCommunityDeeplink(target, data);
      return USED;
    }
    if (data.requireLogin && !getUserIdGlobal()) {
      ModalHelpers.showLogin({
        // Goes on with the same target and data after the login. Its answer reaches nobody, so the
        // caller has been told USED by then.
        callBackLoggedIn: () => void DeepLinkManager.handleNavigationAfterCheckLogin(target, data),
      });
      return USED;
    }
    return DeepLinkManager.handleNavigationAfterCheckLogin(target, data);
  },

  handleNavigationAfterCheckLogin(target: Target, data: OutsideData): Answer {
    if (target === RouteName.SignUp && getUserIdGlobal()) return USED;
    if (target === RouteName.Subscription) return answer(openActivity('Tab_Subscription'));
    if (target === RouteName.GameWebView) {
      void GameHelpers.checkAfterGoToGame();
      return USED;
    }
    // Calls the target's own finder, if it has one. Without a result, targets that can do without
    // an id, such as TaskHistoryDetail, still open below with the general parameters.
    const own = PARAMS[target]?.(data);
    if (own) return answer(openScreen(target, own));
    if (NEEDS_ID.includes(target)) return NO_BREAK;
    // A survey id is passed on alone; otherwise the screen gets the data whole.
    return answer(openScreen(TAB_OF[target] ?? target, data.surveyId ? { surveyId: data.surveyId } : data));
  },

  async handleCommunityDeeplink(target: Target, data: OutsideData): Promise<void> {
    try {
      await CommunityHelpers.goToCommunity();
      // The login is read after the way into the community has been awaited, so the state is the
      // current one.
      if (!DeepLinkManager.requiresAuthentication(target) || AppSelector.isLoggedIn(store.getState())) {
        openScreen(target, data);
        return;
      }
      const goOn = async () => {
        await CommunityHelpers.navigateToNewsFeed();
        openScreen(target, data);
      };
      ModalHelpers.showLogin({
        routeName: RouteName.UserCommunityProfile,
        // The timer fires after the surrounding try has ended, so goOn needs its own catch, or a
        // failure would be an unhandled rejection. The wait puts 500 ms between the login and the
        // news feed.
        callBackLoggedIn: () => void setTimeout(() => void goOn().catch(() => {}), FEED_FIRST),
      });
    } catch {
      // The customer stays where the way ended.
    }
  },

  isCommunityDeeplink: ({ context }: OutsideData): boolean => context === COMMUNITY,
  requiresAuthentication: (target: Target): boolean => target === RouteName.UserCommunityProfile,
};
