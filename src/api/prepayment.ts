import { countryFamily, inEveryCountry, operation, PATHS } from '@/lib/backend/countryFamily';
import { type PaymentMethod, STATUS_OF_PREPAYMENT } from '@/lib/constants/payments.ts';
import type { PaymentState, PrepaymentResult, UpdatePaymentMethodRequest } from '@/lib/records/money.ts';
import { isTaskCanceled } from '@/lib/rules/serviceRules';
import { seenInTask } from './tasks';

// The payment of a booked task before the work.

/** Nobody has to open anything any more. */
const BEGUN: readonly unknown[] = [STATUS_OF_PREPAYMENT.paid, STATUS_OF_PREPAYMENT.charging];

interface PaymentTry {
  taskId: string;
  paymentMethod: PaymentMethod;
}

export const { prepaymentAPI } = countryFamily(PATHS.payment, {
  /** Begins the payment, or tells that the task is paid. Asking again begins no second one. */
  prepaymentAPI: operation<[{ taskId: string }], PrepaymentResult>('prepay-task', {
    path: { VN: 'prepayment-task-vn-by-task-id', TH: 'prepayment-task-th-by-task-id' },
    body: ({ taskId }) => ({ taskId }),
    once: ({ taskId }) => seenInTask(taskId, ({ payment }) => payment && BEGUN.includes(payment.status) && { payment }),
    withIP: { VN: true, TH: false, ID: true, MY: true },
  }),
});

export const { updatePaymentMethodAPI } = countryFamily(PATHS.updateTask, {
  updatePaymentMethodAPI: operation<[UpdatePaymentMethodRequest], PaymentState>('update-payment-method', {
    once: ({ _id, payment: wanted }) =>
      seenInTask(_id, ({ isPrepayTask, payment }) => {
        const isPaid = payment?.status === STATUS_OF_PREPAYMENT.paid;
        return payment?.method === wanted.method && { isPrepayment: Boolean(isPrepayTask), isPaid };
      }),
  }),
});

export const { cancelPrepaymentAPI } = countryFamily(PATHS.cancelTask, {
  /** The customer no longer wants to pay a task before the work, and gives it up. */
  cancelPrepaymentAPI: operation<[{ taskId: string }], void>('cancel-prepay-task', {
    once: ({ taskId }) => seenInTask<void>(taskId, ({ status }) => isTaskCanceled(status)),
  }),
});

export const { cancelTryPaymentProcessAPI, trackTryToProcessPaymentAPI } = countryFamily(PATHS.apiAsker, {
  /** The customer has left without paying. */
  cancelTryPaymentProcessAPI: operation<[PaymentTry], unknown>('cancel-task-payment-process'),
  /** The customer is about to pay: has kept the code, or gone to a bank's app with it. */
  trackTryToProcessPaymentAPI: operation<[PaymentTry], unknown>('track-asker-try-to-process-payment'),
});

export const { cancelShopeePayOrder } = countryFamily(
  inEveryCountry(() => 'v5/payment'),
  {
    /** The customer has turned back: the order can no longer be paid then. */
    cancelShopeePayOrder: operation<[{ requestId: string }]>('invalidate-shopee-pay-vn-order', {
      path: { TH: 'invalidate-shopee-pay-order' },
      only: { VN: true, TH: true, ID: false, MY: true },
    }),
  },
);
