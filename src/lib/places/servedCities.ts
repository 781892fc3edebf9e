import { tell } from '@/lib/dialogs/dialogs';
import { getCitiesGlobal } from '@/lib/globals';
import { remoteConfig } from '@/platform/remoteConfig';
import type { Location } from '../records/account.ts';
import type { SupportCity } from '../records/foundation.ts';

// Which city, district and sub-district of ours an address lies in. Maps spell their names in many ways; each served
// place brings a pattern of them.

type District = SupportCity['district'][number];
type SubDistrict = NonNullable<District['subDistrict']>[number];
type Maybe<Value> = Value | null | undefined;

const patterns = new Map<string, RegExp | null>();

/** A pattern comes from the server: an empty or malformed one matches nothing. */
function matches(key: Maybe<string>, text: Maybe<string>): boolean {
  if (!key || !text) return false;
  if (!patterns.has(key)) {
    try {
      patterns.set(key, new RegExp(key, 'i'));
    } catch {
      patterns.set(key, null);
    }
  }
  return Boolean(patterns.get(key)?.test(text));
}

const bare = (text: string): string => text.replace(/\s/g, '').toLowerCase();

/** Whole names: "Quận 1" is not found in "Quận 10". */
const isListed = (key: Maybe<string>, text: Maybe<string>): boolean =>
  Boolean(key && text && bare(text)) && (key as string).split('|').some((name) => bare(name) === bare(text as string));

const cityOf = (text: Maybe<string>): SupportCity | undefined => {
  const name = findTaskCity(text);
  return getCitiesGlobal().find((city) => city.name === name);
};

/** The served city's own name, else the text. */
export const findTaskCity = (text: Maybe<string>): string =>
  getCitiesGlobal().find(({ key }) => matches(key, text))?.name ?? text ?? '';

export function findTaskDistrict(district: Maybe<string>, city: Maybe<string>): string;
export function findTaskDistrict(district: Maybe<string>, city: Maybe<string>, keepsText: boolean): string | undefined;
export function findTaskDistrict(district: Maybe<string>, city: Maybe<string>, keepsText = true): string | undefined {
  const isMatch = remoteConfig.flag('IS_OPEN_GET_IS_MATCH_FIX_FIND_TASK_DISTRICT') ? isListed : matches;
  const found = cityOf(city)?.district.find(({ key }) => isMatch(key, district));
  return found?.name ?? (keepsText ? (district ?? '') : undefined);
}

/** Our own names come first: a pattern of another district may occur in them. */
function districtsNamed(district: Maybe<string>, city: Maybe<string>): readonly District[] {
  const districts = cityOf(city)?.district ?? [];
  const named = (name: Maybe<string>) => districts.filter((entry) => entry.name === name);
  const own = named(district);
  return own.length > 0 ? own : named(findTaskDistrict(district, city));
}

export function findTaskSubDistrict(
  subDistrict: Maybe<string>,
  district: Maybe<string>,
  city: Maybe<string>,
  keepsText = true,
): string | undefined {
  const found = districtsNamed(district, city)
    .flatMap((entry) => entry.subDistrict ?? [])
    .findLast(({ key }) => matches(key, subDistrict));
  return found?.name ?? (keepsText ? (subDistrict ?? '') : undefined);
}

export const getDistrictFromCityName = (city: Maybe<string>): readonly District[] => cityOf(city)?.district ?? [];

/** Nothing where we don't serve the district. */
export const getDistrictFromAddress = ({ district, address, city }: Partial<Location>): string | undefined =>
  findTaskDistrict(district || address, city, false);

export const getSubDistrictFromAddress = ({ subDistrict, district, city }: Partial<Location>): string | undefined =>
  findTaskSubDistrict(subDistrict, district, city, false);

export const getSubDistrictFromDistrict = (district: Maybe<string>, city: Maybe<string>): SubDistrict[] => [
  ...(districtsNamed(district, city).findLast((entry) => entry.subDistrict?.length)?.subDistrict ?? []),
];

export const checkSubDistrict = (district: Maybe<string>, city: Maybe<string>): boolean =>
  getSubDistrictFromDistrict(district, city).length > 0;

/** Whether a service is offered in a city, by the service's own list. */
export const checkSupportCity = (
  cities: Maybe<readonly (string | { name: string })[]>,
  city: Maybe<string>,
  isForced = false,
): boolean =>
  isForced ||
  Boolean(cities?.some((entry) => (typeof entry === 'string' ? entry : entry.name) === (city || 'Hồ Chí Minh')));

/** Whether we work in a city at all at the moment. The customer reads why not. */
export function checkSupportCityAndAlert(name: Maybe<string>): boolean {
  const city = getCitiesGlobal().find((entry) => entry.name === name);
  if (city && city.status !== 'LOCKED') return true;
  if (city) void tell('CITY_LOCKED', { title: 'PT1_MAP_POPUP_NOT_SUPPORT_TITLE' });
  else void tell('CITY_NOT_APPLY_FOR_SERVICE');
  return false;
}
