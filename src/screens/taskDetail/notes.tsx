/*
 * Draws the coloured notes on a task's page. `TaskNote` takes its icon and colours from `LOOKS`,
 * and `UpdateTaskHint` uses it to say whether the start is already close.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { HOUR_TO_SHOW_NOTE_UPDATE_TASK } from '@/lib/constants/services.ts';
import type { IconName } from '@/lib/icons';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/**
 * `satisfies` checks the entries yet keeps their keys, so `look` accepts just the names listed
 * here.
 */
const LOOKS = {
  hint: { icon: 'info', color: THEME.PRIMARY_COLOR, ground: THEME.COLOR.lightOrange2 },
  warning: { icon: 'icWarning', color: THEME.COLOR.orange3, ground: THEME.COLOR.yellow1 },
} satisfies Record<string, { icon: IconName; color: string; ground: string }>;

/** Something that the customer should know about the task. */
export function TaskNote({ look, text, testID }: { look: keyof typeof LOOKS; text: string; testID?: string }) {
  const { icon, color, ground } = LOOKS[look];
  return (
    <BlockView row horizontal style={[styles.note, { borderColor: color, backgroundColor: ground }]}>
      <Icon name={icon} size={20} color={color} />
      <CText flex testID={testID}>
        {text}
      </CText>
    </BlockView>
  );
}

const HOUR = 3_600_000;

/** Until when the time can be changed. */
export function UpdateTaskHint({ taskDate }: { taskDate: string }) {
  const { t } = useTranslations();
  // The function itself is handed over, so the clock is read once, on the first render; later
  // renders keep that moment and the text doesn't switch while the hint stays mounted.
  const [now] = useState(Date.now);
  // Were the limit 6 hours, a task at 15:00 would count as soon from just after 09:00, and still
  // after its start.
  const isSoon = now + HOUR_TO_SHOW_NOTE_UPDATE_TASK * HOUR > Date.parse(taskDate);
  const text = isSoon ? 'UPDATE_TASK.UPDATE_NOTE_TASK_ABOUT_TO_START' : 'UPDATE_TASK.UPDATE_NOTE';
  return <TaskNote look="hint" text={t(text)} />;
}

const styles = StyleSheet.create({
  note: {
    gap: THEME.MARGIN.small3,
    padding: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderRadius: THEME.BORDER_RADIUS,
  },
});
