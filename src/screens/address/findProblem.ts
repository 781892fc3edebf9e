import type { Place } from '@/lib/places/place';
import {
  checkSubDistrict,
  checkSupportCity,
  findTaskCity,
  findTaskDistrict,
  getSubDistrictFromAddress,
} from '@/lib/places/servedCities';

/** What keeps us from coming to a place, by the name that the reports know. */
export type Problem = 'NOT_SUPPORT_CITY' | 'MISS_INFO_ADDRESS' | 'NOT_SUPPORT_DISTRICT' | 'NOT_SUPPORT_SUB_DISTRICT';

export function findProblem(
  place: Place,
  cities: Parameters<typeof checkSupportCity>[0],
  anyCity = false,
): Problem | null {
  if (!checkSupportCity(cities, findTaskCity(place.city), anyCity)) return 'NOT_SUPPORT_CITY';
  if (!place.district) return 'MISS_INFO_ADDRESS';
  const district = findTaskDistrict(place.district, place.city, false);
  if (!district) return 'NOT_SUPPORT_DISTRICT';
  if (checkSubDistrict(district, place.city) && !getSubDistrictFromAddress(place)) return 'NOT_SUPPORT_SUB_DISTRICT';
  return null;
}

/** With the names that our own lists use. */
export const inOurWords = (place: Place): Place => ({
  ...place,
  district: findTaskDistrict(place.district, place.city),
  subDistrict: getSubDistrictFromAddress(place) ?? place.subDistrict,
});

export type PickedArea = Pick<Place, 'district' | 'subDistrict'>;

/** A name that the customer has picked stays as it is: the server's patterns may find another district in it. */
export function correctArea(place: Place, picked: PickedArea) {
  const corrected = { ...place, ...picked, isAddressMaybeWrong: true };
  const subDistrict = picked.subDistrict ?? getSubDistrictFromAddress(corrected);
  return {
    corrected: subDistrict ? { ...corrected, subDistrict } : corrected,
    lacksSubDistrict: !subDistrict && checkSubDistrict(corrected.district, corrected.city),
  };
}
