/*
 * Shows the title of one kind of room above its stored photos and sends edits of them to the
 * draft. The photos come in through props and go out as an edit function under the room's name, so
 * this component holds no copy of them.
 */
import { BlockView } from '@/components/layout/BlockView';
import { StoredPhotos } from '@/components/services/StoredPhotos';
import { CText } from '@/components/text/CText';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppDispatch } from '@/state/store';
import { changeRoomPhotos, type Room } from './slice';

/** Of one kind of room. */
const MOST = 10;

interface RoomPhotosProps {
  room: Room;
  /** Their addresses in the storage. */
  photos: readonly string[];
}

/** How one kind of room is to look. */
export function RoomPhotos({ room: { name, text }, photos }: RoomPhotosProps) {
  const { locale } = useTranslations();
  const dispatch = useAppDispatch();
  // Used twice: as the visible heading and as the title given to the photo list.
  const title = getTextWithLocale(text, locale);
  return (
    <BlockView gap={12} padding={{ vertical: 14 }}>
      <CText bold>{title}</CText>
      <StoredPhotos
        title={title}
        photos={photos}
        most={MOST}
        file={`room-${name}`}
        change={(edit) => dispatch(changeRoomPhotos(name, edit))}
      />
    </BlockView>
  );
}
