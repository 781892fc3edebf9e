/*
 * Gives the shared booking, confirmation and task screens what they need to handle the cleaning of
 * an office. The job comes from the slice, and one mapping to area and taskers serves both the
 * booking being made and a task that exists. The bare import of the texts is there for its effect:
 * it adds them before the row is used.
 */
import './texts';
import { areaFact, extrasFact, teamFact } from '@/components/booking/confirm/facts';
import { HOUSEHOLD_COMPLAINT } from '@/components/tasks/complaints';
import { teamLine, USUAL_LINES } from '@/components/tasks/lines';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import type { Task } from '@/lib/records/task.ts';
import { unlessPlanned } from '@/state/booking/plans';
import type { ServiceRow } from '@/state/booking/services';
import { chosenExtras, describeOfficeCleaning } from './slice';

/**
 * Takes a task without office details too and gives undefined for both values. That is why the
 * facts can pass an empty object when no job can be described.
 */
const sizeOf = ({ detailOfficeCleaning: job }: Pick<Task, 'detailOfficeCleaning'>) => ({
  area: job?.area,
  taskers: job?.numberOfTaskers,
});

const row: ServiceRow = {
  order: {
    describeJob: describeOfficeCleaning,
    record: ['detailOfficeCleaning'],
    price: 'office-cleaning',
    booking: { path: 'office-cleaning', date: 'city' },
    methods: { first: PAYMENT_METHOD.credit, never: [PAYMENT_METHOD.cash] },
  },
  address: { kinds: 'offices', isKeptInSight: true },
  skips: unlessPlanned('OfficeCleaningChooseWorkingTime'),
  step2: () => import('./OfficeCleaning'),
  step3: { hasNoTetDates: true },
  step4: {
    facts: (state) => {
      const { area, taskers } = sizeOf(describeOfficeCleaning(state) ?? {});
      return [areaFact(area, 'OFFICE_CLEANING.AREA'), teamFact(taskers), extrasFact(chosenExtras(state))];
    },
    isReadAfterSignIn: true,
    hasVat: 'priced',
    hasPriceDetail: true,
  },
  complaint: HOUSEHOLD_COMPLAINT,
  change: { path: 'update-office-cleaning' },
  card: {
    lines: [...USUAL_LINES, teamLine(sizeOf)],
    marksOrigin: true,
    hasLeader: true,
  },
  detail: {
    lines: [
      (task) => [areaFact(sizeOf(task).area, 'OFFICE_CLEANING.AREA')],
      'time',
      'duration',
      (task) => [teamFact(sizeOf(task).taskers)],
      'extras',
    ],
    testIDs: { duration: 'duration' },
  },
};

export default row;
