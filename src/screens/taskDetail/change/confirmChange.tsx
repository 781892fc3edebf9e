/*
 * Asks the customer to confirm new times for a booked task and gives the answer back as true or
 * false. `confirmChange` first turns down a Tet booking that is too near, then opens a dialog
 * whose body, `ConfirmUpdateContent`, is drawn from the same `Change` object. Nothing is saved
 * here: the caller makes the change once it gets true.
 */
import { StyleSheet } from 'react-native';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { ask, tell } from '@/lib/dialogs/dialogs';
import type { Task } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { getFinalCost, writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { cleaningsBeside } from '@/state/tasks/task';
import type { TaskTimes } from '@/state/tasks/taskTimes';

interface Change {
  task: Task;
  times: TaskTimes;
  finalCost: number;
  currency: string;
  /** Whoever has accepted the old times. */
  name?: string;
  /**
   * Chooses the wording of the title and the note; it makes no difference without a `name`.
   */
  keepsTasker: boolean;
}

/**
 * The price appears only if it differs from the task's present one: 300 that stays 300 adds no
 * line.
 */
function ConfirmUpdateContent({ task, finalCost, currency, name, keepsTasker }: Change) {
  const { t } = useTranslations();
  const note = keepsTasker ? 'UPDATE_TASK.CONFIRM_NOTE' : 'UPDATE_TASK.CONFIRM_CHANGE_TASKER_CONTENT';
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      {finalCost === getFinalCost(task) ? null : (
        <BlockView center style={styles.price}>
          <CText color={THEME.COLOR.black3}>{t('UPDATE_TASK.PRICE_AFTER_UPDATE')}</CText>
          <CText bold size={THEME.FONT_SIZE.big} testID="priceAfterUpdate">
            {writeMoney(finalCost, currency)}
          </CText>
        </BlockView>
      )}
      {name ? <CText center>{t(note, { name })}</CText> : null}
      <CText center color={THEME.COLOR.black3}>
        {t(cleaningsBeside(task).length > 0 ? 'UPDATE_TASK.CLEANINGS_MOVE_ALONG' : 'UPDATE_TASK.DES_KEEP_OLD_PRICE')}
      </CText>
    </BlockView>
  );
}

const TWO_DAYS = 2 * 86_400_000;

/** Nobody is found for Tet from one day to the next. */
const isTooSoonForTet = ({ isTetBooking, date }: Task, times: TaskTimes): boolean =>
  Boolean(isTetBooking) &&
  [date, times.date].some((day) => DateTimeHelpers.diffDate({ firstDate: day, secondDate: new Date() }) < TWO_DAYS);

/** The new price is read before anything changes. */
export async function confirmChange(change: Change): Promise<boolean> {
  // The old date counts as well as the new one, so a Tet booking that starts tomorrow can't be
  // moved, not even to next week.
  if (isTooSoonForTet(change.task, change.times)) {
    await tell('TASK_UPDATE_TET_ERROR_CONTENT');
    return false;
  }
  const isAnother = change.name !== undefined && !change.keepsTasker;
  const answer = await ask(
    isAnother ? 'UPDATE_TASK.CONFIRM_CHANGE_TASKER_TITLE' : 'UPDATE_TASK.CONFIRM_TITLE',
    { back: 'BTN_BACK', change: { text: 'ANSWER.CHANGE', testID: 'btnConfirmChange' } },
    { content: <ConfirmUpdateContent {...change} />, isLocked: true },
  );
  // Any other answer, `back` included, leaves the task as it is.
  return answer === 'change';
}

const styles = StyleSheet.create({
  price: {
    padding: THEME.MARGIN.medium2,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
});
