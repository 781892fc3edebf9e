import { byCountry, getIsoCodeGlobal } from '@/lib/globals';
import { Log } from '@/lib/reports/log';
import { type AddressComponent, type GeocodingResult, isFound, maps, type Prediction } from '@/platform/maps';
import type { IsoCode } from '../constants/countries.ts';
import type { Location } from '../records/account.ts';
import { findTaskCity, findTaskSubDistrict, getDistrictFromAddress } from './servedCities';

// Positions, typed texts and chosen places become addresses of ours.

export interface LookUpFailure {
  /** What the map answered. */
  error: unknown;
}

const LANGUAGES: Record<IsoCode, string> = { VN: 'vi', TH: 'th', ID: 'id', MY: 'ms' };
/** Whether the map calls districts parts of a town. */
const HAS_PARTS: Record<IsoCode, boolean> = { VN: false, TH: true, ID: false, MY: true };

/** `key`: `googleMapWebServiceKey` of the settings. */
const access = (key = '') => ({ key, language: byCountry(LANGUAGES) });

const includesAll = (types: readonly string[], ...wanted: string[]): boolean =>
  wanted.every((type) => types.includes(type));

function isDistrict({ types }: AddressComponent): boolean {
  if (types.includes('administrative_area_level_2')) return true;
  if (types[0] === 'locality' && types[1] === 'political') return true;
  return byCountry(HAS_PARTS) && includesAll(types, 'sublocality', 'political', 'sublocality_level_1');
}

/** House number and street; a road without a name says nothing. */
function shortAddressOf([first, second]: readonly AddressComponent[]): string {
  const named = first?.long_name === 'Unnamed Road' ? [second] : [first, second];
  return named
    .map((component) => component?.long_name)
    .filter(Boolean)
    .join(' ');
}

function toLocation(result: GeocodingResult): Partial<Location> {
  Log.addressFromGoogle(result);
  const { formatted_address: address, geometry, address_components: components } = result;
  const parts = components ?? [];
  const level = (type: string) => (component: AddressComponent) => component.types.includes(type);

  const city = findTaskCity(parts.find(level('administrative_area_level_1'))?.short_name);
  const district = parts.findLast(isDistrict)?.short_name ?? getDistrictFromAddress({ address, city }) ?? '';
  const subDistrict = parts.findLast(level('administrative_area_level_3'))?.short_name;
  return {
    shortAddress: components ? shortAddressOf(components) : address,
    address,
    ...geometry.location,
    city,
    district,
    country: parts.find(level('country'))?.short_name ?? '',
    subDistrict: findTaskSubDistrict(subDistrict, district, city),
  };
}

/** The address at a position. */
export async function convertLatLngToAddress(
  latitude: number,
  longitude: number,
  key?: string,
): Promise<Partial<Location> | LookUpFailure> {
  const answer = await maps.addressAt({ latitude, longitude }, access(key));
  const [result] = isFound(answer) ? answer.results : [];
  if (result) return toLocation(result);
  Log.address(answer);
  return { error: answer };
}

/** Places that a typed text may mean, in the chosen country. */
export async function convertTextToAddress(text = '', key?: string): Promise<Prediction[] | LookUpFailure> {
  const answer = await maps.search(text, (getIsoCodeGlobal() || 'VN').toLowerCase(), access(key));
  return isFound(answer) ? answer.predictions : { error: answer };
}

/** Provinces whose capital has the province's name. */
const NAMED_LIKE_THEIR_CAPITAL: readonly (string | undefined)[] = [
  'Thanh Hóa',
  'Hà Tĩnh',
  'Hà Giang',
  'Hà Nam',
  'Bắc Ninh',
  'Ninh Bình',
  'Thái Bình',
  'Quảng Ngãi',
  'Hòa Bình',
  'Lạng Sơn',
];

/** The address of a place that was chosen from the search. */
export async function convertPlaceIdToLatLng(
  placeId: string,
  key?: string,
): Promise<Partial<Location> | LookUpFailure> {
  const answer = await maps.details(placeId, access(key));
  if (!isFound(answer)) return { error: answer };
  const place = toLocation(answer.result);
  if (place.city !== place.district || NAMED_LIKE_THEIR_CAPITAL.includes(place.city)) return place;
  // The details leave the district out where the position itself has one.
  const { lat = 0, lng = 0 } = place;
  const byPosition = await convertLatLngToAddress(lat, lng, key);
  return 'error' in byPosition ? { error: byPosition } : byPosition;
}
