/*
 * Draws one subscription plan as a card and carries out what can be done with it. The plan's
 * status decides nearly everything: whether there is an options button, whether the middle part
 * shows progress or a price, and which action stands in the foot. Presses dispatch thunks that
 * first prepare a booking draft and then navigate, or ask and then cancel. Times are compared with
 * the clock while rendering and once more when a payment is opened, so a card that has stood for a
 * while can't lead to a payment that has become too late.
 */
import { StyleSheet } from 'react-native';
import { cancelSubscription, getTaskSubscription } from '@/api/subscriptions';
import { Avatar } from '@/components/blocks/Avatar';
import { TaskStatus } from '@/components/blocks/TaskStatus';
import { IconButton } from '@/components/buttons/IconButton';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView, MOST_OF_ROW } from '@/components/layout/BlockView';
import { cardStyle } from '@/components/layout/boxes';
import { JobHead, JobLines } from '@/components/tasks/JobCard';
import { Strip } from '@/components/tasks/TaskFoot';
import { CText } from '@/components/text/CText';
import { changeLoaded } from '@/lib/backend/answers';
import { capitalizeFirst } from '@/lib/dates/dates';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { go } from '@/lib/navigation';
import { writePlace } from '@/lib/places/place';
import type { SubscriptionPackage } from '@/lib/records/plans.ts';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { firstVisit, openPlan, renewPlan } from '@/state/booking/planDraft';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { refreshTasks } from '@/state/tasks/activity';

type Plan = SubscriptionPackage;

const HOUR = 3_600_000;
/**
 * With hours it tells whether a visit has ended, without them whether it has begun. For a two-hour
 * visit at 9:00, seen at 10:00, it is true without hours and false with 2. A date that can't be
 * parsed gives NaN and counts as not over.
 */
const isOver = (date: string, hours = 0): boolean => Date.parse(date) + hours * HOUR < Date.now();
/** Then it can't be paid as it is any more. */
const hasBegun = (plan: Plan): boolean => isOver(firstVisit(plan));

const edit =
  (plan: Plan, isToPay = false): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // The draft has to be open before the next screen is shown. If the plan can't be opened, the
    // customer is told so and stays here.
    if (!(await dispatch(openPlan(plan)))) return tell('SERVICE_NOT_BOOKABLE_YET');
    // Its first visit may have begun while the list was open.
    go(isToPay && !hasBegun(plan) ? 'SubscriptionPayment' : 'SubscriptionUpdate');
  };

const renew =
  (plan: Plan): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Unlike edit, this leads into the booking steps, and again just when a draft could be made.
    if (await dispatch(renewPlan(plan))) go('PostTaskStep2', { entryPoint: 'Subscription' });
    else await tell('SERVICE_NOT_BOOKABLE_YET');
  };

async function cancel(plan: Plan): Promise<void> {
  const { _id: subscriptionId } = plan;
  const answers = { keep: 'ANSWER.KEEP', cancel: 'CANCEL_SUBSCRIPTION' } as const;
  const answer = await ask('SUBSCRIPTION_CANCEL', answers, { content: <CText center>{writePlace(plan)}</CText> });
  // Any other outcome of the dialog, closing it included, leaves the plan as it is.
  if (answer !== 'cancel') return;
  // Hands over the request together with what the loaded list looks like without this plan. Plans
  // are matched by id, so two alike in place and service are not confused.
  const result = await changeLoaded(
    getTaskSubscription,
    [],
    (plans) => plans.filter(({ _id }) => _id !== subscriptionId),
    () => cancelSubscription({ subscriptionId }),
  );
  // Runs whether or not the cancellation succeeded, and before the customer is told the outcome.
  refreshTasks();
  await (result.isSuccess ? tell('CANCEL_SUBSCRIPTION_SUCCESS') : handleError(result.error));
}

/**
 * Offers a choice for a NEW plan and goes straight to the cancel question for others. The card
 * shows the button that leads here for NEW and EXPIRED plans.
 */
const showOptions =
  (plan: Plan): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // One that has run out is renewed by the button.
    if (plan.status !== 'NEW') return cancel(plan);
    const answer = await ask('SUBSCRIPTION_OPTIONS', { cancel: 'CANCEL_SUBSCRIPTION', change: 'ANSWER.CHANGE' });
    if (answer === 'change') await dispatch(edit(plan));
    if (answer === 'cancel') await cancel(plan);
  };

interface PlanCardProps {
  plan: Plan;
  index: number;
  /** Another one goes on where this one has ended. */
  isRenewed?: boolean;
}

/**
 * Up to and including this number each visit has its own bar.
 */
const BARS = 20;

/** A bar for each visit; of very many, one for all. */
function Progress({ done, count }: { done: number; count: number }) {
  if (count > BARS) {
    // The inner bar's width is the share done: 12 of 30 visits make 40%.
    return (
      <BlockView style={[styles.bar, styles.ahead]}>
        <BlockView style={[styles.bar, styles.done, { width: `${(100 * done) / count}%` }]} />
      </BlockView>
    );
  }
  // With 2 of 5 done, bars 0 and 1 are done, bar 2 is the next and 3 and 4 lie ahead. When all are
  // done, no bar is marked as next.
  return (
    <BlockView row gap={4}>
      {Array.from({ length: count }, (_, index) => (
        <BlockView
          key={index}
          flex
          style={[styles.bar, index < done ? styles.done : index === done ? styles.next : styles.ahead]}
        />
      ))}
    </BlockView>
  );
}

function When({ plan }: { plan: Plan }) {
  const { t } = useTranslations();
  const settings = useAppSelector(AppSelector.settings);
  const { schedule, duration, timezone, status, costDetail } = plan;
  // A visit counts once its duration in hours has passed as well, so one in progress is still the
  // next one.
  const done = schedule.filter((date) => isOver(date, duration)).length;
  const day = (date: string) =>
    capitalizeFirst(DateTimeHelpers.formatToString({ date, timezone, typeFormat: TypeFormatDate.DateFullWithDay }));
  // Stands below the hooks, since React needs them called in the same order on each render.
  if (status === 'EXPIRED' || status === 'DONE') return null;
  const isActive = status === 'ACTIVE';
  // The number done serves as the index of the next visit, which needs the schedule in order of
  // time: after 1 of 4, schedule[1] is next. Past the end the last visit is shown. An active plan
  // with no visits gives undefined, and this part is left out.
  const next = isActive ? (schedule[done] ?? schedule.at(-1)) : firstVisit(plan);
  if (!next) return null;
  // An active plan shows its count and bars. One that isn't active shows its price instead, or an
  // empty place if it has no cost details.
  return (
    <BlockView gap={THEME.MARGIN.tiny3} style={styles.when}>
      <BlockView row jBetween gap={THEME.MARGIN.small3}>
        <CText flexShrink>
          {t(isActive ? 'SUBSCRIPTION_NEXT' : 'SUBSCRIPTION_FROM')} <CText bold>{day(next)}</CText>
        </CText>
        <CText flexShrink bold={!isActive} color={isActive ? THEME.COLOR.black3 : undefined}>
          {isActive
            ? t('SUBSCRIPTION_DONE', { done, all: schedule.length })
            : costDetail && writeMoney(costDetail.finalCost || costDetail.cost, getCurrency(settings, 2))}
        </CText>
      </BlockView>
      {isActive ? <Progress done={done} count={schedule.length} /> : null}
    </BlockView>
  );
}

/** Who comes to every visit, where the customer has asked for one. */
const OwnTasker = ({ name, avatar }: NonNullable<Plan['forceAcceptTasker']>) => (
  <BlockView flex row horizontal gap={THEME.MARGIN.small3} style={MOST_OF_ROW}>
    <Avatar avatar={avatar} size={40} />
    <CText bold flex numberOfLines={1}>
      {name}
    </CText>
  </BlockView>
);

/**
 * Picks the main action by status. It may return null, and the link to the visits then stands
 * alone in the foot.
 */
function Action({ plan, index, isRenewed }: PlanCardProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { status, forceAcceptTasker: tasker } = plan;
  if (status === 'NEW') {
    // Once the first visit has begun, the plan has to be changed instead of paid. The test runs on
    // rendering; edit repeats it on the press.
    return hasBegun(plan) ? (
      <PrimaryButton
        type="outline"
        style={styles.button}
        title={t('ANSWER.CHANGE')}
        onPress={() => dispatch(edit(plan))}
        testID={`changeSub${index}`}
      />
    ) : (
      <PrimaryButton
        style={styles.button}
        title={t('PAYMENT_TOP_UP')}
        onPress={() => dispatch(edit(plan, true))}
        testID={`paySub${index}`}
      />
    );
  }
  if (status !== 'ACTIVE') {
    // An expired plan is opened itself for changing, while one that has ended otherwise is the
    // model for a new booking. If another plan already goes on from it, there is nothing to offer.
    return isRenewed ? null : (
      <PrimaryButton
        type="outline"
        style={styles.button}
        title={t('SUBSCRIPTION_RENEW')}
        onPress={() => dispatch(status === 'EXPIRED' ? edit(plan) : renew(plan))}
        testID={`renewSub${index}`}
      />
    );
  }
  return tasker?.name ? <OwnTasker {...tasker} /> : null;
}

/** A plan with its state and the one thing that can be done now. */
export function PlanCard({ plan, index, isRenewed }: PlanCardProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // A month that is missing or 0 is written as 1 below.
  const { _id: subscriptionId, status, month, forceAcceptTasker: tasker } = plan;
  return (
    <BlockView style={styles.card} testID={`subscription${index}`}>
      <JobHead
        {...plan}
        isGrey={status === 'EXPIRED'}
        second={t('SUBSCRIPTION_MONTH', { count: month || 1 })}
        status={<TaskStatus status={status} testID={`subscriptionStatus${index}`} />}
        action={
          status === 'NEW' || status === 'EXPIRED' ? (
            <IconButton
              name="icOptions"
              size={20}
              label={t('SUBSCRIPTION_OPTIONS')}
              onPress={() => dispatch(showOptions(plan))}
              style={styles.options}
              testID={`btnRightButtonSchedule${index}`}
            />
          ) : null
        }
      />
      <JobLines lines={[{ icon: 'map-pin', text: writePlace(plan), testID: `subscriptionPlace${index}` }]} />
      <When plan={plan} />
      {/* An active plan has room for it beside the way to its visits. */}
      {tasker?.name && status !== 'ACTIVE' ? (
        <BlockView row style={styles.tasker}>
          <OwnTasker {...tasker} />
        </BlockView>
      ) : null}
      <Strip style={styles.foot}>
        <Action plan={plan} index={index} isRenewed={isRenewed} />
        <Touchable
          onPress={() => go('SubScriptionWorkingSchedule', { subscriptionId })}
          style={styles.visits}
          testID={`seeSchedule${index}`}
        >
          <Icon name="calendar-blank" size={20} color={THEME.PRIMARY_COLOR} />
          <CText bold color={THEME.PRIMARY_COLOR}>
            {t('SUBSCRIPTION.SEE_SCHEDULE_SUBSCRIPTION')}
          </CText>
        </Touchable>
      </Strip>
    </BlockView>
  );
}

/**
 * The automatic left margin of visits pushes that link to the right edge, also when no action
 * stands beside it. In card, the hidden overflow clips the foot to the card's own outline.
 */
const styles = StyleSheet.create({
  card: { ...cardStyle, overflow: 'hidden' },
  when: {
    paddingHorizontal: THEME.MARGIN.large,
    paddingVertical: THEME.MARGIN.small3,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
  },
  // Its dots stand above the right edge of the price.
  options: { marginRight: -12 },
  tasker: { paddingHorizontal: THEME.MARGIN.large },
  bar: { height: 6, borderRadius: 3 },
  done: { backgroundColor: THEME.PRIMARY_COLOR },
  next: { backgroundColor: THEME.COLOR.yellow },
  ahead: { backgroundColor: THEME.COLOR.lightOrange5 },
  foot: { gap: THEME.MARGIN.tiny3 },
  button: { minHeight: 36, minWidth: 96, borderRadius: 6, paddingVertical: 0 },
  visits: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center', gap: THEME.MARGIN.tiny3, minHeight: 44 },
});
