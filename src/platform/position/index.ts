import type { MapPoint } from '../maps';
import { refused } from './refusal';

export { isRefused } from './refusal';

const TIMEOUT = 10_000;
const MAX_AGE = 1000;

/** Where the device is, to some hundred metres. Rejects without a position, and when the customer keeps it private. */
export async function getCurrentLocation(): Promise<MapPoint> {
  const location = await import('expo-location');
  const { granted } = await location.requestForegroundPermissionsAsync();
  if (!granted) throw refused();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('No position in time')), TIMEOUT);
  });
  const ask = async () =>
    (await location.getLastKnownPositionAsync({ maxAge: MAX_AGE })) ??
    location.getCurrentPositionAsync({ accuracy: location.Accuracy.Balanced });
  try {
    const { coords } = await Promise.race([ask(), late]);
    return { latitude: coords.latitude, longitude: coords.longitude };
  } catch (error) {
    // Switched off for the whole phone, it is the settings that help, too.
    throw (await location.hasServicesEnabledAsync()) ? error : refused();
  } finally {
    clearTimeout(timer);
  }
}
