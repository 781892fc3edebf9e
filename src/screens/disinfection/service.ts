/*
 * Supplies the shared booking steps and task pages with what is particular to a disinfection.
 * placeFacts serves both the confirmation, from the booking state, and the task page, from the
 * saved detail. The order and the confirmation stand outside the row so that the Thai entry can
 * spread them and replace only what differs.
 */
import './texts';
import { fact } from '@/components/booking/confirm/facts';
import { writeArea } from '@/components/services/areas';
import { MACHINE_COMPLAINT } from '@/components/tasks/complaints';
import { addressLine, dateLine, petLine, priceLine, startLine, weekdaysLine } from '@/components/tasks/lines';
import type { DetailDisinfection } from '@/lib/records/details.ts';
import { getTextWithLocale } from '@/lib/translations';
import type { Fact, ServiceRow, Step4Row } from '@/state/booking/services';
import { describeDisinfection } from './slice';

/**
 * Without a detail writeArea is not called and the area's fact receives undefined.
 */
const placeFacts = (detail?: DetailDisinfection): (Fact | null)[] => [
  fact('DISINFECTION_SERVICE_PLACE', getTextWithLocale(detail?.spaceText), 'detailStep4'),
  fact('DISINFECTION_SERVICE_AREA', detail && writeArea(detail), 'areaStep4'),
];

/**
 * Lacks the booking entry, which each row adds for itself; as const keeps the strings as literal
 * types until then.
 */
const order = {
  describeJob: describeDisinfection,
  record: ['disinfectionDetail'],
  price: 'disinfection',
  isDurationPriced: true,
} as const;
const step4: Step4Row = {
  reportLabel: 'disinfection',
  // The description is null until an area is settled, which reaches placeFacts as undefined.
  facts: (state) => placeFacts(describeDisinfection(state)?.disinfectionDetail),
  isOpenEnded: true,
};

const row: ServiceRow = {
  // Its page is for the first booking: it leads to the choice of the place.
  introduction: null,
  order: { ...order, booking: { path: 'disinfection', date: 'city' } },
  step2: () => import('./Disinfection'),
  isNamedInStep2: true,
  step3: { hasNoTetDates: true, counts: 'nothing' },
  step4,
  complaint: { ...MACHINE_COMPLAINT, kinds: ['Skill', 'Attitude'] },
  change: { path: 'update-disinfection' },
  card: {
    lines: [
      dateLine,
      startLine,
      ({ disinfectionDetail: detail }, { index }) => {
        // An area that gives no text returns an empty list, so the card gets no line rather than a
        // ruler beside nothing.
        const text = detail && writeArea(detail);
        return text ? [{ icon: 'ruler', text, testID: `areaTask${index}` }] : [];
      },
      priceLine,
      weekdaysLine,
      addressLine,
      petLine,
    ],
  },
  detail: { lines: ['time', (task) => placeFacts(task.disinfectionDetail)] },
  countries: {
    VN: null,
    TH: {
      order: { ...order, booking: { path: 'disinfection', date: 'utc' } },
      step4: { ...step4, reportLabel: 'disinfection thai', hasTerms: true, isToldInDialog: true },
    },
    ID: null,
    MY: null,
  },
};

export default row;
