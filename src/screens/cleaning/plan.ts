import { planRow } from '@/components/plans/planRow';
import type { RootState } from '@/state/slice';
import single from './service';

/** Some customers may have it without chemicals and machines, and choose first. */
const canChooseEco = ({ app, postTask }: RootState): boolean =>
  Boolean(app.user?.isEco) && postTask.service?.ecoOptions?.status === 'ACTIVE';

export default planRow(single, {
  path: 'subscription',
  introduction: 'IntroCleaningService',
  choices: () => import('./PlanChoices'),
  shortestNote: 11,
  skips: (state) => (canChooseEco(state) ? [] : ['PostCleaningSubscriptionStep1']),
});
