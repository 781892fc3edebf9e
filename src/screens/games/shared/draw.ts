import { getGameCampaign } from '@/api/games';
import { changeLoaded, markStale } from '@/lib/backend/answers';
import type { ApiResult } from '@/lib/backend/http';
import { isUnanswered } from '@/lib/backend/intents';

/** A turn was taken, and nobody has seen yet what it has won: the next try shows that. */
const isOwed = (gameId: string): Promise<boolean> => isUnanswered('/use-', gameId);

export const canDraw = async (gameId: string, turns: number): Promise<boolean> => turns > 0 || isOwed(gameId);

/** Takes a turn, one for each tap. */
export async function draw<Prize>(
  gameId: string,
  send: (gameId: string) => Promise<ApiResult<Prize>>,
): Promise<ApiResult<Prize>> {
  const wasOwed = await isOwed(gameId);
  const result = await send(gameId);
  // What shows may have been loaded since, and know of an earlier turn.
  if (wasOwed) markStale(getGameCampaign);
  else if (result.isSuccess) {
    changeLoaded(getGameCampaign, [], (game) => {
      return game && { ...game, giftCountToOpen: Math.max(0, game.giftCountToOpen - 1) };
    });
  }
  return result;
}
