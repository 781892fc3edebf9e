/*
 * Sets out how office carpet cleaning is ordered, confirmed, changed and shown as a task.
 * Importing it first registers the texts its labels need. The same describeOfficeCarpet serves the
 * order and the confirmation, so both show the area that is sent.
 */
import './texts';
import { fact } from '@/components/booking/confirm/facts';
import { writeArea } from '@/components/services/areas';
import { addressLine, dateLine, petLine, priceLine, startLine, weekdaysLine } from '@/components/tasks/lines';
import type { DetailCarpet } from '@/lib/records/details.ts';
import type { Fact, ServiceRow } from '@/state/booking/services';
import { describeOfficeCarpet } from './slice';

/**
 * Without a carpet the value handed to fact is undefined, so writeArea is never called on nothing.
 */
const areaFact = (carpet: DetailCarpet | undefined): Fact | null =>
  fact('OFFICE_CARPET_CLEANING.AREA', carpet && writeArea(carpet), 'areaStep4');

const row: ServiceRow = {
  introduction: null,
  order: {
    describeJob: describeOfficeCarpet,
    record: ['detailCarpet'],
    price: 'carpet-cleaning',
    booking: { path: 'carpet-cleaning', date: 'utc' },
    isDurationPriced: true,
  },
  // Imported on demand, so loading this row does not pull in the screen.
  step2: () => import('./OfficeCarpet'),
  priceNotes: () => import('@/components/invoice/VatNote'),
  step3: { daysAhead: 2, hasNoTetDates: true, counts: 'nothing' },
  step4: {
    // Before booking, the area is worked out from the state; the card and the detail lines below
    // read detailCarpet from the task itself.
    facts: (state) => [areaFact(describeOfficeCarpet(state)?.detailCarpet)],
    isOpenEnded: true,
    isNotAskedAgain: true,
    hasVat: true,
  },
  complaint: {},
  change: { path: 'update-carpet-cleaning' },
  card: {
    lines: [
      dateLine,
      startLine,
      ({ detailCarpet }, { index }) =>
        detailCarpet ? [{ icon: 'icAreaCarpet', text: writeArea(detailCarpet), testID: `areaTask${index}` }] : [],
      priceLine,
      weekdaysLine,
      addressLine,
      petLine,
    ],
  },
  detail: { lines: ['time', ({ detailCarpet }) => [areaFact(detailCarpet)]] },
};

export default row;
