/*
 * Shows days as a horizontal radio group and hands the tapped instant to the caller, which owns
 * the selection and passes it back in. Each instant is first turned into a day string in the given
 * zone, and today, the chosen and the booked day are turned the same way, so two instants at
 * different hours of one day count as equal. Once the row has been measured, it jumps to the
 * chosen day if that lies beyond the first screenful; later measurements leave the scroll position
 * to the user.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { DateInput } from '@/lib/dates/dateTimeHelpers';
import { DeviceHelper, textScale } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { sayDay, toDay, weekdayPattern, writeDay } from './monthGrid';

export interface DayStripProps<Instant extends DateInput> {
  /** One instant on each day; the day is the one in the zone. */
  days: readonly Instant[];
  timezone?: string;
  /**
   * Compared by day, so its hour need not match the one in `days`.
   */
  selected?: DateInput;
  /** Keeps a frame while another day is looked for. */
  booked?: DateInput;
  isDisabled?: (day: Instant) => boolean;
  /** Tells busy days from others, with what they are called. */
  peakOf?: (day: Instant) => { isPeak: boolean; name?: string | null };
  /**
   * Receives the very instant from `days`, not the day string worked out from it.
   */
  onSelect: (day: Instant) => void;
  /** What is chosen, for screen readers. */
  label?: string;
}

const A_WEEK = 7;
/**
 * May be a fraction: at a text scale of 1.4 it is 5, at 1.5 about 4.67, so users of it must round.
 */
const SHOWN = A_WEEK / textScale();
/** Where busy days are told from others. */
export const DOTS = { today: THEME.SECONDARY_COLOR, peak: THEME.COLOR.orange3 };

/** The next days in a row; seven fill the width, more of them scroll. */
export function DayStrip<Instant extends DateInput>({
  days,
  timezone,
  selected,
  booked,
  isDisabled,
  peakOf,
  onSelect,
  label,
}: DayStripProps<Instant>) {
  const { t, locale } = useTranslations();
  const today = toDay(undefined, timezone);
  // A missing date stays undefined, which equals no day string, so nothing is marked for it.
  const [chosen, before] = [selected, booked].map((date) => (date ? toDay(date, timezone) : undefined));
  const strip = useRef<React.ComponentRef<typeof ScrollView>>(null);
  // A ref and not state, since flipping it must not draw the row again.
  const isLaidOut = useRef(false);
  const showChosen = (width: number) => {
    // Gives -1 when the chosen day is not in the row, which also fails the test below.
    const place = days.findIndex((instant) => toDay(instant, timezone) === chosen);
    // Places count from 0, so with seven shown, places 0 to 6 are in view already. Of 14 days in a
    // content 700 wide, place 9 scrolls to 9 * 700 / 14 = 450.
    if (!isLaidOut.current && place >= Math.floor(SHOWN)) {
      strip.current?.scrollTo({ x: (place * width) / days.length, animated: false });
    }
    // Set even when no scroll was needed; otherwise a later change of content size could move the
    // row under the user.
    isLaidOut.current = true;
  };
  return (
    <ScrollView
      ref={strip}
      onContentSizeChange={showChosen}
      horizontal
      showsHorizontalScrollIndicator={false}
      role="radiogroup"
      accessibilityLabel={label}
      testID="scrollDatePicker"
      contentContainerStyle={styles.row}
    >
      {days.map((instant, index) => {
        // Also the React key, so `days` must not hold two instants of the same day in this zone.
        const day = toDay(instant, timezone);
        const isSelected = day === chosen;
        const isOff = isDisabled?.(instant) ?? false;
        const { isPeak, name } = peakOf?.(instant) ?? { isPeak: false };
        // Today wins over a busy day. Its dot takes the legend colour from DOTS when busy days are
        // told apart, and the primary colour otherwise. A name takes the place of the dot
        // altogether.
        const dot = day === today ? (peakOf ? DOTS.today : THEME.PRIMARY_COLOR) : isPeak ? DOTS.peak : undefined;
        // Disabled wins over selected, as it does for the fill: a chosen day that is off stays
        // faint without a filled ground. Undefined lets each text fall back to its own colour.
        const ink = isOff ? THEME.COLOR.ligthGray : isSelected ? THEME.COLOR.white : undefined;
        return (
          <Touchable
            key={day}
            role="radio"
            aria-checked={isSelected}
            aria-label={sayDay(day, locale, name ?? (isPeak && t('PEAK_DAY')))}
            testID={`weekdays_${index}`}
            onPress={isOff ? undefined : () => onSelect(instant)}
            style={[styles.day, day === before && styles.booked, isSelected && !isOff ? styles.chosen : null]}
          >
            <CText center bold={isSelected} size={THEME.FONT_SIZE.small} color={ink ?? THEME.COLOR.black3}>
              {writeDay(day, weekdayPattern(locale), locale)}
            </CText>
            <CText
              center
              bold
              size={THEME.FONT_SIZE.large2}
              color={ink ?? THEME.COLOR.black}
              testID={`days_${day.slice(8)}`}
            >
              {day.slice(8)}
            </CText>
            {name ? (
              <CText center size={10} numberOfLines={1} color={ink ?? THEME.COLOR.black3} style={styles.name}>
                {name}
              </CText>
            ) : (
              <BlockView round={5} margin={{ top: 6, bottom: -2 }} backgroundColor={isSelected ? undefined : dot} />
            )}
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

// A week fits on the smallest phones, too; in large text as much of it as there is room for.
const WIDTH = Math.min(48 * textScale(), Math.floor((DeviceHelper.WINDOW.WIDTH - 2 * THEME.MARGIN.medium2) / SHOWN));

/**
 * Evaluated at load, so WIDTH has to be declared above; it does not follow later changes of window
 * or text size.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 1, justifyContent: 'space-between' },
  day: {
    alignItems: 'center',
    justifyContent: 'center',
    width: WIDTH,
    minHeight: 76,
    borderRadius: 15,
    paddingTop: 6,
    paddingBottom: 2,
  },
  name: { marginTop: -2, marginBottom: -6 },
  booked: { borderWidth: 1, borderStyle: 'dashed', borderColor: THEME.COLOR.orange4 },
  chosen: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.PRIMARY_COLOR },
});
