import { countryFamily, list, notInMalaysia, operation, PATHS } from '@/lib/backend/countryFamily';
import type { Locale } from '@/lib/constants/countries.ts';
import { getVersionAppName } from '@/lib/device/build';
import type {
  ChallengeQuiz,
  GameCampaignInfo,
  GameGift,
  PuzzleChallenge,
  ReceivedReward,
  ReceivedSpin,
  RollCallDay,
  ShareToCommunityRequest,
  SpinResult,
  SubmitChallengeRequest,
} from '@/lib/records/games.ts';

const ofGame = (gameCampaignId: string) => ({ gameCampaignId });

export const { getGameCampaign } = countryFamily(PATHS.apiAsker, {
  /** The one that runs, or null. */
  getGameCampaign: operation<[language: Locale], GameCampaignInfo | null>('get-running-game-campaign', {
    body: (language) => ({ language, version: getVersionAppName() }),
  }),
});

export const { shareToCommunity } = countryFamily(PATHS.event, {
  shareToCommunity: operation<[ShareToCommunityRequest]>('share-to-community', { once: true }),
});

/** Turns, and what has been won. */
export const { dailyRollCallAPI, getWeeklyRollCallAPI, getHistoryReceiveRewardAPI, getHistoryReceiveSpinAPI } =
  countryFamily(notInMalaysia(PATHS.apiAsker), {
    dailyRollCallAPI: operation<[gameCampaignId: string]>('daily-roll-call', { body: ofGame, once: true }),
    getWeeklyRollCallAPI: list<[], RollCallDay>('get-weekly-roll-call', { body: () => ({}) }),
    getHistoryReceiveRewardAPI: list<[gameCampaignId: string], ReceivedReward>('get-history-receive-reward', {
      body: ofGame,
    }),
    getHistoryReceiveSpinAPI: list<[gameCampaignId: string], ReceivedSpin>('get-history-receive-spin', {
      body: ofGame,
    }),
  });

export const { openGameBox, getChallengeQuizAPI, submitChallengeQuizAPI } = countryFamily(notInMalaysia(PATHS.event), {
  /** Takes a turn, in both games with boxes. */
  openGameBox: operation<[gameCampaignId: string], GameGift>('use-present-unboxing', { body: ofGame, once: true }),
  getChallengeQuizAPI: operation<[{ challengeId: string }], ChallengeQuiz>('get-challenge-quiz'),
  submitChallengeQuizAPI: operation<[SubmitChallengeRequest], { status: PuzzleChallenge['status'] }>(
    'submit-challenge-quiz',
    { once: true },
  ),
});

export const { spinReward } = countryFamily(
  { ...PATHS.event, VN: 'v5/event' },
  {
    /** Turns the wheel, for a turn. */
    spinReward: operation<[gameCampaignId: string], SpinResult>('use-lucky-draw-v2', {
      body: (gameCampaignId) => ({ version: getVersionAppName(), gameCampaignId }),
      once: true,
    }),
  },
);
