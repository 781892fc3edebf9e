import type { PromotionQuestion } from '@/api/promotions';
import { taskPlaceOf } from '@/lib/places/place';
import type { RootState } from '@/state/slice';
import { currentPrice } from './price';

/** What a code is checked against, and what codes are listed for: the booking in the making. */
export function describeBooking(state: RootState): Omit<PromotionQuestion, 'code'> {
  const { service, date, address, paymentMethod } = state.postTask;
  const price = currentPrice(state);
  return {
    serviceId: service?._id ?? '',
    taskDate: date ?? undefined,
    taskPlace: taskPlaceOf(address ?? {}),
    finalCost: price?.finalCost,
    cost: price?.cost,
    paymentMethod: paymentMethod.value,
  };
}
