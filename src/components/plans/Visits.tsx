/*
 * Shows the visits of a draft plan month by month in a modal, where single days can be dropped or
 * added. `open` copies the picked days, or those that follow from the rule, into local state; taps
 * change this copy alone, and confirming dispatches it with `chooseDays`. Closing without
 * confirming leaves the draft as it was. Days are texts that begin with the year and end with the
 * day of the month, so sorting and comparing them as text gives the order of time.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { canBeVisit, dayIn, daysOf, type PlanRule } from '@/lib/dates/planDays';
import { THEME } from '@/lib/theme';
import { isSameText } from '@/lib/tools/objects';
import { useTranslations } from '@/lib/translations';
import { fewestVisits } from '@/state/booking/bookPlan';
import { chooseDays, pickedDays, planPrice, ruleOf } from '@/state/booking/planDraft';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Note } from '../blocks/CustomWarning';
import { surchargeOf } from '../booking/whyDearer';
import { Touchable } from '../buttons/Touchable';
import { SIDE } from '../choices/MonthCalendar';
import { addMonths, type Day, isSameMonth, monthGrid, sayDay, weekdayPattern, writeDay } from '../choices/monthGrid';
import { BlockView } from '../layout/BlockView';
import { CModal, type ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';

interface DaysProps {
  rule: PlanRule;
  /** Those on which somebody comes. */
  visits: readonly Day[];
  busy: readonly Day[];
}

function VisitDay({
  day,
  isVisit,
  isBusy,
  onPress,
}: {
  day: Day;
  isVisit: boolean;
  isBusy: boolean;
  onPress: () => void;
}) {
  const { t, locale } = useTranslations();
  // Being busy changes the look of a visit only. A dropped day gets the dashed outline either way,
  // while its spoken label still names the peak day.
  const look = isVisit ? (isBusy ? styles.busy : styles.visit) : styles.dropped;
  return (
    <Touchable
      role="checkbox"
      aria-checked={isVisit}
      aria-label={sayDay(day, locale, isBusy && t('PEAK_DAY'))}
      onPress={onPress}
      style={styles.cell}
      testID={`visit_${day}`}
    >
      <BlockView center round={SIDE} style={look}>
        <CText bold color={isVisit && !isBusy ? THEME.COLOR.white : THEME.COLOR.black}>
          {Number(day.slice(8))}
        </CText>
      </BlockView>
    </Touchable>
  );
}

function Month({ month, rule, visits, busy, onToggle }: DaysProps & { month: Day; onToggle: (day: Day) => void }) {
  const { locale } = useTranslations();
  const weeks = monthGrid(month, locale);
  return (
    <BlockView>
      <CText bold role="heading" size={THEME.FONT_SIZE.large2} style={styles.title}>
        {writeDay(month, TypeFormatDate.MonthYearFull, locale)}
      </CText>
      <BlockView row aria-hidden>
        {weeks[0]?.map((day) => {
          // A day without a time is parsed as midnight UTC, hence `getUTCDay`: west of UTC,
          // `getDay` would give the weekday before.
          const isChosen = rule.weekdays.includes(new Date(day).getUTCDay());
          return (
            <CText key={day} center flex bold={isChosen} size={THEME.FONT_SIZE.small} style={styles.weekday}>
              {writeDay(day, weekdayPattern(locale), locale)}
            </CText>
          );
        })}
      </BlockView>
      {weeks.map((week) => (
        <BlockView key={week[0]} row>
          {week.map((day) => {
            // Weeks at either end can reach into the neighboring month. An empty cell keeps the
            // columns in line there, and the day itself appears under its own month.
            if (!isSameMonth(day, month)) return <BlockView key={day} style={styles.cell} />;
            const isVisit = visits.includes(day);
            // A day that is a visit can be pressed even if the rule wouldn't offer it; others must
            // pass `canBeVisit`, or they are plain grey numbers.
            return isVisit || canBeVisit(day, rule) ? (
              <VisitDay
                key={day}
                day={day}
                isVisit={isVisit}
                isBusy={busy.includes(day)}
                onPress={() => onToggle(day)}
              />
            ) : (
              <BlockView key={day} aria-hidden style={styles.cell}>
                <CText color={THEME.COLOR.ligthGray}>{Number(day.slice(8))}</CText>
              </BlockView>
            );
          })}
        </BlockView>
      ))}
    </BlockView>
  );
}

/** All visits of the plan in the making. Single ones can be dropped and taken back; the price follows with "OK". */
export function Visits({ ref }: { ref?: Ref<ModalHandle> }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const modal = useRef<ModalHandle>(null);
  const rule = useAppSelector(ruleOf, isSameText);
  const picked = useAppSelector(pickedDays);
  const price = useAppSelector(planPrice);
  const fewest = useAppSelector(fewestVisits);
  const timezone = useAppSelector(({ postTask }) => DateTimeHelpers.getTimezoneByCity(postTask.address?.city));
  const [visits, setVisits] = useState<readonly Day[]>([]);
  // Without a list of dependencies the handle is renewed on each render, so `open` sees the
  // current `picked` and `rule`.
  useImperativeHandle(ref, () => ({
    open: () => {
      // Loaded at each opening, which discards taps that weren't confirmed last time. Days picked
      // by hand win over those of the rule.
      setVisits(picked ?? daysOf(rule));
      modal.current?.open();
    },
    close: () => modal.current?.close(),
  }));

  // An added day is sorted into its place. One can be dropped only while more than `fewest`
  // remain: if 4 are needed, the fifth can go, and after that a tap on a visit changes nothing.
  const toggle = (day: Day) => {
    if (!visits.includes(day)) setVisits([...visits, day].sort());
    else if (visits.length > fewest) setVisits(visits.filter((other) => other !== day));
  };
  // Taken from the price of the draft, not of the copy being edited, so a day that this price
  // doesn't cover isn't marked as busy.
  const busy = (price?.pricing ?? [])
    .filter((visit) => surchargeOf(visit) > 0)
    .map(({ date }) => dayIn(date, timezone));
  // The days of the rule are included so that a month stays in view after its last visit is
  // dropped and can be taken back. Duplicates don't matter, as just the two ends are used.
  const all = [...daysOf(rule), ...visits].sort();
  // With no days at all, both ends fall back to the first day of the rule.
  const [first = rule.first, last = first] = [all[0], all.at(-1)];
  const months: Day[] = [];
  // Relies on `addMonths` landing on the first of a month. Steps from 20 March would reach 20 May,
  // which is past a last visit on 5 May, and May would be missing.
  for (let month = addMonths(first, 0); month <= last; month = addMonths(month, 1)) months.push(month);

  return (
    <CModal
      ref={modal}
      title={t('SUBSCRIPTION_VISITS')}
      actions={[{ text: t('CONFIRM'), onPress: () => dispatch(chooseDays(visits)), testID: 'btnOkSchedule' }]}
    >
      <Note
        content={[
          t('SUBSCRIPTION_NOTE', { t: fewest }),
          ...(busy.length > 0 ? [t('SUBSCRIPTION_PRICE_INCREASEMENT_HIGHLIGHT')] : []),
        ].join('\n')}
      />
      {months.map((month) => (
        <Month key={month} month={month} rule={rule} visits={visits} busy={busy} onToggle={toggle} />
      ))}
    </CModal>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: THEME.MARGIN.medium2, textTransform: 'capitalize' },
  weekday: { paddingVertical: THEME.MARGIN.tiny2 },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  visit: { backgroundColor: THEME.SECONDARY_COLOR },
  busy: { backgroundColor: THEME.PRIMARY_COLOR },
  dropped: { borderWidth: 2, borderStyle: 'dashed', borderColor: THEME.SECONDARY_COLOR },
});
