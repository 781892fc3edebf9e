import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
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

const sentOutsideMalaysia = { once: true, only: ['VN', 'TH', 'ID'] } as const;

interface OneChat {
  chatId: string;
}

/** Reading and writing. Pages count from 1; one that is not full is the last. */
export const {
  getListChat,
  getConversationAPI,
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
  /** With its newest messages. */
  getConversationAPI: operation<[OpenChatRequest], Conversation>('get-chat-list-chat-message-v2', {
    keepsCountry: true,
  }),
  getMoreMessage: operation<[MoreMessagesRequest], { messages?: ChatMessage[] }>('load-more-messages'),
  sendChatMessage: operation<[SendMessageRequest]>('send-chat-message-v2', { once: true }),
  translateMessage: operation<[TranslateRequest], { translatedText?: string }>('translate-message'),
  setIsReadChatMessage: operation<[OneChat]>('set-is-read-chat-message-v2'),
  archiveConversation: operation<[OneChat]>('archive-chat-message'),
  removeConversation: operation<[OneChat]>('delete-chat-message', { removes: true }),
  sendCallChatMessage: operation<[CallMessageRequest]>('send-call-chat-message', sentOutsideMalaysia),
  /** What a tasker can be booked for. */
  getTaskerServices: operation<[who: { taskerId: string; appVersion: string }], { serviceIds?: string[] }>(
    'get-tasker-services',
    { body: (who) => ({ isoCode: getIsoCodeGlobal(), ...who }) },
  ),
  /** A favourite who has not answered a booking yet. */
  remindTasker: operation<[OneChat & { taskerId: string; taskId: string }]>(
    'send-noti-to-remind-favourite-tasker',
    sentOutsideMalaysia,
  ),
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

/** What one side would like to change, and the other has to agree to. */
export const {
  askerCreateRequestUpdateDetailV4,
  getUpdateDetailExtraMoneyV4,
  approveRequestUpdateDetailV4,
  rejectRequestUpdateDetailV4,
  getIncreaseDurationExtraMoney,
  approveRequestIncreaseDuration,
  rejectRequestIncreaseDuration,
  getUpdateDetailExtraMoney,
  approveUpdateDetailRequest,
  rejectUpdateDetailRequest,
  acceptSuggestionNewDateOption,
  rejectSuggestionNewDateOption,
} = countryFamily(PATHS.updateTask, {
  /** The customer asks the tasker for another time. */
  askerCreateRequestUpdateDetailV4: operation<[TaskChangeSet & { action: string }]>('asker-create-request', {
    once: true,
  }),
  getUpdateDetailExtraMoneyV4: operation<[Wish], ExtraMoney>('get-extra-money'),
  approveRequestUpdateDetailV4: operation<[Wish]>('asker-approve-request', { once: true }),
  rejectRequestUpdateDetailV4: operation<[WishInChat]>('asker-reject-request', { once: true }),
  getIncreaseDurationExtraMoney: operation<[Wish], ExtraMoney>('get-increase-duration-extra-money'),
  approveRequestIncreaseDuration: operation<[Wish]>('asker-approve-increase-duration-request', { once: true }),
  rejectRequestIncreaseDuration: operation<[WishInChat]>('asker-reject-increase-duration-request', { once: true }),
  getUpdateDetailExtraMoney: operation<[Wish], ExtraMoney>('get-update-detail-extra-money'),
  approveUpdateDetailRequest: operation<[Wish]>('asker-approve-update-detail-request', { once: true }),
  rejectUpdateDetailRequest: operation<[WishInChat]>('asker-reject-update-detail-request', { once: true }),
  /** A favourite who is busy has proposed another date. */
  acceptSuggestionNewDateOption: operation<[OneChat & { taskId: string; date: string; taskerId: string }]>(
    'asker-accept-new-date-option',
    sentOutsideMalaysia,
  ),
  rejectSuggestionNewDateOption: operation<[WishInChat & { taskId: string }]>(
    'asker-reject-new-date-option',
    sentOutsideMalaysia,
  ),
});

export const { acceptTask } = countryFamily(PATHS.acceptTask, {
  acceptTask: operation<[Wish]>('asker-accept-new-date-duration', sentOutsideMalaysia),
});
