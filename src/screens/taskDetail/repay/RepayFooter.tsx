/*
 * Shows the total of a task that still has to be paid and starts the payment on a tap. The cost
 * and the chosen method come in from the repayment props, and the goods are added for display
 * only. `repayTask` gets the cost without them, along with callbacks to reload the task or to ask
 * for its cancelling.
 */
import { noteOnGoods } from '@/components/booking/noteOnGoods';
import { writeCost } from '@/components/booking/PriceBar';
import { TotalRow } from '@/components/booking/TotalRow';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BottomView } from '@/components/layout/boxes';
import { askToCancel } from '@/components/tasks/askToCancel';
import { useDetail } from '@/components/tasks/cards';
import { isPaidAhead } from '@/lib/constants/payments.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useAppDispatch } from '@/state/store';
import { repayTask } from '@/state/tasks/repay';
import { areGoodsPaid } from '@/state/tasks/task';
import type { Repayment } from './useRepayment';

interface RepayFooterProps extends Repayment {
  /** Brings the task on the page up to date. */
  reload: () => unknown;
}

/** What is to be paid, and the button that does it: locked from the tap until the outcome. */
export function RepayFooter({ task, method, cost, askAgain, reload }: RepayFooterProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const currency = task.costDetail?.currency ?? task.originCurrency;
  // With a cost of 300 and goods of 50 the total reads 350, while 300 goes to `repayTask`. As long
  // as the cost is no number, it is passed on as it is and the button stays disabled.
  const goods = useDetail(task).goods?.(task) ?? 0;
  // The method picked on this page replaces the stored one, so the note follows the choice before
  // anything is saved. Only a plain false counts; no answer brings no note.
  const isByReceipt = goods > 0 && areGoodsPaid({ ...task, payment: { method: method.value } }) === false;
  const write = (amount: number) => writeCost(amount, { currency }, 2);
  return (
    <BottomView border={undefined} style={THEME.SHADOW_FOOTER}>
      <TotalRow
        price={typeof cost === 'number' ? writeCost(cost + goods, { currency }) : cost}
        notes={isByReceipt ? [noteOnGoods(method.value, write(cost ?? 0), write(goods))] : undefined}
        onRetry={askAgain}
        testID="finalCost"
      />
      <PrimaryButton
        title={t(isPaidAhead(method.value) ? 'PREPAYMENT.REPAY' : 'BUTTON_BOOKING')}
        onPress={() =>
          dispatch(repayTask(task, method, cost ?? 0, { reload, cancel: () => dispatch(askToCancel(task)) }))
        }
        disabled={typeof cost !== 'number'}
        testID="btnRepayTask"
      />
    </BottomView>
  );
}
