import { getGameCampaign } from '@/api/games';
import { type ApiResult, answered } from '@/lib/backend/http';
import { getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { IGameType } from '@/lib/constants/games.ts';
import { isAndroid } from '@/lib/device/device';
import { ask } from '@/lib/dialogs/dialogs';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { getIsoCodeGlobal, getLocaleGlobal, getUserIdGlobal } from '@/lib/globals';
import { openUrl } from '@/lib/links';
import { go } from '@/lib/navigation';
import { LINK_UPDATE_APP } from '@/lib/operator';
import type { GameCampaignInfo } from '@/lib/records/games.ts';

type GameType = GameCampaignInfo['gameType'];

/** The screen of each kind of game. */
const SCREENS = {
  LUCKY_DRAW: 'LuckyDraw',
  PRESENT_UNBOXING: 'PresentUnboxing',
  WATER_GUN: 'WaterGun',
  CHALLENGE_GAME: 'PuzzleGame',
  GAME_SUMMER: 'GameWebView',
} as const satisfies Record<GameType, string>;

let known: { isoCode: string | null; game: GameCampaignInfo } | null = null;

const isKnown = ({ gameType }: GameCampaignInfo): boolean => Object.hasOwn(SCREENS, gameType);

/** Whether the app has this kind of game, or asks for the update that brings it. */
export const canOpenGame = (game: GameCampaignInfo): boolean => Boolean(game.isRequiredUpdate) || isKnown(game);

/** The one that was last loaded, while the country is still the same. */
export const knownGame = (): GameCampaignInfo | null => (known?.isoCode === getIsoCodeGlobal() ? known.game : null);

/** The game that runs in the country at the moment; without an answer, the last one known. */
export async function loadGame(): Promise<GameCampaignInfo | null> {
  const isoCode = getIsoCodeGlobal();
  const result = await getGameCampaign(getLocaleGlobal());
  if (result.isSuccess) known = result.data && { isoCode, game: result.data };
  return knownGame();
}

/** Some games are opened step by step, for one country after the other. */
export async function isSwitchedOn({ gameType }: GameCampaignInfo): Promise<boolean> {
  if (gameType !== 'WATER_GUN' && gameType !== 'CHALLENGE_GAME') return true;
  const { ENABLE_NEW_FEATURE_WATER_GUN: water, ENABLE_NEW_FEATURE_PUZZLE_GAME: puzzle } =
    await getRemoteConfigSetting();
  return (gameType === 'WATER_GUN' ? water : puzzle) === true;
}

/** The puzzle, while it runs: the community leads there too. */
export async function getRunningPuzzle(): Promise<ApiResult<GameCampaignInfo | null>> {
  const result = await getGameCampaign(getLocaleGlobal());
  if (!result.isSuccess || !result.data) return result;
  const isPuzzle = result.data.gameType === IGameType.CHALLENGE_GAME && (await isSwitchedOn(result.data));
  return isPuzzle ? result : answered(null);
}

const storePage = isAndroid ? LINK_UPDATE_APP.android : LINK_UPDATE_APP.ios;

export async function askForUpdate(): Promise<void> {
  const answers = { later: 'ANSWER.NOT_NOW', update: 'UPDATE_APP_VERSION.UPDATE_NOW' } as const;
  if ((await ask('UPDATE_APP_VERSION.UPDATE_REQUIRE', answers)) === 'update') await openUrl(storePage);
}

export const GameHelpers = {
  /** Opens the running game; nothing happens where there is none. */
  async checkAfterGoToGame(): Promise<void> {
    const game = knownGame() ?? (await loadGame());
    if (game?.isRequiredUpdate) return askForUpdate();
    if (!game || !isKnown(game)) return;
    const open = () => go(SCREENS[game.gameType], { entryPoint: 'CTA' });
    // The page of that game has to know who plays.
    if (game.gameType !== IGameType.GAME_SUMMER || getUserIdGlobal()) open();
    else ModalHelpers.showLogin({ callBackLoggedIn: open });
  },
};
