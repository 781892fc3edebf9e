/*
 * Keeps the saved places of a customer in order. Whenever a place is added, the default mark and
 * the list of cities are brought into line with it.
 */
import type { Location } from '../src/lib/records/account.ts';
import type { BookingRequest } from '../src/lib/records/booking.ts';
import type { Customer } from './customers.ts';
import type { World } from './model.ts';

export type PlaceList = 'locations' | 'hospitalLocations';
export const PLACE_LISTS: readonly PlaceList[] = ['locations', 'hospitalLocations'];

/**
 * Places are compared by identity, so the chosen one must be the very object in the customer's
 * list: with a copy, every place would lose its mark.
 */
export function setDefault({ user }: Customer, chosen: Location) {
  if (!chosen.isDefault) return;
  for (const place of PLACE_LISTS.flatMap((list) => user[list] ?? [])) place.isDefault = place === chosen;
}

/** The cities of a customer follow from the saved places. */
export function listCities({ user }: Customer) {
  const places: Location[] = [...(user.locations ?? []), ...(user.hospitalLocations ?? [])];
  // One entry for each pair of country and city: two homes in Hanoi and one in Bangkok give two
  // cities.
  const cities = new Map(places.map(({ city, country }) => [`${country} ${city}`, { city, country }]));
  user.cities = [...cities.values()];
}

export function savePlace(world: World, customer: Customer, list: PlaceList, fields: Location): void {
  // The new id stands last and replaces one that came with the fields.
  const place = { ...fields, _id: world.id('place') };
  customer.user[list] = [...(customer.user[list] ?? []), place];
  setDefault(customer, place);
  listCities(customer);
}

/** Where a newcomer's first booking is done is there to be chosen again, also on another phone. */
export function saveFirstPlace(world: World, customer: Customer, request: BookingRequest): void {
  const { isoCode, address, shortAddress = address, lat, lng, taskPlace, homeType, description } = request;
  const { locations = [], hospitalLocations = [], housekeepingLocations = [] } = customer.user;
  const saved = [...locations, ...hospitalLocations, ...housekeepingLocations];
  // One place in the country, in whichever of the three lists, is enough to save nothing.
  if (saved.some((place) => place.isoCode === isoCode)) return;
  const place = { isoCode, address, shortAddress, lat, lng, ...taskPlace, homeType, description };
  savePlace(world, customer, 'locations', place);
}
