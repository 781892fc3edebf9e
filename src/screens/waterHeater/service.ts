/*
 * Describes to the booking flow how a water heater order is made, priced, confirmed and shown. The
 * texts are imported for their effect, so they are registered once this module loads.
 */
import './texts';
import { MACHINE_COMPLAINT } from '@/components/tasks/complaints';
import { JOB_LINES, petLine } from '@/components/tasks/lines';
import type { ServiceRow } from '@/state/booking/services';
import { heaterFacts, heatersLine } from './heaters';
import { describeWaterHeaters } from './slice';

const row: ServiceRow = {
  order: {
    describeJob: describeWaterHeaters,
    record: ['detailWaterHeater'],
    price: 'water-heater',
    booking: { path: 'water-heater', date: 'utc' },
    isDurationPriced: true,
  },
  // Imported on demand, so the screen is not loaded together with these settings.
  step2: () => import('./WaterHeater'),
  step3: { hasTerms: true, testIDs: { next: 'btnNextStep3WH' } },
  step4: {
    // Goes through the job and not the stored list, so only heaters the city offers are shown; a
    // null job gives no facts.
    facts: (state) => heaterFacts(describeWaterHeaters(state)?.detailWaterHeater),
    leavesTet: { days: 6 },
    hasTerms: true,
  },
  complaint: { ...MACHINE_COMPLAINT, kinds: ['Skill', 'Attitude', 'Guaranteed'] },
  change: { path: 'update-water-heater' },
  card: {
    lines: [...JOB_LINES, heatersLine, petLine],
  },
  detail: { lines: ['time', (task) => heaterFacts(task.detailWaterHeater)] },
};

export default row;
