/*
 * Lets the customer choose several photos and videos and hands them back to the caller as
 * compressed files. `open` returns a promise; once access is granted, its `settle` is kept in
 * `opening` beside the options, and either the panel or the system's own dialog does the choosing.
 * Both ways end in `submit`, which turns the items into files and settles the promise. Closing the
 * panel without a choice settles it through `reset`, so the caller gets an empty list and isn't
 * left waiting.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GallerySettings } from '@/lib/constants/account.ts';
import { tell } from '@/lib/dialogs/dialogs';
import type { GalleryFile, GalleryHandle, GalleryOptions } from '@/lib/dialogs/holders';
import { PermissionHelpers } from '@/lib/dialogs/permissions';
import { sayMost } from '@/lib/photos/choosePhotos';
import { GalleryType, ImageHelpers } from '@/lib/photos/imageHelpers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { chooseFiles, hasLibrary, type LibraryItem, openItem } from '@/platform/photos';
import { PrimaryButton } from '../../buttons/PrimaryButton';
import { Touchable } from '../../buttons/Touchable';
import { Needed } from '../../inputs/needs';
import { BlockView } from '../../layout/BlockView';
import { BottomView } from '../../layout/boxes';
import { CText } from '../../text/CText';
import { BottomPanel } from '../BottomPanel';
import { SheetHead } from '../SheetHead';
import { useAppLoading } from '../useAppLoading';
import { GalleryScene } from './GalleryScene';

const TABS = [
  { key: 'Photos', title: 'LABEL_IMAGES' },
  { key: 'Videos', title: 'LABEL_VIDEO' },
] as const;
type Tab = (typeof TABS)[number]['key'];

/**
 * The word may stand anywhere in `kind` and in any case, so both "video" and "Video/mp4" count.
 */
const isVideo = ({ kind }: LibraryItem): boolean => kind.toLowerCase().includes('video');

async function toFile(item: LibraryItem, quality?: number): Promise<GalleryFile> {
  const type = isVideo(item) ? GalleryType.video : GalleryType.image;
  // An item that can't be opened is still tried with the uri the library gave for it.
  const original = await openItem(item).catch(() => item);
  const uri = await ImageHelpers.compress({ type, uri: original.uri, quality });
  // Size, measures and duration are those from before the compression; name and uri are those of
  // its result.
  const { fileSize: size, width, height, duration } = original;
  return { name: ImageHelpers.getNameFromPath(uri), type, uri, size, width, height, duration };
}

/** The phone's photos and videos, to choose several at once. */
export function GalleryModal({ ref }: { ref?: Ref<GalleryHandle> }) {
  const { t } = useTranslations();
  const { height } = useWindowDimensions();
  const { showAppLoading, hideAppLoading } = useAppLoading();
  const [isVisible, setVisible] = useState(false);
  const [tab, setTab] = useState<Tab>('Photos');
  // A scene is mounted when its tab is first shown and then merely hidden, so it keeps its items
  // when the customer switches back.
  const [openedTabs, setOpenedTabs] = useState<readonly Tab[]>(['Photos']);
  // One list for both tabs, in the order of choosing, so `maxFiles` counts photos and videos
  // together.
  const [selected, setSelected] = useState<readonly LibraryItem[]>([]);
  const opening = useRef<GalleryOptions & { settle?: (files: GalleryFile[]) => void }>({});

  const submit = async (items: readonly LibraryItem[]): Promise<void> => {
    // Taken before the first wait: the files go to the caller of this opening even if `opening` is
    // written again meanwhile.
    const { settle, compressImageQuality } = opening.current;
    const files: GalleryFile[] = [];
    await showAppLoading();
    // One after the other; an item that fails is left out and the rest go on.
    for (const item of items) {
      const file = await toFile(item, compressImageQuality).catch(() => null);
      if (file) files.push(file);
    }
    await hideAppLoading();
    setVisible(false);
    // Sorting by type keeps the order of choosing within each type.
    settle?.(files.sort((one, other) => one.type.localeCompare(other.type)));
    // Four items of which three became files give a count of 1.
    const count = items.length - files.length;
    // What the library holds may still be on its way from the cloud. Another file is of another kind, or broken.
    if (count > 0) await tell(hasLibrary ? 'NUMBER_OF_UPLOAD_FAIL' : 'PHOTOS.ONLY_AND_VIDEOS', { values: { count } });
  };

  /** Where the system shows the library, its own dialog does the choosing. */
  const chooseElsewhere = async (maxFiles?: number): Promise<void> => {
    const longest = GallerySettings.maxDurationVideoChat;
    // A failed choice counts as none. `submit` still runs with the empty list, as it is what
    // settles the promise.
    const chosen = await chooseFiles(maxFiles).catch(() => []);
    // Part of a second counts as a whole one: with a limit of 90, 89.6 becomes 90 and fits, 90.4
    // becomes 91 and doesn't.
    const fitting = chosen.filter(({ duration }) => Math.ceil(duration) <= longest);
    if (fitting.length < chosen.length) void tell('GALLERY_TOO_LONG', { values: { t: longest } });
    if (maxFiles && fitting.length > maxFiles) sayMost(maxFiles);
    // Without a maximum, or with 0, all are taken; `slice(0, 0)` would take none.
    await submit(fitting.slice(0, maxFiles || undefined));
  };

  useImperativeHandle(ref, () => ({
    open: (options = {}) =>
      new Promise((settle) => {
        const onGranted = () => {
          opening.current = { ...options, settle };
          if (hasLibrary) setVisible(true);
          else void chooseElsewhere(options.maxFiles);
        };
        // Without access the panel stays closed, so `reset` won't run for this opening and the
        // promise is settled here.
        void PermissionHelpers.checkRequestGallery({ onGranted, onCloseNotGranted: () => settle([]) });
      }),
  }));

  const toggle = (item: LibraryItem) => {
    const others = selected.filter(({ id }) => id !== item.id);
    const { maxFiles } = opening.current;
    // A shorter list means the item was chosen before, so this press takes it out. That is asked
    // before the maximum, or nothing could be given back once the list is full.
    if (others.length < selected.length) setSelected(others);
    else if (maxFiles && selected.length >= maxFiles) sayMost(maxFiles);
    else setSelected([...selected, item]);
  };
  const show = (next: Tab) => {
    setTab(next);
    // Handing back the same array for a known tab leaves the state unchanged.
    setOpenedTabs((opened) => (opened.includes(next) ? opened : [...opened, next]));
  };
  const reset = () => {
    // Closed without a choice; after one it is settled already.
    opening.current.settle?.([]);
    setTab('Photos');
    setSelected([]);
  };

  return (
    <BottomPanel
      isFlush
      isVisible={isVisible}
      label={t('ALBUM')}
      height={0.85 * height}
      scrolls={false}
      onLeave={() => setVisible(false)}
      onGone={reset}
      header={<SheetHead title={t('ALBUM')} onClose={() => setVisible(false)} />}
      footer={
        <BottomView>
          <PrimaryButton title={t('SUBMIT')} isSubmit onPress={() => submit(selected)} />
        </BottomView>
      }
    >
      <Needed text={!selected.length && t('CHOICE_IS_REQUIRED')} isCentered>
        <BlockView row role="tablist">
          {TABS.map(({ key, title }) => {
            const color = key === tab ? THEME.PRIMARY_COLOR : THEME.COLOR.black;
            const line = key === tab ? THEME.PRIMARY_COLOR : THEME.COLOR.grey2;
            return (
              <Touchable
                key={key}
                role="tab"
                aria-selected={key === tab}
                onPress={() => show(key)}
                style={[styles.tab, { borderBottomColor: line }]}
              >
                <CText center size={THEME.FONT_SIZE.medium2} color={color}>
                  {t(title)}
                </CText>
              </Touchable>
            );
          })}
        </BlockView>
      </Needed>
      {openedTabs.map((key) => (
        <View key={key} style={key === tab ? styles.scene : styles.hidden}>
          <GalleryScene assetType={key} listSelected={selected} onPressItem={toggle} />
        </View>
      ))}
    </BottomPanel>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, minHeight: 44, justifyContent: 'center', paddingVertical: 8, borderBottomWidth: 2 },
  scene: { flex: 1 },
  hidden: { display: 'none' },
});
