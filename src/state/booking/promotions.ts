import type { PromotionQuestion } from '@/api/promotions';
import type { RootState } from '@/state/slice';

/** What a code is checked against, and what codes are listed for: the booking in the making. */
export function describeBooking({ postTask }: RootState): Omit<PromotionQuestion, 'code'> {
  const { service, date, address, price, paymentMethod } = postTask;
  const { country = '', city = '', district = '' } = address ?? {};
  return {
    serviceId: service?._id ?? '',
    taskDate: date ?? undefined,
    taskPlace: { country, city, district },
    finalCost: price?.finalCost,
    cost: price?.cost,
    paymentMethod: paymentMethod.value,
  };
}
