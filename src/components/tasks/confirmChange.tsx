/*
 * Shows what a change to a task entails and gives true only if the customer agrees. confirmChange
 * first waits for the service's row, which may add the cost of goods, then opens one dialog made
 * of the new date, the new price and a note about the tasker. It changes nothing itself: callers
 * act on the boolean. PriceDifference is also used alone, where another dialog has to explain a
 * different price.
 */
import '@/state/tasks/texts';
import { StyleSheet } from 'react-native';
import { TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { ask } from '@/lib/dialogs/dialogs';
import type { Task } from '@/lib/records/task.ts';
import { currencyOf, zoneOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { getFinalCost, writeMoney } from '@/lib/tools/money';
import { type PlainKey, useTranslations } from '@/lib/translations';
import { loadTaskRow } from '@/state/booking/services';
import type { NewCost } from '@/state/tasks/changeTimes';
import { differenceTo } from '@/state/tasks/newPrice';
import { cleaningsBeside } from '@/state/tasks/task';
import { DateWithGMT } from '../choices/ZonedTexts';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

/**
 * Of leaves and asked one is enough; if both are set, leaves decides the title, the name and the
 * note.
 */
interface Change {
  task: Task;
  offer: NewCost;
  /** Whoever has accepted the old times, and does not come any more. */
  leaves?: string;
  /** Whoever has to agree first. */
  asked?: string;
  /** The new one, where that does not stand beside the question. */
  date?: string;
}

interface PriceProps extends Pick<Change, 'task' | 'offer'> {
  /** Paid beside it, for things that are bought. */
  goods: number;
}

/** Where the difference to another price comes from, or goes to. */
export function PriceDifference({ task, cost }: { task: Task; cost: number }) {
  const { t } = useTranslations();
  // Gives nothing to show when there is no difference to explain, and then the whole text is left
  // out.
  const difference = differenceTo(cost, task);
  return difference ? (
    <CText center testID="priceDifference">
      {t(difference.text, difference.values)}
    </CText>
  ) : null;
}

/** What a booking costs from now on, where that is new. */
function NewPrice({ task, offer: { finalCost, codeLost }, goods }: PriceProps) {
  const { t } = useTranslations();
  // The comparison leaves goods out, because they are only added to the amount on show. From
  // 200,000 to 230,000 with goods of 50,000 it writes 280,000, while PriceDifference still gets
  // 230,000. An equal price hides the whole block, codeLost included.
  if (finalCost === getFinalCost(task)) return null;
  return (
    <BlockView center gap={THEME.MARGIN.tiny2} style={styles.price}>
      <CText color={THEME.COLOR.black3}>{t('UPDATE_TASK.PRICE_AFTER_UPDATE')}</CText>
      <CText bold size={THEME.FONT_SIZE.big} testID="priceAfterUpdate">
        {writeMoney(finalCost + goods, currencyOf(task).sign)}
      </CText>
      <PriceDifference task={task} cost={finalCost} />
      {codeLost ? (
        <CText center testID="codeLost">
          {codeLost}
        </CText>
      ) : null}
    </BlockView>
  );
}

/**
 * The rest, kept as change, carries task, offer and goods on to NewPrice.
 */
function Consequences({ leaves, asked, date, ...change }: Change & PriceProps) {
  const { t } = useTranslations();
  const name = leaves ?? asked;
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      {date ? (
        <DateWithGMT
          bold
          center
          date={date}
          timezone={zoneOf(change.task)}
          typeFormat={TypeFormatDate.DateTimeFullWithDay}
          testID="dateAfterUpdate"
        />
      ) : null}
      <NewPrice {...change} />
      {name ? (
        <CText center>
          {t(leaves ? 'UPDATE_TASK.CONFIRM_CHANGE_TASKER_CONTENT' : 'UPDATE_TASK.CONFIRM_NOTE', { name })}
        </CText>
      ) : null}
      <CText center color={THEME.COLOR.black3}>
        {t(
          cleaningsBeside(change.task).length > 0
            ? 'UPDATE_TASK.CLEANINGS_MOVE_ALONG'
            : 'UPDATE_TASK.DES_KEEP_OLD_PRICE',
        )}
      </CText>
    </BlockView>
  );
}

/** The new price is read before anything changes. */
export async function confirmChange(change: Change): Promise<boolean> {
  const title: PlainKey = change.leaves ? 'UPDATE_TASK.CONFIRM_CHANGE_TASKER_TITLE' : 'UPDATE_TASK.CONFIRM_TITLE';
  const answers = { back: 'BTN_BACK', change: { text: 'ANSWER.CHANGE', testID: 'btnConfirmChange' } } as const;
  // Read before the dialog opens, so that the total does not jump while the customer looks at it.
  // A service without a row, a detail or a goods function counts as zero.
  const goods = (await loadTaskRow(change.task))?.detail?.goods?.(change.task) ?? 0;
  const content = <Consequences {...change} goods={goods} />;
  // Anything but 'change', going back included, counts as a no.
  return (await ask(title, answers, { content, isLocked: true })) === 'change';
}

const styles = StyleSheet.create({
  price: {
    padding: THEME.MARGIN.medium2,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
});
