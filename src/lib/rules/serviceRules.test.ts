/*
 * Covers the labels, texts, durations and product lists that depend on a service. The cases lean
 * on the fallbacks: unknown codes, missing dates, empty lists and words of the customer's own.
 */
import { translate as t } from '@/lib/translations';
import {
  calculateACDuration,
  getMonthListDefaultByService,
  getPetName,
  getRelatedProducts,
  getStatusTask,
  getTaskRequirements,
  getTextFeedback,
} from './serviceRules';

const text = (en: string) => ({ en, vi: `${en} (vi)`, th: '', id: '', ko: '' });

it('labels a task by its state, its start and its team', () => {
  // A minute to either side of now keeps the result clear of the time the test itself takes.
  const past = new Date(Date.now() - 60_000).toISOString();
  const future = new Date(Date.now() + 60_000).toISOString();
  const waiting = 'WAITING_ASKER_CONFIRMATION';
  expect(
    [
      { status: 'CONFIRMED', taskDate: past },
      { status: 'CONFIRMED', taskDate: future },
      { status: 'CONFIRMED' },
      { status: 'DONE', taskDate: past },
      { status: waiting, isTaskHaveLeader: true },
      { status: waiting },
      {},
    ].map(getStatusTask),
  ).toEqual([
    'LABEL_PROCESSING',
    'LABEL_CONFIRMED',
    'LABEL_CONFIRMED',
    'LABEL_DONE',
    'LABEL_WAITING_ASKER_CONFIRMATION_TASK_LEADER',
    'LABEL_WAITING_ASKER_CONFIRMATION',
    '',
  ]);
});

it('reads out extras and pets, known ones and own words', () => {
  // Type 9 has no text and drops out without leaving a comma. Type 3 is a known one, yet its own
  // text goes first.
  const extras = [{ type: 1 }, { type: 9 }, { type: 3, text: text('Own mop') }];
  expect(getTaskRequirements(extras, 'vi', { t })).toBe('Cooking, Own mop (vi)');
  expect(getPetName([{ other: 'Parrot' }, {}, { name: 'Rex' }], { t })).toBe('Parrot, Rex');
  expect(getPetName([], { t })).toBeNull();
});

it('counts hours', () => {
  // 45 minutes a unit, rounded up: 45, 90, 180 and 225 minutes make 1, 2, 3 and 4 hours.
  expect([1, 2, 4, 5].map(calculateACDuration)).toEqual([1, 2, 3, 4]);
});

it('finds the text of a feedback among the options of its stars', () => {
  // No options belong to 0 stars, so the feedback comes back as it was given.
  expect([2, 4, 5, 0].map((stars) => getTextFeedback(stars, 'FOOD'))).toEqual([
    'BAD_FOOD',
    'IMPROVE_FOOD',
    'FOOD',
    'FOOD',
  ]);
  expect(getTextFeedback(3, 'CLEANING_TOOL')).toBe('BAD_CLEANING_TOOL');
});

it('offers the months of the service before those of its kind', () => {
  const months = (monthlyOptions: { duration: number }[], serviceName: string) =>
    getMonthListDefaultByService({ monthlyOptions, serviceName }).map(({ duration }) => duration);
  expect(months([{ duration: 6 }], 'CLEANING_SUBSCRIPTION')).toEqual([6]);
  expect(months([], 'CLEANING_SUBSCRIPTION')).toEqual([1, 2, 3, 12]);
  // Laundry has no months of its own and gets the general default.
  expect(months([], 'LAUNDRY')).toEqual([1, 2, 3, 4]);
});

it('relates the products of every shelf that holds the product, each once', () => {
  const shelf = (...ids: string[]) => ({ products: ids.map((_id) => ({ _id })) });
  // Yoghurt shares two shelves with milk and is listed once, at its first place; the soap's shelf
  // doesn't hold milk.
  const related = getRelatedProducts('milk', [
    shelf('milk', 'yoghurt'),
    shelf('soap'),
    shelf('yoghurt', 'milk', 'eggs'),
  ]);
  expect(related.map(({ _id }) => _id)).toEqual(['yoghurt', 'eggs']);
});
