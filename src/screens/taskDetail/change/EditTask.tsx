/*
 * Lets the customer move a booked job, change its length or rewrite its note. ChangePage calls
 * useTaskChange once and hands the result to the time blocks, the length picker, the note and the
 * bar below, so all of them work on the same draft. A pick goes up through change, the hook brings
 * back a new offer, and ChangeBar shows the price and saves. Where the present tasker can't be
 * kept, the bar and the warning speak of another one instead.
 */
import { StyleSheet } from 'react-native';
import { CustomWarning } from '@/components/blocks/CustomWarning';
import { DatePicker } from '@/components/booking/DatePicker';
import { Lengths } from '@/components/booking/Lengths';
import { NotePostTask } from '@/components/booking/NotePostTask';
import { TwoAmounts } from '@/components/booking/PriceBar';
import { PriceFrame } from '@/components/booking/PriceFrame';
import { TimePicker } from '@/components/booking/TimePicker';
import { TotalRow } from '@/components/booking/TotalRow';
import { TryAgainBar } from '@/components/booking/TryAgainBar';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { OldAndNew } from '@/components/tasks/OldAndNew';
import { CText } from '@/components/text/CText';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import type { ScreenProps } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { getOpenStarts } from '@/lib/rules/taskStart';
import { zoneOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { type TaskTimes, timesOf } from '@/state/tasks/taskTimes';
import { useTask } from '../useTask';
import { type ChangedTime, useTaskChange } from './useTaskChange';

/**
 * Taken from the hook itself, so the props of the parts below follow whatever it returns.
 */
type Change = ReturnType<typeof useTaskChange>;

function ChangeBar({ task, ...change }: Change & { task: Task }) {
  const { t } = useTranslations();
  const { times, hasLength, isNewTime, isNew, offer, cost, goods, currency, needsAnother, save } = change;
  // Nothing changed means nothing to save, so the bar stays away altogether.
  if (!isNew) return null;
  // A failed price matters only where the time is new. A change of the note alone keeps the booked
  // price and can still be saved.
  if (isNewTime && offer.hasFailed) return <TryAgainBar onPress={offer.load} />;
  // Zero is a known price too, so the type is tested and not whether the value is truthy. In the
  // frame below, only undefined counts as still loading.
  const isKnown = typeof cost === 'number';
  // The price before reductions, without goods, whereas cost includes them. So the struck price
  // compares like with like: a cost of 1,276,000 with goods of 1,000,000 leaves 276,000, and a
  // full cost of 300,000 is then shown struck as 1,300,000.
  const fullCost = (isNewTime ? offer.data?.fullCost : task.costDetail?.cost) ?? 0;
  const price = isKnown ? writeMoney(cost, currency.code) : undefined;
  const parts = (
    <TwoAmounts price={isKnown ? { ...task.costDetail, finalCost: cost - goods, currency } : undefined} goods={goods} />
  );
  // Same save, but with a button that says outright that another tasker will come, so it is never
  // mistaken for an ordinary change.
  if (needsAnother) {
    return (
      <BottomView border={undefined} style={THEME.SHADOW_FOOTER}>
        {parts}
        <TotalRow price={price} onRetry={offer.load} testID="lbPrice" />
        <PrimaryButton title={t('UPDATE_TASK.CHANGE_TASKER_TO_UPDATE')} onPress={save} testID="changeTaskerBtn" />
      </BottomView>
    );
  }
  // The price reads as "so much for so many hours" only if the job has a length and no goods are
  // in the sum, as goods don't depend on the hours.
  const isForLength = price && hasLength && times.duration && !goods;
  return (
    <PriceFrame
      isUseAnimation
      header={parts}
      price={price}
      struck={isKnown && fullCost > cost - goods ? writeMoney(fullCost + goods, currency.code) : undefined}
      unit={
        isForLength ? (
          <CText bold size={THEME.FONT_SIZE.small}>
            {`/${t('INCREASE_DURATION.DURATION', { t: times.duration })}`}
          </CText>
        ) : undefined
      }
      isLoading={cost === undefined}
      label={t('ANSWER.CHANGE')}
      onPress={save}
      testID="btnUpdateTask"
    />
  );
}

/**
 * In hours, because addHours counts in them.
 */
const A_WEEK = 7 * 24;

interface TimeBlockProps extends Pick<Change, 'times' | 'change' | 'hoursAfter' | 'days' | 'leadTime'> {
  task: Task;
  row: ChangedTime;
  /** The time that comes before it. */
  after?: string;
}

/** Day and hour of one of the job's times. */
function TimeBlock({
  task,
  row: { field, question, time },
  after,
  times,
  change,
  hoursAfter,
  days,
  leadTime,
}: TimeBlockProps) {
  const { t } = useTranslations();
  const timezone = zoneOf(task);
  // The pickers work on a time that lies hoursAfter later than the stored one. With 2, a stored
  // 14:00 is shown as 16:00.
  const shown = (date: string | undefined) => PostTaskHelpers.addHours(timezone, date, hoursAfter);
  const picker = {
    value: shown(times[field]),
    // The way back has to take off exactly what shown adds, or each pick would shift the job:
    // choosing 17:00 with an offset of 2 stores 15:00. The field's own name is the key, so the
    // other times of the draft are left to the hook.
    onChange: (date: string) => change({ [field]: PostTaskHelpers.addHours(timezone, date, -hoursAfter) }),
    timezone,
    settingSystem: { settingSystem: { minPostTaskTime: leadTime } },
  };
  // For a visit of a plan the last day is set a week after the booked one, so a visit on the 20th
  // can go as far as the 27th. Other jobs are limited by days alone. The stored time goes to the
  // hour picker only where it differs from the one shown.
  return (
    <BlockView style={styles.block}>
      {question ? (
        <CText bold role="heading" size={THEME.FONT_SIZE.large} margin={{ bottom: THEME.MARGIN.small3 }}>
          {t(question)}
        </CText>
      ) : null}
      <DatePicker
        {...picker}
        noShowTitle
        booked={shown(task[field])}
        // Of a plan, every visit is booked far ahead: it can come later, too.
        until={task.subscriptionId ? PostTaskHelpers.addHours(timezone, task[field], A_WEEK) : undefined}
        startDate={after}
        limitDate={days}
        style={styles.days}
      />
      <TimePicker
        {...picker}
        title={time && t(time)}
        arrivalTime={hoursAfter ? times[field] : undefined}
        testID={field === 'date' ? '' : field}
        containerStyle={styles.time}
      />
    </BlockView>
  );
}

function ChangePage({ task }: { task: Task }) {
  const { t, locale } = useTranslations();
  const change = useTaskChange(task);
  const { times, isNewTime, cost, currency, rows, hasLength, lengths, tasker, needsAnother, offer } = change;
  const name = tasker?.name ?? '';
  // Puts the booked times and the draft into one shape, so that OldAndNew can set them side by
  // side. Jobs without a length leave it undefined on both sides.
  const stateOf = (of: TaskTimes) => ({
    dates: rows.map(({ field }) => of[field]),
    duration: hasLength ? of.duration : undefined,
  });
  const booked = stateOf(timesOf(task));
  // A favorite tasker may still choose between several starts. The new time replaces all of them.
  const options = getOpenStarts(task).map(({ date }) => date);
  return (
    <Screen
      title={getTextWithLocale(task.service?.text, locale)}
      bar={<ChangeBar {...change} task={task} />}
      testID="scrollUpdateTask"
    >
      <CText bold role="heading" size={THEME.FONT_SIZE.big} margin={{ bottom: THEME.MARGIN.medium2 }}>
        {t('UPDATE_TASK.QUESTION')}
      </CText>
      <OldAndNew
        before={{ ...booked, ...(options.length > 1 && { dates: options }), cost: change.before }}
        after={isNewTime ? { ...stateOf(times), cost } : undefined}
        timezone={zoneOf(task)}
        currency={currency.sign}
        tasker={tasker}
        foot={tasker && isNewTime && !needsAnother ? t('UPDATE_TASK.WILL_ASK', { name }) : undefined}
      />
      {needsAnother ? (
        <CustomWarning
          content={t(
            offer.data?.isTaskerBusy ? 'UPDATE_TASK.TASKER_CONFLICT_TIME' : 'UPDATE_TASK.WARNING_LIMIT_HOUR_TO_UPDATE',
            { name },
          )}
          testID="contentWarningConflictTime"
          margin={{ top: THEME.MARGIN.small3 }}
        />
      ) : null}
      {rows.map((row, index) => {
        // The row just above, or undefined for the first: at index 0 the slice is empty, at index
        // 2 it ends with row 1. Its drafted time, not the booked one, is where the next picker
        // starts.
        const [before] = rows.slice(0, index).slice(-1);
        return <TimeBlock key={row.field} {...change} task={task} row={row} after={before && times[before.field]} />;
      })}
      <BlockView gap={THEME.MARGIN.large2} padding={{ top: THEME.MARGIN.large2 }}>
        <Lengths
          load={lengths}
          task={task}
          duration={times.duration}
          onChange={(duration) => change.change({ duration })}
        />
        <NotePostTask
          key={change.written.before}
          editTask
          isTaskUpdate
          defaultValue={change.written.before}
          setNote={change.written.setNote}
          service={task.service}
        />
      </BlockView>
    </Screen>
  );
}

/** A booked job at another time, of another length, with another note. */
export default function EditTaskScreen({ route: { params } }: ScreenProps<'EditTask'>) {
  // The task from the route fills in until useTask has data, so the page never draws without one.
  // Later data flows into the same ChangePage, and the note field, keyed by the stored note,
  // starts afresh when that note changes.
  const { data: task = params.dataTask } = useTask(params.dataTask._id, params.dataTask);
  return <ChangePage task={task} />;
}

const line = { borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR };
const styles = StyleSheet.create({
  block: { marginTop: THEME.MARGIN.large2 },
  days: { ...line, paddingBottom: THEME.MARGIN.large },
  time: { ...line, paddingVertical: THEME.MARGIN.medium2 },
});
