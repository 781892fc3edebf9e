import { planRow } from '@/components/plans/planRow';
import single from './elderlyCare';

export default planRow(single, { choices: () => import('./CompanyChoices') });
