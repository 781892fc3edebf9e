import { getTaskWithTaskId } from '@/api/tasks';
import { STATUS_OF_PREPAYMENT } from '@/lib/constants/payments.ts';
import { go, goHome } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';

type Paid = Pick<Task, 'isPrepayTask' | 'payment'>;

const { new: open, error, canceled, charging } = STATUS_OF_PREPAYMENT;
const TO_PAY: readonly unknown[] = [open, error, canceled];

/** Nobody comes before it is paid. */
export const isUnpaid = ({ isPrepayTask, payment }: Paid): boolean =>
  Boolean(isPrepayTask) && payment?.status !== STATUS_OF_PREPAYMENT.paid;

/** Unpaid, and the customer can do something about it: no card is being charged. */
export const isToPay = (task: Paid): boolean => isUnpaid(task) && TO_PAY.includes(task.payment?.status);

export const hasPaymentFailed = ({ isPrepayTask, payment }: Paid): boolean =>
  Boolean(isPrepayTask) && (payment?.status === error || payment?.status === canceled);

export const isPaymentCharging = ({ isPrepayTask, payment }: Paid): boolean =>
  Boolean(isPrepayTask) && payment?.status === charging;

/** What the backend knows of a task's payment; undefined while it is open, or cannot be asked. */
export async function askPaymentOutcome(taskId: string): Promise<boolean | undefined> {
  const { data } = await getTaskWithTaskId(taskId);
  if (data?.payment?.status === STATUS_OF_PREPAYMENT.paid) return true;
  return data?.payment?.status === STATUS_OF_PREPAYMENT.error ? false : undefined;
}

/** Another try, with the same method or another one. */
export function payTaskAgain(taskId: string, isPaymentFailed: boolean): void {
  goHome();
  go('RepayDetail', { taskId, isPaymentFailed });
}
