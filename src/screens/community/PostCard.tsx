/*
 * Draws one post as a card for lists: its author, its body, the buttons below it and, while it
 * waits to be sent, a veil on top. A post marked as hidden is replaced by a notice with ways to
 * undo that or to report it. The body is exported on its own, so that the post's page can show it
 * in full with its own comment handler. No state is kept here: what is drawn follows from the post
 * and the props, and presses are handed on to the actions, the choices and the sending of posts.
 */
import { memo } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Spinner } from '@/components/blocks/Spinner';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { Colors } from '@/lib/constants/theme.ts';
import type { NewsFeedPost } from '@/lib/records/community.ts';
import type { PostScreen } from '@/lib/reports/table';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { likePost, openPost, openProfile, sharePost } from './actions';
import { askAboutPost, reportPost, showPostAgain } from './choices';
import { PhotoGrid } from './PhotoGrid';
import { type BodyProps, Hashtags, MOST_WIDE, SharedPost, Words } from './PostContent';
import { PersonLine, useCanFollow } from './people';
import { giveUpPost, sendPost } from './sending';
import { getPostingTime } from './words';

const SIDE = THEME.MARGIN.medium2;

interface PillProps {
  icon: 'iconHeart' | 'iconComment' | 'iconShare';
  label: string;
  /**
   * When given, it is drawn beside the icon and serves as the accessible name, so no aria-label is
   * set. Without it, the label stands in, followed by the count if there is one: "Comments: 3", or
   * just "Comments" at zero.
   */
  word?: string;
  /**
   * Zero is not drawn, and neither is the divider before it.
   */
  count: number;
  /**
   * Left undefined for buttons that cannot be switched on, so that aria-pressed is not set and
   * they are not announced as toggles.
   */
  isGiven?: boolean;
  onPress: () => unknown;
  testID: string;
}

const ActionPill = ({ icon, label, word, count, isGiven, onPress, testID }: PillProps) => (
  <Touchable
    hitSlop={4}
    onPress={onPress}
    // What it says in words needs no other name.
    aria-label={word ? undefined : count ? `${label}: ${count}` : label}
    aria-pressed={isGiven}
    style={[styles.pill, isGiven && styles.given]}
    testID={testID}
  >
    <Icon name={icon} filled={isGiven} size={20} color={isGiven ? THEME.PRIMARY_COLOR : THEME.COLOR.black} />
    {word ? (
      <CText bold={isGiven} color={isGiven ? Colors.primary800 : undefined}>
        {word}
      </CText>
    ) : null}
    {word && count ? <BlockView width={1} height={16} backgroundColor={THEME.BORDER_LIGTH_GRAY} /> : null}
    {count ? <CText>{count}</CText> : null}
  </Touchable>
);

/**
 * Like and comment are offered on each post, sharing on some: a post with the status NEED_HELP
 * cannot be shared. Like is the one pill with a visible word and a pressed state.
 */
function Actions({ post, entryPoint, onComment }: PostBodyProps) {
  const { t } = useTranslations();
  // With what it shares gone, there is nothing to pass on.
  const canShare = post.status !== 'NEED_HELP' && (!post.sharedByPostId || post.shareByPostInfo);
  return (
    <BlockView row wrap gap={SIDE} padding={{ horizontal: SIDE }}>
      <ActionPill
        icon="iconHeart"
        label={t('COMMUNITY.ACTION_LIKE')}
        word={t('COMMUNITY.ACTION_LIKE')}
        count={post.numberOfLikes}
        isGiven={post.isLiked}
        onPress={() => likePost(post, entryPoint)}
        testID="btnLike"
      />
      <ActionPill
        icon="iconComment"
        label={t('COMMUNITY.COMMENTS')}
        count={post.numberOfComments}
        onPress={onComment}
        testID="btnComment"
      />
      {canShare ? (
        <ActionPill
          icon="iconShare"
          label={t('COMMUNITY.TAB_SHARE')}
          count={post.numberOfShares}
          onPress={() => sharePost(post)}
          testID="btnShare"
        />
      ) : null}
    </BlockView>
  );
}

/**
 * The width is left out because the body measures the window itself.
 */
interface PostBodyProps extends Omit<BodyProps, 'width'> {
  /**
   * The caller decides what commenting means: a card opens the post's page, while that page moves
   * the focus to its own field.
   */
  onComment: () => unknown;
  entryPoint: PostScreen;
}

/** What a post holds below its author; on its own page in full. */
export function PostBody({ post, isWhole, onComment, entryPoint }: PostBodyProps) {
  // A window 1024 wide still counts as 430. Text and photos are measured with this number, so it
  // has to match the frame that the content is drawn in.
  const width = Math.min(useWindowDimensions().width, MOST_WIDE);
  // It can be missing although sharedByPostId is set. Then the post did share something, but there
  // is nothing left to show of it. Both fields are looked at below to tell this from a post that
  // shares nothing.
  const { shareByPostInfo: shared } = post;
  const words = <Words post={post} width={width} isWhole={isWhole} />;
  // Without content no text area is drawn, so no empty pressable is left behind. The text opens
  // the post in a list, but not where it is already shown whole. Hashtags of the post itself give
  // way to those of a shared post, which SharedPost draws inside its own box; if the shared post
  // is gone, the post's own hashtags come back.
  return (
    <BlockView gap={12}>
      {!post.content ? null : isWhole ? (
        words
      ) : (
        <Touchable onPress={() => openPost(post, entryPoint)} testID="postBody">
          {words}
        </Touchable>
      )}
      {post.images?.length ? (
        <BlockView padding={{ horizontal: SIDE }}>
          <PhotoGrid width={width - 2 * SIDE} images={post.images} />
        </BlockView>
      ) : null}
      {shared || post.sharedByPostId ? (
        <SharedPost post={shared} entryPoint={entryPoint} width={width} isWhole={isWhole} />
      ) : null}
      {shared ? null : <Hashtags tags={post.tagInfos} />}
      <Actions post={post} entryPoint={entryPoint} onComment={onComment} />
    </BlockView>
  );
}

/** Takes the place of a post that the customer has put out of sight. */
function HiddenPost({ post, canHide }: Pick<PostCardProps, 'post' | 'canHide'>) {
  const { t } = useTranslations();
  // The bottom border is as thick and has the same colour as that of a card, so the notice
  // separates from its neighbours in the same way.
  return (
    <BlockView gap={12} style={styles.hidden}>
      <BlockView row horizontal gap={12}>
        <Picture name="imgHidden" width={48} height={48} />
        <BlockView flex>
          <CText bold>{t('COMMUNITY.POST_HAS_BEEN_HIDDEN')}</CText>
          <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
            {t('COMMUNITY.DES_POST_HAS_BEEN_HIDDEN')}
          </CText>
        </BlockView>
      </BlockView>
      <BlockView row gap={12}>
        <Touchable onPress={() => showPostAgain(post)} style={styles.pill} testID="btnUndoHide">
          <Icon name="icUndo" size={20} />
          <CText bold>{t('COMMUNITY.UNDO_POST')}</CText>
        </Touchable>
        <Touchable onPress={() => reportPost(post, canHide)} style={styles.pill} testID="btnReportHidden">
          <Icon name="iconFlag" size={20} />
          <CText bold>{t('COMMUNITY.LABEL_REPORT')}</CText>
        </Touchable>
      </BlockView>
    </BlockView>
  );
}

/** Lies over a post until the backend has it. */
function OnItsWay({ id, isSending }: { id: string; isSending: boolean }) {
  const { t } = useTranslations();
  // While sending there is just a spinner. After a failure the same id serves both ways out:
  // sending again or giving the post up.
  return (
    <BlockView
      center
      style={[StyleSheet.absoluteFill, styles.veil]}
      role="status"
      aria-label={t('COMMUNITY.ON_ITS_WAY')}
    >
      {isSending ? (
        <Spinner />
      ) : (
        <>
          <IconButton
            bold
            name="icReload"
            size={24}
            color={THEME.COLOR.white}
            label={t('STATE.TRY_AGAIN')}
            onPress={() => sendPost(id)}
            style={styles.again}
            testID="btnSendAgain"
          />
          <Touchable hitSlop={6} onPress={() => giveUpPost(id)} style={[styles.pill, styles.giveUp]} testID="btnGiveUp">
            <Icon name="imgIconDelete" size={18} color={THEME.COLOR.black} />
            <CText bold>{t('CREATE_NEW_POST.CANCEL_POST')}</CText>
          </Touchable>
        </>
      )}
    </BlockView>
  );
}

/**
 * The card is memoized and its props are compared shallowly. A post that is changed in place would
 * not redraw it; pass a new object instead.
 */
interface PostCardProps {
  post: NewsFeedPost;
  /**
   * Names the screen that the card stands on, and is handed along with the actions started from
   * it.
   */
  entryPoint: PostScreen;
  /** Not yet with the backend. */
  waiting?: 'sending' | 'failed';
  /** Where posts can be put out of sight. */
  canHide?: boolean;
  /** Its author is who the page is about. */
  isAtHome?: boolean;
}

/** One post in a list. */
export const PostCard = memo(function PostCard({ post, entryPoint, waiting, canHide, isAtHome }: PostCardProps) {
  const { t, locale } = useTranslations();
  const { userInfo, isOwner, isPinned } = post;
  // The hook has to stay first in this chain. Behind isOwner or isAtHome it would be skipped in
  // some renders, which breaks the order of hooks.
  const canFollow = useCanFollow(userInfo._id) && !isOwner && !isAtHome;
  // This return comes after the hooks for the same reason: a post can be hidden and shown again
  // while its card stays mounted.
  if (post.isHidden) return <HiddenPost post={post} canHide={canHide} />;
  // On the author's own page the name is not pressable, as it would lead to where the reader
  // already is. The veil comes last among the children, so that it lies over the rest.
  return (
    <BlockView gap={12} style={styles.card} testID={`post_${post._id}`}>
      <BlockView row padding={{ horizontal: SIDE }}>
        <PersonLine
          person={userInfo}
          detail={getPostingTime(post.createdAt, locale)}
          canFollow={canFollow}
          onPress={isAtHome ? undefined : () => openProfile(userInfo._id, entryPoint)}
        />
        {isPinned ? <Icon name="icPin" size={18} label={t('COMMUNITY.PINNED')} style={styles.pin} /> : null}
        <IconButton
          name="icOptions"
          label={t('COMMUNITY.OPTIONS')}
          onPress={() => askAboutPost(post, entryPoint, canHide)}
          style={styles.options}
          testID="btnOptions"
        />
      </BlockView>
      <PostBody post={post} entryPoint={entryPoint} onComment={() => openPost(post, entryPoint, true)} />
      {waiting ? <OnItsWay id={post._id} isSending={waiting === 'sending'} /> : null}
    </BlockView>
  );
});

/**
 * The pill is the base for the action buttons, those of the hidden notice and the one to give up.
 * The entries given and giveUp are put after it in a style array, so that their values win.
 */
const styles = StyleSheet.create({
  card: {
    paddingTop: SIDE,
    paddingBottom: 12,
    backgroundColor: THEME.COLOR.white,
    borderBottomWidth: 8,
    borderBottomColor: THEME.COLOR.lightOrange4,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 36,
    paddingHorizontal: 12,
    borderRadius: 60,
    backgroundColor: THEME.COLOR.grey2,
  },
  given: { backgroundColor: THEME.COLOR.lightOrange2 },
  pin: { marginTop: 12 },
  options: { marginRight: -12 },
  hidden: {
    padding: SIDE,
    backgroundColor: THEME.BG_COLOR2,
    borderBottomWidth: 8,
    borderBottomColor: THEME.COLOR.lightOrange4,
  },
  veil: { backgroundColor: 'rgba(255, 255, 255, 0.8)' },
  again: { width: 56, height: 56, borderRadius: 28, backgroundColor: THEME.PRIMARY_COLOR },
  giveUp: { position: 'absolute', top: 12, right: SIDE },
});
