/*
 * Lets the customer turn a weekly repeat on and pick its weekdays. `RepeatWeekly` holds the switch
 * and the chosen days in local state made from its props; each change is written there first and
 * then handed to the parent through `setEnabled` or `onChange`. `Weekdays` has no state of its
 * own: it draws the list it is given and reports the whole new list at a press. Turning the switch
 * on also opens a dialog that explains the repeat, and a "no" there turns it off again.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { DeviceHelper, isTextLarge, textScale } from '@/lib/device/device';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { CSwitch } from '../buttons/CSwitch';
import { Touchable } from '../buttons/Touchable';
import { WhatIs } from '../buttons/WhatIs';
import { weekdayPattern } from '../choices/monthGrid';
import { Icon } from '../images/Icon';
import { useFollowing } from '../inputs/useFollowing';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { MarkdownList } from '../text/Markdown';
import { Appear } from './Appear';

export interface RepeatWeeklyProps {
  /** 0 is Sunday. */
  weeklyRepeater?: readonly number[];
  onChange: (weekdays: number[]) => unknown;
  /**
   * Also decides whether the weekdays are drawn. With `isHideWeekly` there is no switch to turn
   * them on, so the caller has to pass true to show them.
   */
  isEnabled?: boolean;
  setEnabled?: (isEnabled: boolean) => unknown;
  /** Only the weekdays, without the choice whether to repeat. */
  isHideWeekly?: boolean;
  /** What a weekly repeat means, in Markdown. */
  message?: readonly string[];
  disabled?: boolean;
  timezone?: string;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

/**
 * Worked out once, when the module loads. At a text scale of 1 and a window 380 wide it is 380 /
 * 9.5 = 40, so seven circles take 280 and leave 100 for the gaps and the margins of the screen.
 */
const SIZE = Math.round((textScale() * DeviceHelper.WINDOW.WIDTH) / 9.5);
const WEEKDAYS = [0, 1, 2, 3, 4, 5, 6];
/**
 * One shared array as the default: a literal `[]` would be a new value at each render for whatever
 * compares by identity.
 */
const NONE: readonly number[] = [];

interface WeekdaysProps extends Pick<RepeatWeeklyProps, 'onChange' | 'disabled' | 'timezone'> {
  chosen: readonly number[];
  style?: StyleProp<ViewStyle>;
}

/** The days of a week; any number of them can be chosen. */
export function Weekdays({ chosen, onChange, disabled = false, timezone, style }: WeekdaysProps) {
  const { locale } = useTranslations();
  const toggle = (weekday: number) => {
    const others = chosen.filter((day) => day !== weekday);
    // A shorter list means that the day was chosen and is now removed; otherwise it is added. With
    // [1, 3], pressing 3 gives [1], and pressing 0 gives [0, 1, 3]. The spread makes a copy before
    // `sort`, which works in place and would otherwise change the caller's list.
    onChange(others.length < chosen.length ? others : [...chosen, weekday].sort((one, other) => one - other));
  };
  // Takes a date that falls on the weekday and formats it, so the names need no table of their
  // own. The full name goes to screen readers, the short one into the circle.
  const nameOf = (weekday: number, typeFormat: string) =>
    DateTimeHelpers.formatToString({
      date: DateTimeHelpers.toDayTz({ timezone }).day(weekday),
      timezone,
      typeFormat,
      keepTypeFormat: true,
    });
  return (
    <BlockView style={[styles.days, style]}>
      {WEEKDAYS.map((weekday) => {
        const isChosen = chosen.includes(weekday);
        return (
          <Touchable
            key={weekday}
            role="checkbox"
            aria-checked={isChosen}
            aria-label={nameOf(weekday, 'dddd')}
            disabled={disabled}
            hitSlop={4}
            onPress={() => toggle(weekday)}
            testID={`DayOfWeek${weekday}`}
            style={[styles.day, isChosen && styles.chosen]}
          >
            <CText bold={isChosen} size={THEME.FONT_SIZE.small} color={isChosen ? THEME.COLOR.white : undefined}>
              {nameOf(weekday, weekdayPattern(locale))}
            </CText>
          </Touchable>
        );
      })}
    </BlockView>
  );
}

/** Books the job for every week, on the days of the customer's choice. */
export function RepeatWeekly({
  weeklyRepeater = NONE,
  onChange,
  isEnabled = false,
  setEnabled,
  isHideWeekly = false,
  message = [],
  disabled = false,
  timezone,
  title,
  ...styleProps
}: RepeatWeeklyProps) {
  const { t } = useTranslations();
  const [isOn, setOn] = useFollowing(isEnabled);
  const [chosen, choose] = useFollowing(weeklyRepeater);
  const label = title ?? t('POST_TASK_CHECKBOX_REPEAT');

  // Moves the switch first, then waits for the parent, and only then asks. The "no" branch calls
  // `turn(false)`, which ends at the check of `turnsOn`, so turning off never leads to another
  // question. An answer other than "no" leaves the repeat on.
  const turn = async (turnsOn: boolean) => {
    setOn(turnsOn);
    await setEnabled?.(turnsOn);
    if (!turnsOn) return;
    const answer = await ask(
      'WEEKLY_REPEATER_IT_MEAN_TITLE',
      { no: 'ANSWER.NOT_NOW', yes: 'POST_TASK_CHECKBOX_REPEAT' },
      { content },
    );
    if (answer === 'no') void turn(false);
  };
  // Declared after `turn`, which can use it all the same: `turn` runs only from a press, when this
  // render has long assigned it.
  const content = <MarkdownList data={message} containerStyle={styles.message} />;
  return (
    <BlockView style={styleProps.style}>
      <BlockView row horizontal style={styles.header}>
        <Icon name="repeat" size={24} color={THEME.PRIMARY_COLOR} />
        <CText bold style={[styles.title, styleProps.titleStyle]}>
          {label}
        </CText>
        {isHideWeekly ? null : (
          <>
            <WhatIs
              name={label}
              onPress={() => tell('WEEKLY_REPEATER_IT_MEAN_TITLE', { content })}
              testID="whatIsWeekly"
            />
            <BlockView flex />
            <CSwitch
              value={isOn}
              onValueChange={(turnsOn) => void turn(turnsOn)}
              aria-label={label}
              testID="cbWeeklyRepeater"
            />
          </>
        )}
      </BlockView>
      {isOn ? (
        <Appear duration={200}>
          <Weekdays
            chosen={chosen}
            onChange={(weekdays) => {
              // Local state comes first, so the circle changes without waiting for the parent to
              // pass the new list back.
              choose(weekdays);
              onChange(weekdays);
            }}
            disabled={disabled}
            timezone={timezone}
            style={styleProps.contentStyle}
          />
        </Appear>
      ) : null}
    </BlockView>
  );
}

/**
 * With large text the days wrap onto further lines with a gap between them; otherwise they are
 * spread over a single line. Like `SIZE`, this is settled when the module loads.
 */
const styles = StyleSheet.create({
  header: { minHeight: 56 },
  title: { flexShrink: 1, marginLeft: THEME.MARGIN.small3 },
  message: { paddingHorizontal: 0 },
  days: {
    flexDirection: 'row',
    ...(isTextLarge() ? { flexWrap: 'wrap', gap: THEME.MARGIN.small2 } : { justifyContent: 'space-between' }),
    paddingBottom: THEME.MARGIN.small3,
  },
  day: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: THEME.COLOR.grey2,
  },
  chosen: { backgroundColor: THEME.PRIMARY_COLOR },
});
