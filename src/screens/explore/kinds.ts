import { SERVICES, type ServiceName } from '@/lib/constants/services.ts';
import type { Service } from '@/lib/records/services.ts';
import type { PlainKey } from '@/texts/types';

const { CLEANING, DEEP_CLEANING, LAUNDRY, IRONING, HOME_COOKING, CHILD_CARE, ELDERLY_CARE, PATIENT_CARE } = SERVICES;

const KINDS: readonly (readonly [PlainKey, readonly ServiceName[]])[] = [
  [
    'EXPLORE.CLEAN_HOME',
    [
      CLEANING,
      DEEP_CLEANING,
      SERVICES.CLEANING_SUBSCRIPTION,
      SERVICES.SOFA,
      SERVICES.UPHOLSTERY,
      SERVICES.AIR_CONDITIONER,
      SERVICES.WASHING_MACHINE,
      SERVICES.WATER_HEATER,
      SERVICES.DISINFECTION_SERVICE,
      SERVICES.INDUSTRIAL_CLEANING,
    ],
  ],
  ['EXPLORE.EVERY_DAY', [LAUNDRY, IRONING, HOME_COOKING, SERVICES.GROCERY_ASSISTANT, SERVICES.GROCERY_ASSISTANT_OLD]],
  [
    'EXPLORE.CARE',
    [
      CHILD_CARE,
      ELDERLY_CARE,
      PATIENT_CARE,
      SERVICES.MASSAGE,
      SERVICES.CHILD_CARE_SUBSCRIPTION,
      SERVICES.ELDERLY_CARE_SUBSCRIPTION,
      SERVICES.PATIENT_CARE_SUBSCRIPTION,
      SERVICES.BEAUTY_CARE,
      SERVICES.MAKEUP,
      SERVICES.HAIR_STYLING,
      SERVICES.NAIL,
    ],
  ],
];
const SORTED = new Set(KINDS.flatMap(([, names]) => names));

export interface Kind {
  title: PlainKey;
  services: Service[];
}

/** What is offered, by what it is for: offices, moving and what the app does not know yet come last. */
export const sortByKind = (offered: readonly Service[]): Kind[] =>
  [
    ...KINDS.map(([title, names]) => ({
      title,
      services: names.flatMap((name) => offered.find((service) => service.name === name) ?? []),
    })),
    { title: 'EXPLORE.MORE' as const, services: offered.filter(({ name }) => !SORTED.has(name)) },
  ].filter(({ services }) => services.length > 0);
