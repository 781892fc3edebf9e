import { currencyOf } from '@/lib/taskCountry';
import './texts';
import { petFact } from '@/components/booking/confirm/facts';
import {
  addressLine,
  dateLine,
  durationLine,
  paymentLine,
  petLine,
  priceLine,
  weekdaysLine,
} from '@/components/tasks/lines';
import { getCurrency } from '@/lib/tools/money';
import { removeKeysInObject } from '@/lib/tools/objects';
import { PostTaskSelector } from '@/state/booking/booking';
import type { ServiceRow } from '@/state/booking/services';
import { mealFacts, mealLine, writeMealTime, writeTime } from './meal';
import { describeHomeCooking, mealOf } from './slice';

const row: ServiceRow = {
  noteExample: 'SV_COOKING_SCR3_DATE_TIME_NOTE_HOLDER',
  order: {
    describeJob: describeHomeCooking,
    pricedBy: ({ cookingDetail }) => ({
      cookingDetail: removeKeysInObject(cookingDetail, ['dishDetail', 'taste', 'budgetGoMarket']),
    }),
    price: 'home-cooking',
    booking: { path: 'home-cooking', date: 'utc' },
  },
  step2: () => import('./HomeCooking'),
  step3: { isChosenByEnd: true, canRepeat: true, question: 'HOME_COOKING.WHEN' },
  step4: {
    reportLabel: 'home cooking',
    facts: (state) => [
      ...mealFacts(
        mealOf(state),
        writeTime(state.postTask.date, PostTaskSelector.timezone(state)),
        getCurrency(state.app.settings, 1),
      ),
      petFact(state.postTask.pet),
    ],
    isNotAskedAgain: true,
  },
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
