import { useState } from 'react';
import { useNewest } from '@/lib/backend/loaded';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import type { Task } from '@/lib/records/task.ts';
import type { PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { isHere } from '@/lib/taskCountry';
import { getFinalCost } from '@/lib/tools/money';
import { bookedJob, problemOf } from '@/state/booking/paymentMethod';
import { isBookable, jobEntry, serviceRow, useIsTaskRowReady } from '@/state/booking/services';
import { findAccount } from '@/state/payments/accountNumber';
import { PaymentCardSelector } from '@/state/payments/cards';
import { optionOf } from '@/state/payments/payment';
import { useAppSelector } from '@/state/store';
import { getUnpaidCost, getUnpaidCostBeside, isUnpaid } from '@/state/tasks/task';
import { askTaskPrice } from '@/state/tasks/taskPrice';

export interface Repayment {
  task: Task;
  method: PaymentMethodOption;
  choose: (method: PaymentMethodOption) => void;
  /** With this method. Undefined while it is asked for, null where it could not be had. */
  cost: number | null | undefined;
  askAgain: () => unknown;
}

const WALLET: PaymentMethodOption = { value: PAYMENT_METHOD.credit };

/** Offers belong to a method. */
const askPrice = async (task: Task | null, method: PaymentMethodOption | null) =>
  task && method && askTaskPrice(task, { payment: { method: method.value } });

/**
 * Pays from the wallet if it holds enough or the service wants it first: the method that was chosen has just failed. An
 * account number that is still valid stays.
 */
function useProposedWallet(task: Task | null): PaymentMethodOption | null {
  // The page shows before the code of the service is loaded.
  const isReady = useIsTaskRowReady(task ?? {});
  const isProposed = useAppSelector((state) => {
    if (!task || !isReady || !isUnpaid(task) || !isHere(task)) return false;
    if (findAccount({ type: 'POST_TASK', taskId: task._id })(state)) return false;
    const methods = serviceRow(jobEntry(task.service?.name)?.name)?.order?.methods;
    const problem = problemOf(state, bookedJob(task, methods), PAYMENT_METHOD.credit, getFinalCost(task));
    // A number is what the wallet lacks.
    return problem === null || (methods?.first === PAYMENT_METHOD.credit && typeof problem === 'number');
  });
  return isProposed ? WALLET : null;
}

/** How a task will be paid, and what it costs that way. Null without a task. */
export function useRepayment(task: Task | null): Repayment | null {
  const [picked, choose] = useState<PaymentMethodOption | null>(null);
  const proposed = useProposedWallet(task);
  const chosen = picked ?? proposed;
  const cards = useAppSelector(PaymentCardSelector.cards);
  const isAsBooked = !chosen || chosen.value === task?.payment?.method || !isBookable(task?.service?.name);
  const { data: price, hasFailed, load } = useNewest(isAsBooked ? null : askPrice, task, chosen);
  if (!task) return null;
  return {
    task,
    method: chosen ?? optionOf(task.payment ?? { method: PAYMENT_METHOD.credit }, cards),
    choose,
    cost: isAsBooked ? getUnpaidCost(task) : hasFailed ? null : price && price.finalCost + getUnpaidCostBeside(task),
    askAgain: load,
  };
}
