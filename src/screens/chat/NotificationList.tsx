/*
 * Draws the rows of an inbox that mixes two kinds of entry, notifications and letters. `useLook`
 * turns either kind into one shape of icon, title, words and an `open` handler, so `InboxItem`
 * needn't know which it holds. Pressing a row marks the entry as read first and then goes to the
 * detail screen of its kind. The list passes its loaded pages on to `ListPage` and reports a
 * screen view when it mounts.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { ListPage } from '@/components/loaded/ListPage';
import { CText } from '@/components/text/CText';
import { UnseenText } from '@/components/text/UnseenText';
import type { LoadedPages } from '@/lib/backend/loaded';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { getTitleNotificationByType } from '@/lib/inbox';
import { go } from '@/lib/navigation';
import { trackingCleverTapScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { AlertPermission } from './AlertPermission';
import { markNotificationRead } from './inbox';
import { type Entry, markLetterRead } from './letters';

/**
 * Bold and underline marks match without filling the group, so `$1` puts nothing in their place; a
 * link matches with its label as the group. `**Sale** [today](page)` thus becomes `Sale today`.
 */
const MARKS = /\*\*|__|\[([^\]]*)\]\([^)]*\)/g;

interface ItemProps {
  entry: Entry;
  index: number;
  isFinalItem: boolean;
}

/** A notification of the backend, or a letter of the engagement service. */
function useLook(entry: Entry) {
  // Called before the branch, so that both kinds of entry run the same hooks in the same order.
  const { t } = useTranslations();
  if ('letter' in entry) {
    const { letter } = entry;
    const open = () => {
      markLetterRead(letter);
      go('AppInboxDetail', { data: letter });
    };
    // The spread comes first, so the fields after it win over any of the same name in the letter.
    // Title, date and read state come through from the letter itself.
    return { ...letter, icon: 'zupoint', words: letter.message, lines: 2, open } as const;
  }
  const { notification } = entry;
  const { title, type, description: words } = notification;
  const open = () => {
    void markNotificationRead(notification);
    go('NotificationDetail', { data: notification });
  };
  const name = title || t(getTitleNotificationByType(type));
  return { ...notification, icon: 'notification', title: name, words, lines: 3, open } as const;
}

function InboxItem({ entry, index, isFinalItem }: ItemProps) {
  const { t } = useTranslations();
  const { icon, title, words, lines, createdAt, isRead, open } = useLook(entry);
  const color = isRead ? THEME.COLOR.black3 : THEME.PRIMARY_COLOR;
  return (
    <Touchable
      onPress={open}
      style={[styles.row, index === 0 && styles.first, isFinalItem && styles.last]}
      testID={`notification_${index}`}
    >
      <BlockView center style={styles.icon}>
        <Icon name={icon} size={28} color={isRead ? THEME.COLOR.grey : color} />
      </BlockView>
      <BlockView flex gap={2} padding={{ horizontal: 14, vertical: 12 }}>
        {isRead ? null : <UnseenText>{t('HAS_NEWS')}</UnseenText>}
        <CText bold color={color} testID={`lbMessageTitle${index}`}>
          {title}
        </CText>
        {words ? (
          <CText
            size={THEME.FONT_SIZE.small}
            color={THEME.COLOR.black3}
            numberOfLines={lines}
            testID={`lbMessageContent${index}`}
          >
            {words.replace(MARKS, '$1')}
          </CText>
        ) : null}
        {createdAt ? (
          <CText size={THEME.FONT_SIZE.tiny} color={THEME.COLOR.grey} testID={`lbMessageDate${index}`}>
            {DateTimeHelpers.formatToString({ date: createdAt, typeFormat: TypeFormatDate.DateTimeShort })}
          </CText>
        ) : null}
      </BlockView>
    </Touchable>
  );
}

/** What the app has to say. */
export function NotificationList({ list }: { list: LoadedPages<Entry> }) {
  const { t } = useTranslations();
  const count = list.data?.length ?? 0;
  const user = useAppSelector(AppSelector.user) ?? undefined;
  // An effect event reads the user at the time it runs without making the user a dependency, so a
  // later change of user doesn't report the view again.
  const report = useEffectEvent(() => trackingCleverTapScreenView({ user, screenName: 'Message' }));
  useEffect(() => report(), []);
  return (
    <ListPage
      {...list}
      isPlain
      skeleton={<Skeleton shape="taskers" />}
      empty={<EmptyState picture="noNotification" message={t('NO_NOTIFICATION')} />}
      header={<AlertPermission />}
      renderItem={({ item, index }) => <InboxItem entry={item} index={index} isFinalItem={index === count - 1} />}
      testID="scrollNotifications"
    />
  );
}

/**
 * Rows leave out their top border, as the row above already draws the line between them; only the
 * first adds it. With a single entry both `first` and `last` apply and all four corners are round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderWidth: 1, borderTopWidth: 0, borderColor: THEME.BORDER_COLOR },
  first: { borderTopWidth: 1, borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  last: { borderBottomLeftRadius: 10, borderBottomRightRadius: 10 },
  icon: { width: '15%', borderRightWidth: 1, borderRightColor: THEME.BORDER_COLOR },
});
