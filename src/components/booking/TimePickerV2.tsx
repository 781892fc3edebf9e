/*
 * Shows a time wheel in place and reports a turn only once the wheel has been still for 300 ms.
 * Each turn is held in local state, so the wheel shows it at once, while a timer restarted by each
 * turn delays the call of onChange.
 */
import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { type DateInput, DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { type ChangeDate, writeDate } from './earliestStart';
import { TimeWheel } from './TimeWheel';

interface TimePickerV2Props {
  value?: string | null;
  onChange: ChangeDate;
  timezone?: string;
  minimumDate?: DateInput;
  maximumDate?: DateInput;
}

/** Until the wheel rests. */
const REST = 300;

/** The wheel in place, without a button. */
export function TimePickerV2({ value, onChange, timezone, minimumDate, maximumDate }: TimePickerV2Props) {
  const { width } = useWindowDimensions();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Counts only while value is still the one it was turned from, so a new value from the parent
  // wins without an effect that resets this state.
  const [turned, setTurned] = useState<{ from: typeof value; to: Date } | null>(null);
  // A report still waiting is dropped on unmount instead of reaching onChange afterwards.
  useEffect(() => () => clearTimeout(timer.current), []);

  const toDate = (date: DateInput): Date => new Date(DateTimeHelpers.toDateTz({ date, timezone }).valueOf());
  const turn = (time?: Date) => {
    // Dismissing the wheel calls this without a time; a report already waiting still goes out.
    if (!time) return;
    setTurned({ from: value, to: time });
    clearTimeout(timer.current);
    timer.current = setTimeout(() => onChange(writeDate(time, timezone), timezone), REST);
  };
  return (
    <BlockView
      center
      width={width - 32}
      radius={THEME.BORDER_RADIUS_MS}
      backgroundColor={THEME.COLOR.white}
      overflow="hidden"
    >
      <TimeWheel
        value={turned && turned.from === value ? turned.to : toDate(value)}
        onChange={turn}
        timezone={DateTimeHelpers.checkTz(timezone)}
        minimumDate={minimumDate ? toDate(minimumDate) : undefined}
        maximumDate={maximumDate ? toDate(maximumDate) : undefined}
        style={{ width: width - 64 }}
      />
    </BlockView>
  );
}
