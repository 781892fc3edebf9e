/*
 * Shows the one tasker of a task with picture, name, rating and a link to the profile. It draws
 * from the task it is given and keeps no state, so a changed task is enough to change the card.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { TaskerName, TaskerPicture, TaskerRating } from './face';

/** Who does the job, alone. */
export function AcceptedTaskerCard({ dataTask, style }: { dataTask: Task; style?: StyleProp<ViewStyle> }) {
  const { t } = useTranslations();
  // Any further taskers in the list are ignored. A missing list and an empty one both give
  // undefined, and the card then draws nothing.
  const tasker = dataTask.acceptedTasker?.[0];
  if (!tasker) return null;
  // Part 5 makes the picture a fifth of the window: 78 in a window 390 wide. Being alone, it drops
  // the room for a frame, unless the tasker has one.
  return (
    <BlockView row horizontal gap={THEME.MARGIN.large} style={style}>
      <TaskerPicture isAlone tasker={tasker} part={5} />
      <BlockView flex>
        <TaskerName tasker={tasker} size={18} testID="taskDetailTaskerName" />
        <TaskerRating tasker={tasker} />
        <Touchable
          onPress={() => go('TaskerDetail', { tasker })}
          aria-label={`${t('SEE_MORE')}: ${tasker.name}`}
          style={styles.more}
          testID="seeMore"
        >
          <CText bold color={THEME.SECONDARY_COLOR}>
            {t('SEE_MORE')}
          </CText>
          <Icon bold name="icNextPlus" size={14} color={THEME.SECONDARY_COLOR} />
        </Touchable>
      </BlockView>
    </BlockView>
  );
}

/**
 * At its least height of 44 the link takes up 25 in the column, as the margins of -8 and -11 give
 * 19 back.
 */
const styles = StyleSheet.create({
  // Taller than its words; the lines keep their distance all the same.
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: THEME.MARGIN.tiny2,
    minHeight: 44,
    marginTop: -8,
    marginBottom: -11,
  },
});
