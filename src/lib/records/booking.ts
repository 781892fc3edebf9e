import { z } from 'zod';
import {
  currencySchema,
  dateTextSchema,
  deviceInfoSchema,
  genderSchema,
  homeTypeSchema,
  isoCodeSchema,
  localizedTextSchema,
  paymentMethodSchema,
  petSchema,
  serviceNameSchema,
  taskPlaceSchema,
  vatInfoSchema,
  weekdaySchema,
} from './common.ts';
import { jobRecordSchema } from './details.ts';
import { addonSchema } from './services.ts';

/** How the customer pays, with what that method needs. */
export const paymentChoiceSchema = z.object({
  method: paymentMethodSchema,
  cardId: z.string().optional(),
  /** Last digits. */
  cardNumber: z.string().optional(),
  cardType: z.string().optional(),
  bank: z.string().optional(),
  phoneNumber: z.string().optional(),
  countryCode: z.string().optional(),
  /** Keep this wallet for the next time. */
  isSave: z.boolean().optional(),
});
export type PaymentChoice = z.infer<typeof paymentChoiceSchema>;

/** A code, or else the offer that comes with the payment method. */
export const bookingPromotionSchema = z.object({
  code: z.string().optional(),
  promotionPaymentMethodCode: z.string().optional(),
});

export const chosenRequirementSchema = z.object({ type: z.number() });

export const dateChoiceSchema = z.object({
  date: dateTextSchema,
  /** Home cooking: the meal that belongs to this arrival. */
  eatingTime: dateTextSchema.optional(),
});
export type DateChoice = z.infer<typeof dateChoiceSchema>;

// Price

export const priceTaskSchema = jobRecordSchema.extend({
  /** A booked task that is about to change. */
  _id: z.string().optional(),
  date: dateTextSchema,
  timezone: z.string(),
  /** Empty until the address is chosen. */
  taskPlace: taskPlaceSchema.partial(),
  homeType: homeTypeSchema.optional(),
  duration: z.number().optional(),
  autoChooseTasker: z.boolean().optional(),
  payment: z.object({ method: paymentMethodSchema }).optional(),
  promotion: z.object({ code: z.string() }).optional(),
  isPremium: z.boolean().optional(),
  addons: z.array(addonSchema).optional(),
  requirements: z.array(chosenRequirementSchema).optional(),
  dateOptions: z.array(dateChoiceSchema).optional(),
});
export type PriceTask = z.infer<typeof priceTaskSchema>;

export const priceRequestSchema = z.object({ service: z.object({ _id: z.string() }), task: priceTaskSchema });
export type PriceRequest = z.infer<typeof priceRequestSchema>;

/** Why a price is higher: `SPECIAL_TIME`, `EMERGENCY_TASK_FEE`, `DISTRICT_SPECIAL_FEE`. */
export const increaseReasonSchema = z.object({ key: z.string(), value: z.number() });

/** A promotion that does not apply; the price comes without it. */
export const refusedPromotionSchema = z.object({
  promotionCodeErrorCondition: z.string(),
  fromHour: z.string().optional(),
  toHour: z.string().optional(),
  inDate: z.string().optional(),
  fromDate: dateTextSchema.optional(),
  toDate: dateTextSchema.optional(),
  place: z.array(z.string()).optional(),
});
export type RefusedPromotion = z.infer<typeof refusedPromotionSchema>;

export const priceResultSchema = z.object({
  /** Before discounts, VAT included. */
  cost: z.number(),
  /** To pay. */
  finalCost: z.number(),
  baseCost: z.number(),
  vat: z.number().optional(),
  duration: z.number(),
  currency: currencySchema,
  isIncrease: z.boolean().optional(),
  increaseReasons: z.array(increaseReasonSchema).optional(),
  depositMoney: z.number().optional(),
  /** How many visits it is for, where there are several. */
  session: z.number().optional(),
  excludeTaskerFee: z
    .array(z.object({ name: z.string(), text: localizedTextSchema, price: z.number(), icon: z.string() }))
    .optional(),
  dateOptions: z
    .array(
      z.object({
        date: dateTextSchema.optional(),
        eatingTime: dateTextSchema.optional(),
        costDetail: z.object({
          cost: z.number(),
          finalCost: z.number(),
          newFinalCost: z.number().optional(),
        }),
      }),
    )
    .optional(),
  reason: refusedPromotionSchema.optional(),
  error: z.unknown().optional(),
});
export type PriceResult = z.infer<typeof priceResultSchema>;

// Booking

/** What the customer says with a booking, and the task keeps as it was said. */
export const bookedFieldsSchema = z.object({
  shortAddress: z.string().optional(),
  contactName: z.string().optional(),
  /** Both hold the house number. */
  description: z.string().optional(),
  houseNumber: z.string().optional(),
  homeType: homeTypeSchema.optional(),
  timezone: z.string().optional(),
  duration: z.number().optional(),
  autoChooseTasker: z.boolean().optional(),
  isSendToFavTaskers: z.boolean().optional(),
  isTetBooking: z.boolean().optional(),
  isPremium: z.boolean().optional(),
  taskNote: z.string().optional(),
  updateTaskNoteToUser: z.boolean().optional(),
  promotion: bookingPromotionSchema.optional(),
  pet: z.array(petSchema).optional(),
  gender: genderSchema.optional(),
  /** Repeats weekly on these days. */
  weekday: z.array(weekdaySchema).optional(),
  addons: z.array(addonSchema).optional(),
  requestVatInfo: vatInfoSchema.optional(),
  deviceInfo: deviceInfoSchema.optional(),
});

export const bookingRequestSchema = jobRecordSchema.extend({
  ...bookedFieldsSchema.shape,
  address: z.string(),
  /** With its leading 0. */
  phone: z.string(),
  countryCode: z.string(),
  lat: z.number(),
  lng: z.number(),
  taskPlace: taskPlaceSchema,
  askerId: z.string(),
  serviceId: z.string(),
  isoCode: isoCodeSchema,
  /** In UTC, or in the city's own time with `timezone` beside it. */
  date: dateTextSchema,
  payment: paymentChoiceSchema,
  /** The booking that this one follows. */
  source: z.object({ from: z.string(), taskId: z.string() }).optional(),
  requirements: z.array(chosenRequirementSchema).optional(),
  forceTasker: z.object({ taskerId: z.string(), isResent: z.boolean().optional() }).optional(),
  dateOptions: z.array(dateChoiceSchema).optional(),
  isUpdateVatInfoToUser: z.boolean().optional(),
});
export type BookingRequest = z.infer<typeof bookingRequestSchema>;

export const bookingResultSchema = z.object({
  bookingId: z.string(),
  /** To be paid now. */
  isPrepayment: z.boolean(),
  isPaid: z.boolean(),
});
export type BookingResult = z.infer<typeof bookingResultSchema>;

export const sameTimeRequestSchema = z.object({ serviceId: z.string(), date: dateTextSchema });
export type SameTimeRequest = z.infer<typeof sameTimeRequestSchema>;

export const servicesRequestSchema = z.object({ serviceIds: z.array(z.string()), appVersion: z.string().optional() });
export type ServicesRequest = z.infer<typeof servicesRequestSchema>;

export const serviceReferenceSchema = z.object({
  _id: z.string(),
  name: serviceNameSchema,
  text: localizedTextSchema,
});
export type ServiceReference = z.infer<typeof serviceReferenceSchema>;
