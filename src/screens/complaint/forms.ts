import './texts';
import '@/components/booking/dateOptionTexts';
import {
  DAYS_SUPPORT_COMPLAIN,
  DAYS_SUPPORT_GUARANTEED,
  DAYS_SUPPORT_HOME_MOVING,
  HOUSEHOLD,
  TIMES_SUPPORT_COMPLAIN,
  TIMES_SUPPORT_GUARANTEED_SOFA,
  TypeReport,
} from '@/lib/constants/feedback.ts';
import { SERVICES, type ServiceName } from '@/lib/constants/services.ts';
import type { ComplaintReport } from '@/lib/records/task.ts';
import { type PlainKey, translate } from '@/lib/translations';

// What is asked about each kind of complaint. The form asks it, the report shows the answers under the same questions.

/** The job begins, it ends, or the customer fills in the form. */
export type Moment = 'start' | 'end' | 'now';

interface Common<Name extends keyof ComplaintReport> {
  name: Name;
  /** Of the field and of its line in the report. */
  testIDs: readonly [form: string, report: string];
  label?: PlainKey;
  isRequired?: boolean;
  /** Where it is not asked for every service. */
  isFor?: (service: ServiceName) => boolean;
}

interface TextField extends Common<'description' | 'lastSeenItem' | 'peoplesEnter' | 'detailDescription'> {
  kind: 'text' | 'story';
  placeholder?: PlainKey;
  hint?: PlainKey;
  longest: number;
}
interface AmountField extends Common<'valueOfItem'> {
  kind: 'amount';
}
interface TimeField extends Common<'timeMissItem' | 'timeToReport'> {
  kind: 'time';
  from?: Moment;
  to: Moment;
  /** Comes later than this one, and is asked anew when that changes. */
  after?: 'timeMissItem';
}
interface ChipsField extends Common<'skills' | 'attitudes' | 'laundryQuality'> {
  kind: 'chips';
  options: (service: ServiceName) => readonly PlainKey[];
}
export type Field = TextField | AmountField | TimeField | ChipsField;

const HELPERS: readonly ServiceName[] = [...HOUSEHOLD, SERVICES.GROCERY_ASSISTANT, SERVICES.IRONING];
const MACHINES: readonly ServiceName[] = [SERVICES.WASHING_MACHINE, SERVICES.SOFA, SERVICES.DISINFECTION_SERVICE];
const HEAVY: readonly ServiceName[] = [SERVICES.HOME_MOVING, SERVICES.INDUSTRIAL_CLEANING];

type Options = readonly (readonly [services: readonly ServiceName[], options: readonly PlainKey[]])[];

/** Those of the first group that the service belongs to. */
const optionsOf = (groups: Options) => (service: ServiceName) =>
  groups.find(([services]) => services.includes(service))?.[1] ?? [];

const OTHER = 'COMPLAIN.OTHER_REASON';
const MACHINE_SKILLS: readonly PlainKey[] = ['COMPLAIN.SKILL_5', 'COMPLAIN.SKILL_2', 'COMPLAIN.SKILL_4', OTHER];
const RUDE_TO_DEAF = [
  'COMPLAIN.ATTITUDE_1',
  'COMPLAIN.ATTITUDE_2',
  'COMPLAIN.ATTITUDE_3',
  'COMPLAIN.ATTITUDE_4',
] as const;
const MACHINE_ATTITUDES = [...RUDE_TO_DEAF, 'COMPLAIN.ATTITUDE_8', 'COMPLAIN.ATTITUDE_9'] as const;

const skills = optionsOf([
  [
    [...HELPERS, SERVICES.INDUSTRIAL_CLEANING],
    ['COMPLAIN.SKILL_1', 'COMPLAIN.SKILL_2', 'COMPLAIN.SKILL_3', 'COMPLAIN.SKILL_4', OTHER],
  ],
  [[SERVICES.AIR_CONDITIONER, ...MACHINES], MACHINE_SKILLS],
  [[SERVICES.MASSAGE], ['COMPLAIN.MASSAGE_SKILL_1', 'COMPLAIN.MASSAGE_SKILL_2', 'COMPLAIN.MASSAGE_SKILL_3', OTHER]],
  [
    [SERVICES.HOME_MOVING],
    [
      'COMPLAIN.HOME_MOVING_SKILL_1',
      'COMPLAIN.HOME_MOVING_SKILL_2',
      'COMPLAIN.SKILL_2',
      'COMPLAIN.HOME_MOVING_SKILL_3',
      'COMPLAIN.HOME_MOVING_SKILL_4',
      OTHER,
    ],
  ],
]);

const attitudes = optionsOf([
  [HELPERS, [...RUDE_TO_DEAF, 'COMPLAIN.ATTITUDE_5', 'COMPLAIN.ATTITUDE_6', 'COMPLAIN.ATTITUDE_7', OTHER]],
  [[SERVICES.AIR_CONDITIONER], [...MACHINE_ATTITUDES, 'COMPLAIN.ATTITUDE_12', OTHER]],
  [MACHINES, [...MACHINE_ATTITUDES, OTHER]],
  [
    [SERVICES.LAUNDRY],
    [
      'COMPLAIN.ATTITUDE_1',
      'COMPLAIN.ATTITUDE_2',
      'COMPLAIN.ATTITUDE_13',
      'COMPLAIN.ATTITUDE_14',
      'COMPLAIN.ATTITUDE_9',
      OTHER,
    ],
  ],
  [
    [SERVICES.MASSAGE],
    ['COMPLAIN.MASSAGE_ATTITUDE_1', ...RUDE_TO_DEAF, 'COMPLAIN.ATTITUDE_9', 'COMPLAIN.ATTITUDE_7', OTHER],
  ],
  [
    HEAVY,
    [
      'COMPLAIN.ATTITUDE_1',
      'COMPLAIN.ATTITUDE_2',
      'COMPLAIN.ATTITUDE_4',
      'COMPLAIN.ATTITUDE_9',
      'COMPLAIN.ATTITUDE_7',
      OTHER,
    ],
  ],
]);

const SHORT = 150;

const what = (label: PlainKey, report: string): Field => ({
  kind: 'text',
  name: 'description',
  testIDs: ['inputDescription', report],
  label,
  placeholder: 'COMPLAIN_DESCRIPTION_OF_ITEM_PLACEHOLDER',
  longest: SHORT,
  isRequired: true,
});
const worth = (report: string): Field => ({
  kind: 'amount',
  name: 'valueOfItem',
  testIDs: ['inputValueItem', report],
  label: 'COMPLAIN_VALUE_OF_ITEM',
  isRequired: true,
});
const people = (report: string, isFor?: Field['isFor']): Field => ({
  kind: 'text',
  name: 'peoplesEnter',
  testIDs: ['inputPeople', report],
  label: 'COMPLAIN_PEOPLE_ENTER_DURING_SERVICE',
  placeholder: 'COMPLAIN_PEOPLE_ENTER_DURING_SERVICE_PLACEHOLDER',
  longest: SHORT,
  isRequired: true,
  isFor,
});
const story = (report: string, isRequired = true): Field => ({
  kind: 'story',
  name: 'detailDescription',
  testIDs: ['txtContentComplain', report],
  label: 'COMPLAIN_DETAILED_DESCRIPTION',
  placeholder: 'COMPLAIN_DETAILED_DESCRIPTION_PLACEHOLDER_NOT_REQUIRE',
  longest: 250,
  isRequired,
});
const noticed = (form: string, report: string, from: Moment): Field => ({
  kind: 'time',
  name: 'timeMissItem',
  testIDs: [form, report],
  label: 'COMPLAIN_TIME_DAMAGED_ITEM',
  from,
  to: 'now',
  isRequired: true,
});

const FIELDS: Record<TypeReport, readonly Field[]> = {
  [TypeReport.Theft]: [
    what('COMPLAIN_DESCRIPTION_OF_ITEM', 'txtDescriptionTheft'),
    worth('txtValueItemTheft'),
    {
      kind: 'text',
      name: 'lastSeenItem',
      testIDs: ['inputLastSeenItem', 'txtLastSeenItemTheft'],
      label: 'COMPLAIN_LAST_SEEN_ITEM',
      placeholder: 'COMPLAIN_LAST_SEEN_ITEM_PLACEHOLDER',
      longest: SHORT,
      isRequired: true,
    },
    {
      kind: 'time',
      name: 'timeMissItem',
      testIDs: ['dateMissItem', 'txtTimeMissItemTheft'],
      label: 'COMPLAIN_TIME_ITEM_ITEM_LAST_SEEN',
      to: 'end',
      isRequired: true,
    },
    {
      kind: 'time',
      name: 'timeToReport',
      testIDs: ['dateReport', 'txtTimeReportItemTheft'],
      label: 'COMPLAIN_TIME_DAMAGED_ITEM',
      from: 'start',
      to: 'now',
      after: 'timeMissItem',
      isRequired: true,
    },
    people('txtPeopleEnterTheft'),
    story('txtComplainDetailTheft'),
  ],
  [TypeReport.DamagedProperty]: [
    what('COMPLAIN_DESCRIPTION_OF_ITEM_DAMAGER', 'txtDescriptionDamaged'),
    worth('txtValueItemDamaged'),
    people('txtPeopleEnterDamaged', (service) => service !== SERVICES.LAUNDRY),
    noticed('dateDamagedItem', 'txtTimeDamaged', 'start'),
    story('txtComplainDetailDamaged'),
  ],
  [TypeReport.Skill]: [
    { kind: 'chips', name: 'skills', testIDs: ['skillComplain', 'txtSkill'], options: skills },
    story('txtComplainSkillDetail', false),
  ],
  [TypeReport.Guaranteed]: [
    { ...what('COMPLAIN.COMPLAIN_STATUS_CURRENT_UNIT', 'txtDescriptionGuaranteed'), placeholder: undefined } as Field,
    noticed('dateGuaranteed', 'txtDateGuaranteed', 'end'),
  ],
  [TypeReport.Attitude]: [
    { kind: 'chips', name: 'attitudes', testIDs: ['attitudeComplain', 'txtAttitude'], options: attitudes },
    story('txtComplainAttitudeDetail', false),
  ],
  [TypeReport.LaundryQuality]: [
    {
      kind: 'chips',
      name: 'laundryQuality',
      testIDs: ['laundryQualityComplain', 'txtLaundryQuality'],
      options: () => ['COMPLAIN.LAUNDRY_QUALITY_1', 'COMPLAIN.LAUNDRY_QUALITY_2', 'COMPLAIN.LAUNDRY_QUALITY_3', OTHER],
    },
    story('txtDetailLaundryQuality', false),
  ],
  [TypeReport.Lost]: [
    what('COMPLAIN_DESCRIPTION_OF_ITEM', 'txtDescriptionLost'),
    worth('txtValueItemLost'),
    {
      kind: 'time',
      name: 'timeMissItem',
      testIDs: ['dateLostItem', 'txtTimeLostItem'],
      label: 'COMPLAIN.COMPLAIN_TIME_LOST_ITEM',
      from: 'start',
      to: 'now',
      isRequired: true,
    },
    people('txtPeopleEnterDamaged', (service) => [SERVICES.MASSAGE, ...HEAVY].includes(service)),
    story('txtDescriptionDetailLost'),
  ],
  [TypeReport.Other]: [
    {
      kind: 'text',
      name: 'description',
      testIDs: ['inputDescription', ''],
      label: 'COMPLAIN_ISSUE',
      placeholder: 'PLACE_HOLDER_ISSUE_OTHER_REPORT',
      hint: 'NOTE_ISSUE_OTHER_REPORT',
      longest: 50,
      isRequired: true,
    },
    story('txtOtherComplain'),
  ],
};

const isKind = (kind: string): kind is TypeReport => kind in FIELDS;

/** A kind that the app does not know asks what a general one does. */
export const fieldsOf = (kind: string): readonly Field[] => FIELDS[isKind(kind) ? kind : TypeReport.Other];

export const askedOf = (kind: string, service: ServiceName): readonly Field[] =>
  fieldsOf(kind).filter(({ isFor }) => !isFor || isFor(service));

/** Everything that has to be answered is. */
export const isAnswered = (fields: readonly Field[], answers: ComplaintReport): boolean =>
  fields.every(({ name, isRequired }) => !isRequired || String(answers[name] ?? '').trim() !== '') &&
  fields.some(({ name }) => answers[name]?.length);

/** How long after the job such a complaint is taken. */
export function policyOf(kind: string, service: ServiceName): string {
  const hours = (t: number) => translate('COMPLAIN.POLICY_HOURLY_SUPPORT', { t });
  const days = (t: number) => translate('COMPLAIN.POLICY_DAILY_SUPPORT', { t });
  if (kind === TypeReport.Guaranteed) {
    return service === SERVICES.SOFA
      ? translate('COMPLAIN.POLICY_HOURLY_SUPPORT_GUARANTEED', { t: TIMES_SUPPORT_GUARANTEED_SOFA })
      : translate('COMPLAIN.POLICY_DAILY_SUPPORT_GUARANTEED', { t: DAYS_SUPPORT_GUARANTEED });
  }
  if (kind === TypeReport.Theft || kind === TypeReport.Skill) return days(DAYS_SUPPORT_COMPLAIN);
  if (service === SERVICES.LAUNDRY) return hours(TIMES_SUPPORT_GUARANTEED_SOFA);
  const isThing = kind === TypeReport.Lost || kind === TypeReport.DamagedProperty;
  if (isThing && HEAVY.includes(service)) return days(DAYS_SUPPORT_HOME_MOVING);
  if (kind === TypeReport.Lost && service !== SERVICES.MASSAGE) return hours(TIMES_SUPPORT_COMPLAIN);
  return days(DAYS_SUPPORT_COMPLAIN);
}
