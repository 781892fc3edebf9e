/*
 * Shows two lists of people around one user, those followed and those following, each with its own
 * search field. The screen owns the chosen tab and both search texts and hands them to People,
 * which waits for a pause in typing before it asks for pages matching the text. Each person
 * becomes a Row that opens the profile and may carry a follow button.
 */
import '@/components/community/texts';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { TopTabs } from '@/components/layout/TopTabs';
import { ListPage } from '@/components/loaded/ListPage';
import { useLoaded, usePages } from '@/lib/backend/loaded';
import type { ScreenProps } from '@/lib/navigation';
import type { CommunityUser } from '@/lib/records/community.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { openProfile } from './actions';
import { type FollowType, follows, getProfile } from './lists';
import { FollowButton, PersonLine, useCanFollow } from './people';
import { SearchField } from './SearchField';

/**
 * Milliseconds without a change to the text before the search is sent.
 */
const TYPING = 400;

function Row({ person }: { person: CommunityUser }) {
  const canFollow = useCanFollow(person._id);
  return (
    <BlockView row style={styles.row} testID={`person_${person._id}`}>
      <PersonLine person={person} size={48} onPress={() => openProfile(person._id)}>
        {canFollow ? <FollowButton person={person} /> : null}
      </PersonLine>
    </BlockView>
  );
}

interface PeopleProps {
  userId: string;
  type: FollowType;
  text: string;
  setText: (text: string) => void;
}

function People({ userId, type, text, setText }: PeopleProps) {
  const { t } = useTranslations();
  // Two values are at work: text follows the field at once, asked is what the list was last
  // requested for. Starting from the text given means that a mount with a kept search asks for it
  // directly, without loading the unfiltered list first.
  const [asked, ask] = useState(text.trim());
  useEffect(() => {
    // Each change clears the timer before it. With "an" typed at 0 ms and "ann" at 300 ms, the
    // first timer never fires and "ann" is asked for at 700 ms. Trimming keeps a trailing space
    // from counting as a new search.
    const timer = setTimeout(() => ask(text.trim()), TYPING);
    return () => clearTimeout(timer);
  }, [text]);
  // The request changes with asked, not with each letter. The same value is the key of ListPage,
  // so a new search mounts a fresh list instead of reusing the state of the previous one.
  const list = usePages(follows, userId, type, asked);
  return (
    <BlockView flex>
      <BlockView row padding={{ horizontal: THEME.MARGIN.medium2, top: THEME.MARGIN.medium2 }}>
        <SearchField value={text} onChangeText={setText} placeholder={t('COMMUNITY.NAME')} testID={`search_${type}`} />
      </BlockView>
      <ListPage
        key={asked}
        {...list}
        isPlain
        skeleton={<Skeleton shape="taskers" />}
        empty={<EmptyState picture="imgFollowEmpty" message={t('COMMUNITY.LIST_EMPTY')} />}
        renderItem={({ item }) => <Row person={item} />}
      />
    </BlockView>
  );
}

/** Whom somebody follows, and who follows them. */
export default function Follows({ route: { params } }: ScreenProps<'ListFollowCommunity'>) {
  const { targetUser, type } = params;
  const [tab, choose] = useState<FollowType>(type);
  // The other list keeps what was typed while it is out of sight.
  const [texts, setTexts] = useState({ following: '', follower: '' });
  // Until the profile arrives, the title falls back to the name passed in the route and the tabs
  // have no counts.
  const { data: person } = useLoaded(getProfile, targetUser._id);
  return (
    <Screen title={person?.name ?? targetUser.name} scroll={false}>
      <TopTabs
        isSpread
        chosen={tab}
        onChoose={choose}
        tabs={[
          { name: 'following', label: 'COMMUNITY.FOLLOWING', count: person?.numberOfFollowing },
          { name: 'follower', label: 'COMMUNITY.FOLLOWER', count: person?.numberOfFollowers },
        ]}
      >
        {(name) => (
          <People
            userId={targetUser._id}
            type={name}
            text={texts[name]}
            setText={(text) => setTexts((others) => ({ ...others, [name]: text }))}
          />
        )}
      </TopTabs>
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
});
