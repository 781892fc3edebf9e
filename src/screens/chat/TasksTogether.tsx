/*
 * Draws a panel with the tasks shared with one tasker and a button for a new booking. The
 * conversation brings the waiting and the confirmed tasks; their number decides whether there is a
 * toggle at all, and `isShow` whether the list is open. That state belongs to the caller, so the
 * panel asks for changes through `setIsShow`. Pressing a task goes to its detail screen, while
 * booking closes the list and dispatches.
 */
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { DateWithGMT, HoursWithGMT } from '@/components/choices/ZonedTexts';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { handleBookTaskWithFavTasker } from '@/components/taskers/bookWithTasker';
import { CText } from '@/components/text/CText';
import { TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { getTaskStart } from '@/lib/rules/taskStart';
import { zoneOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppDispatch } from '@/state/store';
import type { KnownConversation } from './conversation';

function ChatTaskItem({ task, index }: { task: Task; index: number }) {
  const { locale } = useTranslations();
  const { _id: taskId, service, taskPlace, duration } = task;
  // Date and hours get the same start and the same zone, so the two lines can't disagree about the
  // day.
  const zoned = { date: getTaskStart(task), timezone: zoneOf(task) };
  return (
    <Touchable
      onPress={() => go('TaskDetail', { taskId })}
      style={styles.task}
      testID={`taskConfirmedByTasker_${index}`}
    >
      <BlockView row horizontal jBetween gap={8}>
        <CText bold flexShrink={1} numberOfLines={1} color={THEME.PRIMARY_COLOR}>
          {getTextWithLocale(service?.text, locale)}
        </CText>
        <CText size={THEME.FONT_SIZE.small} numberOfLines={1}>
          {taskPlace?.district}
        </CText>
      </BlockView>
      <DateWithGMT bold {...zoned} typeFormat={TypeFormatDate.DateFullWithDay} />
      <HoursWithGMT size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} {...zoned} duration={duration} />
    </Touchable>
  );
}

interface TasksTogetherProps {
  conversation: KnownConversation;
  /**
   * Shows nothing by itself while there are no tasks: the list needs both this and a count above
   * zero.
   */
  isShow: boolean;
  setIsShow: (isShow: boolean) => void;
}

/** What a favourite is asked to do or will do, and the way to the next booking. */
export function TasksTogether({ conversation, isShow, setIsShow }: TasksTogetherProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  // A conversation may come without either list; the defaults let the count and the sections treat
  // a missing one as empty.
  const { waitingTasksWithTasker: waiting = [], confirmedTasksWithTasker: confirmed = [], taskerInfo } = conversation;
  const count = waiting.length + confirmed.length;
  const book = () => {
    setIsShow(false);
    // With 1 waiting and 2 confirmed tasks the count is 3 and `isBookTask` is false; it is true
    // only where both lists are empty.
    return dispatch(handleBookTaskWithFavTasker({ taskerInfo, isBookTask: count === 0 }));
  };
  // Waiting tasks come before confirmed ones, and a section without tasks is skipped together with
  // its title. `as const` keeps the titles as literal keys for `t`.
  const sections = [
    { title: 'CHAT_FAV.WAITING_ACCEPT', tasks: waiting },
    { title: 'CHAT_FAV.COMING_SOON', tasks: confirmed },
  ] as const;
  // Without a toggle an empty block takes its place in the row, which keeps the booking button at
  // the far end. The open list takes at most 45 percent of the window's height, 360 of 800 for
  // example, and scrolls beyond that.
  return (
    <BlockView style={styles.panel}>
      <BlockView row horizontal jBetween style={styles.bar}>
        {count ? (
          <Touchable
            onPress={() => setIsShow(!isShow)}
            aria-expanded={isShow}
            style={styles.toggle}
            testID="btnSeeListChat"
          >
            <Icon name="task" size={20} color={THEME.COLOR.black3} />
            <CText flexShrink={1} numberOfLines={1}>
              {t('CONVERSATION.TASK_BOOKED', { t: count })}
            </CText>
            <Icon bold name={isShow ? 'caret-up' : 'caret-down'} size={14} color={THEME.COLOR.black3} />
          </Touchable>
        ) : (
          <BlockView />
        )}
        <Touchable onPress={book} hitSlop={5} style={styles.book} testID="btnBookNow">
          <Icon name="plus" size={14} color={THEME.PRIMARY_COLOR} />
          <CText bold color={THEME.PRIMARY_COLOR}>
            {t('CHAT_FAV.BOOK_TASK')}
          </CText>
        </Touchable>
      </BlockView>
      {isShow && count ? (
        <ScrollView style={{ maxHeight: 0.45 * height }} contentContainerStyle={styles.tasks}>
          {sections.map(({ title, tasks }) =>
            tasks.length ? (
              <BlockView key={title} gap={8}>
                <CText bold>{t(title)}</CText>
                {tasks.map((task, index) => (
                  <ChatTaskItem key={task._id} task={task} index={index} />
                ))}
              </BlockView>
            ) : null,
          )}
        </ScrollView>
      ) : null}
    </BlockView>
  );
}

/**
 * The bar has a least height of its own, so it doesn't collapse when the toggle is gone.
 * `flexShrink` lets the toggle give way to the booking button, and its text is then cut at one
 * line.
 */
const styles = StyleSheet.create({
  panel: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
  bar: { minHeight: 48, paddingHorizontal: THEME.MARGIN.medium2, gap: 8 },
  toggle: { flexShrink: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  book: {
    minHeight: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  tasks: { gap: 14, paddingHorizontal: THEME.MARGIN.medium2, paddingBottom: THEME.MARGIN.medium2 },
  task: {
    padding: 12,
    gap: 2,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
});
