/*
 * Shows one community member: a head with face, rank, counts and buttons, and below it a list of
 * posts under two tabs. Profile loads the person and holds the chosen tab; once the person is
 * there, Posts loads the pages for that tab and puts the head and the tabs into the list's header,
 * so they scroll away with it. When the head has scrolled out, a second row of tabs is laid over
 * the top. On the customer's own profile, posts still waiting to be sent are merged into the
 * loaded ones.
 */
import '@/components/community/texts';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { EmptyState } from '@/components/blocks/StatePage';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { ImageZoomView } from '@/components/images/ImageZoomView';
import { Picture } from '@/components/images/Picture';
import { BlockView, PART } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { HeaderIcon } from '@/components/layout/ScreenHeader';
import { ListPage } from '@/components/loaded/ListPage';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { CText } from '@/components/text/CText';
import { useLoaded, usePages } from '@/lib/backend/loaded';
import { RANK_TYPE, type RankName } from '@/lib/constants/rewards.ts';
import { go, type ScreenProps } from '@/lib/navigation';
import type { CommunityUser } from '@/lib/records/community.ts';
import { trackingCommunityView } from '@/lib/reports/trackers';
import { getAvatar } from '@/lib/rules/people';
import { THEME } from '@/lib/theme';
import { type PlainKey, useTranslations } from '@/lib/translations';
import { community } from '@/state/app/communityMember';
import { useAppSelector } from '@/state/store';
import { askAboutPerson } from './choices';
import { getProfile, ownPosts, sharedPosts } from './lists';
import { PostCard } from './PostCard';
import { PostSkeleton } from './PostSkeleton';
import { Face, FollowButton, useCanFollow, useMember, Verified } from './people';
import { addWaitingPosts } from './sending';

/**
 * `as const` keeps the names as literals, which makes TabName the union of exactly these two. The
 * names also serve as test ids.
 */
const TABS = [
  { name: 'tabPost', title: 'COMMUNITY.TAB_POST', list: ownPosts },
  { name: 'tabSharePost', title: 'COMMUNITY.TAB_SHARED', list: sharedPosts },
] as const;
type TabName = (typeof TABS)[number]['name'];

/**
 * Holds no state of its own: Posts can draw it twice at once, in the header and pinned, and both
 * must show the same choice.
 */
function Tabs({ chosen, onChoose }: { chosen: TabName; onChoose: (name: TabName) => void }) {
  const { t } = useTranslations();
  return (
    <BlockView row role="tablist" style={styles.tabs}>
      {TABS.map(({ name, title }) => {
        const isChosen = name === chosen;
        return (
          <Touchable
            key={name}
            role="tab"
            aria-selected={isChosen}
            onPress={() => onChoose(name)}
            style={[styles.tab, isChosen && styles.chosen]}
            testID={name}
          >
            <CText bold={isChosen} color={isChosen ? THEME.PRIMARY_COLOR : THEME.COLOR.black}>
              {t(title)}
            </CText>
          </Touchable>
        );
      })}
    </BlockView>
  );
}

function Rank({ name }: { name: string | undefined }) {
  const { t } = useTranslations();
  // The casts admit that the name may be missing or unknown at run time. The lookup then gives
  // undefined and no rank is drawn.
  const rank = RANK_TYPE[name as RankName] as (typeof RANK_TYPE)[RankName] | undefined;
  if (!rank) return null;
  return (
    <BlockView row horizontal gap={8}>
      <Picture name={rank.icon} width={24} height={24} />
      <CText flexShrink bold color={INKS[rank.key]}>
        {t(rank.text)}
      </CText>
    </BlockView>
  );
}
/**
 * Stands below Rank but is read when Rank renders, by which time the module has run to its end.
 * The type demands an ink for every rank name.
 */
const INKS: Record<RankName, string> = { MEMBER: '#6B3711', SILVER: '#5B6168', GOLD: '#B55C1C', PLATINUM: '#3E4989' };

function Head({ person }: { person: CommunityUser }) {
  const { t } = useTranslations();
  const [isLarge, setLarge] = useState(false);
  const me = useMember();
  const canFollow = useCanFollow(person._id);
  const { avatar, name, bio, listServiceUsed = [], numberOfPosts, numberOfFollowing, numberOfFollowers } = person;
  const photo = getAvatar(avatar);
  // Called while rendering with a type, it returns the handler for the press; navigating directly
  // here would leave the screen during the render.
  const showFollows = (type: 'following' | 'follower') => () => go('ListFollowCommunity', { targetUser: person, type });
  // A count without onPress is for reading: further down it gets the role 'none' in place of a
  // handler. Missing counts are shown as 0.
  const counts: { title: PlainKey; count: number; onPress?: () => void }[] = [
    { title: 'COMMUNITY.ARTICLE_POSTED', count: numberOfPosts },
    { title: 'COMMUNITY.FOLLOWING', count: numberOfFollowing, onPress: showFollows('following') },
    { title: 'COMMUNITY.FOLLOWER', count: numberOfFollowers, onPress: showFollows('follower') },
  ];
  return (
    <BlockView style={styles.head}>
      <BlockView row gap={THEME.MARGIN.large}>
        <Touchable onPress={() => setLarge(true)} aria-label={name} testID="btnAvatar">
          <Face avatar={avatar} size={100} medal={person.medalInUse} />
        </Touchable>
        <BlockView flex gap={8}>
          <BlockView row horizontal gap={8}>
            <CText bold size={18} style={styles.name}>
              {name}
            </CText>
            {person.isVerifiedProfile ? <Verified /> : null}
          </BlockView>
          <Rank name={person.rankInfo?.rankName} />
          {listServiceUsed.length > 0 ? (
            <BlockView row wrap>
              {listServiceUsed.map((icon) => (
                <BlockView key={icon} center width={44} style={styles.service}>
                  <CachedImage source={{ uri: icon }} style={styles.object} />
                </BlockView>
              ))}
            </BlockView>
          ) : null}
          {canFollow ? (
            <BlockView row>
              <FollowButton person={person} />
            </BlockView>
          ) : null}
          {me?._id === person._id ? (
            <PrimaryButton
              type="outline"
              title={t('COMMUNITY.EDIT_PROFILE')}
              titleProps={{ size: 14 }}
              onPress={() => go('UserCommunityProfileUpdate')}
              style={styles.edit}
              testID="btnEditProfile"
            />
          ) : null}
        </BlockView>
      </BlockView>
      {bio ? <CText>{bio}</CText> : null}
      <BlockView row jBetween>
        {counts.map(({ title, count, onPress }) => (
          <Touchable key={title} {...(onPress ? { onPress } : { role: 'none' })} style={styles.count} testID={title}>
            <CText bold size={20}>
              {count || 0}
            </CText>
            <CText size={12} color={THEME.COLOR.black3} numberOfLines={1}>
              {t(title)}
            </CText>
          </Touchable>
        ))}
      </BlockView>
      <ImageZoomView visible={isLarge} images={[photo]} onRequestClose={() => setLarge(false)} />
    </BlockView>
  );
}

function Posts({ person, tab, onChoose }: { person: CommunityUser; tab: TabName; onChoose: (name: TabName) => void }) {
  const { t } = useTranslations();
  const me = useMember();
  // False as well while the member is not known yet, so waiting posts join the list once it is
  // clear whose profile this is.
  const isOwn = me?._id === person._id;
  const isShares = tab === 'tabSharePost';
  const list = usePages(isShares ? sharedPosts : ownPosts, person._id);
  // On somebody else's profile nothing passes. On one's own, a waiting post with something in
  // `shared` goes to the tab of shares and one without it to the tab of posts: there
  // Boolean(undefined) and isShares are both false.
  const waiting = useAppSelector(community.select(({ posts }) => posts)).filter(
    ({ shared }) => isOwn && Boolean(shared) === isShares,
  );
  // Stays undefined until a first page is there. A loaded but empty list is still truthy, so a
  // first post that is waiting shows up in it.
  const posts = list.data && addWaitingPosts(list.data, waiting, me);
  // Height of the head alone, without the tabs: the scroll offset at which the tabs in the header
  // reach the top. 0 means not measured yet and keeps the pinned tabs away.
  const [height, setHeight] = useState(0);
  const [isPast, setPast] = useState(false);
  // While the first page loads, `data` is [] and not undefined, so the header with its tabs counts
  // as part of a list already, and `empty` then draws the skeleton, because list.data is still
  // missing. After a failure without data it stays undefined, so the failure is not passed on as
  // an empty list. The key gives each tab a list of its own that starts at the top.
  return (
    <BlockView flex>
      <ListPage
        key={tab}
        {...list}
        data={posts ?? (list.hasFailed ? undefined : [])}
        isPlain
        isWide
        onScroll={({ nativeEvent }) => setPast(height > 0 && nativeEvent.contentOffset.y > height)}
        header={
          <>
            <BlockView onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
              <Head person={person} />
            </BlockView>
            <Tabs chosen={tab} onChoose={onChoose} />
          </>
        }
        skeleton={<PostSkeleton />}
        empty={
          list.data ? (
            <EmptyState picture="imgCommentEmpty" message={t('COMMUNITY.EMPTY_NEWS_FEED')} style={styles.empty} />
          ) : (
            <BlockView padding={THEME.MARGIN.medium2}>
              <PostSkeleton />
            </BlockView>
          )
        }
        renderItem={({ item }) => {
          // A post that came from the server has no entry in `waiting` and gets no mark; one found
          // there is either being sent or has failed. The hidden flag is taken off on a copy,
          // which leaves the loaded record as it was.
          const own = waiting.find(({ id }) => id === item._id);
          return (
            <PostCard
              isAtHome={!isShares}
              post={item.isHidden ? { ...item, isHidden: false } : item}
              entryPoint="UserCommunityProfile"
              waiting={own && (own.isSending ? 'sending' : 'failed')}
            />
          );
        }}
      />
      {isPast ? (
        <BlockView style={styles.pinned}>
          <Tabs
            chosen={tab}
            onChoose={(name) => {
              // The other tab mounts a new list at its top, and no scroll event need tell of that.
              // Without this reset the pinned tabs would lie over the head of the new list.
              setPast(false);
              onChoose(name);
            }}
          />
        </BlockView>
      ) : null}
    </BlockView>
  );
}

/** Somebody in the community: who they are, and what they have written and shared. */
export default function Profile({ route: { params } }: ScreenProps<'UserCommunityProfile'>) {
  const { profileId, entryPoint } = params;
  const { t } = useTranslations();
  const me = useMember();
  // Kept under profileId: the editor marks the same pair of getProfile and id stale after a save.
  const profile = useLoaded(getProfile, profileId);
  // Held above LoadedPage, so the chosen tab outlives Posts should that be unmounted while the
  // profile loads again.
  const [tab, choose] = useState<TabName>('tabPost');
  // Counts a view when the screen opens and again when it is given another profile or entry point,
  // but not on other renders such as a change of tab.
  useEffect(
    () => trackingCommunityView({ screenName: 'UserCommunityProfile', entryPoint, profileId }),
    [entryPoint, profileId],
  );
  const person = profile.data;
  return (
    <Screen
      title={t('COMMUNITY.USER_PROFILE_TITLE')}
      scroll={false}
      action={
        person && me?._id !== person._id ? (
          <HeaderIcon
            name="icOptions"
            label={t('COMMUNITY.OPTIONS')}
            onPress={() => askAboutPerson(person)}
            testID="btnOptions"
          />
        ) : null
      }
    >
      <LoadedPage
        {...profile}
        skeleton={
          <BlockView padding={THEME.MARGIN.medium2}>
            <PostSkeleton />
          </BlockView>
        }
      >
        {(one) => <Posts person={one} tab={tab} onChoose={choose} />}
      </LoadedPage>
    </Screen>
  );
}

/**
 * `pinned` is taken out of the layout, so showing it does not shift the list. The white ground of
 * `tabs` matters there: posts pass beneath it.
 */
const styles = StyleSheet.create({
  head: { gap: THEME.MARGIN.medium2, paddingHorizontal: THEME.MARGIN.medium2, paddingTop: THEME.MARGIN.medium2 },
  name: { flexShrink: 1 },
  service: { marginBottom: 4, borderBottomWidth: 4, borderBottomColor: THEME.COLOR.lightOrange6 },
  object: { width: 28, height: 28 },
  edit: { alignSelf: 'flex-start', minHeight: 44, paddingVertical: 10, borderRadius: 60 },
  count: { ...PART, alignItems: 'center', minHeight: 56 },
  tabs: { backgroundColor: THEME.COLOR.white, borderBottomWidth: 8, borderBottomColor: THEME.COLOR.lightOrange4 },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    borderBottomWidth: 2,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  chosen: { borderBottomColor: THEME.PRIMARY_COLOR },
  pinned: { position: 'absolute', top: 0, left: 0, right: 0 },
  empty: { paddingVertical: 48 },
});
