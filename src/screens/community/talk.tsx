/*
 * Shows what is said below a post and sends new words at once, before the backend has answered.
 * The words go from TalkField through its onSend, and say turns them into a provisional comment,
 * puts it into the shared lists and makes the request. CommentRow draws provisional and stored
 * comments alike, but holds back liking and answering until there is a real id. Words that fail to
 * send return to the field, or to the drafts in the community state if the page has been left.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { CommunityAPI } from '@/api/community';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { GrowingInput } from '@/components/inputs/GrowingInput';
import { BlockView } from '@/components/layout/BlockView';
import { useBarLayout } from '@/components/layout/bars';
import { CText } from '@/components/text/CText';
import { markStale } from '@/lib/backend/answers';
import type { ApiResult } from '@/lib/backend/http';
import { handleError } from '@/lib/dialogs/errors';
import type { Comment, CommunityUser, NewsFeedPost } from '@/lib/records/community.ts';
import { THEME } from '@/lib/theme';
import { useIsHere } from '@/lib/tools/useIsHere';
import { useTranslations } from '@/lib/translations';
import { randomId } from '@/platform/random/id';
import { asMember, readCommunity } from '@/state/app/communityMember';
import { likeComment, openProfile } from './actions';
import { addOne, changeAt, comments, inAnswers, inPost } from './lists';
import { Face, useMember, Verified } from './people';
import { isSameMessage, setDraft } from './sending';
import { getPostingTime } from './words';

// What people say below a post, and the field to join in.

/** Whom an answer is for. */
export type Mention = Pick<CommunityUser, '_id' | 'name'>;

/**
 * Said compares words with exactly this form, so the sign in front matters for finding a mention
 * in the text as well as for showing it.
 */
const nameOf = ({ name }: Mention): string => `@${name}`;

function Said({ comment: { content, mentions } }: { comment: Comment }) {
  // A mention without a name is dropped, or a lone @ would stand before the text.
  const names = mentions.filter(({ name }) => name).map(nameOf);
  const words = content.trim().split(' ');
  const mark = (text: string, key: string) => (
    <CText key={key} bold color={THEME.THIRD_COLOR_1}>
      {text}
    </CText>
  );
  return (
    <CText>
      {names.map((name) => mark(`${name} `, name))}
      {names.length === 0
        ? words.join(' ')
        : words.map((word, index) => {
            // Splitting took the spaces away, so each word but the first gets its own back. The
            // comparison below uses the bare word, since one with a space in front would never
            // match.
            const text = index > 0 ? ` ${word}` : word;
            return names.includes(word) ? mark(text, `${index}`) : text;
          })}
    </CText>
  );
}

/**
 * Say puts this before a random id, and isPending looks for it. Both must use the same prefix, or
 * an unsent comment would offer its buttons.
 */
const PENDING = 'new ';

/** The backend has not returned the comment's id yet, so it can't be liked or answered. */
const isPending = ({ _id }: Comment): boolean => _id.startsWith(PENDING);

interface CommentRowProps {
  postId: string;
  comment: Comment;
  /** Nobody answers an answer. */
  onReply?: () => unknown;
  /**
   * The line that calls this shows only if the comment has at least one answer.
   */
  onViewReplies?: () => void;
}

/**
 * One comment with its face, bubble and actions. A pending one shows its time alone, as its id
 * means nothing to the backend yet.
 */
export function CommentRow({ postId, comment, onReply, onViewReplies }: CommentRowProps) {
  const { t, locale } = useTranslations();
  // Empty for guests. It colours the member's own bubble and decides below what a press on the
  // heart does.
  const me = useMember();
  const { userInfo, isLiked, numberOfLikes, totalReply } = comment;
  const open = () => openProfile(userInfo._id, 'NewsFeedsDetail');
  return (
    <BlockView row gap={8} style={styles.comment} testID={`comment_${comment._id}`}>
      <Touchable onPress={open} aria-label={userInfo.name}>
        <Face avatar={userInfo.avatar} size={32} />
      </Touchable>
      <BlockView flex>
        <BlockView style={[styles.bubble, me && me._id === userInfo._id && styles.own]}>
          <BlockView row horizontal gap={6}>
            {/* The face says it. */}
            <CText bold onPress={open} aria-hidden style={styles.name}>
              {userInfo.name}
            </CText>
            {userInfo.isVerifiedProfile ? <Verified size={14} /> : null}
          </BlockView>
          <Said comment={comment} />
        </BlockView>
        <BlockView row horizontal style={styles.below}>
          <CText flex size={12} color={THEME.COLOR.black3}>
            {getPostingTime(comment.createdAt, locale)}
          </CText>
          {isPending(comment) ? null : (
            <>
              <Touchable
                // Guests sign in first. They come back to the replies and can like the comment there.
                onPress={() => (me || !onReply ? likeComment(postId, comment) : onReply())}
                aria-label={t('COMMUNITY.ACTION_LIKE')}
                aria-pressed={isLiked}
                style={styles.small}
                testID="btnLikeComment"
              >
                <Icon
                  name="iconHeart"
                  filled={isLiked}
                  size={18}
                  color={isLiked ? THEME.PRIMARY_COLOR : THEME.COLOR.black3}
                />
                {numberOfLikes > 0 ? (
                  <CText size={12} color={THEME.COLOR.black3}>
                    {numberOfLikes}
                  </CText>
                ) : null}
              </Touchable>
              {onReply ? (
                <Touchable onPress={onReply} style={styles.small} testID="btnReply">
                  <Icon name="icReply" size={18} color={THEME.COLOR.black3} />
                  <CText size={12} color={THEME.COLOR.black3}>
                    {t('COMMUNITY.REPLY')}
                  </CText>
                </Touchable>
              ) : null}
            </>
          )}
        </BlockView>
        {onViewReplies && totalReply > 0 ? (
          <Touchable onPress={onViewReplies} style={styles.replies} testID="btnViewReplies">
            <BlockView width={20} height={1} backgroundColor={THEME.BORDER_LIGTH_GRAY} />
            <CText bold size={12} color={THEME.COLOR.black3}>
              {t('COMMUNITY.VIEW_REPLY_COMMENT', { count: totalReply })}
            </CText>
            <Icon bold name="arrowRight" size={12} color={THEME.COLOR.black3} />
          </Touchable>
        ) : null}
      </BlockView>
    </BlockView>
  );
}

/** Stands in the list at once; leaves it should it fail. */
export async function say(
  post: Pick<NewsFeedPost, '_id' | 'numberOfComments'>,
  me: CommunityUser,
  content: string,
  parent?: { comment: Comment; mention?: Mention },
): Promise<boolean> {
  const { _id: postId } = post;
  // Picks the few fields a comment carries about its writer, so the rest of the member's record
  // stays out of the list.
  const { _id, name, avatar, isVerifiedProfile } = me;
  // One mention at most, and only in an answer: the request for a comment on the post itself takes
  // no mention ids.
  const mentions = parent?.mention ? [parent.mention] : [];
  // Reassigned by send once the backend returns its record. The functions below read this variable
  // when they run, so they work with the provisional comment before that and with the stored one
  // after it.
  let own: Comment = {
    _id: `${PENDING}${randomId()}`,
    content,
    userInfo: { _id, name, avatar, isVerifiedProfile },
    mentions,
    createdAt: new Date().toISOString(),
    isLiked: false,
    numberOfLikes: 0,
    totalReply: 0,
  };
  // Null stands for the post's own comments. The same pair of post id and comment id names the
  // list here and when it is marked stale.
  const commentId = parent?.comment._id ?? null;
  const send = async (): Promise<ApiResult<Comment | null>> => {
    const result = await (commentId
      ? CommunityAPI.replyCommentAPI({ postId, commentId, content, mentionIds: mentions.map((one) => one._id) })
      : CommunityAPI.commentPostAPI({ postId, content }));
    // A success without a record leaves the provisional comment in place, which is handled after
    // changeAt.
    if (result.isSuccess && result.data?._id) own = result.data;
    return result;
  };
  // While the comment is pending, its id can't match a copy that came from the backend, so the
  // message itself is compared. Once the real id is known, the id alone decides.
  const isOwn = (other: Comment) => other._id === own._id || (isPending(own) && isSameMessage(own, other));
  // The new comment goes first, unless the list already holds it; then the list is returned as it
  // is and nothing stands there twice. The post's count of comments goes up for answers too.
  const places = [
    inAnswers(comments, [postId, commentId], (all) => (all.some(isOwn) ? all : [own, ...all])),
    ...inPost(postId, addOne('numberOfComments', post)),
  ];
  // An answer also raises the count on the comment it belongs to. That comment stands in the
  // post's own list, hence null here and not commentId.
  if (parent) {
    const countReply = addOne('totalReply', parent.comment);
    // The other comments are passed on as the same objects; only the answered one is replaced.
    const change = (one: Comment) => (one._id === commentId ? countReply(one) : one);
    places.push(inAnswers(comments, [postId, null], (all) => all.map(change)));
  }
  // The changes and the request go together, so that changeAt can take the changes back on
  // failure.
  const result = await changeAt(places, send);
  // The error is shown without waiting for it, so the caller learns of the failure at once and can
  // give the words back. After a success without an id, the list is marked stale, because the
  // comment in it still has its provisional id and can't be liked or answered.
  if (!result.isSuccess) void handleError(result.error);
  else if (!result.data?._id) markStale(comments, postId, commentId);
  return result.isSuccess;
}

/**
 * Lets a screen put the cursor into the field without getting hold of the input itself.
 */
export interface TalkFieldHandle {
  focus(): void;
}

interface TalkFieldProps {
  ref?: Ref<TalkFieldHandle>;
  /** The id of the post or comment that is answered. */
  about: string;
  placeholder: string;
  /**
   * Shown above the field with a button to cancel it. It is not passed to onSend, so whoever sends
   * an answer must add the mention.
   */
  mention?: Mention;
  onCancelMention?: () => void;
  /** True once the words have arrived. */
  onSend: (text: string, me: CommunityUser) => Promise<boolean>;
  hasFocus?: boolean;
}

/** Where one joins in. What could not be sent comes back, unless something else has been begun. */
export function TalkField({ ref, about, placeholder, mention, onCancelMention, onSend, hasFocus }: TalkFieldProps) {
  const { t } = useTranslations();
  // One draft for each post or comment, so words begun under one don't turn up under another.
  const draft = `comment ${about}`;
  // The draft is read once, as the first text. The effect below then removes it from the state, so
  // it isn't offered again after it was sent or deleted here.
  const [text, setText] = useState(() => readCommunity().drafts[draft]?.content ?? '');
  const isHere = useIsHere();
  useEffect(() => {
    if (readCommunity().drafts[draft]) setDraft(draft, undefined);
  }, [draft]);
  const field = useRef<React.ComponentRef<typeof TextInput>>(null);
  // The input is looked up at the moment of the call, so calling focus before it is mounted does
  // nothing.
  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus() }));
  const onLayout = useBarLayout();
  const send = () =>
    asMember((me) => {
      // Kept apart from the state, which is emptied next: these are the words that come back on
      // failure.
      const written = text.trim();
      // Emptied before the request starts, so a second press can't send the same words again.
      setText('');
      // The button goes with the words.
      field.current?.focus();
      // The next words can be written meanwhile.
      void onSend(written, me).then((isThere) => {
        if (isThere) return;
        // Looks at the text as it is now, not as it was when sending began. If "Hello" fails and
        // the field is empty, "Hello" returns; if "Wait" has been typed since, "Wait" stays.
        if (isHere.current) setText((now) => now || written);
        // The page was left: the words wait there, for the one who has written them.
        else if (readCommunity().userCommunity?._id === me._id)
          setDraft(draft, { content: written, images: [], tags: [] });
      });
    });
  return (
    <BlockView inset="bottom" onLayout={onLayout} style={styles.bar}>
      {mention ? (
        <BlockView row horizontal>
          <CText flex size={12} color={THEME.COLOR.black3} numberOfLines={1}>
            {t('COMMUNITY.REPLY_TO', { mention: nameOf(mention) })}
          </CText>
          <IconButton
            name="icCloseCircle"
            size={18}
            color={THEME.COLOR.grey}
            label={t('COMMUNITY.CANCEL_MENTION')}
            onPress={onCancelMention}
          />
        </BlockView>
      ) : null}
      <BlockView row style={styles.line}>
        <GrowingInput
          ref={field}
          autoFocus={hasFocus}
          value={text}
          onChangeText={setText}
          placeholder={placeholder}
          style={styles.field}
          testID="inputComment"
        />
        {text.trim() ? (
          <IconButton
            name="icSend"
            size={28}
            color={THEME.PRIMARY_COLOR}
            label={t('COMMUNITY.SEND')}
            onPress={send}
            testID="btnSendComment"
          />
        ) : null}
      </BlockView>
    </BlockView>
  );
}

/**
 * The row below a bubble is as high as its buttons, 44, so nothing jumps when they appear on a
 * pending comment. The field starts at 44 as well: one line of 20, twice 11 of padding and twice 1
 * of border.
 */
const styles = StyleSheet.create({
  comment: { paddingHorizontal: THEME.MARGIN.medium2, paddingTop: 12 },
  bubble: {
    alignSelf: 'flex-start',
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 20,
    borderTopLeftRadius: 5,
    backgroundColor: THEME.COLOR.grey2,
  },
  own: { backgroundColor: THEME.COLOR.lightOrange2 },
  name: { flexShrink: 1 },
  below: { minHeight: 44, paddingLeft: 12 },
  small: { flexDirection: 'row', alignItems: 'center', gap: 6, minWidth: 44, minHeight: 44, paddingHorizontal: 8 },
  replies: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 36, marginTop: -8, paddingLeft: 12 },
  bar: {
    ...THEME.SHADOW_FOOTER,
    paddingTop: 12,
    paddingHorizontal: THEME.MARGIN.medium2,
    backgroundColor: THEME.COLOR.white,
  },
  line: { alignItems: 'flex-end', gap: 4, marginBottom: 12 },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    maxHeight: 160,
    paddingVertical: 11,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: 20,
    backgroundColor: THEME.BG_COLOR2,
    fontSize: 14,
    lineHeight: 20,
  },
});
