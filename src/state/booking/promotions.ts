import type { PromotionQuestion } from '@/api/promotions';
import { taskPlaceOf } from '@/lib/places/place';
import type { RootState } from '@/state/slice';
import { currentPrice } from './price';
import { visitOf } from './visit';

/** What a code is checked against, and what codes are listed for: the booking in the making. */
export function describeBooking(state: RootState): Omit<PromotionQuestion, 'code'> {
  const { service, address, paymentMethod } = state.postTask;
  const price = currentPrice(state);
  return {
    serviceId: service?._id ?? '',
    taskPlace: taskPlaceOf(address ?? {}),
    // When somebody comes, as the price sees it: a meal is cooked before it is eaten.
    taskDate: visitOf(state).date ?? undefined,
    finalCost: price?.finalCost,
    cost: price?.cost,
    paymentMethod: paymentMethod.value,
  };
}
