/*
 * Asks for a moment in two steps, the day on a month calendar and then the time on a wheel, and
 * hands it up as a string written in the given timezone. The day is kept here, because the parent
 * gets no value until a time has been confirmed as well. On Android the wheel is drawn by the
 * field itself; elsewhere it stands in a dialog with its own button. Both ways clamp the time to
 * the limits before it reaches onChange.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { TimeWheel } from '@/components/booking/TimeWheel';
import { MINUTE_STEP } from '@/components/booking/timeWheelProps';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { MonthCalendar } from '@/components/choices/MonthCalendar';
import { type Day, toDay } from '@/components/choices/monthGrid';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { isAndroid } from '@/lib/device/device';
import { ask } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { type PlainKey, useTranslations } from '@/lib/translations';

interface Limits {
  /** The clock of the place where it happened. */
  timezone: string;
  /**
   * Without it there is no lower bound.
   */
  minDate?: Date;
  maxDate: Date;
}

/**
 * Pulls a date to the limit it has passed; the limits themselves are allowed. Between 10:00 and
 * 12:00, 09:00 becomes 10:00 and 13:00 becomes 12:00.
 */
const within = ({ minDate, maxDate }: Limits, date: Date): Date =>
  date > maxDate ? maxDate : minDate && date < minDate ? minDate : date;

interface WheelProps extends Limits {
  start: Date;
  onChoose: (time: Date) => void;
}

/**
 * Turning the wheel changes only the time held here. onChoose gets it when the button is pressed,
 * so pressing at once confirms the start.
 */
function Wheel({ start, timezone, minDate, maxDate, onChoose }: WheelProps) {
  const { t } = useTranslations();
  const [time, setTime] = useState(start);
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      <TimeWheel
        value={time}
        timezone={timezone}
        minimumDate={minDate}
        maximumDate={maxDate}
        onChange={(next) => next && setTime(next)}
      />
      <PrimaryButton title={t('CONFIRM')} onPress={() => onChoose(time)} testID="btnOkTime" />
    </BlockView>
  );
}

interface BoxProps {
  icon: IconName;
  text?: string;
  placeholder: PlainKey;
  label: string;
  isOff: boolean;
  onPress: () => unknown;
  testID: string;
}

function Box({ icon, text, placeholder, label, isOff, onPress, testID }: BoxProps) {
  const { t } = useTranslations();
  // The same words are drawn and put in the accessible label, so a box without an answer is
  // announced with its placeholder.
  const shown = text ?? t(placeholder);
  return (
    <Touchable disabled={isOff} onPress={onPress} aria-label={`${label} ${shown}`} style={styles.box} testID={testID}>
      <CText
        flex
        adjustsFontSizeToFit
        numberOfLines={1}
        size={THEME.FONT_SIZE.medium2}
        color={text ? undefined : THEME.COLOR.grey}
      >
        {shown}
      </CText>
      <Icon name={icon} size={22} color={isOff ? THEME.COLOR.grey : THEME.PRIMARY_COLOR} />
    </Touchable>
  );
}

interface WhenFieldProps extends Limits {
  title: PlainKey;
  value?: string;
  /** Nothing as long as only the day is known. */
  onChange: (date?: string) => void;
  disabled?: boolean;
  testID: string;
}

/** When something happened: first the day, then the time. */
export function WhenField({ title, value, onChange, disabled = false, testID, ...limits }: WhenFieldProps) {
  const { t } = useTranslations();
  const { timezone } = limits;
  // Read from value at the first render only. It has to outlast the onChange() that empties the
  // value, and a later change from outside does not move it either.
  const [day, setDay] = useState<Day | undefined>(value && toDay(value, timezone));
  // Set on Android alone: a date opens the wheel below, null takes it away.
  const [wheelStart, setWheelStart] = useState<Date | null>(null);
  const write = (date: Date) => DateTimeHelpers.formatToString({ date, timezone });
  // Gives nothing without a value, so that the box falls back to its placeholder.
  const show = (typeFormat: string) => value && DateTimeHelpers.formatToString({ date: value, timezone, typeFormat });

  const chooseTime = async (of: Day) => {
    // The hour of before, or else the latest one.
    const clock = DateTimeHelpers.toDateTz({ date: value ?? limits.maxDate, timezone }).format('HH:mm:ss');
    // Day and clock are joined as text, such as 2027-03-15T10:00:00, and meant as wall time in the
    // timezone, hence keepLocalTime.
    const date = DateTimeHelpers.toDateTz({ date: `${of}T${clock}`, timezone, keepLocalTime: true }).toDate();
    const step = MINUTE_STEP * 60_000;
    // Clamped first, then rounded down to a step of the wheel. With a step of 5 minutes, say,
    // 10:02 starts at 10:00. That may lie before minDate, so the chosen time is clamped once more.
    const start = new Date(Math.floor(within(limits, date).getTime() / step) * step);
    // No answer is awaited here; the wheel in the markup below writes it.
    if (isAndroid) return setWheelStart(start);
    const time = await ask<Date>(title, (choose) => <Wheel {...limits} start={start} onChoose={choose} />);
    if (time) onChange(write(within(limits, time)));
  };
  const chooseDay = async () => {
    const next = await ask<Day>(title, (choose) => (
      <MonthCalendar
        selected={day}
        today={toDay(undefined, timezone)}
        minDay={limits.minDate && toDay(limits.minDate, timezone)}
        maxDay={toDay(limits.maxDate, timezone)}
        onSelect={choose}
      />
    ));
    // Leaving the calendar without a day changes nothing.
    if (!next) return;
    setDay(next);
    // The old time belonged to another day, so the value is emptied until a new one is confirmed.
    // chooseTime still sees the value of this render and can offer the old hour. The same day
    // chosen again keeps its value, even if no time follows.
    if (next !== day) onChange();
    await chooseTime(next);
  };
  const label = t(title);
  return (
    <BlockView row gap={THEME.MARGIN.small2}>
      <Box
        icon="calendar-blank"
        text={day && DateTimeHelpers.formatToString({ date: `${day}T12:00:00`, typeFormat: TypeFormatDate.DateShort })}
        placeholder="COUNTDOWN_DAY"
        label={label}
        isOff={disabled}
        onPress={chooseDay}
        testID={`datePicker_${testID}`}
      />
      <Box
        icon="icClock"
        text={show(TypeFormatDate.TimeHourMinute)}
        placeholder="COUNTDOWN_HOUR"
        label={label}
        isOff={disabled || !day}
        onPress={() => day && chooseTime(day)}
        testID={`timePicker_${testID}`}
      />
      {wheelStart ? (
        <TimeWheel
          value={wheelStart}
          timezone={timezone}
          minimumDate={limits.minDate}
          maximumDate={limits.maxDate}
          onChange={(time) => {
            // The wheel goes whether or not a time came; without one the value stays as it is.
            setWheelStart(null);
            if (time) onChange(write(within(limits, time)));
          }}
        />
      ) : null}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingLeft: THEME.MARGIN.medium,
    paddingRight: THEME.MARGIN.small3,
    borderWidth: 1,
    borderColor: THEME.COLOR.lightGrey3,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.BG_COLOR2,
  },
});
