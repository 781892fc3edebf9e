/*
 * Builds a wheel of scrolling number columns over one shared band. Scrolling only records the
 * offset and restarts a timer; once no event has come for `REST` ms, `settle` turns the offset
 * into an option and reports it. The owner hands it back as `selected`, and an effect scrolls the
 * list there. Rows, padding and band are all measured in `ROW`, which is why the offset `n * ROW`
 * means option `n`.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { textScale } from '@/lib/device/device';
import { useReducedMotion } from '@/lib/device/motion';
import { THEME } from '@/lib/theme';
import { Touchable } from '../buttons/Touchable';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

const ROW = 44 * textScale();
/** Rows above and below the chosen one. */
const AROUND = 2;
/** Until a column that was turned rests. */
const REST = 150;

interface WheelProps {
  /** Each a `Column`. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Columns to turn; what stands on the one band across them is chosen. */
export const Wheel = ({ children, style, testID }: WheelProps) => (
  <BlockView row testID={testID} style={style}>
    <BlockView style={styles.band} />
    {children}
  </BlockView>
);

interface ColumnProps {
  label: string;
  /** What lies outside the limits is not there. */
  options: readonly number[];
  /**
   * Where it is not among the options, the column stands at the first row and marks none as
   * chosen.
   */
  selected: number;
  write: (option: number) => string;
  onSelect: (option: number) => void;
}

export function Column({ label, options, selected, write, onSelect }: ColumnProps) {
  const list = useRef<React.ComponentRef<typeof ScrollView>>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A ref, as nothing drawn depends on it and a state would render again at each scroll event.
  const offset = useRef(0);
  // `indexOf` gives -1 for a number that is not offered; `Math.max` makes that row 0.
  const place = Math.max(0, options.indexOf(selected));
  const isStill = useReducedMotion();

  // The padding above the first row already puts row 0 on the band at offset 0, so nothing is
  // added here.
  const goTo = (row: number, animated: boolean) => list.current?.scrollTo({ y: row * ROW, animated });
  // Follows a new selection, whether it came from a turn, a press or the owner. With reduced
  // motion it jumps instead of gliding.
  useEffect(() => goTo(place, !isStill), [place, isStill]);
  // Without this, a timer still running at unmount would call `onSelect` afterwards.
  useEffect(() => () => clearTimeout(rest.current), []);

  const settle = () => {
    // Takes the nearest row: with a `ROW` of 44, an offset of 100 is 2.27 rows and gives index 2.
    const option = options[Math.round(offset.current / ROW)];
    // A bounce past an end can round to an index without an option. The second check keeps the
    // scrolling done by `goTo` from reporting the same selection again.
    if (option !== undefined && option !== selected) onSelect(option);
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
    // Each event cancels the timer of the one before, so a long turn reports once, at its end.
    clearTimeout(rest.current);
    rest.current = setTimeout(settle, REST);
  };
  // The Tab key stops at one of them; arrows lead to the others.
  const stop = options.includes(selected) ? selected : options[0];
  return (
    <ScrollView
      ref={list}
      showsVerticalScrollIndicator={false}
      snapToInterval={ROW}
      decelerationRate="fast"
      scrollEventThrottle={16}
      onScroll={onScroll}
      // Its height is only now known, so that there is something to scroll.
      onContentSizeChange={() => goTo(place, false)}
      role="radiogroup"
      aria-orientation="vertical"
      aria-label={label}
      style={styles.column}
      contentContainerStyle={styles.rows}
    >
      {options.map((option) => {
        const isSelected = option === selected;
        // A press reports at once, without the timer; the effect on `place` then scrolls to the
        // row.
        return (
          <Touchable
            key={option}
            role="radio"
            aria-checked={isSelected}
            tabIndex={option === stop ? 0 : -1}
            onPress={() => onSelect(option)}
            style={styles.row}
          >
            <CText
              bold={isSelected}
              size={isSelected ? THEME.FONT_SIZE.big : THEME.FONT_SIZE.large}
              color={isSelected ? THEME.PRIMARY_COLOR : THEME.COLOR.black3}
            >
              {write(option)}
            </CText>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

/** Browsers rest on a row by these, phones by `snapToInterval`. */
const snapped = (style: object) => (Platform.OS === 'web' ? (style as ViewStyle) : null);

/**
 * With a `ROW` of 44 the column is five rows or 220 high and the band lies from 88 to 132. The
 * padding of 88 lets the first and the last option reach it.
 */
const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    top: AROUND * ROW,
    left: 0,
    right: 0,
    height: ROW,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  column: { flex: 1, height: (2 * AROUND + 1) * ROW, ...snapped({ scrollSnapType: 'y mandatory' }) },
  rows: { paddingVertical: AROUND * ROW },
  row: { alignItems: 'center', justifyContent: 'center', height: ROW, ...snapped({ scrollSnapAlign: 'center' }) },
});
