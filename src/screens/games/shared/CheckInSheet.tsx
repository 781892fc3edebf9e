/*
 * Shows the week's days in a sheet and lets the customer tick off today. The week and the check-in
 * call come from the game's context; the sheet itself keeps only whether a tick has just
 * succeeded. That flag starts a timer which closes the sheet, and it is dropped as soon as the
 * sheet is no longer visible.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet } from 'react-native';
import { FailedState } from '@/components/blocks/StatePage';
import { CachedImage } from '@/components/images/CachedImage';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { CText } from '@/components/text/CText';
import { Colors } from '@/lib/constants/theme.ts';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { useReducedMotion } from '@/lib/device/motion';
import type { RollCallDay } from '@/lib/records/games.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { GameButton } from './GameButton';
import { GameSheet, type SheetProps } from './GameSheet';
import { useGame } from './game';
import { GAME_ZONE, isPast, isToday } from './useGameCampaign';

/** Time to see the new tick. */
const JOY = 1200;

/** A week of days, today's to be ticked off for a turn. */
export function CheckInSheet(sheet: SheetProps) {
  const { t } = useTranslations();
  const { week, checkIn, report } = useGame();
  const { days = [], isChecked, hasFailed, load } = week;

  // True only between a successful check-in and the closing of the sheet. It is apart from
  // week.isChecked, so opening the sheet on a day already ticked does not close it again.
  const [isTicked, setTicked] = useState(false);
  // Whoever closes the sheet sooner may have opened another one by then.
  if (isTicked && !sheet.isVisible) setTicked(false);
  // The timer calls the leave of the latest render, and a new function from the parent does not
  // restart the wait.
  const leave = useEffectEvent(() => sheet.leave());
  useEffect(() => {
    if (!isTicked) return undefined;
    // Cleared when the flag falls, so closing by hand at 500 ms leaves nothing to fire at 1200 ms.
    const timer = setTimeout(leave, JOY);
    return () => clearTimeout(timer);
  }, [isTicked]);

  const tick = async () => {
    report({ sheet: 'checkIn', action: 'CheckIn' });
    // A false result keeps the sheet open, with no timer. If the sheet was closed while the
    // request ran, the check during render resets the flag before the effect can see it.
    setTicked(await checkIn());
  };
  return (
    <GameSheet
      {...sheet}
      title={t('GAME.CHECK_IN')}
      testID="gameCheckIn"
      footer={
        <GameButton
          isWide
          title={t(isChecked ? 'GAME.CHECKED_IN' : 'GAME.CHECK_IN_NOW')}
          disabled={isChecked}
          onPress={tick}
          testID="btnCheckIn"
        />
      }
    >
      {hasFailed && !days.length ? <FailedState onRetry={load} /> : null}
      <CText center size={16} aria-live="polite">
        {t(isChecked ? 'GAME.COME_BACK' : 'GAME.CHECK_IN_HINT')}
      </CText>
      <Grid columns={4} margin={{ vertical: 8 }}>
        {days.map((day) => (
          <Day key={day.date} day={day} />
        ))}
      </Grid>
    </GameSheet>
  );
}

const useNativeDriver = Platform.OS !== 'web';

function Day({ day }: { day: RollCallDay }) {
  const { t } = useTranslations();
  const { look } = useGame();
  const { date, isChecked, quantity } = day;
  // Named in the game's zone, not the phone's, which may already be on another weekday.
  const name = DateTimeHelpers.formatToString({
    date,
    timezone: GAME_ZONE,
    typeFormat: TypeFormatDate.DayAbbreviated,
  });
  // Only days that were missed are faded: a past day with its tick keeps full strength.
  return (
    <BlockView
      center
      gap={4}
      style={[styles.day, isToday(day) && styles.today, isPast(day) && !isChecked && styles.over]}
      testID={`day_${name}`}
    >
      <CText bold size={12} color={THEME.COLOR.black3}>
        {name}
      </CText>
      {isChecked ? (
        <Popping>
          <CachedImage source={{ uri: look.iconChecked }} label={t('LABEL_DONE')} style={styles.mark} />
        </Popping>
      ) : (
        <CachedImage source={{ uri: look.iconReward }} style={styles.mark} />
      )}
      {quantity ? (
        <CText bold size={12} color={Colors.primary800}>
          +{quantity}
        </CText>
      ) : null}
    </BlockView>
  );
}

/** Lands with a small bounce; with less motion it is just there. */
function Popping({ children }: { children: React.ReactNode }) {
  const isStill = useReducedMotion();
  // With less motion it starts at its end value, so the animation below runs from 1 to 1 and
  // nothing moves. Otherwise the easing carries it a little beyond 1 before it settles.
  const [size] = useState(() => new Animated.Value(isStill ? 1 : 0));
  useEffect(() => {
    const pop = Animated.timing(size, {
      toValue: 1,
      duration: 400,
      easing: Easing.out(Easing.back(3)),
      useNativeDriver,
    });
    pop.start();
    return () => pop.stop();
  }, [size]);
  return <Animated.View style={{ transform: [{ scale: size }] }}>{children}</Animated.View>;
}

/**
 * Every day has the 2 px border, white on white, so today's coloured one does not shift its
 * content.
 */
const styles = StyleSheet.create({
  day: {
    flex: 1,
    minHeight: 88,
    borderWidth: 2,
    borderColor: THEME.COLOR.white,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
  today: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.COLOR.lightOrange2 },
  over: { opacity: 0.5 },
  mark: { width: 28, height: 28 },
});
