/*
 * Shows the photos of one subject in a row, and takes new ones. Two lists meet here: addresses
 * already in the storage, which the caller owns, and photos still on their way, which lie in the
 * app's store and are told apart by `file`. Picked files go from the modal through `add` and
 * `send` to the store; when one has its address, `change` puts it into the caller's list. Failed
 * photos stay in the row and go through `send` again when pressed.
 */
import './photoTexts';
import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { sayMost } from '@/lib/photos/choosePhotos';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { randomId } from '@/platform/random/id';
import { dropPhoto, storePhotos, type WaitingPhoto, waitingPhotos } from '@/state/booking/waitingPhotos';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Spinner } from '../blocks/Spinner';
import { Touchable } from '../buttons/Touchable';
import { CachedImage } from '../images/CachedImage';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import type { ModalHandle } from '../panels/CModal';
import { UploadImageModal } from '../panels/UploadImageModal';
import { CText } from '../text/CText';

interface StoredPhotosProps {
  /** What they show. */
  title: string;
  /** Their addresses in the storage. */
  photos: readonly string[];
  /**
   * Photos on their way count towards this as well as stored ones.
   */
  most: number;
  /** Begins the names of the files, and tells them from those of other things. */
  file: string;
  /** Changes those that are there by then: a photo may arrive when the customer is long on another step. */
  change: (edit: (photos: readonly string[]) => readonly string[]) => unknown;
}

/** Photos that are stored as soon as they are chosen, the newest first. One that can't be stored yet waits for another try. */
export function StoredPhotos({ title, photos, most, file, change }: StoredPhotosProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // The modal is opened through this handle, so no state here says whether it is open.
  const source = useRef<ModalHandle>(null);
  // The selector gives the whole list, and the filter runs outside it: a filter within would
  // return a new array at each call and render this again on every change of the store.
  const waiting = useAppSelector(waitingPhotos.select(({ all }) => all)).filter((photo) => photo.of === file);
  // `change` gets a function, not a finished list, because the upload ends later than this render.
  // Two photos that arrive one after the other are both kept, each put before what is there by
  // then; a list built from `photos` would lose the first.
  const send = (files: readonly WaitingPhoto[]) =>
    dispatch(storePhotos(files, (address) => change((stored) => [address, ...stored])));

  // With `most` 5, two stored and one waiting, 2 are left. A failed photo holds its place until it
  // is sent or removed.
  const left = most - photos.length - waiting.length;
  // The random part keeps the names of several photos of one subject apart. `of` must equal
  // `file`, or the filter above would not find the photo again. `hasFailed` starts as false, which
  // shows the spinner instead of the button for another try.
  const add = (uris: readonly string[]) =>
    send(
      uris.map((uri) => ({
        uri,
        name: `${file}-${randomId()}.jpg`,
        type: 'image/jpeg',
        of: file,
        hasFailed: false,
      })),
    );
  // When nothing is left, the customer is told the limit and the modal stays closed.
  const choose = () => (left > 0 ? source.current?.open() : sayMost(most));

  // One row from both lists, each entry with its own way to go: a waiting photo is dropped from
  // the store, a stored one is filtered by its address out of the list as it is at the press.
  // `photo` is null for stored ones, so they get neither spinner nor retry button.
  const shown = [
    ...waiting.map((photo) => ({ uri: photo.uri, photo, remove: () => dispatch(dropPhoto(photo)) })),
    ...photos.map((uri) => ({ uri, photo: null, remove: () => change((all) => all.filter((other) => other !== uri)) })),
  ];
  return (
    <>
      {shown.length > 0 ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.row}
          contentContainerStyle={styles.photos}
        >
          {shown.map(({ uri, photo, remove }, index) => {
            // Counted from 1 across both lists, so the numbers of later photos move up when one
            // before them is removed.
            const label = t('PHOTOS.ONE', { name: title, t: index + 1 });
            return (
              <BlockView key={uri}>
                <CachedImage source={{ uri }} resizeMode="cover" style={styles.photo} label={label} />
                {photo?.hasFailed ? (
                  <Touchable
                    aria-label={`${t('STATE.TRY_AGAIN')}: ${label}`}
                    onPress={() => send([photo])}
                    style={[styles.photo, styles.waiting]}
                    testID="btnSendPhotoAgain"
                  >
                    <Icon bold name="arrow-clockwise" size={24} color={THEME.COLOR.white} />
                  </Touchable>
                ) : null}
                {photo && !photo.hasFailed ? (
                  <Spinner color={THEME.COLOR.white} style={[styles.photo, styles.waiting]} />
                ) : null}
                <Touchable
                  aria-label={t('PHOTOS.REMOVE', { photo: label })}
                  hitSlop={12}
                  onPress={remove}
                  style={styles.remove}
                >
                  <Icon name="iconRemoveCircleWM" size={20} color={THEME.COLOR.black3} />
                </Touchable>
              </BlockView>
            );
          })}
          <Touchable aria-label={`${t('PHOTOS.ADD')}: ${title}`} onPress={choose} style={styles.more}>
            <Icon name="icPlus2" size={24} color={THEME.PRIMARY_COLOR} />
          </Touchable>
        </ScrollView>
      ) : (
        <Touchable aria-label={`${t('PHOTOS.ADD')}: ${title}`} onPress={choose} style={styles.take}>
          <Icon name="icCamera" size={24} color={THEME.PRIMARY_COLOR} />
          <CText bold size={THEME.FONT_SIZE.medium2} color={THEME.PRIMARY_COLOR}>
            {t('PHOTOS.ADD')}
          </CText>
        </Touchable>
      )}
      <UploadImageModal ref={source} maxFiles={left} onUploadImageSuccess={add} />
    </>
  );
}

/**
 * Shared by the photos, the layer over a waiting one and the tile that adds more, so that they
 * cover each other exactly and line up.
 */
const SIDE = 65;
/** The crosses stand out over the photos. */
const ROOM = 8;

const frame = { borderWidth: 1, borderStyle: 'dashed', borderColor: THEME.PRIMARY_COLOR } as const;
/**
 * A scroll view clips what stands out of it, so the row is padded by `ROOM` for the crosses and
 * pulled up by the same 8, which leaves the photos where they were. The 15 at the right works the
 * same way: the row reaches further out, and its last tile still ends with a gap.
 */
const styles = StyleSheet.create({
  row: { marginTop: -ROOM, marginRight: -15 },
  photos: { gap: 12, paddingTop: ROOM, paddingRight: 15 },
  photo: { width: SIDE, height: SIDE, borderRadius: 8 },
  waiting: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  remove: { position: 'absolute', top: -ROOM, right: -ROOM, borderRadius: 10, backgroundColor: THEME.COLOR.white },
  more: { ...frame, alignItems: 'center', justifyContent: 'center', width: SIDE, height: SIDE, borderRadius: 8 },
  take: {
    ...frame,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
});
