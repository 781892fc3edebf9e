/*
 * Leads through the spots of the game one by one and ends at the board. The end checks the
 * customer in for today and opens the post of the first piece.
 */
import { dailyRollCallAPI } from '@/api/games';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { go } from '@/lib/navigation';
import { trackingButtonClick } from '@/lib/reports/trackers';
import { withLoading } from '@/state/app/app';
import { Tutorial } from '../shared/Tutorial';
import { isDone, usePuzzleGame } from './puzzle';

/** Shows a newcomer around, and then to the first piece. */
export function Guide() {
  const { game, config, read, isSignedIn, skipCheckIn, week, load } = usePuzzleGame();
  const { objectText, introduction, share, completePuzzleImage } = config;
  const first = game.challenges.find(({ type }) => type === 'COMMUNITY_POST');
  // The common button is set before the step is spread, so the last step's `playNow` replaces
  // `continue`.
  const steps = [
    { of: 'missions', title: read(objectText.mission), text: read(objectText.missionTutorial) },
    { of: 'history', title: read(objectText.history), text: read(objectText.historyTutorial) },
    { of: 'rules', title: read(introduction.title), text: read(introduction.textTutorial) },
    { of: 'share', title: read(share.text), text: read(share.textTutorial) },
    {
      of: 'board',
      title: read(objectText.challenge1),
      text: read(objectText.gameTutorial),
      picture: first && completePuzzleImage[first.order],
      button: read(objectText.playNow),
    },
  ].map((step) => ({ button: read(objectText.continue), ...step }));

  const begin = async () => {
    trackingButtonClick({ campaignName: game.name })('Tutorial', 'PlayGame');
    // Without a login there is neither a check-in nor a way to the post.
    if (!isSignedIn) return ModalHelpers.showLogin({ routeName: 'PuzzleGame' });
    // Today counts without being asked for.
    skipCheckIn();
    await withLoading(() => dailyRollCallAPI(game._id));
    // Not waited for, so that the post opens without standing behind two reloads.
    void Promise.all([week.load(), load()]);
    // `first` is from before the reload. If it was done already, the customer stays on the game.
    if (first && !isDone(first)) go('PuzzleGameCommunityNewPost', { challengeId: first._id, entryPoint: 'Tutorial' });
  };
  return (
    <Tutorial
      steps={steps}
      onStep={(step) => trackingButtonClick({ campaignName: game.name })('Tutorial', 'Next', { step })}
      onEnd={begin}
    />
  );
}
