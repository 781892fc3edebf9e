import { type ReactNode, useEffect, useState } from 'react';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { ImageHelpers } from '@/lib/photos/imageHelpers';
import type { GameCampaignInfo } from '@/lib/records/games.ts';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { GameHelpers, isGameHere, isSwitchedOn, loadGame } from '@/state/app/games';
import { useAppSelector } from '@/state/store';
import { DISC, Swinging } from './Swinging';

/** The tab has come to rest by then. */
const delayOf = ({ gameType }: GameCampaignInfo) => (gameType === 'GAME_SUMMER' ? 0 : 2000);

/** The way into the game that runs at the moment, or something else while there is none. */
export function GameButton({ otherwise }: { otherwise: ReactNode }) {
  const { locale } = useTranslations();
  const isoCode = useAppSelector(AppSelector.isoCode);
  const [shown, show] = useState<{ isoCode: string | null; game: GameCampaignInfo | null }>();
  /** Each opening asks anew: the tab may be days old, and its game have ended. */
  const [openings, setOpenings] = useState(0);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    void (async () => {
      const game = await loadGame();
      const isOffered = game && isGameHere(game) && (await isSwitchedOn(game));
      if (isOver) return;
      if (!isOffered) return show({ isoCode, game: null });
      ImageHelpers.preLoadDataImage(game.cacheImages);
      timer = setTimeout(() => show({ isoCode, game }), delayOf(game));
    })();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [isoCode, openings]);

  if (shown?.isoCode !== isoCode) return null;
  const { game } = shown;
  const icon = getTextWithLocale(game?.config.general.floatIcon, locale);
  if (!game || !icon) return otherwise;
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
        <FastImage source={{ uri: icon }} style={{ width: DISC, height: DISC }} />
      </Touchable>
    </Swinging>
  );
}
