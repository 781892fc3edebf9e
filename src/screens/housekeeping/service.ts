/*
 * Describes to the booking flow how this service is ordered, priced, confirmed, changed and shown
 * as a task. It is mostly data; the work lies in the functions it refers to, which read the draft
 * from the store's state. The first import is there for its effect alone and binds no name.
 */
import './texts';
import { HOUSEHOLD_COMPLAINT } from '@/components/tasks/complaints';
import { JOB_LINES, petLine } from '@/components/tasks/lines';
import { currentPrice } from '@/state/booking/price';
import type { ServiceRow } from '@/state/booking/services';
import { productsFact, roomFacts, stayFacts } from './facts';
import { describeHousekeeping, pricedRooms } from './slice';

const row: ServiceRow = {
  order: {
    describeJob: describeHousekeeping,
    record: ['detailHousekeeping', 'detailHostel'],
    pricedBy: pricedRooms,
    price: 'housekeeping-v2',
    booking: { path: 'housekeeping-v2', date: 'cityWithoutZone', lists: ['weekday'] },
    isDurationPriced: true,
  },
  step2: () => import('./Housekeeping'),
  step3: { canRepeat: true, tellsWhether: true },
  step4: {
    reportLabel: 'House keeping',
    facts: (state) => {
      // The draft may not describe a stay yet, for example while no room is counted. The step then
      // gets an empty list instead of facts with gaps.
      const { detailHousekeeping: rooms } = describeHousekeeping(state) ?? {};
      return rooms ? [...roomFacts(rooms), productsFact(currentPrice(state))] : [];
    },
    leavesTet: { days: 7, paysInCash: true },
  },
  complaint: HOUSEHOLD_COMPLAINT,
  change: { path: 'update-housekeeping' },
  card: { lines: [...JOB_LINES, petLine], marksOrigin: true },
  detail: {
    lines: ['time', 'duration', stayFacts],
  },
};

export default row;
