/*
 * Leads three sources to one place: the resting map, the device's position and a chosen
 * prediction. All of them go through find of usePlaceFinder, so the latest request wins and its
 * state is spread into the result. A timer delays the look-up for a resting map, and the other two
 * sources clear it before they ask. The map itself is moved through a ref.
 */
import { useEffect, useRef } from 'react';
import { tell } from '@/lib/dialogs/dialogs';
import { PermissionHelpers } from '@/lib/dialogs/permissions';
import { convertLatLngToAddress, convertPlaceIdToLatLng } from '@/lib/places/places';
import { trackingGeocodeLimit } from '@/lib/reports/trackers';
import type { MapPoint, Prediction } from '@/platform/maps';
import type { MapViewHandle } from '@/platform/mapView';
import { getCurrentLocation, isRefused } from '@/platform/position';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { MAX_REQUESTS, useGeocodeLimiter } from './useGeocodeLimiter';
import { type Found, isPlace, usePlaceFinder } from './usePlaceFinder';

/** Each look-up costs money: it waits until the map has lain still this long. */
const STILL = 1000;

/** To some metres, which is as exact as a door. */
const rounded = ({ latitude, longitude }: MapPoint): MapPoint => ({
  latitude: Number(latitude.toPrecision(7)),
  longitude: Number(longitude.toPrecision(7)),
});

/** The place that the map, the search or the device's position leads to. */
export function usePicker() {
  const key = useAppSelector(AppSelector.settings)?.googleMapWebServiceKey;
  const map = useRef<MapViewHandle>(null);
  const { find, leave, ...finder } = usePlaceFinder();
  const { checkRequestLimit } = useGeocodeLimiter();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The last look-up for the device's position, kept so that asking again from the same spot costs
  // nothing.
  const device = useRef<{ point: MapPoint; found: Found }>(null);
  useEffect(() => () => clearTimeout(timer.current), []);

  const lookUp = ({ latitude, longitude }: MapPoint) => convertLatLngToAddress(latitude, longitude, key);
  // The limiter is asked when the timer has run out, so a rest cut short by a new move uses up no
  // look-up. Past the limit the customer is told, and null ends the loading without a place.
  const lookUpCenter = async (center: MapPoint): Promise<Found> => {
    if (await checkRequestLimit()) return lookUp(rounded(center));
    void tell('MAP.RATE_LIMIT');
    trackingGeocodeLimit({ number: MAX_REQUESTS });
    return null;
  };

  return {
    ...finder,
    map,
    mapKey: key,
    // Stops the waiting look-up and also drops one already under way, whose place the pin has
    // left.
    onMove() {
      clearTimeout(timer.current);
      leave();
    },
    // Starts the wait anew: rests reported at 0 and 600 ms lead to one look-up, at 1600 ms.
    onRest(center: MapPoint) {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => void find(() => lookUpCenter(center)), STILL);
    },
    async findDevice() {
      let point: MapPoint;
      try {
        // Rounding to seven digits turns 106.700981 into 106.701, so tiny shifts of the position
        // still compare as the same point below.
        point = rounded(await getCurrentLocation());
      } catch (failure) {
        if (isRefused(failure)) void PermissionHelpers.explainRefusal('location');
        return;
      }
      // A look-up still waiting for the old centre would otherwise replace the device's place
      // shortly after.
      clearTimeout(timer.current);
      map.current?.moveTo(point);
      const known = device.current;
      const isThere = known?.point.latitude === point.latitude && known.point.longitude === point.longitude;
      // A remembered failure is not reused: the same point is then looked up again.
      const found = await find(async () => (isThere && isPlace(known.found) ? known.found : lookUp(point)));
      if (found) device.current = { point, found };
    },
    async findPrediction({ place_id, description }: Prediction) {
      clearTimeout(timer.current);
      const found = await find(async () => {
        const answer = await convertPlaceIdToLatLng(place_id, key);
        // The text that the customer chose replaces the address of the answer.
        return 'error' in answer ? answer : { ...answer, address: description };
      });
      // Compared with undefined because 0 is a valid coordinate. A place without both numbers
      // leaves the map where it is.
      if (isPlace(found) && found.lat !== undefined && found.lng !== undefined) {
        map.current?.moveTo({ latitude: found.lat, longitude: found.lng });
      }
    },
  };
}
