/*
 * Turns a task into the lines of its card. A line function takes the task with the translator,
 * locale and position, and returns an array that is empty when there is nothing to say, so the
 * lists at the end can be joined without checks. Days and hours on the card are written in the
 * zone of the task, not of the phone. While starts are still open, dateLine lists them with their
 * hours, durationLine gives only the length and startLine stays silent, so no single time looks
 * settled.
 */
import type { Locale } from '@/lib/constants/countries.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { formatDateFromNow } from '@/lib/dates/dates';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { dayjs } from '@/lib/dates/zonedDate';
import { placeOf, writePlace } from '@/lib/places/place';
import type { Task } from '@/lib/records/task.ts';
import { getIconOfPayment, getStatusOfPayment } from '@/lib/rules/paymentDisplay';
import { isTaskCanceled } from '@/lib/rules/serviceRules';
import { getOpenStarts } from '@/lib/rules/taskStart';
import { currencyOf, zoneOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { getFinalCost, writeMoney } from '@/lib/tools/money';
import { capitalize } from '@/lib/tools/textHelpers';
import type { CardLine, Line } from '@/state/booking/services';
import { paymentStateOf } from '@/state/tasks/task';

/** In the order of the other dates on the card. */
export const writeDay = (date: string): string =>
  DateTimeHelpers.formatToString({ date, typeFormat: TypeFormatDate.DateShort });

/** How long ago, within a week. */
export const writePast = (date: string, locale: Locale): string =>
  dayjs().diff(date, 'day') < 7 ? formatDateFromNow(date, locale) : writeDay(date);

export const dateLine: CardLine = (task, { t, isSchedule }) => {
  const timezone = zoneOf(task);
  const starts = getOpenStarts(task);
  // Comes before the check for a schedule, so open starts are listed there too. Two of them give
  // three lines: the heading and one for each start.
  if (starts.length) {
    const options = starts.map((option, index) => {
      const when = DateTimeHelpers.formatToString({
        date: option.date,
        timezone,
        typeFormat: TypeFormatDate.DateTimeShort,
      });
      return {
        text: `${t('FAV_TASKER.OPTION_TIME', { stt: index + 1 })} ${DateTimeHelpers.withGMT(when, timezone)}`,
        isBold: true,
      };
    });
    return [{ icon: 'calendar-blank', text: t('WORK_TIME') }, ...options];
  }
  if (isSchedule || !task.date) return [];
  const day = DateTimeHelpers.formatToString({
    date: task.date,
    timezone,
    typeFormat: TypeFormatDate.DateFullWithDay,
  });
  // Both moments are cut to the start of their day in the task's zone, so this counts calendar
  // days and not spans of 24 hours. From 22:00 to 01:00 the next morning is 1, though only three
  // hours pass. A day gone by is negative and gets no word in front.
  const days = DateTimeHelpers.toDateTz({ date: task.date, timezone })
    .startOf('day')
    .diff(DateTimeHelpers.toDayTz({ timezone }).startOf('day'), 'day');
  const near = days === 0 ? t('TODAY') : days === 1 ? t('TOMORROW') : null;
  return [
    {
      icon: 'calendar-blank',
      text: [near, capitalize(day)].filter(Boolean).join(' - '),
      isBold: true,
      testID: `taskDate_${task.description ?? ''}`,
    },
  ];
};

export const durationLine: CardLine = (task, { t, index, isSchedule }) => {
  // A length alone says little: it needs a date or open starts beside it.
  if (!task.duration || !(task.date || getOpenStarts(task).length)) return [];
  const timezone = zoneOf(task);
  const { from, to } = PostTaskHelpers.formatHourDuration({
    timezone,
    taskDate: task.date,
    duration: task.duration,
  });
  // With several starts open there is no one span from and to, so only the number of hours is
  // given, and no zone is needed.
  const text = getOpenStarts(task).length
    ? t('NUMBER_OF_HOURS', { t: task.duration })
    : DateTimeHelpers.withGMT(t('WORK_IN_TIME_FROM_A_TO_B', { t1: task.duration, t2: from, t3: to }), timezone);
  return [{ icon: 'icClock', text, testID: `${isSchedule ? 'scheduleDuration' : 'taskDuration'}${index}` }];
};

/** In place of it where only the start is certain. */
export const startLine: CardLine = (task, { index }) => {
  // Open starts already carry their hours in dateLine.
  if (!task.date || getOpenStarts(task).length) return [];
  const timezone = zoneOf(task);
  const time = DateTimeHelpers.formatToString({
    date: task.date,
    timezone,
    typeFormat: TypeFormatDate.TimeHourMinute,
  });
  return [{ icon: 'icClock', text: DateTimeHelpers.withGMT(time, timezone), testID: `taskDuration${index}` }];
};

export const priceLine: CardLine = (task, { t }) => {
  const isCanceled = isTaskCanceled(task.status);
  // A cancelled task shows its fee in place of the price. A fee or price that is zero or missing
  // gives no line.
  const total = isCanceled ? task.cancellationFee : getFinalCost(task);
  if (!total) return [];
  const { sign: currency } = currencyOf(task);
  const amount = (cost: number) => writeMoney(cost, currency);
  const testID = `lbPrice${task.description ?? ''}`;
  if (isCanceled) return [{ icon: 'icDollar', text: `${t('CANCELLATION_FEE')} ${amount(total)}`, testID }];
  const before = task.costDetail?.finalCost;
  // Without an earlier price there is nothing to compare with, so the increase is zero and the
  // extra line stays away.
  const increase = before === undefined ? 0 : total - before;
  const more: Line = {
    icon: 'iconCreasePrice',
    text: `${t('COST_CHANGE_FROM_BE')} ${amount(increase)}`,
    color: THEME.PRIMARY_COLOR,
    isBold: true,
    testID: 'costChange',
  };
  // Only a rise is announced, and it stands above the total that it is part of.
  return [...(increase > 0 ? [more] : []), { icon: 'icDollar', text: amount(total), testID }];
};

export const weekdaysLine: CardLine = (task, { locale, index }) => {
  // An empty weekdays list falls back to weekday, just as a missing one does.
  const days = task.weekdays?.length ? task.weekdays : task.weekday;
  if (!days?.length) return [];
  // Days are numbers as dayjs counts them, from 0 for Sunday: [1, 4] becomes 'Monday, Thursday' in
  // English. The current week serves only to get at the names.
  const names = days.map((day) => capitalize(dayjs().locale(locale).day(day).format('dddd')));
  return [{ icon: 'repeat', text: names.join(', '), testID: `weekdays${index}` }];
};

export const paymentLine: CardLine = (task, { t, isSchedule }) => {
  // On a schedule the task's payment state is not looked up, so label and icon are those for an
  // undefined state. Without a label there is no line.
  const state = isSchedule ? undefined : paymentStateOf(task);
  const label = getStatusOfPayment(state);
  const icon = getIconOfPayment(state) ?? undefined;
  const color = task.outStandingPayment ? THEME.COLOR.red : undefined;
  return label
    ? [{ icon, isIconColored: true, text: t(label), color, testID: `lbPrice${task.description ?? ''}` }]
    : [];
};

export const premiumLine: CardLine = ({ isPremium }, { t }) =>
  isPremium ? [{ icon: 'iconPremiumListTask', text: t('TASK_PREMIUM') }] : [];

export const addressLine: CardLine = (task) =>
  task.address ? [{ icon: 'map-pin', text: writePlace(placeOf(task)) }] : [];

export const petLine: CardLine = ({ pet }, { t }) =>
  pet?.length ? [{ icon: 'pet', isIconColored: true, text: t('HAVE_PET'), testID: 'txtPet' }] : [];

/** How large the place is, and how many come. */
export const teamLine =
  (read: (task: Task) => { area?: number; taskers?: number }): CardLine =>
  (task, { t }) => {
    // The caller's read function says where a service keeps these numbers. No area means no line,
    // even if the taskers are known; without taskers the area stands alone.
    const { area, taskers } = read(task);
    if (!area) return [];
    const text = taskers ? t('AREA_ITEM_PEOPLE_NUMBER', { t1: area, t2: taskers }) : t('AREA_ITEM', { t: area });
    return [{ icon: 'icTaskerNumber', text, testID: 'areaNumber' }];
  };

/** When, how much, where. */
export const JOB_LINES: readonly CardLine[] = [
  dateLine,
  durationLine,
  priceLine,
  weekdaysLine,
  paymentLine,
  addressLine,
];

/** Of services that say nothing else. */
export const USUAL_LINES: readonly CardLine[] = [premiumLine, ...JOB_LINES, petLine];
