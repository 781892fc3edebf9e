import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import type { ModalHandle } from '@/components/panels/CModal';
import { UploadImageModal } from '@/components/panels/UploadImageModal';
import { CText } from '@/components/text/CText';
import { tell } from '@/lib/dialogs/dialogs';
import { showToast } from '@/lib/dialogs/showToast';
import { upLoadImages } from '@/lib/photos/uploads';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { randomId } from '@/platform/random/id';
import { AppSelector, withLoading } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { type Room, setListRoomsImages } from './slice';

/** Of one kind of room. */
const MOST = 10;

interface RoomPhotosProps {
  room: Room;
  /** Their addresses in the storage. */
  photos: readonly string[];
}

/** How one kind of room is to look. */
export function RoomPhotos({ room: { name, text }, photos }: RoomPhotosProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const storage = useAppSelector(AppSelector.settings)?.AWS3Config;
  const source = useRef<ModalHandle>(null);
  const title = getTextWithLocale(text, locale);
  const set = (images: readonly string[]) => dispatch(setListRoomsImages({ name, images }));

  const refuseMore = () => showToast(t('HOUSE_KEEPING.MAX_PHOTOS', { max: MOST }));
  const add = async (uris: readonly string[]) => {
    if (photos.length + uris.length > MOST) return refuseMore();
    if (!storage) return tell('ERROR_TRY_AGAIN');
    const files = uris.map((uri) => ({ uri, name: `room-${randomId()}.jpg`, type: 'image/jpeg' }));
    set([...(await withLoading(upLoadImages(files, storage))), ...photos]);
  };
  const choose = () => (photos.length < MOST ? source.current?.open() : refuseMore());
  return (
    <BlockView gap={12} style={styles.room}>
      <CText bold>{title}</CText>
      {photos.length > 0 ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.row}
          contentContainerStyle={styles.photos}
        >
          {photos.map((photo, index) => {
            const label = t('HOUSE_KEEPING.PHOTO', { name: title, t: index + 1 });
            return (
              <BlockView key={photo}>
                <CachedImage source={{ uri: photo }} resizeMode="cover" style={styles.photo} label={label} />
                <Touchable
                  aria-label={t('HOUSE_KEEPING.REMOVE_PHOTO', { photo: label })}
                  hitSlop={12}
                  onPress={() => set(photos.filter((other) => other !== photo))}
                  style={styles.remove}
                >
                  <Icon name="iconRemoveCircleWM" size={20} color={THEME.COLOR.black3} />
                </Touchable>
              </BlockView>
            );
          })}
          <Touchable aria-label={`${t('HOUSE_KEEPING.TAKE_PICTURE')}: ${title}`} onPress={choose} style={styles.more}>
            <Icon name="icPlus2" size={24} color={THEME.PRIMARY_COLOR} />
          </Touchable>
        </ScrollView>
      ) : (
        <Touchable aria-label={`${t('HOUSE_KEEPING.TAKE_PICTURE')}: ${title}`} onPress={choose} style={styles.take}>
          <Icon name="icCamera" size={24} color={THEME.PRIMARY_COLOR} />
          <CText bold size={THEME.FONT_SIZE.medium2} color={THEME.PRIMARY_COLOR}>
            {t('HOUSE_KEEPING.TAKE_PICTURE')}
          </CText>
        </Touchable>
      )}
      <UploadImageModal ref={source} maxFiles={MOST - photos.length} onUploadImageSuccess={add} />
    </BlockView>
  );
}

const SIDE = 65;
/** The crosses stand out over the photos. */
const ROOM = 8;

const frame = { borderWidth: 1, borderStyle: 'dashed', borderColor: THEME.PRIMARY_COLOR } as const;
const styles = StyleSheet.create({
  room: { paddingVertical: 14 },
  row: { marginTop: -ROOM, marginRight: -15 },
  photos: { gap: 12, paddingTop: ROOM, paddingRight: 15 },
  photo: { width: SIDE, height: SIDE, borderRadius: 8 },
  remove: { position: 'absolute', top: -ROOM, right: -ROOM, borderRadius: 10, backgroundColor: THEME.COLOR.white },
  more: { ...frame, alignItems: 'center', justifyContent: 'center', width: SIDE, height: SIDE, borderRadius: 8 },
  take: {
    ...frame,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 48,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
});
