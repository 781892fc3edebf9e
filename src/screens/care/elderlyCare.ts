/*
 * Makes the elderly care row from the shared company row.
 */
import { company } from './company';

export default company('elderly-care', 'SelectServiceTypeElderlyCare', 'POST_TASK_ELDERLY_CARE_STEP_4_IN_HOUSE');
