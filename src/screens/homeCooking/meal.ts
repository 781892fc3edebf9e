/*
 * Puts a meal into words: its time, a short entry for task cards and the longer list of facts. For
 * a booked task the time is worked out from start and duration, while the list of facts takes a
 * finished text, so that it also serves a meal still being booked. Card and facts write the dishes
 * through the same helper and so show them alike.
 */
import { fact } from '@/components/booking/confirm/facts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { type DateInput, DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import type { CookingDetail } from '@/lib/records/details.ts';
import type { Task } from '@/lib/records/task.ts';
import { getOpenStarts } from '@/lib/rules/taskStart';
import { zoneOf } from '@/lib/taskCountry';
import { writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, translate } from '@/lib/translations';
import type { CardLine, Fact } from '@/state/booking/services';

/**
 * The same zone is used for the hour and for the GMT mark, so the two cannot disagree.
 */
export const writeTime = (date: DateInput, timezone: string): string =>
  DateTimeHelpers.withGMT(
    DateTimeHelpers.formatToString({ date, timezone, typeFormat: TypeFormatDate.TimeHourMinute }),
    timezone,
  );

/** When the work of a booked task is done; several starts on offer have several meals. */
export const writeMealTime = (task: Task): string | null => {
  if (!task.date || getOpenStarts(task).length) return null;
  const timezone = zoneOf(task);
  // Reverses describeHomeCooking, which takes the duration off the eating time: a start at 16:00
  // with 3 hours gives a meal at 19:00. Without a duration the start itself is written.
  return writeTime(PostTaskHelpers.addHours(timezone, task.date, task.duration ?? 0), timezone);
};

const writeDishes = ({ dishDetail = [] }: Partial<CookingDetail>): string[] =>
  dishDetail.map(({ name }) => `- ${name}`);

/** On a card: the time, and what there will be. */
export const mealLine: CardLine = (task, { t }) => {
  const time = writeMealTime(task);
  const texts = [...(time ? [`${t('LBL_TIME_COOKING')} ${time}`] : []), ...writeDishes(task.cookingDetail ?? {})];
  // Only the first line carries the icon. That is the time where there is one, otherwise the first
  // dish; with neither, the list is empty.
  return texts.map((text, index) => ({ icon: index === 0 ? 'icMenu' : undefined, text }));
};

/** What the customer reads of a meal, before booking and afterwards. */
export const mealFacts = (
  { numberEater, numberDish, taste, haveFruit, isGoMarket, budgetGoMarket, ...meal }: CookingDetail,
  time: string | null,
  currency = '',
): (Fact | null)[] => [
  fact('LBL_TIME_COOKING', time, 'lbMealTime'),
  fact('NUMBER_OF_PEOPLE_EATING', numberEater > 0 && String(numberEater), 'lbNumberOfPeople'),
  fact('NUMBER_OF_DISH', numberDish > 0 && String(numberDish), 'lbNumberOfDish'),
  ...writeDishes(meal).map((dish, index) => ({
    label: index === 0 ? translate('DISH_LIST') : '',
    value: dish,
    testID: `lbDishName${index}`,
  })),
  fact('TASTE', getTextWithLocale(taste?.text), 'lbTaste'),
  fact('DESSERT', haveFruit && translate('HAVE_FRUIT'), 'lbHaveFruit'),
  fact('ADD_ON_SERVICE', isGoMarket && translate('GO_MARKET_DETAIL'), 'lbGoToMarket'),
  fact('COST_GO_MARKET', budgetGoMarket ? writeMoney(budgetGoMarket, currency) : null, 'lbBudgetGoToMarket'),
];
