import { planRow } from '@/components/plans/planRow';
import single from './patientCare';

export default planRow(single, {
  introduction: 'IntroPatientCareService',
  choices: () => import('./CompanyChoices'),
});
