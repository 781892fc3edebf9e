/*
 * Gathers what the shared booking and task screens need to know about industrial cleaning into one
 * row of settings. The same description of the job from the slice feeds both the order and the
 * facts of the last step, so what is shown and what is ordered start from one source. Importing
 * the module also loads its texts.
 */
import './texts';
import { followHere } from '@/components/booking/confirm/followUps';
import { HEAVY_COMPLAINT, HOUSEHOLD_COMPLAINT } from '@/components/tasks/complaints';
import { addressLine, dateLine, petLine, priceLine, startLine, weekdaysLine } from '@/components/tasks/lines';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import { MORE_SERVICES_DEFAULT_IC, TimeSettingDefaultIC } from '@/lib/constants/serviceOptions.ts';
import type { DetailIndustrialCleaning } from '@/lib/records/details.ts';
import type { Fact, Reading, ServiceRow } from '@/state/booking/services';
import { industrialFacts, premisesLine } from './facts';
import { describeIndustrialCleaning } from './slice';

const CONDITIONS: Reading = {
  title: 'INDUSTRIAL.CONDITIONS_FOR_USING',
  texts: [
    'INDUSTRIAL.POLICY_CONTENT_1',
    'INDUSTRIAL.POLICY_CONTENT_2',
    'INDUSTRIAL.POLICY_CONTENT_3',
    'INDUSTRIAL.POLICY_CONTENT_4',
    'INDUSTRIAL.POLICY_CONTENT_5',
    'INDUSTRIAL.POLICY_CONTENT_6',
    'INDUSTRIAL.POLICY_CONTENT_7',
  ],
  isList: true,
};

/**
 * The limit of days is used twice below, for the choice of a date and for the chain, so both stay
 * in step.
 */
const { working, minHourWorking, limitDateBooking } = TimeSettingDefaultIC;

/**
 * Takes a job just described from the state, which may be null, as well as a recorded task.
 * Without the details of this service either gives an empty list.
 */
const factsOf = (job?: { detailIndustrialCleaning?: DetailIndustrialCleaning } | null): (Fact | null)[] =>
  job?.detailIndustrialCleaning ? industrialFacts(job.detailIndustrialCleaning) : [];

/**
 * Payment puts credit first and rules out cash.
 */
const row: ServiceRow = {
  order: {
    describeJob: describeIndustrialCleaning,
    record: ['detailIndustrialCleaning'],
    price: 'industrial-cleaning',
    booking: { path: 'industrial-cleaning', date: 'utc' },
    isDurationPriced: true,
    methods: { first: PAYMENT_METHOD.credit, never: [PAYMENT_METHOD.cash] },
    // The state holds null while no date is chosen; the chain gets undefined instead.
    chain: ({ postTask }) => ({ date: postTask.date ?? undefined, limitDate: limitDateBooking }),
  },
  address: { needsAccount: true, told: 'ListOfPlaces' },
  step2: () => import('./IndustrialCleaning'),
  step3: {
    hasNoTetDates: true,
    counts: 'steps',
    startsAfterHours: minHourWorking,
    days: limitDateBooking,
    proposesWeekends: true,
    usualHour: working,
  },
  step4: {
    // Described anew from the state on each call, so the facts follow later changes.
    facts: (state) => factsOf(describeIndustrialCleaning(state)),
    isOpenEnded: true,
    isNotAskedAgain: true,
    policy: { terms: () => CONDITIONS, testID: 'checkboxPolicyPostTaskIC' },
  },
  followUps: {
    introduction: 'INDUSTRIAL.MORE_SERVICES_POST_TASKSUCCESS',
    isRemembered: true,
    offers: (state) => followHere(state, MORE_SERVICES_DEFAULT_IC),
  },
  complaint: { ...HEAVY_COMPLAINT, skills: HOUSEHOLD_COMPLAINT.skills },
  change: { path: 'update-industrial-cleaning', isAskedInChat: true },
  card: { lines: [dateLine, startLine, premisesLine, priceLine, weekdaysLine, addressLine, petLine] },
  detail: { lines: ['time', factsOf] },
};

export default row;
