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
export type NotificationSocketMessage = z.infer<typeof notificationSocketMessageSchema>;

/** Where a push message or a link leads. */
export const deepLinkDataSchema = z
  .object({
    navigateTo: z.string(),
    screenName: z.string(),
    context: z.string(),
    /** Any text: the customer has to sign in first. */
    requireLogin: z.string(),
    giftId: z.string(),
    incentiveId: z.string(),
    saleEndDate: z.string(),
  })
  .partial();
export type DeepLinkData = z.infer<typeof deepLinkDataSchema>;

export const pushNotificationDataSchema = deepLinkDataSchema.extend({
  type: z.string().optional(),
  taskId: z.string().optional(),
  chatId: z.string().optional(),
  surveyId: z.string().optional(),
  callId: z.string().optional(),
  subscriptionRequestId: z.string().optional(),
  /** "ACTIVE" announces a new service. */
  newService: z.string().optional(),
});
export type PushNotificationData = z.infer<typeof pushNotificationDataSchema>;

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
export type InboxNotification = z.infer<typeof inboxNotificationSchema>;
