import { sendCallChatMessage } from '@/api/chat';
import { StatusPhoneCall } from '@/lib/constants/chat.ts';
import type { CallClient } from '@/platform/calls';
import type { CallRequest } from '@/state/app/voiceCalls';
import { isOver } from './callingState';

/** Puts a call of the customer's into the chat that it belongs to, once it is over. */
export function noteCall(client: CallClient, id: string, { chatId, taskId }: Omit<CallRequest, 'aliasTo'>): void {
  if (!chatId && !taskId) return;
  // Taken here, as the clocks of phone and service may differ.
  let joinedAt: number | undefined;
  const stop = client.subscribe(() => {
    const call = client.getCalls().find((known) => known.id === id);
    if (call?.state === 'joined') joinedAt ??= Date.now();
    if (call && !isOver(call)) return;
    stop();
    const wasTaken = call?.startedAt !== undefined || call?.endedBy === call?.to.id;
    void sendCallChatMessage({
      chatId,
      taskId,
      duration: joinedAt === undefined ? 0 : Math.floor((Date.now() - joinedAt) / 1000),
      from: 'ASKER',
      status: wasTaken ? StatusPhoneCall.Success : StatusPhoneCall.Missed,
    });
  });
}
