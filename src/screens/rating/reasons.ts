import {
  ARR_QUESTION_3_STAR,
  ARR_QUESTION_3_STAR_CLEANING_TOOL,
  ARR_QUESTION_4_STAR,
  ARR_QUESTION_4_STAR_CLEANING_TOOL,
  ARR_QUESTION_5_STAR,
  type BadgeOption,
  type FeedbackOption,
} from '@/lib/constants/feedback.ts';
import type { Task } from '@/lib/records/task.ts';
import type { RatingRow } from '@/state/booking/services';

type Options = readonly FeedbackOption[];

const TOOLS = 3;
const broughtTools = ({ requirements }: Pick<Task, 'requirements'>) => requirements?.some(({ type }) => type === TOOLS);

/** Of a meal these reasons don't apply: what it was like is asked before. */
const NOT_OF_A_MEAL: Record<3 | 4 | 5, readonly string[]> = { 3: ['CLEAN'], 4: ['CLEAN', 'NOT_COMING'], 5: [] };

/** What can be chosen as the reason for so many stars; at five, badges take its place for most services. */
export function reasonsFor(
  stars: number,
  task: Pick<Task, 'requirements'>,
  { first, without = [] }: RatingRow,
): Options {
  if (stars === 0) return [];
  const level = stars < 4 ? 3 : stars === 4 ? 4 : 5;
  const usual = {
    3: broughtTools(task) && !first ? ARR_QUESTION_3_STAR_CLEANING_TOOL : ARR_QUESTION_3_STAR,
    4: broughtTools(task) && !first ? ARR_QUESTION_4_STAR_CLEANING_TOOL : ARR_QUESTION_4_STAR,
    5: first ? ARR_QUESTION_5_STAR : [],
  }[level];
  const left = first ? usual.filter(({ value }) => !NOT_OF_A_MEAL[level].includes(value)) : usual;
  return [...(first?.[level] ?? []), ...left].filter(({ value }) => !without.includes(value));
}

export const badgesFor = (stars: number, { first, badges = ARR_QUESTION_5_STAR }: RatingRow): readonly BadgeOption[] =>
  stars === 5 && !first ? badges : [];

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
