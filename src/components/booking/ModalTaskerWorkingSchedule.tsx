/*
 * Shows the hours at which the chosen tasker is free, day by day, and collects up to three starts
 * for the customer to confirm. `useFreeTime` loads a day while the sheet is open and turns it into
 * bookable slots; `DayHeader` moves between days and `Slots` sorts the slots into parts of the
 * day. The selection comes from what the customer picked here, else from the options settled
 * earlier, else from the proposed start. It reaches the parent through `onConfirmSchedule`. Where
 * a service is chosen by its end, the slots hold ends and not starts.
 */
import '../taskers/texts';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getTaskerFreeTime } from '@/api/changes';
import { useLoaded } from '@/lib/backend/loaded';
import type { PictureName } from '@/lib/built/pictures';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { capitalizeFirst } from '@/lib/dates/dates';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import type { DateChoice } from '@/lib/records/booking.ts';
import { THEME } from '@/lib/theme';
import { type PlainKey, useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { serviceRow } from '@/state/booking/services';
import { leadTimeOf, visitOf } from '@/state/booking/visit';
import { useAppSelector } from '@/state/store';
import { Shimmer } from '../blocks/Shimmer';
import { IconButton } from '../buttons/IconButton';
import { Chip } from '../choices/Chip';
import { Icon } from '../images/Icon';
import { Picture } from '../images/Picture';
import { Needed } from '../inputs/needs';
import { BlockView } from '../layout/BlockView';
import { NotFresh } from '../loaded/NotFresh';
import { CModal, type ModalHandle } from '../panels/CModal';
import { SunFace } from '../taskers/face';
import { CText } from '../text/CText';
import { objectionTo } from './confirm/checkStart';

/**
 * The number of starts that can be selected. Chips beyond it are disabled, and `toggle` cuts the
 * list to it as well.
 */
const MOST = 3;
/** Days that a tasker's hours are known for. */
const LAST_DAY = 6;

interface Part {
  title: PlainKey;
  picture: PictureName;
  /** The hour that ends it. */
  end: number;
}
/**
 * Has to stay in order of time, as each part begins where the one before it ends.
 */
const PARTS: readonly Part[] = [
  { title: 'FAV_TASKER.SCHEDULE_OF_MORNING', picture: 'partMorning', end: 12 },
  { title: 'FAV_TASKER.SCHEDULE_OF_AFTERNOON', picture: 'partAfternoon', end: 17 },
  { title: 'FAV_TASKER.SCHEDULE_OF_EVENING', picture: 'partEvening', end: 24 },
];

/**
 * Compares moments and not texts: 08:00+07:00 and 01:00Z on the same day are the same. A text that
 * cannot be parsed gives NaN and so equals nothing, not even itself.
 */
const isSame = (first: string, second: string): boolean => Date.parse(first) === Date.parse(second);
const holds = (options: readonly DateChoice[], date: string) => options.some((option) => isSame(option.date, date));

/** The starts of a day that suit the tasker and can be booked. */
function useFreeTime(day: string, timezone: string, isNeeded: boolean) {
  const draft = useAppSelector((state) => state.postTask);
  const duration = useAppSelector((state) => visitOf(state).duration);
  const leadTime = useAppSelector(leadTimeOf);
  // The draft supplies the place, the service and the tasker for the request. What is missing is
  // sent as 0 or as an empty string.
  const { service, address, forceTasker } = draft;
  const isChosenByEnd = Boolean(serviceRow(service?.name)?.step3?.isChosenByEnd);
  // No loader is given while the sheet is closed, so the hours are not asked for before somebody
  // looks.
  const { data, ...loaded } = useLoaded(isNeeded ? getTaskerFreeTime : null, {
    lat: address?.lat ?? 0,
    lng: address?.lng ?? 0,
    taskerId: forceTasker._id ?? '',
    taskDate: day,
    serviceId: service?._id ?? '',
    duration,
    timezone,
  });
  // The shift from the tasker's start to the time that the customer chooses: the whole duration
  // where the end is chosen, otherwise nothing.
  const hours = isChosenByEnd ? duration : 0;
  // One list in the order of the day; a part that is missing counts as empty. While there is no
  // data it stays undefined, and so does `slots`, which tells loading from a day without free
  // time.
  const free = data && [data.morning, data.afternoon, data.evening].flatMap((starts) => starts ?? []);
  // With a free start at 08:00 and a duration of 3, choosing by the end gives a slot at 11:00 that
  // is checked with 0 hours. Choosing by the start gives 08:00, checked with 3. Either way the
  // checked job ends at 11:00. Slots to which `objectionTo` objects are left out.
  const slots = free
    ?.map((start) =>
      DateTimeHelpers.formatToString({ date: PostTaskHelpers.addHours(timezone, start, hours), timezone }),
    )
    .filter(
      (date) => !objectionTo({ date, timezone, leadTime, hours: duration - hours, limits: service?.postingLimits }),
    );
  /** From when to when the tasker is there. */
  const spanOf = (date: string): string => {
    // Undoes the shift: a slot at 11:00 that stands for the end goes back to 08:00, and the span
    // is written from there.
    const taskDate = PostTaskHelpers.addHours(timezone, date, -hours);
    const { from, to } = PostTaskHelpers.formatHourDuration({ timezone, taskDate, duration });
    return DateTimeHelpers.withGMT(`${from} – ${to}`, timezone);
  };
  // Passes on the loading state beside the slots, among it `hasFailed` and `load` for trying
  // again.
  return { ...loaded, slots, spanOf };
}

interface DayHeaderProps {
  day: string;
  timezone: string;
  onChange: (day: string) => void;
}

/**
 * Holds no state: it works out its place from `day` and asks the parent for another one.
 */
function DayHeader({ day, timezone, onChange }: DayHeaderProps) {
  const { t } = useTranslations();
  const shown = DateTimeHelpers.toDateTz({ date: day, timezone });
  // Counts calendar days, as both sides are taken at the start of their day: tomorrow is 1 even
  // when it is just an hour away. The arrows go by it, with the one back missing on 0 and the one
  // forward on 6.
  const ahead = shown.startOf('day').diff(DateTimeHelpers.toDayTz({ timezone }).startOf('day'), 'day');
  // Makes a press handler for a step of days. The clock time of `day` is carried along.
  const move = (days: number) => () =>
    onChange(DateTimeHelpers.formatToString({ date: shown.add(days, 'day'), timezone }));
  const arrow = { size: 18, bold: true, color: THEME.COLOR.black } as const;
  return (
    <BlockView row horizontal style={styles.day}>
      <BlockView width={44} style={styles.before}>
        {ahead > 0 ? (
          <IconButton
            {...arrow}
            name="backicon"
            label={t('FAV_TASKER.DAY_BEFORE')}
            onPress={move(-1)}
            testID="btnDayBefore"
          />
        ) : null}
      </BlockView>
      <CText bold center flex size={THEME.FONT_SIZE.medium2} aria-live="polite" testID="txtScheduleDay">
        {capitalizeFirst(
          DateTimeHelpers.formatToString({ date: day, timezone, typeFormat: TypeFormatDate.DateFullWithDay }),
        )}
      </CText>
      <BlockView width={44} style={styles.after}>
        {ahead < LAST_DAY ? (
          <IconButton
            {...arrow}
            name="icNextPlus"
            label={t('FAV_TASKER.DAY_AFTER')}
            onPress={move(1)}
            testID="btnDayAfter"
          />
        ) : null}
      </BlockView>
    </BlockView>
  );
}

interface SlotsProps {
  slots: readonly string[];
  timezone: string;
  chosen: readonly DateChoice[];
  onPress: (date: string) => void;
}

/**
 * Gives one block for each part of the day that has slots, and reports each press to the parent,
 * which decides between adding and removing.
 */
function Slots({ slots, timezone, chosen, onPress }: SlotsProps) {
  const { t } = useTranslations();
  // The hour in the job's timezone, so the parts follow the clock there and not that of the phone.
  const hourOf = (date: string): number => DateTimeHelpers.getHour({ date, timezone });
  return PARTS.map(({ title, picture, end }, index) => {
    // The end of the part before, and 0 for the first: the parts run from 0 to 12, 12 to 17 and 17
    // to 24.
    const begin = PARTS[index - 1]?.end ?? 0;
    // The beginning belongs to the part and the end does not, so a slot at 12:00 appears once, in
    // the afternoon.
    const ofPart = slots.filter((date) => hourOf(date) >= begin && hourOf(date) < end);
    if (!ofPart.length) return null;
    return (
      <BlockView key={title} gap={THEME.MARGIN.small2}>
        <BlockView row gap={THEME.MARGIN.small2} style={styles.part}>
          <Picture name={picture} width={24} />
          <CText flexShrink bold role="heading">
            {t(title)}
          </CText>
        </BlockView>
        <BlockView row wrap gap={THEME.MARGIN.small2}>
          {ofPart.map((date) => {
            // A chosen slot stays enabled even when three are taken, or it could not be released
            // by pressing it again.
            const isChosen = holds(chosen, date);
            return (
              <Chip
                key={date}
                title={DateTimeHelpers.formatToString({ date, timezone, typeFormat: TypeFormatDate.TimeHourMinute })}
                isChosen={isChosen}
                disabled={!isChosen && chosen.length >= MOST}
                onPress={() => onPress(date)}
                style={styles.slot}
                testID={`slot_${hourOf(date)}`}
              />
            );
          })}
        </BlockView>
      </BlockView>
    );
  });
}

interface SelectedDateOptionProps {
  date: string;
  /**
   * Written by the parent, since a date alone does not tell whether it is the start or the end.
   */
  span: string;
  timezone: string;
  onRemove: () => void;
}

function SelectedDateOption({ date, span, timezone, onRemove }: SelectedDateOptionProps) {
  const { t } = useTranslations();
  // Used in the label of the remove button too, in its uncapitalized form.
  const day = DateTimeHelpers.formatToString({ date, timezone, typeFormat: TypeFormatDate.DateFullWithDay });
  return (
    <BlockView row horizontal style={styles.option}>
      <BlockView flex gap={2}>
        <BlockView row horizontal gap={THEME.MARGIN.small2}>
          <Icon bold name="icClock" size={16} color={THEME.PRIMARY_COLOR} />
          <CText bold flex>
            {span}
          </CText>
        </BlockView>
        <BlockView row horizontal gap={THEME.MARGIN.small2}>
          <Icon bold name="calendar-blank" size={16} color={THEME.PRIMARY_COLOR} />
          <CText flex size={12} color={THEME.COLOR.black3}>
            {capitalizeFirst(day)}
          </CText>
        </BlockView>
      </BlockView>
      <IconButton
        bold
        name="icClose"
        size={16}
        color={THEME.COLOR.black3}
        label={`${t('REMOVE')}: ${day}`}
        onPress={onRemove}
      />
    </BlockView>
  );
}

interface ModalTaskerWorkingScheduleProps {
  ref?: Ref<ModalHandle>;
  /** The start that is chosen so far. */
  dateDefault: string;
  timezone: string;
  onConfirmSchedule: (options: readonly DateChoice[]) => unknown;
}

/** When the one tasker whom the customer asks has time, and up to three starts to choose from. */
export function ModalTaskerWorkingSchedule({
  ref,
  dateDefault,
  timezone,
  onConfirmSchedule,
}: ModalTaskerWorkingScheduleProps) {
  const { t } = useTranslations();
  const modal = useRef<ModalHandle>(null);
  const tasker = useAppSelector(PostTaskSelector.forceTasker);
  const settled = useAppSelector(PostTaskSelector.dateOptions);
  // Switches the loading of hours on and off together with the sheet.
  const [isOpen, setOpen] = useState(false);
  // A full moment and not a bare date, as it starts out as `dateDefault`.
  const [day, showDay] = useState(dateDefault);
  // Nothing while the customer has not changed anything here.
  const [picked, pick] = useState<readonly DateChoice[] | null>(null);
  const { slots, spanOf, hasFailed, load } = useFreeTime(day, timezone, isOpen);

  useImperativeHandle(ref, () => ({
    // Resets the day and the selection, because the component stays mounted between openings and
    // its state would keep the old values. The initial value of `useState` counts for the first
    // render alone, so a newer `dateDefault` has to be set here.
    open: () => {
      showDay(dateDefault);
      pick(null);
      setOpen(true);
      modal.current?.open();
    },
    close: () => modal.current?.close(),
  }));

  // The start that the app has proposed counts if it suits the tasker.
  const proposed = slots?.filter((date) => isSame(date, dateDefault)).map((date) => ({ date })) ?? [];
  // An empty `picked` still counts, since `??` passes over null and not over an empty list:
  // whoever removes the last option does not get the proposal back. A single settled option gives
  // way to the proposed start; two or more are kept.
  const chosen = picked ?? (settled.length > 1 ? settled : proposed);
  // Removes by moment, so an option goes away even if its date is written differently.
  const without = (date: string) => chosen.filter((option) => !isSame(option.date, date));
  // A press on a selected slot removes it, another one is added at the end. With three selected, a
  // fourth would be cut off again. The list keeps the order of pressing and not that of time.
  const toggle = (date: string) => pick(holds(chosen, date) ? without(date) : [...chosen, { date }].slice(0, MOST));
  const move = (next: string) => {
    // Pins the selection before the day changes, as the proposed start is looked up in the slots
    // of the shown day and would vanish with them. Without loaded slots there is nothing to pin
    // yet, and pinning the empty list would shut out the proposal for good.
    if (slots) pick(chosen);
    showDay(next);
  };
  return (
    <CModal
      ref={modal}
      title={t('FAV_TASKER.TASKER_WORKING_SCHEDULE')}
      header={
        <BlockView row horizontal gap={THEME.MARGIN.small3} padding={THEME.MARGIN.medium}>
          <SunFace tasker={tasker} size={40} />
          <BlockView flex>
            <CText bold role="heading" aria-level={1} size={THEME.FONT_SIZE.large2}>
              {t('FAV_TASKER.TASKER_WORKING_SCHEDULE')}
            </CText>
            <CText color={THEME.COLOR.black3}>{t('FAV_TASKER.TAKES_ONE', { name: tasker.name })}</CText>
          </BlockView>
        </BlockView>
      }
      onClose={() => setOpen(false)}
      aboveActions={
        chosen.length ? (
          <BlockView gap={THEME.MARGIN.tiny3} style={styles.chosen}>
            {chosen.map(({ date }) => (
              <SelectedDateOption
                key={date}
                date={date}
                span={spanOf(date)}
                timezone={timezone}
                onRemove={() => pick(without(date))}
              />
            ))}
          </BlockView>
        ) : null
      }
      actions={[
        { text: t('CLOSE'), style: 'cancel' },
        {
          text: t('CONFIRM'),
          isSubmit: true,
          // Hands over `chosen` and not `picked`, so a selection that the customer left untouched
          // is passed on as well.
          onPress: () => onConfirmSchedule(chosen),
          testID: 'btnConfirmSchedule',
        },
      ]}
    >
      <DayHeader day={day} timezone={timezone} onChange={move} />
      <Needed text={!chosen.length && t('CHOICE_IS_REQUIRED')}>
        <BlockView gap={14}>
          {slots?.length ? (
            <Slots slots={slots} timezone={timezone} chosen={chosen} onPress={toggle} />
          ) : slots ? (
            <CText center color={THEME.COLOR.black3} style={styles.none}>
              {t('FAV_TASKER.NO_FREE_TIME')}
            </CText>
          ) : hasFailed ? (
            <NotFresh text="STATE.FAILED_TITLE" onRetry={load} />
          ) : (
            PARTS.map(({ title }) => <Shimmer key={title} height={69} radius={THEME.BORDER_RADIUS_MS} />)
          )}
        </BlockView>
      </Needed>
    </CModal>
  );
}

/**
 * Lines above and below the day header; spread into its style.
 */
const LINE = { borderColor: THEME.BORDER_COLOR, borderTopWidth: 1, borderBottomWidth: 1 } as const;
/**
 * Three slots of 31.8% take 95.4% of the row, which leaves 4.6% for the two gaps between them.
 */
const styles = StyleSheet.create({
  day: { ...LINE, minHeight: 46, marginBottom: 14 },
  before: { marginLeft: -13 },
  after: { marginRight: -13 },
  part: { alignItems: 'flex-end' },
  // Three in a row.
  slot: { width: '31.8%', paddingHorizontal: 0 },
  none: { paddingVertical: THEME.MARGIN.large2 },
  chosen: { paddingTop: THEME.MARGIN.small2, paddingHorizontal: THEME.MARGIN.medium },
  option: {
    paddingLeft: 14,
    paddingVertical: THEME.MARGIN.tiny3,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
});
