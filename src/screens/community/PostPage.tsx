/*
 * Shows one post in full with its comments below, and a sheet with the answers to one of them. The
 * post and its comments are loaded separately, so that either can fail without taking the other
 * off the screen. The comments use the same paged source as the answers; a parent of null asks for
 * those made on the post itself. Writing, answering and opening the answers all pass through a
 * check for membership, and the input fields are drawn for members only.
 */
import '@/components/community/texts';
import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { DataNotFound, EmptyState, FailedState } from '@/components/blocks/StatePage';
import { IconButton } from '@/components/buttons/IconButton';
import { WayBack } from '@/components/buttons/WayBack';
import { AboveKeyboard } from '@/components/layout/AboveKeyboard';
import { BlockView } from '@/components/layout/BlockView';
import { ListPage } from '@/components/loaded/ListPage';
import { NotFresh } from '@/components/loaded/NotFresh';
import { BottomPanel } from '@/components/panels/BottomPanel';
import { SheetHead } from '@/components/panels/SheetHead';
import { UnseenText } from '@/components/text/UnseenText';
import { useLoaded, usePages } from '@/lib/backend/loaded';
import { goBack, type ScreenProps } from '@/lib/navigation';
import type { Comment, NewsFeedPost } from '@/lib/records/community.ts';
import { trackingCommunityView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { asMember } from '@/state/app/communityMember';
import { useAppSelector } from '@/state/store';
import { openProfile } from './actions';
import { askAboutPost } from './choices';
import { comments, getPost } from './lists';
import { PostBody } from './PostCard';
import { PostSkeleton } from './PostSkeleton';
import { PersonLine, useCanFollow, useMember } from './people';
import { CommentRow, type Mention, say, TalkField, type TalkFieldHandle } from './talk';
import { getPostingTime } from './words';

interface Answering {
  /**
   * The comment as it was when the sheet was opened.
   */
  comment: Comment;
  hasFocus: boolean;
}

/** A comment with its answers, and the field to answer. */
function Replies({ post, comment, hasFocus }: Answering & { post: NewsFeedPost }) {
  const { t } = useTranslations();
  const me = useMember();
  const list = usePages(comments, post._id, comment._id);
  // Starts with the author of the comment and can be cancelled. The initial value is taken once
  // per mount, so the sheet's content has to be unmounted before another comment is shown;
  // clearing the answering state does that.
  const [mention, setMention] = useState<Mention | undefined>(comment.userInfo);
  // The comment itself is the header, so it stays visible when there are no answers, and the empty
  // state can be blank. Answers are indented by 40.
  return (
    <>
      <ListPage
        {...list}
        isPlain
        isWide
        header={<CommentRow postId={post._id} comment={comment} />}
        skeleton={<PostSkeleton count={1} />}
        empty={<BlockView />}
        renderItem={({ item }) => (
          <BlockView padding={{ left: 40 }}>
            <CommentRow postId={post._id} comment={item} />
          </BlockView>
        )}
      />
      {me ? (
        <TalkField
          about={comment._id}
          hasFocus={hasFocus}
          placeholder={t('COMMUNITY.REPLY')}
          mention={mention}
          onCancelMention={() => setMention(undefined)}
          onSend={(text, member) => say(post, member, text, { comment, mention })}
        />
      ) : null}
    </>
  );
}

/** One post in full, and what is said about it. */
export default function PostPage({ route: { params } }: ScreenProps<'NewsFeedDetail'>) {
  const { newsFeedId, entryPoint, isInputCommentFocus } = params;
  const { t, locale } = useTranslations();
  const me = useMember();
  // The post has three states: undefined while nothing has arrived, null when it does not exist,
  // or the post itself. A failure can come on top of a post that is already there.
  const { data: post, hasFailed, load } = useLoaded(getPost, newsFeedId);
  const list = usePages(comments, newsFeedId, null);
  const field = useRef<TalkFieldHandle>(null);
  // Lets the list be scrolled from outside after a comment has been sent.
  const rows = useRef<FlashListRef<Comment>>(null);
  /** Below a long post nobody would see that their words have arrived. */
  const showNewest = () =>
    setTimeout(() => rows.current?.scrollToIndex({ index: 0, viewPosition: 0.5, animated: true }), LIST_IS_DRAWN);
  // What the sheet shows is kept apart from whether it is visible. Closing flips the flag below
  // and leaves the comment in place, so the content does not vanish while the panel slides away.
  // It is cleared once the panel is gone.
  const [answering, answer] = useState<Answering | null>(null);
  const [isAnswering, setAnswering] = useState(false);
  // As it is now: its heart can be pressed in the sheet, too.
  const answered = list.data?.find(({ _id }) => _id === answering?.comment._id);
  // As a hook it must run while the post is still loading, hence the fallback id.
  const canFollow = useCanFollow(post?.userInfo._id ?? '') && !post?.isOwner;
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  // Reads the current entry point and membership without making the effect depend on them. A
  // change of membership alone therefore reports no second view.
  const view = useEffectEvent(() =>
    trackingCommunityView({ screenName: 'NewsFeedsDetail', entryPoint, isLoggedInCommunity: Boolean(me) }),
  );
  // Once more for who signs in here.
  useEffect(() => view(), [entryPoint, isLoggedIn]);

  const open = (comment: Comment, hasFocus: boolean) =>
    asMember(() => {
      // A comment whose author has no id or no name cannot be answered, as there would be nobody
      // to mention. The sheet stays closed.
      if (!comment.userInfo._id || !comment.userInfo.name) return;
      // The comment is set together with the flag, so the panel has its content when it appears.
      answer({ comment, hasFocus });
      setAnswering(true);
    });
  // The field exists for members only. If it is not on the screen, the call does nothing.
  const write = () => asMember(() => field.current?.focus());
  // The order of the cases matters. A loaded post is shown even if a later load failed, with a
  // notice above it. Next comes null for a post that does not exist, then a failure with nothing
  // to show, and last the skeleton. If just the comments failed, the list gets an empty array, so
  // the post stays readable, and the invitation to comment first is replaced by a blank. Pulling
  // anew loads both.
  return (
    <BlockView flex role="main" inset="top" backgroundColor={THEME.COLOR.white} testID="postPage">
      <BlockView row horizontal padding={{ right: 4 }} style={styles.head}>
        <WayBack />
        {post ? (
          <>
            <UnseenText role="heading" aria-level={1}>
              {post.userInfo.name}
            </UnseenText>
            <PersonLine
              person={post.userInfo}
              size={46}
              detail={getPostingTime(post.createdAt, locale)}
              canFollow={canFollow}
              onPress={() => openProfile(post.userInfo._id, 'NewsFeedsDetail')}
            />
            <IconButton
              name="icOptions"
              label={t('COMMUNITY.OPTIONS')}
              onPress={() => askAboutPost(post, 'NewsFeedsDetail')}
              testID="btnOptions"
            />
          </>
        ) : null}
      </BlockView>
      {post ? (
        <AboveKeyboard style={styles.fill}>
          <ListPage
            {...list}
            data={list.data ?? (list.hasFailed ? [] : undefined)}
            load={() => Promise.all([load(), list.load()])}
            isPlain
            isWide
            header={
              <BlockView style={styles.post}>
                {hasFailed ? <NotFresh onRetry={load} /> : null}
                <PostBody isWhole post={post} entryPoint="NewsFeedsDetail" onComment={write} />
              </BlockView>
            }
            skeleton={<PostSkeleton count={1} />}
            empty={
              list.hasFailed ? (
                <BlockView />
              ) : (
                <EmptyState picture="imgCommentEmpty" message={t('COMMUNITY.DO_FIRST_COMMENT')} style={styles.empty} />
              )
            }
            renderItem={({ item }) => (
              <CommentRow
                postId={post._id}
                comment={item}
                onReply={() => open(item, true)}
                onViewReplies={() => void open(item, false)}
              />
            )}
            listRef={rows}
            testID="listComments"
          />
          {me ? (
            <TalkField
              ref={field}
              about={post._id}
              hasFocus={isInputCommentFocus}
              placeholder={t('COMMUNITY.COMMENT')}
              onSend={(text, member) => {
                const isThere = say(post, member, text);
                // Scheduled without waiting for the outcome, which is passed on to the field
                // below. New comments are expected at the top, so the list scrolls to index 0.
                showNewest();
                return isThere;
              }}
            />
          ) : null}
        </AboveKeyboard>
      ) : post === null ? (
        <DataNotFound title={t('COMMUNITY.POST_EMPTY_CONTENT')} onGoBack={goBack} />
      ) : hasFailed ? (
        <FailedState onRetry={load} />
      ) : (
        <BlockView padding={THEME.MARGIN.medium2}>
          <PostSkeleton count={1} />
        </BlockView>
      )}
      {post ? (
        <BottomPanel
          isFlush
          scrolls={false}
          height={SHEET}
          isVisible={isAnswering}
          label={t('COMMUNITY.REPLIES')}
          onLeave={() => setAnswering(false)}
          onGone={() => answer(null)}
          header={<SheetHead title={t('COMMUNITY.REPLIES')} onClose={() => setAnswering(false)} />}
        >
          {answering ? <Replies post={post} {...answering} comment={answered ?? answering.comment} /> : null}
        </BottomPanel>
      ) : null}
    </BlockView>
  );
}

/**
 * Declared below its use, which works because the component reads it when rendering, after the
 * module has run.
 */
const SHEET = 560;
/**
 * Milliseconds to wait before scrolling. Scrolling at once could meet a list that has not yet
 * drawn the new comment.
 */
const LIST_IS_DRAWN = 300;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: { minHeight: 56 },
  post: { paddingTop: 12, paddingBottom: 12, borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
  empty: { paddingVertical: 32 },
});
