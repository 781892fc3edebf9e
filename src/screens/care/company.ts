/*
 * Builds the service row that elderly care and patient care share. A caller gives a path, a
 * booking step and a text key, and gets one row back for ordering, steps, card, detail, change and
 * schedule. The path serves as the price key, the booking path and, after `update-`, the path for
 * changes. The texts are imported first for their effect alone, since `facts` looks its word up in
 * them.
 */
import './texts';
import { fact } from '@/components/booking/confirm/facts';
import { HOUSEHOLD_COMPLAINT } from '@/components/tasks/complaints';
import {
  addressLine,
  dateLine,
  durationLine,
  paymentLine,
  petLine,
  priceLine,
  weekdaysLine,
} from '@/components/tasks/lines';
import type { BookingStep } from '@/lib/rules/serviceRules';
import { translate } from '@/lib/translations';
import { unlessPlanned } from '@/state/booking/plans';
import type { JobDetail, ServiceRow } from '@/state/booking/services';
import type { RootState } from '@/state/slice';
import type { PlainKey } from '@/texts/types';
import { askAboutOthers } from './askAboutOthers';
import { hoursOfCompany } from './hours';

/** Nothing once the booking has moved to a place where nobody comes for that long. */
export const describeCompany = ({ postTask: { service, address, duration } }: Pick<RootState, 'postTask'>) =>
  hoursOfCompany(service, address).some((hours) => hours.duration === duration)
    ? ({ duration } satisfies JobDetail)
    : null;

/**
 * Imported when called, and shared by the change and the schedule of a booking, so both offer the
 * same lengths.
 */
const lengths = () => import('./Lengths');

/** What is alike wherever somebody keeps an old or ill person company; `work` says it in a word. */
export const company = (path: string, choice: BookingStep, work: PlainKey): ServiceRow => {
  // A function, so the word is translated when the facts are asked for and not while the module
  // loads. Step 4 and the detail page share it and cannot drift apart.
  const facts = () => [fact('TASK_DETAIL_TASK_DONE', translate(work))];
  return {
    order: {
      describeJob: describeCompany,
      record: [],
      price: path,
      booking: { path, date: 'utc', lists: ['dateOptions'] },
      // The thunk dispatches nothing: `record` is empty too, so there are no further answers to
      // bring back from an earlier task.
      again: () => () => {},
    },
    skips: unlessPlanned(choice),
    step2: () => import('./Company'),
    step3: { canRepeat: true },
    step4: {
      facts,
      hasPriceDetail: true,
      isNotAskedAgain: true,
      ask: askAboutOthers,
    },
    card: {
      lines: [dateLine, durationLine, priceLine, weekdaysLine, paymentLine, addressLine, petLine],
      marksOrigin: true,
    },
    detail: { lines: ['time', 'duration', facts] },
    complaint: HOUSEHOLD_COMPLAINT,
    change: { path: `update-${path}`, lengths },
    schedule: { lengths },
  };
};
