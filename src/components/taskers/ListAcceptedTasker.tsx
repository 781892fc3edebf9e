/*
 * Shows the taskers who have accepted a task, with the leader in a column at the left and the
 * others in rows at the right. The list splits the people by their leader flag and passes the same
 * press handler to everyone. While nobody has accepted, just a heading remains, with a waiting
 * text that depends on the service.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import type { Task, Tasker } from '@/lib/records/task.ts';
import { getTextWaitingTaskerAccept } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { TaskerName, TaskerPicture, TaskerRating } from './face';

interface AcceptedTaskerItemProps {
  data: Tasker;
  /**
   * Receives the tasker of the item that was pressed, so one handler can serve the whole list.
   */
  onPress?: (tasker: Tasker) => void;
  /** Larger, and marked as the one who is paid for all. */
  isLeader?: boolean;
}

export function AcceptedTaskerItem({ data, onPress, isLeader }: AcceptedTaskerItemProps) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  // Stays undefined without a handler, so that Touchable isn't given a function that does nothing.
  const press = onPress && (() => onPress(data));
  // The column may take up to 1/3.5 of the window: about 111 of 390, around a picture of 78. Long
  // names wrap within that instead of pushing the members aside.
  if (isLeader) {
    return (
      <Touchable onPress={press} style={[styles.leader, { maxWidth: width / 3.5 }]}>
        <TaskerPicture tasker={data} part={5} />
        <TaskerName center tasker={data} />
        <TaskerRating tasker={data} size={20} />
        <CText bold center size={12} color={THEME.SECONDARY_COLOR}>
          {t('PAY_FOR_TASKER_LEADER')}
        </CText>
      </Touchable>
    );
  }
  // Pictures are smaller here, a seventh of the window: 56 of 390.
  return (
    <Touchable onPress={press} style={styles.member}>
      <TaskerPicture tasker={data} part={7} />
      <BlockView flex>
        <TaskerName tasker={data} />
        <TaskerRating tasker={data} size={20} />
      </BlockView>
    </Touchable>
  );
}

interface ListAcceptedTaskerProps {
  dataTask: Task;
  onPress?: (tasker: Tasker) => void;
}

/** A team: who leads it apart from the others. */
export function ListAcceptedTasker({ dataTask, onPress }: ListAcceptedTaskerProps) {
  const { t } = useTranslations();
  const { acceptedTasker: people = [], service } = dataTask;
  // Undefined when nobody is marked as leader. Everyone then stands among the members, and the
  // divider is left out with the leader.
  const leader = people.find(({ isLeader }) => isLeader);
  const members = people.filter(({ isLeader }) => !isLeader);
  // Holds a text key, not the text; it is translated in the heading.
  const title = people.length ? 'TASKERS_ACCEPTED_TASK' : getTextWaitingTaskerAccept({ serviceName: service?.name });
  // A leader without members is drawn as a plain row, since there are no others to be paid for.
  // With a leader and two members, the large form is used and two rows stand beside it.
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <CText bold size={16} role="heading" testID="titleAccepted">
        {t(title)}
      </CText>
      {people.length ? (
        <BlockView row gap={THEME.MARGIN.medium2}>
          {leader ? (
            <>
              <AcceptedTaskerItem data={leader} onPress={onPress} isLeader={members.length > 0} />
              <BlockView style={styles.divider} />
            </>
          ) : null}
          <BlockView flex gap={THEME.MARGIN.small3}>
            {members.map((member) => (
              <AcceptedTaskerItem key={member.taskerId} data={member} onPress={onPress} />
            ))}
          </BlockView>
        </BlockView>
      ) : null}
    </BlockView>
  );
}

/**
 * The divider has a height in percent, so it follows the taller of the two columns.
 */
const styles = StyleSheet.create({
  leader: { alignItems: 'center' },
  member: { flexDirection: 'row', alignItems: 'center', gap: THEME.MARGIN.small3, minHeight: 44 },
  divider: { width: 1, height: '90%', alignSelf: 'center', backgroundColor: THEME.BORDER_COLOR },
});
