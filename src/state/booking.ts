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

/** Every booking begins here: whichever tile, link or campaign the customer chose the service from. */
export const startBooking =
  ({ _id: serviceId, name: serviceName }: Pick<Service, '_id' | 'name'>, entryPoint: TrackingScreenNames): AppThunk =>
  (dispatch, getState) => {
    if (isStatusDisabled(getState().app.user?.status)) {
      AlertHolder.getAlert()?.open(
        { title: 'DIALOG_TITLE_ERROR', message: 'CANCEL_TASK_DISABLED_CONTENT', actions: [{ text: 'CLOSE' }] },
        true,
      );
      return;
    }
    dispatch(setPostTaskEntryPoint(entryPoint));
    void navigationRef.navigateTo('PostTaskStep1', { serviceId, serviceName });
  };
