import { Camera, CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import './engine';
import type { ScannerProps } from './types';

export type { ScannerProps } from './types';

/** What the camera sees, as large as the box around it, read for QR codes. Asks for the camera by itself. */
export function Scanner({ isActive, isTorchOn, onScan, onFail }: ScannerProps) {
  const [isAllowed, setAllowed] = useState(false);
  const answered = useEffectEvent((isGranted: boolean) => (isGranted ? setAllowed(true) : onFail('refused')));
  useEffect(() => {
    let isGone = false;
    const answer = (isGranted: boolean) => !isGone && answered(isGranted);
    Camera.requestCameraPermissionsAsync().then(
      ({ granted }) => answer(granted),
      () => answer(false),
    );
    return () => {
      isGone = true;
    };
  }, []);

  // The camera keeps the first function that it is given.
  const scan = useRef(onScan);
  useEffect(() => {
    scan.current = onScan;
  }, [onScan]);

  if (!isActive || !isAllowed) return null;
  return (
    <CameraView
      facing="back"
      enableTorch={isTorchOn}
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={({ data }) => data && scan.current(data)}
      onMountError={() => onFail('broken')}
      style={StyleSheet.absoluteFill}
    />
  );
}
