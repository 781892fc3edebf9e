import { StyleSheet } from 'react-native';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { ListPage } from '@/components/loaded/ListPage';
import { CText } from '@/components/text/CText';
import type { LoadedPages } from '@/lib/backend/loaded';
import { formatDate } from '@/lib/dates/dates';
import { getTitleNotificationByType } from '@/lib/inbox';
import { go } from '@/lib/navigation';
import type { InboxNotification } from '@/lib/records/shell.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { markNotificationRead } from './inbox';

const MARKS = /\*\*|__|\[([^\]]*)\]\([^)]*\)/g;

interface ItemProps {
  item: InboxNotification;
  index: number;
  isFinalItem: boolean;
}

function InboxNotificationItem({ item, index, isFinalItem }: ItemProps) {
  const { t, locale } = useTranslations();
  const { title, type, description, createdAt, isRead } = item;
  const color = isRead ? THEME.COLOR.black3 : THEME.PRIMARY_COLOR;
  const open = () => {
    void markNotificationRead(item);
    go('NotificationDetail', { data: item });
  };
  return (
    <Touchable
      onPress={open}
      style={[styles.row, index === 0 && styles.first, isFinalItem && styles.last]}
      testID={`notification_${index}`}
    >
      <BlockView center style={styles.icon}>
        <Icon name="notification" size={28} color={isRead ? THEME.COLOR.grey : color} />
      </BlockView>
      <BlockView flex gap={2} padding={{ horizontal: 14, vertical: 12 }}>
        <CText bold color={color} testID={`lbMessageTitle${index}`}>
          {title || t(getTitleNotificationByType(type))}
        </CText>
        {description ? (
          <CText
            size={THEME.FONT_SIZE.small}
            color={THEME.COLOR.black3}
            numberOfLines={3}
            testID={`lbMessageContent${index}`}
          >
            {description.replace(MARKS, '$1')}
          </CText>
        ) : null}
        <CText size={THEME.FONT_SIZE.tiny} color={THEME.COLOR.grey} testID={`lbMessageDate${index}`}>
          {formatDate(locale, createdAt, 'dateTime')}
        </CText>
      </BlockView>
    </Touchable>
  );
}

/** What the app has to say. */
export function NotificationList({ list }: { list: LoadedPages<InboxNotification> }) {
  const { t } = useTranslations();
  const count = list.data?.length ?? 0;
  return (
    <ListPage
      {...list}
      isPlain
      skeleton={<Skeleton shape="taskers" />}
      empty={<EmptyState picture="noNotification" message={t('NO_NOTIFICATION')} />}
      renderItem={({ item, index }) => (
        <InboxNotificationItem item={item} index={index} isFinalItem={index === count - 1} />
      )}
      testID="scrollNotifications"
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderWidth: 1, borderTopWidth: 0, borderColor: THEME.BORDER_COLOR },
  first: { borderTopWidth: 1, borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  last: { borderBottomLeftRadius: 10, borderBottomRightRadius: 10 },
  icon: { width: '15%', borderRightWidth: 1, borderRightColor: THEME.BORDER_COLOR },
});
