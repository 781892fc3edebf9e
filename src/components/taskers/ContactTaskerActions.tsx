/*
 * Draws a row of buttons for calling the accepted tasker, chatting and confirming who has come.
 * The buttons are built as a list from the task, then drawn alike, so a new way of contact needs
 * one more entry in that list and no new markup. Call and chat both find their person through
 * contactOf; without such a person the list is empty and the whole row is left out.
 */
import { StyleSheet } from 'react-native';
import type { IconName } from '@/lib/built/icons';
import { go, goHome, isOpen } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { contactOf } from '@/lib/rules/team';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { VoiceCallHelpers } from '@/state/app/voiceCalls';
import { Touchable } from '../buttons/Touchable';
import { Badge } from '../choices/Badge';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

/**
 * One button of the row. Its testID serves as the React key too, so it must differ from the
 * others.
 */
interface Contact {
  testID: string;
  icon: IconName;
  /**
   * A key, translated when the row is drawn.
   */
  label: TextKey;
  /**
   * Shown as a badge on the icon. Both undefined and 0 leave the badge out.
   */
  count?: number;
  onPress: () => unknown;
}

/** What chats and their history are opened with. */
export const chatParams = ({ _id, date, address, service, acceptedTasker }: Task) => ({
  taskerInfo: contactOf(acceptedTasker),
  task: { _id, date, address, serviceName: service?.name },
});

/**
 * Calls no hooks itself, so the early return for a task without a contact breaks no hook order.
 */
function useContacts(task: Task): Contact[] {
  const tasker = contactOf(task.acceptedTasker);
  if (!tasker) return [];
  const { taskerId, name = '', avatar } = tasker;
  return [
    {
      testID: 'btnCall',
      icon: 'iconCall',
      label: 'CALL',
      count: task.numberOfMissingCalls,
      // A call knows people by _id, so the taskerId is passed under that name. A missing name
      // becomes an empty string.
      onPress: () => VoiceCallHelpers.call({ aliasTo: { _id: taskerId, name, avatar }, taskId: task._id }),
    },
    {
      testID: 'btnChat',
      icon: 'iconMessage',
      label: 'CHAT',
      count: task.numberOfUnreadMessages,
      onPress: () => {
        // Two chats never lie over each other.
        if (isOpen('Chat')) goHome();
        // Has to follow goHome: the other way round, going home would leave the chat just opened.
        go('Chat', chatParams(task));
      },
    },
    {
      testID: 'btnVerify',
      icon: 'iconVerify',
      label: 'CONFIRM_TASKER',
      // Hands over the accepted taskers as the task has them, not the single contact that call and
      // chat use.
      onPress: () => go('QRCode', { taskId: task._id, acceptedTasker: task.acceptedTasker }),
    },
  ];
}

/** How to reach the tasker, and to make sure who stands at the door. */
export function ContactTaskerActions({ dataTask }: { dataTask: Task }) {
  const { t } = useTranslations();
  const contacts = useContacts(dataTask);
  if (!contacts.length) return null;
  return (
    <BlockView row style={styles.row}>
      {contacts.map(({ testID, icon, label, count, onPress }) => (
        <Touchable key={testID} onPress={onPress} style={styles.contact} testID={testID}>
          <BlockView center round={40} backgroundColor={THEME.COLOR.lightOrange2}>
            <Icon name={icon} size={24} color={THEME.PRIMARY_COLOR} />
            {count ? <Badge value={count} badgeStyle={styles.badge} /> : null}
          </BlockView>
          <CText center size={12}>
            {t(label)}
          </CText>
        </Touchable>
      ))}
    </BlockView>
  );
}

/**
 * The three contacts share the width evenly through flex. The badge is placed absolutely, so its
 * coming and going doesn't move the icon.
 */
const styles = StyleSheet.create({
  row: {
    marginTop: THEME.MARGIN.medium2,
    paddingTop: THEME.MARGIN.medium2,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
  },
  contact: { flex: 1, alignItems: 'center', gap: THEME.MARGIN.tiny3 },
  badge: { position: 'absolute', top: -3, right: -5, backgroundColor: THEME.SECONDARY_COLOR },
});
