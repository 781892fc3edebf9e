/*
 * Turns a booking with weekdays into a series that books itself. startSchedule builds the record
 * from the first task and hands it to repeat, which waits on the world's clock until that visit
 * begins, books the following one through bookVisit and then waits for that. The visits are not
 * planned ahead: nextVisit works each one out from the clock and from the tasks that carry the
 * schedule's id, so that link has to be set on every task made here. The schedule's costDetail is
 * shared state: showCost and bookVisit write it, and bookVisit compares new prices with it.
 */
import { MESSAGES } from '../src/lib/constants/messages.ts';
import type { BookingRequest } from '../src/lib/records/booking.ts';
import type { Service } from '../src/lib/records/services.ts';
import type { TaskSchedule } from '../src/lib/records/task.ts';
import { book, checkPlace, checkTime, costDetailOf, priceOfBooking, taskOf } from './bookings.ts';
import { type Customer, findCustomer } from './customers.ts';
import { failureOf } from './failures.ts';
import { localTime, momentOf, writeTime } from './localTime.ts';
import { pushText } from './messages.ts';
import type { World } from './model.ts';
import type { CostDetail, Task } from './records.ts';
import { bookedVisit, dayText, dearerVisit, IN_TIME, noVisit, tellOwner, unpaidVisit } from './repeats.ts';
import { moveTask } from './tasks.ts';
import { moneyText } from './world/texts.ts';

/** A weekly repeat, and the booking that it repeats. */
export interface Schedule extends TaskSchedule {
  customerId: string;
  timezone: string;
  /**
   * Kept whole, because visitOf derives each visit from it and serviceOf takes the country from
   * it.
   */
  request: BookingRequest;
  /**
   * The price last shown to the customer. A visit that costs more than its finalCost is not booked
   * without asking.
   */
  costDetail: CostDetail;
}

const DAY = 86_400_000;

/** The next visit from now on, on the clock of its city. Nobody comes twice on one day. */
function nextVisit(world: World, { _id, weeklyRepeater, scheduleTime, timezone }: Schedule): Date | undefined {
  const now = world.clock.now();
  const time = localTime(scheduleTime, timezone);
  // Local dates, not moments, are compared, so a visit moved to another hour still takes up its
  // day. A canceled task gives its day free.
  const booked = world.tasks
    .filter(({ scheduleId, status }) => scheduleId === _id && status !== 'CANCELED')
    .map((task) => localTime(task.date, timezone).date);
  // Fifteen days hold each weekday at least twice, so a day that is past or taken can give way to
  // the same weekday a week later. With Monday alone, at 08:00, and now Monday 09:00, day 0 fails
  // "visit > now" and day 7 is returned. An empty weeklyRepeater finds nothing.
  for (let day = 0; day <= 14; day += 1) {
    const { date, weekday } = localTime(new Date(Number(now) + day * DAY), timezone);
    const visit = momentOf(date, time.hour, time.minute, timezone);
    if (weeklyRepeater.includes(weekday) && !booked.includes(date) && visit > now) return visit;
  }
  return undefined;
}

/** Every visit is the booking that is repeated, without what the first was given off. */
function visitOf({ request, scheduleDuration }: Schedule, visit: Date): BookingRequest {
  // The three underscored fields are dropped by being taken out here. cookingDetail is taken out
  // too, since its eatingTime belongs to the first visit and has to be set anew.
  const { weekday: _, promotion: __, dateOptions: ___, cookingDetail, ...job } = request;
  // The meal is ready when the work ends: a visit at 10:00 with a scheduleDuration of 2 adds
  // 7,200,000 ms and gives 12:00.
  const eatingTime = writeTime(Number(visit) + scheduleDuration * 3_600_000);
  return {
    ...job,
    date: writeTime(visit),
    duration: scheduleDuration,
    ...(cookingDetail && { cookingDetail: { ...cookingDetail, eatingTime } }),
  };
}

/** The offer of a payment method counts once, and what repeats costs the same without it. */
function priceOfVisit(world: World, customer: Customer, service: Service, visit: BookingRequest) {
  const price = priceOfBooking(world, customer, service, visit);
  return { ...price, finalCost: price.cost };
}

/**
 * Looked up afresh on each call, so it is undefined once the country's catalogue has no such
 * service. The callers stop then.
 */
const serviceOf = (world: World, { request, serviceId }: Schedule) =>
  world.catalogue[request.isoCode].find(({ _id }) => _id === serviceId);

/** What the schedule's card shows from now on: the price of its next visit. */
export function showCost(world: World, customer: Customer, schedule: Schedule) {
  const service = serviceOf(world, schedule);
  const visit = nextVisit(world, schedule);
  // Without a service or a next visit the card keeps the cost it had.
  if (!service || !visit) return;
  schedule.costDetail = costDetailOf(priceOfVisit(world, customer, service, visitOf(schedule, visit)));
}

export function startSchedule(world: World, customer: Customer, task: Task, request: BookingRequest) {
  const { _id, service, date, duration = 0, originCurrency, pet, cookingDetail, forceTasker } = task;
  const { createdAt, address, requirements, detailChildCare, detailOfficeCleaning } = task;
  const { costDetail = { cost: 0, finalCost: 0 } } = task;
  const schedule: Schedule = {
    _id: world.id('schedule'),
    status: 'ACTIVE',
    serviceId: service._id,
    service: { name: service.name, text: service.text },
    weeklyRepeater: request.weekday ?? [],
    scheduleTime: date,
    scheduleDuration: duration,
    duration,
    address: request.address,
    description: request.description,
    taskPlace: request.taskPlace,
    task: { _id, createdAt, address, requirements, detailChildCare, detailOfficeCleaning },
    isPremium: task.isPremium,
    ...(forceTasker && { forceAcceptTasker: { name: forceTasker.name, avatar: forceTasker.avatar } }),
    payment: request.payment,
    costDetail,
    originCurrency,
    pet,
    cookingDetail,
    customerId: customer.user._id,
    timezone: task.timezone ?? 'UTC',
    request,
  };
  // Linked before showCost runs, so that nextVisit sees the first task's day as taken and the card
  // gets the price of the visit after it.
  task.scheduleId = schedule._id;
  world.schedules.push(schedule);
  showCost(world, customer, schedule);
  // Waits for the start of the first visit. With Monday and Thursday chosen and a first visit on
  // Monday, Thursday is booked as Monday's visit begins.
  repeat(world, schedule, new Date(date));
}

/** Books it for what the card shows, or keeps it unpaid until the customer has said how to go on. */
function bookVisit(world: World, customer: Customer, service: Service, schedule: Schedule, date: Date) {
  // The shown cost is held apart here, because schedule.costDetail may be replaced below while the
  // messages still need the old amount.
  const { timezone, customerId, costDetail: shown } = schedule;
  const visit = visitOf(schedule, date);
  const day = dayText(date, timezone);
  // Both checks stand outside the try below, so a failure they throw goes up to repeat, which
  // tells the customer that there is no visit, and no unpaid task is left behind.
  checkPlace(world, visit.isoCode, visit.taskPlace.city);
  checkTime(world, service, visit);
  const price = priceOfVisit(world, customer, service, visit);
  // An equal or lower price goes through. Shown 200,000 and now 240,000 is dearer and waits for
  // the customer; 180,000 is booked at once.
  const isDearer = price.finalCost > shown.finalCost;
  let task: Task | undefined;
  if (!isDearer) {
    schedule.costDetail = costDetailOf(price);
    try {
      const { bookingId } = book(world, customer, service, visit);
      task = world.tasks.find(({ _id }) => _id === bookingId);
    } catch (error) {
      // A known failure of booking leaves task undefined, and the visit is kept unpaid below.
      // Other errors are passed on.
      if (!failureOf(error)) throw error;
    }
  }
  if (!task) {
    task = taskOf(world, service, visit, price);
    // The payment status tells the two reasons apart: NEW when the customer has yet to accept a
    // higher price, ERROR when the booking itself failed.
    const payment = { ...visit.payment, status: isDearer ? ('NEW' as const) : ('ERROR' as const) };
    world.tasks.push(Object.assign(task, { payment, isPrepayTask: true }));
    moveTask(world, task, 'NEW');
  }
  // Both ways to a task end here. Without the id, nextVisit would offer the same day again.
  task.scheduleId = schedule._id;
  const { _id: taskId } = task;
  const cost = moneyText(price.finalCost, price.currency);
  if (task.status !== 'NEW') {
    return pushText(world, customerId, bookedVisit({ day, cost }), { type: String(MESSAGES.SCHEDULED.type), taskId });
  }

  const usual = moneyText(shown.finalCost, price.currency);
  const text = isDearer ? dearerVisit({ day, cost, usual }) : unpaidVisit({ day, cost });
  // The status is read when tell runs, not when it is made, so the later reminder stays silent if
  // the task has left NEW by then.
  const tell = () => task.status === 'NEW' && tellOwner(world, customerId, text, { type: '1', taskId });
  tell();
  const reminder = Number(date) - IN_TIME;
  // No reminder is set when less than IN_TIME is left before the visit, as the message has just
  // been sent.
  if (reminder > Number(world.clock.now())) world.clock.at(reminder, `unpaid ${taskId}`, tell);
}

/** Each visit that begins books the next one. */
export function repeat(world: World, schedule: Schedule, after: Date) {
  // Customer, service and state are looked up when the timer fires, so changes made while waiting
  // count.
  world.clock.at(after, `schedule ${schedule._id}`, () => {
    const customer = findCustomer(world, schedule.customerId);
    const service = serviceOf(world, schedule);
    const visit = nextVisit(world, schedule);
    const isOver = schedule.status !== 'ACTIVE' || !world.schedules.includes(schedule);
    // Returning without a new timer ends the series.
    if (isOver || !customer || !service || !visit) return;
    try {
      bookVisit(world, customer, service, schedule, visit);
    } catch (error) {
      if (!failureOf(error)) throw error;
      tellOwner(world, schedule.customerId, noVisit({ day: dayText(visit, schedule.timezone) }), { type: '16' });
    }
    // Also reached after a known failure, so one visit that could not be booked does not end the
    // series. By the time this timer fires, the visit is no longer later than now, and nextVisit
    // moves on to another day.
    repeat(world, schedule, visit);
  });
}
