/*
 * Turns a partial year-end report into the seven slides of the story, as plain data: scene, sky,
 * lines and the `info` for the reports. `slidesOf` picks rows from the tables below by visits,
 * rank and hours, and spreads in what `friends` and `favourites` build for their slides. Lines
 * mostly carry text keys instead of finished words; importing `./texts` is what registers those
 * texts. `ticketOf` and `emblemOf` read the same tables, so the drawn ticket and emblem match the
 * slides.
 */
import './texts';
import type { PictureName } from '@/lib/built/pictures';
import type { YearEndReport } from '@/lib/records/campaigns.ts';
import type { SlideViews } from '@/lib/reports/table';
import type { TextKey, TextOptions } from '@/lib/translations';

/**
 * The values also serve as keys into `SlideViews`: a changed value must exist there too, or `Told`
 * no longer compiles.
 */
export const SlideName = {
  Screen1: 'Welcome',
  Screen2: 'TotalTaskDone',
  Screen3: 'ServiceUsing',
  Screen4: 'FavoriteTasker',
  Screen5: 'zuRewardsTier',
  Screen6: 'Referral',
  Screen7: 'Summary',
} as const;
export type SlideName = (typeof SlideName)[keyof typeof SlideName];

/** What a line is: each has a look of its own. */
export type Look = 'title' | 'figure' | 'name' | 'accent' | 'motto' | 'words' | 'markdown';

/**
 * `look` alone does not settle the shape for 'name': such a line may hold a text key or, as on the
 * third slide, a `plain` string that needs no translation. Check for the field before reading it.
 */
export type Line =
  | { look: Look; text: TextKey; values?: TextOptions }
  | { look: 'name'; plain: string }
  | { look: 'picture'; picture: PictureName; height: number }
  | { look: 'points'; text: TextKey; points: number }
  | { look: 'divider' };

/** For the reports. */
type Told = { [Name in SlideName]: { name: Name; info: SlideViews[Name] } }[SlideName];

/**
 * `Told` is a union with one member per slide, so a name can only be paired with the `info` that
 * belongs to it.
 */
export type Slide = Told & {
  /** Stands on the street. */
  scene: PictureName;
  lines: readonly Line[];
  isRight?: boolean;
  /** How far the morning has come. */
  sky: Sky;
  /** Dark words on a bright morning. */
  isBright?: boolean;
  /** A dark plate lets a yellow figure stand out on the morning. */
  figure?: { color: string; hasPlate?: boolean };
};

/** The rings around the sun that is to rise, from the outermost one. The page is night. */
export interface Sky {
  rings: readonly string[];
  /** The day has come: everything below the header has this colour. */
  day?: string;
}

/** The first row that the value reaches; without a value, the last one. */
const tierOf = <Row extends { from: number }>(value: number | undefined, rows: readonly Row[]): Row =>
  (rows.find(({ from }) => Number(value) >= from) ?? rows.at(-1)) as Row;

/**
 * Rows must run from the highest `from` down to 0, because `tierOf` takes the first one reached:
 * 30 visits give ZUVVIP, while 29 miss 30 but reach 4 and give ZUVIP. A missing number becomes
 * NaN, which fails each comparison and so ends at the last row.
 */
const VISITS = [
  {
    from: 30,
    code: 'ZUVVIP',
    tier: 'zuVVIP',
    ticket: 'ticketVVip',
    word: 'textZuVVIP',
    often: 'HIGH',
    house: 'bgScreen2zuVVip',
  },
  {
    from: 4,
    code: 'ZUVIP',
    tier: 'zuVIP',
    ticket: 'ticketVip',
    word: 'textZuVIP',
    often: 'MEDIUM',
    house: 'bgScreen2zuVip',
  },
  {
    from: 0,
    code: 'ZUPLUS',
    tier: 'zuPlus',
    ticket: 'ticketPlus',
    word: 'textZuPlus',
    often: 'LOW',
    house: 'bgScreen2Plus',
  },
] as const;

const RANKS = {
  PLATINUM: { code: 'PLATINUM', sun: 'bgRankPlatinum', emblem: 'rankPlatinum' },
  GOLD: { code: 'GOLD', sun: 'bgRankGold', emblem: 'rankGold' },
  SILVER: { code: 'SILVER', sun: 'bgRankSilver', emblem: 'rankSilver' },
  BRONZE: { code: 'BRONZE', sun: 'bgRankBronze', emblem: 'rankBronze' },
} as const;
/**
 * `Object.hasOwn` keeps out names that every object inherits, such as 'constructor'. Those, a
 * missing name and an unknown one all count as BRONZE; the match is case-sensitive.
 */
const rankOf = (name: string | undefined) =>
  name && Object.hasOwn(RANKS, name) ? RANKS[name as keyof typeof RANKS] : RANKS.BRONZE;

const GOLD = '#FACC10';
/**
 * Highest first, as in `VISITS`: 150 hours take the first row, 100 to 149 the second, 99 the last.
 * `look` is spread into the closing slide, so its keys must be those of `Slide`.
 */
const HOURS = [
  {
    from: 150,
    scene: 'screen7_150',
    closing: 'YEAR_END_SUMMARY.SCREEN_7_CONTENT_3_2',
    look: {
      isBright: true,
      figure: { color: GOLD, hasPlate: true },
      sky: { rings: ['#FFDDC5', '#FFCDA8', '#FFD980'], day: '#FFE8D8' },
    },
  },
  {
    from: 100,
    scene: 'screen7_100',
    closing: 'YEAR_END_SUMMARY.SCREEN_7_CONTENT_3_1',
    look: {
      isBright: true,
      figure: { color: '#3C86C2' },
      sky: { rings: ['#FFFFFF', '#FFE8D8', '#FFD980'], day: '#FFF4EC' },
    },
  },
  {
    from: 0,
    scene: 'screen7_50',
    closing: 'YEAR_END_SUMMARY.SCREEN_7_CONTENT_3',
    look: { sky: { rings: ['#7A3574', '#DD617D', '#FFD980'], day: '#4A2060' } },
  },
] as const;

const FRIENDS = ['bgScreen6_0', 'bgScreen6_1', 'bgScreen6_2', 'bgScreen6_3', 'bgScreen6_4', 'bgScreen6_5'] as const;

function friends(count: number | undefined): Pick<Slide, 'scene' | 'lines'> {
  // The index stops at 5, the last picture: 7 friends show `bgScreen6_5`. A missing count shows
  // the first one, which also stands in for an index that finds nothing, such as -1.
  const scene = FRIENDS[Math.min(count ?? 0, 5)] ?? FRIENDS[0];
  // Only a reported zero gets the words without a figure. A missing count goes on below and shows
  // the figure 0.
  if (count === 0) {
    return {
      scene,
      lines: [
        { look: 'title', text: 'YEAR_END_SUMMARY.SCREEN_6_CONTENT_1_1' },
        { look: 'divider' },
        { look: 'motto', text: 'YEAR_END_SUMMARY.SCREEN_6_CONTENT_3_2' },
      ],
    };
  }
  // Five friends or more get a closing of their own; a missing count becomes NaN here and takes
  // the other one.
  const closing = Number(count) >= 5 ? 'YEAR_END_SUMMARY.SCREEN_6_CONTENT_3' : 'YEAR_END_SUMMARY.SCREEN_6_CONTENT_3_1';
  return {
    scene,
    lines: [
      { look: 'title', text: 'YEAR_END_SUMMARY.SCREEN_6_CONTENT_1' },
      { look: 'figure', text: 'YEAR_END_SUMMARY.SCREEN_6_CONTENT_2', values: { count: count ?? 0 } },
      { look: 'divider' },
      { look: 'motto', text: closing },
    ],
  };
}

/**
 * One suffix switches all four texts together, so each of those keys must exist in both forms. The
 * figure line stays at zero favourites too, with the count 0.
 */
function favourites(count = 0): Pick<Slide, 'scene' | 'lines'> {
  const has = count > 0;
  const code = has ? 'HAS_FAV_TASKER' : 'NOT_HAS_FAV_TASKER';
  return {
    scene: has ? 'bgScreen4HasFav' : 'bgScreen4NotFav',
    lines: [
      { look: 'motto', text: `YEAR_END_SUMMARY.SCREEN_4_CONTENT_1_${code}` },
      { look: 'divider' },
      { look: 'title', text: `YEAR_END_SUMMARY.SCREEN_4_CONTENT_3_${code}` },
      { look: 'figure', text: `YEAR_END_SUMMARY.SCREEN_4_CONTENT_4_${code}`, values: { count, numberOfTasker: count } },
      { look: 'words', text: `YEAR_END_SUMMARY.SCREEN_4_CONTENT_5_${code}` },
    ],
  };
}

/** What the report does not hold in the words of the customer's language and country. */
export interface InWords {
  /**
   * The three strings arrive ready to show. `rank` is a function because its key depends on the
   * tier, which `slidesOf` itself picks.
   */
  userName: string;
  service: string;
  money: string;
  rank: (key: TextKey) => string;
}

/** The story of a year. Missing numbers tell the smallest one. */
export function slidesOf(report: Partial<YearEndReport>, { userName, service, money, rank }: InWords): Slide[] {
  const visits = tierOf(report.totalTaskDone, VISITS);
  const tier = rankOf(report.rankInfo?.rankName);
  const hours = tierOf(report.totalTaskDuration, HOURS);
  // These defaults are for the numbers printed in the lines. The `info` of the last two slides
  // takes the raw report fields instead, so there a missing number stays undefined and does not
  // pass for a real 0.
  const { totalTaskDone: taskDone = 0, numberOfUsedService = 0, totalTaskDuration = 0 } = report;
  return [
    {
      name: SlideName.Screen1,
      scene: 'bgScreen1',
      sky: { rings: ['#1E0B3A', '#24103F', '#2A1548'] },
      lines: [
        { look: 'title', text: `YEAR_END_SUMMARY.SCREEN_1_CONTENT_${visits.code}`, values: { userName } },
        { look: 'picture', picture: visits.word, height: 44 },
        { look: 'words', text: 'YEAR_END_SUMMARY.SCREEN_1_CONTENT_1' },
        { look: 'divider' },
        { look: 'accent', text: 'YEAR_END_SUMMARY.ZU_FEST' },
      ],
      info: { ticketTier: visits.tier },
    },
    {
      name: SlideName.Screen2,
      scene: visits.house,
      sky: { rings: ['#21103F', '#2D1850', '#3E2262'] },
      lines: [
        { look: 'title', text: `YEAR_END_SUMMARY.SCREEN_2_CONTENT_${visits.code}` },
        { look: 'figure', text: 'YEAR_END_SUMMARY.SCREEN_2_TASK_DONE', values: { taskDone, count: taskDone } },
        { look: 'divider' },
        { look: 'accent', text: `YEAR_END_SUMMARY.SCREEN_2_DESCRIPTION_${visits.code}` },
      ],
      info: { bookingsFreq: visits.often },
    },
    {
      name: SlideName.Screen3,
      scene: 'bgScreen3',
      sky: { rings: ['#2A1248', '#3F1C60', '#552A74'] },
      isRight: true,
      lines: [
        { look: 'title', text: 'YEAR_END_SUMMARY.SCREEN_3_CONTENT', values: { count: numberOfUsedService } },
        { look: 'name', plain: service },
        { look: 'accent', text: 'YEAR_END_SUMMARY.SCREEN_3_CONTENT_1' },
      ],
      info: null,
    },
    {
      name: SlideName.Screen4,
      sky: { rings: ['#331550', '#54266C', '#7A3574'] },
      ...favourites(report.totalFavouriteTasker),
      info: { haveFavTasker: Number(report.totalFavouriteTasker) > 0 },
    },
    {
      name: SlideName.Screen5,
      scene: tier.sun,
      sky: { rings: [] },
      lines: [
        { look: 'title', text: 'YEAR_END_SUMMARY.SCREEN_5_CONTENT_1' },
        {
          look: 'accent',
          text: 'YEAR_END_SUMMARY.SCREEN_5_CONTENT_2',
          values: { rankName: rank(`YEAR_END_SUMMARY.RANK_${tier.code}`) },
        },
        { look: 'points', text: 'YEAR_END_SUMMARY.SCREEN_5_CONTENT_3', points: report.totalAccumulatedzuPoint ?? 0 },
        { look: 'divider' },
        {
          look: 'markdown',
          text: `YEAR_END_SUMMARY.SCREEN_5_CONTENT_4_${tier.code}`,
          values: { accumulatedzuPointToMoney: money },
        },
      ],
      info: { zuRewardsTier: report.rankInfo?.rankName },
    },
    {
      name: SlideName.Screen6,
      sky: { rings: ['#5B2568', '#B4466F', '#F08A4B'] },
      isRight: true,
      ...friends(report.numberOfReferred),
      info: { numberOfFriends: report.numberOfReferred },
    },
    {
      name: SlideName.Screen7,
      scene: hours.scene,
      ...hours.look,
      lines: [
        { look: 'title', text: 'YEAR_END_SUMMARY.SCREEN_7_CONTENT_1' },
        { look: 'figure', text: 'YEAR_END_SUMMARY.SCREEN_7_CONTENT_2', values: { totalTaskDuration } },
        { look: 'divider' },
        { look: 'accent', text: hours.closing },
      ],
      info: { totalTaskDuration: report.totalTaskDuration },
    },
  ];
}

/**
 * Goes through the same rows as the first slide, so the picture agrees with the `ticketTier` in
 * its `info`.
 */
export const ticketOf = ({ totalTaskDone }: Partial<YearEndReport>): PictureName =>
  tierOf(totalTaskDone, VISITS).ticket;
export const emblemOf = ({ rankInfo }: Partial<YearEndReport>): PictureName => rankOf(rankInfo?.rankName).emblem;
