/*
 * Lets the customer pick up to four photos and makes files for the upload out of them. The list
 * belongs to the caller: adding and removing both hand a whole new list to onChange, and nothing
 * is uploaded here.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import type { ModalHandle } from '@/components/panels/CModal';
import { UploadImageModal } from '@/components/panels/UploadImageModal';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { resizePhoto, sizeOfFile } from '@/platform/photos';
import { randomId } from '@/platform/random/id';
import type { UploadFile } from '@/platform/storage';
import { withLoading } from '@/state/app/app';

/**
 * Used for the text, for the number the picker may return and for the final cut, so the three
 * agree.
 */
const MOST = 4;
/**
 * Photos and the tile for adding share it and line up in one grid.
 */
const SIDE = 72;

/** Bytes that the storage takes. */
const LARGEST = 1_048_576;

/**
 * Makes a file of a picked photo. One of up to 1,048,576 bytes (1024 * 1024) keeps its uri; a
 * larger one is first scaled down and saved as JPEG. The random name keeps photos apart and is
 * their key in the list, so the same picture picked twice still gives two entries.
 */
async function toFile(uri: string): Promise<UploadFile> {
  const isTooLarge = (await sizeOfFile(uri)) > LARGEST;
  const smaller = { uri, width: 1600, height: 1600, format: 'JPEG', quality: 0.5 } as const;
  const own = isTooLarge ? (await resizePhoto(smaller)).uri : uri;
  return { uri: own, name: `complaint-${randomId()}.jpg`, type: 'image/jpeg' };
}

interface PhotosProps {
  photos: readonly UploadFile[];
  onChange: (photos: readonly UploadFile[]) => void;
}

/** Photos that show what is wrong. They are sent with the complaint. */
export function ImagePickerComplaint({ photos, onChange }: PhotosProps) {
  const { t } = useTranslations();
  const source = useRef<ModalHandle>(null);
  // How many may still be added. At 0 the tile for adding is gone.
  const left = MOST - photos.length;
  // Prepares the photos side by side while the loading state is on; they keep the order in which
  // they were picked.
  const add = async (uris: string[]) => {
    const files = await withLoading(() => Promise.all(uris.map(toFile)));
    // The earlier photos come first, so the cut hits the newest: three and two more make five, and
    // the last is dropped.
    onChange([...photos, ...files].slice(0, MOST));
  };
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <CText bold>{t('ADD_IMAGE', { t: MOST })}</CText>
      <BlockView row wrap gap={THEME.MARGIN.small3}>
        {photos.map((photo, index) => (
          <BlockView key={photo.name}>
            <CachedImage
              source={{ uri: photo.uri }}
              resizeMode="cover"
              style={styles.photo}
              label={t('COMPLAIN.PHOTO', { t: index + 1 })}
            />
            <Touchable
              hitSlop={12}
              onPress={() => onChange(photos.filter((other) => other !== photo))}
              aria-label={t('COMPLAIN.REMOVE_PHOTO', { t: index + 1 })}
              style={styles.remove}
              testID={`removeImage_${index}`}
            >
              <Icon bold name="icClose" size={10} color={THEME.COLOR.white} />
            </Touchable>
          </BlockView>
        ))}
        {left > 0 ? (
          <Touchable
            onPress={() => source.current?.open()}
            aria-label={t('COMPLAIN.ADD_PHOTO')}
            style={[styles.photo, styles.add]}
            testID="addImage"
          >
            <Icon name="imgAddRoomHouseKeeping" size={40} color={THEME.COLOR.grey} />
          </Touchable>
        ) : null}
      </BlockView>
      <UploadImageModal ref={source} maxFiles={left} onUploadImageSuccess={add} />
    </BlockView>
  );
}

/**
 * The round button is 20 wide, and its hitSlop of 12 on either side makes the area to press 44.
 */
const styles = StyleSheet.create({
  photo: { width: SIDE, height: SIDE, borderRadius: THEME.BORDER_RADIUS_MS },
  add: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: THEME.BORDER_LIGTH_GRAY },
  remove: {
    position: 'absolute',
    top: -8,
    right: -8,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 2,
    borderColor: THEME.COLOR.white,
    backgroundColor: THEME.COLOR.grey,
  },
});
