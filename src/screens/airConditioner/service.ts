/*
 * Sets up the air conditioner service for booking, for task cards and for the task detail.
 * Importing it also registers its texts. describeAirConditioners turns the draft into a job for
 * both the order and the facts of step 4, while stored tasks go through unitsOf, so drafts and
 * tasks end in the same airConditionerFacts.
 */
import './texts';
import { count } from '@/components/services/counted';
import { MACHINE_ATTITUDES, MACHINE_COMPLAINT } from '@/components/tasks/complaints';
import { JOB_LINES, petLine } from '@/components/tasks/lines';
import type { Task } from '@/lib/records/task.ts';
import type { ServiceRow, Step4Row } from '@/state/booking/services';
import { describeAirConditioners } from './slice';
import { airConditionerFacts } from './units';

/** Older tasks hold their machines in another field. */
const unitsOf = ({ detailAirConditioner, detail }: Pick<Task, 'detailAirConditioner' | 'detail'>) =>
  detailAirConditioner ?? detail ?? [];

const step4: Step4Row = {
  reportLabel: 'air conditioner',
  // With nothing chosen the description is null; the empty object then makes unitsOf return an
  // empty list, and no facts are shown.
  facts: (state) => airConditionerFacts(unitsOf(describeAirConditioners(state) ?? {})),
  leavesTet: { days: 6 },
};
/**
 * Shared by the general row and the Thai one, whose bookings differ in the way the date is given:
 * 'city' or 'utc'.
 */
const order = {
  describeJob: describeAirConditioners,
  record: ['detailAirConditioner', 'detail'],
  price: 'air-conditioner-v2',
} as const;

const row: ServiceRow = {
  noteExample: 'SV_AC_SCR2_DATE_TIME_POPUP_NOTE_PLACE_HOLDER',
  order: { ...order, booking: { path: 'air-conditioner', date: 'city' } },
  step2: () => import('./AirConditioner'),
  isNamedInStep2: true,
  step3: { note: 'dialog', counts: 'steps' },
  step4,
  complaint: { ...MACHINE_COMPLAINT, attitudes: [...MACHINE_ATTITUDES, 'COMPLAIN.ATTITUDE_12'] },
  rating: { without: ['WORKING_OUTSIDE'], hasNoTip: true },
  change: { path: 'update-air-conditioner' },
  card: {
    lines: [
      ...JOB_LINES,
      (task, { t }) => {
        // count adds up quantities, not kinds: two machines of one kind and one of another give 3.
        // A sum of 0 leaves the line out.
        const machines = count(unitsOf(task));
        return machines ? [{ icon: 'wind', text: t('AMOUNT_AIR_CONDITIONER', { t: machines }) }] : [];
      },
      petLine,
    ],
  },
  detail: { lines: ['time', (task) => airConditionerFacts(unitsOf(task))] },
  countries: {
    VN: null,
    TH: {
      order: { ...order, booking: { path: 'air-conditioner', date: 'utc' } },
      // Thailand has a step 2 of its own, loaded when it is needed.
      step2: () => import('./AirConditionerThailand'),
      step3: { note: 'dialog', counts: 'steps', hasTerms: true },
      step4: {
        ...step4,
        reportLabel: 'air conditioner thai',
        leavesTet: { days: 7, paysInCash: true },
        hasTerms: true,
      },
    },
    ID: null,
    MY: null,
  },
};

export default row;
