/*
 * Builds the row that tells the shared booking flow how a home cleaning is described, priced,
 * confirmed, changed and repeated. Its functions read the booking state through the slice, where
 * extras and premium count as far as they are still offered. The texts are registered by the
 * import above the others.
 */
import './texts';
import { extrasFact, genderFact, petFact, premiumFact, sizeFact } from '@/components/booking/confirm/facts';
import { HOUSEHOLD_COMPLAINT } from '@/components/tasks/complaints';
import type { ServiceRow } from '@/state/booking/services';
import {
  chooseAsBefore,
  chosenExtras,
  describeCleaning,
  hoursOf,
  isPremiumChosen,
  postTaskCleaning,
  setSeeIntroTetCleaning,
} from './slice';

const USUAL_HOURS = 3;
const lengths = () => import('./Lengths');

const row: ServiceRow = {
  order: {
    describeJob: describeCleaning,
    record: [],
    price: 'home-cleaning',
    booking: { path: 'home-cleaning', date: 'city', lists: ['dateOptions'] },
    again: chooseAsBefore,
    hasPetFee: true,
    // Extras of 1 and 2 hours make it start at 3 + 3 = 6.
    startDuration: (state) => USUAL_HOURS + hoursOf(chosenExtras(state)),
  },
  rebooking: { lengths: () => import('./LengthsAgain') },
  step2: () => import('./HomeCleaning'),
  step3: { canRepeat: true },
  step4: {
    reportLabel: 'cleaning',
    // The stored duration includes the extras: 5 hours with a one-hour extra are shown as a size
    // for 4.
    facts: (state) => [
      sizeFact(state.postTask.duration - hoursOf(chosenExtras(state))),
      premiumFact(isPremiumChosen(state)),
      extrasFact(chosenExtras(state)),
      petFact(state),
      genderFact(state.postTask.gender),
    ],
    leavesTet: { days: 6 },
  },
  complaint: HOUSEHOLD_COMPLAINT,
  change: { path: 'update-home-cleaning', lengths, isAskedInChat: true },
  schedule: { lengths },
  tetIntroduction: {
    // The state holds whether to show the introduction, so the answer is turned round.
    isRead: (state) => !postTaskCleaning.read(state).isShowIntroTetCleaning,
    markRead: setSeeIntroTetCleaning,
  },
};

export default row;
