/*
 * Connects the reward games to the backend: the running campaign, the roll call, boxes, the quiz
 * puzzle and the wheel. Requests that use up a turn carry a `once` lookup that settles whether a
 * lost one counted. `turnTaken` and `pieceAnswered` note the state before sending and compare it
 * with the state afterwards. Both read the campaign, and `turnTaken` also the history of rewards,
 * so a change to those reading calls changes the lookups too.
 */
import { countryFamily, list, operation, PATHS, whereExtras } from '@/lib/backend/countryFamily';
import { answered, failed } from '@/lib/backend/http';
import type { Look } from '@/lib/backend/intents';
import { newIn } from '@/lib/backend/looks';
import { HAS_EXTRAS, type Locale } from '@/lib/constants/countries.ts';
import { NO_PRIZE } from '@/lib/constants/games.ts';
import { getVersionAppName } from '@/lib/device/build';
import { byCountry, getLocaleGlobal } from '@/lib/globals';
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
  WheelReward,
} from '@/lib/records/games.ts';

const ofGame = (gameCampaignId: string) => ({ gameCampaignId });

export const { getGameCampaign } = countryFamily(PATHS.apiAsker, {
  /** The one that runs, or null. */
  getGameCampaign: operation<[language: Locale], GameCampaignInfo | null>('get-running-game-campaign', {
    body: (language) => ({ language, version: getVersionAppName() }),
  }),
});

export const { shareToCommunity } = countryFamily(PATHS.event, {
  shareToCommunity: operation<[ShareToCommunityRequest]>('share-to-community', { once: 'harmless' }),
});

export const { getWeeklyRollCallAPI } = countryFamily(whereExtras(PATHS.apiAsker), {
  getWeeklyRollCallAPI: list<[], RollCallDay>('get-weekly-roll-call', { body: () => ({}) }),
});

/** Turns, and what has been won. */
export const { dailyRollCallAPI, getHistoryReceiveRewardAPI, getHistoryReceiveSpinAPI } = countryFamily(
  whereExtras(PATHS.apiAsker),
  {
    dailyRollCallAPI: operation<[gameCampaignId: string]>('daily-roll-call', {
      body: ofGame,
      // Only checked days become entries, with their date as `_id`. A day that goes from unchecked
      // to checked thus shows up as a new entry, which proves that the roll call arrived.
      once: () =>
        newIn(
          async () => {
            const week = await getWeeklyRollCallAPI();
            if (!week.isSuccess) return week;
            return answered(week.data.flatMap(({ date, isChecked }) => (isChecked ? [{ _id: date }] : [])));
          },
          () => true,
        ),
    }),
    getHistoryReceiveRewardAPI: list<[gameCampaignId: string], ReceivedReward>('get-history-receive-reward', {
      body: ofGame,
    }),
    getHistoryReceiveSpinAPI: list<[gameCampaignId: string], ReceivedSpin>('get-history-receive-spin', {
      body: ofGame,
    }),
  },
);

/** A turn that was taken is missing, and what it has won stands in the history; nothing does where nothing was won. */
const turnTaken = <Prize>(
  gameCampaignId: string,
  toPrize: (game: GameCampaignInfo, won?: ReceivedReward) => Prize | undefined,
): Look<Prize> => {
  // Reads the turns left and the prizes won together, since the verdict needs both.
  const ask = async () => {
    const [game, won] = await Promise.all([
      getGameCampaign(getLocaleGlobal()),
      getHistoryReceiveRewardAPI(gameCampaignId),
    ]);
    // If either answer has no data the result is falsy, and the callers treat that as not knowing.
    return game.data && won.data && { game: game.data, won: won.data };
  };
  const look: Look<Prize, { turns: number; won: readonly string[] }> = {
    // Keeps the number of turns and the ids of earlier prizes, the two things that `find`
    // compares.
    async before() {
      const now = await ask();
      return now ? answered({ turns: now.game.giftCountToOpen, won: now.won.map(({ _id }) => _id) }) : failed(null);
    },
    async find(before) {
      const now = await ask();
      // `failed(null)` means that nothing can be said, unlike `answered(null)` below, which says
      // that the turn was not taken.
      if (!now || !before) return failed(null);
      // A prize counts as new by its id, so winning the same gift a second time is still noticed.
      const won = now.won.find(({ _id }) => !before.won.includes(_id));
      // Turns may have been earned since.
      if (!won && now.game.giftCountToOpen >= before.turns) return answered(null);
      // With 2 turns before, 1 now and a new prize, that prize is turned into the result. With 1
      // now and no new prize, `toPrize` gets undefined: the wheel can still point to its segment
      // without a prize, while a box has nothing to show and ends as unknown.
      const prize = toPrize(now.game, won);
      return prize ? answered(prize) : failed(null);
    },
  };
  return look as Look<Prize>;
};

interface Outcome {
  status: PuzzleChallenge['status'];
}

/** The right answer solves the piece, a wrong one takes a turn all the same. */
const pieceAnswered = (challengeId: string): Look<Outcome> => {
  const ask = () => getGameCampaign(getLocaleGlobal());
  const look: Look<Outcome, number> = {
    async before() {
      const now = await ask();
      // Without a running campaign there are no turns, so the count starts at 0.
      return now.isSuccess ? answered(now.data?.giftCountToOpen ?? 0) : now;
    },
    async find(before) {
      const now = await ask();
      if (!now.isSuccess) return now;
      const { challenges, giftCountToOpen = 0 } = now.data ?? {};
      // A completed piece is proof by itself, so it is looked at before the turns and needs no
      // earlier count.
      const isSolved = challenges?.some(({ _id, status }) => _id === challengeId && status === 'COMPLETED');
      if (isSolved) return answered({ status: 'COMPLETED' });
      // Compared with undefined on purpose: 0 is a valid count of turns and must not be taken for
      // a missing one.
      if (before === undefined) return failed(null);
      // Going from 2 turns to 1 without a solved piece means a wrong answer; 2 and still 2 means
      // that nothing arrived.
      return answered(giftCountToOpen < before ? { status: 'FAILED' } : null);
    },
  };
  return look as Look<Outcome>;
};

export const { openGameBox, getChallengeQuizAPI, submitChallengeQuizAPI } = countryFamily(whereExtras(PATHS.event), {
  /** Takes a turn, in both games with boxes. */
  openGameBox: operation<[gameCampaignId: string], GameGift>('use-present-unboxing', {
    body: ofGame,
    // The prize from the history is itself the result here, so the campaign is not used.
    once: (gameCampaignId) => turnTaken(gameCampaignId, (_game, won) => won),
  }),
  getChallengeQuizAPI: operation<[{ challengeId: string }], ChallengeQuiz>('get-challenge-quiz'),
  submitChallengeQuizAPI: operation<[SubmitChallengeRequest], Outcome>('submit-challenge-quiz', {
    once: ({ challengeId }) => pieceAnswered(challengeId),
  }),
});

/** Without a history of prizes nobody can say what has become of a turn: the customer decides. */
const unseen: Look<SpinResult> = { isLate: 'GAME_LUCKY_DRAW.SPIN_AGAIN', find: async () => answered(null) };

export const { spinReward } = countryFamily(
  { ...PATHS.event, VN: 'v5/event' },
  {
    /** Turns the wheel, for a turn. */
    spinReward: operation<[gameCampaignId: string], SpinResult>('use-lucky-draw-v2', {
      body: (gameCampaignId) => ({ version: getVersionAppName(), gameCampaignId }),
      // Only countries with extras have the history that `turnTaken` reads; elsewhere `unseen`
      // leaves the choice to the customer.
      once: (id) =>
        byCountry(HAS_EXTRAS)
          ? turnTaken(id, ({ config }, won) => {
              const rewards = config.luckyDraw?.rewards ?? [];
              // A won prize is matched to its segment by the English title; without one the
              // segment named `NO_PRIZE` is meant.
              const isWon = ({ name, title }: WheelReward) => (won ? title.en === won.title.en : name === NO_PRIZE);
              const segment = rewards.findIndex(isWon);
              // `findIndex` gives -1 where no segment fits, which makes `reward` undefined, and
              // `turnTaken` then reports an unknown outcome instead of a wrong segment.
              const reward = rewards[segment];
              return reward && { segment, reward };
            })
          : unseen,
    }),
  },
);
