/*
 * Describes to the booking flow how a move is ordered, confirmed, shown on cards and in detail,
 * and followed up. Most entries are functions of the state or of a task, which hand over to the
 * slice for the job and to the facts for its wording. Drafts pass through describeMove first, so
 * both kinds of screen get move details of the same shape. The bare import of the texts is there
 * for its effect when the module loads.
 */
import './texts';
import { HEAVY_COMPLAINT } from '@/components/tasks/complaints';
import { dateLine, durationLine, paymentLine, priceLine } from '@/components/tasks/lines';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import { LIMIT_DATE_HOME_MOVING } from '@/lib/constants/serviceOptions.ts';
import { byCountry } from '@/lib/globals';
import { writeStreet } from '@/lib/places/place';
import { getTextWithLocale } from '@/lib/translations';
import type { CardLine, ComplaintRow, ServiceRow } from '@/state/booking/services';
import type { PlainKey } from '@/texts/types';
import { moveFacts, timeFacts } from './facts';
import { followUps } from './followUps';
import { cleaningOf, cleaningStart, describeMove, HOMES, isOrdered } from './slice';
import { toldAtConfirm } from './steps';

/**
 * Makes the card line for one home; the title and the key of the home have to belong together.
 */
const homeLine =
  (title: 'MOVING.FROM' | 'MOVING.TO', home: 'oldHomeDetail' | 'newHomeDetail'): CardLine =>
  ({ detailHomeMoving: move }, { t }) => {
    const place = move?.[home]?.addressDetail;
    // A home without an address gets no line, rather than a label with nothing behind it.
    return place?.address ? [{ icon: 'map-pin', text: t(title, { t: writeStreet(place) }) }] : [];
  };

/** What the movers do now. */
const stepLine: CardLine = ({ detailHomeMoving: move }, { t, locale }) =>
  move?.stepInProgress
    ? [
        {
          icon: 'truck',
          text: `${t('MOVING.STEP_IN_PROGRESS')}: ${getTextWithLocale(move.stepInProgress.title, locale)}`,
          isBold: true,
          testID: 'stepInProgress',
        },
      ]
    : [];

/**
 * Each country needs an entry, even an empty one, because the list is spread into the policy texts
 * below.
 */
const OWN_POLICY: Record<IsoCode, readonly PlainKey[]> = { VN: [], TH: [], ID: ['MOVING.CONTENT_POLICY_ID'], MY: [] };

const COMPLAINT: ComplaintRow = {
  ...HEAVY_COMPLAINT,
  skills: [
    'COMPLAIN.HOME_MOVING_SKILL_1',
    'COMPLAIN.HOME_MOVING_SKILL_2',
    'COMPLAIN.SKILL_2',
    'COMPLAIN.HOME_MOVING_SKILL_3',
    'COMPLAIN.HOME_MOVING_SKILL_4',
  ],
};

const row: ServiceRow = {
  order: {
    describeJob: describeMove,
    record: ['detailHomeMoving'],
    price: 'home-moving',
    booking: { path: 'home-moving', date: 'city' },
    isDurationPriced: true,
    methods: { first: PAYMENT_METHOD.credit, never: [PAYMENT_METHOD.cash, PAYMENT_METHOD.card] },
    // Kept for the offers after booking. The date is worked out without the customer's own choice,
    // so it is the first possible one: a move at 10:00 that takes 4 hours, with a shorter wait for
    // the old home, gives 14:00 if cleanings can still begin then.
    chain: (state) => {
      // While the move is incomplete describeMove gives null; both homes are then undefined and no
      // follow-up is offered.
      const { oldHomeDetail, newHomeDetail } = describeMove(state)?.detailHomeMoving ?? {};
      return {
        oldHomeDetail,
        newHomeDetail,
        // Nobody cleans among the boxes.
        date: cleaningStart(cleaningOf(state, 'old').hours),
        limitDate: LIMIT_DATE_HOME_MOVING + 2,
        // What came with the move is not suggested again.
        servicesPosted: HOMES.flatMap((which) => {
          const cleaning = cleaningOf(state, which);
          // False for a cleaning that isn't ordered, undefined if its service isn't found. Either
          // way nothing is recorded.
          const name = isOrdered(cleaning) && cleaning.service?.name;
          // These types must stay the same as those in the list of follow-ups, since name and type
          // together tell which cleaning is already taken.
          return name ? [{ name, relatedTaskOptions: { type: which === 'old' ? 'OLD_HOME' : 'NEW_HOME' } }] : [];
        }),
      };
    },
  },
  // What kind of home it is, is asked with all else of it.
  address: { kinds: 'any' },
  step4: {
    reportLabel: 'Home Moving',
    told: toldAtConfirm,
    place: () => import('./Places'),
    // The cleaning dates come from describeMove, not from the raw draft: there they are already
    // shifted behind the move and into the opening hours. The ids follow the order move, old home,
    // new home.
    time: (state) =>
      timeFacts(state.postTask.date, describeMove(state)?.detailHomeMoving, [
        'timeMovingTxt',
        'timeCleaningOldHomeDetailTxt',
        'timeCleaningNewHomeDetailTxt',
      ]),
    facts: (state) =>
      moveFacts(describeMove(state)?.detailHomeMoving, {
        old: 'homeTypeTxtOldHomeDetailStep4',
        new: 'homeTypeTxtNewHomeDetailStep4',
      }),
    // The note concerns cleanings alone, so one ordered at either home is enough to show it.
    priceNote: (state) =>
      HOMES.some((which) => isOrdered(cleaningOf(state, which))) ? 'MOVING.CLEANING_APART' : undefined,
    policy: {
      // A function, so that the country is looked up when the terms are asked for and not when
      // this module loads.
      terms: () => ({
        title: 'MOVING.TITLE_POLICY',
        texts: [
          'MOVING.CONTENT_POLICY_1',
          'MOVING.CONTENT_POLICY_2',
          'MOVING.CONTENT_POLICY_3',
          'MOVING.CONTENT_POLICY_4',
          ...byCountry(OWN_POLICY),
        ],
        isList: true,
      }),
      testID: 'checkboxPolicyPostTaskHomeMoving',
    },
  },
  followUps,
  complaint: COMPLAINT,
  step3: { days: LIMIT_DATE_HOME_MOVING },
  change: { path: 'update-home-moving' },
  card: {
    lines: [
      dateLine,
      durationLine,
      homeLine('MOVING.FROM', 'oldHomeDetail'),
      homeLine('MOVING.TO', 'newHomeDetail'),
      priceLine,
      paymentLine,
      stepLine,
    ],
    below: () => import('./CardCleanings'),
  },
  detail: {
    lines: [
      ({ date, detailHomeMoving }) =>
        timeFacts(date, detailHomeMoving, [
          'timeMovingTaskTxt',
          'timeCleaningTaskOldHomeTxt',
          'timeCleaningTaskNewHomeTxt',
        ]),
      ({ detailHomeMoving }) =>
        moveFacts(detailHomeMoving, { old: 'homeTypeTxtOldHomeTask', new: 'homeTypeTxtNewHomeTask' }),
    ],
    place: () => import('./TaskPlaces'),
    state: () => import('./TaskState'),
  },
};

export default row;
