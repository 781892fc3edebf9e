/*
 * Lets the customer choose the day of a booking from a strip of days, while the hour stays as
 * chosen. The caller owns the date: each choice goes out through onChange as text and returns as
 * value. If none is set on opening, the earliest possible start is reported. A day whose hour
 * would come too early gets the earliest start instead, and the hour wanted is remembered for the
 * other days.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { capitalizeFirst, checkHoliday, getLunaHoliday } from '@/lib/dates/dates';
import { type DateInput, DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { countryRow } from '@/state/booking/countries';
import { DayStrip, DOTS } from '../choices/DayStrip';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { type BookingSettings, type ChangeDate, earliestStart, type OpenHours, writeDate } from './earliestStart';

export interface DatePickerProps {
  value?: string | null;
  /**
   * Has to store the text just as it is given: the picker compares it with value to know whether a
   * moved start still stands.
   */
  onChange: ChangeDate;
  /** Of the city where the job is done. */
  timezone?: string;
  settingSystem?: BookingSettings;
  open?: OpenHours;
  /** What it was before. */
  booked?: DateInput;
  /** The days go on at least until then; until what it was before when left out. */
  until?: DateInput;
  /** The first day; today when left out. */
  startDate?: DateInput;
  /** How many days. */
  limitDate?: number;
  /** Days up to this instant can't be chosen. */
  minDay?: DateInput;
  disabled?: boolean;
  /** Tells on which days many people book. */
  marksPeaks?: boolean;
  title?: string;
  /**
   * Hides only the heading at the top; the line with the title and the month stays.
   */
  noShowTitle?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  titleDateStyle?: StyleProp<TextStyle>;
  dateContainerStyle?: StyleProp<ViewStyle>;
}

const A_WEEK = 7;

/** The days from the first one on, all at the hour of the start chosen so far. */
export function daysToChoose({
  value,
  until,
  startDate,
  limitDate,
  timezone,
}: Pick<DatePickerProps, 'value' | 'until' | 'startDate' | 'limitDate' | 'timezone'>): Date[] {
  // Days are counted in the zone of the job, which may already have another date than the phone.
  const first = DateTimeHelpers.toDateTz({ date: startDate, timezone });
  const { hour, minute } = value
    ? {
        hour: DateTimeHelpers.getHour({ date: value, timezone }),
        minute: DateTimeHelpers.getMinute({ date: value, timezone }),
      }
    : { hour: first.hour(), minute: first.minute() };
  // Going through midnight drops seconds and milliseconds, so the days differ from each other by
  // date alone.
  const start = first.startOf('day').hour(hour).minute(minute);
  // Counted from midnight, so that the hour can't cost a day. With a start at 14:00 and an end ten
  // days later at 09:00, counting from 14:00 gives 9 full days, from midnight 10. The one added
  // below then makes 11 entries, and the last day is among them. An end in the past leaves the
  // usual length.
  const last = until ? DateTimeHelpers.toDateTz({ date: until, timezone }).diff(start.startOf('day'), 'day') : 0;
  return Array.from(
    { length: Math.max(limitDate || A_WEEK, last + 1) },
    (_, index) => new Date(start.add(index, 'day').valueOf()),
  );
}

/** Weekends, and holidays. */
function peakOf(date: Date, timezone?: string) {
  const holiday = checkHoliday(date, timezone);
  // The key only has to be present; its value isn't looked at. Such holidays count in every
  // country, others only where the country's row marks holidays.
  const isEverywhere = typeof holiday === 'object' && holiday !== null && 'isEverywhere' in holiday;
  const isHoliday = isEverywhere || Boolean(countryRow().marksHolidays && holiday);
  // 0 is Sunday and 6 Saturday, by the calendar of the job's zone.
  const weekday = DateTimeHelpers.toDateTz({ date, timezone }).day();
  return {
    isPeak: isHoliday || weekday === 0 || weekday === 6,
    name: isHoliday ? getLunaHoliday(date, timezone) : null,
  };
}

const Mark = ({ color, text }: { color: string; text: string }) => (
  <BlockView row horizontal gap={6}>
    <BlockView round={6} backgroundColor={color} />
    <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
      {text}
    </CText>
  </BlockView>
);

/** The day of a booking, from the next ones in a row. */
export function DatePicker({
  value,
  onChange,
  timezone,
  settingSystem,
  open,
  booked,
  until = booked,
  startDate,
  limitDate,
  minDay,
  disabled = false,
  marksPeaks = false,
  title,
  noShowTitle = false,
  ...styles
}: DatePickerProps) {
  const { t } = useTranslations();
  const report = (date: Date) => onChange(writeDate(date, timezone), timezone);
  // An effect event reads the current props without making them dependencies, so later changes of
  // settings or zone don't report a start again.
  const begin = useEffectEvent(() => {
    if (!value) report(earliestStart(settingSystem, timezone));
  });
  // Runs when the picker is mounted. A value that is emptied later isn't filled in again.
  useEffect(() => begin(), []);

  // A day on which the chosen hour is too early moves the start. Other days offer the chosen hour again.
  const [moved, setMoved] = useState<{ from?: string | null; to: string }>();
  // Say 08:00 is chosen for tomorrow, and today can start at 12:00 at the earliest. Picking today
  // reports 12:00, but the strip still offers its days at 08:00, so the day after gets 08:00
  // again. Once value is anything other than the moved start, for instance because another hour
  // was set, the remembered one lapses.
  const chosenHour = moved && moved.to === value ? moved.from : value;
  const choose = (day: Date) => {
    // Worked out anew at each choice, since the earliest start moves on while the screen is open.
    const earliest = earliestStart(settingSystem, timezone, open);
    // Remembers chosenHour and not value: on a second tap on the same day, value is already the
    // moved start, and the hour first wanted would be lost.
    if (day <= earliest) setMoved({ from: chosenHour, to: writeDate(earliest, timezone) });
    report(day > earliest ? day : earliest);
  };
  const month = DateTimeHelpers.formatToString({
    date: value,
    timezone,
    typeFormat: TypeFormatDate.MonthYearFull,
  });
  return (
    <BlockView style={styles.style}>
      {noShowTitle ? null : (
        <CText bold role="heading" size={THEME.FONT_SIZE.large} margin={{ bottom: THEME.MARGIN.small3 }}>
          {t('WORK_TIME')}
        </CText>
      )}
      <BlockView row horizontal jBetween margin={{ bottom: THEME.MARGIN.small2 }}>
        <CText bold style={styles.titleStyle}>
          {title ?? t('CHOOSE_DATE')}
        </CText>
        <CText color={THEME.COLOR.black3} style={styles.titleDateStyle}>
          {capitalizeFirst(month)}
        </CText>
      </BlockView>
      <BlockView style={styles.dateContainerStyle}>
        <DayStrip
          days={daysToChoose({ value: chosenHour, until, startDate, limitDate, timezone })}
          timezone={timezone}
          selected={value}
          booked={booked}
          isDisabled={(day) =>
            disabled || Boolean(minDay && day <= new Date(DateTimeHelpers.toDateTz({ date: minDay }).valueOf()))
          }
          peakOf={marksPeaks ? (day) => peakOf(day, timezone) : undefined}
          onSelect={choose}
          label={title ?? t('CHOOSE_DATE')}
        />
      </BlockView>
      {marksPeaks ? (
        <BlockView row wrap columnGap={THEME.MARGIN.medium2} margin={{ top: THEME.MARGIN.small2 }}>
          <Mark color={DOTS.today} text={t('TODAY')} />
          <Mark color={DOTS.peak} text={t('PEAK_DAY')} />
        </BlockView>
      ) : null}
    </BlockView>
  );
}
