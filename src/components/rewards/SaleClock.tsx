import './texts';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '@/lib/constants/theme.ts';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { getCitiesGlobal } from '@/lib/globals';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useCountdown } from '../blocks/useCountdown';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface SaleClockProps {
  /** "YYYY-MM-DD HH:mm:ss" on the clock of the country. Another end is another clock: give it as the key. */
  end: string;
  /** Once, and only when the customer has seen the sale run. */
  onEnd: () => void;
  /** Stands before the clock, and goes with it. */
  label?: string;
  testID?: string;
}

const endOf = (date: string) =>
  DateTimeHelpers.toDateTz({
    date,
    format: 'YYYY-MM-DD HH:mm:ss',
    timezone: getCitiesGlobal()[0]?.timezone,
    keepLocalTime: true,
  });

const two = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** What is left of a flash sale; nothing after its end. */
export function SaleClock({ end, onEnd, label, testID }: SaleClockProps) {
  const { t } = useTranslations();
  // Within that second the sale still runs: whoever asked at its beginning would be told of it once more.
  const [moment] = useState(() => endOf(end).valueOf() + 1000);
  const left = useCountdown(Number.isNaN(moment) ? undefined : moment) ?? 0;
  const isOver = left === 0;
  const isRunning = useRef(!isOver);
  const finish = useEffectEvent(onEnd);
  useEffect(() => {
    if (!isOver || !isRunning.current) return;
    isRunning.current = false;
    finish();
  }, [isOver]);
  if (isOver) return null;
  const seconds = left - 1;
  const days = Math.floor(seconds / 86_400);
  const time = `${two((seconds / 3600) % 24)}:${two((seconds / 60) % 60)}:${two(seconds % 60)}`;
  const clock = (
    <BlockView row horizontal style={styles.clock} role="timer" testID={testID}>
      <Icon bold name="clock" size={16} color={Colors.primary800} />
      <CText bold color={Colors.primary800} style={styles.time}>
        {days > 0 ? `${t('REWARDS.DAYS', { t: days })} ${time}` : time}
      </CText>
    </BlockView>
  );
  return label ? (
    <BlockView row horizontal gap={10} padding={{ horizontal: THEME.MARGIN.medium2, vertical: 8 }}>
      <CText>{label}</CText>
      {clock}
    </BlockView>
  ) : (
    clock
  );
}

const styles = StyleSheet.create({
  clock: {
    gap: 6,
    paddingHorizontal: THEME.MARGIN.small2,
    paddingVertical: 3,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  time: { fontVariant: ['tabular-nums'] },
});
