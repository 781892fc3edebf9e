/*
 * Shows the start time as a button and lets the customer change it on a wheel: in a dialog on
 * Android, in a sheet with a confirm button elsewhere. The chosen time belongs to the parent and
 * comes in as `value`; local state holds only whether the dialog is open and what the wheel was
 * turned to. Each result is rounded up to the wheel's step and leaves through `report`. Times
 * before the minimum or after the maximum are kept out by the limits given to the wheel, and on
 * Android by a check of the answer as well.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { type DateInput, DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { isAndroid } from '@/lib/device/device';
import { tell } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CModal, type ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';
import { EstimatedTime } from './EstimatedTime';
import { type BookingSettings, type ChangeDate, writeDate } from './earliestStart';
import { TimeWheel } from './TimeWheel';
import { MINUTE_STEP } from './timeWheelProps';

export interface TimePickerProps {
  value?: string | null;
  /**
   * Called with the written date and the timezone. Besides the customer's choices it is called on
   * mount when `value` is empty, so the parent has to expect it without a press.
   */
  onChange: ChangeDate;
  timezone?: string;
  settingSystem?: BookingSettings;
  /** What the earliest time counts from; now when left out. */
  minTime?: DateInput;
  maxTime?: DateInput;
  /** `minTime` itself is the earliest time, without the usual lead. */
  isDisabledMinimumTime?: boolean;
  title?: string;
  /** The time chosen is when it is done. This is when the tasker comes for that. */
  arrivalTime?: DateInput;
  isHideLabel?: boolean;
  disabled?: boolean;
  /**
   * Appended to fixed names: "End" gives `dpTimePickerEnd`, `hourEnd` and `minuteEnd`, which keeps
   * two pickers on one screen apart.
   */
  testID?: string;
  style?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  timeStyle?: StyleProp<TextStyle>;
}

const toDate = (date: DateInput, timezone?: string): Date =>
  new Date(DateTimeHelpers.toDateTz({ date, timezone }).valueOf());

/** Up to the next step of the wheel. */
const toStep = (date: Date): Date => {
  // With a step of 5, 10:02 becomes 10:05, 10:05 stays, and 10:58 gets minute 60, which rolls over
  // to 11:00. Rounding up never puts a time before the earliest one that it already met.
  const time = DateTimeHelpers.toDateTz({ date });
  return new Date(time.minute(Math.ceil(time.minute() / MINUTE_STEP) * MINUTE_STEP).valueOf());
};

/** The nearest that can be chosen; nothing where the time itself can. */
const toLimits = (time: Date, { minimumDate, maximumDate }: Record<'minimumDate' | 'maximumDate', Date | undefined>) =>
  minimumDate && time < minimumDate ? minimumDate : maximumDate && time > maximumDate ? maximumDate : null;

/** The time at which a booking starts, on the day chosen beside it. */
export function TimePicker({
  value,
  onChange,
  timezone,
  settingSystem,
  minTime,
  maxTime,
  isDisabledMinimumTime = false,
  arrivalTime,
  title,
  isHideLabel = false,
  disabled = false,
  testID = '',
  ...styleProps
}: TimePickerProps) {
  const { t } = useTranslations();
  const sheet = useRef<ModalHandle>(null);
  const [isDialogOpen, setDialogOpen] = useState(false);
  // Anew with each opening, so that the wheel begins at what can be chosen by then.
  const [{ pending }, setTurned] = useState<{ pending?: Date }>({});
  const zone = DateTimeHelpers.checkTz(timezone);
  const label = title ?? t(arrivalTime ? 'LBL_TIME_COOKING' : 'CHOOSE_TIME');

  // A function and not a value, because the earliest time moves on with the clock when it counts
  // from now. A dialog left open for a while is thus checked against the moment of the answer.
  const minimum = (): Date =>
    PostTaskHelpers.getMinimumDatePicker({
      minTime,
      timezone,
      isDisabledMinimumTime,
      minPostTaskTime: settingSystem?.settingSystem?.minPostTaskTime,
    });
  const report = (time: Date) => onChange(writeDate(time, timezone), timezone);
  // An effect event reads the current props without being a dependency, so the effect below can
  // run on mount alone. It gives the booking a start even if the customer never opens the picker;
  // a `value` that is emptied later is not filled again.
  const begin = useEffectEvent(() => {
    if (!value) report(minimum());
  });
  useEffect(() => begin(), []);

  const write = (date: DateInput, typeFormat: string) => DateTimeHelpers.formatToString({ date, timezone, typeFormat });
  // The new object makes React render again even if nothing was pending, so the limits are worked
  // out afresh before the wheel shows.
  const open = () => {
    setTurned({});
    if (isAndroid) setDialogOpen(true);
    else sheet.current?.open();
  };
  // Android's dialog answers once. It is closed before anything else, and a dismissal, which
  // brings no date, changes nothing.
  const answerDialog = (picked?: Date) => {
    setDialogOpen(false);
    if (!picked) return;
    const time = toStep(picked);
    // Checked after the rounding, which can carry a time past the end: with a step of 5 and a
    // maximum of 17:58, a pick of 17:57 becomes 18:00 and is refused.
    const [earliest, latest] = [minimum(), maxTime && toDate(maxTime, timezone)];
    if (time >= earliest && (!latest || time <= latest)) {
      report(time);
      return;
    }
    // Used for the message alone. Without `maxTime` only the earliest time can refuse a pick, and
    // the text still names an end, 23:00.
    const to = latest ?? DateTimeHelpers.toDayTz({ timezone }).hour(23).minute(0);
    const values = {
      from: write(earliest, TypeFormatDate.TimeHourMinute),
      to: write(to, TypeFormatDate.TimeHourMinute),
    };
    void tell('DIALOG.ERROR_TIME_INVALID_CONTENT', { values });
  };

  // `||` lets an empty string fall back to the earliest time too, not just null.
  const start = value || minimum();
  const limits = { minimumDate: minimum(), maximumDate: maxTime ? toDate(maxTime, timezone) : undefined };
  // No wheel can stand at a time that is over, or is none of the service's.
  const moved = toLimits(toDate(start, timezone), limits);
  // What the customer turned to comes first, then the shift into the limits; it is null when
  // neither applies. With 09:00 set and 10:00 the earliest, confirming an untouched wheel reports
  // 10:00. With 11:00 set it reports nothing, as nothing changed.
  const turned = pending ?? moved;
  // Shared by both platforms, so the dialog and the sheet start at the same time and have the same
  // limits.
  const wheel = { ...limits, value: turned ?? toDate(start, timezone), timezone: zone };
  const time = (typeFormat: string, id: string) => (
    <CText bold size={THEME.FONT_SIZE.big} style={styleProps.timeStyle} testID={`${id}${testID}`}>
      {write(start, typeFormat)}
    </CText>
  );
  return (
    <BlockView style={styleProps.containerStyle}>
      <BlockView sideBySide gap={THEME.MARGIN.small3} style={styleProps.style}>
        {isHideLabel ? null : (
          <BlockView flexGrow flexShrink row horizontal gap={THEME.MARGIN.small3}>
            <Icon name="icClock" size={24} color={THEME.PRIMARY_COLOR} />
            <CText bold flex style={styleProps.titleStyle}>
              {label}
            </CText>
          </BlockView>
        )}
        <Touchable
          onPress={open}
          disabled={disabled}
          aria-label={`${label} ${write(start, TypeFormatDate.TimeHourMinute)}`}
          testID={`dpTimePicker${testID}`}
          style={[styles.button, styleProps.buttonStyle]}
        >
          {time(TypeFormatDate.TimeHour, 'hour')}
          {/* The blank parts them for whoever speaks to the phone. */}
          <CText style={styles.line}> </CText>
          {time(TypeFormatDate.TimeMinute, 'minute')}
        </Touchable>
      </BlockView>
      {arrivalTime ? (
        <BlockView style={styles.arrival}>
          <EstimatedTime isShow arrivalTime={arrivalTime} timezone={timezone} />
        </BlockView>
      ) : null}
      {isAndroid ? (
        isDialogOpen && <TimeWheel {...wheel} onChange={answerDialog} />
      ) : (
        <CModal
          ref={sheet}
          title={label}
          scrolls={false}
          actions={[{ text: t('CONFIRM'), onPress: () => turned && report(toStep(turned)), testID: 'btnOkTime' }]}
        >
          <TimeWheel {...wheel} onChange={(picked) => picked && setTurned({ pending: picked })} />
        </CModal>
      )}
    </BlockView>
  );
}

/**
 * The 24 in `arrival` is the size of the clock icon: with the same gap added, the arrival line
 * begins right under the label's text. Change the two together.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 56,
    paddingHorizontal: THEME.MARGIN.large,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  // Below the label.
  arrival: { marginTop: THEME.MARGIN.small2, marginLeft: 24 + THEME.MARGIN.small3 },
  line: { width: 1, height: 24, marginHorizontal: THEME.MARGIN.medium, backgroundColor: THEME.BORDER_COLOR },
});
