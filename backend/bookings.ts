/*
 * Turns a booking request into a priced task that is stored in the world. `book` first runs the
 * checks on customer, place, time, payment and cart, then prices the request, builds the task,
 * takes the money and only after that stores anything. `refuse` never returns, so a failed check
 * ends the whole booking with its code. Pricing and record building are separate steps, because a
 * price can be asked for without a booking and a move brings cleanings along that need both steps
 * of their own.
 */
import { isFromWallet, isLimitedAtTet, isPaidAhead } from '../src/lib/constants/payments.ts';
import type { BookingRequest, BookingResult, PriceTask } from '../src/lib/records/booking.ts';
import type { IsoCode } from '../src/lib/records/common.ts';
import type { PaymentPurpose } from '../src/lib/records/foundation.ts';
import type { Service } from '../src/lib/records/services.ts';
import { isGood } from './cards.ts';
import { type Customer, DIAL_CODES } from './customers.ts';
import { describeDetails } from './details.ts';
import { refuse } from './failures.ts';
import { isWithinLimits } from './localTime.ts';
import type { World } from './model.ts';
import { around, cleaningsOf } from './moving.ts';
import { saveFirstPlace } from './places.ts';
import { type Price, priceOf } from './pricing/price.ts';
import type { CostDetail, Task } from './records.ts';
import { checkCart, emptyCart } from './shop/state.ts';
import { moveTask } from './tasks.ts';
import { dueOf, takeAll } from './wallets.ts';
import { t } from './world/texts.ts';

/**
 * The name must match exactly. Callers treat a miss differently: `checkPlace` refuses, `taskOf`
 * keeps the timezone that was sent, and `requestAtHome` takes the first city of the country.
 */
const cityOf = (world: World, country: IsoCode, name: string) =>
  world.cities[country].find((city) => city.name === name);

/**
 * A deposit of 0 is kept, since it is compared with undefined; a price without a deposit yields a
 * record without that key.
 */
export const costDetailOf = ({ cost, finalCost, currency, increaseReasons, depositMoney }: Price): CostDetail => ({
  cost,
  finalCost,
  currency,
  ...(increaseReasons && { increaseReasons }),
  ...(depositMoney !== undefined && { depositMoney }),
});

/** A booking asks the question that its price was asked with. */
export function priceOfBooking(
  world: World,
  customer: Customer | undefined,
  service: Service,
  request: BookingRequest,
): Price {
  // Only the promotion's own code goes into the question. A promotion that carries just a payment
  // method code is left out here, and `book` compares that one with the answer.
  const { promotion, timezone = '', ...rest } = request;
  const task: PriceTask = { ...rest, timezone, ...(promotion?.code && { promotion: { code: promotion.code } }) };
  return priceOf(world, { country: request.isoCode, service, task, customer });
}

/** A booking as the record that everybody reads from now on; not in the world yet. */
export function taskOf(world: World, service: Service, request: BookingRequest, price: Price | undefined): Task {
  // The two update flags are instructions for `remember` and `keepInvoice`, not facts about the
  // task, so they are dropped from the record.
  const { updateTaskNoteToUser: _, isUpdateVatInfoToUser: __, ...sent } = request;
  // These fields are taken out of `rest` because each is rebuilt or added under a condition below;
  // left in, they would be copied as they were sent.
  const { forceTasker, dateOptions, requirements, promotion, source, ...rest } = sent;
  const country = request.isoCode;
  // Looked up among the taskers of the booking's country. If the id is not found, the lookup adds
  // no `forceTasker` to the task.
  const tasker = world.taskers[country].find(({ _id }) => _id === forceTasker?.taskerId);
  const isPrepayTask = isPaidAhead(request.payment.method);
  // Later entries win: the details override what was sent, and the fields named after them
  // override both. With 2 hours requested and 3 in the price, the task lasts 3.
  return {
    ...rest,
    ...describeDetails(service, request),
    _id: world.id('task'),
    createdAt: world.clock.text(),
    service: { _id: service._id, name: service.name, text: service.text },
    serviceName: service.name,
    serviceText: service.text,
    serviceIcon: service.icon,
    status: 'NEW',
    duration: price?.duration ?? request.duration,
    timezone: cityOf(world, country, request.taskPlace.city)?.timezone ?? request.timezone,
    originCurrency: world.settings[country].currency,
    ...(price && { cost: price.cost, costDetail: costDetailOf(price) }),
    payment: { ...request.payment, ...(isPrepayTask && { status: 'NEW' }) },
    isPrepayTask,
    ...(promotion && { promotion }),
    ...(source && { source }),
    ...(tasker && { forceTasker: { ...tasker, isResent: forceTasker?.isResent } }),
    ...(dateOptions?.length && {
      dateOptions: dateOptions.map((option, index) => {
        // Options and their prices are paired by position, so the price has to list them in the
        // order of the request. An option without a price keeps just its own fields and a new id.
        const costDetail = price?.dateOptions?.[index]?.costDetail;
        return { ...option, _id: world.id('date'), ...(costDetail && { cost: costDetail.cost, costDetail }) };
      }),
    }),
    ...(requirements && {
      requirements: requirements.map(({ type }) => {
        // Text, duration and cost come from the service, not from the request, so a customer
        // cannot set them. A type that the service does not list keeps undefined in all three.
        const { text, duration, cost } = service.requirements?.find((one) => one.type === type) ?? {};
        return { type, text, duration, cost };
      }),
    }),
  };
}

/** What is booked with a move is in its price. */
export const costOfCleanings = (world: World, customer: Customer | undefined, moving: Service, move: BookingRequest) =>
  cleaningsOf(world, moving, move)
    .map(({ service, request }) => priceOfBooking(world, customer, service, request).cost)
    .reduce((sum, cost) => sum + cost, 0);

/** The plainest booking: tomorrow at the place that the customer uses most, paid in cash. */
export function requestAtHome(world: World, { user }: Customer, service: Service): BookingRequest {
  // Only places in the customer's own country count. Without a default the first one is used, and
  // without any place the address is blank and the coordinates are 0.
  const { isoCode } = user;
  const places = user.locations?.filter((one) => one.isoCode === isoCode) ?? [];
  const place = places.find(({ isDefault }) => isDefault) ?? places[0];
  const city = cityOf(world, isoCode, place?.city ?? '') ?? world.cities[isoCode][0];
  // The clock is asked for 86,400,000 ms from now, which is 24 × 60 × 60 × 1,000, one day.
  return {
    askerId: user._id,
    serviceId: service._id,
    isoCode,
    date: world.clock.text(86_400_000),
    duration: 2,
    timezone: city?.timezone,
    payment: { method: 'CASH' },
    contactName: user.name,
    phone: user.phone,
    countryCode: user.countryCode,
    address: place?.address ?? '',
    shortAddress: place?.shortAddress,
    lat: place?.lat ?? 0,
    lng: place?.lng ?? 0,
    homeType: place?.homeType,
    description: place?.description,
    houseNumber: place?.description,
    taskPlace: {
      country: isoCode,
      city: place?.city ?? city?.name ?? '',
      district: place?.district ?? city?.district[0]?.name ?? '',
    },
  };
}

/**
 * Counted as JavaScript string length: 50 passes and 51 is refused.
 */
const LONGEST_DESCRIPTION = 50;

/**
 * Goes out as the reason with `SERVICE_PAUSE`, in every language at once.
 */
const closedCity = t(
  'Bookings in this city are paused for now. Try again later.',
  'Thành phố này đang tạm ngưng nhận đặt. Bạn quay lại sau nhé.',
  'เมืองนี้ปิดรับจองชั่วคราว ลองกลับมาใหม่ภายหลัง',
  'Pemesanan di kota ini dihentikan sementara. Coba lagi nanti, ya.',
  'Tempahan di bandar ini dihentikan buat sementara. Cuba lagi nanti.',
  '이 도시는 잠시 예약을 받지 않아요. 나중에 다시 시도해 주세요.',
);

export function checkPlace(world: World, country: IsoCode, name: string) {
  const city = cityOf(world, country, name);
  // An unknown city and a locked one get different codes. The next line can read `city.status`
  // because `refuse` does not come back.
  if (!city) refuse('SERVICE_NOT_SUPPORT_IN_AREA');
  if (city.status === 'LOCKED') refuse('SERVICE_PAUSE', { data: { reason: closedCity } });
}

/**
 * Just the fields that the time check reads, so it can be asked before a full request exists.
 */
type Visit = Pick<BookingRequest, 'date' | 'isoCode' | 'taskPlace' | 'isTetBooking'>;

/**
 * Checks run from the general to the particular: not in the past, inside the Tet season, then
 * within the hours of the service.
 */
export function checkTime(world: World, service: Service, { date, isoCode, taskPlace, isTetBooking }: Visit) {
  // A start at this very moment is refused as well.
  if (Date.parse(date) <= Number(world.clock.now())) refuse('DATE_TIME_ERROR');
  // Bookings outside the Tet offer have no season, and both season checks are then skipped.
  const season = isTetBooking ? service.tetBookingDates?.bookTaskTime : undefined;
  if (season && Date.parse(date) < Date.parse(season.fromDate)) {
    refuse('SERVICE_NOT_STARTED', { data: { beginDate: season.fromDate } });
  }
  // The season includes its first moment but not its last: a booking exactly at `fromDate` passes,
  // one exactly at `toDate` is refused.
  if (season?.toDate && Date.parse(date) >= Date.parse(season.toDate)) refuse('BOOKING_DATE_INVALID');
  // A cook arrives hours before the meal that the limits are meant for.
  const zone = cityOf(world, isoCode, taskPlace.city)?.timezone;
  // Without a known city there is no timezone to read the limits in, so they are not applied.
  if (!zone || service.name === 'HOME_COOKING') return;
  if (!isWithinLimits(date, zone, service.postingLimits)) refuse('BOOKING_DATE_INVALID');
}

export function checkPayment(
  world: World,
  { user, cards, wallet, debts }: Customer,
  {
    payment,
    isoCode,
    isTetBooking,
    serviceName,
  }: Pick<BookingRequest, 'payment' | 'isoCode' | 'isTetBooking'> & { serviceName?: string },
  purpose: PaymentPurpose = 'bookTask',
) {
  // A purpose without a list offers nothing, which leaves only the two membership wallets.
  const offered = world.settings[isoCode].settingSystem.paymentMethods[purpose] ?? [];
  // These methods need no entry in the offered list. The flags are set and cleared by
  // `showMembership` in business/companies.ts as people join and leave.
  const isMember = { ZUPAY_BUSINESS: user.isFlexibleMember, ZUPAY_BENEFIT: user.isBenefitMember } as const;
  const mayPay =
    offered.some(({ name, status }) => name === payment.method && status !== 'INACTIVE') ||
    isMember[payment.method as keyof typeof isMember];
  // The order decides which code a customer sees: open debts first, then a negative main account,
  // and the chosen method last.
  if (debts.length > 0) refuse('OUTSTANDING_PAYMENT_STATUS_NEW');
  if (wallet.FMainAccount < 0) refuse('ZUPAY_DEBT');
  if (!mayPay) refuse('PAYMENT_METHOD_NOT_ALLOWED');
  // Applies only to Tet bookings of limited services. If the country has no list of its own for
  // the season, the general list above is enough.
  const ofSeason = isTetBooking && isLimitedAtTet(serviceName) ? world.preBookings[isoCode]?.paymentMethods : undefined;
  if (ofSeason && !ofSeason.includes(payment.method)) refuse('TET_PAYMENT_INVALID');
  if (payment.method === 'CARD') {
    // Searched among the customer's own cards, so the id of somebody else's card counts as no
    // card.
    const card = cards.find(({ _id }) => _id === payment.cardId);
    if (!card || !isGood(world, card)) refuse('PAYMENT_CARD_EXPIRED');
  }
}

/** For the next booking, or no longer. */
export function keepInvoice(
  { user }: Customer,
  { isUpdateVatInfoToUser: isKept, requestVatInfo }: Pick<BookingRequest, 'isUpdateVatInfoToUser' | 'requestVatInfo'>,
) {
  // True stores the invoice data, false clears what was stored, and undefined leaves it as it is.
  if (isKept !== undefined && requestVatInfo) user.vatInfo = isKept ? requestVatInfo : undefined;
}

/** What the customer wants to be remembered. */
function remember(customer: Customer, { _id }: Service, request: BookingRequest) {
  const { user } = customer;
  const { taskNote: note = '', payment, detailHousekeeping } = request;
  if (request.updateTaskNoteToUser) {
    // The old note for this service is removed first, so there is at most one per service, and
    // sending a blank note deletes it.
    const others = (user.taskNoteByServiceV3 ?? []).filter(({ serviceId }) => serviceId !== _id);
    user.taskNoteByServiceV3 = note ? [...others, { serviceId: _id, note }] : others;
  }
  keepInvoice(customer, request);
  const { phoneNumber, countryCode, isSave } = payment;
  if (payment.method === 'TRUE_MONEY' && isSave && phoneNumber && countryCode) {
    customer.trueMoneyWallet = { phoneNumber, countryCode, isSave };
  }
  // Photos are kept only for a housekeeping place that is already saved under exactly this
  // address.
  const home = user.housekeepingLocations?.find(({ address }) => address === request.address);
  const photos = (detailHousekeeping?.roomTypes ?? []).flatMap(({ name, setupImages }) =>
    setupImages?.length ? [{ name, type: detailHousekeeping?.name ?? '', images: setupImages }] : [],
  );
  if (home && photos.length > 0) {
    // New photos replace those of the same room name and type. With a bedroom and a kitchen stored
    // and a new kitchen sent, the old bedroom stays and the kitchen is the new one.
    const kept = (home.images ?? []).filter(
      ({ name, type }) => !photos.some((p) => p.name === name && p.type === type),
    );
    home.images = [...kept, ...photos];
  }
}

/**
 * The refusals written out here all come before `takeAll`, so a request that fails one of them
 * costs nothing and leaves no task behind.
 */
export function book(world: World, customer: Customer, service: Service, request: BookingRequest): BookingResult {
  const { user } = customer;
  const country = request.isoCode;
  if (user.status === 'DISABLED') refuse('USER_STATUS_DISABLED');
  // Any supported country's dial code will do; it need not be that of the booking's country.
  if (!Object.values(DIAL_CODES).includes(request.countryCode)) refuse('COUNTRY_CODE_INVALID');
  if ((request.description ?? '').length > LONGEST_DESCRIPTION) refuse('DESCRIPTION_LIMIT');
  checkPlace(world, country, request.taskPlace.city);
  checkTime(world, service, request);
  // The service name is added because the Tet rule in `checkPayment` depends on it.
  checkPayment(world, customer, { ...request, serviceName: service.name });
  checkCart(world, request);

  const price = priceOfBooking(world, customer, service, request);
  // Each cleaning gets its own time check and price, and one bad time refuses the whole move.
  const cleanings = cleaningsOf(world, service, request).map(({ home, ...cleaning }) => {
    checkTime(world, cleaning.service, cleaning.request);
    const price = priceOfBooking(world, customer, cleaning.service, cleaning.request);
    // What the method takes off counts for the move.
    return { home, task: taskOf(world, cleaning.service, cleaning.request, { ...price, finalCost: price.cost }) };
  });
  // Never dearer than what the customer has agreed to.
  const offer = request.promotion?.promotionPaymentMethodCode;
  // If the customer was promised code A for the payment method and the price comes back with B or
  // none, the booking is refused. A discount that nobody promised is accepted.
  if (price.reason || (offer && offer !== price.discountCode)) refuse('PROMOTION_CODE_INVALID');
  // A deposit is taken only from wallets; with other methods it counts as 0 and is not recorded.
  const deposit = isFromWallet(request.payment.method) ? (price.depositMoney ?? 0) : 0;
  const task = taskOf(world, service, request, price);
  // The move and its cleanings are paid in one call. With a final cost of 200,000 and a deposit of
  // 50,000, the main task asks for 250,000.
  takeAll(world, country, customer, request.payment.method, [
    { task, amount: price.finalCost + deposit },
    ...cleanings.map((cleaning) => ({ task: cleaning.task, amount: dueOf(cleaning.task) })),
  ]);

  world.tasks.push(task);
  if (deposit) world.deposits.set(task._id, deposit);
  // The code is noted as used. A promotion that came with the request stays on the task; otherwise
  // the discount code is put there.
  if (price.discountCode) {
    customer.usedPromotions.push(price.discountCode);
    task.promotion ??= { promotionPaymentMethodCode: price.discountCode };
  }
  remember(customer, service, request);
  saveFirstPlace(world, customer, request);
  emptyCart(world, request);
  // The first date is written once, the last one on each booking.
  user.firstPostedTask ??= task.createdAt;
  user.lastPostedTask = task.createdAt;
  // Prepaid tasks stay `NEW`, while the others are posted at once.
  const status = task.isPrepayTask ? 'NEW' : 'POSTED';
  // The task is already in `world.tasks`, so the stored record gets these fields too, before any
  // status moves.
  Object.assign(task, around(cleanings));
  for (const cleaning of cleanings) {
    world.tasks.push(cleaning.task);
    moveTask(world, cleaning.task, status);
  }
  moveTask(world, task, status);
  return { bookingId: task._id, isPrepayment: Boolean(task.isPrepayTask), isPaid: false };
}
