/*
 * Holds the pieces of a post's content that the card, the post's page and the editor have in
 * common: its words, its hashtags and the post it shares. Words are drawn on a theme, in full or
 * cut to fit a list. SharedPost puts the same pieces into a box of its own and subtracts its
 * margins from the width it is given. It does not go on to what that post shares in turn, so the
 * nesting ends after one level.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { ThemedText } from '@/components/community/ThemedText';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { go } from '@/lib/navigation';
import type { Hashtag } from '@/lib/records/campaigns.ts';
import type { NewsFeedPost } from '@/lib/records/community.ts';
import type { PostScreen } from '@/lib/reports/table';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { openPost, openProfile } from './actions';
import { PhotoGrid } from './PhotoGrid';
import { PersonLine, useCanFollow } from './people';
import { boldParts, getPostingTime, shorten } from './words';

const SIDE = THEME.MARGIN.medium2;
/** The frame that a wide window shows. */
export const MOST_WIDE = 430;

/**
 * The parts are nested in one text, so they run on as a single paragraph. The index will do as key
 * because the parts are derived afresh from the text and hold no state.
 */
export const BoldText = ({ text, size = 14 }: { text: string; size?: number }) => (
  <CText size={size}>
    {boldParts(text).map((part, index) => (
      <CText key={index} size={size} bold={part.isBold}>
        {part.text}
      </CText>
    ))}
  </CText>
);

export interface BodyProps {
  post: NewsFeedPost;
  width: number;
  isWhole?: boolean;
}

/** Whole, or as much as a list has room for. */
export function Words({ post: { content, postTheme }, width, isWhole }: BodyProps) {
  const { t } = useTranslations();
  if (!content) return null;
  // A themed text is shown whole even in a list. It is bold throughout, so the ** marks are taken
  // out. Up to 160 characters are set in size 20, longer texts in 14.
  if (postTheme) {
    return (
      <ThemedText theme={postTheme} width={width}>
        <CText bold center size={content.length > 160 ? 14 : 20} style={styles.themed}>
          {content.replaceAll('**', '')}
        </CText>
      </ThemedText>
    );
  }
  const { text, isLong } = isWhole ? { text: content, isLong: false } : shorten(content, width);
  // The words for more have no press handler; the pressable around the text, set by the caller,
  // reacts to them.
  return (
    <BlockView padding={{ horizontal: SIDE }}>
      <BoldText text={text} />
      {isLong ? (
        <CText bold right color={THEME.SECONDARY_COLOR}>
          {t('SEE_MORE')}
        </CText>
      ) : null}
    </BlockView>
  );
}

/**
 * The default covers undefined, not null.
 */
export function Hashtags({ tags = [] }: { tags: readonly Hashtag[] | undefined }) {
  const { locale } = useTranslations();
  if (tags.length === 0) return null;
  // The icon stands for the sign of all tags, so one leading # is taken off each: "#home" becomes
  // "home". Three tags get two dividers.
  return (
    <BlockView row wrap horizontal gap={8} padding={{ horizontal: SIDE }}>
      <Icon name="iconHashtag" size={18} color={THEME.PRIMARY_COLOR} />
      {tags.map((tag, index) => (
        <BlockView key={tag._id} row horizontal gap={8}>
          {index > 0 ? <BlockView width={1} height={16} backgroundColor={THEME.BORDER_LIGTH_GRAY} /> : null}
          <Touchable hitSlop={10} onPress={() => go('TabCommunity', { defaultTagId: tag._id })}>
            <CText bold color={THEME.PRIMARY_COLOR}>
              {getTextWithLocale(tag.text, locale).replace(/^#/, '')}
            </CText>
          </Touchable>
        </BlockView>
      ))}
    </BlockView>
  );
}

interface SharedPostProps extends Omit<BodyProps, 'post'> {
  post: NewsFeedPost | undefined;
  /**
   * Left out by the editor, which shows the shared post as a preview.
   */
  entryPoint?: PostScreen;
}

/** The post that another one shares, or a word that it is gone. */
export function SharedPost({ post, entryPoint, width, isWhole }: SharedPostProps) {
  const { t, locale } = useTranslations();
  // The hook must run even without a post, hence the fallback id. The result is not used then,
  // because the next branch returns first.
  const canFollow = useCanFollow(post?.userInfo._id ?? '') && !post?.isOwner;
  // What is left inside the box's outer margins. The photos lose the same again to the inner
  // padding, so they get the width less four times SIDE.
  const room = width - 2 * SIDE;
  if (!post) {
    return (
      <BlockView row horizontal gap={12} style={[styles.shared, styles.gone]}>
        <Picture name="imgEmptyNews" width={48} height={48} />
        <BlockView flex>
          <CText bold>{t('COMMUNITY.POST_EMPTY_TITLE')}</CText>
          <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
            {t('COMMUNITY.POST_EMPTY_CONTENT')}
          </CText>
        </BlockView>
      </BlockView>
    );
  }
  return (
    <BlockView gap={12} style={styles.shared}>
      <BlockView padding={{ horizontal: SIDE }}>
        <PersonLine
          person={post.userInfo}
          detail={getPostingTime(post.createdAt, locale)}
          canFollow={canFollow}
          onPress={() => openProfile(post.userInfo._id, entryPoint)}
        />
      </BlockView>
      <Touchable onPress={() => openPost(post, entryPoint)} style={styles.body} testID="sharedPost">
        <Words post={post} width={room} isWhole={isWhole} />
      </Touchable>
      {post.images?.length ? (
        <BlockView padding={{ horizontal: SIDE }}>
          <PhotoGrid width={room - 2 * SIDE} images={post.images} />
        </BlockView>
      ) : null}
      <Hashtags tags={post.tagInfos} />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  body: { gap: 12 },
  themed: { paddingVertical: 40, paddingHorizontal: 40 },
  shared: {
    marginHorizontal: SIDE,
    paddingVertical: 12,
    borderRadius: 15,
    backgroundColor: THEME.BG_COLOR2,
    overflow: 'hidden',
  },
  gone: { paddingHorizontal: SIDE, borderWidth: 1, borderColor: THEME.BORDER_COLOR },
});
