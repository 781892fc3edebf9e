/** Address search, places and reverse look-up, as the map web service of the app answers them. */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { type IsoCode, isoCodeSchema, type Point, type TaskPlace } from '../src/lib/records/common.ts';
import type { SupportCity } from '../src/lib/records/foundation.ts';
import { streets } from './world/streets.ts';

interface Place extends Point {
  id: string;
  country: IsoCode;
  street: string;
  houseNumber: string;
  subDistrict?: string;
  district: string;
  city: string;
  cityLongName: string;
}

/**
 * Ids are given after all countries are joined, so they count through the whole list. A row added
 * in the middle shifts the ids of all that follow it.
 */
export const places: readonly Place[] = isoCodeSchema.options
  .flatMap((country) =>
    streets[country].flatMap(({ name: city, longName: cityLongName = city, streets: districts }) =>
      Object.entries(districts).flatMap(([district, rows]) =>
        rows.map(([street, houseNumber, lat, lng, subDistrict]) => {
          return { country, city, cityLongName, district, subDistrict, street, houseNumber, lat, lng };
        }),
      ),
    ),
  )
  .map((place, index) => ({ ...place, id: `street-${index + 1}` }));

const isBangkok = ({ city }: Place) => city === 'กรุงเทพมหานคร';

/**
 * What differs between countries. `addressOf` and `resultOf` both read it, which keeps the written
 * address and its components in agreement.
 */
interface Writing {
  /** House number and street. */
  line: (place: Place) => [string, string];
  /**
   * Gives the long form. `resultOf` keeps the bare name as the short one, and city look-ups
   * compare that.
   */
  district: (place: Place) => string;
  subDistrict: (place: Place) => string;
  separator: string;
  districtTypes: string[];
  country: string;
}

const DISTRICT = ['administrative_area_level_2', 'political'];
const PART_OF_TOWN = ['political', 'sublocality', 'sublocality_level_1'];

const plain = {
  line: ({ houseNumber, street }: Place): [string, string] => [houseNumber, street],
  district: ({ district }: Place) => district,
  subDistrict: ({ subDistrict = '' }: Place) => subDistrict,
  separator: ', ',
  districtTypes: DISTRICT,
};

/** How each country writes an address. */
const WRITINGS: Record<IsoCode, Writing> = {
  VN: { ...plain, country: 'Việt Nam' },
  TH: {
    ...plain,
    // Bangkok has its own words for district and subdistrict, and they join the name without a
    // space.
    district: (place) => (isBangkok(place) ? 'เขต' : 'อำเภอ') + place.district,
    subDistrict: (place) => (isBangkok(place) ? 'แขวง' : 'ตำบล') + place.subDistrict,
    separator: ' ',
    districtTypes: PART_OF_TOWN,
    country: 'ประเทศไทย',
  },
  ID: { ...plain, line: ({ houseNumber, street }) => [street, `No. ${houseNumber}`], country: 'Indonesia' },
  MY: { ...plain, districtTypes: PART_OF_TOWN, country: 'Malaysia' },
};

export function addressOf(place: Place): string {
  const { line, district, subDistrict, separator } = WRITINGS[place.country];
  // The subdistrict is tested before it is written: the Thai form puts a word in front and would
  // otherwise turn a missing one into text that the filter lets through.
  const parts = [line(place).join(' '), place.subDistrict && subDistrict(place), district(place), place.cityLongName];
  return parts.filter(Boolean).join(separator);
}

const component = (types: string[], short_name: string, long_name = short_name) => ({ long_name, short_name, types });

function resultOf(place: Place) {
  const { line, district, subDistrict, districtTypes, country } = WRITINGS[place.country];
  const [first, second] = line(place);
  const lineTypes = [['street_number'], ['route']];
  // The order of the line tells which part is which. Indonesia writes the street first, so the
  // types swap to stay with their values.
  if (first === place.street) lineTypes.reverse();
  return {
    place_id: place.id,
    formatted_address: addressOf(place),
    geometry: { location: { lat: place.lat, lng: place.lng } },
    address_components: [
      component(lineTypes[0] ?? [], first),
      component(lineTypes[1] ?? [], second),
      ...(place.subDistrict
        ? [component(['administrative_area_level_3', 'political'], place.subDistrict, subDistrict(place))]
        : []),
      component(districtTypes, place.district, district(place)),
      component(['administrative_area_level_1', 'political'], place.city, place.cityLongName),
      component(['country', 'political'], place.country, country),
    ],
  };
}

/** Kilometres as the crow flies. */
export function distanceBetween(a: Point, b: Point): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  // Degrees of longitude get narrower away from the equator, hence the cosine of the middle
  // latitude. This treats the ground as flat, which suits short ways: 0.01 degrees of latitude
  // come to about 1.11 km.
  const width = radians(b.lng - a.lng) * Math.cos(radians((a.lat + b.lat) / 2));
  return 6371 * Math.hypot(radians(b.lat - a.lat), width);
}

// Finding

/** Without accents and tone marks, as people type in a hurry. */
export const simple = (text: string) =>
  text.toLowerCase().replaceAll('đ', 'd').normalize('NFD').replace(/\p{M}/gu, '').replaceAll(',', ' ');

/** Streets are written out or cut short, as people please. */
const spelledOut = (text: string) => simple(text).replace(/\bj(?:l|ln|alan)\b\.?/g, 'jalan');

const ANSWERS = 5;

/** A number that the street's name does not have is the house that somebody looks for. */
function search(country: IsoCode, input: string): Place[] {
  const wanted = spelledOut(input).split(/\s+/).filter(Boolean);
  if (wanted.length === 0) return [];
  return places
    .filter((place) => place.country === country)
    .flatMap((place) => {
      const text = spelledOut(`${place.street} ${place.subDistrict ?? ''} ${place.district} ${place.cityLongName}`);
      const words = text.split(/\s+/);
      // Keeps the words that this place does not explain. A word that begins with a digit must
      // equal a whole word, so that "3" does not match "13"; others may be any part of the text,
      // so half-typed names match. For "12/3 vo van tan" on that street in Quận 3 only "12/3" is
      // left.
      const rest = wanted.filter((word) => (/^\d/.test(word) ? !words.includes(word) : !text.includes(word)));
      // After a bare "no" or "no." is dropped, the first word left over is the house number. With
      // none left the place keeps its own.
      const [houseNumber = place.houseNumber, ...more] = rest.filter((word) => !/^no\.?$/.test(word));
      // A second unexplained word, or one that does not begin with a digit, means that another
      // place is wanted.
      if (more.length > 0 || !/^\d/.test(houseNumber)) return [];
      // Ranks places whose street was named above those that only match by district or city. The
      // sort is stable, so equals keep the order of `places`.
      const isNamed = wanted.some((word) => !/^\d/.test(word) && spelledOut(place.street).includes(word));
      // The id carries the house number, as in "street-7~12/3", because `places` does not know the
      // typed one. `placeOf` takes it apart again.
      return [{ place: { ...place, houseNumber, id: `${place.id}~${houseNumber}` }, isNamed }];
    })
    .sort((a, b) => Number(b.isNamed) - Number(a.isNamed))
    .slice(0, ANSWERS)
    .map(({ place }) => place);
}

function placeOf(id: string): Place | undefined {
  const [street = '', houseNumber] = id.split('~');
  const place = places.find((one) => one.id === street);
  // An id without "~" falls back to the street's own number. The place keeps the id that was asked
  // for.
  return place && { ...place, houseNumber: houseNumber ?? place.houseNumber, id };
}

/** Nobody lives further from a street that the map knows. */
const REACH = 40;

/** Down a street the house numbers grow. */
function placeAt(point: Point): Place | undefined {
  const distances = places.map((place) => ({ place, distance: distanceBetween(place, point) }));
  // Without a starting value `reduce` throws on an empty list, so there must be at least one
  // place.
  const nearest = distances.reduce((best, one) => (one.distance < best.distance ? one : best));
  if (nearest.distance > REACH) return undefined;
  // One house for every 25 metres, starting over after 100. At 260 metres from number 12 this is
  // 10, and the answer is 12 + 2 × 10 = 32. Nearer than 12.5 metres it is 0 and the number stays
  // as written, even one like "12/3", of which the sum would only keep the 12.
  const houses = Math.round((nearest.distance * 1000) / 25) % 100;
  const houseNumber =
    houses === 0 ? nearest.place.houseNumber : String(Number.parseInt(nearest.place.houseNumber, 10) + 2 * houses);
  // The asked point comes after the street's, so the answer lies exactly where somebody pointed.
  return { ...nearest.place, ...point, houseNumber, id: `${nearest.place.id}~${houseNumber}` };
}

const pointOf = (text = ''): Point | undefined => {
  const [lat, lng] = text.split(',').map(Number);
  // `lng` is undefined when the text has no comma, and that is not finite either, so half a point
  // counts as none.
  return Number.isFinite(lat) && Number.isFinite(lng) ? ({ lat, lng } as Point) : undefined;
};

/**
 * The name and each alternative of the key's pattern: "a|b" adds "a" and "b". Nothing gives an
 * empty list, so an unknown city or district matches no place.
 */
const namesOf = (one?: { name: string; key: string }) => (one ? [one.name, ...one.key.split('|')] : []);

/** Somewhere in the district of a served city, by any of the names that both have. */
export function placePoint(cities: readonly SupportCity[], { city, district }: Partial<TaskPlace>): Point | undefined {
  const served = cities.find(({ name }) => name === city);
  const districtNames = namesOf(served?.district.find(({ name }) => name === district));
  const cityNames = namesOf(served);
  // Takes the first street that fits, so the same district gives the same point each time. The
  // result is the whole place with its id and address; callers that want a bare point must pick
  // `lat` and `lng`.
  return places.find((place) => cityNames.includes(place.city) && districtNames.includes(place.district));
}

/** Where a home is; somewhere in its district when only that is known. */
export const homePoint = (
  cities: readonly SupportCity[],
  { lat, lng, taskPlace }: Partial<Point> & { taskPlace?: TaskPlace } = {},
): Point | undefined => (lat !== undefined && lng !== undefined ? { lat, lng } : placePoint(cities, taskPlace ?? {}));

// Answers

type Query = Record<string, string | undefined>;

const found = (name: string, list: unknown[]) => ({ status: list.length > 0 ? 'OK' : 'ZERO_RESULTS', [name]: list });

/** Kilometres by road, which are more than those of the crow. */
export const wayBetween = (a: Point, b: Point): number => distanceBetween(a, b) * 1.3;

const ANSWER: Record<string, (query: Query) => object> = {
  'geocode/json'({ latlng }) {
    const point = pointOf(latlng);
    if (!point) return { status: 'INVALID_REQUEST', results: [] };
    const place = placeAt(point);
    return found('results', place ? [resultOf(place)] : []);
  },
  'place/autocomplete/json'({ input = '', components = '' }) {
    // "country:vn" becomes "VN". A missing, unknown or second country fails the schema and is
    // answered as invalid, unlike a search without hits.
    const country = isoCodeSchema.safeParse(components.replace('country:', '').toUpperCase());
    if (!country.success) return { status: 'INVALID_REQUEST', predictions: [] };
    const predictions = search(country.data, input).map((place) => ({
      place_id: place.id,
      description: addressOf(place),
    }));
    return found('predictions', predictions);
  },
  'place/details/json'({ placeid = '' }) {
    const place = placeOf(placeid);
    return place ? { status: 'OK', result: resultOf(place) } : { status: 'NOT_FOUND' };
  },
};

export function serveMaps(app: FastifyInstance) {
  for (const [path, answer] of Object.entries(ANSWER)) {
    app.get(`/maps/api/${path}`, async ({ query }: FastifyRequest) => {
      const asked = query as Query;
      return asked.key ? answer(asked) : { status: 'REQUEST_DENIED', error_message: 'The key is missing' };
    });
  }
}
