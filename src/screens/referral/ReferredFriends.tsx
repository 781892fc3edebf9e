/*
 * Lists the friends who signed up with the code and marks which of them have booked.
 * `ReferredFriends` receives the loading state from its parent and chooses between a notice with a
 * retry, a skeleton and the list. `Friends` then writes the counts and the rows, or a picture when
 * nobody has come yet. Phone numbers are masked before they are shown.
 */
import { StyleSheet } from 'react-native';
import { SkeletonListFriend } from '@/components/blocks/skeletons';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { NotFresh } from '@/components/loaded/NotFresh';
import { RichText } from '@/components/panels/RichText';
import { CText } from '@/components/text/CText';
import type { Loaded } from '@/lib/backend/loaded';
import { writeTimeSince } from '@/lib/dates/dates';
import type { ReferredFriend } from '@/lib/records/rewards.ts';
import { getAvatar } from '@/lib/rules/people';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { card, Rule } from './card';

/**
 * Replaces each character that has at least four more after it, so "0123456789" becomes
 * "******6789". A text of four characters or fewer stays as it is.
 */
const hideNumber = (phone: string): string => phone.replace(/.(?=.{4})/g, '*');

function FriendRow({ avatar, phone, date, status }: ReferredFriend) {
  const { t } = useTranslations();
  // Only `DONE` counts as booked; any other status gets the hourglass. The mark is just an icon
  // and a colour, so it carries a spoken label with the same meaning.
  const hasBooked = status === 'DONE';
  return (
    <BlockView row horizontal gap={12} style={styles.friend}>
      <FastImage source={getAvatar(avatar)} resizeMode="cover" style={styles.face} />
      <BlockView flex>
        <CText bold size={16}>
          {hideNumber(phone)}
        </CText>
        <CText size={12} color={THEME.COLOR.black3}>
          {writeTimeSince(date)}
        </CText>
      </BlockView>
      <BlockView
        center
        round={36}
        role="img"
        aria-label={t(hasBooked ? 'REFERRAL.HAS_BOOKED' : 'REFERRAL.NOT_YET')}
        backgroundColor={hasBooked ? THEME.COLOR.lightGreen1 : THEME.COLOR.yellow1}
      >
        <Icon
          bold
          name={hasBooked ? 'check' : 'hourglass-medium'}
          size={18}
          color={hasBooked ? THEME.SECONDARY_COLOR : THEME.COLOR.orange3}
        />
      </BlockView>
    </BlockView>
  );
}

function Friends({ friends }: { friends: readonly ReferredFriend[] }) {
  const { t } = useTranslations();
  // Each count picks its own wording, and the plural starts at 2. Three friends of whom one is
  // done give the plural with 3 and the singular with 1; a count of 0 takes the singular too.
  const done = friends.filter(({ status }) => status === 'DONE').length;
  // Nobody yet: the counts are left out along with the rows.
  if (!friends.length) {
    return (
      <BlockView horizontal gap={12} padding={{ vertical: 12 }} testID="noFriends">
        <Picture name="imgFriendEmpty" />
        <CText center>{t('LIST_FRIEND_EMPTY')}</CText>
      </BlockView>
    );
  }
  // The line above the first row has 6 of room to part it from the counts; later lines have none,
  // as the rows bring their own height.
  return (
    <>
      <BlockView margin={{ top: 6 }} testID="friendCounts">
        <RichText
          text={t(friends.length > 1 ? 'TOTAL_NUMBER_FRIENDS_REFERRAL' : 'TOTAL_NUMBER_FRIEND_REFERRAL', {
            t: friends.length,
          })}
        />
        <RichText
          text={t(
            done > 1 ? 'TOTAL_NUMBER_FRIENDS_REFERRAL_USED_SERVICE' : 'TOTAL_NUMBER_FRIEND_REFERRAL_USED_SERVICE',
            { t: done },
          )}
        />
      </BlockView>
      {friends.map((friend, index) => (
        <BlockView key={index} testID={`friend_${index}`}>
          <Rule room={index ? 0 : 6} />
          <FriendRow {...friend} />
        </BlockView>
      ))}
    </>
  );
}

/**
 * Stands where the list will be, both while it loads and before the parent has asked for it.
 */
const Waiting = () => (
  <BlockView margin={{ top: THEME.MARGIN.small3 }}>
    <SkeletonListFriend />
  </BlockView>
);

interface ReferredFriendsProps {
  /**
   * The whole loading state is passed, not just the list, so that a failure can be told from
   * waiting and `load` can serve as the retry.
   */
  friends: Loaded<{ listFriends?: ReferredFriend[] }>;
  /** A guest has none to wait for. */
  isGuest: boolean;
}

/** Who has signed up with the customer's code. */
export function ReferredFriends({ friends: { data, hasFailed, load }, isGuest }: ReferredFriendsProps) {
  const { t } = useTranslations();
  // A guest counts as having an empty list. For a user, a failure with data at hand shows the
  // notice above the old list, a failure without data shows the notice alone with its own title,
  // and neither data nor failure shows the skeleton. Data without `listFriends` is treated as
  // empty.
  const known = isGuest ? { listFriends: [] } : data;
  return (
    <BlockView style={card}>
      <CText bold role="heading" aria-level={2} size={18}>
        {t('TITLE_LIST_FRIEND_REFERRAL')}
      </CText>
      {hasFailed ? (
        <NotFresh
          text={known ? undefined : 'STATE.FAILED_TITLE'}
          onRetry={load}
          style={{ marginTop: THEME.MARGIN.small3 }}
        />
      ) : null}
      {known ? <Friends friends={known.listFriends ?? []} /> : hasFailed ? null : <Waiting />}
    </BlockView>
  );
}

/**
 * The radius is half of 48, which makes the picture a circle.
 */
const styles = StyleSheet.create({ friend: { minHeight: 68 }, face: { width: 48, height: 48, borderRadius: 24 } });
