import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Gallery } from 'react-native-zoom-toolkit';
import { DeviceHelper } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { onBackKey } from '@/platform/backKey';
import { holdFocus } from '@/platform/focus';
import { IconButton } from '../buttons/IconButton';
import { BlockView } from '../layout/BlockView';
import { Layer } from '../panels/layers';
import { CText } from '../text/CText';
import { CachedImage } from './CachedImage';
import type { ImageZoomViewProps } from './ImageZoomView';

export function ZoomGallery({ images, imageIndex = 0, onRequestClose }: Omit<ImageZoomViewProps, 'visible'>) {
  const { t } = useTranslations();
  const { width, height } = useWindowDimensions();
  const [position, setPosition] = useState(imageIndex);
  const view = useRef<React.ComponentRef<typeof View>>(null);
  const close = useEffectEvent(() => {
    onRequestClose();
    return true;
  });
  useEffect(() => onBackKey(() => close(), { escape: true }), []);
  useEffect(() => (view.current ? holdFocus(view.current, view.current) : undefined), []);

  return (
    <Layer>
      <View ref={view} role="dialog" aria-modal aria-label={t('LABEL_IMAGES')} tabIndex={-1} style={styles.ground}>
        <GestureHandlerRootView style={styles.fill}>
          <Gallery
            data={[...images]}
            keyExtractor={(_image, index) => `image_${index}`}
            initialIndex={imageIndex}
            onIndexChange={setPosition}
            renderItem={(image) => <CachedImage source={image} style={{ width, height }} />}
          />
        </GestureHandlerRootView>
        <BlockView row center style={styles.header}>
          <CText bold color={THEME.COLOR.white} aria-live="polite">
            {`${position + 1}/${images.length}`}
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
      </View>
    </Layer>
  );
}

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
});
