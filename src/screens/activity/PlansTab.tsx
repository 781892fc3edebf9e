/*
 * Lists the customer's subscription plans, with the refund rules above them and an offer to book
 * where there are none. Plans loads the list, reports whether one is active, and works out for
 * each card whether a later plan already continues it. The rules open in a dialog that can lead on
 * to support. PlansTab wraps all this in SignedIn, so the loading belongs to a child and starts
 * when that child is rendered.
 */
import '@/components/plans/texts';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { getTaskSubscription } from '@/api/subscriptions';
import { SignedIn } from '@/components/blocks/SignedIn';
import { EmptyState } from '@/components/blocks/StatePage';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { ListPage } from '@/components/loaded/ListPage';
import { RichText } from '@/components/panels/RichText';
import Refunds from '@/components/plans/Refunds';
import { TaskListSkeleton } from '@/components/tasks/TaskListSkeleton';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { SERVICES } from '@/lib/constants/services.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import { writePlace } from '@/lib/places/place';
import type { SubscriptionPackage } from '@/lib/records/plans.ts';
import { updatePlansTracking } from '@/lib/reports/profile';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { startBooking } from '@/state/booking/booking';
import { firstVisit } from '@/state/booking/planDraft';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { PlanCard } from './PlanCard';

const bookPlan = (): AppThunk => (dispatch, getState) => {
  // The service is looked up by name among those in the app state. If it isn't there, the customer
  // is taken to the home tab instead.
  const plan = AppSelector.services(getState()).find(({ name }) => name === SERVICES.CLEANING_SUBSCRIPTION);
  if (plan) dispatch(startBooking(plan, 'Subscription'));
  else go('Tab_Home');
};

function NoPlans() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  return (
    <EmptyState
      picture="subscription-empty.png"
      message={t('HISTORY_MESSAGE_NO_TASK_SUB')}
      button={{ title: t('BOOK_SUBSCRIPTION_NOW'), onPress: () => dispatch(bookPlan()) }}
    />
  );
}

/** What comes back of a single visit, and of the whole plan. */
function RefundRules() {
  const { t } = useTranslations();
  // Settings may not be there, or may hold no number; the support box is then left out.
  const phone = useAppSelector(AppSelector.settings)?.settingSystem?.supportPhone;
  // The phone number goes into the text twice: as written, and stripped to plus signs and digits.
  // "(0) 12-34" becomes "01234".
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      <CText>{t('SUBSCRIPTION_REFUND_NOTE')}</CText>
      <Refunds />
      <BlockView gap={THEME.MARGIN.tiny3}>
        <CText bold role="heading" size={THEME.FONT_SIZE.large}>
          {t('SUBSCRIPTION_REFUND_NOTE_2')}
        </CText>
        <CText color={THEME.COLOR.black3}>{t('SUBSCRIPTION_REFUND_NOTE_2_1')}</CText>
      </BlockView>
      {phone ? (
        <BlockView style={styles.support}>
          <RichText text={t('SUBSCRIPTION_REFUND_NOTE_3', { phone, number: phone.replace(/[^+\d]/g, '') })} />
        </BlockView>
      ) : null}
    </BlockView>
  );
}

function RefundRule() {
  const { t } = useTranslations();
  const explain = async () => {
    const answers = { close: 'CLOSE', support: 'ACCOUNT_SUPPORT_ACTION' } as const;
    // The rules are passed as the dialog's content and read the settings themselves. Closing the
    // dialog needs no further step.
    const answer = await ask('RULE_SUBSCRIPTION_REFUND', answers, { content: <RefundRules /> });
    if (answer === 'support') go('HelpCenter');
  };
  return (
    <Touchable onPress={explain} style={styles.rule} testID="policyCancelSubBtn">
      <CText flex>{t('RULE_SUBSCRIPTION_REFUND')}</CText>
      <Icon bold name="caret-right" size={16} color={THEME.COLOR.black3} />
    </Touchable>
  );
}

/** Whether the customer has bought the same work at the same place again since a plan ended. Others may run beside it. */
function follows(other: SubscriptionPackage, plan: SubscriptionPackage): boolean {
  // An expired plan was never paid, so none of its visits took place.
  const end = plan.status === 'EXPIRED' ? firstVisit(plan) : (plan.schedule.at(-1) ?? plan.endDate);
  // The other plan must begin strictly after this one's end. If the last visit was on 30 May, a
  // plan starting on 3 June follows, while one that started on 20 May ran beside it and doesn't.
  // The last entry of the schedule is taken as the end, so the visits must be in order; without
  // visits, endDate serves.
  return (
    (other.status === 'NEW' || other.status === 'ACTIVE') &&
    other.service?._id === plan.service?._id &&
    writePlace(other) === writePlace(plan) &&
    Date.parse(firstVisit(other)) > Date.parse(end)
  );
}

function Plans() {
  const list = useLoaded(getTaskSubscription);
  // Undefined until a list is there, and false for an empty list. The effect below needs this
  // difference so as not to report "no plan" while still loading.
  const hasPlan = list.data?.some(({ status }) => status === 'ACTIVE');
  // Depends on the yes or no and not on the list, so loading the same state again reports nothing
  // new.
  useEffect(() => {
    if (hasPlan !== undefined) updatePlansTracking(hasPlan);
  }, [hasPlan]);
  // The refund rules appear once there is at least one plan. Each card is checked against the
  // whole list, itself included; a plan with visits doesn't follow itself, as its first visit is
  // not after its last.
  return (
    <ListPage
      {...list}
      skeleton={<TaskListSkeleton />}
      empty={<NoPlans />}
      header={list.data?.length ? <RefundRule /> : null}
      renderItem={({ item, index }) => (
        <PlanCard plan={item} index={index} isRenewed={list.data?.some((other) => follows(other, item))} />
      )}
      testID="scrollSub"
    />
  );
}

export const PlansTab = () => (
  <SignedIn title="NO_USER_ACTIVITY_SUB_TITLE" routeName="Tab_Activity" testID="subscriptionBtnLoginNow">
    <Plans />
  </SignedIn>
);

/**
 * In rule, the negative margin pulls the strip outward at the top and sides, and the equal padding
 * brings its content back in line. marginBottom is more specific and wins over margin below.
 */
const styles = StyleSheet.create({
  rule: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    margin: -THEME.MARGIN.medium2,
    marginBottom: THEME.MARGIN.medium2,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
    backgroundColor: THEME.COLOR.white,
  },
  support: {
    padding: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
});
