/*
 * Lays out a post's photos in one or two rows of thumbnails and opens the one that is pressed. The
 * number of photos decides the rows, and these decide how high a tile is. A press goes to the
 * caller's handler if there is one; otherwise its index goes into local state, which shows the
 * large viewer.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { ImageZoomView } from '@/components/images/ImageZoomView';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { PostImage } from '@/lib/records/community.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

const GAP = 8;
const MOST = 5;

/** How many stand in each row. */
export function rowsOf(count: number): number[] {
  // One or two photos share a row. From three on there are two rows, with the odd photo below: 3
  // gives [1, 2], 4 gives [2, 2], and 5 or 9 give [2, 3].
  if (count <= 2) return [count];
  const shown = Math.min(count, MOST);
  const top = Math.floor(shown / 2);
  return [top, shown - top];
}

interface PhotoGridProps {
  width: number;
  images: readonly PostImage[];
  /** Opens them large when left out. */
  onPress?: (index: number) => void;
}

/** The photos of a post. Those that find no room are counted on the last one. */
export function PhotoGrid({ width, images, onPress }: PhotoGridProps) {
  const { t } = useTranslations();
  // Null means closed. Index 0 is a real photo, so test against null and not for truth.
  const [opened, open] = useState<number | null>(null);
  if (images.length === 0) return null;
  const rows = rowsOf(images.length);
  // A width of 400 gives 300, so two rows are 150 each, with the gap on top.
  const height = Math.round(Math.round(width * 0.75) / rows.length);
  // Seven photos leave 2, shown as "2+" on the fifth tile. Five or fewer give zero or less, and no
  // veil.
  const hidden = images.length - MOST;
  return (
    <BlockView gap={GAP}>
      {rows.map((count, row) => (
        <BlockView key={`${row}`} row gap={GAP}>
          {Array.from({ length: count }, (_, column) => {
            // Adding the first row's length is enough because there are at most two rows: with [2,
            // 3], row 1 and column 0 give photo 2.
            const index = row * (rows[0] ?? 0) + column;
            const image = images[index];
            return (
              <Touchable
                key={`${index}${image?.thumbnailUrl}`}
                onPress={() => (onPress ?? open)(index)}
                aria-label={t('COMMUNITY.PHOTO', { t: index + 1 })}
                style={[styles.photo, { height }]}
                testID={`photo_${index}`}
              >
                <CachedImage source={{ uri: image?.thumbnailUrl }} resizeMode="cover" style={StyleSheet.absoluteFill} />
                {hidden > 0 && index === MOST - 1 ? (
                  <BlockView center style={[StyleSheet.absoluteFill, styles.veil]}>
                    <CText bold size={20} color={THEME.COLOR.white}>{`${hidden}+`}</CText>
                  </BlockView>
                ) : null}
              </Touchable>
            );
          })}
        </BlockView>
      ))}
      <ImageZoomView
        visible={opened !== null}
        images={images.map(({ imageUrl }) => ({ uri: imageUrl }))}
        imageIndex={opened ?? 0}
        onRequestClose={() => open(null)}
      />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  photo: { flex: 1, borderRadius: 15, overflow: 'hidden', backgroundColor: THEME.COLOR.lightGrey3 },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.7)' },
});
