import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { type DateInput, DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { atHourOf, dayIn, daysOf, lastDay, type PlanRule } from '@/lib/dates/planDays';
import type { PriceResult } from '@/lib/records/booking.ts';
import type { PlanPriceResult, PlanSuggestion, SubscriptionPackage } from '@/lib/records/plans.ts';
import type { Service } from '@/lib/records/services.ts';
import type { Task } from '@/lib/records/task.ts';
import { AppSelector } from '@/state/app/app';
import { begunPayments } from '@/state/payments/begun';
import { optionOf } from '@/state/payments/payment';
import { type RootState, slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';
import { bookAgain } from './bookAgain';
import { setAddons, setDateTime, setForceTasker, setPaymentMethod, setPromotion } from './booking';
import { preferPaymentMethod } from './bookingChanges';
import { moveDraftToTile } from './otherDrafts';
import { currentPrice, setPrice } from './price';
import type { PlanDetail } from './services';
import { leadTimeFor } from './visit';

// A plan in the making: the job of a single visit as every booking holds it, and here the days on which it is done. The
// same draft serves a plan that is new, one that is changed and one that is paid later.

export interface PlanState {
  /** 0 is Sunday. */
  weekdays: readonly number[];
  month: number;
  /** Picked one by one. Null: all that follow from weekdays, months and first day. */
  days: readonly string[] | null;
  /** Without chemicals and machines; null where that is not offered. */
  isEco: boolean | null;
  /** Of a tasker's proposal. As long as that tasker is asked, nothing of it changes. */
  requestId: string | null;
  /** What is changed or paid; null for a new one. */
  stored: SubscriptionPackage | null;
}

const first: PlanState = { weekdays: [], month: 0, days: null, isEco: null, requestId: null, stored: null };

declare module '@/state/slice' {
  interface RootState {
    subscription?: PlanState;
  }
}

export const planDraft = slice('subscription', { of: 'booking', saved: true }, first, {
  setWeekdays: 'weekdays',
  setMonth: 'month',
  setDays: 'days',
  setEco: 'isEco',
  setRequest: 'requestId',
  setStored: 'stored',
});
const { setWeekdays, setMonth, setDays, setRequest, setStored } = planDraft.actions;
export const { setEco } = planDraft.actions;

const zoneOf = ({ postTask }: Pick<RootState, 'postTask'>) => DateTimeHelpers.getTimezoneByCity(postTask.address?.city);

type State = Pick<RootState, 'postTask' | 'subscription'>;

/** Picked one by one. Where the plan has moved past some of them, the others stay picked, and those that were dropped gone. */
export function pickedDays(state: State): PlanState['days'] {
  const { days } = planDraft.read(state);
  const rule = ruleOf(state);
  if (!days || days.every((day) => rule.first <= day)) return days;
  const [first = '', last = ''] = [days[0], days.at(-1)];
  return daysOf(rule).filter((day) => day < first || last < day || days.includes(day));
}

/** From which days the customer can pick. Its months count from the first visit, which the customer reads as first day. */
export function ruleOf(state: State): PlanRule {
  const { weekdays, month, days } = planDraft.read(state);
  const start = dayIn(state.postTask.date, zoneOf(state));
  const ahead = [...daysOf({ first: start, weekdays, month: 1 }), ...(days ?? [])].filter((day) => day >= start);
  const [first = start] = ahead.sort();
  return { first, weekdays, month };
}

let last: { key: string; plan: PlanDetail | null } = { key: '', plan: null };

/** Every visit on the clock of its city; null while weekdays, months or the first day are missing. */
export function describePlan(state: State): PlanDetail | null {
  const { date } = state.postTask;
  const { weekdays, month, isEco } = planDraft.read(state);
  const days = pickedDays(state);
  if (!date || !month || !weekdays.length) return null;
  const timezone = zoneOf(state);
  const key = JSON.stringify([date, timezone, weekdays, month, days, isEco]);
  // Asked for at each change of the booking, and a year has many days.
  if (last.key !== key) {
    const rule = ruleOf(state);
    const schedule = atHourOf(days ?? daysOf(rule), date, timezone);
    const end = DateTimeHelpers.formatToString({
      date: `${lastDay(rule)}T23:59:59`,
      timezone,
      keepLocalTime: true,
    });
    const plan = { schedule, month, weekday: [...weekdays], startDate: schedule[0] ?? '', endDate: end };
    last = { key, plan: schedule.length > 0 ? { ...plan, ...(isEco && { isEco }) } : null };
  }
  return last.plan;
}

/** What the present choices cost, visit by visit. */
export const planPrice = (state: RootState): PlanPriceResult | null => currentPrice(state) as PlanPriceResult | null;

export const isProposal = (state: State): boolean =>
  Boolean(planDraft.read(state).requestId && state.postTask.forceTasker._id);

const firstDay = ({ app, postTask }: RootState) =>
  DateTimeHelpers.toDayTz({ timezone: zoneOf({ postTask }) })
    .add(app.settings?.subscriptionSetting?.numberOfDaysPostTaskFromNow || 3, 'day')
    .startOf('day');

/** The day on which a new plan can begin at the earliest, at the hour at which most do. */
export const firstStart = (state: RootState): string =>
  DateTimeHelpers.formatToString({
    date: firstDay(state).hour(state.app.settings?.subscriptionSetting?.defaultTaskTime ?? 8),
    timezone: zoneOf(state),
  });

/** The days of a proposal never move, so none of them is too early for the draft: see `isLateProposal`. */
export const earliestStart = (state: RootState): string =>
  isProposal(state) ? (state.postTask.date ?? '') : firstDay(state).toISOString();

/** Whether a tasker can't make it to a visit any more. */
const isTooLate = ({ app }: RootState, service: Service | null | undefined, date: DateInput): boolean =>
  !PostTaskHelpers.validateDateTime(undefined, date, leadTimeFor({}, service, app.settings, 0));

/** A proposal is booked as it is. It is over once its first visit has passed or is too near. */
export const isLateProposal = (state: RootState): boolean =>
  isProposal(state) && isTooLate(state, state.postTask.service, state.postTask.date);

// --- Changing it. With other rules, the days that were picked one by one mean nothing any more. ------------------

export const chooseWeekdays =
  (weekdays: readonly number[]): AppThunk =>
  (dispatch) => {
    dispatch(setDays(null));
    dispatch(setWeekdays(weekdays));
  };

export const chooseMonth =
  (month: number): AppThunk =>
  (dispatch) => {
    dispatch(setDays(null));
    dispatch(setMonth(month));
  };

/** The visits one by one. They count from the first day, which is chosen with them. */
export const chooseDays =
  (days: readonly string[]): AppThunk =>
  (dispatch, getState) => {
    dispatch(setDateTime(getState().postTask.date));
    dispatch(setDays(days));
  };

/** Another day or hour of the first visit. The hour is that of all. */
export const chooseStart =
  (date: DateInput): AppThunk =>
  (dispatch, getState) => {
    const before = ruleOf(getState()).first;
    dispatch(setDateTime(date));
    if (ruleOf(getState()).first !== before) dispatch(setDays(null));
  };

// --- One that is there already ------------------------------------------------------------------------------------

type Known = SubscriptionPackage | PlanSuggestion;

/** Its single days may not be known. */
export const firstVisit = ({ schedule, startDate }: Known): string => schedule[0] ?? startDate;

/** A visit of it, as a booked task would hold it. */
const visitOf = (plan: Known, serviceId: string): Task => {
  const { schedule: _schedule, location, month: _, weekday: __, ...job } = plan;
  return { ...job, ...location, service: { _id: serviceId }, date: firstVisit(plan) } as unknown as Task;
};

type Purpose = 'renew' | 'keep';

const fill =
  (plan: Known, serviceName: string | undefined, purpose: Purpose): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const service = AppSelector.services(getState()).find(({ name }) => name === serviceName);
    if (!service || !(await dispatch(bookAgain(visitOf(plan, service._id), 'Subscription', { isForNextPage: true }))))
      return false;
    const { schedule, weekday, month, timezone } = plan;
    const days = schedule.map((date) => dayIn(date, timezone));
    dispatch(setWeekdays(weekday?.length ? weekday : [...new Set(days.map((day) => new Date(day).getUTCDay()))]));
    dispatch(setMonth(month || 1));
    if (service.ecoOptions?.status === 'ACTIVE') dispatch(setEco(('isEco' in plan && plan.isEco) || null));
    if (purpose === 'keep') {
      dispatch(setDateTime(firstVisit(plan)));
      if (days.length) dispatch(setDays(days));
    } else {
      // The hour stays; the first day is anew the earliest.
      dispatch(setDateTime(atHourOf([dayIn(firstStart(getState()), timezone)], firstVisit(plan), timezone)[0]));
    }
    return true;
  };

/** A new plan like one that is over. False where it is not offered any more. */
export const renewPlan =
  (plan: SubscriptionPackage): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!(await dispatch(fill(plan, plan.service?.name, 'renew')))) return false;
    dispatch(moveDraftToTile());
    return true;
  };

/** A stored plan to change or to pay. One that has run out, or was not paid before its first visit, begins anew. */
export const openPlan =
  (plan: SubscriptionPackage): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isLate = plan.status === 'EXPIRED' || Date.parse(firstVisit(plan)) < Date.now();
    if (!(await dispatch(fill(plan, plan.service?.name, isLate ? 'renew' : 'keep')))) return false;
    if (plan.promotion) dispatch(setPromotion(plan.promotion));
    // Customers who put off paying find the method and the bank that they chose.
    const { method, bank } =
      begunPayments(getState()).findLast(({ subscriptionId }) => subscriptionId === plan._id) ?? {};
    dispatch(method && bank ? setPaymentMethod(optionOf({ method, bank })) : preferPaymentMethod(method));
    dispatch(setStored(plan));
    // As long as nothing changes, it costs what it did.
    const { currency } = getState().app.settings ?? {};
    if (!isLate) dispatch(setAddons(plan.addons ?? []));
    if (!isLate && plan.costDetail) dispatch(setPrice({ ...plan.costDetail, currency } as PriceResult));
    return true;
  };

/** What a tasker proposes. False where it is over, or not offered any more. */
export const takeProposal =
  (proposal: PlanSuggestion, serviceName: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const service = AppSelector.services(getState()).find(({ name }) => name === serviceName);
    if (isTooLate(getState(), service, firstVisit(proposal))) return false;
    if (!(await dispatch(fill(proposal, serviceName, 'keep')))) return false;
    const { _id, taskerId, taskerInfo } = proposal;
    dispatch(setForceTasker({ _id: taskerId, ...taskerInfo }));
    dispatch(setRequest(_id));
    return true;
  };
