import '@/components/community/texts';
import type { FlashListRef } from '@shopify/flash-list';
import { type ComponentRef, useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Platform, ScrollView, StyleSheet } from 'react-native';
import { CommunityAPI } from '@/api/community';
import { EmptyState } from '@/components/blocks/StatePage';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { RadioButton } from '@/components/choices/RadioButton';
import { CachedImage } from '@/components/images/CachedImage';
import { Icon } from '@/components/images/Icon';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { ListPage } from '@/components/loaded/ListPage';
import { CText } from '@/components/text/CText';
import { useLoaded, usePages } from '@/lib/backend/loaded';
import type { IconName } from '@/lib/built/icons';
import { TAG_POSITION } from '@/lib/constants/community.ts';
import { SOCIAL_VINDARO_LINK } from '@/lib/constants/countries.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { getIsoCodeGlobal } from '@/lib/globals';
import { openUrl } from '@/lib/links';
import { currentScreen, go, type ScreenProps, wayFromOutside } from '@/lib/navigation';
import type { Hashtag } from '@/lib/records/campaigns.ts';
import type { NewsFeedPost } from '@/lib/records/community.ts';
import type { GameCampaignInfo } from '@/lib/records/games.ts';
import { trackingCommunityClick, trackingCommunityView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { community, getMember } from '@/state/app/communityMember';
import { getRunningPuzzle } from '@/state/app/games';
import { useAppSelector } from '@/state/store';
import { openProfile } from './actions';
import { feed, notices, type SortKey } from './lists';
import { MOST_WIDE, PostCard } from './PostCard';
import { PostSkeleton } from './PostSkeleton';
import { Face, useMember } from './people';
import { asPost } from './sending';
import { DEFAULT_TAG } from './tags';

const getTags = () => CommunityAPI.getAllTagsAPI({ displayPosition: TAG_POSITION.FILTER_MENU });

const SORTS: readonly { key: SortKey; icon: IconName; title: `COMMUNITY.${SortKey}` }[] = [
  { key: 'MOST_RECENT', icon: 'iconSortNew', title: 'COMMUNITY.MOST_RECENT' },
  { key: 'MOST_LIKED', icon: 'iconHeart', title: 'COMMUNITY.MOST_LIKED' },
  { key: 'MOST_SHARED', icon: 'iconShare', title: 'COMMUNITY.MOST_SHARED' },
];

function Sorts({ chosen, onChoose }: { chosen: SortKey; onChoose: (key: SortKey) => void }) {
  const { t } = useTranslations();
  return SORTS.map(({ key, icon, title }) => (
    <BlockView key={key} row horizontal gap={12} height={56}>
      <Icon name={icon} size={20} color={key === chosen ? THEME.PRIMARY_COLOR : THEME.COLOR.black} />
      <BlockView flex>
        <RadioButton
          title={t(title)}
          isSelected={key === chosen}
          selectedColor={THEME.PRIMARY_COLOR}
          onPress={() => onChoose(key)}
          testID={`sort_${key}`}
        />
      </BlockView>
    </BlockView>
  ));
}

interface HashtagBarProps {
  tags: readonly Hashtag[];
  chosen: string;
  onChoose: (tag: Hashtag) => void;
  onSort: () => unknown;
}

function HashtagBar({ tags, chosen, onChoose, onSort }: HashtagBarProps) {
  const { t, locale } = useTranslations();
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  const places = useRef(new Map<string, number>());
  const find = (id: string) => row.current?.scrollTo({ x: Math.max(0, (places.current.get(id) ?? 0) - 16) });
  useEffect(() => find(chosen), [chosen]);
  return (
    <BlockView row horizontal gap={12} style={styles.bar}>
      <Touchable hitSlop={4} onPress={onSort} aria-label={t('COMMUNITY.SORT')} style={styles.sort} testID="btnSort">
        <Icon name="iconScrollToTop" size={20} />
      </Touchable>
      <BlockView width={1} height={20} margin={{ top: 8 }} backgroundColor={THEME.BORDER_COLOR} />
      <ScrollView
        ref={row}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.tags}
        style={styles.fill}
      >
        {tags.map((tag) => {
          const isChosen = tag._id === chosen;
          return (
            <Touchable
              key={tag._id}
              role="tab"
              aria-selected={isChosen}
              hitSlop={4}
              onLayout={({ nativeEvent }) => {
                places.current.set(tag._id, nativeEvent.layout.x);
                if (isChosen) find(tag._id);
              }}
              onPress={() => onChoose(tag)}
              style={[styles.tag, isChosen && styles.chosen]}
              testID={`tag_${tag._id}`}
            >
              <CText bold={isChosen} size={16} color={isChosen ? THEME.COLOR.white : THEME.COLOR.black}>
                {getTextWithLocale(tag.text, locale).replace(/^#/, '')}
              </CText>
              {tag.frame ? <CachedImage source={{ uri: tag.frame }} style={styles.frame} /> : null}
            </Touchable>
          );
        })}
      </ScrollView>
    </BlockView>
  );
}

/** Invites to write, and shows who would. */
function WritePrompt() {
  const { t } = useTranslations();
  const me = useMember();
  const isClosed = useAppSelector(AppSelector.settings)?.communitySetting?.isDisablePostNews;
  if (!me || isClosed) return null;
  return (
    <BlockView padding={{ horizontal: THEME.MARGIN.medium2, bottom: 12 }} style={styles.edge}>
      <BlockView row horizontal style={styles.prompt}>
        <Touchable
          onPress={() => openProfile(me._id, 'NewsFeeds')}
          aria-label={t('AVATAR_PROFILE')}
          testID="btnMyProfile"
        >
          <Face avatar={me.avatar} size={40} />
        </Touchable>
        <Touchable onPress={() => go('CreateNewPostCommunity')} style={styles.write} testID="btnWritePost">
          <CText flex size={16} color={THEME.COLOR.black3}>
            {t('COMMUNITY.SHARE_YOUR_THOUGHTS')}
          </CText>
          <Icon name="iconImage" size={24} color={THEME.COLOR.black} />
        </Touchable>
      </BlockView>
    </BlockView>
  );
}

function Banner() {
  const { t } = useTranslations();
  const banner = useAppSelector(AppSelector.settings)?.communitySetting?.banner;
  if (!banner?.imageUrl) return null;
  const { navigateTo, url } = banner;
  const way = wayFromOutside(navigateTo, {}) ?? (url ? () => openUrl(url) : undefined);
  return (
    <Touchable onPress={way} aria-label={t('COMMUNITY.TITLE_COMMUNITY')} style={styles.banner}>
      <CachedImage source={{ uri: banner.imageUrl }} resizeMode="cover" style={StyleSheet.absoluteFill} />
    </Touchable>
  );
}

/** Leads from the posts of the puzzle to the puzzle. */
function GameBanner({ game, tagId }: { game: GameCampaignInfo | null | undefined; tagId: string }) {
  const { locale } = useTranslations();
  const banner = getTextWithLocale(game?.config.general.bannerByLocale, locale);
  if (!banner || game?.config.puzzleGame?.communityPost.hashTag._id !== tagId) return null;
  return (
    <Touchable
      onPress={() => go('PuzzleGame')}
      aria-label={getTextWithLocale(game.text, locale)}
      style={styles.banner}
      testID="btnGameBanner"
    >
      <CachedImage source={{ uri: banner }} resizeMode="cover" style={StyleSheet.absoluteFill} />
    </Touchable>
  );
}

/** Slides away as the customer reads on, and comes back with the first move up. */
function useSlidingHeader() {
  const [height, setHeight] = useState(FIRST_HEIGHT);
  const [shift] = useState(() => new Animated.Value(0));
  const now = useRef({ y: 0, shownAt: 0, isShown: true });
  const slide = (isShown: boolean) => {
    now.current.isShown = isShown;
    Animated.timing(shift, {
      toValue: isShown ? 0 : 1,
      duration: 300,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  };
  const follow = (y: number) => {
    const { y: before, shownAt, isShown } = now.current;
    now.current.y = y;
    // No finger is that fast: the list has made room for something above.
    if (Math.abs(y - before) > height) now.current.shownAt = y;
    else if (y > height && isShown && (shownAt < y || shownAt > y + height)) slide(false);
    else if (!isShown && (y < before || y <= 0)) {
      now.current.shownAt = y;
      slide(true);
    }
  };
  const style = {
    opacity: shift.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }),
    transform: [{ translateY: shift.interpolate({ inputRange: [0, 1], outputRange: [0, -height] }) }],
  };
  const isNearTop = () => now.current.y < 5 * height;
  return { height, setHeight, follow, style, isNearTop, show: () => slide(true) };
}
const FIRST_HEIGHT = 112;
const LIST_IS_DRAWN = 300;

/** The account is closed in the community, nowhere else. */
function Inactive() {
  const { t } = useTranslations();
  const whatsapp = useAppSelector(AppSelector.settings)?.askerSetting?.supports?.whatsapp;
  const links: Partial<Record<string, string>> = {
    VN: SOCIAL_VINDARO_LINK.ZALO.VN,
    TH: SOCIAL_VINDARO_LINK.LINE.TH,
    ID: whatsapp,
  };
  const link = links[getIsoCodeGlobal()];
  return (
    <BlockView flex role="main" inset="top" backgroundColor={THEME.COLOR.white}>
      <CText bold size={24} role="heading" aria-level={1} padding={{ horizontal: THEME.MARGIN.medium2, top: 12 }}>
        {t('COMMUNITY.TITLE_COMMUNITY')}
      </CText>
      <EmptyState
        picture="imgUserInactive"
        message={`${t('COMMUNITY.USER_INACTIVE_TITLE')}\n${t('COMMUNITY.USER_INACTIVE_CONTENT')}`}
        button={link ? { title: t('COMMUNITY.REQUEST_SUPPORT'), onPress: () => openUrl(link) } : undefined}
      />
    </BlockView>
  );
}

/** What customers show each other, by hashtag and order. */
export default function Feed({ route: { params }, navigation }: ScreenProps<'TabCommunity'>) {
  const { t } = useTranslations();
  const { top } = useInsets();
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  const me = useMember();
  const member = useLoaded(isLoggedIn ? getMember : null);
  // Whoever turns out to be new is introduced first.
  const isKnown = !isLoggedIn || me !== null || member.data !== undefined || member.hasFailed;
  const hasNews = usePages(me ? notices : null).data?.some(({ isRead }) => !isRead) ?? false;
  const game = useLoaded(getRunningPuzzle).data;
  const tags = [DEFAULT_TAG, ...(useLoaded(getTags).data ?? [])];

  const [tagId, setTag] = useState(DEFAULT_TAG._id);
  const [from, setFrom] = useState<typeof params>();
  if (params !== from) {
    setFrom(params);
    if (params?.defaultTagId) setTag(params.defaultTagId);
  }
  const [sortKey, setSort] = useState<SortKey>('MOST_RECENT');
  const chosenTag = tagId === DEFAULT_TAG._id ? null : tagId;
  const list = usePages(isKnown ? feed : null, chosenTag, sortKey);
  // Whoever is led to a hashtag may have just written something there.
  const reload = useEffectEvent(() => void list.load());
  useEffect(() => {
    if (params?.defaultTagId) reload();
  }, [params]);
  // Where it was put out of sight, a post leaves a way to take that back.
  const [hiddenHere, setHiddenHere] = useState<readonly string[]>([]);
  const hide = useCallback((postId: string) => setHiddenHere((before) => [...before, postId]), []);

  const waiting = useAppSelector(community.select(({ posts }) => posts));
  const blocked = me?.blockUserIds ?? [];
  const isShown = (post: NewsFeedPost) =>
    !blocked.includes(post.userInfo._id) && (!post.isHidden || hiddenHere.includes(post._id));
  const posts = list.data && [...(me ? waiting.map((post) => asPost(post, me)) : []), ...list.data.filter(isShown)];

  const header = useSlidingHeader();
  const rows = useRef<FlashListRef<NewsFeedPost>>(null);
  const goUp = () => {
    rows.current?.scrollToOffset({ offset: 0, animated: true });
    header.show();
  };
  const pressAgain = useEffectEvent(() => {
    // Whoever comes from another tab reads on where they were.
    if (currentScreen()?.name !== 'TabCommunity') return;
    goUp();
    void list.load();
  });
  useEffect(() => {
    trackingCommunityView({ screenName: 'NewsFeeds' });
    return navigation.addListener('tabPress' as 'focus', () => pressAgain());
  }, [navigation]);
  // Who has written something wants to see it there; who shares it from further down reads on.
  const count = waiting.length;
  const seen = useRef(count);
  const rise = useRef<ReturnType<typeof setTimeout>>(undefined);
  const showNewest = useEffectEvent(() => {
    // Asked before the list makes room for it. It may have arrived before the list has gone up.
    if (seen.current === count || !(rise.current || header.isNearTop())) return;
    const [latest] = waiting;
    const stays = sortKey === 'MOST_RECENT' && (!chosenTag || latest?.tags.some(({ _id }) => _id === chosenTag));
    if (count > seen.current && !stays) {
      // Here it would go again as soon as it has arrived.
      setTag(DEFAULT_TAG._id);
      setSort('MOST_RECENT');
    }
    clearTimeout(rise.current);
    rise.current = setTimeout(() => {
      rise.current = undefined;
      rows.current?.scrollToOffset({ offset: 0, animated: false });
      header.show();
    }, LIST_IS_DRAWN);
  });
  useEffect(() => {
    showNewest();
    seen.current = count;
  }, [count]);
  useEffect(() => () => clearTimeout(rise.current), []);

  if (me?.status === 'INACTIVE') return <Inactive />;

  const choose = (tag: Hashtag) => {
    trackingCommunityClick({ screenName: 'NewsFeeds', action: 'Filter', filterPostTag: tag.text.en });
    setTag(tag._id);
  };
  const sort = async () => {
    const key = await ask<SortKey>('COMMUNITY.SORT', (answer) => <Sorts chosen={sortKey} onChoose={answer} />);
    if (!key) return;
    trackingCommunityClick({ screenName: 'NewsFeeds', action: 'Sort', sortOption: key });
    setSort(key);
  };
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.white} testID="newsFeed">
      {/* First for the keys: what follows has no end. */}
      <Animated.View
        style={[styles.header, { paddingTop: top }, header.style]}
        // A browser gives it none while another screen covers it.
        onLayout={({ nativeEvent }) => header.setHeight((before) => nativeEvent.layout.height || before)}
        // The keyboard may lead there while it is away.
        onFocus={header.show}
      >
        <BlockView row horizontal height={56} padding={{ horizontal: THEME.MARGIN.medium2 }}>
          <CText flex bold size={24} role="heading" aria-level={1} onPress={goUp}>
            {t('COMMUNITY.TITLE_COMMUNITY')}
          </CText>
          <IconButton
            name="iconSearchFullFill"
            label={t('SEARCH')}
            onPress={() => go('CommunitySearch')}
            testID="btnSearchCommunity"
          />
          <BlockView>
            <IconButton
              name="iconBell"
              label={t(hasNews ? 'COMMUNITY.NEW_NOTIFICATIONS' : 'COMMUNITY.NOTIFICATIONS')}
              onPress={() => go('NotificationCommunity')}
              style={styles.bell}
              testID="btnNotifications"
            />
            {hasNews ? <BlockView round={8} backgroundColor={THEME.COLOR.red} style={styles.dot} /> : null}
          </BlockView>
        </BlockView>
        <HashtagBar tags={tags} chosen={tagId} onChoose={choose} onSort={sort} />
      </Animated.View>
      <ListPage
        key={`${tagId} ${sortKey}`}
        {...list}
        data={posts}
        isPlain
        isWide
        top={header.height}
        listRef={rows}
        onScroll={({ nativeEvent }) => header.follow(nativeEvent.contentOffset.y)}
        header={
          <>
            <WritePrompt />
            <Banner />
            <GameBanner game={game} tagId={tagId} />
          </>
        }
        skeleton={<PostSkeleton />}
        empty={<EmptyState picture="imgCommentEmpty" message={t('COMMUNITY.EMPTY_NEWS_FEED')} />}
        renderItem={({ item }) => {
          const own = waiting.find(({ id }) => id === item._id);
          return (
            <PostCard
              post={item}
              entryPoint="NewsFeeds"
              waiting={own && (own.isSending ? 'sending' : 'failed')}
              onHide={hide}
            />
          );
        }}
        testID="listNewsFeed"
      />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0, backgroundColor: THEME.COLOR.white },
  bell: { marginRight: -10 },
  dot: { position: 'absolute', top: 9, right: 0 },
  bar: { paddingLeft: THEME.MARGIN.medium2, paddingBottom: 8 },
  sort: {
    width: 44,
    height: 36,
    marginTop: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: THEME.COLOR.grey2,
  },
  tags: { gap: 8, paddingTop: 8, paddingRight: THEME.MARGIN.medium2 },
  tag: {
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: 60,
  },
  chosen: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.PRIMARY_COLOR },
  frame: { position: 'absolute', top: -8, right: -4, width: 24, height: 24 },
  edge: { borderBottomWidth: 8, borderBottomColor: THEME.COLOR.lightOrange4 },
  prompt: { padding: 4, borderRadius: 60, backgroundColor: THEME.COLOR.lightOrange2 },
  write: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 40,
    paddingLeft: 12,
    paddingRight: THEME.MARGIN.medium2,
  },
  banner: { width: '100%', maxWidth: MOST_WIDE, aspectRatio: 3 },
});
