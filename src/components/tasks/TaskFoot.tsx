/*
 * Tells below the lines of a card who does the job. TaskFoot tries the answers in a fixed order:
 * several taskers who accepted, a single one, a tasker who was asked by name, and at last nobody
 * yet. A task that is still to be paid is dealt with before all of these. Strip also carries the
 * notices of TaskActions, and Person also serves the card of a schedule, so a change to either
 * shows there too.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { Task, Tasker } from '@/lib/records/task.ts';
import { getTextWaitingTaskerAccept, isChoiceDue, isTaskExpired, isTaskPosted } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { formatNumber } from '@/lib/tools/money';
import { type TextKey, useTranslations } from '@/lib/translations';
import { isToPay } from '@/state/tasks/task';
import { Avatar } from '../blocks/Avatar';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

/** A part of the card below its lines. */
export const Strip = ({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <BlockView row horizontal jBetween style={[styles.strip, style]}>
    {children}
  </BlockView>
);

const Face = ({ avatar }: { avatar?: string }) => <Avatar avatar={avatar} size={30} containerStyle={styles.face} />;

interface PersonProps {
  person: Pick<Tasker, 'name' | 'avatar'>;
  /** What is waited for, instead of the name. */
  waitingFor?: string;
  testID?: string;
}

/**
 * One strip for two uses. A name is cut to one line, whereas the sentence about waiting is
 * coloured and may wrap, so that it can be read whole.
 */
export const Person = ({ person, waitingFor, testID }: PersonProps) => (
  <Strip style={styles.person}>
    <Face avatar={person.avatar} />
    <CText
      bold
      flex
      color={waitingFor ? THEME.PRIMARY_COLOR : undefined}
      numberOfLines={waitingFor ? undefined : 1}
      testID={testID}
    >
      {waitingFor ?? person.name}
    </CText>
  </Strip>
);

function People({ task, people, index }: { task: Task; people: readonly Tasker[]; index: number }) {
  const { t } = useTranslations();
  // Two faces at most, and a number for the rest: five taskers give two faces and +3, while two
  // give no number.
  const [first, second, ...others] = people;
  // The faces overlap: `behind` pulls the second one 10 to the left, and its lower zIndex puts it
  // under the first. The group is hidden from screen readers, which get the count from the text
  // beside it.
  return (
    <Strip>
      <BlockView row aria-hidden>
        <BlockView zIndex={2}>
          <Face avatar={first?.avatar} />
        </BlockView>
        <BlockView zIndex={1} style={styles.behind}>
          <Face avatar={second?.avatar} />
        </BlockView>
        {others.length > 0 ? (
          <BlockView center round={30} style={[styles.behind, styles.others]}>
            <CText bold size={10} color={THEME.COLOR.white}>
              {`+${others.length}`}
            </CText>
          </BlockView>
        ) : null}
      </BlockView>
      <BlockView flex>
        <CText bold testID={`acceptedTaskers${index}`}>
          {t('ACCEPTED_TASKERS_1')}{' '}
          <CText bold color={THEME.PRIMARY_COLOR}>
            {formatNumber(people.length)}
          </CText>
          {t('ACCEPTED_TASKERS_2')}
        </CText>
        {isChoiceDue(task) ? <CText size={12}>{t('ACCEPTED_TASKERS_3')}</CText> : null}
      </BlockView>
    </Strip>
  );
}

const Waiting = ({ text, testID }: { text: string; testID?: string }) => (
  <Strip>
    <Icon name="hourglass-medium" size={24} />
    <CText bold flex color={THEME.PRIMARY_COLOR} testID={testID}>
      {text}
    </CText>
  </Strip>
);

function waitingText({ service, source, isShowSendToOtherTasker }: Task): TextKey {
  // The test is for undefined, not for false: once isShowSendToOtherTasker is set to either value,
  // the text for the service is used.
  const isWithChosen = source?.options?.watingTaskerConfirmation && isShowSendToOtherTasker === undefined;
  return isWithChosen
    ? 'QUICK_POST_TASK_WATING_TASKER_CONFIRMATION'
    : getTextWaitingTaskerAccept({ serviceName: service?.name });
}

interface TaskFootProps {
  task: Task;
  index: number;
  isHistoryTask?: boolean;
}

/** Who does the job, or whom it waits for. */
export function TaskFoot({ task, index, isHistoryTask }: TaskFootProps) {
  const { t } = useTranslations();
  // A missing list counts as an empty one, so its length and first entry can be read below without
  // a check.
  const { acceptedTasker: people = [], forceTasker } = task;
  const id = `notTaskerAccept${index}`;
  // Has to come first, or an unpaid task would go on to speak of taskers. It shows a strip if the
  // task has expired and no foot at all before that.
  if (isToPay(task)) {
    return isTaskExpired(task.status) ? <Waiting text={t('NOT_PAID_IN_TIME')} testID={id} /> : null;
  }
  if (people.length > 1) return <People task={task} people={people} index={index} />;
  if (people[0]) return <Person person={people[0]} testID={`taskerName${index}`} />;
  if (forceTasker?.name) {
    // The tasker asked by name is waited for as long as the task is posted. In any other status
    // `waitingFor` is undefined, and Person falls back to the plain name.
    const waitingFor = isTaskPosted(task.status)
      ? t('FAV_TASKER.WAITING_TASKER_ACCEPT', { tasker: forceTasker.name })
      : undefined;
    return <Person person={forceTasker} waitingFor={waitingFor} testID={`taskerName${index}`} />;
  }
  // Reached when nobody has accepted and nobody was asked by name. A past task says that no one
  // accepted and doesn't get to waitingText.
  return <Waiting text={t(isHistoryTask ? 'NO_TASKER_ACCEPT' : waitingText(task))} testID={id} />;
}

/**
 * The left padding in `others` moves the number away from the edge that lies under the face before
 * it.
 */
const styles = StyleSheet.create({
  strip: {
    minHeight: 52,
    gap: THEME.MARGIN.small3,
    paddingHorizontal: THEME.MARGIN.large,
    paddingVertical: THEME.MARGIN.small2,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
    backgroundColor: THEME.COLOR.lightOrange8,
  },
  // A face is wider than the icons above, and the names stand in line with their texts.
  person: { gap: THEME.MARGIN.tiny3 },
  face: { height: 30 },
  behind: { marginLeft: -10 },
  others: { paddingLeft: 8, backgroundColor: THEME.COLOR.black3 },
});
