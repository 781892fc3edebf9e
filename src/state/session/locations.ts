import { deleteLocation } from '@/api/locations';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { withLoading } from '@/state/app/app';
import { setAddress } from '@/state/booking/booking';
import type { AppThunk } from '@/state/store';
import { getUserInfo } from './appData';

/** Changes the saved addresses and shows the new list; false, and said so, when the backend refuses. */
export const changeLocations =
  (change: () => ReturnType<typeof deleteLocation>): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isDraftSaved = () => {
      const { app, postTask } = getState();
      return Boolean(app.user?.locations?.some(({ address }) => address === postTask.address?.address));
    };
    const wasSaved = isDraftSaved();
    const result = await withLoading(async () => {
      const answer = await change();
      // Also after a refusal: the place may have been deleted on another phone.
      const isRead = dispatch(getUserInfo());
      if (answer.isSuccess) await isRead;
      return answer;
    });
    if (!result.isSuccess) void handleError(result.error);
    // The next booking must not offer what the customer has deleted or corrected.
    else if (wasSaved && !isDraftSaved()) dispatch(setAddress(null));
    return result.isSuccess;
  };

/** Deletes a saved address once the customer has said yes; true when it is gone. */
export const askToDeleteLocation =
  (locationId: string, call = deleteLocation): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const answers = { keep: 'ANSWER.KEEP', remove: 'DELETE' } as const;
    if ((await ask('Q_DELETE_LOCATION', answers, { isLocked: true })) !== 'remove') return false;
    return dispatch(changeLocations(() => call({ locationId })));
  };
