/*
 * Runs what a button in a chat message does. A key picks an entry of one table, and several
 * entries first load the task from the backend and only then open a dialog or send a request.
 * `act` waits for the entry, then reloads the conversation and the tasks, also when the customer
 * said no or a request failed. If the reload gives a reason why the conversation can't be had, the
 * customer is led from the chat to the task.
 */
import { setDisableActionChatMessage } from '@/api/changes';
import { acceptSuggestionNewDateOption, rejectSuggestionNewDateOption, remindTasker } from '@/api/chat';
import { getTaskWithTaskId } from '@/api/tasks';
import { handleBookTaskWithFavTasker } from '@/components/taskers/bookWithTasker';
import { askToCancel } from '@/components/tasks/askToCancel';
import { askToChangeTasker, type RefusedRequest } from '@/components/tasks/askToChangeTasker';
import { askToSendToOthers } from '@/components/tasks/askToSendToOthers';
import { confirmChange } from '@/components/tasks/confirmChange';
import { openChange } from '@/components/tasks/openChange';
import type { ApiResult } from '@/lib/backend/http';
import { KeyActionMessageFromSystem } from '@/lib/constants/account.ts';
import { ChatActionKey } from '@/lib/constants/chat.ts';
import { handleError } from '@/lib/dialogs/errors';
import { closeScreens, goBackTo } from '@/lib/navigation';
import type { ChatMessage } from '@/lib/records/chat.ts';
import type { Task } from '@/lib/records/task.ts';
import { getFinalCost } from '@/lib/tools/money';
import { withLoading } from '@/state/app/app';
import type { AppThunk } from '@/state/store';
import { refreshTasks } from '@/state/tasks/activity';
import { askNewCost, handleErrorUpdateTask } from '@/state/tasks/changeTimes';
import { timesOf } from '@/state/tasks/taskTimes';
import type { KnownConversation } from './conversation';
import { chat, getConversation, knownChat, reasonOf } from './slice';

/** Where a button stands. */
export interface Place {
  /**
   * Comes without its messages, so an earlier one has to be looked up in the store by the chat's
   * id, as `requestIn` does.
   */
  conversation: Omit<KnownConversation, 'messages'>;
  message: ChatMessage;
  /** The message with the request that it answers. */
  about?: string;
}

type Act = (place: Place) => AppThunk<Promise<unknown>>;

/** What the button is about, as the backend has it now. */
const withTask =
  (act: (task: Task, place: Place) => AppThunk<Promise<unknown>>): Act =>
  (place) =>
  async (dispatch) => {
    const { conversation, message } = place;
    // The task that the message names goes before the one the conversation is about, as the two
    // may differ.
    const taskId = message.taskRequestData?.taskInfo.taskId ?? conversation.task?._id ?? '';
    const found = await withLoading(() => getTaskWithTaskId(taskId));
    // A successful answer without a task ends here too. The entry is then not run, but `act` still
    // reloads the chat.
    if (!found.isSuccess || !found.data) return handleError(found.error);
    await dispatch(act(found.data, place));
  };

/** What was asked for in a message; nothing but its id where that is not there any more. */
const requestIn =
  (
    { changeRequest }: Task,
    { conversation: { _id: chatId }, about: messageId }: Place,
  ): AppThunk<RefusedRequest | undefined> =>
  (_dispatch, getState) => {
    // Without a message id, or with that of the request the task still carries, the task's own
    // record is used, which may be undefined. With any other id the task has moved on, and only
    // the old message can tell what was asked.
    if (!messageId || messageId === changeRequest?.messageId) return changeRequest;
    const { messages = [] } = knownChat(chat.read(getState()), { chatId })?.conversation ?? {};
    // The id is spread last, so it stays even where no message is found: for 'm1' the result is
    // then just { messageId: 'm1' }.
    return { ...messages.find(({ _id }) => _id === messageId)?.requestData, messageId };
  };

/** True once the backend has taken it. */
async function tellFailure(work: () => Promise<ApiResult>): Promise<boolean> {
  const result = await withLoading(work);
  if (!result.isSuccess) await handleError(result.error);
  return result.isSuccess;
}

/**
 * These keys share the table below with those of `ChatActionKey`. Two equal keys would leave only
 * the later entry.
 */
const { updateTaskAndRemoveTasker, navigateToUpdateTaskScreen } = KeyActionMessageFromSystem;

/**
 * Any string may be looked up here, so a missing entry is part of the type and callers have to
 * check for it.
 */
const ACTS: Readonly<Record<string, Act | undefined>> = {
  [ChatActionKey.BOOK_WITH_FAV]:
    ({ conversation: { taskerInfo } }) =>
    (dispatch) =>
      dispatch(handleBookTaskWithFavTasker({ taskerInfo })),
  [ChatActionKey.SEND_TO_OTHER_TASKER]: withTask(askToSendToOthers),
  [ChatActionKey.CANCEL_TASK]: withTask(askToCancel),
  [ChatActionKey.REMIND_TASKER]:
    ({ conversation: { _id: chatId, taskerInfo }, message }) =>
    async () => {
      const taskId = message.taskRequestData?.taskInfo.taskId ?? '';
      await tellFailure(() => remindTasker({ chatId, taskerId: taskerInfo._id, taskId }));
    },
  [ChatActionKey.ACCEPT_REQUEST_CHANGE_DATE_OPTION]: withTask(
    (task, { conversation: { _id: chatId, taskerInfo }, message }) =>
      async (dispatch) => {
        const { _id: taskId } = task;
        // Only the first of the offered dates is used, and without one nothing is priced or sent.
        const date = message.taskRequestData?.taskInfo.dateOptions?.[0]?.date;
        if (!date) return;
        // `date` has to follow the spread: the task keeps its other times and only the day is
        // replaced.
        const offer = await withLoading(() => askNewCost(task, { ...timesOf(task), date }));
        if (!offer.isSuccess) return handleError(offer.error);
        // Another day may cost more.
        const isNew = offer.data.finalCost !== getFinalCost(task);
        // Any difference asks, a lower price too: 200,000 before and 180,000 now opens the dialog,
        // while an equal price is accepted at once.
        if (isNew && !(await confirmChange({ task, offer: offer.data }))) return;
        const accept = () => acceptSuggestionNewDateOption({ chatId, taskId, date, taskerId: taskerInfo._id });
        const result = await withLoading(accept);
        if (!result.isSuccess) await dispatch(handleErrorUpdateTask(task, result.error));
      },
  ),
  [ChatActionKey.REJECT_REQUEST_CHANGE_DATE_OPTION]:
    ({ conversation: { _id: chatId }, message: { _id: messageId, taskRequestData } }) =>
    async () => {
      const taskId = taskRequestData?.taskInfo.taskId ?? '';
      await tellFailure(() => rejectSuggestionNewDateOption({ chatId, taskId, messageId }));
    },
  [updateTaskAndRemoveTasker]: withTask((task, place) => async (dispatch) => {
    const { conversation, message } = place;
    // The inner dispatch reads the refused request right away, before the dialog opens.
    const isChanged = await dispatch(askToChangeTasker(task, dispatch(requestIn(task, place))));
    // The buttons of the message are switched off only after a change. After a no they can still
    // be used.
    if (isChanged) await setDisableActionChatMessage({ chatId: conversation._id, messageId: message._id });
  }),
  [navigateToUpdateTaskScreen]: withTask((task) => () => openChange(task)),
};

/**
 * Reads the same table as `act`, so a key that passes here has something to run.
 */
export const isKnown = (key: string): boolean => ACTS[key] !== undefined;

/** What a button of a message does. Afterwards the message shows how things stand. */
export const act =
  (key: string, place: Place): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const run = ACTS[key];
    if (!run) return;
    // Has to be awaited: a reload that starts earlier could bring back the state from before the
    // answer.
    await dispatch(run(place));
    // Taken from the place, since the reload may not give a conversation any more. Without a task
    // there is nowhere to lead to, and the chat stays open.
    const { _id: chatId, task } = place.conversation;
    const result = await dispatch(getConversation({ chatId }));
    refreshTasks();
    // Who was written to does not come any more: the booking shows how it goes on.
    if (!task || !result || !reasonOf(result)) return;
    goBackTo('TaskDetail', { taskId: task._id });
    closeScreens('Chat');
  };
