/*
 * Edits the start, length, weekdays and payment of one schedule and saves them together. The form
 * keeps just what was changed and lays it over the schedule, so times, price and button state are
 * worked out anew at each render. A new time or length asks for the cost of the next visit. Saving
 * checks the posting limits, sends the values, passes them to showSchedule and goes back. Some
 * services are booked by their end: the picker then shows the end, while the state and the request
 * keep the start.
 */
import { useState } from 'react';
import { updateTaskScheduleTime } from '@/api/schedules';
import { getTaskUpComming } from '@/api/tasks';
import { Note } from '@/components/blocks/CustomWarning';
import { TaskStatus } from '@/components/blocks/TaskStatus';
import { Lengths } from '@/components/booking/Lengths';
import { RepeatWeekly } from '@/components/booking/RepeatWeekly';
import { TimePicker } from '@/components/booking/TimePicker';
import { TotalRow } from '@/components/booking/TotalRow';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { HeaderIcon } from '@/components/layout/ScreenHeader';
import { ChosenMethod } from '@/components/payments/ChosenMethod';
import { ServiceTile } from '@/components/tasks/JobCard';
import { CText } from '@/components/text/CText';
import { useLoaded, useNewest } from '@/lib/backend/loaded';
import { TYPE_OF_PAYMENT } from '@/lib/constants/payments.ts';
import { POSTING_LIMITS_DEFAULT } from '@/lib/constants/services.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { tell } from '@/lib/dialogs/dialogs';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { go, goBack } from '@/lib/navigation';
import { placeOf, writePlace } from '@/lib/places/place';
import type { TaskSchedule } from '@/lib/records/task.ts';
import type { PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { isSameText } from '@/lib/tools/objects';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector, withLoading } from '@/state/app/app';
import { showBookingError } from '@/state/booking/bookingErrors';
import { bookedJob, listsOf } from '@/state/booking/paymentMethod';
import { useTaskRow } from '@/state/booking/services';
import { PaymentCardSelector } from '@/state/payments/cards';
import { optionOf, paymentOf } from '@/state/payments/payment';
import { useAppSelector } from '@/state/store';
import { openScheduleOptions } from './scheduleOptions';
import { askVisitCost, nextVisit, showSchedule, visitsOf, writeVisit } from './visits';

/** What the customer has changed: all else is as the schedule has it by now. */
interface Choices {
  /**
   * The start of the visit, also for a service whose picker shows the end.
   */
  time?: string;
  duration?: number;
  weekdays?: readonly number[];
  /**
   * Left undefined until another method is picked, which is how the form knows that the payment
   * was not touched.
   */
  method?: PaymentMethodOption;
}

/**
 * Compares day by day in order, so [2, 4] and [4, 2] count as different.
 */
const isSameList = (one: readonly number[], other: readonly number[]): boolean =>
  one.length === other.length && one.every((day, index) => day === other[index]);

/** What is booked for the old times comes, whatever the new ones are. */
function BookedVisit({ _id, date, timezone }: { _id: string; date: string; timezone: string }) {
  const { t } = useTranslations();
  return (
    <Note
      content={t('TASK_SCHEDULE.BOOKED_STAYS', { visit: writeVisit(date, timezone) })}
      testID="bookedVisit"
      ComponentFooter={
        <Touchable
          hitSlop={12}
          onPress={() => go('TaskDetail', { taskId: _id })}
          style={{ alignSelf: 'flex-end' }}
          testID="btnBookedVisit"
        >
          <CText bold color={THEME.SECONDARY_COLOR}>
            {t('MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK')}
          </CText>
        </Touchable>
      }
    />
  );
}

/** Start, length, weekdays and payment of a schedule, on the clock of its city. */
export function ScheduleTimeForm({ schedule }: { schedule: TaskSchedule }) {
  const { t, locale } = useTranslations();
  const settings = useAppSelector(AppSelector.settings);
  const { scheduleDuration, weeklyRepeater, service, taskPlace, task, payment } = schedule;
  // One timezone, that of the city of the job, serves the picker, the limits, the price request
  // and the saved time, wherever the phone is.
  const timezone = DateTimeHelpers.getTimezoneByCity(taskPlace.city);
  // The saved start written out in that timezone. It fills the form until a time is picked, and is
  // what a picked time is compared with.
  const before = DateTimeHelpers.formatToString({ date: schedule.scheduleTime, timezone });
  const [picked, pick] = useState<Choices>({});
  // A field that is missing from picked falls back to the schedule. The method has no fallback
  // here, because undefined has to keep meaning unchanged.
  const { time = before, duration = scheduleDuration, weekdays = weeklyRepeater, method } = picked;
  // Merges into the latest choices instead of replacing them, so picking a length after a time
  // keeps the time.
  const choose = (choices: Choices) => pick((others) => ({ ...others, ...choices }));
  const cards = useAppSelector(PaymentCardSelector.cards);
  // Visits of this schedule that are already booked. They steer which visit is priced, and appear
  // as notes once something is changed.
  const booked = visitsOf(schedule, useLoaded(getTaskUpComming).data);

  const row = useTaskRow(schedule);
  // The comparison with isSameText matters if the selector builds a new object at each call: equal
  // lists then cause no further render.
  const lists = useAppSelector((state) => listsOf(state, bookedJob(schedule, row?.order?.methods)), isSameText);
  const isChosenByEnd = Boolean(row?.step3?.isChosenByEnd);
  /** Between the start and the time that the customer chooses. */
  const hoursAfter = isChosenByEnd ? duration : 0;
  // The time on the picker. A 14:00 start with 3 hours shows 17:00 if the service is chosen by its
  // end, and 14:00 otherwise.
  const chosen = PostTaskHelpers.addHours(timezone, time, hoursAfter);

  // Undefined while the settings are missing, or when the service is not in them or has no limits.
  // The picker then uses the default limits, but save skips its check.
  const postingLimits = settings?.services.find(({ _id }) => _id === schedule.serviceId)?.postingLimits;
  // The earliest and latest time of the picker, taken for the day of the chosen time and not for
  // today, as a schedule may have begun long ago.
  const window = PostTaskHelpers.postingLimitsToDateString({
    timezone,
    postingLimits: postingLimits ?? POSTING_LIMITS_DEFAULT,
    date: chosen,
  });
  // Just the time and the length decide whether a new price is needed; other weekdays or another
  // payment method do not ask for one by themselves.
  const isOtherVisit =
    !DateTimeHelpers.checkIsSame({ firstDate: time, secondDate: before, timezone }) || duration !== scheduleDuration;
  // Picking a method counts as a change even if it is the one already in use. Returning to the old
  // time, length and days disables the button again.
  const isChanged = isOtherVisit || !isSameList(weekdays, weeklyRepeater) || method !== undefined;
  const visit = nextVisit(timezone, time, weekdays, booked);
  // With null in place of the request there is nothing to ask, so an unchanged visit has no cost
  // to wait for.
  const cost = useNewest(isOtherVisit ? askVisitCost : null, schedule, visit, duration);
  // The schedule's own currency comes first, and the settings fill in if it has none.
  const currency = schedule.originCurrency?.code ?? getCurrency(settings, 1);
  // Undefined both while the cost is awaited and after it failed, so the footer also looks at
  // hasFailed. A pending price blocks the button and passes undefined to the row; a failed one
  // passes null and leaves saving possible, so that a price error does not hold up the change.
  const price = cost.data === undefined ? undefined : writeMoney(cost.data, currency);

  const save = async () => {
    // The hours that follow the chosen time. An end has none after it: with 3 hours the result is
    // 3 - 3 = 0, while a chosen start gives 3 - 0 = 3.
    const hours = duration - hoursAfter;
    // Outside the limits the customer is told the allowed hours and nothing is sent; the choices
    // stay in the form.
    if (postingLimits && !PostTaskHelpers.checkTimeValidFromService(timezone, chosen, hours, postingLimits)) {
      const values = PostTaskHelpers.formatPostingLimits({ postingLimits, timezone });
      return tell('PT2_POPUP_ERROR_TIME_INVALID_CONTENT', { values });
    }
    // Stays undefined without a new method, and spreading undefined adds nothing. Neither the
    // request nor the shown schedule then carries a payment.
    const paidBy = method && { payment: paymentOf(method) };
    const result = await withLoading(() =>
      updateTaskScheduleTime({
        scheduleId: schedule._id,
        scheduleTime: time,
        scheduleDuration: duration,
        weekday: weekdays,
        timezone,
        ...paidBy,
      }),
    );
    if (result.isSuccess) {
      // The names differ from the request, where the days are called weekday. The days are copied
      // because the form holds them as a readonly list.
      const times = { scheduleTime: time, scheduleDuration: duration, weeklyRepeater: [...weekdays] };
      // Runs after the success is known and before the screen closes, with the same values that
      // were sent.
      showSchedule(schedule._id, { ...times, ...paidBy });
      goBack();
      ToastHelpers.showSuccess({ message: t('TASK_SCHEDULE.UPDATE_SCHEDULE_SUCCESS') });
      return;
    }
    // A failure does not leave the form, so the choices are still there for another try.
    await showBookingError(result.error, timezone);
  };

  return (
    <Screen
      title={t('TASK_SCHEDULE.TITLE')}
      action={
        <HeaderIcon
          name="icOptions"
          label={t('TASK_SCHEDULE.OTHER_OPTION')}
          onPress={() => openScheduleOptions(schedule)}
          testID="btnMore"
        />
      }
      footer={
        <>
          {isOtherVisit ? (
            <TotalRow
              title={t('TASK_SCHEDULE.NEW_PRICE')}
              price={price ?? (cost.hasFailed ? null : undefined)}
              onRetry={cost.load}
              testID="visitCost"
            />
          ) : null}
          <PrimaryButton
            title={t('TASK_SCHEDULE_UPDATE_BUTTON')}
            isSubmit
            disabled={!isChanged || (isOtherVisit && !price && !cost.hasFailed)}
            onPress={save}
            testID="btnUpdateSchedule"
          />
        </>
      }
      testID="scrollScheduleUpdate"
    >
      <BlockView row horizontal gap={THEME.MARGIN.small3}>
        <ServiceTile name={service.name} />
        <BlockView flex>
          <CText bold size={16}>
            {getTextWithLocale(service.text, locale)}
          </CText>
        </BlockView>
        <TaskStatus status={schedule.status} style={{ alignSelf: 'center' }} />
      </BlockView>
      <BlockView row gap={THEME.MARGIN.small3} padding={{ vertical: THEME.MARGIN.large }}>
        <Icon name="icLocationFill" size={24} />
        <CText flex>{writePlace(placeOf(task ?? schedule))}</CText>
      </BlockView>
      <BlockView gap={THEME.MARGIN.large2}>
        <TimePicker
          value={chosen}
          arrivalTime={isChosenByEnd ? time : undefined}
          onChange={(end) => choose({ time: PostTaskHelpers.addHours(timezone, end, -hoursAfter) })}
          timezone={timezone}
          settingSystem={settings}
          minTime={window.from}
          maxTime={window.to}
          isDisabledMinimumTime
        />
        <Lengths
          load={row?.schedule?.lengths}
          task={{ ...task, taskPlace, service: { ...service, _id: schedule.serviceId } }}
          duration={duration}
          onChange={(hours) => choose({ duration: hours })}
        />
        <Needed text={!weekdays.length && t('CHOICE_IS_REQUIRED')}>
          <RepeatWeekly
            isEnabled
            isHideWeekly
            weeklyRepeater={weekdays}
            onChange={(days) => choose({ weekdays: days })}
            timezone={timezone}
          />
        </Needed>
        {isChanged ? booked.map((task) => <BookedVisit key={task._id} {...task} timezone={timezone} />) : null}
        {payment ? (
          <BlockView gap={THEME.MARGIN.small3}>
            <CText bold role="heading" size={THEME.FONT_SIZE.large}>
              {t('PAYMENT_METHOD_TITLE')}
            </CText>
            <ChosenMethod
              method={method ?? optionOf(payment, cards)}
              onChoose={(other) => choose({ method: other })}
              type={TYPE_OF_PAYMENT.bookTask}
              price={schedule.costDetail?.finalCost}
              serviceName={service.name}
              {...lists}
            />
          </BlockView>
        ) : null}
      </BlockView>
    </Screen>
  );
}
