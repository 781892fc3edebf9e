/*
 * Describes child care to the rest of the app as one row: how a draft becomes an order, which
 * screens and facts its steps show, and how a booked task is written on its card and in its
 * details. Drafts and booked tasks pass through the same writing of children, so both read alike.
 * That writing sorts a copy by weight, which leaves the stored list in its own order. The screens
 * are imported only when they are called for.
 */
import './texts';
import { fact, petFact } from '@/components/booking/confirm/facts';
import { HOUSEHOLD_COMPLAINT } from '@/components/tasks/complaints';
import { addressLine, dateLine, petLine, priceLine, startLine, weekdaysLine } from '@/components/tasks/lines';
import type { DetailChildCare } from '@/lib/records/details.ts';
import { getTextWithLocale, translate } from '@/lib/translations';
import { unlessPlanned } from '@/state/booking/plans';
import type { CardLine, Fact, ServiceRow } from '@/state/booking/services';
import { askAboutOthers } from './askAboutOthers';
import { chooseAsBefore, describeChildCare } from './slice';

/** How many, and how old each is on a line of its own, in the order in which they were asked for. */
const writeChildren = ({ detailChildren = [], numberOfChildren: t = 0 }: Partial<DetailChildCare>): string =>
  [
    translate('CHILD_CARE_NUM', { t: t || detailChildren.length, count: t || detailChildren.length }),
    ...[...detailChildren]
      .sort((one, other) => one.weight - other.weight)
      .map(({ age }) => getTextWithLocale(age.text)),
  ].join('\n');

/**
 * The number of children is written only when at least one age is known; otherwise that fact gets
 * null. Missing details are allowed, as a draft that isn't complete has none to give.
 */
const childrenFacts = (children?: Partial<DetailChildCare>): (Fact | null)[] => [
  fact('TASK_DETAIL_TASK_DONE', translate('CHILD_CARE_STEP_4_SERVICE')),
  fact('CHILD_CARE_STEP_4_AMOUNT_CHILD', children?.detailChildren?.length ? writeChildren(children) : null),
];

/**
 * A task without a list of children adds no line to its card. If the number is missing or 0, the
 * length of the list is written in its place.
 */
const childrenLine: CardLine = ({ detailChildCare }) =>
  detailChildCare?.detailChildren ? [{ icon: 'iconPerson', text: writeChildren(detailChildCare) }] : [];

/**
 * Shared by changing a booked task and by its schedule, so both offer the same lengths.
 */
const lengths = () => import('./Lengths');

/**
 * The order names detailChildCare as the field to record, the same one that the card and the
 * details read from a booked task.
 */
const row: ServiceRow = {
  order: {
    describeJob: describeChildCare,
    record: ['detailChildCare'],
    price: 'child-care',
    booking: { path: 'child-care', date: 'utc', lists: ['dateOptions'] },
    again: chooseAsBefore,
  },
  address: { add: 'AddNewLocationChildCare', isKeptInSight: true },
  skips: unlessPlanned('ChildCareChooseWorkingTime'),
  step2: () => import('./ChildCare'),
  step3: { canRepeat: true },
  step4: {
    reportLabel: 'child care',
    // describeChildCare gives null while the children or the hours don't fit, so the details are
    // reached with optional chaining and the facts can still be built.
    facts: (state) => [...childrenFacts(describeChildCare(state)?.detailChildCare), petFact(state)],
    policy: {
      terms: () => ({
        title: 'CHILD_CARE_RULES_TITLE',
        texts: [
          'CHILD_CARE_RULES_DESCRIPTION_TITLE',
          'CHILD_CARE_TERMS_CONDITIONS_8',
          'CHILD_CARE_TERMS_CONDITIONS_8_1',
          'CHILD_CARE_TERMS_CONDITIONS_8_2',
          'CHILD_CARE_TERMS_CONDITIONS_8_3',
        ],
      }),
      words: { sentence: 'CHILD_CARE_AGREE_CONDITIONS1', terms: 'CHILD_CARE_AGREE_CONDITIONS2' },
      testID: 'checkConditions',
    },
    isNotAskedAgain: true,
    ask: askAboutOthers,
  },
  card: {
    lines: [dateLine, startLine, childrenLine, priceLine, weekdaysLine, addressLine, petLine],
    marksOrigin: true,
  },
  detail: { lines: ['time', 'duration', (task) => childrenFacts(task.detailChildCare), 'extras', 'pets'] },
  complaint: HOUSEHOLD_COMPLAINT,
  change: { path: 'update-child-care', lengths },
  schedule: { lengths },
};

export default row;
