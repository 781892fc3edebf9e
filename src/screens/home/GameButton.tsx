/*
 * Shows a swinging button while a game runs that can be opened. findGame looks the game up,
 * useOffered holds the answer, and the button appears once the game's delay is over and there is
 * an icon for the language. A press hands over to GameHelpers and marks the answer as stale.
 */
import { useEffect, useState } from 'react';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { markStale } from '@/lib/backend/answers';
import { type ApiResult, answered } from '@/lib/backend/http';
import { useOffered } from '@/lib/backend/loaded';
import { ImageHelpers } from '@/lib/photos/imageHelpers';
import type { GameCampaignInfo } from '@/lib/records/games.ts';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { canOpenGame, GameHelpers, isSwitchedOn, loadGame } from '@/state/app/games';
import { DISC, Swinging } from './Swinging';

/** The tab has come to rest by then. */
const delayOf = ({ gameType }: GameCampaignInfo) => (gameType === 'GAME_SUMMER' ? 0 : 2000);

/** Null while nothing runs that can be opened. */
async function findGame(): Promise<ApiResult<GameCampaignInfo | null>> {
  const game = await loadGame();
  // isSwitchedOn has to be awaited, so it comes last and is asked only for a game that can be
  // opened.
  return answered(game && canOpenGame(game) && (await isSwitchedOn(game)) ? game : null);
}

/** The way into the game that runs at the moment. */
export function GameButton() {
  const { locale } = useTranslations();
  const { data: game } = useOffered(findGame);
  const [readyId, setReady] = useState<string>();
  // The images are loaded ahead during the wait. Another game or an unmount clears the timer, so
  // an old id is not set late.
  useEffect(() => {
    if (!game) return undefined;
    ImageHelpers.preLoadDataImage(game.cacheImages);
    const timer = setTimeout(() => setReady(game._id), delayOf(game));
    return () => clearTimeout(timer);
  }, [game]);

  const icon = getTextWithLocale(game?.config.general.floatIcon, locale);
  // Comparing ids, not a plain flag, makes a game that replaces another wait for its own delay.
  if (!game || !icon || readyId !== game._id) return null;
  return (
    <Swinging pause={5000}>
      <Touchable
        onPress={() => {
          void GameHelpers.checkAfterGoToGame();
          // It may turn out to be over.
          markStale(findGame);
        }}
        aria-label={getTextWithLocale(game.text, locale)}
        testID="homeGame"
      >
        <FastImage source={{ uri: icon }} style={{ width: DISC, height: DISC }} />
      </Touchable>
    </Swinging>
  );
}
