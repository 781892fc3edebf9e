import { go } from '@/lib/navigation';

export const COMMUNITY_LOGOUT = 'COMMUNITY/COMMUNITY_LOGOUT';

export const CommunityActions = {
  logoutCommunity: () => ({ type: COMMUNITY_LOGOUT }),
};

const TAB_IS_SHOWN = 300;

const navigateToNewsFeed = async (): Promise<void> => {
  go('TabCommunity', { entryPoint: 'ChooseContentIntro' });
  await new Promise<void>((done) => setTimeout(done, TAB_IS_SHOWN));
};

/** Ways into the community. Each resolves once the customer is there. */
export const CommunityHelpers = { goToCommunity: navigateToNewsFeed, navigateToNewsFeed };
