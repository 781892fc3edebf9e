import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import { type ApiResult, answered } from '@/lib/backend/http';
import type { Look } from '@/lib/backend/intents';
import { newIn, seenIn } from '@/lib/backend/looks';
import { MessageFrom, StatusRequestData } from '@/lib/constants/chat.ts';
import { HAS_EXTRAS } from '@/lib/constants/countries.ts';
import { getIsoCodeGlobal } from '@/lib/globals';
import type { ExtraMoney } from '@/lib/records/changeRequests.ts';
import type {
  CallMessageRequest,
  ChatMessage,
  Conversation,
  ConversationSummary,
  MoreMessagesRequest,
  OpenChatRequest,
  SendMessageRequest,
  TranslateRequest,
} from '@/lib/records/chat.ts';
import type { TaskChangeSet } from '@/lib/records/task.ts';
import { seenInTask } from './tasks';

interface OneChat {
  chatId: string;
}

export const { getConversationAPI } = countryFamily(PATHS.apiAsker, {
  /** With its newest messages. */
  getConversationAPI: operation<[OpenChatRequest], Conversation | null>('get-chat-list-chat-message-v2', {
    keepsCountry: true,
  }),
});

const NEWEST = 20;

async function newestOf(which: { chatId?: string; taskId?: string }): Promise<ApiResult<readonly ChatMessage[]>> {
  const result = await getConversationAPI({ ...which, skip: 0, limit: NEWEST });
  return result.isSuccess ? answered(result.data?.messages ?? []) : result;
}

/** The customer's wish for another time stands in the chat about the booking. */
export const requestedInChat = ({ taskId }: { taskId: string }): Look<unknown> =>
  newIn(
    () => newestOf({ taskId }),
    (news) => news.some(({ from, requestData }) => from === MessageFrom.Deder && requestData),
  );

/** Reading and writing. Pages count from 1; one that is not full is the last. */
export const {
  getListChat,
  getMoreMessage,
  sendChatMessage,
  translateMessage,
  setIsReadChatMessage,
  archiveConversation,
  removeConversation,
  sendCallChatMessage,
  getTaskerServices,
  remindTasker,
} = countryFamily(PATHS.apiAsker, {
  getListChat: list<[page: { page: number; limit: number }], ConversationSummary>('get-list-chat-v2', {
    keepsCountry: true,
  }),
  getMoreMessage: operation<[MoreMessagesRequest], { messages?: ChatMessage[] } | null>('load-more-messages'),
  sendChatMessage: operation<[SendMessageRequest]>('send-chat-message-v2', {
    // Under the id that the app gave it.
    once: ({ chatId, _id }) =>
      seenIn(
        () => newestOf({ chatId }),
        (messages) => messages.some((message) => message._id === _id),
      ),
  }),
  translateMessage: operation<[TranslateRequest], { translatedText?: string } | null>('translate-message'),
  setIsReadChatMessage: operation<[OneChat]>('set-is-read-chat-message-v2'),
  archiveConversation: operation<[OneChat]>('archive-chat-message'),
  removeConversation: operation<[OneChat]>('delete-chat-message', { removes: true }),
  sendCallChatMessage: operation<[CallMessageRequest]>('send-call-chat-message', {
    once: 'harmless',
    only: HAS_EXTRAS,
  }),
  /** What a tasker can be booked for. */
  getTaskerServices: operation<[who: { taskerId: string; appVersion: string }], { serviceIds?: string[] } | null>(
    'get-tasker-services',
    { body: (who) => ({ isoCode: getIsoCodeGlobal(), ...who }) },
  ),
  /** A favourite who has not answered a booking yet. */
  remindTasker: operation<[OneChat & { taskerId: string; taskId: string }]>('send-noti-to-remind-favourite-tasker', {
    once: 'harmless',
    only: HAS_EXTRAS,
  }),
});

const HISTORY = { ...PATHS.apiAsker, ID: 'v5/api-service-indo', MY: 'v5/api-service-my' };

export const { getChatHistoryAPI } = countryFamily(HISTORY, {
  /** What was said about a task that is over. */
  getChatHistoryAPI: operation<[which: { chatId?: string; taskId?: string }], Conversation>(
    'get-chat-history-by-task',
    { body: ({ chatId, taskId }) => ({ ...(chatId ? { chatId } : { taskId }), version: 'v2' }), keepsCountry: true },
  ),
});

/** A wish to change the task, by the message that carries it. */
interface Wish {
  taskId: string;
  messageId: string;
}

type WishInChat = OneChat & { messageId: string };

/** The message says that it waits for no answer any more. */
const answeredInChat = ({ messageId, ...which }: { messageId: string; taskId?: string; chatId?: string }) =>
  seenIn<readonly ChatMessage[], unknown>(
    () => newestOf(which),
    (messages) => {
      const request = messages.find(({ _id }) => _id === messageId)?.requestData;
      return request && request.status !== StatusRequestData.Waiting;
    },
  );

/** What one side would like to change, and the other has to agree to. */
export const {
  askerCreateRequestUpdateDetailV4,
  getUpdateDetailExtraMoneyV4,
  approveRequestUpdateDetailV4,
  rejectRequestUpdateDetailV4,
  getIncreaseDurationExtraMoney,
  acceptSuggestionNewDateOption,
  rejectSuggestionNewDateOption,
} = countryFamily(PATHS.updateTask, {
  /** The customer asks the tasker for another time. */
  askerCreateRequestUpdateDetailV4: operation<[TaskChangeSet & { action: string }]>('asker-create-request', {
    once: requestedInChat,
  }),
  getUpdateDetailExtraMoneyV4: operation<[Wish], ExtraMoney>('get-extra-money'),
  approveRequestUpdateDetailV4: operation<[Wish]>('asker-approve-request', { once: answeredInChat }),
  rejectRequestUpdateDetailV4: operation<[WishInChat]>('asker-reject-request', { once: answeredInChat }),
  getIncreaseDurationExtraMoney: operation<[Wish], ExtraMoney>('get-increase-duration-extra-money'),
  /** A favourite who is busy has proposed another date. */
  acceptSuggestionNewDateOption: operation<[OneChat & { taskId: string; date: string; taskerId: string }]>(
    'asker-accept-new-date-option',
    {
      once: ({ taskId, date }) => seenInTask(taskId, (task) => Date.parse(task.date ?? '') === Date.parse(date)),
      only: HAS_EXTRAS,
    },
  ),
  rejectSuggestionNewDateOption: operation<[WishInChat & { taskId: string }]>('asker-reject-new-date-option', {
    once: 'harmless',
    only: HAS_EXTRAS,
  }),
});
