import { z } from 'zod';
import { StatusRequestData, TypeCustomMessage } from '../constants/chat.ts';
import { currencySchema, dateTextSchema, localizedTextSchema } from './common.ts';

/** Either side may be missing. */
const both = <Schema extends z.ZodType>(schema: Schema) => z.object({ old: schema, new: schema }).partial();

const requestCostSchema = z
  .object({
    /** Before discounts. */
    totalCost: z.number(),
    finalCost: z.number(),
    currency: currencySchema,
  })
  .partial();

/** What one side would like to change in a booked task: the same record in the chat and on the task. */
export const chatChangeRequestSchema = z.object({
  status: z.enum(StatusRequestData).optional(),
  date: both(dateTextSchema).optional(),
  /** When things are fetched that `date` brings back. */
  collectionDate: both(dateTextSchema).optional(),
  /** Hours. */
  duration: both(z.number()).optional(),
  extraMoney: z.number().optional(),
  costDetail: both(requestCostSchema).optional(),
  /** Whose work gets longer. */
  acceptedTasker: z
    .array(z.object({ taskerId: z.string(), name: z.string().optional(), avatar: z.string().optional() }))
    .optional(),
  /** Of a massage only one package gets longer. */
  packageInfo: z
    .object({ title: localizedTextSchema, duration: both(z.number()), costDetail: both(z.number()) })
    .partial()
    .optional(),
  /** In the customer's language. */
  updateDetailHTML: z.string().optional(),
  /** Beauty: one entry for each person served. */
  extraMoneyV2: z.array(z.object({ packageId: z.string(), extraMoney: z.number(), amount: z.number() })).optional(),
});
export type ChatChangeRequest = z.infer<typeof chatChangeRequestSchema>;

/** The last request about a task, and the message that it can be answered at. */
export const taskChangeRequestSchema = chatChangeRequestSchema.extend({
  messageId: z.string(),
  type: z.enum([TypeCustomMessage.UpdateDateTime, TypeCustomMessage.IncreaseDuration, TypeCustomMessage.UpdateDetail]),
});
export type TaskChangeRequest = z.infer<typeof taskChangeRequestSchema>;

/** What the other side's yes would cost. */
export const extraMoneySchema = z.object({
  extraMoney: z.number(),
  /** `CREDIT`: taken from the wallet at once. */
  paymentMethod: z.string(),
  /** That of the task where it is missing. */
  currency: currencySchema.optional(),
});
export type ExtraMoney = z.infer<typeof extraMoneySchema>;
