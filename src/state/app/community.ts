import { tell } from '@/lib/dialogs/dialogs';
import { go, type TabName } from '@/lib/navigation';
import { persistor } from '@/state/store';

const TAB_IS_SHOWN = 300;

async function navigateToNewsFeed(): Promise<void> {
  go('TabCommunity', { entryPoint: 'ChooseContentIntro' });
  await new Promise<void>((done) => setTimeout(done, TAB_IS_SHOWN));
}

/** False when the customer has turned round on the way. Whoever comes from another tab is there again then. */
async function goToCommunity(from?: TabName): Promise<boolean> {
  // Who is who there, no start needs.
  const member = await import('./communityMember').catch(() => tell('ERROR_TRY_AGAIN'));
  // It remembers the customer, and has just begun to.
  await persistor.restoring();
  const isLetIn = member ? await member.enterCommunity(from) : false;
  if (isLetIn) await navigateToNewsFeed();
  return isLetIn;
}

/** Ways into the community. Each resolves once the customer is there. */
export const CommunityHelpers = { goToCommunity, navigateToNewsFeed };
