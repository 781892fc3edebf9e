import { Image as ExpoImage, type ImageErrorEventData, type ImageProps } from 'expo-image';
import { useEffect, useState } from 'react';
import { network } from '@/platform/network';

/** A picture that could not be loaded while the line was cut loads once it is back. */
export function Image({ onError, ...props }: ImageProps) {
  const [tries, setTries] = useState(0);
  const [hasFailed, setFailed] = useState(false);
  useEffect(() => {
    if (!hasFailed) return undefined;
    let wasCut = false;
    return network.subscribe((isConnected) => {
      // With a good line it is the picture that is missing.
      if (isConnected && wasCut) {
        setFailed(false);
        setTries((count) => count + 1);
      }
      wasCut = isConnected === false;
    });
  }, [hasFailed]);
  const fail = (event: ImageErrorEventData) => {
    setFailed(true);
    onError?.(event);
  };
  return <ExpoImage key={tries} {...props} onError={fail} />;
}
