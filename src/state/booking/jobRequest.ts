import { getDeviceInfo } from '@/lib/backend/deviceInfo';
import { type DateInput, DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { getIsoCodeGlobal } from '@/lib/globals';
import { bookedPlace, taskPlaceOf } from '@/lib/places/place';
import type { BookingRequest, PriceRequest } from '@/lib/records/booking.ts';
import type { IsoCode } from '@/lib/records/common.ts';
import { paymentOf } from '@/state/payments/payment';
import { isChosen, type RootState } from '@/state/slice';
import { contactAt, draftPlace } from './bookingPlace';
import { invoiceOf } from './invoice';
import type { PostTaskState } from './postTask';
import { type Order, serviceRow } from './services';

// The questions "what does it cost?" and "please book it", from one description of the job: what was priced is booked.

type Dates = NonNullable<Order['booking']>['date'];

/** 2025-03-04T07:00:00Z */
export const writeUtc = (date: DateInput): string =>
  new Date(DateTimeHelpers.toDateTz({ date }).valueOf()).toISOString().replace(/\.\d+/, '');

/** 2025-03-04T14:00:00+07:00 where the job is, or in UTC. */
const write = (date: DateInput, form: Dates, timezone: string): string =>
  form === 'utc' ? writeUtc(date) : DateTimeHelpers.formatToString({ date, timezone });

/** Nothing to say is left out, not sent empty. */
const listed = <Name extends string, Entry>(name: Name, list: readonly Entry[] | null | undefined) =>
  (list?.length ? { [name]: list } : {}) as { [Key in Name]?: Entry[] };

/** Whether the customer is offered to book it every week. Neither a festive day nor one of several starts comes each week. */
export const canRepeat = ({ postTask: { service, dateOptions } }: RootState): boolean =>
  Boolean(serviceRow(service?.name)?.step3?.canRepeat) && !service?.isTet && dateOptions.length < 2;

const NO_DAYS: readonly number[] = [];
const SINGLE_DAYS: readonly (readonly number[])[] = [[0], [1], [2], [3], [4], [5], [6]];

/** The weekdays of a weekly repeat, 0 is Sunday. Until the customer chooses some, that of the first visit is proposed. */
export function getRepeatDays({ postTask }: RootState): readonly number[] {
  if (isChosen(postTask, 'schedule')) return postTask.schedule;
  const timezone = DateTimeHelpers.getTimezoneByCity(postTask.address?.city);
  return SINGLE_DAYS[DateTimeHelpers.getDayOfWeek({ date: postTask.date, timezone })] ?? NO_DAYS;
}

/** The weekdays on which the booking repeats; empty if it doesn't. */
export const repeatedOn = (state: RootState): readonly number[] =>
  state.postTask.isEnableSchedule && canRepeat(state) ? getRepeatDays(state) : NO_DAYS;

/** Null while something is missing without which there is no job: place, time, or the service's own choices. */
function describe(state: RootState, form: Dates) {
  const draft = state.postTask;
  const order = serviceRow(draft.service?.name)?.order;
  const job = order?.describeJob(state);
  const date = job?.date ?? draft.date;
  if (!job || !date || !draft.service || !(draft.address || order?.pricedWithoutAddress)) return null;

  const timezone = job.timezone ?? DateTimeHelpers.getTimezoneByCity(job.taskPlace?.city ?? draft.address?.city);
  const dateOptions = (job.dateOptions ?? draft.dateOptions).map((option) => ({
    ...option,
    date: write(option.date, form, timezone),
  }));
  return {
    taskPlace: taskPlaceOf(draft.address ?? {}),
    homeType: draftPlace(draft).homeType,
    duration: draft.duration,
    autoChooseTasker: draft.isAutoChooseTasker,
    ...listed('addons', draft.addons),
    ...job,
    ...listed('dateOptions', dateOptions),
    date: write(date, form, timezone),
    timezone,
  };
}

export function buildPriceRequest(state: RootState): PriceRequest | null {
  const { service, paymentMethod, promotion } = state.postTask;
  const job = describe(state, 'city');
  if (!job || !service) return null;
  const { pricedBy } = serviceRow(service.name)?.order ?? {};
  return {
    service: { _id: service._id },
    task: {
      ...job,
      payment: { method: paymentMethod.value },
      ...(promotion && { promotion: { code: promotion.code } }),
      ...pricedBy?.(job, state),
    },
  };
}

/** The code that the customer entered, unless the price is one without it. */
export const countedCode = ({ promotion, price }: PostTaskState): { promotion?: { code: string } } =>
  promotion && !price?.reason?.promotionCodeErrorCondition ? { promotion: { code: promotion.code } } : {};

/** That code, else the offer that comes with the payment method. */
function promotionOf(draft: PostTaskState): Pick<BookingRequest, 'promotion'> {
  const code = countedCode(draft);
  if (code.promotion) return code;
  const { promotionPaymentMethodCode } = draft.paymentMethod;
  return promotionPaymentMethodCode ? { promotion: { promotionPaymentMethodCode } } : {};
}

/** The one whom the customer asks; nobody else is told then unless the customer allows it. */
const taskerOf = ({ forceTasker, isFavouriteTasker }: PostTaskState): Partial<BookingRequest> =>
  forceTasker._id
    ? { autoChooseTasker: true, forceTasker: { taskerId: forceTasker._id, isResent: Boolean(forceTasker.isResent) } }
    : { isSendToFavTaskers: Boolean(isFavouriteTasker) };

export interface BookingOrder {
  task: BookingRequest;
  service: { _id: string; name: string };
}

/** Null as above, and without a customer. */
export function buildBookingRequest(state: RootState): BookingOrder | null {
  const draft = state.postTask;
  const { service, relatedTask } = draft;
  const { user } = state.app;
  const order = serviceRow(service?.name)?.order;
  const form = order?.booking?.date;
  const job = form && !order.isUnfinished?.(state) && describe(state, form);
  const place = draftPlace(draft);
  const { lat, lng } = place;
  if (!job || !service || !user || lat === undefined || lng === undefined) return null;

  const { timezone, ...rest } = job;
  const note = draft.note.trim();
  const task: BookingRequest = {
    ...bookedPlace({ ...place, ...contactAt(place, user) }),
    lat,
    lng,
    houseNumber: place.description,
    askerId: user._id,
    serviceId: service._id,
    isoCode: getIsoCodeGlobal() as IsoCode,
    deviceInfo: getDeviceInfo(),
    ...Object.fromEntries((order.booking?.lists ?? []).map((name) => [name, []])),
    ...rest,
    ...(form === 'city' && { timezone }),
    taskPlace: { ...job.taskPlace, ...(place.isAddressMaybeWrong && { isAddressMaybeWrong: true }) },
    payment: paymentOf(draft.paymentMethod),
    ...promotionOf(draft),
    ...taskerOf(draft),
    updateTaskNoteToUser: draft.isApplyNoteForAllTask,
    ...(note && { taskNote: note }),
    ...(service.isTet && { isTetBooking: true }),
    ...listed('pet', draft.pet),
    ...(draft.gender && { gender: draft.gender }),
    ...listed('weekday', repeatedOn(state)),
    ...invoiceOf(state),
    ...(relatedTask?.relatedTaskId && {
      source: { from: relatedTask.service?.name ?? '', taskId: relatedTask.relatedTaskId },
    }),
  };
  return { task, service: { _id: service._id, name: service.name } };
}
