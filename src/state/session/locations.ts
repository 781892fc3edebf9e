import { deleteLocation } from '@/api/locations';
import { AlertHolder } from '@/lib/dialogs/holders';
import { sleep } from '@/lib/tools/textHelpers';
import { withLoading } from '@/state/app/app';
import { setAddress } from '@/state/booking/booking';
import type { AppThunk } from '@/state/store';
import { getUserInfo } from './appData';

export const sayFailed = (message = 'ERROR_TRY_AGAIN'): void =>
  AlertHolder.getAlert()?.open({ title: 'DIALOG_TITLE_INFORMATION', message, actions: [{ text: 'CLOSE' }] }, true);

/** Changes the saved addresses and shows the new list; false, and said so, when the backend refuses. */
export const changeLocations =
  (change: () => ReturnType<typeof deleteLocation>): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isDraftSaved = () => {
      const { app, postTask } = getState();
      return Boolean(app.user?.locations?.some(({ address }) => address === postTask.address?.address));
    };
    const wasSaved = isDraftSaved();
    const isDone = await withLoading(async () => {
      const { isSuccess } = await change();
      if (isSuccess) await dispatch(getUserInfo());
      return isSuccess;
    });
    if (!isDone) sayFailed();
    // The next booking must not offer what the customer has deleted or corrected.
    else if (wasSaved && !isDraftSaved()) dispatch(setAddress(null));
    return isDone;
  };

interface Deletion {
  locationId: string;
  onDeleted: () => void;
  call?: typeof deleteLocation;
  /** Milliseconds between the customer's yes and the call. */
  delay?: number;
}

/** Deletes a saved address once the customer has said yes. */
export const askToDeleteLocation =
  ({ locationId, onDeleted, call = deleteLocation, delay = 0 }: Deletion): AppThunk =>
  (dispatch) => {
    const remove = async () => {
      if (delay) await sleep(delay);
      if (await dispatch(changeLocations(() => call({ locationId })))) onDeleted();
    };
    AlertHolder.getAlert()?.open(
      {
        title: 'DIALOG_TITLE_INFORMATION',
        message: ['Q_DELETE_LOCATION'],
        actions: [
          { text: 'CLOSE', style: 'cancel' },
          { text: 'OK', onPress: () => void remove() },
        ],
      },
      true,
    );
  };
