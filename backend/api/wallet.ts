/*
 * Shows a customer her wallet, its movements and her debts, and takes payments into the wallet or
 * against a debt. The reads go through purseOf, which picks the purse for the country asked. Both
 * payments hand pay an amount and a settle callback, and the books change only inside that
 * callback when it is told that the money came. Until then a top-up adds nothing and a debt stays
 * open.
 */
import { z } from 'zod';
import { MESSAGES } from '../../src/lib/constants/messages.ts';
import { isFromWallet, METHODS_IN_HISTORY } from '../../src/lib/constants/payments.ts';
import { countryOfMoney } from '../../src/lib/constants/prices.ts';
import type { PaymentChoice } from '../../src/lib/records/booking.ts';
import type { IsoCode } from '../../src/lib/records/common.ts';
import {
  repayDebtRequestSchema,
  topUpRequestSchema,
  transactionReportRequestSchema,
} from '../../src/lib/records/money.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { family, operation } from '../operations.ts';
import { pay } from '../providers.ts';
import { type Movement, moveMoney, purseOf } from '../wallets.ts';

/** Of the customer's own wallet, or of one that a company has given. */
const findMovement = ({ memberMoney }: World, customer: Customer, country: IsoCode, id: string): Movement =>
  purseOf(customer, country).transactions.find(({ _id }) => _id === id) ??
  memberMoney.find(({ customerId, movement }) => customerId === customer.user._id && movement._id === id)?.movement ??
  refuse('TRANSACTION_NOT_FOUND');

export const wallet = family('api-asker', {
  'get-financial-account': operation({ answer: ({ customer, country }) => purseOf(customer, country).wallet }),
  'get-financial-transaction': operation({
    body: z.looseObject({ page: z.int().min(1), limit: z.int().min(1) }),
    // Page 3 with limit 20 takes movements 40 to 59, and a page past the end is empty. The report
    // mark and the payment data are stripped here; the detail operation returns them.
    answer: ({ customer, country, body: { page, limit } }) =>
      purseOf(customer, country)
        .transactions.slice((page - 1) * limit, page * limit)
        .map(({ isReport: _, data: __, ...transaction }) => transaction),
  }),
  'get-detail-financial-transaction': operation({
    body: z.object({ id: z.string() }),
    answer({ world, country, customer, body }) {
      const { isReport, date, source, data } = findMovement(world, customer, country, body.id);
      return { isReport, date, source, data };
    },
  }),
  'create-report-transaction': operation({
    body: transactionReportRequestSchema,
    answer({ world, country, customer, body }) {
      // Either a listed reason or a text of her own is enough; the report is refused when both are
      // missing or empty.
      if (!body.reasonReport?.length && !body.otherReport) refuse('BAD_REQUEST', { message: 'A reason is needed' });
      // The mark is set on the object findMovement returns, so that has to be the stored movement
      // itself and not a copy.
      findMovement(world, customer, country, body.transactionId).isReport = true;
    },
  }),
  'get-outstanding-payment': operation({
    answer: ({ customer }) => customer.debts.map(({ taskId: _, ...debt }) => debt),
  }),
});

/**
 * Being a Record over IsoCode, it does not compile while a country lacks its limit.
 */
const LARGEST_TOP_UP: Record<IsoCode, number> = { VN: 20_000_000, TH: 30_000, ID: 20_000_000, MY: 5_000 };

/** What a movement keeps of the way it was paid. */
const paidWith = ({ method, cardNumber, cardType }: PaymentChoice): Movement['data'] => ({
  payment: {
    method,
    ...(cardNumber && { cardInfo: { number: `**** ${cardNumber}`, type: cardType ?? '' } }),
  },
});

export const walletPayments = family('payment', {
  'top-up-credit': operation({
    body: topUpRequestSchema,
    answer({ world, country, customer, body: { amount, payment, isDebtPayment, shopperIP } }) {
      if (['VN', 'TH'].includes(country) && !shopperIP) refuse('BAD_REQUEST', { message: 'shopperIP is missing' });
      // Topping up the wallet from the wallet would bring in no money.
      if (isFromWallet(payment.method)) refuse('PAYMENT_METHOD_NOT_ALLOWED');
      // A debt payment may only bring the balance back to zero: at -50,000 the most is 50,000, and
      // at zero or above it is 0, so any positive amount is refused.
      const most = isDebtPayment ? Math.max(0, -customer.wallet.FMainAccount) : LARGEST_TOP_UP[country];
      if (amount > most) refuse('TOP_UP_CREDIT_MAXIMUM', { data: { amount: most } });
      return pay(world, country, customer, payment, {
        amount,
        notification: MESSAGES.WALLET.type,
        data: { topUpValue: amount },
        settle(isPaid) {
          // Methods listed in METHODS_IN_HISTORY get a name of their own, the method being
          // appended to TOP_UP_CREDIT; the others share the plain name.
          const isNamed = METHODS_IN_HISTORY.includes(payment.method);
          const source = { name: isNamed ? `TOP_UP_CREDIT_${payment.method}` : 'TOP_UP_CREDIT' };
          if (isPaid) moveMoney(world, customer, 'FMainAccount', amount, source, paidWith(payment), country);
        },
      });
    },
  }),
  'recharge-payment': operation({
    body: repayDebtRequestSchema,
    answer({ world, country, customer, body: { outstandingPaymentId: id, payment } }) {
      // A debt that has been paid is gone from the list, so asking again ends here, just as an
      // unknown id does.
      const debt = customer.debts.find(({ _id }) => _id === id) ?? refuse('TASK_HAS_BEEN_PAYMENT');
      const open = world.payments.get(id);
      // The payment is found under the debt's id because that id is passed as subject below. It
      // counts as undecided while in review, or while a card payment has no outcome yet; a second
      // attempt then could charge twice. Other methods without an outcome may be started again.
      const isDeciding = open?.outcome === 'review' || (open?.method === 'CARD' && !open.outcome);
      if (isDeciding) refuse('PAYMENT_PROCESSING');
      // Nobody pays baht with as many dong.
      return pay(world, countryOfMoney(debt.currency) ?? country, customer, payment, {
        amount: debt.cost,
        notification: MESSAGES.WALLET.type,
        data: {},
        source: { name: 'PAY_OUTSTANDING', value: debt.taskId },
        subject: id,
        settle(isPaid) {
          if (!isPaid) return;
          // The list is read afresh when the payment settles, so debts added in the meantime are
          // kept.
          customer.debts = customer.debts.filter(({ _id }) => _id !== id);
          // The debt is cleared even if its task can no longer be found.
          const task = world.tasks.find(({ _id }) => _id === debt.taskId);
          // The booking says how it was paid in the end.
          if (task) Object.assign(task, { outStandingPayment: false, payment: { ...payment, status: 'paid' } });
        },
      });
    },
  }),
});
