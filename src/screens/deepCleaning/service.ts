/*
 * Supplies the row that tells the shared booking steps and task pages how a deep cleaning is
 * ordered, confirmed, rated and changed. During booking the facts come from the state through
 * describeDeepCleaning; for a task they come from its own detailDeepCleaning. Both have the same
 * shape, so sizeOf serves both.
 */
import './texts';
import { areaFact, premiumFact, teamFact } from '@/components/booking/confirm/facts';
import { HOUSEHOLD_COMPLAINT } from '@/components/tasks/complaints';
import { JOB_LINES, petLine, premiumLine, teamLine } from '@/components/tasks/lines';
import type { Task } from '@/lib/records/task.ts';
import type { ServiceRow } from '@/state/booking/services';
import { describeDeepCleaning, postTaskDeepCleaning, setSeeIntroTetDeepCleaning } from './slice';

/**
 * Yields undefined for both values when the detail is absent, instead of throwing.
 */
const sizeOf = ({ detailDeepCleaning: job }: Pick<Task, 'detailDeepCleaning'>) => ({
  area: job?.areaDeepCleaning,
  taskers: job?.numberOfTaskersDeepCleaning,
});

const row: ServiceRow = {
  order: {
    describeJob: describeDeepCleaning,
    record: ['detailDeepCleaning'],
    price: 'deep-cleaning',
    booking: { path: 'deep-cleaning', date: 'city' },
  },
  step2: () => import('./DeepCleaning'),
  introduction: 'IntroDeepCleaning',
  step4: {
    reportLabel: 'deep cleaning',
    facts: (state) => {
      // The description is null while no offered size is chosen; the empty object then keeps
      // sizeOf and isPremium readable.
      const job = describeDeepCleaning(state) ?? {};
      const { area, taskers } = sizeOf(job);
      return [areaFact(area), premiumFact(job.isPremium ?? false), teamFact(taskers)];
    },
    leavesTet: { days: 6, paysInCash: true },
  },
  tetIntroduction: {
    // The state records that the introduction is still to be shown, so its negation means read.
    isRead: (state) => !postTaskDeepCleaning.read(state).isShowIntroTetDeepCleaning,
    markRead: setSeeIntroTetDeepCleaning,
  },
  complaint: HOUSEHOLD_COMPLAINT,
  rating: { without: ['NOT_COMING'], isTeam: true },
  change: { path: 'update-deep-cleaning' },
  card: {
    lines: [premiumLine, ...JOB_LINES, teamLine(sizeOf), petLine],
    hasLeader: true,
  },
  detail: {
    lines: [
      'time',
      'duration',
      (task) => [areaFact(sizeOf(task).area)],
      'premium',
      (task) => [teamFact(sizeOf(task).taskers)],
      'extras',
      'pets',
    ],
    testIDs: { duration: 'duration' },
  },
};

export default row;
