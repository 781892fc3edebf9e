import { useImperativeHandle, useRef } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import NativeMap, { PROVIDER_GOOGLE } from 'react-native-maps';
import { hasKit } from '../kits';
import { type MapViewProps, SPAN } from './types';

export type { MapViewHandle, MapViewProps } from './types';

const DURATION = 300;

const isGoogle = hasKit(Platform.OS === 'ios' ? 'MAPS_IOS' : 'MAPS_ANDROID');

/** iPhones have a map of their own. Android's ends the app where the build has no key for it. */
export const hasMap: boolean = isGoogle || Platform.OS === 'ios';

/** The phone's map, as large as the box around it; an empty ground where it has none. */
export function MapView({ ref, start, label, isCovered, isStill, onMove, onRest }: MapViewProps) {
  const { width, height } = useWindowDimensions();
  const map = useRef<NativeMap>(null);
  /** Apple's map does not tell who moves it. */
  const isTouched = useRef(false);
  const isByHand = (isGesture?: boolean) => (isGoogle ? isGesture : isTouched.current);
  const deltas = { latitudeDelta: SPAN, longitudeDelta: (SPAN * width) / height };
  useImperativeHandle(ref, () => ({
    moveTo(point) {
      isTouched.current = false;
      map.current?.animateToRegion({ ...point, ...deltas }, DURATION);
    },
  }));
  if (!hasMap) return null;
  return (
    <View
      onTouchStart={() => {
        isTouched.current = true;
      }}
      style={StyleSheet.absoluteFill}
    >
      <NativeMap
        ref={map}
        provider={isGoogle ? PROVIDER_GOOGLE : undefined}
        liteMode={isStill}
        initialRegion={{ ...start, ...deltas }}
        showsUserLocation
        showsMyLocationButton={false}
        toolbarEnabled={false}
        rotateEnabled={false}
        pitchEnabled={false}
        loadingEnabled
        accessibilityLabel={label}
        accessibilityElementsHidden={isCovered}
        importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
        onRegionChangeStart={(_region, { isGesture }) => isByHand(isGesture) && onMove?.()}
        onRegionChangeComplete={({ latitude, longitude }, { isGesture }) =>
          isByHand(isGesture) && onRest({ latitude, longitude })
        }
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
