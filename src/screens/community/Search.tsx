/*
 * Finds posts and people by a text and keeps the latest searches for another go. Search separates
 * what stands in the field from what has been asked: with an asked text the tabs of results are
 * shown, without one the history. Typing alone sends nothing; leaving the field or tapping an old
 * search goes through `search`, which records the text, returns to the first tab and sets what is
 * asked. The history itself lives in the store, where Search replaces it as a whole.
 */
import '@/components/community/texts';
import { useEffect, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet } from 'react-native';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { WayBack } from '@/components/buttons/WayBack';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { TopTabs } from '@/components/layout/TopTabs';
import { ListPage } from '@/components/loaded/ListPage';
import { CText } from '@/components/text/CText';
import { UnseenText } from '@/components/text/UnseenText';
import { usePages } from '@/lib/backend/loaded';
import { useWayBack } from '@/lib/navigation';
import type { CommunityUser } from '@/lib/records/community.ts';
import { trackingCommunityClick, trackingCommunityView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { community } from '@/state/app/communityMember';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { openProfile } from './actions';
import { foundPeople, foundPosts } from './lists';
import { PostCard } from './PostCard';
import { PostSkeleton } from './PostSkeleton';
import { PersonLine, useCanFollow, useMember } from './people';
import { SearchField } from './SearchField';

const MOST_RECENT_SEARCHES = 5;

/**
 * `name` identifies a tab on the screen, while `entry` is what tracking is told when somebody
 * turns to it.
 */
const TABS = [
  { name: 'Tab_Search_Relevant', label: 'COMMUNITY.SEARCH_TITLE_1', entry: 'SearchRelevant' },
  { name: 'Tab_Search_Post', label: 'COMMUNITY.SEARCH_TITLE_2', entry: 'SearchRecent' },
  { name: 'Tab_Search_Everybody', label: 'COMMUNITY.SEARCH_TITLE_3', entry: 'SearchEveryBody' },
] as const;
type TabName = (typeof TABS)[number]['name'];

function Posts({ text, isRecent }: { text: string; isRecent: boolean }) {
  const { t } = useTranslations();
  // Posts of blocked people are left out here, on the device, after loading. Until the member is
  // known the list of blocked ids is empty and nothing is filtered.
  const blocked = useMember()?.blockUserIds ?? [];
  const list = usePages(foundPosts, text, isRecent ? 'MOST_RECENT' : 'MOST_RELEVANT');
  // While nothing has loaded, `data` stays undefined through the optional call, so ListPage can
  // tell loading from a search without results.
  return (
    <ListPage
      {...list}
      data={list.data?.filter(({ userInfo }) => !blocked.includes(userInfo._id))}
      isPlain
      isWide
      skeleton={<PostSkeleton />}
      empty={<EmptyState picture="imgCommunitySearch" message={t('COMMUNITY.EMPTY_SEARCH_NEWS_FEED')} />}
      renderItem={({ item }) => <PostCard post={item} entryPoint={isRecent ? 'SearchRecent' : 'SearchRelevant'} />}
    />
  );
}

/**
 * A component of its own because useCanFollow is a hook, which must not be called from a
 * renderItem callback.
 */
function PersonRow({ person }: { person: CommunityUser }) {
  const { t } = useTranslations();
  const canFollow = useCanFollow(person._id);
  return (
    <BlockView row style={styles.person} testID={`person_${person._id}`}>
      <PersonLine
        person={person}
        detail={t('COMMUNITY.NUMBER_OF_POSTS', { count: person.numberOfPosts || 0 })}
        canFollow={canFollow}
        onPress={() => openProfile(person._id, 'SearchEveryBody')}
      />
    </BlockView>
  );
}

function People({ text }: { text: string }) {
  const { t } = useTranslations();
  return (
    <ListPage
      {...usePages(foundPeople, text)}
      isPlain
      skeleton={<Skeleton shape="taskers" />}
      empty={<EmptyState picture="imgCommunitySearch" message={t('COMMUNITY.EMPTY_SEARCH_USER')} />}
      renderItem={({ item }) => <PersonRow person={item} />}
    />
  );
}

interface HistoryProps {
  onChoose: (text: string) => void;
  onForget: (text: string) => void;
}

/**
 * Shows the stored searches and leaves changes to its parent. The texts can serve as keys because
 * `search` takes out an equal text before adding one.
 */
function History({ onChoose, onForget }: HistoryProps) {
  const { t } = useTranslations();
  const texts = useAppSelector(community.select(({ communitySearchHistory }) => communitySearchHistory));
  return (
    // A tap on a search counts at once; one beside it leaves the field.
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.history}>
      <CText bold size={18} role="heading" testID="txtRecentSearches">
        {t('COMMUNITY.RECENT_SEARCHES')}
      </CText>
      <BlockView row wrap gap={8}>
        {texts.map((text) => (
          <BlockView key={text} row horizontal style={styles.recent}>
            <Touchable onPress={() => onChoose(text)} style={styles.text} testID={`recent_${text}`}>
              <CText numberOfLines={2}>{text}</CText>
            </Touchable>
            <IconButton
              name="icClose"
              size={14}
              color={THEME.COLOR.black3}
              label={`${t('REMOVE')}: ${text}`}
              onPress={() => onForget(text)}
            />
          </BlockView>
        ))}
      </BlockView>
      <BlockView center gap={12} margin={{ top: 48 }}>
        <Picture name="imgCommunitySearch" width={240} height={120} />
        <CText center color={THEME.COLOR.black3}>
          {t('COMMUNITY.SEARCH_CONTENT')}
        </CText>
      </BlockView>
    </ScrollView>
  );
}

/** Posts and people by what they say, and what was looked for before. */
export default function Search() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // The text in the field, which may be ahead of `asked`, the text the results belong to.
  const [text, setText] = useState('');
  const [asked, ask] = useState('');
  const [tab, choose] = useState<TabName>('Tab_Search_Relevant');
  const history = useAppSelector(community.select(({ communitySearchHistory }) => communitySearchHistory));
  // Returns a new list and stores nothing yet. The comparison is exact, so 'Sofa' and 'sofa' are
  // two searches.
  const forget = (old: string) => history.filter((other) => other !== old);
  const remember = (texts: readonly string[]) => dispatch(community.actions.setSearchHistory(texts));
  useEffect(() => trackingCommunityView({ screenName: 'CommunitySearch', entryPoint: 'NewsFeeds' }), []);

  // Used for tracking alone; Posts derives its own order from the tab. The tab of people is
  // reported as MOST_RELEVANT too.
  const sortKey = tab === 'Tab_Search_Post' ? 'MOST_RECENT' : 'MOST_RELEVANT';
  useWayBack(() =>
    trackingCommunityClick('CommunitySearch', 'Back', { additionalInfo: { searchText: text, sortKey } }),
  );

  const search = (wanted: string, item: 'SearchBar' | 'RecentSearches') => {
    // Blank text is neither tracked, remembered nor asked. Other text is kept as typed, outer
    // spaces included.
    if (!wanted.trim()) return;
    trackingCommunityClick('CommunitySearch', 'Search', { item, additionalInfo: { searchText: wanted, sortKey } });
    Keyboard.dismiss();
    // The newest goes first, without a double, and the oldest drops out: with a, b, c, d, e
    // stored, searching c gives c, a, b, d, e, and searching f gives f, a, b, c, d.
    remember([wanted, ...forget(wanted)].slice(0, MOST_RECENT_SEARCHES));
    // Fills the field when the search came from the history; after typing it already holds this
    // text.
    setText(wanted);
    choose('Tab_Search_Relevant');
    ask(wanted);
  };
  const turn = (name: TabName) => {
    // TabName is made from TABS, so the lookup finds its tab; the fallback satisfies the type of
    // find.
    const { entry } = TABS.find((one) => one.name === name) ?? TABS[0];
    trackingCommunityClick('SearchResult', 'ChangeResultTab', { additionalInfo: { tab: entry } });
    choose(name);
  };
  // Focusing the field clears `asked`, which takes the results away and brings the history back
  // while typing.
  return (
    <BlockView flex role="main" inset="top" backgroundColor={THEME.COLOR.white} testID="communitySearch">
      <UnseenText role="heading" aria-level={1}>
        {t('SEARCH')}
      </UnseenText>
      <BlockView row horizontal height={56} padding={{ right: THEME.MARGIN.medium2 }}>
        <WayBack />
        <SearchField
          autoFocus
          value={text}
          onChangeText={setText}
          onFocus={() => ask('')}
          // The keyboard's key leaves the field, too. In a browser a pressed button takes the focus first: it counts.
          onBlur={(event) => {
            const isPressed = 'relatedTarget' in event && event.relatedTarget;
            // After a focus `asked` is '', so leaving the field with 'sofa' unchanged searches for
            // it again, while an empty field equals it and starts nothing.
            if (!isPressed && text !== asked) search(text, 'SearchBar');
          }}
          testID="inputSearchCommunity"
        />
      </BlockView>
      {asked ? (
        <TopTabs isSpread tabs={TABS} chosen={tab} onChoose={turn}>
          {(name) =>
            name === 'Tab_Search_Everybody' ? (
              <People text={asked} />
            ) : (
              <Posts text={asked} isRecent={name === 'Tab_Search_Post'} />
            )
          }
        </TopTabs>
      ) : (
        <History onChoose={(old) => search(old, 'RecentSearches')} onForget={(old) => remember(forget(old))} />
      )}
    </BlockView>
  );
}

/**
 * `recent` is at most as wide as its row and `text` may shrink inside it, so a long search leaves
 * room for the button that removes it.
 */
const styles = StyleSheet.create({
  person: { paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
  history: { gap: THEME.MARGIN.medium2, padding: THEME.MARGIN.medium2 },
  recent: { maxWidth: '100%', borderWidth: 1, borderColor: THEME.BORDER_LIGTH_GRAY, borderRadius: 60 },
  text: { flexShrink: 1, justifyContent: 'center', minHeight: 44, paddingLeft: THEME.MARGIN.medium2 },
});
