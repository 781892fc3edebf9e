/*
 * Describes laundry to the shared booking code as one row of settings and callbacks: how the job
 * is described and priced, which screens the steps load, and what a booked task shows. Facts of a
 * draft start from describeLaundry and those of a booked task from the task itself, but both end
 * in the same functions of facts.ts. The texts are imported for their effect, so the translations
 * are added as soon as this module loads.
 */
import './texts';
import { refuseStart } from '@/components/booking/confirm/checkStart';
import { followHere } from '@/components/booking/confirm/followUps';
import { addressLine, durationLine, paymentLine, priceLine, weekdaysLine } from '@/components/tasks/lines';
import { SERVICES } from '@/lib/constants/services.ts';
import type { Task } from '@/lib/records/task.ts';
import { zoneOf } from '@/lib/taskCountry';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import type { ComplaintRow, Facts, ServiceRow } from '@/state/booking/services';
import { clothesFacts, clothesLine, dateFacts, datesLine } from './facts';
import { describeLaundry, moveReturn, returnOf, shortestIn, withoutWords } from './slice';

/**
 * Shared by step3, where the pickup is first chosen, and by change, where a booked one is moved,
 * so both ask in the same words.
 */
const PICKUP = {
  question: 'SV_LR_SCR3_DATE_TIME_COLLECTION_TITLE',
  time: 'SV_LR_SCR3_DATE_TIME_COLLECTION_TIME',
} as const;

const COMPLAINT: ComplaintRow = {
  kinds: ['LaundryQuality', 'Attitude', 'Lost', 'DamagedProperty'],
  attitudes: [
    'COMPLAIN.ATTITUDE_1',
    'COMPLAIN.ATTITUDE_2',
    'COMPLAIN.ATTITUDE_13',
    'COMPLAIN.ATTITUDE_14',
    'COMPLAIN.ATTITUDE_9',
  ],
  within: {
    LaundryQuality: { hours: 24 },
    Attitude: { hours: 24 },
    Lost: { hours: 24 },
    DamagedProperty: { hours: 24 },
    Other: { hours: 24 },
  },
  isDoneElsewhere: true,
};

const days: Facts<Task> = (task) => dateFacts(task, zoneOf(task));

/**
 * describeJob gives null until pieces, pickup and return are all there. What pricedBy returns
 * holds neither the customer's words nor the two dates. hoursBetween gets shortestIn, which also
 * sets the shortest return in changeReturn, so draft and booked task share one source for it.
 */
const row: ServiceRow = {
  noteExample: 'SV_LR_SCR4_CONFIRM_POPUP_NOTE_HOLDER',
  order: {
    describeJob: describeLaundry,
    record: ['detailLaundry', 'collectionDate'],
    pricedBy: withoutWords,
    price: 'laundry',
    booking: { path: 'laundry', date: 'city' },
    otherClock: moveReturn,
    chain: () => ({}),
  },
  step2: () => import('./Laundry'),
  priceNotes: () => import('./PriceNotes'),
  step3: {
    daysAhead: 2,
    ...PICKUP,
    extra: () => import('./ReturnDate'),
    // Hands over the return, not the pickup. The state is read when the thunk runs, so the return
    // already reflects the latest changes of the draft.
    refuse: () => (dispatch, getState) => dispatch(refuseStart(returnOf(getState()))),
    note: 'dialog',
    counts: 'nothing',
    testIDs: { time: 'collectionDate' },
  },
  step4: {
    reportLabel: 'Laundry',
    // Until the job is complete describeLaundry gives null, and the empty object leaves both dates
    // undefined.
    time: (state) => dateFacts(describeLaundry(state) ?? {}, PostTaskSelector.timezone(state)),
    // Without a job clothesFacts falls back to its empty default, and its result holds nothing but
    // nulls.
    facts: (state) => clothesFacts(describeLaundry(state)?.detailLaundry),
  },
  followUps: {
    introduction: 'IRONING_SERVICE.DESCRIPTION_POST_TASK_SUCCESS',
    offers: (state) => {
      const laundry = AppSelector.services(state).find(({ name }) => name === SERVICES.LAUNDRY);
      // If laundry is not among the services, or has no related ones, the list is empty instead of
      // undefined.
      return followHere(state, laundry?.relatedServices?.map(({ name }) => name) ?? []);
    },
  },
  complaint: COMPLAINT,
  rating: { hasNoTip: true },
  card: { lines: [datesLine, durationLine, priceLine, weekdaysLine, paymentLine, addressLine, clothesLine] },
  change: {
    path: 'update-laundry',
    times: [
      { field: 'collectionDate', ...PICKUP },
      {
        field: 'date',
        question: 'SV_LR_SCR3_DATE_TIME_RECEIPT_TITLE',
        time: 'SV_LR_SCR3_DATE_TIME_RECEIPT_TIME',
      },
    ],
    hoursBetween: shortestIn,
  },
  detail: { days, lines: [days, ({ detailLaundry }) => clothesFacts(detailLaundry)] },
};

export default row;
