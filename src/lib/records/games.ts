/*
 * Describes games, the wheel and surveys as Zod schemas, so that one definition gives both the
 * check at run time and, through `z.infer`, the TypeScript type. Small builders at the top produce
 * repeated picture and text fields. The board, puzzle and wheel schemas then meet under `config`
 * in `gameCampaignInfoSchema`, beside the general part. These constants are evaluated as the
 * module loads, so a schema has to stand above the one that uses it. Parsing an object drops keys
 * that its schema does not name, so a new field reaches readers only once it is added here.
 */
import { z } from 'zod';
import { IGameType, QUIZ_ANSWER_TYPE, QUIZ_STATUS, QUIZ_TYPE, SurveyQuestionType } from '../constants/games.ts';
import { hashtagSchema, surveyRewardSchema } from './campaigns.ts';
import { dateTextSchema, localizedTextSchema } from './common.ts';
import { postThemeSchema } from './community.ts';

/**
 * Checks the type alone: an empty string passes as an id.
 */
const id = z.string();
/** The address of a picture. */
const image = z.string();
const text = localizedTextSchema;
/** A picture with words in it, or another address, for each language. */
const images = localizedTextSchema;

/**
 * Returns a bare set of fields, not a schema, so it has to be spread into `z.object`, or handed to
 * it or to `extend`. `Object.fromEntries` forgets which keys it was given; the `const` type
 * parameter and the cast bring them back, so `pictures('icon', 'background')` is typed with
 * exactly those two fields. Without them a misspelt picture name would compile.
 */
const pictures = <const Names extends readonly string[]>(...names: Names) =>
  Object.fromEntries(names.map((name) => [name, image])) as { [Name in Names[number]]: typeof image };
/**
 * Unlike `pictures` this returns a finished object schema, which is why callers chain
 * `.extend(...)` on it instead of spreading it. The fields it makes are required.
 */
const texts = <const Names extends readonly string[]>(...names: Names) =>
  z.object(Object.fromEntries(names.map((name) => [name, text])) as { [Name in Names[number]]: typeof text });

// What all games share

export const gameMissionSchema = z.object({
  /** "CHECK_IN" is done in the game itself. */
  name: z.string(),
  text,
  /** Markdown. */
  description: text,
  /** Turns. */
  quantity: z.number(),
  /** "CHECK_IN", "HOME" or a route's name. */
  navigateTo: z.string().optional(),
});
export type GameMission = z.infer<typeof gameMissionSchema>;

/**
 * Needed by the running game whatever its type. `images` fields hold one address per language,
 * while those from `pictures` hold a single address for all languages, so moving a field from one
 * to the other changes the shape of its value.
 */
const generalSchema = z.object({
  floatIcon: images,
  bannerByLocale: images.optional(),
  sharePostTag: hashtagSchema.optional(),
  missionList: z.object({
    titleImage: images,
    ...pictures('background', 'backgroundItem', 'backgroundTitle'),
    buttonText: text,
    mission: z.array(gameMissionSchema),
  }),
});

// Boxes with presents, and those of the water gun

export const gameBoxSchema = z.object({
  _id: id,
  image,
  /** In a frame 430 wide. 0: see `DEFAULT_SIDE` in `Scene.tsx`. */
  width: z.number(),
  height: z.number(),
  x: z.number(),
  y: z.number(),
  zIndex: z.number(),
});
export type GameBox = z.infer<typeof gameBoxSchema>;

/**
 * Generic so that the element type survives into `z.infer`; with a plain `z.ZodType` parameter the
 * contents would come out as `unknown`. An empty `contents` list passes.
 */
const section = <Content extends z.ZodType>(content: Content) =>
  z.object({ titleImage: images, contents: z.array(content) });
/**
 * Used as it is for the rewards of the introduction and widened for its rules. `extend` returns a
 * new schema, so the rule's extra fields do not leak into the rewards.
 */
const titles = z.object({ title: text, subTitle: text });
const step = z.object({ title: text, content: text });

/**
 * The pictures are required, so one missing address rejects the whole board. In `tutorial`,
 * `partial()` makes the single steps optional and `optional()` the object around them: no
 * tutorial, `{}` and `{ step2 }` alone all pass, and a reader has to test both levels. Only
 * `step1` keeps a `contentImage`; on another step it is dropped in parsing.
 */
export const boardGameSchema = z.object({
  ...pictures('background', 'treeImage', 'iconBack', 'iconReward', 'iconClose', 'iconNext', 'iconChecked'),
  ...pictures('iconMuteOn', 'iconMuteOff', 'tutorialImage', 'footerImage'),
  ...pictures('primaryBackgroundButtonSmall', 'primaryBackgroundButtonSmallDisabled'),
  ...pictures('primaryBackgroundButtonBig', 'primaryBackgroundButtonBigDisabled', 'secondaryBackgroundButtonSmall'),
  /** White where there is none. */
  textColor: z.string().optional(),
  primaryColor: z.string().optional(),
  backgroundSoundUrl: z.string().optional(),
  boxes: z.array(gameBoxSchema),
  randomBoxImages: z.array(z.object({ image })),
  share: z.object({ icon: image, shareImage: images.optional() }),
  introduction: z.object({
    ...pictures('icon', 'background'),
    titleImage: images,
    backgroundColor: z.string(),
    buttonText: text,
    contents: z.object({
      info: section(z.object({ icon: image, text })),
      rule: section(
        titles.extend({
          icon: image,
          backgroundColor: z.string(),
          missions: z.array(z.object({ text, giftCountToOpen: z.number() })),
        }),
      ),
      reward: section(titles),
      note: z.object({ titleImage: images, text }),
    }),
  }),
  history: z.object({ titleImage: images, background: image, buttonText: text }),
  receiveGift: z.object({
    ...pictures('background', 'backgroundHighlight', 'pressImage'),
    receiveGiftText: text,
    primaryButtonText: text,
    secondaryButtonText: text,
  }),
  footer: z.object(pictures('wrapImage', 'numberOfTurnsImage')),
  giftEmpty: texts('title', 'content', 'buttonText').extend({ textColor: z.string().optional() }),
  tutorial: z
    .object({ step1: step.extend({ contentImage: image.optional() }), step2: step, step3: step, step4: step })
    .partial()
    .optional(),
});
export type BoardGame = z.infer<typeof boardGameSchema>;

// The puzzle

export const puzzleGameSchema = z.object({
  ...pictures('background', 'backgroundPuzzle', 'backgroundWinner', 'backgroundModal', 'backgroundTutorial'),
  ...pictures('backgroundAnswer', 'backgroundAnswerMultiple', 'buttonNumberOfPlay', 'buttonSmall'),
  ...pictures('buttonMediumActive', 'buttonMediumDisable', 'buttonLargeActive', 'buttonLargeDisable'),
  ...pictures('iconBack', 'iconMuteOn', 'iconMuteOff', 'iconLock', 'iconUnlock', 'iconNext', 'iconChevron'),
  checkIn: z.object({ iconCheckPass: image }),
  /** One for each challenge. */
  completePuzzleImage: z.array(image),
  textColor: z.string().optional(),
  backgroundSoundUrl: z.string().optional(),
  deeplink: images.optional(),
  share: texts('shareMessage', 'text', 'textTutorial').extend({ icon: image, shareImage: images.optional() }),
  introduction: texts('title', 'text', 'textTutorial').extend(pictures('icon', 'background')),
  objectText: texts(
    'mission',
    'history',
    'underStand',
    'seeGift',
    'seePost',
    'seeMore',
    'seeProgramDetails',
    'continue',
    'playNow',
    'missionTutorial',
    'historyTutorial',
    'gameTutorial',
    'challenge1',
  ),
  quizGame: texts('textOutOfTurns', 'textCompletedThisChallenge', 'textWinner', 'textContentWinner'),
  communityPost: z.object({
    hashTag: hashtagSchema,
    firstChallengeComplete: texts('title', 'text').extend({ background: image }),
    /** Those of the community where it has none. */
    postThemes: z.array(postThemeSchema).optional(),
  }),
});
export type PuzzleGameConfig = z.infer<typeof puzzleGameSchema>;

/**
 * `order` is any number: neither gaps nor duplicates are refused, so code that sorts by it should
 * not use it as an index. `postData` is optional for every `type`, so its presence has to be
 * tested even after the type is known.
 */
export const puzzleChallengeSchema = z.object({
  _id: id,
  name: z.string(),
  order: z.number(),
  status: z.enum(QUIZ_STATUS),
  type: z.enum(QUIZ_TYPE),
  postData: z.object({ tagId: id }).optional(),
  /** Turns that it costs. */
  requiredSpins: z.number().optional(),
});
export type PuzzleChallenge = z.infer<typeof puzzleChallengeSchema>;

/**
 * `answers` may be missing whatever the question's `type` is, so a reader needs a fallback before
 * it maps over them.
 */
export const challengeQuizSchema = z.object({
  questions: z.array(
    z.object({
      _id: id,
      type: z.enum(QUIZ_ANSWER_TYPE),
      question: text,
      note: text.optional(),
      answers: z.array(z.object({ _id: id, text })).optional(),
    }),
  ),
});
export type ChallengeQuiz = z.infer<typeof challengeQuizSchema>;

/**
 * Plain fields, spread into both forms of the request below, so the two ids cannot come to differ
 * between them.
 */
const ofChallenge = { challengeId: id, gameCampaignId: id };
/**
 * A challenge is handed in either as a post or as quiz answers. The members are tried in order and
 * the first that fits wins: a request with both `communityPostId` and `answers` is read as a post
 * and loses its answers. With neither it fails, while an empty `answers` list passes.
 */
export const submitChallengeRequestSchema = z.union([
  z.object({ ...ofChallenge, communityPostId: id }),
  z.object({ ...ofChallenge, answers: z.array(z.object({ questionId: id, answerIds: z.array(id) })) }),
]);
export type SubmitChallengeRequest = z.infer<typeof submitChallengeRequestSchema>;

// The wheel

export const wheelRewardSchema = z.object({
  /** "Good luck" is no prize. */
  name: z.string(),
  title: text,
  ...pictures('image', 'thumbnail'),
});
export type WheelReward = z.infer<typeof wheelRewardSchema>;

/**
 * `numberOfSegments` must be a whole number from 1 up, which rules out a division by zero when the
 * circle is split: 8 segments give 45 degrees each. It is checked apart from `rewards`, so the two
 * counts may differ.
 */
export const wheelConfigSchema = z.object({
  numberOfSegments: z.int().min(1),
  ...pictures('wheel', 'wheelFrame', 'needle', 'iconNext', 'iconBack', 'iconReward', 'iconSpin', 'iconShare'),
  ...pictures('iconClose', 'primaryBackgroundButton', 'secondaryBackgroundButton'),
  /** The key tells the height: "ratio1x0_3" is three tenths of the width. */
  header: z.record(z.string(), images),
  footer: z.record(z.string(), images),
  rewardList: images,
  introduction: z.object({ link: images.optional(), icon: image }),
  secondaryColor: z.string(),
  socialLinkShare: z.string().optional(),
  rewards: z.array(wheelRewardSchema),
});
export type WheelConfig = z.infer<typeof wheelConfigSchema>;

/** Segment 0 lies under the needle, the rest follow clockwise. */
export const spinResultSchema = z.object({ segment: z.int().min(0), reward: wheelRewardSchema });
/**
 * `segment` counts from 0, so a wheel of 8 has the places 0 to 7. The schema knows the lower bound
 * alone, as the number of segments is in `WheelConfig`. The reward comes as a full record, not as
 * an index into `rewards`.
 */
export type SpinResult = z.infer<typeof spinResultSchema>;

// The running game

export const gameCampaignInfoSchema = z.object({
  _id: id,
  gameType: z.enum(IGameType),
  name: z.string(),
  text,
  /** The app is too old for it. */
  isRequiredUpdate: z.boolean().optional(),
  /** Turns that the customer has. */
  giftCountToOpen: z.number(),
  cacheImages: z.array(z.object({ image: z.string().optional(), imageUrl: z.string().optional() })).optional(),
  webviewLink: z.string().optional(),
  challenges: z.array(puzzleChallengeSchema),
  config: z.object({
    general: generalSchema,
    presentUnboxing: boardGameSchema.optional(),
    puzzleGame: puzzleGameSchema.optional(),
    luckyDraw: wheelConfigSchema.optional(),
  }),
});
/**
 * `gameType` does not narrow `config`: its three game parts are optional independently of it, so
 * check that the part is there before drawing the game. `challenges` has to be present for any
 * type, though it may be empty.
 */
export type GameCampaignInfo = z.infer<typeof gameCampaignInfoSchema>;

export const rollCallDaySchema = z.object({
  date: dateTextSchema,
  isChecked: z.boolean(),
  quantity: z.number().optional(),
});
export type RollCallDay = z.infer<typeof rollCallDaySchema>;

export const gameGiftSchema = z.object({ title: text, image, receivedGiftThumbnail: image.optional() });
export type GameGift = z.infer<typeof gameGiftSchema>;

export const receivedRewardSchema = z.object({
  _id: id,
  title: text,
  image,
  createdAt: dateTextSchema,
  navigateTo: z.string().optional(),
});
export type ReceivedReward = z.infer<typeof receivedRewardSchema>;

export const receivedSpinSchema = z.object({
  _id: id,
  title: text,
  image: image.optional(),
  quantity: z.number(),
  createdAt: dateTextSchema,
});
export type ReceivedSpin = z.infer<typeof receivedSpinSchema>;

export const shareToCommunityRequestSchema = z.object({
  gameCampaignId: id,
  levelNumber: z.number(),
  content: z.string().max(5000),
  image: z.url({ protocol: /^https?$/ }),
  thumbnail: z.url({ protocol: /^https?$/ }),
});
/**
 * The two addresses must be absolute and begin with http or https; a `data:` or `file:` address is
 * refused. The pattern has no colon because Zod compares the protocol without it. `content` may be
 * empty and may have up to 5000 characters.
 */
export type ShareToCommunityRequest = z.infer<typeof shareToCommunityRequestSchema>;

// Surveys

export const surveyQuestionSchema = z.object({
  type: z.enum(SurveyQuestionType),
  question: text,
  /** Of the two kinds with a choice. */
  answers: z.array(text).optional(),
});
export type SurveyQuestion = z.infer<typeof surveyQuestionSchema>;

export const surveySchema = z.object({
  _id: id,
  isSent: z.boolean(),
  questions: z.array(surveyQuestionSchema),
  reward: surveyRewardSchema,
});
export type Survey = z.infer<typeof surveySchema>;

/** At the place of its question. */
export const surveyAnswerSchema = z.object({
  answers: z.array(text).optional(),
  rate: z.int().min(1).max(5).optional(),
  input: z.string().max(5000).optional(),
});
/**
 * The three fields are optional and not tied to the question's type, so `{}` passes and can keep
 * the place of a skipped question. Leaving the entry out instead would shift the later answers
 * onto the wrong questions. `rate` takes whole numbers from 1 to 5, so 0 cannot stand for "not
 * rated".
 */
export type SurveyAnswer = z.infer<typeof surveyAnswerSchema>;
