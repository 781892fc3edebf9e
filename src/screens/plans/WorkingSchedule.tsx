/*
 * Lists the visits of one plan under a header with the facts of that plan. Two loads feed it: the
 * schedule fills the list and the title, while the customer's plans are searched for the header.
 * The list follows the state of the first load alone, so a missing second answer costs no more
 * than the header.
 */
import '@/components/plans/texts';
import { StyleSheet } from 'react-native';
import { getDetailSubscriptionSchedule, getTaskSubscription } from '@/api/subscriptions';
import { EmptyState } from '@/components/blocks/StatePage';
import { TaskStatus } from '@/components/blocks/TaskStatus';
import { Touchable } from '@/components/buttons/Touchable';
import { DateWithGMT, DurationWithGMT } from '@/components/choices/ZonedTexts';
import { Icon } from '@/components/images/Icon';
import { BlockView, MOST_OF_ROW } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { ListPage } from '@/components/loaded/ListPage';
import { PlanFacts } from '@/components/plans/PlanFacts';
import { TaskListSkeleton } from '@/components/tasks/TaskListSkeleton';
import { useLoaded } from '@/lib/backend/loaded';
import { TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { go, type ScreenProps } from '@/lib/navigation';
import type { WorkingSchedule } from '@/lib/records/plans.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

/**
 * One visit, joined by the time zone and duration, which the schedule holds once for all its
 * visits.
 */
type VisitProps = WorkingSchedule['schedule'][number] & Pick<WorkingSchedule, 'timezone' | 'duration'>;

/**
 * A visit opens its task only when it has a taskId. Without one there is neither a press handler
 * nor a caret, so the row doesn't look as if it led somewhere.
 */
function Visit({ date, status, taskId, timezone, duration }: VisitProps) {
  return (
    <Touchable onPress={taskId ? () => go('TaskDetail', { taskId }) : null} style={styles.row} testID={`visit_${date}`}>
      <BlockView flex row horizontal jBetween gap={THEME.MARGIN.small3}>
        <BlockView flex style={MOST_OF_ROW}>
          <DateWithGMT bold date={date} timezone={timezone} typeFormat={TypeFormatDate.DateFullWithDay} />
          <DurationWithGMT
            date={date}
            timezone={timezone}
            duration={duration}
            size={THEME.FONT_SIZE.small}
            color={THEME.COLOR.black3}
          />
        </BlockView>
        <TaskStatus status={status} style={styles.status} />
      </BlockView>
      {taskId ? <Icon bold name="caret-right" size={16} color={THEME.COLOR.black3} /> : null}
    </Touchable>
  );
}

/** Every visit of a plan, as it is planned or as it went. */
export default function WorkingScheduleScreen({ route }: ScreenProps<'SubScriptionWorkingSchedule'>) {
  const { t, locale } = useTranslations();
  const { subscriptionId } = route.params;
  // The visits are taken out of the rest because the list needs them reshaped: each gets an _id,
  // which is its taskId or, before there is a task, its date. Two visits without a task must
  // therefore differ in date to stay apart.
  const { data, ...loaded } = useLoaded(getDetailSubscriptionSchedule, { subscriptionId });
  // Undefined until the plans are there, and also when none has this id; the header is then left
  // out.
  const plan = useLoaded(getTaskSubscription).data?.find(({ _id }) => _id === subscriptionId);
  // The title is the name of the service in the customer's language, and a general one as long as
  // there is no such text.
  return (
    <Screen title={getTextWithLocale(data?.service.text, locale) || t('SUBSCRIPTION_VISITS')} scroll={false}>
      <ListPage
        {...loaded}
        isPlain
        header={
          plan ? (
            <BlockView margin={{ bottom: THEME.MARGIN.medium2 }}>
              <PlanFacts plan={plan} />
            </BlockView>
          ) : null
        }
        data={data?.schedule.map((visit) => ({ ...visit, _id: visit.taskId ?? visit.date }))}
        skeleton={<TaskListSkeleton />}
        empty={<EmptyState picture="schedule-empty" message={t('SUBSCRIPTION_NO_VISITS')} />}
        renderItem={({ item }) => <Visit {...item} timezone={data?.timezone ?? ''} duration={data?.duration ?? 0} />}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 68,
    paddingVertical: THEME.MARGIN.small2,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  status: { alignSelf: 'center' },
});
