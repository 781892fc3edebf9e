import type { IsoCode, PaymentMethod } from '../src/lib/records/common.ts';
import type { FinancialAccount } from '../src/lib/records/money.ts';
import type { Task } from '../src/lib/records/task.ts';
import { type Customer, findCustomer } from './customers.ts';
import { refuse } from './failures.ts';
import type { World } from './model.ts';

/** Which balance a method takes from. */
const WALLETS: Partial<Record<PaymentMethod, keyof FinancialAccount>> = {
  CREDIT: 'FMainAccount',
  ZUPAY_BUSINESS: 'zuPayBusiness',
  ZUPAY_BENEFIT: 'zuPayBenefit',
};

export const isFromWallet = (method: PaymentMethod) => Boolean(WALLETS[method]);

/** Everything else is paid through a provider before the work. */
export const isPaidInAdvance = (method: PaymentMethod) => !WALLETS[method] && method !== 'CASH' && method !== 'CARD';

/** Takes the money, or says how much is missing. Only wallets pay at once. */
export function takeFromWallet(
  world: World,
  country: IsoCode,
  { wallet }: Customer,
  method: PaymentMethod,
  amount: number,
) {
  const account = WALLETS[method];
  if (!account) return;
  const balance = wallet[account] ?? 0;
  if (balance < amount) {
    const data = { amount: amount - balance, currency: world.settings[country].currency };
    refuse(account === 'FMainAccount' ? 'NOT_ENOUGH_MONEY' : 'NOT_ENOUGH_ZUPAY_BUSINESS', { data });
  }
  wallet[account] = balance - amount;
}

/** What a task costs its customer by now. */
export const dueOf = ({ costDetail, cost = 0 }: Task): number =>
  costDetail?.newFinalCost ?? costDetail?.finalCost ?? cost;

export const paidOf = (task: Task): number => {
  const { payment, status } = task;
  const isPaid = payment?.status === 'paid' || (status !== 'NEW' && payment && WALLETS[payment.method]);
  return isPaid ? dueOf(task) : 0;
};

/** Back to where it came from; money of a provider goes to the customer's own wallet. Below 0 it is a fee. */
export function giveBack(world: World, { askerId = '', payment }: Task, amount: number) {
  const wallet = findCustomer(world, askerId)?.wallet;
  const account = (payment && WALLETS[payment.method]) ?? 'FMainAccount';
  if (wallet) wallet[account] = (wallet[account] ?? 0) + amount;
}
