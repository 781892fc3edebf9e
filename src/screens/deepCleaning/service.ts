import { fact, premiumFact } from '@/components/booking/confirm/facts';
import { SERVICES } from '@/lib/constants/services.ts';
import type { Task } from '@/lib/records/task.ts';
import { translate } from '@/lib/translations';
import type { Fact, ServiceDefinition } from '@/state/booking/serviceDefinitions';
import { describeDeepCleaning } from './slice';

type Job = Pick<Task, 'detailDeepCleaning'>;

const sizeFact = ({ detailDeepCleaning: job }: Job): Fact | null =>
  fact('WORKLOAD', job?.areaDeepCleaning ? translate('AREA_ITEM', { t: job.areaDeepCleaning }) : null, 'area');

const teamFact = ({ detailDeepCleaning: job }: Job): Fact | null =>
  fact(
    'NUMBER_OF_TASKERS',
    job?.numberOfTaskersDeepCleaning ? translate('NUMBER_OF_PEOPLE', { t: job.numberOfTaskersDeepCleaning }) : null,
    'numberOfTasker',
  );

export const deepCleaning: ServiceDefinition = {
  name: SERVICES.DEEP_CLEANING,
  step2: () => import('./DeepCleaning'),
  step3: {},
  step4: {
    reportLabel: 'deep cleaning',
    facts: (state) => {
      const job = describeDeepCleaning(state) ?? {};
      return [sizeFact(job), premiumFact(job.isPremium ?? false), teamFact(job)];
    },
    leavesTet: { days: 6, paysInCash: true },
  },
  describeJob: describeDeepCleaning,
  price: 'deep-cleaning',
  booking: { path: 'deep-cleaning', date: 'city' },
  card: {
    lines: [
      'premium',
      'date',
      'duration',
      'price',
      'weekdays',
      'payment',
      'address',
      {
        icon: 'icTaskerNumber',
        text: ({ detailDeepCleaning: job }, t) =>
          job?.areaDeepCleaning
            ? t('AREA_ITEM_PEOPLE_NUMBER', { t1: job.areaDeepCleaning, t2: job.numberOfTaskersDeepCleaning })
            : null,
        testID: 'areaNumber',
      },
      'pet',
    ],
    hasLeader: true,
  },
  detail: {
    lines: ['time', 'duration', (task) => [sizeFact(task)], 'premium', (task) => [teamFact(task)], 'extras', 'pets'],
    testIDs: { duration: 'duration' },
  },
};
