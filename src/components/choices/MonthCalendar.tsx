/*
 * Draws a month as rows of weeks and reports the day that is pressed. Which month is on view is
 * state in here and changes through the arrows alone, while the selected day belongs to the
 * caller. The grid also holds days of the neighbouring months to fill its first and last week. For
 * each day the calendar settles limits, colours and handler, and DayCell merely draws the result.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { checkiOSDevice, DeviceHelper, isTextLarge } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { addMonths, type Day, isSameMonth, monthGrid, sayDay, toDay, weekdayPattern, writeDay } from './monthGrid';

/**
 * On these the day numbers are drawn at 18; other devices get the medium font size.
 */
const LARGE_TABLETS = ['IPADAIR', 'IPADPRO129GEN1', 'IPADPRO105', 'IPADPRO11'];

/** Of a chosen day. */
export const SIDE = DeviceHelper.WINDOW.WIDTH / (isTextLarge() ? 8.5 : 11);

/** How months look, here and in other calendars of the app. */
export const theme = {
  monthTextColor: THEME.COLOR.black,
  textMonthFontWeight: 'bold',
  textMonthFontSize: 20,
  textDayFontSize: LARGE_TABLETS.includes(checkiOSDevice()) ? 18 : THEME.FONT_SIZE.medium,
  todayTextColor: THEME.PRIMARY_COLOR,
  selectedDayBackgroundColor: THEME.SECONDARY_COLOR,
  arrowColor: THEME.SECONDARY_COLOR,
  'stylesheet.calendar.header': {
    dayHeader: {
      width: SIDE,
      fontSize: 12,
      marginTop: 2,
      marginBottom: 7,
      textAlign: 'center',
      color: THEME.COLOR.black3,
      fontWeight: 'bold',
    },
  },
} as const;

export interface MonthCalendarProps {
  /**
   * Also decides which month is on view at first.
   */
  selected?: Day;
  /** The first and the last day that can be chosen. */
  minDay?: Day;
  /**
   * Both limits are themselves allowed; leaving one out leaves that side open.
   */
  maxDay?: Day;
  /**
   * Marked with a dot unless it is also the selected day, and the month to start from when nothing
   * is selected.
   */
  today?: Day;
  /** Days that stand out; the others are faint then, and can still be chosen. */
  isSpecial?: (day: Day) => boolean;
  /**
   * Can also report a day of a neighbouring month, as those in the grid can be pressed too; the
   * view does not turn to that month.
   */
  onSelect: (day: Day) => void;
}

/** One month at a time. Knows days only, so that the zone is settled by whoever makes them. */
export function MonthCalendar({ selected, minDay, maxDay, today = toDay(), isSpecial, onSelect }: MonthCalendarProps) {
  const { t, locale } = useTranslations();
  // Any day stands for its month here. The initial value is read once per mount, so a later change
  // of `selected` does not turn the page.
  const [month, setMonth] = useState(selected ?? today);
  // The number of rows varies with month and locale: February 2026 takes four in English, where
  // weeks begin on Sunday, and five in Vietnamese, where they begin on Monday.
  const weeks = monthGrid(month, locale);
  const title = writeDay(month, TypeFormatDate.MonthYearFull, locale);

  // The arrows don't look at `minDay` and `maxDay`: a month wholly outside them can be viewed, but
  // its days get no handler.
  const turn = (by: 1 | -1) => (
    <Touchable
      aria-label={t(by > 0 ? 'CALENDAR.NEXT_MONTH' : 'CALENDAR.PREVIOUS_MONTH')}
      onPress={() => setMonth(addMonths(month, by))}
      style={styles.arrow}
    >
      <Icon bold name={by > 0 ? 'iconNext' : 'backicon'} size={20} color={theme.arrowColor} />
    </Touchable>
  );
  return (
    <BlockView>
      <BlockView row horizontal jBetween>
        {turn(-1)}
        <CText
          bold
          center
          aria-live="polite"
          size={theme.textMonthFontSize}
          color={theme.monthTextColor}
          style={styles.title}
        >
          {title}
        </CText>
        {turn(1)}
      </BlockView>
      <BlockView row jAround aria-hidden>
        {weeks[0]?.map((day) => (
          <CText
            key={day}
            bold
            numberOfLines={1}
            adjustsFontSizeToFit={isTextLarge()}
            style={theme['stylesheet.calendar.header'].dayHeader}
          >
            {writeDay(day, weekdayPattern(locale), locale)}
          </CText>
        ))}
      </BlockView>
      <BlockView role="radiogroup" aria-label={title}>
        {weeks.map((week) => (
          <BlockView key={week[0]} row>
            {week.map((day) => {
              // Comparing as text works because days are written year first and zero-padded:
              // '2026-03-09' sorts before '2026-03-10'.
              const isOut = (minDay !== undefined && day < minDay) || (maxDay !== undefined && day > maxDay);
              // Undefined without `isSpecial`, so no day is made faint on that account.
              const isOrdinary = isSpecial && !isSpecial(day);
              // Being out of limits decides the text colour first. After that, black takes a day
              // of the month on view that is special, or any such day when `isSpecial` is not
              // given. The ground ignores limits and month, so a special day keeps its tint there
              // too.
              return (
                <DayCell
                  key={day}
                  day={day}
                  isSelected={day === selected}
                  isToday={day === today}
                  ground={isSpecial?.(day) ? THEME.COLOR.lightOrange2 : undefined}
                  color={
                    isOut
                      ? THEME.BORDER_COLOR
                      : isSameMonth(day, month) && !isOrdinary
                        ? THEME.COLOR.black
                        : THEME.COLOR.grey
                  }
                  onPress={isOut ? undefined : () => onSelect(day)}
                />
              );
            })}
          </BlockView>
        ))}
      </BlockView>
    </BlockView>
  );
}

interface DayCellProps {
  day: Day;
  isSelected: boolean;
  isToday: boolean;
  /**
   * Used until the day is selected; the number is white then.
   */
  color: string;
  /**
   * Gives way to the selection colour.
   */
  ground?: string;
  /**
   * Left out for a day beyond the limits.
   */
  onPress?: () => void;
}

/**
 * The number drops its leading zero, as '2026-03-09' is cut to '09' and read as 9, while the test
 * id keeps the full day. Today's dot is left out on a selected day, whose filled ground marks it
 * already.
 */
function DayCell({ day, isSelected, isToday, color, ground, onPress }: DayCellProps) {
  const { locale } = useTranslations();
  return (
    <Touchable
      role="radio"
      aria-checked={isSelected}
      aria-label={sayDay(day, locale)}
      testID={`day_${day}`}
      onPress={onPress}
      style={styles.cell}
    >
      <BlockView center round={SIDE} backgroundColor={isSelected ? theme.selectedDayBackgroundColor : ground}>
        <CText bold center size={theme.textDayFontSize} color={isSelected ? THEME.COLOR.white : color}>
          {Number(day.slice(8))}
        </CText>
        {isToday && !isSelected ? (
          <BlockView round={4} backgroundColor={theme.todayTextColor} style={styles.dot} />
        ) : null}
      </BlockView>
    </Touchable>
  );
}

/**
 * Equal flex gives the seven cells of a week the same width. The dot is positioned absolutely so
 * that today's number sits level with its neighbours.
 */
const styles = StyleSheet.create({
  title: { flex: 1, textTransform: 'capitalize' },
  arrow: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  dot: { position: 'absolute', bottom: 2 },
});
