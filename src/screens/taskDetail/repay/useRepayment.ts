import { useState } from 'react';
import { useNewest } from '@/lib/backend/loaded';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import type { Task } from '@/lib/records/task.ts';
import type { PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { getFinalCost } from '@/lib/tools/money';
import { isBookable } from '@/state/booking/services';
import { PaymentCardSelector } from '@/state/payments/cards';
import { optionOf } from '@/state/payments/payment';
import { useAppSelector } from '@/state/store';
import { cleaningsBeside, isUnpaid } from '@/state/tasks/task';
import { askTaskPrice } from '@/state/tasks/taskPrice';

export interface Repayment {
  task: Task;
  method: PaymentMethodOption;
  choose: (method: PaymentMethodOption) => void;
  /** With this method. Undefined while it is asked for, null where it could not be had. */
  cost: number | null | undefined;
  askAgain: () => unknown;
}

/** Offers belong to a method. */
const askPrice = async (task: Task | null, method: PaymentMethodOption | null) =>
  task && method && askTaskPrice(task, { payment: { method: method.value } });

/** How a task will be paid, and what it costs that way: as the customer wanted it, until they choose anew. Null without a task. */
export function useRepayment(task: Task | null): Repayment | null {
  const [chosen, choose] = useState<PaymentMethodOption | null>(null);
  const cards = useAppSelector(PaymentCardSelector.cards);
  const isAsBooked = !chosen || chosen.value === task?.payment?.method || !isBookable(task?.service?.name);
  const { data: price, hasFailed, load } = useNewest(isAsBooked ? null : askPrice, task, chosen);
  if (!task) return null;
  // A move and its cleanings are paid together.
  const beside = cleaningsBeside(task).filter(isUnpaid);
  const others = beside.reduce((sum, cleaning) => sum + getFinalCost(cleaning), 0);
  return {
    task,
    method: chosen ?? optionOf(task.payment ?? { method: PAYMENT_METHOD.credit }, cards),
    choose,
    cost: isAsBooked
      ? (task.costDetail?.newFinalCost ?? getFinalCost(task)) + others
      : hasFailed
        ? null
        : price && price.finalCost + others,
    askAgain: load,
  };
}
