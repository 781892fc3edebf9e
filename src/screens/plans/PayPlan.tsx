/*
 * Shows the facts of a plan and of its job, lets the customer choose how to pay, and pays from the
 * bottom bar. The screen takes no route parameters: the plan comes from the plan draft and the job
 * from the booking in the store, so both have to be filled before it opens. The button hands
 * nothing over either; repayPlan is dispatched without arguments.
 */
import '@/components/plans/texts';
import { BookTaskButton } from '@/components/booking/confirm/BookTaskButton';
import { JobFacts } from '@/components/booking/confirm/JobFacts';
import { PaymentMethodStep4 } from '@/components/booking/confirm/PaymentMethodStep4';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { PlanFacts } from '@/components/plans/PlanFacts';
import Refunds from '@/components/plans/Refunds';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { repayPlan } from '@/state/booking/bookPlan';
import { planDraft } from '@/state/booking/planDraft';
import { serviceRow } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';

/** A plan that is booked and not paid. */
export default function PayPlanScreen() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // Stays undefined without a service or a row for it. Spreading undefined then simply gives
  // JobFacts no props.
  const row = useAppSelector(({ postTask }) => serviceRow(postTask.service?.name)?.step4);
  const plan = useAppSelector(planDraft.select(({ stored }) => stored));
  return (
    <Screen
      title={t('SUBSCRIPTION_PAY_TITLE')}
      bar={<BookTaskButton title={t('PAYMENT_TOP_UP')} onPress={() => dispatch(repayPlan())} testID="btn_payment" />}
    >
      <BlockView gap={THEME.MARGIN.large2}>
        {plan ? <PlanFacts plan={plan} /> : null}
        <JobFacts {...row} />
        <PaymentMethodStep4 hasOffers={false} />
        <Refunds />
      </BlockView>
    </Screen>
  );
}
