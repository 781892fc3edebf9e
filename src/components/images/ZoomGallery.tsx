/*
 * Shows pictures as a modal dialog with a counter, a close button and arrows. The gallery owns the
 * movement: the arrows set its index, and it reports changes through onIndexChange, from which the
 * counter, the labels and the next arrow step are worked out. The back key and the cross both end
 * in onRequestClose; the parent closes the dialog by no longer rendering it.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Gallery, type GalleryRefType } from 'react-native-zoom-toolkit';
import { DeviceHelper } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { onBackKey } from '@/platform/backKey';
import { holdFocus } from '@/platform/focus';
import { IconButton } from '../buttons/IconButton';
import { BlockView, useInsets } from '../layout/BlockView';
import { Layer } from '../panels/layers';
import { CText } from '../text/CText';
import { CachedImage } from './CachedImage';
import type { ImageZoomViewProps } from './ImageZoomView';

type ZoomGalleryProps = Omit<ImageZoomViewProps, 'visible'>;

function Pictures({ images, imageIndex = 0, onRequestClose }: ZoomGalleryProps) {
  const { t } = useTranslations();
  const { width, height } = useWindowDimensions();
  const { bottom } = useInsets();
  // imageIndex counts only at mounting; a later change of it does not move the position.
  // ImageZoomView renders nothing while hidden, so each opening starts from the index given then.
  const [position, setPosition] = useState(imageIndex);
  const view = useRef<React.ComponentRef<typeof View>>(null);
  const gallery = useRef<GalleryRefType>(null);
  // The key listener is registered once, on mounting; as an effect event this still calls the
  // onRequestClose of the latest render.
  const close = useEffectEvent(() => {
    onRequestClose();
    return true;
  });
  useEffect(() => onBackKey(() => close(), { escape: true }), []);
  // What holdFocus returns becomes the effect's cleanup, so it runs when the gallery goes away.
  useEffect(() => (view.current ? holdFocus(view.current, view.current) : undefined), []);

  const place = `${position + 1}/${images.length}`;
  // Adding the length keeps the sum from going below zero, where % would give a negative index: of
  // 3 pictures, back from 0 is (0 - 1 + 3) % 3 = 2, and on from 2 is 6 % 3 = 0. The position is
  // not set here, as the gallery reports the change.
  const turn = (by: 1 | -1) => (
    <IconButton
      bold
      name={by > 0 ? 'iconNext' : 'backicon'}
      size={24}
      color={THEME.COLOR.white}
      label={t(by > 0 ? 'GALLERY.NEXT' : 'GALLERY.PREVIOUS')}
      onPress={() => gallery.current?.setIndex((position + by + images.length) % images.length)}
      testID={by > 0 ? 'btnNextPhoto' : 'btnPreviousPhoto'}
    />
  );
  // Only the picture in view carries a label, so screen readers pass over its neighbours.
  return (
    <View ref={view} role="dialog" aria-modal aria-label={t('LABEL_IMAGES')} tabIndex={-1} style={styles.ground}>
      <GestureHandlerRootView style={styles.fill}>
        <Gallery
          ref={gallery}
          data={[...images]}
          keyExtractor={(_image, index) => `image_${index}`}
          initialIndex={imageIndex}
          onIndexChange={setPosition}
          renderItem={(image, index) => (
            <CachedImage source={image} label={index === position ? place : undefined} style={{ width, height }} />
          )}
        />
      </GestureHandlerRootView>
      <BlockView row center style={styles.header}>
        <CText bold color={THEME.COLOR.white} aria-live="polite">
          {place}
        </CText>
        <IconButton
          name="icClose"
          size={24}
          color={THEME.COLOR.white}
          label={t('CLOSE')}
          onPress={onRequestClose}
          style={styles.close}
        />
      </BlockView>
      {images.length > 1 ? (
        <BlockView row jBetween style={[styles.footer, { bottom: bottom || THEME.MARGIN.medium }]}>
          {turn(-1)}
          {turn(1)}
        </BlockView>
      ) : null}
    </View>
  );
}

export const ZoomGallery = (props: ZoomGalleryProps) => (
  <Layer>
    <Pictures {...props} />
  </Layer>
);

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, zIndex: 100, backgroundColor: THEME.COLOR.black5, outlineWidth: 0 },
  fill: { flex: 1 },
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 44,
    marginTop: DeviceHelper.WINDOW.STATUS_BAR_HEIGHT + THEME.MARGIN.medium,
  },
  // A target of 44 around the cross, which stands 16 from the edge.
  close: { position: 'absolute', right: 6 },
  // For whoever can't swipe.
  footer: { position: 'absolute', left: 6, right: 6, pointerEvents: 'box-none' },
});
