import { slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

interface GameState {
  /** Of any game: who has seen one knows the others. */
  isReadTutorial: boolean;
  /** The pictures of a game were loaded ahead once. */
  isLoaded: boolean;
  isMuteAudio: boolean;
  /** Muted by the customer, not only from the start on: games without music keep silent too. */
  isSilenced: boolean;
}

declare module '@/state/slice' {
  interface RootState {
    gameCampaign?: GameState;
  }
}

/** What all games on this phone have in common. */
export const gameCampaign = slice(
  'gameCampaign',
  { of: 'phone', saved: true },
  { isReadTutorial: false, isLoaded: false, isMuteAudio: true, isSilenced: false },
  {
    setIsReadTutorial: 'isReadTutorial',
    setLoadedData: ['isLoaded', true],
    setMuteAudio: 'isMuteAudio',
    setSilenced: 'isSilenced',
  },
);

export const muteGames =
  (isMuted: boolean): AppThunk =>
  (dispatch) => {
    dispatch(gameCampaign.actions.setMuteAudio(isMuted));
    dispatch(gameCampaign.actions.setSilenced(isMuted));
  };
