/*
 * Runs the game of a country for its customers: it describes the running game, counts turns and
 * hands out prizes. A play goes through playing, which finds the player and compares the game id,
 * then spend takes the turns, draw picks a place and win books the gift. Missions work the other
 * way and add turns through earn. The state lives in the world, in games, players and checkIns,
 * and the player objects found there are changed in place.
 */
import type { Locale } from '../../src/lib/constants/countries.ts';
import type { IsoCode } from '../../src/lib/records/common.ts';
import type {
  GameCampaignInfo,
  GameGift,
  RollCallDay,
  SpinResult,
  SubmitChallengeRequest,
} from '../../src/lib/records/games.ts';
import { ORIGIN } from '../address.ts';
import { communityOf } from '../community/entry.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import { localTime, momentOf, writeTime, zoneOf } from '../localTime.ts';
import type { World } from '../model.ts';
import type { Reward } from '../rewards/catalogue.ts';
import { giveGift } from '../rewards/gifts.ts';
import { t } from '../world/texts.ts';
import { boardGame } from './board.ts';
import { art, generalOf, MISSIONS, type Mission } from './general.ts';
import { CHALLENGES, challengeId, challengesOf, isSolved, puzzleConfig } from './puzzle.ts';
import type { GameType, Player } from './state.ts';
import { titleOf } from './titles.ts';
import { prizeOf, SEGMENTS, wheelConfig, wheelReward } from './wheel.ts';

/**
 * The satisfies check makes a game type without a name a compile error, while the texts keep their
 * own type, which runningGame needs for text.en.
 */
const NAMES = {
  LUCKY_DRAW: t('Lucky wheel', 'Vòng quay may mắn', 'วงล้อนำโชค', 'Roda keberuntungan', 'Roda bertuah', '행운의 룰렛'),
  PRESENT_UNBOXING: t('Open a present', 'Mở quà', 'เปิดกล่องของขวัญ', 'Buka kado', 'Buka hadiah', '선물 상자 열기'),
  WATER_GUN: t('Water fun', 'Bắn nước', 'สาดน้ำชิงโชค', 'Main air', 'Main air', '물총 놀이'),
  CHALLENGE_GAME: t('Home puzzle', 'Ghép hình ngôi nhà', 'ต่อภาพบ้าน', 'Puzzle rumah', 'Puzzle rumah', '우리 집 퍼즐'),
  GAME_SUMMER: t('Bubble day', 'Ngày bong bóng', 'วันฟองสบู่', 'Hari gelembung', 'Hari buih', '비눗방울의 날'),
} satisfies Record<GameType, unknown>;

/** Malaysia has no check-in, no boxes and no puzzle. */
export const isOffered = (country: IsoCode, type: GameType) =>
  country !== 'MY' || type === 'LUCKY_DRAW' || type === 'GAME_SUMMER';

/** Whoever comes to a game may play at once. */
const FIRST_TURNS = 3;

/**
 * VN and LUCKY_DRAW give vn-lucky-draw. The id holds no date or number, so the same game started
 * again in a country meets its earlier players, with the turns and prizes they had.
 */
const gameIdOf = (country: IsoCode, type: GameType) => `${country}-${type}`.toLowerCase().replaceAll('_', '-');

/**
 * Finds the player or makes one on first contact, so merely looking at the running game as a
 * customer already creates the record with its first turns. Without a running game it refuses with
 * 404; callers that mustn't fail have to look at world.games first.
 */
export function playerOf(world: World, country: IsoCode, { user }: Customer): Player {
  const { type } = world.games[country] ?? refuse('GAME_CAMPAIGN_NOT_FOUND', { status: 404 });
  const gameId = gameIdOf(country, type);
  const known = world.players.find((player) => player.customerId === user._id && player.gameId === gameId);
  if (known) return known;
  const player: Player = {
    customerId: user._id,
    gameId,
    turns: FIRST_TURNS,
    draws: 0,
    fixed: [],
    rewards: [],
    spins: [],
    challenges: {},
  };
  world.players.push(player);
  return player;
}

/** The player of exactly that game: one that has ended can't be played on. */
export function playing(world: World, country: IsoCode, customer: Customer, gameCampaignId: string): Player {
  const player = playerOf(world, country, customer);
  return player.gameId === gameCampaignId ? player : refuse('GAME_CAMPAIGN_NOT_FOUND', { status: 404 });
}

const languageOf = (customer?: Customer): Locale => customer?.user.language ?? 'en';

function configOf(world: World, country: IsoCode, type: GameType, language: Locale): GameCampaignInfo['config'] {
  // This matters for the wheel alone: the summer game goes without missions everywhere, and the
  // other types aren't offered in Malaysia.
  const isWithMissions = country !== 'MY';
  switch (type) {
    case 'LUCKY_DRAW':
      return {
        general: generalOf('gameFloatWheel', isWithMissions),
        luckyDraw: wheelConfig(world.rewards[country], language),
      };
    case 'PRESENT_UNBOXING':
      return { general: generalOf('gameFloatPresent'), presentUnboxing: boardGame(type) };
    // The water game travels in the same presentUnboxing field as the boxes; the type passed to
    // boardGame tells the two apart.
    case 'WATER_GUN':
      return { general: generalOf('gameFloatWater'), presentUnboxing: boardGame(type) };
    case 'CHALLENGE_GAME': {
      const { postThemes = [] } = world.settings[country].communitySetting ?? {};
      const general = { ...generalOf('gameFloatPuzzle'), bannerByLocale: titleOf('puzzle') };
      return { general, puzzleGame: puzzleConfig(postThemes) };
    }
    case 'GAME_SUMMER':
      return { general: generalOf('gameFloatBubbles', false) };
  }
}

/**
 * Gives null when nothing runs. Without a customer the answer shows no turns, uses English and
 * creates no player, which is how the game command calls it.
 */
export function runningGame(world: World, country: IsoCode, customer?: Customer): GameCampaignInfo | null {
  const game = world.games[country];
  if (!game) return null;
  const { type, link, isTooNew } = game;
  const player = customer && playerOf(world, country, customer);
  const config = configOf(world, country, type, languageOf(customer));
  // Searching the JSON text finds the images at any depth of the config, whatever the game. The
  // match can't run across a quote, so each address comes out on its own; the Set below then drops
  // repeats such as one row image used in several fields.
  const images = JSON.stringify(config).match(/http[^"]+\.svg/g) ?? [];
  const text = NAMES[type];
  return {
    _id: gameIdOf(country, type),
    gameType: type,
    name: text.en,
    text,
    ...(isTooNew && { isRequiredUpdate: true }),
    giftCountToOpen: player?.turns ?? 0,
    cacheImages: [...new Set(images)].filter((one) => !one.includes('/titles/')).map((image) => ({ image })),
    ...(type === 'GAME_SUMMER' && { webviewLink: link ?? `${ORIGIN}/games/bubbles?game=${gameIdOf(country, type)}` }),
    challenges: type === 'CHALLENGE_GAME' ? challengesOf(player?.challenges ?? {}) : [],
    config,
  };
}

// Turns

function earn(world: World, player: Player, mission: Mission) {
  const { text, quantity } = MISSIONS[mission];
  player.turns += quantity;
  const _id = world.id('turn');
  // Newest first: a finished booking with 2 turns left makes 5 and puts its line on top of the
  // history.
  player.spins.unshift({ _id, title: text, image: art('gift'), quantity, createdAt: world.clock.text() });
}

/** A finished booking counts in the game that runs then. */
export function fulfil(world: World, customer: Customer, mission: Mission) {
  const { isoCode } = customer.user;
  // Checked here because playerOf refuses when no game runs, and a booking has to be able to
  // finish without one.
  if (world.games[isoCode]) earn(world, playerOf(world, isoCode, customer), mission);
}

function spend(player: Player, turns = 1) {
  // Refusing before subtracting keeps the turns from falling below zero. A cost of 0 passes even
  // with no turns left, which the post of the puzzle relies on.
  if (player.turns < turns) refuse('GAME_OUT_OF_TURNS');
  player.turns -= turns;
}

/**
 * The empty set for a newcomer isn't stored, so looking at the week leaves the world as it was;
 * checkIn is what puts the set into the map.
 */
const checkInsOf = ({ checkIns }: World, { user }: Customer) => checkIns.get(user._id) ?? new Set<string>();

/** Monday to Sunday. */
export function weekOf(world: World, country: IsoCode, customer: Customer): RollCallDay[] {
  const zone = zoneOf(world, country);
  const { date, weekday } = localTime(world.clock.now(), zone);
  const done = checkInsOf(world, customer);
  return Array.from({ length: 7 }, (_, index) => {
    // The remainder turns weekdays counted from Sunday as 0 into days since Monday: Wednesday is
    // 3, (3 + 6) % 7 gives 2, so index 0 lies two days back; Sunday gives 6. The date is parsed as
    // midnight UTC, where days have equal length, so adding whole days can't slip over a clock
    // change. The result must have the same form as the dates checkIn stores, or no day would
    // count as checked.
    const moment = Date.parse(date) + (index - ((weekday + 6) % 7)) * 86_400_000;
    const day = new Date(moment).toISOString().slice(0, 10);
    return {
      date: writeTime(momentOf(day, 0, 0, zone)),
      isChecked: done.has(day),
      quantity: MISSIONS.CHECK_IN.quantity,
    };
  });
}

export function checkIn(world: World, country: IsoCode, customer: Customer, gameCampaignId: string) {
  const player = playing(world, country, customer, gameCampaignId);
  const days = checkInsOf(world, customer);
  const { date } = localTime(world.clock.now(), zoneOf(world, country));
  // Days are kept per customer and not per game, so a second check-in on one local day is refused
  // even if another game has started since. The day is marked before the turn is added.
  if (days.has(date)) refuse('ALREADY_CHECKED_IN');
  world.checkIns.set(customer.user._id, days.add(date));
  earn(world, player, 'CHECK_IN');
}

// Prizes

function win(world: World, country: IsoCode, customer: Customer, player: Player, { present, incentive }: Reward) {
  // The gift is given for the country of the game, on a copy of the user, so the customer's own
  // record keeps its country.
  giveGift(world, { ...customer.user, isoCode: country }, present);
  const { title, image } = incentive;
  const entry = { _id: world.id('prize'), title, image, createdAt: world.clock.text(), navigateTo: 'MyRewards' };
  player.rewards.unshift(entry);
}

/** No chance is at work: each prize has its turn. */
const draw = (player: Player, places: number): number => {
  player.draws += 1;
  // Places set by the turns command come first, then the formula: the first draw gives 1 * 3 - 1 =
  // 2, the second 5. Fixed draws count too, so after one of them the formula goes on with 5. The
  // remainder keeps any number within the list: 8 among six places means place 2.
  return (player.fixed.shift() ?? player.draws * 3 - 1) % places;
};

/**
 * The place in this list is what draw returns, so the order decides who gets what. Boxes and
 * solved puzzle pieces share it.
 */
const INSIDE = [
  'rewardCoffee',
  'voucherCleaning',
  'rewardCroissant',
  'rewardIceCream',
  'voucherAnything',
  'rewardBook',
];

export function openBox(world: World, country: IsoCode, customer: Customer, gameCampaignId: string): GameGift {
  const player = playing(world, country, customer, gameCampaignId);
  spend(player);
  const reward =
    prizeOf(world.rewards[country], INSIDE[draw(player, INSIDE.length)]) ?? refuse('INCENTIVE_HAS_STOPPED');
  win(world, country, customer, player, reward);
  const { title, image } = reward.incentive;
  return { title, image };
}

export function spin(world: World, country: IsoCode, customer: Customer, gameCampaignId: string): SpinResult {
  const player = playing(world, country, customer, gameCampaignId);
  spend(player);
  const segment = draw(player, SEGMENTS.length);
  const reward = prizeOf(world.rewards[country], SEGMENTS[segment]);
  if (reward) win(world, country, customer, player, reward);
  // The segment goes back as an index into SEGMENTS, so the wheel can stop where the draw fell. A
  // segment without a prize is a valid result and books nothing.
  return { segment, reward: wheelReward(world.rewards[country], segment, languageOf(customer)) };
}

/** A solved piece opens the next one and brings a gift; one that isn't can be tried again for another turn. */
export function submitChallenge(world: World, country: IsoCode, customer: Customer, request: SubmitChallengeRequest) {
  const player = playing(world, country, customer, request.gameCampaignId);
  // A picture of the pieces before this answer; the search for the next locked one below still
  // reads it after the state has changed.
  const all = challengesOf(player.challenges);
  const challenge = all.find(({ _id }) => _id === request.challengeId) ?? refuse('CHALLENGE_NOT_FOUND');
  if (challenge.status === 'LOCKED' || challenge.status === 'COMPLETED') refuse('CHALLENGE_NOT_OPEN');
  const isPost = challenge.type === 'COMMUNITY_POST';
  // The in test binds tighter than the comparison, so this refuses a post piece without a post id
  // as well as a question with one.
  if (isPost !== 'communityPostId' in request) refuse('BAD_REQUEST');
  if ('communityPostId' in request) {
    const post = communityOf({ world, country }).posts.find(({ _id }) => _id === request.communityPostId);
    // An unknown post has no author and thus fails here, which is why its tags can be read on the
    // next line.
    const isOwn = post?.authorId === customer.user._id;
    if (!isOwn || !post.tagIds.includes(challenge.postData?.tagId ?? '')) refuse('POST_NOT_FOUND');
  }
  // Spent after all the checks, so a refused request costs nothing. A question costs 1 turn, the
  // post has no requiredSpins and costs 0.
  spend(player, challenge.requiredSpins ?? 0);
  const chosen = 'answers' in request ? request.answers.flatMap(({ answerIds }) => answerIds) : [];
  const isDone = isPost || isSolved(challenge._id, chosen);
  // FAILED isn't among the refused states above, so the piece stays open for another try.
  player.challenges[challenge._id] = isDone ? 'COMPLETED' : 'FAILED';
  if (isDone) {
    // The first locked piece in list order opens, not the neighbour of the solved one. The post at
    // place 4 opens place 0, then come 1, 2 and 3, and solving 3 opens 5. When nothing is locked
    // any more, the index is -1 and nothing opens.
    const next = CHALLENGES.findIndex((_, order) => all[order]?.status === 'LOCKED');
    if (next >= 0) player.challenges[challengeId(next)] = 'PASSED';
    const reward = prizeOf(world.rewards[country], INSIDE[draw(player, INSIDE.length)]);
    if (reward) win(world, country, customer, player, reward);
  }
  return { status: player.challenges[challenge._id] };
}
