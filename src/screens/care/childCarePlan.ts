/*
 * Turns the single child care row into the row for its plan, with the children's details told
 * along.
 */
import { planRow } from '@/components/plans/planRow';
import single from './childCare';
import { toldOfChildren } from './slice';

export default planRow(single, {
  path: 'subscription-child-care',
  introduction: 'IntroChildCareService',
  choices: () => import('./Children'),
  toldChoices: toldOfChildren,
});
