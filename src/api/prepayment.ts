import { countryFamily, operation, PATHS } from '@/lib/countryFamily';
import type { PrepaymentResult } from '@/lib/records/money.ts';

export const { cancelPrepaymentAPI } = countryFamily(PATHS.cancelTask, {
  /** The customer no longer wants to pay a task before the work, and gives it up. */
  cancelPrepaymentAPI: operation<[{ taskId: string }], void>('cancel-prepay-task'),
});

export const { prepaymentAPI } = countryFamily(PATHS.payment, {
  /** Begins the payment of a task that is paid before the work. */
  prepaymentAPI: operation<[{ taskId: string }], PrepaymentResult>('prepay-task', {
    path: { VN: 'prepayment-task-vn-by-task-id', TH: 'prepayment-task-th-by-task-id' },
  }),
});
