import '@/components/community/texts';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { CommunityAPI } from '@/api/community';
import { ButtonHeader, PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Chip, Chips } from '@/components/choices/Chip';
import { FakeSwitch } from '@/components/choices/marks';
import { ThemedEditor } from '@/components/community/ThemedText';
import { Icon } from '@/components/images/Icon';
import { GrowingInput } from '@/components/inputs/GrowingInput';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { NotFresh } from '@/components/loaded/NotFresh';
import { BottomPanel } from '@/components/panels/BottomPanel';
import { SheetHead } from '@/components/panels/SheetHead';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import type { IconName } from '@/lib/built/icons';
import { TAG_POSITION } from '@/lib/constants/community.ts';
import { Colors } from '@/lib/constants/theme.ts';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { PermissionHelpers } from '@/lib/dialogs/permissions';
import { currentScreen, go, goBack, type ScreenProps } from '@/lib/navigation';
import { choosePhotos } from '@/lib/photos/choosePhotos';
import { ImageHelpers } from '@/lib/photos/imageHelpers';
import type { Hashtag } from '@/lib/records/campaigns.ts';
import type { NewsFeedPost } from '@/lib/records/community.ts';
import { trackingCommunityClick, trackingCommunityView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useIsHere } from '@/lib/tools/useIsHere';
import { getTextWithLocale, type PlainKey, useTranslations } from '@/lib/translations';
import { onBackKey } from '@/platform/backKey';
import { takePhoto } from '@/platform/photos';
import { AppSelector } from '@/state/app/app';
import { community, type Draft, readCommunity } from '@/state/app/communityMember';
import { useAppSelector } from '@/state/store';
import { PhotoGrid } from './PhotoGrid';
import { MOST_WIDE, SharedPost } from './PostCard';
import { addPost, changePost, checkDraft, setDraft } from './sending';

const MOST_PHOTOS = 5;
const QUALITY = 0.3;
const SIDE = THEME.MARGIN.medium2;
const EMPTY: Draft = { content: '', images: [], tags: [] };

const getTags = () => CommunityAPI.getAllTagsAPI({ displayPosition: TAG_POSITION.CREATE_UPDATE_POST });

const draftOf = ({ content, images, tagInfos, postTheme, status }: NewsFeedPost): Draft => ({
  content,
  images,
  tags: tagInfos,
  postTheme,
  isNeedHelpPost: status === 'NEED_HELP',
});

const essence = ({ content, images, tags, postTheme, isNeedHelpPost = false }: Draft) =>
  JSON.stringify([content, images, tags.map(({ _id }) => _id), postTheme?._id, isNeedHelpPost]);

interface Job {
  /** Under which name it is kept until it is sent. */
  name: string;
  title: PlainKey;
  button: PlainKey;
  before: Draft;
  /** Words alone: what is shared keeps its own photos and hashtags. */
  isRemark: boolean;
  /** The post that is changed, and the one that is shared. */
  changed?: NewsFeedPost;
  shared?: NewsFeedPost;
}

function jobOf(name: string, { data, shared }: { data?: NewsFeedPost; shared?: NewsFeedPost }): Job {
  if (data) {
    const isRemark = name === 'EditSharePostCommunity';
    const words = { title: 'EDIT_POST.TITLE', button: 'EDIT_POST.EDIT' } as const;
    return { name: data._id, ...words, before: draftOf(data), isRemark, changed: data, shared: data.shareByPostInfo };
  }
  if (shared) {
    const words = { title: 'COMMUNITY.SHARE_POST', button: 'COMMUNITY.TAB_SHARE' } as const;
    return { name: `share ${shared._id}`, ...words, before: EMPTY, isRemark: true, shared };
  }
  return {
    name: 'new',
    title: 'CREATE_NEW_POST.TITLE',
    button: 'CREATE_NEW_POST.POST',
    before: EMPTY,
    isRemark: false,
  };
}

type Change = Partial<Draft> | ((now: Draft) => Partial<Draft>);

interface EditorPart {
  draft: Draft;
  onChange: (more: Change) => void;
}

function Themes({ draft: { content, postTheme }, onChange }: EditorPart) {
  const { t } = useTranslations();
  const width = Math.min(useWindowDimensions().width, MOST_WIDE);
  const themes = useAppSelector(AppSelector.settings)?.communitySetting?.postThemes ?? [];
  return (
    <BlockView style={styles.themes}>
      <ThemedEditor
        width={width}
        themes={themes}
        theme={postTheme}
        onTheme={(theme) => onChange({ postTheme: theme })}
        value={content}
        onChangeText={(text) => onChange({ content: text })}
        placeholder={t('CREATE_NEW_POST.SHARE_FEELINGS')}
      />
    </BlockView>
  );
}

const explainHelp = () =>
  tell(
    [
      'CREATE_NEW_POST.WHAT_VINDARO_SUPPORT_1',
      'CREATE_NEW_POST.WHAT_VINDARO_SUPPORT_2',
      'CREATE_NEW_POST.WHAT_VINDARO_SUPPORT_3',
    ],
    { title: 'CREATE_NEW_POST.WHAT_VINDARO_SUPPORT', picture: 'imgCommunitySupport' },
  );

function HelpRow({ draft: { isNeedHelpPost = false }, onChange }: EditorPart) {
  const { t } = useTranslations();
  const press = () => {
    onChange({ isNeedHelpPost: !isNeedHelpPost });
    if (!isNeedHelpPost) void explainHelp();
  };
  return (
    <Touchable role="switch" aria-checked={isNeedHelpPost} onPress={press} style={styles.help} testID="switchHelp">
      <Icon name="hand-heart" size={24} />
      <CText flex>{t('CREATE_NEW_POST.SUPPORT_FROM_VINDARO')}</CText>
      <FakeSwitch value={isNeedHelpPost} />
    </Touchable>
  );
}

/** What the post is about. */
function TagStrip({ draft: { tags }, onChange }: EditorPart) {
  const { t, locale } = useTranslations();
  const [isOpen, setOpen] = useState(false);
  const { data: offered = [], hasFailed, load } = useLoaded(getTags);
  const write = ({ text }: Hashtag) => getTextWithLocale(text, locale).replace(/^#/, '');
  const without = (tag: Hashtag) => tags.filter(({ _id }) => _id !== tag._id);
  const toggle = (tag: Hashtag) => {
    const others = without(tag);
    onChange({ tags: others.length < tags.length ? others : [...tags, tag] });
  };
  return (
    <Needed text={!tags.length && t('CREATE_NEW_POST.NEEDS_HASHTAG')} style={styles.strap}>
      <BlockView row horizontal gap={12}>
        <Touchable
          onPress={() => setOpen(true)}
          style={[styles.add, !tags.length && styles.fill]}
          testID="btnAddHashtag"
        >
          <Icon name="iconHashtag" size={18} color={THEME.PRIMARY_COLOR} />
          <CText bold color={THEME.PRIMARY_COLOR}>
            {t(tags.length ? 'CREATE_NEW_POST.CREATE_HASHTAG' : 'CREATE_NEW_POST.CREATE_HASHTAG_POST')}
          </CText>
        </Touchable>
        {tags.length > 0 ? (
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tags}>
            {tags.map((tag) => (
              <BlockView key={tag._id} style={styles.tag}>
                <CText bold color={Colors.primary800}>
                  {write(tag)}
                </CText>
                <Touchable
                  hitSlop={12}
                  onPress={() => onChange({ tags: without(tag) })}
                  aria-label={`${t('REMOVE')}: ${write(tag)}`}
                  style={styles.remove}
                >
                  <Icon bold name="icClose" size={10} color={THEME.COLOR.white} />
                </Touchable>
              </BlockView>
            ))}
          </ScrollView>
        ) : null}
      </BlockView>
      <BottomPanel
        isFlush
        isVisible={isOpen}
        label={t('CREATE_NEW_POST.LABEL_HASHTAG')}
        onLeave={() => setOpen(false)}
        header={<SheetHead title={t('CREATE_NEW_POST.LABEL_HASHTAG')} onClose={() => setOpen(false)} />}
        footer={
          <BottomView>
            <PrimaryButton title={t('CONFIRM')} onPress={() => setOpen(false)} testID="btnConfirmHashtags" />
          </BottomView>
        }
      >
        <BlockView padding={SIDE}>
          {hasFailed ? <NotFresh text="STATE.FAILED_TITLE" onRetry={load} /> : null}
          <Chips>
            {offered.map((tag) => (
              <Chip
                key={tag._id}
                title={write(tag)}
                isChosen={tags.some(({ _id }) => _id === tag._id)}
                onPress={() => toggle(tag)}
                testID={`pick_${tag._id}`}
              />
            ))}
          </Chips>
        </BlockView>
      </BottomPanel>
    </Needed>
  );
}

function Tools({ draft: { images, postTheme }, onChange, canTheme }: EditorPart & { canTheme: boolean }) {
  const { t } = useTranslations();
  const themes = useAppSelector(AppSelector.settings)?.communitySetting?.postThemes ?? [];
  const left = MOST_PHOTOS - images.length;
  // What the customer has picked joins what is there by then.
  const add = async (get: () => Promise<(string | undefined)[]>) => {
    const paths = await get().catch(() => []);
    const photos = paths.flatMap((path) => {
      const uri = path && ImageHelpers.convertPathToUri(path);
      return uri ? [{ imageUrl: uri, thumbnailUrl: uri }] : [];
    });
    if (photos.length > 0) onChange((now) => ({ images: [...now.images, ...photos].slice(0, MOST_PHOTOS) }));
  };
  const whenFree = (open: () => unknown) => () =>
    left > 0 ? void open() : void tell('CREATE_NEW_POST.MOST_PHOTOS', { values: { t: MOST_PHOTOS } });
  const tools: { name: string; icon: IconName; title: PlainKey; isOn?: boolean; onPress: () => void }[] = [
    {
      name: 'btnPhotos',
      icon: 'iconImage',
      title: 'CREATE_NEW_POST.PHOTOS',
      onPress: whenFree(() =>
        PermissionHelpers.checkRequestPhotoLibrary({
          onGranted: () => void add(() => choosePhotos(left, QUALITY)),
        }),
      ),
    },
    {
      name: 'btnCamera',
      icon: 'camera',
      title: 'CREATE_NEW_POST.CAMERA',
      onPress: whenFree(() =>
        PermissionHelpers.checkRequestCamera({
          onGranted: () => void add(async () => [await takePhoto({ quality: QUALITY })]),
        }),
      ),
    },
    ...(canTheme && themes.length > 0
      ? [
          {
            name: 'btnTheme',
            icon: 'icPostTheme' as const,
            title: 'CREATE_NEW_POST.THEME' as const,
            isOn: Boolean(postTheme),
            onPress: () => onChange({ postTheme: postTheme ? undefined : themes[0] }),
          },
        ]
      : []),
  ];
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.tools}
      contentContainerStyle={styles.toolRow}
    >
      {tools.map(({ name, icon, title, isOn, onPress }) => (
        <Touchable
          key={name}
          hitSlop={2}
          onPress={onPress}
          aria-pressed={isOn}
          style={[styles.tool, isOn && styles.toolOn]}
          testID={name}
        >
          <Icon name={icon} size={20} color={isOn ? THEME.COLOR.white : THEME.PRIMARY_COLOR} />
          <CText size={16} bold={isOn} color={isOn ? THEME.COLOR.white : THEME.COLOR.black}>
            {t(title)}
          </CText>
        </Touchable>
      ))}
    </ScrollView>
  );
}

type EditorProps = ScreenProps<'CreateNewPostCommunity' | 'EditPostCommunity' | 'EditSharePostCommunity'>;

/** A new post, an old one, or words to go with somebody else's. What is written is kept until it has arrived. */
export default function PostEditor({ route: { name: screen, params } }: EditorProps) {
  const { t } = useTranslations();
  const width = Math.min(useWindowDimensions().width, MOST_WIDE);
  // It stays what it was opened for.
  const [job] = useState(() => jobOf(screen, (params ?? {}) as Parameters<typeof jobOf>[1]));
  const { name, before, isRemark, changed, shared } = job;
  const draft = useAppSelector(community.select(({ drafts }) => drafts[name])) ?? before;
  const canAskForHelp = useAppSelector(AppSelector.settings)?.communitySetting?.isVindaroHelpEnabled;
  const isHere = useIsHere();
  // Chosen photos may take their time: others have come meanwhile, more was written, or the editor is closed.
  const change = (more: Change) => {
    if (!isHere.current) return;
    const now = readCommunity().drafts[name] ?? before;
    setDraft(name, { ...now, ...(typeof more === 'function' ? more(now) : more) });
  };
  const hasChanged = essence(draft) !== essence(before);
  const hasContent = Boolean(draft.content.trim() || draft.images.length);
  const isThemed = Boolean(draft.postTheme) && !changed;
  useEffect(() => void checkDraft(name), [name]);
  useEffect(() => trackingCommunityView({ screenName: changed ? 'EditPost' : 'CreatePost' }), [changed]);

  const leave = async () => {
    if (hasChanged) {
      const question = changed ? 'EDIT_POST.CANCEL_POST_MESSAGE' : 'CREATE_NEW_POST.CANCEL_POST_MESSAGE';
      const answer = await ask(question, { stay: 'COMMUNITY.KEEP_WRITING', discard: 'COMMUNITY.DISCARD' });
      if (!changed) {
        trackingCommunityClick({ screenName: 'CreatePost', action: answer === 'discard' ? 'Back' : 'CancelBack' });
      }
      if (answer !== 'discard') return;
    }
    setDraft(name, undefined);
    goBack();
  };
  const pressBack = useEffectEvent(() => {
    if (currentScreen()?.name !== screen) return false;
    void leave();
    return true;
  });
  useEffect(() => (hasChanged ? onBackKey(() => pressBack()) : undefined), [hasChanged]);

  const clear = async () => {
    const answer = await ask('CREATE_NEW_POST.DELETE_CONTENT_MESSAGE', { keep: 'ANSWER.KEEP', clear: 'DELETE' });
    if (answer === 'clear') change({ content: '', images: [] });
  };
  const send = () => {
    goBack();
    if (changed) return void changePost(changed, draft);
    addPost(draft, shared);
    setDraft(name, undefined);
  };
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
            <Tools draft={draft} onChange={change} canTheme={!changed} />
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

const styles = StyleSheet.create({
  fill: { flex: 1 },
  wide: { marginHorizontal: -SIDE },
  content: { gap: THEME.MARGIN.large, paddingTop: THEME.MARGIN.medium2 },
  field: {
    minHeight: 72,
    fontSize: 16,
    lineHeight: 24,
  },
  themes: { marginTop: -SIDE, marginHorizontal: -SIDE },
  help: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: SIDE,
    borderRadius: 15,
    backgroundColor: THEME.COLOR.grey2,
  },
  clear: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 6 },
  bottom: { borderTopWidth: 4, borderTopColor: THEME.COLOR.lightOrange4, backgroundColor: THEME.COLOR.white },
  strap: {
    marginHorizontal: SIDE,
    paddingVertical: 6,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 36,
    marginVertical: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: 60,
  },
  tags: { gap: 12, paddingVertical: 6, paddingRight: 8 },
  tag: {
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: 14,
    borderRadius: 60,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  remove: {
    position: 'absolute',
    top: -6,
    right: -6,
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: THEME.COLOR.black3,
  },
  tools: { flexGrow: 0 },
  toolRow: { gap: 8, paddingVertical: 12, paddingHorizontal: SIDE },
  tool: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 40,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: 60,
  },
  toolOn: { backgroundColor: THEME.PRIMARY_COLOR },
});
