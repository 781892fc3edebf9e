import { slice } from '@/state/slice';

interface GameState {
  /** Of any game: who has seen one knows the others. */
  isReadTutorial: boolean;
  /** The pictures of a game were loaded ahead once. */
  isLoaded: boolean;
  isMuteAudio: boolean;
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
  { isReadTutorial: false, isLoaded: false, isMuteAudio: true },
  {
    setIsReadTutorial: ['isReadTutorial', 'GAME_CAMPAIGN/SET_IS_READ_TUTORIAL'],
    setLoadedData: ['isLoaded', 'GAME_CAMPAIGN/SET_LOADED', true],
    setMuteAudio: ['isMuteAudio', 'GAME_CAMPAIGN/SET_MUTE_AUDIO'],
  },
);
