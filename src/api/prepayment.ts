import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import { fetchAPI } from '@/lib/backend/http';
import type { PaymentMethod } from '@/lib/constants/payments.ts';
import type { PaymentState, PrepaymentResult, UpdatePaymentMethodRequest } from '@/lib/records/money.ts';

// The payment of a booked task before the work.

interface PaymentTry {
  taskId: string;
  paymentMethod: PaymentMethod;
}

export const { prepaymentAPI } = countryFamily(PATHS.payment, {
  /** Begins the payment, or tells that the task is paid. Asking again begins no second one. */
  prepaymentAPI: operation<[{ taskId: string }], PrepaymentResult>('prepay-task', {
    path: { VN: 'prepayment-task-vn-by-task-id', TH: 'prepayment-task-th-by-task-id' },
    body: ({ taskId }) => ({ taskId }),
    once: true,
    withIP: ['VN', 'ID', 'MY'],
  }),
});

export const { updatePaymentMethodAPI } = countryFamily(PATHS.updateTask, {
  updatePaymentMethodAPI: operation<[UpdatePaymentMethodRequest], PaymentState>('update-payment-method', {
    once: true,
  }),
});

export const { cancelPrepaymentAPI } = countryFamily(PATHS.cancelTask, {
  /** The customer no longer wants to pay a task before the work, and gives it up. */
  cancelPrepaymentAPI: operation<[{ taskId: string }], void>('cancel-prepay-task', { once: true }),
});

export const { cancelTryPaymentProcessAPI, trackTryToProcessPaymentAPI } = countryFamily(PATHS.apiAsker, {
  /** The customer has left without paying. */
  cancelTryPaymentProcessAPI: operation<[PaymentTry], unknown>('cancel-task-payment-process'),
  /** The customer is about to pay: has kept the code, or gone to a bank's app with it. */
  trackTryToProcessPaymentAPI: operation<[PaymentTry], unknown>('track-asker-try-to-process-payment'),
});

const invalidate = (order: string) => (request: { requestId: string }) =>
  fetchAPI(`v5/payment/invalidate-${order}-order`, request);

/** The customer has turned back: an order of ShopeePay can no longer be paid then. The first one is Thailand's. */
export const cancelShopeePayOrder = invalidate('shopee-pay');
export const cancelShopeePayOrderVN = invalidate('shopee-pay-vn');
