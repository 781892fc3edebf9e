import type { PuzzleGameConfig, RollCallDay } from '@/lib/records/games.ts';
import { slice } from '@/state/slice';

interface GameState {
  isReadTutorial: boolean;
  /** This week. */
  dataCheckIn: RollCallDay[];
  /** The pictures of a game were loaded ahead once. */
  isLoaded: boolean;
  isMuteAudio: boolean;
  /** Today. */
  isChecked: boolean;
}

interface PuzzleState extends GameState {
  dataConfig: Partial<PuzzleGameConfig> & { gameCampaignId?: string; campaignName?: string };
}

declare module '@/state/slice' {
  interface RootState {
    gameCampaign?: GameState;
    puzzleGame?: PuzzleState;
  }
}

const first: GameState = {
  isReadTutorial: false,
  dataCheckIn: [],
  isLoaded: false,
  isMuteAudio: true,
  isChecked: true,
};

/** Both slices hear the same actions: who reads the tutorial, checks in or mutes one game does it for all. */
const actions = {
  setIsReadTutorial: ['isReadTutorial', 'GAME_CAMPAIGN/SET_IS_READ_TUTORIAL'],
  setDataCheckIn: ['dataCheckIn', 'GAME_CAMPAIGN/SET_DATA_CHECK_IN'],
  setLoadedData: ['isLoaded', 'GAME_CAMPAIGN/SET_LOADED', true],
  setMuteAudio: ['isMuteAudio', 'GAME_CAMPAIGN/SET_MUTE_AUDIO'],
  setIsChecked: ['isChecked', 'GAME_CAMPAIGN/SET_IS_CHECKED'],
} as const;

const whose = { of: 'phone', saved: true, fields: { dataCheckIn: 'customer', isChecked: 'customer' } } as const;

export const gameCampaign = slice('gameCampaign', whose, first, actions, (state, { type }) =>
  type === 'GAME_CAMPAIGN/RESET_DATA' ? first : state,
);

export const puzzleGame = slice(
  'puzzleGame',
  whose,
  { ...first, dataConfig: {} },
  { ...actions, setDataConfig: ['dataConfig', 'GAME_CAMPAIGN/SET_DATA_CONFIG'] },
);
