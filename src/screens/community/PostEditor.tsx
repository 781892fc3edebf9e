/*
 * Writes a new post, changes an old one or adds words to a shared one, all in the same form. The
 * route is turned into a job once, and that names the draft in the community store under which the
 * text, photos and tags are kept. Each input goes through one function that merges its part into
 * the stored draft, and the form is drawn from there. Sending hands the draft over after going
 * back; leaving asks first if something has changed, then drops it.
 */
import '@/components/community/texts';
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { ButtonHeader } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { GrowingInput } from '@/components/inputs/GrowingInput';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { ask } from '@/lib/dialogs/dialogs';
import { go, goBack, type ScreenProps } from '@/lib/navigation';
import type { NewsFeedPost } from '@/lib/records/community.ts';
import { trackingCommunityClick, trackingCommunityView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useIsHere } from '@/lib/tools/useIsHere';
import { type PlainKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { community, type Draft, readCommunity } from '@/state/app/communityMember';
import { useAppSelector } from '@/state/store';
import { type Change, HelpRow, TagStrip, Themes, Tools } from './EditorParts';
import { PhotoGrid } from './PhotoGrid';
import { MOST_WIDE, SharedPost } from './PostContent';
import { addPost, changePost, checkDraft, describePost, setDraft } from './sending';

const SIDE = THEME.MARGIN.medium2;
/**
 * The starting point for new posts and shares alike. It is one object for them all, so it must not
 * be changed in place.
 */
const EMPTY: Draft = { content: '', images: [], tags: [] };

/**
 * Fills in what a post may lack, so that it can be compared with a draft and edited like one.
 */
const draftOf = ({ content = '', images = [], tagInfos: tags = [], postTheme, status }: NewsFeedPost): Draft => ({
  content,
  images,
  tags,
  postTheme,
  isNeedHelpPost: status === 'NEED_HELP',
});

/**
 * Two drafts count as equal when these strings match. Tags and theme are reduced to their ids, and
 * a missing help flag equals false, so switching it on and off again is no change. Order matters
 * for photos and tags.
 */
const essence = ({ content, images, tags, postTheme, isNeedHelpPost = false }: Draft) =>
  JSON.stringify([content, images, tags.map(({ _id }) => _id), postTheme?._id, isNeedHelpPost]);

interface Job {
  /** Under which name it is kept until it is sent. */
  name: string;
  title: PlainKey;
  button: PlainKey;
  /**
   * What the draft is compared with, and what is shown as long as nothing is stored under the
   * name.
   */
  before: Draft;
  /** Words alone: what is shared keeps its own photos and hashtags. */
  isRemark: boolean;
  /** The post that is changed, and the one that is shared. */
  changed?: NewsFeedPost;
  /**
   * Can be missing when an old remark is edited whose shared post is gone.
   */
  shared?: NewsFeedPost;
}

/**
 * An existing post takes precedence over one to share. Only the route name tells whether an old
 * post is a remark on another.
 */
function jobOf(name: string, { data, shared }: { data?: NewsFeedPost; shared?: NewsFeedPost }): Job {
  if (data) {
    const isRemark = name === 'EditSharePostCommunity';
    const words = { title: 'EDIT_POST.TITLE', button: 'EDIT_POST.EDIT' } as const;
    return { name: data._id, ...words, before: draftOf(data), isRemark, changed: data, shared: data.shareByPostInfo };
  }
  if (shared) {
    const words = { title: 'COMMUNITY.SHARE_POST', button: 'COMMUNITY.TAB_SHARE' } as const;
    // The prefix keeps drafts apart: sharing post p1 is stored under "share p1", while editing p1
    // itself uses "p1".
    return { name: `share ${shared._id}`, ...words, before: EMPTY, isRemark: true, shared };
  }
  // New posts have this one name in common, so an unfinished one is found again when the editor is
  // next opened.
  return {
    name: 'new',
    title: 'CREATE_NEW_POST.TITLE',
    button: 'CREATE_NEW_POST.POST',
    before: EMPTY,
    isRemark: false,
  };
}

type EditorProps = ScreenProps<'CreateNewPostCommunity' | 'EditPostCommunity' | 'EditSharePostCommunity'>;

/** A new post, an old one, or words to go with somebody else's. What is written is kept until it has arrived. */
export default function PostEditor({ route: { name: screen, params } }: EditorProps) {
  const { t } = useTranslations();
  const width = Math.min(useWindowDimensions().width, MOST_WIDE);
  // It stays what it was opened for.
  const [job] = useState(() => jobOf(screen, (params ?? {}) as Parameters<typeof jobOf>[1]));
  const { name, before, isRemark, changed, shared } = job;
  // Nothing is stored until the first change; up to then the starting point is shown.
  const draft = useAppSelector(community.select(({ drafts }) => drafts[name])) ?? before;
  const canAskForHelp = useAppSelector(AppSelector.settings)?.communitySetting?.isVindaroHelpEnabled;
  const isHere = useIsHere();
  // Chosen photos may take their time: others have come meanwhile, more was written, or the editor is closed.
  const change = (more: Change) => {
    // A late change would otherwise bring back a draft that sending or leaving has just removed.
    if (!isHere.current) return;
    // Read from the store and not from the draft of this render, which may be outdated. If "Hi"
    // was typed while photos were being picked, a function that adds to the current photos leaves
    // "Hi" in place.
    const now = readCommunity().drafts[name] ?? before;
    setDraft(name, { ...now, ...(typeof more === 'function' ? more(now) : more) });
  };
  // Compared by value: typing a letter and deleting it again leaves nothing to ask about or to
  // save.
  const hasChanged = essence(draft) !== essence(before);
  // Spaces alone do not count, one photo does. Tags or a theme alone are not enough.
  const hasContent = Boolean(draft.content.trim() || draft.images.length);
  // The themed editor is for new posts. An old post with a theme gets the plain field, and the
  // tools below are left out for it.
  const isThemed = Boolean(draft.postTheme) && !changed;
  useEffect(() => void checkDraft(name), [name]);
  const entryPoint = params && 'entryPoint' in params ? params.entryPoint : undefined;
  useEffect(
    () => trackingCommunityView({ screenName: changed ? 'EditPost' : 'CreatePost', entryPoint }),
    [changed, entryPoint],
  );

  const leave = async () => {
    if (hasChanged) {
      const question = changed ? 'EDIT_POST.CANCEL_POST_MESSAGE' : 'CREATE_NEW_POST.CANCEL_POST_MESSAGE';
      const answer = await ask(question, { keep: 'COMMUNITY.KEEP_WRITING', discard: 'COMMUNITY.DISCARD' });
      if (!changed) {
        const additionalInfo = describePost(draft, draft.images);
        trackingCommunityClick('CreatePost', answer === 'discard' ? 'Back' : 'CancelBack', { additionalInfo });
      }
      // Anything but a clear discard keeps the editor open, and the draft with it.
      if (answer !== 'discard') return;
    }
    // Also needed when nothing has changed, because opening the photos stores a copy of the
    // starting point.
    setDraft(name, undefined);
    goBack();
  };

  // Empties the words and photos; tags, theme and help flag stay, since the change is merged into
  // the draft.
  const clear = async () => {
    const answer = await ask('CREATE_NEW_POST.DELETE_CONTENT_MESSAGE', { keep: 'ANSWER.KEEP', clear: 'DELETE' });
    if (answer === 'clear') change({ content: '', images: [] });
  };
  // For a changed post the draft is not removed here. For a new or shared one it is handed to
  // addPost first and then taken out of the store, which frees the name for the next post.
  const send = () => {
    goBack();
    if (changed) return void changePost(changed, draft);
    addPost(draft, shared);
    setDraft(name, undefined);
  };
  // The hint that content is needed is passed for posts that have none. A remark may stay empty,
  // because the shared post is its content.
  const content = (
    <Needed text={!isRemark && !hasContent && t('CREATE_NEW_POST.NEEDS_CONTENT')}>
      {isThemed ? (
        <Themes draft={draft} onChange={change} />
      ) : (
        <GrowingInput
          scrollEnabled={false}
          autoFocus={isRemark}
          value={draft.content}
          onChangeText={(text) => change({ content: text })}
          placeholder={t('CREATE_NEW_POST.SHARE_FEELINGS')}
          style={styles.field}
          testID="inputPost"
        />
      )}
    </Needed>
  );
  // The field is built once and placed either above or below the help row, depending on the theme.
  // The send button is disabled just for an old post without changes. Remarks have no bar for tags
  // and tools.
  return (
    <Screen
      title={t(job.title)}
      onBack={leave}
      action={
        <ButtonHeader
          isSubmit
          title={t(job.button)}
          disabled={Boolean(changed) && !hasChanged}
          onPress={send}
          testID="btnSendPost"
        />
      }
      contentStyle={styles.content}
      bar={
        isRemark ? undefined : (
          <BlockView inset="bottom" style={styles.bottom}>
            <TagStrip draft={draft} onChange={change} />
            {changed?.postTheme ? null : <Tools draft={draft} onChange={change} canTheme={!changed} />}
          </BlockView>
        )
      }
      testID="postEditor"
    >
      {isThemed ? content : null}
      {!changed && !isRemark && canAskForHelp ? <HelpRow draft={draft} onChange={change} /> : null}
      {changed?.status === 'NEED_HELP' ? (
        <CText color={THEME.PRIMARY_COLOR}>{`# ${t('CREATE_NEW_POST.SUPPORT_FROM_VINDARO')}`}</CText>
      ) : null}
      {isThemed ? null : content}
      {isRemark ? (
        <BlockView style={styles.wide}>
          <SharedPost post={shared} width={width} />
        </BlockView>
      ) : (
        <PhotoGrid
          width={width - 2 * SIDE}
          images={draft.images}
          onPress={(initialIndex) => {
            // The photos of a post that is opened anew are not a draft yet.
            change({});
            go('ModifyImagesCommunity', { draft: name, initialIndex });
          }}
        />
      )}
      {hasContent ? (
        <Touchable hitSlop={8} onPress={clear} style={styles.clear} testID="btnClearContent">
          <BlockView center round={18} backgroundColor={THEME.COLOR.lightGrey5}>
            <Icon bold name="icClose" size={10} color={THEME.COLOR.white} />
          </BlockView>
          <CText color={THEME.COLOR.black3}>{t('CREATE_NEW_POST.CLEAR_CONTENT')}</CText>
        </Touchable>
      ) : null}
    </Screen>
  );
}

/**
 * The negative margin of wide lets the shared post span the full width that it is given, as it
 * sets its own margins.
 */
const styles = StyleSheet.create({
  wide: { marginHorizontal: -SIDE },
  content: { gap: THEME.MARGIN.large, paddingTop: THEME.MARGIN.medium2 },
  field: {
    minHeight: 72,
    fontSize: 16,
    lineHeight: 24,
  },
  clear: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 6 },
  bottom: { borderTopWidth: 4, borderTopColor: THEME.COLOR.lightOrange4, backgroundColor: THEME.COLOR.white },
});
