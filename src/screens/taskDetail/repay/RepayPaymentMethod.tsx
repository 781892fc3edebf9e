/*
 * Explains why a task is still waiting for payment and lets the customer choose how to pay. The
 * job derived from the task and its service row feeds two selectors, one for the lists of methods
 * and one for what stands against the chosen method. Both results go to `ChosenMethod`, and a new
 * choice goes back through `choose`.
 */
import { CustomWarning } from '@/components/blocks/CustomWarning';
import { BlockView } from '@/components/layout/BlockView';
import { ChosenMethod } from '@/components/payments/ChosenMethod';
import { writeProblem } from '@/components/payments/writeProblem';
import { TYPE_OF_PAYMENT } from '@/lib/constants/payments.ts';
import { isHere } from '@/lib/taskCountry';
import { isSameText } from '@/lib/tools/objects';
import { useTranslations } from '@/lib/translations';
import { bookedJob, listsOf, problemOf } from '@/state/booking/paymentMethod';
import { useTaskRow } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import { hasPaymentFailed, isToAgree } from '@/state/tasks/task';
import { SectionTitle } from '../SectionTitle';
import type { Repayment } from './useRepayment';

interface RepayPaymentMethodProps extends Repayment {
  /** The provider may have told it before the task does. */
  isPaymentFailed?: boolean;
}

/** Why nobody comes yet, and how the task can be paid. */
export function RepayPaymentMethod({ task, method, choose, cost, isPaymentFailed }: RepayPaymentMethodProps) {
  const { t } = useTranslations();
  const job = bookedJob(task, useTaskRow(task)?.order?.methods);
  // Compared by content, so lists that are built anew but come out equal don't cause another
  // render.
  const lists = useAppSelector((state) => listsOf(state, job), isSameText);
  // The cost is left out of this check for a task that isn't `isHere`, though the price is still
  // handed to `ChosenMethod` below.
  const problem = useAppSelector((state) => problemOf(state, job, method.value, isHere(task) ? cost : undefined));
  // Either source is enough, and a failure outranks the other texts: a task that also waits for
  // agreement to a higher price shows `REPAY.FAILED`.
  const hasFailed = isPaymentFailed || hasPaymentFailed(task);
  return (
    <>
      <CustomWarning
        content={t(hasFailed ? 'REPAY.FAILED' : isToAgree(task) ? 'REPAY.DEARER' : 'REPAY.NOT_PAID')}
        testID="txtRepay"
      />
      <BlockView>
        <SectionTitle text={t('PAYMENT_METHOD')} />
        <ChosenMethod
          method={method}
          onChoose={choose}
          type={TYPE_OF_PAYMENT.bookTask}
          isoCode={task.isoCode}
          price={cost ?? undefined}
          serviceName={task.service?.name}
          {...lists}
          problem={writeProblem(t, problem, task.costDetail ?? null)}
          testID="choosePaymentMethod"
        />
      </BlockView>
    </>
  );
}
