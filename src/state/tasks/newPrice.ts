import './texts';
import { isFromWallet, methodRow } from '@/lib/constants/payments.ts';
import type { Task } from '@/lib/records/task.ts';
import { currencyOf } from '@/lib/taskCountry';
import { getFinalCost, writeMoney } from '@/lib/tools/money';
import { isTextKey, translate } from '@/lib/translations';
import { isPaid, isUnpaid } from './task';

// Whatever changes the price of a booking says so first, with where the difference is taken from or goes to.

const TEXTS = {
  wallet: 'NEW_PRICE.FROM_WALLET',
  card: 'NEW_PRICE.FROM_CARD',
  tasker: 'NEW_PRICE.IN_CASH',
  // They are paid once. What comes on top the tasker gets.
  provider: 'NEW_PRICE.IN_CASH',
  partner: 'NEW_PRICE.IN_CASH',
} as const;

export interface Difference {
  text: (typeof TEXTS)[keyof typeof TEXTS] | 'NEW_PRICE.BACK';
  values: { money: string; wallet: string };
}

/** What is given back without a wallet of its own goes to zuPay. */
export function walletOf(method?: string): string {
  const label = methodRow(isFromWallet(method) ? method : 'CREDIT')?.label ?? '';
  return isTextKey(label) ? translate(label) : label;
}

const valuesOf = (money: string, method?: string): Difference['values'] => ({ money, wallet: walletOf(method) });

/** `method`: of the booking. */
export const moreMoney = (money: string, method?: string): Difference => ({
  text: TEXTS[methodRow(method)?.taken.by ?? 'tasker'],
  values: valuesOf(money, method),
});

/** What has left the customer for it; what came on top of a provider's payment, the tasker got. */
export function paidFor(task: Task): number {
  const cost = getFinalCost(task);
  if (!isPaid(task)) return 0;
  return isFromWallet(task.payment?.method) ? cost : (task.costDetail?.finalCost ?? cost);
}

/** How a booking comes to another price; nothing where that is still to be paid as a whole. */
export function differenceTo(cost: number, task: Task): Difference | undefined {
  const { payment } = task;
  if (!payment || isUnpaid(task)) return undefined;
  const write = (amount: number) => writeMoney(amount, currencyOf(task).sign);
  const before = getFinalCost(task);
  if (cost > before) return moreMoney(write(cost - before), payment.method);
  const paid = paidFor(task);
  if (paid <= cost) return undefined;
  return { text: 'NEW_PRICE.BACK', values: valuesOf(write(paid - cost), payment.method) };
}
