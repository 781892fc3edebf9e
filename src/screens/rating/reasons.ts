import {
  ARR_QUESTION_3_STAR,
  ARR_QUESTION_3_STAR_CLEANING_TOOL,
  ARR_QUESTION_4_STAR,
  ARR_QUESTION_4_STAR_CLEANING_TOOL,
  ARR_QUESTION_5_STAR,
  type BadgeOption,
  BEAUTY_ARR_QUESTION_5_STAR,
  type FeedbackOption,
  HOME_COOKING_3_STAR,
  HOME_COOKING_4_STAR,
  HOME_COOKING_5_STAR,
} from '@/lib/constants/feedback.ts';
import { SERVICES, type ServiceName } from '@/lib/constants/services.ts';
import type { Task } from '@/lib/records/task.ts';

type Options = readonly FeedbackOption[];

/** What is particular to the rating of a service. */
interface Particular {
  /** By the number of stars, before the usual ones. */
  first?: Partial<Record<3 | 4 | 5, Options>>;
  /** Reasons that don't apply. */
  without?: readonly string[];
  badges?: readonly BadgeOption[];
  hasNoTip?: boolean;
  /** A team comes, and is rated as one. */
  isTeam?: boolean;
}

const beauty: Particular = { badges: BEAUTY_ARR_QUESTION_5_STAR };

const PARTICULAR: { [Name in ServiceName]?: Particular } = {
  [SERVICES.HOME_COOKING]: { first: { 3: HOME_COOKING_3_STAR, 4: HOME_COOKING_4_STAR, 5: HOME_COOKING_5_STAR } },
  [SERVICES.AIR_CONDITIONER]: { without: ['WORKING_OUTSIDE'], hasNoTip: true },
  [SERVICES.DEEP_CLEANING]: { without: ['NOT_COMING'], isTeam: true },
  [SERVICES.LAUNDRY]: { hasNoTip: true },
  [SERVICES.MAKEUP]: beauty,
  [SERVICES.HAIR_STYLING]: beauty,
  [SERVICES.NAIL]: beauty,
};

export const particularOf = ({ service }: Pick<Task, 'service'>): Particular => PARTICULAR[service.name] ?? {};

const TOOLS = 3;
const broughtTools = ({ requirements }: Pick<Task, 'requirements'>) => requirements?.some(({ type }) => type === TOOLS);

/** Of a meal these reasons don't apply: what it was like is asked before. */
const NOT_OF_A_MEAL: Record<3 | 4 | 5, readonly string[]> = { 3: ['CLEAN'], 4: ['CLEAN', 'NOT_COMING'], 5: [] };

/** What can be chosen as the reason for so many stars; at five, badges take its place for most services. */
export function reasonsFor(stars: number, task: Pick<Task, 'service' | 'requirements'>): Options {
  if (stars === 0) return [];
  const level = stars < 4 ? 3 : stars === 4 ? 4 : 5;
  const { first, without = [] } = particularOf(task);
  const usual = {
    3: broughtTools(task) && !first ? ARR_QUESTION_3_STAR_CLEANING_TOOL : ARR_QUESTION_3_STAR,
    4: broughtTools(task) && !first ? ARR_QUESTION_4_STAR_CLEANING_TOOL : ARR_QUESTION_4_STAR,
    5: first ? ARR_QUESTION_5_STAR : [],
  }[level];
  const left = first ? usual.filter(({ value }) => !NOT_OF_A_MEAL[level].includes(value)) : usual;
  return [...(first?.[level] ?? []), ...left].filter(({ value }) => !without.includes(value));
}

export function badgesFor(stars: number, task: Pick<Task, 'service'>): readonly BadgeOption[] {
  const { first, badges = ARR_QUESTION_5_STAR } = particularOf(task);
  return stars === 5 && !first ? badges : [];
}

const OF_THE_WORK = ['ON_TIME', 'ATTITUDE', 'CARE', 'CLEAN'];

/** Who did not come did nothing badly. The last rule that applies counts. */
const EXCLUSIONS: readonly { chosen: readonly string[]; excludes: readonly string[] }[] = [
  { chosen: ['OTHER'], excludes: ['WORKING_OUTSIDE', ...OF_THE_WORK, 'NOT_COMING'] },
  { chosen: ['WORKING_OUTSIDE'], excludes: ['OTHER'] },
  { chosen: OF_THE_WORK, excludes: ['NOT_COMING', 'OTHER'] },
  { chosen: ['NOT_COMING'], excludes: [...OF_THE_WORK, 'OTHER'] },
];

export const excludedBy = (reasons: readonly string[]): readonly string[] =>
  EXCLUSIONS.findLast(({ chosen }) => chosen.some((reason) => reasons.includes(reason)))?.excludes ?? [];
