import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import NativeMap, { PROVIDER_GOOGLE } from 'react-native-maps';
import { type MapViewProps, SPAN } from './types';

export type { MapViewHandle, MapViewProps } from './types';

const DURATION = 300;

/** The phone's map, as large as the box around it. */
export function MapView({ ref, start, label, isCovered, onMove, onRest }: MapViewProps) {
  const { width, height } = useWindowDimensions();
  const map = useRef<NativeMap>(null);
  const deltas = { latitudeDelta: SPAN, longitudeDelta: (SPAN * width) / height };
  useImperativeHandle(ref, () => ({
    moveTo: (point) => map.current?.animateToRegion({ ...point, ...deltas }, DURATION),
  }));
  return (
    <NativeMap
      ref={map}
      provider={PROVIDER_GOOGLE}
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
      onRegionChangeStart={(_region, { isGesture }) => isGesture && onMove?.()}
      onRegionChangeComplete={({ latitude, longitude }, { isGesture }) => isGesture && onRest({ latitude, longitude })}
      style={StyleSheet.absoluteFill}
    />
  );
}
