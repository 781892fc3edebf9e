import { useEffect, useEffectEvent, useRef } from 'react';
import { MessageFrom, StatusPhoneCall } from '@/lib/constants/chat.ts';
import { tellNews } from '@/lib/news';
import type { ChatMessage } from '@/lib/records/chat.ts';
import { getTextWithLocale, translate } from '@/lib/translations';
import { say } from '@/platform/focus';
import type { KnownConversation } from './conversation';
import { isUnknown, writerOf, writtenIn } from './lines';
import { wishIn } from './requests';
import type { Outgoing } from './slice';

const wordsOf = (message: ChatMessage): string =>
  wishIn(message) ??
  (writtenIn(message) ||
    getTextWithLocale(message.messageBySystem?.title) ||
    translate(message.callData ? 'CHAT_FAV.MISSED_CALL' : 'CHAT_NEW_MESSAGE_CLICK'));

/** In an open chat whatever arrives is read out, and what could not be sent is told. */
export function useToldMessages(conversation: KnownConversation, outbox: readonly Outgoing[]): void {
  const { messages, task, _id: chatId } = conversation;
  const newest = messages[0]?._id;
  const told = useRef(newest);
  const tell = useEffectEvent(() => {
    const end = messages.findIndex(({ _id }) => _id === told.current);
    for (const message of messages.slice(0, Math.max(end, 1)).toReversed()) {
      // Who has talked knows of the call.
      if (isUnknown(message) || message.callData?.status === StatusPhoneCall.Success) continue;
      const words = wordsOf(message);
      if (message.from === MessageFrom.System) tellNews('chat', task?._id ?? chatId, words);
      else if (message.from === MessageFrom.Tasker) say(`${writerOf(message, conversation)}: ${words}`);
    }
  });
  useEffect(() => {
    if (newest && told.current !== newest) tell();
    told.current = newest;
  }, [newest]);

  const unsent = outbox.filter((one) => one.chatId === chatId && one.hasFailed).length;
  const known = useRef(unsent);
  useEffect(() => {
    if (unsent > known.current) say(translate('CHAT.NOT_SENT'));
    known.current = unsent;
  }, [unsent]);
}
