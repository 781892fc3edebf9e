/*
 * Shows the cleaning jobs linked to a move as a foldable part under the move's own card. The
 * cleanings come ready inside task.relatedTasks, split by old and new home, and nothing is fetched
 * here. Opening the fold draws a job card for each, and a press on one opens that cleaning's
 * detail page. The waiting fee note belongs to the move itself and stands outside the fold, so it
 * shows open or closed.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Note } from '@/components/blocks/CustomWarning';
import { TaskStatus } from '@/components/blocks/TaskStatus';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { JobCard, JobHead } from '@/components/tasks/JobCard';
import { dateLine, priceLine, startLine } from '@/components/tasks/lines';
import { TaskFoot } from '@/components/tasks/TaskFoot';
import { CText } from '@/components/text/CText';
import { AnimationHelpers } from '@/lib/device/device';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { isTaskConfirmed } from '@/lib/rules/serviceRules';
import { currencyOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';

interface CardCleaningsProps {
  task: Task;
  isHistory?: boolean;
}

/** The cleanings that were booked with a move: jobs of their own, under its card. */
export default function CardCleanings({ task, isHistory }: CardCleaningsProps) {
  const { t, locale } = useTranslations();
  const [isOpen, setOpen] = useState(false);
  // A missing relatedTasks or a missing list counts as empty, so the lengths can be added without
  // checks: 2 old and none new give 2, and the part is drawn.
  const { oldHomeMovingSubTasks: old = [], newHomeMovingSubTasks: fresh = [] } = task.relatedTasks ?? {};
  // This return must stay below the hooks, as React needs the same hooks in each render, even if
  // cleanings turn up later.
  if (old.length + fresh.length === 0) return null;

  // The titles double as React keys, so they have to differ. A group without cleanings is skipped
  // below, title included.
  const groups = [
    { title: t('MOVING.PLACE_TO_MOVE'), tasks: old },
    { title: t('MOVING.PLACE_TO_MOVE_TO'), tasks: fresh },
  ];
  // Unless the status counts as confirmed, no waiting fee is mentioned, even if the task carries a
  // setting for it.
  const waiting = isTaskConfirmed(task.status) ? task.detailHomeMoving?.waitingFeeSetting : undefined;
  const toggle = () => {
    // A layout animation applies to the next layout, so it is requested before the state changes.
    AnimationHelpers.runLayoutAnimation();
    setOpen(!isOpen);
  };
  return (
    <BlockView style={styles.part}>
      {isOpen
        ? groups.map(({ title, tasks }) =>
            tasks.length > 0 ? (
              <BlockView key={title} gap={8} style={styles.group}>
                <CText bold color={THEME.PRIMARY_COLOR}>
                  {title}
                </CText>
                {tasks.map((cleaning, index) => (
                  <JobCard
                    key={cleaning._id}
                    head={<JobHead {...cleaning} status={<TaskStatus status={cleaning.status} />} />}
                    lines={[dateLine, startLine, priceLine].flatMap((write) => write(cleaning, { t, locale, index }))}
                    foot={<TaskFoot task={cleaning} index={index} isHistoryTask={isHistory} />}
                    onPress={() =>
                      go(isHistory ? 'TaskHistoryDetail' : 'TaskDetail', { taskId: cleaning._id, dataTask: cleaning })
                    }
                    testIDs={{ area: `subTask${cleaning.service?.name}` }}
                  />
                ))}
              </BlockView>
            ) : null,
          )
        : null}
      {waiting ? (
        <Note
          look="warning"
          content={t('MOVING.WARNING_WAITING_FEE', {
            maxWaitingTime: waiting.maxWaitingTime,
            waitingFee: writeMoney(waiting.waitingFee, currencyOf(task).sign),
          })}
        />
      ) : null}
      <Touchable onPress={toggle} aria-expanded={isOpen} style={styles.toggle} testID="seeMoreBtn">
        <CText bold color={THEME.SECONDARY_COLOR}>
          {t(isOpen ? 'MOVING.HIDE_CLEANINGS' : 'MOVING.SHOW_CLEANINGS')}
        </CText>
        <Icon bold name={isOpen ? 'iconArrowUp' : 'iconArrowDown'} size={16} color={THEME.SECONDARY_COLOR} />
      </Touchable>
    </BlockView>
  );
}

/**
 * The toggle is at least 44 high; its top margin of -8 eats into the gap of 12 and leaves 4 above
 * it.
 */
const styles = StyleSheet.create({
  part: {
    gap: 12,
    paddingTop: 12,
    paddingHorizontal: THEME.MARGIN.large,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
    backgroundColor: THEME.BG_COLOR2,
  },
  group: { paddingLeft: 10, borderLeftWidth: 4, borderLeftColor: THEME.COLOR.orange4 },
  toggle: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 6, minHeight: 44, marginTop: -8 },
});
