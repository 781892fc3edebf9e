import { getGameCampaign } from '@/api/games';
import { LINK_UPDATE_APP } from '@/lib/constants/countries.ts';
import { IGameType } from '@/lib/constants/games.ts';
import { isAndroid } from '@/lib/device/device';
import { ask } from '@/lib/dialogs/dialogs';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { getIsoCodeGlobal, getLocaleGlobal, getUserIdGlobal } from '@/lib/globals';
import { openUrl } from '@/lib/links';
import { go, hasScreen } from '@/lib/navigation';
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

/** Whether the app has the game. */
export const isGameHere = ({ gameType }: GameCampaignInfo): boolean =>
  Object.hasOwn(SCREENS, gameType) && hasScreen(SCREENS[gameType]);

/** The game that runs in the country at the moment. */
export async function loadGame(): Promise<GameCampaignInfo | null> {
  const isoCode = getIsoCodeGlobal();
  const result = await getGameCampaign(getLocaleGlobal());
  const game = result.isSuccess ? result.data : null;
  known = game && { isoCode, game };
  return game;
}

/** The one that was last loaded, while the country is still the same. */
export const knownGame = (): GameCampaignInfo | null => (known?.isoCode === getIsoCodeGlobal() ? known.game : null);

const storePage = isAndroid ? LINK_UPDATE_APP.android : LINK_UPDATE_APP.ios;

export async function askForUpdate(): Promise<void> {
  const answers = { later: 'ANSWER.NOT_NOW', update: 'UPDATE_APP_VERSION.UPDATE_NOW' } as const;
  if ((await ask('UPDATE_APP_VERSION.UPDATE_REQUIRE', answers)) === 'update') await openUrl(storePage);
}

export const GameHelpers = {
  /** Opens the running game; nothing happens where there is none. */
  async checkAfterGoToGame(): Promise<void> {
    const game = knownGame() ?? (await loadGame());
    if (!game || !isGameHere(game)) return;
    if (game.isRequiredUpdate) return askForUpdate();
    const open = () => go(SCREENS[game.gameType]);
    // The page of that game has to know who plays.
    if (game.gameType !== IGameType.GAME_SUMMER || getUserIdGlobal()) open();
    else ModalHelpers.showLogin({ callBackLoggedIn: open });
  },
};
