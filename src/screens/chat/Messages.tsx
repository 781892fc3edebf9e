/*
 * Puts the chats and the notifications side by side as two tabs and picks the header's button to
 * suit. The chosen tab lives in the route's params, so a link from elsewhere and a press on a tab
 * take the same path. Notifications and letters come from `useInbox` and are joined into one list
 * here, while the chats load inside `ConversationList`. Their unread count comes back through the
 * store and lights the mark on the chat tab.
 */
import './texts';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { removeAllNotification } from '@/api/inbox';
import { SignedIn } from '@/components/blocks/SignedIn';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { HeaderTab } from '@/components/layout/HeaderTab';
import { TopTabs } from '@/components/layout/TopTabs';
import { CText } from '@/components/text/CText';
import { changeLoaded } from '@/lib/backend/answers';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { go, type ScreenProps } from '@/lib/navigation';
import { trackingCleverTapButtonClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { inbox } from '@/state/outside/inbox';
import { store, useAppSelector } from '@/state/store';
import { ConversationList } from './ConversationList';
import type { MessageList } from './feature';
import { showGuarantee } from './inbox';
import { joinInbox, letterBox } from './letters';
import { NotificationList } from './NotificationList';
import { useInbox } from './useInbox';

/**
 * Notifications and letters look like one list but are kept in two places, so both have to be
 * emptied. The request covers the first, and the letters are cleared in the store.
 */
async function deleteAll(): Promise<void> {
  const answer = await ask('QUESTION_DELETE_ALL_NOTIFICATION', {
    keep: 'CLOSE',
    remove: { text: 'DELETE', testID: 'btnConfirmRemoveAll' },
  });
  // Closing the question keeps everything.
  if (answer !== 'remove') return;
  const result = await changeLoaded(inbox, [], () => [], removeAllNotification);
  // The letters go only after the request has succeeded. If it fails they stay, and the error is
  // shown instead.
  if (result.isSuccess) store.dispatch(letterBox.actions.setLetters([]));
  else await handleError(result.error);
}

function DeleteAllNotificationsButton() {
  const { t } = useTranslations();
  return (
    <IconButton
      name="trash"
      size={20}
      color={THEME.COLOR.grey}
      label={t('NOTIFICATION.DELETE_ALL')}
      onPress={deleteAll}
      style={styles.delete}
      testID="btnRemoveAllNotify"
    />
  );
}

function SeeListFavoriteTasker() {
  const { t } = useTranslations();
  const press = () => {
    trackingCleverTapButtonClick({ params: { buttonId: 'btn_Rebooking', screenName: 'MessageList' } });
    go('FavoriteListTasker');
  };
  return (
    <Touchable onPress={press} style={styles.favorites} testID="btnFavoriteTaskers">
      <Icon name="icFavTasker" size={16} color={THEME.SECONDARY_COLOR} />
      <CText bold color={THEME.SECONDARY_COLOR}>
        {t('MENU_FAVORITE_LIST')}
      </CText>
    </Touchable>
  );
}

/** Chats with taskers, and beside them what the app has to say. */
export default function MessagesScreen({ navigation, route: { params } }: ScreenProps<'Tab_Notification'>) {
  const { t } = useTranslations();
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  const unreadChats = useAppSelector((state) => state.app.badgeTabNotificationMessage);
  const { notifications, letters, hasNews } = useInbox();
  // Opened without params, the screen starts with the chats.
  const chosen = params?.screen ?? 'Tab_Chat';
  const { data, more, hasFailed, error } = notifications;
  // Letters come from another service: they stay readable without the notifications.
  const known = data ?? (hasFailed && letters.length ? [] : undefined);
  // Stays undefined while nothing is known, which is different from an empty list. If the
  // notifications fail and two letters are there, `known` is [] and the letters alone make up the
  // list. `more === null` tells `joinInbox` whether the last page has been reached.
  const entries = known && joinInbox(known, letters, more === null);
  useEffect(() => {
    // Gets the notifications as loaded, without the letters joined in, and runs again whenever
    // that data changes.
    if (data) void showGuarantee(data);
  }, [data]);

  // Both entries are created on each render, but an element mounts only where `TopTabs` places it
  // through `lists[name]`. The error is held back once there are letters, so that it does not take
  // the place of what can still be read.
  const lists: Record<MessageList, ReactNode> = {
    Tab_Chat: (
      <SignedIn title="NEW_LOGIN_MESSAGES" testID="messagesBtnLoginNow">
        <ConversationList />
      </SignedIn>
    ),
    Tab_Notification: (
      <NotificationList list={{ ...notifications, data: entries, error: letters.length ? null : error }} />
    ),
  };
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.white}>
      <HeaderTab
        title={t('TAB_MESSAGE')}
        action={
          isLoggedIn && entries?.length && chosen === 'Tab_Notification' ? (
            <DeleteAllNotificationsButton />
          ) : (
            <SeeListFavoriteTasker />
          )
        }
      />
      <TopTabs<MessageList>
        tabs={[
          { name: 'Tab_Chat', label: 'CHAT', hasNews: unreadChats > 0, testID: 'tabChat' },
          { name: 'Tab_Notification', label: 'TAB_NOTIFICATION', hasNews, testID: 'tabNotification' },
        ]}
        chosen={chosen}
        onChoose={(screen) => navigation.setParams({ screen })}
      >
        {(name) => lists[name]}
      </TopTabs>
    </BlockView>
  );
}

/**
 * The negative margin shifts the whole button 12 to the right, past the header's padding, without
 * making it smaller to press.
 */
const styles = StyleSheet.create({
  // Its ink, not its target, stands on the screen's edge.
  delete: { marginRight: -12 },
  favorites: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
});
