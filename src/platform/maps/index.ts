/*
 * Asks a map web service for addresses and places. The methods of maps only put a question
 * together; ask sends it, limits its time and turns failures into a status. Callers check an
 * answer with isFound before they read its content.
 */
import { buildKey } from '../keys';
import { within } from '../network/within';

// The map web services, or whatever stands at the address of the build and answers as they do.

const GOOGLE = 'https://maps.googleapis.com/maps';
const TIMEOUT = 15_000;

export interface MapPoint {
  latitude: number;
  longitude: number;
}

/** What every question carries. */
export interface MapAccess {
  key: string;
  language: string;
}

export interface AddressComponent {
  long_name: string;
  short_name: string;
  types: string[];
}
export interface GeocodingResult {
  formatted_address: string;
  geometry: { location: { lat: number; lng: number } };
  address_components?: AddressComponent[];
}
export interface Prediction {
  place_id: string;
  description: string;
}

/**
 * The second case allows any text as its status, "OK" included, so comparing the status in place
 * would not narrow the type. That is what isFound is for.
 */
export type MapAnswer<Content> = ({ status: 'OK' } & Content) | { status: string; error_message?: string };
export const isFound = <Content>(answer: MapAnswer<Content>): answer is { status: 'OK' } & Content =>
  answer.status === 'OK';

/** Never rejects: without a network the status says so. */
async function ask<Content>(path: string, query: Record<string, string>): Promise<MapAnswer<Content>> {
  // An empty key has to fall through to the default address, hence || and not ??.
  const address = `${buildKey('MAPS_URL') || GOOGLE}/api/${path}/json?${new URLSearchParams(query)}`;
  // The limit covers the reading of the body as well. A timeout, a lost network and a body that is
  // not JSON all become null, and so "NO_ANSWER".
  const answer = await within(TIMEOUT, async (signal) => {
    return (await (await fetch(address, { signal })).json()) as MapAnswer<Content> | null;
  }).catch(() => null);
  return answer ?? { status: 'NO_ANSWER' };
}

/**
 * Latitude first: 10.5 and 106.7 give "10.5,106.7".
 */
const pair = ({ latitude, longitude }: MapPoint): string => `${latitude},${longitude}`;

export const maps = {
  addressAt: (point: MapPoint, { key, language }: MapAccess) =>
    ask<{ results: GeocodingResult[] }>('geocode', { latlng: pair(point), key, language }),

  search: (text: string, country: string, { key, language }: MapAccess) =>
    ask<{ predictions: Prediction[] }>('place/autocomplete', {
      input: text,
      key,
      language,
      components: `country:${country}`,
    }),

  details: (placeId: string, { key, language }: MapAccess) =>
    ask<{ result: GeocodingResult }>('place/details', {
      placeid: placeId,
      fields: 'address_component,formatted_address,geometry',
      key,
      language,
    }),
};
