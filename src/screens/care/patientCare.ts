/*
 * Makes the patient care row from the shared company row, but takes its places from the user's
 * hospital locations, with an empty list when there are none.
 */
import type { ServiceRow } from '@/state/booking/services';
import { company } from './company';

const row: ServiceRow = {
  ...company('patient-care', 'SelectServiceTypePatientCare', 'POST_TASK_PATIENT_CARE_STEP_4_IN_HOUSE'),
  address: { places: (user) => user?.hospitalLocations ?? [], add: 'AddNewLocationHospital', kinds: 'wards' },
};

export default row;
