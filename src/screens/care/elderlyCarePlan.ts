import { planRow } from '@/components/plans/planRow';
import single from './elderlyCare';

export default planRow(single, {
  introduction: 'IntroElderlyCareService',
  choices: () => import('./CompanyChoices'),
});
