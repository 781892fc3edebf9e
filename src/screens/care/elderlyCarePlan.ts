/*
 * Turns the single elderly care row into the row for its plan.
 */
import { planRow } from '@/components/plans/planRow';
import single from './elderlyCare';

export default planRow(single, {
  path: 'subscription-elderly-care',
  introduction: 'IntroElderlyCareService',
  choices: () => import('./CompanyChoices'),
});
