/*
 * Lets the customer write the post that solves the piece in the middle. Words and theme live in
 * the store under the game and the challenge, so they do not go with the screen. Sending passes
 * through `asMember` to `solveByPost`, and success replaces this screen with the celebration. Once
 * the post has an id, it can no longer be edited here, and the button only solves the piece.
 */
import '@/components/community/texts';
import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import { ThemedEditor } from '@/components/community/ThemedText';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { currentScreen, replaceWith, type ScreenProps } from '@/lib/navigation';
import { trackingButtonClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector, withLoading } from '@/state/app/app';
import { asMember } from '@/state/app/communityMember';
import { useAppSelector } from '@/state/store';
import { PuzzleButton, usePuzzleWidth } from './PuzzleButton';
import { changePost, selectPost, solveByPost } from './posting';
import { usePuzzle } from './puzzle';
import { NoPuzzle, Room } from './Room';

/**
 * Limits the editor and stands beside the count, so both follow this number.
 */
const MOST_LETTERS = 200;
/** The screen has come in by then. */
const FOCUS = 500;

/** The piece in the middle is a post in the community, about what the campaign asks for. */
export default function NewPost({ route: { params } }: ScreenProps<'PuzzleGameCommunityNewPost'>) {
  const { t } = useTranslations();
  const width = usePuzzleWidth();
  const { game, config, read } = usePuzzle();
  // A fallback for the selector below: hooks cannot be skipped, so it is called even when no game
  // is there.
  const gameId = game?._id ?? '';
  const { content, postTheme, postId } = useAppSelector(selectPost(gameId, params.challengeId));
  const ofCommunity = useAppSelector(AppSelector.settings)?.communitySetting?.postThemes ?? [];
  const field = useRef<React.ComponentRef<typeof TextInput>>(null);
  // Runs once. Leaving within the half second clears the timer, and the `?.` covers the case where
  // no editor was drawn.
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), FOCUS);
    return () => clearTimeout(timer);
  }, []);
  const challenge = game?.challenges.find(({ _id }) => _id === params.challengeId);
  if (!game || !config || !challenge) return <NoPuzzle />;

  // The community's themes step in only where the campaign leaves its own undefined. An empty list
  // of its own stays empty, and there is then no default theme.
  const { hashTag, postThemes = ofCommunity } = config.communityPost;
  const theme = postTheme ?? postThemes[0];
  const change = (more: Parameters<typeof changePost>[2]) => changePost(gameId, challenge._id, more);
  const send = () => {
    trackingButtonClick({ campaignName: game.name })(params.entryPoint, 'Send');
    return asMember(async () => {
      // The first theme is shown without being stored. `solveByPost` is not handed a theme, so the
      // one on view is written to the post before it is called.
      if (!postTheme) change({ postTheme: theme });
      // Where this comes back false the customer stays here, with the words still in the store.
      const isSolved = await withLoading(() => solveByPost(gameId, challenge));
      // The customer may have left meanwhile.
      if (isSolved && currentScreen()?.name === 'PuzzleGameCommunityNewPost')
        replaceWith('FirstChallengeComplete', { challengeId: challenge._id });
    });
  };
  // An existing post is enough, whatever the field holds. Without one, blanks alone do not count:
  // three spaces are trimmed to nothing.
  const isReady = Boolean(postId || content.trim());
  // The count below takes `content` as typed, with outer blanks, and in UTF-16 units: one simple
  // emoji counts as 2.
  return (
    <Room background={config.introduction.background} title={t('PUZZLE_GAME.POST_TITLE')} testID="puzzlePost">
      <Needed text={!isReady && t('THIS_FIELD_IS_REQUIRED')} isCentered>
        <ThemedEditor
          ref={field}
          width={width}
          themes={postThemes}
          theme={theme}
          onTheme={(one) => !postId && change({ postTheme: one })}
          maxLength={MOST_LETTERS}
          // What is in the community already, is changed there.
          editable={!postId}
          value={content}
          onChangeText={(text) => change({ content: text })}
          placeholder={t('COMMUNITY.SHARE_YOUR_THOUGHTS')}
        />
      </Needed>
      <BlockView gap={16} padding={THEME.MARGIN.medium2}>
        <BlockView row jBetween gap={12}>
          <CText flex bold color={THEME.PRIMARY_COLOR}>
            {read(hashTag.text)}
          </CText>
          <CText color={THEME.COLOR.black3}>
            {content.length} / {MOST_LETTERS}
          </CText>
        </BlockView>
        {postId ? <CText role="status">{t('PUZZLE_GAME.POSTED')}</CText> : null}
        <BlockView row>
          <PuzzleButton
            isWide
            title={t(postId ? 'PUZZLE_GAME.SOLVE' : 'CREATE_NEW_POST.POST')}
            isSubmit
            onPress={send}
            testID="btnSendPost"
          />
        </BlockView>
      </BlockView>
    </Room>
  );
}
