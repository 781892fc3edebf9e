/*
 * Turns the details of a stay into labelled facts, for a draft that is being confirmed as well as
 * for a booked task. A null among them stands for a fact with nothing to tell, so whoever takes
 * the list must skip those.
 */
import { fact } from '@/components/booking/confirm/facts';
import type { PriceResult } from '@/lib/records/booking.ts';
import type { DetailHousekeeping } from '@/lib/records/details.ts';
import type { Task } from '@/lib/records/task.ts';
import { getTextWithLocale, translate } from '@/lib/translations';
import type { Fact } from '@/state/booking/services';
import { SETUP_ROOM } from './slice';

const times = (quantity: number): string => translate('DRY_CLEAN_AMOUNT', { t: quantity });

/** What is cleaned, room by room, and what else is done. */
export const roomFacts = ({
  text,
  roomTypes = [],
  options = [],
  roomNumber,
}: Partial<DetailHousekeeping>): (Fact | null)[] => [
  fact('HOUSE_KEEPING.HOME_TYPE', getTextWithLocale(text)),
  ...roomTypes.map((room) => ({ label: getTextWithLocale(room.text), value: times(room.quantity) })),
  fact('HOUSE_KEEPING.ROOM_NUMBER', roomNumber),
  ...options.map(({ name, text: option, quantity }) => {
    // Only the set-up option is told by its quantity. Others are told by name, even if their
    // quantity is 0.
    if (name !== SETUP_ROOM) return fact('ADD_ON_SERVICE', getTextWithLocale(option));
    // With 0 rooms to set up, or no number, the option is left out.
    return quantity ? { label: getTextWithLocale(option), value: times(quantity) } : null;
  }),
];

/** Part of the price where the tasker brings them. */
export function productsFact(price: PriceResult | null): Fact | null {
  // Found by name among the fees outside the tasker's; without a price or this fee there is no
  // fact.
  const fee = price?.excludeTaskerFee?.find(({ name }) => name === 'AGENT_FREE_BY_DURATION');
  return fee ? { label: getTextWithLocale(fee.text), value: translate('HOUSE_KEEPING.BRING_CHEMICAL') } : null;
}

/** Older tasks name the house and its rooms. */
const hostelFacts = ({ detailHostel: hostel }: Task): (Fact | null)[] => [
  fact('NAME_OF_LOCATION', hostel?.hostelName),
  ...(hostel?.rooms ?? []).map(({ name = '', area, quantity }) => ({
    label: `${name} ${translate('AREA_ITEM', { t: area })}`.trim(),
    value: times(quantity),
  })),
];

export const stayFacts = (task: Task): (Fact | null)[] => {
  const { detailHousekeeping: stay = {} } = task;
  // An empty details object counts as none, so such a task falls back to the facts of its house.
  return Object.keys(stay).length > 0 ? roomFacts(stay) : hostelFacts(task);
};
