import { ask } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import { endDraft } from '@/state/booking/draft';
import { getUserInfo } from '@/state/session/appData';
import type { AppThunk } from '@/state/store';

/** The short form of the page after a booking. Home is behind it, so whoever only closes it is there. */
export const tellBooked =
  (tasker?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    go('Tab_Home');
    dispatch(endDraft());
    void dispatch(getUserInfo());
    const answers = {
      home: 'MODAL_POST_TASK_SUCCESS_BTN_GO_HOME',
      follow: 'MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK',
    } as const;
    const look = { title: 'MODAL_POST_TASK_SUCCESS_TITLE', picture: 'imgPostTaskSuccess' } as const;
    const answer = tasker
      ? await ask('FAV_TASKER.WAITING_TASKER_ACCEPT', answers, { ...look, values: { tasker } })
      : await ask('MODAL_POST_TASK_SUCCESS_CONTENT', answers, look);
    if (answer === 'follow') go('Tab_Activity', { screen: 'Tab_Upcoming' });
  };
