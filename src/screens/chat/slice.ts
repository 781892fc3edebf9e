import {
  getConversationAPI,
  getListChat,
  getMoreMessage,
  sendChatMessage,
  setIsReadChatMessage,
  translateMessage,
} from '@/api/chat';
import { getTaskWithTaskId } from '@/api/tasks';
import { type ApiResult, answered, failed } from '@/lib/backend/http';
import { renew } from '@/lib/backend/loaded';
import { ChatMessageAction, MessageFrom, TypeCustomMessage } from '@/lib/constants/chat.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import type { GalleryFile } from '@/lib/dialogs/holders';
import { getLocaleGlobal } from '@/lib/globals';
import { GalleryType } from '@/lib/photos/imageHelpers';
import { uploadFile } from '@/lib/photos/uploads';
import type { ChatMessage, ChatSocketMessage, OpenChatRequest, SendMessageRequest } from '@/lib/records/chat.ts';
import { postToWebhook } from '@/lib/reports/reports';
import { latest } from '@/lib/tools/latest';
import { updateValueObjectByPath } from '@/lib/tools/objects';
import { randomId } from '@/platform/random/id';
import { setBadgeTabNotificationMessage } from '@/state/app/app';
import { slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';
import { type KnownConversation, withBooking } from './conversation';

/** A photo or a video of the phone. */
export type LocalFile = Pick<GalleryFile, 'uri' | 'name' | 'type'> & { duration?: number };

/** On its way to the tasker, or kept because it has not got there. */
export interface Outgoing extends SendMessageRequest {
  createdAt: string;
  /** Stored first: until then it shows from where it lies on the phone. */
  file?: LocalFile;
  hasFailed?: boolean;
}

/** A chat that was opened in this run. */
export interface KnownChat {
  /** Its messages, newest first, go back as far as was asked for. */
  conversation: KnownConversation;
  /** Whether the backend may have older messages. */
  loadEarlier: boolean;
  /** Nothing more can be said there. */
  isOver?: boolean;
}

export interface ChatState {
  /** By their ids, whichever of them shows. */
  chats: Readonly<Record<string, KnownChat>>;
  /** Of all chats. What was written waits until the backend has it, also over a restart. */
  outbox: readonly Outgoing[];
}

declare module '@/state/slice' {
  interface RootState {
    chat?: ChatState;
  }
}

const first: ChatState = { chats: {}, outbox: [] };

/** Nothing is on its way when the app starts. A browser forgets the photos that were chosen in it. */
const waiting = (outbox: readonly Outgoing[]): Outgoing[] =>
  outbox.filter(({ file }) => !file?.uri.startsWith('blob:')).map((one) => ({ ...one, hasFailed: true }));

export const chat = slice(
  'chat',
  { of: 'customer', saved: true, atRest: ({ outbox }) => ({ chats: {}, outbox: waiting(outbox) }) },
  first,
  {
    setChats: 'chats',
    setOutbox: 'outbox',
  },
);
const { setChats, setOutbox } = chat.actions;

/** How a conversation is named: by itself or by the task that it is about. */
export interface Which {
  chatId?: string;
  taskId?: string;
}

/** A task whose tasker has changed has a newer chat. */
export const knownChat = ({ chats }: ChatState, { chatId, taskId }: Which): KnownChat | undefined =>
  chatId ? chats[chatId] : Object.values(chats).findLast(({ conversation }) => conversation.task?._id === taskId);

const REFUSALS = {
  CONVERSATION_DONE: 'CHAT_IS_END',
  NOT_HAVE_PERMISSION: 'CHAT_PERMISSTION',
  CAN_NOT_GET_LIST_CHAT: 'CHAT_NOT_FOUND',
} as const;

/** Why there is nothing more to read or to write there; undefined where another try may help. */
export const reasonOf = (result: ApiResult): (typeof REFUSALS)[keyof typeof REFUSALS] | undefined =>
  result.isSuccess ? undefined : REFUSALS[result.error?.code as keyof typeof REFUSALS];

const PAGE = 20;
const isFull = (messages: readonly unknown[] = []) => messages.length >= PAGE;

const newAsk = () =>
  latest(async (request: OpenChatRequest, taskId?: string): Promise<ApiResult<KnownConversation>> => {
    const result = await getConversationAPI(request);
    if (!result.isSuccess) return result;
    return result.data?._id ? withBooking(answered(result.data), taskId) : failed({ code: 'CAN_NOT_GET_LIST_CHAT' });
  });
const asks = new Map<string, ReturnType<typeof newAsk>>();

/** Of several questions about one chat, the newest answer counts. */
function ask({ chatId, taskId }: Which, about = taskId) {
  const name = chatId ?? `task ${taskId}`;
  const own = asks.get(name) ?? newAsk();
  asks.set(name, own);
  return own({ chatId, taskId, skip: 0, limit: PAGE }, about);
}

/** Takes a chat over. What the backend has is sent, whatever became of the answer. */
const keep =
  (known: KnownChat): AppThunk =>
  (dispatch, getState) => {
    const { chats, outbox } = chat.read(getState());
    const { _id: chatId, messages } = known.conversation;
    dispatch(setChats({ ...chats, [chatId]: known }));
    const ids = new Set(messages.map(({ _id }) => _id));
    if (outbox.some(({ _id }) => ids.has(_id))) dispatch(setOutbox(outbox.filter(({ _id }) => !ids.has(_id))));
  };

/** What the socket has brought while the newest page was on its way. */
function arrivedSince(then: KnownConversation | undefined, now: KnownConversation): readonly ChatMessage[] {
  if (!then) return [];
  const known = new Set(then.messages.map(({ _id }) => _id));
  const end = now.messages.findIndex(({ _id }) => known.has(_id));
  return end < 0 ? now.messages : now.messages.slice(0, end);
}

/** Opens a chat, or brings a known one up to date: what is known of it and older than its newest page stays. */
export const getConversation =
  (which: Which): AppThunk<Promise<ApiResult<KnownConversation> | undefined>> =>
  async (dispatch, getState) => {
    const then = knownChat(chat.read(getState()), which)?.conversation;
    const result = await ask(which, then?.task?._id);
    if (!result) return undefined;
    if (!result.isSuccess) {
      postToWebhook({ error: result.error, params: which });
      return result;
    }
    const { messages, ...rest } = result.data;
    const before = knownChat(chat.read(getState()), { chatId: rest._id });
    const merged = before ? renew(messages, before.conversation.messages) : null;
    const ids = new Set(messages.map(({ _id }) => _id));
    const arrived = before ? arrivedSince(then, before.conversation).filter(({ _id }) => !ids.has(_id)) : [];
    const conversation = { ...rest, messages: [...arrived, ...(merged ?? messages)] };
    dispatch(keep({ conversation, loadEarlier: before && merged ? before.loadEarlier : isFull(messages) }));
    return result;
  };

const change =
  (chatId: string, edit: (messages: ChatMessage[]) => ChatMessage[]): AppThunk =>
  (dispatch, getState) => {
    const known = knownChat(chat.read(getState()), { chatId });
    if (!known) return;
    const messages = edit(known.conversation.messages);
    if (messages !== known.conversation.messages) {
      dispatch(keep({ ...known, conversation: { ...known.conversation, messages } }));
    }
  };

/** The backend takes no more for it. What has become of its task shows, too. */
export const endChat =
  (which: Which): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const read = () => knownChat(chat.read(getState()), which);
    const taskId = read()?.conversation.task?._id;
    const { data: task } = taskId ? await getTaskWithTaskId(taskId) : {};
    const known = read();
    if (!known) return;
    const { conversation } = known;
    const now = task && conversation.task && { task: { ...conversation.task, status: task.status } };
    dispatch(keep({ ...known, conversation: { ...conversation, ...now }, isOver: true }));
  };

/** False when the page could not be had. */
export const loadMoreMessage =
  (chatId: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const read = () => knownChat(chat.read(getState()), { chatId });
    const shown = read();
    if (!shown?.loadEarlier) return true;
    const result = await getMoreMessage({ chatId, skip: shown.conversation.messages.length, limit: PAGE });
    if (!result.isSuccess) return false;
    const { messages: page = [] } = result.data ?? {};
    const known = read() ?? shown;
    const { conversation } = known;
    const ids = new Set(conversation.messages.map(({ _id }) => _id));
    const messages = [...conversation.messages, ...page.filter(({ _id }) => !ids.has(_id))];
    dispatch(keep({ ...known, conversation: { ...conversation, messages }, loadEarlier: isFull(page) }));
    return true;
  };

/** A message with what is new about it, each change under its dotted path. */
const patched = (message: ChatMessage, changes: object): ChatMessage =>
  Object.entries(changes).reduce(
    (object, [path, value]) => updateValueObjectByPath({ object, path, value }) ?? object,
    message,
  );

const put = (messages: ChatMessage[], message: ChatMessage): ChatMessage[] =>
  messages.some(({ _id }) => _id === message._id)
    ? messages.map((one) => (one._id === message._id ? message : one))
    : [message, ...messages];

/** What the chats' socket tells. Answers with the chat's id when it was about a known one. */
export const receiveChatMessage =
  (frame: unknown): AppThunk<string | null> =>
  (dispatch, getState) => {
    const { value, messageTo, action, data } = (frame ?? {}) as Partial<ChatSocketMessage>;
    const userId = getState().app.user?._id ?? '';
    const read = () => knownChat(chat.read(getState()), { chatId: value ?? '' });
    if (!value || !read() || typeof data?._id !== 'string' || (messageTo && !messageTo.includes(userId))) return null;
    const edit = (messages: ChatMessage[]) =>
      action === ChatMessageAction.UPDATE_CHAT_MESSAGE
        ? messages.map((message) => (message._id === data._id ? patched(message, data) : message))
        : put(messages, data as unknown as ChatMessage);
    dispatch(change(value, edit));
    const known = read();
    const task = known?.conversation.task;
    // Of all that happens to the task this alone can't be loaded: the chat is over.
    if (data.type === TypeCustomMessage.TaskIsCancelled && task) {
      const conversation = { ...known.conversation, task: { ...task, status: 'CANCELED' as const } };
      dispatch(keep({ ...known, conversation, isOver: true }));
    }
    return value;
  };

export const markRead =
  (chatId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isSuccess } = await setIsReadChatMessage({ chatId });
    // It may have been what the tab of the messages has its dot for.
    if (!isSuccess || !getState().app.badgeTabNotificationMessage) return;
    const chats = await getListChat({ page: 1, limit: PAGE });
    if (chats.isSuccess) dispatch(setBadgeTabNotificationMessage(chats.data.filter(({ isRead }) => !isRead).length));
  };

// Sending

export type Content = Omit<SendMessageRequest, '_id' | 'chatId'> & Pick<Outgoing, 'file'>;

export const contentOf = ({ type, duration = 0 }: LocalFile, link: string): Content =>
  type === GalleryType.image ? { image: link } : { video: link, videoSummary: { link, duration: Math.ceil(duration) } };

async function store(file: LocalFile): Promise<Content | undefined> {
  const named = { uri: file.uri, type: file.type, name: `${randomId()}-${file.name}` };
  const link = await uploadFile(named, 'asker-chat');
  return link ? contentOf(file, link) : undefined;
}

const without = (outbox: readonly Outgoing[], id: string) => outbox.filter(({ _id }) => _id !== id);

const deliver =
  (message: Outgoing, stored?: Content): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { createdAt, hasFailed: _, file, ...words } = message;
    const isWaiting = () => chat.read(getState()).outbox.some(({ _id }) => _id === message._id);
    // Its writer may have logged out before its turn came: nobody else sends it.
    if (!isWaiting()) return;
    const request = { ...words, ...stored };
    const result = file && !stored ? failed(null) : await sendChatMessage(request);
    if (!isWaiting()) return;
    const { outbox } = chat.read(getState());
    if (!result.isSuccess) {
      const reason = reasonOf(result);
      // Of several photos, one says it for all.
      const isTold = outbox.some(({ chatId, hasFailed }) => hasFailed && chatId === message.chatId);
      if (reason) void dispatch(endChat({ chatId: message.chatId }));
      if (reason && !isTold) void tell(reason);
      const mark = (one: Outgoing) => (one._id === message._id ? { ...one, hasFailed: true } : one);
      return void dispatch(setOutbox(outbox.map(mark)));
    }
    const { chatId, ...content } = request;
    const sent: ChatMessage = { ...content, createdAt, from: MessageFrom.Deder, userId: getState().app.user?._id };
    // The socket may have brought it back already.
    dispatch(
      change(chatId, (messages) => (messages.some(({ _id }) => _id === sent._id) ? messages : put(messages, sent))),
    );
    dispatch(setOutbox(without(chat.read(getState()).outbox, message._id)));
  };

// One after the other in each chat, so that they arrive as they were written.
const queues = new Map<string, Promise<unknown>>();

const send =
  (message: Outgoing): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    dispatch(setOutbox([...without(chat.read(getState()).outbox, message._id), message]));
    // Words don't wait for a photo that takes its time.
    const stored = message.file && (await store(message.file));
    const delivery = (queues.get(message.chatId) ?? Promise.resolve()).then(() => dispatch(deliver(message, stored)));
    queues.set(message.chatId, delivery);
    return delivery;
  };

export const sendMessage = (chatId: string, content: Content): AppThunk<Promise<unknown>> =>
  send({ ...content, chatId, _id: randomId(), createdAt: new Date().toISOString() });

export const sendAgain = (message: Outgoing): AppThunk<Promise<unknown>> => send({ ...message, hasFailed: false });

/** Into the language of the app. */
export const translate =
  (chatId: string, messageId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const result = await translateMessage({ chatId, messageId, language: getLocaleGlobal() });
    if (!result.isSuccess) return handleError(result.error);
    const { translatedText } = result.data ?? {};
    const edit = (message: ChatMessage) => (message._id === messageId ? { ...message, translatedText } : message);
    dispatch(change(chatId, (messages) => messages.map(edit)));
  };
