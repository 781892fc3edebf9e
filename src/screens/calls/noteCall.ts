import { sendCallChatMessage } from '@/api/chat';
import { StatusPhoneCall } from '@/lib/constants/chat.ts';
import type { CallClient } from '@/platform/calls';
import type { AppThunk } from '@/state/store';
import { isOver } from './callingState';
import { type CallNote, callNote } from './slice';

const { setOpenNote } = callNote.actions;

const send =
  ({ id, chatId, taskId }: CallNote, wasTaken: boolean, milliseconds: number): AppThunk =>
  (dispatch, getState) => {
    if (callNote.read(getState()).open?.id === id) dispatch(setOpenNote(null));
    void sendCallChatMessage({
      chatId,
      taskId,
      duration: Math.floor(milliseconds / 1000),
      from: 'ASKER',
      status: wasTaken ? StatusPhoneCall.Success : StatusPhoneCall.Missed,
    });
  };

/** Puts a call of the customer's into the chat that it belongs to, once it is over. */
export const noteCall =
  (client: CallClient, note: CallNote): AppThunk =>
  (dispatch) => {
    if (!note.chatId && !note.taskId) return;
    dispatch(setOpenNote(note));
    // Taken here, as the clocks of phone and service may differ.
    let joinedAt: number | undefined;
    const stop = client.subscribe(() => {
      const call = client.getCalls().find(({ id }) => id === note.id);
      if (call?.state === 'joined') joinedAt ??= Date.now();
      if (call && !isOver(call)) return;
      stop();
      // It has rung nowhere.
      if (call?.state === 'reconnectionFailed' && !call.startedAt) return void dispatch(setOpenNote(null));
      const wasTaken = call?.startedAt !== undefined || call?.endedBy === call?.to.id;
      dispatch(send(note, wasTaken, joinedAt === undefined ? 0 : Date.now() - joinedAt));
    });
  };

/** The app was closed during a call: the service knows how it went. */
export const noteEarlierCall =
  (client: CallClient, note: CallNote): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { to, startedAt, endedAt, endedBy } = (await client.recall(note.id)) ?? {};
    const length = startedAt && endedAt ? Date.parse(endedAt) - Date.parse(startedAt) : 0;
    dispatch(send(note, startedAt !== undefined || (to !== undefined && endedBy === to.id), length));
  };
