import { getGameCampaign } from '@/api/games';
import { changeLoaded } from '@/lib/backend/answers';
import type { ApiResult } from '@/lib/backend/http';
import { isUnanswered } from '@/lib/backend/intents';
import { sendUntilKnown } from '@/lib/backend/lookFor';
import { getLocaleGlobal } from '@/lib/globals';

/** The turn is taken, and nobody has seen yet what it has won: the next try brings that. */
export const isOwed = (gameId: string): Promise<boolean> => isUnanswered('/use-', gameId);

/** Takes a turn. An answer that was lost on its way is asked for, with the turn that is taken already. */
export async function draw<Prize>(
  gameId: string,
  send: (gameId: string) => Promise<ApiResult<Prize>>,
): Promise<ApiResult<Prize>> {
  let isLate = false;
  const result = await sendUntilKnown(async () => {
    isLate ||= await isOwed(gameId);
    return send(gameId);
  });
  if (!result.isSuccess) return result;
  // What shows may have been loaded since, and know of this turn: then only the backend can tell how many are left.
  const now = isLate ? (await getGameCampaign(getLocaleGlobal())).data : undefined;
  changeLoaded(getGameCampaign, [], (game) => {
    return game && { ...game, giftCountToOpen: now?.giftCountToOpen ?? Math.max(0, game.giftCountToOpen - 1) };
  });
  return result;
}
