import { MessageFrom } from '@/lib/constants/chat.ts';
import { dayjs } from '@/lib/dates/zonedDate';
import type { ChatMember, ChatMessage } from '@/lib/records/chat.ts';
import { isTextKey, translate } from '@/lib/translations';
import type { KnownConversation } from './conversation';
import type { Outgoing } from './slice';

/** A message as it stands among its neighbours. */
export interface Line {
  _id: string;
  message: ChatMessage;
  /** Not at the tasker's yet. */
  outgoing?: Outgoing;
  isMine: boolean;
  /** Its day stands above it. */
  isNewDay: boolean;
  /** Somebody else has written the one before, or it was on another day. */
  isFirstOfRun: boolean;
  isLastOfRun: boolean;
}

const asMessage = (outgoing: Outgoing): ChatMessage => ({ ...outgoing, from: MessageFrom.Deder });

const sideOf = ({ from, userId, messageBySystem }: ChatMessage, isMine: boolean) =>
  messageBySystem ? 'system' : isMine ? 'mine' : `${from} ${userId}`;

type About = Omit<KnownConversation, 'messages'>;

/** Who wrote or called. System messages contain their sender, others the id of a member. Without either, it is the tasker. */
export const getSender = ({ from, user, userId }: ChatMessage, { members, taskerInfo }: About): ChatMember =>
  (from === MessageFrom.System ? user : members.find(({ _id }) => _id === userId)) ?? taskerInfo;

/** The sender's name, as a screen reader says it. */
export const writerOf = (message: ChatMessage, about: About): string =>
  message.from === MessageFrom.Deder ? translate('CHAT.YOU') : getSender(message, about).name;

/** The words of a message, in the reader's language where they are ready ones. */
export const writtenIn = ({ message = '', preparedMessage = '' }: ChatMessage): string =>
  isTextKey(preparedMessage) ? translate(preparedMessage) : message;

/** A ready text that is new to this app, without words of its own. */
export const isUnknown = (message: ChatMessage): boolean => Boolean(message.preparedMessage) && !writtenIn(message);

/** From the oldest to the newest, with what is still on its way at the end. */
export function linesOf({ _id, messages }: KnownConversation, outbox: readonly Outgoing[]): Line[] {
  const known = new Set(messages.map((message) => message._id));
  const waiting = outbox.filter((one) => one.chatId === _id && !known.has(one._id));
  const all = [
    ...messages.toReversed().flatMap((message) => (isUnknown(message) ? [] : { message, outgoing: undefined })),
    ...waiting.map((outgoing) => ({ message: asMessage(outgoing), outgoing })),
  ].map(({ message, outgoing }) => {
    const isMine = message.from === MessageFrom.Deder;
    const writer = sideOf(message, isMine);
    return { message, outgoing, isMine, writer, day: dayjs(message.createdAt).format('YYYY-MM-DD') };
  });
  const today = dayjs().format('YYYY-MM-DD');
  return all.map(({ writer, day, ...line }, index) => {
    const [older, newer] = [all[index - 1], all[index + 1]];
    return {
      ...line,
      _id: line.message._id,
      isNewDay: day !== (older?.day ?? today),
      isFirstOfRun: writer !== older?.writer || day !== older.day,
      isLastOfRun: writer !== newer?.writer || day !== newer.day,
    };
  });
}
