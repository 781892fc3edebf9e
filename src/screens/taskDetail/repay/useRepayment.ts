import { useState } from 'react';
import { useLoaded } from '@/lib/backend/loaded';
import type { Task } from '@/lib/records/task.ts';
import type { PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { isHere } from '@/lib/taskCountry';
import { getFinalCost } from '@/lib/tools/money';
import { isBookable } from '@/state/booking/services';
import { FinancialAccountSelector } from '@/state/payments/wallet';
import { useAppSelector } from '@/state/store';
import { suggestRepayment } from '@/state/tasks/repay';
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

/** How a task will be paid, and what it costs that way. Null without a task that is to be paid. */
export function useRepayment(task: Task | null): Repayment | null {
  const account = useAppSelector(FinancialAccountSelector.financialAccount);
  const balance = task && isHere(task) ? account?.FMainAccount : undefined;
  const [method, setMethod] = useState<PaymentMethodOption | null>(null);
  // Once: nothing changes under the customer's finger.
  if (task && !method) setMethod(suggestRepayment(task, balance));

  const isAsBooked = method?.value === task?.payment?.method || !isBookable(task?.service.name);
  const { data: price, hasFailed, load } = useLoaded(isAsBooked ? null : askPrice, task, method);

  if (!task || !method) return null;
  const booked = task.costDetail?.newFinalCost ?? getFinalCost(task);
  return {
    task,
    method,
    choose: setMethod,
    cost: isAsBooked ? booked : hasFailed ? null : price && (price.finalCost ?? null),
    askAgain: load,
  };
}
