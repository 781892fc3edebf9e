import { useState } from 'react';
import { updateTaskScheduleTime } from '@/api/schedules';
import { TaskStatus } from '@/components/blocks/TaskStatus';
import { Lengths } from '@/components/booking/Lengths';
import { RepeatWeekly } from '@/components/booking/RepeatWeekly';
import { TimePicker } from '@/components/booking/TimePicker';
import { TotalRow } from '@/components/booking/TotalRow';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Icon } from '@/components/images/Icon';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { HeaderIcon } from '@/components/layout/ScreenHeader';
import { ChosenMethod } from '@/components/payments/ChosenMethod';
import { ServiceTile } from '@/components/tasks/JobCard';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { TYPE_OF_PAYMENT } from '@/lib/constants/payments.ts';
import { POSTING_LIMITS_DEFAULT } from '@/lib/constants/services.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { tell } from '@/lib/dialogs/dialogs';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { goBack } from '@/lib/navigation';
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
import { askVisitCost } from './visitCost';

const isSameList = (one: readonly number[], other: readonly number[]): boolean =>
  one.length === other.length && one.every((day, index) => day === other[index]);

/** Start, length, weekdays and payment of a schedule, on the clock of its city. */
export function ScheduleTimeForm({ schedule }: { schedule: TaskSchedule }) {
  const { t, locale } = useTranslations();
  const settings = useAppSelector(AppSelector.settings);
  const { scheduleDuration, weeklyRepeater, service, taskPlace, task, payment } = schedule;
  const timezone = DateTimeHelpers.getTimezoneByCity(taskPlace.city);
  const before = DateTimeHelpers.formatToString({ date: schedule.scheduleTime, timezone });
  const [time, setTime] = useState(before);
  const [duration, setDuration] = useState(scheduleDuration);
  const [weekdays, setWeekdays] = useState<readonly number[]>(weeklyRepeater);

  const cards = useAppSelector(PaymentCardSelector.cards);
  const [method, setMethod] = useState<PaymentMethodOption | null>(null);

  const row = useTaskRow(schedule);
  const lists = useAppSelector((state) => listsOf(state, bookedJob(schedule, row?.order?.methods)), isSameText);
  const isChosenByEnd = Boolean(row?.step3?.isChosenByEnd);
  /** Between the start and the time that the customer chooses. */
  const hoursAfter = isChosenByEnd ? duration : 0;
  const chosen = PostTaskHelpers.addHours(timezone, time, hoursAfter);

  const postingLimits = settings?.services.find(({ _id }) => _id === schedule.serviceId)?.postingLimits;
  const window = PostTaskHelpers.postingLimitsToDateString({
    timezone,
    postingLimits: postingLimits ?? POSTING_LIMITS_DEFAULT,
    date: chosen,
  });
  const isOtherVisit =
    !DateTimeHelpers.checkIsSame({ firstDate: time, secondDate: before, timezone }) || duration !== scheduleDuration;
  const isChanged = isOtherVisit || !isSameList(weekdays, weeklyRepeater) || method !== null;
  const cost = useLoaded(isOtherVisit ? askVisitCost : null, schedule, time, duration, weekdays);
  const currency = schedule.originCurrency?.code ?? getCurrency(settings, 1);
  const price = cost.data === undefined ? undefined : writeMoney(cost.data, currency);

  const save = async () => {
    const hours = duration - hoursAfter;
    if (postingLimits && !PostTaskHelpers.checkTimeValidFromService(timezone, chosen, hours, postingLimits)) {
      const values = PostTaskHelpers.formatPostingLimits({ postingLimits, timezone });
      return tell('PT2_POPUP_ERROR_TIME_INVALID_CONTENT', { values });
    }
    const result = await withLoading(() =>
      updateTaskScheduleTime({
        scheduleId: schedule._id,
        scheduleTime: time,
        scheduleDuration: duration,
        weekday: weekdays,
        timezone,
        ...(method && { payment: paymentOf(method) }),
      }),
    );
    if (result.isSuccess) {
      goBack();
      ToastHelpers.showSuccess({ message: t('TASK_SCHEDULE.UPDATE_SCHEDULE_SUCCESS') });
      return;
    }
    await (result.error?.code ? showBookingError(result.error, timezone) : tell('TASK_SCHEUDLE_UPDATE_FAILED'));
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
          onChange={(picked) => setTime(PostTaskHelpers.addHours(timezone, picked, -hoursAfter))}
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
          onChange={setDuration}
        />
        <Needed text={!weekdays.length && t('CHOICE_IS_REQUIRED')}>
          <RepeatWeekly isEnabled isHideWeekly weeklyRepeater={weekdays} onChange={setWeekdays} timezone={timezone} />
        </Needed>
        {payment ? (
          <BlockView gap={THEME.MARGIN.small3}>
            <CText bold role="heading" size={THEME.FONT_SIZE.large}>
              {t('PAYMENT_METHOD_TITLE')}
            </CText>
            <ChosenMethod
              method={method ?? { ...optionOf(payment), cardInfo: cards.find(({ _id }) => _id === payment.cardId) }}
              onChoose={setMethod}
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
