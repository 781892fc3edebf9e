/*
 * Gathers what the booking and the task pages need to know about ironing into one row of settings.
 * The import of the texts stands for its effect alone: it adds the translations as soon as this
 * module loads. Pages are given as loaders and the rules as functions from `hours`.
 */
import './texts';
import { HOUSEHOLD_COMPLAINT } from '@/components/tasks/complaints';
import { JOB_LINES } from '@/components/tasks/lines';
import type { ServiceRow } from '@/state/booking/services';
import { describeIroning, startHours } from './hours';

/**
 * Shared by the change of a booked job and by the schedule, so both offer the same lengths.
 */
const lengths = () => import('./Lengths');

const row: ServiceRow = {
  order: {
    describeJob: describeIroning,
    record: [],
    price: 'ironing',
    booking: { path: 'ironing', date: 'city', lists: ['dateOptions'] },
    startDuration: startHours,
  },
  step2: () => import('./Ironing'),
  isReadingCounted: true,
  step3: { canRepeat: true, hasTerms: true },
  step4: { leavesTet: { days: 6 } },
  card: {
    lines: JOB_LINES,
    marksOrigin: true,
  },
  detail: { lines: ['time', 'duration'], folds: true },
  complaint: HOUSEHOLD_COMPLAINT,
  change: { path: 'update-ironing', lengths },
  schedule: { lengths },
};

/**
 * The default export is what the loader in the feature entry resolves to.
 */
export default row;
