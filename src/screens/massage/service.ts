/*
 * Describes massage to the shared booking code: how an order is built, which questions come up on
 * the way, and how a task is shown, changed and complained about. The data comes from the slice
 * and the wording from facts.ts. Screens and notes are imported on demand, when their functions
 * are called.
 */
import './texts';
import { askOrderOfWork } from '@/components/booking/askOrderOfWork';
import { RUDENESS } from '@/components/tasks/complaints';
import { JOB_LINES, petLine } from '@/components/tasks/lines';
import { MIN_HOUR_TO_BOOK_FAV_TASKER } from '@/lib/constants/services.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { getCurrency } from '@/lib/tools/money';
import type { ComplaintRow, ServiceRow } from '@/state/booking/services';
import type { AppThunk } from '@/state/store';
import { askHowMany } from './askHowMany';
import { massageFacts, massageLine, taskFacts } from './facts';
import { canTakeTurns, chosenPackages, describeMassage, isUnfinished, setTypeOfExecutionOder } from './slice';

const HOUR = 3_600_000;

/** Two people may be treated by one therapist; a favorite needs time to answer. */
const askBeforeChecks = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  // The order of work is asked only when one therapist could see both; turning that question down
  // ends the checks with false.
  if (canTakeTurns(getState()) && !(await dispatch(askOrderOfWork(setTypeOfExecutionOder)))) return false;
  // Read after the await, so that anything changed during the question is seen.
  const { date, dateOptions, forceTasker } = getState().postTask;
  // Two or more date options take the place of the single date; with fewer, the date itself
  // counts.
  const starts = dateOptions.length > 1 ? dateOptions.map((option) => option.date) : [date ?? ''];
  // One start too close is enough. With a limit of 6 hours, a start 3 hours ahead is 10,800,000 ms
  // away, less than 21,600,000, and counts as soon. A start that can't be parsed gives NaN, which
  // compares as false.
  const isSoon = starts.some((start) => Date.parse(start) - Date.now() < MIN_HOUR_TO_BOOK_FAV_TASKER * HOUR);
  if (forceTasker._id && isSoon) {
    void tell('FAV_TASKER.WARNING_BOOKING_WITH_FAV_TASKER', { values: { t: MIN_HOUR_TO_BOOK_FAV_TASKER } });
    return false;
  }
  return true;
};

const COMPLAINT: ComplaintRow = {
  kinds: ['Skill', 'Attitude', 'Lost', 'DamagedProperty'],
  skills: ['COMPLAIN.MASSAGE_SKILL_1', 'COMPLAIN.MASSAGE_SKILL_2', 'COMPLAIN.MASSAGE_SKILL_3'],
  attitudes: ['COMPLAIN.MASSAGE_ATTITUDE_1', ...RUDENESS, 'COMPLAIN.ATTITUDE_9', 'COMPLAIN.ATTITUDE_7'],
  within: { Lost: { days: 3 } },
};

const row: ServiceRow = {
  order: {
    describeJob: describeMassage,
    record: ['detailMassage'],
    isUnfinished,
    price: 'massage',
    booking: { path: 'massage', date: 'city', lists: ['dateOptions'] },
    isDurationPriced: true,
  },
  address: { ask: askHowMany },
  step2: () => import('./Massage'),
  priceNotes: () => import('./PriceNotes'),
  step3: { ask: askBeforeChecks },
  step4: {
    // Works from chosenPackages, so a massage without a length has no lines here.
    facts: (state) =>
      chosenPackages(state).flatMap((one) =>
        massageFacts(one, {
          cost: one.price,
          currency: getCurrency(state.app.settings, 1),
          hasTasker: Boolean(state.postTask.forceTasker._id),
        }),
      ),
  },
  complaint: COMPLAINT,
  change: { path: 'update-massage' },
  card: { lines: [...JOB_LINES, massageLine, petLine], hasLeader: true },
  detail: { lines: ['time', 'duration', taskFacts, 'pets'] },
};

export default row;
