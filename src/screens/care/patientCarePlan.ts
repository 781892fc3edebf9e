import { planRow } from '@/components/plans/planRow';
import single from './patientCare';

export default planRow(single, {
  path: 'subscription-patient-care',
  introduction: 'IntroPatientCareService',
  choices: () => import('./CompanyChoices'),
});
