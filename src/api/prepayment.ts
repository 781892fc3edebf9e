import { countryFamily, operation, PATHS } from '@/lib/countryFamily';

export const { cancelPrepaymentAPI } = countryFamily(PATHS.cancelTask, {
  /** The customer no longer wants to pay a task before the work, and gives it up. */
  cancelPrepaymentAPI: operation<[{ taskId: string }], void>('cancel-prepay-task'),
});
