/*
 * Shows at the foot of a task's card which plan or weekly schedule the visit comes from, and
 * unfolds the other visits. originOf decides whether anything shows and gives its colours to both
 * the bar and the tab. The open state belongs to the parent: the section asks for a change through
 * onToggle, and section and tab need the same isOpen, so that the edge of the folded cards goes
 * away as the visits appear. The visits come with the task itself; nothing is loaded here.
 */
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import type { IconName } from '@/lib/built/icons';
import { TASK_STATUS } from '@/lib/constants/services.ts';
import { HIT_SLOP } from '@/lib/constants/theme.ts';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { getTextWaitingTaskerAccept } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { capitalize } from '@/lib/tools/textHelpers';
import { type PlainKey, type TextKey, useTranslations } from '@/lib/translations';
import { isToPay } from '@/state/tasks/task';
import { Avatar } from '../blocks/Avatar';
import { Dots } from '../blocks/Dots';
import { TaskStatus } from '../blocks/TaskStatus';
import { useCarousel } from '../blocks/useCarousel';
import { Appear } from '../booking/Appear';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { JobLines } from './JobCard';
import { dateLine, durationLine, priceLine } from './lines';

// A visit of a plan or of a weekly schedule stands in the list for all that follow it. Its card unfolds them.

interface Origin {
  title: PlainKey;
  icon: IconName;
  /**
   * Colours the icon and words of the bar and the border of the tab.
   */
  color: string;
  ground: string;
}

const WEEKLY: Origin = {
  title: 'POST_TASK_CHECKBOX_REPEAT',
  icon: 'icSchedule',
  color: THEME.SECONDARY_COLOR,
  ground: THEME.COLOR.lightGreen1,
};
const PLAN: Origin = {
  title: 'SERVICE_BY_SUBSCRIPTION',
  icon: 'icSubscription',
  color: THEME.PRIMARY_COLOR,
  ground: THEME.COLOR.lightOrange4,
};
/**
 * Differs from a usual plan in its title alone; a change to the icon or colours of PLAN reaches
 * both.
 */
const ECO_PLAN: Origin = { ...PLAN, title: 'SUBSCRIPTION.ECO_SUBSCRIPTION' };

/** Where a visit comes from; nothing for a single one. */
export function originOf({ subscriptionId, scheduleId, isEco }: Task): Origin | undefined {
  // A plan wins over a schedule when a task has both ids. The eco mark counts only together with a
  // plan: a task with a scheduleId and isEco is still WEEKLY.
  if (subscriptionId) return isEco ? ECO_PLAN : PLAN;
  return scheduleId ? WEEKLY : undefined;
}

/**
 * Gives an empty list where there are no related tasks, so callers can read its length without a
 * check.
 */
const othersOf = ({ relatedTasks }: Task): readonly Task[] => relatedTasks?.tasks ?? [];

/**
 * Stands in for the name while there is no tasker. A task still to be paid says so whatever its
 * status, which is why that check comes first; the status decides among the rest.
 */
function waitingText(task: Task): TextKey {
  const { status, service } = task;
  if (isToPay(task)) return 'REPAY.NOT_PAID';
  if (status === TASK_STATUS.WAITING_ASKER_CONFIRMATION) return 'LABEL_WAITING_ASKER_CONFIRMATION';
  return status === TASK_STATUS.CANCELED
    ? 'NO_TASKER_ACCEPT'
    : getTextWaitingTaskerAccept({ serviceName: service?.name });
}

interface RelatedTaskItemProps {
  task: Task;
  /**
   * The place in the row, handed on to the writers of the lines. A lone visit gets 0.
   */
  index: number;
  /**
   * Left out for a lone visit, which then takes the width of its frame.
   */
  width?: number;
  onPress?: (task: Task) => void;
}

function RelatedTaskItem({ task, index, width, onPress }: RelatedTaskItemProps) {
  const { t, locale } = useTranslations();
  // A missing list and an empty one both leave tasker undefined, and the waiting text shows in the
  // primary colour. Of several taskers the first is shown.
  const [tasker] = task.acceptedTasker ?? [];
  // The writers return lists, which are joined in the order date, duration, price. An empty list
  // drops its line without leaving a gap.
  const lines = [dateLine, durationLine, priceLine].flatMap((write) => write(task, { t, locale, index }));
  // Without onPress the card gets undefined and not a function that would fail when pressed.
  return (
    <Touchable onPress={onPress && (() => onPress(task))} style={[styles.item, { width }]}>
      <BlockView row horizontal style={styles.head}>
        <Avatar avatar={tasker?.avatar} size={40} containerStyle={styles.face} />
        <BlockView flex row wrap horizontal style={styles.words}>
          <CText bold numberOfLines={2} color={tasker ? undefined : THEME.PRIMARY_COLOR} style={styles.name}>
            {tasker?.name ?? t(waitingText(task))}
          </CText>
          <TaskStatus status={task.status} />
        </BlockView>
      </BlockView>
      <JobLines lines={lines} />
    </Touchable>
  );
}

/**
 * Used for the space between cards and for the step of the carousel. The two must agree, or the
 * steps would drift away from the cards with each one passed.
 */
const GAP = THEME.MARGIN.small2;

function RelatedTasksRow({ tasks, onPress }: { tasks: readonly Task[]; onPress?: (task: Task) => void }) {
  // On a window of 390 points a card is 290 wide and the next begins 290 plus GAP further on. The
  // other 100 are left for margins and what shows of the neighbour.
  const width = useWindowDimensions().width - 100;
  const { current, rowProps } = useCarousel({ count: tasks.length, step: width + GAP, isEndless: false, pause: 0 });
  return (
    <Appear duration={300}>
      <ScrollView contentContainerStyle={styles.row} {...rowProps}>
        {tasks.map((task, index) => (
          <RelatedTaskItem key={task._id} task={task} index={index} width={width} onPress={onPress} />
        ))}
      </ScrollView>
      <Dots count={tasks.length} current={current} />
    </Appear>
  );
}

interface RelatedTasksSectionProps {
  task: Task;
  isOpen: boolean;
  onToggle: () => void;
  onPress?: (task: Task) => void;
}

/** At the foot of a card: the plan or the schedule that a visit belongs to, and its other visits. */
export function RelatedTasksSection({ task, isOpen, onToggle, onPress }: RelatedTasksSectionProps) {
  const { t } = useTranslations();
  const origin = originOf(task);
  // Stands after the hook, since React needs the same hooks on each render.
  if (!origin) return null;
  const { subscriptionId, scheduleId } = task;
  const { title, icon, color, ground } = origin;
  const others = othersOf(task);

  const manage = () => {
    if (subscriptionId) go('SubScriptionWorkingSchedule', { subscriptionId });
    if (scheduleId) go('TaskScheduleUpdate', { scheduleId });
  };
  // The toggle and the panel both need at least one other visit, so an open section without any
  // draws no empty panel. Two or more go into the carousel with dots; a single one stands alone in
  // the same margins.
  return (
    <>
      <BlockView row horizontal style={[styles.bar, { backgroundColor: ground }]}>
        <Touchable onPress={manage} style={styles.link} testID="scheduleBtn">
          <Icon name={icon} size={24} color={color} />
          <CText bold flexShrink color={color} style={styles.underlined}>
            {capitalize(t(title))}
          </CText>
        </Touchable>
        {others.length > 0 ? (
          <Touchable onPress={onToggle} aria-expanded={isOpen} hitSlop={HIT_SLOP.L} style={styles.more}>
            <CText bold color={color}>
              {t(isOpen ? 'MASSAGE.SEE_LESS' : 'SEE_MORE')}
            </CText>
            <Icon bold name={isOpen ? 'iconArrowUp' : 'iconArrowDown'} size={16} color={color} />
          </Touchable>
        ) : null}
      </BlockView>
      {isOpen && others.length > 0 ? (
        <BlockView style={styles.panel}>
          <BlockView row jBetween style={styles.title}>
            <CText bold flexShrink size={THEME.FONT_SIZE.medium2}>
              {t('TASK_SCHEDULE.HAS_SCHEDULED')}
            </CText>
            <CText bold size={THEME.FONT_SIZE.medium2} testID="countTaskSchedule">
              {others.length}
            </CText>
          </BlockView>
          {others.length > 1 ? (
            <RelatedTasksRow tasks={others} onPress={onPress} />
          ) : (
            others.map((other) => (
              <BlockView key={other._id} style={styles.row}>
                <RelatedTaskItem task={other} index={0} onPress={onPress} />
              </BlockView>
            ))
          )}
        </BlockView>
      ) : null}
    </>
  );
}

/** The edge of the cards behind this one, as long as they are folded away. */
export function RelatedTasksTab({ task, isOpen }: { task: Task; isOpen: boolean }) {
  const origin = originOf(task);
  // Nothing hints at further cards when they are unfolded already, when the visit has no origin,
  // or when it has no other visits.
  if (isOpen || !origin || othersOf(task).length === 0) return null;
  return <BlockView style={[styles.tab, { borderColor: origin.color, backgroundColor: origin.ground }]} />;
}

/**
 * The same margin as EDGE in JobCard, so that the bar lines up with the head and lines of the card
 * above it. The two have to change together.
 */
const EDGE = THEME.MARGIN.large;

/**
 * The row style serves both the scrolling cards and the frame of a lone one. The tab has no upper
 * border and is narrower than the card, so it reads as an edge that comes out from behind it.
 */
const styles = StyleSheet.create({
  bar: { gap: THEME.MARGIN.small3, paddingHorizontal: EDGE, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
  link: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: THEME.MARGIN.small3, minHeight: 48 },
  underlined: { textDecorationLine: 'underline' },
  more: { flexDirection: 'row', alignItems: 'center', gap: THEME.MARGIN.tiny2, minHeight: 44 },
  panel: { paddingVertical: THEME.MARGIN.small3, backgroundColor: THEME.BG_COLOR2 },
  title: { gap: THEME.MARGIN.small3, paddingHorizontal: EDGE, paddingBottom: THEME.MARGIN.small3 },
  row: { gap: GAP, paddingHorizontal: EDGE },
  item: {
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
  head: { gap: THEME.MARGIN.small3, paddingHorizontal: EDGE, paddingVertical: THEME.MARGIN.small3 },
  // The state stands beside the name, or where both are too long, below it.
  words: { gap: THEME.MARGIN.tiny2 },
  name: { flexGrow: 1, flexShrink: 1 },
  face: { height: 40 },
  tab: {
    alignSelf: 'center',
    width: '90%',
    height: 10,
    borderWidth: 1,
    borderTopWidth: 0,
    borderBottomLeftRadius: 30,
    borderBottomRightRadius: 30,
  },
});
