/*
 * Ties home cooking into booking, pricing, task cards and task details through one row of settings
 * and functions. During booking the meal is derived from the state by the functions of the slice;
 * afterwards the same facts are written from the task's own cookingDetail. The texts are imported
 * for their effect alone, which makes them available wherever this row is loaded.
 */
import { currencyOf } from '@/lib/taskCountry';
import './texts';
import { petFact } from '@/components/booking/confirm/facts';
import { HOUSEHOLD_COMPLAINT } from '@/components/tasks/complaints';
import {
  addressLine,
  dateLine,
  durationLine,
  paymentLine,
  petLine,
  priceLine,
  weekdaysLine,
} from '@/components/tasks/lines';
import { HOME_COOKING_3_STAR, HOME_COOKING_4_STAR, HOME_COOKING_5_STAR } from '@/lib/constants/feedback.ts';
import { getCurrency } from '@/lib/tools/money';
import { removeKeysInObject } from '@/lib/tools/objects';
import { PostTaskSelector } from '@/state/booking/booking';
import type { ServiceRow } from '@/state/booking/services';
import { mealFacts, mealLine, writeMealTime, writeTime } from './meal';
import { describeHomeCooking, isUnfinished, mealOf } from './slice';

const row: ServiceRow = {
  noteExample: 'SV_COOKING_SCR3_DATE_TIME_NOTE_HOLDER',
  order: {
    describeJob: describeHomeCooking,
    isUnfinished,
    record: ['cookingDetail'],
    // Dish names, taste and market budget are left out of what is priced, so typing them does not
    // alter the price request. The numbers of eaters and dishes, fruit and the market trip stay
    // in, since they decide the duration.
    pricedBy: ({ cookingDetail }) => ({
      cookingDetail: removeKeysInObject(cookingDetail, ['dishDetail', 'taste', 'budgetGoMarket']),
    }),
    price: 'home-cooking',
    booking: { path: 'home-cooking', date: 'utc', lists: ['dateOptions'] },
  },
  step2: () => import('./HomeCooking'),
  step3: { isChosenByEnd: true, canRepeat: true, question: 'HOME_COOKING.WHEN' },
  step4: {
    reportLabel: 'home cooking',
    // The date in the state is already the time of eating, so it is written as it stands, whereas
    // a booked task stores the arrival and needs writeMealTime to add the duration.
    facts: (state) => [
      ...mealFacts(
        mealOf(state),
        // Each of several starts stands with its own meal.
        state.postTask.dateOptions.length > 1 ? null : writeTime(state.postTask.date, PostTaskSelector.timezone(state)),
        getCurrency(state.app.settings, 1),
      ),
      petFact(state),
    ],
    isNotAskedAgain: true,
  },
  complaint: HOUSEHOLD_COMPLAINT,
  rating: { first: { 3: HOME_COOKING_3_STAR, 4: HOME_COOKING_4_STAR, 5: HOME_COOKING_5_STAR } },
  change: { path: 'update-home-cooking' },
  card: {
    lines: [dateLine, durationLine, mealLine, priceLine, weekdaysLine, paymentLine, addressLine, petLine],
    marksOrigin: true,
  },
  detail: {
    lines: [
      'time',
      'duration',
      (task) => (task.cookingDetail ? mealFacts(task.cookingDetail, writeMealTime(task), currencyOf(task).code) : []),
      'extras',
      'pets',
      'gender',
    ],
  },
};

export default row;
