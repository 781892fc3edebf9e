/*
 * Gives the puzzle's screens their campaign, the puzzle's config and a reader for localized texts,
 * and decides where a press on a piece leads. One hook loads the campaign itself, so its game and
 * config may still be undefined; the other builds on the game that useGame hands out. Both bind
 * the reader to the current locale, so callers pass only the text.
 */
import './texts';
import { getGameCampaign } from '@/api/games';
import { useLoaded } from '@/lib/backend/loaded';
import type { Locale } from '@/lib/constants/countries.ts';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { go } from '@/lib/navigation';
import type { PartialLocalizedText } from '@/lib/records/common.ts';
import type { GameCampaignInfo, PuzzleChallenge, PuzzleGameConfig } from '@/lib/records/games.ts';
import { trackingButtonClick } from '@/lib/reports/trackers';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useGame } from '../shared/game';

const reader = (locale: Locale) => (text?: PartialLocalizedText) => getTextWithLocale(text, locale);

/** For the screens above the board: the puzzle is there already. */
export function usePuzzle() {
  const { locale } = useTranslations();
  const { data: game, load } = useLoaded(getGameCampaign, locale);
  return { game, config: game?.config.puzzleGame, load, read: reader(locale) };
}

/** For what stands around the board. The frame lets in no campaign without a puzzle. */
export function usePuzzleGame() {
  const { locale } = useTranslations();
  const running = useGame();
  return { ...running, config: running.game.config.puzzleGame as PuzzleGameConfig, read: reader(locale) };
}

export const isDone = ({ status }: PuzzleChallenge): boolean => status === 'COMPLETED';

/** Opens what a piece stands for, where the customer may play it. */
export function play(
  { config, name }: GameCampaignInfo,
  turns: number,
  { _id: challengeId, requiredSpins = 0, status, type, name: challenge }: PuzzleChallenge,
): void {
  // Tracked before the checks below, so a press that opens nothing is counted too, with the status
  // that explains why.
  trackingButtonClick({ campaignName: name })('Birthday', 'PlayGame', { status, game: challenge });
  // Without requiredSpins a piece needs no turns, and an equal balance is enough: 2 needed with 2
  // left goes on, 2 needed with 1 left ends at the toast.
  if (requiredSpins > turns) {
    return ToastHelpers.showError({
      message: getTextWithLocale(config.puzzleGame?.quizGame.textOutOfTurns),
      position: 'top',
    });
  }
  if (status === 'LOCKED' || status === 'COMPLETED') return;
  if (type === 'COMMUNITY_POST') go('PuzzleGameCommunityNewPost', { challengeId, entryPoint: 'Birthday' });
  else go('QuizGame', { challengeId });
}
