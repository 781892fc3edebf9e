import { planRow } from '@/components/plans/planRow';
import single from './childCare';

export default planRow(single, {
  path: 'subscription-child-care',
  introduction: 'IntroChildCareService',
  choices: () => import('./Children'),
});
