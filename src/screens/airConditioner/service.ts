import { airConditionerFacts } from '@/components/services/airConditioners';
import { SERVICES } from '@/lib/constants/services.ts';
import type { Task } from '@/lib/records/task.ts';
import type { ServiceDefinition, Step4Row } from '@/state/booking/serviceDefinitions';
import { countUnits, describeAirConditioners } from './slice';

/** Older tasks hold their machines in another field. */
const unitsOf = ({ detailAirConditioner, detail }: Pick<Task, 'detailAirConditioner' | 'detail'>) =>
  detailAirConditioner ?? detail ?? [];

const step4: Step4Row = {
  reportLabel: 'air conditioner',
  facts: (state) => airConditionerFacts(unitsOf(describeAirConditioners(state) ?? {})),
  leavesTet: { days: 6 },
};

export const airConditioner: ServiceDefinition = {
  name: SERVICES.AIR_CONDITIONER,
  step2: () => import('./AirConditioner'),
  step3: { note: 'dialog', counts: 'steps' },
  step4,
  describeJob: describeAirConditioners,
  price: 'air-conditioner-v2',
  booking: { path: 'air-conditioner', date: 'city' },
  card: {
    lines: [
      'date',
      'duration',
      'price',
      'weekdays',
      'payment',
      'address',
      {
        icon: 'wind',
        text: (task, t) => {
          const count = countUnits(unitsOf(task));
          return count ? t('AMOUNT_AIR_CONDITIONER', { t: count }) : null;
        },
      },
      'pet',
    ],
  },
  detail: { lines: ['time', (task) => airConditionerFacts(unitsOf(task))] },
  variants: {
    TH: {
      step2: () => import('./AirConditionerThailand'),
      step3: { note: 'dialog', counts: 'steps', hasTerms: true },
      step4: {
        ...step4,
        reportLabel: 'air conditioner thai',
        leavesTet: { days: 7, paysInCash: true },
        hasTerms: true,
      },
      booking: { path: 'air-conditioner', date: 'utc' },
    },
  },
};
