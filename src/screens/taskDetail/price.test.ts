/*
 * Checks `priceOf` against a table of tasks, each with the exact lines expected for it. The cases
 * differ in whether there is a promotion, whether the task was paid ahead, and whether the cost
 * changed afterwards.
 */
import { priceOf } from './price';

const promotion = { code: 'SPRING' };
/**
 * A raise is listed apart only for a prepayment that went through; `unpaid` differs from this in
 * its status alone.
 */
const paid = { isPrepayTask: true, payment: { method: 'CREDIT', status: 'paid' } } as const;
const unpaid = { isPrepayTask: true, payment: { method: 'CREDIT', status: 'NEW' } } as const;

// Raised after payment: 300 - 60 = 240 was paid, and 80 more makes 320. Raised with its discount:
// 400 - 40 is already 360, the same sum as 270 + 90.
it.each([
  ['plain', { cost: 300, costDetail: { finalCost: 300 } }, { total: 300 }],
  [
    'with a discount',
    { cost: 300, costDetail: { finalCost: 240 }, promotion },
    { full: 300, discount: 60, total: 240 },
  ],
  [
    'raised after it was paid',
    { ...paid, cost: 300, costDetail: { finalCost: 240, newFinalCost: 320 }, promotion },
    { full: 300, discount: 60, raise: { paid: 240, extra: 80 }, total: 320 },
  ],
  [
    'raised with its discount',
    {
      ...paid,
      cost: 400,
      costDetail: { finalCost: 270, newFinalCost: 360 },
      newCostDetail: { cost: 400, finalCost: 360 },
      promotion,
    },
    { full: 400, discount: 40, raise: { paid: 270, extra: 90 }, total: 360 },
  ],
  [
    'raised before it is paid',
    { ...unpaid, cost: 300, costDetail: { finalCost: 240, newFinalCost: 290 } },
    { total: 290 },
  ],
  [
    'raised above its discount',
    { cost: 300, costDetail: { finalCost: 240, newFinalCost: 320 }, promotion },
    { total: 320 },
  ],
  ['lowered', { ...paid, cost: 300, costDetail: { finalCost: 300, newFinalCost: 250 } }, { total: 300 }],
])('a price %s adds up', (_name, task, price) => expect(priceOf(task)).toEqual(price));
