/*
 * Describes to the booking flow how a washing machine order is made, priced, confirmed and shown.
 * The texts are imported for their effect, so they are registered once this module loads.
 */
import './texts';
import { MACHINE_COMPLAINT } from '@/components/tasks/complaints';
import { JOB_LINES, petLine } from '@/components/tasks/lines';
import type { ServiceRow } from '@/state/booking/services';
import { machineFacts, machinesLine } from './machines';
import { describeWashingMachines } from './slice';

const row: ServiceRow = {
  order: {
    describeJob: describeWashingMachines,
    record: ['detailWashingMachine'],
    price: 'washing-machine',
    booking: { path: 'washing-machine', date: 'utc' },
    isDurationPriced: true,
  },
  // Imported on demand, so the screen is not loaded together with these settings.
  step2: () => import('./WashingMachine'),
  step3: { hasTerms: true, testIDs: { next: 'btnNextStep3WM' } },
  step4: {
    // Without machines the job is null, and machineFacts then gets undefined and lists nothing.
    facts: (state) => machineFacts(describeWashingMachines(state)?.detailWashingMachine),
    leavesTet: { days: 6 },
    hasTerms: true,
  },
  complaint: MACHINE_COMPLAINT,
  change: { path: 'update-washing-machine' },
  card: {
    lines: [...JOB_LINES, machinesLine, petLine],
  },
  detail: { lines: ['time', (task) => machineFacts(task.detailWashingMachine)] },
};

export default row;
