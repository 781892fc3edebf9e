import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import type { NamedText } from '@/lib/records/common.ts';
import type { CookingDetail, Dish } from '@/lib/records/details.ts';
import { unFormatMoney } from '@/lib/tools/money';
import { PostTaskSelector } from '@/state/booking/booking';
import { writeUtc } from '@/state/booking/jobRequest';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';

/** What the customer has chosen; where that is nothing yet, the service proposes. */
export interface HomeCookingState {
  numberOfPeopleEating: number;
  numberOfDish: number;
  /** As typed. Those beyond the number of dishes are kept, in case it rises again. */
  listOfDish: readonly Dish[];
  taste: NamedText | null;
  haveFruit: boolean;
  /** The tasker buys the food on the way. */
  isGoMarket: boolean;
  /** What that may cost, written as an amount. */
  costGoMarket: string;
}

const first: HomeCookingState = {
  numberOfPeopleEating: 0,
  numberOfDish: 0,
  listOfDish: [],
  taste: null,
  haveFruit: false,
  isGoMarket: false,
  costGoMarket: '',
};

declare module '@/state/slice' {
  interface RootState {
    postTaskHomeCooking?: HomeCookingState;
  }
}

export const postTaskHomeCooking = slice('postTaskHomeCooking', { of: 'booking', saved: true }, first, {
  setNumberOfPeopleEating: 'numberOfPeopleEating',
  setNumberOfDish: 'numberOfDish',
  setListOfDish: 'listOfDish',
  setTaste: 'taste',
  setHaveFruit: 'haveFruit',
  setGoMarket: 'isGoMarket',
  setCostGoMarket: 'costGoMarket',
});
export const {
  setNumberOfPeopleEating,
  setNumberOfDish,
  setListOfDish,
  setTaste,
  setHaveFruit,
  setGoMarket,
  setCostGoMarket,
} = postTaskHomeCooking.actions;

type State = Pick<RootState, 'postTask' | 'postTaskHomeCooking'>;

const USUAL_NUMBER = 2;

/** The meal as it will be cooked. */
export function mealOf(state: State): CookingDetail & { dishDetail: Dish[] } {
  const { numberEater, numberDish, taste: tastes = [] } = state.postTask.service?.detailCooking ?? {};
  const chosen = postTaskHomeCooking.read(state);
  const dishes = chosen.numberOfDish || numberDish?.default || USUAL_NUMBER;
  const budget = unFormatMoney(chosen.costGoMarket || undefined);
  const taste = chosen.taste ?? tastes[0];
  return {
    numberEater: chosen.numberOfPeopleEating || numberEater?.default || USUAL_NUMBER,
    numberDish: dishes,
    dishDetail: chosen.listOfDish
      .slice(0, dishes)
      .map(({ name }) => ({ name: name.trim() }))
      .filter(({ name }) => name),
    ...(taste && { taste }),
    haveFruit: chosen.haveFruit,
    isGoMarket: chosen.isGoMarket,
    ...(chosen.isGoMarket && budget > 0 && { budgetGoMarket: budget }),
  };
}

/** Some numbers of dishes are not cooked for some numbers of people. */
export const cookingHours = (state: State): number => {
  const { numberEater, numberDish } = mealOf(state);
  const rows = state.postTask.service?.detailCooking?.eaterAndDishToDuration;
  return rows?.find(({ eater, dish }) => eater === numberEater && dish === numberDish)?.duration ?? 0;
};

/** It has a price already. */
export const isUnfinished = (state: State): boolean => {
  const { dishDetail, numberDish, isGoMarket, budgetGoMarket } = mealOf(state);
  return dishDetail.length < numberDish || Boolean(isGoMarket && !budgetGoMarket);
};

/** The tasker comes as long before the meal as it takes to cook. */
export function describeHomeCooking(state: State): JobDetail | null {
  const { service, date, dateOptions } = state.postTask;
  const meal = mealOf(state);
  const { goToMarket, haveFruit } = service?.detailCooking ?? {};
  const hours = cookingHours(state);
  if (!hours || !date) return null;
  const duration =
    hours + ((meal.isGoMarket && goToMarket?.duration) || 0) + ((meal.haveFruit && haveFruit?.duration) || 0);
  const timezone = PostTaskSelector.timezone(state);
  const arrivalFor = (eatingTime: string) => PostTaskHelpers.addHours(timezone, eatingTime, -duration);
  return {
    duration,
    date: arrivalFor(date),
    dateOptions: dateOptions.map((option) => ({
      date: arrivalFor(option.date),
      eatingTime: writeUtc(option.date),
    })),
    cookingDetail: { ...meal, eatingTime: writeUtc(date) },
  };
}
