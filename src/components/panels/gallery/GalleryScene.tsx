/*
 * Shows one kind of library item in a grid and reads it page by page as the customer scrolls.
 * `read` fetches a page and remembers in `next` where the following one begins; `readOn` continues
 * from there at the end of the list. A change in the library starts again from the first page.
 * Reads are numbered, so an answer that a later read has overtaken is dropped.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GallerySettings } from '@/lib/constants/account.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { type LibraryItem, onLibraryChange, readLibrary } from '@/platform/photos';
import { Picture } from '../../images/Picture';
import { BlockView } from '../../layout/BlockView';
import { CText } from '../../text/CText';
import { usePullableList } from '../usePull';
import { GalleryItem } from './GalleryItem';

const COLUMNS = 4;
const PAGE = 40;

export interface GallerySceneProps {
  assetType: 'Photos' | 'Videos';
  listSelected: readonly LibraryItem[];
  onPressItem: (item: LibraryItem) => void;
}

/** The photos or the videos of the phone, newest first. */
export function GalleryScene({ assetType, listSelected, onPressItem }: GallerySceneProps) {
  const { t } = useTranslations();
  // At a width of 400 a tile is 92 wide. Four of them and the padding of 8 on both sides take 384,
  // and the row spreads the other 16 between the tiles.
  const side = useWindowDimensions().width / COLUMNS - 8;
  // Null until a first answer is in, which draws a bare view; an empty list draws the picture for
  // an empty gallery.
  const [items, setItems] = useState<LibraryItem[] | null>(null);
  const next = useRef<{ cursor?: string; hasMore: boolean }>({ hasMore: true });
  const newest = useRef(0);
  // Keeps the end of the list from asking for the same page twice.
  const isReading = useRef(false);

  // The ref keeps the function of the first render, and with it that render's `assetType`.
  // GalleryModal keys its scenes by tab, so the type of a mounted scene doesn't change.
  const read = useRef(async (cursor?: string): Promise<void> => {
    // A reload overtakes the page that is still on its way.
    newest.current += 1;
    const own = newest.current;
    isReading.current = true;
    try {
      const page = await readLibrary(assetType, PAGE, cursor);
      // If page read 2 is under way when a reload becomes 3, the answer to 2 stops here; otherwise
      // it would be added to the fresh list.
      if (own !== newest.current) return;
      if (page.items.length > 0) next.current = page;
      setItems((shown) => {
        // An empty page leaves what is shown, and turns null into an empty list.
        if (page.items.length === 0) return shown ?? [];
        // With a cursor the page continues the list, without one it replaces it.
        return cursor && shown ? [...shown, ...page.items] : page.items;
      });
    } catch {
      // What is there stays; the end of the list asks again.
    } finally {
      // This also runs after the early return above, where the newer read is still busy and must
      // keep the flag.
      if (own === newest.current) isReading.current = false;
    }
  });
  const reload = useEffectEvent(() => void read.current());
  useEffect(() => {
    reload();
    return onLibraryChange(() => reload());
  }, []);

  const pull = usePullableList();
  const readOn = () => {
    if (next.current.hasMore && !isReading.current) void read.current(next.current.cursor);
  };

  if (!items) return <View style={styles.scene} />;
  // 42 items get 2 blanks, so the last two stay at the left instead of being pushed to both edges.
  // 40 items get none, and neither do 0, so the list counts as empty.
  const blanks = (COLUMNS - (items.length % COLUMNS)) % COLUMNS;
  return (
    <View {...pull.region} style={styles.scene}>
      <FlatList<LibraryItem | null>
        {...pull.scroll}
        data={[...items, ...Array<null>(blanks).fill(null)]}
        numColumns={COLUMNS}
        keyExtractor={(item, index) => item?.id ?? `blank ${index}`}
        style={styles.scene}
        contentContainerStyle={styles.content}
        columnWrapperStyle={styles.row}
        onEndReachedThreshold={0.3}
        onEndReached={readOn}
        ListEmptyComponent={
          <BlockView center margin={{ top: 30 }}>
            <Picture name="imgEmptyGallery" width={253} height={230} />
            <CText center color={THEME.COLOR.grey} margin={{ top: 24 }} padding={{ horizontal: 24 }}>
              {t('GALLERY_EMPTY')}
            </CText>
          </BlockView>
        }
        renderItem={({ item }) =>
          item ? (
            <GalleryItem
              source={item}
              label={item.name}
              size={side}
              duration={item.duration}
              isSelected={listSelected.some(({ id }) => id === item.id)}
              disable={Math.ceil(item.duration) > GallerySettings.maxDurationVideoChat}
              onPress={() => onPressItem(item)}
            />
          ) : (
            <View style={{ width: side }} />
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  scene: { flex: 1 },
  content: { padding: 8, paddingBottom: 30, rowGap: 8 },
  row: { justifyContent: 'space-between' },
});
