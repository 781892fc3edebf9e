import { balanceOf, isFromWallet } from '../src/lib/constants/payments.ts';
import type { IsoCode, PaymentMethod } from '../src/lib/records/common.ts';
import type {
  FinancialAccount,
  FinancialTransaction,
  FinancialTransactionDetail,
  TransactionSource,
} from '../src/lib/records/money.ts';
import { employerOf } from './business/state.ts';
import { type Customer, findCustomer, newPurse, type Purse } from './customers.ts';
import { refuse } from './failures.ts';
import type { World } from './model.ts';
import type { Task } from './records.ts';

const WALLET_NAMES: Partial<Record<PaymentMethod, string>> = {
  ZUPAY_BUSINESS: 'zuFlexible',
  ZUPAY_BENEFIT: 'zuBenefit',
};

/** A line in the history of a wallet, with what is told about it when it is opened. */
export type Movement = FinancialTransaction & Pick<FinancialTransactionDetail, 'isReport' | 'data'>;

/** Money stays in its country, in the currency there. */
export const purseOf = (customer: Customer, country: IsoCode): Purse => {
  if (country === customer.user.isoCode) return customer;
  customer.abroad ??= {};
  customer.abroad[country] ??= newPurse();
  return customer.abroad[country];
};

/** The customer's money of that country comes to hand, and what was there stays behind. */
export function moveTo(customer: Customer, country: IsoCode): void {
  const { wallet, transactions, user } = customer;
  const purse = purseOf(customer, country);
  customer.abroad = { ...customer.abroad, [user.isoCode]: { wallet, transactions } };
  Object.assign(customer, { wallet: purse.wallet, transactions: purse.transactions });
  user.isoCode = country;
}

/** Every change of the main balance leaves a line, the latest first. What is about a booking names its service. */
export function moveMoney(
  world: World,
  customer: Customer,
  account: keyof FinancialAccount,
  amount: number,
  source: TransactionSource,
  data: Movement['data'] = { payment: { method: 'CREDIT' } },
  country = customer.user.isoCode,
): Movement {
  const { user } = customer;
  const { wallet, transactions } = purseOf(customer, country);
  const task = world.tasks.find(({ _id }) => _id === source.value);
  wallet[account] = (wallet[account] ?? 0) + amount;
  const movement: Movement = {
    _id: world.id('transaction'),
    type: amount > 0 ? 'D' : 'C',
    amount: Math.abs(amount),
    date: world.clock.text(),
    currency: world.settings[country].currency,
    source,
    isReport: false,
    data: { ...(task && { serviceText: task.serviceText ?? task.service.text }), ...data },
  };
  if (amount === 0) return movement;
  if (account === 'FMainAccount') transactions.unshift(movement);
  else {
    const { _id: customerId } = user;
    world.memberMoney.unshift({ companyId: employerOf(world, customerId)?._id, customerId, account, movement });
  }
  return movement;
}

/** Says how much is missing. Only wallets pay at once. */
export function checkBalance(
  world: World,
  country: IsoCode,
  customer: Customer,
  method: PaymentMethod,
  amount: number,
): keyof FinancialAccount | undefined {
  const account = balanceOf(method);
  const balance = account ? (purseOf(customer, country).wallet[account] ?? 0) : amount;
  if (balance < amount) {
    const data = { amount: amount - balance, currency: world.settings[country].currency };
    refuse(account === 'FMainAccount' ? 'NOT_ENOUGH_MONEY' : 'NOT_ENOUGH_ZUPAY_BUSINESS', { data });
  }
  return account;
}

export function takeFromWallet(
  world: World,
  country: IsoCode,
  customer: Customer,
  method: PaymentMethod,
  amount: number,
  source: TransactionSource = { name: 'TASK' },
): Movement | undefined {
  const account = checkBalance(world, country, customer, method, amount);
  return account && moveMoney(world, customer, account, -amount, source, undefined, country);
}

/** Several bookings at once, or none of them: each leaves a line of its own. */
export function takeAll(
  world: World,
  country: IsoCode,
  customer: Customer,
  method: PaymentMethod,
  tasks: readonly { task: Task; amount: number }[],
) {
  const total = tasks.reduce((sum, { amount }) => sum + amount, 0);
  checkBalance(world, country, customer, method, total);
  for (const { task, amount } of tasks) {
    const paid = takeFromWallet(world, country, customer, method, amount, { name: 'TASK', value: task._id });
    if (paid) paid.data = { ...paid.data, serviceText: task.serviceText ?? task.service.text };
  }
}

/** What a task costs its customer by now. */
export const dueOf = ({ costDetail, cost = 0 }: Task): number =>
  costDetail?.newFinalCost ?? costDetail?.finalCost ?? cost;

/** A provider is paid once, before any change. */
export const paidOf = (task: Task): number => {
  const { payment, status, costDetail } = task;
  const isPaid = payment?.status === 'paid' || (status !== 'NEW' && isFromWallet(payment?.method));
  if (!payment || !isPaid) return 0;
  return (!isFromWallet(payment.method) && costDetail?.finalCost) || dueOf(task);
};

/** Paid by now, for the job and beforehand for goods. */
export const heldFor = (world: World, task: Task): number => paidOf(task) + (world.deposits.get(task._id) ?? 0);

/** Where `giveBack` leads. */
export const returnsTo = ({ payment }: Task): string => (payment && WALLET_NAMES[payment.method]) ?? 'zuPay';

/** Back to where it came from; money of a provider goes to the customer's own wallet. Below 0 it is a fee. */
export function giveBack(world: World, task: Task, amount: number) {
  const { _id, askerId = '', payment, isoCode } = task;
  const customer = findCustomer(world, askerId);
  const account = balanceOf(payment?.method) ?? 'FMainAccount';
  if (!customer) return;
  moveMoney(world, customer, account, amount, { name: 'CANCEL TASK', value: _id }, undefined, isoCode);
}
