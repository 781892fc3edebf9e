/*
 * Provides the parts from which a post is edited: the text on a theme, the switch for help, the
 * hashtags and the tools for photos and themes. The parts hold no copy of the post: each reads the
 * draft it is given and hands its changes to onChange, and the new draft comes back as a prop.
 * Changes are partial, so a part names just the fields it touches. Photos arrive after a wait and
 * are therefore handed over as a function of the draft at that time.
 */
import '@/components/community/texts';
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { CommunityAPI } from '@/api/community';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Chip, Chips } from '@/components/choices/Chip';
import { FakeSwitch } from '@/components/choices/marks';
import { ThemedEditor } from '@/components/community/ThemedText';
import { Icon } from '@/components/images/Icon';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { NotFresh } from '@/components/loaded/NotFresh';
import { BottomPanel } from '@/components/panels/BottomPanel';
import { SheetHead } from '@/components/panels/SheetHead';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import type { IconName } from '@/lib/built/icons';
import { TAG_POSITION } from '@/lib/constants/community.ts';
import { Colors } from '@/lib/constants/theme.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { PermissionHelpers } from '@/lib/dialogs/permissions';
import { choosePhotos, shootPhoto } from '@/lib/photos/choosePhotos';
import { ImageHelpers } from '@/lib/photos/imageHelpers';
import type { Hashtag } from '@/lib/records/campaigns.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, type PlainKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import type { Draft } from '@/state/app/communityMember';
import { useAppSelector } from '@/state/store';
import { MOST_WIDE } from './PostContent';

/**
 * Counts the photos already in the draft together with new ones.
 */
const MOST_PHOTOS = 5;
const SIDE = THEME.MARGIN.medium2;

/**
 * Stands outside the component, so useLoaded gets the same function on each render and not a new
 * loader.
 */
const getTags = () => CommunityAPI.getAllTagsAPI({ displayPosition: TAG_POSITION.CREATE_UPDATE_POST });

/**
 * An object suits a change made at once. After a wait the function form is needed, as the draft
 * from the render may be out of date by then.
 */
export type Change = Partial<Draft> | ((now: Draft) => Partial<Draft>);

interface EditorPart {
  draft: Draft;
  onChange: (more: Change) => void;
}

/** What is written on the ground of a theme. */
export function Themes({ draft: { content, postTheme }, onChange }: EditorPart) {
  const { t } = useTranslations();
  // Follows the window up to the width of a post: on a wider window the editor stays at MOST_WIDE.
  const width = Math.min(useWindowDimensions().width, MOST_WIDE);
  // Settings may not be there yet; the editor then gets an empty list of themes.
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

/**
 * Three paragraphs under one title, shown by HelpRow when help is switched on.
 */
const explainHelp = () =>
  tell(
    [
      'CREATE_NEW_POST.WHAT_VINDARO_SUPPORT_1',
      'CREATE_NEW_POST.WHAT_VINDARO_SUPPORT_2',
      'CREATE_NEW_POST.WHAT_VINDARO_SUPPORT_3',
    ],
    { title: 'CREATE_NEW_POST.WHAT_VINDARO_SUPPORT', picture: 'imgCommunitySupport' },
  );

/** Asks us to help with what the post is about. */
export function HelpRow({ draft: { isNeedHelpPost = false }, onChange }: EditorPart) {
  const { t } = useTranslations();
  // The value from this render is the one before the press, so both lines use its opposite: the
  // draft gets the new value, and the explanation opens when it was off.
  const press = () => {
    onChange({ isNeedHelpPost: !isNeedHelpPost });
    if (!isNeedHelpPost) void explainHelp();
  };
  // The whole row is the switch for touch and screen readers; FakeSwitch inside has no handler of
  // its own and shows the value.
  return (
    <Touchable role="switch" aria-checked={isNeedHelpPost} onPress={press} style={styles.help} testID="switchHelp">
      <Icon name="hand-heart" size={24} />
      <CText flex>{t('CREATE_NEW_POST.SUPPORT_FROM_VINDARO')}</CText>
      <FakeSwitch value={isNeedHelpPost} />
    </Touchable>
  );
}

/** What the post is about. */
export function TagStrip({ draft: { tags }, onChange }: EditorPart) {
  const { t, locale } = useTranslations();
  // Whether the panel is open is the one thing kept here. Chosen tags go into the draft at once,
  // so confirming and closing both just close the panel.
  const [isOpen, setOpen] = useState(false);
  // Until the tags arrive the panel shows no chips. After a failure it offers to load again.
  const { data: offered = [], hasFailed, load } = useLoaded(getTags);
  // Takes one leading # off, if the text has it: "#home" and "home" both read "home".
  const write = ({ text }: Hashtag) => getTextWithLocale(text, locale).replace(/^#/, '');
  // Compares ids and not objects, as a tag in the draft may be another object than the same tag in
  // the loaded list.
  const without = (tag: Hashtag) => tags.filter(({ _id }) => _id !== tag._id);
  // A shorter list means the tag was chosen. From a and b, pressing b leaves one of two, so a
  // remains; pressing c leaves both, so c is put at the end.
  const toggle = (tag: Hashtag) => {
    const others = without(tag);
    onChange({ tags: others.length < tags.length ? others : [...tags, tag] });
  };
  // With a tag chosen the text is false, so nothing is asked for. The button fills the row while
  // there are no tags and makes room for the strip of chosen ones afterwards.
  return (
    <Needed text={!tags.length && t('CREATE_NEW_POST.NEEDS_HASHTAG')} style={styles.strap}>
      <BlockView row horizontal gap={12}>
        <Touchable
          onPress={() => setOpen(true)}
          aria-label={t('CREATE_NEW_POST.CREATE_HASHTAG_POST')}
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
                frame={tag.frame}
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

/** What can be put into a post. */
export function Tools({ draft: { images, postTheme }, onChange, canTheme }: EditorPart & { canTheme: boolean }) {
  // The parent decides with canTheme whether a theme may be offered at all; the settings must also
  // have at least one.
  const { t } = useTranslations();
  const themes = useAppSelector(AppSelector.settings)?.communitySetting?.postThemes ?? [];
  // With 3 photos there are 2 left. At 0 the photo tools stay pressable and explain the limit.
  const left = MOST_PHOTOS - images.length;
  // What the customer has picked joins what is there by then.
  const add = async (get: () => Promise<(string | undefined)[]>) => {
    // A failed pick or shot counts as nothing chosen, so the draft stays as it is.
    const paths = await get().catch(() => []);
    // Drops missing paths and those that give no address. Until there is a smaller picture, the
    // photo serves as its own thumbnail.
    const photos = paths.flatMap((path) => {
      const uri = path && ImageHelpers.convertPathToUri(path);
      return uri ? [{ imageUrl: uri, thumbnailUrl: uri }] : [];
    });
    // The room is counted again here, since the draft may have grown meanwhile: 4 photos and 3 new
    // ones make 7, of which the first 5 stay. Photos already there come first and are kept.
    if (photos.length > 0) onChange((now) => ({ images: [...now.images, ...photos].slice(0, MOST_PHOTOS) }));
  };
  // Wraps a tool so that it opens while there is room and otherwise tells the limit. The check
  // comes before the permission is asked, so nobody is asked for access they can't use.
  const whenFree = (open: () => unknown) => () =>
    left > 0 ? void open() : void tell('CREATE_NEW_POST.MOST_PHOTOS', { values: { t: MOST_PHOTOS } });
  const tools: { name: string; icon: IconName; title: PlainKey; isOn?: boolean; onPress: () => void }[] = [
    {
      name: 'btnPhotos',
      icon: 'iconImage',
      title: 'CREATE_NEW_POST.PHOTOS',
      onPress: whenFree(() =>
        PermissionHelpers.checkRequestPhotoLibrary({
          // The picker is given the room that is left, so the customer can't usually choose more
          // than fit.
          onGranted: () => void add(() => choosePhotos(left)),
        }),
      ),
    },
    {
      name: 'btnCamera',
      icon: 'camera',
      title: 'CREATE_NEW_POST.CAMERA',
      onPress: whenFree(() =>
        PermissionHelpers.checkRequestCamera({
          // One photo is put into a list, so that both tools go through add; without a photo the
          // entry is undefined and dropped there.
          onGranted: () => void add(async () => [await shootPhoto()]),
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
            // Works as a switch: a theme that is on is taken away, otherwise the first one is set.
            // The list isn't empty here, as the tool is offered only with themes.
            onPress: () => onChange({ postTheme: postTheme ? undefined : themes[0] }),
          },
        ]
      : []),
  ];
  // Taps reach the tools while the keyboard is open, instead of just closing it. Of the tools only
  // the theme has an on state, which also turns its colours round.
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

/**
 * The negative margins of the themes pull them outwards by SIDE, and the remove button sits 6
 * points outside the corner of its tag.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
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
