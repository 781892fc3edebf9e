import { ChatMessageAction, MessageFrom, StatusPhoneCall } from '../../src/lib/constants/chat.ts';
import type {
  ChatMember,
  ChatMessage,
  ChatSocketMessage,
  Conversation,
  ConversationSummary,
} from '../../src/lib/records/chat.ts';
import type { IsoCode, Locale } from '../../src/lib/records/common.ts';
import { type Customer, findCustomer } from '../customers.ts';
import { push } from '../messages.ts';
import type { World } from '../model.ts';
import type { Task, Tasker } from '../records.ts';
import type { Notice } from './inbox.ts';
import { KINDS } from './texts.ts';

/** What a customer and a tasker write to each other. */
export interface Chat {
  _id: string;
  customerId: string;
  country: IsoCode;
  /** Absent with a favourite, whom the customer can always write to. */
  taskId?: string;
  /** Who comes; the customer talks to the first one. */
  team: Tasker[];
  createdAt: string;
  /** The oldest first. */
  messages: ChatMessage[];
  /** Messages that the customer has not seen. */
  unread: number;
  /** Archived or deleted: it comes back with the next message. */
  isPutAway?: boolean;
}

export interface ChatState {
  chats: Chat[];
  /** What a yes to a request changes, by the message that asks for it; gone once nobody can say yes any more. */
  wishes: Map<string, Partial<Task>>;
  notices: Notice[];
  /** Of the engagement service, in its own form. */
  letters: unknown[];
}

export const firstChatState = (): ChatState => ({ chats: [], wishes: new Map(), notices: [], letters: [] });

const DAY = 86_400_000;
/** After the work somebody may still have to ask for a forgotten umbrella. */
const STAYS_OPEN = 7 * DAY;

const memberOf = ({ _id, name, avatar }: Tasker | Customer['user']): ChatMember => ({
  _id,
  name,
  avatar: avatar ?? '',
});

export const taskOf = (world: World, { taskId }: Chat) => world.tasks.find(({ _id }) => _id === taskId);

export const taskerOf = ({ team }: Chat): Tasker => {
  const [tasker] = team;
  if (!tasker) throw new Error('A chat needs a tasker');
  return tasker;
};

/** The last one, if the task has had several taskers. */
export const chatOfTask = (world: World, taskId: string) => world.chats.findLast((chat) => chat.taskId === taskId);

export function isOver(world: World, chat: Chat): boolean {
  if (!chat.taskId) return false;
  const task = taskOf(world, chat);
  if (!task?.acceptedTasker?.some(({ _id }) => _id === taskerOf(chat)._id)) return true;
  const end = Date.parse(task.date) + (task.duration ?? 0) * 3_600_000;
  return task.status === 'DONE' ? end + STAYS_OPEN < Number(world.clock.now()) : task.status !== 'CONFIRMED';
}

export function openChat(world: World, customerId: string, country: IsoCode, team: Tasker[], taskId?: string): Chat {
  const _id = world.id('chat');
  const chat: Chat = { _id, customerId, country, taskId, team, createdAt: world.clock.text(), messages: [], unread: 0 };
  world.chats.push(chat);
  return chat;
}

// Messages

const SOCKETS: Record<IsoCode, string> = {
  VN: 'v5/chat-server-vn',
  TH: 'v5/chat-server-th',
  ID: 'v5/chat-server-indo',
  MY: 'v5/chat-server-my',
};

function send(
  world: World,
  { _id: value, customerId, country }: Chat,
  data: ChatSocketMessage['data'],
  isPatch = false,
) {
  const action = isPatch ? { action: ChatMessageAction.UPDATE_CHAT_MESSAGE } : {};
  const message: ChatSocketMessage = { value, messageTo: [customerId], ...action, data };
  world.sockets.send(SOCKETS[country], message, customerId);
}

/** Notices of a start, an end or a welcome want nothing: no badge calls for them. */
const isHeard = ({ from, taskRequestData, messageBySystem }: ChatMessage): boolean =>
  from !== MessageFrom.System || taskRequestData !== undefined || messageBySystem?.key === 'REQUEST_REJECTED';

/** The badges of the task's own buttons. */
function count(world: World, chat: Chat) {
  const task = taskOf(world, chat);
  if (!task) return;
  const heard = chat.messages.filter(isHeard);
  const missed = heard
    .slice(heard.length - chat.unread)
    .filter(({ callData }) => callData?.status === StatusPhoneCall.Missed);
  task.numberOfMissingCalls = missed.length;
  task.numberOfUnreadMessages = chat.unread - missed.length;
}

export function markRead(world: World, chat: Chat) {
  chat.unread = 0;
  count(world, chat);
}

type Draft = Omit<ChatMessage, '_id' | 'createdAt'> & { _id?: string };

/** A message reaches everybody who listens; one of the tasker the customer's phone too. */
export function post(world: World, chat: Chat, draft: Draft): ChatMessage {
  const message: ChatMessage = { _id: world.id('message'), createdAt: world.clock.text(), ...draft };
  chat.messages.push(message);
  chat.isPutAway = false;
  chat.unread = message.from === MessageFrom.Deder ? 0 : chat.unread + Number(isHeard(message));
  count(world, chat);
  send(world, chat, message);
  const customer = findCustomer(world, chat.customerId);
  if (customer && message.from === MessageFrom.Tasker) {
    const body = summaryOf(message, customer.user.language);
    push(world, customer, { title: taskerOf(chat).name, body, data: { type: '28', chatId: chat._id } });
  }
  return message;
}

/** Something is new about a message; each field under its dotted path. */
export function patch(world: World, chat: Chat, message: ChatMessage, changes: Record<string, unknown>) {
  for (const [path, value] of Object.entries(changes)) {
    const names = path.split('.');
    const last = names.pop() ?? '';
    const record = names.reduce<Record<string, unknown>>((inner, name) => {
      inner[name] ??= {};
      return inner[name] as Record<string, unknown>;
    }, message);
    record[last] = value;
  }
  send(world, chat, { _id: message._id, ...changes }, true);
}

/** Of the taskers who work for a partner. */
const COMPANY = 'Green Home';
const SYSTEM: ChatMember = { _id: 'vindaro', name: 'Vindaro', avatar: '' };

export const postBySystem = (
  world: World,
  chat: Chat,
  messageBySystem: NonNullable<ChatMessage['messageBySystem']>,
  more: Pick<ChatMessage, 'taskRequestData'> = {},
) => post(world, chat, { from: MessageFrom.System, userId: SYSTEM._id, user: SYSTEM, messageBySystem, ...more });

// What the app gets

const CONTENTS = ['image', 'video', 'videoSummary', 'location', 'callData', 'preparedMessage'] as const;

/** One line for a list and for a notification. */
export function summaryOf(message: ChatMessage, language: Locale): string {
  const { messageBySystem, textActionData, type } = message;
  const kind = type ?? CONTENTS.find((name) => message[name]) ?? 'preparedMessage';
  const text = messageBySystem?.title ?? KINDS[kind];
  return message.message ?? textActionData?.text ?? text?.[language] ?? text?.en ?? '';
}

export function conversationOf(world: World, { user }: Customer, chat: Chat, messages: ChatMessage[]) {
  const tasker = taskerOf(chat);
  const task = taskOf(world, chat);
  const own = world.tasks.filter(({ askerId }) => askerId === user._id);
  const isTheirs = ({ _id }: Tasker) => _id === tasker._id;
  return {
    _id: chat._id,
    taskerInfo: { ...memberOf(tasker), gender: tasker.gender, ...(tasker.companyId && { employeeName: COMPANY }) },
    members: [user, ...chat.team].map(memberOf),
    messages,
    ...(chat.taskId
      ? { task }
      : {
          waitingTasksWithTasker: own.filter(
            ({ status, forceTasker }) => status === 'POSTED' && forceTasker && isTheirs(forceTasker),
          ),
          confirmedTasksWithTasker: own.filter(
            ({ status, acceptedTasker }) => status === 'CONFIRMED' && acceptedTasker?.some(isTheirs),
          ),
        }),
  } satisfies Conversation;
}

export function entryOf(world: World, { user }: Customer, chat: Chat): ConversationSummary {
  const last = chat.messages.at(-1);
  const tasker = taskerOf(chat);
  const task = taskOf(world, chat);
  return {
    chatId: chat._id,
    isoCode: chat.country,
    isRead: chat.unread === 0,
    createdAt: chat.createdAt,
    ...(last && {
      lastChatMessage: { message: summaryOf(last, user.language), createdAt: last.createdAt ?? chat.createdAt },
    }),
    ...(task
      ? {
          taskId: task._id,
          serviceName: task.service.name,
          serviceIcon: task.serviceIcon,
          serviceText: task.service.text,
          taskerId: tasker._id,
          taskerName: tasker.name,
          taskerAvatar: tasker.avatar,
          isPremiumTasker: tasker.isPremiumTasker,
        }
      : { members: [memberOf(user), { ...memberOf(tasker), isPremiumTasker: tasker.isPremiumTasker }] }),
  };
}
