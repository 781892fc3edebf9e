/*
 * Declares the zod schemas for company accounts, their member groups, money movements and
 * requests, and infers each exported type from its schema, so that check and type change together.
 * Small records nest in larger ones: level details and members make up the levels data. Two
 * requests are derived from the account and level records, so an edit to a borrowed field there
 * also changes what those requests accept. Balances are plain numbers, while the amounts of levels
 * and transactions go through the stricter `money`.
 */
import { z } from 'zod';
import {
  BUSINESS_MONEY,
  BUSINESS_SECTORS,
  BUSINESS_SERVICES,
  BUSINESS_SIZES,
  BUSINESS_STATUS,
  MEMBER_MONEY,
  PHONE_OWNER,
} from '../constants/business.ts';
import { currencySchema, dateTextSchema, localizedTextSchema } from './common.ts';

/**
 * Any string passes, even an empty one; the name only marks what the field is for.
 */
const id = z.string();
/** Whole units of the country's money. */
const money = z.int().min(0);

export const businessServiceSchema = z.enum(BUSINESS_SERVICES);
export type BusinessService = z.infer<typeof businessServiceSchema>;

/**
 * `zuPay` is not built on `money`, so a negative or fractional balance still parses.
 */
export const businessAccountSchema = z.object({
  _id: id,
  name: z.string(),
  email: z.string(),
  phone: z.string().optional(),
  taxCode: z.string().optional(),
  address: z.string().optional(),
  sector: z.enum(BUSINESS_SECTORS).optional(),
  businessSize: z.enum(BUSINESS_SIZES).optional(),
  businessLicense: z.array(z.object({ name: z.string(), url: z.string() })).optional(),
  status: z.enum(BUSINESS_STATUS),
  joinedDate: dateTextSchema.optional(),
  numberOfMembers: z.number().optional(),
  /** The company's own balance. */
  zuPay: z.number(),
  businessServices: z.array(businessServiceSchema),
  /** Members' money stays with them. */
  isDisableRevoke: z.boolean().optional(),
});
export type BusinessAccount = z.infer<typeof businessAccountSchema>;

export const businessLevelDetailSchema = z.object({
  _id: id,
  name: z.string(),
  /** For each member at each top-up. */
  amount: money,
});
export type BusinessLevelDetail = z.infer<typeof businessLevelDetailSchema>;

export const businessMemberSchema = z.object({
  _id: id,
  name: z.string(),
  phone: z.string(),
  avatar: z.string().optional(),
  zuPay: z.number(),
});
export type BusinessMember = z.infer<typeof businessMemberSchema>;

export const businessLevelsDataSchema = z.object({
  balance: z.number(),
  levels: z.array(
    z.object({
      /** The one without holds those who are in no group. */
      detail: businessLevelDetailSchema.optional(),
      nameText: localizedTextSchema,
      totalMember: z.number(),
      members: z.array(businessMemberSchema),
    }),
  ),
});
export type BusinessLevelsData = z.infer<typeof businessLevelsDataSchema>;

/**
 * `status` is required but `_id` is not, so code that needs the customer's id must handle its
 * absence.
 */
export const verifiedMemberSchema = z.object({
  /** The customer's; none without an account. */
  _id: id.optional(),
  phone: z.string(),
  status: z.enum(PHONE_OWNER),
  name: z.string().optional(),
  avatar: z.string().optional(),
});
export type VerifiedMember = z.infer<typeof verifiedMemberSchema>;

/**
 * `amount` can't be negative, so the direction is in `type` alone: 50000 going out is `amount:
 * 50000` with "C", and -50000 is refused.
 */
export const memberWalletTransactionSchema = z.object({
  _id: id,
  name: z.enum(MEMBER_MONEY),
  nameText: localizedTextSchema,
  createdAt: dateTextSchema,
  /** "C" goes out. */
  type: z.enum(['C', 'D']),
  amount: money,
  currency: currencySchema.optional(),
  serviceText: localizedTextSchema.optional(),
  taskId: id.optional(),
  isReport: z.boolean().optional(),
});
export type MemberWalletTransaction = z.infer<typeof memberWalletTransactionSchema>;

/**
 * `transactions` may be missing, which leaves only the total to show. `totalAmount` may be below
 * zero, unlike the single amounts.
 */
export const businessTransactionGroupSchema = z.object({
  key: z.enum(BUSINESS_MONEY),
  keyText: localizedTextSchema,
  totalAmount: z.number(),
  transactions: z
    .array(z.object({ name: localizedTextSchema, createdAt: dateTextSchema, amount: money, type: z.enum(['C', 'D']) }))
    .optional(),
});
export type BusinessTransactionGroup = z.infer<typeof businessTransactionGroupSchema>;

/**
 * `dayInMonth` is either one of two words or a number, so check which it is before calculating
 * with it. The schema sets no range for the number.
 */
export const businessTopUpSettingSchema = z.object({
  isNotEnoughMoney: z.boolean(),
  /** As it is shown. */
  nextTime: z.string(),
  /** What is missing then. */
  amount: z.number(),
  remainingDay: z.number(),
  dayInMonth: z.union([z.enum(['FIRST_DAY_IN_MONTH', 'LAST_DAY_IN_MONTH']), z.number()]),
});
export type BusinessTopUpSetting = z.infer<typeof businessTopUpSettingSchema>;

export const topUpTotalSchema = z.object({ zuPay: z.number(), zuPayTopup: z.number(), remain: z.number() });
export type TopUpTotal = z.infer<typeof topUpTotalSchema>;

export const revokeTotalSchema = z.object({ zuPay: z.number(), zuPayRevoke: z.number(), remain: z.number() });
export type RevokeTotal = z.infer<typeof revokeTotalSchema>;

// Requests. All carry the product; "" before one is chosen.

export const ofBusinessSchema = z.object({ businessId: id, businessService: businessServiceSchema.or(z.literal('')) });
/**
 * `businessService` may be "" here, so rule that out before passing it on as a `BusinessService`.
 */
export type OfBusiness = z.infer<typeof ofBusinessSchema>;

/**
 * The name is trimmed before its length is checked, so "   " becomes "" and fails. `taxCode` takes
 * up to two capitals and then 9 to 16 digits: "AB123456789" passes, "ab123456789" does not.
 * `phone` is digits only, without "+" or spaces. The picked fields stay optional, as in the
 * account.
 */
export const createBusinessRequestSchema = z.object({
  name: z.string().trim().min(1).max(100),
  email: z.email(),
  taxCode: z.string().regex(/^[A-Z]{0,2}\d{9,16}$/),
  phone: z.string().regex(/^\d{8,12}$/),
  ...businessAccountSchema.pick({ address: true, sector: true, businessSize: true, businessLicense: true }).shape,
});
export type CreateBusinessRequest = z.infer<typeof createBusinessRequestSchema>;

/**
 * Stricter than the stored level: the name must hold more than spaces. `amount` keeps the `money`
 * rule, so 0 is accepted. An `_id` sent along is dropped by parsing.
 */
export const levelFieldsSchema = businessLevelDetailSchema
  .omit({ _id: true })
  .extend({ name: z.string().trim().min(1) });
export type LevelFields = z.infer<typeof levelFieldsSchema>;

export const memberInfoRequestSchema = z.object({ userId: z.string(), levelId: z.string(), phone: z.string() });
export type MemberInfoRequest = z.infer<typeof memberInfoRequestSchema>;

/**
 * Months count from 1, so the result of `Date.getMonth()` needs 1 added; its 0 for January would
 * be refused.
 */
export const monthSchema = z.object({ month: z.int().min(1).max(12), year: z.int() });
export type Month = z.infer<typeof monthSchema>;
