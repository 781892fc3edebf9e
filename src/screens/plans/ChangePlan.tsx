/*
 * Lets the customer edit a stored plan and send it from the price bar. The draft in the store
 * decides the wording, but a renewal and a change both go out through changePlan. Edits in
 * PlanEditor run through the change function of useServiceStep2.
 */
import '@/components/plans/texts';
import { PriceBar } from '@/components/booking/PriceBar';
import { AskAgain } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { BusyDays } from '@/components/plans/BusyDays';
import { PlanEditor } from '@/components/plans/PlanEditor';
import { refusePlan } from '@/components/plans/PlanStep2';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { changePlan } from '@/state/booking/bookPlan';
import { planDraft } from '@/state/booking/planDraft';
import { useAppDispatch, useAppSelector } from '@/state/store';

/** The plan as it is booked: changed before it is paid, or begun anew once it has run out. */
export default function ChangePlanScreen() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // With no stored plan this is false, and the screen speaks of a change.
  const isOver = useAppSelector(planDraft.select(({ stored }) => stored?.status === 'EXPIRED'));
  const { change } = useServiceStep2(null, () => {});
  // A press runs refusePlan first, and changePlan is dispatched only if that returns nothing
  // truthy; in the other order a refused plan would already be sent.
  return (
    <Screen
      title={t(isOver ? 'SUBSCRIPTION_RENEW_TITLE' : 'SUBSCRIPTION_CHANGE_TITLE')}
      bar={
        <>
          <PriceBar
            isUseAnimation
            isChangeBackgroundWhenDisabled
            header={<BusyDays />}
            label={t(isOver ? 'SUBSCRIPTION_RENEW' : 'ANSWER.CHANGE')}
            onPress={() => (dispatch(refusePlan()) ? undefined : dispatch(changePlan()))}
            testID="updateSubscription"
          />
          <AskAgain />
        </>
      }
    >
      <BlockView gap={THEME.MARGIN.large3}>
        <PlanEditor change={change} />
      </BlockView>
    </Screen>
  );
}
