import './texts';
import { JOB_LINES } from '@/components/tasks/lines';
import type { ServiceRow } from '@/state/booking/services';
import { describeIroning, startHours } from './hours';

const lengths = () => import('./Lengths');

const row: ServiceRow = {
  order: {
    describeJob: describeIroning,
    price: 'ironing',
    booking: { path: 'ironing', date: 'city' },
    startDuration: startHours,
  },
  step2: () => import('./Ironing'),
  isReadingCounted: true,
  step3: { canRepeat: true, hasTerms: true },
  step4: { reportLabel: 'ironing', leavesTet: { days: 6 } },
  card: {
    lines: JOB_LINES,
    marksOrigin: true,
  },
  detail: { lines: ['time', 'duration'], folds: true },
  change: { lengths },
  schedule: { lengths },
};

export default row;
