import { extrasFact, genderFact, petFact, premiumFact, sizeFact } from '@/components/booking/confirm/facts';
import { SERVICES } from '@/lib/constants/services.ts';
import type { ServiceDefinition } from '@/state/booking/serviceDefinitions';
import { chosenExtras, describeCleaning, hoursOf, isPremiumChosen } from './slice';

const USUAL_HOURS = 3;

export const homeCleaning: ServiceDefinition = {
  name: SERVICES.CLEANING,
  step2: () => import('./HomeCleaning'),
  startDuration: (state) => USUAL_HOURS + hoursOf(chosenExtras(state)),
  step3: { canRepeat: true },
  step4: {
    reportLabel: 'cleaning',
    facts: (state) => [
      sizeFact(state.postTask.duration - hoursOf(chosenExtras(state))),
      premiumFact(isPremiumChosen(state)),
      extrasFact(chosenExtras(state)),
      petFact(state.postTask.pet),
      genderFact(state.postTask.gender),
    ],
    leavesTet: { days: 6 },
  },
  describeJob: describeCleaning,
  price: 'home-cleaning',
  booking: { path: 'home-cleaning', date: 'city' },
};
