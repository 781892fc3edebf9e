import {
  getConversationAPI,
  getListChat,
  getMoreMessage,
  sendChatMessage,
  setIsReadChatMessage,
  translateMessage,
} from '@/api/chat';
import { type ApiResult, failed } from '@/lib/backend/http';
import { renew } from '@/lib/backend/loaded';
import { ChatMessageAction, MessageFrom, TypeCustomMessage } from '@/lib/constants/chat.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import type { GalleryFile } from '@/lib/dialogs/holders';
import { getLocaleGlobal } from '@/lib/globals';
import { GalleryType } from '@/lib/photos/imageHelpers';
import { uploadFile } from '@/lib/photos/uploads';
import type {
  ChatMessage,
  ChatSocketMessage,
  Conversation,
  OpenChatRequest,
  SendMessageRequest,
} from '@/lib/records/chat.ts';
import { postToWebhook } from '@/lib/reports/reports';
import { latest } from '@/lib/tools/latest';
import { updateValueObjectByPath } from '@/lib/tools/objects';
import { randomId } from '@/platform/random/id';
import { setBadgeTabNotificationMessage } from '@/state/app/app';
import { slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

/** A photo or a video of the phone. */
export type LocalFile = Pick<GalleryFile, 'uri' | 'name' | 'type'> & { duration?: number };

/** On its way to the tasker, or kept because it has not got there. */
export interface Outgoing extends SendMessageRequest {
  createdAt: string;
  /** Stored first: until then it shows from where it lies on the phone. */
  file?: LocalFile;
  hasFailed?: boolean;
}

export interface ChatState {
  /** The one that was opened last; its messages, newest first, go back as far as was asked for. */
  conversation: Conversation | null;
  /** Whether the backend may have older messages. */
  loadEarlier: boolean;
  outbox: readonly Outgoing[];
}

declare module '@/state/slice' {
  interface RootState {
    chat?: ChatState;
  }
}

const first: ChatState = { conversation: null, loadEarlier: true, outbox: [] };

export const chat = slice('chat', { of: 'customer', saved: false }, first, {
  setConversation: ['conversation', 'CHAT/SET_CONVERSATION'],
  setLoadEarlier: ['loadEarlier', 'CHAT/SER_LOAD_EARLIER'],
  setOutbox: ['outbox', 'CHAT/SET_OUTBOX'],
});
const { setConversation, setLoadEarlier, setOutbox } = chat.actions;

/** How a conversation is named: by itself or by the task that it is about. */
export interface Which {
  chatId?: string;
  taskId?: string;
}

export const isOf = (conversation: Conversation | null, { chatId, taskId }: Which): conversation is Conversation =>
  conversation !== null && (chatId ? conversation._id === chatId : conversation.task?._id === taskId);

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

const ask = latest(async (request: OpenChatRequest): Promise<ApiResult<Conversation>> => {
  const result = await getConversationAPI(request);
  return result.isSuccess && !result.data?._id ? failed({ code: 'CAN_NOT_GET_LIST_CHAT' }) : result;
});

/** What the socket has brought while the newest page was on its way. */
function arrivedSince(then: Conversation | null, now: Conversation): readonly ChatMessage[] {
  if (now._id !== then?._id) return [];
  const known = new Set(then.messages.map(({ _id }) => _id));
  const end = now.messages.findIndex(({ _id }) => known.has(_id));
  return end < 0 ? now.messages : now.messages.slice(0, end);
}

/** Opens a conversation, or brings the open one up to date: what is known of it and older than its newest page stays. */
export const getConversation =
  (which: Which): AppThunk<Promise<ApiResult<Conversation> | undefined>> =>
  async (dispatch, getState) => {
    const { conversation: shown } = chat.read(getState());
    const result = await ask({ ...which, skip: 0, limit: PAGE });
    // Another chat was opened meanwhile.
    if (!result) return undefined;
    if (!result.isSuccess) {
      postToWebhook({ error: result.error, params: which });
      return result;
    }
    const { messages = [], ...rest } = result.data;
    const { conversation: before } = chat.read(getState());
    const isOpen = before?._id === rest._id;
    const merged = isOpen ? renew(messages, before.messages) : null;
    const ids = new Set(messages.map(({ _id }) => _id));
    const arrived = isOpen ? arrivedSince(shown, before).filter(({ _id }) => !ids.has(_id)) : [];
    dispatch(setConversation({ ...rest, messages: [...arrived, ...(merged ?? messages)] }));
    if (!merged) dispatch(setLoadEarlier(isFull(messages)));
    return result;
  };

const change =
  (chatId: string, edit: (messages: ChatMessage[]) => ChatMessage[]): AppThunk =>
  (dispatch, getState) => {
    const { conversation } = chat.read(getState());
    if (conversation?._id !== chatId) return;
    const messages = edit(conversation.messages);
    if (messages !== conversation.messages) dispatch(setConversation({ ...conversation, messages }));
  };

/** False when the page could not be had. */
export const loadMoreMessage = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { conversation, loadEarlier } = chat.read(getState());
  if (!conversation || !loadEarlier) return true;
  const { _id: chatId, messages: shown } = conversation;
  const result = await getMoreMessage({ chatId, skip: shown.length, limit: PAGE });
  if (!result.isSuccess) return false;
  const { messages: page = [] } = result.data ?? {};
  dispatch(
    change(chatId, (messages) => {
      const known = new Set(messages.map(({ _id }) => _id));
      return [...messages, ...page.filter(({ _id }) => !known.has(_id))];
    }),
  );
  if (chat.read(getState()).conversation?._id === chatId) dispatch(setLoadEarlier(isFull(page)));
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

/** What the chat's socket tells. Answers with the chat's id when it was about the open one. */
export const receiveChatMessage =
  (frame: unknown): AppThunk<string | null> =>
  (dispatch, getState) => {
    const { value, messageTo, action, data } = (frame ?? {}) as Partial<ChatSocketMessage>;
    const userId = getState().app.user?._id ?? '';
    const isOurs = value !== undefined && value === chat.read(getState()).conversation?._id;
    if (!isOurs || typeof data?._id !== 'string' || (messageTo && !messageTo.includes(userId))) return null;
    const edit = (messages: ChatMessage[]) =>
      action === ChatMessageAction.UPDATE_CHAT_MESSAGE
        ? messages.map((message) => (message._id === data._id ? patched(message, data) : message))
        : put(messages, data as unknown as ChatMessage);
    dispatch(change(value, edit));
    const { conversation } = chat.read(getState());
    // Of all that happens to the task this alone can't be loaded: the chat is over.
    if (data.type === TypeCustomMessage.TaskIsCancelled && conversation?.task) {
      dispatch(setConversation({ ...conversation, task: { ...conversation.task, status: 'CANCELED' } }));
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
  const link = await uploadFile(named, 'asker-chat/');
  return link ? contentOf(file, link) : undefined;
}

const without = (outbox: readonly Outgoing[], id: string) => outbox.filter(({ _id }) => _id !== id);

const deliver =
  (message: Outgoing): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { createdAt, hasFailed: _, file, ...words } = message;
    const isWaiting = () => chat.read(getState()).outbox.some(({ _id }) => _id === message._id);
    // Its writer may have logged out before its turn came: nobody else sends it.
    if (!isWaiting()) return;
    const stored = file && (await store(file));
    const request = { ...words, ...stored };
    const result = file && !stored ? failed(null) : await sendChatMessage(request);
    if (!isWaiting()) return;
    const { outbox } = chat.read(getState());
    if (!result.isSuccess) {
      const reason = reasonOf(result);
      // Of several photos, one says it for all.
      const isTold = outbox.some(({ chatId, hasFailed }) => hasFailed && chatId === message.chatId);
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
    dispatch(setOutbox(without(outbox, message._id)));
  };

// One after the other, so that they arrive as they were written.
let line: Promise<unknown> = Promise.resolve();

const send =
  (message: Outgoing): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    dispatch(setOutbox([...without(chat.read(getState()).outbox, message._id), message]));
    line = line.then(() => dispatch(deliver(message)));
    return line;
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
