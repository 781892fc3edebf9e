/*
 * Holds the Zod schemas for paying: prepayment, cards, the wallet, debts and promotions, with
 * their types inferred from them. Requests that start or change a payment carry a
 * `paymentChoiceSchema`, and the answer is a `prepaymentResultSchema` or its looser form
 * `paymentAnswerSchema`, whose filled fields tell how to go on. The outcome has shapes of its own,
 * one for the payment state and one for the socket's frames. The schemas check form and not
 * meaning: whether a sum, a method and a currency belong together is left to the code that uses
 * them.
 */
import { z } from 'zod';
import { STATUS_CARD } from '../constants/payments.ts';
import { paymentChoiceSchema } from './booking.ts';
import {
  currencySchema,
  dateTextSchema,
  isoCodeSchema,
  localizedTextSchema,
  paymentMethodSchema,
  taskPlaceSchema,
} from './common.ts';
import { comboVoucherSchema } from './rewards.ts';

/** What a payment needs to go on; which fields it has depends on the method. */
export const prepaymentResultSchema = z.object({
  payment: paymentChoiceSchema.extend({
    /** The bank's name as the customer reads it. */
    text: z.string().optional(),
  }),
  amount: z.number().optional(),
  /** Shown after the amount. */
  currency: z.string().optional(),
  /** A page's or a QR picture's address. */
  data: z.string().optional(),
  qrUrl: z.string().optional(),
  /** What a QR code says. */
  qrString: z.string().optional(),
  /** Milliseconds. */
  expiryTimer: z.union([z.number(), z.string()]).optional(),
  redirect_url_http: z.string().optional(),
  redirect_url_app: z.string().optional(),
  request_id: z.string().optional(),
  token: z.string().optional(),
  url: z.string().optional(),
  payUrl: z.string().optional(),
  deeplink: z.string().optional(),
  paymentUrl: z.string().optional(),
  virtualAccountNumber: z.string().optional(),
  /** Markdown. */
  userManual: localizedTextSchema.optional(),
  /** Plans paid by direct transfer. */
  taskPlace: taskPlaceSchema.partial().optional(),
  orderId: z.string().optional(),
  phone: z.string().optional(),
  cost: z.number().optional(),
});
/**
 * `payment` is the one required field; the rest has to be tested before use, since nothing here
 * ties a field to a method. `expiryTimer` may be a number or a string, so convert it before
 * adding: `"60000" + 1000` joins the two into `"600001000"`.
 */
export type PrepaymentResult = z.infer<typeof prepaymentResultSchema>;

/** Of a wallet or a card it may say nothing: what the customer agreed to lies under it, see `startPayment`. */
export const paymentAnswerSchema = prepaymentResultSchema.partial().extend({
  /** What was bought, if it is a pack of vouchers. */
  detail: comboVoucherSchema.optional(),
});
/**
 * `isPaid` belongs to the type and not to the schema, so parsing with `paymentAnswerSchema` would
 * drop it: it has to be set on the parsed value afterwards. `null` and `undefined` are part of the
 * type, so callers must allow for no answer at all. `partial()` reaches the top level only:
 * `payment` may be missing, but if it is there it must be complete.
 */
export type PaymentAnswer =
  | (z.infer<typeof paymentAnswerSchema> & {
      /** Its own answer was lost: whether the money has arrived. */
      isPaid?: boolean;
    })
  | null
  | undefined;

export const updatePaymentMethodRequestSchema = z.object({
  /** The task. */
  _id: z.string(),
  askerId: z.string(),
  payment: paymentChoiceSchema,
});
export type UpdatePaymentMethodRequest = z.infer<typeof updatePaymentMethodRequestSchema>;

/**
 * Two independent flags; all four combinations pass, so read `isPaid` for the money and do not
 * derive it from `isPrepayment`.
 */
export const paymentStateSchema = z.object({ isPrepayment: z.boolean(), isPaid: z.boolean() });
export type PaymentState = z.infer<typeof paymentStateSchema>;

// Cards

export const paymentCardSchema = z.object({
  _id: z.string(),
  /** "visa", "visadankort", "mc" or another brand. */
  type: z.string(),
  /** Last digits. */
  number: z.string(),
  holderName: z.string(),
  expiryMonth: z.union([z.string(), z.number()]),
  expiryYear: z.union([z.string(), z.number()]),
  isDefault: z.boolean().optional(),
  status: z.enum(STATUS_CARD),
});
/**
 * Month and year may be strings or numbers, so `"3"`, `"03"` and `3` can all mean March. Convert
 * them before comparing or sorting. `status` is a closed list: a value missing from `STATUS_CARD`
 * rejects the card, and with it the list it came in.
 */
export type PaymentCard = z.infer<typeof paymentCardSchema>;

/**
 * `cards` and `zuPayBalance` are required even for a customer who has neither: an empty list and 0
 * pass, a missing field does not. The wallet may be left out, but once present it needs both the
 * phone number and the country code.
 */
export const paymentCardListSchema = z.object({
  cards: z.array(paymentCardSchema),
  trueMoneyWallet: z
    .object({ phoneNumber: z.string(), countryCode: z.string(), isSave: z.boolean().optional() })
    .optional(),
  zuPayBalance: z.number(),
});
export type PaymentCardList = z.infer<typeof paymentCardListSchema>;

/** Number and security code travel in `encryptedCard` alone. */
export const addCardRequestSchema = z.object({
  encryptedCard: z.string(),
  holderName: z.string(),
  /** Last four digits. */
  number: z.string().regex(/^\d{4}$/),
  type: z.string(),
  expiryMonth: z.string(),
  expiryYear: z.string(),
  shopperIP: z.string().optional(),
  isoCode: isoCodeSchema.optional(),
});
/**
 * `number` takes exactly four digits: `"0042"` passes, `"42"` and a full card number do not. It is
 * a string because a number would lose the leading zeros. Month and year must be strings here, so
 * values taken from a `PaymentCard` need converting first.
 */
export type AddCardRequest = z.infer<typeof addCardRequestSchema>;

/**
 * Every field is optional, so `{}` parses and `result` itself may be missing; code that branches
 * on it needs a case for that. A result outside the list fails the parse instead of reaching that
 * branch.
 */
export const cardVerificationResultSchema = z.object({
  result: z.enum(['3D_SECURE_2', 'SUCCESS', 'REFUSED', 'ERROR', 'RETRIEVE_CARD_INFO_ERROR']).optional(),
  refusalReason: z.string().optional(),
  transactionId: z.string().optional(),
  threeDSServerTransID: z.string().optional(),
  threeDSMethodURL: z.string().optional(),
  /** Spelled so on the wire. */
  medialLink: z.string().optional(),
  issuerUrl: z.string().optional(),
  paRequest: z.string().optional(),
  md: z.string().optional(),
  termUrl: z.string().optional(),
  /** Keys begin with "threeds2.threeDS2ResponseData.". */
  additionalData: z.record(z.string(), z.string()).optional(),
  redirectUrl: z.string().optional(),
});
export type CardVerificationResult = z.infer<typeof cardVerificationResultSchema>;

// Wallet

export const financialAccountSchema = z.object({
  /** Below 0 the customer owes money. */
  FMainAccount: z.number(),
  zuPayBusiness: z.number().optional(),
  zuPayBenefit: z.number().optional(),
});
export type FinancialAccount = z.infer<typeof financialAccountSchema>;

/**
 * `name` is the one field that is sure to be there, so it is the last fallback when neither
 * `localizationText` nor `reason` is given.
 */
export const transactionSourceSchema = z.object({
  name: z.string(),
  value: z.string().optional(),
  reason: z.string().optional(),
  localizationText: localizedTextSchema.optional(),
});
export type TransactionSource = z.infer<typeof transactionSourceSchema>;

/**
 * The direction follows from two fields, and `accountType` is looked at first: `D` with "T" goes
 * out, `D` without it comes in. `amount` may have any sign as far as the schema goes, so do not
 * take the direction from it. The fields of `currency` may be missing one by one.
 */
export const financialTransactionSchema = z.object({
  _id: z.string(),
  /** `D` comes in, `C` and `W` go out. */
  type: z.enum(['D', 'C', 'W']),
  /** "T" goes out, whatever the type. */
  accountType: z.string().optional(),
  amount: z.number(),
  date: dateTextSchema,
  currency: currencySchema.partial().optional(),
  source: transactionSourceSchema,
});
export type FinancialTransaction = z.infer<typeof financialTransactionSchema>;

/**
 * `data`, the `payment` in it and the `cardInfo` in that are each optional, so a reader has to
 * test at every level. Once `payment` is there, its `method` is certain.
 */
export const financialTransactionDetailSchema = z.object({
  isReport: z.boolean(),
  date: dateTextSchema,
  source: transactionSourceSchema,
  data: z
    .object({
      payment: z
        .object({
          method: paymentMethodSchema,
          cardInfo: z.object({ number: z.string(), type: z.string() }).optional(),
        })
        .optional(),
      serviceText: localizedTextSchema.optional(),
    })
    .optional(),
});
export type FinancialTransactionDetail = z.infer<typeof financialTransactionDetailSchema>;

/**
 * Both the chosen reasons and the free text may be left out, so a form that demands one of them
 * has to check that itself. A reason may lack some languages.
 */
export const transactionReportRequestSchema = z.object({
  transactionId: z.string(),
  isoCode: isoCodeSchema,
  reasonReport: z.array(localizedTextSchema.partial()).optional(),
  otherReport: z.string().optional(),
  paymentMethod: paymentMethodSchema.optional(),
});
export type TransactionReportRequest = z.infer<typeof transactionReportRequestSchema>;

/**
 * 0 and negative sums are refused. There is no upper or lower limit beyond that and fractions
 * pass, so 0.5 is accepted whatever the currency.
 */
export const topUpRequestSchema = z.object({
  amount: z.number().positive(),
  isoCode: isoCodeSchema,
  payment: paymentChoiceSchema,
  isDebtPayment: z.boolean().optional(),
  shopperIP: z.string().optional(),
});
export type TopUpRequest = z.infer<typeof topUpRequestSchema>;

// Debts

export const outstandingDebtSchema = z.object({
  _id: z.string(),
  serviceText: localizedTextSchema,
  taskInfo: z.object({ address: z.string() }),
  createdAt: dateTextSchema,
  cardInfo: z.object({ number: z.string().optional() }).optional(),
  cost: z.number(),
  currency: z.string(),
});
export type OutstandingDebt = z.infer<typeof outstandingDebtSchema>;

/**
 * Names the debt by its id and carries no amount, unlike `topUpRequestSchema`.
 */
export const repayDebtRequestSchema = z.object({
  outstandingPaymentId: z.string(),
  payment: paymentChoiceSchema,
  isoCode: isoCodeSchema,
});
export type RepayDebtRequest = z.infer<typeof repayDebtRequestSchema>;

// Promotions

export const promotionSchema = z.object({ code: z.string(), paymentMethods: z.array(paymentMethodSchema).optional() });
export type Promotion = z.infer<typeof promotionSchema>;

/**
 * A code can be checked with just the customer, the service and `isoCode`; date, place, cost and
 * method may be left out. In `costDetail` both sums are optional too, so `{}` passes there.
 */
export const checkPromotionRequestSchema = z.object({
  promotion: z.object({ code: z.string() }),
  askerId: z.string(),
  serviceId: z.string(),
  isoCode: isoCodeSchema,
  date: dateTextSchema.optional(),
  taskPlace: taskPlaceSchema.optional(),
  costDetail: z.object({ finalCost: z.number().optional(), cost: z.number().optional() }).optional(),
  payment: z.object({ method: paymentMethodSchema }).optional(),
});

/**
 * With `PERCENTAGE` a value of 0.2 on a price of 50 takes off 10; with `MONEY` the same field is a
 * sum. Test `type` before calculating. `discountPercent` in `rewards.ts` is written in whole per
 * cent, so the two must not be mixed.
 */
export const paymentMethodPromotionSchema = z.object({
  applyFor: paymentMethodSchema,
  code: z.string(),
  /** A percentage is a fraction. */
  value: z.object({ type: z.enum(['MONEY', 'PERCENTAGE']), value: z.number() }),
});
export type PaymentMethodPromotion = z.infer<typeof paymentMethodPromotionSchema>;

// Frames of the payment socket

export const paymentSocketMessageSchema = z.object({
  data: z.object({ taskId: z.string(), isPrepayTask: z.boolean(), success: z.boolean() }),
});
/**
 * `success` is the outcome and may be false, so the arrival of a frame does not by itself mean
 * that the money was paid. `taskId` tells which task it is about.
 */
export type PaymentSocketMessage = z.infer<typeof paymentSocketMessageSchema>;
