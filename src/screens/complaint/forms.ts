/*
 * Describes as data what each kind of complaint asks, so that the form and the report can work
 * from the same list. A kind leads to its fields through fieldsOf, and askedOf then drops those
 * that do not fit the service. isMissing judges one field against the answers and needs the whole
 * list for forms without a required field. policyOf works out the deadline from the service's own
 * spans, the ones set here and a general one, in that order. Importing it also registers the texts
 * that the labels refer to.
 */
import './texts';
import '@/components/booking/dateOptionTexts';
import {
  DAYS_SUPPORT_COMPLAIN,
  DAYS_SUPPORT_GUARANTEED,
  TIMES_SUPPORT_COMPLAIN,
  TypeReport,
} from '@/lib/constants/feedback.ts';
import type { ComplaintReport } from '@/lib/records/task.ts';
import { type PlainKey, translate } from '@/lib/translations';
import type { ComplaintRow } from '@/state/booking/services';

// What is asked about each kind of complaint. The form asks it, the report shows the answers under the same questions.

/** The job begins, it ends, or the customer fills in the form. */
export type Moment = 'start' | 'end' | 'now';

/**
 * The name is the key under which the answer is stored in the report, so two fields of one form
 * must not share it.
 */
interface Common<Name extends keyof ComplaintReport> {
  name: Name;
  /** Of the field and of its line in the report. */
  testIDs: readonly [form: string, report: string];
  label?: PlainKey;
  /**
   * If no field of a form sets this, one answer anywhere in it is still needed.
   */
  isRequired?: boolean;
  /** Where it is not asked for every service. */
  isFor?: (row: ComplaintRow) => boolean;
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
  /**
   * Left out where the time has no earliest moment, as for when a stolen item was last seen.
   */
  from?: Moment;
  to: Moment;
  /** Comes later than this one, and is asked anew when that changes. */
  after?: 'timeMissItem';
}
interface ChipsField extends Common<'skills' | 'attitudes' | 'laundryQuality'> {
  kind: 'chips';
  /**
   * Worked out from the service, as skills and attitudes differ between them.
   */
  options: (row: ComplaintRow) => readonly PlainKey[];
}
/**
 * The kind tells the four apart, so checking it gives access to what only that one has, such as
 * options or longest.
 */
export type Field = TextField | AmountField | TimeField | ChipsField;

/** Ends each list of what the customer can choose from. */
const OTHER = 'COMPLAIN.OTHER_REASON';

/**
 * Shared by the text fields with brief answers; the story has a longer limit of its own.
 */
const SHORT = 150;

/**
 * The first test ID is the same wherever this is used, while the one for the report is given by
 * each kind.
 */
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
const people = (report: string): Field => ({
  kind: 'text',
  name: 'peoplesEnter',
  testIDs: ['inputPeople', report],
  label: 'COMPLAIN_PEOPLE_ENTER_DURING_SERVICE',
  placeholder: 'COMPLAIN_PEOPLE_ENTER_DURING_SERVICE_PLACEHOLDER',
  longest: SHORT,
  isRequired: true,
  // Nobody can enter the home during a service that is done elsewhere, so the question is dropped
  // there.
  isFor: ({ isDoneElsewhere }) => !isDoneElsewhere,
});
/**
 * Required unless told otherwise. The kinds that begin with chips pass false, because a chip alone
 * will do for them.
 */
const story = (report: string, isRequired = true): Field => ({
  kind: 'story',
  name: 'detailDescription',
  testIDs: ['txtContentComplain', report],
  label: 'COMPLAIN_DETAILED_DESCRIPTION',
  placeholder: 'COMPLAIN_DETAILED_DESCRIPTION_PLACEHOLDER_NOT_REQUIRE',
  longest: 250,
  isRequired,
});
/**
 * Stored as timeMissItem, like the time in a theft, though the question is another. Only the
 * earliest moment varies: the start of the job for damage, its end for a guarantee.
 */
const noticed = (form: string, report: string, from: Moment): Field => ({
  kind: 'time',
  name: 'timeMissItem',
  testIDs: [form, report],
  label: 'COMPLAIN_TIME_DAMAGED_ITEM',
  from,
  to: 'now',
  isRequired: true,
});

/**
 * The order matters beyond the layout: where nothing is required, isMissing reports the gap on the
 * first field only. The Record type makes a new TypeReport fail to compile until it has a list
 * here.
 */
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
      label: 'COMPLAIN_TIME_TO_REPORT',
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
    people('txtPeopleEnterDamaged'),
    noticed('dateDamagedItem', 'txtTimeDamaged', 'start'),
    story('txtComplainDetailDamaged'),
  ],
  [TypeReport.Skill]: [
    {
      kind: 'chips',
      name: 'skills',
      testIDs: ['skillComplain', 'txtSkill'],
      // A service without skills of its own still offers the last choice.
      options: ({ skills = [] }) => [...skills, OTHER],
    },
    story('txtComplainSkillDetail', false),
  ],
  [TypeReport.Guaranteed]: [
    { ...what('COMPLAIN.COMPLAIN_STATUS_CURRENT_UNIT', 'txtDescriptionGuaranteed'), placeholder: undefined } as Field,
    noticed('dateGuaranteed', 'txtDateGuaranteed', 'end'),
  ],
  [TypeReport.Attitude]: [
    {
      kind: 'chips',
      name: 'attitudes',
      testIDs: ['attitudeComplain', 'txtAttitude'],
      // Falls back in the same way when the service names no attitudes.
      options: ({ attitudes = [] }) => [...attitudes, OTHER],
    },
    story('txtComplainAttitudeDetail', false),
  ],
  [TypeReport.LaundryQuality]: [
    {
      kind: 'chips',
      name: 'laundryQuality',
      testIDs: ['laundryQualityComplain', 'txtLaundryQuality'],
      // The same for every service, so the row is not looked at.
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
    people('txtPeopleEnterDamaged'),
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

/**
 * Narrows a plain string to a known kind, so that it can be used as a key of FIELDS.
 */
const isKind = (kind: string): kind is TypeReport => kind in FIELDS;

/** A kind that the app does not know asks what a general one does. */
export const fieldsOf = (kind: string): readonly Field[] => FIELDS[isKind(kind) ? kind : TypeReport.Other];

/**
 * A field without isFor is asked for every service. Theft has seven fields, and six remain where
 * the service is done elsewhere.
 */
export const askedOf = (kind: string, row: ComplaintRow): readonly Field[] =>
  fieldsOf(kind).filter(({ isFor }) => !isFor || isFor(row));

/** Whether the complaint can't be sent without an answer here. Where none has to be given, the first one stands for all. */
export const isMissing = (field: Field, fields: readonly Field[], answers: ComplaintReport): boolean =>
  field.isRequired
    ? String(answers[field.name] ?? '').trim() === ''
    : field === fields[0] && !fields.some(({ name }) => answers[name]?.length);

/**
 * Kinds not listed here fall back to DAYS_SUPPORT_COMPLAIN in policyOf.
 */
const WITHIN: ComplaintRow['within'] = {
  [TypeReport.Guaranteed]: { days: DAYS_SUPPORT_GUARANTEED },
  [TypeReport.Lost]: { hours: TIMES_SUPPORT_COMPLAIN },
};

/** How long after the job such a complaint is taken. */
export function policyOf(kind: string, { within }: ComplaintRow): string {
  // The service's entry replaces the whole span instead of being merged into it: { days: 5 } for
  // Lost leaves no hours behind, so the answer is 5 days. An unknown kind, or one without a span,
  // gets the general number of days.
  const span = (isKind(kind) && { ...WITHIN, ...within }[kind]) || { days: DAYS_SUPPORT_COMPLAIN };
  const isWarranty = kind === TypeReport.Guaranteed;
  // The key that is present picks the sentence: { hours: 24 } for Guaranteed gives the hourly text
  // of the guarantee, with 24 filled in.
  return 'hours' in span
    ? translate(isWarranty ? 'COMPLAIN.POLICY_HOURLY_SUPPORT_GUARANTEED' : 'COMPLAIN.POLICY_HOURLY_SUPPORT', {
        t: span.hours,
      })
    : translate(isWarranty ? 'COMPLAIN.POLICY_DAILY_SUPPORT_GUARANTEED' : 'COMPLAIN.POLICY_DAILY_SUPPORT', {
        t: span.days,
      });
}
