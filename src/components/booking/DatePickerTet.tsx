/*
 * Sets the start of a job in the Lunar New Year season, or turns the booking back into a usual
 * one. An effect first proposes a start through `onChangeDateTime` when none is set or the set one
 * lies outside the season. Pressing the box opens a sheet whose calendar writes to the local
 * `pending` date; the booking hears of it when the customer confirms. Leaving the season takes
 * `isTet` off the service in the store and may replace the start as well.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { capitalizeFirst } from '@/lib/dates/dates';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { isInSeason, seasonOf } from '@/lib/dates/tetSeason';
import type { Service } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { setService } from '@/state/booking/booking';
import { useAppDispatch } from '@/state/store';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Touchable } from '../buttons/Touchable';
import { MonthCalendar } from '../choices/MonthCalendar';
import { type Day, toDay } from '../choices/monthGrid';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CModal, type ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';
import {
  type BookingSettings,
  type ChangeDate,
  earliestStart,
  USUAL_HOUR,
  usualStart,
  writeDate,
} from './earliestStart';

/** The sheet's button with the room around it. */
const FOOTER = 88;

interface TetProps {
  /**
   * Its `tetBookingDates.bookTaskTime` gives the bounds of the season. Without them no day is
   * marked or refused as lying outside.
   */
  service: Service;
  date?: string | null;
  onChangeDateTime: ChangeDate;
  settingSystem?: BookingSettings;
  timezone?: string;
}

/**
 * Compares whole days in the timezone, not hours: if today is the 10th, any time on the 12th gives
 * false and the 13th gives true.
 */
const isAfterTomorrow = (date: Date, timezone?: string): boolean =>
  DateTimeHelpers.toDateTz({ date, timezone }).isAfter(DateTimeHelpers.toDayTz({ timezone }).add(2, 'day'), 'day');

/**
 * Reads midnight of the day as local time in `timezone`, then sets the clock, so that 14 and 30
 * mean 14:30 there and not on the phone. Seconds stay at zero.
 */
const onDay = (day: Day, hour: number, minute: number, timezone?: string): Date =>
  new Date(
    DateTimeHelpers.toDateTz({ date: `${day}T00:00:00`, timezone, keepLocalTime: true })
      .hour(hour)
      .minute(minute)
      .valueOf(),
  );

interface TetCalendarProps extends Pick<TetProps, 'service' | 'settingSystem' | 'timezone'> {
  chosen: Date;
  /**
   * Keeps the start in the picker's state; the booking itself changes on confirming.
   */
  choose: (start: Date) => void;
  onLeave: () => void;
}

/** The days of the season. Some are too soon to be sure of a tasker, others lie outside it. */
function TetCalendar({ service, chosen, choose, settingSystem, timezone, onLeave }: TetCalendarProps) {
  const { t } = useTranslations();
  const [note, setNote] = useState<TextKey | null>(null);
  const days = service.tetBookingDates?.bookTaskTime;
  const season = days && seasonOf(days, timezone);
  const today = toDay(undefined, timezone);

  const select = (day: Day) => {
    // A refused day leaves the earlier choice as it was and just explains itself.
    if (season && !isInSeason(season, day)) {
      setNote('TET_CALENDAR.OUTSIDE');
      return;
    }
    // A new day keeps the clock time chosen so far: 14:00 on the 27th becomes 14:00 on the 28th.
    const time = DateTimeHelpers.toDateTz({ date: chosen, timezone });
    const wanted = onDay(day, time.hour(), time.minute(), timezone);
    const earliest = earliestStart(settingSystem, timezone);
    // Dates compare by their milliseconds. A start before the earliest possible one is raised to
    // it, which can change the hour too. The note below is judged by this raised start, not by the
    // day that was pressed.
    const start = wanted > earliest ? wanted : earliest;
    setNote(isAfterTomorrow(start, timezone) ? null : 'TET_CALENDAR.SHORT_NOTICE');
    choose(start);
  };
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      <MonthCalendar
        selected={toDay(chosen, timezone)}
        today={today}
        minDay={today}
        isSpecial={season && ((day) => isInSeason(season, day))}
        onSelect={select}
      />
      {note ? (
        <BlockView row horizontal style={styles.note}>
          <Icon name="icWarning" size={24} />
          <CText flex role="alert">
            {t(note)}
          </CText>
        </BlockView>
      ) : null}
      <PrimaryButton type="text" title={t('TET_CALENDAR.LEAVE')} onPress={onLeave} />
    </BlockView>
  );
}

/** In place of the next days, for a job in the Lunar New Year season. */
export function DatePickerTet(props: TetProps) {
  const { service, date, onChangeDateTime, settingSystem, timezone } = props;
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  const sheet = useRef<ModalHandle>(null);
  const [pending, choose] = useState<Date | null>(null);
  const { fromDate, toDate } = service.tetBookingDates?.bookTaskTime ?? {};

  // An effect event sees the latest props without making them dependencies. The proposal therefore
  // runs on mount and when the season's bounds change, not each time that the date itself changes.
  const begin = useEffectEvent(() => {
    const earliest = earliestStart(settingSystem, timezone);
    const propose = (start: Date) => onChangeDateTime(writeDate(start, timezone), timezone);
    // Comes before the season is looked at, so a start is set even for a service without season
    // dates. `date` stays empty during this run, hence the fallback to `earliest` below.
    if (!date) propose(earliest);
    const season = fromDate && seasonOf({ fromDate, toDate }, timezone);
    // Whoever comes back to this step finds the day that was chosen.
    if (!season || isInSeason(season, toDay(date ?? earliest, timezone))) return;
    // The first day of the season at the service's usual hour. Once the season has begun this can
    // lie in the past, and the earliest start wins.
    const opening = onDay(season.first, service.defaultTaskTime ?? USUAL_HOUR, 0, timezone);
    propose(opening > earliest ? opening : earliest);
  });
  useEffect(() => begin(), [fromDate, toDate]);

  const leave = () => {
    // The service goes back to the store without `isTet`; its other fields stay.
    const { isTet: _isTet, ...usual } = service;
    sheet.current?.close();
    dispatch(setService(usual));
    // A start within the coming week survives the change. If today is the 10th, one late on the
    // 16th stays, while one from midnight of the 17th on gives way to the usual start.
    const inAWeek = DateTimeHelpers.toDayTz({ timezone }).add(1, 'week').startOf('day');
    if (!inAWeek.isAfter(date)) onChangeDateTime(usualStart(timezone), timezone);
  };
  const open = () => {
    // Drops a day that was picked earlier but not confirmed, so the sheet opens on the booking's
    // own start.
    choose(null);
    sheet.current?.open();
  };
  // The day picked in the sheet comes first, then the booking's start, then the earliest possible
  // one.
  const chosen = pending ?? (date ? new Date(date) : earliestStart(settingSystem, timezone));
  const confirm = () => onChangeDateTime(writeDate(chosen, timezone), timezone);
  const day = DateTimeHelpers.formatToString({ date, timezone, typeFormat: TypeFormatDate.DateFullWithDay });
  return (
    <>
      <Touchable onPress={open} testID="datePickerTet" style={styles.box}>
        <CText bold flex>
          {capitalizeFirst(day)}
        </CText>
        <Icon name="icDate" size={24} color={THEME.PRIMARY_COLOR} />
      </Touchable>
      <CModal
        ref={sheet}
        noBackdropPress
        title={t('WORKING_SCHEDULE')}
        contentContainerStyle={{ minHeight: Math.round(0.7 * height) - FOOTER }}
        actions={[{ text: t('CONFIRM'), onPress: confirm }]}
      >
        <TetCalendar {...props} chosen={chosen} choose={choose} onLeave={leave} />
      </CModal>
    </>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: THEME.MARGIN.medium,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  note: {
    gap: THEME.MARGIN.small3,
    padding: THEME.MARGIN.small3,
    borderWidth: 1,
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
  },
});
