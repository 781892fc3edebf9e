import './photoTexts';
import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { tell } from '@/lib/dialogs/dialogs';
import { showToast } from '@/lib/dialogs/showToast';
import { upLoadImages } from '@/lib/photos/uploads';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { randomId } from '@/platform/random/id';
import { AppSelector, withLoading } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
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
  most: number;
  /** Begins the names of the files. */
  file: string;
  onChange: (photos: readonly string[]) => void;
}

/** Photos that are stored as soon as they are chosen, the newest first. */
export function StoredPhotos({ title, photos, most, file, onChange }: StoredPhotosProps) {
  const { t } = useTranslations();
  const storage = useAppSelector(AppSelector.settings)?.AWS3Config;
  const source = useRef<ModalHandle>(null);

  const refuseMore = () => showToast(t('PHOTOS.MOST', { max: most }));
  const add = async (uris: readonly string[]) => {
    if (photos.length + uris.length > most) return refuseMore();
    if (!storage) return tell('ERROR_TRY_AGAIN');
    const files = uris.map((uri) => ({ uri, name: `${file}-${randomId()}.jpg`, type: 'image/jpeg' }));
    onChange([...(await withLoading(upLoadImages(files, storage))), ...photos]);
  };
  const choose = () => (photos.length < most ? source.current?.open() : refuseMore());
  return (
    <>
      {photos.length > 0 ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.row}
          contentContainerStyle={styles.photos}
        >
          {photos.map((photo, index) => {
            const label = t('PHOTOS.ONE', { name: title, t: index + 1 });
            return (
              <BlockView key={photo}>
                <CachedImage source={{ uri: photo }} resizeMode="cover" style={styles.photo} label={label} />
                <Touchable
                  aria-label={t('PHOTOS.REMOVE', { photo: label })}
                  hitSlop={12}
                  onPress={() => onChange(photos.filter((other) => other !== photo))}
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
      <UploadImageModal ref={source} maxFiles={most - photos.length} onUploadImageSuccess={add} />
    </>
  );
}

const SIDE = 65;
/** The crosses stand out over the photos. */
const ROOM = 8;

const frame = { borderWidth: 1, borderStyle: 'dashed', borderColor: THEME.PRIMARY_COLOR } as const;
const styles = StyleSheet.create({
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
