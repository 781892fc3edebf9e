import type { MarketingCampaign } from '../../src/lib/records/campaigns.ts';
import type { IsoCode } from '../../src/lib/records/common.ts';
import type { GameCampaignInfo, PuzzleChallenge, ReceivedReward, ReceivedSpin } from '../../src/lib/records/games.ts';

export type GameType = GameCampaignInfo['gameType'];

/** Where a customer stands in one game. */
export interface Player {
  customerId: string;
  gameId: string;
  turns: number;
  /** Draws so far: what comes next follows from it. */
  draws: number;
  /** What the next draws bring, by segment or by the prize's place; else they follow their order. */
  fixed: number[];
  rewards: ReceivedReward[];
  spins: ReceivedSpin[];
  challenges: Record<string, PuzzleChallenge['status']>;
}

export interface GamesState {
  /** The kind that runs; usually none does. */
  games: Partial<Record<IsoCode, { type: GameType; link?: string; isTooNew?: boolean }>>;
  players: Player[];
  /** Days on which customers have said hello, as "2027-03-04". */
  checkIns: Map<string, Set<string>>;
  /** Laid over the home tab; usually none is. */
  specialCampaigns: Partial<Record<IsoCode, MarketingCampaign>>;
  /** Codes that answered surveys have brought, by customer and survey. */
  surveys: Map<string, string>;
  /** Customers who have shared their year. */
  sharedYears: Set<string>;
}

export const firstGames = (): GamesState => ({
  games: {},
  players: [],
  checkIns: new Map(),
  specialCampaigns: {},
  surveys: new Map(),
  sharedYears: new Set(),
});
