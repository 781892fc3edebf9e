import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { AlertHolder } from '@/lib/holders';
import { navigationRef } from '@/lib/navigation';
import type { Service } from '@/lib/records/services.ts';
import { isStatusDisabled } from '@/lib/serviceRules';
import { postTask } from './postTask';
import type { AppThunk } from './store';

/** Empties the booking draft but for its related task. */
export const resetFullState = () => ({ type: 'POST_TASK_RESET_FULL_STATE' });
export const resetPostTaskRelatedTask = () => ({ type: 'POST_TASK_RESET_RELATED_TASK' });

export const { setService, setAddress, setHomeType, setHomeNumber, setPostTaskEntryPoint } = postTask.actions;

/** Tells a customer whose account is disabled that it cannot book; true when it has. */
export const refuseDisabled = (): AppThunk<boolean> => (_dispatch, getState) => {
  if (!isStatusDisabled(getState().app.user?.status)) return false;
  AlertHolder.getAlert()?.open(
    { title: 'DIALOG_TITLE_ERROR', message: 'CANCEL_TASK_DISABLED_CONTENT', actions: [{ text: 'CLOSE' }] },
    true,
  );
  return true;
};

/** Every booking begins here: whichever tile, link or campaign the customer chose the service from. */
export const startBooking =
  ({ _id: serviceId, name: serviceName }: Pick<Service, '_id' | 'name'>, entryPoint: TrackingScreenNames): AppThunk =>
  (dispatch) => {
    if (dispatch(refuseDisabled())) return;
    dispatch(setPostTaskEntryPoint(entryPoint));
    void navigationRef.navigateTo('PostTaskStep1', { serviceId, serviceName });
  };

/** Leads a customer to where a task that is paid before the work can be paid. */
export const handlePrepayment =
  (_taskId: string): AppThunk<Promise<void>> =>
  async () => {};
