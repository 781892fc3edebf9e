/*
 * Describes a booked task and the requests that cancel, change or rate it, as Zod schemas with
 * types inferred from them. A task is assembled in steps: jobRecordSchema gains what the backend
 * adds, singleTaskSchema merges in the booked fields and the state, and taskSchema adds related
 * tasks. The task socket and the weekly schedule reuse taskSchema, so a field added low down
 * reaches them too. The constants are evaluated from top to bottom, so each has to stand below
 * those it uses.
 */
import { z } from 'zod';
import { TypeReport } from '../constants/feedback.ts';
import { STATUS_OF_PREPAYMENT } from '../constants/payments.ts';
import { TASK_STATUS } from '../constants/services.ts';
import { bookedFieldsSchema, increaseReasonSchema, paymentChoiceSchema, serviceReferenceSchema } from './booking.ts';
import { taskChangeRequestSchema } from './changeRequests.ts';
import {
  currencySchema,
  dateTextSchema,
  genderSchema,
  isoCodeSchema,
  localizedTextSchema,
  petSchema,
  serviceNameSchema,
  taskPlaceSchema,
  weekdaySchema,
} from './common.ts';
import {
  cookingDetailSchema,
  detailAirConditionerSchema,
  detailHomeMovingSchema,
  detailHostelSchema,
  detailItemSchema,
  detailMassageSchema,
  jobRecordSchema,
  massageBookingPackageSchema,
} from './details.ts';

/**
 * The two ids are the only required fields, so even `name` needs a fallback. `avgRating` may be 0,
 * although the lowest rating a task can get is 1.
 */
export const taskerSchema = z.object({
  /** Both hold the same value. */
  _id: z.string(),
  taskerId: z.string(),
  name: z.string().optional(),
  avatar: z.string().optional(),
  gender: genderSchema.optional(),
  avgRating: z.number().min(0).max(5).optional(),
  /** Both hold the same value. */
  taskDone: z.number().optional(),
  numberOfTaskDone: z.number().optional(),
  isPremiumTasker: z.boolean().optional(),
  isFavouriteTasker: z.boolean().optional(),
  /** Exactly one of a group leads it. */
  isLeader: z.boolean().optional(),
  /** Works for a partner company. */
  companyId: z.string().optional(),
  isCompany: z.boolean().optional(),
  /** Brings tools. */
  hasCleaningKit: z.boolean().optional(),
  lastPostedTask: dateTextSchema.optional(),
  /** Favourites: their conversation. */
  chatId: z.string().optional(),
  badges: z.array(z.object({ name: z.string(), numOfBadges: z.number() })).optional(),
  reviews: z.array(z.string()).optional(),
  numberOfReview: z.number().optional(),
});
export type Tasker = z.infer<typeof taskerSchema>;

/**
 * The constant is the one place to add a status; a value that it does not list fails the whole
 * task.
 */
export const taskStatusSchema = z.enum(TASK_STATUS);
export type TaskStatus = z.infer<typeof taskStatusSchema>;

/** Of a task that is paid before the work. */
export const prepaymentStatusSchema = z.enum(STATUS_OF_PREPAYMENT);
export type PrepaymentStatus = z.infer<typeof prepaymentStatusSchema>;

/**
 * Nothing is required, so {} parses. A missing `newFinalCost` means that no change raised the
 * cost: `newFinalCost ?? finalCost` keeps the old sum, while reading the gap as 0 would make the
 * task look free.
 */
export const costDetailSchema = z.object({
  cost: z.number().optional(),
  finalCost: z.number().optional(),
  /** Only when a change made the task dearer. */
  newFinalCost: z.number().optional(),
  currency: currencySchema.optional(),
  increaseReasons: z.array(increaseReasonSchema).optional(),
  /** For goods: what was paid beforehand, 0 where the customer pays the tasker. */
  depositMoney: z.number().optional(),
});
export type CostDetail = z.infer<typeof costDetailSchema>;

export const dateOptionSchema = z.object({
  _id: z.string(),
  date: dateTextSchema,
  cost: z.number().optional(),
  costDetail: costDetailSchema.optional(),
});
export type DateOption = z.infer<typeof dateOptionSchema>;

/**
 * Looser than the catalogue's serviceRequirementSchema, which holds `type` to 1 to 8 and requires
 * `text`: a booked task with type 9 and no text still loads.
 */
export const taskRequirementSchema = z.object({
  type: z.number(),
  text: localizedTextSchema.optional(),
  duration: z.number().optional(),
  cost: z.number().optional(),
});
export type TaskRequirement = z.infer<typeof taskRequirementSchema>;

/**
 * `rate` is not held to whole numbers: 4.5 parses here, while ratingRequestSchema rejects it.
 */
export const taskRateSchema = z.object({
  rate: z.number().min(1).max(5),
  feedBack: z.array(z.string()).optional(),
  review: z.string().optional(),
  /** Set once the rating was changed. */
  updatedAt: dateTextSchema.optional(),
});
export type TaskRate = z.infer<typeof taskRateSchema>;

export const complaintReportSchema = z.object({
  description: z.string().optional(),
  lastSeenItem: z.string().optional(),
  peoplesEnter: z.string().optional(),
  detailDescription: z.string().optional(),
  /** As typed, with separators. */
  valueOfItem: z.string().optional(),
  timeMissItem: dateTextSchema.optional(),
  timeToReport: dateTextSchema.optional(),
  skills: z.array(z.string()).optional(),
  attitudes: z.array(z.string()).optional(),
  laundryQuality: z.array(z.string()).optional(),
  images: z.array(z.string()).optional(),
});
/**
 * `valueOfItem` stays text: Number("1,500") gives NaN, so the separators have to go before any
 * arithmetic. No field is required, whatever the kind of complaint.
 */
export type ComplaintReport = z.infer<typeof complaintReportSchema>;

/**
 * `type` is any string when a complaint is read, so an unfamiliar kind does not stop its task from
 * loading; complaintRequestSchema narrows it for sending.
 */
export const complaintSchema = z.object({
  type: z.string(),
  reason: localizedTextSchema,
  createdAt: dateTextSchema,
  reportData: complaintReportSchema,
});
export type Complaint = z.infer<typeof complaintSchema>;

export const movingStepSchema = z.object({
  step: z.number().int().min(1).max(5),
  status: z.enum(['COMPLETED', 'IN_PROGRESS', 'PENDING']),
  title: localizedTextSchema,
  description: localizedTextSchema,
});
/**
 * The list of steps is not checked as a whole: gaps, repeats or two steps IN_PROGRESS parse.
 */
export type MovingStep = z.infer<typeof movingStepSchema>;

/** What was booked, and what the backend adds to it. */
const taskDetailSchema = jobRecordSchema.extend({
  detailAirConditioner: z
    .array(
      detailAirConditionerSchema.extend({
        services: z.array(z.object({ text: localizedTextSchema })).optional(),
      }),
    )
    .optional(),
  detailHomeMoving: detailHomeMovingSchema
    .extend({
      stepInProgress: z.object({ step: z.number(), title: localizedTextSchema }).optional(),
      homeMovingProcess: z.array(movingStepSchema).optional(),
      removableElectronic: z.array(detailItemSchema).optional(),
      /** Minutes that the movers wait for nothing, and the fee after that. */
      waitingFeeSetting: z.object({ maxWaitingTime: z.number(), waitingFee: z.number() }).optional(),
    })
    .optional(),
  detailMassage: detailMassageSchema
    .extend({
      packages: z.array(
        massageBookingPackageSchema.extend({
          costDetail: costDetailSchema.optional(),
          taskerInfo: z.object({ name: z.string(), avatar: z.string() }).optional(),
        }),
      ),
    })
    .optional(),
  detailMakeup: jobRecordSchema.shape.detailMakeup
    .unwrap()
    .extend({ numberOfTaskers: z.number().optional() })
    .optional(),
  detailHairStyling: jobRecordSchema.shape.detailHairStyling
    .unwrap()
    .extend({ numberOfTaskers: z.number().optional() })
    .optional(),
  detailNail: jobRecordSchema.shape.detailNail.unwrap().extend({ numberOfTaskers: z.number().optional() }).optional(),
});

/**
 * Later keys win: a field of bookedFieldsSchema replaces one of the same name in taskDetailSchema,
 * and a field written below the spread replaces either, so moving the spread to the end could
 * change types. Of the fields written out here only `_id` is required; `status`, `date` and
 * `service` need a check before use. The beauty details in taskDetailSchema are unwrapped first
 * because an optional wrapper has no extend, then made optional again.
 */
export const singleTaskSchema = taskDetailSchema.extend({
  ...bookedFieldsSchema.shape,
  _id: z.string(),
  askerId: z.string().optional(),
  isoCode: isoCodeSchema.optional(),
  createdAt: dateTextSchema.optional(),
  service: serviceReferenceSchema.optional(),
  serviceId: z.string().optional(),
  serviceName: serviceNameSchema.optional(),
  serviceText: localizedTextSchema.optional(),
  serviceIcon: z.string().optional(),
  status: taskStatusSchema.optional(),
  date: dateTextSchema.optional(),
  dateOptions: z.array(dateOptionSchema).optional(),

  address: z.string().optional(),
  lat: z.number().optional(),
  lng: z.number().optional(),
  taskPlace: taskPlaceSchema.optional(),
  phone: z.string().optional(),
  countryCode: z.string().optional(),

  /** Before discounts. */
  cost: z.number().optional(),
  costDetail: costDetailSchema.optional(),
  newCostDetail: costDetailSchema.optional(),
  originCurrency: currencySchema.optional(),
  payment: paymentChoiceSchema.extend({ status: prepaymentStatusSchema.optional() }).optional(),
  isPrepayTask: z.boolean().optional(),
  isChangedToCashBecauseOfPaymentFailed: z.boolean().optional(),
  /** Done, but not paid. */
  outStandingPayment: z.boolean().optional(),
  sharedPromotion: z.object({ promotionValue: z.number() }).optional(),

  isEco: z.boolean().optional(),
  /** Name of the partner whose app booked it. */
  fromPartner: z.string().optional(),
  acceptedTasker: z.array(taskerSchema).optional(),
  forceTasker: taskerSchema.extend({ isResent: z.boolean().optional() }).optional(),
  source: z
    .object({
      from: z.string().optional(),
      taskId: z.string().optional(),
      /** Spelled so on the wire. */
      options: z.object({ watingTaskerConfirmation: z.boolean().optional() }).optional(),
    })
    .optional(),
  /** Its mere presence ends the wait for the chosen tasker. */
  isShowSendToOtherTasker: z.boolean().optional(),
  requirements: z.array(taskRequirementSchema).optional(),

  rated: z.boolean().optional(),
  rate: taskRateSchema.optional(),
  lixiInfo: z.object({ promotionAmount: z.number(), totalAmount: z.number().optional() }).optional(),
  askerComplaint: complaintSchema.optional(),
  /** The last wish to change it, of the customer or of the tasker. */
  changeRequest: taskChangeRequestSchema.optional(),

  cancelledAt: dateTextSchema.optional(),
  cancellationFee: z.number().optional(),
  cancellationReason: z.string().optional(),
  cancellationText: z.string().optional(),
  isCancelledByBackend: z.boolean().optional(),

  /** Older tasks; wins over `weekday`. */
  weekdays: z.array(weekdaySchema).optional(),
  scheduleId: z.string().optional(),
  subscriptionId: z.string().optional(),
  canViewChatHistory: z.boolean().optional(),
  numberOfMissingCalls: z.number().optional(),
  numberOfUnreadMessages: z.number().optional(),
});

/**
 * Built on singleTaskSchema, not taskSchema, so the type does not refer to itself and needs no
 * lazy schema. Declared nesting thus ends after one level.
 */
const siblingsSchema = z.array(singleTaskSchema).optional();

/**
 * Each list and the date beside it are optional on their own, so a date may come without its
 * subtasks, and subtasks without their date.
 */
export const taskSchema = singleTaskSchema.extend({
  relatedTasks: z
    .object({
      tasks: siblingsSchema,
      oldHomeMovingSubTasks: siblingsSchema,
      oldHomeMovingSubTasksDate: dateTextSchema.optional(),
      newHomeMovingSubTasks: siblingsSchema,
      newHomeMovingSubTasksDate: dateTextSchema.optional(),
    })
    .optional(),
});
export type Task = z.infer<typeof taskSchema>;

/** What the task socket sends: `value` is the task's id, `data` its changed fields. */
export const taskSocketMessageSchema = z.object({
  messageTo: z.array(z.string()),
  value: z.string(),
  data: taskSchema.partial().optional(),
});
/**
 * partial() also lifts the requirement on `_id`, so the id has to be taken from `value`. It does
 * not reach deeper: an `acceptedTasker` entry in an update still needs `_id` and `taskerId`.
 * `data` may be missing, and then the message names a task without saying what changed.
 */
export type TaskSocketMessage = z.infer<typeof taskSocketMessageSchema>;

/**
 * Two values of `scheduleTime` cannot be compared as moments, since their days carry no meaning;
 * extract the time of day first. A bad value in the nested `task` rejects the whole schedule.
 */
export const taskScheduleSchema = z.object({
  _id: z.string(),
  status: z.enum(['ACTIVE', 'INACTIVE']),
  serviceId: z.string(),
  service: z.object({ name: serviceNameSchema, text: localizedTextSchema }),
  weeklyRepeater: z.array(weekdaySchema),
  /** Only its time of day counts. */
  scheduleTime: dateTextSchema,
  scheduleDuration: z.number(),
  duration: z.number().optional(),
  address: z.string(),
  description: z.string().optional(),
  taskPlace: taskPlaceSchema,
  task: taskSchema.optional(),
  isPremium: z.boolean().optional(),
  forceAcceptTasker: z.object({ name: z.string(), avatar: z.string() }).optional(),
  costDetail: costDetailSchema.optional(),
  originCurrency: currencySchema.optional(),
  /** How each visit is paid. */
  payment: paymentChoiceSchema.optional(),
  pet: z.array(petSchema).optional(),
  cookingDetail: cookingDetailSchema.optional(),
  detailHostel: detailHostelSchema.optional(),
});
export type TaskSchedule = z.infer<typeof taskScheduleSchema>;

// Cancelling

export const cancelCountSchema = z.object({
  numberOfCanceledTasks: z.number(),
  error: z.enum(['WARNING_CANCEL_MORE_TASK', 'CAN_BLOCK_ACCOUNT']).optional(),
});
export type CancelCount = z.infer<typeof cancelCountSchema>;

/**
 * `reason` has no mark that tells a code from typed words, so a reader has to compare it with the
 * known codes and take the rest as text.
 */
export const cancelTaskRequestSchema = z.object({
  taskId: z.string(),
  /** A reason code or the customer's own words. */
  reason: z.string(),
  /** Look for another tasker. */
  isRebooking: z.boolean().optional(),
});
export type CancelTaskRequest = z.infer<typeof cancelTaskRequestSchema>;

/**
 * Nothing is required, so {} parses. When `isChangedToPosted` is true the task lives on, so check
 * it before treating the task as ended.
 */
export const cancelResultSchema = z.object({
  /** Ask whether the weekly schedule ends too. */
  isAskingCancelSchedule: z.boolean().optional(),
  /** The task was reopened, not ended. */
  isChangedToPosted: z.boolean().optional(),
  cancelFee: z.number().optional(),
  refund: z.number().optional(),
  refundIn: z.string().optional(),
});
export type CancelResult = z.infer<typeof cancelResultSchema>;

// Changes of a booked task

export const taskChangeSetSchema = z.object({
  taskId: z.string(),
  timezone: z.string().optional(),
  /** Home cooking: the meal. Laundry: the return. */
  newDate: dateTextSchema.optional(),
  newDuration: z.number().optional(),
  newCollectionDate: dateTextSchema.optional(),
  /** Applies the change that this chat message proposes. */
  messageId: z.string().optional(),
});
export type TaskChangeSet = z.infer<typeof taskChangeSetSchema>;

export const taskerFreeTimeSchema = z.object({
  morning: z.array(z.string()).optional(),
  afternoon: z.array(z.string()).optional(),
  evening: z.array(z.string()).optional(),
});
export type TaskerFreeTime = z.infer<typeof taskerFreeTimeSchema>;

/**
 * An item may have neither wording. `content` is a plain string, while `text` still needs a
 * language picked, so the two cannot be swapped blindly.
 */
export const todoItemSchema = z.object({
  text: localizedTextSchema.optional(),
  /** The customer's own words; wins over `text`. */
  content: z.string().optional(),
  /** Done. */
  status: z.boolean().optional(),
});
export type TodoItem = z.infer<typeof todoItemSchema>;

// Rating

export const ratingRequestSchema = z.object({
  taskId: z.string(),
  serviceId: z.string(),
  serviceName: serviceNameSchema.optional(),
  statusUser: z.string(),
  city: z.string(),
  country: z.string(),
  rate: z.number().int().min(1).max(5),
  isFavourite: z.boolean(),
  feedBack: z.array(z.string()),
  tip: z.number().min(0).nullable(),
  badges: z.array(z.string()).optional(),
  review: z.string().optional(),
});
export type RatingRequest = z.infer<typeof ratingRequestSchema>;

/** Either may be missing: then nothing is known of the customer's answer. */
export const reviewStoreRequestSchema = z.object({
  /** Times that the customer would rather not. */
  count: z.int().min(0).optional(),
  isReviewStore: z.boolean().optional(),
});
/**
 * No default is set, so a `count` of 0 stays distinct from a missing one; a truthiness test would
 * confuse the two.
 */
export type ReviewStoreRequest = z.infer<typeof reviewStoreRequestSchema>;

/**
 * Derived from the stored complaint, so a change to complaintSchema also changes what is sent.
 * `createdAt` is no longer asked for, and extend replaces the free `type` with the values of
 * TypeReport; `reason` and `reportData` stay required.
 */
export const complaintRequestSchema = complaintSchema
  .omit({ createdAt: true })
  .extend({ taskId: z.string(), type: z.enum(TypeReport) });
export type ComplaintRequest = z.infer<typeof complaintRequestSchema>;
