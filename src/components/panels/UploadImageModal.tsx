/*
 * Lets the customer pick photos from the album or take one, and hands their addresses to the
 * owner. A press first hides the panel and waits, then asks for the permission, and only when that
 * is granted opens the picker or the camera. Both ways end in the same function, which drops empty
 * results, so the owner hears nothing unless there is at least one photo.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { PermissionHelpers } from '@/lib/dialogs/permissions';
import { choosePhotos, shootPhoto } from '@/lib/photos/choosePhotos';
import { ImageHelpers } from '@/lib/photos/imageHelpers';
import { useTranslations } from '@/lib/translations';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { BottomView } from '../layout/boxes';
import { CText } from '../text/CText';
import { BottomPanel } from './BottomPanel';
import type { ModalHandle } from './CModal';

// The panel has left the screen before the system shows something of its own.
const LEAVING = 500;

export interface UploadImageModalProps {
  ref?: Ref<ModalHandle>;
  /**
   * Limits the choice from the album; the camera gives one photo at a time whatever the number.
   */
  maxFiles: number;
  /** Gets the local addresses, in the order of the choice. */
  onUploadImageSuccess: (uris: string[]) => void;
}

/** Photos from the album or the camera. */
export function UploadImageModal({ ref, maxFiles, onUploadImageSuccess }: UploadImageModalProps) {
  const { t } = useTranslations();
  // A little over a third of the window width, so 400 gives a picture of 140. It follows when the
  // window is resized.
  const side = 0.35 * useWindowDimensions().width;
  const [isVisible, setVisible] = useState(false);
  const close = () => setVisible(false);
  useImperativeHandle(ref, () => ({ open: () => setVisible(true), close }));

  // Takes a function and not a promise, so that the picker starts only here, where its failure is
  // caught.
  const fetchPhotos = async (get: () => Promise<(string | undefined)[]>) => {
    // Leaving without a photo and a picker that fails are the same to who asked.
    const paths = await get().catch(() => []);
    // Drops missing paths and converts the rest in their order: two paths with an undefined
    // between them give two addresses.
    const uris = paths.flatMap((path) => (path ? [ImageHelpers.convertPathToUri(path)] : []));
    if (uris.length > 0) onUploadImageSuccess(uris);
  };
  const openAlbum = () =>
    PermissionHelpers.checkRequestPhotoLibrary({
      onGranted: () => fetchPhotos(() => choosePhotos(maxFiles)),
    });
  const openCamera = () =>
    PermissionHelpers.checkRequestCamera({
      // Wraps the single photo in a list to fit fetchPhotos. A camera left without a photo becomes
      // a list with one undefined, which is dropped there.
      onGranted: () => fetchPhotos(async () => [await shootPhoto()]),
    });
  // Returns the press handler and does nothing during the render. The delay counts from the press,
  // not from the end of the animation.
  const leaveFor = (next: () => unknown) => () => {
    close();
    setTimeout(next, LEAVING);
  };

  const title = t('MOVING.TAKE_OR_DOWNLOAD_PHOTOS_FROM_GALLERY');
  return (
    <BottomPanel
      isSheet
      isFlush
      isVisible={isVisible}
      label={title}
      onLeave={close}
      header={
        <CText bold center role="heading" aria-level={1} size={20} padding={{ horizontal: 16 }}>
          {title}
        </CText>
      }
      footer={
        <BottomView row gap={16}>
          <PrimaryButton type="secondary" title={t('ALBUM')} style={styles.button} onPress={leaveFor(openAlbum)} />
          <PrimaryButton title={t('TAKE_A_PHOTO')} style={styles.button} onPress={leaveFor(openCamera)} />
        </BottomView>
      }
    >
      <BlockView center margin={{ vertical: 16 }}>
        <Picture name="imgCamera" width={side} height={side} />
      </BlockView>
    </BottomPanel>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1 },
});
