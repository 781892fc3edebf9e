import { SERVICES } from '@/lib/constants/services.ts';
import { type ServiceCard, serviceDefinition } from '@/state/serviceDefinitions';

const cleaning: ServiceCard = {
  lines: ['premium', 'date', 'duration', 'price', 'weekdays', 'payment', 'address', 'pet'],
  marksOrigin: true,
};

const CARDS: Readonly<Record<string, ServiceCard | undefined>> = {
  [SERVICES.DEEP_CLEANING]: {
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
  [SERVICES.AIR_CONDITIONER]: {
    lines: [
      'date',
      'duration',
      'price',
      'weekdays',
      'payment',
      'address',
      {
        icon: 'wind',
        text: ({ detailAirConditioner, detail }, t) => {
          const units = detailAirConditioner === undefined ? detail : detailAirConditioner;
          const count = (units ?? []).reduce((sum, { quantity }) => sum + quantity, 0);
          return count ? t('AMOUNT_AIR_CONDITIONER', { t: count }) : null;
        },
      },
      'pet',
    ],
  },
};

/** Booked by other means than this app, or no longer: there is nothing to show of them. */
const WITHOUT_CARD: readonly string[] = [SERVICES.UPHOLSTERY, SERVICES.GROCERY_ASSISTANT_OLD, SERVICES.BEAUTY_CARE];

export const hasCard = ({ service }: { service?: { name?: string } }): boolean =>
  Boolean(service?.name) && !WITHOUT_CARD.includes(service?.name ?? '');

export const cardOf = (serviceName: string): ServiceCard =>
  serviceDefinition(serviceName)?.card ?? CARDS[serviceName] ?? cleaning;
