/*
 * Describes the sofa service to the booking as one row of settings: how the draft becomes a job,
 * where it is priced and booked, which screens are loaded and which lines a task shows. Thailand
 * has entries of its own under `countries`, because its offer, slice and detail field differ.
 * './texts' is imported only for its effect.
 */
import './texts';
import { petFact } from '@/components/booking/confirm/facts';
import { MACHINE_COMPLAINT } from '@/components/tasks/complaints';
import {
  addressLine,
  dateLine,
  durationLine,
  paymentLine,
  petLine,
  priceLine,
  weekdaysLine,
} from '@/components/tasks/lines';
import type { ServiceRow } from '@/state/booking/services';
import { sofaFacts, sofaThailandFacts } from './facts';
import { describeSofa, withoutNotes } from './slice';
import { describeSofaThailand } from './sliceThailand';

/**
 * `record` names the field that describeJob fills, so the two have to change together. pricedBy
 * strips the notes, so that writing one does not alter what the price is asked for.
 */
const row: ServiceRow = {
  noteExample: 'SV_SOFA_SCR3_POPUP_NOTE_HOLDER',
  order: {
    describeJob: describeSofa,
    record: ['detailSofa'],
    pricedBy: withoutNotes,
    price: 'sofa',
    booking: { path: 'sofa', date: 'city' },
  },
  step2: () => import('./Sofa'),
  step3: { note: 'dialog' },
  step4: {
    reportLabel: 'Sofa',
    // describeSofa returns null while there is nothing to book; undefined then reaches sofaFacts,
    // whose default turns it into no rows.
    facts: (state) => [...sofaFacts(describeSofa(state)?.detailSofa), petFact(state)],
    isOpenEnded: true,
  },
  complaint: { ...MACHINE_COMPLAINT, within: { Guaranteed: { hours: 24 } } },
  change: { path: 'update-sofa' },
  card: { lines: [dateLine, durationLine, priceLine, weekdaysLine, paymentLine, addressLine, petLine] },
  detail: { lines: ['time', (task) => sofaFacts(task.detailSofa), 'pets'] },
  countries: {
    VN: null,
    TH: {
      order: {
        describeJob: describeSofaThailand,
        record: ['detailSofaTH'],
        price: 'sofa',
        booking: { path: 'sofa', date: 'utc' },
      },
      // Belongs with describeSofaThailand above: the screen writes to the Thai slice, which
      // describeSofa does not read.
      step2: () => import('./SofaThailand'),
      isNamedInStep2: true,
      step3: { hasTerms: true },
      step4: {
        reportLabel: 'Sofa Thai',
        facts: (state) => [...sofaThailandFacts(describeSofaThailand(state)?.detailSofaTH), petFact(state)],
        isOpenEnded: true,
        leavesTet: { days: 7, paysInCash: true },
        hasTerms: true,
        isToldInDialog: true,
      },
      detail: { lines: ['time', (task) => sofaThailandFacts(task.detailSofaTH), 'pets'] },
    },
    ID: null,
    MY: null,
  },
};

export default row;
