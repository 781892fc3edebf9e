import { useEffect, useState } from 'react';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { ImageHelpers } from '@/lib/photos/imageHelpers';
import type { GameCampaignInfo } from '@/lib/records/games.ts';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { GameHelpers, isGameHere, isSwitchedOn, loadGame } from '@/state/app/games';
import { useAppSelector } from '@/state/store';
import { Swinging } from './Swinging';

const SIDE = 72;

/** The tab has come to rest by then. */
const delayOf = ({ gameType }: GameCampaignInfo) => (gameType === 'GAME_SUMMER' ? 0 : 2000);

/** The way into the game that runs at the moment. */
export function GameButton() {
  const { locale } = useTranslations();
  const isoCode = useAppSelector(AppSelector.isoCode);
  const [shown, show] = useState<{ isoCode: string | null; game: GameCampaignInfo }>();
  /** Each opening asks anew: the tab may be days old, and its game have ended. */
  const [openings, setOpenings] = useState(0);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    void (async () => {
      const game = await loadGame();
      const isOffered = game && isGameHere(game) && (await isSwitchedOn(game));
      if (isOver) return;
      if (!isOffered) return show(undefined);
      ImageHelpers.preLoadDataImage(game.cacheImages);
      timer = setTimeout(() => show({ isoCode, game }), delayOf(game));
    })();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [isoCode, openings]);

  const game = shown?.isoCode === isoCode ? shown.game : undefined;
  const icon = getTextWithLocale(game?.config.general.floatIcon, locale);
  if (!game || !icon) return null;
  return (
    <Swinging pause={5000}>
      <Touchable
        onPress={() => {
          void GameHelpers.checkAfterGoToGame();
          setOpenings(openings + 1);
        }}
        aria-label={getTextWithLocale(game.text, locale)}
        testID="homeGame"
      >
        <FastImage source={{ uri: icon }} style={{ width: SIDE, height: SIDE }} />
      </Touchable>
    </Swinging>
  );
}
