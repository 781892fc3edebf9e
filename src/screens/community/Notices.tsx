/*
 * Lists the member's community notices, the unread ones set apart by a tinted row and a red dot.
 * Pressing one marks it as read in the loaded list, tells the backend, and goes to the post, the
 * profile or the other target it names. The list and the change to it both refer to the same
 * notices loader, which is how the row comes to lose its unread marks.
 */
import '@/components/community/texts';
import { StyleSheet } from 'react-native';
import { CommunityAPI } from '@/api/community';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { ListPage } from '@/components/loaded/ListPage';
import { CText } from '@/components/text/CText';
import { changeLoaded } from '@/lib/backend/answers';
import { answered } from '@/lib/backend/http';
import { usePages } from '@/lib/backend/loaded';
import { formatDate } from '@/lib/dates/dates';
import { go, wayFromOutside } from '@/lib/navigation';
import type { CommunityNotification } from '@/lib/records/community.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { openProfile } from './actions';
import { notices } from './lists';
import { BoldText } from './PostContent';
import { Face, useMember } from './people';

function open({ _id: notificationId, navigateTo, postId, medalId, from }: CommunityNotification): void {
  // Builds a new array in which only the pressed notice is copied with isRead set; the others stay
  // the same objects.
  const read = (all: readonly CommunityNotification[]) =>
    all.map((one) => (one._id === notificationId ? { ...one, isRead: true } : one));
  // Whoever has read it has, whatever becomes of the call.
  const tell = () => CommunityAPI.setIsReadNotificationAPI({ notificationId }).then(() => answered(null));
  // The empty list of arguments matches usePages below, which loads notices without any. The call
  // is not awaited, so navigation starts without waiting for the backend. Its reply is replaced by
  // answered(null), so what the reply contains plays no part.
  void changeLoaded(notices, [], read, tell);
  // A post target needs a postId; without one it falls through to the general lookup at the end.
  // If that finds no way either, nothing opens, but the notice has still been marked as read.
  if (navigateTo === 'NewsFeedDetail' && postId)
    go('NewsFeedDetail', { newsFeedId: postId, entryPoint: 'Notifications' });
  else if (navigateTo === 'UserCommunityProfile') openProfile(from?.userId ?? '', 'Notifications');
  else wayFromOutside(navigateTo, { medalId })?.();
}

function Notice({ notice }: { notice: CommunityNotification }) {
  const { locale } = useTranslations();
  const { from, icon, message, createdAt, isRead } = notice;
  return (
    <Touchable onPress={() => open(notice)} style={[styles.row, !isRead && styles.new]} testID={`notice_${notice._id}`}>
      <BlockView>
        <Face avatar={from?.avatar} size={56} />
        {icon ? <CachedImage source={{ uri: icon }} resizeMode="cover" style={styles.icon} /> : null}
      </BlockView>
      <BlockView flex>
        <BoldText text={getTextWithLocale(message, locale)} />
        <CText size={12} color={THEME.COLOR.black3}>
          {formatDate(locale, createdAt)}
        </CText>
      </BlockView>
      {isRead ? null : <BlockView round={8} backgroundColor={THEME.COLOR.red} />}
    </Touchable>
  );
}

/** What others have done about the customer's posts, and who follows them now. */
export default function Notices() {
  const { t } = useTranslations();
  const me = useMember();
  const empty = <EmptyState picture="imgCommentEmpty" message={t('COMMUNITY.NO_NOTIFICATIONS')} />;
  // A hook cannot be skipped for somebody who is not a member, so null takes the place of the
  // loader. The screen then shows the same empty picture that a member without notices sees.
  const list = usePages(me ? notices : null);
  return (
    <Screen title={t('COMMUNITY.NOTIFICATIONS')} scroll={false}>
      {me ? (
        <ListPage
          {...list}
          isPlain
          isWide
          skeleton={<Skeleton shape="taskers" />}
          empty={empty}
          renderItem={({ item }) => <Notice notice={item} />}
          testID="listCommunityNotifications"
        />
      ) : (
        empty
      )}
    </Screen>
  );
}

/**
 * The negative offsets let the small icon hang over the corner of the face. On a face box of 56 it
 * spans 34 to 62 across and 32 to 60 down, and its white border sets it off from the picture
 * beneath.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: THEME.MARGIN.medium2,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  new: { backgroundColor: THEME.COLOR.lightOrange2 },
  icon: {
    position: 'absolute',
    right: -6,
    bottom: -4,
    width: 28,
    height: 28,
    borderWidth: 2,
    borderColor: THEME.COLOR.white,
    borderRadius: 8,
  },
});
