/*
 * Runs the city lookup and the map lookups against a small fixed list of cities and a fake
 * `fetch`. The fake hands out `answers` from the front, one a request, and keeps the URLs in
 * `asked`. Cities, country, flags and `asked` are set anew before each test, but `answers` is not,
 * so a test that reaches the map fills it first, in the order of the requests.
 */
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { setCitiesGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { translate } from '@/lib/translations';
import { remoteConfig } from '@/platform/remoteConfig';
import type { IsoCode } from '../constants/countries.ts';
import type { SupportCity } from '../records/foundation.ts';
import { convertPlaceIdToLatLng, convertTextToAddress } from './places';
import {
  checkSupportCity,
  checkSupportCityAndAlert,
  findTaskCity,
  findTaskDistrict,
  findTaskSubDistrict,
  getSubDistrictFromDistrict,
} from './servedCities';

/**
 * The cast lets an entry carry just the fields that the lookups read.
 */
const city = (name: string, key: string, district: object[] = [], status = 'ACTIVE') =>
  ({ name, key, district, status, timezone: 'Asia/Ho_Chi_Minh' }) as unknown as SupportCity;

/**
 * The order matters. The empty and malformed patterns stand first, so that a search for a later
 * city has to get past them. "Quận 1" stands before "Quận 10" because the first matching district
 * wins, and "An Phú" before "An Phú Đông" because the last matching sub-district wins.
 */
const cities = [
  city('Nowhere', ''),
  city('Broken', '('),
  city('Hồ Chí Minh', 'hồ chí minh|ho chi minh|sai ?gon', [
    { name: 'Nameless', key: '' },
    { name: 'Quận 1', key: 'quận 1|district 1' },
    { name: 'Quận 10', key: 'Quận 10|District 10' },
    {
      name: 'Thủ Đức',
      key: 'thủ đức|thu duc',
      subDistrict: [
        { name: 'An Phú', key: 'an phú|an phu' },
        { name: 'An Phú Đông', key: 'an phú đông' },
      ],
    },
  ]),
  city('Hà Nội', 'hà nội', [], 'LOCKED'),
];

let answers: unknown[];
const asked: URL[] = [];

beforeEach(() => {
  setCitiesGlobal(cities);
  setCountryCodeToGlobal('VN');
  remoteConfig.setDefaults({});
  asked.length = 0;
  globalThis.fetch = jest.fn(async (address) => {
    asked.push(new URL(String(address)));
    return { json: async () => answers.shift() } as Response;
  });
});

it('knows a served place by any of its spellings, past empty and malformed patterns', () => {
  expect(['Thành phố Hồ Chí Minh', 'SAIGON', 'Huế', ''].map(findTaskCity)).toEqual([
    'Hồ Chí Minh',
    'Hồ Chí Minh',
    'Huế',
    '',
  ]);
  // Both names go through patterns: "Saigon" fits `sai ?gon`, then "Thu Duc City" contains `thu
  // duc`. An unserved district comes back as typed, unless the third argument is false.
  expect(findTaskDistrict('Thu Duc City', 'Saigon')).toBe('Thủ Đức');
  expect(findTaskDistrict('Củ Chi', 'Saigon')).toBe('Củ Chi');
  expect(findTaskDistrict('Củ Chi', 'Saigon', false)).toBeUndefined();
  // The more particular name stands behind the one that it holds.
  expect(findTaskSubDistrict('Phường An Phú Đông', 'Thủ Đức', 'Saigon')).toBe('An Phú Đông');
  expect(getSubDistrictFromDistrict('Thủ Đức', 'Saigon')).toHaveLength(2);
  expect(getSubDistrictFromDistrict('Quận 1', 'Saigon')).toEqual([]);
});

it('tells district 10 from district 1 where whole names are compared', () => {
  // Without the flag the pattern is searched for anywhere in the text, and "quận 1" occurs in
  // "Quận 10". With it, spaces and case are dropped and whole names compared: " quận  10 " becomes
  // "quận10", which only the second entry has.
  expect(findTaskDistrict('Quận 10', 'Saigon')).toBe('Quận 1');
  remoteConfig.setDefaults({ IS_OPEN_GET_IS_MATCH_FIX_FIND_TASK_DISTRICT: true });
  expect(findTaskDistrict(' quận  10 ', 'Saigon')).toBe('Quận 10');
  expect(findTaskDistrict('', 'Saigon', false)).toBeUndefined();
});

it.each([
  ['Hồ Chí Minh', undefined],
  ['Hà Nội', 'CITY_LOCKED'],
  ['Huế', 'CITY_NOT_APPLY_FOR_SERVICE'],
  [undefined, 'CITY_NOT_APPLY_FOR_SERVICE'],
] as const)('of the city %s says: %s', async (city, refusal) => {
  // Dialogs of an earlier row must be gone, since the served city expects no message at all.
  await leaveDialogs();
  expect(checkSupportCityAndAlert(city)).toBe(!refusal);
  expect(readDialog().at(-2)).toBe(refusal && translate(refusal));
});

// A missing city counts as "Hồ Chí Minh", names are compared with their case, and force wins even
// over an empty list.
it.each([
  [[{ name: 'Huế' }], 'Huế', false, true],
  [['Huế'], 'Huế', false, true],
  [['Hồ Chí Minh'], undefined, false, true],
  [['Huế'], 'huế', false, false],
  [undefined, 'Huế', false, false],
  [[], 'Huế', true, true],
])('a service with the cities %j in %s (forced: %s): %s', (served, name, isForced, isServed) => {
  expect(checkSupportCity(served, name, isForced)).toBe(isServed);
});

const component = (name: string, ...types: string[]) => ({ long_name: name, short_name: name, types });
const found = (...components: ReturnType<typeof component>[]) => ({
  formatted_address: '12 Xuân Thủy, Thủ Đức, Saigon',
  geometry: { location: { lat: 10.8, lng: 106.7 } },
  address_components: components,
});

it.each<[IsoCode, string]>([
  ['TH', 'Khlong Toei'],
  // There it is less than a district; ours stands in the address.
  ['VN', 'Thủ Đức'],
])('reads an address as people of %s write it', async (isoCode, district) => {
  setCountryCodeToGlobal(isoCode);
  // The nameless road is dropped and the next component becomes the short address. In Thailand the
  // sublocality is also the district. In Vietnam no component counts as one, so the district is
  // found by searching the formatted address with the city's patterns.
  const result = found(
    component('Unnamed Road', 'route'),
    component('Khlong Toei', 'sublocality', 'political', 'sublocality_level_1'),
    component('Saigon', 'administrative_area_level_1', 'political'),
    component(isoCode, 'country'),
  );
  answers = [{ status: 'OK', result }];
  expect(await convertPlaceIdToLatLng('place', 'key')).toEqual({
    address: '12 Xuân Thủy, Thủ Đức, Saigon',
    shortAddress: 'Khlong Toei',
    lat: 10.8,
    lng: 106.7,
    city: 'Hồ Chí Minh',
    district,
    subDistrict: '',
    country: isoCode,
  });
});

it('looks again at the position where a place has no district of its own', async () => {
  // City and district both read "Huế" here, which sets off the second request, by position.
  const vague = found(component('Huế', 'administrative_area_level_1'), component('Huế', 'locality', 'political'));
  const exact = found(
    component('Huế', 'administrative_area_level_1'),
    component('Phú Vang', 'administrative_area_level_2'),
  );
  answers = [
    { status: 'OK', result: vague },
    { status: 'OK', results: [exact] },
  ];
  expect(await convertPlaceIdToLatLng('place')).toMatchObject({ city: 'Huế', district: 'Phú Vang' });
  answers = [{ status: 'OK', result: vague }, { status: 'ZERO_RESULTS' }];
  // The error is nested twice: the lookup by position wraps the map's answer, and the lookup by
  // place wraps that failure again.
  expect(await convertPlaceIdToLatLng('place')).toEqual({ error: { error: { status: 'ZERO_RESULTS' } } });
});

it('searches for what was typed, to the letter, and survives a missing network', async () => {
  answers = [{ status: 'OK', predictions: [] }];
  await convertTextToAddress('A&B #3', 'key');
  // Unescaped, "&" would end the parameter and "#" the query, leaving only "A".
  expect(asked[0]?.searchParams.get('input')).toBe('A&B #3');
  expect(asked[0]?.searchParams.get('components')).toBe('country:vn');
  jest.mocked(fetch).mockRejectedValue(new Error('offline'));
  expect(await convertTextToAddress('A')).toHaveProperty('error');
});
