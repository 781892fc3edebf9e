import { useEffect } from 'react';
import { goBack } from '@/lib/navigation';
import type { GameCampaignInfo } from '@/lib/records/games.ts';
import { askForUpdate } from '@/state/app/games';

/** Whether the game needs a newer app. Then the customer is told so, and led out. */
export function useTooOld(game: GameCampaignInfo | null | undefined): boolean {
  const isTooOld = Boolean(game?.isRequiredUpdate);
  useEffect(() => {
    if (isTooOld) void askForUpdate().then(goBack);
  }, [isTooOld]);
  return isTooOld;
}
