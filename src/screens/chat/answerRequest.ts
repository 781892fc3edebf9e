/*
 * Puts a tasker's request before the customer and sends the yes or no. Both ways choose their
 * texts by the kind of change, stop unless the answer is yes, and afterwards reload the
 * conversation and the tasks, whether the backend took the answer or not. An approval first asks
 * for the extra cost, so that the dialog can name it.
 */
import {
  approveRequestUpdateDetailV4,
  getIncreaseDurationExtraMoney,
  getUpdateDetailExtraMoneyV4,
  rejectRequestUpdateDetailV4,
} from '@/api/chat';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import type { Task } from '@/lib/records/task.ts';
import { currencyOf } from '@/lib/taskCountry';
import { writeMoney } from '@/lib/tools/money';
import { withLoading } from '@/state/app/app';
import { showBookingError } from '@/state/booking/bookingErrors';
import { loadTaskRow } from '@/state/booking/services';
import type { AppThunk } from '@/state/store';
import { refreshTasks } from '@/state/tasks/activity';
import { moreMoney } from '@/state/tasks/newPrice';
import { getConversation } from './slice';

// A tasker asks for more hours, or for something else to be done. Nothing changes without the customer's yes.

const TEXTS = {
  duration: {
    approve: {
      title: 'INCREASE_DURATION.TITLE_CONFIRM_APPROVE_REQUEST',
      text: 'INCREASE_DURATION.DESCRIPTION_CONFIRM_APPROVE_REQUEST',
    },
    reject: {
      title: 'INCREASE_DURATION.TITLE_CONFIRM_REJECT_REQUEST',
      text: 'INCREASE_DURATION.DESCRIPTION_CONFIRM_REJECT_REQUEST',
    },
  },
  detail: {
    approve: {
      title: 'CHAT_ACTION.TITLE_CONFIRM_APPROVE_REQUEST',
      text: 'CHAT_ACTION.DESCRIPTION_CONFIRM_APPROVE_REQUEST_UPDATE_DETAIL',
    },
    reject: {
      title: 'CHAT_ACTION.TITLE_CONFIRM_REJECT_REQUEST',
      text: 'CHAT_ACTION.DESCRIPTION_CONFIRM_REJECT_REQUEST_UPDATE_DETAIL',
    },
  },
} as const;

/**
 * The kinds are the keys of `TEXTS`, so a new one needs its texts for both answers there.
 */
export interface AskedChange {
  kind: keyof typeof TEXTS;
  /**
   * Read only for an approval; a refusal gets by with the chat and the message.
   */
  task?: Task;
  chatId: string;
  messageId: string;
}

/** The request shows its new state, and so does the task. */
const settle =
  (chatId: string): AppThunk =>
  (dispatch) => {
    // Not awaited, so the message about a failure doesn't have to wait for the reload.
    void dispatch(getConversation({ chatId }));
    refreshTasks();
  };

const YES = { text: 'CONFIRM', testID: 'btnConfirmAnswer' } as const;

export const rejectChange =
  ({ kind, chatId, messageId }: AskedChange): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { title, text } = TEXTS[kind].reject;
    if ((await ask(text, { no: 'BTN_BACK', yes: YES }, { title })) !== 'yes') return;
    const result = await withLoading(() => rejectRequestUpdateDetailV4({ chatId, messageId }));
    dispatch(settle(chatId));
    if (!result.isSuccess) await handleError(result.error);
  };

/** Once the customer has read what it costs, and where that is taken from. */
export const approveChange =
  ({ kind, task, chatId, messageId }: AskedChange): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // The same object goes to the price and to the approval, so the cost that was read belongs to
    // the request that is approved.
    const request = { taskId: task?._id ?? '', messageId };
    const extra = await withLoading(async () => {
      // More hours of a team are priced like any other change.
      const row = task && (await loadTaskRow(task));
      // A 'detail' is always priced by the general operation, a 'duration' only where the
      // service's card has a leader. Without a task or a row, a 'duration' takes the operation for
      // longer hours.
      const isAny = kind === 'detail' || row?.card?.hasLeader;
      return (isAny ? getUpdateDetailExtraMoneyV4 : getIncreaseDurationExtraMoney)(request);
    });
    // Without a price there is no question, and so no approval.
    if (!extra.isSuccess) return handleError(extra.error);

    const { extraMoney, paymentMethod, currency } = extra.data;
    // The price of more hours comes without a currency.
    const { sign } = currency ?? currencyOf(task ?? {});
    const { text: from, values } = moreMoney(writeMoney(extraMoney, sign), paymentMethod);
    const { title, text } = TEXTS[kind].approve;
    // With 30,000 more, a second text says where the money comes from. With 0 that would mean
    // nothing, so the first stands alone.
    const words = extraMoney ? ([text, from] as const) : text;
    if ((await ask(words, { no: 'BTN_BACK', yes: YES }, { title, values })) !== 'yes') return;
    const result = await withLoading(() => approveRequestUpdateDetailV4(request));
    // Runs after a failure as well, and before it is told, so the chat is already reloading behind
    // the dialog.
    dispatch(settle(chatId));
    if (!result.isSuccess) await showBookingError(result.error, '');
  };
