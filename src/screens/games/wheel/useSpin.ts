/*
 * Gives a screen all it needs for one spin: a ref for the wheel, the function that starts it, the
 * stage and the reward. The result is known before the wheel moves, since the answer names the
 * segment to stop at. The reward is set after the animation has ended, so nothing tells it early.
 * The sound follows from the reward being shown, not from the spin itself.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { spinReward } from '@/api/games';
import { sounds } from '@/lib/built/sounds';
import { NO_PRIZE } from '@/lib/constants/games.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { getUserIdGlobal } from '@/lib/globals';
import type { GameCampaignInfo, WheelReward } from '@/lib/records/games.ts';
import { playOnce } from '@/platform/sound';
import { useAppSelector } from '@/state/store';
import { canDraw, draw } from '../shared/draw';
import { gameCampaign } from '../shared/slice';
import type { WheelHandle } from './FortuneWheel';

/** A spin: the backend takes the turn and draws, then the wheel turns. */
export function useSpin({ _id, giftCountToOpen: turns }: GameCampaignInfo) {
  const wheel = useRef<WheelHandle>(null);
  const [stage, setStage] = useState<'resting' | 'asking' | 'turning'>('resting');
  const [won, setWon] = useState<WheelReward | null>(null);

  const spin = async (): Promise<void> => {
    if (stage !== 'resting') return;
    // The last reward goes before any check, so a spin that is refused also leaves none on show.
    setWon(null);
    if (!getUserIdGlobal()) return ModalHelpers.showLogin();
    if (!(await canDraw(_id, turns))) return tell('GAME_LUCKY_DRAW.NO_SPIN');
    setStage('asking');
    const result = await draw(_id, spinReward);
    if (!result.isSuccess) {
      setStage('resting');
      return handleError(result.error);
    }
    setStage('turning');
    const { segment, reward } = result.data;
    // Without a mounted wheel there is nothing to wait for, and the reward shows at once.
    await wheel.current?.playAgain({ segment });
    setStage('resting');
    setWon(reward);
  };

  // Whoever has gone on to another screen meanwhile hears and sees it when they are back.
  const shown = useIsFocused() ? won : null;
  const heard = useRef<WheelReward>(null);
  const isSilenced = useAppSelector(gameCampaign.select((state) => state.isSilenced));
  useEffect(() => {
    // Compared by identity, so coming back to the screen or changing the sound setting does not
    // play the same reward twice. It counts as heard even when silenced.
    if (!shown || shown === heard.current) return;
    heard.current = shown;
    if (!isSilenced) playOnce(sounds[shown.name === NO_PRIZE ? 'sound-lose' : 'sound-win'].source);
  }, [shown, isSilenced]);
  return { wheel, spin, stage, won: shown, close: () => setWon(null) };
}
