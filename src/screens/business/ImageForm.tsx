/*
 * Shows one photo as a thumbnail that opens in a zoom view, with buttons to add, change or delete
 * it. The photo belongs to the parent: its address comes in as uri, and a new address, or
 * undefined after a delete, goes out through onChange. Only whether the zoom view is open is kept
 * here.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { Icon } from '@/components/images/Icon';
import { ImageZoomView } from '@/components/images/ImageZoomView';
import { BlockView } from '@/components/layout/BlockView';
import type { ModalHandle } from '@/components/panels/CModal';
import { UploadImageModal } from '@/components/panels/UploadImageModal';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

interface ImageFormProps {
  title: string;
  /** Address of the photo. */
  uri?: string;
  /** Left out where it can only be looked at. */
  onChange?: (uri: string | undefined) => void;
}

/** One photo of a paper: to take, and to look at closely. */
export function ImageForm({ title, uri, onChange }: ImageFormProps) {
  const { t } = useTranslations();
  // Opens the upload modal, which is mounted under the same condition as the button that needs it.
  // The modal answers with a list, of which the first entry is taken; an empty list leaves the
  // photo as it was.
  const source = useRef<ModalHandle>(null);
  const [isOpen, setOpen] = useState(false);
  // Two values decide what is drawn. With uri and onChange there are the thumbnail, delete and
  // change; with onChange alone, the icon and add; with uri alone, just the thumbnail.
  return (
    <BlockView gap={THEME.MARGIN.small2}>
      <CText color={THEME.COLOR.black3}>{title}</CText>
      <BlockView row horizontal style={styles.box}>
        {uri ? (
          <Touchable
            onPress={() => setOpen(true)}
            aria-label={t('BUSINESS_ACCOUNT.SEE_LICENSE')}
            testID="btnSeeLicense"
          >
            <CachedImage source={{ uri }} resizeMode="cover" style={styles.photo} />
          </Touchable>
        ) : (
          <Icon name="icUploadImage" size={40} />
        )}
        <BlockView flex />
        {onChange && uri ? (
          <PillButton title={t('DELETE')} onPress={() => onChange(undefined)} testID="btnRemoveLicense" />
        ) : null}
        {onChange ? (
          <PillButton
            title={t(uri ? 'ANSWER.CHANGE' : 'BUSINESS_ACCOUNT.ADD_PHOTO')}
            onPress={() => source.current?.open()}
            testID="btnAddLicense"
          />
        ) : null}
      </BlockView>
      {onChange ? (
        <UploadImageModal ref={source} maxFiles={1} onUploadImageSuccess={([first]) => first && onChange(first)} />
      ) : null}
      {uri ? <ImageZoomView visible={isOpen} images={[{ uri }]} onRequestClose={() => setOpen(false)} /> : null}
    </BlockView>
  );
}

/**
 * The thumbnail has a fixed size, because in React Native a remote image brings none of its own to
 * the layout. With resizeMode cover, a photo of another shape fills the 72 by 54 and loses its
 * edges.
 */
const styles = StyleSheet.create({
  box: {
    gap: THEME.MARGIN.small,
    minHeight: 80,
    padding: THEME.MARGIN.small3,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: THEME.BORDER_RADIUS,
  },
  photo: { width: 72, height: 54, borderRadius: THEME.BORDER_RADIUS },
});
