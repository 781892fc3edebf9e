import { STATUS_OF_PREPAYMENT } from '@/lib/constants/payments.ts';
import type { Task } from '@/lib/records/task.ts';
import { getFinalCost } from '@/lib/tools/money';

export interface TaskPrice {
  /** Before the discount; left out where there is none. */
  full?: number;
  discount?: number;
  /** What was paid ahead, and what a change has added to it since. */
  raise?: { paid: number; extra: number };
  total: number;
}

type PricedTask = Pick<
  Task,
  'cost' | 'costDetail' | 'newCostDetail' | 'promotion' | 'sharedPromotion' | 'payment' | 'isPrepayTask'
>;

/** Lines that add up to what the customer pays. */
export function priceOf(task: PricedTask): TaskPrice {
  const { cost = 0, costDetail, newCostDetail, promotion, sharedPromotion, payment, isPrepayTask } = task;
  const total = getFinalCost(task);
  const before = costDetail?.finalCost ?? total;
  const isPaid = isPrepayTask && payment?.status === STATUS_OF_PREPAYMENT.paid;
  const raise = isPaid && total > before ? { paid: before, extra: total - before } : undefined;
  const full = (newCostDetail?.cost ?? cost) + (sharedPromotion?.promotionValue ?? 0);
  // After a change it is that of the new price.
  const discount = full - (newCostDetail?.finalCost ?? raise?.paid ?? total);
  return { ...(promotion && discount > 0 && { full, discount }), ...(raise && { raise }), total };
}
