import { planRow } from '@/components/plans/planRow';
import single from './childCare';

export default planRow(single, {
  introduction: 'IntroChildCareService',
  choices: () => import('./Children'),
});
