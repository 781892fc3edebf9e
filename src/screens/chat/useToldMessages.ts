/*
 * Speaks for screen readers while a chat is open: new messages, the answer to a request for
 * another time, and messages that could not be sent. Each of these keeps what it saw last in a ref
 * and compares it in an effect, so the first render is silent and only a change is heard. The ref
 * is moved on after the comparison, never before it.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { MessageFrom, StatusPhoneCall, StatusRequestData, TypeCustomMessage } from '@/lib/constants/chat.ts';
import { tellNews } from '@/lib/news';
import type { ChatMessage } from '@/lib/records/chat.ts';
import { getTextWithLocale, translate } from '@/lib/translations';
import { say } from '@/platform/focus';
import { wordsOfRequest } from '@/state/tasks/news';
import type { KnownConversation } from './conversation';
import { isUnknown, writerOf, writtenIn } from './lines';
import { wishIn } from './requests';
import type { Outgoing } from './slice';

/**
 * The first that applies wins: the wish of a request, the written text, the title of a system
 * message, then a general phrase. From the written text on, an empty string counts as nothing and
 * the next one is tried.
 */
const wordsOf = (message: ChatMessage): string =>
  wishIn(message) ??
  (writtenIn(message) ||
    getTextWithLocale(message.messageBySystem?.title) ||
    translate(message.callData ? 'CHAT_FAV.MISSED_CALL' : 'CHAT_NEW_MESSAGE_CLICK'));

/** Announces the tasker's answer to a request for another time. Screen readers don't notice that the card's text changes. */
function useToldAnswer({ messages, task }: KnownConversation): void {
  // The newest message comes first, so this finds the latest request.
  const request = messages.find(({ type }) => type === TypeCustomMessage.UpdateDateTime);
  const status = request?.requestData?.status;
  const wasWaiting = useRef(false);
  // An effect event sees the current task without making the effect run again whenever the task
  // changes.
  const tell = useEffectEvent(() => {
    if (task) tellNews('answer', task._id, wordsOfRequest(task, status).replaceAll('**', ''));
  });
  useEffect(() => {
    const isWaiting = status === StatusRequestData.Waiting;
    // Only the step away from waiting counts: WAITING then REJECTED speaks, while a chat opened
    // with REJECTED stays silent, since the ref starts as false.
    if (wasWaiting.current && !isWaiting) tell();
    wasWaiting.current = isWaiting;
  }, [status]);
}

/** In an open chat whatever arrives is read out, and what could not be sent is told. */
export function useToldMessages(conversation: KnownConversation, outbox: readonly Outgoing[]): void {
  const { messages, task, _id: chatId } = conversation;
  useToldAnswer(conversation);
  const newest = messages[0]?._id;
  const told = useRef(newest);
  const tell = useEffectEvent(() => {
    // If the last told message is now at index 2, those at 1 and 0 are read, the older one first.
    // If it is no longer in the list, findIndex gives -1, and the maximum of 1 reads the newest
    // alone instead of nothing.
    const end = messages.findIndex(({ _id }) => _id === told.current);
    for (const message of messages.slice(0, Math.max(end, 1)).toReversed()) {
      // Who has talked knows of the call.
      if (isUnknown(message) || message.callData?.status === StatusPhoneCall.Success) continue;
      const words = wordsOf(message);
      // The customer's own messages match neither branch and are not read back.
      if (message.from === MessageFrom.System) tellNews('chat', task?._id ?? chatId, words);
      else if (message.from === MessageFrom.Tasker) say(`${writerOf(message, conversation)}: ${words}`);
    }
  });
  useEffect(() => {
    // The ref still holds the old id while tell runs, as that is where reading stops.
    if (newest && told.current !== newest) tell();
    told.current = newest;
  }, [newest]);

  const unsent = outbox.filter((one) => one.chatId === chatId && one.hasFailed).length;
  const known = useRef(unsent);
  useEffect(() => {
    // Going from 1 to 2 speaks, going back to 1 does not. The ref follows downwards too, so the
    // next failure is heard again.
    if (unsent > known.current) say(translate('CHAT.NOT_SENT'));
    known.current = unsent;
  }, [unsent]);
}
