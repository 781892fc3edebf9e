/*
 * Checks four independent kinds of record with Zod and infers their types: a story with
 * recordings, a message from the notification socket, the request that registers a push token, and
 * an inbox entry.
 */
import { z } from 'zod';
import { surveyRewardSchema } from './campaigns.ts';
import { dateTextSchema, localizedTextSchema } from './common.ts';

export const tellingStorySchema = z.object({
  _id: z.string(),
  title: localizedTextSchema,
  /** The story itself. */
  description: localizedTextSchema,
  image: z.string(),
  /** One recording a language. */
  audioUrl: localizedTextSchema,
});
export type TellingStory = z.infer<typeof tellingStorySchema>;

export const notificationSocketMessageSchema = z.object({
  messageTo: z.array(z.string()),
  /** Which kind of message this is; a number or its digits. */
  value: z.union([z.number(), z.string()]),
  data: z
    .object({
      title: localizedTextSchema.optional(),
      content: localizedTextSchema.optional(),
      taskId: z.string().optional(),
      isPrepayTask: z.boolean().optional(),
      success: z.boolean().optional(),
      comboVoucherId: z.string().optional(),
      cardId: z.string().optional(),
      subscriptionId: z.string().optional(),
      topUpValue: z.number().optional(),
      reward: surveyRewardSchema.optional(),
      data: z.object({ surveyId: z.string().optional() }).optional(),
    })
    .optional(),
});
/**
 * `value` is not converted: 5 and "5" both parse and stay as they came, so a strict comparison
 * needs one form first.
 */
export type NotificationSocketMessage = z.infer<typeof notificationSocketMessageSchema>;

/**
 * The union tries `apn` first, so a token holding both keys matches there and loses `gcm`.
 * `userId` has to be sent as null; leaving the key out fails.
 */
export const registerPushTokenRequestSchema = z.object({
  token: z.union([z.object({ apn: z.string() }), z.object({ gcm: z.string() })]),
  userId: z.null(),
  appName: z.string(),
  metadata: z.record(z.string(), z.unknown()),
});
export type RegisterPushTokenRequest = z.infer<typeof registerPushTokenRequestSchema>;

export const inboxNotificationSchema = z.object({
  _id: z.string(),
  createdAt: dateTextSchema,
  type: z.number(),
  title: z.string().optional(),
  /** Markdown. */
  description: z.string().optional(),
  /** Markdown, shown in the detail alone. */
  content: z.union([z.string(), localizedTextSchema]).optional(),
  image: z.string().optional(),
  /** A web address, "restart" or a route's name. */
  url: z.string().optional(),
  isRead: z.boolean().optional(),
  data: z.object({ name: z.string().optional() }).optional(),
});
/**
 * `content` may be a plain string or localized text, so narrow it with typeof before use.
 */
export type InboxNotification = z.infer<typeof inboxNotificationSchema>;
