/*
 * Shows the community posts for one hashtag and one order, under a header that slides with the
 * list. The hashtag, the order and the known member decide what is loaded; blocked authors are
 * then taken out and posts still being sent are put in. A hashtag can come from the last visit,
 * from the params or from the bar, and all of them end in the same state. Effects reload the list
 * and take it up when the tab is pressed again, a hashtag is opened or the number of waiting posts
 * changes.
 */
import '@/components/community/texts';
import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { CommunityAPI } from '@/api/community';
import { EmptyState } from '@/components/blocks/StatePage';
import { IconButton } from '@/components/buttons/IconButton';
import { RadioButton } from '@/components/choices/RadioButton';
import { Icon } from '@/components/images/Icon';
import { BlockView, PART, useInsets } from '@/components/layout/BlockView';
import { ListPage } from '@/components/loaded/ListPage';
import { CText } from '@/components/text/CText';
import { useLoaded, usePages } from '@/lib/backend/loaded';
import type { IconName } from '@/lib/built/icons';
import { TAG_POSITION } from '@/lib/constants/community.ts';
import { supportLink } from '@/lib/contact';
import { ask } from '@/lib/dialogs/dialogs';
import { openUrl } from '@/lib/links';
import { currentScreen, go, type ScreenProps } from '@/lib/navigation';
import type { Hashtag } from '@/lib/records/campaigns.ts';
import type { NewsFeedPost } from '@/lib/records/community.ts';
import { trackingCommunityClick, trackingCommunityView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { community, getMember, readCommunity } from '@/state/app/communityMember';
import { getRunningPuzzle } from '@/state/app/games';
import { kept } from '@/state/kept';
import { store, useAppSelector } from '@/state/store';
import { FeedHead } from './FeedHead';
import { HashtagBar } from './HashtagBar';
import { feed, notices, type SortKey } from './lists';
import { PostCard } from './PostCard';
import { PostSkeleton } from './PostSkeleton';
import { useMember } from './people';
import { addWaitingPosts } from './sending';
import { DEFAULT_TAG } from './tags';
import { useSlidingHeader } from './useSlidingHeader';

/**
 * Declared once for the module, so the loader stays the same between renders.
 */
const getTags = kept('feedTags', () => CommunityAPI.getAllTagsAPI({ displayPosition: TAG_POSITION.FILTER_MENU }));

/**
 * The key serves as state, as argument for the list and as the end of the text's name, so the
 * three must agree.
 */
const SORTS: readonly { key: SortKey; icon: IconName; title: `COMMUNITY.${SortKey}` }[] = [
  { key: 'MOST_RECENT', icon: 'iconSortNew', title: 'COMMUNITY.MOST_RECENT' },
  { key: 'MOST_LIKED', icon: 'iconHeart', title: 'COMMUNITY.MOST_LIKED' },
  { key: 'MOST_SHARED', icon: 'iconShare', title: 'COMMUNITY.MOST_SHARED' },
];

/**
 * The content of the sort dialog. Choosing an order passes its key on, and that is the answer that
 * sort waits for.
 */
function Sorts({ chosen, onChoose }: { chosen: SortKey; onChoose: (key: SortKey) => void }) {
  const { t } = useTranslations();
  return SORTS.map(({ key, icon, title }) => (
    <BlockView key={key} row horizontal gap={12} style={styles.row}>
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

/**
 * Milliseconds between a change in waiting posts and the scroll to the top.
 */
const LIST_IS_DRAWN = 300;

/** The account is closed in the community, nowhere else. */
function Inactive() {
  const { t } = useTranslations();
  const whatsapp = useAppSelector(AppSelector.settings)?.askerSetting?.supports?.whatsapp;
  // Without a link the page shows its message and no button.
  const link = supportLink(whatsapp);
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
  // Guests have no member to load, so they pass null.
  const member = useLoaded(isLoggedIn ? getMember : null);
  // Whoever turns out to be new is introduced first.
  const isKnown = !isLoggedIn || me !== null || member.data !== undefined || member.hasFailed;
  // One unread notice among those loaded is enough for the dot. Without a member nothing is loaded
  // and the dot stays away.
  const hasNews = usePages(me ? notices : null).data?.some(({ isRead }) => !isRead) ?? false;
  const game = useLoaded(getRunningPuzzle).data;
  const loadedTags = useLoaded(getTags).data;
  // The default hashtag comes first and is there before the others have loaded.
  const tags = [DEFAULT_TAG, ...(loadedTags ?? [])];

  // Read once, when the screen is first drawn; an empty value also falls back to the default.
  const [tagId, setTag] = useState(() => readCommunity().feedTagId || DEFAULT_TAG._id);
  // Stores each change, whether it came from the bar, from the params or from a fallback, for the
  // next visit.
  useEffect(() => void store.dispatch(community.actions.setFeedTagId(tagId)), [tagId]);
  const [from, setFrom] = useState<typeof params>();
  // Compares the params object and not the id in it, so opening the same hashtag again counts too.
  // Setting state while drawing makes React draw again at once; keeping the params in from is what
  // ends this, as they are equal the next time.
  if (params !== from) {
    setFrom(params);
    if (params?.defaultTagId) setTag(params.defaultTagId);
  } else if (loadedTags && tagId !== params?.defaultTagId && !tags.some(({ _id }) => _id === tagId)) {
    // The hashtag of the last visit is gone. Posts and games may open one that the bar doesn't show.
    setTag(DEFAULT_TAG._id);
  }
  const [sortKey, setSort] = useState<SortKey>('MOST_RECENT');
  // The default hashtag stands for no filter, and the list is asked with null.
  const chosenTag = tagId === DEFAULT_TAG._id ? null : tagId;
  // Null holds the list back until it is known who is looking, so a newcomer isn't shown posts
  // first.
  const list = usePages(isKnown ? feed : null, chosenTag, sortKey);
  // Whoever is led to a hashtag may have just written something there.
  const reload = useEffectEvent(() => void list.load());
  // Hangs on the params as a whole, so a second visit to the same hashtag loads again although tag
  // and order are unchanged.
  useEffect(() => {
    if (params?.defaultTagId) reload();
  }, [params]);
  const waiting = useAppSelector(community.select(({ posts }) => posts));
  const blocked = me?.blockUserIds ?? [];
  // Compares the author with the blocked ids. The filter runs on each render, so blocking someone
  // takes their posts away without loading.
  const isShown = (post: NewsFeedPost) => !blocked.includes(post.userInfo._id);
  // Stays undefined until the list has data, so waiting posts alone don't pass for a loaded feed.
  const posts = list.data && addWaitingPosts(list.data.filter(isShown), waiting, me);

  const header = useSlidingHeader();
  const rows = useRef<FlashListRef<NewsFeedPost>>(null);
  // The header is shown as well, since it may have slid away further down.
  const goUp = () => {
    rows.current?.scrollToOffset({ offset: 0, animated: true });
    header.show();
  };
  // As an effect event it uses the list and header of the latest render, while the listener below
  // is added just once per navigation object.
  const pressAgain = useEffectEvent(() => {
    // Whoever comes from another tab reads on where they were.
    if (currentScreen()?.name !== 'TabCommunity') return;
    goUp();
    void list.load();
  });
  useEffect(() => {
    // The returned function takes the listener away again. The cast is for the types: the event
    // that is heard is tabPress.
    return navigation.addListener('tabPress' as 'focus', () => pressAgain());
  }, [navigation]);
  // The tab opens at once; who is let in comes from somewhere.
  const entryPoint = params?.entryPoint;
  // Counts a view when there is an entry point, and again when it changes.
  useEffect(() => {
    if (entryPoint) trackingCommunityView({ screenName: 'NewsFeeds', entryPoint });
  }, [entryPoint]);
  // Who has written something wants to see it there; who shares it from further down reads on.
  const count = waiting.length;
  // Begins with the present number, so posts already waiting when the screen opens don't move the
  // list.
  const seen = useRef(count);
  // Holds the timer while a scroll to the top is due, and undefined otherwise.
  const rise = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Runs when the number of waiting posts goes up or down, and acts if the reader is near the top
  // or a rise is already due.
  const showNewest = useEffectEvent(() => {
    // Asked before the list makes room for it. It may have arrived before the list has gone up.
    if (seen.current === count || !(rise.current || header.isNearTop())) return;
    const [latest] = waiting;
    // A new post stays visible in the newest order, without a filter or with a hashtag it carries.
    // With "garden" chosen, a post tagged "kitchen" doesn't stay.
    const stays = sortKey === 'MOST_RECENT' && (!chosenTag || latest?.tags.some(({ _id }) => _id === chosenTag));
    // Applies to a post that was added. When the number falls from 1 to 0, the hashtag and order
    // are left alone.
    if (count > seen.current && !stays) {
      // Here it would go again as soon as it has arrived.
      setTag(DEFAULT_TAG._id);
      setSort('MOST_RECENT');
    }
    // A second change within the wait starts it anew, so there is one scroll for both.
    clearTimeout(rise.current);
    // A new hashtag or order gives the list a new key and so a new instance. The ref is read after
    // the wait, when it points to the one that is drawn.
    rise.current = setTimeout(() => {
      rise.current = undefined;
      rows.current?.scrollToOffset({ offset: 0, animated: false });
      header.show();
    }, LIST_IS_DRAWN);
  });
  useEffect(() => {
    showNewest();
    // Must follow showNewest, which compares the new number with the one before.
    seen.current = count;
  }, [count]);
  // Stops a scroll that is still due when the screen goes away.
  useEffect(() => () => clearTimeout(rise.current), []);

  // Stands after the hooks, which React needs in the same order on each render, also when the
  // account is closed.
  if (me?.status === 'INACTIVE') return <Inactive />;

  // The click is reported with the English text, whatever language is shown.
  const choose = (tag: Hashtag) => {
    trackingCommunityClick('NewsFeeds', 'Filter', { filterPostTag: tag.text.en });
    setTag(tag._id);
  };
  const sort = async () => {
    const key = await ask<SortKey>('COMMUNITY.SORT', (answer) => <Sorts chosen={sortKey} onChoose={answer} />);
    // Leaving the dialog without an answer keeps the order and reports nothing.
    if (!key) return;
    trackingCommunityClick('NewsFeeds', 'Sort', { sortOption: key });
    setSort(key);
  };
  // The header lies over the list, so the list gets its height as space at the top. The key joins
  // hashtag and order: changing either starts a new list at its beginning instead of keeping the
  // old position.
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
        <BlockView row horizontal padding={{ horizontal: THEME.MARGIN.medium2 }} style={styles.row}>
          <CText
            flex
            bold
            size={24}
            numberOfLines={1}
            adjustsFontSizeToFit
            role="heading"
            aria-level={1}
            onPress={goUp}
            style={PART}
          >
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
        header={<FeedHead game={game} tagId={tagId} />}
        skeleton={<PostSkeleton />}
        empty={<EmptyState picture="imgCommentEmpty" message={t('COMMUNITY.EMPTY_NEWS_FEED')} />}
        renderItem={({ item }) => {
          // Finds the entry when this post is still waiting. It is then marked as sending or
          // failed; a post that has arrived has no entry and no mark.
          const own = waiting.find(({ id }) => id === item._id);
          return (
            <PostCard
              post={item}
              entryPoint="NewsFeeds"
              waiting={own && (own.isSending ? 'sending' : 'failed')}
              canHide
            />
          );
        }}
        testID="listNewsFeed"
      />
    </BlockView>
  );
}

/**
 * The header is taken out of the layout and laid above the rows, which lets it slide without
 * moving them.
 */
const styles = StyleSheet.create({
  row: { minHeight: 56 },
  header: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0, backgroundColor: THEME.COLOR.white },
  bell: { marginRight: -10 },
  dot: { position: 'absolute', top: 9, right: 0 },
});
