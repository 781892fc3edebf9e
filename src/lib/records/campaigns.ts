/*
 * Describes marketing campaigns, with their buttons and actions, and also hashtags, survey rewards
 * and the figures of a yearly report. Two campaign schemas share one set of fields and differ in
 * the `type` values they accept, so a record that passes one fails the other.
 */
import { z } from 'zod';
import { dateTextSchema, localizedTextSchema, paymentMethodSchema } from './common.ts';

/**
 * Every field is optional, so `{}` is valid and a reader must cope with an action that leads
 * nowhere. The values in `params` are unchecked.
 */
export const campaignActionSchema = z.object({
  /** A route's name, also with "?serviceId=" behind it. */
  navigateTo: z.string().optional(),
  params: z.record(z.string(), z.unknown()).optional(),
  url: z.string().optional(),
});
export type CampaignAction = z.infer<typeof campaignActionSchema>;

const campaignButtonSchema = z.object({ text: localizedTextSchema, action: campaignActionSchema.optional() });

/**
 * A plain object of fields, not a schema, so that it can be spread into both campaign schemas
 * below. A change here reaches both; `type` is left out because each sets its own.
 */
const marketingCampaignFields = {
  _id: z.string(),
  image: z.string(),
  title: localizedTextSchema,
  content: localizedTextSchema,
  subContent: localizedTextSchema,
  description: localizedTextSchema,
  promotion: z.object({ code: z.string(), serviceId: z.string().optional() }).optional(),
  isApplyForAllService: z.boolean().optional(),
  paymentMethods: z.array(paymentMethodSchema).optional(),
  primaryButtonConfig: campaignButtonSchema.optional(),
  secondaryButtonConfig: campaignButtonSchema.optional(),
  startDate: dateTextSchema.optional(),
  endDate: dateTextSchema.optional(),
};

export const marketingCampaignSchema = z.object({
  ...marketingCampaignFields,
  type: z.enum(['PROMOTION', 'INFO', 'LINK']),
});
export type MarketingCampaign = z.infer<typeof marketingCampaignSchema>;

/** A campaign among the customer's rewards and codes. */
export const heldCampaignSchema = z.object({
  ...marketingCampaignFields,
  type: z.literal('MARKETING_CAMPAIGN'),
  promotionCode: z.string().optional(),
  /** Does not apply to the booking in hand. */
  isDisabled: z.boolean().optional(),
});
export type HeldCampaign = z.infer<typeof heldCampaignSchema>;

export const hashtagSchema = z.object({ _id: z.string(), text: localizedTextSchema, frame: z.string().optional() });
export type Hashtag = z.infer<typeof hashtagSchema>;

/**
 * `promotionType` decides how `promotionValue` is read: 20 is 20 per cent with "PERCENTAGE", not
 * 0.2, and a sum of 20 with "MONEY".
 */
export const surveyRewardSchema = z.object({
  promotionType: z.enum(['MONEY', 'PERCENTAGE']),
  /** Money, or whole per cent. */
  promotionValue: z.number(),
  promotionServiceId: z.string().optional(),
});
export type SurveyReward = z.infer<typeof surveyRewardSchema>;

/**
 * The totals are required, so a customer without activity needs explicit zeros. Only the favourite
 * service, the rank and the sharing flag may be missing.
 */
export const yearEndReportSchema = z.object({
  totalTaskDone: z.number(),
  numberOfUsedService: z.number(),
  totalFavouriteTasker: z.number(),
  numberOfReferred: z.number(),
  /** Hours. */
  totalTaskDuration: z.number(),
  totalAccumulatedzuPoint: z.number(),
  accumulatedzuPointToMoney: z.number(),
  mostUsedService: localizedTextSchema.optional(),
  rankInfo: z.object({ rankName: z.string() }).optional(),
  isAccumulatedPointBySharing: z.boolean().optional(),
});
export type YearEndReport = z.infer<typeof yearEndReportSchema>;
