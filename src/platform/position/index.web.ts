import type { MapPoint } from '../maps';

export { isRefused } from './refusal';

/** Where the device is, to some hundred metres. Rejects without a position, and when the customer keeps it private. */
export const getCurrentLocation = (): Promise<MapPoint> =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      reject,
      { enableHighAccuracy: false, timeout: 10_000, maximumAge: 1000 },
    );
  });
