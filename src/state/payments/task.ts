import { getTaskWithTaskId } from '@/api/tasks';
import { STATUS_OF_PREPAYMENT } from '@/lib/constants/payments.ts';
import { RouteName } from '@/lib/constants/routes.ts';
import { hasScreen, navigationRef } from '@/lib/navigation';
import { openScreen } from '../live/openScreen';
import type { AppThunk } from '../store';
import { handlePrepayment } from './prepayment';

/** What the backend knows of a task's payment; undefined while it is open, or cannot be asked. */
export async function askPaymentOutcome(taskId: string): Promise<boolean | undefined> {
  const { data } = await getTaskWithTaskId(taskId);
  if (data?.payment?.status === STATUS_OF_PREPAYMENT.paid) return true;
  return data?.payment?.status === STATUS_OF_PREPAYMENT.error ? false : undefined;
}

/** Another try: with another method where the customer can choose one, else as before. */
export const payTaskAgain =
  (taskId: string): AppThunk =>
  (dispatch) => {
    if (hasScreen(RouteName.RepayDetail)) {
      navigationRef.popToTop();
      openScreen(RouteName.RepayDetail, { taskId, isPaymentFailed: true });
    } else void dispatch(handlePrepayment(taskId));
  };
