/*
 * Describes plans of repeated visits from the price through the booking to later changes. Three
 * plain sets of fields, for visits, place and choices, are spread into the schemas so that a plan
 * keeps the same field names as it moves between these steps. In a spread the later key wins, so
 * the order of lines inside a schema matters wherever a field is defined again. A change request
 * is the exception: it has a field list of its own and names the plan by `subscriptionId`.
 */
import { z } from 'zod';
import {
  chosenRequirementSchema,
  increaseReasonSchema,
  paymentChoiceSchema,
  priceResultSchema,
  serviceReferenceSchema,
} from './booking.ts';
import {
  dateTextSchema,
  deviceInfoSchema,
  homeTypeSchema,
  isoCodeSchema,
  localizedTextSchema,
  paymentMethodSchema,
  petSchema,
  pointSchema,
  serviceNameSchema,
  taskPlaceSchema,
  vatInfoSchema,
  weekdaySchema,
} from './common.ts';
import { detailChildCareSchema, detailOfficeCleaningSchema } from './details.ts';
import { addonSchema } from './services.ts';
import { taskStatusSchema } from './task.ts';

/**
 * A bare set of fields, not a schema, so that it can be spread and single fields can be taken from
 * it. `schedule` needs at least one date here. `month` may be 0, so turn that into 1 before
 * multiplying or adding months.
 */
const visitFields = {
  startDate: dateTextSchema,
  endDate: dateTextSchema,
  timezone: z.string(),
  weekday: z.array(weekdaySchema).optional(),
  /** One date a visit. */
  schedule: z.array(dateTextSchema).min(1),
  duration: z.number(),
  /** How many months the plan runs; 0 means 1. */
  month: z.number(),
};

const placeFields = {
  taskPlace: taskPlaceSchema,
  location: pointSchema,
  address: z.string(),
  shortAddress: z.string().optional(),
  homeType: homeTypeSchema,
  /** House number. */
  description: z.string(),
  contactName: z.string().optional(),
  phone: z.string().optional(),
  countryCode: z.string().optional(),
};

/**
 * Every choice is optional, and leaving one out is valid wherever these fields are spread.
 */
const choiceFields = {
  taskNote: z.string().optional(),
  isPremium: z.boolean().optional(),
  isEco: z.boolean().optional(),
  addons: z.array(addonSchema).optional(),
  pet: z.array(petSchema).optional(),
  requirements: z.array(chosenRequirementSchema).optional(),
  promotion: z.object({ code: z.string() }).optional(),
  detailChildCare: detailChildCareSchema.optional(),
  detailOfficeCleaning: detailOfficeCleaningSchema.optional(),
};

/**
 * Dates, months and time zone stand at the top, while the place and the choices lie under `task`;
 * the booking request has them all on one level, so one cannot be sent as the other. `schedule` is
 * taken from `visitFields` and refuses an empty list, so no price can be asked for before a day is
 * chosen.
 */
export const planPriceRequestSchema = z.object({
  schedule: visitFields.schedule,
  timezone: z.string(),
  isoCode: isoCodeSchema,
  month: z.number(),
  service: z.object({ _id: z.string() }),
  task: z.object({
    taskPlace: taskPlaceSchema,
    duration: z.number(),
    homeType: homeTypeSchema,
    autoChooseTasker: z.boolean(),
    payment: z.object({ method: paymentMethodSchema }).optional(),
    ...choiceFields,
  }),
});
export type PlanPriceRequest = z.infer<typeof planPriceRequestSchema>;

/**
 * Adds the visits to the common price result. `pricing` has its own date in each entry; match by
 * that date, since its length is not checked against `session`.
 */
export const planPriceResultSchema = priceResultSchema.extend({
  /** Number of visits. */
  session: z.number(),
  pricing: z.array(
    z.object({
      date: dateTextSchema,
      costDetail: z.object({ increaseReasons: z.array(increaseReasonSchema).optional() }),
    }),
  ),
});
export type PlanPriceResult = z.infer<typeof planPriceResultSchema>;

/**
 * `schedule` has to stay below `...visitFields`: it replaces the version that demands one date.
 * With the spread last, a booking without days would be refused. As it is, a missing list becomes
 * `[]`.
 */
export const planBookingRequestSchema = z.object({
  ...visitFields,
  ...placeFields,
  ...choiceFields,
  /** Left out where no day was chosen. */
  schedule: z.array(dateTextSchema).default([]),
  houseNumber: z.string().optional(),
  serviceId: z.string(),
  isoCode: isoCodeSchema,
  deviceInfo: deviceInfoSchema.optional(),
  payment: paymentChoiceSchema,
  /** Both answer a tasker's suggestion. */
  requestId: z.string().optional(),
  forceAcceptTaskerId: z.string().optional(),
  requestVatInfo: vatInfoSchema.optional(),
  isUpdateVatInfoToUser: z.boolean().optional(),
});
/**
 * `z.input` and not `z.infer`, because of the default: the caller may leave `schedule` out, while
 * the parsed value has it for certain.
 */
export type PlanBookingRequest = z.input<typeof planBookingRequestSchema>;

/**
 * Keeps the `schedule` of `visitFields`, so a stored plan needs at least one date, unlike a
 * booking request. `forceAcceptTasker` is a name and a picture here, where the request sends an
 * id.
 */
export const subscriptionPackageSchema = z.object({
  ...visitFields,
  ...placeFields,
  ...choiceFields,
  _id: z.string(),
  createdAt: dateTextSchema,
  /** `NEW` is not paid yet. */
  status: z.enum(['NEW', 'ACTIVE', 'DONE', 'EXPIRED']),
  service: serviceReferenceSchema.optional(),
  serviceName: serviceNameSchema,
  costDetail: z.object({ cost: z.number(), finalCost: z.number() }).optional(),
  forceAcceptTasker: z.object({ name: z.string(), avatar: z.string() }).optional(),
  requestVatInfo: vatInfoSchema.optional(),
});
export type SubscriptionPackage = z.infer<typeof subscriptionPackageSchema>;

/** Only what differs from the stored plan. */
export const planChangeRequestSchema = z.object({
  subscriptionId: z.string(),
  timezone: z.string(),
  isPremium: z.boolean().optional(),
  isEco: z.boolean().optional(),
  newSchedule: z.array(dateTextSchema).optional(),
  newDuration: z.number().optional(),
  newMonth: z.number().optional(),
  newStartDate: dateTextSchema.optional(),
  newEndDate: dateTextSchema.optional(),
  newDetailChildCare: detailChildCareSchema.optional(),
  detailOfficeCleaning: detailOfficeCleaningSchema.optional(),
  /** Nothing in it: removed. */
  addons: z.array(addonSchema).nullish(),
  pet: z.array(petSchema).nullish(),
});
/**
 * For `addons` and `pet`, a missing key leaves the stored value alone, while `null` or `[]`
 * removes it. Do not turn `null` into `undefined` on the way: `JSON.stringify` leaves such keys
 * out, and the removal would be lost.
 */
export type PlanChangeRequest = z.infer<typeof planChangeRequestSchema>;

export const repayPlanRequestSchema = z.object({
  subscriptionId: z.string(),
  payment: paymentChoiceSchema,
  promotionCode: z.string().optional(),
});
export type RepayPlanRequest = z.infer<typeof repayPlanRequestSchema>;

/** A plan that a tasker proposes to the customer. */
export const planSuggestionSchema = z.object({
  _id: z.string(),
  taskerId: z.string(),
  taskerInfo: z.object({ name: z.string(), avatar: z.string() }),
  ...visitFields,
  ...placeFields,
});
export type PlanSuggestion = z.infer<typeof planSuggestionSchema>;

/**
 * `schedule` holds objects with a status here, not bare dates, so `visitFields` does not fit.
 * `taskId` may be missing; test it before opening the task.
 */
export const workingScheduleSchema = z.object({
  service: z.object({ text: localizedTextSchema }),
  timezone: z.string(),
  duration: z.number(),
  schedule: z.array(z.object({ date: dateTextSchema, status: taskStatusSchema, taskId: z.string().optional() })),
});
export type WorkingSchedule = z.infer<typeof workingScheduleSchema>;
