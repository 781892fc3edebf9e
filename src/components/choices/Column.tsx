import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { textScale } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { Touchable } from '../buttons/Touchable';
import { CText } from '../text/CText';

const ROW = 44 * textScale();

interface ColumnProps {
  label: string;
  options: readonly number[];
  selected: number;
  write: (option: number) => string;
  onSelect: (option: number) => void;
}

/** What lies outside the limits is not there; the chosen row stands in the middle at first. */
export function Column({ label, options, selected, write, onSelect }: ColumnProps) {
  const list = useRef<React.ComponentRef<typeof ScrollView>>(null);
  const place = useRef(options.indexOf(selected));
  useEffect(() => {
    list.current?.scrollTo({ y: (place.current - 2) * ROW, animated: false });
  }, []);
  // The Tab key stops at one of them; arrows lead to the others.
  const stop = options.includes(selected) ? selected : options[0];
  return (
    <ScrollView
      ref={list}
      showsVerticalScrollIndicator={false}
      role="radiogroup"
      aria-orientation="vertical"
      aria-label={label}
      style={styles.column}
    >
      {options.map((option) => {
        const isSelected = option === selected;
        return (
          <Touchable
            key={option}
            role="radio"
            aria-checked={isSelected}
            tabIndex={option === stop ? 0 : -1}
            onPress={() => onSelect(option)}
            style={[styles.row, isSelected && styles.chosen]}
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

const styles = StyleSheet.create({
  column: { flex: 1, maxHeight: 5 * ROW },
  row: { alignItems: 'center', justifyContent: 'center', height: ROW, borderRadius: THEME.BORDER_RADIUS_MS },
  chosen: { backgroundColor: THEME.COLOR.lightOrange2 },
});
