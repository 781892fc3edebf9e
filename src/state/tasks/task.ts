import { getTaskWithTaskId } from '@/api/tasks';
import { isOutcomeUnknown } from '@/lib/backend/http';
import {
  isFromWallet,
  isPaidAhead,
  PAYMENT_METHOD,
  type PrepaymentStatus,
  STATUS_OF_PREPAYMENT,
} from '@/lib/constants/payments.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { goBackTo } from '@/lib/navigation';
import type { ApiError } from '@/lib/records/foundation.ts';
import type { Task } from '@/lib/records/task.ts';
import { isTaskCanceled, isTaskDone, isTaskExpired } from '@/lib/rules/serviceRules';
import { getFinalCost } from '@/lib/tools/money';
import type { PlainKey } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { refreshTasks } from './activity';

type Paid = Pick<Task, 'isPrepayTask' | 'payment'>;

const { new: open, error, canceled, charging } = STATUS_OF_PREPAYMENT;

/** The money is there. */
export const isPaid = ({ payment }: Paid): boolean =>
  payment?.status === STATUS_OF_PREPAYMENT.paid || (payment !== undefined && isFromWallet(payment.method));

/**
 * How the payment stands; nothing where the tasker collects it, a card pays after the work, or nobody came and the money is
 * back.
 */
export function paymentStateOf({
  status,
  payment,
  outStandingPayment,
}: Pick<Task, 'status' | 'payment' | 'outStandingPayment'>): PrepaymentStatus | undefined {
  if (outStandingPayment) return error;
  if (isTaskCanceled(status) || isTaskExpired(status)) return undefined;
  return payment?.status ?? (isFromWallet(payment?.method) ? STATUS_OF_PREPAYMENT.paid : undefined);
}

/** Those that were booked with a move and are still to come: bookings of their own, which follow its time but not its end. */
export const cleaningsBeside = ({ relatedTasks, status }: Pick<Task, 'relatedTasks' | 'status'>): readonly Task[] =>
  isTaskCanceled(status)
    ? []
    : [...(relatedTasks?.oldHomeMovingSubTasks ?? []), ...(relatedTasks?.newHomeMovingSubTasks ?? [])].filter(
        (cleaning) => !isTaskCanceled(cleaning.status) && !isTaskDone(cleaning.status),
      );

/** Nobody comes before it is paid. */
export const isUnpaid = ({ isPrepayTask, payment }: Paid): boolean =>
  Boolean(isPrepayTask) && payment?.status !== STATUS_OF_PREPAYMENT.paid;

/** The cleanings beside a move are paid together with it. */
export const getUnpaidCostBeside = (task: Task): number =>
  cleaningsBeside(task)
    .filter(isUnpaid)
    .reduce((sum, cleaning) => sum + getFinalCost(cleaning), 0);

/** What an unpaid task costs with the method that it was booked with. */
export const getUnpaidCost = (task: Task): number =>
  (task.costDetail?.newFinalCost ?? getFinalCost(task)) + getUnpaidCostBeside(task);

/** Unpaid, and the customer can do something about it: no card is being charged. */
export const isToPay = (task: Paid): boolean => isUnpaid(task) && task.payment?.status !== charging;

/** A visit of a weekly schedule that costs more than the others waits for a yes, however it is paid. */
export const isToAgree = ({ isPrepayTask, payment }: Paid): boolean =>
  Boolean(isPrepayTask) && payment?.status === open && !isPaidAhead(payment.method);

export const hasPaymentFailed = ({ isPrepayTask, payment }: Paid): boolean =>
  Boolean(isPrepayTask) && (payment?.status === error || payment?.status === canceled);

export const isPaymentCharging = ({ isPrepayTask, payment }: Paid): boolean =>
  Boolean(isPrepayTask) && payment?.status === charging;

/**
 * Whether the goods were paid with the booking: a deposit for them comes from the wallet. Else the tasker gets the money;
 * nothing where that isn't known.
 */
export const areGoodsPaid = ({ costDetail, payment }: Pick<Task, 'costDetail' | 'payment'>): boolean | undefined => {
  if (payment?.method !== PAYMENT_METHOD.credit) return false;
  return costDetail?.depositMoney === undefined ? undefined : costDetail.depositMoney > 0;
};

/** By the state of the booking, else by the code. */
const REASONS: Readonly<Record<string, PlainKey | undefined>> = {
  DONE: 'ASKER_TASK_CARD_CANCEL_TASK_ERROR_DONE',
  CANCELED: 'TASK_ENDED.CANCELED',
  EXPIRED: 'TASK_ENDED.EXPIRED',
  TASKER_HAS_ACCEPTED: 'TASKER_HAS_ACCEPTED',
};

/**
 * Says why something about a booking was refused. That it has ended meanwhile explains every refusal, whatever its code.
 * Where it has gone on without the customer, it resolves to true.
 */
export async function tellRefusal(
  taskId: string,
  error: ApiError | null,
  tellOther: () => Promise<void> = () => handleError(error),
): Promise<boolean> {
  const now = isOutcomeUnknown(error) ? undefined : await withLoading(() => getTaskWithTaskId(taskId));
  const reason = REASONS[now?.data?.status ?? ''] ?? REASONS[error?.code ?? ''];
  refreshTasks();
  await (reason ? tell(reason) : tellOther());
  return reason !== undefined;
}

/** The same about a change. Of a booking that has gone on, its own page has more to say than the one for changes. */
export async function refuseChange(...refusal: Parameters<typeof tellRefusal>): Promise<void> {
  if (await tellRefusal(...refusal)) goBackTo('TaskDetail', { taskId: refusal[0] });
}
