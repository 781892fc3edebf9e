/*
 * Shows the photos of one draft below each other in their own proportions, with a button on each
 * to take it out. The photos are read from the store under the draft's name, and a removal writes
 * a shortened draft back through setDraft, so the screen redraws from the store and keeps no copy.
 * Photos report their height on the page as they are laid out, which lets the screen scroll to the
 * one it was opened for.
 */
import '@/components/community/texts';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { goBack, type ScreenProps } from '@/lib/navigation';
import type { PostImage } from '@/lib/records/community.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { community } from '@/state/app/communityMember';
import { useAppSelector } from '@/state/store';
import { setDraft } from './sending';

interface PhotoProps {
  image: PostImage;
  index: number;
  onRemove: () => void;
  /** Where it stands, once everything above has its height. */
  onPlace: (y: number) => void;
}

function Photo({ image: { imageUrl }, index, onRemove, onPlace }: PhotoProps) {
  const { t } = useTranslations();
  // Square until the image has loaded and its size is known: 1200 by 800 then gives 1.5. A width
  // or height of 0 keeps the square, as dividing would yield no usable ratio.
  const [aspectRatio, setRatio] = useState(1);
  return (
    <BlockView onLayout={({ nativeEvent }) => onPlace(nativeEvent.layout.y)}>
      <CachedImage
        source={{ uri: imageUrl }}
        label={t('COMMUNITY.PHOTO', { t: index + 1 })}
        onLoad={({ source: { width, height } }) => width && height && setRatio(width / height)}
        style={[styles.photo, { aspectRatio }]}
      />
      <Touchable
        hitSlop={12}
        onPress={onRemove}
        aria-label={t('COMMUNITY.REMOVE_PHOTO', { t: index + 1 })}
        style={styles.remove}
        testID={`removePhoto_${index}`}
      >
        <Icon bold name="icClose" size={14} color={THEME.COLOR.white} />
      </Touchable>
    </BlockView>
  );
}

/** The photos of what is being written, to take some out. Without any left it closes. */
export default function PostPhotos({ route: { params } }: ScreenProps<'ModifyImagesCommunity'>) {
  const { t } = useTranslations();
  const { draft: name, initialIndex = 0 } = params;
  const draft = useAppSelector(community.select(({ drafts }) => drafts[name]));
  // Kept in state, not in a ref, so that the list's arrival renders the photos again with an
  // onPlace that knows it.
  const [list, setList] = useState<React.ComponentRef<typeof ScrollView> | null>(null);
  const [isTouched, touch] = useState(false);
  const images = draft?.images ?? [];
  const remove = (image: PostImage) => {
    if (!draft) return;
    // Compared by identity, which works because the image handed in comes from this very array.
    const left = images.filter((other) => other !== image);
    setDraft(name, { ...draft, images: left });
    // Asks `left`, since `images` still holds the photos of this render, the removed one included.
    if (left.length === 0) goBack();
  };
  return (
    <Screen title={t('LABEL_IMAGES')} scroll={false}>
      <ScrollView ref={setList} onScrollBeginDrag={() => touch(true)} contentContainerStyle={styles.list}>
        {images.map((image, index) => (
          <Photo
            key={image.imageUrl}
            image={image}
            index={index}
            onRemove={() => remove(image)}
            onPlace={(y) => {
              // Photos above start square and change height once loaded, which pushes this one
              // down and calls onPlace anew, so the scroll is repeated until the reader drags.
              // Number() lets an index that arrives as the text '2' match 2. The first photo is at
              // the top already.
              if (index === Number(initialIndex) && index > 0 && !isTouched) list?.scrollTo({ y, animated: false });
            }}
          />
        ))}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  list: { gap: THEME.MARGIN.medium2, padding: THEME.MARGIN.medium2, paddingBottom: 46 },
  photo: { width: '100%', borderRadius: THEME.BORDER_RADIUS },
  remove: {
    position: 'absolute',
    top: 16,
    right: 16,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: THEME.COLOR.grey,
  },
});
