import { z } from 'zod';
import {
  ChatMessageAction,
  IStatusTaskRequestData,
  MessageFrom,
  StatusPhoneCall,
  TypeActionMessage,
  TypeCustomMessage,
} from '../constants/chat.ts';
import { chatChangeRequestSchema } from './changeRequests.ts';
import {
  dateTextSchema,
  genderSchema,
  isoCodeSchema,
  localeSchema,
  localizedTextSchema,
  serviceNameSchema,
} from './common.ts';
import { taskSchema } from './task.ts';

export const chatMemberSchema = z.object({ _id: z.string(), name: z.string(), avatar: z.string() });
export type ChatMember = z.infer<typeof chatMemberSchema>;

export const chatActionSchema = z.object({
  /** A `ChatActionKey` or a `KeyActionMessageFromSystem`; others do nothing. */
  key: z.string(),
  title: localizedTextSchema,
  type: z.enum(TypeActionMessage),
  /** Not shown any more. */
  isDisabled: z.boolean().optional(),
  /** Opened outside the app. */
  link: z.string().optional(),
  /** The request that the action applies. */
  messageId: z.string().optional(),
});
export type ChatAction = z.infer<typeof chatActionSchema>;

export const chatLocationSchema = z.object({ latitude: z.number(), longitude: z.number() });
/** Whole seconds. */
export const videoSummarySchema = z.object({ link: z.string(), duration: z.number() });

/** A booking that a favourite tasker is asked to take. */
export const taskRequestDataSchema = z.object({
  /** Absent once the tasker has answered. */
  status: z.enum(IStatusTaskRequestData).nullish(),
  expiredAt: dateTextSchema.nullish(),
  taskInfo: z.object({
    taskId: z.string(),
    serviceText: localizedTextSchema,
    district: z.string(),
    duration: z.number(),
    /** The first one is the date that a tasker proposes. */
    dateOptions: z.array(z.object({ _id: z.string(), date: dateTextSchema })).optional(),
    timezone: z.string().optional(),
  }),
});
export type TaskRequestData = z.infer<typeof taskRequestDataSchema>;

export const chatMessageSchema = z.object({
  _id: z.string(),
  createdAt: dateTextSchema.optional(),
  from: z.enum(MessageFrom),
  userId: z.string().optional(),
  /** System messages; calls: who has called. */
  user: chatMemberSchema.optional(),
  message: z.string().optional(),
  /** Translation key of a ready text. */
  preparedMessage: z.string().optional(),
  translatedText: z.string().optional(),
  image: z.string().optional(),
  video: z.string().optional(),
  videoSummary: videoSummarySchema.optional(),
  location: chatLocationSchema.optional(),
  type: z.enum(TypeCustomMessage).optional(),
  requestData: chatChangeRequestSchema.optional(),
  callData: z.object({ status: z.enum(StatusPhoneCall), duration: z.number() }).optional(),
  /** Markdown in one language. */
  textActionData: z.object({ text: z.string(), actions: z.array(chatActionSchema).optional() }).optional(),
  messageBySystem: z
    .object({
      key: z.string(),
      title: localizedTextSchema,
      text: localizedTextSchema,
      image: z.string().optional(),
      actions: z.array(chatActionSchema).optional(),
    })
    .optional(),
  taskRequestData: taskRequestDataSchema.optional(),
});
export type ChatMessage = z.infer<typeof chatMessageSchema>;

export const conversationSchema = z.object({
  _id: z.string(),
  taskerInfo: chatMemberSchema
    .extend({
      gender: genderSchema.optional(),
      /** Works for a company. */
      employeeName: z.string().optional(),
    })
    .optional(),
  members: z.array(chatMemberSchema).optional(),
  /** The newest first. */
  messages: z.array(chatMessageSchema).optional(),
  /** Not every backend names it. A chat with a favourite tasker has none. */
  task: taskSchema.optional(),
  waitingTasksWithTasker: z.array(taskSchema).optional(),
  confirmedTasksWithTasker: z.array(taskSchema).optional(),
});
export type Conversation = z.infer<typeof conversationSchema>;

export const conversationSummarySchema = z.object({
  chatId: z.string(),
  /** Where the tasker works. */
  isoCode: isoCodeSchema.optional(),
  isRead: z.boolean(),
  createdAt: dateTextSchema,
  lastChatMessage: z.object({ message: z.string(), createdAt: dateTextSchema }).optional(),
  /** Of a favourite tasker's chat. */
  members: z.array(chatMemberSchema.extend({ isPremiumTasker: z.boolean().optional() })).optional(),
  // All others belong to a task.
  taskId: z.string().optional(),
  serviceName: serviceNameSchema.optional(),
  serviceIcon: z.string().optional(),
  serviceText: localizedTextSchema.optional(),
  taskerId: z.string().optional(),
  taskerName: z.string().optional(),
  taskerAvatar: z.string().optional(),
  isPremiumTasker: z.boolean().optional(),
});
export type ConversationSummary = z.infer<typeof conversationSummarySchema>;

/** What the chat socket sends. A patch holds the message's `_id` and what is new, each under its dotted path. */
export const chatSocketMessageSchema = z.object({
  /** The chat's id. */
  value: z.string(),
  messageTo: z.array(z.string()).optional(),
  action: z.enum(ChatMessageAction).optional(),
  data: z.looseObject({ _id: z.string() }),
});
export type ChatSocketMessage = z.infer<typeof chatSocketMessageSchema>;

// Requests

export const openChatRequestSchema = z
  .object({
    chatId: z.string().optional(),
    taskId: z.string().optional(),
    skip: z.int().min(0).default(0),
    limit: z.int().min(1).max(100).default(20),
  })
  .refine(({ chatId, taskId }) => chatId || taskId, 'chatId or taskId is needed');
export type OpenChatRequest = z.input<typeof openChatRequestSchema>;

export const moreMessagesRequestSchema = z.object({
  chatId: z.string(),
  /** How many messages are there already. */
  skip: z.int().min(0),
  limit: z.int().min(1).max(100),
});
export type MoreMessagesRequest = z.infer<typeof moreMessagesRequestSchema>;

/** One of its contents, under an id of the app's own: sent twice, it is still one message. */
export const sendMessageRequestSchema = z
  .object({
    chatId: z.string(),
    _id: z.string().min(1),
    message: z.string().trim().min(1).optional(),
    image: z.url({ protocol: /^https?$/ }).optional(),
    video: z.url({ protocol: /^https?$/ }).optional(),
    videoSummary: videoSummarySchema.optional(),
    location: chatLocationSchema.optional(),
  })
  .refine(({ message, image, video, location }) => message || image || video || location, 'The message is empty');
export type SendMessageRequest = z.infer<typeof sendMessageRequestSchema>;

export const translateRequestSchema = z.object({ chatId: z.string(), messageId: z.string(), language: localeSchema });
export type TranslateRequest = z.infer<typeof translateRequestSchema>;

/** A call that has ended, or that nobody took. */
export const callMessageRequestSchema = z
  .object({
    chatId: z.string().optional(),
    taskId: z.string().optional(),
    duration: z.int().min(0),
    from: z.literal(MessageFrom.Deder),
    status: z.enum(StatusPhoneCall),
  })
  .refine(({ chatId, taskId }) => chatId || taskId, 'chatId or taskId is needed');
export type CallMessageRequest = z.infer<typeof callMessageRequestSchema>;
